/*
 * Slides the mark of a guild's god in and out and writes its remaining time. OnCreate has to come
 * first, since both slides aim at places measured from the x it records.
 */
#include "game/view/gvg_battle/sp/GvgBattleSpModeView.h"

namespace Varek::View::GvgBattle {

namespace {
constexpr float slideTime = 0.5f, slideOutDelay = 0.1f;
}

void GvgBattleUltimateBuffIcon::OnCreate() {
  // The authored x is the shown place: at 100, a hidingWay of -150 makes the icon wait at -50.
  shownX = GetObject().GetTransform().AnchoredPosition().x;
  GetObject().GetTransform().SetAnchoredPosition({shownX + hidingWay, GetObject().GetTransform().AnchoredPosition().y});
  GetObject().SetActive(false);
}

void GvgBattleUltimateBuffIcon::ShowGod(int ultimateArtMethodMstId, const SpritePtr& face) {
  button->SetId(ultimateArtMethodMstId);
  button->SetSprite(face);
  if (face) buffIconFace->SetSprite(face);
}

void GvgBattleUltimateBuffIcon::SlideIn() {
  // Otherwise a pending SlideOut could still switch the icon off.
  slide.Kill();
  GetObject().SetActive(true);
  slide = Tween::MoveX(this, shownX, slideTime);
}

void GvgBattleUltimateBuffIcon::SlideOut() {
  if (!GetObject().IsActiveSelf()) return;
  slide.Kill();
  slide = Tween::MoveX(this, shownX + hidingWay, slideTime).SetDelay(slideOutDelay).OnComplete([this] {
    GetObject().SetActive(false);
  });
}

void GvgBattleUltimateBuffIcon::ShowTime(TimeSpan left) {
  left = std::max(left, TimeSpan());
  timerText->SetText(fmt::format("{:02}:{:02}", left.Minutes(), left.Seconds()));
}

}  // namespace Varek::View::GvgBattle
