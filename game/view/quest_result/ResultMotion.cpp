/*
 * Runs due steps in order of time, brings an animator back to its last pose, and plays a cue named
 * by a pointer to member.
 */
#include "game/view/quest_result/ResultMotion.h"

#include <algorithm>

#include "common/manager/sound/SoundManager.h"
#include "engine/core/Time.h"
#include "framework/common/DefaultContainer.h"

namespace Varek::View::QuestResult {

// A step may add others.
void Timeline::OnUpdate() {
  now += Time::Delta();
  while (true) {
    // The list is not sorted. Of equal times the first is found, so such steps run in the order
    // they were added.
    const auto next = std::ranges::min_element(steps, {}, &Step::time);
    if (next == steps.end() || next->time > now) return;
    // Taken out and erased before it runs, since a step that adds another may move the vector's
    // storage and leave next dangling.
    const auto run = std::move(next->run);
    steps.erase(next);
    run();
  }
}

void KeptAnimator::SetBool(const std::string& name, bool value) {
  flags[name] = value;
  animator->SetBool(name, value);
}

void KeptAnimator::OnEnable() {
  constexpr double longerThanAnyState = 10;
  for (const auto& [name, value] : flags) animator->SetBool(name, value);
  animator->Advance(0);  // so that the first frame shows its pose
  // Flags may start several states in a row, so one long advance might not reach the last; two
  // flags give four.
  for (size_t i = 0; i < 2 * flags.size(); i++) animator->Advance(longerThanAnyState);
}

void PlaySound(SoundPlayData (Sounds::*cue)() const) {
  const SoundPlayData sound = (*DefaultContainer::Resolve<Sounds>().*cue)();
  if (SoundManager::Instance()->NeedCue(sound)) SoundManager::Instance()->Play(sound);
}

}  // namespace Varek::View::QuestResult
