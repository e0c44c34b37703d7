#pragma once
#include "game/data/deck/DeckDataRecord.h"
#include "game/data/item/ItemDataRecord.h"
#include "game/data/user/UserDataRecord.h"
#include "game/net/common/StoringCall.h"

namespace Varek::Net::Http::CharacterBoard {

using Data::Item::ItemDataRecord;
using Data::User::UserDataRecord;

struct ChooseAbilityInfo {
  int characterBoardNodeMstId{}, chooseCharacterBoardAbilityMstId{};
  RECORD(ChooseAbilityInfo, characterBoardNodeMstId, chooseCharacterBoardAbilityMstId)
};

// How far the player is with the mission that locks a node.
struct MissionConditionInfo {
  int characterBoardNodeMstId{}, count{};
  RECORD(MissionConditionInfo, characterBoardNodeMstId, count)
};

struct TreeInfo {
  int characterBoardTreeMstId{};
  std::vector<int> leafNodeMstIdList;  // the tips of what is opened: all nodes from there up to the root are
  std::vector<ChooseAbilityInfo> chooseAbilityList;
  std::vector<MissionConditionInfo> missionConditionInfoList;
  RECORD(TreeInfo, characterBoardTreeMstId, leafNodeMstIdList, chooseAbilityList, missionConditionInfoList)
};

// The whole state of a character's board. It comes with every answer and is stored nowhere.
struct GetBoardInfoRes {
  std::vector<TreeInfo> treeInfoList;
  int hpBonus{}, attackBonus{}, magicAttackBonus{}, defenceBonus{}, magicDefenceBonus{}, gvgSpReductionLevel{},
      questSpReductionLevel{};
  int openNodeLimitNum{};                                               // gates and seals don't count
  int reChooseStoneNum{};                                               // the price of another ability, in crystals
  int addOpenNodeLimitNumBonusItemMstId{}, addOpenNodeLimitNumBonus{};  // the item that raises the limit, and by what
  RECORD(GetBoardInfoRes, treeInfoList, hpBonus, attackBonus, magicAttackBonus, defenceBonus, magicDefenceBonus,
         gvgSpReductionLevel, questSpReductionLevel, openNodeLimitNum, reChooseStoneNum,
         addOpenNodeLimitNumBonusItemMstId, addOpenNodeLimitNumBonus)
};

struct GetBoardInfoReq {
  int characterUniqueId{};
  RECORD(GetBoardInfoReq, characterUniqueId)
};

struct OpenNodeReq {
  int characterBoardNodeMstId{};
  int chooseCharacterBoardAbilityMstId{};  // 0 unless the node offers several
  RECORD(OpenNodeReq, characterBoardNodeMstId, chooseCharacterBoardAbilityMstId)
};
struct OpenNodeRes {
  GetBoardInfoRes boardInfo;
  std::vector<ItemDataRecord> itemDataList;  // all that the player has
  std::optional<UserDataRecord> userData;
  RECORD(OpenNodeRes, boardInfo, itemDataList, userData)
};

struct ReChooseAbilityReq {
  int characterBoardNodeMstId{}, chooseCharacterBoardAbilityMstId{};
  RECORD(ReChooseAbilityReq, characterBoardNodeMstId, chooseCharacterBoardAbilityMstId)
};
struct ReChooseAbilityRes {
  std::optional<UserDataRecord> userData;
  GetBoardInfoRes boardInfo;
  RECORD(ReChooseAbilityRes, userData, boardInfo)
};

struct AddOpenNodeLimitNumBonusReq {
  int characterUniqueId{};
  RECORD(AddOpenNodeLimitNumBonusReq, characterUniqueId)
};
struct AddOpenNodeLimitNumBonusRes {
  GetBoardInfoRes boardInfo;
  std::vector<ItemDataRecord> itemDataList;
  RECORD(AddOpenNodeLimitNumBonusRes, boardInfo, itemDataList)
};

// The boards of the characters. What a board gives is part of the decks, which are fetched again after a change.
struct CharacterBoardApi {
  static constexpr StoringCall<GetBoardInfoRes, GetBoardInfoReq> GetBoardInfo{"/api/character_board/get_board_info"};
  static constexpr StoringCall<OpenNodeRes, OpenNodeReq> OpenNode{
      "/api/character_board/open_node", tablesOf<ItemDataRecord, Data::Deck::DeckDataRecord, UserDataRecord>};
  static constexpr StoringCall<AddOpenNodeLimitNumBonusRes, AddOpenNodeLimitNumBonusReq> AddOpenNodeLimitNumBonus{
      "/api/character_board/add_open_node_limit_num_bonus", tablesOf<ItemDataRecord>};

  // Costs crystals: the callback runs when the header has the new balance, or can't get it.
  static ApiCall<ReChooseAbilityRes, ReChooseAbilityReq> ReChooseAbility(
      const ReChooseAbilityReq& request, const AnswerCallback<ReChooseAbilityRes>& callback,
      const ApiErrors& onError = {});
};

}  // namespace Varek::Net::Http::CharacterBoard

namespace Varek {
using Net::Http::CharacterBoard::CharacterBoardApi;
}
