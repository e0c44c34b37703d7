#include "engine/ui/ScreenTurn.h"

#include <SDL.h>

#include <algorithm>
#include <utility>

#include "engine/render/device/RenderDevice.h"
#include "engine/ui/Screen.h"

namespace Engine {

// A window that fills the desktop stays as it is, and so does one that the desktop doesn't let change.
static void FitWindow(bool isWide) {
  SDL_Window* window = RenderDevice::Current().Window();
  constexpr auto fixed = SDL_WINDOW_FULLSCREEN | SDL_WINDOW_MAXIMIZED;
  if (!window || (SDL_GetWindowFlags(window) & fixed)) return;
  int width, height;
  SDL_GetWindowSize(window, &width, &height);
  if (isWide == (width > height)) return;
  std::swap(width, height);
  SDL_Rect free;
  if (SDL_GetDisplayUsableBounds(SDL_GetWindowDisplayIndex(window), &free) == 0) {
    // With room for its frame.
    const double share = std::min({1., free.w * 9 / 10. / width, free.h * 9 / 10. / height});
    width = static_cast<int>(width * share);
    height = static_cast<int>(height * share);
  }
  SDL_SetWindowSize(window, width, height);
  SDL_SetWindowPosition(window, SDL_WINDOWPOS_CENTERED, SDL_WINDOWPOS_CENTERED);
}

void ScreenTurn::ShowSideways(bool value) {
  if (!isAllowed || value == isTurned) return;
  isTurned = value;
  FitWindow(isTurned);
  Screen::SetSize(Screen::Size());
}

Affine2 ScreenTurn::ToScreen() { return isTurned ? Affine2{0, 1, -1, 0, Screen::Size().x, 0} : Affine2(); }

}  // namespace Engine
