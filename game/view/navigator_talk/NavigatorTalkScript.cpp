/*
 * Plays a talk from a list of lines given in code, one after the other, in a single task. For a
 * line the dolls move first, then the frame and voice follow, then comes a wait for a tap or for
 * time to run out. Afterwards the line's event goes to the current screen, and a pausing line
 * holds the task until Resume clears isPause. When the list is done the frame closes and Complete
 * is called.
 */
#include "game/view/navigator_talk/NavigatorTalkScript.h"

#include "engine/core/scene/SceneManager.h"
#include "game/event_handler/common/CurrentScreen.h"
#include "game/event_handler/navigator_talk/NavigatorTalkEvents.h"
#include "game/manager/se/SeManager.h"
#include "game/view/navigator_talk/UntilOrAfter.h"

namespace Varek::View::NavigatorTalk {

using Motions = NavigatorMotions;
using enum TalkMotion;

PREFAB("Prefab/Varek/Common/NavigatorTalkParts", NavigatorTalkScript);

namespace {

constexpr const char *effectSheet = "se_tutorial", *voiceSheet = "cv_tutorial";
constexpr double specialAppearTime = 3.2, beforeUnderstanding = 1, afterUnderstanding = 4;

// Both conditions are needed for the scene of understanding; Move looks at the event alone.
bool IsUnderstanding(const NavigatorTalkData& line) {
  return line.talkMotion == Talk && line.talkEvent == TalkEvent::Understand;
}

}  // namespace

void NavigatorScriptFrame::Show(const NavigatorTalkData& talkData) {
  // A negative index becomes a huge one and matches no text, so the frame then shows without
  // words, as it does for an index of 14 or more.
  const auto index = static_cast<size_t>(talkData.talkIndex);
  for (size_t i = 0; i < conversationTextPartsList.size(); i++)
    conversationTextPartsList[i]->GetObject().SetActive(i == index);
  const bool isRight = talkData.navigatorType == NavigatorType::Duzavi;
  rightTail->GetObject().SetActive(isRight);
  leftTail->GetObject().SetActive(!isRight);
  GetObject().SetActive(true);
}

void NavigatorTalkScript::Initialize(const ScriptLines& navigatorTalkDataList, bool isSpecialAppear) {
  if (const auto sounds = SoundManager::Instance())
    for (const char* sheet : {effectSheet, voiceSheet}) sounds->LoadCueSheet(sheet);
  ShowMask(true);
  // The routine takes its own copy of the lines, so the caller's list need not live on.
  talkSequenceCorourine = StartTask(ScriptSequence(navigatorTalkDataList, isSpecialAppear));
}

// Brings back the mask that a pausing line took away; Play itself brings back the button once its
// wait sees the cleared flag.
void NavigatorTalkScript::Resume() {
  isPause = false;
  ShowMask(true);
}

Routine NavigatorTalkScript::ScriptSequence(ScriptLines lines, bool isSpecialAppear) {
  // The dolls must be switched on before they are sent Appear.
  presentation->motions->Enter();
  if (isSpecialAppear) presentation->motions->CommandDolls(Appear, Appear);
  co_await Seconds(isSpecialAppear ? specialAppearTime : Motions::navigatorLoopAnimationInterval);
  for (const auto& line : lines) co_await Play(line);
  conversationBackgroundImage->GetObject().SetActive(false);
  co_await Seconds(1);
  Complete();
}

Routine NavigatorTalkScript::Play(NavigatorTalkData line) {
  co_await Move(line);
  if (IsUnderstanding(line)) {
    presentation->motions->Understand();
    SeManager::PlayTutorialNameSuccess();
    // This scene takes no tap: the words come after 1 second and stay for 4 more.
    co_await Seconds(beforeUnderstanding);
    Talk(line);
    co_await Seconds(afterUnderstanding);
  } else {
    // Written in full because inside the class the plain name Talk finds the method, not the
    // motion.
    if (line.talkMotion == TalkMotion::Talk)
      Talk(line);
    else
      conversationBackgroundImage->GetObject().SetActive(false);
    co_await WaitForTap();
  }
  // Cleared after the wait, or the tap that ended this line would end the next one too.
  loop.isSkip = false;

  // The screen may resume the talk while it hears of the event.
  isPause = line.isPause;
  presentation->navigatorNextTalkButton->GetObject().SetActive(!isPause);
  if (isPause) ShowMask(false);
  // Were isPause set after this call, it would overwrite a Resume made by the handler, and the
  // talk would stay paused until another one.
  if (line.talkEvent != TalkEvent::None)
    CurrentScreen::Send<INavigatorTalkEventHandler>([&](auto& screen) { screen.OnNavigatorTalk(line.talkEvent); });
  co_await Until([this] { return !isPause; });
  presentation->navigatorNextTalkButton->GetObject().SetActive(true);
}

// Surprise spoken by Duzavi gives "duzavi_surprise" and "reze_idle" with 4.8 seconds. Motions
// other than the three are waited for as Talk, for at most 1.5 seconds.
Motions::AnimatorStateName NavigatorTalkScript::GetAnimatorStateName(const NavigatorTalkData& line) {
  const bool isKnown = line.talkMotion == Laugh || line.talkMotion == Sad || line.talkMotion == Surprise;
  return Motions::GetAnimatorStateName(
      isKnown ? line.talkMotion : TalkMotion::Talk, Idle,
      line.navigatorType == NavigatorType::Duzavi ? Motions::Speaker::RightCharacter : Motions::Speaker::LeftCharacter);
}

// CommandDolls is used so that two lines with the same motion start it twice. For Understand both
// dolls talk, whoever the line names as speaker.
Routine NavigatorTalkScript::Move(const NavigatorTalkData& line) {
  const auto& motions = presentation->motions;
  if (line.talkEvent == TalkEvent::Understand) {
    motions->CommandDolls(TalkMotion::Talk, TalkMotion::Talk);
    return motions->WaitForStates(Motions::GetAnimatorStateName(TalkMotion::Talk, Idle, Motions::Speaker::Both));
  }
  const bool isRight = line.navigatorType == NavigatorType::Duzavi;
  motions->CommandDolls(isRight ? line.talkMotion : Idle, isRight ? Idle : line.talkMotion);
  return motions->WaitForStates(GetAnimatorStateName(line));
}

void NavigatorTalkScript::Talk(const NavigatorTalkData& line) {
  conversationBackgroundImage->Show(line);
  if (const auto sounds = SoundManager::Instance(); sounds && !line.cueName.empty())
    sounds->PlaySingleVoice(voiceSheet, line.cueName);
}

// Without a tap the talk goes on by itself after 4.8 seconds.
Routine NavigatorTalkScript::WaitForTap() {
  co_await UntilOrAfter(Motions::navigatorLoopAnimationInterval, [this] { return loop.isSkip; });
}

void NavigatorTalkScript::ShowMask(bool isShown) { presentation->backGroundMask->GetObject().SetActive(isShown); }

}  // namespace Varek::View::NavigatorTalk
