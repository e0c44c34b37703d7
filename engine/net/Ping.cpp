/*
 * Probes a machine with a non-blocking TCP connection. The constructor starts it, and IsDone
 * looks, without waiting, whether it has come to an end. The socket is closed as soon as the
 * outcome is known.
 */
#include "engine/net/Ping.h"

#include <arpa/inet.h>
#include <poll.h>
#include <sys/socket.h>
#include <unistd.h>

#include <cerrno>
#include <cstdlib>
#include <utility>

namespace Engine {

Ping::Ping(const std::string& address) {
  constexpr int nameService = 53;  // what a public resolver listens on
  const auto colon = address.find(':');
  const int port = colon == address.npos ? nameService : std::atoi(address.c_str() + colon + 1);
  sockaddr_in target{};
  target.sin_family = AF_INET;
  target.sin_port = htons(static_cast<uint16_t>(port));
  // Host names aren't looked up. A text that is no IPv4 address leaves the socket at -1, and
  // IsDone stays false.
  if (inet_pton(AF_INET, address.substr(0, colon).c_str(), &target.sin_addr) != 1) return;
  socket = ::socket(AF_INET, SOCK_STREAM | SOCK_NONBLOCK | SOCK_CLOEXEC, 0);
  const int error = connect(socket, reinterpret_cast<sockaddr*>(&target), sizeof target) == 0 ? 0 : errno;
  hasAnswered = error == 0 || error == ECONNREFUSED;
  if (error != EINPROGRESS) Close();
}

Ping::~Ping() { Close(); }

void Ping::Close() {
  if (socket >= 0) close(std::exchange(socket, -1));
}

bool Ping::IsDone() {
  pollfd wait{socket, POLLOUT, 0};
  // False means both "not yet" and "failed", so the caller needs a time limit of its own.
  if (hasAnswered || socket < 0 || poll(&wait, 1, 0) <= 0) return hasAnswered;
  int error = 0;
  socklen_t size = sizeof error;
  getsockopt(socket, SOL_SOCKET, SO_ERROR, &error, &size);
  hasAnswered = error == 0 || error == ECONNREFUSED;
  Close();  // a failed socket tells its error once and looks connected after that
  return hasAnswered;
}

}  // namespace Engine
