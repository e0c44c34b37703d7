#pragma once
#include "game/controller/gvg_tournament/GvgTournamentView.h"
#include "game/event_handler/common/FlagChoice.h"
#include "game/model/mst/MovieResourceMstModel.h"

namespace Varek::Manager::Common {

// Plays what the table of movies calls an animation.
struct AnimationResourceManager {
  using GvgTournamentView = Controller::GvgTournament::GvgTournamentView;

  // On this object of the screen. The view can be skipped; without one, the callback has been told the end already.
  static Ref<GvgTournamentView> PlayAnimationByGvgTournament(int gvgTournamentEventId,
                                                             const Model::Mst::MovieResourceMstModel& movie,
                                                             SceneObject& target, Callback<int> onFinishAnimation,
                                                             const FlagDictionary& flags);
};

}  // namespace Varek::Manager::Common

namespace Varek {
using Manager::Common::AnimationResourceManager;
}
