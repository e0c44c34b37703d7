/*
 * Builds small bundles with tools/bundles.py, serves them from a local server and loads them
 * through the game's own loaders, to test the cache, failures, dependencies, reference counts and
 * the choice of a bundle. Most tests call SetUpBundles, which also empties the list of requests,
 * and then ask WidthOf, whose answer tells which bundle the picture came from. Fetched gives the
 * bundles requested since and starts the list afresh. Tests change what the host offers by
 * publishing altered rows or by adding faults.
 */
#include <filesystem>

#include "common/asset_bundles/AssetBundleManager.h"
#include "common/data/Rdb.h"
#include "engine/effects/Effect.h"
#include "engine/ui/Image.h"
#include "engine/ui/Stage.h"
#include "game/asset_bundle/ad_banner/AdBannerAssetLoader.h"
#include "game/asset_bundle/battle_effect/BattleEffectAssetLoader.h"
#include "game/asset_bundle/gvg/GvgAssetLoader.h"
#include "game/data/mst/BannerMstRecords.h"
#include "game/global/language/LocalizationManager.h"
#include "game/manager/asset_bundle/GameContent.h"
#include "game/manager/asset_bundle/VarekAssetLoader.h"
#include "game/net/asset_bundle/AssetbundleApi.h"
#include "tests/standin/StandinFixture.h"

namespace Varek {
namespace {

namespace fs = std::filesystem;
using Delivery = Standin::HttpAnswer::Delivery;
using testing::ElementsAre;
using testing::IsEmpty;
using testing::UnorderedElementsAre;
using Bundles = AssetBundleManager;

// Pictures are told apart by their width.
constexpr const char* rows = R"([
  {"for": [{"bundle": ["card", "card/large", "card_en", "skin.hd", "skin.sd", "shared"], "width": [10, 11, 12, 13, 14, 15]}],
   "bundle": "{bundle}", "name": "Wolf", "from": "wolf", "size": ["{width}", 8]},
  {"for": [{"bundle": ["gvg_info_1", "quarn_gvginfo_en", "quarn_sp/en/top", "quarn_adwallbanner/en"],
            "name": ["GvgInfo002", "GvgInfo003", "Top", "adwallbanner001"]}],
   "bundle": "{bundle}", "name": "{name}", "from": "star"},
  {"bundle": "quarn_localize_en", "name": "Words", "text": "howl"},
  {"for": ["languages", {"language": ["en", "kr"], "width": [20, 21]}],
   "bundle": "card{ending}", "name": "Lamb", "from": "wolf", "size": ["{width}", 8]},
  {"bundle": "battle_effect_prefab/0451", "name": "battle_effect_prefab_0451", "prefab": "Test/Flare",
   "data": {"glow": {"sprite": "Wolf"}}, "needs": ["rig"]},
  {"bundle": "rig", "name": "Bones", "data": {"count": 3, "tint": "#ff0000"}, "hue": 120, "needs": ["shared"]}
])";

// The row with the prefab "Test/Flare" gives glow the sprite "Wolf". That bundle has no such
// picture itself: it needs "rig", which needs "shared", whose wolf is 15 wide.
struct Flare : Component {
  WIRED(Image, glow);
};
PREFAB("Test/Flare", Flare);

std::string Folder() { return DataFolders::Path(DataFolder::Files) + "/host"; }

// The tool's path is relative, so the tests run from the folder that holds tools/. A failing
// ASSERT ends only this function, not the test that called it.
void Publish(const std::string& json) {
  WriteFile(Folder() + "/bundles/test/rows.json", json);
  const auto command = fmt::format("tools/bundles.py --sources {0}/bundles --into {0}/content/assetbundle", Folder());
  ASSERT_EQ(std::system(command.c_str()), 0);
}

// The sample game, with the bundles above in place of its own.
Standin::Server::Options WithOwnBundles() {
  // Publishing comes first: the loop links only what isn't there yet, so the folders made here
  // stay in place of the sample's.
  Publish(rows);
  for (const auto& entry : fs::directory_iterator(fs::absolute("standin/data")))
    if (const auto link = Folder() / entry.path().filename(); !fs::exists(link)) fs::create_symlink(entry, link);
  return {.deployment = Standin::StandinFixture::OnFreePort(), .dataFolder = Folder()};
}

class AssetBundleTest : public Standin::StandinFixture {
 protected:
  // The bundles are published before the server starts, as they are made for the base's argument.
  // The language is set for each test, because one of them changes it.
  AssetBundleTest() : StandinFixture(WithOwnBundles()) { LocalizationManager::SetLanguage(LanguageType::EN); }

