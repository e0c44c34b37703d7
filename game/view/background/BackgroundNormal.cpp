/*
 * Takes all its folding from the base and decides only whether wind accompanies the way to the
 * enemy's ship.
 */
#include "game/view/background/BackgroundNormal.h"

#include "game/global/ContentsBlocker.h"

namespace Varek::View::Background {

PREFAB("Prefab/Varek/Background/BackgroundNormal", BackgroundNormal);

bool BackgroundNormal::HasWindToShip() const {
  return ContentsBlocker::Instance().IsContentAvailable(ContentsBlocker::ContentsBlockColosseumV2);
}

}  // namespace Varek::View::Background
