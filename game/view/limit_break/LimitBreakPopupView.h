/*
 * Shows in a popup how far a card can grow, alone or compared with its state after a limit break.
 * Data enters through SetData as an InitData, which leads to InitializeBefore or InitializeAfter;
 * both pass the stats to LimitBreakStatusParts and the skills to the rows in scrollRect.
 */
#pragma once
#include "game/model/card/CardLimitBreakLogDataModel.h"
#include "game/view/card_merge/CardMergePopupView.h"

namespace Varek::View::LimitBreak {

// How high a card can rise, beside how high it will after the limit break when that is known.
class LimitBreakStatusParts : public Component {
 public:
  // Built by position from five ints, so a swapped pair would compile unnoticed: keep this order
  // wherever one is filled.
  struct Values {
    int maxLevel{}, attack{}, defence{}, magicAttack{}, magicDefence{};
  };

  void SetLimitBreakStatusView(const Values& now);
  void SetAfterLimitBreakStatusView(const Values& now, const Values& after);
  void SetLimitBreakStatusProtecterView();  // without attacks

 private:
  WIRED(Card::LevelMaxValue, levelMaxValue);
  WIRED(Card::MaxStatusValue, maxStatusValue);
  WIRED(Card::AfterLevelMaxValue, afterLevelMaxValue);
  WIRED_AS(Card::AfterMaxStatusValue, afterMaxStatusValue, "aftermaxStatusValue");
};

// "LimitBreakPopup" of the screen "LimitBreak".
class LimitBreakPopupView : public CardMerge::GrowthPopup {
 public:
  struct InitData {
    Ptr<CardModel> baseCardModel;
    // Left empty, it makes the popup show the present limits alone.
    std::optional<CardPreLimitBreakLogDataModel> cardPreLimitBreakLogDataModel;
  };

  // False when the data is of another type or has no card.
  bool SetData(const BaseInitialData& data) override;
  void InitializeBefore(const Ptr<CardModel>& baseCardModel);
  void InitializeAfter(const Ptr<CardModel>& baseCardModel,
                       const CardPreLimitBreakLogDataModel& cardPreLimitBreakLogDataModel);

 private:
  WIRED(LimitBreakStatusParts, limitBreakStatusParts);
  WIRED(ScrollingRows<Card::LimitBreakCardSkillDetailParts>, scrollRect);
};

}  // namespace Varek::View::LimitBreak

namespace Varek {
using View::LimitBreak::LimitBreakPopupView;
}
