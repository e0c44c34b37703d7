#pragma once
#include <span>

#include "engine/core/scene/Wired.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/control/ListView.h"
#include "game/Varek.h"

namespace Varek::View::Card {

// Tiles in scrolling rows of five, of which only those in sight exist. A grid has a template for its rows, says how
// many tiles there are, and fills a row when asked:
//
//   Ref<SceneObject> CellAt(ListView& list, int index) override {
//     const auto row = list.TakeCell(rowTemplate);
//     row->Show(RowOf(entries, index));
//     return &row->GetObject();
//   }
class TileGrid : public Component, public IListSource {
 public:
  static constexpr int cardPartNumPerCell = 5;
  static constexpr float defaultCellHeight = 165;

  // The entries of one row.
  template <class Entry>
  static std::span<const Entry> RowOf(const std::vector<Entry>& entries, int row) {
    const size_t first = std::min(static_cast<size_t>(row) * cardPartNumPerCell, entries.size());
    return std::span(entries).subspan(first, std::min<size_t>(cardPartNumPerCell, entries.size() - first));
  }

  // Runs what gives the grid its entries anew, and scrolls back to where the player was.
  void KeepingPlace(const auto& rebuild) {
    const float place = scroller->Offset();
    rebuild();
    scroller->SetOffset(place);
    scroller->Refresh();
  }

  bool InitComplete() const { return isBuilt; }
  void SetScrollContainerEnable(bool enable) { canvasGroup->SetAlpha(enable ? 1 : 0); }

  int CellCount(ListView&) override { return (maxNum + cardPartNumPerCell - 1) / cardPartNumPerCell; }
  float CellSize(ListView&, int) override { return cellViewSize > 0 ? cellViewSize.Get() : defaultCellHeight; }

  WIRED(ListView, scroller);  // Refresh() fills the rows anew, and keeps the place

 protected:
  // Builds the rows, and shows the first.
  void ShowTiles(size_t count) {
    maxNum = static_cast<int>(count);
    scroller->SetSource(this);
    isBuilt = true;
  }

 private:
  WIRED_SELF(CanvasGroup, canvasGroup);
  AUTHORED(float, cellViewSize, 0.0f);

  int maxNum = 0;
  bool isBuilt = false;
};

}  // namespace Varek::View::Card

namespace Varek {
using View::Card::TileGrid;
}
