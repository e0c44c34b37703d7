/*
 * Cuts a marked-up text into growing beginnings by finding character boundaries in the shown text
 * and mapping them back to the source.
 */
#include "common/util/Typing.h"

#include <unicode/ubrk.h>
#include <unicode/utf16.h>
#include <unicode/utf8.h>

#include <memory>

#include "engine/render/text/RichText.h"

namespace LuskoCommon {

std::vector<std::string_view> TypingSteps(std::string_view text) {
  const auto shown = Engine::RichText::Parse(text, true, {});
  UErrorCode error = U_ZERO_ERROR;
  const std::unique_ptr<UBreakIterator, decltype(&ubrk_close)> characters(
      ubrk_open(UBRK_CHARACTER, "", shown.text.data(), static_cast<int>(shown.text.size()), &error), ubrk_close);
  // Without a break iterator the whole text appears in a single step.
  if (U_FAILURE(error)) return {text};

  std::vector<std::string_view> steps;
  const int length = static_cast<int>(text.size());
  int bytes = 0, units = 0;
  for (int end; (end = ubrk_next(characters.get())) != UBRK_DONE;) {
    // Boundaries count UTF-16 units, the text is UTF-8: an emoji may be 2 units but 4 bytes.
    while (units < shown.sources[end] && bytes < length) {
      UChar32 codePoint;
      U8_NEXT_OR_FFFD(text.data(), bytes, length, codePoint);
      units += U16_LENGTH(codePoint);
    }
    steps.push_back(text.substr(0, bytes));
  }
  return steps;
}

}  // namespace LuskoCommon
