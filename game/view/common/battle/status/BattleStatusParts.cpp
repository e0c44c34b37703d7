/*
 * Small parts that both kinds of battle panel share: an HP bar with a trail, buff icons, a name
 * decoration, target markers, a timed hold and an index check. The panels push values in, and the
 * bar and the buff halves then animate themselves in OnUpdate. A buff level goes from
 * StatusBuffIcons to one icon and on to its up or down half, whose arrow stays off until
 * Synchronize is called. The decoration loads its sprite in a routine, so a later request can
 * overtake an earlier one.
 */
#include "game/view/common/battle/status/BattleStatusParts.h"

#include <limits>

#include "engine/core/Time.h"
#include "game/config/battle/BattleConfig.h"
#include "game/event_handler/common/CurrentScreen.h"
#include "game/manager/asset_bundle/VarekAssetLoader.h"

namespace Varek::View::Common {

namespace {
constexpr double TrailRest = 0.35;
constexpr float TrailSpeed = 0.9f;  // gauges a second

constexpr float appearTime = 0.25f, dissapearStartTime = 2.5f, dissapearEndTime = 2.75f, resetTime = 3;
constexpr float startPos = -8, endPos = 4;

constexpr Vector2 DecorationShift{10, 10};
}  // namespace

// The old value is compared before the bar is written, as Value() reads the bar itself. Each
// further drop starts the rest anew; a rise leaves it alone.
void BattleHpGauge::SetValue(float value) {
  if (value < Value()) trailRestsUntil = Time::Now() + TrailRest;
  bar->SetFillAmount(std::clamp(value, 0.0f, 1.0f));
}

void BattleHpGauge::Reset(float value) {
  SetValue(value);
  trail->SetFillAmount(Value());
}

void BattleHpGauge::HideFill() {
  bar->SetAlpha(0);
  trail->SetAlpha(0);
}

void BattleHpGauge::OnUpdate() {
  // When the bar has risen above the trail, the max below lifts the trail to it in one step. After
  // a drop from 0.8 to 0.5 the trail rests for 0.35 seconds and then needs about a third of a
  // second.
  if (trail->FillAmount() == Value() || Time::Now() < trailRestsUntil) return;
  trail->SetFillAmount(std::max(Value(), trail->FillAmount() - TrailSpeed * static_cast<float>(Time::Delta())));
}

void StatusBuffUiIconView::Activate(bool isActive) {
  arrowImageRectTrans->GetObject().SetActive(isActive);
  statusValueText->GetObject().SetActive(isActive);
  GetObject().SetActive(isActive);
}

void StatusBuffUiIconView::OnUpdate() {
  const float time = Config::Battle::BattleConfig::StatusAnimationNowTime;
  const float risen = std::min(time / appearTime, 1.0f);
  // At time 0.125 half of the rise is done, so the offset is -2; from 0.25 to 3 it stays at 4. The
  // jump back to -8 isn't seen, because alpha has been 0 since 2.75.
  const float offset = time < resetTime ? std::lerp(startPos, endPos, risen) : startPos;
  auto& arrow = arrowImageRectTrans->GetObject().GetTransform();
  arrow.SetAnchoredPosition({arrow.AnchoredPosition().x, isBuff ? offset : -offset});
  // The upper bound is the fade in and the value is the fade out, so the smaller of the two wins.
  // At 2.65 this gives 0.4.
  canvasGroup->SetAlpha(std::clamp((dissapearEndTime - time) / (dissapearEndTime - dissapearStartTime), 0.0f, risen));
}

void StatusBuffUiIconSetup::SetStatusIcon(int value) {
  const int before = std::exchange(statusValue, value);
  // Zero falls to the debuff half, which does no harm as that half isn't switched on for it. Going
  // from 2 to -1 writes 1 on the debuff, hides the buff and shows the debuff.
  const auto& half = value > 0 ? buff : debuff;
  // The smallest number has no positive one.
  half->SetStatusValueText(std::abs(std::max(value, -std::numeric_limits<int>::max())));
  if (before < 0 && value >= 0) debuff->Activate(false);
  if (before > 0 && value <= 0) buff->Activate(false);
  if (value != 0) half->GetObject().SetActive(true);
}

void StatusBuffUiIconSetup::ResetStatusValue() {
  statusValue = 0;
  buff->Activate(false);
  debuff->Activate(false);
}

void StatusBuffUiIconSetup::UpdateSynchronizedAnimation() {
  if (statusValue != 0) (statusValue > 0 ? buff : debuff)->Activate(true);
}

void StatusBuffIcons::Show(const Levels& levels) {
  for (size_t i = 0; i < levels.size(); i++) {
    iconList[i]->GetObject().SetActive(levels[i] != 0);
    if (levels[i] != 0)
      iconList[i]->SetStatusIcon(levels[i]);
    else
      iconList[i]->ResetStatusValue();
  }
}

void StatusBuffIcons::Synchronize() {
  for (const auto& icon : iconList) icon->UpdateSynchronizedAnimation();
}

void BattleDecorationIconView::Show(int battleDecorationIcon, Ref<Text> nameText) {
  // Set before the early return, so that a load still under way for an earlier icon finds another
  // number and gives up.
  wanted = battleDecorationIcon;
  if (wanted < 1) return GetObject().SetActive(false);
  CurrentScreen::Run(Load(this, wanted, nameText));
}

Routine BattleDecorationIconView::Load(Ref<BattleDecorationIconView> self, int id, Ref<Text> nameText) {
  const auto sprite = co_await VarekAssetLoader::LoadSpriteFromAssetBundle(
      fmt::format("battle_decoration_icon/{:03}", id), fmt::format("BattleDecorationIcon{:03}", id));
  // The view may be gone or may want another icon after the wait.
  if (!sprite || !self || self->wanted != id) co_return;
  self->image->SetSprite(sprite);
  self->image->SetNativeSize();
  const auto& name = nameText->GetObject().GetTransform();
  // A text wider than its box counts as the box: 300 in a box of 200 gives 100, while 120 gives
  // 60.
  const Vector2 nameEnd{std::min(nameText->PreferredWidth(), name.Size().x) / 2, 0};
  self->GetObject().GetTransform().SetLocalPosition(name.LocalPosition() + nameEnd + DecorationShift);
  self->GetObject().SetActive(true);
}

void BattleCommonTargetMarkerList::SetCount(int count) {
  // Both lists count from their own start; a count beyond a list's length lights the whole list.
  for (int i = 0; const auto& marker : targetMarkerListItems) marker->GetObject().SetActive(i++ < count);
  for (int i = 0; const auto& marker : targetMarkerListSprites) marker->GetObject().SetActive(i++ < count);
}

void BattleCommonTargetMarkerList::SetIcon(const SpritePtr& sprite) {
  for (const auto& marker : targetMarkerListItems) marker->SetSprite(sprite);
}

void HpHold::Lock() { heldUntil = Time::Now() + Longest; }

bool HpHold::IsHeld() const { return Time::Now() < heldUntil; }

bool IsInList(int index, size_t count, std::string_view what) {
  // The sign is tested first, since a negative index would become a huge size_t.
  const bool isIn = index >= 0 && static_cast<size_t>(index) < count;
  if (!isIn) Log::Warning("There is no picture for {} {}", what, index);
  return isIn;
}

}  // namespace Varek::View::Common
