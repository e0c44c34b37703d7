#include "standin/server/FaultTable.h"

#include <fnmatch.h>

namespace Standin {

bool Matches(const std::string& path, const std::string& pattern) {
  return fnmatch(pattern.c_str(), path.c_str(), FNM_NOESCAPE) == 0;
}

void FaultTable::Add(Fault fault) {
  std::lock_guard lock(mutex);
  faults.push_back(std::move(fault));
}

void FaultTable::Clear() {
  std::lock_guard lock(mutex);
  faults.clear();
}

Fault FaultTable::Next(const std::string& path) {
  std::lock_guard lock(mutex);
  for (Fault& fault : faults) {
    if (fault.times == 0 || !Matches(path, fault.path)) continue;
    if (fault.after > 0) {
      fault.after--;
      continue;
    }
    if (fault.times != Fault::Always) fault.times--;
    return fault;
  }
  return {};
}

}  // namespace Standin
