#pragma once
#include <deque>

#include "engine/core/scene/SceneObject.h"
#include "game/Varek.h"

namespace Varek::View::Tutorial {

enum class SpeakerType { gisinn = 1, annki };
enum class TutorialConversationEventType {
  none,
  testEvent,
  beforeQuestTutorialCharacterSpotlightEvent,
  beforeQuestTutorialStartButtonSpotlightEvent
};

// A line of the guides.
struct TutorialConversationData {
  int characterType{};    // a SpeakerType
  std::string storyText;  // in the player's language
  TutorialConversationEventType eventType{};
  int isStop{};  // 1: the conversation stops here, and hands back the rest
};
using TutorialConversationQueue = std::deque<TutorialConversationData>;

// Plays lines in a strip that it makes. The conversation lasts as long as the strip does.
class TutorialConversationLogic {
 public:
  // Without a line nothing happens, and nothing is called.
  void SetConversation(const std::vector<TutorialConversationData>& tutorialConversationDataList, SceneObject& parent,
                       Callback<> OnConversationFinished, Callback<TutorialConversationQueue> onConversationStoped = {},
                       float yPosition = 0);
  void ReStartTutorialConversation(TutorialConversationQueue remainConversationQueue,
                                   Callback<> OnConversationFinished);
  void DestoryConversationParts();

 private:
  Ref<SceneObject> tutorialConversationParts;
};

}  // namespace Varek::View::Tutorial

namespace Varek {
using View::Tutorial::SpeakerType;
using View::Tutorial::TutorialConversationData;
using View::Tutorial::TutorialConversationEventType;
using View::Tutorial::TutorialConversationLogic;
using View::Tutorial::TutorialConversationQueue;
}  // namespace Varek
