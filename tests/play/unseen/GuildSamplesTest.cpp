/*
 * Opens guild pages and popups that show sample content, and checks the text and rows they start
 * with. SampleGuildScreen gathers parts that are wired to it by name, while the other pages are
 * opened directly. The popups get no data, so the words seen are their own.
 */
#include "game/controller/common/BaseController.h"
#include "game/event_handler/guild/GuildInitialData.h"
#include "game/unseen/SampleGuildParts.h"
#include "game/unseen/SampleGuildSearchParts.h"
#include "game/unseen/SampleRankingParts.h"
#include "tests/play/PlayFixture.h"

namespace Play {

struct SampleGuildScreen : BaseController {
  WIRED(View::Guild::RecommendedGuildContentGroup, cards);
  WIRED(View::GuildRanking::GuildRankingGuildParts, row);
  WIRED(View::GuildRanking::GuildRankingFooterParts, footer);
  WIRED(View::GuildRanking::GuildRankingMenuButtonParts, menu);

 private:
  // The number given here is the number of rows the test counts.
  void OnStart() override { cards->SetrecommendedGuildSelect(3); }
};
SCENE("SampleGuildScreen", SampleGuildScreen);

struct GuildSamples : PlayFixture {};

TEST_F(GuildSamples, TheSearchHasEarlyPartsAndPopups) {
  Start("SampleGuildScreen");
  EXPECT_EQ(CountRows("setRecommendedGuildInstance"), 3);
  SeeText("guildRankingFooterPagerValueText", "1/1");
  for (const char* const popup :
       {"GuildCreatingResultPopupParts", "GuildJoinConfirmPopupParts", "GuildJoinResultPopupParts"}) {
    BaseController::Instance()->OnShowPopup(popup);
    SeePopup(popup);
    SeeWords("Sample");
  }
  BaseController::Instance()->OnShowPopup("ConditionsSerchPopupParts");
  // The choice made is the one whose DisableButton shows. It starts at 0, and tapping 2 moves it
  // there and frees 0 again, so only one holds at a time.
  See("gvgJoin0/DisableButton");
  Tap("gvgJoin2/EnableButton");
  See("gvgJoin2/DisableButton");
  See("gvgJoin0/EnableButton");
}

TEST_F(GuildSamples, RequestsHaveAnEarlyPage) {
  Start("InvitationApprovalManagement");
  SeeText("memberListCountValueText", "10/10");
  SeeText("userNameValueText", "Sample LV.00");
  BaseController::Instance()->OnShowPopup("RoleAppointmentConfirmPopUp");
  SeeWords("the role of Sample?");
}

TEST_F(GuildSamples, HistoryAndTacticsHaveEarlyPages) {
  constexpr int larks = 3;
  Start("GuildHistoryList", Controller::Guild::GuildHistoryListInitialData{larks});
  SeeText("guildCreatedTimeValueText", "2024/04/01");
  // The rows count from 0 and the events from 1, so row 4 holds event no. 5.
  SeeText("guildHistoryList4/eventNameValueText", "Event no. 5");
  BaseController::Instance()->OnTransitionSceneStart("GuildTacticsDescription");
  SeeScreen("GuildTacticsDescription");
  SeeText("countValueText", "100/200");
}

}  // namespace Play
