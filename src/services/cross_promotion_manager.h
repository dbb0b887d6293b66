#pragma once
// Promotes other games of the same makers, as a full-screen picture or a banner. Nothing in the
// game starts it yet: give it `_plistLink` and `_accountName` and call LoadDataFileFromLocal.
#include <filesystem>
#include <memory>
#include <string>
#include <vector>

#include "engine/control/controls.h"
#include "engine/picture/texture.h"
#include "engine/world/component.h"
#include "services/ads_provider.h"
#include "services/cross_promotion_data.h"

class CrossPromotionManager : public Component {
 public:
  static inline Ref<CrossPromotionManager> Instance;

  Ref<Object> interstitialADGameObject;  // the full-screen view and its picture
  Ref<Image> interstitialADImage;
  Ref<Image> topBannerADGameObject, bottomBannerADGameObject;
  std::string _plistLink;    // address of the document
  std::string _accountName;  // folder of its copy under the game's data; it must exist
  static void Describe(auto& d) {
    d.Field("interstitialADGameObject", &CrossPromotionManager::interstitialADGameObject);
    d.Field("interstitialADImage", &CrossPromotionManager::interstitialADImage);
    d.Field("topBannerADGameObject", &CrossPromotionManager::topBannerADGameObject);
    d.Field("bottomBannerADGameObject", &CrossPromotionManager::bottomBannerADGameObject);
    d.Operation("OnCrossPromotionInterstitialADClicked",
                &CrossPromotionManager::OnCrossPromotionInterstitialADClicked);
    d.Operation("OnCrossPromotionInterstitialADClosed",
                &CrossPromotionManager::OnCrossPromotionInterstitialADClosed);
    d.Operation("OnCrossPromotionBannerClicked",
                &CrossPromotionManager::OnCrossPromotionBannerClicked);
    d.Operation("RefreshCrossPromotionBannerAD",
                &CrossPromotionManager::RefreshCrossPromotionBannerAD);
  }

  void Initialize() {}
  void LoadDataFileFromLocal();  // the copy of the last run; else from the server
  Routine LoadDataFileFromServer();
  void LoadCrossPromotionInterstitialADFromServer();
  void LoadCrossPromotionBannerADFromServer();
  static bool IsAppInstalled(const std::string& package);

  bool ShowCrossPromotionInterstitialAD(TextAction onComplete, TextAction onSkipped,
                                        TextAction onFailed);
  void OnCrossPromotionInterstitialADClicked();
  void OnCrossPromotionInterstitialADClosed();
  bool IsCrossPromotionInterstitialIsLoaded() const { return interstitial.ready; }

  bool ShowCrossPromotionBannerAD();
  void RefreshCrossPromotionBannerAD();  // another game's picture
  void HideCrossPromotionBanner();
  void OnCrossPromotionBannerClicked();
  bool IsCrossPromotionBannerIsLoaded() const { return banner.ready; }

  // One of the document's two lists and what was loaded of it.
  struct PromotionList {
    const char* file;  // of its pictures
    const char* word;  // for it in log lines
    const char* loadedFromServer;
    std::vector<PromotedGame> games = {};
    std::vector<std::unique_ptr<Texture>> pictures = {};
    std::vector<std::string> storeIDs = {};  // of the pictures, in their order
    size_t counter = 0;                      // the next game to load
    int current = 0;                         // the picture that is shown
    bool ready = false;                      // all games were gone through
  };
  PromotionList interstitial{"Interstitial", "Interstitial", "Image"};
  PromotionList banner{"Banner", "banner", "CrossPromotion: Banner Image"};

  void OnCreate() override;

 private:
  std::filesystem::path Folder() const;
  void TakeDocument(const std::string& text);
  void LoadFromLocal(PromotionList& list);
  Routine LoadFromServer(PromotionList* list);
  bool IsSkipped(const PromotedGame& game) const;
  void Keep(PromotionList& list, const PromotedGame& game, Pixels pixels);
  void EndList(PromotionList& list, const char* from);
  bool AnotherNetworkHasBanner() const;
  void CloseInterstitial();
  void SetVolumeOfAll(float volume);

  TextAction _onCompleteInterstitialAdCallBack;
  Ref<Image> _bannerADGameObject;
  int _loadingTries = 0;
  bool _isCrossPromotionBannerAlreadyShowing = false;
};
