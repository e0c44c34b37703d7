/*
 * Checks master models whose answer depends on the time, the order of rows or special numbers:
 * bundle replacement, museum movies, ends that mean "never", snapshots, country codes and guide
 * missions. Rows are stored or wrapped by each test, and the clock is moved only where a rule has
 * to hold on a later day.
 */
#include "game/manager/common/MovieResourceManager.h"
#include "game/model/mission/MissionDataModel.h"
#include "game/model/mst/AssetBundleMstModel.h"
#include "game/model/mst/CountryCodeMstModel.h"
#include "game/model/mst/ExtraMissionMstModel.h"
#include "game/model/mst/MovieResourceMstModel.h"
#include "game/model/mst/MstSnapshot.h"
#include "game/model/nightmare_search/NightmareSearchMstModel.h"
#include "game/model/shop/ItemShopMstModel.h"
#include "game/view/my_page/MyPageParts.h"
#include "tests/game/model/TablesFixture.h"

namespace Varek::Model::Mst {

using namespace Data::Mst;

struct MstModelsTest : TablesFixture {};

TEST_F(MstModelsTest, ABundleIsReplacedByTheFirstRuleOfTheDay) {
  using Rule = AssetBundleReplaceMstRecord;
  const auto rule = [&](const char* bundle, const char* asset, const char* newBundle, const char* newAsset,
                        DateTime start) {
    return Rule{.beforeAssetBundleName = bundle,
                .beforeResourceName = asset,
                .afterAssetBundleName = newBundle,
                .afterResourceName = newAsset,
                .startTime = start,
                .endTime = start + hour + hour};
  };
  // The order of the rows decides, so the rule for the door has to stand before the one for the
  // whole gate. At noon neither the rule that ends then nor the one that starts then is taken.
  Store<Rule>({rule("gate", "", "past", "", noon - hour - hour), rule("gate", "", "future", "", noon),
               rule("gate", "door", "snow", "white door", noon - hour), rule("gate", "", "snow", "", noon - hour),
               rule("snow", "", "never", "", noon - hour)});
  // The wall, which no rule names, moves with its bundle and keeps its own name. The result isn't
  // replaced a second time, or "snow" would become "never".
  for (const auto& [bundle, asset, newBundle, newAsset] :
       std::vector<std::array<const char*, 4>>{{"gate", "door", "snow", "white door"},
                                               {"gate", "wall", "snow", "wall"},
                                               {"hall", "door", "hall", "door"}}) {
    const auto replaced = AssetBundleReplaceMstModelRepository::CheckReplace({bundle, asset});
    EXPECT_EQ(replaced.AssetBundleName, newBundle) << asset;
    EXPECT_EQ(replaced.ResourceName, newAsset) << asset;
  }
}

TEST_F(MstModelsTest, TheMuseumShowsWhatIsOpen) {
  const auto movie = [&](int id, int isMuseum, DateTime start, DateTime end) {
    MovieResourceMstRecord row;
    row.movieResourceMstId = id;
    row.isMuseum = isMuseum;
    row.museumStartTime = start;
    row.museumEndTime = end;
    return row;
  };
  // Movie 1 isn't for the museum. Windows that begin or end exactly at noon are both left out, so
  // only movie 3 remains.
  Store<MovieResourceMstRecord>({movie(1, 0, noon - hour, noon + hour), movie(2, 1, noon, noon + hour),
                                 movie(3, 1, noon - hour, noon + hour), movie(4, 1, noon - hour, noon)});
  const auto movies = MovieResourceMstModelRepository::GetMuseumMovieResourceMstList();
  ASSERT_EQ(movies.size(), 1u);
  EXPECT_EQ(movies[0]->movieResourceMstId, 3);
}

// "Never" is a date all the same, the first of January 2029.
TEST_F(MstModelsTest, WhatNeverEndsGoesOnAfterThatDate) {
  const DateTime never(2029, 1, 1);
  const auto banner = ModelOf<BannerDataModel>(
      {.endTime = never, .badgeAssetBundleName = "sale", .badgeResourceName = "badge", .badgeEndTime = never});
  Store<ItemShopMstRecord>({{.saleType = 1, .endTime = never}});
  // The second pass runs on the first of February 2029, where a plain comparison with the end
  // would call everything over.
  for (const DateTime now : {noon, never.AddDays(31)}) {
    ServerTime::SetNow(now);
    EXPECT_TRUE(banner.IsActiveAt(now));
    EXPECT_TRUE(View::MyPage::MyPageParts::ChooseBadge({banner}, now));
    EXPECT_FALSE(Mission::IsOver(never));
    EXPECT_FALSE(ModelOf<NightmareSearch::NightmareSearchMstModel>({.endTime = never}).IsOutOfRealTime());
    EXPECT_TRUE(Manager::Common::MovieResourceManager::IsInTime(ModelOf<MovieResourceMstModel>({.endTime = never})));
    EXPECT_EQ(Shop::ItemShopMstModelRepository::GetAllNormalSale().size(), 1u);
  }
}

// The first searches read the table, later ones an index.
TEST_F(MstModelsTest, EverySearchFindsTheSameRows) {
  std::vector<MovieResourceMstRecord> rows(7);
  for (int place = 0; place < 7; place++) {
    rows[place].movieResourceMstId = place + 1;
    // The values run 0, 1, 2, 0, 1, 2, 0, so 1 is found in the rows 2 and 5, and 0 first in row 1.
    rows[place].isMuseum = place % 3;
  }
  Store(rows);
  const MstSnapshot<MstModel<MovieResourceMstRecord>> movies(&MovieResourceMstRecord::isMuseum);
  // Twenty rounds are enough to cross from reading the table to using the index. Both have to give
  // the same rows in the same order.
  for (int search = 0; search < 20; search++) {
    std::vector<int> ids;
    for (const auto& movie : movies.FindAll(1)) ids.push_back(movie->movieResourceMstId);
    EXPECT_THAT(ids, testing::ElementsAre(2, 5)) << search;
    EXPECT_EQ(movies.Find(0)->movieResourceMstId, 1) << search;
    EXPECT_FALSE(movies.Find(3)) << search;
  }
}

TEST_F(MstModelsTest, FlagsAndGuideEventsHaveTheirOwnNumbers) {
  Store<CountryCodeMstRecord>({{.numericCode = 392}, {.numericCode = 899}, {.numericCode = 900}, {.numericCode = 901}});
  // Codes from 900 on are the game's own; 899 is not. The 0 is put in front although no row has
  // it.
  EXPECT_EQ(CountryCodeMstModelRepository::GetOriginalNumericCodeList(), (std::vector{0, 900, 901}));

  Store<ExtraMissionMstRecord>(
      {{.extraMissionMstId = 1, .extraMissionEventId = 1}, {.extraMissionMstId = 2, .extraMissionEventId = 2}});
  // Event numbers below 1 are treated as event 1, so they find its mission instead of an empty
  // list, on which at(0) would throw.
  for (const int event : {-5, 0, 1})
    EXPECT_EQ(ExtraMissionMstModelRepository::GetByExtraMissionEventId(event).at(0)->extraMissionMstId, 1);
}

}  // namespace Varek::Model::Mst
