#pragma once
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/event_handler/guild/GuildTopEvents.h"
#include "game/view/common/button/BaseButton.h"

namespace Varek::View::Guild {

// Leads to a guild's page.
class GuildInformationButton : public BaseButton<EventHandler::Guild::IGuildInformationhEventHandler> {
 public:
  void SetData(int value) { guildDataId = value; }

 private:
  void Execute(EventHandler::Guild::IGuildInformationhEventHandler& controller) override {
    controller.OnClickGuildInformationButton(guildDataId);
  }

  int guildDataId{};
};

// The same with a guild's name and flag on it, for the tables of tournaments.
class GuildNameButton : public GuildInformationButton {
 public:
  void SetGuildName(const std::string& name) { guildName->SetText(name); }
  void SetButtonFrameActive(bool isActive) { buttonFrame->GetObject().SetActive(isActive); }
  void SetGuildFlag(const SpritePtr& flag) {
    guildFlag->SetSprite(flag);
    guildFlag->GetObject().SetActive(flag != nullptr);
  }
  void SetGuildWaitText(const std::string& text) { guildWaitText->SetText(text); }
  // False: the text of waiting in place of the name.
  void SetGuildNameObjActive(bool isActive) {
    guildName->GetObject().SetActive(isActive);
    guildWaitText->GetObject().SetActive(!isActive);
  }

 private:
  WIRED(Image, buttonFrame);
  WIRED(Image, guildFlag);
  WIRED(Text, guildName);
  WIRED(Text, guildWaitText);
};

}  // namespace Varek::View::Guild

namespace Varek {
using View::Guild::GuildInformationButton;
using View::Guild::GuildNameButton;
}  // namespace Varek
