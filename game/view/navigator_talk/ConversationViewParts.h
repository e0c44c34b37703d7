#pragma once
#include "common/manager/sound/SoundManager.h"
#include "engine/ui/control/ScrollView.h"
#include "game/model/navigator_talk/NavigatorTalkMstModel.h"
#include "game/view/gacha/animation/GachaBalloonView.h"
#include "game/view/navigator_talk/EndingGuildChatDialogController.h"

namespace Varek::View::NavigatorTalk {

// A navigator's balloon. A line that is too long for it scrolls; otherwise touches pass through it.
class NavigatorBalloonView : public GachaBalloonView {
 public:
  void Say(const std::string& text);  // scrolled to its beginning

  WIRED(ScrollView, textScroll);

 protected:
  void OnCreate() override { conversationText->GetObject().SetParent(textScroll->Content().Get(), false); }
};

// A balloon that the player can choose.
class AnswerBalloonView : public GachaBalloonView {
 public:
  // Hidden without a text. A lone answer moves by so much from its place in the pair.
  void Show(const std::string& text, bool isAlone, float loneShift);

  WIRED_SELF(Button, button);

 private:
  struct Place {
    Vector2 position, size, textSize;
  };
  std::optional<Place> inPair;
};

class EndingDialogView : public Component {
 public:
  WIRED(Text, _endingDialogTalkText);
  WIRED(Button, endingLeftButton);
  WIRED(Button, endingRightButton);
};

// The words of a talk: the navigators' balloons, the answers, and the two dialogs of the ending.
class ConversationViewParts : public Component {
 public:
  void SetUI(const NavigatorTalkStoryMstModel& talkData, bool inversion);
  void End();
  static void SetBalloonPos(SceneObject& balloonObj, bool inversion);
  void SetIsComplete(bool value) { isComplete = value; }

  // Plays the next voice of the list; after the last one the balloons close.
  void Next();
  void StopCurrentVoice();

  void SendGuildChat(const std::string& message) { _endingGuildChat->SendGuildChat(message); }
  void DontSendChat() { _endingGuildChat->DontSendChat(); }
  void CloseGuildChatDialog() { _endingGuildChat->CloseDialog(); }
  bool IsSendedGuildChat() const { return _endingGuildChat->IsSendedMessage(); }

  Ref<ScrollView> RightScroll() const { return gisinnBalloonView->textScroll; }
  Ref<ScrollView> LeftScroll() const { return annkiBalloonView->textScroll; }

  WIRED(NavigatorBalloonView, gisinnBalloonView);
  WIRED(NavigatorBalloonView, annkiBalloonView);
  WIRED(NavigatorBalloonView, duzaviRezeBalloonView);
  WIRED(AnswerBalloonView, answer1BalloonView);
  WIRED(AnswerBalloonView, answer2BalloonView);
  WIRED(EndingDialogView, _endingDialogObj);
  WIRED(EndingGuildChatDialogController, _endingGuildChat);
  std::vector<SoundPlayData> serifList;

 private:
  void HideBalloons();
  void ShowEndingQuestion(const NavigatorTalkStoryMstModel& line);
  void ShowAnswers(const NavigatorTalkStoryMstModel& line);
  Ref<NavigatorBalloonView> BalloonOf(const NavigatorTalkStoryMstModel& line) const;

  bool isComplete = false;
  std::optional<SoundPlayData> currentVoice;
  size_t currentIndex = 0;
};

}  // namespace Varek::View::NavigatorTalk
