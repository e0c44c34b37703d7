#pragma once
#include "engine/ui/ScrollView.h"
#include "game/view/common/Copies.h"

namespace Varek::Model::Guild {
class GuildModel;
}

namespace Varek::View::GuildTitle {

// A list of titles with a text for when there are none. The three lists differ only in their rows.
class TitleListParts : public Component {
 public:
  // The guild's members, of as many as it may have.
  void SetTitleNum(const Model::Guild::GuildModel& guildModel);

 protected:
  // Rows take the place of those before them.
  template <class Row, class Titles, class Fill>
  void Show(const Ref<Row>& original, const Titles& titles, Fill fill) {
    ClearList();
    nothingText->GetObject().SetActive(titles.empty());
    for (const auto& title : titles) {
      const auto row = AddCopy(original, viewList->Content().Get());
      rows.push_back(&row->GetObject());
      fill(*row, title);
    }
  }
  void ClearList() {
    for (const auto& row : std::exchange(rows, {}))
      if (row) row->DestroyNow();
  }

 private:
  WIRED(ScrollView, viewList);
  WIRED(Text, countText);
  WIRED(Text, nothingText);
  std::vector<Ref<SceneObject>> rows;
};

}  // namespace Varek::View::GuildTitle
