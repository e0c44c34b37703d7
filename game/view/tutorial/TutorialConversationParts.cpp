/*
 * Plays a queue of guide lines on a strip: each line sets the text, lights the speaker, may send a
 * spotlight event to the current screen, and then waits for a tap or a timeout. The routine is
 * static and holds the strip by Ref, so it asks again after a wait whether the strip is still
 * there. Taps reach it only through isNextTalk, which OnTapScreen sets and the routine clears.
 */
#include "game/view/tutorial/TutorialConversationParts.h"

#include "engine/core/Time.h"
#include "game/event_handler/common/CurrentScreen.h"
#include "game/event_handler/tutorial/TutorialEvents.h"

namespace Varek::View::Tutorial {

PREFAB(TutorialConversationParts::PrefabPath, TutorialConversationParts);

// A mask is switched off for its own speaker only, so a type that is neither guide leaves both in
// the shade.
void GuidePortraits::ShowSpeaker(int characterType) {
  gisinnMaskImage->GetObject().SetActive(characterType != static_cast<int>(SpeakerType::gisinn));
  annkiMaskImage->GetObject().SetActive(characterType != static_cast<int>(SpeakerType::annki));
}

void TutorialConversationParts::SetPartsYPosition(float yPosition) {
  auto& transform = partsRt->GetObject().GetTransform();
  transform.SetLocalPosition({transform.LocalPosition().x, yPosition});
}

Routine TutorialConversationParts::ExecuteConversation(Ref<TutorialConversationParts> strip,
                                                       TutorialConversationQueue lines,
                                                       Callback<> onConversationFinished,
                                                       Callback<TutorialConversationQueue> onConversationStoped) {
  constexpr double readingTime = 5;
  while (strip && !lines.empty()) {
    const TutorialConversationData line = std::move(lines.front());
    lines.pop_front();
    // Cleared for each line, so that the tap that ended the last one can't skip this one too.
    strip->isNextTalk = false;
    strip->partsRt->conversationText->SetText(line.storyText);
    strip->partsRt->guides->ShowSpeaker(line.characterType);
    // This line has left the queue already, so an empty queue means that it is the last. The arrow
    // then stays only if there is something to run at the end.
    strip->partsRt->arrow->GetObject().SetActive(!lines.empty() || onConversationFinished);
    ExecuteTutorialEventByType(line.eventType);
    // The lines not yet shown go to the callback, which can resume with them later.
    // onConversationFinished doesn't run on this path.
    if (line.isStop == 1) {
      if (onConversationStoped) onConversationStoped(std::move(lines));
      co_return;
    }
    for (double shown = 0; strip && !strip->isNextTalk && shown < readingTime; shown += Time::Delta())
      co_await NextFrame();
  }
  // However the last line ended, by tap or by time, a fresh tap is needed before the conversation
  // counts as finished.
  if (strip) strip->isNextTalk = false;
  co_await Until([&] { return !strip || strip->isNextTalk; });
  if (strip && onConversationFinished) onConversationFinished();
}

void TutorialConversationParts::ExecuteTutorialEventByType(TutorialConversationEventType type) {
  if (type == TutorialConversationEventType::beforeQuestTutorialCharacterSpotlightEvent)
    CurrentScreen::Send<IBeforeQuestTutorialCharacterSpotlightEventHandler>(
        [](auto& screen) { screen.ExecuteBeforeQuestTutorialCharacterSpotlightEvent(); });
  if (type == TutorialConversationEventType::beforeQuestTutorialStartButtonSpotlightEvent)
    CurrentScreen::Send<IBeforeQuestTutorialStartButtonSpotlightEventHandler>(
        [](auto& screen) { screen.ExecuteBeforeQuestTutorialStartButtonSpotlightEvent(); });
}

}  // namespace Varek::View::Tutorial
