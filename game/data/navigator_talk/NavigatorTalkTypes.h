#pragma once
#include "engine/data/Record.h"

namespace Varek::Model::NavigatorTalk {

// The occasion of a talk.
ENUM(NavigatorTalkType, None, Mission, MainQuestClear, EventQuestClear, EventQuestArea, LoginBonus, Loading,
     FaceDivination, GveTop, AprilFool2019, BeforeQuestStart, AfterQuestScenarioEnd = 12, AfterQuestScenarioMovieEnd,
     BeforeNovel, BeforeClean, Mypage, GvgColosseumSpecialEvent, Ending = 21)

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

// What the navigators' animators are told. A master may hold any other number.
enum class TalkMotion {
  Idle = 1,
  Talk,
  Laugh,
  Sad,
  Surprise,
  Appear,
  Damage,
  Attack,
  Cold,
  Reze_WhiteEye_Idle = 21,
  Reze_WhiteEye_Talk,
  Reze_WhiteEye_Laugh,
  Reze_WhiteEye_Sad,
  Reze_WhiteEye_Surprise,
  Reze_WhiteEye_Appear,
  Reze_WhiteEye_Damage,
  Duzavi_Attack_Slow,
  Head_Shake = 30
};

// The filter over the screen during a talk.
enum class MaterialType { none, mono };

// The answer with which a talk ended.
enum class FaqAnswerType { None, TypeA, TypeB };

// Of the talks that the first steps of a new player bring in their code: who speaks, and what the screen is told.
enum class NavigatorType { Duzavi, Reze };
enum class TalkEvent { None, FirstAppear, NameInput, ReadyToStart, Understand };

struct NavigatorTalkData {
  NavigatorType navigatorType = NavigatorType::Duzavi;
  int talkIndex{};  // which of the layout's texts
  TalkMotion talkMotion = TalkMotion::Talk;
  TalkEvent talkEvent = TalkEvent::None;
  bool isPause{};  // until the screen resumes the talk
  std::string cueName;
};

}  // namespace Varek::Model::NavigatorTalk

namespace Varek {
using Model::NavigatorTalk::FaqAnswerType;
using Model::NavigatorTalk::NavigatorTalkData;
using Model::NavigatorTalk::NavigatorTalkType;
using Model::NavigatorTalk::NavigatorType;
using Model::NavigatorTalk::TalkEvent;
using Model::NavigatorTalk::TalkMotion;
}  // namespace Varek
