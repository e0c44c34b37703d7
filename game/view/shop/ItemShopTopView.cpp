/*
 * Runs the shop menu's door buttons: which badge shows, how a count reads, and which shop a press
 * leads to.
 */
#include "game/view/shop/ItemShopTopView.h"

#include <algorithm>

#include "game/config/ViewDefine.h"
#include "game/global/ToStringExtand.h"

namespace Varek::View::Shop {

void ItemShopTransitionButton::Execute(IItemShopTopEventHandler& controller) {
  controller.OnTransitionItemShop(GetComponent<ItemShopTopButtonView>()->ExtensionType());
}

void ItemShopTopButtonView::SetBadge(bool newBadge, bool limitedBadge) {
  limitedBadgeImage->GetObject().SetActive(limitedBadge);
  newBadgeImage->GetObject().SetActive(newBadge && !limitedBadge);
}

void ItemShopTopButtonView::SetCount(int currentCount, int maxCount) {
  // The maximum is raised to 0 first, because std::clamp needs a lower bound that isn't above the
  // upper one. 130 of 100 shows as 100, and 7 of -1 as 0.
  const int most = std::max(maxCount, 0), count = std::clamp(currentCount, 0, most);
  possessionText->SetText(ViewDefine::ColorText(std::to_string(count), ViewDefine::labelRedColor) + "/" +
                          ToStringExtand::ToStringWithComma(most));
  possessionText->GetObject().SetActive(true);
}

}  // namespace Varek::View::Shop
