// The promotion of other games, which nothing starts yet.
#include <gmock/gmock.h>

#include "engine/sound/sound.h"
#include "services/cross_promotion_ads_provider.h"
#include "services_support.h"
#include "simulated/web.h"

namespace {

// Of the seven interstitial entries only game.new is usable. The others are the game itself, an
// installed one, an identifier with characters that do not belong there, a link that is not to the
// web, wrong types, and an entry that is no object.
const char* kDocument = R"({
  "interstitialGamesList": {"interstitialDataList": [
    {"bundleID": "game.own", "portraitImagePath": "https://x/own", "landscapeImagePath": "https://x/own"},
    {"bundleID": "game.installed", "portraitImagePath": "https://x/i", "landscapeImagePath": "https://x/i"},
    {"bundleID": "game.bad; rm", "portraitImagePath": "https://x/tall", "landscapeImagePath": "https://x/wide"},
    {"bundleID": "game.file", "portraitImagePath": "file:///etc/passwd", "landscapeImagePath": "https://x/wide"},
    {"bundleID": null, "portraitImagePath": 7}, "game",
    {"bundleID": "game.new", "portraitImagePath": "https://x/tall", "landscapeImagePath": "https://x/wide"}]},
  "bannerGamesList": {"bannerDataList": [
    {"bundleID": "game.flat", "portraitImagePath": "https://x/tall", "landscapeImagePath": "https://x/wide"}]}})";

struct CrossPromotion : ServicesTest {
  Ref<CrossPromotionManager> promotion;
  Web& web = Web::Live();

  CrossPromotion() {
    Phone::Live().ownPackage = "game.own";
    Phone::Live().installed = {"game.installed"};
    // Written for the sake of its folder, whose last part is the _accountName given to the manager
    // below.
    folder.Write("CrossPromotionData/us/README", "");
    folder.Write("list.json", kDocument);
    // Two pixels of four bytes make the 8 bytes. The tall picture is 1 wide and the wide one 2, so
    // the width tells which of them was loaded.
    SavePng(Pixels{1, 2, std::vector<uint8_t>(8, 255)}, folder.path / "tall.png");
    SavePng(Pixels{2, 1, std::vector<uint8_t>(8, 255)}, folder.path / "wide.png");
    web.files = {{"https://x/list", folder.path / "list.json"},
                 {"https://x/tall", folder.path / "tall.png"},
                 {"https://x/wide", folder.path / "wide.png"}};
    MakeManagerOfPromotion();
  }
  // Also called in the middle of a test, to stand for the next run of the game. Both objects start
  // switched off, so that being active proves that the manager has shown them.
  void MakeManagerOfPromotion() {
    Object& view = world.Create("view");
    Object& banner = world.Create("banner");
    view.Add<Image>();
    banner.Add<Image>();
    view.SetActive(false);
    banner.SetActive(false);
    promotion = &Make<CrossPromotionManager>([&](CrossPromotionManager& made) {
      made.interstitialADGameObject = &view;
      made.interstitialADImage = view.Get<Image>();
      made.bottomBannerADGameObject = banner.Get<Image>();
      made._plistLink = "https://x/list";
      made._accountName = "us";
    });
  }
};

TEST_F(CrossPromotion, LoadsWhatIsNeitherInstalledNorUnsoundAndKeepsACopy) {
  // Held sideways, the phone gets the landscape picture, hence the width of 2 below.
  Phone::Live().portrait = false;
  promotion->LoadDataFileFromLocal();  // no copy yet: from the server
  world.Run(1);
  // Ends the test if nothing was loaded, because front() below needs an element.
  ASSERT_TRUE(promotion->IsCrossPromotionInterstitialIsLoaded());
  EXPECT_EQ(promotion->interstitial.storeIDs, std::vector<std::string>{"game.new"});
  EXPECT_EQ(promotion->interstitial.pictures.front()->width, 2);
  promotion->LoadCrossPromotionBannerADFromServer();
  world.Run(1);
  EXPECT_TRUE(world.FindNamed("banner")->Active());

  web.files.clear();  // the next run, without the server
  promotion->Owner().Destroy();
  // Lets the old manager go before the new one is made.
  world.Step();
  MakeManagerOfPromotion();
  promotion->LoadDataFileFromLocal();
  // With no web files left, only the kept copy can fill these lists, and it does so within the
  // call, without a run of the world.
  EXPECT_EQ(promotion->interstitial.storeIDs, std::vector<std::string>{"game.new"});
  EXPECT_EQ(promotion->banner.storeIDs, std::vector<std::string>{"game.flat"});
}

