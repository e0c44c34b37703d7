#pragma once
#include <string>

namespace Engine {

// Asks a machine for any sign of life, by its IPv4 address with or without a port. It does so by opening a connection:
// a refusal is an answer, too, and unlike an echo request it needs no special right.
class Ping {
 public:
  explicit Ping(const std::string& address);
  ~Ping();
  Ping(const Ping&) = delete;
  Ping& operator=(const Ping&) = delete;

  bool IsDone();  // the machine has answered

 private:
  void Close();

  int socket = -1;
  bool hasAnswered = false;
};

}  // namespace Engine
