/*
 * Shows the medals that run out, one row for each batch, or a notice if there are none. SetData
 * has to come first, as SetUi makes its rows from the batches stored there.
 */
#include "game/view/medal_trade/MedalExpirationDateView.h"

#include "game/config/ViewDefine.h"
#include "game/global/language/LocalizationManager.h"
#include "game/model/item/ItemModel.h"
#include "game/view/common/Copies.h"

namespace Varek::View::MedalTrade {

void MedalExpirationDateList::SetUi(const TimeLimitedItemDataModel& model) {
  constexpr std::string_view red = "b42f00";
  const auto item = ItemModelRepository::GetByItemMstId(model.itemMstId);
  // Without an item the row stays, with its texts untouched.
  if (!item) return;
  title->SetText(item->Name());
  detailedDescription->SetText(LocalizationManager::LocalizeScript("ロイヤルユーザーサービス") +
                               LocalizationManager::LocalizeScript("購入時の特典メダルです。"));
  validDate->SetText(ViewDefine::ColorText(model.ValidTimeStr(), red));
}

void MedalExpirationDateView::SetData(std::vector<TimeLimitedItemDataModel> batches) {
  timeLimitedItemDataModelList = std::move(batches);
  nothingText->GetObject().SetActive(timeLimitedItemDataModelList.empty());
}

void MedalExpirationDateView::SetUi() {
  // Rows are only added, never removed, so a second call would show each batch again.
  for (const auto& batch : timeLimitedItemDataModelList)
    AddCopy(Ref<MedalExpirationDateList>(rowTemplate), scrollView->Content().Get())->SetUi(batch);
}

}  // namespace Varek::View::MedalTrade
