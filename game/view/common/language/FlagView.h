#pragma once
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/Varek.h"

namespace Varek::View::Common {

// The flag that has been chosen on a form. One without a picture has its country's name.
class FlagView : public Component {
 public:
  void Show(int code, const SpritePtr& flag);  // below 0: any flag
  static std::string NameOf(int code);         // 0 is the flag of no country

 private:
  WIRED(Image, flagImage);
  WIRED(Text, flagText);
};

}  // namespace Varek::View::Common

namespace Varek {
using View::Common::FlagView;
}
