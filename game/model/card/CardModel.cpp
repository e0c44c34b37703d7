/*
 * Builds preview cards, changes flags on a card's record, and works out the skill names, pictures
 * and shader keywords that screens show for a card. Preview fills a record from the master and the
 * slots and hands all three to the usual constructor, so the getters work on it as on any other
 * card. Skill progress goes through ProgressOf, which gathers the four values of one slot for
 * IsMaxSkillLevel. The pickup methods and the limit break text choose by card type and by what
 * fills the slots, and fall back to an empty text or picture.
 */
#include "game/model/card/CardModel.h"

#include "engine/core/Log.h"
#include "game/view/common/LocalImageAssetProvider.h"

namespace Varek::Model::Card {

using Skill::SkillCategory;

Ptr<CardModel> CardModel::Preview(const CardMstModel& cardMstModel, CardSlots slots) {
  // Without a master there are no stats to compute, so the result is an empty model and the given
  // slots are dropped.
  if (!cardMstModel) return MakePtr<CardModel>(CardDataModel(), CardMstModel());
  // The preview stands at the master's own maximum, so level and maxLevel are equal and the stats
  // below are computed for that level.
  const int level = cardMstModel.OriginalMaxLevel();
  CardDataRecord card{
      .cardMstId = cardMstModel->cardMstId, .userId = 1, .level = level, .maxLevel = level, .openedStoryStep = 1};
  // Each skill is shown at its highest level, so current and maximum get the same number.
  card.frontSkillLevel = card.frontSkillMaxLevel = slots.frontSkillMstModel->maxLevel;
  card.autoSkillLevel = card.autoSkillMaxLevel = slots.autoSkillMstModel->maxLevel;
  card.questSkillLevel = card.questSkillMaxLevel = slots.questSkillMstModel->maxLevel;
  card.protectorSkillLevel = card.protectorSkillMaxLevel = slots.protectorSkillMstModel.OrBlank().maxLevel;
  card.attack = cardMstModel.StatAt(CardStat::Attack, level);
  card.magicAttack = cardMstModel.StatAt(CardStat::MagicAttack, level);
  card.defence = cardMstModel.StatAt(CardStat::Defence, level);
  card.magicDefence = cardMstModel.StatAt(CardStat::MagicDefence, level);
  // The slots are moved last, because the skill levels above are still read from them.
  return MakePtr<CardModel>(CardDataModel(std::move(card)), cardMstModel, std::move(slots));
}

// The row is shared with whoever else has read it, so the model goes on with a copy.
void CardModel::Change(bool CardDataRecord::* flag, bool value) {
  // Taken by value, so that the write below can't reach the shared row.
  auto card = cardDataModel.CardDataRecord();
  if (!card) return;
  (*card).*flag = value;
  // Replaces the whole record, so a reference obtained earlier from the old one shouldn't be used
  // after this.
  cardDataModel = CardDataModel(std::move(*card));
}

std::optional<CardDataRecord> CardModel::SetNightmareSearch(bool isNightmareSearch) {
  Change(&CardDataRecord::isNightmareSearch, isNightmareSearch);
  // Hands back the record as it now stands, for the caller to store, or nothing if the card has no
  // record.
  return cardDataModel.CardDataRecord();
}

CardModel::SkillProgress CardModel::ProgressOf(SkillSlot slot) const {
  switch (slot) {
    case SkillSlot::Front: return {FrontSkillLevel(), FrontSkillMaxLevel(), FrontSkillExp(), FrontSkillExpPercent()};
    case SkillSlot::Auto: return {AutoSkillLevel(), AutoSkillMaxLevel(), AutoSkillExp(), AutoSkillExpPercent()};
    case SkillSlot::Quest: return {QuestSkillLevel(), QuestSkillMaxLevel(), QuestSkillExp(), QuestSkillExpPercent()};
    case SkillSlot::Protector:
      return {ProtectorSkillLevel(), ProtectorSkillMaxLevel(), ProtectorSkillExp(), ProtectorSkillExpPercent()};
  }
  // Reached only by a value outside the enum, which reads as zero progress.
  return {};
}

bool CardModel::IsMaxSkillLevel(SkillSlot slot) const {
  const SkillProgress progress = ProgressOf(slot);
  // Level 5 of 5 is full and 4 of 5 is not. A card at hand whose slot has 0 of 0 counts as full
  // too, so an absent skill doesn't hold it back.
  return HasCardData() && progress.level >= progress.maxLevel;
}

int CardModel::LimitBreakSkillMstId() const {
  // The master row still names the skill when its slot was left unfilled.
  return HasLimitBreakSkill() ? slots.limitBreakSkillMstModel->limitBreakSkillMstId : Row().limitBreakSkillMstId;
}

std::string CardModel::RangeTypeName(int rangeType) {
  constexpr int oneTarget = 1, allTargets = 2;
  if (rangeType == oneTarget) return CardMstModel::SkillRangeTypeSingleString();
  if (rangeType == allTargets) return CardMstModel::SkillRangeTypeWholeString();
  // Any other number, 0 included, shows as a dash.
  return "-";
}

std::string CardModel::GetLimitBreakArtSkillName(int limitBreakCount) const {
  if (!HasLimitBreakArt()) return "";
  // The count falls back twice. Asked with 0, a card with 2 limit breaks looks up 2, while one
  // with none looks up 1 and so shows what the first would bring.
  if (limitBreakCount == 0) limitBreakCount = LimitBreakCount();
  if (limitBreakCount == 0) limitBreakCount = 1;
  for (const auto& effect : *slots.limitBreakNightmareEffectMstModelList)
    if (effect->limitBreakCount == limitBreakCount) return effect->description;
  // No effect is listed for this count.
  return "";
}

std::string CardModel::GetPickupSkillName(int pickupSkillType) const {
  // A protector has one skill to show, so the requested type is ignored.
  if (CardType() == CardType::Protector) return ProtectorSkillName();
  const bool isArt = CardType() == CardType::Art;
  // The cast accepts any number; one that matches no case ends at the empty text below.
  switch (static_cast<SkillCategory>(pickupSkillType)) {
    // A nightmare has its arts where other cards have skills, and has nothing to show for Auto and
    // LimitBreak.
    case SkillCategory::Front: return isArt ? GvGArtName() : FrontSkillName();
    case SkillCategory::Quest: return isArt ? QuestArtName() : QuestSkillName();
    case SkillCategory::Auto: return isArt ? "" : AutoSkillName();
    case SkillCategory::LimitBreak: return isArt ? "" : LimitBreakSkillName();
    case SkillCategory::None: break;
  }
  return "";
}

SpritePtr CardModel::GetPickupSkillImage(int pickupSkillType) const {
  using enum SkillCategory;
  if (CardType() == CardType::Protector) return LocalImageAssetProvider::GetProtectorSkillImage();
  const auto category = static_cast<SkillCategory>(pickupSkillType);
  // Follows the cases of GetPickupSkillName: Front and Quest suit every type that gets here, Auto
  // and LimitBreak all but nightmares. Change the two together, or a name may appear without its
  // picture.
  const bool hasSuchSkills = category == Front || category == Quest ||
                             (CardType() != CardType::Art && (category == Auto || category == LimitBreak));
  if (hasSuchSkills) return LocalImageAssetProvider::GetSkillImage(pickupSkillType);
  Log::Warning("ピックアップの注目スキルは見つかりませんでした。");
  return LocalImageAssetProvider::GetEmptyImage();
}

void CardModel::SetShaderKeywords(Material& material, CardShaderType shaderType) {
  static constexpr const char* keywords[] = {"_GROW", "_OUTLINE_RIM", "_GLOW_LL1", "_GLOW_LL2"};
  // A value out of range leaves the material as it was, whereas None goes on and clears its
  // keywords.
  if (shaderType < CardShaderType::None || shaderType > CardShaderType::LightLL2) return;
  // Loops over a copy of the set, as switching keywords off may change the original during the
  // loop. Everything the material reports is switched off, not only the four above.
  for (const std::string& keyword : std::set(material.Keywords())) material.SetKeyword(keyword, false);
  // The table has no entry for None, hence the minus 1: value 1 picks _GROW and value 4 picks
  // _GLOW_LL2. A new shader type needs its keyword at the matching place.
  if (shaderType != CardShaderType::None) material.SetKeyword(keywords[static_cast<int>(shaderType) - 1], true);
}

}  // namespace Varek::Model::Card
