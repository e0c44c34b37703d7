/*
 * Checks which tutorials count as finished, what the device remembers as shown, and which
 * navigator talk belongs to a stage. A tutorial kind may have a flag in the user's record, and
 * kinds without one count as finished from the start. Talks are found in the master rows by their
 * type and value.
 */
#include "engine/core/Log.h"
#include "engine/data/RecordJson.h"
#include "game/data/navigator_talk/NaviUserDataValue.h"
#include "game/model/navigator_talk/NavigatorTalkMstModel.h"
#include "game/model/tutorial/MiniTutorialModel.h"
#include "tests/game/model/TablesFixture.h"

namespace Varek {

using GuideModels = TablesFixture;

TEST_F(GuideModels, EachFlagBelongsToTheKindOfItsNumber) {
  int flags = 0;
  // Walks through the numbers in between as well, so that one without a flag is simply passed
  // over.
  for (int number = 0; number <= 1020; number++) {
    const auto flag = FlagOf(static_cast<MiniTutorialType>(number));
    if (!flag) continue;
    // A fresh record in each round, so that the one flag just set is the only one that can be true
    // in the JSON.
    UserMiniTutorialDataRecord progress;
    progress.*flag = true;
    // The key is t and the number with at least two digits: 7 is looked for as t07, 1020 as t1020.
    EXPECT_THAT(ToJson(progress).Write(), testing::ContainsRegex(fmt::format("\"t{:02}\": ?true", number)));
    flags++;
  }
  // Without the count the loop would also pass if FlagOf found no flag at all. It has to change
  // when a kind gains or loses its flag.
  EXPECT_EQ(flags, 65);
}

TEST_F(GuideModels, WithoutARecordOnlyKindsWithoutAFlagAreFinished) {
  const auto progress = UserMiniTutorialDataModelRepository::GetMiniTutorialModel();
  EXPECT_FALSE(progress.ExitsRecord());
  EXPECT_FALSE(progress.IsMiniTutorialFinishedByType(MiniTutorialType::GuildRelease));
  EXPECT_TRUE(progress.IsMiniTutorialFinishedByType(MiniTutorialType::RaidEncounterRelease));
}

TEST_F(GuideModels, TheDeviceRemembersWhatItHasShown) {
  MiniTutorialOnceValue::SetToPlaied(MiniTutorialType::JobAwakening);
  EXPECT_TRUE(MiniTutorialOnceValue::IsPlaied(MiniTutorialType::JobAwakening));
  EXPECT_FALSE(MiniTutorialOnceValue::IsPlaied(MiniTutorialType::SunburnEvent));

  NaviUserDataValue::SetValue(NavigatorTalkType::GveTop, 5, false);
  // The same type and value again: the later call must overwrite the earlier false.
  NaviUserDataValue::SetValue(NavigatorTalkType::GveTop, 5, true);
  EXPECT_TRUE(NaviUserDataValue::GetNavigatorTalkUserData(NavigatorTalkType::GveTop, 5)->isFinished);
  EXPECT_FALSE(NaviUserDataValue::GetNavigatorTalkUserData(NavigatorTalkType::Ending, 5));
}

TEST_F(GuideModels, AStagesTalkIsTheFirstOnAnyOccasionThatFollowsOne) {
  Store<Data::Mst::NavigatorTalkMstRecord>({{.navigatorTalkMstId = 1, .type = 10, .value = 5},
                                            {.navigatorTalkMstId = 2, .type = 21, .value = 5},
                                            {.navigatorTalkMstId = 3, .type = 2, .value = 5}});
  using Talks = NavigatorTalkMstModelRepository;
  // All three rows have value 5. Row 1 is passed over for its type, and row 2 wins over row 3
  // although its type number is higher, because it comes first.
  EXPECT_EQ(Talks::GetNavigatorTalkMstModelListByquestStageMstId(5)->navigatorTalkMstId, 2);
  EXPECT_EQ(Talks::GetNavigatorTalkMstModelListByTypeAndValue(NavigatorTalkType::MainQuestClear, 5)->navigatorTalkMstId,
            3);
  EXPECT_FALSE(Talks::GetNavigatorTalkMstModelListByTypeAndValue(NavigatorTalkType::Mypage, 5));
}

}  // namespace Varek
