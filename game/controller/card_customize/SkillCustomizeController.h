/*
 * Declares the skill redraw as a variant of CardGrowthScreen. The private overrides are the steps
 * of the base's flow, while the public handlers answer the views.
 */
#pragma once
#include "game/controller/card/CardGrowthScreen.h"
#include "game/event_handler/card_customize/CardCustomizeInitialData.h"
#include "game/view/card_customize/SkillCustomizeViews.h"

namespace Varek::Controller::CardCustomize {

// The screen on which a weapon's skills are drawn anew, but for those that the player pays to keep.
class SkillCustomizeController : public CardGrowthScreen, public ISkillCustomizeEventHandler {
 public:
  SkillCustomizeController() : CardGrowthScreen(PageType::SkillCustomize) {}

  void Initialize(const BaseInitialData& data) override;
  // C++ takes default arguments from the static type, so these hold for calls made through this
  // class.
  void OnShowPopup(const std::string& pagePopupName, const BaseInitialData& data = {}, Callback<> callback = {},
                   const std::string& path = {}) override;
  void OnClickKeepSkillSelectionPopupOkButton(const KeptSkills& chosen) override;
  void OnTransitionCustomizeSkillListStart() override;
  void OnShowSkillCustomizeConfirmPopup() override;
  void OnShowKeepSkillSelectionPopup() override;
  void OnShowCardDetailPopup() override;
  // Ends the waits in Present.
  void OnEffectSkip() override { Skip(); }
  void OnExecute() override;
  void OnSkillCustomizeContractButtonClick() override;

 private:
  // A card whose custom skill id is 0 can't be the base here.
  bool IsBase(const CardModel& card) const override { return card.SkillCustomMstId() != 0; }
  RoutineOf<bool> Preview() override;
  void KeepAsBefore();
  void ShowGrowing(bool isGrowing) override;
  RoutineOf<Outcome> Send() override;
  Routine Present() override;

  WIRED(View::Common::TransitionSceneBackButton, backButton);
  WIRED(Text, titleText);
  WIRED(View::CardCustomize::SkillCustomizeView, skillCustomizeView);
  // Parent of the result that Present creates.
  WIRED(SceneObject, skillCustomizeEffectConteiner);
  WIRED(View::CardCustomize::SkillCustomizeSkipButton, effectMaskImage);

  SkillCustomizeInitialData before;  // what was kept when the player left
  // The purse is renewed by each Preview, the choice by the selection popup.
  KeptSkills keptSkills;
  // Written by Send only on success, then read by Present.
  Data::Card::CardDataRecord customizedCard;
};

}  // namespace Varek::Controller::CardCustomize
