/*
 * Fills the tiles of items, both those offered as materials and those that a growth requires.
 * MaterialItemView passes each entry through Hold, which keeps it for later taps, holds and veils,
 * and has ItemPicture load the icon. The top material of a growth is prepared first and burns away
 * when StartMaterialAnimation is called. ItemViewParts keeps no entry and only writes the counts
 * that it is given.
 */
#include "game/view/card/material/MaterialItemView.h"

#include "engine/core/Log.h"
#include "engine/data/Text.h"
#include "framework/common/KorvoCoroutine.h"
#include "game/asset_bundle/item/ItemAssetLoader.h"
#include "game/global/ToStringExtand.h"
#include "game/view/card/material/MaterialDissolve.h"

namespace Varek::View::Card {

namespace {

std::string Number(int value) { return ToStringExtand::ToStringWithComma(value); }

}  // namespace

// The load is no task of the tile, which a list switches off and on while it waits.
void ItemPicture::Show(const ItemMstModel& master) {
  const int wanted = master ? master->itemMstId : 0;
  // The same item is shown or on its way already, so the tile doesn't flicker or load twice. No
  // item, which is 0, always goes on and clears the id.
  if (wanted != 0 && wanted == itemMstId) return;
  // Otherwise a slow load for the earlier item could end later and put its icon on this tile.
  load.Stop();
  itemMstId = wanted;
  // Hidden until the new sprite arrives, so the old item's icon is not seen under the new entry.
  image->SetEnabled(false);
  load =
      KorvoCoroutine::Process(ItemAssetLoader::LoadItemSprite(master), Guarded(this, [this](const SpritePtr& sprite) {
                                // Forgets the item after a failed load, or the check at the top
                                // would keep the next Show from trying again.
                                if (!sprite) itemMstId = 0;
                                image->SetSprite(sprite);
                                image->SetEnabled(sprite != nullptr);
                              }));
}

// Refuses an empty entry, or one without an item, and then leaves the tile as it was. After true,
// materialModel and its ItemModel are set, which the callers rely on.
bool MaterialItemView::Hold(const Ptr<MaterialModel>& material) {
  if (!material || !material->ItemModel()) return false;
  // A veil belongs to the entry. It is lifted for another one, but stays when the same entry is
  // filled in again.
  if (material != materialModel) SetGrayout(false);
  materialModel = material;
  materialImage->Show(material->ItemModel()->Master());
  return true;
}

void MaterialItemView::InitializeView(const Ptr<MaterialModel>& material, int itemSelectedCount) {
  if (!Hold(material)) return;
  if (itemSelectedCount > 0) material->SetSelectedItemCount(itemSelectedCount);
  const int owned = material->ItemModel()->Count();
  // 999 owned gives "x999", and from 1000 on the fixed overText is shown.
  count->valueText->SetText(owned < defaultNum ? "x" + Number(owned) : overText);
  ShowPart(count, true);
}

void MaterialItemView::InitializeTopMaterial(const Ptr<MaterialModel>& material, const Ref<Particles>& effect,
                                             const Color& edgeColor) {
  if (!Hold(material)) return;
  SetMaterialSelectCountText(material->SelectedItemCount());
  ShowPart(effect, true);
  // Sets the dissolve back to its start, so a tile whose picture has burned away can be used
  // again.
  MaterialDissolve::Of(*materialImage->image)->Prepare(edgeColor);
}

void MaterialItemView::StartMaterialAnimation() {
  // Expects that InitializeTopMaterial has prepared the picture, as nothing here gives it the
  // dissolve material.
  MaterialDissolve::Of(*materialImage->image)->animator->SetEnabled(true);
  SetMaterialSelectCountText(0);
  ShowPart(addIconImage, true);
}

void MaterialItemView::SetMaterialSelectCountText(int selectedItemCount) {
  // At 0 the text is hidden and its old words stay in it unseen.
  ShowPart(SelectedNumCount, selectedItemCount > 0);
  if (selectedItemCount > 0) SelectedNumCount->SetText("x" + Number(selectedItemCount));
}

void MaterialItemView::ShowSelectedNumber(int itemSelectCountValueNum) {
  itemSelectImage->valueText->SetText(std::to_string(itemSelectCountValueNum));
  ShowPart(itemSelectImage, true);
  // The place in the order of choice replaces the chosen amount; the two are not shown together.
  ShowPart(SelectedNumCount, false);
}

void MaterialItemView::HideSelectedNumber() {
  itemSelectImage->valueText->SetText("");
  ShowPart(itemSelectImage, false);
  ShowPart(SelectedNumCount, false);
}

void MaterialItemView::SetSelfGrayout(const std::vector<int>& selectedItemMstIdList, const GrowthCaps& caps) {
  if (!materialModel) return SetGrayout(false);
  const ItemModel& item = *materialModel->ItemModel();
  // A chosen item is found in the list, so the caps aren't even asked: with 7 and 9 chosen, item 7
  // stays clear whatever the caps say.
  SetGrayout(!std::ranges::count(selectedItemMstIdList, item.ItemMstId()) &&
             caps.MakeUseless(item.CardType(), item.CardDetailType()));
}

void MaterialItemView::ExecutePress(EventHandler::Item::IItemPartsPressEventHandler& controller) {
  // The visible number doubles as the mark of a chosen item, so ShowSelectedNumber turns the
  // details off and HideSelectedNumber turns them on again.
  if (materialModel && !IsPartShown(itemSelectImage)) controller.OnPressItem(materialModel->ItemModel()->ItemMstId());
}

void ItemViewParts::Initialize(const Ptr<ItemModel>& itemModel, int requireCount, bool materialShortage) {
  // Without an item or with nothing required the whole tile is switched off, and its contents are
  // left alone.
  const bool isNeeded = itemModel && requireCount != 0;
  GetObject().SetActive(isNeeded);
  if (!isNeeded) return;
  const int owned = itemModel->Count();
  if (materialShortage)
    SetMaterialShortageItemCountBackground(true, owned, owned - requireCount);
  else
    SetItemCountBackground(true, owned);
  itemImage->Show(itemModel->Master());
  SetEvolutionMaterialCountValueText(true, requireCount);
  // The heading is optional in the layout. Its own text is rewritten, and a second run finds no
  // colon left and changes nothing.
  if (const auto& heading = evolutionMaterialCountHeadingText) heading->SetText(Replace(heading->GetText(), ":", ""));
}

void ItemViewParts::SetItemCountBackground(bool isItemCount, int itemCountValueNum) {
  ShowPart(itemCountBackground, isItemCount);
  if (itemCountValueNum < 0) return Log::Error("{}", noSuchValue);
  itemCountBackground->valueText->SetText(Number(itemCountValueNum));
}

void ItemViewParts::SetMaterialShortageItemCountBackground(bool isItemCount, int itemCount, int remainingAfterEvolve) {
  SetItemCountBackground(isItemCount, itemCount);
  // Exactly enough is not short: 5 owned and 5 required leave 0, so the mask is hidden and
  // itemNoLeftValueText is shown.
  const bool isShort = remainingAfterEvolve < 0;
  // The sign is turned round, since the text names how many are missing.
  if (isShort) itemLeftValueText->SetText("<color=#B42F00FF>" + Number(-remainingAfterEvolve) + "</color>");
  ShowPart(itemLeftValueText, isShort);
  ShowPart(itemMaskImage, isShort);
  ShowPart(itemNoLeftValueText, !isShort);
}

void ItemViewParts::SetEvolutionMaterialCountValueText(bool isEvolution, int evolutionMaterialCountValueNum) {
  ShowPart(evolutionMaterialCountValueText, isEvolution);
  // A negative number is logged, and the words written before stay.
  if (evolutionMaterialCountValueNum < 0) return Log::Error("{}", noSuchValue);
  evolutionMaterialCountValueText->SetText("×" + Number(evolutionMaterialCountValueNum));
}

}  // namespace Varek::View::Card
