/*
 * Turns the chat's calls into posts to the game server. Each public call fills a request record
 * and names the one field of the answer that its callback wants; Post does the rest, and GetApiUrl
 * builds the address from the root in the bound config. The calls keep no state here, so what the
 * answers change is up to the caller, such as InGameChat.
 */
#include "framework/chat/ChatAPI.h"

#include "framework/chat/IChatConfig.h"
#include "framework/common/DefaultContainer.h"
#include "framework/http/Url.h"
#include "framework/http/brisc/BriscDataAPI.h"

namespace Korvo {

static std::string Resolve(const std::string& root, const std::string& path) {
  const RemoteUrl url(root);
  const auto rootPath = url.Path();
  // The search starts behind "://", so that its slashes aren't taken for the end of the host: with
  // "https" it begins at 5 + 3 = 8.
  const auto host = root.substr(0, root.find('/', url.Scheme().size() + 3));
  // With the root path "/game/v1", "chat" becomes "/game/chat": what follows the last slash is
  // replaced, as in a relative link.
  return path.starts_with('/') ? host + path : host + rootPath.substr(0, rootPath.rfind('/') + 1) + path;
}

std::string IChatConfig::GetSendMessageUrlForReflector() const {
  // Without a slash in front, this path lies in the root's folder, unlike those of the calls
  // below, which count from the host.
  return Resolve(GetApiUrlRoot(), "reflector/chat/send_text_message");
}

std::string ChatAPI::GetApiUrl(const std::string& path) {
  return Resolve(DefaultContainer::Resolve<IChatConfig>()->GetApiUrlRoot(), path);
}

// Posts the request and hands one field of the answer to the caller.
template <class Res, class Field, class Req, class F>
static void Post(const char* path, Req request, Field Res::* field, F onSuccess, ChatAPI::OnError onError) {
  // The success callback is called untested, so callers must give one, while onError may be empty.
  // Both ways to fail end in onError: a server error with its details, the other with an empty
  // error.
  BriscDataAPI::Post<Res>(
      ChatAPI::GetApiUrl(path), std::move(request),
      [field, onSuccess = std::move(onSuccess)](const Res& answer) { onSuccess(answer.*field); },
      [onError](const BriscResError& error, const Res&) {
        if (onError) onError(error);
      },
      [onError] {
        if (onError) onError({});
      });
}

void ChatAPI::GetRoomList(OnRooms onGetRoomList, OnError onError) {
  Post("/api/chat/get_room_list", std::nullopt, &GetRoomListRes::rooms, std::move(onGetRoomList), std::move(onError));
}
void ChatAPI::GetRoomInfo(int roomId, OnRoom onGetRoomInfo, OnError onError) {
  Post("/api/chat/get_room_info", GetRoomInfoReq{roomId}, &GetRoomInfoRes::room, std::move(onGetRoomInfo),
       std::move(onError));
}
void ChatAPI::CreateRoom(int roomType, const std::string& roomName, OnRoom onCreateRoom, OnError onError) {
  // The braces fill the record in the order of its fields, so reordering the fields in
  // ChatRecords.h changes what is sent.
  Post("/api/chat/create_room", CreateRoomReq{roomType, roomName}, &CreateRoomRes::room, std::move(onCreateRoom),
       std::move(onError));
}
void ChatAPI::RemoveRoom(int roomId, OnRoom onRemoveRoom, OnError onError) {
  Post("/api/chat/remove_room", RemoveRoomReq{roomId}, &RemoveRoomRes::room, std::move(onRemoveRoom),
       std::move(onError));
}
void ChatAPI::JoinRoom(int roomId, OnRoom onJoinRoom, OnError onError) {
  Post("/api/chat/join_room", JoinRoomReq{roomId}, &JoinRoomRes::room, std::move(onJoinRoom), std::move(onError));
}
void ChatAPI::LeaveRoom(int roomId, OnRoom onLeaveRoom, OnError onError) {
  // The request's userId isn't filled in and stays 0.
  Post("/api/chat/leave_room", LeaveRoomReq{roomId}, &LeaveRoomRes::room, std::move(onLeaveRoom), std::move(onError));
}
void ChatAPI::GetRoomMemberList(int roomId, OnMembers onGetRoomMemberList, OnError onError) {
  Post("/api/chat/get_room_member_list", GetRoomMemberListReq{roomId}, &GetRoomMemberListRes::members,
       std::move(onGetRoomMemberList), std::move(onError));
}
void ChatAPI::GetMessageList(int roomId, int lastMessageId, OnMessages onGetMessageList, OnError onError) {
  // Both values are plain ints, so the compiler wouldn't notice if they were swapped. The answer's
  // pinned messages aren't handed on.
  Post("/api/chat/get_message_list", GetMessageListReq{roomId, lastMessageId}, &GetMessageListRes::messages,
       std::move(onGetMessageList), std::move(onError));
}
void ChatAPI::SendTextMessage(int roomId, const std::string& text, int messageType, OnMessages onSendTextMessage,
                              OnError onError) {
  Post("/api/chat/send_text_message", SendTextMessageReq{roomId, text, messageType}, &SendTextMessageRes::messages,
       std::move(onSendTextMessage), std::move(onError));
}
void ChatAPI::ReportMessage(int roomId, int messageId, const std::string& comment,
                            std::function<void(bool)> onReportMessage, OnError onError) {
  Post(
      "/api/chat/report_message", ReportMessageReq{roomId, messageId, comment}, &ReportMessageRes::result,
      [report = std::move(onReportMessage)](int result) { report(result != 0); }, std::move(onError));
}

}  // namespace Korvo
