#pragma once
#include "engine/core/Routine.h"
#include "game/view/gvg_battle/sp/GvgBattleRecoverySPGaugeBallView.h"

namespace Varek::View::Hunt {

// The balls beside the hunter that fill with each enemy. When the gauge is full they fly back into the hunter.
//
//   co_await gauge->Create(character->CenterPos()->GetTransform().StagePosition());
//   gauge->Fill(points);
class HuntGauge : public Component {
 public:
  static constexpr int pointsPerBall = 20;

  // Beside some jobs it hangs elsewhere than usual.
  void HangFor(int characterMstId);
  // They come out of the hunter one after the other; it ends when all have arrived. Former ones go.
  Routine Create(Vector3 centreOfHunter);
  void Fill(int points);
  void Vanish();
  void Clear();

 private:
  using Ball = GvgBattle::GvgBattleRecoverySPGaugeBallView;

  WIRED_LIST(SceneObject, gaugeBall, 5);  // their places
  WIRED_TEMPLATE(Ball, gaugeBallPrefab);
  std::vector<Ref<Ball>> balls;
};

}  // namespace Varek::View::Hunt
