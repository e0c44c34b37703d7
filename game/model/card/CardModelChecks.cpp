/*
 * Decides whether a card can break its limit, evolve or be customized, and gives localized reasons
 * for a refusal. Each CheckCan method tests its conditions, stores the outcome in its own
 * CheckResult member and returns the same answer as a bool. Material checks go through ItemsFor,
 * which writes the required counts into the item models, and AreHeld, which compares those counts
 * with what is held.
 */
#include "game/global/language/LocalizationManager.h"
#include "game/model/card/LimitBreakRules.h"
#include "game/model/card_customize/CardParameterCustomMstModel.h"

namespace Varek::Model::Card {

namespace {

using Items = CardModel::Items;

constexpr int notEvolvedKey = 22894;
constexpr const char* notEvolvedText = "進化していないため\nカスタマイズできません";

// The result shares the item models of the given list, so SetRequiredCount also changes what other
// holders of them see. A later call for another recipe with the same item overwrites the count.
template <class Recipe>
Items ItemsFor(const Recipe& recipe, const Items& items) {
  Items needed;
  if (!recipe) return needed;
  for (const auto [itemMstId, num] : recipe.ItemCosts()) {
    const auto item = std::ranges::find(items, itemMstId, [](const auto& each) { return each->ItemMstId(); });
    if (item == items.end()) continue;
    (*item)->SetRequiredCount(num);
    needed.push_back(*item);
  }
  return needed;
}

// Reads the counts that ItemsFor has just set, so it must get that function's result. An empty
// list counts as held, and that is what a card without a recipe gives.
bool AreHeld(const Items& needed) {
  return std::ranges::all_of(needed, [](const auto& item) { return item->Count() >= item->RequiredCount(); });
}

}  // namespace

// Returns false so that a check can store its reason and answer in one return statement.
bool CardModel::CheckResult::Refuse(int textKey, std::string_view japanese) {
  reason = LocalizationManager::Localize(textKey, japanese);
  return isPossible = false;
}

// The limit comes first, so a card at its maximum gets that reason even with materials at hand.
// One fitting card or item is enough.
bool CardModel::CheckCanLimitBreak(const Items& itemModelList, const CardModels& cardModelList) {
  if (IsMaxLimitBreakCount()) return limitBreak.Refuse(51375, "上限のため限界突破できません");
  const auto isMaterial = [this](const auto& other) { return BreaksLimitOf(*other, *this); };
  if (std::ranges::any_of(cardModelList, isMaterial) || std::ranges::any_of(itemModelList, isMaterial))
    return limitBreak.Allow();
  return limitBreak.Refuse(20855, "素材不足のため限界突破できません");
}

bool CardModel::CanLimitBreakGold(int userGold, const CardModels& materialCardModelList) const {
  // With a base cost of 100, level 50 and two materials of base cost 100, the price is 100 * 50 +
  // 200 = 5200. The product is taken in 64 bits because it could overflow an int.
  int64_t cost = static_cast<int64_t>(BaseLimitBreakCost()) * Level();
  for (const auto& material : materialCardModelList) cost += material->BaseLimitBreakCost();
  return materialCardModelList.empty() || userGold >= cost;
}

// Only the first failure is reported. The required counts on the items are refreshed by the
// material test, so they stay as they were when the level is too low.
bool CardModel::CheckCanEvolution(const Items& itemModelList, int userGold) {
  if (!CanEvolutionLevel()) return evolution.Refuse(21515, "MAXレベルに達していないため進化できません");
  if (!CanEvolutionMaterial(itemModelList)) return evolution.Refuse(20118, "素材不足のため進化できません");
  if (!CanEvolutionGold(userGold)) return evolution.Refuse(21516, "ゴールド不足のため進化できません");
  return evolution.Allow();
}

Items CardModel::GetEvolveItemModelList(const Items& itemModelList) const {
  return ItemsFor(slots.cardEvolutionMstModel, itemModelList);
}

bool CardModel::CanEvolutionMaterial(const Items& itemModelList) const {
  return AreHeld(GetEvolveItemModelList(itemModelList));
}

int CardModel::GetEvolutionMaxCount() const {
  if (MaxEvolutionLevel() > 0) return MaxEvolutionLevel();
  // Without a level of its own the card counts its forms: three rows with one unique id mean two
  // evolutions. The size becomes an int before the subtraction, so no rows give -1, which is
  // raised to 0.
  return std::max(0, static_cast<int>(CardMstModelRepository::GetItrByUniqueID(CardUniqueId()).size()) - 1);
}

bool CardModel::CheckCanParameterCustomize(const Items&) {
  // An evolution row means that the card can still evolve, so customizing waits for the last form.
  if (slots.cardEvolutionMstModel) return parameterCustomize.Refuse(notEvolvedKey, notEvolvedText);
  if (IsCardParameterMaxStatus()) return parameterCustomize.Refuse(22895, "MAXのため\nカスタマイズできません");
  return parameterCustomize.Allow();
}

// A card without a row of limits counts as full, so CheckCanParameterCustomize refuses it.
// Otherwise one bonus below its limit is enough to keep customizing open.
bool CardModel::IsCardParameterMaxStatus() const {
  const auto limits = CardParameterCustomMstModelRepository::GetByCardMstId(CardMstId());
  return !limits ||
         (PlusAttack() >= limits->maxPlusAttack && PlusDefence() >= limits->maxPlusDefence &&
          PlusMagicAttack() >= limits->maxPlusMagicAttack && PlusMagicDefence() >= limits->maxPlusMagicDefence);
}

bool CardModel::CheckCanSkillCustomize(const Items& itemModelList) {
  using enum skillCustomizeErrorType;
  const bool isEvolved = !slots.cardEvolutionMstModel, hasMaterial = CanSkillCustomizeMaterial(itemModelList);
  if (isEvolved && hasMaterial) return skillCustomize.Allow();
  // Evolved without material gives MaterialShortage, not evolved with material gives OnlyText, and
  // neither gives All. The field is written only on a refusal, so it says nothing after Allow.
  skillCustomizeError = isEvolved ? MaterialShortage : hasMaterial ? OnlyText : All;
  if (isEvolved) return skillCustomize.Refuse(22896, "素材が不足しているため、カスタマイズできません");
  if (hasMaterial) return skillCustomize.Refuse(notEvolvedKey, notEvolvedText);
  return skillCustomize.isPossible = false;  // the popup puts both reasons together
}

Items CardModel::GetSkillCustomizeItemModelList(const Items& itemModelList) const {
  return ItemsFor(slots.cardSkillCustomMstModel, itemModelList);
}

bool CardModel::CanSkillCustomizeMaterial(const Items& itemModelList) const {
  return AreHeld(GetSkillCustomizeItemModelList(itemModelList));
}

// A kind of skill that the card lacks doesn't hold it back.
bool CardModel::IsMaxStatus() const {
  return IsMaxLevel() && (!HasFrontSkill() || IsMaxFrontSkillLevel()) && (!HasAutoSkill() || IsMaxAutoSkillLevel()) &&
         (!HasQuestSkill() || IsMaxQuestSkillLevel()) && (!HasProtectorSkill() || IsMaxProtectorSkillLevel());
}

bool CardModel::IsMergeMaterial() const {
  // Relies on the order of the enum: a new value placed between these two would count as well.
  return CardDetailType() >= CardDetailType::WeaponMergeMaterial &&
         CardDetailType() <= CardDetailType::ArtMergeMaterial;
}

bool CardModel::IsAvailableDispatch() const {
  // A card must meet all terms, and an empty list lets it go. Level and rarity are minimums, so
  // level 50 meets a term of 40, while attribute and kind must be equal.
  return std::ranges::all_of(nightmareSearchTermsMstModelItr, [this](const auto& term) {
    switch (term.TermsType()) {
      case Data::Mst::TermsType::Level: return Level() >= term->termsValue;
      case Data::Mst::TermsType::Rarity: return Rarity() >= term->termsValue;
      case Data::Mst::TermsType::Attribute: return Row().attribute == term->termsValue;
      case Data::Mst::TermsType::Kind: return Kind() == term->termsValue;
      case Data::Mst::TermsType::CardUniqueId: break;
    }
    return true;
  });
}

}  // namespace Varek::Model::Card
