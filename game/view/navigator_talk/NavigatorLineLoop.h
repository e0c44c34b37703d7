#pragma once
#include "engine/core/scene/SceneObject.h"
#include "game/model/navigator_talk/NavigatorTalkMstModel.h"

namespace Varek::View::NavigatorTalk {

class NavigatorTalkPresentation;

// The music of a talk, and the way back to that of its screen.
class NavigatorTalkMusic {
 public:
  void SetReturnBgm(const std::string& qSheet, const std::string& qName) { screens = {qSheet, qName}; }
  void Open(const NavigatorTalkStoryMstModel& firstLine);
  void Follow(const NavigatorTalkStoryMstModel& line);
  void Return();

 private:
  struct Cue {
    std::string sheet, name;
    bool IsSet() const { return !sheet.empty() && !name.empty(); }
    void Play(bool continuous) const;
  };
  Cue own, screens;
  bool isRetBgmPlaying = false;
};

// Goes through the lines of a talk, and follows the player's answers.
class NavigatorLineLoop {
 public:
  using Line = NavigatorTalkStoryMstModel;
  using Lines = std::vector<Line>;

  // False when the player has turned the ending down; the screen is dark then.
  RoutineOf<bool> MainLoopStep(Ref<NavigatorTalkPresentation> view, Lines lines, bool isLoop = false);
  // It counts only while a question is open.
  void Answer(FaqAnswerType answer);
  bool IsAsking() const { return static_cast<bool>(viewNavigatorTalkStory); }

  NavigatorTalkMusic music;
  FaqAnswerType faqAnswerType = FaqAnswerType::None;  // the last one that was given
  bool isSkip = false;                                // the player has tapped
  bool isLoadingFinish = false;                       // lines that repeat do so until then
  bool isFirstLoop = true;

 private:
  RoutineOf<bool> Play(NavigatorTalkPresentation& view, Line line);
  Routine Show(NavigatorTalkPresentation& view, Line line);
  void PlaySounds(const Line& line);

  Line viewNavigatorTalkStory;  // the open question
  int nextStoryId = 0;          // to which an answer leads
};

}  // namespace Varek::View::NavigatorTalk
