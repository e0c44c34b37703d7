/*
 * Carries out what the player does with groups and rooms for two: creating and renaming groups,
 * adding and removing members, leaving, and finding or making the room with a given user. The
 * popups' events arrive in handlers that check the state, ask the player before something is given
 * up, and start a coroutine for the requests. Whether a room is entered decides much of this: with
 * one, the settings and the name input change that group, without one they lead to a new group.
 * After waiting, the coroutines test normalChatTop again, as it may be gone by then.
 */
#include <algorithm>

#include "engine/data/Format.h"
#include "game/config/LoadedConfig.h"
#include "game/controller/chat/ChatControllerExtension.h"
#include "game/controller/common/BaseController.h"
#include "game/controller/common/WordCheck.h"
#include "game/data/chat/ChatConfigValue.h"
#include "game/global/InputFilter.h"
#include "game/global/language/LocalizationManager.h"
#include "game/model/user/UserModel.h"
#include "game/net/relation_ship/RelationShipApi.h"
#include "game/util/Awaited.h"
#include "game/util/PlayerText.h"
#include "game/view/chat/GroupChatPopups.h"

// Groups and their members, and rooms for two.
namespace Varek::Controller::Chat {

using namespace View::Chat;

namespace {

std::string Words(const char* text) { return LocalizationManager::LocalizeScript(text); }
const Data::Chat::ChatConfigValue& Limits() { return LoadedConfig::Get<Data::Chat::ChatConfigValue>(); }

// A no comes with its reason. Without one, nothing was wrong.
bool IsRefused(const CommonRes& answer) { return !answer.success && !answer.message.empty(); }

// Works on its own copy, so the caller's list keeps the player.
std::vector<ChatUserInfo> Others(std::vector<ChatUserInfo> members, int ownUserId) {
  std::erase_if(members, [=](const ChatUserInfo& member) { return member.userId == ownUserId; });
  return members;
}

}  // namespace

// --- The popups of a group

void ChatControllerExtension::ShowSubPopup(const std::string& name, const BaseInitialData& data) {
  // The chat stays open but invisible under the sub-popup. CloseSubPopup makes it visible again,
  // so whatever opens a popup here has to be closed through there.
  controller->OnShowPopup(name, data);
  normalChatTop->SetAlpha(0);
}

void ChatControllerExtension::CloseSubPopup(const Popup& popupView, Callback<> callback) {
  if (popupView) controller->OnHidePopup(popupView, std::move(callback));
  if (normalChatTop) normalChatTop->SetAlpha(1);
}

void ChatControllerExtension::OnShowChatPopup(const std::string& pagePopupName, const std::string& roomName,
                                              Ref<Text> roomNameText) {
  // While the data for one sub-popup is still loading, a second touch is ignored.
  if (subPopup.IsRunning()) return;
  // A room that still opened would take a new group's members.
  if (step.IsRunning() && !EnteredRoom()) OnExitGroupChat();
  if (pagePopupName == GroupChatSettingData::PopupName) {
    subPopup = StartTask(ShowGroupChatSetting());
  } else if (pagePopupName == GroupMemberListData::PopupName) {
    subPopup = StartTask(ShowGroupMemberList());
  } else if (pagePopupName == GroupNameInputData::PopupName) {
    // The text that is shown lacks what can't be shown.
    ShowSubPopup(pagePopupName, GroupNameInputData{.roomName = EnteredRoom() ? EnteredRoom()->roomName : roomName,
                                                   .description = Words("変更後のグループ名を入力してください。"),
                                                   .groupNameText = roomNameText});
  } else {
    controller->OnShowPopup(pagePopupName);
  }
}

Routine ChatControllerExtension::ShowGroupChatSetting() {
  // A copy, since the room list may be replaced during the waits below. Room id 0 stands for a
  // group that is yet to be made.
  const ChatRoom room = EnteredRoom() ? *EnteredRoom() : ChatRoom();
  if (!room.roomId) {
    // Both limits concern new groups only. With a limit of 50, a player in 49 groups may go on and
    // one in 50 is told no. The numbers in the texts are fixed, so a change of the config needs
    // new words, too.
    if (std::ssize(roomGroupList) >= Limits().maxChatJoinRoomNum)
      co_return Tell(Format(
          Words("チャットグループは50件までしか加入できないため、{0}新規チャットグループを作成できません。"), "\n"));
    if (std::ranges::count_if(roomGroupList, [this](const auto& own) { return IsMaster(own); }) >=
        Limits().maxChatCreateRoomNum)
      co_return Tell(Format(Words("自分がマスターのチャットグループは{0}5件までしか作成できません。"), "\n"));
  }
  std::vector<ChatUserInfo> members;
  if (room.roomId) {
    auto found = co_await GetMembers(room.roomId);
    if (!found) co_return;
    // Kept in the field as well, because OnDeleteMember looks up the member's name there.
    members = inRoomChatUserInfoList = std::move(*found);
  }
  const auto relations = co_await RelationShipApi::GetRelationDataListVarek(
      {.relationShip = std::vector<std::string>{"FRIEND"}}, {}, ShowErrors());
  if (!relations || !normalChatTop) co_return;
  auto friends = Model::RelationShip::RelationShipModelFactory::CreateModelList(relations->relationshipDataList);
  // Friends who are in the room already aren't offered. For a new group the member list is empty
  // and all friends stay.
  std::erase_if(friends,
                [&](const auto& each) { return std::ranges::count(members, each.userId, &ChatUserInfo::userId); });
  // The count leaves out the player: a room of five including the player gives 4.
  ShowSubPopup(GroupChatSettingData::PopupName,
               GroupChatSettingData{.groupRelationShipModelItr = std::move(friends),
                                    .roomName = room.roomName,
                                    .memberNum = static_cast<int>(Others(members, userModel->userId).size()),
                                    .maxChatJoinRoomNum = Limits().maxChatJoinRoomNum,
                                    .maxChatRoomJoinUserNum = Limits().maxChatRoomJoinUserNum});
}

Routine ChatControllerExtension::ShowGroupMemberList() {
  if (!EnteredRoom()) co_return;
  // Copied before the wait, so that the name and the master flag belong to the room whose members
  // were asked for.
  const ChatRoom room = *EnteredRoom();
  auto members = co_await GetMembers(room.roomId);
  if (!members || !normalChatTop) co_return;
  inRoomChatUserInfoList = std::move(*members);
  ShowSubPopup(GroupMemberListData::PopupName,
               GroupMemberListData{.groupChatUserInfoItr = Others(inRoomChatUserInfoList, userModel->userId),
                                   .isMaster = IsMaster(room),
                                   .roomName = room.roomName,
                                   .maxChatRoomJoinUserNum = Limits().maxChatRoomJoinUserNum});
}

// --- Members

void ChatControllerExtension::OnSendGroupChatSetting(Popup groupChatSetting, const std::vector<int>& userIdList) {
  // An entered group takes the new members at once, and an empty choice does nothing. Without a
  // room the choice, even an empty one, travels on through the name input to CreateGroup.
  if (const ChatRoom* room = EnteredRoom()) {
    if (!userIdList.empty()) StartTask(AddRoomUser(room->roomId, userIdList, std::move(groupChatSetting)));
    return;
  }
  CloseSubPopup(groupChatSetting, Guarded(this, [this, userIdList] {
                  ShowSubPopup(GroupNameInputData::PopupName,
                               GroupNameInputData{.description = Words("グループ名を入力してください。"),
                                                  .userIdList = userIdList});
                }));
}

// The server may have something to say about those who can't be added.
Routine ChatControllerExtension::AddRoomUser(int roomId, std::vector<int> userIdList, Popup popupView) {
  const auto answer = co_await ChatApi::AddRoomUser({roomId, userIdList}, {}, ShowErrors());
  // No answer means the call failed. The popup stays open, so the choice can be sent again.
  if (!answer) co_return;
  if (!answer->message.empty()) co_await Util::Finishes([&](Util::OnEnd onEnd) { Tell(answer->message, onEnd); });
  // CreateGroup passes no popup, having closed its own before.
  if (popupView) CloseSubPopup(popupView);
}

void ChatControllerExtension::OnDeleteMember(Popup groupMember, int userId) {
  const ChatRoom* room = EnteredRoom();
  const auto member = std::ranges::find(inRoomChatUserInfoList, userId, &ChatUserInfo::userId);
  if (!room || member == inRoomChatUserInfoList.end()) return;
  // The question can stay open for long, so the callback keeps the ids and not the pointer or
  // iterator found above.
  AskPlayer(Format(Words("{0}さんを{1}から\n削除します。\nよろしいですか？"), WithoutEffect(member->name),
                   WithoutEffect(room->roomName)),
            Guarded(this, [this, roomId = room->roomId, userId, groupMember] {
              StartTask(RemoveRoomUser(roomId, userId, groupMember));
            }));
}

Routine ChatControllerExtension::RemoveRoomUser(int roomId, int userId, Popup popupView) {
  const auto answer = co_await ChatApi::RemoveRoomUser({roomId, userId}, {}, ShowErrors());
  if (!answer) co_return;
  // After a refusal the member list stays open beneath the reason.
  if (IsRefused(*answer)) co_return Tell(answer->message);
  CloseSubPopup(popupView);
}

// --- Names

void ChatControllerExtension::OnSendNameInput(Popup groupChat, const std::string& roomName,
                                              const std::vector<int>& userIdList, Ref<Text> groupNameText) {
  if (roomName.empty()) return Tell(Words("グループ名が入力されていません。"));
  // The same popup serves both cases, and only the entered room tells them apart. That is why
  // OnShowChatPopup gives up a room that is still opening.
  if (EnteredRoom())
    Go(Rename(roomName, std::move(groupChat), std::move(groupNameText)));
  else
    Go(CreateGroup(roomName, userIdList, std::move(groupChat)));
}

Routine ChatControllerExtension::Rename(std::string name, Popup popupView, Ref<Text> groupNameText) {
  // The room is looked up after the word check, as it may have been left in the meantime.
  if (!co_await Common::MayPublish(InputFilter::TextFilter(name, true)) || !EnteredRoom()) co_return;
  const auto answer = co_await ChatApi::SetChatName({chat->EnteredRoomId, name}, {}, ShowErrors());
  if (!answer) co_return;
  if (IsRefused(*answer)) co_return Tell(answer->message);
  CloseSubPopup(popupView);
  if (normalChatTop) co_await ShowGroupRooms(groupNameText);
}

Routine ChatControllerExtension::CreateGroup(std::string name, std::vector<int> userIdList, Popup popupView) {
  if (!co_await Common::MayPublish(InputFilter::TextFilter(name, true))) co_return;
  // The room has to exist before anybody can be added, since AddRoomUser needs its id. If it can't
  // be made, the name popup stays open.
  const auto room = co_await Ask([&](auto onRoom, auto onError) {
    chat->CreateRoom(name, onRoom, static_cast<int>(ChatRoomType::Group), onError);
  });
  if (!room) co_return;
  CloseSubPopup(popupView);
  if (!userIdList.empty()) co_await AddRoomUser(room->roomId, userIdList, {});
  // Opens the group even when adding members failed or brought a message; the room itself exists.
  if (normalChatTop) co_await OpenGroup(room->roomId);
}

// --- Leaving for good

void ChatControllerExtension::OnLeaveGroupChat(int roomId) {
  const ChatRoom* room = Room(roomId);
  if (!room) return;
  // A master's leaving dissolves the group for everybody, hence the different warning. LeaveGroup
  // makes the same distinction when it picks the request.
  AskPlayer(IsMaster(*room)
                ? Words("マスターがこのチャットを退出した場合\nこのチャットは解散されます。\nよろしいですか？")
                : WithoutEffect(room->roomName) + Words("から退出します。\nよろしいですか？"),
            Guarded(this, [this, room = *room] { Go(LeaveGroup(room)); }));
}

// With no room entered, the lookup finds nothing and no question appears.
void ChatControllerExtension::OnExitLeaveGroupChat() { OnLeaveGroupChat(chat->EnteredRoomId); }
void ChatControllerExtension::OnExitRemoveGroupChat() { OnLeaveGroupChat(chat->EnteredRoomId); }

Routine ChatControllerExtension::LeaveGroup(ChatRoom room) {
  if (!normalChatTop) co_return;
  // A room that was asked for, even if not yet entered, has its view closed first. Then the player
  // exits it, and only after that is it left for good.
  if (wantedRoomId) normalChatTop->ExitedCloseGroupChat();
  ExitRoom();
  normalChatTop->LoadStarted();
  const auto left = co_await Ask([&](auto onRoom, auto onError) {
    if (IsMaster(room))
      chat->RemoveRoom(room.roomId, onRoom, onError);
    else
      chat->LeaveRoom(room.roomId, onRoom, onError);
  });
  if (left) {
    normalChatTop->LoadFinished();
    const std::string words = Words(IsMaster(room) ? "を解散しました。" : "を退出しました。");
    co_await Util::Finishes([&](Util::OnEnd onEnd) { Tell(WithoutEffect(room.roomName) + words, onEnd); });
  }
  // Success and failure both end with a newly loaded list; only success shows a notice first, and
  // the list waits until that is closed.
  if (normalChatTop) co_await ShowGroupRooms();
}

void ChatControllerExtension::OnLeaveDirectChat(int roomId) {
  // Taken before the question, because the notice after the removal needs the name once more.
  const std::string name = NameIn(roomId);
  AskPlayer(WithoutEffect(name) + Words("さん\nとの個人チャットを\n削除しますか？"),
            Guarded(this, [=, this] { Go(RemoveDirectRoom(roomId, name)); }));
}

void ChatControllerExtension::OnExitRemoveDirectChat() {
  // The id is fixed when the question is put, so the answer applies to that room even if another
  // is entered later.
  const int roomId = chat->EnteredRoomId;
  if (!Room(roomId)) return;
  const std::string name = NameIn(roomId);
  AskPlayer(Format(Words("{0}さんとの\n個人チャットから退出しますか？"), WithoutEffect(name)),
            Guarded(this, [=, this] { Go(RemoveDirectRoom(roomId, name)); }));
}

// Follows the order of LeaveGroup, but a room for two is always removed, whoever made it.
Routine ChatControllerExtension::RemoveDirectRoom(int roomId, std::string name) {
  if (!normalChatTop) co_return;
  if (wantedRoomId) normalChatTop->ExitedCloseDirectChat();
  ExitRoom();
  normalChatTop->LoadStarted();
  const auto left = co_await Ask([&](auto onRoom, auto onError) { chat->RemoveRoom(roomId, onRoom, onError); });
  if (left) {
    normalChatTop->LoadFinished();
    co_await Util::Finishes([&](Util::OnEnd onEnd) {
      Tell(Format(Words("{0}さんとの\n個人チャットから退出しました。"), WithoutEffect(name)), onEnd);
    });
  }
  if (normalChatTop) co_await ShowDirectRooms();
}

// --- A chat with somebody in particular

// The two may have a room, or one that this player has left. Otherwise they get one.
Routine ChatControllerExtension::OpenDirectChatWith(int userId, std::string name) {
  // The chat's view opens with the name right away, while the room is still being looked for. A
  // failure therefore has to close it again at the end.
  normalChatTop->SetDirectNameText(name);
  normalChatTop->OpenDirectChat(false);
  co_await GetDirectMembers();
  // The entries go from room id to partner, so the search is by value: for user 45, an entry of
  // room 812 with user 45 gives room 812.
  const auto found =
      std::ranges::find_if(directMemberDic, [=](const auto& each) { return each.second.userId == userId; });
  if (found != directMemberDic.end()) co_return co_await OpenDirect(found->first, name);

  const auto contact = co_await ChatApi::GetDirectRoomContact({userId}, {}, ShowErrors());
  std::optional<ChatRoom> room;
  if (contact)
    room = co_await Ask([&](auto onRoom, auto onError) {
      // A positive id is a room the two have had, and the player joins it again. Otherwise a new
      // one is made, named after the partner: user 45 gives "_45".
      if (contact->roomId > 0)
        chat->JoinRoom(contact->roomId, onRoom, onError);
      else
        chat->CreateRoom("_" + std::to_string(userId), onRoom, static_cast<int>(ChatRoomType::Direct), onError);
    });
  if (room) {
    // The partner is invited in both cases, as a rejoined room may have lost them, too.
    const auto invited = co_await ChatApi::AddRoomUser({room->roomId, {userId}}, {}, ShowErrors());
    const bool hasMessage = invited && !invited->message.empty();
    if (hasMessage) co_await Util::Finishes([&](Util::OnEnd onEnd) { Tell(invited->message, onEnd); });
    // A message alone is no refusal: with success it is shown and the chat opens. No success
    // without a message also passes; see IsRefused.
    if (invited && !IsRefused(*invited)) {
      // Makes the partner known for this room without loading the list again.
      directMemberDic.emplace_back(room->roomId, ChatUserInfo{.userId = userId, .name = name});
      if (normalChatTop) co_return co_await OpenDirect(room->roomId, name);
    } else {
      // Without the partner the room is of no use, so it is removed, also when the invitation got
      // no answer. The result isn't looked at, since the list is loaded next anyway.
      co_await Ask([&](auto onRoom, auto onError) { chat->RemoveRoom(room->roomId, onRoom, onError); });
    }
  }
  if (!normalChatTop) co_return;
  normalChatTop->ExitedCloseDirectChat();
  co_await ShowDirectRooms();
}

}  // namespace Varek::Controller::Chat
