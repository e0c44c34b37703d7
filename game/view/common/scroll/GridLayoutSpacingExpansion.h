/*
 * Widens the gaps of a grid until its cells fill the room inside the padding, separately for each
 * axis that is switched on.
 */
#pragma once
#include "engine/core/scene/Wired.h"
#include "engine/ui/layout/LayoutGroup.h"
#include "game/Varek.h"

namespace Varek::View::Common {

// Spreads the cells of a grid over its whole width or height, once, when it appears.
class GridLayoutSpacingExpansion : public Component {
 protected:
  void OnStart() override {
    const Padding& padding = grid->GetPadding();
    const Vector2 size = GetObject().GetTransform().Size(), cell = grid->CellSize();
    Vector2 spacing = grid->Spacing();
    if (horizontalFit) spacing.x = Spread(size.x - padding.left - padding.right, cell.x, spacing.x);
    if (verticalFit) spacing.y = Spread(size.y - padding.top - padding.bottom, cell.y, spacing.y);
    grid->SetSpacing(spacing);
  }

 private:
  static float Spread(float room, float cell, float spacing) {
    // A row has one gap fewer than cells, so one spacing is added to the room before dividing.
    // Room 350, cell 100 and spacing 10 give 360 / 110 = 3 cells, and then gaps of (350 - 300) / 2
    // = 25.
    const int step = static_cast<int>(cell + spacing), count = step > 0 ? static_cast<int>(room + spacing) / step : 0;
    // A single cell has no gap to widen and would divide by zero, so the spacing stays.
    return count > 1 ? (room - cell * static_cast<float>(count)) / static_cast<float>(count - 1) : spacing;
  }

  WIRED_SELF(GridLayout, grid);
  AUTHORED(bool, horizontalFit, false);
  AUTHORED(bool, verticalFit, false);
};

}  // namespace Varek::View::Common
