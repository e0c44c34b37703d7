#pragma once
#include <string_view>
#include <vector>

#include "common/LuskoCommon.h"

namespace LuskoCommon {

// A text as it appears character by character: its beginnings, each one character longer, the last one the whole. None
// ends inside a tag, or between a letter and its marks. They point into the text.
//
//   for (const auto beginning : TypingSteps(line)) { co_await Seconds(0.1); text->SetText(beginning); }
std::vector<std::string_view> TypingSteps(std::string_view text);

}  // namespace LuskoCommon
