#pragma once
#include "game/event_handler/gacha/IGachaEventHandler.h"
#include "game/view/gacha/animation/GachaBalloonView.h"

namespace Varek::View::Gacha {

// A balloon beside the machine that recycles: the upper one leans to who speaks, the lower one turns round.
class RecycleGachaBalloonView : public GachaBalloonView {
 public:
  void SetPosition(BalloonPosition balPos) override;
  void SetRotation(float degrees);  // the text stays upright

 private:
  static constexpr float recycleUpperLeftTurn = -45, recycleUpperRightTurn = 45;

  AUTHORED(Vector2, upperBallonnPosition, 10, 440);
  AUTHORED(Vector2, downBalloonPosition, 0, 0);
  AUTHORED(Vector2, downBalloonTextPosition, 0, -15);
  AUTHORED(Vector2, downBalloonTextReversePosition, -5, -15);
};

}  // namespace Varek::View::Gacha

namespace Varek {
using View::Gacha::RecycleGachaBalloonView;
}  // namespace Varek
