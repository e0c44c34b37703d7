#include "game/model/quest_out_battle/reward/QuestBaseRewardModel.h"

#include <algorithm>

#include "framework/common/KorvoCoroutine.h"
#include "game/asset_bundle/card/CardAssetLoader.h"
#include "game/asset_bundle/chat/ChatAssetLoader.h"
#include "game/global/language/LocalizationManager.h"
#include "game/view/common/LocalImageAssetProvider.h"

namespace Varek::Model::QuestOutBattle {

Ptr<QuestBaseRewardModel> QuestBaseRewardModel::Create(int objectType, int objectId, std::span<const ObjectType> only) {
  const auto type = static_cast<ObjectType>(objectType);
  if (!only.empty() && std::ranges::count(only, type) == 0) return MakePtr<QuestRewardAsNonRewardModel>();
  switch (type) {
    case ObjectType::Item:
    case ObjectType::RareItem:
    case ObjectType::GuildItem:
      return MakePtr<QuestRewardAsItemModel>(ItemMstModelRepository::GetByItemMstId(objectId));
    case ObjectType::Card:
    case ObjectType::RareCard: return MakePtr<QuestRewardAsCardModel>(CardMstModelRepository::GetByCardMstId(objectId));
    case ObjectType::Money: return MakePtr<QuestRewardAsGoldModel>();
    case ObjectType::CurrentCoin:
    case ObjectType::FreeCoin: return MakePtr<QuestRewardAsCoinModel>();
    case ObjectType::Character:
      return MakePtr<QuestRewardAsCharacterModel>(CharacterMstModelRepository::GetByCharacterMstId(objectId));
    default: return MakePtr<QuestRewardAsNonRewardModel>();
  }
}

QuestBaseRewardModel::QuestBaseRewardModel(std::string name, SpritePtr sprite) : name(std::move(name)) {
  picture->sprite = std::move(sprite);
}

void QuestBaseRewardModel::Load(RoutineOf<SpritePtr> load) {
  picture->isLoading = true;
  KorvoCoroutine::Process(std::move(load), [picture = picture](SpritePtr sprite) { *picture = {std::move(sprite)}; });
}

QuestRewardAsCardModel::QuestRewardAsCardModel(CardMstModel master)
    : QuestBaseRewardModel(master), cardMstModel(std::move(master)) {
  Load(CardAssetLoader::LoadCardLSprite(cardMstModel));
}

QuestRewardAsItemModel::QuestRewardAsItemModel(ItemMstModel master)
    : QuestBaseRewardModel(master), itemMstModel(std::move(master)) {
  Load(ChatAssetLoader::LoadItemOrStampSprite(itemMstModel));
}

QuestRewardAsCoinModel::QuestRewardAsCoinModel()
    : QuestBaseRewardModel(LocalizationManager::LocalizeScript("魔晶石"),
                           LocalImageAssetProvider::GetCrystalLargeImage()) {}

QuestRewardAsGoldModel::QuestRewardAsGoldModel()
    : QuestBaseRewardModel(LocalizationManager::LocalizeScript("ゴールド"), LocalImageAssetProvider::GetGoldImage()) {}

}  // namespace Varek::Model::QuestOutBattle
