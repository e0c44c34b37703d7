/*
 * Keeps the session token fresh in a loop that waits for the span to pass, asks the server for a
 * new token and starts over. Initialize starts the loop with the first token and span, and each
 * good answer brings the next ones. The first failure ends the loop and takes the player to the
 * title; a new Initialize is needed to start it again.
 */
#include "game/global/SessionManager.h"

#include "engine/core/Log.h"
#include "engine/core/Time.h"
#include "framework/common/KorvoCoroutine.h"
#include "framework/http/ConnectionOperation.h"
#include "framework/http/brisc/BriscBody.h"
#include "framework/http/brisc/BriscDataAPI.h"
#include "game/global/CommonUITools.h"
#include "game/global/language/LocalizationManager.h"

namespace Quarn {
namespace {

constexpr double longestAnswer = 30;  // seconds
constexpr const char* sessionIsOver = "48003";

// The game's other calls wait for the new token, and go on whatever becomes of it.
struct PausedConnections {
  PausedConnections() { ConnectionOperationScheduler::SetPaused(true); }
  ~PausedConnections() { ConnectionOperationScheduler::SetPaused(false); }
};

// The code 48003 leads to the title without a popup. Another code, such as 500, stands on its own
// line below the message, and an empty failure adds nothing.
void GoToTitle(const std::string& failure) {
  if (failure == sessionIsOver) return CommonUITools::GoToTitle();
  const std::string text = LocalizationManager::LocalizeScript("通信に失敗しました。\nトップページに戻ります。");
  CommonUITools::ShowPopup(failure.empty() ? text : text + "\n" + failure, true);
}

}  // namespace

void SessionManager::Initialize(std::string newToken, int newRefreshSpan) {
  token = std::move(newToken);
  refreshSpan = newRefreshSpan;
  // The former loop has to stop first, or two of them would renew the token side by side.
  StopRefreshCoroutine();
  refreshTokenCoroutine = KorvoCoroutine::Process(KeepRefreshing());
}

Routine SessionManager::KeepRefreshing() {
  std::optional<std::string> failure;
  while (!failure) {
    // Computed anew in each round, as Refresh may have changed the span. A point on the clock,
    // rather than a count of frames, lets time in the background count too.
    const DateTime end = DateTime::UtcNow().AddSeconds(refreshSpan);
    co_await Until([end] { return DateTime::UtcNow() >= end; });
    failure = co_await Refresh();
  }
  GoToTitle(*failure);
}

RoutineOf<std::optional<std::string>> SessionManager::Refresh() {
  // Lives until the coroutine returns, so each co_return below lets the other calls go on.
  const PausedConnections paused;
  const WWW request(BriscDataAPI::GetURL("/api/login/refresh_token"),
                    BriscBody::Encode(BriscReqContainer<RefreshTokenReq>(RefreshTokenReq{})),
                    {{"Content-Type", "application/x-msgpack"}});
  const double end = Time::RealNow() + longestAnswer;
  co_await Until([&] { return request.IsDone() || Time::RealNow() >= end; });
  if (request.HasErrorStatusCode()) {
    const std::string status = std::to_string(request.ErrorStatusCode());
    Log::Error("[QUARN] refresh session token error [{}]{}", status, request.Error().value_or(""));
    co_return status;
  }

  std::string error;
  // When the time has run out, the body counts as empty instead of being taken from an unfinished
  // request.
  const std::string body = request.IsDone() ? request.Bytes() : "";
  const auto answer = BriscBody::Decode<RefreshTokenRes>(body, request.Url(), error);
  if (answer && answer->HasError()) {
    const std::string code = std::to_string(answer->errors[0].code);
    Log::Error("refresh session token error [{}] {}", code, answer->errors[0].reason);
    co_return code;
  }
  if (!answer || !answer->payload) {
    Log::Error("refresh session token error: responseCointainer is null!");
    // The empty text is a failure as well, only without a code; success is nullopt, and the loop
    // tells them apart by that.
    co_return "";
  }
  token = answer->payload->token;
  refreshSpan = answer->payload->refreshSpan;
  Log::Debug("[QUARN] session token is successfully refreshed");
  co_return std::nullopt;
}

}  // namespace Quarn
