/*
 * Declares the popup that confirms a change of the guild's title and the settings panel that shows
 * the title in use. The popup's SetData loads its button with an id and the popup itself, and a
 * touch passes both to the handler. The panel is filled straight from the guild model.
 */
#pragma once
#include "game/event_handler/guild/GuildSettingsEvents.h"
#include "game/model/guild/GuildTopModels.h"
#include "game/view/common/object/ObjectPartView.h"
#include "game/view/common/popup/HidePagePopupButton.h"

namespace Varek::View::GuildTitle {

// Confirms a choice: the title that the guild is to show, or none.
class GuildSetTitleButton : public BaseButton<IGuildSetTitleEventHandler> {
 public:
  // Must be called before the button can be used: until then it holds id 0 and no popup.
  void Set(int guildTitleMstId, Ref<Common::PopupView> popup) {
    guildTitlMstId = guildTitleMstId;
    popupView = popup;
  }

 private:
  void Execute(IGuildSetTitleEventHandler& controller) override {
    controller.OnClickGuildSetTitleButton(guildTitlMstId, popupView);
  }

  int guildTitlMstId{};
  Ref<Common::PopupView> popupView;
};

class GuildTitleSelectConfirmPopupView : public Common::PopupView {
 public:
  struct InitialData {
    GuildTitleModel guildTitleModel;
  };
  // Returns false, leaving the popup unfilled, unless it is given this class's InitialData.
  bool SetData(const BaseInitialData& data) override;

 private:
  WIRED(ObjectPartView, objectPartView);
  WIRED(Text, guildTitleNameValueText);
  WIRED(Text, guildTitleDetailValueText);
  WIRED(Text, guildTitleSettingConfirmText);
  WIRED(Common::HidePagePopupButton, closeButton);
  WIRED(GuildSetTitleButton, guildSetTitleButton);
};

// --- Among the guild's settings

class GuildTitleSelectButton : public ClickButton<&IGuildConfigurationEventHandler::OnClickGuildTitleSelectButton> {};

class GuildTitlePartsView : public Component {
 public:
  // Can be called again after a change, since it rewrites the texts and replaces the plate.
  void Initialize(const GuildModel& guildModel);
  // Initialize also calls this with the guild's HaveAuthority, so a later Initialize overrides
  // what was set here.
  void SetSettingButton(bool isShown) { guildTitleSelectButton->GetObject().SetActive(isShown); }

 private:
  WIRED(ObjectPartView, objectPartView);
  WIRED(Text, guildTitleNameText);
  WIRED(Text, guildTitleDescriptionValueText);
  WIRED(Text, guildTitleNoSelectText);
  WIRED(GuildTitleSelectButton, guildTitleSelectButton);  // for who may change it
};

}  // namespace Varek::View::GuildTitle

namespace Varek {
using View::GuildTitle::GuildTitlePartsView;
using View::GuildTitle::GuildTitleSelectConfirmPopupView;
}  // namespace Varek
