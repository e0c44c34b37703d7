/*
 * Shows a guide's line in a balloon, either at once through SetUI or typed out step by step.
 */
#include "game/view/tutorial/SpeechBallonView.h"

#include "common/util/Typing.h"
#include "game/global/language/LocalizationManager.h"

namespace Varek::View::Tutorial {

namespace {
constexpr Color darkBalloon = *Color::FromHtml("#616161FF"), darkWords = *Color::FromHtml("#433F3CFF");
constexpr double characterTime = 0.1, restTime = 0.5;
}  // namespace

void SpeechBallonView::SetUI(const std::string& conversation) {
  conversationText->SetText(LocalizationManager::ReplaceLinebreaker(conversation));
  auto& transform = GetObject().GetTransform();
  // Only the height follows the text: words 100 high with a padding of 46 give 146.
  transform.SetSize({transform.Size().x, conversationText->PreferredHeight() + padding});
}

void SpeechBallonView::ToMakeViewDark() {
  tailImage->SetColor(darkBalloon);
  backGroundImage->SetColor(darkBalloon);
  conversationText->SetColor(darkWords);
  if (arrow) arrow->GetObject().SetActive(false);
}

Routine SpeechBallonView::PlayTheConversation(std::string conversation, Callback<> onFinish) {
  // The whole line is set first to fix the height, then cleared, so the balloon doesn't grow while
  // typing. The steps come from the text as passed, so callers replace line breaks beforehand.
  // Twenty steps take 20 * 0.1 + 0.5 = 2.5 seconds.
  SetUI(conversation);
  conversationText->SetText("");
  for (const auto beginning : TypingSteps(conversation)) {
    co_await Seconds(characterTime);
    conversationText->SetText(beginning);
  }
  co_await Seconds(restTime);
  if (onFinish) onFinish();
}

}  // namespace Varek::View::Tutorial
