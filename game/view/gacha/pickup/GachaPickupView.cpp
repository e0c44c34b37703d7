/*
 * Runs the board that holds the pickup pages: which index is current, which background lies behind
 * it, and which page is visible. One of the Init methods comes first; it sets the range of
 * indices, creates the dots and, where there is something to turn to, prepares the swipe. After
 * that, GetNextPickupIndex and GetPreviousPickupIndex move through the pages in a ring, and
 * SwitchBackground fades between the two backgrounds when the kind of card changes. The pages load
 * and clear their own cards as they are shown and hidden.
 */
#include "game/view/gacha/pickup/GachaPickupView.h"

#include "common/util/ColorUtil.h"
#include "engine/core/Log.h"
#include "game/config/gacha/GachaDefine.h"
#include "game/view/card/CardTileParts.h"

namespace Varek::View::Gacha {

using Card::ShowPart;

namespace {

// FadeoutWeapon in GachaPickupCommonView also takes 0.25 seconds; if only one is changed, art and
// background no longer fade at the same pace.
constexpr double backgroundFadeSeconds = 0.25;

// Weapons and nightmares share one background; only a weapon with a job has the other.
bool IsPlainCard(GachaContext::GachaPickupType type) {
  return type == GachaContext::GachaPickupType::Weapon || type == GachaContext::GachaPickupType::Nightmare;
}

}  // namespace

void GachaPickupView::Init(int pickupCount, int startPickupIndex) {
  SetDetailButton(true);
  InitPickupIndex(pickupCount, GachaDefine::MaxPickupIndex, startPickupIndex);
  InitSwipe();
}

void GachaPickupView::InitLimitBreak(int pickupCount) {
  SetDetailButton(pickupCount > 0);
  InitPickupIndex(pickupCount, GachaDefine::MaxPickupIndex, 0);
  InitSwipe();
}

void GachaPickupView::InitCollection(int pickupCount) {
  SetDetailButton(false);
  // The page of words takes index 0, so three cards make four pages. Without cards it is the only
  // page, and the swipe isn't set up.
  InitPickupIndex(pickupCount + 1, GachaDefine::MaxPickupIndex, 0);
  if (pickupCount > 0) InitSwipe();
}

void GachaPickupView::InitSwipe() {
  boardSwipeSurfaceManager->InitValues(GachaDefine::PickupSurfaceMinSwipeDistance,
                                       GachaDefine::PickupSurfaceMinSwipeSpeed);
}

void GachaPickupView::InitPickupIndex(int pickupCount, int maxPickupIndex, int startPickupIndex) {
  ResetIconView();
  currentPickupIndex = startPickupIndex;
  // No pickups still give index 0, which keeps the count in TurnTo at 1 or more. maxPickupIndex
  // mustn't be negative, as std::clamp needs its bounds in order.
  lastPickupIndex = std::clamp(pickupCount - 1, 0, maxPickupIndex);
  gachaPickupTransitionIconsView->Init(lastPickupIndex, startPickupIndex);
}

int GachaPickupView::TurnTo(int index) {
  const int count = lastPickupIndex + 1;
  // With three pages, 3 becomes 0 and -1 becomes (-1 + 3) % 3 = 2. The result is also stored, so
  // asking for the next index already moves the board.
  return currentPickupIndex = (index + count) % count;
}

void GachaPickupView::SetDetailButton(bool enable) {
  if (!detailButton) return;
  detailButton->SetInteractable(enable);
  detailButton->GetObject().SetActive(enable);
}

void GachaPickupView::SetBoardText(const GachaMstModel& gachaMstModel) {
  constexpr TextKey pickup{50514}, info{50515};
  boardTitleText->SetText(gachaMstModel && gachaMstModel.IsPickupGacha() ? pickup() : info());
}

void GachaPickupView::InitBackground(GachaPickupType pickupType) {
  // The two images work as a pair; a board that lacks either keeps what it has.
  if (!weaponNightmareBackgroundImage || !jobBackgroundImage) return;
  const bool isJob = pickupType == GachaPickupType::SpecialWeapon;
  for (const auto& image : {Ref<Image>(weaponNightmareBackgroundImage), Ref<Image>(jobBackgroundImage)})
    image->SetVisibility(1);  // one of them has faded out when the other came
  ShowPart(weaponNightmareBackgroundImage, IsPlainCard(pickupType));
  ShowPart(jobBackgroundImage, isJob);
  if (!IsPlainCard(pickupType) && !isJob) Log::Warning(GachaDefine::InvalidPickupTypeWarningText, NameOf(pickupType));
}

void GachaPickupView::SwitchBackground(GachaPickupType current, GachaPickupType next) {
  if (!weaponNightmareBackgroundImage || !jobBackgroundImage) return;
  const auto fade = [](const Ref<Image>& from, const Ref<Image>& to) {
    ColorUtil::FadeOut(from, backgroundFadeSeconds);
    ColorUtil::FadeIn(to, backgroundFadeSeconds);
  };
  // Between a weapon and a nightmare neither condition holds, and the shared background stays as
  // it is.
  if (IsPlainCard(current) && next == GachaPickupType::SpecialWeapon)
    fade(weaponNightmareBackgroundImage, jobBackgroundImage);
  if (current == GachaPickupType::SpecialWeapon && IsPlainCard(next))
    fade(jobBackgroundImage, weaponNightmareBackgroundImage);
}

void GachaPickupView::AllViewReset() {
  // Forgotten first, so that a later ShowPage can't bring back a page that belonged to the old
  // content.
  page = {};
  ShowPart(gachaPickupWeaponView, false);
  ShowPart(gachaPickupSpecialWeaponView, false);
  ShowPart(gachaPickupNightmareView, false);
  ShowPart(limitBreakGachaView, false);
  ShowPart(collectionGachaView, false);
}

void GachaPickupView::SetCollectionPickupUI(const GachaModel& gachaModel, int gachaSeriesMstId,
                                            bool isPaidCollectionGacha) {
  SetDetailButton(false);
  if (!collectionGachaView) return;
  // The words are set before the view is activated, since activating it starts their appearance.
  collectionGachaView->SetUI(gachaModel, gachaSeriesMstId, isPaidCollectionGacha);
  collectionGachaView->GetObject().SetActive(true);
}

void GachaPickupView::InitUnsetLimitBreakPickupView(const GachaSeriesModel& series) {
  SetDetailButton(false);
  if (!limitBreakGachaView) return;
  // The record may be empty; the view then falls back to a default one.
  limitBreakGachaView->SetUI(series.limitBreakGachaDataModel);
  limitBreakGachaView->GetObject().SetActive(true);
}

void GachaPickupView::DisableRarityEffect() {
  gachaPickupWeaponView->DisableRarityEffect();
  gachaPickupSpecialWeaponView->DisableRarityEffect();
  gachaPickupNightmareView->DisableRarityEffect();
}

// Only these two pages have figures. They vanish at once here, while FadeoutSpine lets them fade.
void GachaPickupView::DisableSpine() {
  gachaPickupSpecialWeaponView->DisableJobSpine();
  gachaPickupNightmareView->DisableNightmareSpine();
}

void GachaPickupView::FadeoutSpine() {
  // Both can be called whichever page is open: a page whose figure isn't shown returns without
  // doing anything.
  gachaPickupSpecialWeaponView->FadeoutJobSpine();
  gachaPickupNightmareView->FadeoutNightmareSpine();
}

}  // namespace Varek::View::Gacha
