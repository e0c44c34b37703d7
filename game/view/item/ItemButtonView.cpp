/*
 * Fills a row of the item list and decides what its button does. Setup stores the item's id and
 * count, writes the texts, lets SelectButton choose one of three buttons from the item's scene
 * name, and starts the picture. SelectButton looks the scene up in the destinations table, which
 * gives the label and the way there. A tap on the use button ends in ItemButtonConfirm, which
 * hands the item to the current screen.
 */
#include "game/view/item/ItemButtonView.h"

#include <algorithm>

#include "common/util/DateUtil.h"
#include "engine/core/Log.h"
#include "game/controller/common/screen/ScreenLinks.h"
#include "game/event_handler/common/CurrentScreen.h"
#include "game/event_handler/item/ItemEvents.h"
#include "game/event_handler/quest_out_battle/QuestEventTopInitialData.h"
#include "game/global/BaseButtonAndTransitionManager.h"
#include "game/global/ToStringExtand.h"
#include "game/global/language/TextKey.h"
#include "game/model/tutorial/MiniTutorialModel.h"
#include "game/view/common/LocalImageAssetProvider.h"

namespace Varek::View::Item {

namespace {

constexpr TextKey useText{19354}, topText{20817}, goText{916200};

// How a scene is reached: Plain needs its name alone, WithData also needs initial data built by
// link, and ByUse stays on the use button, with a label of its own.
struct Destination {
  enum class Way { Plain, WithData, ByUse };

