/*
 * Lists the boost items that can be started before a quest, lets the player pick among them and
 * hands the picked ids to the screen. SetData keeps the container, makes one row for each item and
 * then sets the description and the use button from what it finds. A tap on a row flips that row's
 * own flag first, and then has the popup refresh the button and clear the rows that clash. The
 * flags in the rows are the only record of the choice, and the use button reads them when it is
 * pressed.
 */
#include "game/view/item/UseItemSelectListPopup.h"

#include <algorithm>

#include "game/asset_bundle/item/ItemAssetLoader.h"
#include "game/config/quest_out_battle/QuestOutBattleDefine.h"
#include "game/global/ToStringExtand.h"

namespace Varek::View::Item {

PREFAB("Prefab/Varek/CommonPopup/UseItemSelectListPopup", UseItemSelectListPopup);

void UseItemSelcetParts::Init(Ptr<BoostItemModel> model) {
  boostItemModel = std::move(model);
  SetText();
  SetDisableText();
  LoadItemImage();
}

void UseItemSelcetParts::SetText() {
  itemNameValueText->SetText(boostItemModel->ItemMstModel()->name);
  itemDescriptionText->SetText(boostItemModel->ItemMstModel().Description());
  countValueText->SetText(ToStringExtand::ToStringWithComma(boostItemModel->Num()));
  numWhenUsedText->SetText(ToStringExtand::ToStringWithComma(boostItemModel->NumWhenUsed()));
}

void UseItemSelcetParts::SetDisableText() {
  // A usable row leaves here untouched and keeps the look of its prefab. Nothing here turns a
  // disabled row back on, so this counts on a newly made row.
  if (boostItemModel->CanUseItem()) return;
  SelectButton->SetInteractable(false);
  grayoutImage->GetObject().SetActive(true);
  canNotUseItemText->SetText(boostItemModel->CanNotUseItemText());
}

void UseItemSelcetParts::LoadItemImage() {
  iconLoad.Start(this, ItemAssetLoader::LoadItemSprite(boostItemModel->ItemMstModel()), itemImage);
}

void UseItemSelcetParts::UpdateToggle(bool isOn) {
  isToggleOn = isOn;
  UpdateState();
}

void UseItemSelcetParts::UpdateState() {
  selectFrameImage->GetObject().SetActive(isToggleOn);
  numWhenUsedParts->GetObject().SetActive(isToggleOn);
  numWhenUsedText->GetObject().SetActive(isToggleOn);
}

void UseItemSelcetParts::SelectItem() {
  UpdateToggle(!isToggleOn);
  const auto popup = GetComponentInParent<UseItemSelectListPopup>();
  // The flag has to be flipped before this call, since the button's state is worked out from the
  // flags of the rows.
  popup->SetUseButton();
  popup->SetToggleChange(*this);
}

void UseBoostItemButton::Execute(IBoostItemEventHandler& controller) {
  const auto popup = GetComponentInParent<UseItemSelectListPopup>();
  // Ids are gathered in the order of the rows, so those of triple boosts come before the others.
  std::vector<int> itemMstIds;
  for (const auto& row : popup->UseItemSelcetPartsList())
    if (row->IsToggleOn()) itemMstIds.push_back(row->ItemMstId());
  controller.OnUseBoostItemButton(itemMstIds, popup);
}

bool UseItemSelectListPopup::SetData(const BaseInitialData& data) {
  const auto* boosts = data.As<InitData>();
  // Data of another type, or without a container, is refused before any row is made.
  if (!boosts || !boosts->boostItemContainerModel) return false;
  boostItemContainerModel = boosts->boostItemContainerModel;
  SetScrollView();
  SetDescriptionText();
  SetUseButton();
  return true;
}

void UseItemSelectListPopup::SetScrollView() {
  // Two passes over the same types: the first takes only the triple boosts, the second only the
  // rest. Within a pass the order of questBoostTypes holds.
  for (const bool isTriple : {true, false})
    for (const ItemEffectType type : questBoostTypes)
      if (Model::Item::IsTripleBoost(type) == isTriple)
        for (const auto& model : boostItemContainerModel->ListOf(type)) CreateScrollContent(model);
}

void UseItemSelectListPopup::CreateScrollContent(const Ptr<BoostItemModel>& model) {
  const auto row = Instantiate<UseItemSelcetParts>(useItemSelcetParts, scrollViewParent->Content().Get());
  useItemSelcetPartsList.push_back(row);
  row->GetObject().SetActive(true);
  row->Init(model);
}

void UseItemSelectListPopup::SetDescriptionText() {
  using Define = QuestOutBattleDefine;
  const BoostItemContainerModel& boosts = *boostItemContainerModel;
  if (!boosts.HaveBoostItem()) {
    descriptionTextParts->GetObject().SetActive(false);
    noneItemText->GetObject().SetActive(true);
  } else if (boosts.ExistsBoostedItem()) {
    // Where a double and a triple boost are both running, the minutes of the double one are shown.
    const int minutes =
        boosts.ExistsBoostedx2Item() ? Define::x2boostItemRemainTimeMinutes : Define::x3boostItemRemainTimeMinutes;
    cautionText->SetText(Format(alreadyBoostDescriptionTag, Define::alreadyBoostDescriptionText(minutes)));
  }
}

void UseItemSelectListPopup::SetUseButton() {
  useButtonView->SetState(std::ranges::any_of(useItemSelcetPartsList, [](auto& row) { return row->IsToggleOn(); }),
                          false);
}

void UseItemSelectListPopup::SetToggleChange(const UseItemSelcetParts& chosen) {
  for (const auto& row : useItemSelcetPartsList) {
    const ItemEffectType type = row->EffectType();
    // Two rows clash when they have the same effect, or effects that exclude each other. The
    // chosen row matches its own effect, so it is told apart by its address; without that test it
    // would clear itself at once.
    const bool clashes = type == chosen.EffectType() || Model::Item::AreExclusiveBoosts(type, chosen.EffectType());
    if (clashes && row.Get() != &chosen) row->UpdateToggle(false);
  }
}

}  // namespace Varek::View::Item
