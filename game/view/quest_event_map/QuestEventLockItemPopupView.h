/*
 * Declares a popup that offers key items for an event, the rows it shows and the button that
 * confirms the choice. InitData brings the keys and the list entry in question, and SetData turns
 * the keys into rows. The popup holds the chosen row and the entry, so a handler that receives the
 * popup from the button can read both through the accessors.
 */
#pragma once
#include "engine/ui/control/ScrollView.h"
#include "game/model/item/ItemModel.h"
#include "game/view/common/popup/HidePagePopupButton.h"
#include "game/view/quest_event_map/QuestEventParts.h"

namespace Varek::View::QuestEventMap {

// A key that can be chosen, while the player has one.
class QuestEventLockItemListParts : public Component {
 public:
  void SetUI(Ptr<ItemModel> key);
  void SetSelectFrameImage(bool enabled) { selectFrameImage->GetObject().SetActive(enabled); }
  // Reads through itemModel, so SetUI must have run first.
  int ItemMstId() const { return itemModel->ItemMstId(); }

  WIRED(Button, selectButton);

 private:
  WIRED(Image, itemIconImage);
  WIRED(Text, itemNameText);
  WIRED(Text, itemNumberValueText);
  WIRED(Text, itemDescriptionText);
  WIRED(Image, selectFrameImage);
  WIRED(Image, blackBackGroundImageObj);
  // Both colours are white unless authored, so by default the count looks the same with and
  // without a key.
  AUTHORED(Color, heldColor, Color::White());
  AUTHORED(Color, missingColor, Color::White());
  Ptr<ItemModel> itemModel;
  PictureLoad iconLoad;
};

// Spends what is chosen in the popup that it stands in.
class QuestEventLockItemUseButton : public BaseButton<IQuestEventLockQuestHandller> {
 private:
  void Execute(IQuestEventLockQuestHandller& controller) override;
};

// The keys that open an event.
class QuestEventLockItemPopupView : public PopupView {
 public:
  struct InitData {
    std::vector<Ptr<ItemModel>> keys;
    Ref<QuestEventParts> questEventParts;  // the entry of the list that it is about
  };
  static constexpr const char* PopupName = "QuestEventLockItemPopup";

  bool SetData(const BaseInitialData& data) override;
  void SetQuestEventLockItemListParts(const Ref<QuestEventLockItemListParts>& parts);
  // Empty until a row has been chosen.
  Ref<QuestEventLockItemListParts> SelectedQuestEventLockItemListParts() const { return selected; }
  const Ref<QuestEventParts>& Parts() const { return questEventParts; }

 private:
  void AddMedalPartView(const Ptr<ItemModel>& key);

  WIRED(Text, titleText);
  WIRED(ScrollView, itemScrollViewObj);
  // Copied once for each key; the copies go into the content of itemScrollViewObj.
  WIRED_TEMPLATE(QuestEventLockItemListParts, questEventLockItemListPartsPrefab);
  WIRED(HidePagePopupButton, closeButton);
  WIRED(QuestEventLockItemUseButton, useButton);
  Ref<QuestEventLockItemListParts> selected;
  Ref<QuestEventParts> questEventParts;
};

}  // namespace Varek::View::QuestEventMap
