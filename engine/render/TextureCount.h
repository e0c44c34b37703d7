#pragma once

namespace Engine {

// How many textures exist at this moment; for those who look for leaks.
int CountTextures();

}  // namespace Engine
