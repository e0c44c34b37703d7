#pragma once
#include "engine/core/scene/Wired.h"
#include "engine/motion/Animator.h"
#include "game/Varek.h"

namespace Varek::View::Bookie {

// The board on which the first screen of each kind of bets stands. It comes down when all is known, and goes up before
// the player leaves. Derive the view from it, with "like": "BookieBoard" in its scene data.
class BookieBoard : public Component {
 public:
  static constexpr const char *IsBookieTopBoardDown = "BookieTopBoardDown", *IsBookieTopBoardUp = "BookieTopBoardUp";

  void Lower() { Move(true); }
  void Raise() { Move(false); }

 private:
  void Move(bool isDown) {
    bookieLightArea->SetActive(isDown);
    animator->SetBool(IsBookieTopBoardDown, isDown);
    animator->SetBool(IsBookieTopBoardUp, !isDown);
  }

  WIRED_SELF(Animator, animator);
  WIRED(SceneObject, bookieLightArea);  // lit as long as the board is down
};

}  // namespace Varek::View::Bookie

namespace Varek {
using View::Bookie::BookieBoard;
}  // namespace Varek
