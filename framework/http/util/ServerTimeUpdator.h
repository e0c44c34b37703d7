#pragma once
#include "framework/http/Connection.h"
#include "framework/http/brisc/IBriscAPI.h"

namespace Korvo {

// Sets the server's clock by the header that answers carry; one without it, or in another form, changes nothing.
struct ServerTimeUpdator {
  static void Handle(const IBriscAPI& api) {
    const auto start = api.RequestStartTime();
    Handle(api.ResponseHeader(), start ? DateTime::Now() - *start : TimeSpan());
  }
  static void Handle(const Connection& connection) { Handle(connection.ResponseHeaders()); }
  // An answer that has waited, as while the device slept, doesn't set the clock back.
  static void Handle(const WebHeaders& headers, TimeSpan longestWay = {});
};

}  // namespace Korvo
