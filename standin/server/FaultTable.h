#pragma once
#include <mutex>
#include <vector>

#include "standin/server/HttpHost.h"

namespace Standin {

// What goes wrong, and when. Several things may go wrong with one call.
struct Fault {
  std::string path;  // "*" stands for any text: "/api/mst/get_*"
  int times = 1;     // Always: for ever
  int after = 0;     // so many calls pass before the first

  int httpStatus = 0;  // with an empty body
  int errorCode = 0;   // the server refuses the call and says so in its answer
  bool changesBytes = false;
  HttpAnswer::Delivery delivery = HttpAnswer::Delivery::Whole;
  std::chrono::milliseconds delay{};

  static constexpr int Always = -1;
};

// Safe from any thread.
class FaultTable {
 public:
  void Add(Fault fault);
  void Clear();
  // The fault of the next call to this path; one that does nothing when all is well.
  Fault Next(const std::string& path);

 private:
  std::mutex mutex;
  std::vector<Fault> faults;
};

bool Matches(const std::string& path, const std::string& pattern);

}  // namespace Standin
