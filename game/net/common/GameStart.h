#pragma once

namespace Varek::Net::Http::Common {

// The title begins the game anew, perhaps with another player, region or language.
class GameStart {
 public:
  static int Number() { return number; }
  static void Begin() { number++; }

 private:
  static inline int number = 0;
};

}  // namespace Varek::Net::Http::Common
