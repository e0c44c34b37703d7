#pragma once
#include "framework/http/Connection.h"
#include "framework/http/brisc/IBriscAPI.h"

namespace Korvo {

// Sets the server's clock by the header that answers carry; one without it, or in another form, changes nothing.
struct ServerTimeUpdator {
  static void Handle(const IBriscAPI& api) { Handle(api.ResponseHeader()); }
  static void Handle(const Connection& connection) { Handle(connection.ResponseHeaders()); }
  static void Handle(const WebHeaders& headers);
};

}  // namespace Korvo
