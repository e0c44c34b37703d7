#pragma once
#include "game/config/character_board/CharacterBoardDefine.h"
#include "game/model/character_board/CharacterBoardNodeModel.h"

namespace Varek::Model::Item {
class ItemModel;
}

namespace Varek::Controller::CharacterBoard {

// What a node, or one more of them, costs of an item.
struct MaterialInfo {
  Ptr<Model::Item::ItemModel> payItemModel;  // none when the masters don't have it
  int payItemNum{};
};

}  // namespace Varek::Controller::CharacterBoard

namespace Varek::EventHandler::CharacterBoard {

using Model::CharacterBoard::CharacterBoardNodeModel;

// What a board gives its character. The total leaves out the HP.
enum class CharacterBoardBonusType {
  TotalPower,
  Hp,
  Attack,
  MagicAttack,
  Defence,
  MagicDefence,
  GvgSpReductionLevel,
  QuestSpReductionLevel
};

// All that the views of a board ask of its screen, which hands itself to them: it knows the server's last answer and
// decides what state a node has.
class ICharacterBoard {
 public:
  // None for the id 0, and for a node that the character's trees don't have.
  virtual Ptr<CharacterBoardNodeModel> GetNodeModel(int nodeMstId) const = 0;
  virtual bool IsNodeAcquired(int nodeMstId) const = 0;
  virtual bool IsNodePositionReleaseOk(int nodeMstId) const = 0;  // a root, or its parent is acquired
  virtual CharacterBoardLockState GetNodeLockState(int nodeMstId) const = 0;
  virtual int GetChooseAbilityMstId(int nodeMstId) const = 0;  // 0 unless an opened node offers several

  // Where the player was: 0 when that isn't known.
  virtual int GetTabValue() const = 0;  // a tree
  virtual int GetLastOpenNodeMstId(int treeMstId) const = 0;

  virtual int GetRemainingNodeNum() const = 0;  // below 0 when more are open than may be
  virtual std::string GetBonusText(CharacterBoardBonusType type) const = 0;
  // What the last deed has changed, with its sign; empty when nothing did.
  virtual std::string GetBonusUpText(CharacterBoardBonusType type) const = 0;

  virtual void PlaySound(const SoundPlayData& sound) = 0;
  virtual void UpdateDetailView() = 0;
  virtual void NodeReleaseEffectCallback() = 0;  // a node's opening has been shown to its end
};

}  // namespace Varek::EventHandler::CharacterBoard

namespace Varek {
using EventHandler::CharacterBoard::CharacterBoardBonusType;
using EventHandler::CharacterBoard::ICharacterBoard;
}  // namespace Varek
