#pragma once
#include "engine/ui/control/ScrollView.h"
#include "game/event_handler/gacha/GachaPageEvents.h"
#include "game/model/card/CardModel.h"
#include "game/view/common/popup/HidePagePopupButton.h"
#include "game/view/gacha/card_choice/GachaChosenCardView.h"

namespace Varek::View::Gacha {

// A card that was chosen for a limit-break gacha, with its numbers at the highest level.
class LimitBreakGachaSelectCardConfirmPopupElement : public Component {
 public:
  static constexpr float weaponElementHeight = 460, nightmareElementHeight = 395;

  void SetUI(const CardModel& card, int limitBreak, bool deckSet);

 private:
  class Skill : public Component {
   public:
    void Show(const std::string& name);  // without a name it goes

   private:
    WIRED(Text, nameText);
  };

  WIRED(GachaChosenCardView, chosenCard);
  WIRED(Text, cardNameValueText);
  WIRED(Text, levelValueText);
  WIRED(Text, costValueText);
  WIRED(Text, attackPowerValueText);
  WIRED(Text, defencePowerValueText);
  WIRED(Text, magicAttackPowerValueText);
  WIRED(Text, magicDefencePowerValueText);
  WIRED(Skill, questSkill);
  WIRED(Skill, gvgSkill);
  WIRED(Skill, gvgSupportSkill);
  WIRED(Skill, limitBreakSkill);
};

class LimitBreakGachaMaterialSelectionOkButton : public BaseButton<ILimitBreakGachaMaterialSelectionEventHandler> {
  void Execute(ILimitBreakGachaMaterialSelectionEventHandler& controller) override;
};

// "LimitBreakGachaSelectCardConfirmPopup": asks whether these are the three cards to draw for, and warns of those that
// no further copy can help.
class LimitBreakGachaSelectCardConfirmPopupView : public PopupView {
 public:
  struct InitialData {
    CardModels cardModels;                                 // in the order of their choice
    std::map<int, int> limitBreakUniqueCardIdMaxCountMap;  // of the player's copies, by the card's unique id
    std::vector<int> limitBreakCardUniqueIdInDeckList;
  };
  bool SetData(const BaseInitialData& data) override;

 private:
  void SetWarningText(bool isWeaponMaxLimitBreak, bool isNightmareMaxLimitBreak);

  WIRED(ScrollView, elementScroll);
  WIRED_LIST(LimitBreakGachaSelectCardConfirmPopupElement, elements, 3);
  WIRED(Text, cardDetailPopupText);
  WIRED(Text, limitBreakWarningText);
  AUTHORED(float, cardDetailPopupTextIfLimitBreakWarningTextYPositionOffset, 10);
  WIRED(HidePagePopupButton, cancelButton);
  WIRED(LimitBreakGachaMaterialSelectionOkButton, okButton);
};

}  // namespace Varek::View::Gacha

namespace Varek {
using View::Gacha::LimitBreakGachaSelectCardConfirmPopupView;
}  // namespace Varek
