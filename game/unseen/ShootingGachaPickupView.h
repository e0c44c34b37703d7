// No player reaches this: see "unseen" in ARCHITECTURE.md.
#pragma once
#include "engine/core/scene/Wired.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/Varek.h"

namespace Varek::View::ShootingGacha {

// A panel with some prizes and their chances, for pages that have no belt.
class ShootingGachaSinglePickupView : public Component {
 public:
  void SetView(const SpritePtr& objectImageSprite, const SpritePtr& objectRaritySprite,
               const std::string& probabilityStr) {
    objectImage->SetSprite(objectImageSprite);
    objectRarity->SetSprite(objectRaritySprite);
    probabilityText->SetText(probabilityStr);
  }

 private:
  WIRED(Image, objectImage);
  WIRED(Image, objectRarity);
  WIRED(Text, probabilityText);
};

class ShootingGachaPickupView : public Component {
 public:
  WIRED_LIST(ShootingGachaSinglePickupView, singlePickupViews, 5);
  WIRED(Image, stockImage);
};

}  // namespace Varek::View::ShootingGacha
