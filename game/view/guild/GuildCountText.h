#pragma once
#include "engine/data/Format.h"
#include "game/Varek.h"

namespace Varek::View::Guild {

// "3/15", in a colour that warns when there is no more room.
inline std::string GuildCountText(int count, int most) {
  constexpr const char *normalTextColor = "#E0D8CB", *alertTextColor = "#B42F00";
  return Format("<color={0}>{1}</color>/{2}", count >= most ? alertTextColor : normalTextColor, count, most);
}

}  // namespace Varek::View::Guild
