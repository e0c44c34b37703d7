#pragma once
#include "game/view/background/FoldingBackground.h"

namespace Varek::View::Background {

// The ordinary scenery of guild battles.
class BackgroundNormal : public FoldingBackground {
 private:
  bool HasWindToShip() const override;
};

}  // namespace Varek::View::Background
