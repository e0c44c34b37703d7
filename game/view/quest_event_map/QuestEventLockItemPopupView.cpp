/*
 * Fills a popup with one row per key item and lets the player pick the one to spend. SetData reads
 * the initial data, adds a row for each key and switches the use button off; a tap on a row goes
 * through SetQuestEventLockItemListParts, which stores the choice and switches the button on. The
 * use button then passes the whole popup to the controller.
 */
#include "game/view/quest_event_map/QuestEventLockItemPopupView.h"

#include "engine/core/scene/SceneManager.h"
#include "game/asset_bundle/item/ItemAssetLoader.h"
#include "game/global/ToStringExtand.h"
#include "game/view/common/Copies.h"

namespace Varek::View::QuestEventMap {

PREFAB("Popup/QuestEventTop/QuestEventLockItemPopup", QuestEventLockItemPopupView);

void QuestEventLockItemListParts::SetUI(Ptr<ItemModel> key) {
  itemModel = std::move(key);
  const int count = itemModel->Count();
  itemNameText->SetText(itemModel->Master()->name);
  itemDescriptionText->SetText(itemModel->Master()->description);
  itemNumberValueText->SetText(ToStringExtand::ToStringWithComma(count));
  itemNumberValueText->SetColor(count == 0 ? missingColor : heldColor);
  // At a count of 0 the button is off and the dark cover is on, so a key the player lacks is
  // listed but cannot be chosen.
  selectButton->SetInteractable(count > 0);
  blackBackGroundImageObj->GetObject().SetActive(count < 1);
  iconLoad.Start(this, ItemAssetLoader::LoadItemSprite(itemModel->Master()), itemIconImage);
}

void QuestEventLockItemUseButton::Execute(IQuestEventLockQuestHandller& controller) {
  controller.OnClickLockItemUseButton(GetComponentInParent<QuestEventLockItemPopupView>());
}

bool QuestEventLockItemPopupView::SetData(const BaseInitialData& data) {
  const auto* shown = data.As<InitData>();
  if (!shown) return false;
  questEventParts = shown->questEventParts;
  for (const auto& key : shown->keys) AddMedalPartView(key);
  // Nothing is chosen yet, and the button must not hand on an empty selection.
  useButton->SetInteractable(false);
  return true;
}

void QuestEventLockItemPopupView::AddMedalPartView(const Ptr<ItemModel>& key) {
  const auto row = AddCopy(questEventLockItemListPartsPrefab, itemScrollViewObj->Content().Get());
  row->SetUI(key);
  row->selectButton->onClick.Add([this, row] { SetQuestEventLockItemListParts(row); });
}

void QuestEventLockItemPopupView::SetQuestEventLockItemListParts(const Ref<QuestEventLockItemListParts>& parts) {
  // The old frame goes off before the reference is replaced; a second tap on the same row leaves
  // its frame on.
  if (selected) selected->SetSelectFrameImage(false);
  selected = parts;
  selected->SetSelectFrameImage(true);
  useButton->SetInteractable(true);
}

}  // namespace Varek::View::QuestEventMap
