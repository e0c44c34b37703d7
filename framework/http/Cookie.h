#pragma once
#include "framework/http/Connection.h"

namespace Korvo {

// Cookies for the connections that ask for them, as long as the program runs. A cookie goes back only to the host that
// has set it, whatever domain it names. Main thread only.
class Cookie {
 public:
  // Before the connection starts: it sends the cookies of its address, and keeps the one that its answer sets.
  static void AddCookieSupport(Connection& connection);

  static void SetCookie(const std::string& url, const std::string& header);  // "id=7; Path=/api; Max-Age=60"
  static std::string GetCookieHeader(const std::string& url);                // "id=7; theme=dark"
};

class PHPSession {
 public:
  [[clang::no_destroy]] static inline std::string SessionId;

  // Before the connection starts; nothing without an id.
  static void AddSessionIdSupport(Connection& connection);
};

}  // namespace Korvo