  SceneType scene;
  TextKey label;
  Way way = Way::Plain;
  // Must be set for each WithData entry, as SelectButton calls it without a check.
  ScreenLink (*link)(int targetId) = nullptr;  // has the data
};

ScreenLink LockQuests(int) {
  return ScreenLink::EventTop(static_cast<int>(QuestEventTopInitialData::TabType::LockQuest));
}

using enum Destination::Way;
constexpr Destination destinations[] = {
    {SceneType::QuestEventTop, {20677}, WithData, LockQuests},
    {SceneType::VozTournamentBookieTop, {22764}, WithData, ScreenLink::TournamentBookie},
    {SceneType::ShootingGachaTop, {20668}, WithData, ScreenLink::ShootingGacha},
    {SceneType::CleanController, {20816}, ByUse},
    {SceneType::Evolution, {20325}},
    {SceneType::GachaAnimation, {20241}},
    {SceneType::JobLimitBreakSelection, {19279}},
    {SceneType::MedalTradeTop, {20644}},
    {SceneType::Mypage, {20680}},
    {SceneType::MergeMenu, {22765}},
    {SceneType::QuestMenu, {19342}},
    {SceneType::GuildBoxGachaTop, {20289}},
    {SceneType::BookieTop, {22764}},
    {SceneType::GvgTournamentBookieTop, {22764}},
    {SceneType::CharacterBoard, {52673}},
    {SceneType::CharacterSelect, {52638}},
    {SceneType::CharaTalkEventSelect, {916201}},
    {SceneType::DrellShootingGachaTop, {52708}},
    {SceneType::JobAwakenedSelection, {52854}}};

// Of all scenes just the character board can be locked, until the mini tutorial has released the
// storage. The button then leads to MergeMenu but keeps the board's label.
bool IsStillLocked(SceneType scene) {
  return scene == SceneType::CharacterBoard &&
         !UserMiniTutorialDataModelRepository::GetMiniTutorialModel().HasStorageReleased();
}

}  // namespace

void ItemButtonView::Setup(const ItemModel& itemModel, const ImageSource& setImage) {
  // Set before SelectButton, whose warning names this id.
  itemMstId = itemModel.ItemMstId();
  itemCount = itemModel.Count();
  SetTexts(itemModel);
  SelectButton(itemModel.TransitionSceneName(), itemModel.TransitionSceneTargetId());
  SetupImage(setImage);
}

void ItemButtonView::SetupImage(const ImageSource& setImage) {
  // Halts the load of the row's former item, whose picture could otherwise land on the new one.
  iconLoad.Stop();
  const auto show = [this](const SpritePtr& sprite) {
    // A null sprite becomes the empty picture here, since SetImage passes over null and would
    // leave the former item's icon.
    SetImage(sprite ? sprite : LocalImageAssetProvider::GetEmptyImage());
  };
  if (setImage)
    setImage(Guarded(this, show));
  else
    show(nullptr);
}

void ItemButtonView::SetImage(const SpritePtr& sprite) {
  if (sprite && itemIconImage) itemIconImage->SetSprite(sprite);
}

void ItemButtonView::SetTexts(const ItemModel& item) {
  SetItemName(item.Name()).SetItemDescription(item.Description(), item.EndTime()).SetItemCount(item.Count());
}

ItemButtonView& ItemButtonView::SetItemName(const std::string& name) {
  itemNameText->SetText(name);
  return *this;
}

ItemButtonView& ItemButtonView::SetItemDescription(const std::string& description, DateTime endTime) {
  // EpochEnd marks an item that doesn't expire, so its description gets no second line.
  const bool expires = endTime != DateUtil::EpochEnd();
  itemDescriptionText->SetText(expires ? description + "\n" + DateUtil::GetExpiration(endTime) : description);
  return *this;
}

ItemButtonView& ItemButtonView::SetItemCount(int num) {
  itemCountText->SetText(ToStringExtand::ToStringWithComma(num));
  return *this;
}

float ItemButtonView::GetLayoutHeight(const ItemModel& itemModel) {
  SetTexts(itemModel);
  // With the declared defaults, a description 50 high gives 72 + 50 = 122 and so the minimum of
  // 140, while one 100 high gives 172.
  return std::max(minHeight.Get(), padding + itemDescriptionText->PreferredSize(baseTextWidth).y);
}

void ItemButtonView::SelectButton(const std::string& transitionSceneName, int transitionSceneTargetId) {
  // An item without a scene name is one to use, not one that leads elsewhere.
  if (transitionSceneName.empty()) return ShowOnly(itemSelectButtonObj, useText());
  const auto scene = ValueOf<SceneType>(transitionSceneName);
  // Text that names no scene type still gives the row a button, which leads to Mypage.
  if (!scene) {
    Log::Warning("The item {} leads to \"{}\", which is no screen", itemMstId, transitionSceneName);
    return LeadTo("Mypage", topText());
  }
  const auto* known = std::ranges::find(destinations, *scene, &Destination::scene);
  // A real scene that the table lacks is still reachable, under the general label.
  if (known == std::end(destinations)) return LeadTo(transitionSceneName, goText());
  switch (known->way) {
    case Plain: return LeadTo(IsStillLocked(*scene) ? "MergeMenu" : transitionSceneName, known->label());
    case ByUse: return ShowOnly(itemSelectButtonObj, known->label());
    case WithData:
      return TransitionWithInitialData(transitionSceneName, known->label(), known->link(transitionSceneTargetId).data);
  }
}

void ItemButtonView::LeadTo(const std::string& sceneName, const std::string& label) {
  itemTransitionButtonObj->SetSceneName(sceneName);
  ShowOnly(itemTransitionButtonObj, label);
}

void ItemButtonView::TransitionWithInitialData(const std::string& transitionSceneName, const std::string& buttonName,
                                               const BaseInitialData& initialData) {
  itemTransitionWithValueButtonObj->SetSceneName(transitionSceneName);
  itemTransitionWithValueButtonObj->SetData(initialData);
  ShowOnly(itemTransitionWithValueButtonObj, buttonName);
}

void ItemButtonView::ShowOnly(const Ref<Button>& button, const std::string& label) {
  // Goes through all three, so a button left active by the row's former item is switched off.
  for (const auto& each : std::initializer_list<Ref<Button>>{itemSelectButtonObj, itemTransitionButtonObj,
                                                             itemTransitionWithValueButtonObj})
    each->GetObject().SetActive(each.Get() == button.Get());
  button->GetComponentInChildren<Text>(true)->SetText(label);
}

void ItemButtonView::ItemButtonConfirm() {
  if (!BaseButtonAndTransitionManager::IsButtonEnabled()) return;
  CurrentScreen::Send<IItemListEventHandler>(
      [this](auto& screen) { screen.OnItemButtonConfirm(itemMstId, itemCount, itemIconImage); });
}

}  // namespace Varek::View::Item
