/*
 * Lists past battles with the same rows as the lobby. SetData just stores the records; SetUI draws
 * them, so call it afterwards. With no records, a text takes the place of the rows.
 */
#pragma once
#include "engine/ui/control/ScrollView.h"
#include "game/data/gvg_out_battle/GvgResultRecords.h"
#include "game/view/common/Copies.h"
#include "game/view/gvg_out_battle/GvgScheduleList.h"

namespace Varek::View::GvgOutBattle {

// The guild's past battles, as many as the server tells of.
class GvgResultSelectView : public Component {
 public:
  void SetData(std::vector<Data::GvgOutBattle::GvgResultListRecord> value) { history = std::move(value); }
  void SetUI() {
    noneLogText->GetObject().SetActive(history.empty());
    // The rows of an earlier call go first, so SetUI can be repeated without doubling them.
    DestroyCopies(gvgScheduleList);
    for (const auto& past : history) {
      const auto row = gvgScheduleList.emplace_back(AddCopy(gvgScheduleListPrefab, list->Content().Get()));
      // The empty time stands for no next battle. The size is read after the row was added, so
      // numbering starts at 1.
      row->SetData(past.gvgSchedule, past.gvgUltimateArtInfoList ? &*past.gvgUltimateArtInfoList : nullptr, {},
                   static_cast<int>(gvgScheduleList.size()));
      row->SetUI();
    }
  }

 private:
  WIRED(ScrollView, list);
  WIRED_TEMPLATE(GvgScheduleList, gvgScheduleListPrefab);
  WIRED(Text, noneLogText);
  std::vector<Data::GvgOutBattle::GvgResultListRecord> history;
  std::vector<Ref<GvgScheduleList>> gvgScheduleList;
};

}  // namespace Varek::View::GvgOutBattle

namespace Varek {
using View::GvgOutBattle::GvgResultSelectView;
}
