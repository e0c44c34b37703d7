/*
 * Loads row pictures through a store on the rows' parent, so that a picture outlasts the row that
 * first asked for it.
 */
#include "game/view/shop/ShopRow.h"

#include <map>

namespace Varek::View::Shop {

// Beside the rows, which come and go.
struct ShopIcons : Component {
  std::map<std::string, SpritePtr> byName;
};

void ShopRow::LoadIcon(PictureLoad& load, const std::string& name, RoutineOf<SpritePtr> picture,
                       std::function<void(const SpritePtr&)> show) {
  load.Stop();
  SpritePtr& known = GetObject().Parent()->NeedComponent<ShopIcons>()->byName[name];
  if (known) return show(known);
  // The reference stays valid while the map grows. A null picture is kept too, but counts as
  // unknown next time.
  load.Start(this, std::move(picture), [&known, show = std::move(show)](const SpritePtr& icon) {
    known = icon;
    show(icon);
  });
}

}  // namespace Varek::View::Shop
