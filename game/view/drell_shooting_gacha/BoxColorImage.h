#pragma once
#include "engine/ui/Image.h"
#include "engine/ui/looks/SpriteSource.h"
#include "game/view/common/LocalImageAssetProvider.h"

namespace Varek::View::DrellShootingGacha {

// A picture of which there is one for each colour of box. Scene data names them; other colours have none.
class BoxColorImage : public Image {
 public:
  void Show(int boxColor) {
    const auto index = static_cast<size_t>(boxColor) - 1;
    SetSprite(index < sprites->size() ? SpriteSource::Find(sprites->at(index))
                                      : LocalImageAssetProvider::GetEmptyImage());
  }

 private:
  AUTHORED(std::vector<std::string>, sprites);  // gold, red, silver
};

}  // namespace Varek::View::DrellShootingGacha
