#pragma once
#include "engine/core/scene/WiredOptional.h"
#include "game/controller/guild/GuildPageController.h"
#include "game/event_handler/guild/GuildMemberEvents.h"
#include "game/model/guild/GuildMemberListModel.h"
#include "game/view/guild/member/GuildMemberListParts.h"

namespace Varek::Controller::Guild {

// Everybody in a guild. In their own, members leave here, and leaders remove others. The championship shows its guilds
// on a heir, with its own ways to fetch and show them.
class GuildMemberListController : public GuildPageController, public IGuildMemberManagementEventHandler {
 public:
  using InitialData = GuildInitialData;

  void Initialize(const BaseInitialData& data) override;
  void OnClickCharacter(CharacterModelPtr characterModel) override;
  void OnClickGuildLeaveButton() override;
  void OnClickGuildDissolutionButton() override;
  void OnClickRemoveMemberButton(int userId, const std::string& userName, int removeReservationStatus) override;
  void OnClickRemoveMemberPopupButton(int userId, const std::string& userName, int removeReservationStatus,
                                      eButtonStatus buttonStatus) override;
  // Also for the home screen: asks whether the member is to go now or later.
  static void ShowRemoveMemberPopup(int userId, const std::string& userName, int removeReservationStatus);

 protected:
  RoutineOf<bool> InitializeModel() override;
  void InitializeView() override;
  void KeepPlace();  // of the list, for the way back

  std::optional<GuildMemberListModel> guildMemberListModel;    // none until it has been fetched
  WIRED_OPTIONAL(GuildMemberListParts, guildMemberListParts);  // an heir sets it to its own

 private:
  void Refresh(const std::vector<GuildMemberInfo>& members);

  float anchoredPosition{};  // where the player has left the list
};

}  // namespace Varek::Controller::Guild

namespace Varek {
using Controller::Guild::GuildMemberListController;
}
