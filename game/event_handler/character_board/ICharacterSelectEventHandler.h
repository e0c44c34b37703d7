/*
 * Tells the screen which character was picked, handing over the board's master model rather than a
 * bare id.
 */
#pragma once
#include "game/model/character_board/CharacterBoardMstModels.h"

namespace Varek::EventHandler::CharacterBoard {

class ICharacterSelectEventHandler {
 public:
  virtual void OnClickCharacter(const Model::CharacterBoard::CharacterBoardMstModel& characterBoardMstModel) = 0;
};

}  // namespace Varek::EventHandler::CharacterBoard

namespace Varek {
using EventHandler::CharacterBoard::ICharacterSelectEventHandler;
}
