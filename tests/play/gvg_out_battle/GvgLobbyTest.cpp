/*
 * Walks a player through what surrounds a guild battle: the result with its rewards, the list of
 * past results, keeping and watching a recording, and the ways out when something is lacking or
 * refused. Where a battle is needed, Fight() plays it up to second 178 and GoTo() then moves the
 * clock, to 181 for the moment after the end or to 600 for a later look. Start() or a transition
 * through BaseController opens a screen, and OnServer() reads or changes the server's side in
 * between. Such changes have to be made before the screen that is to show them is opened.
 */
#include "engine/core/Work.h"
#include "game/controller/common/BaseController.h"
#include "game/data/gvg_out_battle/GvgOutBattleValues.h"
#include "standin/card/Decks.h"
#include "standin/guild/GuildBattleResults.h"
#include "standin/player/PlayerRecords.h"
#include "tests/play/gvg_out_battle/GvgLobbyWalk.h"

namespace Play {

TEST_F(GvgLobbyWalk, AVictoryIsShownWithMovieBonusAndRewards) {
  Fight();
  // One second after the battle's 180 seconds. The result is open by then, but some of its figures
  // are still marked as being counted.
  GoTo(181);
  Start("GvgResult", GvgResultInitialData{match.gvgDataId, 1, false, true});
  SeeScreen("TutorialMovie");
  Pass(2);
  Shot("film");
  SeeScreen("GvgResult");
  SeePopup("GvgLoginBonusPopup");
  Tap("closeButton");
  SeeNo("backButton");
  See("outcome/gvgResultWinParts");
  SeeWords("Being counted");
  Tap("gvgRewardDataListButton");
  SeePopup("GvgResultRewardListPopUpParts");
  SeeWords("SP recovered : ");
  SeeWords("Smith's Favor");  // for the victory
  Tap("closeButton");
  Tap("gvgUltimateArtButton");
  SeePopup("SummonGodInfomationPopUpParts");
  Tap("closeButton");
  PressBack();
  SeeScreen("Mypage");
}

TEST_F(GvgLobbyWalk, AResultIsShownThoughItsAnswerComesBeforeTheFirstFrame) {
  Fight();
  GoTo(181);
  Start();
  // Marks the victory movie as finished, so the bonus popup is the first thing to wait for.
  // Without this the movie would come first, as it does in the test above.
  StoredValueBase::SetValue(Data::GvgOutBattle::GvgOutBattleWinMovieValue{.isWinMovieFinished = true});
  // The next call that begins brings the answers that have come meanwhile.
  const auto finishCall = [] {
    Work::WaitForAll(DateTime::UtcNow().Ticks(), 100);
    BaseController::Instance()->UpdateGuildButtonAndGvgButton();
  };
  // The answer is awaited in the transition's own callback, which then begins another call to have
  // it delivered. The screen must cope with a result that is there before it has drawn anything.
  BaseController::Instance()->OnTransitionSceneStart("GvgResult", GvgResultInitialData{match.gvgDataId, 1, false, true},
                                                     finishCall);
  SeePopup("GvgLoginBonusPopup");
  Tap("closeButton");
  See("outcome/gvgResultWinParts");
}

TEST_F(GvgLobbyWalk, TheJobThatHasFoughtHasGrownInTheDecksAndTheClockCountsToTheNewHour) {
  Fight();
  GoTo(181);
  Start("DeckTop");
  SeeText("deckListScrollView#0/jobLevelValueText", "JLv.16/50");
  // The job's level rises from 16 to 17 on the server while the app still holds the old deck. Only
  // the visit to the result screen lies between the two readings, so it has to bring the new level
  // into the decks.
  OnServer([](Player& ann) {
    const auto deck = Standin::ReadDeck(ann, Standin::MainDeckOf(ann).deckDataId);
    Standin::FindJob(ann, deck.job.characterMstId)->level++;
    // Each bit stands for a time of battle. The value is assigned and not added to, so the guild's
    // former hours are gone.
    Standin::GuildOf(ann)->data.gvgTimeType = 1 << 1 | 1 << 11;  // 3:00 by now
  });
  StoredValueBase::SetValue(Data::GvgOutBattle::GvgOutBattleWinMovieValue{.isWinMovieFinished = true});
  BaseController::Instance()->OnTransitionSceneStart("GvgResult",
                                                     GvgResultInitialData{match.gvgDataId, 1, false, true});
  SeePopup("GvgLoginBonusPopup");
  Tap("closeButton");
  // The battle began at 21:00 and the clock stands at 21:03:01. Until 3:00 that leaves 5:56:59,
  // and comparing only "5:5" leaves room for the seconds and minutes that the walk itself takes.
  EXPECT_THAT(TextOf("headerGvgButton/timeTextObj"), testing::StartsWith("5:5"));
  Tap("footerButtonViewList2");
  SeeScreen("DeckTop");
  SeeText("deckListScrollView#0/jobLevelValueText", "JLv.17/50");
}

TEST_F(GvgLobbyWalk, TheNextDayTheBattleIsFoundAgainAndKept) {
  Fight();
  GoTo(600);
  Start("GvgTop");
  // Two popups come one after the other, the ranking before the day's bonus. The buttons of the
  // screen can be used once both are closed.
  SeePopup("GvgRankingTreatedPopUpParts");
  SeeWords("match 2");
  Tap("closeButton");
  SeePopup("GvgLoginBonusPopup");
  Tap("closeButton");
  SeeWords("more: rank S");
  Tap("gvgHowToPlayGvgButton");
  SeePopup("HowToPlayGvgPopUpParts");
  EXPECT_EQ(CountRows("pages/content"), 7);
  Tap("closeButton");

  Tap("gvgRewardMstListButton");
  SeeScreen("GvgRewardList");
  SeeWords("For taking part");
  // Only the first entry names std::pair: it settles the type of the list, and the second can
  // follow in bare braces. The header shows the chosen rank after OK, with a dash for the highest.
  for (const auto& [choice, rank] : {std::pair("guildRankButtonList/buttons#0", "-"),  // SS
                                     {"guildRankButtonList/buttons#5", "Rank D"}}) {
    Tap("rankRewardHeaderParts");
    SeePopup("GuildRankRewardSortingPopupParts");
    Tap(choice);
    Tap("gvgRewardRankOKButton");
    SeeNoPopup();
    SeeText("rankRewardHeaderParts", rank);
  }
  Tap("gvgRankTabMenuParts/buttons#1");
  SeeWords("200 combos");
  Tap("backButton");

  Tap("gvgResultSelectButton");
  SeeScreen("GvgResultSelect");
  Tap("list/content#0/gvgResultDetailButton");
  SeeScreen("TutorialMovie");
  SeeScreen("GvgResult");
  Tap("gvgRankingListButton");
  SeePopup("GuildPointRankingPopUpParts");
  SeeWords("Life gained");
  Tap("closeButton");
  Tap("gvgFavoriteReplayButton");
  SeePopup("GvgFavoriteReplayPopupParts");
  // Typed with blanks around it on purpose; the server is expected to hold the name without them.
  Type("gvgFavoriteRecodingDataLabel", "  The long one ");
  Tap("okButton");
  SeePopup("GvgFavoriteAddEndGoMuseumPopup");
  Tap("cancelButton");
  Tap("gvgFavoriteReplayReleaseButton");
  SeePopup("GvgUnsetFavoriteRecodingDataPopup");
  // Read while the question about releasing the recording is still open. It must be kept until OK
  // is tapped, and be gone afterwards.
  OnServer([](Player& ann) { EXPECT_EQ(Standin::FavouriteBattlesOf(ann).at(0).label, "The long one"); });
  Tap("okButton");
  See("gvgFavoriteReplayButton");
  OnServer([](Player& ann) { EXPECT_TRUE(Standin::FavouriteBattlesOf(ann).empty()); });
  Tap("gvgReplayButton");
  SeePopup("GvgGoReplayScenePopup");
  Tap("okButton");
  SeeScreen("GvgBattleControllerVer2");
  Pass(5);
  Shot("replay");
  // The replay is left by way of its pause menu and returns to the result it was started from.
  // From there each step back retraces the way that led here.
  Tap("replayPauseImage");
  Tap("exitButton");
  Tap("okBtn");
  SeeScreen("GvgResult");
  Tap("backButton");
  SeeScreen("GvgResultSelect");
  Tap("backButton");
  SeeScreen("GvgTop");
  Tap("backButton");
  SeeScreen("Mypage");
}

TEST_F(GvgLobbyWalk, WhoHasNoRecordingOrNoRoomForItIsLedToWhereThatChanges) {
  Fight();
  OnServer([](Player& ann) {
    auto& guild = *Standin::GuildOf(ann);
    // Recording is switched off at second 178, before GoTo(600) passes the end, so the battle is
    // remembered without one. The player becomes guild master as well, and the popup's OK then
    // leads to the guild's screen.
    guild.data.isRecording = false;
    guild.FindMember(ann.account.userId)->guildRoleMstId = guildMasterRole;
  });
  GoTo(600);
  const auto openResult = [this] { Start("GvgResult", GvgResultInitialData{match.gvgDataId, 1, true, false}); };
  // The day's bonus is used up in this earlier run, which is why nothing has to be closed after
  // the second openResult() below.
  EarlierRun([&] {
    openResult();
    Tap("closeButton");  // the day's bonus
    Tap("gvgReplayButton");
    SeePopup("GvgReplayNoRecodingPopup");
    Pass(1);
    Shot("not recorded");
    Tap("okButton");
    SeeScreen("GuildTop");
  });
  // Turns the case round: the battle now counts as recorded, but the list of favourites is filled
  // up to its limit. With firestoreConfig emptied, the replay can't be loaded either and ends in a
  // message.
  OnServer([](Player& ann) {
    for (auto& memory : ann.All<Standin::GuildBattleMemory>()) memory.isRecorded = true;
    Standin::FavouriteBattlesOf(ann).resize(Standin::mostFavouriteBattles);
    ann.world.config.One<Net::Http::Config::GetConfigRes>().firestoreConfig.clear();
  });
  openResult();
  Tap("gvgReplayButton");
  Tap("okButton");
  SeeWords("The replay could not");
  Tap("okBtn");
  Tap("gvgFavoriteReplayButton");
  SeePopup("GvgFavoriteAddErrorGoMuseumPopup");
  Pass(1);
  Shot("no room");
  Tap("okButton");
  SeeScreen("MuseumGvgReplay");
}

TEST_F(GvgLobbyWalk, DuringABattleAndWithoutAGuildThereIsAWayBack) {
  // Has to run before Join(), as the player has no guild only until then.
  EarlierRun([this] {
    Start("GvgTop");
    SeePopup("CommonOKPopup");
    Tap("okBtn");
    SeeScreen("Mypage");
  });
  Join();
  // Half a minute into the three minutes, so the battle is going on when the screen is opened.
  GoTo(30);
  Start("GvgTop");
  SeeWords("Your guild is fighting right now.");
  Tap("backButton");
  SeeScreen("Mypage");
}

TEST_F(GvgLobbyWalk, ABannerLeadsToTheRewardsOfTheOwnRank) {
  Join();
  Start("GvgRewardList");
  SeeWords("For taking part");
  SeeNo("comboRewardContentParts");
}

TEST_F(GvgLobbyWalk, WhateverCallFailsThePlayerGoesOn) {
  Fight();
  GoTo(600);
  FailEachCall([this] { Start("GvgTop"); }, "/api/gvg_out_battle/get_top");
  FailEachCall([this] { Start("GvgResultSelect"); }, "/api/gvg_out_battle/get_past_result_list");
  const auto openResult = [this] { Start("GvgResult", GvgResultInitialData{match.gvgDataId, 1, false, true}); };
  FailEachCall(openResult, "/api/gvg_out_battle/get_result");
  // Only the replay calls fail here. The result and its bonus arrive as usual, so the popup can be
  // insisted on before it is closed.
  const auto keep = [&] {
    openResult();
    SeePopup("GvgLoginBonusPopup");
    Tap("closeButton");
    Tap("gvgFavoriteReplayButton");
    Tap("okButton");
  };
  FailEachCall(keep, "/api/gvg_replay/*");
}

}  // namespace Play
