/*
 * Picks the sentence that tells a player why a second card of a kind can't join the main deck.
 */
#include "game/config/card/CardConfig.h"

#include "engine/data/Text.h"

namespace Varek::Config::Card {

std::string CardConfig::GetDeckDeplicateMessage(int deplicateType) {
  const auto naming = [](const std::string& kind) {
    // The kind's localized name takes the place of {0}, wherever the translated sentence has it.
    return Replace(ONLY_ONE_CARD_IN_DECK_ERROR_FORMAT(), "{0}", kind);
  };
  switch (static_cast<DeplicateType>(deplicateType)) {
    case DeplicateType::CopySkill: return naming(COPY_SKILL_WEAPON());
    case DeplicateType::InfiniteEvolution: return naming(INFINITE_EVOLUTION_WEAPON());
    case DeplicateType::None: break;
  }
  // None and numbers outside the enum both end here.
  return ONLY_ONE_CARD_IN_DECK_ERROR_DEFAULT();
}

}  // namespace Varek::Config::Card
