/*
 * Turns typing, taps on ready phrases and taps on stamps into three events, and decides which of
 * the surrounding buttons, panels and frames can be seen. The open panel is kept as one value that
 * the Open and Close methods set and ShowPanels turns into visibility, so it can be called again
 * at any time. Offer has to fill the panels before they open. Text goes through SendText, which
 * may first put the rules in between, and the field is emptied before the listener hears of it.
 */
#include "game/view/chat/InputChatPartsView.h"

#include "engine/data/Text.h"
#include "engine/ui/looks/SpriteSource.h"
#include "game/data/chat/ChatStoredValues.h"
#include "game/data/chat/ChatTypes.h"
#include "game/event_handler/common/CurrentScreen.h"
#include "game/global/ContentsBlocker.h"
#include "game/global/language/TextKey.h"
#include "game/net/config/QuestSections.h"

namespace Varek::View::Chat {

namespace {

constexpr TextKey send{920503}, agreeAndSend{920504};

// Parts that a chat leaves out are empty here, so they are skipped rather than dereferenced.
template <class Part>
void ShowPart(const Part& part, bool isShown) {
  if (part) part->GetObject().SetActive(isShown);
}

}  // namespace

// Pictures with level 0 are left alone. With a stage level of 2, pictures of level 1 and 2 get
// their coarse sprite and one of level 3 keeps its own. Nothing here puts the former sprite back.
void BitImage::ShowAll(const SceneObject& below, const Net::Http::Config::PigStageConfig& pigStageConfig) {
  for (const auto& image : below.GetComponentsInChildren<BitImage>(true))
    if (image->bitLevel > 0 && pigStageConfig.bitLevel >= image->bitLevel)
      image->SetSprite(SpriteSource::Find(image->bitSprite));
}

void InputFieldButton::OnPointerClick(const Pointer& pointer) {
  InputField::OnPointerClick(pointer);
  CurrentScreen::Send<EventHandler::Chat::IContractEventHandler>([](auto& screen) { screen.OnInputFieldClicked(); });
}

void ChatChangeTranslateButton::SetTranslate(bool isTranslate) {
  isTranslateOn = isTranslate;
  translateOnImage->GetObject().SetActive(isTranslate);
}

// Only asks for the opposite state. The flag and the picture change when SetTranslate is called,
// so a second tap before that asks for the same thing again.
void ChatChangeTranslateButton::Execute(EventHandler::Chat::IBattleChatEventHandler& controller) {
  controller.OnChangeTranslate(!isTranslateOn);
}

void InputChatPartsView::OnCreate() {
  inputFieldChatText->onValueChanged.Add([this](const auto&) { InputFieldChatTextOnValueChanged(); });
  inputFieldChatText->onEndEdit.Add([this](const auto&) { InputFieldChatTextOnEndEdit(); });
  sendChatButton->onClick.Add({this, &InputChatPartsView::SendText});
  stampButton->onClick.Add({this, &InputChatPartsView::OpenChatStampParts});
  templateButton->onClick.Add({this, &InputChatPartsView::OpenChatTemplateParts});
  stampCloseButton->onClick.Add({this, &InputChatPartsView::CloseChatStampTemplate});
  templateCloseButton->onClick.Add({this, &InputChatPartsView::CloseChatStampTemplate});
  // Listeners of onSendStamp count on the panel still being open, so the stamp is sent before the
  // panel closes.
  stampParts->onTap.Add([this](int stampNum) {
    SendStamp(stampNum);
    CloseChatStampTemplate();
  });
  for (size_t i = 0; i < templateParts->buttons.size(); i++)
    templateParts->buttons[i]->onClick.Add([this, i] { SendFixedMessage(static_cast<int>(i)); });
  if (chatContract) {
    chatContract->sendChatAgreeButton->onClick.Add({this, &InputChatPartsView::SendText});
    // Cancelling also drops the text, unlike the other ways in which the rules are closed.
    chatContract->cancelButton->onClick.Add([this] {
      CloseChatContract();
      ClearText();
    });
    CloseChatContract();
  }
  SetMessagePinButton(false);
  SetTranslateEnabled(false);
  InputFieldChatTextOnValueChanged();
  ShowPanels();
}

void InputChatPartsView::Initialize() {
  CloseChatStampTemplate();
  SetMessagePinButton(false);
}

// Buttons without a phrase are only disabled and keep their old label: with 7 phrases for 10
// buttons, those at index 7 to 9 can't be pressed.
void InputChatPartsView::Offer(const ChatOffer& offer, Callback<> callback) {
  const auto& buttons = templateParts->buttons;
  for (size_t i = 0; i < buttons.size(); i++) {
    const bool hasPhrase = i < offer.fixedMessages.size();
    buttons[i]->SetInteractable(hasPhrase);
    if (hasPhrase) buttons[i]->GetComponentInChildren<Text>(true)->SetText(offer.fixedMessages[i]->fixedMessage);
  }
  // The same list goes to the panel and stays here, because SendStamp looks up the tapped number
  // in it.
  palette = offer.Palette();
  stampParts->Show(palette, std::move(callback));
  isChatStampModelLoad = true;
}

// With the button that opens the chat, which stands beside this.
void InputChatPartsView::InitializeByBitUI(const Net::Http::Config::PigStageConfig& pigStageConfig) {
  BitImage::ShowAll(*GetObject().Parent(), pigStageConfig);
}

// --- The panels

void InputChatPartsView::OpenChatStampParts() {
  if (!isChatStampModelLoad) return;
  panel = Panel::Stamps;
  // The state changes at once and the picture after waitTime. ShowPanels reads the state only when
  // it runs, so if another panel was chosen meanwhile, the late call shows that one.
  Invoke("ShowPanels", waitTime, [this] { ShowPanels(); });
}

void InputChatPartsView::OpenChatTemplateParts() {
  if (!isChatStampModelLoad) return;
  panel = Panel::Templates;
  ShowPanels();
}

void InputChatPartsView::CloseChatStampTemplate() {
  panel = Panel::None;
  CloseChatContract();
  Invoke("ShowPanels", waitTime, [this] { ShowPanels(); });
}

void InputChatPartsView::ShowPanels() {
  const bool hasStamps = isOpenedChatStamp(), hasTemplates = isOpenedChatTemplate();
  ShowPart(stampButton, !hasStamps);
  ShowPart(stampCloseButton, hasStamps);
  ShowPart(stampParts, hasStamps);
  ShowPart(templateButton, !hasTemplates);
  ShowPart(templateCloseButton, hasTemplates);
  ShowPart(templateParts, hasTemplates);
  ShowPinFrames();
  // The rules and a panel exclude each other. With no panel open they are left alone, so a delayed
  // closing of the panels doesn't take away rules that were opened meanwhile.
  if (hasStamps || hasTemplates) CloseChatContract();
}

void InputChatPartsView::OpenChatContract() {
  panel = Panel::None;
  ShowPanels();
  if (!chatContract) return;
  ShowPart(chatContract, true);
  const bool isAgreed = ChatAgreeCheckValue::GetIsChatAgreeValue();
  chatContract->sendChatAgreeButton->GetComponentInChildren<Text>(true)->SetText(isAgreed ? send() : agreeAndSend());
  // Must follow the showing of the rules, since it looks at whether they are active to lock the
  // normal send button.
  InputFieldChatTextOnValueChanged();
}

void InputChatPartsView::CloseChatContract() {
  ShowPart(chatContract, false);
  InputFieldChatTextOnValueChanged();
}

void InputChatPartsView::SetMessagePinButton(bool isSet) {
  const bool canPin = ContentsBlocker::Instance().IsContentAvailable(ContentsBlocker::ContentsBlockColosseumV2);
  // A pin needs the content to be available and both buttons to exist; otherwise the request is
  // dropped and IsPinMessage stays false.
  isPinMessage = isSet && canPin && pinOffButton && pinOnButton;
  ShowPart(pinOffButton, canPin && !isPinMessage);
  ShowPart(pinOnButton, isPinMessage);
  ShowPinFrames();
}

void InputChatPartsView::ShowPinFrames() {
  ShowPart(inputFieldPinFlame, isPinMessage);
  ShowPart(templatePinFrame, isPinMessage && !isOpenedChatTemplate());
  ShowPart(templateClosePinFrame, isPinMessage && isOpenedChatTemplate());
}

void InputChatPartsView::SetTranslateEnabled(bool isEnabled) { ShowPart(translateButton, isEnabled); }

void InputChatPartsView::SetTranslateButton(bool isTranslate) {
  if (translateButton) translateButton->SetTranslate(isTranslate);
}

// --- Sending

void InputChatPartsView::InputFieldChatTextOnValueChanged() {
  const bool hasText = !IsBlank(inputFieldChatText->GetText());
  const bool asksForAgreement = chatContract && chatContract->GetObject().IsActiveSelf();
  sendChatButton->SetInteractable(hasText && !asksForAgreement);
  if (chatContract) chatContract->sendChatAgreeButton->SetInteractable(hasText);
}

void InputChatPartsView::InputFieldChatTextOnEndEdit() {
  inputFieldChatText->SetText(Trim(inputFieldChatText->GetText()));
}

// Another tab closes the question but keeps the text.
void InputChatPartsView::SendText() {
  const bool isAsked = !chatContract || chatContract->GetObject().IsActiveSelf();
  if (!isAsked && !ChatAgreeCheckValue::GetIsChatAgreeValue()) return OpenChatContract();
  // Taken before the field is cleared. The field must be empty when the listener runs, or a
  // GiveBack from there would be ignored.
  const std::string text = inputFieldChatText->GetText();
  CloseChatContract();
  ClearText();
  onSendText(text);
}

// Stamps and fixed phrases didn't come from the field, so they aren't put into it.
void InputChatPartsView::GiveBack(const std::string& text, int messageType) {
  const bool isTyped = messageType == MessageType::Message || messageType == MessageType::Pin;
  if (isTyped && inputFieldChatText->GetText().empty()) inputFieldChatText->SetText(text);
}

void InputChatPartsView::SendStamp(int stampNum) {
  // With 8 stamps, 0 to 7 are valid; other numbers and empty places in the palette are ignored,
  // and the typed text then stays.
  if (stampNum < 0 || stampNum >= std::ssize(palette) || !palette[stampNum]) return;
  const ChatStampMstModel stamp = palette[stampNum];
  ClearText();
  onSendStamp(stamp);
}

void InputChatPartsView::SendFixedMessage(int fixedNum) {
  // The label of the button is the message, so what is sent is what the player sees. A number
  // outside the list throws, and text in the field is kept.
  onSendFixedMessage(templateParts->buttons.at(fixedNum)->GetComponentInChildren<Text>(true)->GetText());
}

}  // namespace Varek::View::Chat
