/*
 * Fills two pop-ups about a guild: its member list, and the question whether a member goes at once
 * or later. Each SetData answers false to data of the wrong type before it touches a control. In
 * the removal pop-up a tap on a choice ends in Choose, which keeps the status. The confirming
 * button later reads that status and the member back from the pop-up it sits in.
 */
#include "game/view/guild/member/GuildMemberPopups.h"

#include "engine/core/scene/SceneManager.h"
#include "game/config/guild/GuildDefine.h"
#include "game/global/ContentsBlocker.h"
#include "game/util/PlayerText.h"

namespace Varek::View::Guild {

PREFAB("Prefab/Varek/CommonPopup/GuildMemberListPopUpParts", GuildMemberListPopUpParts);
PREFAB("Prefab/Varek/CommonPopup/GuildMemberRemovePopupParts", GuildMemberRemovePopUpParts);

static bool IsAvailable(const char* content) { return ContentsBlocker::Instance().IsContentAvailable(content); }

bool GuildMemberListPopUpParts::SetData(const BaseInitialData& data) {
  using enum GuildMemberListParts::ViewType;
  const auto* guild = data.As<Ptr<GuildModel>>();
  // Two things can be missing: the data may be of another type, or be a Ptr that holds no guild.
  if (!guild || !*guild) return false;
  guildMemberListParts->Initialize(IsAvailable("GuildMemberRemoveReservation") ? ShowButton : HiddenButton, **guild);
  const auto own = (*guild)->GetOwnGuildUserModel();
  // The viewer may have no entry in this guild, so own is tested before its authority is read.
  SetActiveSimpleInvitationButton(IsAvailable("GuildMemberSimpleSearch") && own &&
                                  own->GuildUserDataModel().HaveAuthority());
  return true;
}

void GuildMemberRemovePopupButton::Execute(IGuildMemberManagementEventHandler& controller) {
  const auto popup = GetComponentInParent<GuildMemberRemovePopUpParts>();
  const auto& member = popup->Member();
  controller.OnClickRemoveMemberPopupButton(member.userId, member.userName, member.removeReservationStatus,
                                            popup->ButtonStatus());
}

void GuildMemberRemovePopUpParts::OnCreate() {
  removeButtons->onTap.Add([this](int status) { Choose(static_cast<eButtonStatus>(status)); });
}

bool GuildMemberRemovePopUpParts::SetData(const BaseInitialData& data) {
  const auto* initial = data.As<InitData>();
  if (!initial) return false;
  // A copy, so Member() still answers when the confirming button is tapped, whatever became of
  // data.
  initData = *initial;
  // Any status but 0 counts as a reservation. With 0 the question is about removal and the second
  // button offers to reserve it; with 1 both the question and that button are about lifting the
  // reservation.
  const bool isReserved = initData.removeReservationStatus != 0;
  const auto question =
      isReserved ? GuildDefine::confirmRemoveReservationMemberMessage : GuildDefine::confirmRemoveMemberMessage;
  const auto reservation =
      isReserved ? GuildDefine::releaseRemoveReservationMember : GuildDefine::removeReservationMember;
  descriptionText->SetText(question(WithoutEffect(initData.userName)));
  removeButtons->ButtonOf(static_cast<int>(eButtonStatus::Reservation))->labelText->SetText(reservation());
  if (isReserved) warningText->GetObject().SetActive(false);
  return true;
}

void GuildMemberRemovePopUpParts::Choose(eButtonStatus status) {
  buttonStatus = status;
  removeButtons->ShowOnly(static_cast<int>(status));
}

}  // namespace Varek::View::Guild
