/*
 * Declares a popup that sets a card against its evolved form, with one component for the tiles and
 * stats and another for the two tabs. The popup owns the choice between before and after and
 * passes it on to both components and to the skill rows. The components hold no state of that
 * choice themselves beyond what is visible.
 */
#pragma once
#include "game/view/card/CardBadges.h"
#include "game/view/card/CardValues.h"
#include "game/view/card/CardView.h"
#include "game/view/card/skill/SkillDetailParts.h"
#include "game/view/common/popup/HidePagePopupButton.h"
#include "game/view/common/popup/RowsPopup.h"

namespace Varek::View::Evolution {

// Both cards side by side, and the stats of one of them.
class EvolutionStatusParts : public Component {
 public:
  void SetCardParts(const Ptr<CardModel>& baseCardModel, const Ptr<CardModel>& newCardModel);
  void SetEvolutionStatusView(const CardModel& card);
  void SetAfterEvolutionStatusView(const CardModel& after, const CardModel& before);
  void SetEvolutionStatusChangeButton(bool isAfter);

 private:
  // Both tiles get this one size, so neither card looks larger than the other.
  static constexpr int tileSize = 150;

  WIRED(CardView, baseCardParts);
  WIRED(CardView, newCardParts);
  // From here on, fields without a prefix show the base card, and those that begin with "after"
  // show the new one.
  WIRED(CardName, cardName);
  WIRED(Card::LevelValue, levelValue);
  WIRED(Card::LevelMaxValue, levelMaxValue);
  WIRED(Card::StatusValue, statusValue);
  WIRED(CardName, afterCardName);
  WIRED(Card::AfterLevelValue, afterLevelValue);
  WIRED(Card::AfterLevelMaxValue, afterLevelMaxValue);
  WIRED(Card::AfterStatusValue, afterStatusValue);
};

class EvolutionValueChengeButtonParts : public Component {
 public:
  // True moves the frame to the after tab and false to the before tab, so after a call just one of
  // them is framed.
  void SetEvolutionValueChangeButton(bool isAfter);

  // A tab, with a frame while it is the chosen one.
  class Tab : public Button {
   public:
    WIRED(Text, caption);
    WIRED(Image, chosenFrame);
  };
  WIRED(Tab, evolutionValueChangeBeforeButton);
  WIRED(Tab, evolutionValueChangeAfterButton);
};

// "EvolutionPopup" of the screen "Evolution": the card and what it will become, one at a time.
class EvolutionPopupView : public RowsPopup {
 public:
  // What SetData expects to find in the data it is given; both pointers must be set.
  struct InitData {
    Ptr<CardModel> baseCardModel, newCardModel;
  };

  bool SetData(const BaseInitialData& data) override;
  void Initialize(const Ptr<CardModel>& baseCardModel, const Ptr<CardModel>& newCardModel);
  // Changes visibility and not content, so calling it twice with the same value does no harm.
  void OnSetEvolutionValueChangeButton(bool isAfter);

 protected:
  void OnCreate() override;

 private:
  WIRED(Text, titleText);
  WIRED(EvolutionStatusParts, evolutionStatusParts);
  WIRED(EvolutionValueChengeButtonParts, evolutionValueChengeButtonParts);
  WIRED(ScrollingRows<Card::EvolutionCardSkillDetailParts>, scrollRect);
  WIRED(HidePagePopupButton, closeButton);
};

}  // namespace Varek::View::Evolution

namespace Varek {
using View::Evolution::EvolutionPopupView;
}
