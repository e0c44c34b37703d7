#pragma once
#include "engine/ui/control/ListView.h"
#include "game/Varek.h"

namespace Varek::Util {

// A list of messages, which grows at its end while the player reads.
class AdditionalEnhancedScroller : public ListView {
 public:
  // A message has been added: what is seen stays where it is.
  void RefreshAfterAdd() { Resize(); }
  // The last one that is seen.
  int MaxActiveCellIndex() const { return VisibleCells().empty() ? 0 : VisibleCells().back().index; }
  std::vector<Cell> SafeActiveCellViewList() const { return VisibleCells(); }
};

}  // namespace Varek::Util
