// What a battle's character takes up for an action, and the effects around it.
#include "common/core/ObjectExtension.h"
#include "common/manager/sound/SoundManager.h"
#include "game/manager/asset_bundle/VarekAssetLoader.h"
#include "game/manager/voice/CharacterVoiceManager.h"
#include "game/model/card/CardModel.h"
#include "game/view/character/battle/CharacterActionViewBase.h"
#include "game/view/character/battle/CharacterReports.h"
#include "game/view/common/figure/FigureLayers.h"
#include "game/view/common/stage/EffectDel.h"
#include "game/view/effect/EffectManager.h"

namespace Varek::View::Character {

static constexpr int iconWithoutLaser = 57;  // the skills with this icon keep the ordinary effects

// An unknown job leaves the ids and the cue sheet of the one before in place. characterMstId has
// to be set first, since the job is looked up by it.
void CharacterActionViewBase::TakeVoiceOfJob() {
  const auto job = CharacterMstModelRepository::GetByCharacterMstId(characterMstId);
  if (!job) return;
  characterUniqueId = job->characterUniqueId;
  characterVoiceId = job->characterVoiceId;
  const std::string sheet = CharacterVoiceManager::GetCueSheetName(characterUniqueId, characterVoiceId);
  // The exchange stores the new name and hands back the old one, so a second call for the same
  // voice loads nothing.
  if (std::exchange(voiceCueSheet, sheet) != sheet) SoundManager::Instance()->LoadCueSheet(sheet);
}

// What is kept here steers later calls: the attribute becomes the trigger of a charge in
// AttachToWeapon, and the weapon type decides on a second charge in ChargeWeapon and on the sound
// in PlayHitSe.
void CharacterActionViewBase::TakeUpWeapon(const SpineAvatar::Weapon& card) {
  attributeTypeCheck = card->Attribute();
  rarityCheck = card->Rarity();
  // The old type is compared with the new one. SkillUseSetWeapon runs only when the type changes,
  // SetWeapon each time, so another card of the same type still reaches the avatar.
  if (std::exchange(weaponType, card->WeaponType()) != card->WeaponType()) spineAvatar->SkillUseSetWeapon(card);
  spineAvatar->SetWeapon(card);
}

Model::Skill::SkillMstModel CharacterActionViewBase::TakeUpSkill(const SpineAvatar::Weapon& card, int skillMstId) {
  const auto skill = Model::Skill::SkillMstModelRepository::GetBySkillId(skillMstId);
  attackEffectType = skill->attackEffect;
  // The icon is that of the card's front skill, not of the skill that was looked up. With 57 the
  // stored type becomes 0, and ChargeWeapon then picks the ordinary charge instead of the laser's.
  if (attackEffectType == laserAttack && card->Slots().frontSkillMstModel->primaryIcon == iconWithoutLaser)
    attackEffectType = 0;
  return skill;
}

// Replaces whatever was worn. The running load is stopped before anything else, or a slow earlier
// one could still put its decoration on beside the new one. A body of 0 or less only takes the old
// one off.
void CharacterActionViewBase::WearDecoration(int battleDecorationBody, float size, Ref<SceneObject> parent) {
  decorationLoad.Stop();
  if (decorationEffect) std::exchange(decorationEffect, {})->GetObject().Destroy();
  if (battleDecorationBody > 0)
    decorationLoad = StartTask(LoadDecoration(battleDecorationBody, size, std::move(parent)));
}

Routine CharacterActionViewBase::LoadDecoration(int body, float size, Ref<SceneObject> parent) {
  // The number is padded to three digits in both names: body 7 loads
  // battle_decoration_effect_prefab_007 from battle_decoration_effect_prefab/007.
  const auto prefab =
      co_await VarekAssetLoader::LoadPrefabFromAssetBundle(fmt::format("battle_decoration_effect_prefab/{:03}", body),
                                                           fmt::format("battle_decoration_effect_prefab_{:03}", body));
  if (!prefab) co_return;
  const auto decoration = prefab->Instantiate(parent.Get());
  decoration->GetTransform().SetScale({size, size});
  decoration->GetTransform().SetMirrored(true);
  Sorting::Put(*decoration, Common::LayerOf(GetObject()));
  decorationEffect = decoration->GetComponent<Engine::Effect>();
  // The trigger may have changed during the load. ShowDecorationAs records it even without a
  // decoration, so one that arrives after a death starts with 2.
  Kick(*decoration, decorationTrigger);
}

void CharacterActionViewBase::ShowDecorationAs(bool isDead) {
  const int trigger = isDead ? 2 : 1;
  // Repeated calls with the same state end here, so the effect isn't restarted. The exchange
  // stands before the test of decorationEffect so that the trigger is recorded in either case.
  if (std::exchange(decorationTrigger, trigger) != trigger && decorationEffect) decorationEffect->Trigger(trigger);
}

// An empty template gives an empty reference, which callers have to test. The copy is switched on
// because its template may be switched off.
Ref<SceneObject> CharacterActionViewBase::Copy(const Template& original, SceneObject* parent) {
  if (!original) return {};
  const auto copy = SceneObject::Instantiate(*original, parent);
  copy->SetActive(true);
  return copy;
}

// Only a guild battle that has an effectManager draws from the pool; the rest get a plain copy. An
// empty template ends in Copy and comes back empty.
Ref<SceneObject> CharacterActionViewBase::MakeEffect(const Template& original) const {
  const bool isPooled = original && battleResourceType == BattleResourceType::Colosseum && effectManager;
  return isPooled ? effectManager->CreateFromPoolOrInstantiate(original) : Copy(original);
}

void CharacterActionViewBase::RemoveLater(SceneObject& effect, float seconds) const {
  const auto remover = Common::EffectDelFactory::AddEffectDelComponent(&effect, true, seconds);
  if (battleResourceType == BattleResourceType::Colosseum) remover->SetPooling(effectManager);
}

void CharacterActionViewBase::Kick(SceneObject& effect, int trigger) {
  if (const auto instance = effect.GetComponentInChildren<Engine::Effect>()) instance->Trigger(trigger);
}

// Scale, mirroring and place are all set anew, since the effect may bring other values from its
// template or an earlier use.
void CharacterActionViewBase::PutAtOriginOf(SceneObject& parent, SceneObject& effect, bool isMirrored) {
  effect.SetParent(&parent, false);
  Transform& transform = effect.GetTransform();
  transform.SetScale({1, 1});
  transform.SetMirrored(isMirrored);
  transform.SetLocalStagePosition({});
}

void CharacterActionViewBase::EffectView(const Template& effectPrefab, const Display& display) const {
  if (const auto effect = MakeEffect(effectPrefab)) Present(*effect, display);
}

// The stage takes the effect under its root first, which would undo a placing.
void CharacterActionViewBase::Present(SceneObject& effect, const Display& display) const {
  Tell(&IBattleEventHandler::OnSetEffect, &effect, 0);
  Transform& transform = effect.GetTransform();
  transform.SetScale({display.size, display.size});
  transform.SetMirrored(display.isMirrored);
  transform.SetStagePosition(display.position);
  // Without a parent, a layer of canvases would take it off the stage.
  if (display.layer) Sorting::Put(effect, effect.Parent() ? *display.layer : Sorting::UsualLayer);
  // An unset trigger leaves the effect alone, while a trigger of 0 is still sent.
  if (display.trigger) Kick(effect, *display.trigger);
  RemoveLater(effect, display.lifeTime);
}

void CharacterActionViewBase::ChargeWeapon() const {
  if (isCopySkillMiss) return;
  const float seconds = battleResourceType == BattleResourceType::Colosseum ? 2 : effectLifeTime;
  const auto charge = [=, this](const Template& original, bool isR) {
    const auto effect = MakeEffect(original);
    if (!effect) return;
    // No remover has been added yet at this point, so an effect without an anchor must be
    // destroyed here or it would stay.
    if (!AttachToWeapon(*effect, isR)) return effect->Destroy();
    RemoveLater(*effect, seconds);
  };
  charge(attackEffectType == laserAttack ? GetLaserAttackEffect(0) : GetAttackChargeEffect(0), false);
  // Twin swords get a second charge at the other anchor. It is the ordinary one even when the
  // first is the laser's.
  if (weaponType == WeaponType::TWS) charge(GetAttackChargeEffect(0), true);
}

bool CharacterActionViewBase::AttachToWeapon(SceneObject& effect, bool isR) const {
  const auto& anchor = isR ? chargeEffectPos_R : chargeEffectPos;
  if (!anchor) {
    Log::Debug("{}", WithColor("Effect parent chargeEffectPos is null", "red"));
    return false;
  }
  PutAtOriginOf(*anchor, effect, true);
  Sorting::Put(effect, Layer::FrontSprite);
  if (attackEffectType < laserAttack) Kick(effect, static_cast<int>(attributeTypeCheck));
  return true;
}

// The beam hangs at the target's centre and is aimed back at the shooter's chargeEffectPos. That
// anchor is tested first, before an effect is made that could not be aimed.
void CharacterActionViewBase::ShootBeamAt(const CharacterActionViewBase& target, int strength) const {
  if (!chargeEffectPos) return Log::Debug("{}", WithColor("Effect parent chargeEffectPos is null", "red"));
  const auto beam = MakeEffect(GetLaserAttackEffect(1));
  if (!beam) return;
  PutAtOriginOf(*target.centerPos, *beam, false);
  Sorting::Put(*beam, Layer::FrontSprite);
  beam->GetComponent<Engine::Effect>()->SetTarget(chargeEffectPos);
  Kick(*beam, 1);
  // Two triggers go out in turn, first the fixed 1 and then the strength.
  Kick(*beam, strength);
  RemoveLater(*beam, effectLifeTime);
}

void CharacterActionViewBase::DrawLineTo(const CharacterActionViewBase& target,
                                         Effect::LineRendererPositionSet::LineType type) const {
  // Copy is used directly, so the line doesn't come from the pool, and no removal is arranged
  // here.
  const auto line = Copy(GetLineToTarget());
  if (!line) return;
  PutAtOriginOf(GetObject(), *line, false);
  Sorting::Put(*line, Common::LayerOf(GetObject()));
  const auto ends = line->NeedComponent<Effect::LineRendererPositionSet>();
  // The ends are the anchors themselves, not their positions at this moment.
  ends->setStart = centerPos;
  ends->setEnd = target.centerPos;
  ends->lineType = type;
}

}  // namespace Varek::View::Character
