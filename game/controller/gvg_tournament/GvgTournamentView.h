#pragma once
#include "engine/core/Component.h"
#include "game/event_handler/common/FlagChoice.h"
#include "game/event_handler/common/ScreenNames.h"

namespace Varek::Controller::GvgTournament {

// A presentation of the guilds' tournament. It fetches what it shows, plays over the screen, and then goes.
class GvgTournamentView : public Component {
 public:
  // At the end the callback hears which talk of the navigator is to follow; 0: none.
  virtual void InitializeAndPlay(int gvgTournamentEventId, Callback<int> onFinish, const FlagDictionary& flags) = 0;
  virtual void OnSkip() = 0;
};

}  // namespace Varek::Controller::GvgTournament
