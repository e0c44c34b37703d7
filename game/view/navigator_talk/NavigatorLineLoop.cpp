/*
 * Plays the lines of a navigator talk with their music, sounds, motions and balloons, and follows
 * the player's answers from line to line. MainLoopStep picks the lines that are due, Play performs
 * one of them, and Show holds it until it is read or answered. Answer records the choice and the
 * id it leads to in nextStoryId, by which MainLoopStep picks the next line. A false result means
 * that the player has declined and the talk is over. The music class keeps the talk's own cue
 * apart from the screen's, for the return.
 */
#include "game/view/navigator_talk/NavigatorLineLoop.h"

#include "game/manager/bgm/BgmManager.h"
#include "game/model/guild/GuildModel.h"
#include "game/view/navigator_talk/NavigatorTalkPresentation.h"
#include "game/view/navigator_talk/UntilOrAfter.h"

namespace Varek::View::NavigatorTalk {

using enum Model::NavigatorTalk::NavigatorTalkStorTalkType;

namespace {

constexpr double understandTime = 5, endingFadeTime = 1;

// A Faq needs only one answer text to wait for the player, a FaqAnswer needs both, and an
// EndingFaq waits in any case. A FaqAnswer with a single text is thus shown and passes like a
// spoken line.
bool IsQuestion(const NavigatorTalkStoryMstModel& line) {
  const bool hasA = !line->questionTextA.empty(), hasB = !line->questionTextB.empty();
  switch (line.TalkType()) {
    case Faq: return hasA || hasB;
    case FaqAnswer: return hasA && hasB;
    default: return line.TalkType() == EndingFaq;
  }
}

bool HasGuild() {
  const auto guild = GuildModelRepository::GetOwn();
  return guild && guild->IsAffiliation();
}

}  // namespace

void NavigatorTalkMusic::Cue::Play(bool continuous) const {
  SoundManager::Instance()->LoadCueSheet(sheet);
  SoundManager::Instance()->Play(sheet, name, continuous);
}

void NavigatorTalkMusic::Open(const NavigatorTalkStoryMstModel& firstLine) {
  // The line's own cue goes first; the screen's is the fallback, and the flag keeps Return from
  // starting it a second time.
  if (const Cue first{firstLine->bgmQueueSheet, firstLine->bgmQueueName}; first.IsSet()) {
    own = first;
    own.Play(true);
  } else if (screens.IsSet()) {
    screens.Play(true);
    isRetBgmPlaying = true;
  }
}

void NavigatorTalkMusic::Follow(const NavigatorTalkStoryMstModel& line) {
  const Cue next{line->bgmQueueSheet, line->bgmQueueName};
  // A line without a cue, or with the name already playing, lets the music run on without a
  // restart.
  if (!next.IsSet() || next.name == own.name) return;
  own = next;
  own.Play(false);
}

void NavigatorTalkMusic::Return() {
  if (screens.IsSet() && !isRetBgmPlaying) {
    if (screens.sheet != own.sheet && screens.name != own.name) screens.Play(true);
  } else if (own.IsSet()) {
    BgmManager::LoadTutorial();
    BgmManager::PlayTutorial();  // changes nothing when that is the talk's music
  }
}

// The lines are taken by value, because the routine is suspended many times and can't rely on the
// caller's list.
RoutineOf<bool> NavigatorLineLoop::MainLoopStep(Ref<NavigatorTalkPresentation> view, Lines lines, bool isLoop) {
  viewNavigatorTalkStory = {};  // lines before these may have been cut short
  while (true) {
    // An answer in lines before these, or in the last of those that repeat, may lead here.
    if (std::ranges::none_of(lines, [this](const Line& line) { return line->navigatorTalkStoryMstId == nextStoryId; }))
      nextStoryId = 0;
    for (const Line& line : lines) {
      const bool isDue = nextStoryId ? nextStoryId == line->navigatorTalkStoryMstId : line.TalkType() != FaqAnswer;
      if (isDue && !co_await Play(*view, line)) co_return false;
    }
    // Checked only after a whole round, so the end of loading doesn't cut a line short.
    if (!isLoop || isLoadingFinish) co_return true;
    isFirstLoop = false;
    // Gives the frame back even when no line of the round had to wait; otherwise the loop could
    // spin without end.
    co_await NextFrame();
  }
}

RoutineOf<bool> NavigatorLineLoop::Play(NavigatorTalkPresentation& view, Line line) {
  const bool isMessage = line.TalkType() == EndingGuildMessage;
  isSkip = false;
  // Where an answer leads here, the lines behind it aren't spoken in the dark.
  if (isMessage && !HasGuild()) {
    // Returns before nextStoryId is reset: if it names this line, no later line matches it.
    co_await view.FadeToBlack(endingFadeTime, Ease::InExpo);
    co_return true;
  }

  // Reset before Show, since Answer sets the next id while Show is waiting; done afterwards, it
  // would wipe out the choice.
  nextStoryId = 0;
  PlaySounds(line);
  view.StartTask(view.FadeOutOnConversation(line->navigatorTalkStoryMstId));
  // Runs beside motion and balloon and is awaited after them, so the line lasts at least as long
  // as its effect.
  const TaskHandle effect = view.StartTask(view.EffectOnConversation(line->navigatorTalkStoryMstId));
  if (view.motions->IsSilent(line)) view.conversationViewParts->End();
  co_await view.motions->DoLineMotion(line, isSkip);
  co_await Show(view, line);
  co_await effect;
  isSkip = false;

  // faqAnswerType keeps the latest answer, so for a guild message it is the one given to an
  // earlier question.
  const bool isDeclined = (isMessage || line.TalkType() == EndingFaq) && faqAnswerType == FaqAnswerType::TypeB;
  if (isMessage || isDeclined) co_await view.FadeToBlack(endingFadeTime, Ease::InExpo);
  co_return !isDeclined;
}

// Ends when the line has been read or answered.
Routine NavigatorLineLoop::Show(NavigatorTalkPresentation& view, Line line) {
  const Ref<ConversationViewParts> words = view.conversationViewParts;
  const auto kind = line.TalkType();
  if (IsQuestion(line)) {
    // Answer accepts a choice only while a question is noted here.
    viewNavigatorTalkStory = line;
    words->SetUI(line, false);
    co_await Until([this] { return !IsAsking(); });
  } else if (kind == Normal || kind == MotionTalk || kind == Faq || kind == FaqAnswer) {
    words->SetUI(line, false);
    co_await UntilOrAfter(NavigatorMotions::talkAnimationInterval, [this] { return isSkip; });
  } else if (kind == Understand) {
    words->End();
    view.motions->Understand();
    co_await Seconds(understandTime);
  } else if (kind == EndingGuildMessage) {
    words->SetUI(line, false);
    // True after declining as well, so the talk can't get stuck on a message that isn't sent.
    co_await Until([&] { return words->IsSendedGuildChat(); });
    words->CloseGuildChatDialog();
  }
}

void NavigatorLineLoop::PlaySounds(const Line& line) {
  music.Follow(line);
  const auto sounds = SoundManager::Instance();
  if (!line->seQueueSheet.empty()) {
    sounds->LoadCueSheet(line->seQueueSheet);
    sounds->Play(line->seQueueSheet, line->seQueueName);
  }
  if (!line->voiceQueueSheet.empty()) {
    sounds->LoadCueSheet(line->voiceQueueSheet);
    sounds->PlaySingleVoice(line->voiceQueueSheet, line->voiceQueueName);
  }
}

void NavigatorLineLoop::Answer(FaqAnswerType answer) {
  // Takes the question away with the first answer, so a second press finds none and can't change
  // the choice.
  const Line question = std::exchange(viewNavigatorTalkStory, {});
  if (!question) return;
  faqAnswerType = answer;
  nextStoryId = answer == FaqAnswerType::TypeA ? question->questionNextNavigatorTalkStoryMstIdA
                                               : question->questionNextNavigatorTalkStoryMstIdB;
}

}  // namespace Varek::View::NavigatorTalk
