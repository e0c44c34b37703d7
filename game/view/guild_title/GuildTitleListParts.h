/*
 * Declares the two lists of a guild's titles, one to look at and one to choose from. Each list
 * hands its row template and a small function to Show, which fills the rows from the models. In
 * the selectable list a row also gives the title's id to its buttons, and a touch sends that id to
 * the screen's handler.
 */
#pragma once
#include "game/event_handler/guild/GuildSettingsEvents.h"
#include "game/model/guild/GuildTopModels.h"
#include "game/view/common/object/ObjectPartView.h"
#include "game/view/guild_title/TitleListParts.h"

namespace Varek::View::GuildTitle {

class GuildSelectTitleConfirmPopupButton : public BaseButton<IGuildTitleSelectEventHandler> {
 public:
  void Set(int guildTitleMstId) { guildTitlMstId = guildTitleMstId; }

 private:
  void Execute(IGuildTitleSelectEventHandler& controller) override {
    controller.OnClickGuildSelectTitleConfirmPopupButton(guildTitlMstId);
  }

  int guildTitlMstId{};
};

// A title that the guild holds, with its plate.
class GuildTitleHistoryView : public Component {
 public:
  void SetUI(const GuildTitleMstModel& title,
             ObjectPartView::ObjectImageSize size = ObjectPartView::ObjectImageSize::M);

 private:
  WIRED(ObjectPartView, objectPartView);
  WIRED(Text, guildTitleNameText);
  WIRED(Text, guildTitleDetailValueText);
};

// The same where it can be chosen.
class GuildTitleSelectView : public GuildTitleHistoryView {
 public:
  // Hides the base SetUI and does not override it, so the row type named in a list's function
  // decides which of the two runs.
  void SetUI(const Model::Guild::GuildTitleModel& title);

 private:
  WIRED(Image, guildTitleSelectedIcon);
  WIRED(GuildSelectTitleConfirmPopupButton, guildTitleSetButton);
  WIRED(GuildSelectTitleConfirmPopupButton, guildTitleResetButton);
};

class GuildTitleListParts : public TitleListParts {
 public:
  void Initialize(const Model::Guild::GuildTitleModels& titles) {
    Show(guildTitleListPrefab, titles,
         [](GuildTitleSelectView& row, const Model::Guild::GuildTitleModel& title) { row.SetUI(title); });
  }

 private:
  WIRED_TEMPLATE(GuildTitleSelectView, guildTitleListPrefab);
};

// The list without a choice: its rows get only the title itself, not whether it is set, and show
// the plate at the default size M.
class GuildTitleHistoryListParts : public TitleListParts {
 public:
  void Initialize(const Model::Guild::GuildTitleModels& titles) {
    Show(guildTitleListPrefab, titles, [](GuildTitleHistoryView& row, const Model::Guild::GuildTitleModel& title) {
      row.SetUI(title.guildTitleMstModel);
    });
  }

 private:
  WIRED_TEMPLATE(GuildTitleHistoryView, guildTitleListPrefab);
};

}  // namespace Varek::View::GuildTitle

namespace Varek {
using View::GuildTitle::GuildTitleHistoryListParts;
using View::GuildTitle::GuildTitleListParts;
}  // namespace Varek
