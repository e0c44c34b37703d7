/*
 * Fills one row with stamps and hides the parts that are left over.
 */
#include "game/view/chat_stamp_setting/ChatStampPartsListScrollView.h"

namespace Varek::View::ChatStampSetting {

void ChatStampPartsListView::SetCardList(std::span<const ChatStampModel> chatStampModelList) {
  // Rows are used again, so the old entries must go first. Given 3 models, parts 0 to 2 are
  // listed.
  stampPartsViewList.clear();
  for (size_t i = 0; i < stampParts.size(); i++) {
    const bool isShown = i < chatStampModelList.size();
    stampParts[i]->GetObject().SetActive(isShown);
    if (!isShown) continue;
    stampParts[i]->InitializeView(chatStampModelList[i]);
    stampPartsViewList.push_back(stampParts[i]);
  }
}

}  // namespace Varek::View::ChatStampSetting
