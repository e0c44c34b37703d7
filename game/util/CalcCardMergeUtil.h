#pragma once
#include "game/data/card/CardPreMergeData.h"
#include "game/model/card/MaterialModel.h"

namespace Varek::Util::Card {

// What a merge would make of a card, worked out on the device from the server's tables. The server has the last word.
// What lies beyond the end of a table reads as 0.
struct CalcCardMergeUtil {
  enum class CalcType { Merg, LimitBreak, Evol };
  using CalcSkillType = CardModel::SkillSlot;
  enum class CalcStatusType { Attack, Defence, MagicAttack, MagicDefence };
  struct SkillExp {
    int level{}, exp{};
  };

  static constexpr CalcSkillType skillTypes[] = {CalcSkillType::Front, CalcSkillType::Auto, CalcSkillType::Quest,
                                                 CalcSkillType::Protector};
  // The skill that a material of this kind is made for, if any.
  static std::optional<CalcSkillType> SkillTypeOf(CardDetailType cardDetailType);

  // --- Experience and levels

  static Data::Card::MergeCardExpData CalcMergeCardExp(const CardModel& base, const CardModels& materials,
                                                       CalcType type);
  static Data::Card::MergeCardExpData CalcMergeMaterialExp(const CardModel& base, const MaterialModels& materials,
                                                           CalcType type);
  static float GetMaterialCardExpRate(const CardModel& base, const CardModel& material, CalcType type);
  // Unlike the one above, this gives the bonuses to cards that are mere material too.
  static float GetMaterialExpRate(const CardModel& base, const MaterialModel& material, CalcType type);
  static float GetMaterialCardExp(const CardModel& material, const CardModel& base);
  static float GetMaterialExp(const MaterialModel& material, const CardModel& base);
  static int GetCardRarityCoefficient(int rarity);
  static int GetNowLevelTotalExp(int nowLevel);
  static Data::Card::MergeCardLevelUpData CalcMergeLevelUp(const CardModel& base, int mergeCardExp);
  static int GetNextLevelUpExp(int nowLevel);
  static bool IsLevelUp(int nowLevel, int maxLevel) { return nowLevel < maxLevel; }
  static int GetMaxLevelExp(const CardModel& card);  // that it still lacks
  static int GetExpPercent(int currentExp, int nextLevelupExp);
  static int GetAttackOrDefence(const CardMstModel& cardMstModel, int cardLevel, CalcStatusType calcStatusType);

  // --- Skills

  static Data::Card::SkillLevelData CalcSkillLevel(const CardModel& base, const CardModels& materials, CalcType type,
                                                   float greatSuccessRate);
  static Data::Card::SkillLevelData CalcSkillLevel(const CardModel& base, const MaterialModels& materials,
                                                   CalcType type, float greatSuccessRate);
  static float GetMaterialCardSkillExpRate(const CardModel& base, const CardModel& material, CalcType type,
                                           CalcSkillType skill);
  static int GetMaterialCardSkillExp(const CardModel& material, CalcSkillType skill);
  static SkillExp AddSkillExp(const CardModel& base, int addSkillExp, CalcSkillType skill);
  static int GetNowLevelTotalSkillExp(int nowLevel, int nowExp);
  static int GetSkillExpPercent(int skillExp, int maxLevel);  // of such a total

  // The kind of card that a merge material is made for, or None.
  static CardType GetCardTypeFromMaterialCardDetailType(CardDetailType cardDetailType);
  static CardType GetCardTypeFromMaterialItemDetailType(CardDetailType cardDetailType) {
    return GetCardTypeFromMaterialCardDetailType(cardDetailType);
  }

  // --- Over the cards at hand and those in the warehouse

  static int GetMaxLimitBreakCount(const CardModels& cards, const CardModels& storedCards,
                                   std::optional<int> cardUniqueId = {});
  static int GetPossessionCount(const CardModels& cards, const CardModels& storedCards) {
    return static_cast<int>(cards.size() + storedCards.size());
  }
};

}  // namespace Varek::Util::Card

namespace Varek {
using Util::Card::CalcCardMergeUtil;
}
