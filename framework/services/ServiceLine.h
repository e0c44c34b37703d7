#pragma once
#include <atomic>
#include <deque>
#include <mutex>

#include "framework/services/ServiceCall.h"

namespace Engine {
class WebSocketClient;
}

namespace Korvo {

// A lasting connection on which a service tells what happens. After a cut it opens again by itself, until it is closed.
// It holds no thread, and costs nothing while nothing comes.
class ServiceLine : public std::enable_shared_from_this<ServiceLine> {
 public:
  struct Hooks {
    // What the service is asked for, at each opening. On the main thread, when all that came before has been heard.
    std::function<Json()> request;
    // In the background, one message after another.
    std::function<void(Json message)> hear;
  };

  // Both on the main thread.
  static std::shared_ptr<ServiceLine> Open(std::string url, Hooks hooks);
  void Close();

  ServiceLine(std::string url, Hooks hooks);
  ~ServiceLine();

 private:
  static constexpr double longestPause = 30;

  void Connect();
  void Arrive(std::optional<std::string> text);
  void HearAll();
  void Reconnect();

  const std::string url;
  const Hooks hooks;
  std::unique_ptr<WebSocketClient> socket;
  Backoff backoff{longestPause};
  std::atomic<bool> isClosed = false, hasHeard = false;

  std::mutex mutex;                                // for the next two
  std::deque<std::optional<std::string>> arrived;  // none stands for a cut
  bool isHearing = false;
};

}  // namespace Korvo
