/*
 * Holds one time stamp that starts as the device's UTC time at first use and stays until Update
 * replaces it.
 */
#include "framework/http/util/ActionTime.h"

#include "framework/http/util/ServerTime.h"

namespace Korvo {

static DateTime& Current() {
  static DateTime time = DateTime::UtcNow();
  return time;
}

int64_t ActionTime::GetTime() { return Current().ToFileTime(); }
void ActionTime::Update() { Current() = ServerTime::Now(); }

}  // namespace Korvo
