/*
 * Defines the buttons of the profile screen, which turn a click into a call on
 * IProfileEventHandler. Some carry values that the view sets beforehand and pass them on with the
 * click, so the handler decides with what the view last stored.
 */
#pragma once
#include "game/event_handler/profile/IProfileEventHandler.h"
#include "game/view/common/button/BaseButton.h"

namespace Varek::View::Profile {

class ProfileGuildButton : public BaseButton<IProfileEventHandler> {
 public:
  // Sets all three values together, so that a click can't mix those of two profiles.
  void SetData(int guildDataId, bool isGuildAvailable, bool isJoinGuild) {
    this->guildDataId = guildDataId;
    this->isGuildAvailable = isGuildAvailable;
    this->isJoinGuild = isJoinGuild;
  }

  int guildDataId{};
  bool isGuildAvailable{}, isJoinGuild{};

 private:
  void Execute(IProfileEventHandler& controller) override {
    controller.OnProfileGuildButtonClicked(guildDataId, isGuildAvailable, isJoinGuild);
  }
};

class ProfileGuildInvitationButton : public BaseButton<IProfileEventHandler> {
 public:
  // The second flag is about the player's own guild, not that of the profile shown.
  bool isGuildAvailable{}, isSelfGuildJoined{};

 private:
  void Execute(IProfileEventHandler& controller) override {
    controller.OnGuildInvitationButtonClicked(isGuildAvailable, isSelfGuildJoined);
  }
};

class ProfileChatButton : public BaseButton<IProfileEventHandler> {
 public:
  // Passed to the handler, not checked here: Execute makes the call even when this is false.
  bool canClick = true;

 private:
  void Execute(IProfileEventHandler& controller) override { controller.OnChatButtonClicked(canClick); }
};

// These carry no values, so the handler's method is named directly as the template argument.
class ProfileUnFollowButton : public ClickButton<&IProfileEventHandler::OnUnFollowButtonClicked> {};
class ProfileUnBlockButton : public ClickButton<&IProfileEventHandler::OnUnBlockButtonClicked> {};
class ProfileWeaponButton : public ClickButton<&IProfileEventHandler::OnWeaponButtonClicked> {};
class ProfileNightmareButton : public ClickButton<&IProfileEventHandler::OnNightmareButtonClicked> {};
class UserTitleSelectButton : public ClickButton<&IProfileEventHandler::OnUserTitleSelectButtonClicked> {};

}  // namespace Varek::View::Profile

namespace Varek {
using View::Profile::ProfileGuildButton;
}
