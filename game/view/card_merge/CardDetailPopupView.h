#pragma once
#include "game/event_handler/card/CardDetailPopupData.h"
#include "game/view/card/CardView.h"
#include "game/view/common/popup/HidePagePopupButton.h"
#include "game/view/common/popup/RowsPopup.h"
#include "game/view/medal_trade/MedalTradeSkillDetailParts.h"

namespace Varek::View::CardMerge {

// "CardDetailPopup", and "GuildBoxGachaCardDetailPopup" of the guild's gacha: a card at its highest level, with all
// that its skills or arts do.
class CardDetailPopupView : public RowsPopup {
 public:
  using InitialData = CardDetailPopupData;

  bool SetData(const BaseInitialData& data) override;

 protected:
  void OnEnable() override;

 private:
  static constexpr float artTileDrop = 50;  // where other cards have the plate of their cost

  void ShowCard(const Ptr<Model::Card::CardModel>& card);

  WIRED(Image, cardCostlBackgroundImage);
  WIRED(CardView, cardView);
  WIRED(MedalTradeStatusView, medalTradeStatusView);
  WIRED(ScrollingRows<MedalTradeSkillDetailParts>, scrollRect);
  WIRED_OPTIONAL(HidePagePopupButton, okBtn);

  InitialData initData;
};

}  // namespace Varek::View::CardMerge

namespace Varek {
using View::CardMerge::CardDetailPopupView;
}
