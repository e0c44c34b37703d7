/*
 * Declares a list of skill buttons and the popup that explains one skill. SetSkillMstModel stores
 * the skill in its button, Execute passes it to the event handler, and the popup takes a skill of
 * the same type as its initial data, so it needs no lookup of its own.
 */
#pragma once
#include "engine/ui/control/ListView.h"
#include "game/data/card_customize/SkillListRecord.h"
#include "game/event_handler/card_customize/CardCustomizeEvents.h"
#include "game/view/card/skill/SkillRow.h"
#include "game/view/common/popup/HidePagePopupButton.h"
#include "game/view/common/popup/RowsPopup.h"

// The skills that a weapon can get when they are drawn anew.
namespace Varek::View::CardCustomize {

class SkillListButtonView : public BaseButton<ICustomizeSkillListEventHandler> {
 public:
  void SetSkillMstModel(const Data::CardCustomize::SkillListRecord& record);

 protected:
  void Execute(ICustomizeSkillListEventHandler& controller) override {
    controller.OnShowCustomizeSkillPopup(skillMstModel);
  }

 private:
  WIRED(Text, skillListButtonText);
  WIRED(Image, customSettingIcon);  // the weapon has this skill now

  // Set by SetSkillMstModel, which has to run before a press: Execute sends whatever stands here.
  Model::Skill::SkillMstModel skillMstModel;
};

class CustomizeSkillListMainView : public Component {
 public:
  void ReloadListData(const std::vector<Data::CardCustomize::SkillListRecord>& records);

 protected:
  void OnCreate() override { scroller->SetSpacing(8); }

 private:
  WIRED(ListView, scroller);
  WIRED_TEMPLATE(SkillListButtonView, skillListButtonPrefab);
  WIRED(Text, nothingText);
};

// What one of them does.
class CustomizeSkillPopUpView : public RowsPopup {
 public:
  struct InitialData {
    Model::Skill::SkillMstModel skillMstModel;
  };

  // False when the data isn't an InitialData. A skill of an unknown category still gives true,
  // with its row hidden.
  bool SetData(const BaseInitialData& data) override;

 private:
  class Rows : public Component {
   public:
    WIRED(Card::SkillRow, skillParts);
  };

  WIRED(Text, titleText);
  WIRED(ScrollingRows<Rows>, scrollRect);
  WIRED(HidePagePopupButton, closeButton);
};

}  // namespace Varek::View::CardCustomize

namespace Varek {
using View::CardCustomize::CustomizeSkillPopUpView;
}
