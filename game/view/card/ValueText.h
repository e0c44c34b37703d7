#pragma once
#include "engine/ui/Text.h"
#include "game/Varek.h"

namespace Varek::View::Card {

// The base of the parts that show one value of a card or a job. Such a part is a text, and the layout that places it
// styles it as one. A negative number or an empty text is no value: it is logged, and what was shown stays.
//
//   WIRED(CostValue, costValue);  // "costValue": {"style": "number", "at": "top right", "size": [90, 34]}
//   costValue->SetCostValueView(card->DeckCost());
class ValueText : public Text {
 public:
  void SetActiveText(bool isActive) { GetObject().SetActive(isActive); }

  // False when one of them is no value, which is then in the log.
  static bool Accepts(std::initializer_list<int> numbers);
  static bool Accepts(const std::string& words);

  static std::string Grouped(int number);
  static std::string Plain(int number) { return std::to_string(number); }
  static std::string InRiseColor(const std::string& words);
  static std::string Risen(int number) { return InRiseColor(Grouped(number)); }
  // In the colour of a rise unless the two numbers are equal.
  static std::string Compared(const std::string& words, int after, int before, std::string_view defaultColor);

 protected:
  using Format = std::string (*)(int);

  // Each says whether it has written.
  bool Show(int number, Format format = Grouped, const std::string& prefix = {});
  bool Show(const std::string& words);
  bool ShowRisen(const std::string& words) { return Accepts(words) && Show(InRiseColor(words)); }
  bool ShowAfter(int after, int before, std::string_view defaultColor, Format format = Grouped);
  bool ShowUnlessZeroIn(std::string_view color, int number);
};

}  // namespace Varek::View::Card