  template <class T>
  static T Await(RoutineOf<T> load) {
    // Empty means that the load is still running. A load that ended without an asset has a value,
    // which is null, and so the two can be told apart.
    std::optional<T> result;
    KorvoCoroutine::Process(std::move(load), [&](T value) { result = std::move(value); });
    EXPECT_TRUE(StepUntil([&] { return result.has_value(); })) << "the load never ends";
    return result.value_or(T());
  }
  void SetUpBundles() {
    ASSERT_TRUE(Await(GameContent::SetUpBundles()));
    // The requests of the setup itself are forgotten, so that Fetched lists only what a test has
    // asked for.
    server.requests.Clear();
  }
  // 0 for none.
  static float WidthOf(const std::string& bundle, const std::string& name = "Wolf", bool deletion = false) {
    const auto sprite = Await(VarekAssetLoader::LoadSpriteFromAssetBundle(bundle, name, {}, deletion));
    return sprite ? sprite->Size().x : 0;
  }
  static int References(const std::string& bundle) {
    // A bundle that isn't loaded counts as 0.
    std::string error;
    const auto loaded = Bundles::GetLoadedAssetBundle(bundle, error);
    return loaded ? loaded->m_ReferencedCount : 0;
  }
  // Since the last time.
  std::vector<std::string> Fetched() {
    std::vector<std::string> names;
    for (const auto& request : server.requests.All(root + "*")) names.push_back(request.path.substr(root.size()));
    server.requests.Clear();
    return names;
  }

  const std::string root = "/assetbundle/Android/";
};

TEST_F(AssetBundleTest, OnlyWhatHasChangedIsFetchedAgain) {
  SetUpBundles();
  EXPECT_EQ(WidthOf("card"), 10);
  EXPECT_EQ(WidthOf("card/large"), 11);
  EXPECT_THAT(Fetched(), ElementsAre("card", "card/large"));

  // Only the second width changes, which is that of "card/large". "card" keeps its bytes and must
  // come from the cache.
  Publish(Replace(rows, "[10, 11,", "[10, 31,"));
  SetUpBundles();
  EXPECT_THAT(Bundles::FilterOutCachedAssetBundle({"card", "card/large"}), ElementsAre("card/large"));
  EXPECT_EQ(WidthOf("card"), 10);
  EXPECT_EQ(WidthOf("card/large"), 31);
  EXPECT_THAT(Fetched(), ElementsAre("card/large"));
}

TEST_F(AssetBundleTest, TwinsAreStoredOnceAndChangeApart) {
  const std::string folder = Folder() + "/content" + root;
  Publish(Replace(rows, "13, 14, 15]", "13, 13, 13]"));
  // "skin.hd", "skin.sd" and "shared" now have the same picture, so one file has three names.
  EXPECT_EQ(fs::hard_link_count(folder + "skin.sd"), 3u);

  Publish(Replace(rows, "13, 14, 15]", "13, 13, 33]"));
  EXPECT_TRUE(fs::equivalent(folder + "skin.hd", folder + "skin.sd"));
  SetUpBundles();
  EXPECT_EQ(WidthOf("shared"), 33);
  // Had the new "shared" been written through the common file, this one would be 33 wide as well.
  EXPECT_EQ(WidthOf("skin.sd"), 13);
}

// A banner with a number stayed English.
TEST_F(AssetBundleTest, WordsInPicturesAreTranslatedWithTheirNumbers) {
  const auto sign = [](const char* bundle, const char* words) {
    return fmt::format(R"({{"bundle": "{}", "name": "Sign", "size": [300, 50],
        "svg": "<text y='40' font-size='30.0' data-room='280'>{}</text>"}})",
                       bundle, words);
  };
  Publish("[" + sign("sign_kr", "22 for One") + ", " + sign("sign", "22를 하나로") + "]");
  const std::string folder = Folder() + "/content" + root;
  // Both names lead to one file, so the English words were drawn exactly as the Korean ones, with
  // the 22 kept.
  EXPECT_TRUE(fs::equivalent(folder + "sign_kr", folder + "sign"));
}

TEST_F(AssetBundleTest, AFailedDownloadEndsEveryLoadAndTheNextOneWorks) {
  SetUpBundles();
  const Standin::Fault faults[] = {{.httpStatus = 404},
                                   {.delivery = Delivery::CutInTheMiddle},
                                   {.changesBytes = true},
                                   {.delivery = Delivery::Never}};
  for (auto fault : faults) {
    fault.path = root + "card";
    fault.times = Standin::Fault::Always;
    server.faults.Add(fault);
    // A second load of the same bundle is under way while WidthOf asks for it. One failure has to
    // end both, or a screen would wait forever.
    const auto second = Bundles::LoadAssetAsync("card", "Wolf", AssetKind::Texture);
    EXPECT_EQ(WidthOf("card"), 0);
    ASSERT_TRUE(StepUntil([&] { return second->IsDone(); }));  // a silent host is waited for in the background
    EXPECT_TRUE(second->IsError());
    // Nothing of a failed download may stay behind, above all not the one whose bytes were
    // changed, or the next load would use it.
    EXPECT_FALSE(Bundles::IsCached("card"));
    server.faults.Clear();
  }
  EXPECT_EQ(WidthOf("card"), 10);
}

