/*
 * Fills the grid of materials and the two popups that ask before a material is sold. The grid
 * keeps the list it is given and builds each row from it on request. The amount popup starts a
 * counter, and every change of the count recalculates the gold and binds the sell button anew.
 * Both popups hand the item to the current screen, which carries on from there.
 */
#include "game/view/card_sale/MaterialSaleViews.h"

#include "game/config/ConfigRepository.h"
#include "game/config/card_sale/CardSaleConfig.h"
#include "game/event_handler/card/CardSaleEvents.h"
#include "game/event_handler/common/CurrentScreen.h"
#include "game/global/ToStringExtand.h"
#include "game/model/card_sale/CardPickRules.h"
#include "game/model/user/UserModel.h"

namespace Varek::View::CardSale {

using Config::CardSaleConfig;

PREFAB("Popup/Sale/MaterialItemSalePopup", MaterialItemSalePopupView);
PREFAB("Popup/Sale/MaterialHighRarityIncludedPopup", MaterialHighRarityIncludedPopupView);

// The action of a button that closes its popup, and so runs when that has gone.
static Callback<> TellScreen(auto event) {
  return [event] { CurrentScreen::Send<IMaterialItemSaleEventHandler>(event); };
}

void MaterialSaleMainView::InitializeSetData(MaterialModels materials) {
  materialModelList = std::move(materials);
  // The list has to be in place by now, since CellAt builds the rows from it.
  ShowTiles(materialModelList.size());
  Card::ShowPart(noItemForSaleParts, materialModelList.empty());
}

// The index counts rows of the grid, not materials; RowOf cuts the row's share out of the list.
Ref<SceneObject> MaterialSaleMainView::CellAt(ListView& list, int index) {
  const auto row = list.TakeCell(materialPartsList);
  row->SetMaterialList(RowOf(materialModelList, index));
  return &row->GetObject();
}

bool MaterialItemSalePopupView::SetData(const BaseInitialData& data) {
  const auto* given = data.As<InitialData>();
  const auto user = UserModelRepository::GetOwn();
  if (!given || !user) return false;
  itemModel = given->itemModel;
  const int limit = ConfigRepository::Get<UserModel::UserConfig>().moneyLimit, owned = itemModel->Count();
  sellText->SetText(user->money < limit ? LocalizationManager::Localize(51462, "売却してもよろしいですか？")
                                        : CardSaleConfig::GoldLimitText());
  // Added before Begin, so that a count reported during the start isn't missed. The handler reads
  // itemModel, which is therefore set earlier still.
  counter->onChanged.Add({this, &MaterialItemSalePopupView::CalculateAcquireItems});
  counter->Begin(
      {.name = itemModel->Name(),
       .icon = given->itemIconImage,
       .owned = owned,
       .cap = Model::CardSale::UnitsUpToGoldLimit(owned, itemModel->DefaultSellPrice(), user->money, limit)});
  return true;
}

void MaterialItemSalePopupView::CalculateAcquireItems(int count) {
  // The price is widened before the multiplication: 50,000 units at 50,000 gold make
  // 2,500,000,000, which is more than an int holds.
  goldValueText->SetText(ToStringExtand::ToStringWithComma(int64_t{itemModel->DefaultSellPrice()} * count));
  saleButton->SetInteractable(count > 0);
  // The action carries its own item and count, because it may not rely on the popup when it runs.
  // The count is fixed in it, so each change needs a new action.
  saleButton->SetAction(
      TellScreen([item = itemModel, count](auto& screen) { screen.OnClickMaterialSaleConfirmOkButton(item, count); }));
}

bool MaterialHighRarityIncludedPopupView::SetData(const BaseInitialData& data) {
  const auto* given = data.As<InitialData>();
  if (!given) return false;
  return GeneralPopupView::SetData(InitData{
      .description = CardSaleConfig::CardHighRarityIncludedText(),
      .okAct = TellScreen([item = given->itemModel](auto& screen) { screen.OnClickMaterialItemSalePopup(item); }),
      .isAndroidBackEnable = true});
}

}  // namespace Varek::View::CardSale
