#pragma once
#include <functional>
#include <string>

struct ssl_st;

namespace Engine {

// A check of servers' certificates beside the normal one, for web requests and web sockets alike. Any thread.
class Thumbprints {
 public:
  // Accepts the SHA-1 thumbprint of a certificate (hexadecimal, upper case) or refuses the connection. It is called on
  // the network's threads.
  using Check = std::function<bool(const std::string& thumbprint)>;
  static void SetCheck(Check check);

  // Of a connection that has been made. True as long as there is no check.
  static bool Accepts(const ssl_st* connection);
};

}  // namespace Engine
