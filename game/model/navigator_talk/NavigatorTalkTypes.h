#pragma once

namespace Varek::Model::NavigatorTalk {

// The occasion of a talk.
enum class NavigatorTalkType {
  None,
  Mission,
  MainQuestClear,
  EventQuestClear,
  EventQuestArea,
  LoginBonus,
  Loading,
  FaceDivination,
  GveTop,
  AprilFool2019,
  BeforeQuestStart,
  AfterQuestScenarioEnd = 12,
  AfterQuestScenarioMovieEnd,
  BeforeNovel,
  BeforeClean,
  Mypage,
  GvgColosseumSpecialEvent,
  Ending = 21
};

// When a talk for loading times is held.
enum class NavigatorTalkLoadingValue { Before = 1, Loop, After };

enum class NavigatorTalkStorTalkType {
  Normal = 1,
  Faq,
  FaqAnswer,
  MotionOnly,
  MotionTalk,
  Understand,
  EndingFaq,
  EndingGuildMessage
};

// Who speaks a line.
enum class NavigatorTalkStorNavigatorType { RightCharacter = 1, LeftCharacter, Both };

}  // namespace Varek::Model::NavigatorTalk
