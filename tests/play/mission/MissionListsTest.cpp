/*
 * Tests which missions are offered and how the lists lay them out, with records built in the code
 * instead of the sample game's own. The first test works on MissionChains alone, without a running
 * game. The others put a list view on a bare page over a running screen, hand it missions one by
 * one, and then have it organized, which is when order, headings and texts are settled. They read
 * the result back from the visible cells and from the words on the screen.
 */
#include "game/controller/common/BaseController.h"
#include "game/controller/mission/MissionChains.h"
#include "game/unseen/GuildMissionViews.h"
#include "game/view/mission/MissionDescriptionPopupParts.h"
#include "game/view/mission/MissionScrollViewManager.h"
#include "tests/play/PlayFixture.h"

namespace Play {
namespace {

using namespace Model::Mission;
using Controller::Mission::MissionChains;
using Data::Mst::GuildMissionMstRecord;
using Data::Mst::MissionMstRecord;
using Data::Mst::MissionTitleMstRecord;

const DateTime start(2020, 1, 1), end(2028, 12, 31);

// Fills in what the tests don't care about, so that a record names only the fields under test. A
// conditionsCount of 0 counts as not given and becomes 10, so no mission with a goal of 0 can be
// made here. The other fields set here overwrite what the caller gave.
MissionMstModel Mission(MissionMstRecord record) {
  record.activeView = 1;
  record.startTime = start;
  record.endTime = end;
  if (record.conditionsCount == 0) record.conditionsCount = 10;
  record.objectType = 14;
  record.num = 5;
  return MissionMstModel(MakePtr<MissionMstRecord>(record));
}

TEST(MissionChains, ShowTheStepThatThePlayerIsAt) {
  // Missions with the same missionUniqueId are the steps of one chain. Step 5 stands before step 4
  // on purpose: the first step has to be found by its id and not by its place in the list.
  MissionChains chains(
      {Mission({.missionMstId = 5, .missionUniqueId = 1}), Mission({.missionMstId = 4, .missionUniqueId = 1}),
       Mission({.missionMstId = 7, .missionUniqueId = 2}), Mission({.missionMstId = 8, .missionUniqueId = 2}),
       Mission({.missionMstId = 9, .missionUniqueId = 3}),
       Mission({.missionMstId = 10, .missionUniqueId = 4, .optionType = 1}),
       Mission({.missionMstId = 11, .missionUniqueId = 5, .optionType = 2, .optionObjectId = 3}),
       Mission({.missionMstId = 12, .missionUniqueId = 6, .optionType = 2, .optionObjectId = 4})});
  const auto shown = [&] {
    std::string ids;
    for (const auto& [mission, data] : chains.OffersOf(0)) ids += std::to_string(mission->missionMstId) + " ";
    return ids;
  };
  chains.SetJobs({3});
  // Chain 1 gives 4, the lower id, chain 2 gives 7 and chain 3 gives 9. Mission 10, with
  // optionType 1, stays away as long as it has no data. Of the two with optionType 2, 11 asks for
  // job 3, which is set, and 12 for job 4, which isn't.
  EXPECT_EQ(shown(), "4 7 9 11 ") << "the first of each, without data";
  chains.SetProgress({{{.missionMstId = 8, .missionUniqueId = 2}},
                      {{.missionMstId = 9, .missionUniqueId = 3, .status = 1}},
                      {{.missionMstId = 10, .missionUniqueId = 4, .trancateTime = end}}});
  // Chain 2 has moved on from 7 to 8, the step its data names. 9 is gone because of its status 1,
  // and 10 has come, since it now has data whose time runs until 2028. 4 and 11 have no data and
  // stay as they were.
  EXPECT_EQ(shown(), "4 8 10 11 ");
  chains.SetProgress({{{.missionMstId = 10, .missionUniqueId = 4, .trancateTime = start}},
                      {{.missionMstId = 99, .missionUniqueId = 1}}});
  // Each SetProgress replaces the one before: 7 and 9 are back because their data is gone. 10 ran
  // out in 2020. The data of chain 1 names step 99, which isn't in the list, so the chain shows
  // nothing instead of falling back to 4.
  EXPECT_EQ(shown(), "7 9 11 ") << "over, and at a step that there isn't";
}

struct MissionLists : PlayFixture {
  Ref<SceneObject> page;

