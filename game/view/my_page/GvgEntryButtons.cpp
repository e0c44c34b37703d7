/*
 * Decides which one of seven buttons the home screen shows. The choice comes from the schedule,
 * once for each SetGvgButton, or from the header, which FollowHeader asks about ten times a second
 * after AsyncSetupGvgButton. Both ways end in ShowOnly. Both also read isMvpAwardOn: it must be
 * set before SetGvgButton, while the loop picks up a change by itself.
 */
#include "game/view/my_page/GvgEntryButtons.h"

#include "common/util/DateUtil.h"
#include "game/model/guild/GuildModel.h"
#include "game/model/tutorial/MiniTutorialModel.h"
#include "game/view/common_canvas/header/HeaderCanvas.h"

namespace Varek::View::MyPage {

using Model::GvgOutBattle::CurrentGvgScheduleModel;
using Model::GvgOutBattle::gvgType;

void GvgEntryButtons::OnEnable() {
  // Stays idle until AsyncSetupGvgButton has been called once.
  if (followsHeader) StartTask(FollowHeader());
}

void GvgEntryButtons::SetGvgButton(const CurrentGvgScheduleModel& schedule) { ShowOnly(BySchedule(schedule)); }

const Button* GvgEntryButtons::BySchedule(const CurrentGvgScheduleModel& schedule) const {
  // The awards go before any battle in the schedule, whatever its dates.
  if (isMvpAwardOn) return vozMvpAwardButton.Get();
  // Without two valid dates the type isn't looked at.
  if (!DateUtil::AreBothDatesValid(schedule.EveTime(), schedule.EndTime())) return questButton.Get();
  switch (schedule.Type()) {
    case gvgType::BaseGvg: return gvgButton.Get();
    case gvgType::UltimateGvg: return gvgEventButton.Get();
    case gvgType::TournamentGvg: return gvgTournamentButton.Get();
    case gvgType::SpecialGvg: return gvgColosseumSpecialEventButton.Get();
    case gvgType::VozQualifier: return vozQualifierButton.Get();
    case gvgType::None:
    case gvgType::Prohibit: return questButton.Get();
  }
  // A type that no case names gets no button at all.
  return nullptr;
}

void GvgEntryButtons::AsyncSetupGvgButton() {
  // The exchange returns the former value, so a second call doesn't start a second loop.
  if (!std::exchange(followsHeader, true)) StartTask(FollowHeader());
}

Routine GvgEntryButtons::FollowHeader() {
  constexpr double interval = 0.1;
  // Read once for each start of the loop, so a guild joined meanwhile counts from the next start.
  // The guild model is asked only if guilds are released.
  const bool isInGuild = UserMiniTutorialDataModelRepository::GetMiniTutorialModel().HasGuildReleased() &&
                         GuildModelRepository::GetOwn()->IsAffiliation();
  while (!HeaderCanvas::Instance()) co_await NextFrame();
  // The header is checked again before each round, because ByHeader uses it without a test, and
  // the loop ends when it is gone.
  for (; HeaderCanvas::Instance(); co_await Seconds(interval)) ShowOnly(ByHeader(isInGuild));
}

// None while the server names several events at once.
const Button* GvgEntryButtons::ByHeader(bool isInGuild) const {
  using enum CommonCanvas::CurrentGvgButtonStatus;
  using enum CommonCanvas::GvgBattleStatus;
  const auto header = HeaderCanvas::Instance();
  // The awards count only in this branch. In waitTime and inBattle the battle goes first, unlike
  // in BySchedule.
  if (const auto shown = header->GetCurrentGvgButtonStatus(); shown != waitTime && shown != inBattle)
    return isMvpAwardOn ? vozMvpAwardButton.Get() : static_cast<Button*>(questButton.Get());
  const auto battle = header->GetGvgBattleStatus();
  if (!isInGuild || battle == openButNotMatching || battle == userNoMatching) return questButton.Get();
  // Each flag adds 0 or 1, so a sum of 2 means that two events are named.
  if (header->IsGrandColosseum() + header->IsGvgTournament() + header->IsGvgColosseumSpecialEvent() > 1) return nullptr;
  if (header->IsGrandColosseum()) return gvgEventButton.Get();
  if (header->IsGvgTournament()) return gvgTournamentButton.Get();
  return header->IsGvgColosseumSpecialEvent() ? gvgColosseumSpecialEventButton.Get() : gvgButton.Get();
}

// Compares addresses, so null matches none of the buttons and hides them all.
void GvgEntryButtons::ShowOnly(const Button* shown) {
  for (const Button* button : std::initializer_list<const Button*>{
           questButton.Get(), gvgButton.Get(), gvgEventButton.Get(), gvgTournamentButton.Get(),
           gvgColosseumSpecialEventButton.Get(), vozQualifierButton.Get(), vozMvpAwardButton.Get()})
    button->GetObject().SetActive(button == shown);
}

}  // namespace Varek::View::MyPage
