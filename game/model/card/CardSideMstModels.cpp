/*
 * Looks up evolution, story and set effect rows by one column, giving a single row or, for
 * stories, a list, and can empty the evolution and story tables for debugging.
 */
#include "game/model/card/CardSideMstModels.h"

namespace Varek::Model::Card {

CardEvolutionMstModel CardEvolutionMstModelRepository::GetByCardMstId(int cardMstId) {
  return GetBy(&Record::cardMstId, cardMstId);
}
void CardEvolutionMstModelRepository::DebugDeleteCardEvolutionMstRecord() { Rdb::Instance().DeleteAll<Record>(); }

std::vector<CardStoryMstModel> CardStoryMstModelRepository::GetItrByCardUniqueId(int cardUniqueId) {
  return GetListBy(&Record::cardUniqueId, cardUniqueId);
}
void CardStoryMstModelRepository::DebugDeleteCardStoryMstRecord() { Rdb::Instance().DeleteAll<Record>(); }

// The id must equal the row's setEffectSeriesMstId; no other column is searched.
SetEffectSeriesMstModel SetEffectSeriesMstModelRepository::GetContainsSetEffectSeriesId(int setEffectSeriesId) {
  return GetBy(&Record::setEffectSeriesMstId, setEffectSeriesId);
}

}  // namespace Varek::Model::Card
