/*
 * Tells the chat and reflector frameworks the addresses of this game by overriding their config
 * interfaces. The API root comes from GetApiUrl, while sending, joining and leaving use
 * GetApiUrlForReflector.
 */
#pragma once
#include "framework/chat/IChatConfig.h"
#include "framework/reflector/IReflectorConfig.h"
#include "game/config/AppUrl.h"

namespace Varek::Config::Chat {

class VarekChatConfig : public IChatConfig {
 public:
  std::string GetApiUrlRoot() const override { return AppUrl::GetApiUrl("/", false); }
  std::string GetSendMessageUrlForReflector() const override {
    return AppUrl::GetApiUrlForReflector("/json/chat/send_text_message");
  }
};

class VarekReflectorConfig : public IReflectorConfig {
 public:
  // A bare path, unlike the two redirects below, which AppUrl has already turned into their final
  // form.
  std::string GetSslCertListUrl() const override { return "/api/server/cert_hash_list"; }
  std::string GetJoinRoomRedirectUrl(const std::string& roomId) const override {
    return AppUrl::GetApiUrlForReflector("/json/lusko/join_room?room_id=" + roomId);
  }
  std::string GetLeaveRoomRedirectUrl(const std::string& roomId) const override {
    return AppUrl::GetApiUrlForReflector("/json/lusko/leave_room?room_id=" + roomId);
  }
};

}  // namespace Varek::Config::Chat
