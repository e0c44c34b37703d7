#pragma once
#include "engine/ui/Text.h"
#include "engine/ui/control/ScrollView.h"
#include "game/view/common/Copies.h"

namespace Varek::View::Common {

// A list of a few dozen rows with a text for when there are none. Its heirs differ in their rows and their count.
class RowListParts : public Component {
 protected:
  // Rows take the place of those before them.
  template <class Row, class Entries, class Fill>
  void Show(const Ref<Row>& original, const Entries& entries, Fill fill) {
    ClearList();
    nothingText->GetObject().SetActive(entries.empty());
    for (const auto& entry : entries) {
      const auto row = AddCopy(original, viewList->Content().Get());
      rows.push_back(&row->GetObject());
      fill(*row, entry);
    }
  }
  void ClearList() {
    for (const auto& row : std::exchange(rows, {}))
      if (row) row->DestroyNow();
  }

  WIRED(ScrollView, viewList);
  WIRED(Text, countText);
  WIRED(Text, nothingText);

 private:
  std::vector<Ref<SceneObject>> rows;
};

}  // namespace Varek::View::Common
