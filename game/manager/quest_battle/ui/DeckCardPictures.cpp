/*
 * Loads the pictures of cards into a list that Find searches by card id, giving an empty sprite
 * for an id that isn't there.
 */
#include "game/manager/quest_battle/ui/DeckCardPictures.h"

#include "game/asset_bundle/card/CardAssetLoader.h"
#include "game/model/card/CardMstModel.h"

namespace Varek::Manager::QuestBattle {

Routine DeckCardPictures::Load(std::vector<int> cardMstIds) {
  std::vector<TaskHandle> loads;
  for (const int cardMstId : cardMstIds) {
    loads.push_back(StartTask(LoadOne(cardMstId)));
    co_await NextFrame();
  }
  for (const TaskHandle& load : loads) co_await load;
}

Routine DeckCardPictures::LoadOne(int cardMstId) {
  const auto card = CardMstModelRepository::GetByCardMstId(cardMstId);
  if (!card) co_return;
  const auto picture = co_await CardAssetLoader::LoadCardSSprite(card);
  // Searched only after the await, since other loads may have grown assets meanwhile and an
  // earlier iterator would no longer hold. A repeated id reuses its entry.
  const auto known = std::ranges::find(assets, cardMstId, &DeckCardAsset::GetCardMstId);
  (known == assets.end() ? assets.emplace_back() : *known).Set(cardMstId, picture);
}

SpritePtr DeckCardPictures::Find(int cardMstId) const {
  const auto asset = std::ranges::find(assets, cardMstId, &DeckCardAsset::GetCardMstId);
  return asset == assets.end() ? SpritePtr() : asset->GetCardSprite();
}

}  // namespace Varek::Manager::QuestBattle
