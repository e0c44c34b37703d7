#pragma once
#include <cstdint>
#include <random>

namespace Engine {

// The game's random numbers; main thread only. Tests seed them.
class Random {
 public:
  static int Range(int from, int below);  // whole, without the upper end
  static float Range(float from, float below);
  static float Value() { return Range(0.0f, 1.0f); }

  static void Seed(uint32_t seed) { Generator().seed(seed); }
  static std::mt19937& Generator();
};

}  // namespace Engine
