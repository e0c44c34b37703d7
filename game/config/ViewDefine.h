#pragma once
#include <fmt/core.h>

#include <array>
#include <string>
#include <vector>

#include "engine/core/Geometry.h"
#include "game/Varek.h"

namespace Varek::Config {

// What views have in common.
struct ViewDefine {
  // A colour for graphics, as the theme shows it, and as rich text writes it.
  struct HexColor {
    const char* hex;

    operator Color() const;
    constexpr operator std::string_view() const { return hex; }
  };

  static constexpr HexColor labelWhiteColor{"E0D8CB"}, labelDarkBrownColor{"382F28"}, labelOrangeColor{"ffffcc"},
      labelRedColor{"B42F00"}, labelRed2Color{"a54410"}, labelBlackColor{"372F24"}, labelBlack2Color{"473d35"},
      labelGoldColor{"e0ca81"}, labelblueColor{"447573"};
  static constexpr HexColor buttonEnableColor{"FFFFFFFF"}, buttonDisableColor{"8B8B8BFF"},
      buttonLabelDisableColor{"636363FF"}, buttonEnableDarkBrownColor{"323232"};
  static constexpr HexColor BaseRedColor{"B42F00"}, BaseDarkBrownColor{"382F28"}, museumGreyColor{"969696FF"},
      gachaRateBackgroundDisableColor{"2F2F2FCC"}, gachaRateDisableColor{"2F2F2FFF"},
      recycleGachaRateDisableColor{"7F7F7FFF"}, BbsDeleteTextColor{"8F806C"},
      GvgBattleMemberListBuffTextColor{"a54410ff"}, DeckMinusStatusColor{"1E8A7A"},
      DrellShootingGachaLabelLightRedColor{"d9783d"};
  static constexpr Color alphaWhite{1, 1, 1, 0};

  static std::string ColorText(std::string_view text, std::string_view hexColor) {
    return fmt::format("<color=#{}>{}</color>", hexColor, text);
  }

  // Skill names write their levels 1 to 9 in one of two ways.
  static constexpr std::array<const char*, 2> StringSkillLevelDic[] = {
      {"", ""},    {"壱", "I"}, {"弐", "Ⅱ"}, {"参", "Ⅲ"}, {"肆", "Ⅳ"},
      {"伍", "Ⅴ"}, {"陸", "Ⅵ"}, {"漆", "Ⅶ"}, {"捌", "Ⅷ"}, {"玖", "Ⅸ"}};

  // The words that a player searches for.
  static std::vector<std::string> GetSplitString(std::string_view compareString);
};

}  // namespace Varek::Config

namespace Varek {
using Config::ViewDefine;
}  // namespace Varek
