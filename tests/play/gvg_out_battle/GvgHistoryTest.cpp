// A battle's log and a player's statistics.
#include "common/manager/sound/SoundManager.h"
#include "game/controller/common/BaseController.h"
#include "game/data/gvg_result/GvgHistoryValues.h"
#include "game/event_handler/common/CurrentScreen.h"
#include "game/global/ContentsBlocker.h"
#include "game/global/language/LocalizationManager.h"
#include "standin/card/Decks.h"
#include "standin/player/PlayerRecords.h"
#include "tests/play/gvg_out_battle/GvgLobbyWalk.h"

namespace Play {

// Fight() stops two seconds before the end of the three-minute battle, and GoTo(600) moves the
// clock to seven minutes after it. The log then has one page for each minute and opens on the last
// one, so the arrow for the next page leads back in time.
TEST_F(GvgLobbyWalk, TheLogIsReadByMinutesMembersAndLines) {
  Fight();
  GoTo(600);
  Start("GvgResult", GvgResultInitialData{match.gvgDataId, 1, true, false});
  SeePopup("GvgLoginBonusPopup");
  Tap("closeButton");
  // A choice of members left over from another battle. It must neither light the filter button
  // when the log opens nor be overwritten by opening and paging, which is compared again after the
  // page has been turned.
  const std::vector<int> inAnotherBattle{999'999};
  StoredValueBase::SetValue(GvgHistoryVisibleGuildMemberValue{.enemyGuildUserIdList = inAnotherBattle});
  Tap("gvgHistoryButton");
  SeeScreen("GvgHistory");
  SeeNo("memberFilterButtonToggle/chosenImage");
  SeeText("gvgHistoryPagerParts", "3 min / 3 min");
  SeeText("gvgHistoryScrollTimeParts", "2:00 | 3:00");
  // The page from 2:00 to 3:00 is headed by the clock time at which it begins: the start of the
  // match, converted from Japanese time, plus two minutes.
  SeeWords(ServerTime::GetConvertTimeFromJst(match.startTime).AddMinutes(2).ToString("MM/dd HH:mm"));
  SeeNo("gvgHistoryTabMenuParts/buttons#1");
  Tap("pagerNextArrowButton");
  SeeText("gvgHistoryPagerParts", "2 min / 3 min");
  EXPECT_EQ(StoredValueBase::GetValue<GvgHistoryVisibleGuildMemberValue>().enemyGuildUserIdList, inAnotherBattle);

  Tap("memberFilterButtonToggle");
  SeePopup("GvgHistoryMemberListPopupParts");
  // Everybody is chosen under the second tab and a single member under the first, before one tap
  // on OK stores both. The number reads 1 in spite of the other tab, so it doesn't add up the two
  // sides.
  Tap("guildTabs/buttons#1");
  Tap("allSelectButton");
  Tap("guildTabs/buttons#0");
  Tap("guildMemberViewList/content#1/memberButton");
  SeeText("selectFrameNumText", "1");
  Tap("okButton");
  SeeNoPopup();
  See("memberFilterButtonToggle/chosenImage");
  const auto chosen = StoredValueBase::GetValue<GvgHistoryVisibleGuildMemberValue>();
  EXPECT_EQ(chosen.selfGuildUserIdList.size(), 1);
  EXPECT_FALSE(chosen.enemyGuildUserIdList.empty());
  // Resetting alone isn't the end of it: OK has to follow before the button loses its mark.
  Tap("memberFilterButtonToggle");
  Tap("resetButton");
  Tap("okButton");
  SeeNo("memberFilterButtonToggle/chosenImage");

  // The combo lines have to be there first, or their absence after filtering would prove nothing.
  SeeWords(" combo.");
  Tap("logFilterButtonToggle");
  SeePopup("GvgHistoryLogFilterPopupParts");
  Tap("logFilterButtonViewList/buttons#1");
  Tap("okButton");
  See("logFilterButtonToggle/chosenImage");
  EXPECT_EQ(TextOf("gvgBattleHistoryView").find(" combo."), std::string::npos);

  // The last tab has no filter for lines and covers 0:00 to 20:00, even though this battle took
  // three minutes. Going back to the first tab finds the page that was left, the second of three.
  Tap("gvgHistoryTabMenuParts/buttons#4");
  SeeNo("logFilterButtonToggle");
  SeeText("gvgHistoryScrollTimeParts", "0:00 | 20:00");
  Tap("gvgHistoryTabMenuParts/buttons#0");
  SeeText("gvgHistoryPagerParts", "2 min / 3 min");
  PressBack();
  SeeScreen("GvgResult");
}

// One fought battle, and a won one, makes "1W 0L".
TEST_F(GvgLobbyWalk, ABattleCountsInThePlayersProfile) {
  Fight();
  GoTo(600);
  Start("ProfileTop");
  SeeText("gvgHistoryValueText", "1W 0L");
}

TEST_F(GvgLobbyWalk, TheResultsMusicIsBackAfterACardsDetailsAndGoesOnWhenItIsLoadedAnew) {
  Fight();
  GoTo(600);
  const GvgResultInitialData result{match.gvgDataId, 1, true, false};
  Start("GvgResult", result);
  SeePopup("GvgLoginBonusPopup");
  Tap("closeButton");
  // Three seconds pass before the music is asked for, so that a change of tune has taken place by
  // then. At least one tune has to be playing, as the first of the list is read without a check.
  const auto music = [&] {
    Pass(3);
    return SoundManager::Instance()->GetPlayingBgm().front().cueName;
  };
  const auto before = music();
  // Calls the controller directly, as if a card had been pressed on the result screen. The cue
  // must differ on the card's screen, or finding the old one after the way back would say nothing.
  BaseController::Instance()->OnPressCard(301, 0, {});
  SeeScreen("CardDetail");
  EXPECT_NE(music(), before);
  PressBack();
  SeeScreen("GvgResult");
  EXPECT_EQ(music(), before);
  BaseController::Instance()->OnReloadSceneStart("GvgResult", result);  // as after a recording was kept
  EXPECT_EQ(music(), before);
}

TEST_F(GvgLobbyWalk, AGermanReadsTheLogAndTheTimesInGerman) {
  // The language is set before the battle and before any screen is opened, so nothing shown below
  // was built in another one.
  Quarn::LocalizationManager::SetLanguage(LuskoCommon::LanguageType::DE);
  Fight();
  GoTo(600);
  Start("GvgHistory", GvgHistoryInitialData{match.gvgDataId, 1});
  Tap("pagerNextArrowButton");
  SeeWords(" Schaden.");
  SeeWords("Kombo ");
  // Leaves the log for the guild, where the member list gives times as so long ago, which German
  // begins with "vor".
  CurrentScreen::GoTo("GuildTop");
  SeeScreen("GuildTop");
  Tap("guildMemberListButton");
  SeeScreen("GuildMemberList");
  SeeWords("vor ");
}

// Servers that don't tell the lines of an entry apart offer five tabs, and nothing to choose.
TEST_F(GvgLobbyWalk, AnOlderLogHasATabForEachSide) {
  Fight();
  GoTo(600);
  Start();
  // Comes after Start() and before the log is opened, so the screen is built with GvgResultRepair
  // switched off. Pages are then counted plainly, as 1/3, and no longer by minutes.
  ContentsBlocker::Instance().Initialize(R"({"GvgResultRepair": false})");
  CurrentScreen::GoTo("GvgHistory", GvgHistoryInitialData{match.gvgDataId, 1});
  SeeScreen("GvgHistory");
  SeeText("gvgHistoryPagerParts", "1/3");
  SeeNo("memberFilterButtonToggle");
  SeeNo("gvgHistoryScrollTimeParts");
  // Each side's tab keeps its own page: the second is turned to 2/3, the fourth still stands at
  // 1/3, and the second is found at 2/3 again.
  Tap("gvgHistoryTabMenuParts/buttons#1");
  SeeWords("Elenor uses");
  Tap("pagerNextArrowButton");
  SeeText("gvgHistoryPagerParts", "2/3");
  Tap("gvgHistoryTabMenuParts/buttons#3");
  SeeText("gvgHistoryPagerParts", "1/3");
  Tap("gvgHistoryTabMenuParts/buttons#1");
  SeeText("gvgHistoryPagerParts", "2/3");
}

TEST_F(GvgLobbyWalk, OwnDeedsAreShownByWeapons) {
  Fight();
  GoTo(600);
  Start("GvgUserResult", GvgUserResultInitialData{match.gvgDataId, 1});
  // The first tab has no ranking; the button appears with the weapons on the second.
  SeeNo("rankingButton");
  SeeWords("Hindrance");
  Tap("gvgUserResultTabMenuParts/buttons#1");
  SeeWords("Spear");
  Shot("weapons");
  Tap("rankingButton");
  SeePopup("WeaponRankingPopUpParts");
  SeeWords("Weapon damage dealt");
  Tap("scrollSnapSelector/content#0/statusChangeButton");
  SeeWords("Show figures");
  Tap("closeButton");
  // The remaining tabs open the same popup. It is closed each time, since the next tab lies behind
  // it.
  for (const int weapon : {2, 3, 4}) {
    Tap("gvgUserResultTabMenuParts/buttons#" + std::to_string(weapon));
    Tap("rankingButton");
    SeePopup("WeaponRankingPopUpParts");
    Tap("closeButton");
  }
  Tap("backButton");
  SeeScreen("Mypage");
}

TEST_F(GvgLobbyWalk, WithoutALogOrStatisticsThePlayerGoesOn) {
  Fight();
  GoTo(600);
  // The battle and the clock are settled outside the function handed over, so only the opening of
  // the screen lies within it. The log below is handled in the same way, with one turned page
  // added.
  FailEachCall([this] { Start("GvgUserResult", GvgUserResultInitialData{match.gvgDataId, 1}); },
               "/api/gvg_out_battle/*");
  const auto turnPage = [this] {
    Start("GvgHistory", GvgHistoryInitialData{match.gvgDataId, 1});
    Tap("pagerNextArrowButton");
  };
  FailEachCall(turnPage, "/api/gvg_out_battle/*");
}

}  // namespace Play
