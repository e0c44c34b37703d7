#pragma once
#include "game/data/card/CardPreMergeData.h"
#include "game/data/card_merge/CardMergeConfigValues.h"
#include "game/model/card/MaterialModel.h"

namespace Varek::Util::Card {

// What a merge is worked out from. What lies beyond the end of a table reads as 0.
struct MergeTables {
  const Data::CardMerge::CardMergeConfigValue& merge;
  const Data::CardMerge::SkillMergeConfigValue& skillMerge;
  const Data::CardMerge::CardRarityConfigValue& rarities;
  const Data::CardMerge::CardLevelupExpConfigValue& levels;
  const Data::CardMerge::SkillLevelupExpConfigValue& skillLevels;

  static MergeTables OfDevice();  // as the server has configured them
};

// What a merge makes of a card. The device shows it beforehand; the server, which has the last word, hands in the
// tables that it has configured.
struct CalcCardMergeUtil {
  using Tables = const MergeTables&;
  enum class CalcType { Merg, LimitBreak, Evol };
  using CalcSkillType = CardModel::SkillSlot;
  enum class CalcStatusType { Attack, Defence, MagicAttack, MagicDefence };
  struct SkillExp {
    int level{}, exp{};
  };

  // The skill that a material of this kind is made for, if any.
  static std::optional<CalcSkillType> SkillTypeOf(CardDetailType cardDetailType);

  // --- Experience and levels

  static Data::Card::MergeCardExpData CalcMergeCardExp(const CardModel& base, const CardModels& materials,
                                                       CalcType type, Tables tables = MergeTables::OfDevice());
  static Data::Card::MergeCardExpData CalcMergeMaterialExp(const CardModel& base, const MaterialModels& materials,
                                                           CalcType type, Tables tables = MergeTables::OfDevice());
  static float GetMaterialCardExpRate(const CardModel& base, const CardModel& material, CalcType type,
                                      Tables tables = MergeTables::OfDevice());
  // Unlike the one above, this gives the bonuses to cards that are mere material too.
  static float GetMaterialExpRate(const CardModel& base, const MaterialModel& material, CalcType type,
                                  Tables tables = MergeTables::OfDevice());
  static float GetMaterialCardExp(const CardModel& material, const CardModel& base,
                                  Tables tables = MergeTables::OfDevice());
  static float GetMaterialExp(const MaterialModel& material, const CardModel& base,
                              Tables tables = MergeTables::OfDevice());
  static int GetCardRarityCoefficient(int rarity, Tables tables = MergeTables::OfDevice());
  static int GetNowLevelTotalExp(int nowLevel, Tables tables = MergeTables::OfDevice());
  static Data::Card::MergeCardLevelUpData CalcMergeLevelUp(const CardModel& base, int mergeCardExp,
                                                           Tables tables = MergeTables::OfDevice());
  static int GetNextLevelUpExp(int nowLevel, Tables tables = MergeTables::OfDevice());
  static bool IsLevelUp(int nowLevel, int maxLevel) { return nowLevel < maxLevel; }
  static int GetMaxLevelExp(const CardModel& card, Tables tables = MergeTables::OfDevice());  // that it still lacks
  static int GetExpPercent(int currentExp, int nextLevelupExp);
  static int GetAttackOrDefence(const CardMstModel& cardMstModel, int cardLevel, CalcStatusType calcStatusType);

  // --- Skills

  static Data::Card::SkillLevelData CalcSkillLevel(const CardModel& base, const CardModels& materials, CalcType type,
                                                   float greatSuccessRate, Tables tables = MergeTables::OfDevice());
  static Data::Card::SkillLevelData CalcSkillLevel(const CardModel& base, const MaterialModels& materials,
                                                   CalcType type, float greatSuccessRate,
                                                   Tables tables = MergeTables::OfDevice());
  static float GetMaterialCardSkillExpRate(const CardModel& base, const CardModel& material, CalcType type,
                                           CalcSkillType skill, Tables tables = MergeTables::OfDevice());
  static int GetMaterialCardSkillExp(const CardModel& material, CalcSkillType skill,
                                     Tables tables = MergeTables::OfDevice());
  static SkillExp AddSkillExp(const CardModel& base, int addSkillExp, CalcSkillType skill,
                              Tables tables = MergeTables::OfDevice());
  static int GetNowLevelTotalSkillExp(int nowLevel, int nowExp, Tables tables = MergeTables::OfDevice());
  static int GetSkillExpPercent(int skillExp, int maxLevel,
                                Tables tables = MergeTables::OfDevice());  // of such a total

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
using Util::Card::MergeTables;
}  // namespace Varek
