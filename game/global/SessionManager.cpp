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

void GoToTitle(const std::string& failure) {
  Log::Error("refresh session token error [{}]", failure);
  if (failure == sessionIsOver) return CommonUITools::GoToTitle();
  const std::string text = LocalizationManager::LocalizeScript("通信に失敗しました。\nトップページに戻ります。");
  CommonUITools::ShowPopup(failure.empty() ? text : text + "\n" + failure, true);
}

}  // namespace

void SessionManager::Initialize(std::string newToken, int newRefreshSpan) {
  token = std::move(newToken);
  refreshSpan = newRefreshSpan;
  StopRefreshCoroutine();
  refreshTokenCoroutine = KorvoCoroutine::Process(KeepRefreshing());
}

Routine SessionManager::KeepRefreshing() {
  std::optional<std::string> failure;
  while (!failure) {
    const DateTime end = DateTime::UtcNow().AddSeconds(refreshSpan);
    co_await Until([end] { return DateTime::UtcNow() >= end; });
    failure = co_await Refresh();
  }
  GoToTitle(*failure);
}

RoutineOf<std::optional<std::string>> SessionManager::Refresh() {
  const PausedConnections paused;
  const WWW request(BriscDataAPI::GetURL("/api/login/refresh_token"),
                    BriscBody::Encode(BriscReqContainer<RefreshTokenReq>(RefreshTokenReq{})),
                    {{"Content-Type", "application/x-msgpack"}});
  const double end = Time::RealNow() + longestAnswer;
  co_await Until([&] { return request.IsDone() || Time::RealNow() >= end; });
  if (!request.IsDone()) co_return "";
  if (request.HasErrorStatusCode()) co_return std::to_string(request.ErrorStatusCode());

  std::string error;
  const auto answer = BriscBody::Decode<RefreshTokenRes>(request.Bytes(), request.Url(), error);
  if (answer && answer->HasError()) co_return std::to_string(answer->errors[0].code);
  if (!answer || !answer->payload) co_return "";
  token = answer->payload->token;
  refreshSpan = answer->payload->refreshSpan;
  co_return std::nullopt;
}

}  // namespace Quarn
