/*
 * Builds the text of a popup about purchases and hands it to the general popup. SetData picks the
 * wording by whether the orders are finished, adds a paragraph for each order, and passes the
 * caller's okAct on untouched.
 */
#include "game/view/quest_out_battle/party/PendingOrderDetailPopup.h"

#include "engine/core/scene/SceneManager.h"
#include "game/global/language/TextKey.h"

namespace Varek::View::QuestOutBattle {

PREFAB("Popup/Mypage/PendingOrderDetailPopup", PendingOrderDetailPopup);

namespace {

constexpr TextKey finishedTitle{52306}, finishedText{52307}, pendingTitle{52308}, pendingText{52309}, delayText{52310},
    orderText{52322};

}  // namespace

bool PendingOrderDetailPopup::SetData(const BaseInitialData& data) {
  const auto* argument = data.As<Argument>();
  if (!argument) return false;
  // The plus signs bind before the question mark, so the coloured delay note belongs to the
  // pending text alone.
  std::string text = argument->finished ? finishedText() : pendingText() + "<color=#a54410>" + delayText() + "</color>";
  for (const auto& order : argument->orders)
    text += "\n\n<color=#ecc879>" + orderText(order.productName, order.price) + "</color>";
  return GeneralPopupView::SetData(InitData{.description = std::move(text),
                                            .okAct = argument->okAct,
                                            .title = argument->finished ? finishedTitle() : pendingTitle()});
}

}  // namespace Varek::View::QuestOutBattle
