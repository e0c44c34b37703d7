#pragma once
#include <string>

namespace Quarn {

// The device takes no more data.
struct LackOfRoom {
  static std::string Words();  // that there is no space, and to try again
  // Says so once for each screen, and leads to the title: the next login fetches what could not be stored.
  static void Tell();
};

}  // namespace Quarn
