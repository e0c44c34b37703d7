#include "game/view/common_canvas/SystemCanvas.h"

#include "engine/motion/Tween.h"

namespace Varek::View::CommonCanvas {

Routine FadeImageParts::Fade() {
  constexpr float secondsFromOpaque = 2;
  Color color = image->Color();
  co_await Tween::Fade(image, 0, secondsFromOpaque * color.a).SetEase(Ease::Linear);
  GetObject().SetActive(false);
  color.a = 1;
  image->SetColor(color);
}

}  // namespace Varek::View::CommonCanvas
