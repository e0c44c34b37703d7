/*
 * Two components hold the entries beside the character, one for the player and one for the guild.
 * Their owner pushes plain values in through the setters; the entries themselves are private, so
 * outside code can't switch them directly. Setters that only pass a value on are written out here,
 * the longer ones in the source file.
 */
#pragma once
#include "game/event_handler/gve_out_battle/IGoToGveTopEventHandler.h"
#include "game/view/common/button/TransitionButtons.h"
#include "game/view/my_page/MyPageButtons.h"

namespace Varek::Net::Http::MyPage {
// A forward declaration is enough for the reference parameter below; code that reads the fields
// needs the full definition.
struct VozTournamentInfo;
}

// The columns of round buttons beside the character. Those that are hidden leave no gap.
namespace Varek::View::MyPage {

// On the right: what waits for the player.
class MyPageOwnEntries : public Component {
 public:
  void SetPresentboxButtonView(int presentCountNum);
  // Unlike the present box, the mission entry isn't hidden at zero here; the count goes to its
  // badge alone.
  void SetMissionBadge(int missionClearCount) { missionButton->badge->Show(missionClearCount); }
  void SetNightmareSearchButtonView(int buttonType, int count);
  // Changes the badge without touching the icon or the entry. SetNightmareSearchButtonView ends
  // with it too.
  void SetNightmareSearchBadgeView(int nightmareSearchCountNum);
  void SetBbsButtonView();
  void SetRoyalUserButtonView(bool isActive) { royalUserPopupButton->SetShown(isActive); }

 private:
  WIRED(HomeEntry<TransitionSceneButton>, missionButton);
  WIRED(HomeEntry<TransitionSceneButton>, presentboxButton);
  WIRED(HomeEntry<TransitionSceneButton>, nightmareSearchButton);
  // Shares its place with campaignButton: SetBbsButtonView shows exactly one of the two.
  WIRED(HomeEntry<TransitionSceneButton>, bbsButton);
  WIRED(HomeEntry<CampaignButton>, campaignButton);
  WIRED(HomeEntry<RoyalUserButton>, royalUserPopupButton);
};

class GoToGveTopButton : public ClickButton<&IGoToGveTopEventHandler::OnGoToGveTopButtonClicked> {};

// On the left: the guild and its events.
class MyPageGuildEntries : public Component {
 public:
  void SetInvitationRequestButtonView(int invitationRequestCountNum);
  // The button needs both flags; the number goes on its badge.
  void SetGuildRankingValueNumText(bool isGuildAvailable, bool isAffiliation, int guildRankingValueNum);
  void SetRaidAppearButtonView(bool isActive) { raidAppearButton->SetShown(isActive); }
  void SetGvgTournamentButtonView(bool isActive) { gvgTournamentMainTopButton->SetShown(isActive); }
  void SetVozQualifierIcon(int status, bool hasGuildReleased);
  void SetVozTournamentIcon(const Net::Http::MyPage::VozTournamentInfo& vozTournamentInfo);

 private:
  WIRED(HomeEntry<MyGuildRankingButton>, myGuildRankingButton);
  WIRED(HomeEntry<InvitationRequestButton>, invitationRequestButton);
  WIRED(HomeEntry<GoToGveTopButton>, raidAppearButton);
  WIRED(HomeEntry<TransitionSceneButton>, gvgTournamentMainTopButton);
  WIRED(HomeEntry<TransitionSceneButton>, vozQualifierButtonParts);
  WIRED(HomeEntry<TransitionSceneButton>, vozTournamentButtonParts);
};

}  // namespace Varek::View::MyPage
