#pragma once
#include "game/net/common/AppMsgPackDataApi.h"
#include "game/net/quest_battle/QuestBattleCalls.h"

namespace Varek::Net::Http::QuestBattle {

template <class Res, class Req = QuestBattleEmptyReq>
using Call = ApiCall<Res, Req>;
template <class Res>
using OnAnswer = std::function<void(const Res&)>;

// The calls that open, read and end a quest battle; the fight itself goes over the relay. What an answer brings for
// QuestBattleDataManager is there before the caller hears of it, and a call that fails stores nothing.
//
//   const auto started = co_await QuestBattleApi::WaveStart(battle.CurrentWaveMstId(), {}, onError);
struct QuestBattleApi {
  using UserQuestRetireRes = QuestBattle::UserQuestRetireRes;

  static constexpr const char* QuestContinueUrl = "/api/quest_battle/quest_continue";  // players go through the relay

  // For onError: the popup of whichever screen is shown by then.
  static void ShowErrors(const std::vector<BriscResError>& errors);

  // Replaces the whole battle in the store. The caller hears of it once the current screen has loaded the effects with
  // which the enemies appear and fall, and never when that screen is left meanwhile.
  static void GetInfo(OnAnswer<QuestBattleGetInfoRes> onSuccess = {}, ApiErrors onError = {});

  // These three keep the room that was opened, or the player's row with the stamina that is left, or both.
  static Call<QuestBattleInitializeStageRes, QuestBattleInitializeStageReq> InitializeStage(
      int questStageMstId, int joinStatus, int deckDataId, int joinType,
      OnAnswer<QuestBattleInitializeStageRes> onSuccess = {}, ApiErrors onError = {});
  static Call<QuestBattleInitializeStageRes, QuestBattleInitializeStageForDebugReq> InitializeStageForDebug(
      int questStageMstId, int joinStatus, OnAnswer<QuestBattleInitializeStageRes> onSuccess = {},
      ApiErrors onError = {});
  static Call<QuestBattleJoinStageRes, QuestBattleJoinStageReq> JoinStage(
      int battleNum, int questDataId, int deckDataId, OnAnswer<QuestBattleJoinStageRes> onSuccess = {},
      ApiErrors onError = {});
  // For other calls that open a battle.
  static void StoreRoomAndUser(const QuestBattleInitializeStageRes& answer);

  // These replace the store's arts or cards; a reload also takes its SP from the player's member.
  static Call<QuestBattleGetArtListRes> GetArtList(OnAnswer<QuestBattleGetArtListRes> onSuccess = {},
                                                   ApiErrors onError = {});
  static Call<QuestBattleGetCurrentDeckDataRes> GetCurrentDeckData(
      OnAnswer<QuestBattleGetCurrentDeckDataRes> onSuccess = {}, ApiErrors onError = {});
  static Call<QuestBattleReloadDeckRes> ReloadDeck(OnAnswer<QuestBattleReloadDeckRes> onSuccess = {},
                                                   ApiErrors onError = {});

  // Sets the battle's time limit, whatever the answer's success says.
  static Call<QuestBattleWaveStartRes, QuestBattleWaveStartReq> WaveStart(
      int waveMstId, OnAnswer<QuestBattleWaveStartRes> onSuccess = {}, ApiErrors onError = {});

  // The rest store nothing.
  static Call<QuestBattleWaveClearRes, QuestBattleWaveClearReq> WaveClear(
      int waveMstId, OnAnswer<QuestBattleWaveClearRes> onSuccess = {}, ApiErrors onError = {});
  static Call<QuestBattleChangeAiModeRes, QuestBattleChangeAiModeReq> ChangeAiMode(
      int isAi, OnAnswer<QuestBattleChangeAiModeRes> onSuccess = {}, ApiErrors onError = {});
  static Call<QuestBattleGetPlayerMemberInfoRes> GetPlayerMemberInfo(
      OnAnswer<QuestBattleGetPlayerMemberInfoRes> onSuccess = {}, ApiErrors onError = {});
  static Call<QuestBattleGetPlayerMemberInfoRes, QuestBattleGetEnemyMemberInfoReq> GetEnemyMemberInfo(
      std::vector<int> userIds, OnAnswer<QuestBattleGetPlayerMemberInfoRes> onSuccess = {}, ApiErrors onError = {});
  static Call<QuestBattleFinalizeStageForUserRes> FinalizeStageForUser(
      OnAnswer<QuestBattleFinalizeStageForUserRes> onSuccess = {}, ApiErrors onError = {});
  static ApiCall<UserQuestRetireRes> UserQuestRetire(OnAnswer<UserQuestRetireRes> onSuccess = {},
                                                     ApiErrors onError = {});
  static ApiCall<UserQuestRetireRes> UserQuestLose(OnAnswer<UserQuestRetireRes> onSuccess = {}, ApiErrors onError = {});
  static ApiCall<UserQuestRetireRes> UserQuestTimeOver(OnAnswer<UserQuestRetireRes> onSuccess = {},
                                                       ApiErrors onError = {});
};

// For the developers' panel in a battle. The player goes on meanwhile, and errors come as the screen's popup.
struct QuestBattleDebugApi {
  static void EnemyHpOneDebug();
  static void WaitingAiActionDebug(int isPlayer);
  static void AllAttackDebug();
  static void AllPlayerDeadDebug();
  static void QuestClearDebug();
  static void QuestBattleEnd();
  static void RecoverSpDebug();
};

}  // namespace Varek::Net::Http::QuestBattle

namespace Varek {
using Net::Http::QuestBattle::QuestBattleApi;
}
