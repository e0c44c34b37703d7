#pragma once
#include <string>
#include <vector>

#include "engine/render/text/TextLayout.h"

namespace Engine {

// Where each line begins, for who cuts a text as it is laid out: LineStarts(text->GetLayout()). Indices count UTF-16
// units of the text as given, tags included.
std::vector<int> LineStarts(const TextLayout& layout);

// For each index whether a line may begin there; the end counts.
std::vector<bool> FindLineBreaks(const std::u16string& text);

}  // namespace Engine
