/*
 * Runs the spectators' chat of one guild: a Firestore listener fills two queues, and the frame
 * update drains them into the view. Text from the player goes the other way, through a word check
 * and then to the server, or back to the input field when the check refuses it. Initialize has to
 * come first, since it stores the battle and guild ids that both listening and sending use.
 * Listening can stop and start again later, and each start empties the queues.
 */
#include "game/controller/chat/VozChatControllerExtension.h"

#include <algorithm>

#include "engine/core/Log.h"
#include "engine/data/Regex.h"
#include "engine/data/Text.h"
#include "game/config/chat/VozChatDefine.h"
#include "game/controller/common/WordCheck.h"
#include "game/global/CommonUITools.h"
#include "game/global/language/LocalizationManager.h"
#include "game/net/gvg_battle/GvgBattleApi.h"

namespace Varek::ControllerExtension::Chat {

// As players evade a filter: with spaces between the letters, or with tags.
static std::string WithoutSpacesAndTags(const std::string& text) {
  // Takes out each whitespace character and each shortest run from "<" to ">": "a <b>b</b> c"
  // becomes "abc". A "<" without a ">" after it stays.
  static const Regex pattern(R"(\s|<.*?>)");
  return pattern.Replace(text, "");
}

Routine VozChatControllerExtension::Initialize(InitialData initData, Callback<> callback, ApiErrors onError) {
  // A second call returns here at once, and its callback doesn't run.
  if (std::exchange(isInitializeStart, true)) co_return;
  isWanted = true;
  initialData = std::move(initData);
  const ChatOffer offer = co_await ChatOffer::Load(onError);
  // The view can go away while the offer loads.
  if (!chatTopView) co_return;
  // Shared with the view's callback, which may still be held after this routine has ended.
  const auto isLoaded = std::make_shared<bool>(false);
  chatTopView->Init(offer,
                    {.lhsGuildName = initialData.guildName,
                     .lhsGuildId = initialData.guildDataId,
                     .isRealTimeSpectator = initialData.isRealTimeSpectator,
                     .isTranslateEnabled = initialData.isTranslateEnabled},
                    [isLoaded] { *isLoaded = true; });
  // ListenStop during the load has cleared this again, and then the chat stays closed.
  if (isWanted) {
    chatTopView->Reset();  // who closed it while it opened, and came back, has messages already
    ListenStart();
  } else {
    chatTopView->SetIsDisplayVozChat(false);
  }
  // A view that goes away ends the wait too, as nothing would set the flag any more.
  co_await Until([this, isLoaded] { return *isLoaded || !chatTopView; });
  if (callback) callback();
}

// --- Messages

void VozChatControllerExtension::ListenStart() {
  constexpr int secondsBefore = 30;
  // Ends an earlier listener so that two never fill the same queues. It also clears isWanted,
  // which is why that is set after it.
  ListenStop();
  isWanted = true;
  addMessageListPool.clear();
  changeMessageListPool.clear();
  // Seconds since 1970 in UTC, less 30: at second 1000 the query begins at 970.
  const double queryTime = (ServerTime::UtcNow() - DateTime(1970, 1, 1)).TotalSeconds() - secondsBefore;
  const auto [start, stop] = GvgBattleApi::ListenFirestoreGvgSupporterChat(
      initialData.battleNum, initialData.gvgDataId, initialData.guildDataId, queryTime,
      Guarded(this, [this](const auto& message, auto type) { AddToMessageListPoolFromSnapshot(message, type); }));
  // Stored before the start, so that ListenStop finds it however early it is called.
  listenStopSupporterChatAction = stop;
  start();
}

void VozChatControllerExtension::ListenStop() {
  isWanted = false;
  // The member is emptied before the call, so a second ListenStop does nothing.
  if (const auto stop = std::exchange(listenStopSupporterChatAction, {})) stop();
}

void VozChatControllerExtension::AddToMessageListPoolFromSnapshot(const GvgBattleSpectateChatRecord& message,
                                                                  FirestoreAgent::ChangeType type) {
  if (type == FirestoreAgent::ChangeType::Added) return addMessageListPool.push_back(message);
  if (type != FirestoreAgent::ChangeType::Modified) return;
  // What is deleted while it waits never shows.
  const auto isSame = [&](const auto& waiting) { return waiting.messageId == message.messageId; };
  // Zero erased means that the message wasn't waiting, so the change has to go to the view.
  if (std::erase_if(addMessageListPool, isSame) == 0) changeMessageListPool.push_back(message);
}

// One in each frame, however many come at once.
void VozChatControllerExtension::OnUpdate() {
  if (!chatTopView) return;
  // Changes go through even while the chat is hidden; new messages wait until it is displayed.
  if (!changeMessageListPool.empty()) {
    chatTopView->ChangeMessage(changeMessageListPool.front());
    changeMessageListPool.pop_front();
  }
  if (addMessageListPool.empty() || !chatTopView->IsDisplayVozChat()) return;
  if (addMessageListPool.front().isDeleted == 0) chatTopView->SetMessage(addMessageListPool.front());
  addMessageListPool.pop_front();
}

// With false the listener runs on, and what arrives meanwhile stays in the queue for the next
// Show.
void VozChatControllerExtension::Hide(bool isEnd) {
  ShowView(false);
  if (isEnd) ListenStop();
}

void VozChatControllerExtension::ShowView(bool isShow) {
  chatTopView->GetObject().SetActive(isShow);
  chatTopView->SetIsDisplayVozChat(isShow);
}

// --- What the player writes

void VozChatControllerExtension::OnSendMessage(const std::string& message, int messageType, bool isPlayer) {
  if (!isInitializeStart) return Log::Error("初期化情報が足りません");
  if (const std::string text = Trim(message); !text.empty()) StartTask(Send(text, messageType, isPlayer));
}

void VozChatControllerExtension::GiveBack(const std::string& text, int messageType) {
  if (input) input->GiveBack(text, messageType);
}

// Takes the text by value, because the routine outlives the caller's string.
Routine VozChatControllerExtension::Send(std::string text, int messageType, bool isPlayer) {
  const bool isGlobal = initialData.enableGlobalNgWord;
  // Only the check sees the stripped text. What is sent, or given back, is the text with its
  // spaces and tags.
  if (!co_await Controller::Common::MayPublish(isGlobal ? text : WithoutSpacesAndTags(text), {}, isGlobal))
    co_return GiveBack(text, messageType);
  GvgBattleApi::SendToVOZMessage(text, messageType, VozChatDefine::GetChatLanguageType(LocalizationManager::Language()),
                                 initialData.battleNum, initialData.gvgDataId, initialData.guildDataId, isPlayer, {},
                                 CommonUITools::ShowErrorPopup);
}

}  // namespace Varek::ControllerExtension::Chat
