#include "standin/card/CharacterBoards.h"
#include "standin/player/PlayerRecords.h"
#include "standin/server/Handler.h"

namespace Standin {

using namespace Varek::Net::Http::CharacterBoard;

static const Handler boardInfo(CharacterBoardApi::GetBoardInfo.url, [](const GetBoardInfoReq& request, Player& player) {
  return BoardInfoOf(player, request.characterUniqueId);
});

static const Handler openNode(CharacterBoardApi::OpenNode.url, [](const OpenNodeReq& request, Player& player) {
  const int node = request.characterBoardNodeMstId;
  OpenNode(player, node, request.chooseCharacterBoardAbilityMstId);
  return OpenNodeRes{BoardInfoOf(player, CharacterOfNode(player.world, node)), ItemsOf(player), UserDataOf(player)};
});

static const Handler chooseAnew("/api/character_board/re_choose_ability", [](const ReChooseAbilityReq& request,
                                                                             Player& player) {
  const int node = request.characterBoardNodeMstId;
  ChooseAnew(player, node, request.chooseCharacterBoardAbilityMstId);
  return ReChooseAbilityRes{UserDataOf(player), BoardInfoOf(player, CharacterOfNode(player.world, node))};
});

static const Handler raiseLimit(CharacterBoardApi::AddOpenNodeLimitNumBonus.url,
                                [](const AddOpenNodeLimitNumBonusReq& request, Player& player) {
                                  RaiseNodeLimit(player, request.characterUniqueId);
                                  return AddOpenNodeLimitNumBonusRes{BoardInfoOf(player, request.characterUniqueId),
                                                                     ItemsOf(player)};
                                });

}  // namespace Standin
