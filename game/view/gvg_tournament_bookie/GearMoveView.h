#pragma once
#include "engine/core/scene/WiredOptional.h"
#include "engine/ui/Text.h"
#include "engine/ui/control/ScrollView.h"
#include "engine/ui/control/Slider.h"
#include "game/Varek.h"

namespace Varek::View::GvgTournamentBookie {

// A gear that turns with the list.
class GearParameter : public Component {
 public:
  void GearRotate(float pos);

 private:
  AUTHORED(float, speed, 360);
  AUTHORED(int, direction, 1);
};

// The gears beside a list of guilds. They turn, and rattle, as it is moved.
class GearMoveView : public Component {
 public:
  // Once is enough, however often the list is filled.
  void Initialize(const Ref<ScrollView>& list);
  void ListenerMethod(Vector2 value);
  void TextUpdate(float value);

 private:
  WIRED_LIST(GearParameter, gearList, 3);
  // For who tunes the sound: a slider and the number that it stands at. A player's scene leaves them out.
  WIRED_OPTIONAL(Slider, Number);
  WIRED_OPTIONAL(Text, CurrentCue);
  Ref<ScrollView> scrollRect;
  float playSeDistance = 0;  // where the list was at the last sound
};

}  // namespace Varek::View::GvgTournamentBookie
