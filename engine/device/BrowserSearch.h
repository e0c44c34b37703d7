#pragma once

namespace Engine {

// After Device::OpenUrl, whose program may start and learn only then that there is no browser. True once.
bool HasFoundNoBrowser();

}  // namespace Engine
