#pragma once
#include "engine/core/Time.h"
#include "engine/core/scene/Wired.h"
#include "engine/ui/Image.h"
#include "game/Varek.h"

namespace Varek::View::Common {

// Lets a repeating picture run past, such as water or clouds.
class MaterialMove : public Component {
 protected:
  void OnUpdate() override {
    const double way = Time::Now() * rotationSpeed;
    const float offset = static_cast<float>(way - std::floor(way));  // the picture repeats
    if (isMovingX) xOffset = offset;
    if (isMovingY) yOffset = offset;
    picture->SetPart({xOffset, yOffset, tilingCount, 1});
  }

 private:
  WIRED_SELF(RawImage, picture);
  AUTHORED(float, rotationSpeed, 0);  // pictures a second
  AUTHORED(bool, isMovingX, false);
  AUTHORED(bool, isMovingY, false);
  AUTHORED(float, xOffset, 0);
  AUTHORED(float, yOffset, 0);
  AUTHORED(float, tilingCount, 10);  // how often it stands beside itself
};

}  // namespace Varek::View::Common
