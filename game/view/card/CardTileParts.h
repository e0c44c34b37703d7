#pragma once
#include <array>

#include "engine/core/scene/WiredOptional.h"
#include "engine/motion/Particles.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/model/card/CardTypes.h"

// The parts of a card's tile that have parts of their own.
namespace Varek::View::Card {

// What the log says when a part of a card's display refuses a value.
inline constexpr const char* noSuchValue = "値が存在しない";

// Shows or hides a part, when the view has it.
void ShowPart(const Ref<Component>& part, bool isShown);
bool IsPartShown(const Ref<Component>& part);

// A few characters on a ground that comes and goes with them.
class CardTileLabel : public Component {
 public:
  WIRED(Text, valueText);
};

// Knows all numbers of a card, and shows one of them with its icons.
class CardStatusPlate : public Component {
 public:
  void SetValue(CardNumberViewType kind, std::string text) { values.at(static_cast<size_t>(kind)) = std::move(text); }
  // The plate stays empty for a kind that is no number, or that it was never told.
  void ShowValue(CardNumberViewType kind);
  bool ShowsValue() const { return IsPartShown(valueText); }
  void Clear();

 private:
  WIRED_LIST(Image, icons, 2);
  WIRED(Text, valueText);

  std::array<std::string, static_cast<size_t>(CardNumberViewType::MagicAttackDefence) + 1> values;
};

// Shines around the mark of a limit-break skill: faintly where it could be switched on, strongly where it is.
class LimitBreakSkillGlow : public Component {
 public:
  WIRED(Particles, limitBreakSkillIconParticleNormal);
  WIRED(Particles, limitBreakSkillIconParticleStrong);
  WIRED(Particles, limitBreakSkillIconParticleAddFlare);
};

// Marks a chosen tile, in one of three ways.
class CardSelectFrame : public Component {
 public:
  void ShowNumber(int number);
  void ShowProtectorPart(CardDetailType part);
  void ShowLabel();
  void Hide();

 private:
  void ShowOnly(const Ref<Component>& mark);

  WIRED(Text, cardSelectCountValueText);
  WIRED_OPTIONAL(Text, cardSelectValueText);
  WIRED_OPTIONAL(Image, cardSelectPart);
};

}  // namespace Varek::View::Card
