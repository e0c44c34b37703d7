#pragma once
#include "engine/core/scene/Wired.h"
#include "engine/figures/Figure.h"

namespace Varek::View::Skeleton {

// Lets the events of an animation choose the motions of several figures. Each takes the figure's place in the list and
// the motion's name: "1,Attack".
class SkeletonStateController : public Engine::Component {
 public:
  void SetAnimation(const std::string& param) { Play(param, false); }
  void SetLoopAnimation(const std::string& param) { Play(param, true); }
  // A figure is ready as soon as it has its rig, so there is nothing to set up first.
  void SetForceAnimation(const std::string& param) { Play(param, false); }

  WIRED_LIST(Engine::Figure, skeletonAnimationList, 0);

 private:
  void Play(const std::string& param, bool loops);
};

}  // namespace Varek::View::Skeleton
