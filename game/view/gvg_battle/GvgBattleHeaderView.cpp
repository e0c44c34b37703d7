/*
 * Moves the header in from above and shows the time left and how the points are shared. Init has
 * to run first, and once, since it stores the resting height that SlideIn returns to. The gauge
 * and its needle both follow the enemy's share of the points, by tweens that a later UpdateGauge
 * replaces.
 */
#include "game/view/gvg_battle/GvgBattleHeaderView.h"

#include "engine/motion/Tween.h"
#include "game/view/common_canvas/CanvasScalerExtension.h"

namespace Varek::View::GvgBattle {

namespace {
constexpr float hiddenAbove = 320, slideTime = 1;
constexpr float gaugeTime = 0.3f, needleRange = 90;  // degrees
}  // namespace

std::string MinutesAndSeconds(TimeSpan left) {
  left = std::max(left, TimeSpan());
  return fmt::format("{}:{:02}", left.Minutes(), left.Seconds());
}

void GvgBattleHeaderView::Init() {
  Transform& place = GetObject().GetTransform();
  restingY = place.AnchoredPosition().y;
  place.SetAnchoredPosition({0, restingY + hiddenAbove + CommonCanvas::CanvasScalerExtension::TopStrip});
  enemyGaugeImage->SetFillAmount(0.5f);
}

void GvgBattleHeaderView::SlideIn() { Tween::MoveY(this, restingY, slideTime).SetEase(Ease::InQuad); }

void GvgBattleHeaderView::ShowTime(TimeSpan left) {
  limitTime->SetText(MinutesAndSeconds(left));
  if (left > TimeSpan() && left.TotalSeconds() <= alertStartTime) battleTimerAlert->GetObject().SetActive(true);
}

void GvgBattleHeaderView::UpdateGauge(int ownGuildPoint, int enemyGuildPoint) {
  if (ownGuildPoint == 0 && enemyGuildPoint == 0) {
    Tween::Kill(enemyGaugeImage);
    return enemyGaugeImage->SetFillAmount(0.5f);
  }
  // The cast comes before the sum, so that two large scores can't overflow an int. With 300 own
  // and 100 enemy points, share is 0.25 and the needle turns to 22.5 degrees. The floor of 1 keeps
  // a total of zero out of the division.
  const double total = static_cast<double>(ownGuildPoint) + enemyGuildPoint;
  const float share = std::clamp(static_cast<float>(enemyGuildPoint / std::max(total, 1.0)), 0.0f, 1.0f);
  const float turn = share * needleRange;
  const bool isThere =
      enemyGaugeImage->FillAmount() == share && gaugeBar->GetObject().GetTransform().Rotation() == turn;
  // A running tween may just be passing these values on its way elsewhere, so the gauge counts as
  // settled only when none runs.
  if (isThere && !Tween::IsTweening(enemyGaugeImage)) return;
  Tween::Kill(enemyGaugeImage);
  Tween::Kill(gaugeBar);
  Tween::Property(enemyGaugeImage, &Image::FillAmount, &Image::SetFillAmount, share, gaugeTime).SetEase(Ease::InCubic);
  Tween::Rotate(gaugeBar, turn, gaugeTime).SetEase(Ease::InCubic);
}

void GvgBattleHeaderView::ShowCombos(bool isShown) {
  for (GvgBattleGuildInfoView* guild : {ownGuildInfo.Get(), enemyGuildInfo.Get()})
    guild->guildComboCheck->GetObject().SetActive(isShown);
}

}  // namespace Varek::View::GvgBattle
