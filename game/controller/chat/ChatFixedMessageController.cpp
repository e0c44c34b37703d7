/*
 * Lets the player edit the fixed chat messages and sends each changed text to the server. An edit
 * runs through Save, which waits for the touch to end, cleans the text, hands it to Send and then
 * shows what the local table holds. The task handle of that save is shared with the scene change,
 * which waits for it.
 */
#include "game/controller/chat/ChatFixedMessageController.h"

#include "engine/data/Text.h"
#include "engine/ui/Input.h"
#include "game/controller/common/WordCheck.h"
#include "game/global/InputFilter.h"
#include "game/global/language/LocalizationManager.h"
#include "game/view/common/popup/GeneralPopupView.h"

namespace Varek::Controller::Chat {

SCENE("ChatFixedMessage", ChatFixedMessageController);

// The local table is what the server has answered last.
static std::string SavedText(int chatFixedMessageDataId) {
  for (const auto& message : ChatFixedMessageDataModelRepository::GetAll())
    if (message->chatFixedMessageDataId == chatFixedMessageDataId) return message->fixedMessage;
  // An id without a row counts as empty, so leaving its field blank is no change and sends
  // nothing.
  return "";
}

Routine ChatFixedMessageController::Load() {
  if (const auto messages = co_await ChatFixedMessageDataModelRepository::GetAllFromCacheOrDownload(ShowErrors()))
    chatFixedMessageView->Init(*messages);
}

void ChatFixedMessageController::OnSetFixedMessage(Ref<InputField> inputField, int chatFixedMessageDataId) {
  if (inputField->GetText() != SavedText(chatFixedMessageDataId))
    saving = StartTask(Save(std::move(inputField), chatFixedMessageDataId));
}

// A finger that ends the editing is still down, and what it taps counts, too.
Routine ChatFixedMessageController::Save(Ref<InputField> inputField, int chatFixedMessageDataId) {
  co_await NextFrame();
  co_await Until([] { return Input::FingersDown().empty(); });
  // The field itself gets the cleaned text. If nothing is left of it, Send asks for words and
  // makes no request.
  inputField->SetText(Trim(InputFilter::TextFilter(inputField->GetText(), true)));
  co_await Send(inputField->GetText(), chatFixedMessageDataId);
  // After a refused or failed save this puts the former text back.
  inputField->SetText(SavedText(chatFixedMessageDataId));
}

Routine ChatFixedMessageController::Send(std::string text, int chatFixedMessageDataId) {
  if (text.empty())
    co_return OnShowPopup(
        CommonOKPopupName,
        GeneralPopupView::InitData{.description = LocalizationManager::LocalizeScript("文言を入れてください。")});
  if (co_await Common::MayPublish(text))
    co_await ChatApi::SetFixedMessage({{{chatFixedMessageDataId, text}}}, {}, ShowErrors());
}

// The title doesn't wait: a call that leads there may never end.
void ChatFixedMessageController::PreTransitionSequence(const std::string& sceneName, Routine transitionSequence) {
  if (!saving.IsRunning() || sceneName == NameOf(SceneType::Login))
    return BaseController::PreTransitionSequence(sceneName, std::move(transitionSequence));
  StartTask(LeaveWhenSaved(sceneName, std::move(transitionSequence)));
}

Routine ChatFixedMessageController::LeaveWhenSaved(std::string sceneName, Routine transitionSequence) {
  // A save may end with a popup, such as the one for empty text. The scene changes only once that
  // is gone, so the player can read it.
  co_await saving;
  while (GetCurrentPopupView<GeneralPopupView>()) co_await NextFrame();
  BaseController::PreTransitionSequence(sceneName, std::move(transitionSequence));
}

}  // namespace Varek::Controller::Chat
