#pragma once
#include <initializer_list>
#include <string>
#include <string_view>

#include "common/LuskoCommon.h"
#include "engine/data/Format.h"

namespace LuskoCommon {

// The names of relay commands and their parameters.
struct StringUtil {
  // "AttackPlayerMulti" becomes "attack_player_multi": one underscore a capital.
  static std::string ToSnake(std::string_view str);
  // Names and values in turn: "cardId=5&rank=2&". Values are not escaped.
  static std::string GetUrlParam(std::initializer_list<FormatArgument> paramList);
};

}  // namespace LuskoCommon
