/*
 * Loads a document of promoted games and their pictures, from disk or from the network, and shows
 * the pictures full screen or as a banner. LoadDataFileFromLocal tries the saved copies and turns
 * to the server when they fail. Each list walks through its games with a counter, gathers pictures
 * and store ids side by side, and becomes ready in EndList; the show methods refuse before that.
 * The banner gives way when another network has one. Many faults travel as exceptions and end as
 * log lines in Try.
 */
#include "services/cross_promotion_manager.h"

#include <fstream>
#include <sstream>

#include "engine/base/log.h"
#include "engine/sound/sound.h"
#include "engine/world/world.h"
#include "services/ads_manager.h"
#include "services/cross_promotion_ads_provider.h"
#include "simulated/phone.h"
#include "simulated/web.h"

namespace {
constexpr int kMostTries = 10;
constexpr float kRetryDelay = 2;

void Tell(const std::string& text) { Log("CrossPromotion: " + text); }

// False when it throws; the message is logged after `prefix`.
bool Try(const std::function<void()>& run,
         const std::string& prefix = "CrossPromotion: Exception : ") {
  try {
    run();
    return true;
  } catch (const std::exception& fault) {
    Log(prefix + fault.what());
    return false;
  }
}
}  // namespace

void CrossPromotionManager::OnCreate() {
  Instance = this;
  Owner().KeepAcrossScenes();
  // The bottom banner wins when both are set.
  _bannerADGameObject = bottomBannerADGameObject ? bottomBannerADGameObject : topBannerADGameObject;
}

// ---- the document

std::filesystem::path CrossPromotionManager::Folder() const {
  return Owner().Home().options.data / "CrossPromotionData" / _accountName;
}

void CrossPromotionManager::LoadDataFileFromLocal() {
  const bool loaded = Try([&] {
    std::ifstream in(Folder() / "CommonLink.save");
    if (!in) throw std::runtime_error("there is no copy of the document");
    std::ostringstream text;
    text << in.rdbuf();
    const CrossPromotionData data = ReadCrossPromotionData(text.str());
    interstitial.games = data.interstitialDataList;
    banner.games = data.bannerDataList;
    // This inner Try keeps a missing interstitial picture from stopping the banner list. A fault
    // in the banner list, or in the document itself, reaches the outer Try and leads to the
    // server.
    Try([&] { LoadFromLocal(interstitial); });
    LoadFromLocal(banner);
  });
  if (loaded) return;
  Tell("<color=Red>Error while opening CommonLink.plist file locally!</color>");
  LoadDataFileFromServer();
}

Routine CrossPromotionManager::LoadDataFileFromServer() {
  while (true) {
    Tell("Loading Data from server...");
    const auto request = Web::Live().GetText(_plistLink);
    const Until answered{[request] { return request->done; }};
    co_await answered;
    if (request->error.empty()) {
      // A document that arrives but cannot be used is logged and not requested again; only failed
      // requests are repeated.
      Try([&] { TakeDocument(request->text); });
      co_return;
    }
    Tell("Unable to Load Cross promotion! Check your URL!");
    // The tenth failure ends the loop, after nine waits of 2 seconds. The count is a member that
    // is not reset here, so a later call goes on from it.
    if (++_loadingTries >= kMostTries) co_return;
    co_await Seconds(kRetryDelay);
  }
}

void CrossPromotionManager::TakeDocument(const std::string& text) {
  Log("The Web request string: " + text);
  // Parsing comes before writing, so a text that cannot be read throws here and leaves the saved
  // copy as it was.
  const CrossPromotionData data = ReadCrossPromotionData(text);
  interstitial.games = data.interstitialDataList;
  banner.games = data.bannerDataList;
  Tell("Data loaded in object....");
  std::ofstream out(Folder() / "CommonLink.save");
  if (!(out << text)) throw std::runtime_error("cannot keep a copy of the document");
  Log("Cross promotion data loaded from server successfully...");
  // Without games the loading is not started, so an empty list is not marked ready here.
  if (interstitial.games.empty()) return;
  Tell("Interstitial Data found! Loading started..");
  LoadCrossPromotionInterstitialADFromServer();
}

// ---- pictures

