/*
 * Shows one line of a navigator talk as balloons, answers or one of the ending's dialogs, and
 * plays a list of voices one after another. SetUI first removes what the line before has left and
 * then lets the line's kind decide what appears. Once the talk is marked complete, SetUI only
 * closes everything and stops the voices.
 */
#include "game/view/navigator_talk/ConversationViewParts.h"

#include "engine/data/Text.h"
#include "game/model/user/UserModel.h"
#include "game/util/PlayerText.h"

namespace Varek::View::NavigatorTalk {

using enum Model::NavigatorTalk::NavigatorTalkStorTalkType;
using enum Model::NavigatorTalk::NavigatorTalkStorNavigatorType;

namespace {

constexpr float loneAnswerShift = 55, loneAnswerWidth = 280;

// Without a player the text stays as it is. With needsName an empty name leaves the placeholder
// standing, otherwise the placeholder is replaced by nothing.
std::string WithPlayerName(const std::string& text, bool needsName) {
  const auto player = UserModelRepository::GetOwn();
  if (!player || (needsName && player->name.empty())) return text;
  return Replace(text, LocalizationManager::LocalizeScript("＜プレイヤー名＞"), WithoutEffect(player->name));
}

}  // namespace

void NavigatorBalloonView::Say(const std::string& text) {
  // The text has to be set first, since its preferred height is measured below.
  SetUI(text);
  const Vector2 window = textScroll->GetObject().GetTransform().Size();
  const float height = conversationText->GetComponent<Text>()->PreferredSize(window.x).y;
  // The content is never lower than the window: in a window of 100, a text of 60 gets 100 and no
  // touches, while one of 140 gets 140 and can be scrolled.
  textScroll->Content()->GetTransform().SetSize({window.x, std::max(height, window.y)});
  textScroll->GetComponent<Image>()->SetTouchable(height > window.y);
  textScroll->SetNormalizedPosition({0, 1});
}

void AnswerBalloonView::Show(const std::string& text, bool isAlone, float loneShift) {
  // An empty answer stays hidden because HideBalloons has run before in SetUI.
  if (text.empty()) return;
  Transform& frame = GetRectTransform();
  // Taken once, before the first change; read again later, it would already contain a lone
  // answer's shift and width.
  if (!inPair) inPair = {frame.AnchoredPosition(), frame.Size(), TextTransform().Size()};
  const float width = isAlone ? loneAnswerWidth : inPair->size.x;
  SetY(frame, inPair->position.y + (isAlone ? loneShift : 0));
  frame.SetSize({width, inPair->size.y});
  // The text keeps its margin to the frame: if the pair had a frame of 200 and a text of 160, a
  // lone answer gets 280 and 240.
  ChangeSize({inPair->textSize.x + width - inPair->size.x, inPair->textSize.y});
  SetUI(text);
  GetObject().SetActive(true);
}

void ConversationViewParts::SetUI(const NavigatorTalkStoryMstModel& talkData, bool inversion) {
  if (isComplete) {
    End();
    return SoundManager::Instance()->StopVoiceAll();
  }
  const auto kind = talkData.TalkType();
  HideBalloons();
  _endingDialogObj->GetObject().SetActive(kind == EndingFaq);
  // Returns before the call that closes the guild dialog, which would undo the opening.
  if (kind == EndingGuildMessage) return _endingGuildChat->InitAndShowDialog();
  CloseGuildChatDialog();
  if (kind == EndingFaq) return ShowEndingQuestion(talkData);

  if (const auto balloon = BalloonOf(talkData)) {
    balloon->Say(WithPlayerName(talkData->navigatorText, false));
    SetBalloonPos(balloon->GetObject(), inversion);
    balloon->GetObject().SetActive(true);
  }
  if (kind == Faq || kind == FaqAnswer) ShowAnswers(talkData);
}

Ref<NavigatorBalloonView> ConversationViewParts::BalloonOf(const NavigatorTalkStoryMstModel& line) const {
  switch (line.NavigatorType()) {
    case RightCharacter: return gisinnBalloonView;
    case LeftCharacter: return annkiBalloonView;
    case Both: return duzaviRezeBalloonView;
  }
  // For any other type SetUI shows no navigator's balloon.
  return {};
}

void ConversationViewParts::ShowEndingQuestion(const NavigatorTalkStoryMstModel& line) {
  _endingDialogObj->_endingDialogTalkText->SetText(LocalizationManager::ReplaceLinebreaker(line->navigatorText));
  _endingDialogObj->endingLeftButton->GetComponentInChildren<Text>()->SetText(line->questionTextA);
  _endingDialogObj->endingRightButton->GetComponentInChildren<Text>()->SetText(line->questionTextB);
}

void ConversationViewParts::ShowAnswers(const NavigatorTalkStoryMstModel& line) {
  // An answer is alone when the other's text is empty: A then moves by -55 and B by 55 from its
  // usual height.
  answer1BalloonView->Show(WithPlayerName(line->questionTextA, true), line->questionTextB.empty(), -loneAnswerShift);
  answer2BalloonView->Show(WithPlayerName(line->questionTextB, true), line->questionTextA.empty(), loneAnswerShift);
}

void ConversationViewParts::HideBalloons() {
  const Ref<GachaBalloonView> balloons[] = {gisinnBalloonView, annkiBalloonView, duzaviRezeBalloonView,
                                            answer1BalloonView, answer2BalloonView};
  for (const auto& balloon : balloons) {
    balloon->ClearText();
    balloon->GetObject().SetActive(false);
  }
}

void ConversationViewParts::End() {
  StopCurrentVoice();
  HideBalloons();
  _endingDialogObj->GetObject().SetActive(false);
  CloseGuildChatDialog();
}

// Sets the sign and doesn't flip it, so repeated calls agree: with inversion, 120 becomes -120 and
// then stays there.
void ConversationViewParts::SetBalloonPos(SceneObject& balloonObj, bool inversion) {
  const Vector2 place = balloonObj.GetTransform().LocalPosition();
  balloonObj.GetTransform().SetLocalPosition({place.x, inversion ? -std::abs(place.y) : std::abs(place.y)});
}

// With two voices, the first two calls play them and the third closes the balloons. The index
// isn't set back here, so further calls close them again.
void ConversationViewParts::Next() {
  StopCurrentVoice();
  if (currentIndex >= serifList.size()) return End();
  currentVoice = serifList[currentIndex++];
  SoundManager::Instance()->Play(*currentVoice);
}

void ConversationViewParts::StopCurrentVoice() {
  if (currentVoice) SoundManager::Instance()->Stop(*currentVoice);
}

}  // namespace Varek::View::NavigatorTalk
