/*
 * Checks what the home screen depends on: active banners and their bundles, unread chat messages,
 * special music, and the experience and unlimited time of cleaning. The models read master rows or
 * stored values, so each test puts its own there or passes them in first. Times of banners are
 * Japan's, while the moment asked about is UTC.
 */
#include "game/asset_bundle/banner/BannerAssetLoader.h"
#include "game/data/chat/ChatStoredValues.h"
#include "game/data/clean/CleanValues.h"
#include "game/data/option_setting/SoundConfigValues.h"
#include "game/model/my_page/MyPageDataModel.h"
#include "tests/game/model/TablesFixture.h"

namespace Varek {

using HomeModels = TablesFixture;

TEST_F(HomeModels, BannersAreActiveBetweenTheirTimesByJapansClock) {
  // Asked at exactly noon in Japan, banner 2 has not begun and banner 3 has already ended, so
  // neither boundary belongs to the period. A missing time sets no limit, which leaves banner 1
  // active.
  Store<Data::Mst::BannerMstRecord>({{.bannerMstId = 1},
                                     {.bannerMstId = 2, .startTime = noon},
                                     {.bannerMstId = 3, .endTime = noon},
                                     {.bannerMstId = 4, .startTime = noon - hour, .endTime = noon + hour},
                                     {.bannerMstId = 5, .isDeleted = true}});
  std::vector<int> active;
  for (const auto& banner : BannerDataModelRepository::GetBannerDataModelList(noon - TimeSpan(9, 0, 0)))
    active.push_back(banner->bannerMstId);
  EXPECT_THAT(active, testing::ElementsAre(1, 4));
}

TEST_F(HomeModels, BannersComeFromTheBundlesOfTheLanguage) {
  EXPECT_EQ(BannerAssetLoader::GetAssetBundleName("BannerS", "banner", false), "quarn_banners/en/banner");
  // The group's name is put in lower case and the language goes between the bundle and the file.
  // Here the flag adds _new, and just the 12 is left of the path.
  EXPECT_EQ(BannerAssetLoader::GetAssetBundleName("WallBanner", "wallbanner/12", true), "quarn_wallbanner_new/en/12");
}

TEST_F(HomeModels, OnlyUnopenedMessagesOutsideBattlesAreNews) {
  // Room 1 has been opened up to message 10, so 11 is news there and 10 is not. A room that was
  // never opened is news from its first message, unless it is of type 3.
  StoredValueBase::SetValue(ChatNewMessageValue{.openedMessageList = {{.roomId = 1, .lastMessageId = 10}}});
  const std::pair<NewMessageList, bool> cases[] = {
      {{1, 2, 10}, false}, {{1, 2, 11}, true}, {{2, 0, 1}, true}, {{2, 3, 1}, false}};
  for (const auto& [room, isNews] : cases)
    EXPECT_EQ(MyPageDataModel::IsExistNewMessage({room}), isNews) << room.roomType;
}

TEST_F(HomeModels, SpecialMusicIsChosenWhenItComesAndDroppedWhenItGoes) {
  BgmCommonConfigValue music;
  // The same object goes through all four offers. 5 is chosen because it is new beside 4; when it
  // goes, the choice becomes 0 and does not fall back to 4, which is no longer new.
  const std::pair<std::vector<int>, int> offers[] = {{{4}, 4}, {{4, 5}, 5}, {{4, 5}, 5}, {{4}, 0}};
  for (const auto& [offer, chosen] : offers) {
    music.UpdateBgmSpecialCommon(offer);
    EXPECT_EQ(music.bgmSpecialCommonId, chosen);
  }
}

TEST_F(HomeModels, WhatACleaningGivesAndHowLongItIsUnlimited) {
  // There is a step between levels 179 and 180: the exp goes from 2 to 450, far more than the rate
  // of 150 against 100 could explain.
  const std::array<int, 3> cases[] = {{10, 100, 9}, {10, 150, 14}, {179, 100, 2}, {180, 150, 450}};
  for (const auto [level, rate, exp] : cases) EXPECT_EQ(CleanGeneralValue::CalculateEnemyExp(1000, level, rate), exp);
  const int limit = DateTime(2026, 12, 26, 3, 0, 10).WithKind(DateTime::Kind::Utc).ToUnixSeconds();
  // The limit lies ten seconds after noon in Japan, and one second either way is allowed for the
  // clock.
  EXPECT_NEAR(CleanInfoData{.cleaningInfiniteLimit = limit}.remainingSecondUnlimitedCleaining(), 10, 1);
}

}  // namespace Varek
