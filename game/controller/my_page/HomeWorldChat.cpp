/*
 * Keeps the home screen's world chat up to date and handles what the player does with it. A task
 * counts down frame by frame and polls the server for messages newer than the last one held; the
 * answer sets the next pause, and its messages are merged into the list that the view draws.
 * Changing the room or posting doesn't call the server for messages directly but raises a flag
 * that makes the task poll early. Room, translation and the opened state are kept in the
 * preferences. InitWorldChat has to run first, as the task doesn't start before it.
 */
#include "game/controller/my_page/HomeWorldChat.h"

#include "engine/core/Log.h"
#include "engine/core/Random.h"
#include "engine/core/Time.h"
#include "engine/device/Device.h"
#include "engine/device/Preferences.h"
#include "game/controller/common/WordCheck.h"
#include "game/controller/my_page/MyPageController.h"
#include "game/event_handler/profile/ProfileTopInitialData.h"
#include "game/global/InputFilter.h"
#include "game/global/language/TextKey.h"
#include "game/model/user/UserModel.h"
#include "game/util/PlayerText.h"
#include "game/view/chat/ReportPopupView.h"
#include "game/view/common/popup/GeneralPopupView.h"
#include "game/view/my_page/popup/WorldChatPopups.h"

namespace Varek::Controller::MyPage {

using namespace View::MyPage;
using View::Chat::WorldChatContractInputPopupView;

namespace {

constexpr const char *roomKey = "WorldChat_RoomNumber", *translateKey = "WorldChat_Translate",
                     *openedKey = "WorldChat_Opened";
constexpr ptrdiff_t mostMessages = 50;
constexpr double shortestPause = 1, pauseAfterError = 10;
constexpr TextKey reported{20971};

void Store(const char* key, int value) {
  Preferences::SetInt(key, value);
  Preferences::Save();
}

void LogFirst(const std::vector<BriscResError>& errors) {
  if (!errors.empty()) Log::Debug("{}", errors.front().Message());
}

}  // namespace

void HomeWorldChat::InitWorldChat() {
  roomNumber = Preferences::GetInt(roomKey, -1);
  // Without a stored room, or with one that no longer exists, a random room is taken: with 5
  // rooms, a stored 5 is out of range. The random choice isn't stored; only ChangeRoom does that.
  if (roomNumber < 0 || roomNumber >= WorldChatRoom::Count()) roomNumber = Random::Range(0, WorldChatRoom::Count());
  isTranslate = Preferences::GetInt(translateKey, 0) == 1;
  Home().Parts().worldChatView->Init(isTranslate, roomNumber, Preferences::GetInt(openedKey, 1) == 1);
  // Must be set before OnEnable, which does nothing until then.
  isInitialized = true;
  OnEnable();
}

// --- Reading

// A detail screen or a movie ends the task; an answer that comes meanwhile is still taken.
void HomeWorldChat::OnEnable() {
  if (isInitialized && !worldChatUpdate.IsRunning()) worldChatUpdate = StartTask(UpdateWorldChat());
}

Routine HomeWorldChat::UpdateWorldChat() {
  for (;; co_await NextFrame()) {
    // The pause doesn't run down during a call, and a wish for a poll is kept until the call has
    // ended. The next frame is still awaited, as that happens in the loop's head.
    if (isPolling) continue;
    worldChatCoolTime -= Time::Delta();
    if (std::exchange(isPollWanted, false) || worldChatCoolTime <= 0) Poll();
  }
}

// In the background, as the mask of a call in front would take the player's taps with each poll.
void HomeWorldChat::Poll() {
  using Net::Http::WorldChat::GetMessageListRes;
  isPolling = true;
  // Set before the call, so that each ending without an answer leaves the long pause in place.
  worldChatCoolTime = pauseAfterError;
  // Shared by the answer, the errors, a failed connection and a cancelled call. An ending that
  // left it out would stop the polling for good.
  const Callback<> end = Guarded(this, [this] { isPolling = false; });
  // Remembers the count of room changes at the time of asking. If the player changes the room
  // meanwhile, the counts differ and the old room's messages are dropped, though the pause is
  // still taken over.
  const auto onAnswer = [this, end, askedAt = roomChanges](const GetMessageListRes& answer) {
    end();
    // A nextGetTime of 5 gives a pause of 5, while 0 is raised to 1, so that the server isn't
    // asked in each frame.
    worldChatCoolTime = std::max<double>(answer.nextGetTime, shortestPause);
    if (askedAt == roomChanges) Take(answer.worldChatDataList);
  };
  const auto onError = [end](const std::vector<BriscResError>& errors) {
    end();
    LogFirst(errors);
  };
  WorldChatApi::GetMessageList(
      {static_cast<int>(Device::Language()), roomNumber, chatLastId}, Guarded(this, onAnswer), onError,
      {.isBackgroundConnection = true, .onConnectError = [end](auto&, const auto&) { end(); }, .onCancel = end});
}

void HomeWorldChat::Take(std::vector<WorldChatDataRecord> news) {
  if (news.empty()) return;
  // Sorted by id, so that the last one is the newest and becomes the mark for the next poll. A
  // mark of 0 means that nothing has been read in this room yet, and then the view goes to the
  // last message.
  std::ranges::sort(news, {}, &WorldChatDataRecord::worldChatDataId);
  const bool isFirst = std::exchange(chatLastId, news.back().worldChatDataId) == 0;
  auto& shown = worldChatDataRecordList;
  shown.insert(shown.end(), news.begin(), news.end());
  // Drops the oldest beyond 50: with 45 shown and 10 new there are 55, so the first 5 go.
  shown.erase(shown.begin(), shown.end() - std::min(mostMessages, std::ssize(shown)));
  Redraw(isFirst);
}

void HomeWorldChat::Redraw(bool viewLastCell) {
  const auto user = UserModelRepository::GetOwn();
  Home().Parts().worldChatView->UpdateMessages(user ? user->userId : 0, worldChatDataRecordList, isTranslate,
                                               viewLastCell);
}

void HomeWorldChat::SwitchTranslate(bool enabled) {
  isTranslate = enabled;
  // Draws the messages already held; no call is needed.
  Redraw(false);
  Store(translateKey, enabled);
}

void HomeWorldChat::ChangeState(bool isOpened) { Store(openedKey, isOpened); }

void HomeWorldChat::SelectRoom() {
  Home().OnShowPopup(WorldChatSelectRoomPopup::PopupName,
                     WorldChatSelectRoomPopup::InitialData{WorldChatRoom::Count(), roomNumber});
}

void HomeWorldChat::ChangeRoom(int roomId) {
  roomNumber = roomId;
  // Makes the answer to a call still under way count as outdated. Together with the mark of 0 and
  // the emptied list, this keeps the rooms' messages apart.
  roomChanges++;
  chatLastId = 0;
  isPollWanted = true;
  worldChatDataRecordList.clear();
  Home().Parts().worldChatView->SetWorldName(roomId);
  Redraw(true);
  Store(roomKey, roomId);
}

// --- Writing

void HomeWorldChat::StartWriteMessage() { Home().OnShowPopup(WorldChatInputPopup::PopupName); }
void HomeWorldChat::CancelWriteMessage() { Home().OnHidePopup(Home().GetCurrentPopupView<WorldChatInputPopup>()); }

// What is refused stays in the popup, where the player can change it.
Routine HomeWorldChat::Post(std::string message) {
  if (!co_await Common::MayPublish(message)) co_return;
  if (!co_await WorldChatApi::PostMessage({message, roomNumber}, {}, ShowErrors())) co_return;
  // Fetches the player's own message without waiting for the pause to end.
  isPollWanted = true;
  // The player may have closed the popup during the calls.
  if (const auto popup = Home().GetCurrentPopupView<WorldChatInputPopup>()) Home().OnHidePopup(popup);
}

// --- Other players' messages

void HomeWorldChat::OpenSelectPopup(const WorldChatDataRecord& worldChatData) {
  Home().OnShowPopup(WorldChatSelectPopupView::PopupName, WorldChatSelectPopupView::InitialData{worldChatData});
}

void HomeWorldChat::OnTransitionProfileTop(int userId) {
  Home().OnTransitionSceneStart("ProfileTop", Profile::ProfileTopInitialData{userId});
}

void HomeWorldChat::OnOpenWorldChatContract(const WorldChatDataRecord& worldChatData) {
  Home().OnShowPopup(WorldChatContractInputPopupView::PopupName,
                     WorldChatContractInputPopupView::InitialData{worldChatData});
}

void HomeWorldChat::ReportMessage(const WorldChatDataRecord& worldChatData, const std::string& report,
                                  Ref<PopupView> popupView) {
  StartTask(Report(worldChatData, report, std::move(popupView)));
}

// Takes copies, as the routine goes on after ReportMessage has returned and its references may
// have ended.
Routine HomeWorldChat::Report(WorldChatDataRecord message, std::string report, Ref<PopupView> popupView) {
  if (!co_await Common::MayPublish(InputFilter::TextFilter(report, true))) co_return;
  const auto answer =
      co_await WorldChatApi::PostWorldChatReport({roomNumber, message.worldChatDataId, report}, {}, ShowErrors());
  // A refusal is told in the server's words, and the report popup stays open beneath.
  if (!answer->success)
    co_return Home().OnShowPopup(BaseController::CommonOKPopupName,
                                 GeneralPopupView::InitData{.description = answer->message});
  Home().OnHidePopup(popupView);
  Home().OnShowPopup("WorldChatCommonOKPopup",
                     GeneralPopupView::InitData{.description = reported(WithoutEffect(message.userName))});
}

}  // namespace Varek::Controller::MyPage
