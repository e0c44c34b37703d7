// No player reaches this: see "unseen" in ARCHITECTURE.md.
#pragma once
#include "engine/motion/Particles.h"
#include "engine/ui/Image.h"
#include "game/Varek.h"

namespace Varek::View::Background::GvgSpecialEvent {

enum class BackgroundType { Type1, Type2, Type3 };  // the further a guild has come, the darker it gets

// What the screen of the guild battles' special event stands in front of. That screen finds it at
// BackCanvas::BackGroundObj.
class GvgSpecialEventBackground : public Component {
 public:
  void SetBackground(BackgroundType type);

 private:
  WIRED(Image, backgroundImage);
  WIRED(Particles, particleType1);
  WIRED(Particles, particleType2);
};

}  // namespace Varek::View::Background::GvgSpecialEvent
