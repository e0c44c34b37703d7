/*
 * Keeps the newest 10'000 requests in memory, with their texts cut to 5'000 bytes, and hands out
 * copies of those whose path matches a pattern.
 */
#include "standin/server/RequestLog.h"

#include <algorithm>

#include "standin/server/FaultTable.h"

namespace Standin {

static constexpr size_t longest = 10'000, longestText = 5'000;

void RequestLog::Add(LoggedRequest request) {
  for (std::string* text : {&request.path, &request.uuid, &request.payload, &request.query}) {
    text->resize(std::min(text->size(), longestText));
    // A string that was cut keeps its old capacity, and moving it into the queue would keep that
    // too.
    text->shrink_to_fit();
  }
  std::lock_guard lock(mutex);
  // Makes room first, so the queue never holds more than longest entries.
  if (requests.size() == longest) requests.pop_front();
  requests.push_back(std::move(request));
}

void RequestLog::Clear() {
  std::lock_guard lock(mutex);
  requests.clear();
}

std::vector<LoggedRequest> RequestLog::All(const std::string& pattern) const {
  std::lock_guard lock(mutex);
  std::vector<LoggedRequest> found;
  for (const LoggedRequest& request : requests)
    if (Matches(request.path, pattern)) found.push_back(request);
  return found;
}

}  // namespace Standin
