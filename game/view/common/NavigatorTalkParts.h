#pragma once
#include "engine/assets/Assets.h"
#include "engine/core/scene/Wired.h"
#include "game/model/mst/MovieResourceMstModel.h"
#include "game/view/navigator_talk/NavigatorLineLoop.h"

namespace Varek::View::Common {

// Plays one talk of the navigators, and then destroys itself. Screens go through NavigatorTalkControllerExtension.
// It is a root of its screen's scene, so that it lasts while the screen waits below a movie.
class NavigatorTalkParts : public Component {
 public:
  using FaqAnswerType = Varek::FaqAnswerType;
  using Lines = NavigatorTalk::NavigatorLineLoop::Lines;
  // What came out of bundles; the characters count only as a pair.
  struct Assets {
    Ptr<Prefab> background, left, right;
    std::vector<std::pair<int, Ptr<Prefab>>> effects;  // by the ids of their lines
  };
  struct LoadingTalk {
    NavigatorTalkMstModel beforTalkMst, afterTalkMst;
    Lines before, loop, after;
  };

  NavigatorTalkParts();
  static std::vector<Model::Mst::MovieResourceMstModel> MoviesAfter(int navigatorTalkMstId);

  // No list of lines is empty.
  void Initialize(const NavigatorTalkMstModel& navigatorTalkMst, const Lines& lines, const Assets& assets);
  void Initialize(const LoadingTalk& talk);
  void SetReturnBgm(const std::string& qSheet, const std::string& qName) { loop.music.SetReturnBgm(qSheet, qName); }
  Routine OrLeave(Routine part);  // what fails ends the talk
  void FinishLoading() { loop.isLoadingFinish = true; }
  bool IsFinishLoading() const { return loop.isLoadingFinish; }

  void SetShown(bool isShown);  // it goes on meanwhile

  void OnSkip();  // this line
  void OnAllSkip();
  void OnFaqAnswerA() { loop.Answer(FaqAnswerType::TypeA); }
  void OnFaqAnswerB() { loop.Answer(FaqAnswerType::TypeB); }
  void OnGuildChatSend();
  void OnDontChatSend() { DeclineMessage(FaqAnswerType::TypeA); }
  void OnCancelSend() { DeclineMessage(FaqAnswerType::TypeB); }

  FaqAnswerType LastAnswer() const { return loop.faqAnswerType; }
  bool IsActiveNavigatorTalkSkipButton() const;
  bool IsActiveNavigatorTalkNextButton() const;
  bool IsActiveAnswer1BalloonView() const;

  bool isGisinnAnnkiTalk = false;  // a talk of the masters is running

 protected:
  void OnCreate() override;

  void Complete();

  Wired<NavigatorTalk::NavigatorTalkPresentation> presentation;
  NavigatorTalk::NavigatorLineLoop loop;
  TaskHandle talkSequenceCorourine;

 private:
  Routine TalkSequence(NavigatorTalkMstModel talk, Lines lines);
  Routine LoadingSequence(LoadingTalk talk);
  Routine Repeat(Lines lines);
  Routine FirstStep(NavigatorTalkMstModel talk, NavigatorTalkStoryMstModel firstLine);
  Routine EndStep(NavigatorTalkMstModel talk);
  Routine CompleteSequence();
  Routine PlayMovies();
  void LeaveEnding();
  void DeclineMessage(FaqAnswerType answer);
  void ShowButtons(bool skip, bool next);

  std::vector<Model::Mst::MovieResourceMstModel> movieResourceMstModels;
  TaskHandle mainLoopSequenceCorourine;
  bool isFadeout = false, isStopLoop = false, isEnding = false;
};

}  // namespace Varek::View::Common

namespace Varek {
using View::Common::NavigatorTalkParts;
}  // namespace Varek
