/*
 * One bit for each steering key, at the enum's value; the bitset must be as large as HeldKey.
 */
#include "engine/device/HeldKeys.h"

#include <bitset>

namespace Engine {

static std::bitset<3> held;

bool HeldKeys::IsDown(HeldKey key) { return held[static_cast<size_t>(key)]; }
void HeldKeys::Set(HeldKey key, bool isDown) { held[static_cast<size_t>(key)] = isDown; }
void HeldKeys::ReleaseAll() { held.reset(); }

}  // namespace Engine
