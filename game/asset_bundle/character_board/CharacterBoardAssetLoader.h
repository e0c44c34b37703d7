#pragma once
#include "engine/core/Routine.h"
#include "engine/render/Sprite.h"
#include "game/model/character_board/CharacterBoardMstModels.h"

namespace Varek::AssetBundle::CharacterBoard {

// The pictures of a board's character. Each load ends, with none when the picture is missing.
struct CharacterBoardAssetLoader {
  using Board = Model::CharacterBoard::CharacterBoardMstModel;

  static constexpr const char* CharacterBoardIconPrefix = "CharacterBoardIcon";
  static constexpr const char* CharacterBoardTopIconPrefix = "CharacterBoardTopIcon";

  static RoutineOf<SpritePtr> LoadCharacterBoardIconSprite(const Board& characterBoardMstModel);  // in the list
  static RoutineOf<SpritePtr> LoadCharacterBoardTopIconSprite(const Board& characterBoardMstModel);
};

}  // namespace Varek::AssetBundle::CharacterBoard

namespace Varek {
using AssetBundle::CharacterBoard::CharacterBoardAssetLoader;
}
