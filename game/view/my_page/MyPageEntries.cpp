/*
 * Turns the counts and states of the home screen into shown or hidden entries with badges. Several
 * setters share the helpers below: one rejects negative values, one ties an entry to a count, and
 * one shows an entry with or without an exclamation mark. The setters keep no state of their own,
 * so each can be called again whenever newer values arrive.
 */
#include "game/view/my_page/MyPageEntries.h"

#include "engine/core/Log.h"
#include "engine/ui/looks/SpriteSource.h"
#include "game/global/ContentsBlocker.h"
#include "game/net/my_page/MyPageRecords.h"

namespace Varek::View::MyPage {

namespace {

// Zero is a real count, a negative value is none at all. Callers return on true and leave the
// entry as it was.
bool IsMissing(int value) {
  if (value < 0) Log::Debug("値が存在しない");
  return value < 0;
}

// With 3 the entry appears and its badge gets 3, with 0 the entry is hidden, and with -1 neither
// is touched.
void ShowWhileAny(auto& entry, int count) {
  if (IsMissing(count)) return;
  entry.SetShown(count > 0);
  entry.badge->Show(count);
}

void SetMarked(auto& entry, bool isShown, bool isMarked) {
  entry.SetShown(isShown);
  if (isMarked)
    entry.badge->ShowText("!");
  else
    entry.badge->Show(0);
}

}  // namespace

void MyPageOwnEntries::SetPresentboxButtonView(int presentCountNum) {
  ShowWhileAny(*presentboxButton, presentCountNum);
}

void MyPageOwnEntries::SetNightmareSearchButtonView(int buttonType, int count) {
  constexpr int complete = 2;
  if (!ContentsBlocker::Instance().IsContentAvailable("NightmareSearch")) return nightmareSearchButton->SetShown(false);
  // Both values are checked before anything changes, so a missing one leaves icon, badge and
  // visibility alone.
  if (IsMissing(buttonType) || IsMissing(count)) return;
  nightmareSearchButton->SetShown(true);
  nightmareSearchButton->iconImage->SetSprite(SpriteSource::Find(buttonType == complete ? "chest" : "wolf"));
  SetNightmareSearchBadgeView(count);
}

void MyPageOwnEntries::SetNightmareSearchBadgeView(int nightmareSearchCountNum) {
  if (IsMissing(nightmareSearchCountNum)) return;
  nightmareSearchButton->badge->ShowText(std::to_string(nightmareSearchCountNum));
  // Comes after ShowText so that the count has the last word: a 0 is written, but its badge is
  // switched off.
  nightmareSearchButton->badge->GetObject().SetActive(nightmareSearchCountNum > 0);
}

void MyPageOwnEntries::SetBbsButtonView() {
  const bool hasBoard = ContentsBlocker::Instance().IsContentAvailable(ContentsBlocker::ContentsBlockBbsRepair);
  bbsButton->SetShown(hasBoard);
  campaignButton->SetShown(!hasBoard);
}

void MyPageGuildEntries::SetInvitationRequestButtonView(int invitationRequestCountNum) {
  ShowWhileAny(*invitationRequestButton, invitationRequestCountNum);
}

void MyPageGuildEntries::SetGuildRankingValueNumText(bool isGuildAvailable, bool isAffiliation,
                                                     int guildRankingValueNum) {
  myGuildRankingButton->SetShown(isGuildAvailable && isAffiliation);
  myGuildRankingButton->badge->ShowText(std::to_string(guildRankingValueNum));
}

void MyPageGuildEntries::SetVozQualifierIcon(int status, bool hasGuildReleased) {
  constexpr int hasNews = 2;
  // Status 1 shows the entry unmarked and 2 shows it marked. Zero or less hides it, as does a
  // guild that isn't released yet.
  SetMarked(*vozQualifierButtonParts, hasGuildReleased && status > 0, status == hasNews);
}

void MyPageGuildEntries::SetVozTournamentIcon(const Net::Http::MyPage::VozTournamentInfo& vozTournamentInfo) {
  SetMarked(*vozTournamentButtonParts, vozTournamentInfo.isShowVozTournamentButton,
            vozTournamentInfo.isShowVozTournamentButtonBadge);
}

}  // namespace Varek::View::MyPage
