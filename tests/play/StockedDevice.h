#pragma once
#include <functional>
#include <string>

namespace Standin {
class Server;
}

namespace Play {

// A device that holds everything that a login downloads. It lies beside the test program, and all tests share it.
class StockedDevice {
 public:
  // When the server has other tables or files than last time, the function gets the device's folder to log in with.
  // Other tests wait meanwhile.
  static void KeepCurrent(Standin::Server& server, const std::function<void(const std::string& device)>& logIn);
  // Without who the player is; settings that the device has already stay. A device is stocked only once.
  static void CopyTo(const std::string& device);
};

}  // namespace Play