// The picture stayed away until the screen was opened again.
TEST_F(AssetBundleTest, ADownloadThatBreaksIsTriedAgain) {
  SetUpBundles();
  server.faults.Add({.path = root + "card", .delivery = Delivery::CutInTheMiddle});
  server.faults.Add({.path = root + "card", .changesBytes = true});
  EXPECT_EQ(WidthOf("card"), 10);
  // One cut off, one with changed bytes, and the one that succeeds.
  EXPECT_EQ(Fetched().size(), 3u);
}

TEST_F(AssetBundleTest, ADamagedCopyInTheCacheIsFetchedAgain) {
  SetUpBundles();
  WidthOf("card");
  // Without this the bundle would be served from memory and the damaged file never read.
  Bundles::UnloadAssetWholeForce();
  for (const auto& entry : fs::recursive_directory_iterator(DataFolders::Path(DataFolder::Bundles))) {
    if (!entry.is_regular_file()) continue;
    // One flipped bit in the middle leaves the size as it was, so the size alone can't give the
    // damage away.
    std::string bytes = ReadFile(entry.path()).value();
    bytes[bytes.size() / 2] ^= 1;
    WriteFile(entry.path(), bytes);
  }
  EXPECT_EQ(WidthOf("card"), 10);
  EXPECT_THAT(Fetched(), ElementsAre("card", "card"));
}

TEST_F(AssetBundleTest, WhatCanNotBeHadIsNone) {
  EXPECT_EQ(WidthOf("card"), 0) << "before the manifest";
  SetUpBundles();
  EXPECT_EQ(WidthOf("../unknown"), 0);
  EXPECT_FALSE(Await(BattleEffectAssetLoader::LoadBattleEffectPrefab(0)));
  EXPECT_FALSE(Await(BattleEffectAssetLoader::LoadAppearEffectPrefab(1)));
  // Unknown bundles and effects are refused without asking the host. The next two exist as bundles
  // but hold no such sprite: "Bones" is data, not a picture.
  EXPECT_THAT(Fetched(), IsEmpty());
  EXPECT_EQ(WidthOf("card", "Unknown"), 0);
  EXPECT_EQ(WidthOf("rig", "Bones"), 0);

  // A load that is still running when the bundles are set up again must end at once, so no frame
  // is stepped before the check.
  const auto cutOff = Bundles::LoadAssetAsync("skin", "Wolf", AssetKind::Texture);
  SetUpBundles();
  EXPECT_TRUE(cutOff->IsDone());
}

TEST_F(AssetBundleTest, ATemplateFindsThePicturesOfItsBundlesAlsoAfterTheyWereUnloaded) {
  Stage::Open();
  SetUpBundles();
  const auto prefab = Await(BattleEffectAssetLoader::LoadBattleEffectPrefab(451));
  EXPECT_THAT(Fetched(), UnorderedElementsAre("battle_effect_prefab/0451", "rig", "shared"));
  // The template outlives its bundles: it must find the wolf of "shared", 15 wide, though
  // everything was unloaded before it is instantiated.
  Bundles::UnloadAssetWholeForce();
  EXPECT_EQ(prefab->Instantiate<Flare>()->glow->Sprite()->Size().x, 15);
}

TEST_F(AssetBundleTest, TheBuiltInEffectsCanBeKickedAtOnceAndWithoutAManifest) {
  Stage::Open();  // as their looks stand under scenes/
  // SetUpBundles isn't called here, so these two effects have to come from the program itself.
  for (const int id : {447, 450}) {
    const auto effect = Await(BattleEffectAssetLoader::LoadBattleEffectPrefab(id))->Instantiate<Effect>();
    ASSERT_TRUE(effect);
    effect->Trigger(1);
    Frame::Step(0.01);
    EXPECT_TRUE(effect->IsPlaying());
  }
}

TEST_F(AssetBundleTest, DataComesAlthoughADependencyHasFailed) {
  SetUpBundles();
  // The fault strikes once. The first load gets its data without the picture, and the second
  // fetches "shared" again and finds it.
  server.faults.Add({.path = root + "shared", .httpStatus = 404});
  const auto bones = Await(VarekAssetLoader::LoadFromAssetBundle<DataAsset>("rig", "Bones"));
  // The row's tint is red, "#ff0000", and its hue of 120 degrees turns that to green.
  EXPECT_EQ(bones->json["tint"].Text(), "#00ff00");
  EXPECT_FALSE(bones->source.FindSprite("Wolf"));
  EXPECT_TRUE(Await(VarekAssetLoader::LoadFromAssetBundle<DataAsset>("rig", "Bones"))->source.FindSprite("Wolf"));
}

