/*
 * Lets the player pick a guild member from the other row to change places with, at a cost in SP.
 * GetChangeableMemberList asks the server for the candidates and makes a row for each, joining the
 * answer with what the running battle knows of that member. OnUpdate then keeps the SP, the cost
 * and each row's affordability current.
 */
#include "game/view/gvg_battle/menu/GvgBattlePartySequenceChangePopupView.h"

#include "engine/core/scene/SceneManager.h"
#include "engine/ui/looks/SpriteSource.h"
#include "game/global/ToStringExtand.h"
#include "game/global/language/LocalizationManager.h"
#include "game/model/gvg_battle/GvgBattleModel.h"
#include "game/net/gvg_battle/GvgBattleApi.h"
#include "game/net/quest_battle/QuestBattleApi.h"
#include "game/view/common/Copies.h"

namespace Varek::View::GvgBattle {

using GuildMembers = Model::GvgBattle::GvgBattleGuildMemberModelRepository;

PREFAB("Popup/GvgBattleUIVer2/PartySequenceChangePopup", GvgBattlePartySequenceChangePopupView);

using Model::GvgBattle::GvgBattleGuildModelRepository;
using Model::GvgBattle::GvgBattleModelRepository;

void GvgBattleMemberInfoWindowView::Init(const Data::GvgBattle::GvgBattleChangeMemberData& data,
                                         const SpecialEffects& characterAbilitySpecialEffectMstList) {
  const auto member = GuildMembers::FindByUserId(data.userId);
  const auto guild = GvgBattleGuildModelRepository::FindOwn();
  ShowMember(member, guild ? guild.MasterUserId() : 0, member && !member.IsParticipating(),
             characterAbilitySpecialEffectMstList);
  // Role 1 is index 0. For role 0 or a missing member the subtraction wraps to the largest size_t,
  // so the one comparison rejects it too and the icon stays as it is.
  const auto role = static_cast<size_t>(member ? member->roleType : 0) - 1;
  if (role < roleIconNames->size()) roleIcon->SetSprite(SpriteSource::Find(roleIconNames->at(role)));
  memberName->SetText(data.name);
  // The battle's own level goes first; the answer's serves when the member is not found there.
  ShowRank(member ? member->level : data.level);
  totalPowerValueText->SetText(ToStringExtand::ToStringWithComma(data.totalPower));

  const bool canChange = data.isFrontRowChange != 0;
  changeButton->SetUserId(data.userId);
  changeButton->GetObject().SetActive(canChange);
  ngIconImage->GetObject().SetActive(!canChange);
}

bool GvgBattlePartySequenceChangePopupView::SetData(const BaseInitialData& data) {
  const auto* given = data.As<InitialData>();
  if (given) initialData = *given;
  return given;
}

Routine GvgBattlePartySequenceChangePopupView::GetChangeableMemberList() {
  // The title names the row opposite the player's: someone in front is offered the back row.
  PopupTitle->SetText(
      LocalizationManager::LocalizeScript(initialData.isFront ? "後衛メンバーとチェンジ" : "前衛メンバーとチェンジ"));
  const auto answer =
      co_await GvgBattleApi::GetPartySequenceChangeMemberList({}, Net::Http::QuestBattle::QuestBattleApi::ShowErrors);
  // On failure the list and the empty text stay untouched, so a failed request does not pass for
  // an empty answer.
  if (!answer) co_return;
  for (const auto& member : answer->changeMember) {
    rows.push_back(AddCopy(Ref<GvgBattleMemberInfoWindowView>(memberInfoWindow), memberInfoContent->Content().Get()));
    rows.back()->Init(member, initialData.characterAbilitySpecialEffectMstList);
  }
  emptyText->GetObject().SetActive(answer->changeMember.empty());
}

// The battle may begin, and SP come and go, while the player chooses.
void GvgBattlePartySequenceChangePopupView::OnUpdate() {
  const auto battle = GvgBattleModelRepository::FindCurrent();
  const auto own = GuildMembers::FindOwn();
  if (!battle || !own) return;
  const int cost = battle.IsGvgStarted() ? battle.SequenceChangeUsedSp() : 0;
  nowSpValueText->SetText(std::to_string(own->gvgSp));
  necessarySpValueText->SetText(std::to_string(cost));
  // Repeated for all rows at each update, so rows added by a late answer are covered too. SP equal
  // to the cost is enough.
  for (const auto& row : rows) row->SetAffordable(own->gvgSp >= cost);
}

}  // namespace Varek::View::GvgBattle
