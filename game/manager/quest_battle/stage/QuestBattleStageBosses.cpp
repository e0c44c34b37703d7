/*
 * Moves cameras, figures and time for a boss's scenes. PlayBossAppear gives the first boss a full
 * entrance through BossAppearZoomUp and lets others grow in by ShowBossSpine;
 * BossChangeOrDieZoomUp frames a change or death, and ConversationEnd starts the death itself.
 * zoomBossGeneralCheck lets one set piece at a time hold the cameras, and a scene refused them
 * still shows its boss or restores the time scale. The noise runs apart from this, with its own
 * flag and run counter.
 */
#include "game/config/LoadedConfig.h"
#include "game/manager/quest_battle/stage/QuestBattleStage.h"
#include "game/util/ViewUtil.h"
#include "game/view/common/battle/status/QuestCharacterStatusUiView.h"

// The set pieces around bosses: entrance, change of mode and death, and the noise of the gimmick that forbids arts.
namespace Varek::Manager::QuestBattle {

using namespace Stage;

namespace {

constexpr int bossEnters = 1;
constexpr float pushInTime = 0.5f, growthDelay = pushInTime + 0.5f, entranceHoldTime = 1.5f;
constexpr float quickGrowthTime = 0.1f, howlDelay = 0.1f;
constexpr float PLAY_NOISE_WAIT_TIME = 0.2f;

// Outside a Quest the picture goes to a fixed x of 4.5 at the cameras' rest height; restY matters
// in that case alone.
StageCamera::CloseUp EntranceOf(const StageAvatars::Avatar& boss, QuestType questType, float restY) {
  if (questType != QuestType::Quest) return {.focus = {4.5f, restY}, .degrees = 3, .seconds = pushInTime};
  return {.focus = MiddleOf(boss), .degrees = Util::ViewUtil::IsIphoneX() ? 10.0f : 4.0f, .seconds = pushInTime};
}

StageAvatars::Avatar OwnerOf(const StageAvatars& avatars, const Ref<View::Common::QuestCharacterStatusUiView>& panel) {
  return avatars.First([&](auto& avatar) { return avatar.statusGroupManagerQuest == panel; });
}

}  // namespace

// Reads the member models, not the avatars, so it works before a boss has an avatar.
void QuestBattlePlayManager::PlayBossPop() {
  for (const auto& enemy : Members::FindBySideIsAlive(SideType::Rhs))
    if (enemy.IsBoss()) scenery->ShowEffect(*scenery->questBattleResourceData->questBossPop, {});
}

void QuestBattlePlayManager::PlayBossAppear(int statusCheck) {
  bool hasEntrance = statusCheck == bossEnters;  // the first one; the others just come with it
  const float delay = hasEntrance ? growthDelay : 0;
  for (const auto& enemy : Members::FindBySide(SideType::Rhs)) {
    if (!enemy.IsBoss() || (enemy.IsDead() && !HasAvatar(enemy->userId))) continue;  // others may have felled it
    // A boss skipped above does not use up the entrance. Of two bosses shown with statusCheck 1,
    // the first gets the close-up, and the second grows within 0.1 seconds after a wait of 1
    // second.
    if (std::exchange(hasEntrance, false)) {
      PlaySe(&IQuestBattleSoundConfig::SeQuestBossWave);
      StartTask(BossAppearZoomUp(enemy->userId));
    } else {
      ShowBossSpine(enemy->userId, quickGrowthTime, delay, delay, {});
    }
  }
}

Routine QuestBattlePlayManager::BossAppearZoomUp(int targetID) {
  const Avatar boss = avatars->ByUserId(targetID);
  if (!boss || zoomBossGeneralCheck) {
    // It has lost its entrance, but must not fight unseen.
    while (!avatars->ByUserId(targetID) && Members::FindByUserId(targetID)) co_await NextFrame();
    // If the member has gone in the meantime, ShowBossSpine finds no avatar and just logs a
    // warning.
    co_return ShowBossSpine(targetID, quickGrowthTime, 0, 0, {});
  }
  zoomBossGeneralCheck = true;
  cameraGroup->MoveIn(EntranceOf(boss, questType, cameraGroup->RestPosition().y));
  co_await Seconds(pushInTime);
  const bool isAtOnce = QuestBattleDataManager::Instance().WaveGimmickType() == QuestBattleWaveGimmickType::NoUseArt;
  const float growthTime = isAtOnce ? 0 : 1;
  // The boss may have left the stage during the pause, so the reference is tested again.
  if (boss) boss->AppearWithEffect(scenery->sceneEffectRoot);
  // Counted from the start of the entrance, the panel begins to grow at 1 second and the figure at
  // 1.5. The figure is done at 2.5, or at 1.5 under NoUseArt, and the cameras then hold for
  // another 1.5 seconds.
  ShowBossSpine(targetID, growthTime, growthDelay, pushInTime, {});
  co_await Seconds(growthDelay + growthTime);
  ZoomEnd(entranceHoldTime, [this] { zoomBossGeneralCheck = false; });
}

// The callback goes with the figure's growth, the howl with the panel's. The howl tests the boss
// again, as it may be gone or inactive by then.
void QuestBattlePlayManager::ShowBossSpine(int targetID, float animTime, float spineDelayTime, float statusDelayTime,
                                           Callback<> callback) {
  const Avatar boss = avatars->ByUserId(targetID);
  if (!boss) return Log::Warning("<color=red>Error:Boss Enemy Not Found.</color>");
  boss->DoSpineUnitScale(animTime, spineDelayTime, std::move(callback));
  boss->DoStatusUiScale(animTime, statusDelayTime, [boss] {
    if (boss && boss->GetObject().IsActive()) boss->StartTask(boss->HowlingBossMotion(howlDelay));
  });
}

// True implies that MyCharacter() exists, and callers rely on that when they read its position
// unchecked.
bool QuestBattlePlayManager::IsBossDestroyedAtMyCharacter() const {
  const auto own = Members::FindOwn();
  return own && avatars->MyCharacter() &&
         LoadedConfig::IsBossDestroyEffectPosMyCharacterQuestStageMstId(StageMstId(), own->characterMstId,
                                                                        own->memberRank);
}

void QuestBattlePlayManager::BossChangeOrDieZoomUp(int userId, float inTime, float backTime) {
  const Avatar boss = avatars->ByUserId(userId);
  if (!boss || zoomBossGeneralCheck) {
    // The slow motion of a boss's death counts on the zoom to end it.
    Tween::Delay(inTime).SetUnscaled().SetTarget(this).OnComplete([] { Time::SetScale(1); });
    return;
  }
  zoomBossGeneralCheck = true;
  // In the ordinary case the picture aims halfway between the boss's position and its centre:
  // heights of -2 and 2 give 0.
  const Vector2 focus = IsBossDestroyedAtMyCharacter() ? avatars->MyCharacter()->Position()
                                                       : (boss->Position() + PlaceOf(boss->centerPos)) / 2;
  StageCamera::CloseUp closeUp{.focus = focus, .degrees = 8, .seconds = inTime, .isUnscaled = true};
  // A raid overrides both times the caller gave: 4 seconds in, then a hold of 0.5.
  if (isRaidbossBattleNow) {
    closeUp = {.focus = {focus.x, cameraGroup->RestPosition().y}, .degrees = 6.5f, .seconds = 4, .isUnscaled = true};
    backTime = 0.5f;
  }
  // backTime is the hold before the return; the return itself takes the 0.2 seconds set in
  // ZoomEnd. Slow motion ends there too, once the close-up has arrived.
  cameraGroup->MoveIn(closeUp, [this, backTime] { ZoomEnd(backTime, [this] { zoomBossGeneralCheck = false; }); });
}

void QuestBattlePlayManager::ZoomEnd(float delay, Callback<> callback) {
  Time::SetScale(1);
  cameraGroup->Return(delay, 0.2f, std::move(callback));
}

void QuestBattlePlayManager::QuestBossModeChangeEffect(Ref<QuestCharacterStatusUiView> characterStatus, int modeType,
                                                       float waitTime) {
  const Avatar boss = OwnerOf(*avatars, characterStatus);
  if (!boss) return;
  boss->SpineEventKeyHowlingAction(waitTime);
  // The effect is attached to the boss, so its place is an offset from the boss. Its trigger is
  // modeType + 1, while QuestBossAuraEffect uses modeType as it is.
  scenery->ShowEffect(*scenery->questBattleResourceData->questBossModeChangeEffectOmen,
                      {.place = PlaceOf(boss->centerPos) - boss->Position(), .trigger = modeType + 1, .lifeTime = 2},
                      &boss->GetObject());
}

void QuestBattlePlayManager::QuestBossAuraEffect(Ref<QuestCharacterStatusUiView> characterStatus, int modeType) {
  const Avatar boss = OwnerOf(*avatars, characterStatus);
  if (!boss) return;
  // Earlier auras go first, or each change of mode would add one to those before it.
  for (SceneObject* aura : boss->auraContainer->Children()) aura->Destroy();
  scenery->ShowEffect(*scenery->questBattleResourceData->questBossModeChangeEffect,
                      {.isMirrored = true, .trigger = modeType}, boss->auraContainer.Get());
}

void QuestBattlePlayManager::ConversationEnd(int userId, bool isLastWave, int artWaveMstId, int artMstId) {
  const Avatar boss = avatars->First([&](auto& avatar) { return avatar.isBoss && avatar.UserId == userId; });
  if (!boss) return;
  View::Character::QuestCharacterActionView::BossDeath death{.questStageMstId = StageMstId(),
                                                             .sceneEffectRoot = scenery->sceneEffectRoot,
                                                             .isLastWave = isLastWave,
                                                             .isScaleAnimeEnabled = questType != QuestType::Pelq,
                                                             .questType = questType,
                                                             .artQuestWaveMstId = artWaveMstId,
                                                             .artMstId = artMstId};
  // Here the death shows at the player's character, given as an offset from the boss. The rate
  // undoes the boss's scale: a unitScale of 2 gives 0.5, while zero or less gives 1 and avoids a
  // division by zero.
  if (IsBossDestroyedAtMyCharacter()) {
    death.additionalPosition = avatars->MyCharacter()->Position() - boss->Position();
    death.effectScaleRate = boss->unitScale > 0 ? 1 / boss->unitScale : 1;
    death.isScaleAnimeEnabled = false;
  }
  StartTask(boss->NormalBossDeathStart(death));
}

// Inactive bosses count here, unlike in LiveBossCount, which asks for an active enemy.
bool QuestBattlePlayManager::IsBossInCharacterActionList() const {
  return !!avatars->First([](auto& avatar) { return avatar.isBoss; });
}

int QuestBattlePlayManager::LiveBossCount() const {
  const auto isThere = [](auto& avatar) { return avatar.isEnemy && avatar.isBoss && avatar.GetObject().IsActive(); };
  return static_cast<int>(avatars->All(isThere).size());
}

Routine QuestBattlePlayManager::PlayGrayScaleNoise(Callback<> skillNameView,
                                                   ChainChange changeImageChainOnSummonButtonView) {
  if (std::exchange(isPlayingGrayScaleNoise, true)) co_return;
  const int run = ++noiseRun;
  if (skillNameView) skillNameView();
  co_await Seconds(PLAY_NOISE_WAIT_TIME);
  // The flag alone would miss a stop and a new start within the 0.2-second wait: it is up again,
  // but run 1 no longer equals noiseRun 2, so the old run leaves the noise to the new one.
  if (!isPlayingGrayScaleNoise || run != noiseRun) co_return;
  cameraGroup->blockNoise->PlayGrayscaleNoise();
  changeImageChainOnSummonButtonView(true, false);
}

// The exchange lets just the first stop after a start through, so repeated stops do not change the
// button again.
void QuestBattlePlayManager::StopGrayScaleNoise(bool isStageClear, ChainChange changeImageChainOnSummonButtonView) {
  if (!std::exchange(isPlayingGrayScaleNoise, false)) return;
  cameraGroup->blockNoise->StopGrayscaleNoise();
  changeImageChainOnSummonButtonView(false, isStageClear);
}

}  // namespace Varek::Manager::QuestBattle
