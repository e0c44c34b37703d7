#pragma once
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "game/Varek.h"

namespace Varek::View::Common::Battle {

// The places of the cards in the player's hand. Each kind of battle derives its hand from it.
class BattleCardRow : public Component {
 public:
  static constexpr int deckCardMax = 5;

 protected:
  WIRED_LIST(Image, deckCardPosition, deckCardMax);
  WIRED(CanvasGroup, deckCardGroup);

  size_t SlotCount() const { return deckCardPosition.size(); }
  void RaiseInto(size_t slot, const Ref<Component>& card, float delay = 0) const;  // it comes from below
  void CloseUpTo(size_t slot, const Ref<Component>& card, float seconds) const;
  static void TellOfWrongCards();  // the hand and what is known of it disagree

 private:
  Vector2 PlaceOf(size_t slot) const;
};

}  // namespace Varek::View::Common::Battle
