#pragma once
#include <optional>
#include <string_view>

namespace Engine {

// The course of a change between its start and its end. Back and Elastic run past the end and return; the Flash ones
// go there and back several times. Scene data names them as here.
enum class Ease {
  Unset,  // the standard one, OutQuad
  Linear,
  InSine,
  OutSine,
  InOutSine,
  InQuad,
  OutQuad,
  InOutQuad,
  InCubic,
  OutCubic,
  InOutCubic,
  InQuart,
  OutQuart,
  InOutQuart,
  InQuint,
  OutQuint,
  InOutQuint,
  InExpo,
  OutExpo,
  InOutExpo,
  InCirc,
  OutCirc,
  InOutCirc,
  InElastic,
  OutElastic,
  InOutElastic,
  InBack,
  OutBack,
  InOutBack,
  InBounce,
  OutBounce,
  InOutBounce,
  Flash,
  InFlash,
  OutFlash,
  InOutFlash,
};

// From 0 to 1 as `progress` goes from 0 to 1.
float Eased(Ease ease, float progress);

std::optional<Ease> EaseNamed(std::string_view name);

}  // namespace Engine
