#pragma once
#include <deque>
#include <mutex>
#include <string>
#include <vector>

namespace Standin {

struct LoggedRequest {
  std::string path;
  std::string uuid;     // of the player who called
  std::string payload;  // as JSON, secrets masked
  int status = 0;       // of HTTP
  std::string problem;  // why the server refused the call; empty when it didn't
  std::string query;    // of the address, without its "?"
};

// What the server was asked last, in the order in which it answered. Safe from any thread.
class RequestLog {
 public:
  void Add(LoggedRequest request);
  void Clear();
  std::vector<LoggedRequest> All(const std::string& pattern = "*") const;

 private:
  mutable std::mutex mutex;
  std::deque<LoggedRequest> requests;
};

}  // namespace Standin