// The old screen's unload comes at the end of the frame in which the new screen has asked.
TEST_F(AssetBundleTest, AnUnloadLeavesNoLoadWaiting) {
  SetUpBundles();
  WidthOf("card");
  // The load is asked for before the unload and must still end with its texture, not be dropped
  // with the bundle.
  const auto load = Bundles::LoadAssetAsync("card", "Wolf", AssetKind::Texture);
  Bundles::UnloadAssetWholeForce();
  ASSERT_TRUE(StepUntil([&] { return load->IsDone(); }));
  EXPECT_TRUE(load->GetAsset<Texture>());
}

TEST_F(AssetBundleTest, BundlesGoByTheirCountsAndMarks) {
  SetUpBundles();
  // Two loads count 2 for "rig", but "shared" was taken only once, with the first. One unload
  // leaves "rig" at 1 and lets "shared" go.
  WidthOf("rig");
  WidthOf("rig");
  EXPECT_TRUE(Bundles::UnloadAssetBundle("rig"));
  EXPECT_EQ(References("rig"), 1);
  EXPECT_FALSE(Bundles::UnloadAssetBundle("shared")) << "it has gone with the first unload";

  // The last load decides on the mark: "card" was first marked for deletion and then not, so it
  // stays with both references, while "card/large" goes.
  WidthOf("card", "Wolf", true);
  WidthOf("card", "Wolf", false);
  WidthOf("card/large", "Wolf", true);
  Bundles::UnloadAssetSelectableForce();
  EXPECT_EQ(References("card"), 2);
  EXPECT_EQ(References("card/large"), 0);

  EXPECT_EQ(Await(VarekAssetLoader::LoadFromAssetBundle<TextAsset>("quarn_localize_en", "Words"))->text, "howl");
  Bundles::UnloadAssetWholeForce();
  EXPECT_EQ(References("card"), 0);
  // One reference each: the words and the manifest's bundle survive even the unload of everything.
  EXPECT_EQ(References("quarn_localize_en") + References("Android"), 2);
}

TEST_F(AssetBundleTest, VariantsLanguagesAndReplacementsChooseTheBundle) {
  SetUpBundles();
  // "skin" is no bundle itself. Without a chosen variant it leads to "skin.hd", 13 wide, and with
  // "sd" to "skin.sd", 14 wide.
  EXPECT_EQ(WidthOf("skin"), 13);
  Bundles::SetActiveVariants({"sd"});
  EXPECT_EQ(WidthOf("skin"), 14);

  EXPECT_EQ(WidthOf("card", "Lamb"), 20);
  EXPECT_TRUE(Await(GvgAssetLoader::LoadHowToPlayData(2)));
  EXPECT_TRUE(Await(GvgAssetLoader::LoadHowToPlayData(3)));
  EXPECT_TRUE(Await(GvgColosseumSPInfoAssetLoader::LoadColosseumSpInfoSprite("sp/top", "Top")));
  EXPECT_TRUE(Await(AdBannerAssetLoader::LoadBannerSprite(2)));
  LocalizationManager::SetLanguage(LanguageType::KR);
  EXPECT_EQ(WidthOf("card", "Lamb"), 21);

  // From here on "card" stands for "card/large" while the time lies between the two dates, hence
  // the width of 11.
  Rdb::Instance().RegistrationDataAtLocalDB(Data::Mst::AssetBundleReplaceMstRecord{.beforeAssetBundleName = "card",
                                                                                   .afterAssetBundleName = "card/large",
                                                                                   .startTime = DateTime(2020, 1, 1),
                                                                                   .endTime = DateTime(2099, 1, 1)});
  EXPECT_EQ(WidthOf("card"), 11);
}

TEST_F(AssetBundleTest, TheListOfCheckSumsIsStored) {
  // The empty line and the one without a colon are passed over, which leaves two. The second sum
  // is larger than a signed 32-bit number can hold.
  WriteFile(Folder() + "/content" + root + "hashList.txt", "a:1\n\nbroken\nb:4000000000\n");
  size_t count = 0;
  Net::Http::Assetbundle::AssetbundleApi::GetCrcList([&](const auto& answer) { count = answer.crcList.size(); });
  ASSERT_TRUE(StepUntil([&] { return count == 2; }));
  EXPECT_EQ(Bundles::GetAssetbundleCrc("b"), 4'000'000'000);
  EXPECT_EQ(Bundles::GetAssetbundleCrc("c"), 0);
}

}  // namespace
}  // namespace Varek
