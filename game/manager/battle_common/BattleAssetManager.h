/*
 * Gives a battle its small card and job pictures, and turns to the asset loaders only for what its
 * caches don't hold. The overloads that take an id look up the record and pass it on to those that
 * take a record. Those use the record's id as the key, so both ways share one entry.
 */
#pragma once
#include "common/core/SceneSingleton.h"
#include "game/asset_bundle/card/CardAssetLoader.h"
#include "game/asset_bundle/character/CharacterAssetLoader.h"
#include "game/manager/battle_common/SpriteCache.h"
#include "game/model/card/CardMstModel.h"
#include "game/model/character/CharacterMstModel.h"

namespace Varek::Manager::BattleCommon {

// Stands in a battle's scene, and keeps the small pictures of cards and jobs as long as that lasts.
class BattleAssetManager : public LuskoCommon::SceneSingleton<BattleAssetManager> {
 public:
  RoutineOf<SpritePtr> LoadCardSSprite(int mstId) {
    return LoadCardSSprite(CardMstModelRepository::GetByCardMstId(mstId));
  }
  RoutineOf<SpritePtr> LoadCardSSprite(const CardMstModel& card) {
    // The record is captured by value, since the loader may run after this function has returned.
    return cardSSpriteCache.Get(card->cardMstId, [card] { return CardAssetLoader::LoadCardSSprite(card); });
  }

  RoutineOf<SpritePtr> LoadCharacterBalloonIconSprite(int mstId) {
    return LoadCharacterBalloonIconSprite(CharacterMstModelRepository::GetByCharacterMstId(mstId));
  }
  RoutineOf<SpritePtr> LoadCharacterBalloonIconSprite(const CharacterMstModel& job) {
    return characterBalloonIconSpriteCache.Get(
        job->characterMstId, [job] { return CharacterAssetLoader::LoadCharacterBalloonIconSprite(job); });
  }

 private:
  // Separate caches, because a card and a job may have the same id.
  SpriteCache<int> cardSSpriteCache, characterBalloonIconSpriteCache;
};

}  // namespace Varek::Manager::BattleCommon
