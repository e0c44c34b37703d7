/*
 * Chooses another ability for a board node, then refreshes the crystal balance before the caller
 * hears of it.
 */
#include "game/net/character_board/CharacterBoardApi.h"

#include "game/net/coin/CoinApi.h"

namespace Varek::Net::Http::CharacterBoard {

ApiCall<ReChooseAbilityRes, ReChooseAbilityReq> CharacterBoardApi::ReChooseAbility(
    const ReChooseAbilityReq& request, const AnswerCallback<ReChooseAbilityRes>& callback, const ApiErrors& onError) {
  static constexpr StoringCall<ReChooseAbilityRes, ReChooseAbilityReq> call{
      "/api/character_board/re_choose_ability", tablesOf<UserDataRecord, Data::Deck::DeckDataRecord>};
  const auto follow = [callback](const ReChooseAbilityRes& answer) {
    CoinApi::ShowCrystalAndGold();
    // Copies the answer and the callback, as the balance arrives after follow has returned.
    const auto tell = [=] {
      if (callback) callback(answer);
    };
    // The same function serves success and failure, so a failed balance request doesn't hold back
    // the answer.
    CoinApi::GetCoinFromGameLib(tell, tell);
  };
  return call(request, follow, onError);
}

}  // namespace Varek::Net::Http::CharacterBoard
