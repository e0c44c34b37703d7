/*
 * Draws numbers from one shared generator, seeded by the system on first use.
 */
#include "engine/core/Random.h"

namespace Engine {

std::mt19937& Random::Generator() {
  static std::mt19937 generator(std::random_device{}());
  return generator;
}

int Random::Range(int from, int below) {
  // The distribution includes its upper end, hence the - 1: Range(0, 3) gives 0, 1 or 2, and the
  // empty Range(3, 3) gives 3.
  return below <= from ? from : std::uniform_int_distribution(from, below - 1)(Generator());
}

float Random::Range(float from, float below) {
  return below <= from ? from : std::uniform_real_distribution(from, below)(Generator());
}

}  // namespace Engine
