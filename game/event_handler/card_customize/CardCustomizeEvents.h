/*
 * Passes the player's steps in customising a weapon to the screens: one interface for parameters,
 * one for skills and one for the list of skills. The popups hand over their result whole, as a
 * ParameterAllotment or KeptSkills. The calls that execute the change carry no arguments, so the
 * screen has to hold the result from the popup's OK until then.
 */
#pragma once
#include "game/model/card_customize/KeptSkills.h"
#include "game/model/card_customize/ParameterAllotment.h"
#include "game/model/skill/SkillMstModel.h"

// What the buttons of the screens on which weapons are customised tell them.
namespace Varek::EventHandler::CardCustomize {

class ICardCustomizeEventHandler {
 public:
  virtual void OnClickAddMaterialButton() = 0;
  virtual void OnClickMaterialPopupOkButton(const ParameterAllotment& allotment) = 0;
  virtual void OnClickParameterCustomizeExcuteButton() = 0;
};

// The popup in which materials are shared out, for its tabs.
class IMaterialAddPopupEventHandler {
 public:
  virtual void OnClickTabButton(ParameterCategory category) = 0;
};

class ISkillCustomizeEventHandler {
 public:
  virtual void OnClickKeepSkillSelectionPopupOkButton(const KeptSkills& keptSkills) = 0;
  virtual void OnTransitionCustomizeSkillListStart() = 0;
  virtual void OnShowSkillCustomizeConfirmPopup() = 0;
  virtual void OnShowKeepSkillSelectionPopup() = 0;
  virtual void OnShowCardDetailPopup() = 0;
  virtual void OnEffectSkip() = 0;
  // The card merge's interface has a method of the same name and signature, as it has for
  // OnEffectSkip; a class deriving from both would answer both with one override.
  virtual void OnExecute() = 0;
  virtual void OnSkillCustomizeContractButtonClick() = 0;
};

class ICustomizeSkillListEventHandler {
 public:
  virtual void OnClickSkillTypeTab(SkillCustomType skillCustomType) = 0;
  // Brings the skill's master model itself, so the handler need not look it up by id.
  virtual void OnShowCustomizeSkillPopup(const Model::Skill::SkillMstModel& skillMstModel) = 0;
};

}  // namespace Varek::EventHandler::CardCustomize

namespace Varek {
using EventHandler::CardCustomize::ICardCustomizeEventHandler;
using EventHandler::CardCustomize::ICustomizeSkillListEventHandler;
using EventHandler::CardCustomize::IMaterialAddPopupEventHandler;
using EventHandler::CardCustomize::ISkillCustomizeEventHandler;
}  // namespace Varek
