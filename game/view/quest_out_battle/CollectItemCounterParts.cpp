/*
 * Shows how many of an area's collectable item there are, with a button that leads to the scene
 * where it is exchanged. Show decides whether the counter appears at all and passes the area's
 * values to SetUI, which fills in button, number and picture.
 */
#include "game/view/quest_out_battle/CollectItemCounterParts.h"

#include "game/asset_bundle/item/ItemAssetLoader.h"
#include "game/global/ToStringExtand.h"
#include "game/global/language/TextKey.h"
#include "game/model/quest_out_battle/stage/QuestStageMenuModel.h"

namespace Varek::View::QuestOutBattle {

using Model::QuestOutBattle::QuestStageMenuModel;

namespace {

constexpr TextKey defaultButtonText{20644};
constexpr std::pair<std::string_view, TextKey> buttonTexts[] = {
    {"MedalTradeMain", {20859}}, {"ShootingGachaTop", {20668}}, {"DrellShootingGachaTop", {52708}}};

TextKey ButtonTextFor(std::string_view sceneName) {
  for (const auto& [scene, text] : buttonTexts)
    if (scene == sceneName) return text;
  // A scene without an entry of its own gets the default text.
  return defaultButtonText;
}

}  // namespace

void CollectItemCounterParts::Show(const QuestStageMenuModel& menu) {
  const auto& area = *menu.varekQuestAreaMstModel;
  // Both are needed: without an item there is nothing to count, and without a scene the button has
  // no target.
  const bool isCollecting = area.collectItemId != 0 && !area.exchangesSceneName.empty();
  GetObject().SetActive(isCollecting);
  if (isCollecting) SetUI(area.collectItemId, area.exchangesSceneName, menu.ItemCount());
}

void CollectItemCounterParts::SetUI(int objectId, const std::string& transitionSceneName, int count) {
  GetObject().SetActive(true);
  transitionButton->Init(objectId, transitionSceneName, ButtonTextFor(transitionSceneName)());
  medalNumText->SetText(ToStringExtand::ToStringWithComma(count));
  const auto item = ItemMstModelRepository::GetByItemMstId(objectId);
  // An unknown item costs only the picture, since button and number are already set.
  if (!item) return;
  medalLoad.Start(this, ItemAssetLoader::LoadItemSprite(item), medalImage);
}

}  // namespace Varek::View::QuestOutBattle
