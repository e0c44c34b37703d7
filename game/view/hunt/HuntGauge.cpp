/*
 * Makes, fills and removes the balls of the hunt gauge. Create sends one ball from the hunter to
 * each place, Fill lights them by points, and Vanish or Clear ends them. All share the list balls,
 * which is empty before Create, so Fill does nothing then.
 */
#include "game/view/hunt/HuntGauge.h"

#include "engine/motion/Tween.h"
#include "game/config/clean/CleanDefine.h"
#include "game/view/common/Copies.h"

namespace Varek::View::Hunt {

static constexpr float flightTime = 0.5f;

void HuntGauge::HangFor(int characterMstId) {
  const auto& places = Config::Clean::CleanDefine::gaugeBallPosDic();
  const auto own = places.find(characterMstId);
  const Vector3 usual = GetObject().Parent()->GetTransform().LocalStagePosition();
  // The place in the table is measured like the parent's own, so the parent's is taken off: for a
  // table x of 30 and a parent at 10, the gauge sits at 20 within it. Hunters without an entry get
  // no offset.
  GetObject().GetTransform().SetLocalStagePosition(own == places.end() ? Vector3() : own->second - usual);
}

Routine HuntGauge::Create(Vector3 centreOfHunter) {
  constexpr float firstDelay = 1, delayBetween = 0.1f, firstScale = 0.1f;
  Clear();
  Tween last;
  for (const auto& place : gaugeBall) {
    // The list grows by one each round, so five balls start after 1.0 to 1.4 seconds and the last
    // lands at 1.9.
    const float delay = firstDelay + delayBetween * static_cast<float>(balls.size());
    const Ref<Ball> ball = AddCopy(gaugeBallPrefab, place.Get());
    SceneObject& object = ball->GetObject();
    object.SetName("GaugeBall");
    ball->GaugeFill()->SetActive(false);
    object.GetTransform().SetScale({firstScale, firstScale});
    object.GetTransform().SetStagePosition(centreOfHunter);
    Tween::Scale(object, 1, flightTime).SetDelay(delay);
    last = Tween::Move(object, {}, flightTime).SetDelay(delay);  // the hunt itself may still move
    balls.push_back(ball);
  }
  co_await last;
}

void HuntGauge::Fill(int points) {
  // Whole balls count: 45 points fill two, 19 none.
  const int filled = points / pointsPerBall;
  for (int i = 0; i < static_cast<int>(balls.size()); i++)
    if (balls[i]) balls[i]->GaugeFill()->SetActive(i < filled);
}

void HuntGauge::Vanish() {
  // The list is emptied first, so a later Fill or Clear doesn't touch balls that are still
  // shrinking.
  for (const auto& ball : std::exchange(balls, {})) {
    if (!ball) continue;
    const Ref<SceneObject> object = &ball->GetObject();
    Tween::Move(*object, {}, flightTime);
    Tween::Scale(*object, 0, flightTime).OnComplete([object] { object->Destroy(); });
  }
}

void HuntGauge::Clear() {
  for (const auto& ball : std::exchange(balls, {}))
    if (ball) ball->GetObject().Destroy();
}

}  // namespace Varek::View::Hunt
