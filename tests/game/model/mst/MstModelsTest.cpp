#include "game/model/mst/AssetBundleMstModel.h"
#include "game/model/mst/CountryCodeMstModel.h"
#include "game/model/mst/ExtraMissionMstModel.h"
#include "game/model/mst/MovieResourceMstModel.h"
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
  Store<Rule>({rule("gate", "", "past", "", noon - hour - hour), rule("gate", "", "future", "", noon),
               rule("gate", "door", "snow", "white door", noon - hour), rule("gate", "", "snow", "", noon - hour),
               rule("snow", "", "never", "", noon - hour)});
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
    row.movieResourceMstId = id, row.isMuseum = isMuseum, row.museumStartTime = start, row.museumEndTime = end;
    return row;
  };
  Store<MovieResourceMstRecord>({movie(1, 0, noon - hour, noon + hour), movie(2, 1, noon, noon + hour),
                                 movie(3, 1, noon - hour, noon + hour), movie(4, 1, noon - hour, noon)});
  const auto movies = MovieResourceMstModelRepository::GetMuseumMovieResourceMstList();
  ASSERT_EQ(movies.size(), 1u);
  EXPECT_EQ(movies[0]->movieResourceMstId, 3);
}

TEST_F(MstModelsTest, FlagsAndGuideEventsHaveTheirOwnNumbers) {
  Store<CountryCodeMstRecord>({{.numericCode = 392}, {.numericCode = 899}, {.numericCode = 900}, {.numericCode = 901}});
  EXPECT_EQ(CountryCodeMstModelRepository::GetOriginalNumericCodeList(), (std::vector{0, 900, 901}));

  Store<ExtraMissionMstRecord>(
      {{.extraMissionMstId = 1, .extraMissionEventId = 1}, {.extraMissionMstId = 2, .extraMissionEventId = 2}});
  for (const int event : {-5, 0, 1})
    EXPECT_EQ(ExtraMissionMstModelRepository::GetByExtraMissionEventId(event).at(0)->extraMissionMstId, 1);
}

}  // namespace Varek::Model::Mst
