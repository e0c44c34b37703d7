/*
 * Writes a number or a text into a badge and shows or hides it.
 */
#include "game/view/common/button/CountBadge.h"

namespace Varek::View::Common {

void CountBadge::Show(int count) {
  constexpr int most = 99;
  ShowText(count > most ? "99+" : std::to_string(count));
  // Has to follow ShowText, which shows the badge for any text; the other way round a count of 0
  // would stay visible.
  GetObject().SetActive(count > 0);
}

void CountBadge::ShowText(const std::string& text) {
  valueText->SetText(text);
  GetObject().SetActive(true);
}

}  // namespace Varek::View::Common
