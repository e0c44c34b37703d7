/*
 * Drives the panel of one guild battle member from the member's model and from the records of the
 * action being played. Init looks the member up and settles side and row, which decide the gauge
 * and whether HP and buffs show at all, so it has to run before the updates. UpdateHpData then
 * carries changes to the gauge and icons unless the hold is on. At the hit, SpineEventKeyHit turns
 * the stored influence records into value pop-ups by sending events to the current screen.
 */
#include "game/view/common/battle/status/CharacterStatusUiView.h"

#include "engine/ui/looks/SpriteSource.h"
#include "game/event_handler/common/CurrentScreen.h"
#include "game/event_handler/gvg_battle/IGvgBattlePlayEventHandler.h"
#include "game/event_handler/gvg_battle/IGvgBattleUiEventHandler.h"
#include "game/model/character/CharacterModelRepository.h"
#include "game/model/gvg_battle/GvgBattleGuildMemberModel.h"
#include "game/util/PlayerText.h"

namespace Varek::View::Common {

using EventHandler::GvgBattle::IGvgBattlePlayEventHandler;
using EventHandler::GvgBattle::IGvgBattleUiEventHandler;
using Members = Model::GvgBattle::GvgBattleGuildMemberModelRepository;
using Influence = Data::GvgBattle::GvgBattleUserActInfluenceData;

const Ref<BattleHpGauge>& CharacterStatusUiView::Gauge() const { return IsOwn ? ownHpSlider : enemyHpSlider; }

void CharacterStatusUiView::Init(int id, bool isWatched) {
  userId = id;
  isReplay = isWatched;
  const auto member = Members::FindByUserId(id);
  // The panel keeps its former look and row in this case, but already carries the new id.
  if (!member) return Log::Warning("There is no member {} for a status panel", id);
  myMemberRank = member->memberRank;
  // Both flags must be set before SetHp, which reads IsFront and picks the gauge by IsOwn.
  IsOwn = member.IsLhs();
  IsFront = member.IsFront();
  GetObject().SetName((IsOwn ? "StatusPartsOwn" : "StatusPartsEnemy") + std::to_string(myMemberRank));
  ownNameText->SetText(WithoutEffect(member->name));
  targetMarkerList->SetIcon(SpriteSource::Find(targetIcon->at(IsOwn ? 0 : 1)));
  ownHpSlider->GetObject().SetActive(IsFront && IsOwn);
  enemyHpSlider->GetObject().SetActive(IsFront && !IsOwn);
  stateContainer->GetObject().SetActive(IsFront);
  if (!IsFront) MemberTargetMarkerShow(0);  // nobody reaches the back row
  if (IsFront) {
    SetHp(member);
    // A member who is already down when the panel is set up is reported here, as no later change
    // of HP would do it.
    if (hpMemory < 1)
      CurrentScreen::Send<IGvgBattlePlayEventHandler>([this](auto& screen) { screen.OnCharacterDie(this); });
  }
  decorationIconImage->Show(member->battleDecorationIcon, ownNameText);
  UpdateWeaponIcon(member.BaseCharacterMstId());
}

void CharacterStatusUiView::SetHp(const GvgBattleGuildMemberModel& member) {
  // Remembered for the back row too, though no gauge moves there.
  hpMemory = member->hp;
  if (!IsFront) return;
  const float share = member->maxHp > 0 ? static_cast<float>(hpMemory) / static_cast<float>(member->maxHp) : 0;
  // A move still running would write to the same gauge as the new one. With 300 of 1200 HP the new
  // one heads for 0.25.
  gaugeMove.Kill();
  gaugeMove = Tween::Property(Gauge(), &BattleHpGauge::Value, &BattleHpGauge::SetValue, share, gaugeChangeTime)
                  .SetDelay(gaugeChangeDelayTime)
                  .SetEase(Ease::Linear);
}

void CharacterStatusUiView::UpdateHpData(const GvgBattleGuildMemberModel& member, DieCallback dieCallback) {
  // A held update is lost as a whole, with its buff icons and its callback.
  if (!member || changeStatusWait.IsHeld()) return;
  if (hpMemory != member->hp) SetHp(member);
  UpdateStateIcon(member);
  // Called after each update that gets through, whatever the HP, and without waiting for the
  // gauge.
  if (dieCallback) dieCallback(this);
}

void CharacterStatusUiView::UnlockUpdateHpData(const GvgBattleGuildMemberModel& member, DieCallback dieCallback) {
  // Comes first, or the update below would be dropped by the hold.
  changeStatusWait.Unlock();
  UpdateHpData(member, std::move(dieCallback));
}

std::vector<int> CharacterStatusUiView::ReceivedUserIdItr() const {
  std::vector<int> userIds;
  for (const Influence& record : influenceData) userIds.push_back(record.receivedUserId);
  return userIds;
}

void CharacterStatusUiView::SpineEventKeyHit(bool spModeCheck) const {
  if (spModeCheck) return;
  Influences records = influenceData;
  // Brings the records of one receiver together and keeps their order among themselves. Receivers
  // 7, 3, 7 become 3, 7, 7, so the buff type is reset twice: before 3 and before the first 7.
  std::ranges::stable_sort(records, {}, &Influence::receivedUserId);
  int lastReceiver = 0;
  for (const Influence& record : records) {
    const int receiver = record.receivedUserId;
    if (std::exchange(lastReceiver, receiver) != receiver)
      CurrentScreen::Send<IGvgBattleUiEventHandler>([](auto& screen) { screen.OnResetBuffType(); });
    const ActionFlag flag = record.ActionFlag();
    // Damage and recovery pop up for everybody's actions, other values just for those of the
    // player's own character. The reset above has been sent by then, even if nothing of this
    // receiver is shown.
    if (flag != ActionFlag::Damage && flag != ActionFlag::Recovery && !isMyCharacter) continue;
    CurrentScreen::Send<IGvgBattlePlayEventHandler>(
        [&](auto& screen) { screen.OnShowActionValue(receiver, record.actionValue, flag, 1, isMyCharacter, true); });
  }
}

void CharacterStatusUiView::UpdateStateIcon(const GvgBattleGuildMemberModel& member) {
  stateContainer->Show({member->attackEffectLevel, member->defenceEffectLevel, member->magicAttackEffectLevel,
                        member->magicDefenceEffectLevel});
}

void CharacterStatusUiView::UpdateWeaponIcon(int characterMstId) {
  const auto job = CharacterModelRepository::GetByCharacterMstId(characterMstId);
  // Weapons count from 1 and the list from 0. Without a job the index is -1, which fails the check
  // and hides the icon.
  const int weapon = job ? job->FavoriteWeapon() - 1 : -1;
  const bool isKnown = IsInList(weapon, weaponIconSpriteList->size(), "the favourite weapon");
  if (isKnown) weaponIconImage->SetSprite(SpriteSource::Find(weaponIconSpriteList->at(static_cast<size_t>(weapon))));
  weaponIconImage->GetObject().SetActive(isKnown);
}

}  // namespace Varek::View::Common
