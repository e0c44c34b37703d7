/*
 * Turns a touch into a target or an attack in two steps. UpdateTargetOrMultiAttack casts a ray
 * from the finger and notes what it hits: the guild ship, a mark that cancels a target, or a
 * character. ExecuteTargetOrMultiAttackOrTargetCancel acts on these notes, so it has to come
 * after, and the ship goes before a cancel, a cancel before a chain. SP, siege mode and rest
 * decide whether an attack is sent.
 */
#include "engine/core/Random.h"
#include "engine/stage/HitBox.h"
#include "engine/ui/Input.h"
#include "game/controller/gvg_battle/GvgBattleFsmBase.h"
#include "game/view/character/battle/CharacterActionView.h"

// Who is touched on the stage of a guild battle, and what comes of it. Only front rows can be touched.
namespace Varek::Controller::GvgBattle {

static constexpr uint32_t touchableGroup = 1u << 11;
static constexpr const char* guildShipTag = "Status";

bool GvgBattleFsmBase::TakesTouch() const { return !Hud().SpModeCheck() && !Stage().ZoomCheck(); }

bool GvgBattleFsmBase::HoldsTouch() const {
  const auto own = Members::FindOwn();
  return own && own->hp > 0 && !IsCovered() && Controller()->IsRelayOpen() && !Controller()->IsBattleEnd();
}

void GvgBattleFsmBase::UpdateTargetOrMultiAttack() {
  // A ship hit in an earlier call mustn't count when the finger now points elsewhere.
  attackGuildShip = false;
  const Ray ray = Stage().TouchPositionRay(Input::FirstFinger().position);
  const auto hit = HitBox::Nearest(ray, touchableGroup);
  if (!hit) return;
  const auto& tag = hit->GetObject().Tag();
  if (tag == guildShipTag) {
    attackGuildShip = true;
    const float depth = hit->GetObject().GetTransform().StagePosition().z;
    // The touched point at the ship's depth, not the ship's centre. With the origin at z -10, a
    // direction of z 0.5 and a depth of 0, it lies 20 directions along the ray.
    guildShipPos = ray.origin + ray.direction * ((depth - ray.origin.z) / ray.direction.z);
  } else if (tag == OwnTargetCancelTag || tag == EnemyTargetCancelTag) {
    if (Hud().GetScreenDirection() == Direction::Center)
      (tag == OwnTargetCancelTag ? reserveOwnTargetCancel : reserveEnemyTargetCancel) = true;
  } else if (const auto view = hit->GetComponentInParent<View::Character::CharacterActionView>();
             view && view->isFront) {
    Touch(view);
  }
}

void GvgBattleFsmBase::ExecuteTargetOrMultiAttackOrTargetCancel() {
  if (attackGuildShip) return AttackGuildShip();
  Stage().CharacterTargetMarkClear();
  // A copy, so that dropping entries leaves the collected list as it is. Views that are gone or
  // have no member must go first, as the steps below read both unchecked.
  auto chain = normalConnectAttackTargetList;
  std::erase_if(chain, [](const auto& view) { return !view || !Members::FindByUserId(view->UserId); });
  // The cancel is tried before the check for an empty chain, since touching a mark needs no
  // character.
  if (CancelReservedTarget(chain) || chain.empty()) return;

  const auto isFallen = [](const auto& view) { return Members::FindByUserId(view->UserId)->hp < 1; };
  const auto own = Members::FindOwn();
  const auto view = chain.front();
  // The first view decides the side for the whole chain. One fallen enemy voids it, while a fallen
  // member of the own side can still be chosen.
  if ((!view->isOwn && std::ranges::any_of(chain, isFallen)) || !own || own->hp < 1) return;
  if (chain.size() > 1) return AttackMulti(chain);
  // Who comes shortly before the start can choose targets already, and so can who has no SP for an attack.
  if (!IsResting() && !own.IsAi() && CurrentBattle().IsGvgStarted() && own->gvgSp >= CurrentBattle().AttackUsedSp()) {
    // The first tap on an enemy chooses it, and a tap on the chosen one attacks.
    if (!view->isOwn && view->isSelected) OnUseNormalAttack();
    NormalAttackCoolTime();
  }
  OnChangeTarget(view->standPositionNumber, view->isOwn);
}

void GvgBattleFsmBase::AttackGuildShip() {
  const auto own = Members::FindOwn();
  if (OwnMode() != GvgBattleSiegeMode::Siege || !own || own.IsAi()) return;
  // The touch shows its effect even when SP or a running action then forbids the attack.
  Hud().SiegeShipTouchEffectView(guildShipPos,
                                 [this](Vector3 place) { return Stage().GetTargetPositionAtFrontCamera(place); });
  if (!Hud().IsAvableActionCheck() || own->gvgSp < CurrentBattle().AttackUsedSp()) return;
  Hud().NormalAttackButtonUse();
  OnUseNormalAttackSiege();
}

void GvgBattleFsmBase::AttackMulti(const Avatars& chain) {
  const auto own = Members::FindOwn();
  // The caller has made sure that the own member exists. An attack on several has its own price in
  // SP.
  if (OwnMode() != GvgBattleSiegeMode::Field || !Hud().IsAvableActionCheck() || IsResting() || own.IsAi() ||
      !CurrentBattle().IsGvgStarted() || own->gvgSp < CurrentBattle().AttackMultiUsedSp())
    return;
  std::vector<int> ranks;
  for (const auto& view : chain) ranks.push_back(view->standPositionNumber);
  Send([&](auto& room) { room.AttackPlayerMulti(ranks); });
  StartTask(Hud().OnMyActionField());
  Stage().ViewCharacterCoolTimeGauge();
  NormalAttackCoolTime();
}

// The fallen are never a target.
void GvgBattleFsmBase::OnChangeTarget(int memberRank, bool isOwn) {
  if (isOwn) return SetOwnTargetMemberRank(memberRank);
  const auto enemy = Members::FindByMemberRank(memberRank, CurrentBattle().EnemyGuildDataId());
  // A rank at which no member is found passes; only a known enemy without HP is refused.
  if (!enemy || enemy->hp > 0) SetEnemyTargetMemberRank(memberRank);
}

// Puts the mark back on a target that has moved.
Routine GvgBattleFsmBase::ChangeOwnTargetAsync(GvgBattleGuildMemberModel member) {
  co_await NextFrame();
  const bool isOwn = member.IsOurSide();
  const int target = isOwn ? Controller()->ownGuildTargetRank : Controller()->enemyGuildTargetRank;
  // Compared after the wait, so a target changed during that frame isn't marked wrongly.
  if ((isOwn || member.IsEnemySide()) && member->memberRank == target) MarkTarget(target, isOwn);
}

void GvgBattleFsmBase::OnPrepareArt(int artDataId) {
  SendSafely([artDataId](auto& room) { room.ArtPreparePlayer(artDataId); });
  Hud().SummonSkillUseProcess();
}

}  // namespace Varek::Controller::GvgBattle
