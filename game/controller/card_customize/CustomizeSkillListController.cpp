#include "game/controller/card_customize/CustomizeSkillListController.h"

#include "game/event_handler/common/IEventMask.h"
#include "game/view/card/CardTileParts.h"

namespace Varek::Controller::CardCustomize {

SCENE("CustomizeSkillList", CustomizeSkillListController);

using View::Card::ShowPart;

void CustomizeSkillListController::Initialize(const BaseInitialData& data) {
  if (const auto* given = data.As<InitialData>()) baseCardDataId = given->cardDataId;
}

Routine CustomizeSkillListController::Open() {
  IEventMask::Instance()->Show(MaskType::Transition);
  const auto skills = co_await CardApi::GetCustomSkillList(
      baseCardDataId, {}, ShowErrors([this] { OnTransitionSceneStart(SceneType::Mypage); }));
  if (skills) {
    questSkillListView->ReloadListData(skills->questSkillList);
    gvgSkillListView->ReloadListData(skills->frontSkillList);
    gvgSupportSkillListView->ReloadListData(skills->autoSkillList);
  }
  skillTypeTabs->onTap.Add([this](int type) { OnClickSkillTypeTab(static_cast<SkillCustomType>(type)); });
  OnClickSkillTypeTab(SkillCustomType::Quest);
  co_await EndOfFrame();
  StartTransitionInAnimation();
}

void CustomizeSkillListController::OnClickSkillTypeTab(SkillCustomType skillCustomType) {
  skillTypeTabs->ShowOnly(static_cast<int>(skillCustomType));
  ShowPart(questSkillListView, skillCustomType == SkillCustomType::Quest);
  ShowPart(gvgSkillListView, skillCustomType == SkillCustomType::Front);
  ShowPart(gvgSupportSkillListView, skillCustomType == SkillCustomType::Auto);
}

void CustomizeSkillListController::OnShowCustomizeSkillPopup(const Model::Skill::SkillMstModel& skillMstModel) {
  OnShowPopup("CustomizeSkillPopUp", CustomizeSkillPopUpView::InitialData{skillMstModel});
}

}  // namespace Varek::Controller::CardCustomize