bool CrossPromotionManager::IsAppInstalled(const std::string& package) {
  // Stays false when the phone call throws, so a game that cannot be looked up counts as not
  // installed and is still promoted.
  bool installed = false;
  Try([&] { installed = Phone::Live().HasLaunchEntry(package); }, "CrossPromotion: Exception");
  return installed;
}

bool CrossPromotionManager::IsSkipped(const PromotedGame& game) const {
  return IsAppInstalled(game.bundleID) || game.bundleID == Phone::Live().ownPackage;
}

// Both vectors must grow together, because the index in `current` picks the picture to show and
// also the store page to open.
void CrossPromotionManager::Keep(PromotionList& list, const PromotedGame& game, Pixels pixels) {
  list.pictures.push_back(std::make_unique<Texture>(std::move(pixels)));
  list.storeIDs.push_back(game.bundleID);
}

// Files are numbered by place in `games`, not in `pictures`. If game 1 of three is skipped, files
// 0 and 2 are read and become pictures 0 and 1. A game that was skipped when the copies were saved
// but no longer is has no file, and the throw then leaves the list unready with the counter at
// that game.
void CrossPromotionManager::LoadFromLocal(PromotionList& list) {
  for (; list.counter < list.games.size(); ++list.counter) {
    const PromotedGame& game = list.games[list.counter];
    if (IsSkipped(game)) continue;
    Tell(std::string("Reading ") + list.word + " AD Image from local...");
    const std::string number = std::to_string(list.counter);
    Pixels pixels = LoadPng(Folder() / (list.file + number + ".png"));
    if (pixels.width == 0) throw std::runtime_error("there is no copy of picture " + number);
    Keep(list, game, std::move(pixels));
    Tell(std::string(list.file) + " Image " + number + " Loaded Successfully.");
  }
  EndList(list, "Local");
}

void CrossPromotionManager::LoadCrossPromotionInterstitialADFromServer() {
  LoadFromServer(&interstitial);
}
void CrossPromotionManager::LoadCrossPromotionBannerADFromServer() { LoadFromServer(&banner); }

Routine CrossPromotionManager::LoadFromServer(PromotionList* list) {
  int tries = 0;
  while (list->counter < list->games.size()) {
    // A copy, not a reference: the routine is suspended below, and TakeDocument may replace
    // `games` in the meantime.
    const PromotedGame game = list->games[list->counter];
    if (IsSkipped(game)) {
      ++list->counter;
      continue;
    }
    Tell(std::string("Reading ") + list->file + " AD Image from Server...");
    // Read anew for each request, so the picture fits the way the phone is held at that moment.
    // Only this version is saved for later runs.
    const bool portrait = Phone::Live().portrait;
    const auto request =
        Web::Live().GetPicture(portrait ? game.portraitImagePath : game.landscapeImagePath);
    const Until answered{[request] { return request->done; }};
    co_await answered;
    if (!request->error.empty()) {
      Tell(std::string("Unable to load ") + list->word + " image from server!");
      // Each picture gets ten tries, 2 seconds apart, before it is passed over. The counter stays
      // put until then, so the loop asks for the same picture again.
      if (++tries < kMostTries) {
        co_await Seconds(kRetryDelay);
      } else {
        tries = 0;
        ++list->counter;  // this one is not to be had
      }
      continue;
    }
    tries = 0;
    const std::string number = std::to_string(list->counter);
    // Saved before it is kept, so that each picture taken from the server also has its file. A
    // failed save ends the routine without EndList, and the list does not become ready.
    if (!SavePng(request->pixels, Folder() / (list->file + number + ".png"))) {
      Log("Exception : cannot keep a copy of picture " + number);
      co_return;
    }
    Keep(*list, game, request->pixels);
    Log(std::string(list->loadedFromServer) + " " + number + " Loaded Successfully.");
    ++list->counter;
  }
  EndList(*list, "Server");
}

void CrossPromotionManager::EndList(PromotionList& list, const char* from) {
  Tell(std::string("All ") + list.file + " AD Images Loaded From " + from + "!");
  // Must come before the banner is shown, because ShowCrossPromotionBannerAD refuses a list that
  // is not ready.
  list.ready = true;
  // Compares addresses to tell the lists apart; only the banner appears by itself once loaded,
  // while the interstitial waits for a call.
  if (&list != &banner) return;
  if (AnotherNetworkHasBanner()) Tell("Banner from other network is already loaded...");
  else ShowCrossPromotionBannerAD();
}

