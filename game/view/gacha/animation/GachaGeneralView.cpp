/*
 * Fits a draw's presentation to tall screens, and keeps the top page, the return buttons and the
 * transition view in step when pages change. The stage leaves its parent at creation, so from then
 * on this view has to switch and destroy it by hand. extraHeight holds the factor already applied,
 * and each update applies just the change since. The page methods need a view from
 * SetGachaTransitionView first. The bonus pop-ups are created on display and let go on close.
 */
#include "game/view/gacha/animation/GachaGeneralView.h"

#include <numbers>

#include "game/util/ViewUtil.h"
#include "game/view/card/CardTileParts.h"

namespace Varek::View::Gacha {

namespace {

// What a tall screen is taller than the one for which presentations are made.
float ExtraHeight() {
  constexpr float usualWidth = 9, usualHeight = 16;
  if (!Util::ViewUtil::IsIphoneX()) return 1;
  // A screen of 1000 by 2000 gives 2 * 9 / 16 = 1.125. A result of 1 means no correction.
  return Screen::Size().y / Screen::Size().x * usualWidth / usualHeight;
}

// Scales the distance on all three axes, so the object is still seen in the same direction. With
// the camera at z -10, the object at 0 and a factor of 1.2, it lands at z 2. A later factor of 1 /
// 1.2 brings it back.
void MoveAway(SceneObject& object, const Vector3& camera, float factor) {
  Transform& place = object.GetTransform();
  const Vector3 at = place.StagePosition();
  place.SetStagePosition({camera.x + (at.x - camera.x) * factor, camera.y + (at.y - camera.y) * factor,
                          camera.z + (at.z - camera.z) * factor});
}

void Widen(Camera& camera, float factor) {
  constexpr float halfInRadians = std::numbers::pi_v<float> / 360;
  // The field of view is a full angle in degrees, and pi / 360 turns it into half the angle in
  // radians. The visible height grows with the tangent, not with the angle: 60 degrees widened by
  // 1.2 become about 69.4, not 72.
  const float halfHeight = std::tan(camera.FieldOfView() * halfInRadians) * factor;
  camera.SetFieldOfView(std::atan(halfHeight) / halfInRadians);
}

}  // namespace

// A canvas is scaled and moved to fit the screen, which the stage is not.
void GachaGeneralView::OnCreate() { stage->GetObject().SetParent(nullptr, false); }

void GachaGeneralView::OnStart() {
  // Stored before the first update, which would otherwise see a change from 1 and move the results
  // again.
  extraHeight = ExtraHeight();
  MoveResultsAway(extraHeight);
  SetCameraFieldOfView(CutinSpriteCamera());
}

// A window can get another shape in the middle of a draw.
void GachaGeneralView::OnUpdate() {
  // Going from 1.125 to 1.35 gives a change of 1.2, and an unchanged screen gives exactly 1.
  const float now = ExtraHeight(), change = now / std::exchange(extraHeight, now);
  if (change == 1) return;
  MoveResultsAway(change);
  // The two front cameras keep their view, because the results are moved away from frontCamera
  // instead. Doing both would apply the change twice.
  for (const auto& camera : stage->GetObject().GetComponentsInChildren<Camera>(true))
    if (camera != stage->frontCamera && camera != stage->upperFrontCamera) Widen(*camera, change);
}

void GachaGeneralView::MoveResultsAway(float factor) {
  const Vector3 camera = stage->frontCamera->GetObject().GetTransform().StagePosition();
  MoveAway(GachaAnimationResultParent(), camera, factor);
  if (const auto recycling = RecycleGachaAnimationResultParent()) MoveAway(*recycling, camera, factor);
}

// The stage may be gone before this view is, so both methods ask for it first.
void GachaGeneralView::OnDisable() {
  if (stage) stage->GetObject().SetActive(false);
}
void GachaGeneralView::OnDestroy() {
  if (stage) stage->GetObject().Destroy();
}

// Applies the whole factor, not a change, so it is meant for a camera that still has its authored
// view. On a tall screen a second call would widen it again.
void GachaGeneralView::SetCameraFieldOfView(const Ref<Camera>& camera) {
  if (camera) Widen(*camera, ExtraHeight());
}

void GachaGeneralView::SetRecycleGachaCamera(bool enable) {
  stage->frontCamera->GetObject().SetActive(enable);
  stage->upperFrontCamera->GetObject().SetActive(enable);
}

void GachaGeneralView::SetGachaTransitionView(const Ref<Gacha::GachaTransitionView>& value) {
  gachaTransitionView = value;
  if (!value) return;
  value->GetObject().SetParent(&GetObject(), false);
  // Comes after SetParent, since the place among siblings counts within the new parent.
  value->GetObject().SetAsFirstSibling();
}

// ReturnToStepupBanner clears the flag that is set here. The top list's scrolling stays off even
// then, until ReturnToTopBanner switches it on.
void GachaGeneralView::OnGachaBannerClick(const Ref<GachaBannerView>& banner) {
  const auto top = gachaTransitionView->GachaTopPageView();
  top->EnableTopBannerScrollView(false);
  gachaPageSubjectView->GachaStepupReturnButton()->SetReturnToStepupBanner(true);
  top->PrepareTransitionStepupPickup(banner);
}

void GachaGeneralView::PrepareBannerToStepupTransition(const Ref<GachaBannerView>& banner) {
  gachaPageSubjectView->SetGroupAndType(*banner);
  gachaTransitionView->GachaTopPageView()->PrepareTransitionTopPickup(banner);
}
void GachaGeneralView::PrepareBannerToStepupPickupTransition(const Ref<GachaBannerView>& banner) {
  gachaTransitionView->GachaTopPageView()->PrepareTransitionTopPickup(banner);
}

void GachaGeneralView::ReturnToStepupBanner() {
  gachaTransitionView->GachaTopPageView()->EnableTopBannerScrollView(false);
  gachaPageSubjectView->GachaStepupReturnButton()->SetReturnToStepupBanner(false);
  gachaPageSubjectView->SetAllReturnButtons(false);
  gachaTransitionView->OnGachaPickupToStepupReturnButtonClick();
}
void GachaGeneralView::ReturnToTopBanner() {
  gachaTransitionView->GachaTopPageView()->EnableTopBannerScrollView(true);
  gachaPageSubjectView->SetAllReturnButtons(false);
  gachaTransitionView->OnGachaStepupReturnButtonClick();
}
void GachaGeneralView::OnGachaPickupReturnButtonClick() {
  gachaTransitionView->OnGachaPickupReturnButtonClick();
  gachaPageSubjectView->SetAllReturnButtons(false);
}

void GachaGeneralView::InitPickup(const SeriesPtr& series, const ModelPtr& gachaModel, const MastersPtr& container) {
  gachaTransitionView->Initialize(series, gachaModel, container, false);
}
void GachaGeneralView::InitStepup() {
  const auto list = gachaTransitionView->GachaTopPageView()->GachaStepupBannerScrollView();
  list->CreateBannerList();
  list->OrganizeBannerList();
  gachaTransitionView->InitializeStepup();
}
void GachaGeneralView::PrepareStepupToPickupTransition(const SeriesPtr& series, const ModelPtr& gachaModel,
                                                       const MastersPtr& container) {
  gachaPageSubjectView->SetAllReturnButtons(false);
  gachaTransitionView->InitializeStepupPickup(series, gachaModel, container);
}
void GachaGeneralView::PickupToResult() {
  gachaTransitionView->SetAnimator(GachaContext::GachaTransitionState::PickupToResult);
}

void GachaGeneralView::DisplayLapBonusPopup(const std::string& lapBonusText, const SpritePtr& sprite,
                                            SceneObject& parent, Callback<> callback, const Ref<Camera>& camera) {
  if (camera) camera->SetEnabled(true);
  gachaStepupLapBonusResultEffectView =
      Instantiate<Gacha::GachaStepupLapBonusResultEffectView>(gachaStepupLapBonusResultEffectViewPrefab, &parent);
  gachaStepupLapBonusResultEffectView->Initialize(lapBonusText, sprite, std::move(callback));
  gachaStepupLapBonusResultEffectView->OnSetNewOpenEffect();
}

void GachaGeneralView::CloseLapBonusPopup(Callback<> callback) {
  // Let go before the close effect starts, so IsBonusShown stops counting it at once. The callback
  // runs right after that call, even if no pop-up was shown.
  if (const auto shown = std::exchange(gachaStepupLapBonusResultEffectView, {})) shown->OnSetNewCloseEffect();
  if (callback) callback();
}

void GachaGeneralView::SetStepupGachaBonusResultJobReleaseView(const Ptr<CharacterModel>& characterModel,
                                                               SceneObject& popupParts) {
  resultJobReleaseView = Instantiate<Common::ResultJobReleaseView>(resultJobReleaseViewPrefab, &popupParts);
  resultJobReleaseView->SetUI({}, characterModel);
  resultJobReleaseView->SetBackgroundImageScaleForStepupGachaBonus();
  resultJobReleaseView->GetObject().SetActive(true);
}

void GachaGeneralView::CloseStepupGachaBonusResultJobReleaseView() {
  if (!resultJobReleaseView) return;
  resultJobReleaseView->GetObject().SetActive(false);
  // The reference is emptied along with the destruction, so a second close returns early.
  std::exchange(resultJobReleaseView, {})->GetObject().Destroy();
}

bool GachaGeneralView::IsStepupGachaBonusResultJobReleaseViewDisplay() const {
  return Card::IsPartShown(resultJobReleaseView);
}

}  // namespace Varek::View::Gacha
