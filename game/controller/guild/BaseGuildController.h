#pragma once
#include "game/controller/common/BaseController.h"
#include "game/view/character/CharacterView.h"

namespace Varek::Controller::Guild {

// The base of all guilds' screens. Somebody's figure leads to their profile, a guild's title explains itself, and what
// players write is judged before it is sent:
//
//   FilterString(comment, [=, this] { GuildControllerApiExtension::ExecSetGvgPushCall(comment, popup, show); });
class BaseGuildController : public BaseController, public View::Character::ICharacterPartsClickEventHandler {
 public:
  void OnClickCharacter(CharacterModelPtr characterModel) override;
  void OnPressCharacter(CharacterModelPtr characterModel) override { OnClickCharacter(std::move(characterModel)); }

 protected:
  // Goes on when the words may be published, and tells the player when not.
  void FilterString(const std::string& str, Callback<> onSuccess);
  // The same for a guild's name, whose spaces don't count, and for its comments. The player reads which of them it is.
  static RoutineOf<bool> MayPublishGuildName(std::string guildName);
  static RoutineOf<bool> MayPublishGuildComment(std::string comment, std::string field = {});
};

}  // namespace Varek::Controller::Guild

namespace Varek {
using Controller::Guild::BaseGuildController;
}  // namespace Varek
