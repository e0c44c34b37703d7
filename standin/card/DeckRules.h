#pragma once
#include "standin/card/Decks.h"

// What a deck may hold. All of these throw ApiError with the reason, and change nothing.
namespace Standin {

void CheckDeckName(const std::string& deckName);
// Lists may be shorter than the slots that the player has.
void CheckDeck(Player& player, const Varek::Net::Http::Deck::UpdateDeckCardDataReq& deck);

// Whether the companion of the gear set for quests can carry it; anybody can what is no weapon.
bool SuitsQuestDeck(Player& player, const Varek::Data::Mst::CardMstRecord& card);

// Fills one side with the player's best cards. The main side may take cards from the other one; the sub side has what
// is left. All six lists come back in their full length.
Varek::Net::Http::Deck::DeckRecommendRes RecommendDeck(const Varek::Net::Http::Deck::DeckRecommendReq& wishes,
                                                       Player& player);

}  // namespace Standin
