/*
 * Shows which parts a raid boss has lost through its skin, and plays the stages of its special
 * move: charge, warning, then a block or the attack on the field. SetBoss has to find the boss
 * first, since the skin, the animator and the warning are skipped without one. The skin is rebuilt
 * from the whole list of lost fragments at each change. Effects live in references that tell
 * whether one is already on the stage, and every way out of the charge runs through EndCharge.
 */
#include "game/manager/quest_battle/stage/StageRaid.h"

#include "common/manager/sound/SoundManager.h"
#include "engine/core/Log.h"
#include "engine/effects/Effect.h"
#include "game/manager/asset_bundle/VarekAssetLoader.h"
#include "game/manager/quest_battle/stage/RaidBossSkin.h"

namespace Varek::Manager::QuestBattle {

namespace {
constexpr const char* CountdownCue = "se_gve@lethal_weapon_count_down";
constexpr float PartDeathDelay = 0.2f, ChargeInFront = 0.1f, FieldEffectDepth = -10;

// Bundle and asset names share the kind and the type padded to four digits: "start" with 12 asks
// for lethal_weapon_start_effect_prefab/0012 and lethal_weapon_start_effect_0012.
RoutineOf<Ptr<Prefab>> LoadEffect(std::string_view kind, int effectType) {
  return VarekAssetLoader::LoadPrefabFromAssetBundle(
      fmt::format("lethal_weapon_{}_effect_prefab/{:04}", kind, effectType),
      fmt::format("lethal_weapon_{}_effect_{:04}", kind, effectType));
}

void PlayCue(const std::string& name) {
  const SoundPlayData cue{StageRaid::GVE_CUE_SHEET, name};
  if (SoundManager::Instance()->NeedCue(cue)) SoundManager::Instance()->Play(cue);
}

// The caller's reference is emptied before the object is destroyed, so a second call does nothing
// and a null test again means that no effect is there.
void Remove(Ref<SceneObject>& effect) {
  if (const auto live = std::exchange(effect, {})) live->DestroyNow();
}
}  // namespace

void StageRaid::SetBoss(const StageAvatars::Avatars& enemies) {
  raidBossPartsActionView.clear();
  for (const auto& enemy : enemies) {
    if (!enemy->isBoss) {
      raidBossPartsActionView.push_back(enemy);
      continue;
    }
    raidBossActionView = enemy;
    raidBossSpineObj = enemy->enemySpineManager->SkeletonAnimator();
  }
}

void StageRaid::RaidBossPartsDead(int questEnemyMstId) {
  const std::string fragment = RaidBossSkin::FragmentOf(questEnemyMstId);
  // One that fell while its figure loaded has been counted by the first check.
  if (fragment.empty() || std::ranges::count(raidBossNowSkinState, fragment)) return;
  raidBossNowSkinState.push_back(fragment);
  RaidBossSkinChange();
}

void StageRaid::RaidBossPartsAllDead() {
  for (const auto& part : raidBossPartsActionView) {
    if (!part) continue;
    if (part->isAlive) StartTask(part->QuestCharacterDieAsync(PartDeathDelay, false, {}, true));
    part->HideStatusUi();
  }
}

// The list is taken by value because the routine suspends. The state is set before the frame's
// wait, so a part that falls meanwhile is added to it and shows in the skin chosen afterwards.
Routine StageRaid::RaidBossFirstSkinCheck(std::vector<StageAvatars::Member> enemyUnitModelItr) {
  std::erase_if(enemyUnitModelItr, [](const auto& enemy) { return enemy.IsBoss(); });
  raidBossNowSkinState = RaidBossSkin::FragmentsOfDead(enemyUnitModelItr);
  co_await NextFrame();
  RaidBossSkinChange();
}

void StageRaid::RaidBossSkinChange() {
  if (!raidBossSpineObj) return;
  const std::string skin = RaidBossSkin::Name(raidBossNowSkinState);
  if (!raidBossNowSkinState.empty()) Log::Debug("----------------------- setSkinName:::{}", skin);
  raidBossSpineObj->SetSkin(skin);
  // As usual in Spine, slots keep the old skin's attachments until they are reset, so this must
  // follow SetSkin.
  raidBossSpineObj->ResetSlots();
}

void StageRaid::SetMode(Mode mode) const {
  // The animator gets the enum's position: Normal is 0, Charging 1 and Blocked 2. Reordering the
  // enum would change what it plays.
  if (raidBossActionView) raidBossActionView->animator->SetInteger("ModeNum", static_cast<int>(mode));
}

void StageRaid::RaidBossSpSkillCharge(int effectType) {
  SetMode(Mode::Charging);
  RaidBossEffChargeCreate(effectType);
}

void StageRaid::RaidBossSpSkillSoon() {
  RaidBossEffSpSoonCtr(true);
  PlayLethalWeaponCountdownSE();
}

void StageRaid::EndCharge(Mode mode) {
  SetMode(mode);
  RaidBossEffChargeDelete();
  RaidBossEffSpSoonCtr(false);
  StopLethalWeaponCountdownSE();
}

Routine StageRaid::RaidBossSpSkillFieldEffectPlay(int effectType) {
  // After a failed load the reference stays empty, so the next move tries again; the cue and the
  // return to Normal happen regardless. The cue follows this call's type even when an earlier
  // effect is reused.
  if (!raidBossEffSpSkillEnd) {
    const auto prefab = co_await LoadEffect("attack", effectType);
    if (prefab) {
      raidBossEffSpSkillEnd = prefab->Instantiate(&GetObject());
      raidBossEffSpSkillEnd->GetTransform().SetLocalStagePosition({0, 0, FieldEffectDepth});
    }
  }
  if (raidBossEffSpSkillEnd) raidBossEffSpSkillEnd->GetComponent<Effect>()->Play();
  PlayCue(fmt::format("se_gve@lethal_weapon_attack_effect_{:04}", effectType));
  SetMode(Mode::Normal);
}

void StageRaid::RaidBossEffChargeCreate(int effectType) {
  RaidBossEffChargeDelete();
  chargeLoad = StartTask(LoadCharge(effectType));
}

Routine StageRaid::LoadCharge(int effectType) {
  const auto prefab = co_await LoadEffect("start", effectType);
  if (!prefab) co_return;
  raidBossEffCharge = prefab->Instantiate(&GetObject());
  // With the default RaidBossPosZ of 8 the effect stands at a depth of 7.9.
  raidBossEffCharge->GetTransform().SetStagePosition({RaidBossAppearEffectPos.Get(), RaidBossPosZ - ChargeInFront});
}

// An effect that arrived after its move would stay for good.
void StageRaid::RaidBossEffChargeDelete() {
  chargeLoad.Stop();
  Remove(raidBossEffCharge);
}

void StageRaid::RaidBossEffSpSoonCtr(bool isAppear) {
  if (!isAppear) return Remove(raidBossEffSpSoon);
  // A second warning would stack another copy. The template raidbossEffSpSoon and the live copy
  // raidBossEffSpSoon differ only in one capital.
  if (raidBossEffSpSoon || !raidBossActionView) return;
  raidBossEffSpSoon = SceneObject::Instantiate(*raidbossEffSpSoon, &GetObject());
  raidBossEffSpSoon->GetTransform().SetStagePosition(raidBossActionView->damagePos->GetTransform().StagePosition());
  raidBossEffSpSoon->SetActive(true);
}

void StageRaid::PlayLethalWeaponCountdownSE() { PlayCue(CountdownCue); }
void StageRaid::StopLethalWeaponCountdownSE() { SoundManager::Instance()->Stop(GVE_CUE_SHEET, CountdownCue); }

}  // namespace Varek::Manager::QuestBattle
