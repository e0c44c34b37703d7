#pragma once
#include "engine/ui/Text.h"
#include "engine/ui/control/ScrollView.h"
#include "game/view/common/Copies.h"

namespace Varek::View::Common {

// A list of a few dozen rows with a text for when there are none. Its heirs differ in their rows and their count.
class RowListParts : public Component {
 protected:
  // Rows that are there already are filled anew.
  template <class Row, class Entries, class Fill>
  void Show(const Ref<Row>& original, const Entries& entries, Fill fill) {
    nothingText->GetObject().SetActive(entries.empty());
    for (; rows.size() > entries.size(); rows.pop_back()) rows.back()->DestroyNow();
    while (rows.size() < entries.size()) rows.push_back(&AddCopy(original, viewList->Content().Get())->GetObject());
    for (size_t i = 0; i < rows.size(); i++) fill(*rows[i]->GetComponent<Row>(), entries[i]);
  }

  WIRED(ScrollView, viewList);
  WIRED(Text, countText);
  WIRED(Text, nothingText);

 private:
  std::vector<Ref<SceneObject>> rows;
};

}  // namespace Varek::View::Common
