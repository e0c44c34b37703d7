#pragma once
#include "game/event_handler/card/IRecycleGachaMaterialSelectionEventHandler.h"
#include "game/view/card/CardView.h"
#include "game/view/gacha/GachaConfirmCommonPopupView.h"
#include "game/view/gacha/card_choice/GachaChosenCardView.h"

namespace Varek::View::Gacha {

// "RecycleGachaConfirmOKPopup": before a draw that takes the player's weapon, which it shows.
class RecycleGachaConfirmPopupView : public GachaConfirmCommonPopupView {
 public:
  void Confirm(IGachaEventHandler& screen) override {
    screen.OnRecycleGachaButtonConfirmClick(InitData().gachaMstModel, this);
  }

 protected:
  void OnCreate() override;

 private:
  void SetConfirmText(bool isSetItemIncluded) override;
  float MedalInfoYPos(bool isSetItemIncluded, bool isRemainingShown) const override;

  WIRED(GachaChosenCardView, materialCard);
};

class GachaRecycleMaterialSelectionCardSelectButton : public BaseButton<IRecycleGachaMaterialSelectionEventHandler> {
  void Execute(IRecycleGachaMaterialSelectionEventHandler& controller) override;
};

// "RecycleGachaSelectCardConfirmPopup": asks whether the gacha is to have the card that was picked. However it is
// closed without a yes, the screen hears that the card is free again.
class RecycleGachaSelectCardConfirmPopupView : public PopupView {
 public:
  struct InitialData {
    Ptr<CardModel> cardModel;
  };
  bool SetData(const BaseInitialData& data) override;
  void Accept(IRecycleGachaMaterialSelectionEventHandler& screen);

 protected:
  void OnDestroy() override;

 private:
  class Skill : public Component {
   public:
    void Show(const std::string& name, const std::string& level) {
      nameText->SetText(name);
      levelText->SetText(level);
    }

   private:
    WIRED(Text, nameText);
    WIRED(Text, levelText);
  };
  void SetUI(const CardModel& card);

  WIRED(CardView, cardView);
  WIRED(Text, cardNameValueText);
  WIRED(Text, cardCostValueText);
  WIRED(Text, levelValueText);
  WIRED(Text, attackPowerValueText);
  WIRED(Text, defencePowerValueText);
  WIRED(Text, magicAttackPowerValueText);
  WIRED(Text, magicDefencePowerValueText);
  WIRED(Skill, questSkill);
  WIRED(Skill, gvgSkill);
  WIRED(Skill, gvgSupportSkill);
  WIRED(HidePagePopupButton, cancelButton);
  WIRED(GachaRecycleMaterialSelectionCardSelectButton, okButton);
  bool isAccepted = false;
};

// Among the rates: the weapon that was chosen, and the kind that the draw leaves out for it.
class RecycleGachaSelectView : public Component {
 public:
  void SetUI(const CardDataModel& cardDataModel);  // a card that is gone changes nothing

 private:
  WIRED(Text, recycleGachaSelectCardTitleText);
  WIRED(Text, recycleGachaSelectCardTypeTitleText);
  WIRED(CardView, selectCardParts);
};

// Of the books that recycling brings.
class RecycleGachaAllBooksAutomaticOpenConfirmButton
    : public ClickButton<&IGachaEventHandler::OnRecycleGachaAllBooksAutomaticOpenConfirmClick> {};

}  // namespace Varek::View::Gacha

namespace Varek {
using View::Gacha::RecycleGachaConfirmPopupView;
using View::Gacha::RecycleGachaSelectCardConfirmPopupView;
using View::Gacha::RecycleGachaSelectView;
}  // namespace Varek
