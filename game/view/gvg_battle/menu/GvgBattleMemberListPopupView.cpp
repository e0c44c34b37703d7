/*
 * Lists the members of a fighting guild in a front and a back row, with their gauges and
 * strengths, under a header with the guild's name and flag. SetData keeps the parameters and calls
 * ShowList, which looks the guild up in the battle's repositories and builds everything anew; a
 * guild tab comes back to ShowList with the other guild's id. The row tabs only switch between two
 * lists that are already filled. One implementation serves two prefabs, and guildTabs is tested
 * before use because a prefab may lack it.
 */
#include "game/view/gvg_battle/menu/GvgBattleMemberListPopupView.h"

#include "engine/core/scene/SceneManager.h"
#include "engine/data/Format.h"
#include "engine/ui/looks/SpriteSource.h"
#include "game/asset_bundle/flag/FlagAssetLoader.h"
#include "game/global/ToStringExtand.h"
#include "game/global/language/LocalizationManager.h"
#include "game/view/common/Copies.h"

namespace Varek::View::GvgBattle {

using GuildMembers = Model::GvgBattle::GvgBattleGuildMemberModelRepository;

// The two subclasses add nothing of their own; they give each prefab a type to be bound to.
class GuildMemberListPopup : public GvgBattleMemberListPopupView {};
class ReplayDualGuildMemberListPopup : public GvgBattleMemberListPopupView {};  // with tabs for both guilds
PREFAB("Popup/GvgBattleUIVer2/GuildMemberListPopup", GuildMemberListPopup);
PREFAB("Popup/GvgBattleUIVer2/ReplayDualGuildMemberListPopup", ReplayDualGuildMemberListPopup);

namespace {
constexpr int viewMemberCount = 15;

std::string Number(int value) { return ToStringExtand::ToStringWithComma(value); }

void ShowGauge(Image& gauge, Text& text, int value, int most) {
  text.SetText(Number(value) + "/" + Number(most));
  // The cast keeps the fraction: 450 of 600 fills 0.75, where integers would give 0. A maximum of
  // 0 shows an empty gauge instead of dividing by zero.
  gauge.SetFillAmount(most > 0 ? static_cast<float>(value) / static_cast<float>(most) : 0);
}

std::string RoleName(int roleType) {
  switch (roleType) {
    case 1: return LocalizationManager::Localize(20059, "攻撃");
    case 2: return LocalizationManager::Localize(20061, "回復");
    case 3: return LocalizationManager::Localize(20073, "支援");
    default: return "";
  }
}
}  // namespace

// --- A member

void GvgBattleMemberListArticleValue::SetValue(int baseValue, int changeLevel, int changeValue) {
  const bool isRaised = changeValue > 0;
  // Mark and colour tell the direction, so the numbers are shown without a minus: level -2 and
  // value -300 appear as 2 and 300 with the lowering mark. The sign comes from changeValue alone
  // and is applied to the level too. A change of 0 hides the whole part.
  const int sign = isRaised ? 1 : -1;
  baseValText->SetText(Number(baseValue));
  chagnePart->GetObject().SetActive(changeValue != 0);
  chagnePart->changeMark->SetSprite(SpriteSource::Find(isRaised ? changeMarkUp : changeMarkDown));
  chagnePart->changeLevelText->SetText(std::to_string(sign * changeLevel));
  chagnePart->changeValText->SetText(
      Format("<color={0}>{1}</color>", isRaised ? "#a54410ff" : "#51978aff", Number(sign * changeValue)));
}

void GvgBattleMemberListArticle::Init(const Model::GvgBattle::GvgBattleGuildModel& guildModel,
                                      const Member& memberModel,
                                      const SpecialEffects& characterAbilitySpecialEffectMstList) {
  const auto& member = *memberModel;
  // Only members of our side who are not taking part get the computer's mark; for the opponent's
  // members it stays off.
  ShowMember(memberModel, guildModel.MasterUserId(), memberModel.IsOurSide() && !memberModel.IsParticipating(),
             characterAbilitySpecialEffectMstList);
  memberName->SetText(member.name);
  roleText->SetText(RoleName(member.roleType));
  ShowRank(member.level);
  ShowGauge(*hpGauge, *hpText, member.hp, member.maxHp);
  ShowGauge(*spGauge, *spText, member.gvgSp, member.gvgSpMax);
  // The order must be that of the wired statusValue list, as the loop pairs them by index.
  const int values[][3] = {{member.attack, member.attackEffectLevel, member.attackEffect},
                           {member.defence, member.defenceEffectLevel, member.defenceEffect},
                           {member.magicAttack, member.magicAttackEffectLevel, member.magicAttackEffect},
                           {member.magicDefence, member.magicDefenceEffectLevel, member.magicDefenceEffect}};
  for (size_t i = 0; const auto& [base, level, change] : values) statusValue.at(i++)->SetValue(base, level, change);
}

// --- The popup

void GvgBattleMemberListPopupView::OnCreate() {
  rowTabs->onTap.Add([this](int row) { ViewRow(row); });
  if (guildTabs) guildTabs->onTap.Add([this](int tab) { OnReplayTab(tab == 0); });
  ViewFrontList();
}

bool GvgBattleMemberListPopupView::SetData(const BaseInitialData& data) {
  const auto* given = data.As<GvgBattleMemberListPopupParam>();
  if (!given) return false;
  // Kept for later, as a guild tab needs both guild ids and the special effects again.
  param = *given;
  if (guildTabs) guildTabs->ShowOnly(0);
  ShowList(param.viewGuildId);
  return true;
}

void GvgBattleMemberListPopupView::ViewRow(int row) {
  rowTabs->ShowOnly(row);
  ListFront->GetObject().SetActive(row == 0);
  ListBack->GetObject().SetActive(row == 1);
}

void GvgBattleMemberListPopupView::OnReplayTab(bool isOwn) {
  guildTabs->ShowOnly(isOwn ? 0 : 1);
  // Has to be set before ShowList, which reads it to choose the HP gauge's sprite.
  param.isOwn = isOwn;
  ShowList(isOwn ? param.viewGuildId : param.enemyGuildId);
}

void GvgBattleMemberListPopupView::ShowList(int guildId) {
  const auto guild = Model::GvgBattle::GvgBattleGuildModelRepository::FindByGuildDataId(guildId);
  const auto members = GuildMembers::FindByGuildDataId(guildId);
  // The old rows go before the guild is checked, so an unknown guild leaves both lists empty.
  DestroyCopies(rows);
  if (!guild) return;
  // The header counts all members found, including those whom the rank limit below leaves out.
  ShowHeader(guild, static_cast<int>(members.size()));
  ShowFlag(guild);
  for (const auto& member : members) {
    // Rank 15 is still listed, rank 16 is not.
    if (member->memberRank > viewMemberCount) continue;
    const auto& list = member.IsFront() ? ListFront : ListBack;
    rows.push_back(AddCopy(Ref<GvgBattleMemberListArticle>(prefab), list->Content().Get()));
    rows.back()->Init(guild, member, param.characterAbilitySpecialEffectMstList);
    if (!param.isOwn) rows.back()->SetHpGaugeSprite(SpriteSource::Find(enemyHpGauge));
  }
}

void GvgBattleMemberListPopupView::ShowHeader(const Guild& guild, int members) {
  rankImageView->GetObject().SetActive(!param.isVOZTournament);
  rankImageView->SetGuildRankView(guild.Rank());
  guildWinLose->GetObject().SetActive(!param.isVOZTournament);
  guildMemberCount->GetObject().SetActive(!param.isVOZTournament);
  // In this tournament the bare name is enough: rank, results and member count were hidden above,
  // so their texts need no filling.
  if (param.isVOZTournament) return guildName->SetText(guild->guildName);
  guildName->SetText(
      Format("{0}  {1}", guild->guildName, Format(LocalizationManager::Localize(50578, "Lv.{0}"), guild->guildLevel)));
  guildWinLose->SetText(LocalizationManager::Localize(21378, "戦績：") + std::to_string(guild->gvgWin) +
                        LocalizationManager::Localize(20175, "勝") + std::to_string(guild->gvgLose) +
                        LocalizationManager::Localize(20176, "敗"));
  guildMemberCount->SetText(LocalizationManager::Localize(19489, "メンバー：") + std::to_string(members) + "/" +
                            std::to_string(viewMemberCount));
}

// The first guild's flag has come with the popup. Of any other picture only the one asked for last is shown.
void GvgBattleMemberListPopupView::ShowFlag(const Guild& guild) {
  const int country = guild->guildCountryCode;
  // The sprite in the parameters belongs to the guild viewed first, so it must not be used for the
  // other tab.
  const bool isGiven = guild->guildDataId == param.viewGuildId && param.FlagSprite;
  flagLoad.Stop();
  guildFlagImage->Show(country, isGiven ? param.FlagSprite : nullptr);
  // Until the picture arrives, the view has only the country. The callback may run after this
  // method has returned, so it takes the country by value instead of referring to the guild.
  if (!isGiven && guildTabs)
    flagLoad.Start(this, FlagAssetLoader::LoadFlagData(country),
                   [this, country](const SpritePtr& flag) { guildFlagImage->Show(country, flag); });
}

}  // namespace Varek::View::GvgBattle
