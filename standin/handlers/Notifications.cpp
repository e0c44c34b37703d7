/*
 * Hands out push tokens, keeps each player's notification settings and sends messages to the
 * devices that listen. A token is computed from the device's name, so the service needs no table
 * of them. The player registers the token with the game, and SendPushMessage looks for open lines
 * whose device yields the same one. A message that finds no line is not kept for later.
 */
#include "standin/player/Notifications.h"

#include "engine/data/Bytes.h"
#include "framework/fcm/FcmRecords.h"
#include "standin/Sentences.h"
#include "standin/server/Handler.h"
#include "standin/server/OutsideService.h"

namespace Standin {

using namespace Korvo::Fcm;
using Engine::Json;

namespace {

// --- The push service

constexpr std::string_view tokenStart = "push:";

// The same device gets the same token each time: "push:" and the 64 hexadecimal digits of a
// SHA-256, 69 characters in all. Without the check, all requests lacking a name would share one
// token.
std::string TokenOf(const Json& request) {
  if (request["device"].Text().empty()) throw ApiError(400, "No device is named");
  return std::string(tokenStart) + Engine::ToHexadecimal(Engine::Sha256(request["device"].Text()));
}

Json TokenNews(const Json& request) { return Json::Object({{"token", TokenOf(request)}}); }

const ServiceOperation token("push/token", [](const Json& request, World&) { return TokenNews(request); });

// A listener is sent its token at once, the same one that push/token would give for that device.
const ServiceStream listen("push/listen", [](const ServiceListener& line, World&) {
  line.socket->Send(TokenNews(line.request).Write());
});

// --- The game's server

template <class Request, class Value, class Held>
Handler Setter(const std::string& name, Value Request::* value, Held NotificationTarget::* field) {
  // The handler runs long after Setter has returned, so both member pointers are captured by
  // value.
  return Handler("/api/notification/set_" + name, [=](const Request& request, Player& player) {
    player.One<NotificationTarget>().*field = request.*value;
    return KorvoFcmRes{true};
  });
}

template <class Held>
Handler Unsetter(const std::string& name, Held NotificationTarget::* field) {
  return Handler("/api/notification/unset_" + name, [=](const UnsetReq&, Player& player) {
    // Empty braces put the field back to the default of its own type, so one template serves every
    // setting.
    player.One<NotificationTarget>().*field = {};
    return KorvoFcmRes{true};
  });
}

const Handler settings[] = {Setter("os", &SetOsReq::os, &NotificationTarget::os),
                            Setter("country", &SetCountryReq::country, &NotificationTarget::country),
                            Setter("language", &SetLanguageReq::language, &NotificationTarget::language),
                            Setter("timezone", &SetTimezoneReq::timezone, &NotificationTarget::timezone),
                            Unsetter("os", &NotificationTarget::os),
                            Unsetter("country", &NotificationTarget::country),
                            Unsetter("language", &NotificationTarget::language),
                            Unsetter("timezone", &NotificationTarget::timezone)};

const Handler registerDevice("/api/notification/register", [](const RegisterReq& request, Player& player) {
  // A token of another form is answered with false and leaves the one registered before in place.
  const bool isToken = request.deviceToken.starts_with(tokenStart);
  if (isToken) player.One<NotificationTarget>().deviceToken = request.deviceToken;
  return KorvoFcmRes{isToken};
});

const Handler setTag("/api/notification/set_tag", [](const SetTagReq& request, Player& player) {
  auto& tags = player.One<NotificationTarget>().tags;
  // Erasing first keeps each tag in the list once; setting "a" again in "a, b" gives "b, a".
  std::erase(tags, request.tag);
  tags.push_back(request.tag);
  return KorvoFcmRes{true};
});

const Handler unsetTag("/api/notification/unset_tag", [](const UnsetTagReq& request, Player& player) {
  // Removing a tag the player does not have changes nothing and still counts as success.
  std::erase(player.One<NotificationTarget>().tags, request.tag);
  return KorvoFcmRes{true};
});

}  // namespace

bool SendPushMessage(Player& player, const std::string& from, const std::string& text) {
  bool isSent = false;
  for (const ServiceListener& line : player.world.serviceLines) {
    // The path has to be checked first: lines of other services may name no device, and TokenOf
    // would throw for them.
    if (line.path != "/services/push/listen" || TokenOf(line.request) != player.One<NotificationTarget>().deviceToken)
      continue;
    line.socket->Send(Json::Object({{"from", from}, {"text", TextFor(&player, text)}}).Write());
    // The loop goes on after a hit, so a device with several open lines gets the message on each;
    // one is enough for true.
    isSent = true;
  }
  return isSent;
}

bool SendPushMessage(Player& player, bool PushSwitches::* kind, const std::string& from, const std::string& text) {
  // The general switch and the one for this kind must both be on. False can therefore mean that
  // the player has switched it off or that no device was listening.
  const PushSwitches& switches = player.One<Varek::Net::Http::Config::GetPushNotificationConfigRes>();
  return switches.isNotification && switches.*kind && SendPushMessage(player, from, text);
}

}  // namespace Standin