// ---- interstitial

void CrossPromotionManager::SetVolumeOfAll(float volume) {
  for (AudioSource* source : Owner().Home().FindEvery<AudioSource>()) source->SetVolume(volume);
}

bool CrossPromotionManager::ShowCrossPromotionInterstitialAD(TextAction onComplete, TextAction,
                                                             TextAction) {
  // All games may be installed already: then there is nothing to show.
  if (!interstitial.ready || interstitial.pictures.empty()) {
    Tell("CrossPromotion Interstitial is not ready yet!");
    return false;
  }
  return Try([&] {
    Image& view = *interstitialADImage;
    // Remembered so that a later press opens the store page of the game that is shown.
    interstitial.current = Owner().Home().RandomIndex(int(interstitial.pictures.size()));
    view.picture = interstitial.pictures[interstitial.current]->WholePicture("promoted game");
    view.keepAspect = true;
    interstitialADGameObject->SetActive(true);
    _onCompleteInterstitialAdCallBack = onComplete;
    SetVolumeOfAll(0);
    if (AdsManager::Instance) AdsManager::Instance->HideBanner();
  });
}

// Shared end of a press and of a plain close. It brings the volume to 1, not to an earlier level,
// and clears the banner flag so that a promotion banner can be shown afresh.
void CrossPromotionManager::CloseInterstitial() {
  SetVolumeOfAll(1);
  interstitialADGameObject->SetActive(false);
  _isCrossPromotionBannerAlreadyShowing = false;
  // The member is emptied before the call, so the action runs once, and an action that shows
  // another interstitial can store its own callback without losing it.
  std::exchange(_onCompleteInterstitialAdCallBack, {})("Cross-promotion Interstitial");
}

void CrossPromotionManager::OnCrossPromotionInterstitialADClicked() {
  // Must come before closing: the callback run there may show another interstitial and change
  // `current`.
  Phone::Live().OpenStorePage(interstitial.storeIDs.at(interstitial.current));
  CloseInterstitial();
  if (AnotherNetworkHasBanner()) AdsManager::Instance->ShowBanner();
}

void CrossPromotionManager::OnCrossPromotionInterstitialADClosed() {
  CloseInterstitial();
  Tell("Closing interstitial AD CP");
  if (!AnotherNetworkHasBanner()) return;
  Log("Showing already loaded banner");
  AdsManager::Instance->ShowBanner();
}

// ---- banner

bool CrossPromotionManager::AnotherNetworkHasBanner() const {
  // False when there is no ads manager, which is why callers may use Instance after a true answer.
  const auto manager = AdsManager::Instance;
  return manager && manager->CheckBannerIsAvailable(manager->Get<CrossPromotionAdsProvider>());
}

bool CrossPromotionManager::ShowCrossPromotionBannerAD() {
  if (!banner.ready || banner.pictures.empty() || _isCrossPromotionBannerAlreadyShowing)
    return false;
  return Try([&] { RefreshCrossPromotionBannerAD(); });
}

// Does not look at the already-showing flag, unlike ShowCrossPromotionBannerAD, so a call can
// change the picture of a visible banner.
void CrossPromotionManager::RefreshCrossPromotionBannerAD() {
  if (AnotherNetworkHasBanner()) {
    HideCrossPromotionBanner();
  } else if (banner.ready && !banner.pictures.empty()) {
    banner.current = Owner().Home().RandomIndex(int(banner.pictures.size()));
    _bannerADGameObject->picture = banner.pictures[banner.current]->WholePicture("promoted game");
    _bannerADGameObject->Owner().SetActive(true);
    _isCrossPromotionBannerAlreadyShowing = true;
  }
}

void CrossPromotionManager::HideCrossPromotionBanner() {
  // Pending refreshes go first, since one that ran after the hiding could bring the banner back.
  CancelCalls("RefreshCrossPromotionBannerAD");
  _isCrossPromotionBannerAlreadyShowing = false;
  Try([&] { _bannerADGameObject->Owner().SetActive(false); });
}

void CrossPromotionManager::OnCrossPromotionBannerClicked() {
  Try([&] {
    // With no picture loaded, at() throws and the press ends as a log line.
    const std::string& game = banner.storeIDs.at(banner.current);
    Log(game);
    Phone::Live().OpenStorePage(game);
  });
}
