/*
 * Turns the motion numbers of a talk line into commands for two characters, and waits until those
 * have taken effect. A table gives the state name and the waiting time of a motion; speaker and
 * listener are then laid out as right and left. Two ways lead from there: the built-in dolls
 * remember their last motion and are waited for by state name, while a pair set by
 * SetAssetCharactors is commanded afresh and waited for by the length of its states. Whether both
 * assets exist decides the way, so they must be set before Enter and before a line is played.
 */
#include "game/view/navigator_talk/NavigatorMotions.h"

#include "engine/data/Text.h"
#include "engine/ui/layout/PlainColumn.h"
#include "game/view/navigator_talk/UntilOrAfter.h"

namespace Varek::View::NavigatorTalk {

using Kind = Model::NavigatorTalk::NavigatorTalkStorTalkType;
using enum TalkMotion;
using enum NavigatorMotions::Speaker;

namespace {

// With these, a silent line that has Sad for one side and Talk for the other waits for the longer
// of 4.8 and 1.5 seconds.
constexpr float shortWait = 1.5f, loopWait = NavigatorMotions::navigatorLoopAnimationInterval,
                attackWait = NavigatorMotions::navigatorLoopAnimationIntervalForAttackMotion;

struct MotionRow {
  TalkMotion motion;
  std::string_view name = "idle";
  float waitTime = shortWait;
};
constexpr MotionRow motionRows[] = {{Idle, "idle", 0},
                                    {Talk, "talk"},
                                    {Laugh, "laugh"},
                                    {Sad, "sad", loopWait},
                                    {Surprise, "surprise", loopWait},
                                    {Damage, "damage", attackWait},
                                    {Attack, "attack", attackWait},
                                    {Cold, "cold"},
                                    {Reze_WhiteEye_Idle, "idle_whiteEye", 0},
                                    {Reze_WhiteEye_Talk, "talk_whiteEye"},
                                    {Reze_WhiteEye_Laugh, "laugh_whiteEye"},
                                    {Reze_WhiteEye_Sad, "sad_whiteEye", loopWait},
                                    {Reze_WhiteEye_Surprise, "surprise_whiteEye", loopWait},
                                    {Reze_WhiteEye_Damage, "damage_whiteEye", attackWait},
                                    {Duzavi_Attack_Slow, "attack_slow", attackWait}};

// A motion without a row gets the defaults: it is named "idle" but waits 1.5 seconds, where the
// row of Idle itself has 0. Appear is such a motion.
MotionRow RowOf(TalkMotion motion) {
  const auto row = std::ranges::find(motionRows, motion, &MotionRow::motion);
  return row == std::end(motionRows) ? MotionRow{motion} : *row;
}

// The number is not checked against the known motions. One without a row still goes to the
// animator as it is, and only its name and time fall back to the defaults of RowOf.
TalkMotion ReadMotion(std::string_view text, TalkMotion otherwise) {
  const auto number = ParseInt(text);
  return number ? TalkMotion(*number) : otherwise;
}

struct Sides {
  TalkMotion right, left;
};
// For Both the listener's motion is dropped and the two sides do what the speaker does. A speaker
// outside the three cases gives nothing, and callers then send no motion.
std::optional<Sides> SidesOf(TalkMotion speaker, TalkMotion listener, NavigatorMotions::Speaker who) {
  switch (who) {
    case RightCharacter: return Sides{speaker, listener};
    case LeftCharacter: return Sides{listener, speaker};
    case Both: return Sides{speaker, speaker};
  }
  return std::nullopt;
}

void Command(const SceneObject& character, TalkMotion motion) {
  const auto animator = character.GetComponent<Animator>();
  if (!animator) return;
  animator->SetInteger(NavigatorMotions::AnimatorTalkParamName, static_cast<int>(motion));
  animator->SetTrigger(NavigatorMotions::AnimatorActionParamName);
}

// Without an animator this is a default state info, so callers need no check of their own.
AnimatorStateInfo StateOf(const SceneObject& character) {
  const auto animator = character.GetComponent<Animator>();
  return animator ? animator->CurrentState() : AnimatorStateInfo();
}

}  // namespace

std::string_view NavigatorMotions::GetMotionString(TalkMotion motion) { return RowOf(motion).name; }
float NavigatorMotions::GetMotionWaitTime(TalkMotion motion) { return RowOf(motion).waitTime; }

// Example: Laugh for the speaker, Sad for the listener and LeftCharacter give "duzavi_sad" and
// "reze_laugh", with 4.8 seconds as the longer of 1.5 and 4.8. For Both the listener gives no
// name, yet its time still counts. When SidesOf finds no sides, the names stay bare prefixes.
NavigatorMotions::AnimatorStateName NavigatorMotions::GetAnimatorStateName(TalkMotion speakerMotion,
                                                                           TalkMotion listenerMotion, Speaker speaker) {
  AnimatorStateName states{.waitTime = std::max(GetMotionWaitTime(speakerMotion), GetMotionWaitTime(listenerMotion))};
  if (const auto sides = SidesOf(speakerMotion, listenerMotion, speaker)) {
    states.duzavi += GetMotionString(sides->right);
    states.reze += GetMotionString(sides->left);
  }
  return states;
}

// One of the listed motions on either side is enough for 6 seconds instead of 4.8. A text that is
// no number counts as Talk for the speaker and as Idle for the listener.
float NavigatorMotions::GetTalkAnimationInterval(const Line& line) {
  for (const auto motion : {ReadMotion(line->talkMotion, Talk), ReadMotion(line->talkMotion2, Idle)})
    if (motion == Damage || motion == Attack || motion == Reze_WhiteEye_Damage)
      return talkAnimationIntervalForAttackMotion;
  return talkAnimationInterval;
}

void NavigatorMotions::SetAssetCharactors(const Prefab& left, const Prefab& right, const NavigatorTalkMstModel& talk) {
  rightAsset = right.Instantiate(assetCharactors.Get());
  leftAsset = left.Instantiate(assetCharactors.Get());
  PlainColumn::Dissolve(*assetCharactors);
  rightAsset->GetTransform().SetLocalPosition({talk->rightPositionX, talk->rightPositionY});
  leftAsset->GetTransform().SetLocalPosition({talk->leftPositionX, talk->leftPositionY});
  // The left one is mirrored, the right one is left as its prefab has it.
  leftAsset->GetTransform().SetMirrored(true);
}

void NavigatorMotions::Enter() {
  if (HasAssetCharactors())
    SetActiveAssetCharactor(true);
  else
    SetActiveDoll(true);
}

// The motion is remembered even if the doll has no animator to receive it. Both sides start as
// Idle, so a first request for Idle sends nothing.
void NavigatorMotions::doAnimation(TalkMotion talkMotion, Speaker navigatorType) {
  if (navigatorType != RightCharacter && navigatorType != LeftCharacter) return;
  const bool isRight = navigatorType == RightCharacter;
  if (std::exchange(isRight ? rightMotion : leftMotion, talkMotion) != talkMotion)
    Command((isRight ? dolls->obs1 : dolls->obs2)->GetObject(), talkMotion);
}

void NavigatorMotions::MoveDolls(TalkMotion right, TalkMotion left) {
  doAnimation(right, RightCharacter);
  doAnimation(left, LeftCharacter);
}

void NavigatorMotions::CommandDolls(TalkMotion right, TalkMotion left) {
  // The reset makes doAnimation see a change, so that a motion already under way is triggered
  // again. A request for the zero value itself would still be dropped.
  rightMotion = leftMotion = TalkMotion();
  MoveDolls(right, left);
}

// Nothing is remembered here: the same motion twice triggers twice. Both assets must exist.
void NavigatorMotions::executeAssetCharactorMotion(TalkMotion right, TalkMotion left) {
  Command(*rightAsset, right);
  Command(*leftAsset, left);
}

// The two endings are silent only with the dolls; with an asset pair they are handled like spoken
// lines.
bool NavigatorMotions::IsSilent(const Line& line) const {
  const Kind kind = line.TalkType();
  const bool isEnding = kind == Kind::EndingFaq || kind == Kind::EndingGuildMessage;
  return kind == Kind::MotionOnly || (isEnding && !HasAssetCharactors());
}

// The flag is passed on by reference and read during the waits, so it must outlive the routine.
// The line is copied.
Routine NavigatorMotions::DoLineMotion(Line line, const bool& isSkip) {
  return HasAssetCharactors() ? DoAssetCharactorMotion(line, isSkip) : DoGisinnAnnkiMotion(line, isSkip);
}

Routine NavigatorMotions::DoGisinnAnnkiMotion(Line line, const bool& isSkip) {
  const bool isSilent = IsSilent(line), isMotionTalk = line.TalkType() == Kind::MotionTalk;
  // Only silent and MotionTalk lines choose their motions; for other kinds the speaker talks and
  // the listener idles, whatever the line holds.
  const bool isFree = isSilent || isMotionTalk;
  const TalkMotion speaker = isFree ? ReadMotion(line->talkMotion, isSilent ? Idle : Talk) : Talk;
  const TalkMotion listener = isFree ? ReadMotion(line->talkMotion2, Idle) : Idle;
  const auto sides = SidesOf(speaker, listener, line.NavigatorType());
  // A MotionTalk line of Both sends nothing, so the dolls keep the motion they have.
  if (sides && !(isMotionTalk && line.NavigatorType() == Both)) MoveDolls(sides->right, sides->left);

  const auto states = GetAnimatorStateName(speaker, listener, line.NavigatorType());
  // A tap ends this wait but not the next one. A silent line with Sad can thus take up to 4.8
  // seconds here and up to 4.8 more until the states are reached.
  if (isSilent) co_await UntilOrAfter(states.waitTime, [&] { return isSkip; });
  co_await WaitForStates(states);
  if (line.TalkType() == Kind::Faq) MoveDolls(Idle, Idle);
}

Routine NavigatorMotions::WaitForStates(AnimatorStateName states) {
  // The lower bound matters for Idle on both sides, whose time is 0: the animators still get 1.5
  // seconds to arrive.
  co_await UntilOrAfter(std::max(states.waitTime, shortWait), [&] {
    return StateOf(dolls->obs1->GetObject()).IsName(states.duzavi) &&
           StateOf(dolls->obs2->GetObject()).IsName(states.reze);
  });
}

Routine NavigatorMotions::DoAssetCharactorMotion(Line line, const bool& isSkip) {
  // Numbers below Idle are lifted: to Talk for the speaker, to Idle for the listener.
  const TalkMotion written = ReadMotion(line->talkMotion, Talk), speaker = written < Idle ? Talk : written;
  const TalkMotion listener = std::max(ReadMotion(line->talkMotion2, Idle), Idle);
  const auto sides = SidesOf(speaker, listener, line.NavigatorType());
  // A spoken line of Both leaves the pair as it is; only a silent one moves the two together.
  if (sides && (IsSilent(line) || line.NavigatorType() != Both)) executeAssetCharactorMotion(sides->right, sides->left);
  if (IsSilent(line)) co_await WaitUntilMotionFinishedOrSkip(isSkip);
  if (line.TalkType() == Kind::Faq) executeAssetCharactorMotion(Idle, Idle);
}

Routine NavigatorMotions::WaitUntilMotionFinishedOrSkip(const bool& isSkip) {
  // The animators need a frame to act on the trigger. Without it the lengths read next could be
  // those of the states being left.
  co_await NextFrame();
  co_await UntilOrAfter(std::max(StateOf(*rightAsset).length, StateOf(*leftAsset).length), [&] { return isSkip; });
}

Routine NavigatorMotions::DoFirstMotion(std::string text, const bool& isSkip) {
  const TalkMotion motion = ReadMotion(text, Idle);
  if (motion == Idle) co_return;
  if (HasAssetCharactors()) {
    executeAssetCharactorMotion(motion, motion);
    co_return co_await WaitUntilMotionFinishedOrSkip(isSkip);
  }
  MoveDolls(motion, motion);
  co_await WaitForStates(GetAnimatorStateName(motion, Idle, RightCharacter));
}

Routine NavigatorMotions::DoEndMotion(std::string text, const bool& isSkip) {
  // Tested here as well as in DoFirstMotion, because without an end motion the dolls must not be
  // sent to Idle below.
  if (ReadMotion(text, Idle) == Idle) co_return;
  co_await DoFirstMotion(text, isSkip);
  if (!HasAssetCharactors()) MoveDolls(Idle, Idle);
}

}  // namespace Varek::View::NavigatorTalk
