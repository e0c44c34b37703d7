#pragma once
#include "engine/render/Sprite.h"
#include "game/Varek.h"

namespace Varek::Manager::QuestBattle {

// The picture of a card of the deck.
class DeckCardAsset {
 public:
  int GetCardMstId() const { return cardMstId; }
  const SpritePtr& GetCardSprite() const { return cardSprite; }
  // Without a sprite it keeps the one that it has.
  void Set(int id, SpritePtr sprite) {
    cardMstId = id;
    if (sprite) cardSprite = std::move(sprite);
  }

 private:
  int cardMstId{};
  SpritePtr cardSprite;
};

}  // namespace Varek::Manager::QuestBattle
