/*
 * Checks, formats and colours a value before it becomes the text of a part. The Show functions
 * pass through Accepts, which logs a refusal, and they return false without touching the text.
 */
#include "game/view/card/ValueText.h"

#include "engine/core/Log.h"
#include "game/config/ViewDefine.h"
#include "game/global/ToStringExtand.h"
#include "game/view/card/CardTileParts.h"

namespace Varek::View::Card {

static bool LogUnless(bool isValue) {
  if (!isValue) Log::Error("{}", noSuchValue);
  return isValue;
}

// One negative number refuses the whole list. The list must not be empty, since std::min has no
// result for it.
bool ValueText::Accepts(std::initializer_list<int> numbers) { return LogUnless(std::min(numbers) >= 0); }

bool ValueText::Accepts(const std::string& words) { return LogUnless(!words.empty()); }

std::string ValueText::Grouped(int number) { return ToStringExtand::ToStringWithComma(number); }

std::string ValueText::InRiseColor(const std::string& words) {
  return ViewDefine::ColorText(words, ViewDefine::BaseRedColor);
}

std::string ValueText::Compared(const std::string& words, int after, int before, std::string_view defaultColor) {
  return after == before ? ViewDefine::ColorText(words, defaultColor) : InRiseColor(words);
}

bool ValueText::Show(int number, Format format, const std::string& prefix) {
  // The number is checked before it is formatted: as text, "-5" is not empty and would pass the
  // check for words.
  return Accepts({number}) && Show(prefix + format(number));
}

bool ValueText::Show(const std::string& words) {
  if (!Accepts(words)) return false;
  SetText(words);
  return true;
}

bool ValueText::ShowAfter(int after, int before, std::string_view defaultColor, Format format) {
  // Only after is checked; before merely decides the colour.
  return Accepts({after}) && Show(Compared(format(after), after, before, defaultColor));
}

bool ValueText::ShowUnlessZeroIn(std::string_view color, int number) {
  // Zero is written without colour. A negative number takes the same branch, where Show refuses
  // it.
  return number > 0 ? Show(ViewDefine::ColorText(Grouped(number), color)) : Show(number);
}

}  // namespace Varek::View::Card
