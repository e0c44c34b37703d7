/*
 * Fills the world chat's popups for writing, choosing a room and looking at one message, and
 * passes the player's choice to the current screen. The calls go through Tell as IWorldChatEvents,
 * so the only thing stored here is the player's agreement to the rules. Both SetData methods
 * return false before they touch a control when the data isn't their own InitialData.
 */
#include "game/view/my_page/popup/WorldChatPopups.h"

#include "engine/core/scene/SceneManager.h"
#include "engine/data/Text.h"
#include "game/data/chat/ChatStoredValues.h"
#include "game/event_handler/common/CurrentScreen.h"
#include "game/global/language/TextKey.h"
#include "game/view/common/popup/GeneralPopupView.h"

namespace Varek::View::MyPage {

PREFAB("Popup/Mypage/WorldChatInputPopup", WorldChatInputPopup);
PREFAB("Popup/Mypage/WorldChatSelectRoomPopup", WorldChatSelectRoomPopup);
PREFAB("Popup/Mypage/WorldChatSelectPopup", WorldChatSelectPopupView);
PREFAB("Popup/Mypage/WorldChatCommonOKPopup", GeneralPopupView);

namespace {

constexpr TextKey contributor{51897}, postedContent{51898}, agreeAndSend{920504};

void Tell(const std::function<void(IWorldChatEvents&)>& event) { CurrentScreen::Send<IWorldChatEvents>(event); }

}  // namespace

// --- Writing

void WorldChatInputPopup::OnCreate() {
  chatInputField->SetLines(InputField::Lines::Several);
  chatInputField->onValueChanged.Add({this, &WorldChatInputPopup::OnTyped});
  // Trimmed only when editing ends: done at each change, it would take away the space just typed
  // between two words.
  chatInputField->onEndEdit.Add([this](const std::string& text) { chatInputField->SetText(Trim(text)); });
  sendChatButton->onClick.Add({this, &WorldChatInputPopup::SendTextMessageWithAgreement});
  sendChatButton->SetInteractable(false);
}

void WorldChatInputPopup::DoShow(SceneObject& container, Callback<> action, float delay) {
  // Until an agreement is stored, the notice is shown and the button's label says that sending
  // also means agreeing.
  if (!ChatAgreeCheckValue::GetIsChatAgreeValue()) {
    sendChatAgreeText->GetObject().SetActive(true);
    sendChatButton->GetComponentInChildren<Text>(true)->SetText(agreeAndSend());
  }
  const auto opened = [this, action] {
    if (action) action();
    chatInputField->StartEditing();
  };
  PopupView::DoShow(container, Guarded(this, opened), delay);
}

// Keeps the text to two lines: "a\nb\nc" splits into three parts and becomes "a\nb c".
void WorldChatInputPopup::OnTyped(const std::string& text) {
  // What would be on a third line stays on the second: it was written before, when Enter is pressed in the first one.
  if (const auto lines = Split(text, "\n"); lines.size() > 2)
    chatInputField->SetText(lines[0] + "\n" + Join({lines.begin() + 1, lines.end()}, " "));
  // Asks the field and not the parameter, since the text may have been replaced just above.
  sendChatButton->SetInteractable(!IsBlank(chatInputField->GetText()));
}

// Relies on OnTyped to keep the button disabled for blank text, as it makes no such test itself.
void WorldChatInputPopup::SendTextMessageWithAgreement() {
  const std::string text = Trim(chatInputField->GetText());
  ViewMessageAgreement();
  Tell([&](auto& screen) { screen.WriteMessage(text); });
}

void WorldChatInputPopup::ViewMessageAgreement() {
  if (!ChatAgreeCheckValue::GetIsChatAgreeValue()) ChatAgreeCheckValue::SetIsChatAgreeValue(true);
}

// --- The rooms

bool WorldChatSelectRoomPopup::SetData(const BaseInitialData& data) {
  const auto* choice = data.As<InitialData>();
  if (!choice) return false;
  // Ids run from 0, so a maxRoomNum of 3 gives buttons for the rooms 0, 1 and 2.
  for (int roomId = 0; roomId < choice->maxRoomNum; roomId++) {
    const WorldChatRoom room = WorldChatRoom::At(roomId);
    const auto button = Instantiate(roomTemplate, gridLayout->Content().Get());
    button->nameText->SetText(room.name);
    button->colaboIcon->GetObject().SetActive(room.isColabo);
    // Set before the listener is added, so building the list chooses no room; the current one is
    // passed on after the loop.
    button->SetOnSilently(roomId == choice->currentRoomId);
    button->SetGroup(rooms);
    button->GetObject().SetActive(true);
    button->onValueChanged.Add([this, roomId](bool isOn) {
      // The button that goes off reports a change too, and must not put its own room back.
      if (isOn) ChangeRoomId(roomId);
    });
  }
  ChangeRoomId(choice->currentRoomId);
  return true;
}

// Choosing only changes what okButton will do; the screen hears of the room when that action runs.
void WorldChatSelectRoomPopup::ChangeRoomId(int roomId) {
  okButton->SetAction([roomId] { Tell([&](auto& screen) { screen.ChangeRoom(roomId); }); });
}

// --- A message

bool WorldChatSelectPopupView::SetData(const BaseInitialData& data) {
  const auto* chosen = data.As<InitialData>();
  if (!chosen) return false;
  const WorldChatDataRecord& message = chosen->worldChatData;
  contributorNameText->SetText(contributor() + ": " + message.userName);
  postedContentTitleText->SetText(postedContent() + ":");
  postedContentText->SetText(message.original);
  // Both handlers copy the whole record, because the data belongs to the caller and may be gone by
  // the time of a click.
  profileButton->onClick.Add([message] { Tell([&](auto& screen) { screen.OnTransitionProfileTop(message.userId); }); });
  contractButton->onClick.Add([message] { Tell([&](auto& screen) { screen.OnOpenWorldChatContract(message); }); });
  return true;
}

}  // namespace Varek::View::MyPage
