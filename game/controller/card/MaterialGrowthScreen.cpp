#include "game/controller/card/MaterialGrowthScreen.h"

#include "game/event_handler/card/CardMaterialSelectionInitialData.h"

namespace Varek::Controller::Card {

void MaterialGrowthScreen::Initialize(const BaseInitialData& data) {
  const auto* given = data.As<InitialData>();
  if (!given) return;
  selectedMaterialModelList = given->selectedMaterialModelList;
  materialsBaseCardDataId = given->baseCardDataId;
}

void MaterialGrowthScreen::OnClickCard(int, int cardDataId, Ref<Component>) {
  if (baseCardModel && cardDataId != baseCardModel->CardDataId()) ChooseMaterials();
}

void MaterialGrowthScreen::OnShowPopup(const std::string& pagePopupName, const BaseInitialData& data,
                                       Callback<> callback, const std::string& path) {
  const bool isDetail = pagePopupName == "CardMergePopup" || pagePopupName == "LimitBreakPopup";
  if (isDetail && !baseCardModel) return;
  CardGrowthScreen::OnShowPopup(pagePopupName, isDetail ? DetailData() : data, std::move(callback), path);
}

// The way back opens the screen with what was chosen on the first visit. It was chosen for the base of that time, and
// may be used up or in use by now.
bool MaterialGrowthScreen::FindBase() {
  if (!CardGrowthScreen::FindBase()) return false;
  if (baseCardModel->CardDataId() != materialsBaseCardDataId) selectedMaterialModelList.clear();
  std::erase_if(selectedMaterialModelList, [this](const auto& material) {
    if (material->CardModel()) {
      const auto card = GetCardModel(material->CardModel()->CardDataId());
      return !card || card->IsDeck() || card->IsProtect() || card->IsNightmareSearch();
    }
    return std::ranges::none_of(itemModelList, [&](const auto& item) {
      return item->ItemMstId() == material->ItemModel()->ItemMstId() && item->Count() >= material->SelectedItemCount();
    });
  });
  return true;
}

void MaterialGrowthScreen::ChooseMaterials() {
  if (!baseCardModel || IsGrowing()) return;
  using Choice = CardMaterialSelectionInitialData::PageType;
  const Choice first = GrowthType() == PageType::Merge ? Choice::MergeWeapon : Choice::LimitBreakWeapon;
  const int kind = static_cast<int>(baseCardModel->CardType()) - static_cast<int>(CardType::Weapon);
  OnTransitionSceneStart(
      "CardMaterialSelection",
      CardMaterialSelectionInitialData{selectedMaterialModelList, baseCardModel->CardDataId(),
                                       static_cast<Choice>(static_cast<int>(first) + (kind < 3 ? kind : 0))});
}

std::vector<Data::Card::MaterialData> MaterialGrowthScreen::MaterialItems() const {
  std::vector<Data::Card::MaterialData> items;
  for (const auto& material : selectedMaterialModelList)
    if (const auto& item = material->ItemModel(); item && !material->CardModel())
      items.push_back({item->ItemMstId(), item->ItemDataId(), material->SelectedItemCount()});
  return items;
}

void MaterialGrowthScreen::TellRefusal(const std::string& reason, const std::string& usualReason) {
  Tell(reason.empty() ? usualReason : reason, {this, &MaterialGrowthScreen::Restart});
}

}  // namespace Varek::Controller::Card
