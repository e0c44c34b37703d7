/*
 * Lays out a list of stamp models as rows of a scrolling grid. InitializeSetData stores the models
 * before it announces their number, because CellAt cuts each row out of the stored list when the
 * grid asks for it.
 */
#pragma once
#include "game/view/card/TileGrid.h"
#include "game/view/chat_stamp_setting/ChatStampPartsView.h"

namespace Varek::View::ChatStampSetting {

class ChatStampPartsListView : public Component {
 public:
  void SetCardList(std::span<const ChatStampModel> chatStampModelList);  // parts beyond these are hidden
  const std::vector<Ref<ChatStampPartsView>>& GetStampPartsViewList() const { return stampPartsViewList; }

 private:
  WIRED_LIST(ChatStampPartsView, stampParts, 5);
  // Refilled by each SetCardList, in the order of the models, so a caller should not hold on to
  // the list's contents across that call.
  std::vector<Ref<ChatStampPartsView>> stampPartsViewList;  // that have a stamp
};

// All stamps of the game, in scrolling rows of five.
class ChatStampPartsListScrollView : public TileGrid {
 public:
  void InitializeSetData(std::vector<ChatStampModel> value) {
    chatStampModelList = std::move(value);
    ShowTiles(chatStampModelList.size());
  }
  // Goes the same way as new data, so the grid is told of 0 tiles as well.
  void ClearStampList() { InitializeSetData({}); }
  Ref<SceneObject> CellAt(ListView& list, int index) override {
    const auto row = list.TakeCell(stampPartsList);
    row->SetCardList(RowOf(chatStampModelList, index));
    return &row->GetObject();
  }

 private:
  WIRED_TEMPLATE(ChatStampPartsListView, stampPartsList);
  std::vector<ChatStampModel> chatStampModelList;
};

}  // namespace Varek::View::ChatStampSetting
