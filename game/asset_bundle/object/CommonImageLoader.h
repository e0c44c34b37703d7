#pragma once
#include "game/asset_bundle/character/CharacterAssetLoader.h"
#include "game/asset_bundle/item/ItemAssetLoader.h"

namespace Varek::AssetBundle {

// Pictures for a view, handed over when they are there, if the view still is. None is handed over for a missing master.
//
//   CommonImageLoader::GetCharacterImage(*this, job, [this](const SpritePtr& icon) { if (icon) image->SetSprite(icon);
//   });
struct CommonImageLoader {
  using Receiver = std::function<void(const SpritePtr&)>;

  static void GetCharacterImage(Component& view, const CharacterMstModel& characterMst, Receiver act);
  static void GetItemImage(Component& view, const ItemMstModel& itemMst, Receiver act, bool isSIcon = false);
};

}  // namespace Varek::AssetBundle

namespace Varek {
using AssetBundle::CommonImageLoader;
}
