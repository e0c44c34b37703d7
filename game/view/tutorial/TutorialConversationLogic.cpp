/*
 * Creates the strip and starts conversations on it. The strip is kept after a stop, so
 * ReStartTutorialConversation can play the remaining lines in the same one until
 * DestoryConversationParts removes it. The callbacks are handed on to the strip, and nothing here
 * calls them.
 */
#include "game/view/tutorial/TutorialConversationLogic.h"

#include "engine/core/scene/SceneManager.h"
#include "framework/common/KorvoCoroutine.h"
#include "game/view/tutorial/TutorialConversationParts.h"

namespace Varek::View::Tutorial {

using Strip = TutorialConversationParts;

void TutorialConversationLogic::SetConversation(const std::vector<TutorialConversationData>& lines, SceneObject& parent,
                                                Callback<> OnConversationFinished,
                                                Callback<TutorialConversationQueue> onConversationStoped,
                                                float yPosition) {
  if (lines.empty()) return;
  tutorialConversationParts = Prefabs::Instantiate(Strip::PrefabPath, &parent);
  tutorialConversationParts->SetAsFirstSibling();
  const auto strip = tutorialConversationParts->GetComponent<Strip>();
  // The position is set before the conversation starts, so the first line already appears in the
  // right place.
  strip->SetPartsYPosition(yPosition);
  KorvoCoroutine::Process(Strip::ExecuteConversation(
      strip, {lines.begin(), lines.end()}, std::move(OnConversationFinished), std::move(onConversationStoped)));
}

void TutorialConversationLogic::ReStartTutorialConversation(TutorialConversationQueue remainConversationQueue,
                                                            Callback<> OnConversationFinished) {
  // Once the strip is gone nothing is played, and OnConversationFinished isn't called either, so a
  // caller can't count on it then.
  if (!tutorialConversationParts) return;
  // The empty last argument means that a restarted conversation has no callback to hand a rest to.
  KorvoCoroutine::Process(Strip::ExecuteConversation(tutorialConversationParts->GetComponent<Strip>(),
                                                     std::move(remainConversationQueue),
                                                     std::move(OnConversationFinished), {}));
}

void TutorialConversationLogic::DestoryConversationParts() {
  if (tutorialConversationParts) tutorialConversationParts->Destroy();
}

}  // namespace Varek::View::Tutorial
