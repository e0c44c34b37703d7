/*
 * Works out stats and level limits from a card's master row, gives localized labels and looks rows
 * up in the card table. Each lookup names the column to compare and uses GetBy for one row or
 * GetListBy for several. StatAt and OriginalMaxLevel read the row directly, so they need a model
 * that isn't empty.
 */
#include "game/model/card/CardMstModel.h"

#include "engine/core/Log.h"
#include "game/global/language/LocalizationManager.h"

namespace Varek::Model::Card {

using Data::Mst::CardMstRecord;

int CardMstModel::StatAt(CardStat stat, int level) const {
  // The value of CardStat is the index into this table, so its rows must keep the order of that
  // enum.
  static constexpr struct {
    int CardMstRecord::*highest, CardMstRecord::*step;
  } columns[] = {{&CardMstRecord::maxAttack, &CardMstRecord::addAttackValue},
                 {&CardMstRecord::maxMagicAttack, &CardMstRecord::addMagicAttackValue},
                 {&CardMstRecord::maxDefence, &CardMstRecord::addDefenceValue},
                 {&CardMstRecord::maxMagicDefence, &CardMstRecord::addMagicDefenceValue}};
  const auto [highest, step] = columns[static_cast<int>(stat)];
  const CardMstRecord& row = **this;
  // With a highest value of 1000, a step of 10 and maxLevel 80, level 70 gives 1000 - 10 * 10 =
  // 900. The cast widens the operands first, so the product isn't cut to an int.
  return static_cast<int>(row.*highest - (static_cast<int64_t>(row.maxLevel) - level) * row.*step);
}

int CardMstModel::OriginalMaxLevel() const {
  // A maxLevel of 100 gives 80 below rarity L, and 120 gives 80 from L upwards.
  constexpr int levelsByLimitBreaks = 20, levelsByLimitBreaksFromL = 40;
  return (*this)->maxLevel - (Rarity() >= CardRarity::L ? levelsByLimitBreaksFromL : levelsByLimitBreaks);
}

std::string CardMstModel::GetRoleLabel(int roleType) {
  switch (static_cast<CardRoleType>(roleType)) {
    case CardRoleType::Attack: return LocalizationManager::Localize(20059, "攻撃");
    case CardRoleType::Recovery: return LocalizationManager::Localize(20061, "回復");
    case CardRoleType::SupportBuff:
    case CardRoleType::SupportDebuff: return LocalizationManager::Localize(20073, "支援");
  }
  // A number that matches no case above ends here and gives an empty label.
  Log::Warning("invalid role Type id {}", roleType);
  return "";
}

std::string CardMstModel::SkillRangeTypeSingleString() { return LocalizationManager::Localize(21485, "単体"); }
std::string CardMstModel::SkillRangeTypeWholeString() { return LocalizationManager::Localize(21486, "全体"); }

std::vector<CardMstModel> CardMstModelRepository::GetItrByUniqueID(int cardUniqueId) {
  return GetListBy(&Record::cardUniqueId, cardUniqueId);
}

// The result includes the card itself, and an unknown id gives an empty list.
std::vector<CardMstModel> CardMstModelRepository::GetSameUniqueItr(int cardMstId) {
  const CardMstModel card = GetByCardMstId(cardMstId);
  return card ? GetItrByUniqueID(card->cardUniqueId) : std::vector<CardMstModel>();
}

CardMstModel CardMstModelRepository::GetByCardMstId(int cardMstId) { return GetBy(&Record::cardMstId, cardMstId); }
CardMstModel CardMstModelRepository::GetByArtMstId(int artMstId) { return GetBy(&Record::artMstId, artMstId); }
CardMstModel CardMstModelRepository::GetByQuestArtMstId(int artMstId) {
  return GetBy(&Record::questArtMstId, artMstId);
}
void CardMstModelRepository::DebugDeleteCardMstRecord() { Rdb::Instance().DeleteAll<Record>(); }

}  // namespace Varek::Model::Card
