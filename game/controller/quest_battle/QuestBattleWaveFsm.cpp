#include "game/controller/quest_battle/QuestBattleWaveFsm.h"

#include "common/manager/sound/SoundManager.h"
#include "engine/core/Log.h"
#include "framework/common/DefaultContainer.h"
#include "game/config/quest_battle/IQuestBattleConfig.h"
#include "game/config/quest_battle/IQuestBattleSoundConfig.h"
#include "game/global/ContentsBlocker.h"
#include "game/manager/quest_battle/ui/QuestBattleAssetManager.h"
#include "game/model/quest_out_battle/stage/QuestVarekStageDataModel.h"
#include "game/net/quest_battle/QuestBattleApi.h"
#include "game/view/quest_battle/QuestBattleArtPopupParams.h"

namespace Varek::Controller::QuestBattle {

using Data::QuestBattle::StatusType;

static constexpr int commandRefused = 12065;  // its reason is meant for the player
static constexpr float beforeActionsSeconds = 0.2f, beforeValuesSeconds = 0.5f;

void QuestBattleWaveFsm::OnStateBegin() {
  talkData.clear();
  sprites.clear();
  storySetup.Stop();  // the last wave's words would come into this one
  SetupSocketEvent();
  StartTask(SendWaveStartToServer(Controller()->currentWaveMstId));
  storySetup = CurrentBattle().IsShowBossStory() ? StartTask(SetupBossStory()) : TaskHandle();
  Hud().ControllPause(false);
  Hud().SetInWave(true);
  // The computer may have played for him while the wave was loading, or where others have begun it.
  StartTask(ReadHandAnew());
}

void QuestBattleWaveFsm::OnStateEnd() {
  if (Controller() && Controller()->uiManager) {  // unless the screen goes
    Hud().ControllPause(true);
    Hud().SetInWave(false);
  }
  TeardownSocketEvent();
}

Routine QuestBattleWaveFsm::SetupBossStory() {
  const int stageId = CurrentBattle().QuestStageMstId();
  if (Controller()->IsAutoLap() && ContentsBlocker::Instance().IsContentAvailable("AutoQuest") &&
      QuestVarekStageDataModelRepository::HasGotFirstRewardByQuestStageMstId(stageId))
    co_return;
  auto lines = Model::QuestBattle::QuestBossStoryMstModelRepository::GetByQuestBossWaveMstId(
      Controller()->currentWaveMstId, stageId);
  const auto assets = GetComponent<Manager::QuestBattle::QuestBattleAssetManager>();
  for (const auto& line : lines) {
    const auto portrait = co_await assets->LoadBossStorySprite(line);
    sprites[line->thumbResourceName] = portrait;
  }
  std::ranges::stable_sort(lines, {}, [](const auto& line) { return line->storyNo; });
  talkData = std::move(lines);
  if (IsCurrent() && !HoldsTalkBack()) ShowTalk();
}

void QuestBattleWaveFsm::ShowTalk() {
  if (!talkData.empty()) Hud().ConversationViewStart(talkData, sprites);
}

Routine QuestBattleWaveFsm::ScheduleAsync(QuestBattleSystemScheduleInfoRes res) {
  if (!reInit.IsRunning() && IsNeedReInitMember(res)) reInit = StartTask(ReInitMember());
  PlayJoinMemberDrama(GetNeedPlayJoinMemberList());
  co_await Seconds(beforeActionsSeconds);
  Stage().OnSystemScheduleInfo(res);
  Hud().SetInfluenceDataToCharacterStatus(*res.systemAiAct);
  if (!ShowActions(res)) co_return;
  co_await Seconds(beforeValuesSeconds);
  if (IsCurrent()) Hud().isBetweenWaves = false;
  Hud().OnSystemScheduleInfo({Controller().Get(), &QuestBattleController::OnQuestCharacterDie}, isAttacking);
  TargetDeadCheck();
  SystemScheduleSkillCheck(*res.systemAiAct);
  ContinueOrRetireCheck();
}

// No push carries the hand. This is the first of its cards that he has played, or the computer for him.
static Model::QuestBattle::QuestBattleCardModel PlayedCardInHand(const QuestBattleUserActRes& data) {
  const auto own = Members::FindOwn();
  for (const auto& influence : data.influence) {
    if (influence.actionUserId != own->userId) continue;
    for (const auto& card : Cards::FindByStatus(StatusType::Active))
      if (card->cardMstId == influence.cardMstId) return card;
  }
  return {};
}

// On automatic play the client plays the card that the server has played.
void QuestBattleWaveFsm::SystemScheduleSkillCheck(const QuestBattleUserActRes& data) {
  // A reading of the hand that was answered late has put it back.
  if (Members::FindOwn().IsAi() && IsLastPlayedCardBack()) {
    lastPlayedCard = 0;
    ReadHandOnceRested();
  }
  const auto card = PlayedCardInHand(data);
  if (!card) return;
  if (Members::FindOwn().IsAi()) return OnUseSkillAttackWhenAuto(card->cardDataId);
  ReadHandOnceRested();  // He has switched it off since.
}

bool QuestBattleWaveFsm::IsLastPlayedCardBack() const {
  const auto card = Cards::FindById(lastPlayedCard);
  return card && card.Status() == StatusType::Active;
}

// The hand may know of the play already, and this be another such card.
void QuestBattleWaveFsm::ReadHandOnceRested() {
  if (isAttacking)
    hasMissedPlays = true;
  else
    StartTask(ReadHandAnew());
}

void QuestBattleWaveFsm::OnUseSkillAttackWhenAuto(int cardDataId) {
  if (isAttacking) {
    hasMissedPlays = true;  // of several that a slow line has brought at once
    return;
  }
  PlayCardFromHand(cardDataId);
  lastPlayedCard = cardDataId;
  StartTask(CoolTimeCardAndRefresh(true, [] {}, cardDataId));
  if (!isAttacking) Hud().FollowStoredDeck();  // the hand was just being dealt, with that card
}

Routine QuestBattleWaveFsm::CoolTimeCardAndRefresh(bool isAuto, Callback<> successAct, int cardDataId) {
  const auto config = DefaultContainer::Resolve<Config::QuestBattle::IQuestBattleConfig>();
  const bool isSkill = cardDataId > 0;
  const float delay = isSkill ? config->SkillAttackActionDuration() : config->NormalAttackActionDuration();
  if (!isSkill)
    StartTask(Hud().DeckRefreshByUseNormalAttack(delay));
  else if (!Hud().DeckRefreshByUseSkill(cardDataId, delay, isAuto))
    co_return;
  if (isSkill) lastPlayedCard = cardDataId;
  Hud().AllActionButtonActivate(false);
  successAct();
  isAttacking = true;
  co_await Seconds(delay);
  if (!IsWavePlayFinished()) Hud().AllActionButtonActivate(true);
  isAttacking = false;
  if (std::exchange(hasMissedPlays, false)) StartTask(ReadHandAnew());
}

bool QuestBattleWaveFsm::ListsUnknownEnemy(const QuestBattleSystemScheduleInfoRes& res) const {
  return !IsForceClear() && std::ranges::any_of(res.questSituationHistory->member, [](const auto& member) {
    return member.guildDataId == static_cast<int>(SideType::Rhs) && member.hp > 0 &&
           !Members::FindByUserIdAndSide(member.userId, SideType::Rhs);
  });
}

void QuestBattleWaveFsm::OnUserAct(const QuestBattleUserActRes& res) {
  StartTask(Stage().OnUserAct(res, Guarded(this, [this, res] { Hud().OnUserActUi(res); })));
  // On a slow line the hand may have been read while his card was still on its way. Another such card may stay.
  if (IsLastPlayedCardBack() && PlayedCardInHand(res)) ReadHandOnceRested();
}

// A card may have been played here that the server has not accepted.
void QuestBattleWaveFsm::OnCauseAppError(const BriscResError& error) {
  Log::Warning("{}", error.ToString());
  if (error.code == commandRefused) Hud().ShowMessageText(error.Message());
  QuestBattleApi::GetCurrentDeckData(Guarded(this, [this](const auto&) { Hud().DeckAllRefresh(); }),
                                     Controller()->ShowErrors());
}

void QuestBattleWaveFsm::OnClickUseArt(int artMstId) {
  if (const auto& room = Controller()->reflectorRoom) room->ArtPreparePlayer(artMstId);
}

void QuestBattleWaveFsm::OnClickSupplyCard() {
  const auto show = [this](const auto&) {
    SoundManager::Instance()->Play(SoundConfig().SeDeckReload());
    Hud().DeckAllRefresh();
  };
  // What the hand is now, the server knows.
  const auto readAnew = [this](const std::vector<BriscResError>& errors) {
    Controller()->OnShowErrorPopup(errors);
    StartTask(ReadHandAnew());
  };
  QuestBattleApi::ReloadDeck(Guarded(this, show), Guarded(this, readAnew));
}

void QuestBattleWaveFsm::OnClickShowArtDetail(int artMstId, bool isSameKindSummoned, bool isNowOnSummon,
                                              bool isOwnSummoned) {
  Controller()->OnShowPopup("ConfirmQuestArtPopup", View::QuestBattle::QuestBattleConfirmArtPopupParam{
                                                        artMstId, isSameKindSummoned, isNowOnSummon, isOwnSummoned,
                                                        Members::FindOwn()->questSp});
}

void QuestBattleNormalWaveFsm::OnSystemScheduleInfo(const QuestBattleSystemScheduleInfoRes& res) {
  const auto& socket = Controller()->socket;
  if (!socket || socket->isQuestForceEnded) return;
  if (IsForceClear()) {
    MakeEnemyModelDead();
  } else {
    RemoveLeftEnemies(res.questSituationHistory->member);
    EnemyReinforce(res.questSituationHistory->member);
  }
  Controller()->StartTask(ScheduleAsync(res));
  if (LeaveIfFailed() || !IsWaveFinished() || ListsUnknownEnemy(res)) return;
  Log::Warning("All Enemys Killed. To Next Wave");
  Transition(onFinish);
}

bool QuestBattleNormalWaveFsm::ShowActions(const QuestBattleSystemScheduleInfoRes& res) {
  Stage().OnArtAct(*res.artHistory);
  return true;
}

bool QuestBattleNormalWaveFsm::IsWaveFinished() const {
  return Stage().LiveEnemyCount() <= 0 && Members::FindBySideIsAlive(SideType::Rhs).empty();
}

}  // namespace Varek::Controller::QuestBattle
