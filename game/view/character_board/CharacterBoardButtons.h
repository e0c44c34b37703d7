/*
 * Gives two buttons of the character board types of their own, each tied by template argument to
 * the handler method that its click reports to.
 */
#pragma once
#include "game/event_handler/character_board/ICharacterBoardEventHandler.h"
#include "game/view/common/button/BaseButton.h"

namespace Varek::View::CharacterBoard {

class CharacterBoardAddOpenNodeLimitNumButton
    : public ClickButton<&ICharacterBoardEventHandler::OnAddOpenNodeLimitNumButton> {};
class CharacterBoardCharacterSelectButton
    : public ClickButton<&ICharacterBoardEventHandler::OnClickCharacterSelectButton> {};

}  // namespace Varek::View::CharacterBoard
