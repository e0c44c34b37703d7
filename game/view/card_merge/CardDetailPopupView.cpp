/*
 * Fills a popup with one card's details. SetData keeps a copy of the data, connects the button
 * and, for most popup types, shows the card; OnEnable later uses the same copy to resume a gacha's
 * animation.
 */
#include "game/view/card_merge/CardDetailPopupView.h"

#include "game/model/card/CardModel.h"

namespace Varek::View::CardMerge {

// Two prefabs share this class, so a change here shows in both. The OK button is optional in them,
// hence the test in SetData.
PREFAB("Prefab/Varek/CommonPopup/CardDetailPopup", CardDetailPopupView);
PREFAB("Prefab/Varek/CommonPopup/GuildBoxGachaCardDetailPopup", CardDetailPopupView);

bool CardDetailPopupView::SetData(const BaseInitialData& data) {
  const auto* given = data.As<InitialData>();
  if (!given) return false;
  initData = *given;
  if (initData.okAct && okBtn) okBtn->SetAction(initData.okAct);
  using enum CardDetailPopupType;
  // Undefined and CardMerge are accepted but show no card. Every other type must bring a
  // cardModel, as ShowCard uses it untested.
  if (initData.type != Undefined && initData.type != CardMerge) ShowCard(initData.cardModel);
  return true;
}

void CardDetailPopupView::ShowCard(const Ptr<CardModel>& card) {
  const auto type = card->CardType();
  // Other kinds of card leave the popup's contents as they were, though SetData still succeeds.
  if (type != CardType::Weapon && type != CardType::Protector && type != CardType::Art) return;
  medalTradeStatusView->Show(*card);
  scrollRect->rows->Show(*card);
  cardView->Initialize(card, false);
  Card::ShowPart(cardCostlBackgroundImage, type == CardType::Weapon);
  auto& tile = cardView->GetObject().GetTransform();
  if (type == CardType::Art) tile.SetAnchoredPosition(tile.AnchoredPosition() - Vector2{0, artTileDrop});
}

void CardDetailPopupView::OnEnable() {
  // Data of another type, or without an action, makes enabling do nothing here.
  if (initData.type == CardDetailPopupType::Gacha && initData.resumeAnimatorAction) initData.resumeAnimatorAction();
}

}  // namespace Varek::View::CardMerge
