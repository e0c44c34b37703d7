#pragma once
#include <map>

#include "engine/core/scene/Wired.h"
#include "engine/motion/Animator.h"
#include "game/config/quest_out_battle/IQuestOutBattleSoundConfig.h"

// A card's details switch the result off while they are open, which ends tasks and resets animators. What the result
// shows in time goes through these two, and goes on where it was.
namespace Varek::View::QuestResult {

// Steps whose time passes only while the object is on.
class Timeline : public Component {
 public:
  void After(float seconds, Callback<> step) { steps.push_back({now + seconds, std::move(step)}); }

 private:
  struct Step {
    double time;
    Callback<> run;
  };

  void OnUpdate() override;

  std::vector<Step> steps;
  double now{};
};

// An animator that comes back at the end of what its flags had started.
class KeptAnimator : public Component {
 public:
  void SetBool(const std::string& name, bool value);
  void Forget() { flags.clear(); }

 private:
  void OnEnable() override;

  WIRED_SELF(Animator, animator);
  std::map<std::string, bool> flags;
};

using Sounds = Config::QuestOutBattle::IQuestOutBattleSoundConfig;
void PlaySound(SoundPlayData (Sounds::*cue)() const);

}  // namespace Varek::View::QuestResult
