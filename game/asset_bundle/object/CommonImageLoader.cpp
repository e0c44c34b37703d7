/*
 * Starts loading a character's or an item's picture as a coroutine on the view's object, with the
 * receiver to take the result.
 */
#include "game/asset_bundle/object/CommonImageLoader.h"

#include "framework/common/KorvoCoroutine.h"

namespace Varek::AssetBundle {

using Korvo::KorvoCoroutine;

void CommonImageLoader::GetCharacterImage(Component& view, const CharacterMstModel& characterMst, Receiver act) {
  // Without a master nothing starts and act is not called, so a view must clear an old picture
  // itself.
  if (!characterMst) return;
  KorvoCoroutine::Process(
      view.GetObject(),
      CharacterAssetLoader::LoadCharacterIconSprite(characterMst->resourceName, characterMst->assetBundleName),
      std::move(act));
}

void CommonImageLoader::GetItemImage(Component& view, const ItemMstModel& itemMst, Receiver act, bool isSIcon) {
  if (!itemMst) return;
  KorvoCoroutine::Process(view.GetObject(), ItemAssetLoader::LoadItemSprite(itemMst, isSIcon), std::move(act));
}

}  // namespace Varek::AssetBundle
