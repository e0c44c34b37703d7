#pragma once
#include "game/data/character_board/CharacterBoardDataRecords.h"
#include "game/net/character_board/CharacterBoardApi.h"
#include "standin/World.h"

// The boards of a player's characters. Kept are the opened nodes and the used limit items; all that a board gives
// follows from them, for the board's own screen as for the decks.
namespace Standin {

struct OpenedNode {
  int characterBoardNodeMstId{};
  int chosenAbilityMstId{};  // 0 unless the node offers several
  RECORD(OpenedNode, characterBoardNodeMstId, chosenAbilityMstId)
};

// These throw ApiError for what there is not, and for what the rules forbid.
Varek::Net::Http::CharacterBoard::GetBoardInfoRes BoardInfoOf(Player& player, int characterUniqueId);
void OpenNode(Player& player, int nodeMstId, int abilityMstId);
void ChooseAnew(Player& player, int nodeMstId, int abilityMstId);
void RaiseNodeLimit(Player& player, int characterUniqueId);

int CharacterOfNode(World& world, int nodeMstId);  // whose board it is on; 0 for an unknown one
Varek::Data::CharacterBoard::CharacterBoardBonusDataListRecord BoardBonusOfCharacter(Player& player,
                                                                                     int characterUniqueId);
// Of all characters who have a board.
std::vector<Varek::Data::CharacterBoard::CharacterBoardBonusDataListRecord> BoardBonusesOf(Player& player);

}  // namespace Standin
