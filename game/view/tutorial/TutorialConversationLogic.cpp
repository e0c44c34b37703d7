#include "game/view/tutorial/TutorialConversationLogic.h"

#include "engine/core/Log.h"

namespace Varek::View::Tutorial {

void TutorialConversationLogic::SetConversation(const std::vector<TutorialConversationData>& lines, SceneObject& parent,
                                                Callback<> OnConversationFinished,
                                                Callback<TutorialConversationQueue> onConversationStoped,
                                                float yPosition) {
  if (!lines.empty()) ReStartTutorialConversation({lines.begin(), lines.end()}, std::move(OnConversationFinished));
}

void TutorialConversationLogic::ReStartTutorialConversation(TutorialConversationQueue remainConversationQueue,
                                                            Callback<> OnConversationFinished) {
  PENDING("shows the guides' lines (TutorialConversationParts)");
  if (OnConversationFinished) OnConversationFinished();
}

void TutorialConversationLogic::DestoryConversationParts() {
  if (tutorialConversationParts) tutorialConversationParts->Destroy();
}

}  // namespace Varek::View::Tutorial
