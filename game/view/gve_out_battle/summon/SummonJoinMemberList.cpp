/*
 * Turns a list of joined users into scroll rows. Show drops the empty places and gives the scroll
 * a callback, which sets a row's user and then has SetUi write the portrait, name, rank, power and
 * login time.
 */
#include "game/view/gve_out_battle/summon/SummonJoinMemberList.h"

#include "game/global/ToStringExtand.h"
#include "game/global/language/LocalizationManager.h"
#include "game/model/character/CharacterModelRepository.h"
#include "game/util/PlayerText.h"

namespace Varek::View::GveOutBattle {

void SummonJoinMemberList::SetUi() {
  // Without a character id there is no model, and the portrait is hidden rather than filled.
  const auto job = joinUser.characterMstId > 0
                       ? CharacterModelFactory::CreateByData(joinUser.userId, joinUser.characterMstId, joinUser.level)
                       : nullptr;
  characterParts->GetObject().SetActive(static_cast<bool>(job));
  if (job) characterParts->InitializeForList(job, true);
  userName->SetText(WithoutEffect(joinUser.userName));
  userRank->SetText(LocalizationManager::Localize(19597, "Rank") + "." +
                    ToStringExtand::ToStringWithComma(joinUser.level));
  totalPowerValueText->SetText(ToStringExtand::ToStringWithComma(joinUser.totalPower));
  loginValueText->SetText(joinUser.loginTime);
}

std::vector<JoinUser> SummonJoinMembers::PlayersIn(const std::vector<JoinUser>& places) {
  auto players = places;
  // Ids 7, 0, 9 leave 7, 9: the order stays, and the caller's list isn't touched.
  std::erase_if(players, [](const JoinUser& user) { return user.userId < 1; });
  return players;
}

void SummonJoinMembers::Show(const std::vector<JoinUser>& places) {
  const auto players = PlayersIn(places);
  // The callback owns its copy of the players, so it doesn't depend on the local list after Show
  // returns.
  memberScroll->Show<SummonJoinMemberList>(summonJoinMemberListPrefab, static_cast<int>(players.size()),
                                           [players](SummonJoinMemberList& row, int index) {
                                             // SetUi reads the stored user, so it has to come
                                             // second.
                                             row.SetData(players[static_cast<size_t>(index)]);
                                             row.SetUi();
                                           });
}

}  // namespace Varek::View::GveOutBattle
