/*
 * Turns the resource name of a movie into a prefab path, creates that view under the target and
 * starts it with the caller's callback and flags. A name that is not in the table is logged and
 * counts as finished at once.
 */
#include "game/manager/common/AnimationResourceManager.h"

#include <algorithm>

#include "engine/core/Log.h"
#include "engine/core/scene/SceneManager.h"

namespace Varek::Manager::Common {

static constexpr std::pair<std::string_view, const char*> prefabs[] = {
    {"Animation/GvgTournamentOpening", "Prefab/Varek/GvgTournament/ColosseumDrellOpening"},
    {"Animation/GvgTournamentResult", "Prefab/Varek/GvgTournament/ColosseumDrellResult"},
    {"Animation/GvgTournamentLastResult", "Prefab/Varek/GvgTournament/ColosseumDrellLastResult"}};

Ref<AnimationResourceManager::GvgTournamentView> AnimationResourceManager::PlayAnimationByGvgTournament(
    int gvgTournamentEventId, const Model::Mst::MovieResourceMstModel& movie, SceneObject& target,
    Callback<int> onFinishAnimation, const FlagDictionary& flags) {
  // The whole name has to match, including case.
  const auto* found = std::ranges::find(prefabs, movie->resourceName, &std::pair<std::string_view, const char*>::first);
  if (found == std::end(prefabs)) {
    Log::Error("There is no animation {}", movie->resourceName);
  } else {
    const auto view = Prefabs::Instantiate<GvgTournamentView>(found->second, &target);
    view->GetObject().SetSiblingIndex(0);  // behind popups: it may wait for the answer to one
    view->InitializeAndPlay(gvgTournamentEventId, std::move(onFinishAnimation), flags);
    return view;
  }
  // The callback was not moved on this path, so it is still valid. It runs before the caller has
  // the empty reference, and therefore must not rely on the returned view.
  onFinishAnimation(0);
  return {};
}

}  // namespace Varek::Manager::Common
