/*
 * Puts a prize on a stand with a flare, chosen by the colour of its box or by a card's rarity.
 * Both choices end in SetStand, which also clears what the prize before had. Places on the belt
 * extend Show and ShowNothing: the base version sets picture, stand and badge, then SetLabels
 * writes the count and the remaining number. GachaRewardView joins such a place with its detail
 * button.
 */
#include "game/view/shooting_gacha/GachaRewardView.h"

#include "engine/core/Log.h"
#include "game/config/shooting_gacha/ShootingGachaDefine.h"
#include "game/global/language/TextKey.h"

namespace Varek::View::ShootingGacha {

using Data::ShootingGacha::ShootingGachaBoxColor;

void GachaStockView::Show(const ShootingGachaPickupDataRecord& prize) {
  cardImage->Show(prize.objectType, prize.objectId, ShootingGachaDefine::NoFrameAssetBundleName);
  SetBoxColor(prize.boxColor);
  SetTopBadgeImage(prize.isLimitedRateObject);
}

void GachaStockView::ShowNothing() {
  cardImage->ShowNothing();
  SetStockView();
}

void GachaStockView::SetStand(Image* stand, Image* flare) {
  // One pass turns the chosen two on and the others off, so no stand is left over from an earlier
  // prize. A null argument matches none of the images.
  for (Image* each : {bronzeBase.Get(), silverBase.Get(), goldBase.Get(), eff_RewardObjectFrea01.Get(),
                      eff_RewardObjectReraFrea02.Get()})
    each->GetObject().SetActive(each == stand || each == flare);
}

void GachaStockView::SetBoxColor(int boxColor) {
  switch (static_cast<ShootingGachaBoxColor>(boxColor)) {
    case ShootingGachaBoxColor::Gold: return SetStand(goldBase.Get(), eff_RewardObjectReraFrea02.Get());
    case ShootingGachaBoxColor::Silver: return SetStand(silverBase.Get(), eff_RewardObjectFrea01.Get());
    case ShootingGachaBoxColor::Bronze: return SetStand(bronzeBase.Get(), eff_RewardObjectFrea01.Get());
  }
  // Reached only by numbers outside the three colours. They get no stand, and those above 1 still
  // get the plain flare.
  SetStand(nullptr, boxColor > 1 ? eff_RewardObjectFrea01.Get() : nullptr);
}

// Rarities 3 to 6 have a stand, with 5 and 6 sharing the gold one. Any other number clears stand
// and flare and is logged, so the stand of the card before does not stay.
void GachaStockView::SetRarity(int rarity) {
  switch (rarity) {
    case 3: return SetStand(bronzeBase.Get(), eff_RewardObjectFrea01.Get());
    case 4: return SetStand(silverBase.Get(), eff_RewardObjectFrea01.Get());
    case 5:
    case 6: return SetStand(goldBase.Get(), eff_RewardObjectReraFrea02.Get());
    default: SetStand(nullptr, nullptr); Log::Warning("bad rarity: {}", rarity);
  }
}

void GachaStockView::SetTopBadgeImage(bool isLimitedRateObject) {
  isSpecial = isLimitedRateObject;
  ShowBadge();
}
void GachaStockView::SetTopBadge(bool isActive) {
  isBadgeOn = isActive;
  ShowBadge();
}
// The two flags are kept apart so that the belt can turn all badges off and on without knowing
// which prizes are special: SetTopBadge(true) on an ordinary prize still shows none.
void GachaStockView::ShowBadge() { topBadge->SetActive(isSpecial && isBadgeOn); }

void GachaStockView::SetEffReward(bool isActive) { eff_Reward->GetObject().SetActive(isActive); }

void GachaStockView::SetStockView() {
  SetStand(nullptr, nullptr);
  // Clearing the special flag, and not just hiding the badge, keeps a later SetTopBadge(true) from
  // bringing it back.
  SetTopBadgeImage(false);
}

// --- On the belt

void GachaRewardParts::Show(const ShootingGachaPickupDataRecord& prize) {
  GachaStockView::Show(prize);
  SetLabels(prize);
}

void GachaRewardParts::ShowNothing() {
  GachaStockView::ShowNothing();
  SetLabels({});
}

void GachaRewardParts::Take(const GachaRewardParts& other, const ShootingGachaPickupDataRecord& prize) {
  // The picture is taken over from the other place instead of being requested by type and id as in
  // Show. Everything else comes from the record, so that must describe the prize which stood
  // there.
  cardImage->ShowSameAs(other.CardImage());
  SetBoxColor(prize.boxColor);
  SetTopBadgeImage(prize.isLimitedRateObject);
  SetLabels(prize);
}

void GachaRewardParts::SetLabels(const ShootingGachaPickupDataRecord& prize) {
  SetCount(prize.num);
  remainingCount->SetActive(prize.isLimitedRateObject);
  remainingText->GetObject().SetActive(prize.isLimitedRateObject);
  // Written even while the label is hidden, so no number of an earlier prize remains in it.
  SetRemainingView(prize.remainNum);
}

void GachaRewardParts::SetCount(int num) {
  countText->SetText("X" + std::to_string(num));
  // A single prize carries no number: 1 hides the text, 2 shows "X2".
  countText->GetObject().SetActive(num > 1);
}

void GachaRewardParts::SetRemainingView(int remainNum) {
  constexpr TextKey left{21469};
  remainingText->SetText(left(ShootingGachaDefine::GetNumberOrangeString(remainNum)));
}

void GachaRewardView::SetDetail(int objectType, int objectId) {
  detailButton->SetObjectType(objectType);
  detailButton->SetObjectId(objectId);
  // Type 0 stands for no prize, and then there is nothing to explain.
  detailButton->GetObject().SetActive(objectType != 0);
}

}  // namespace Varek::View::ShootingGacha
