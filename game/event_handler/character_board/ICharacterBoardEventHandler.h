/*
 * Carries the player's actions on a board to its screen, while ICharacterBoard serves the views'
 * questions to it. Trees and abilities are named by master id, nodes by their view.
 */
#pragma once
#include "engine/core/Ref.h"
#include "game/config/character_board/CharacterBoardDefine.h"

namespace Varek::View::CharacterBoard {
class CharacterBoardNodeView;
}

namespace Varek::EventHandler::CharacterBoard {

using View::CharacterBoard::CharacterBoardNodeView;

class ICharacterBoardEventHandler {
 public:
  virtual void OnClickCharacterSelectButton() = 0;
  virtual void OnClickTreeTabButton(int treeMstId) = 0;
  virtual void OnClickNodeButton(Ref<CharacterBoardNodeView> nodeView) = 0;
  virtual void OnClickSkillSelectButton(int abilityMstId) = 0;
  virtual void OnAddOpenNodeLimitNumButton() = 0;
  // The node's view comes along again, so the screen need not remember which node the popup was
  // about.
  virtual void OnClickStonePopupOkButton(Ref<CharacterBoardNodeView> nodeView,
                                         CharacterBoardReselectPopupOkType okType) = 0;
};

}  // namespace Varek::EventHandler::CharacterBoard

namespace Varek {
using EventHandler::CharacterBoard::ICharacterBoardEventHandler;
}  // namespace Varek