  // Puts a view of type T on a plain page over the quest menu. The view isn't ready yet when it is
  // returned: the tests call Init on it before they add missions.
  template <class T>
  Ref<T> Open(const char* name) {
    Start("QuestMenu");
    page = SceneObject::Create("page", &BaseController::Instance()->GetObject());
    page->GetTransform().Stretch();
    page->AddComponent<Image>()->SetColor(Color::FromBytes(40, 26, 20));
    const auto object = SceneObject::Create(name, page.Get());
    const auto list = object->AddComponent<T>();
    object->GetTransform().Stretch(16, 16, 260, 160);
    return list;
  }
};

TEST_F(MissionLists, WhatIsCompleteComesFirstAndTheLongestEventToo) {
  const auto lists = Open<MissionScrollViewManager>("lists");
  lists->GetObject().GetTransform().Stretch();
  lists->Init();
  // The data lives only as long as this call, and the list is given just its address.
  const auto add = [&](MissionMstRecord record, int count) {
    const MissionDataModel data{{.count = count}};
    lists->SetUI(Mission(std::move(record)), &data);
  };
  // The goal is the 10 that Mission fills in, so a count of 5 is half of it and 12 is more than
  // enough.
  add({.missionMstId = 1, .missionType = 3, .priority = 9, .title = "Half done", .missionTitleMstId = 1}, 5);
  add({.missionMstId = 2, .missionType = 3, .priority = 1, .title = "Done", .missionTitleMstId = 1}, 12);
  add({.missionMstId = 3, .missionType = 3, .title = "Untitled", .missionTitleMstId = 77}, 12);
  add({.missionMstId = 4, .missionType = 3, .title = "Later", .missionTitleMstId = 2}, 0);
  add({.missionMstId = 5, .missionType = 7, .title = "Nowhere"}, 0);
  const auto title = [](int id, const char* name, DateTime titleEnd) {
    return MissionTitleMstModel(MakePtr<MissionTitleMstRecord>(
        MissionTitleMstRecord{.missionTitleMstId = id, .title = name, .startTime = start, .endTime = titleEnd}));
  };
  // The later end given next for the same title must not replace this one, which the check for 3
  // days left proves. The extra hour keeps the number of whole days at 3 while the test runs.
  lists->SetEventMissionEndTime(1, ServerTime::Now() + TimeSpan(3, 1, 0, 0));
  lists->SetEventMissionEndTime(1, end);
  lists->OrganizeAll({title(1, "Short fair", {2027, 2, 1}), title(2, "Long fair", {2099, 1, 1})});
  lists->SetActive(MissionTabType::MissionEvent);
  Pass(0.5);
  Shot("events");
  std::string rows;
  for (const auto& cell : lists->GetMissionScrollView<EventMissionScrollView>()
                              ->GetObject()
                              .GetComponentInChildren<ListView>()
                              ->VisibleCells()) {
    const auto row = cell.object->GetComponent<MissionItemView>();
    rows += row ? std::to_string(row->MissionMstId()) + " " : "- ";
  }
  // A dash is a cell without a mission. Title 2 ends in 2099 and comes before title 1, which ends
  // in 2027. Under title 1 the complete mission 2 precedes mission 1, although 1 has the higher
  // priority. Mission 3 names title 77, which isn't among the titles, and comes last without a
  // dash of its own. Mission 5, of type 7, is in no row.
  EXPECT_EQ(rows, "- 4 - 2 1 3 ");
  SeeWords("3</color> d left");
  // These are the two missions with a count of 12 against a goal of 10.
  EXPECT_EQ(lists->GetCompletedMissionMstIdList(MissionTabType::MissionEvent), (std::vector{2, 3}));
  EXPECT_TRUE(CanTap("allReceiveButton"));
  // An empty tab that isn't the active one must not bring up its text over the events.
  lists->Organize(1, {});
  EXPECT_FALSE(IsShown("noMissionText")) << "of another tab";
  lists->SetActive(MissionTabType::MissionDaily);
  Pass(0.2);
  See("noMissionText");
  See("adMovieButton");
}

TEST_F(MissionLists, AGuildsMissionsAskForAGuildOfSomeLevel) {
  const auto list = Open<View::Mission::GuildMissionScrollView>("guildMissions");
  list->Init();
  // Two missions that differ in the guild level they ask for, and only the one for level 5 has an
  // optionType other than 0.
  for (const int level : {5, 4}) {
    const GuildMissionMstModel mission(
        MakePtr<GuildMissionMstRecord>(GuildMissionMstRecord{.guildMissionMstId = level,
                                                             .priority = level,
                                                             .title = "All together",
                                                             .description = "Come along.",
                                                             .objectType = 20,
                                                             .objectId = 2,
                                                             .num = 1,
                                                             .conditionsCount = 2'000,
                                                             .optionType = level == 5 ? 4 : 0,
                                                             .optionObjectId = 30,
                                                             .targetGuildLv = level}));
    list->AddGuildMissionItemView({mission, MissionProgress::Of(1'500, 2'000)});
  }
  // With a guild of level 4 the mission for level 5 has to name the level it needs. The 5 at the
  // end of the date is the hour: 4 January 2027 is a Monday, so the text reads 01/04(M)05:00.
  EXPECT_TRUE(list->Organize({true, 4}, true, {2027, 1, 4, 5}));
  Pass(0.5);
  Shot("guild");
  SeeWords("From Guild Level 5 on");
  SeeWords("1,500/2,000");
  SeeWords("01/04(M)05:00");
  // The two rows differ in height, so one fixed size for all cells would fail here.
  EXPECT_EQ(list->CellSize(*list->GetObject().GetComponentInChildren<ListView>(), 1), 170);
  EXPECT_EQ(list->CellSize(*list->GetObject().GetComponentInChildren<ListView>(), 2), 160);
  // The same list is organized again, now without a guild, and has to change its text without
  // being filled anew.
  list->Organize({}, false, {});
  Pass(0.2);
  SeeWords("Join a guild to take part");

  // The popup gets its mission from the list's own first item view, so the model has to be still
  // there after the list was organized twice.
  BaseController::Instance()->OnShowPopup(
      "GuildMissionDescriptionPopupParts",
      GuildMissionDescriptionPopupView::InitialData{list->GuildMissionItemViewList()[0].mission}, {},
      "Popup/MissionTop/");
  SeePopup("GuildMissionDescriptionPopupParts");
  SeeWords("Come along.");
}

}  // namespace
}  // namespace Play
