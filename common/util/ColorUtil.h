#pragma once
#include "common/LuskoCommon.h"
#include "engine/ui/Graphic.h"

namespace LuskoCommon {

class ColorUtil {
 public:
  // Shows the graphic and fades it from nothing to its colour, or back. It stays active when it has faded out.
  static void FadeIn(const Ref<Graphic>& graphic, double fadeDuration = 1);
  static void FadeOut(const Ref<Graphic>& graphic, double fadeDuration = 1);
  static void FadeInAll(const std::vector<Ref<Graphic>>& graphics, double fadeDuration = 1);
  static void FadeOutAll(const std::vector<Ref<Graphic>>& graphics, double fadeDuration = 1);
  // Every active graphic of an object and below it.
  static void FadeInAll(const SceneObject& parent, double fadeDuration = 1);
  static void FadeOutAll(const SceneObject& parent, double fadeDuration = 1);

  // "FF8000" and an alpha from 0 to 255. Throws std::invalid_argument for anything but six hexadecimal digits; what
  // follows them does not count.
  static Color HexToColor(std::string_view hex, int alpha);

  // Hands the colours between the two to the function, one every 0.02 s, and the end colour last.
  static Routine FadeAction(std::function<void(Color)> fadeAction, Color start, Color end, double delay,
                            double duration);

  struct Transition {
    Color start, end;  // the end itself is not shown
    double duration = 1;
    double smoothness = 0.02;  // seconds between two colours
    double waitAfterwards = 0;
  };
  static Routine ColorTransition(Ref<Graphic> graphic, Transition transition, std::function<void()> action);
};

}  // namespace LuskoCommon
