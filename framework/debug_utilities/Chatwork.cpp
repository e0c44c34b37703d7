/*
 * Posts messages to a chat room over HTTP. OnCreate takes token and room from the deployment,
 * PostAsync checks them and starts Send as a task, which waits until the connection is done.
 */
#include "framework/debug_utilities/Chatwork.h"

#include "engine/core/Log.h"
#include "engine/data/Format.h"
#include "framework/http/Connection.h"
#include "framework/http/util/UrlString.h"
#include "partner/social_kit/SocialKitSettings.h"

namespace Korvo {

static const std::string& Deployed(const char* key) {
  return HolvetGameLib::SocialKit::SocialKitSettings::Deployed()["developersChat"][key].Text();
}

void Chatwork::OnCreate() {
  Token = Deployed("token");
  RoomId = Deployed("room");
}

void Chatwork::PostAsync(const std::string& message) {
  if (Token.empty() || RoomId.empty())
    return Log::Error("[chatwork] The deployment has to name a token and a room under \"developersChat\".");
  StartTask(Send(message));
}

// Takes the message by value, as the task may outlive the caller's text. Escaping keeps a message
// from splitting the form: "a&b" is sent as "a%26b".
Routine Chatwork::Send(std::string message) {
  constexpr const char* path = "/v1/rooms/{0}/messages";
  const auto connection = PostConnection::Create(
      Deployed("server") + Format(path, UrlString::Escape(RoomId)), "body=" + UrlString::Escape(message),
      {{"X-ChatWorkToken", Token}, {"Content-Type", "application/x-www-form-urlencoded"}});
  connection->Start();
  co_await Until([&] { return connection->IsDone(); });
}

}  // namespace Korvo
