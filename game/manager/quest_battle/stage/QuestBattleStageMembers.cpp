/*
 * Directs the members of both sides on the stage by finding their figures through avatars and
 * combining them with scenery, raid and the member repository. A new wave starts in OnWaveChange,
 * which clears the old enemies and loads the new ones; then either the background slides and the
 * party dashes, or the enemies appear at once. After a slide it is AnnounceEnemies, at the end of
 * the dash, that tells them to appear. Deaths, revivals, victory and chat are short orders that
 * look up a figure and pass the work on to it.
 */
#include "common/core/ObjectExtension.h"
#include "game/config/LoadedConfig.h"
#include "game/config/quest_battle/IQuestBattleConfig.h"
#include "game/event_handler/common/CurrentScreen.h"
#include "game/manager/quest_battle/stage/QuestBattleStage.h"
#include "game/model/quest_battle/QuestBattleModel.h"
#include "game/view/common/battle/status/QuestCharacterStatusUiView.h"
#include "game/view/common_canvas/mask/EventMaskCanvas.h"
#include "game/view/quest_battle/QuestBattleDirectionContainerView.h"

// The coming and going of both sides: waves, reinforcements, deaths, and the party's end.
namespace Varek::Manager::QuestBattle {

using namespace Stage;

namespace {

constexpr float waveMoveDelay = 0.1f, restAfterDash = 0.5f, revivalPanelDelay = 0.1f;
constexpr int bossIsThereAlready = 2;  // for PlayBossAppear

// Holds the sound back while the mask canvas is still loading, so that it does not play too early.
Routine PlayEnemyAppearSE() {
  while (EventMaskCanvas::Instance()->IsLoading()) co_await NextFrame();
  PlaySe(&IQuestBattleSoundConfig::SeEnemyAppear);
}

}  // namespace

bool QuestBattlePlayManager::IsFinishAvatarInit() const { return avatars->IsFinishAvatarInit(); }

bool QuestBattlePlayManager::HasAvatar(int userId) const { return !!avatars->ByUserId(userId); }

Routine QuestBattlePlayManager::ShowJoinRoomMember(int userId) { return avatars->ShowJoinRoomMember(userId); }

Routine QuestBattlePlayManager::ShowRetreat(int userId) { return avatars->ShowRetreat(userId); }

// The callback means that the new figures are loaded, not that the party has arrived:
// RhsMemberInit starts the background move as a task of its own and does not wait for it. A wave
// without enemies calls back as well.
Routine QuestBattlePlayManager::OnWaveChange(Callback<> callback, bool isWaveMove) {
  avatars->ClearEnemyObject();
  co_await RhsMemberInit(isWaveMove, 0);
  if (callback) callback();
}

Routine QuestBattlePlayManager::RhsMemberInit(bool isWaveMove, float startSize) {
  Log::Debug("{}", WithColor("RhsMemberInit start", "yellow"));
  // More than a test: CountEnemies also stores the number by which AddEnemy picks the formation,
  // so it has to run before an enemy is created.
  if (!avatars->CountEnemies()) co_return;
  co_await avatars->RhsNormalEnemyInit(startSize, Members::FindBySideIsAlive(SideType::Rhs),
                                       QuestBattleDataManager::Instance().QuestBattleEnemyReward);
  if (questType == QuestType::Gve) {
    // SetBoss takes its avatars from the list, so the enemies must have been loaded by the step
    // above.
    raid->SetBoss(avatars->OfSide(false));
    raid->StartTask(raid->RaidBossFirstSkinCheck(Members::FindBySide(SideType::Rhs)));
  }
  if (isWaveMove) {
    const float duration = DefaultContainer::Resolve<Config::QuestBattle::IQuestBattleConfig>()->WaveChangeDuration();
    StartTask(MoveBackground(duration, waveMoveDelay));
  } else {
    avatars->NormalEnemyAppear();
  }
  Log::Debug("{}", WithColor("RhsMemberInit end", "yellow"));
}

Routine QuestBattlePlayManager::MoveBackground(float duration, float delay) {
  co_await Seconds(delay);
  co_await scenery->Slide(StageMst(), duration);
  // CharacterDash adds restAfterDash itself, so it is taken off here. With a duration of 2 the
  // party runs for 1.5 seconds and stands for 0.5, which makes 2 again. The duration should
  // therefore not be below 0.5.
  co_await CharacterDash(duration - restAfterDash);
}

Routine QuestBattlePlayManager::CharacterDash(float delay) {
  for (const Avatar& avatar : avatars->OfSide(true)) avatar->DashStart();
  co_await Seconds(delay);
  // The side is asked for anew, so the dash ends for those who are in the list after the wait.
  for (const Avatar& avatar : avatars->OfSide(true)) avatar->DashEnd();
  co_await Seconds(restAfterDash);
  AnnounceEnemies();
}

void QuestBattlePlayManager::AnnounceEnemies() {
  const auto battle = Model::QuestBattle::QuestBattleModelRepository::FindCurrent();
  if (battle.HasBoss() != QuestBattleWaveType::Boss) StartTask(PlayEnemyAppearSE());
  // Passes over bosses. PlayBossAppear is called below in each wave before the last, so in waves 1
  // and 2 of 3 but not in wave 3.
  avatars->NormalEnemyAppear();
  // Only in the last wave a boss has an entrance of its own.
  if (battle.CurrentWaveNum() < View::QuestBattle::ShownTotalWaveNum()) PlayBossAppear(bossIsThereAlready);
}

// Unlike RhsMemberInit this does not count anew, so the enemies given are placed in the formation
// that CountEnemies chose last.
Routine QuestBattlePlayManager::RhsNormalEnemyInit(float startSize, std::vector<QuestBattleMemberModel> enemies,
                                                   StageAvatars::Rewards rewards, Callback<> callback) {
  co_await avatars->RhsNormalEnemyInit(startSize, std::move(enemies), std::move(rewards));
  if (callback) callback();
}

void QuestBattlePlayManager::ReinforcedEnemyAppear(int userId) {
  if (const Avatar avatar = avatars->ByUserId(userId)) avatar->AppearReinforce(scenery->sceneEffectRoot);
}

// Goes by presence in the avatar list and not by isAlive: a fallen enemy still holds its rank
// until it is taken out of the list.
bool QuestBattlePlayManager::IsAliveInMemberRank(int memberRank) const {
  return !!avatars->First([&](auto& avatar) { return avatar.isEnemy && avatar.standPositionNumber == memberRank; });
}

// Inactive enemies and a boss that is fading out stay in the list but do not count. Of three
// listed enemies, one inactive and one such boss leave a count of 1.
int QuestBattlePlayManager::LiveEnemyCount() const {
  const auto isThere = [](auto& one) { return one.isEnemy && one.GetObject().IsActive() && !one.IsFadeoutBossDeath(); };
  return static_cast<int>(avatars->All(isThere).size());
}

void QuestBattlePlayManager::DestroyCharacterByUserId(int userId, Callback<> callback) {
  const Avatar avatar = avatars->ByUserId(userId);
  // Without an avatar there is nothing to wait for, and the callback is not called either.
  if (!avatar) return;
  // Read before the death call below, so that nothing that call changes can alter the answer.
  const bool isLivingBoss = avatar->isBoss && avatar->isAlive;  // one that has fallen goes after its talk
  if (avatar->GetObject().IsActive()) avatar->QuestCharacterDie(false, scenery->sceneEffectRoot, true);
  if (isLivingBoss) ConversationEnd(userId, false, 0, 0);
  // The avatar stays in the list until its object turns inactive; the task then removes it and
  // calls back.
  StartTask(avatars->WaitAndDestroyCharacterAsync(avatar, std::move(callback)));
}

void QuestBattlePlayManager::QuestCharacterDie(bool isOwn, int userId, bool isLastWave) {
  // The side is compared as well as the id, whereas ByUserId takes the first match on either side.
  const Avatar avatar = avatars->First([&](auto& one) { return one.isOwn == isOwn && one.UserId == userId; });
  if (avatar) avatar->QuestCharacterDie(false, scenery->sceneEffectRoot, isLastWave);
}

void QuestBattlePlayManager::QuestCharacterLive(bool isOwn, int userId) {
  const Avatar avatar = avatars->First([&](auto& one) { return one.isOwn == isOwn && one.UserId == userId; });
  if (!avatar) return;
  // Set first, so that DeadCheck runs on a member already marked as alive.
  avatar->isAlive = true;
  avatar->tamasiEffect->SetActive(false);
  avatar->waiting->SetActive(false);
  avatar->DeadCheck(false);
}

void QuestBattlePlayManager::CharacterAllRevival() {
  for (const Avatar& avatar : avatars->OfSide(true)) {
    if (const auto& panel = avatar->statusGroupManagerQuest) StartTask(panel->ReInitWithDelay(revivalPanelDelay));
    avatar->DeadCheck(false);
    if (avatar->isMyCharacter) avatar->PlayRecoveryVoice();
  }
}

// The party does not celebrate when another stage follows, which an id above 0 tells, or when the
// stage ends in a white fade-out. Otherwise each member puts its weapon away and begins the
// winning motion from the callback. That lambda copies the handle, so it does not depend on the
// loop variable.
void QuestBattlePlayManager::ClearStageWinningMotion(Config::Battle::StoryDisplayType storyDisplayType,
                                                     int artWaveMstId, int artMstId) {
  const auto own = Members::FindOwn();
  if (LoadedConfig::GetContinueQuestNextStageMstId(StageMstId()) > 0) return;
  if (LoadedConfig::IsWhiteFadeoutQuestStageMstId(StageMstId(), own->characterMstId, own->memberRank, artWaveMstId,
                                                  artMstId))
    return;
  for (const Avatar& avatar : avatars->OfSide(true))
    avatar->DisappearWeapon([=] { avatar->WinningMotion(avatar->isMyCharacter, storyDisplayType); });
}

// Takes back what ClearStageWinningMotion did. A trigger that the animator has not used yet stays
// set, so it is cleared before the idle motion begins.
void QuestBattlePlayManager::SetIdleAnimation() {
  for (const Avatar& avatar : avatars->OfSide(true)) {
    avatar->AppearWeapon();
    avatar->animator->ResetTrigger("Win");  // the fallen would win when they are revived
    avatar->SetIdleAnimation();
  }
}

void QuestBattlePlayManager::ViewCharacterCoolTimeGauge(float coolTime) {
  if (const Avatar own = avatars->MyCharacter()) own->coolTimer->SetTimeGauge(coolTime);
}

void QuestBattlePlayManager::ViewChatTextInStage(int userId, const std::string& text,
                                                 const Model::Chat::ChatStampMstModel& stampModel, int type) {
  const Avatar avatar = avatars->ByUserId(userId);
  // The text is shown at the avatar's chatPos, so for a user without an avatar it is dropped with
  // a warning.
  if (!avatar) {
    Log::Warning("<color=red>「警告」QuestBattlePlayManagerのViewChatTextInStage：findTargetはnull(userID {})</color>",
                 userId);
    return;
  }
  CurrentScreen::Send<IQuestBattlePlayEventHandler>(
      [&](auto& screen) { screen.OnViewChatTextInStage(text, stampModel, type, avatar->chatPos); });
}

}  // namespace Varek::Manager::QuestBattle
