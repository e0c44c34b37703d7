#pragma once
#include "engine/assets/Assets.h"
#include "engine/figures/Figure.h"
#include "engine/motion/Animator.h"
#include "game/model/navigator_talk/NavigatorTalkMstModel.h"

namespace Varek::View::NavigatorTalk {

// The two navigators that come with the program. They enter when their object is switched on.
class NavigatorDolls : public Component {
 public:
  WIRED_SELF(Animator, navigatorTalkAnimator);
  WIRED(Figure, obs1);  // right
  WIRED(Figure, obs2);
};

// Moves the two characters of a talk, which are the navigators or a pair out of bundles, and knows how long that takes.
class NavigatorMotions : public Component {
 public:
  using Speaker = Model::NavigatorTalk::NavigatorTalkStorNavigatorType;
  using Line = NavigatorTalkStoryMstModel;
  struct AnimatorStateName {
    std::string duzavi = "duzavi_", reze = "reze_";
    float waitTime = 1.5f;
  };
  static constexpr const char *AnimatorTalkParamName = "talkMotion", *AnimatorActionParamName = "action";
  static constexpr float navigatorLoopAnimationInterval = 4.8f, navigatorLoopAnimationIntervalForAttackMotion = 6;
  static constexpr float talkAnimationInterval = 4.8f, talkAnimationIntervalForAttackMotion = 6;

  static std::string_view GetMotionString(TalkMotion motion);
  static float GetMotionWaitTime(TalkMotion motion);
  static AnimatorStateName GetAnimatorStateName(TalkMotion speakerMotion, TalkMotion listenerMotion, Speaker speaker);
  static float GetTalkAnimationInterval(const Line& line);

  // They take the navigators' places, and are hidden until they enter.
  void SetAssetCharactors(const Prefab& left, const Prefab& right, const NavigatorTalkMstModel& talk);
  void Enter();
  void SetActiveAssetCharactor(bool isActive) { assetCharactors->SetActive(isActive); }
  void SetActiveDoll(bool flg) { dolls->GetObject().SetActive(flg); }
  void Understand() { dolls->navigatorTalkAnimator->SetTrigger("understand"); }

  // To one navigator; nothing is sent when it has that motion already.
  void doAnimation(TalkMotion talkMotion, Speaker navigatorType);
  void MoveDolls(TalkMotion right, TalkMotion left);
  void CommandDolls(TalkMotion right, TalkMotion left);  // also a motion that they have already
  // Ends after a while when a navigator has no such state, or was not sent there.
  Routine WaitForStates(AnimatorStateName states);
  void executeAssetCharactorMotion(TalkMotion right, TalkMotion left);

  // A tap sets the flag, which ends the waits that are there for the motion's sake.
  Routine DoLineMotion(Line line, const bool& isSkip);
  // Of both characters; a text that is no number, or 1, means none.
  Routine DoFirstMotion(std::string motion, const bool& isSkip);
  Routine DoEndMotion(std::string motion, const bool& isSkip);
  // The balloons close for such a line.
  bool IsSilent(const Line& line) const;

 private:
  bool HasAssetCharactors() const { return leftAsset && rightAsset; }
  Routine DoGisinnAnnkiMotion(Line line, const bool& isSkip);
  Routine DoAssetCharactorMotion(Line line, const bool& isSkip);
  Routine WaitUntilMotionFinishedOrSkip(const bool& isSkip);

  WIRED(NavigatorDolls, dolls);
  WIRED(SceneObject, assetCharactors);  // in the units of the stage
  Ref<SceneObject> leftAsset, rightAsset;
  TalkMotion rightMotion = TalkMotion::Idle, leftMotion = TalkMotion::Idle;
};

}  // namespace Varek::View::NavigatorTalk
