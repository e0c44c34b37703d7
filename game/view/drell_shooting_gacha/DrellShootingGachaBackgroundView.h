#pragma once
#include "engine/core/scene/Wired.h"
#include "engine/ui/Image.h"
#include "game/Varek.h"

namespace Varek::View::DrellShootingGacha {

// The back alley, whose lamp has another light for each way to draw.
class DrellShootingGachaBackgroundView : public Component {
 public:
  // One that has no light of its own leaves the last one.
  void SetTexture(int probabilityId);

 protected:
  void OnCreate() override { ShowLamp(false); }

 private:
  void ShowLamp(bool isOn);

  WIRED(Image, wallImage);
  WIRED(Image, lampLight);
  WIRED(Image, lampRays);
  AUTHORED(std::vector<Color>, wallColors);
  AUTHORED(std::vector<Color>, lampColors);
};

}  // namespace Varek::View::DrellShootingGacha
