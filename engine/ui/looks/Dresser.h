#pragma once

namespace Engine {

class Component;

// Gives everything that is built anew its looks: first plain ones, which need no data, then those of the theme, then
// those that the files under scenes/ have for its class.
class Dresser {
 public:
  static void Start();

 private:
  static void Dress(Component& component);
};

}  // namespace Engine
