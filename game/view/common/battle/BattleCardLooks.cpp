/*
 * Small lookups and calls that decide how a card looks when it is used or when an art acts on it.
 * Rarity picks a frame number or an effect trigger through one bounds-checked lookup. An art's
 * effect type decides which of the card's buff methods are called, with the same on/off flag for
 * each.
 */
#include "game/view/common/battle/BattleCardLooks.h"

#include "engine/data/Text.h"

namespace Varek::View::Common::Battle {

namespace {
enum class DurationEffect { Attribute = 1, Sp = 2, DetailType = 3, AttributeAndSp = 5 };
constexpr int longestSentence = 22;
constexpr float useEffectScale = 80;

// A rarity outside the table, negative ones included, yields 0 and is not an error.
int ByRarity(std::span<const int> table, int rarity) {
  return rarity >= 0 && rarity < std::ssize(table) ? table[static_cast<size_t>(rarity)] : 0;
}
}  // namespace

int SkillNameFrameOf(int rarity) {
  constexpr int frames[] = {0, 1, 1, 1, 2, 3, 4, 4};
  return ByRarity(frames, rarity);
}

int CheckUseCardEffectNumber(int realRare) {
  constexpr int triggers[] = {0, 3, 3, 3, 3, 2, 1, 1};
  return ByRarity(triggers, realRare);
}

void PlayUseEffect(const Ref<Engine::Effect>& original, const BattleSkillCardButtonViewBase& card) {
  const auto effect = Instantiate(original, &card.Group());
  effect->GetObject().GetTransform().SetScale({useEffectScale, useEffectScale});
  effect->GetObject().GetTransform().SetMirrored(true);
  effect->Trigger(CheckUseCardEffectNumber(card.cardRareCheck));
}

std::string ShortDescription(const std::string& description) {
  const std::string sentence = description.substr(0, description.find("。"));
  // The cut drops the mark itself; without a mark, find gives npos and substr keeps the whole
  // text. A sentence counted at 23 or more gives way to the first line, which may be longer still.
  return Utf16Length(sentence) > longestSentence ? description.substr(0, description.find('\n')) : sentence;
}

void ArtAffectToCard(BattleSkillCardButtonViewBase& card, const Model::Art::ArtMstModel& art, bool onOff) {
  using enum DurationEffect;
  // AttributeAndSp passes both of the first two tests, so the power-up and the SP change go on and
  // off together. A number outside the enum matches none and leaves the card as it is.
  const auto effect = static_cast<DurationEffect>(art->durationEffectType);
  if (effect == Attribute || effect == AttributeAndSp)
    card.SkillBuffEffectAttributeView(art->durationEffectAttribute, onOff, false);
  if (effect == Sp || effect == AttributeAndSp)
    card.SkillBuffSpChange(art->durationEffectAttribute, art->durationEffectValue, onOff);
  if (effect == DetailType) card.SkillBuffEffectDetailTypeView(art->durationEffectDetailType, onOff);
}

}  // namespace Varek::View::Common::Battle
