/*
 * Reads a bundle name and a resource name from a board's master record, puts a prefix before the
 * resource name and asks VarekAssetLoader for the sprite.
 */
#include "game/asset_bundle/character_board/CharacterBoardAssetLoader.h"

#include "game/manager/asset_bundle/VarekAssetLoader.h"

namespace Varek::AssetBundle::CharacterBoard {

// The board is dereferenced at once, so it must not be null.
RoutineOf<SpritePtr> CharacterBoardAssetLoader::LoadCharacterBoardIconSprite(const Board& board) {
  return VarekAssetLoader::LoadSpriteFromAssetBundle(board->boardAssetBundleName,
                                                     CharacterBoardIconPrefix + board->boardResourceName);
}

RoutineOf<SpritePtr> CharacterBoardAssetLoader::LoadCharacterBoardTopIconSprite(const Board& board) {
  return VarekAssetLoader::LoadSpriteFromAssetBundle(board->boardTopAssetBundleName,
                                                     CharacterBoardTopIconPrefix + board->boardTopResourceName);
}

}  // namespace Varek::AssetBundle::CharacterBoard
