#pragma once
#include "engine/motion/Animator.h"
#include "engine/motion/Tween.h"
#include "engine/ui/Text.h"
#include "game/Varek.h"

namespace Varek::View::QuestEventMap {

// What the panels of a board's stages show, all of them the same.
enum class Map2DStageInfoType { QuestName, AP, Mission, StampReward };

// The panel at a space. That of a stage that can't be played stays hidden.
class MapStageInfoView : public Component {
 public:
  struct SetupArgument {
    bool isPlayable{};
    std::string questName;
    int ap{};
    int missionNum{}, missionClearNum{};
    int participantRewardNum{}, receivedParticipantRewardNum{};
  };

  void Setup(const SetupArgument& argument);
  void ChangeInfo(Map2DStageInfoType type);
  void Show();
  void Hide();

 private:
  class Root : public Component {
   public:
    WIRED(Text, categoryText);
    WIRED(Text, bodyText);
  };
  struct TextData {
    std::string category, body;
  };

  WIRED(Root, viewRoot);                // opens and closes
  std::vector<TextData> textDataArray;  // by Map2DStageInfoType
  bool isPlayable = false;
  Tween opening;
};

// What is said on the board.
class MapMessageBox : public Component {
 public:
  WIRED_SELF(Engine::Animator, animator);
  void SetText(const std::string& message) { text->SetText(message); }

 private:
  WIRED(Text, text);
};

}  // namespace Varek::View::QuestEventMap
