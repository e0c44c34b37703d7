#pragma once
#include "game/view/card/CardView.h"
#include "game/view/card/skill/SkillDetailParts.h"
#include "game/view/card_merge/GrowthPanels.h"
#include "game/view/common/popup/HidePagePopupButton.h"
#include "game/view/common/popup/RowsPopup.h"

namespace Varek::View::CardMerge {

// The popups about a card that is to grow: the card, its stats, and its skills as far as they grow.
class GrowthPopup : public RowsPopup {
 protected:
  void ShowCard(const Ptr<CardModel>& card, bool isAfter);

 private:
  WIRED(Text, titleText);
  WIRED(CardView, cardParts);
  WIRED(CardName, cardName);
  WIRED(HidePagePopupButton, closeButton);
};

// "CardMergePopup": the base of a merge, beside what the preview promises when there is one. Every screen may open it.
class CardMergePopupView : public GrowthPopup {
 public:
  struct InitData {
    Ptr<CardModel> baseCardModel;
    std::optional<CardPreMergeDataModel> cardPreMergeDataModel;
  };

  bool SetData(const BaseInitialData& data) override;
  void InitializeBefore(const Ptr<CardModel>& baseCardModel);
  void InitializeAfter(const Ptr<CardModel>& baseCardModel, const CardPreMergeDataModel& cardPreMergeDataModel);

 private:
  WIRED(CardMergeStatusParts, cardMergeStatusParts);
  WIRED(ScrollingRows<Card::CardSkillDetailParts>, scrollRect);
};

}  // namespace Varek::View::CardMerge

namespace Varek {
using View::CardMerge::CardMergePopupView;
}
