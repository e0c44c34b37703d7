#pragma once
#include "game/global/ToStringExtand.h"

namespace Varek::View::Common {

// "Whetstone ×3"; a single one is its name.
inline std::string NameWithNumber(const std::string& name, int num) {
  return num > 1 ? name + " ×" + ToStringExtand::ToStringWithComma(num) : name;
}

}  // namespace Varek::View::Common
