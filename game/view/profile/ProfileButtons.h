#pragma once
#include "game/event_handler/profile/IProfileEventHandler.h"
#include "game/view/common/BaseButton.h"

namespace Varek::View::Profile {

class ProfileGuildButton : public BaseButton<IProfileEventHandler> {
 public:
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

}  // namespace Varek::View::Profile

namespace Varek {
using View::Profile::ProfileGuildButton;
}
