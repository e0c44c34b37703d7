#pragma once
#include "engine/core/scene/Wired.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/Varek.h"

namespace Varek::View::Common {

// How many of a thing the player has, and how many are left after paying: "1,200 → 900".
class AmountChange : public Component {
 public:
  void Show(int before, int after);
  // What is there, when it doesn't suffice or nothing is paid.
  void ShowHeld(int amount);
  void SetColors(const Color& before, const Color& after);

 private:
  WIRED(Text, beforeText);
  WIRED(Image, arrowImage);
  WIRED(Text, afterText);
};

}  // namespace Varek::View::Common

namespace Varek {
using View::Common::AmountChange;
}  // namespace Varek
