#pragma once
#include "game/view/common/PictureLoad.h"

namespace Varek::View::Common {

// For rows that a list fills anew whenever something comes: a picture that is on the screen already is there at once.
// Every load takes a frame, in which all of them would be gone.
//
//   ShownPictures::Load(iconLoad, this, "icon " + id, LoadIcon(id), [this](const SpritePtr& icon) { Show(icon); });
struct ShownPictures {
  // Shows the picture with this name, or else none until it has come.
  static void Load(PictureLoad& load, const Component* owner, const std::string& name, RoutineOf<SpritePtr> loading,
                   const std::function<void(const SpritePtr&)>& show);
  // Leaves what stands there until the picture has come.
  static void Replace(PictureLoad& load, const Component* owner, const std::string& name, RoutineOf<SpritePtr> loading,
                      const std::function<void(const SpritePtr&)>& show);
};

}  // namespace Varek::View::Common

namespace Varek {
using View::Common::ShownPictures;
}  // namespace Varek
