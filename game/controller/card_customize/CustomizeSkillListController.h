#pragma once
#include "game/controller/common/BaseController.h"
#include "game/event_handler/card_customize/CardCustomizeInitialData.h"
#include "game/net/card/CardApi.h"
#include "game/view/card_customize/CustomizeSkillListViews.h"
#include "game/view/card_list/ChoiceRow.h"
#include "game/view/common/button/TransitionButtons.h"

namespace Varek::Controller::CardCustomize {

// The screen that lists the skills which a weapon can get, a tab for each of its three places.
class CustomizeSkillListController : public BaseController, public ICustomizeSkillListEventHandler {
 public:
  using InitialData = CustomizeSkillListInitialData;

  bool IsAutoTransition() const override { return false; }
  void Initialize(const BaseInitialData& data) override;
  void OnClickSkillTypeTab(SkillCustomType skillCustomType) override;
  void OnShowCustomizeSkillPopup(const Model::Skill::SkillMstModel& skillMstModel) override;

 protected:
  void OnStart() override { StartTask(Open()); }

 private:
  Routine Open();

  WIRED(View::Common::TransitionSceneBackButton, backButton);
  WIRED(Text, titleText);
  WIRED(ChoiceRow, skillTypeTabs);
  WIRED(View::CardCustomize::CustomizeSkillListMainView, questSkillListView);
  WIRED(View::CardCustomize::CustomizeSkillListMainView, gvgSkillListView);
  WIRED(View::CardCustomize::CustomizeSkillListMainView, gvgSupportSkillListView);

  int baseCardDataId = 0;
};

}  // namespace Varek::Controller::CardCustomize
