#pragma once
#include "engine/core/scene/Wired.h"
#include "game/manager/quest_battle/ui/DeckCardAsset.h"

namespace Varek::Manager::QuestBattle {

// The small pictures of the cards, or of the arts, that the player has brought into a battle.
class DeckCardPictures : public Component {
 public:
  // Begins one load a frame, and ends when all have. A card without a master row has no picture.
  Routine Load(std::vector<int> cardMstIds);
  SpritePtr Find(int cardMstId) const;

 private:
  std::vector<DeckCardAsset> assets;

  Routine LoadOne(int cardMstId);
};

}  // namespace Varek::Manager::QuestBattle
