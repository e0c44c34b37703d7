#pragma once
#include "engine/data/Format.h"
#include "game/Varek.h"

namespace Quarn {

struct ToStringExtand {
  // How the player's language writes a whole number: "1,234,567". Fractions are rounded.
  template <class T>
  static std::string ToStringWithComma(T number) {
    return FormatNumber(number, "N0", PlayersCulture());
  }
  static const Culture& PlayersCulture();  // for other patterns
};

}  // namespace Quarn
