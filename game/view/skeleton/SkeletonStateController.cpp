/*
 * Turns an animation event's text into a motion of one figure in a list; text that can't be read
 * is logged and changes nothing.
 */
#include "game/view/skeleton/SkeletonStateController.h"

#include <charconv>

#include "engine/core/Log.h"
#include "engine/motion/AnimationEvents.h"

using namespace Engine;

namespace Varek::View::Skeleton {

ANIMATION_EVENT(SkeletonStateController, SetAnimation);
ANIMATION_EVENT(SkeletonStateController, SetLoopAnimation);
ANIMATION_EVENT(SkeletonStateController, SetForceAnimation);

void SkeletonStateController::Play(const std::string& param, bool loops) {
  size_t index = 0;
  const auto [comma, error] = std::from_chars(param.data(), param.data() + param.size(), index);
  // At the end of the text *comma is the string's closing null, so "1" alone is refused. So is
  // "-1", as from_chars takes no minus for an unsigned number.
  if (error != std::errc() || *comma != ',' || index >= skeletonAnimationList.size())
    return Log::Error("{}: \"{}\" names no figure and motion", Name(), param);
  const std::string motion = comma + 1;
  Figure& figure = *skeletonAnimationList[index];
  Log::Debug("{} / {} / {}", index, figure.Name(), motion);
  Log::Debug("{}", figure.MotionName());
  if (figure.GetRig()) figure.Play(motion, loops);
}

}  // namespace Varek::View::Skeleton
