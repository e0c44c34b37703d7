/*
 * Walks through the museum, where stories are read again, films watched and kept battles replayed.
 * The tests set on the server what the player has won or kept, open a museum screen, and find rows
 * by their place in a list, written as a name with # and an index from 0. Much of what they check
 * is the way back: which chapter is open, how far a list is scrolled, and which screen comes next.
 * Others let calls fail or take away what a row refers to, and the player must still be able to go
 * on.
 */
#include "common/data/Rdb.h"
#include "engine/device/DataFolders.h"
#include "game/controller/common/BaseController.h"
#include "game/data/mst/NovelMstRecords.h"
#include "game/event_handler/common/CurrentScreen.h"
#include "game/event_handler/museum/MuseumMainStoryInitialData.h"
#include "game/model/museum/MuseumStories.h"
#include "game/model/quest_out_battle/stage/QuestStageMstModels.h"
#include "game/view/museum/MuseumMovies.h"
#include "standin/guild/GuildBattleResults.h"
#include "standin/quest/Quests.h"
#include "tests/play/gvg_out_battle/GvgLobbyWalk.h"

namespace Play {
namespace {

// Builds on the guild battle's walk because a battle has to be fought before it can be kept and
// replayed.
struct MuseumWalk : GvgLobbyWalk {
  void Win(std::vector<int> stages) {
    OnServer([&](Player& ann) { Standin::SetCleared(ann, stages); });
  }
};

TEST_F(MuseumWalk, AStoryIsReadAgainAndItsChapterFoundOpen) {
  Win({1, 2, 3, 4});
  Start("MainMenu");
  Tap("museumButton");
  SeeScreen("MuseumTop");
  Tap("mainStoryButton");
  SeeScreen("MuseumLibraryMenu");
  SeeText("museumLibraryMenuPartsList#1/questGreyOutBackGroundText", "The second arc\nis not open yet");
  Tap("museumLibraryMenuPartsList#0/questButton");
  SeeScreen("MuseumMainStory");
  SeeWords("Maren");
  // With stages 1 to 4 won the third chapter is still shut, while the first two can be opened.
  EXPECT_FALSE(CanTap("museumMainStoryListPartsList#2/museumMainStoryListButton"));
  Tap("museumMainStoryListPartsList#0/museumMainStoryListButton");
  SeeWords("(after the battle)");
  Tap("museumMainStoryListPartsList#1/museumMainStoryListButton");
  EXPECT_EQ(CountRows("museumMainStoryListPartsList#1/scenarioButtonListScrollView/content"), 4);
  // A second tap on the same chapter folds its list up again.
  Tap("museumMainStoryListPartsList#1/museumMainStoryListButton");
  SeeNo("museumMainStoryListPartsList#1/scenarioButtonListScrollView");
  Tap("museumMainStoryListPartsList#0/museumMainStoryListButton");
  Tap("museumMainStoryListPartsList#0/scenarioButtonListScrollView/content#3");
  SeeScreen("Scenario");
  Pass(3);
  TapAndGoOn("skipButton");
  Pass(1);
  TapAndGoOn("skipButton");
  // The story read was row 3 of the first chapter, and the next one belongs to the second. So
  // after closing, the second chapter has to be open, not the one that the player started from.
  Tap("museumNextScenarioButton");
  Pass(3);
  TapAndGoOn("skipButton");
  Pass(1);
  TapAndGoOn("skipButton");
  Tap("museumSceneCloseButton");
  SeeScreen("MuseumMainStory");
  See("museumMainStoryListPartsList#1/scenarioButtonListScrollView");

  // While a chapter is open, going back only folds it up. The screen itself is left with the next
  // press, further down.
  PressBack();
  SeeNo("museumMainStoryListPartsList#1/scenarioButtonListScrollView");
  Tap("museumCharacterListScrollView/content#1");
  SeeWords("Tibb");
  // What is open depends on the character: the first chapter, open to the one before, is shut for
  // this one.
  EXPECT_FALSE(CanTap("museumMainStoryListPartsList#0/museumMainStoryListButton"));  // the Back Lanes
  EXPECT_TRUE(CanTap("museumMainStoryListPartsList#1/museumMainStoryListButton"));
  for (const char* screen : {"MuseumLibraryMenu", "MuseumTop", "MainMenu"}) {
    PressBack();
    SeeScreen(screen);
  }
}

TEST_F(MuseumWalk, NoChapterIsEmpty) {
  using namespace Model::QuestOutBattle;
  Start();
  // Counts every stage as won, so that each chapter that can open is open. One that opens without
  // a story in it would show the player an empty list.
  std::vector<int> allStages;
  for (const auto& stage : QuestStageMstModelRepository::GetAll()) allStages.push_back(stage->questStageMstId);
  for (const auto& map : VarekQuestMapMstModelRepository::GetAll()) {
    // Other maps are passed over: the check is for maps of the normal type at the normal level.
    if (map.MapType() != QuestMapType::Normal || map.MapGroupLv() != QuestLevelType::Normal) continue;
    const Model::Museum::MuseumStories stories(map, allStages);
    for (const auto& place : stories.Characters())
      for (const int area : stories.OpenChaptersOf(place->characterUniqueId))
        EXPECT_FALSE(stories.StoriesOf(area).empty()) << map->name << ", area " << area;
  }
}

TEST_F(MuseumWalk, WhoToldTheStoryIsInView) {
  Win({1});
  Start("MuseumMainStory",
        MuseumMainStoryInitialData{.characterUniqueId = 6, .questMapGroupType = QuestMapGroupType::Impulse});
  Pass(1);
  const SceneObject& row = *ObjectAt("museumCharacterListScrollView/content");
  // The content moves to the left as the list scrolls on, so a clearly negative x means that the
  // list has gone to character 6 by itself. An unscrolled list would be near 0.
  EXPECT_LT(row.GetTransform().AnchoredPosition().x, -100);
}

TEST_F(MuseumWalk, FilmsOpenByTheirTermsAndLeadBackToTheirList) {
  Start("MuseumMovie");
  SeeWords("Win \"Before Dawn\".");
  SeeWords("2022");
  MoveClock(TimeSpan::FromDays(8));  // the server doesn't keep the tournament of the first any more
  Tap("museumMovieYearListScrollView/content#0/museumMovieListScrollView/content#1/museumMovieButton");
  See("skipButton");
  Tap("skipButton");
  SeeThatPlayerCanGoOn();
  Tap("museumMovieYearListScrollView/content#2/museumMovieListScrollView/content#1/museumMovieButton");  // on the web
  SeeThatPlayerCanGoOn();
  Tap("museumMovieYearListScrollView/content#2/museumMovieListScrollView/content#0/museumMovieButton");
  // Nothing is tapped between the two screens: the film ends and leads back by itself.
  SeeScreen("TutorialMovie");
  SeeScreen("MuseumMovie");
  PressBack();
  SeeScreen("MuseumTop");
}

// It stood behind the gauge, and had taken the mask away, so that the film opened later over another screen.
TEST_F(MuseumWalk, TheQuestionAboutALostConnectionWaitsForAFilmsDownload) {
  Start("MuseumMovie");
  Pass(2);
  // Without the files on the disk the film has to be downloaded again. The delay of eight seconds
  // then holds the gauge up long enough for the other call to break in the meantime.
  std::filesystem::remove_all(DataFolders::Path(DataFolder::Files) + "/vuz");
  server.faults.Add({.path = "/resource-files/*", .delay = std::chrono::seconds(8)});
  server.faults.Add({.path = "*/get_gvg_view_params", .delivery = Delivery::CutInTheMiddle});
  TapAndGoOn("museumMovieYearListScrollView/content#2/museumMovieListScrollView/content#0/museumMovieButton");
  WaitUntil("the gauge", [] { return IsShown("gaugeParts"); });
  // Refreshing these buttons sends the call that is cut off, while the download is still under
  // way.
  BaseController::Instance()->UpdateGuildButtonAndGvgButton();
  WaitUntil("the question", [] { return !CurrentPopup().empty(); });
  // The question must not share the screen with the gauge, or it couldn't be answered.
  EXPECT_FALSE(IsShown("gaugeParts"));
  Tap("cancelBtn");
  SeeScreen("Login");
}

TEST_F(MuseumWalk, AfterAFilmTheListIsAsItWas) {
  using Data::Mst::MovieResourceMstRecord;
  Start();
  std::vector<MovieResourceMstRecord> films{Rdb::Instance().GetDataSync<MovieResourceMstRecord>(
      Where(&MovieResourceMstRecord::movieResourceMstId) == 803)[0]};
  films.push_back(films[0]);
  // The copies get ids and years of their own: 3020 with 10 January 2020, then 3021 with 10
  // January 2021. The id is set before year++ moves on, so both use the same year.
  for (int year = 2020; auto& film : films) {
    film.movieResourceMstId = 1'000 + year;
    film.museumStartTime = DateTime(year++, 1, 10);
  }
  // Has to come before the screen is opened, which builds its list from the local data.
  Rdb::Instance().RegistrationDataAtLocalDB(films);
  Varek::EventHandler::Common::CurrentScreen::GoTo("MuseumMovie");
  SeeScreen("MuseumMovie");
  const std::string list = "museumMovieYearListScrollView", row = list + "/content#2/museumMovieListScrollView";
  // Positions run from 0 to 1. The list of years is put halfway and one row at its far end, so
  // that neither stands where a newly built list would.
  ObjectAt(list)->GetComponent<ScrollView>()->SetNormalizedPosition({0, 0.5f});
  ObjectAt(row)->GetComponent<ScrollView>()->SetNormalizedPosition({1, 0});
  const auto places = [&] { return ObjectAt(list)->GetComponent<MuseumMovieYearListScrollView>()->Places(); };
  // Kept as the view reports it, after the scrolling and before the film, so the comparison at the
  // end needs no coordinates written out here.
  const auto left = places();
  Tap(row + "/content#3/museumMovieButton");
  SeeScreen("TutorialMovie");
  SeeScreen("MuseumMovie");
  EXPECT_EQ(places(), left);
}

TEST_F(MuseumWalk, AKeptBattleIsRenamedWatchedAndReleased) {
  Fight();
  GoTo(600);
  OnServer([this](Player& ann) {
    EXPECT_TRUE(Standin::KeepBattle(ann, {match.gvgDataId, 1}, "The long one"));
    // The entry's time is set by hand, so that the date expected below doesn't hang on when the
    // test runs.
    Standin::FavouriteBattlesOf(ann)[0].createdTime = DateTime(2026, 12, 27, 2, 0);  // in Japan
  });
  Start("MuseumTop");
  Tap("colosseumButton");
  SeeScreen("MuseumGvgMenu");
  Tap("replayButton");
  SeeScreen("MuseumGvgReplay");
  SeeText("numberOfRegistrationsMaxValueText", "/ 20");
  // Date and time come from different sources. The entry was made on 27 December at 02:00 in
  // Japan, which is 17:00 on the 26th in UTC, so the date is the 26th. The battle began at 21:00
  // in Japan, shown as 12:00.
  SeeText("GvgReplayContens/content#0/replayDataCreatedTimeValueText", "2026/12/26   12:00～12:03");  // 21:00 in Japan
  // Spaces at both ends are cut off. Two spaces alone leave an empty name, whereas an input that
  // was empty from the start gets the default name.
  for (const auto& [typed, kept] :
       {std::pair("  ", ""), {"", "Favorite without a name"}, {" The short one ", "The short one"}}) {
    Tap("GvgReplayContens/content#0/renameButton");
    SeePopup("MuseumFavoriteReplayPopupParts");
    Type("gvgFavoriteRecodingDataLabel", typed);
    Tap("okButton");
    SeeText("GvgReplayContens/content#0/gvgFavoriteReplayDataNameText", kept);
  }

  Tap("GvgReplayContens/content#0/releaseButton");
  SeePopup("MuseumUnsetFavoriteRecodingDataPopup");
  // Going back calls the release off, so the row is still there for the replay.
  PressBack();
  Tap("GvgReplayContens/content#0/replayButton");
  SeePopup("MuseumReplayGoReplayScenePopup");
  Tap("okButton");
  SeeScreen("GvgBattleControllerVer2");
}

TEST_F(MuseumWalk, WithoutItsNumberABattleStaysAndCanBeReleased) {
  const auto keep = [this] {
    OnServer([](Player& ann) {
      // Replaces the whole list with one entry whose battle can't be replayed here, so the row
      // appears but has nothing behind it.
      Standin::FavouriteBattlesOf(ann) = {{.gvgDataId = 5, .battleNum = 1, .label = "From another year"}};
    });
  };
  keep();
  Start("MuseumGvgReplay");
  OnServer([](Player& ann) { Standin::FavouriteBattlesOf(ann).clear(); });
  Tap("GvgReplayContens/content#0/renameButton");
  Tap("okButton");  // refused, as the server has it no longer
  SeePopup("CommonOKPopup");
  Tap("okBtn");
  // The refused name must not stay in the row: it shows the old one again.
  SeeText("GvgReplayContens/content#0/gvgFavoriteReplayDataNameText", "From another year");
  // Put back on the server, so that the replay fails for want of the battle and the release
  // further down is accepted.
  keep();
  Tap("GvgReplayContens/content#0/replayButton");
  Tap("okButton");
  SeeWords("The replay could not");
  Tap("okBtn");
  Tap("GvgReplayContens/content#0/releaseButton");
  Tap("okButton");
  // It was the only entry, so its release leaves the list empty and brings up the text for that.
  See("noneLogText");
  Tap("backButton");
  SeeScreen("Mypage");
}

TEST_F(MuseumWalk, WhateverCallFailsThePlayerGoesOn) {
  // Each screen is opened while calls under its own path fail. The game is started within the
  // function, so the loading of the screen is what gets tested.
  FailEachCall([this] { Start("MuseumLibraryMenu"); }, "/api/quest*");
  FailEachCall([this] { Start("MuseumMainStory"); }, "/api/museum/*");
  FailEachCall([this] { Start("MuseumMovie"); }, "/api/museum/*");
  FailEachCall([this] { Start("MuseumGvgReplay"); }, "/api/gvg_replay/*");
}

}  // namespace
}  // namespace Play
