/*
 * Keeps a web socket open and feeds its messages to hooks.hear. Arrive queues what comes, HearAll
 * works it off in the background, and a cut, queued like a message, leads through Reconnect and a
 * pause back to Connect.
 */
#include "framework/services/ServiceLine.h"

#include "engine/core/Background.h"
#include "engine/core/Frame.h"
#include "engine/net/WebSocketClient.h"
#include "framework/common/KorvoCoroutine.h"

namespace Korvo {

ServiceLine::ServiceLine(std::string url, Hooks hooks) : url(std::move(url)), hooks(std::move(hooks)) {}
ServiceLine::~ServiceLine() = default;

std::shared_ptr<ServiceLine> ServiceLine::Open(std::string url, Hooks hooks) {
  auto line = std::make_shared<ServiceLine>(std::move(url), std::move(hooks));
  line->Connect();
  return line;
}

void ServiceLine::Close() {
  isClosed = true;
  // The socket's callback owns this line and the line owns the socket; letting go of it here
  // breaks that circle.
  socket.reset();
}

void ServiceLine::Connect() {
  constexpr double timeout = 20;
  if (isClosed) return;
  socket = std::make_unique<WebSocketClient>(
      url, timeout, [self = shared_from_this()](std::optional<std::string> text) { self->Arrive(std::move(text)); });
  socket->Send(hooks.request().Write());
}

void ServiceLine::Arrive(std::optional<std::string> text) {
  const std::lock_guard lock(mutex);
  arrived.push_back(std::move(text));
  // Just one HearAll runs at a time, which keeps the messages in order.
  if (!std::exchange(isHearing, true)) Background::Run([self = shared_from_this()] { self->HearAll(); });
}

void ServiceLine::HearAll() {
  for (;;) {
    std::unique_lock lock(mutex);
    // Cleared under the lock that guards the queue, so a text arriving right afterwards starts a
    // new HearAll.
    isHearing = !arrived.empty() && !isClosed;
    if (!isHearing) return;
    const auto text = std::move(arrived.front());
    arrived.pop_front();
    lock.unlock();
    if (!text) {
      MainThread::Post([self = shared_from_this()] { self->Reconnect(); });
    } else if (auto message = Json::Parse(*text)) {
      hasHeard = true;
      Protect("a message of a service", [&] { hooks.hear(std::move(*message)); });
    }
  }
}

void ServiceLine::Reconnect() {
  socket.reset();
  // Only a connection that brought a readable message resets the pause; otherwise it grows: 1, 2,
  // 4, 8, 16, then 30 seconds.
  if (hasHeard.exchange(false)) backoff.Reset();
  KorvoCoroutine::Process(backoff.Wait(), [self = shared_from_this()] { self->Connect(); });
}

}  // namespace Korvo
