/*
 * Converts search conditions between their stored forms and the lists that screens work with, and
 * reads and writes the two stored condition records. A read without a stored row gives a default
 * record, so callers need no check of their own.
 */
#include "game/model/guild/GuildSearchConditions.h"

#include "engine/data/Text.h"
#include "game/model/common/OwnedRows.h"
#include "game/model/guild/GuildModel.h"
#include "game/net/common/StoreAnswer.h"

namespace Varek::Model::Guild {

// Type 3 gives {2}; zero and negative types give an empty list.
std::vector<int> GuildConditionsSearchDataModel::ConvertTypeToArray(int type) {
  return type < 1 ? std::vector<int>() : std::vector{type - 1};
}

// Indices 0 and 2 give 1 | 4 = 5, and a repeated index changes nothing. The remainder is taken
// before the shift, which therefore stays below the 32 bits of the mask.
int GuildConditionsSearchDataModel::ConvertListToBit(const std::vector<int>& indices) {
  unsigned mask = 0;
  for (const unsigned index : indices) mask |= 1u << index % 32;
  return static_cast<int>(mask);
}

std::vector<int> GuildConditionsSearchDataModel::ConvertBitToList(int type, int listCount) {
  return GuildModel::ConvertGvgTimeTypeBitToList(type, listCount);
}

GuildConditionsSearchDataModel GuildConditionSearchDataRepository::Get() {
  return {ReadFirstRow<GuildConditionsSearchRecord>().value_or(GuildConditionsSearchRecord())};
}
void GuildConditionSearchDataRepository::Update(const GuildConditionsSearchRecord& conditions) {
  StoreAnswer(conditions, tablesOf<GuildConditionsSearchRecord>);
}

GuildConditionsUserSearchDataModel GuildConditionUserSearchDataRepository::Get() {
  return ReadFirstRow<GuildConditionsUserSearchRecord>().value_or(GuildConditionsUserSearchRecord());
}
void GuildConditionUserSearchDataRepository::Update(const GuildConditionsUserSearchRecord& conditions) {
  StoreAnswer(conditions, tablesOf<GuildConditionsUserSearchRecord>);
}

// Pieces that ParseInt can't read are dropped, not turned into 0. Order and duplicates are kept.
std::vector<int> LanguageCodesOf(const std::optional<std::string>& stored) {
  std::vector<int> codes;
  for (const std::string& piece : Split(stored.value_or(""), ","))
    if (const auto code = ParseInt(piece)) codes.push_back(*code);
  return codes;
}

// Visits the codes from 0 to POLISH, so a language that was not chosen gets an explicit false:
// "1,3" sets codes 1 and 3 to true and the rest to false. A language added with a higher value
// needs a new upper bound here.
void GuildSearchFilter::OpenWithLanguages(const std::optional<std::string>& stored) {
  const auto chosen = LanguageCodesOf(stored);
  for (int code = 0; code <= static_cast<int>(LanguageUserCode::POLISH); code++)
    guildSearchLanguageUserCodeDict[static_cast<LanguageUserCode>(code)] = std::ranges::count(chosen, code);
  SetFilterTypeList(guildSearchLanguageUserCodeDict);
}

}  // namespace Varek::Model::Guild
