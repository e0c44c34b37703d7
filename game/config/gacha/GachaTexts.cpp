/*
 * Composes the gacha strings that a single key lookup can't give, adding a name, a size tag, a
 * cost or a colour.
 */
#include "game/config/gacha/GachaTexts.h"

#include "game/config/ViewDefine.h"

namespace Varek::Config::Gacha {

std::string GachaTexts::GachaRateTitleText(const std::string& name, int step) {
  constexpr TextKey withStep{51161};
  // The name is put in front and also passed on as the text's first argument.
  return name + " " + withStep(name, step);
}

std::string GachaTexts::CardLevelTextStr(int level, int maxLevel) {
  constexpr TextKey levels{50577};
  // Only the maximum carries a size tag; the level goes in as a bare number.
  return levels(level, fmt::format("<size=24px>{}</size>", maxLevel));
}

std::string GachaTexts::CardCostTextStr(int cost) {
  constexpr TextKey word{50544};
  return fmt::format("{}:{}", word(), cost);
}

std::string GachaTexts::GetRedString(std::string_view text) {
  return ViewDefine::ColorText(text, ViewDefine::labelRedColor);
}

}  // namespace Varek::Config::Gacha
