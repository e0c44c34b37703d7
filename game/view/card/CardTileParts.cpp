/*
 * Switches the small parts of a card tile on and off and fills them with text and sprites. The
 * status plate keeps one text for each kind of number and shows one at a time, with up to two
 * icons taken from a fixed table. The select frame shows one mark and hides the others, which
 * ShowOnly does for its three ways of marking.
 */
#include "game/view/card/CardTileParts.h"

#include "engine/ui/looks/SpriteSource.h"
#include "game/view/common/LocalImageAssetProvider.h"

namespace Varek::View::Card {

namespace {

struct NumberIcons {
  CardNumberViewType kind;
  // A row with one name leaves the second pointer null. TotalAttack thus fills both icons, while
  // Cost fills the first and hides the second.
  std::array<const char*, 2> sprites;
};
using enum CardNumberViewType;
constexpr NumberIcons numberIcons[] = {{PhysicalAttack, {"stat-attack"}},
                                       {MagicalAttack, {"stat-magic-attack"}},
                                       {Cost, {"stat-cost"}},
                                       {PhysicalDefence, {"stat-defence"}},
                                       {MagicalDefence, {"stat-magic-defence"}},
                                       {QuestSkillLevel, {"skill-quest"}},
                                       {QuestSupportSkillLevel, {"skill-protector"}},
                                       {GvgSkillLevel, {"skill-front"}},
                                       {GvgSupportSkillLevel, {"skill-auto"}},
                                       {TotalPower, {"star"}},
                                       {TotalAttack, {"stat-attack", "stat-magic-attack"}},
                                       {TotalDefence, {"stat-defence", "stat-magic-defence"}},
                                       {AttackDefence, {"stat-attack", "stat-defence"}},
                                       {MagicAttacksMagicDefence, {"stat-magic-attack", "stat-magic-defence"}},
                                       {AttackMagicDefence, {"stat-attack", "stat-magic-defence"}},
                                       {MagicAttackDefence, {"stat-magic-attack", "stat-defence"}}};

}  // namespace

void ShowPart(const Ref<Component>& part, bool isShown) {
  if (part) part->GetObject().SetActive(isShown);
}

// A missing part counts as hidden.
bool IsPartShown(const Ref<Component>& part) { return part && part->GetObject().IsActiveSelf(); }

void CardStatusPlate::ShowValue(CardNumberViewType kind) {
  const std::string& value = values.at(static_cast<size_t>(kind));
  ShowPart(valueText, !value.empty());
  valueText->SetText(value);
  // A kind without a row, such as Level, runs to the end of the table and is shown as text without
  // icons.
  const auto* row = std::ranges::find(numberIcons, kind, &NumberIcons::kind);
  for (size_t i = 0; i < icons.size(); i++) {
    const char* sprite = value.empty() || row == std::end(numberIcons) ? nullptr : row->sprites.at(i);
    ShowPart(icons[i], sprite);
    if (sprite) icons[i]->SetSprite(SpriteSource::Find(sprite));
  }
}

void CardStatusPlate::Clear() {
  values = {};
  // The stored texts are gone by now, so this also hides the text and the icons of the last number
  // shown.
  ShowValue(CardNumberViewType::None);
}

void CardSelectFrame::ShowNumber(int number) {
  cardSelectCountValueText->SetText(std::to_string(number));
  ShowOnly(cardSelectCountValueText);
}

void CardSelectFrame::ShowProtectorPart(CardDetailType part) {
  if (cardSelectPart)
    cardSelectPart->SetSprite(LocalImageAssetProvider::GetCardDetailTypeImage(static_cast<int>(part)));
  ShowOnly(cardSelectPart);
}

void CardSelectFrame::ShowLabel() { ShowOnly(cardSelectValueText); }

void CardSelectFrame::Hide() {
  GetObject().SetActive(false);
  cardSelectCountValueText->SetText("");
}

// When the wanted mark is missing from the view, the others are still hidden and the frame itself
// still appears.
void CardSelectFrame::ShowOnly(const Ref<Component>& mark) {
  for (const auto& each :
       std::initializer_list<Ref<Component>>{cardSelectCountValueText, cardSelectValueText, cardSelectPart})
    ShowPart(each, each == mark);
  GetObject().SetActive(true);
}

}  // namespace Varek::View::Card
