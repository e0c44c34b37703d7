/*
 * Declares the popup in which a player chooses which kinds of present to list. The toggles
 * themselves hold the choice: nothing else here stores it, and State builds a new dictionary from
 * them at each call. Reset changes the toggles, and the OK button hands the finished choice to the
 * event handler.
 */
#pragma once
#include "engine/core/scene/WiredOptional.h"
#include "engine/ui/Text.h"
#include "engine/ui/control/Toggle.h"
#include "game/event_handler/present_box/PresentBoxEvents.h"
#include "game/model/present_box/PresentFilters.h"
#include "game/view/common/popup/HidePagePopupButton.h"
#include "game/view/common/popup/PopupView.h"

namespace Varek::View::PresentBox {

// A switch of the filter. Scene data may give it two objects, "onLabel" and "offLabel", that take turns.
class PresentBoxRefineToggle : public Toggle {
 public:
  // Shows the label for the current position and hides the other. If either label is absent,
  // neither is touched.
  void OnValueChanged();

 protected:
  void OnStart() override;
};

// Closes the popup, and hands the screen what is switched on in it.
class PresentBoxRefineOkButton : public BaseButton<IPresentBoxEventHandler> {
 protected:
  void Execute(IPresentBoxEventHandler& controller) override;
};

// A new filter type needs an entry in presentFilters and a toggle at the same index; a getter
// below is an addition for callers who ask about one type.
class PresentBoxRefinePopupParts : public PopupView {
  using enum PresentBoxRefineType;

 public:
  struct InitialData {
    // The choice to show when the popup opens.
    PresentBoxRefineDic presentBoxRefineDic;
  };

  bool SetData(const BaseInitialData& data) override;
  // Shows a default-built filter state. The screen isn't told here; it learns of the reset when OK
  // is pressed.
  void OnResetButtonClicked() { Show({}); }
  // Reads the toggles as they are now, including changes not yet confirmed with OK.
  PresentBoxRefineDic State() const;

  // This getter and those after it build the whole state to read one entry. To check several
  // types, call State once and index the result.
  bool IsLimitDateExistsOn() const { return State()[limitDateExists]; }
  bool IsLimitDateNotExistsOn() const { return State()[limitDateNotExists]; }
  bool IsWeaponAOn() const { return State()[weaponA]; }
  bool IsWeaponSOn() const { return State()[weaponS]; }
  bool IsWeaponSSOn() const { return State()[weaponSS]; }
  bool IsProtectorBOn() const { return State()[protectorB]; }
  bool IsProtectorAOn() const { return State()[protectorA]; }
  bool IsNightmareAOn() const { return State()[nightmareA]; }
  bool IsNightmareSOn() const { return State()[nightmareS]; }
  bool IsNightmareSSOn() const { return State()[nightmareSS]; }
  bool IsWeaponMaterialOn() const { return State()[weaponMaterial]; }
  bool IsProtectorMaterialOn() const { return State()[protectorMaterial]; }
  bool IsArtMaterialOn() const { return State()[artMaterial]; }
  bool IsFrontSkillMaterialOn() const { return State()[frontSkillMaterial]; }
  bool IsAutoSkillMaterialOn() const { return State()[autoSkillMaterial]; }
  bool IsQuestSkillMaterialOn() const { return State()[questSkillMaterial]; }
  bool IsProtectorSkillMaterialOn() const { return State()[protectorSkillMaterial]; }
  bool IsLimitBreakMaterialToggleOn() const { return State()[limitBreakMaterial]; }
  bool IsSellMaterialOn() const { return State()[sellMaterial]; }
  bool IsStoneOn() const { return State()[stone]; }
  bool IsGoldOn() const { return State()[gold]; }
  bool IsItemOn() const { return State()[item]; }
  bool IsCharacterOn() const { return State()[character]; }
  bool IsBattleCharacterMultipleOn() const { return State()[battleCharacterMultiple]; }

 protected:
  // Connects the reset button once, at creation, not at each SetData, which may run again.
  void OnCreate() override { resetButton->onClick.Add({this, &PresentBoxRefinePopupParts::OnResetButtonClicked}); }

 private:
  void Show(const PresentBoxRefineDic& state);

  WIRED(Text, titleText);
  // The list's size comes from the filter table, so the loops over presentFilters stay within it.
  WIRED_LIST(PresentBoxRefineToggle, toggles, Model::PresentBox::presentFilterCount);  // as in presentFilters
  WIRED(HidePagePopupButton, closeButton);
  WIRED(Button, resetButton);
  WIRED(PresentBoxRefineOkButton, okButton);
};

}  // namespace Varek::View::PresentBox
