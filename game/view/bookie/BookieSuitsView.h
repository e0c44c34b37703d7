#pragma once
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/Varek.h"

namespace Varek::View::Bookie {

// What a bet names: one suit with its name, or three in their order.
class BookieSuitsView : public Component {
 public:
  void Show(int bookieNumber);

 private:
  struct SingleIcon : Component {
    WIRED(Image, icon);
    WIRED(Text, nameText);
  };
  struct MultiIcon : Component {
    WIRED_LIST(Image, icons, 3);
  };
  WIRED(SingleIcon, bookieGroupRankSingleIcon);
  WIRED(MultiIcon, bookieGroupRankMultiIcon);
};

}  // namespace Varek::View::Bookie

namespace Varek {
using View::Bookie::BookieSuitsView;
}  // namespace Varek