TEST(CrossPromotionDocument, IsReadAsFarAsItIsSound) {
  // Only the interstitial part varies. The banner part stays sound, to show that a fault in one
  // list does not cost the other.
  const auto document = [](const std::string& interstitials) {
    return "{\"interstitialGamesList\": " + interstitials +
           R"(, "bannerGamesList": {"bannerDataList": [
        {"bundleID": "game", "portraitImagePath": "https://x/1", "landscapeImagePath": "https://x/2"}]}})";
  };
  // A missing list, or one of the wrong type, counts as empty and is no error.
  for (const char* nothing : {"null", "7", "{}", R"({"interstitialDataList": null})"}) {
    const CrossPromotionData data = ReadCrossPromotionData(document(nothing));
    EXPECT_TRUE(data.interstitialDataList.empty()) << nothing;
    EXPECT_EQ(data.bannerDataList.size(), 1u) << nothing;
  }
  const std::string deep = std::string(100'000, '[') + std::string(100'000, ']');
  const std::string large = '"' + std::string(2'000'000, 'a') + '"';
  // Here the whole document is refused with an exception: nested too deep, too large, an array at
  // the top, or no text at all. The message is cut to 100 characters, as two of these are huge.
  for (const std::string& harm :
       {document(deep), document(large), std::string("[]"), std::string()})
    EXPECT_ANY_THROW(ReadCrossPromotionData(harm)) << harm.substr(0, 100);
}

TEST_F(CrossPromotion, TakesNoPictureButAPngOfASoundSize) {
  using namespace std::string_literals;
  for (const std::string& harm :
       {R"(<svg xmlns="http://www.w3.org/2000/svg" width="9" height="9"/>)"s,
        "\x89PNG\r\n\x1a\n\0\0\0\rIHDR\0\0\xea\x60\0\0\xea\x60\x08\x06\0\0\0\x80\xd2\x75\x42"s}) {
    folder.Write("tall.png", harm);
    EXPECT_EQ(LoadPng(folder.path / "tall.png").width, 0);
    EXPECT_THAT(log.errors.back(), testing::EndsWith("it is no PNG, or too large"));
  }
}

TEST_F(CrossPromotion, TheInterstitialSilencesTheGameUntilItIsClosed) {
  AudioSource& source = Make<AudioSource>();
  CrossPromotionAdsProvider& provider = Make<CrossPromotionAdsProvider>();
  promotion->LoadDataFileFromServer();
  world.Run(1);
  // Both ways out must call back, restore the volume and hide the view. The second round also
  // shows that the interstitial can be shown again without another load.
  for (const bool click : {true, false}) {
    std::string told;
    EXPECT_TRUE(provider.ShowInterstitialAd([&](const std::string& text) { told = text; }, {}, {}));
    EXPECT_EQ(source.volume, 0);
    EXPECT_TRUE(world.FindNamed("view")->Active());
    if (click) promotion->OnCrossPromotionInterstitialADClicked();
    else promotion->OnCrossPromotionInterstitialADClosed();
    EXPECT_EQ(told, "Cross-promotion Interstitial");
    EXPECT_EQ(source.volume, 1);
    EXPECT_FALSE(world.FindNamed("view")->Active());
  }
  // One entry for two rounds: closing does not open the store.
  EXPECT_EQ(Phone::Live().opened, std::vector<std::string>{"store:game.new"});
  EXPECT_FALSE(provider.ShowRewardedAd({}, {}, {}));
}

TEST_F(CrossPromotion, WithEveryGameInstalledThereIsNothingToShowAndNoSilence) {
  // Has to be set before the load, which leaves out installed games. The silence must not begin
  // when there is nothing to show, since no closing would end it.
  Phone::Live().installed = {"game.installed", "game.new"};
  AudioSource& source = Make<AudioSource>();
  promotion->LoadDataFileFromServer();
  world.Run(1);
  EXPECT_FALSE(promotion->ShowCrossPromotionInterstitialAD({}, {}, {}));
  EXPECT_EQ(source.volume, 1);
}

TEST_F(CrossPromotion, TriesTenTimesAndThenLeavesIt) {
  web.files.erase("https://x/tall");
  promotion->LoadDataFileFromServer();
  world.Run(60);
  // One request for the list and ten for the picture that is missing.
  EXPECT_EQ(web.answers.calls, 1 + 10);
  // Loaded speaks of the list here, for the picture never came.
  EXPECT_TRUE(promotion->IsCrossPromotionInterstitialIsLoaded());
  web.files.clear();
  web.answers.calls = 0;
  promotion->LoadDataFileFromServer();
  world.Run(60);
  // Without the list there is no picture to ask for, so these are the ten tries for the list
  // alone.
  EXPECT_EQ(web.answers.calls, 10);
}

}  // namespace
