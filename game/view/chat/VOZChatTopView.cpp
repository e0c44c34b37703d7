/*
 * Runs a chat window that has three sizes and a line of telop text above it. OnCreate ties the
 * buttons to size changes and passes what the player enters through Send to the current screen's
 * battle chat handler. Init must set the guild name and the spectator flag before it asks for the
 * standby telop, since SetTelopText reads both. Size changes from the buttons go through
 * ChangeToViewButton, which picks the next button, the height and whether the window is open.
 */
#include "game/view/chat/VOZChatTopView.h"

#include "engine/core/Time.h"
#include "game/data/chat/ChatTypes.h"
#include "game/event_handler/common/CurrentScreen.h"
#include "game/global/language/TextKey.h"
#include "game/model/gvg_battle/GvgBattleModel.h"
#include "game/util/PlayerText.h"

namespace Varek::View::Chat {

static void Send(const std::string& text, int messageType) {
  CurrentScreen::Send<EventHandler::Chat::IBattleChatEventHandler>(
      [&](auto& screen) { screen.OnSendMessage(text, messageType); });
}

void VOZChatTopView::OnCreate() {
  vozChatFrameWindow->latestButton->onClick.Add({this, &VOZChatTopView::OnJumpLatest});
  // The three buttons are optional, so a missing one is passed over. The handler keeps its own
  // copy of type, because it runs long after this call has ended.
  const auto leadTo = [this](const Ref<ChatButton>& button, ViewType type) {
    if (button) button->onClick.Add([this, type] { ChangeToViewButton(type); });
  };
  leadTo(vozChangeToFullViewButton, ViewType::Full);
  leadTo(vozChangeToHiddenViewButton, ViewType::Hidden);
  leadTo(vozChangeToHalfViewButton, ViewType::Half);
  if (telopText) telopText->GetObject().SetActive(false);
  // Without input parts there is nothing more to connect, so whatever must be set up for every
  // chat belongs above this line.
  if (!chatInputParts) return;
  chatInputParts->onSendText.Add([](const std::string& text) { Send(text, MessageType::Message); });
  chatInputParts->onSendFixedMessage.Add([](const std::string& text) { Send(text, MessageType::Fixed); });
  // A stamp travels as its replaceMessage text, and the message type alone tells it from typed
  // words.
  chatInputParts->onSendStamp.Add(
      [](const ChatStampMstModel& stamp) { Send(stamp->replaceMessage, MessageType::Stamp); });
}

void VOZChatTopView::Init(const ChatOffer& offer, const InitData& data, Callback<> callback) {
  // A given name wins over the id. If the name is empty and no guild is found for the id, the
  // former name stays.
  if (!data.lhsGuildName.empty()) {
    lhsGuildName = data.lhsGuildName;
  } else if (const auto guild = Model::GvgBattle::GvgBattleGuildModelRepository::FindByGuildDataId(data.lhsGuildId)) {
    lhsGuildName = guild->guildName;
  }
  isRealTimeSpectator = data.isRealTimeSpectator;
  Messages().Init(ChatStampMstModelRepository::GetAll(), data.isTranslateEnabled);
  if (chatInputParts) {
    chatInputParts->SetTranslateEnabled(data.isTranslateEnabled);
    chatInputParts->SetTranslateButton(data.isTranslateEnabled);
    // The input parts take over the callback. Without them it is run at once, so that the caller
    // still gets its answer.
    chatInputParts->Offer(offer, std::move(callback));
  } else if (callback) {
    callback();
  }
  // A view time of 0 makes telopEnd the present moment, so the next telop may replace this one
  // straight away.
  SetTelopText(TelopTextType::Standby, 0);
  ChangeToViewButton(ViewType::Half);
}

// --- Sizes

void VOZChatTopView::ChangeToViewButton(ViewType type) {
  const auto show = [](const Ref<ChatButton>& button, bool isShown) {
    if (button) button->GetObject().SetActive(isShown);
  };
  // One button shows at a time, which makes a circle: Half leads to Full, Full to Hidden, and
  // Hidden back to Half.
  show(vozChangeToFullViewButton, type == ViewType::Half);
  show(vozChangeToHiddenViewButton, type == ViewType::Full);
  show(vozChangeToHalfViewButton, type == ViewType::Hidden);
  // Hidden keeps the last height, as the window is switched off anyway. Half sets its height
  // before it opens the window and jumps to the latest message.
  if (type == ViewType::Hidden) return CloseVOZChatButton();
  Resize(type == ViewType::Full ? FullScreenViewHeight : HalfViewHeight);
  if (type == ViewType::Half) OpenVOZChatButton();
}

// The window stands on its lower edge.
void VOZChatTopView::Resize(float height) {
  Transform& window = vozChatFrameWindow->GetObject().GetTransform();
  window.SetSize({window.Size().x, height});
}

void VOZChatTopView::OpenVOZChatButton() {
  isDisplayVOZChat = true;
  vozChatFrameWindow->GetObject().SetActive(true);
  OnJumpLatest();
}

void VOZChatTopView::CloseVOZChatButton() {
  isDisplayVOZChat = false;
  vozChatFrameWindow->GetObject().SetActive(false);
}

void VOZChatTopView::OnLateUpdate() { vozChatFrameWindow->latestButton->GetObject().SetActive(!Messages().IsAtEnd()); }

// --- Words above the chat

void VOZChatTopView::SetTelopText(TelopTextType type, float viewTime) {
  static constexpr TextKey texts[] = {{52365}, {52366}, {52367}, {52368}, {52369}};  // from Standby on
  // Blank is 0 and gives -1, which hides the text. Standby is 1 and gives texts[0], Reversal is 5
  // and gives texts[4].
  const int index = static_cast<int>(type) - 1;
  // A request that comes too early is dropped, not queued, and that goes for Blank too: after one
  // at 100 with a view time of 5, nothing changes before 105.
  if (!telopText || !isRealTimeSpectator || Time::Now() < telopEnd || index >= std::ssize(texts)) return;
  telopText->GetObject().SetActive(index >= 0);
  if (index >= 0) telopText->SetText(texts[index](WithoutEffect(lhsGuildName)));
  telopEnd = Time::Now() + viewTime;
}

void VOZChatTopView::ChangeTranslate(bool isTranslate) {
  if (chatInputParts) chatInputParts->SetTranslateButton(isTranslate);
  Messages().UpdateTranslate(isTranslate);
}

}  // namespace Varek::View::Chat
