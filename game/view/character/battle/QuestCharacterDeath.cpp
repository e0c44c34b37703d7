// How a quest's character falls and rises, and how a boss is defeated.
#include "common/core/ObjectExtension.h"
#include "engine/stage/HitBox.h"
#include "game/config/LoadedConfig.h"
#include "game/config/common/ICharacterSoundConfig.h"
#include "game/manager/se/SeManager.h"
#include "game/manager/voice/CharacterVoiceManager.h"
#include "game/net/config/QuestSections.h"
#include "game/view/character/battle/QuestCharacterActionView.h"
#include "game/view/character/battle/QuestCharacterReports.h"
#include "game/view/common/battle/status/QuestCharacterStatusUiView.h"
#include "game/view/common/figure/FigureLayers.h"
#include "game/view/common/stage/EffectDel.h"

namespace Varek::View::Character {

using Common::EffectDelFactory;

namespace {

constexpr float deathDelay = 1, leaveDelay = 0.2f;
constexpr float bossFreezeTime = 1, bossFadeDelay = 2, bossFadeTime = 3, bossShrinkTime = 0.5f;
// These follow the lengths in PelqEnemyDeadAnimationStart: 0.8 + 0.4 = 1.2 for a minion and 2.2 +
// 2.0 = 4.2 for a boss without the flash. Change them together, or the view is switched off before
// it has faded.
constexpr float PELQ_MINION_DEAD_TIME = 1.2f, PELQ_BOSS_DEAD_TIME = 6.5f, PELQ_BOSS_S_DEAD_TIME = 4.2f;
constexpr float whiteFlashDelay = 2, whiteFlashTime = 2.5f;
constexpr float chestSize = 1, bossChestSize = 1.5f;

// The white ending needs our own member and the last wave; without either the answer is false and
// the configuration is not asked.
bool EndsInWhite(const QuestCharacterActionView::BossDeath& death) {
  const auto own = QuestBattleMemberModelRepository::FindOwn();
  return own && death.isLastWave &&
         LoadedConfig::IsWhiteFadeoutQuestStageMstId(death.questStageMstId, own->characterMstId, own->memberRank,
                                                     death.artQuestWaveMstId, death.artMstId);
}

}  // namespace

void QuestCharacterActionView::DeadCheck(bool status) {
  // A second death changes nothing but the decoration, while a revival is always applied in full,
  // even to one who is already up.
  if (!status || isAlive) {
    isAlive = !status;
    animator->SetBool("Dead", status);
    if (isOwn) {
      if (status)
        spineAvatar->EyeDamage();
      else
        spineAvatar->EyeOpen();
    }
    // TakeEnemyFigure destroyed this object for enemies, so an enemy that dies here while still
    // marked alive is logged as an error.
    if (waiting) {
      waiting->SetActive(status);
    } else if (status) {
      Log::Error("Error:Enemy [isAlive==true]");
    }
  }
  ShowDecorationAs(status);
}

void QuestCharacterActionView::QuestCharacterDie(bool isTutorial, Ref<SceneObject> sceneEffectRoot, bool isLastWave) {
  if (isOwn && waiting->IsActive()) animator->SetBool("Dead", true);  // a figure that was dressed meanwhile stands up
  // An inactive view starts no death task, but its markers, effect and sound are still ended
  // below.
  if (GetObject().IsActive())
    StartTask(QuestCharacterDieAsync(deathDelay, isTutorial, std::move(sceneEffectRoot), isLastWave));
  TargetMarkerHide(true);
  if (battleEffect) Kick(*battleEffect, 2);
  // The model is cleared as it is handed over, so a repeated call does not stop the same sound
  // twice.
  if (battleEffectMstModel) SeManager::StopBattleEffectSe(std::exchange(battleEffectMstModel, {}));
}

Routine QuestCharacterActionView::QuestCharacterDieAsync(float delay, bool isTutorial, Ref<SceneObject> sceneEffectRoot,
                                                         bool isLastWave) {
  const Ref self(this);
  // A death during the entrance waits until that is over. The view may vanish meanwhile, which
  // also ends the wait.
  if (isAppearing) co_await Until([&] { return !self || !isAppearing; });
  // Clearing the flag in the same step as testing it lets only one of several death calls go on.
  if (!self || !std::exchange(isAlive, false)) co_return;
  if (!isOwn) {
    // The box is switched off before the delay, so the dying enemy's figure stops taking touches
    // at once.
    if (const auto box = characterPos->GetComponent<HitBox>()) box->SetEnabled(false);
    if (questType == QuestType::Pelq) {
      animator->SetSpeed(1);
      animator->SetBool("Dead", true);
    }
  }
  co_await Seconds(delay);
  if (!self || isAlive) co_return;  // one who has been revived meanwhile stays up
  if (isOwn) {
    FallAsPlayer();
  } else if (!isBoss) {
    // The panel of raid boss parts stays visible when one part falls; other minions lose theirs
    // here.
    if (!statusGroupManagerQuest || !statusGroupManagerQuest->IsRaidBossParts) HideStatusUi();
    if (GetObject().IsActive()) StartTask(FallAsOpponent(sceneEffectRoot));
  } else if (isTutorial) {
    SeManager::QuestBossDieSE("se_quest");
    StartCoroutineFromController(BossDeathStart({.sceneEffectRoot = sceneEffectRoot, .isLastWave = isLastWave}, true));
  }
}

// The parts are set one by one because isAlive is already false, and DeadCheck would pass over
// them.
void QuestCharacterActionView::FallAsPlayer() {
  Log::Debug("{}", WithColor("CharacterDie", "magenta"));
  animator->SetBool("Dead", true);
  tamasiEffect->SetActive(true);
  waiting->SetActive(true);
  // The voice is left out when the animator already stands in Dead.
  if (isMyCharacter && !animator->CurrentState().IsName("Dead"))
    CharacterVoiceManager::PlayDead(characterUniqueId, characterMstId, characterVoiceId);
  ShowDecorationAs(true);
  // A fall in the middle of an action leaves out the step back.
  if (isAnimate) ComeBackOrientPosition();
}

Routine QuestCharacterActionView::FallAsOpponent(Ref<SceneObject> sceneEffectRoot) {
  Log::Debug("{}", WithColor("CharacterDie", "magenta"));
  animator->SetTrigger("Damage");
  // QuestCharacterDieAsync has already cleared isAlive, so this call skips the main block of
  // DeadCheck, with its error message, and only updates the decoration.
  DeadCheck(true);
  if (questType == QuestType::Pelq) {
    PlaySound(SoundConfig()->SeEnemyDeath());
    StartTask(PelqEnemyDeadAnimationStart());
  } else if (destroyEffectNum == usualEffectType || !destroyEffectPrefab) {
    PlaySound(SoundConfig()->SeEnemyDeath());
    // With a rig the effect sits unitScale above the view's position, so at 1.5 it is 1.5 higher.
    // Without one the authored effect position is used.
    const Vector3 middle =
        skeletonAnim->GetRig() ? Position() + Vector3{0, unitScale} : effectPos->GetTransform().StagePosition();
    EffectView(GetEnemyDeath(0), {.position = middle, .size = unitScale});
    // The tutorial has no member model, and QuestEnemyMstId reads through it.
    if (ownMemberModel) Tell(&IQuestBattlePlayEventHandler::OnSendRaidbossPartsDead, QuestEnemyMstId());
  } else {
    EffectDelFactory::AddEffectDelComponent(MakeDestroyEffect(sceneEffectRoot, 1), true, deathEffectLifeTime);
  }
  co_await Seconds(questType == QuestType::Pelq ? PELQ_MINION_DEAD_TIME : leaveDelay);
  Leave(chestSize);
}

// Callers must have checked destroyEffectPrefab. The scales multiply, so unitScale 1.5 with a
// scale of 2 gives 3. The effect starts at the view's position, and ShowBossDestroyEffect moves it
// afterwards.
Ref<SceneObject> QuestCharacterActionView::MakeDestroyEffect(const Ref<SceneObject>& sceneEffectRoot, float scale) {
  PlaySound(SoundConfig()->SeBossDestroy(destroyEffectNum));
  const auto effect = destroyEffectPrefab->Instantiate(sceneEffectRoot.Get());
  effect->GetTransform().SetScale(Vector2{unitScale, unitScale} * scale);
  effect->GetTransform().SetStagePosition(Position());
  Sorting::Put(*effect, Common::LayerOf(GetObject()));
  return effect;
}

// An empty size means leaving without announcing a reward, even if one is held. The announcement
// comes before the switch-off, so its receivers get the figure while the view is still active.
void QuestCharacterActionView::Leave(std::optional<float> rewardViewSize) {
  if (checkRewardValue > 0 && rewardViewSize)
    Tell(&IQuestBattlePlayEventHandler::OnGetRewardItem, spineCharacter, checkRewardValue, *rewardViewSize);
  GetObject().SetActive(false);
}

// It runs on the stage or on the screen, and so may outlive the view.
Routine QuestCharacterActionView::BossDeathStart(BossDeath death, bool isTutorial) {
  const Ref self(this);
  const bool dissolves = death.questType == QuestType::Pelq;
  if (death.isScaleAnimeEnabled) animator->SetSpeed(0);
  if (enemySpineManager) enemySpineManager->OptionParts()->SetActive(false);
  // This has to follow the freeze above: a dissolving boss needs its animator running to play
  // Dead.
  if (dissolves) {
    animator->SetSpeed(1);
    animator->SetBool("Dead", true);
  }
  co_await Seconds(bossFreezeTime);
  if (!self) co_return;

  // The fade also waits 2 seconds of its own. After the 1 second freeze, an ordinary boss thus
  // leaves at 1 + 2 + 3 = 6 seconds in the last wave, and at 3 seconds in an earlier one.
  float duration = death.isLastWave ? bossFadeTime : 0;
  for (auto* aura : auraContainer->Children()) aura->Destroy();
  if (isSubstance && !isTutorial) RaidBossDeathAnimation();
  if (isTutorial) {
    ShowBossDieEffectOfTutorial(death);
  } else if (dissolves) {
    const bool flashes = destroyEffectNum > usualEffectType;
    if (flashes) co_await Seconds(whiteFlashDelay);
    // The view is checked again after this wait, since it can disappear during any pause.
    if (!self) co_return;
    PlaySound(SoundConfig()->SePelqBossDestroy(destroyEffectNum));
    StartTask(flashes ? PelqBossDeadWhiteFlash() : PelqEnemyDeadAnimationStart());
    // The shadow's fade is stretched to outlast the dissolving, because its end is what makes the
    // view leave. With the flash, 2 + 6.5 = 8.5 seconds cover the 2.5 + 2.2 + 2.0 = 6.7 of the
    // animation.
    duration = flashes ? PELQ_BOSS_DEAD_TIME : PELQ_BOSS_S_DEAD_TIME;
  } else if (destroyEffectPrefab) {
    ShowBossDestroyEffect(death);
  }
  if (death.isScaleAnimeEnabled) Shrink();

  Tween fade = FadeShadow(duration);
  // For a white ending this branch neither hides the panel nor calls Leave; it raises a flag that
  // others read through IsFadeoutBossDeath.
  if (!isTutorial && EndsInWhite(death)) {
    co_await Seconds(LoadedConfig::Get<WhiteFadeoutQuestStageConfig>().fadeoutStartWait);
    if (self) isFadeoutBossDeath = true;
  } else {
    fade.OnComplete(Guarded(this, [this] { Leave(bossChestSize); }));
    HideStatusUi();
  }
}

void QuestCharacterActionView::ShowBossDieEffectOfTutorial(const BossDeath& death) {
  const auto effect = Copy(GetQuestBossDieEffect(0), death.sceneEffectRoot.Get());
  if (!effect) return;
  effect->GetTransform().SetScale(Vector2{unitScale, unitScale} * death.effectScaleRate);
  // The enemy marker's object serves as the anchor; SetUpOpponent hides only the other marker of
  // an opponent.
  effect->GetTransform().SetStagePosition(enemyTargetAnimt->GetObject().GetTransform().StagePosition());
  Sorting::Put(*effect, Common::LayerOf(GetObject()));
  EffectDelFactory::AddEffectDelComponent(effect, true, deathEffectLifeTime);
}

void QuestCharacterActionView::ShowBossDestroyEffect(const BossDeath& death) {
  const auto effect = MakeDestroyEffect(death.sceneEffectRoot, death.effectScaleRate);
  // The usual effect plays at centerPos, which EnemyPreInit must have supplied, and special ones
  // play where the boss stands. The additional position is added to either.
  const Vector3 place = destroyEffectNum > usualEffectType ? Position() : centerPos->GetTransform().StagePosition();
  effect->GetTransform().SetStagePosition(place + death.additionalPosition);
  // Where the battle goes on in another stage, the effect covers the way there.
  if (LoadedConfig::GetContinueQuestNextStageMstId(death.questStageMstId) < 1)
    EffectDelFactory::AddEffectDelComponent(effect, true, deathEffectLifeTime);
}

void QuestCharacterActionView::RaidBossDeathAnimation() {
  Tell(&IQuestBattlePlayEventHandler::OnSendRaidbossPartsAllDead);
  connectedLine->GetObject().SetActive(false);
  connectedSelectedMark->SetActive(false);
  Shrink();
  // The shared body leaves 2 + 3 = 5 seconds after this call and announces no reward from here.
  FadeShadow(bossFadeTime).OnComplete(Guarded(this, [this] { Leave(std::nullopt); }));
  HideStatusUi();
}

void QuestCharacterActionView::Shrink() {
  // The figure keeps its size for 2 seconds and is gone half a second later.
  Tween::Scale(spineCharacter, 0, bossShrinkTime).SetEase(Ease::OutSine).SetDelay(bossFadeDelay);
}

// The tween is returned so that callers can hang the departure on its end. A duration of 0 still
// waits out the 2 second delay.
Tween QuestCharacterActionView::FadeShadow(float duration) {
  return Tween::Fade(spineCharacterShadow, 0, duration).SetEase(Ease::OutSine).SetDelay(bossFadeDelay);
}

// It turns white grain by grain, and then fades.
Routine QuestCharacterActionView::PelqEnemyDeadAnimationStart() {
  const double whitening = isBoss ? 2.2 : 0.8, fading = isBoss ? 2.0 : 0.4;
  if (isBoss) Tween::Shake(spineCharacter, 0.1f, 10, 20);
  // The material is held by value in the tween's callback, which therefore does not reach through
  // the view on each step.
  const MaterialPtr material = enemySpineManager->Material();
  co_await Tween::Value(0.0f, 1.0f, whitening, [material](float share) {
    material->SetFloat("_ColorThresholdFirst", share);
  }).SetEase(Ease::Linear);
  // This fade is not awaited, so the routine ends as the fade begins, and callers have to allow
  // for its length themselves.
  Tween::Fade(skeletonAnim, 0, fading).SetEase(Ease::Linear);
  // A boss's shadow is left alone here because BossDeathStart already fades it.
  if (!isBoss) Tween::Fade(spineCharacterShadow, 0, fading).SetEase(Ease::Linear);
}

Routine QuestCharacterActionView::PelqBossDeadWhiteFlash() {
  Tell(&IQuestBattlePlayEventHandler::OnSendPelqBossDeadWhiteFlash);
  // The flash gets 2.5 seconds to itself before the figure starts to whiten.
  co_await Seconds(whiteFlashTime);
  co_await PelqEnemyDeadAnimationStart();
}

}  // namespace Varek::View::Character
