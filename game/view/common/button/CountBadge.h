#pragma once
#include "engine/ui/Text.h"
#include "game/Varek.h"

namespace Varek::View::Common {

// How many things wait behind a button; hidden while none does.
class CountBadge : public Component {
 public:
  void Show(int count);
  void ShowText(const std::string& text);

 private:
  WIRED(Text, valueText);
};

}  // namespace Varek::View::Common

namespace Varek {
using View::Common::CountBadge;
}  // namespace Varek
