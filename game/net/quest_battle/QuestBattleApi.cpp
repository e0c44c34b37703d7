/*
 * Posts the requests of a quest battle to the server and puts what comes back into
 * QuestBattleDataManager or the local user row. Post builds the address, and Storing chains a
 * Store function in front of the caller's callback, so the callback finds the store already
 * updated. GetInfo goes one step further: it replaces the battle, then has the current screen load
 * the enemies' effects, and only then calls back. A wave start writes into the general data that
 * GetInfo creates, so it has to come after it. The debug calls share Post but store nothing.
 */
#include "game/net/quest_battle/QuestBattleApi.h"

#include <algorithm>

#include "common/data/DeepCopyUtil.h"
#include "common/data/Rdb.h"
#include "framework/common/KorvoCoroutine.h"
#include "game/asset_bundle/battle_effect/BattleEffectAssetLoader.h"
#include "game/data/quest_battle/QuestBattleDataManager.h"
#include "game/event_handler/common/CurrentScreen.h"
#include "game/event_handler/common/GeneralPopupData.h"
#include "game/model/quest_battle/QuestBattleMemberModel.h"
#include "game/model/quest_battle/QuestEnemyMstModel.h"
#include "game/util/Awaited.h"

namespace Varek::Net::Http::QuestBattle {
namespace {

using Members = Model::QuestBattle::QuestBattleMemberModelRepository;

// ---- What answers leave in the store

QuestBattleDataManager& Store() { return QuestBattleDataManager::Instance(); }

// An answer without a user leaves the local row as it was, unlike StoreRoom, where a missing room
// clears the stored one.
void StoreUser(const std::optional<UserDataRecord>& user) {
  if (user) Rdb::Instance().RegistrationDataAtLocalDB(*user);
}
// Does not look at success: whenever the answer carries a user, that row is stored.
void StoreJoiner(const QuestBattleJoinStageRes& answer) { StoreUser(answer.userData); }
// Does not look at initializeStatus. Without questRoomData the stored room becomes null, so no
// room of an earlier battle stays behind.
void StoreRoom(const QuestBattleInitializeStageRes& answer) {
  Store().QuestBattleRoom = answer.questRoomData ? MakePtr<QuestBattleRoomValue>(*answer.questRoomData) : nullptr;
}

// Keeps only userArt. The answer's useArtInfo reaches nobody but the caller, through the answer
// itself.
void StoreArts(const QuestBattleGetArtListRes& answer) {
  Store().QuestBattleUserArt = DeepCopyUtil::Share(answer.userArt);
}
void StoreDeck(const QuestBattleGetCurrentDeckDataRes& answer) {
  Store().QuestBattleCard = DeepCopyUtil::Share(answer.card);
}
void StoreReloadedDeck(const QuestBattleReloadDeckRes& answer) {
  Store().QuestBattleCard = DeepCopyUtil::Share(answer.card);
  // Cards are replaced even if the player has no member of their own yet; in that case usedSp is
  // charged to nobody.
  if (const auto own = Members::FindOwn()) own.UseSp(answer.reloadDeckInfo.usedSp);
}

// Writes into the existing QuestBattleGeneral without a null check, so StoreBattle must have
// created it first. The object stays the same one, and only its two times change.
void StoreTimeLimit(const QuestBattleWaveStartRes& answer) {
  Store().QuestBattleGeneral->startTime = answer.startTime;
  Store().QuestBattleGeneral->endTime = answer.endTime;
}

// Turns a flat list of cards into one group per rate, in the order in which the rates first
// appear. Cards 1, 2 and 3 with rates 100, 200 and 100 become {100: 1, 3} and {200: 2}.
std::vector<QuestBattleNeedSpChangeData> GroupedByRate(const std::vector<SoloEventCardInfoRecord>& cards) {
  std::vector<QuestBattleNeedSpChangeData> groups;
  for (const auto& card : cards) {
    auto group = std::ranges::find(groups, card.spReductionRate, &QuestBattleNeedSpChangeData::permillage);
    // Inserting may move the vector's storage, so group has to be taken anew from what insert
    // returns; the old iterator may not be used after it.
    if (group == groups.end()) group = groups.insert(group, {.permillage = card.spReductionRate});
    group->cardDataIds.push_back(card.cardDataId);
  }
  return groups;
}

// An answer without reductions keeps those of its own battle, but not those of the one before.
void StoreSpReductions(const QuestBattleGetInfoRes& info) {
  // This is still the previous battle, because StoreBattle calls here before it replaces
  // QuestBattle. After the replacement the comparison would always match, and old reductions would
  // never be cleared.
  const auto& last = Store().QuestBattle;
  // Both numbers must match to count as the same battle. With no battle stored yet, the first test
  // already leads to clearing.
  if (!last || last->questDataId != info.questData.questDataId || last->battleNum != info.questData.battleNum)
    Store().needSpChangeDataArray.clear();
  // A list that is present but empty does replace the old one and leaves no reductions; only a
  // missing list keeps them.
  if (info.soloEventCardInfoList) Store().needSpChangeDataArray = GroupedByRate(*info.soloEventCardInfoList);
}

void StoreBattle(const QuestBattleGetInfoRes& info) {
  // Has to stay first, as it compares the answer with the battle that the next lines overwrite.
  StoreSpReductions(info);
  auto& store = Store();
  // The answer is const, so everything is copied out of it. It stays whole for the caller, who
  // gets it after the effects are loaded.
  store.QuestBattle = MakePtr<QuestBattleValue>(info.questData);
  store.QuestBattleGeneral = MakePtr<QuestBattleGeneralValue>(info.general);
  store.QuestBattleGuild = DeepCopyUtil::Share(info.guild);
  store.QuestBattleGuildMember = DeepCopyUtil::Share(info.member);
  store.QuestBattleCard = DeepCopyUtil::Share(info.card);
  store.QuestBattleArt = DeepCopyUtil::Share(info.art);
  store.QuestBattleReserveMemberRanks = info.reserveMemberRanks;
  store.QuestBattleEnemySkill = info.enemySkill;
  store.QuestBattleEnemyReward = info.enemyReward;
  store.GveUniteEnemy = info.uniteEnemy;
  store.GveRegionEnemyList = info.regionEnemyList;
  store.LethalArtList = info.lethalArtMstList;
  store.LethalArtMethodList = info.lethalArtMethodMstList;
  store.questSpeed = info.questSpeed;

  // Starts from an empty list on every answer, so enemies of the battle before drop out. It runs
  // after the member list has been replaced.
  std::vector<int> enemies;
  for (const auto& enemy : Members::FindBySide(SideType::Rhs)) enemies.push_back(enemy->userId);
  store.SetAppearedEnemyUserIdList(std::move(enemies));
}

// The numbers in this column of the enemies' master rows whose effect has not been loaded yet, each once.
std::vector<int> MissingEffects(int Data::Mst::QuestEnemyMstRecord::* column,
                                const QuestBattleDataManager::EffectTemplates& loaded) {
  using Enemies = Model::QuestBattle::QuestEnemyMstModelRepository;
  std::vector<int> numbers;
  for (const auto& enemy : Members::FindBySide(SideType::Rhs)) {
    const int number = *Enemies::GetByQuestEnemyMstId(enemy->questEnemyMstId).*column;
    // Zero and negative numbers stand for no effect to load. With 3, 0, 3 and 5 on the enemies and
    // 5 already loaded, the result is just 3.
    if (number > 0 && !loaded.contains(number) && !std::ranges::count(numbers, number)) numbers.push_back(number);
  }
  return numbers;
}

// Takes the callback by value on purpose: a coroutine keeps its own copy of such a parameter
// across co_await, while a reference could dangle once the caller has returned.
Routine LoadEnemyEffects(std::function<void()> callback) {
  using Enemy = Data::Mst::QuestEnemyMstRecord;
  // Both kinds of effect are collected in one list, so the single co_await below covers them
  // together. With nothing missing the list is empty and the callback simply follows.
  std::vector<TaskHandle> loads;
  for (const int number : MissingEffects(&Enemy::appearEffectType, Store().BossAppearEffectPrefabDic()))
    loads.push_back(KorvoCoroutine::Process(BattleEffectAssetLoader::LoadAppearEffectPrefab(number),
                                            [number](const Ptr<Prefab>& effect) {
                                              // A failed load stores nothing, so the number still
                                              // counts as missing and the next GetInfo tries it
                                              // again. The callback is not held back by it.
                                              if (effect) Store().SetBossAppearEffectPrefab(number, effect);
                                            }));
  for (const int number : MissingEffects(&Enemy::destroyEffectType, Store().BossDestroyEffectPrefabDic()))
    loads.push_back(KorvoCoroutine::Process(BattleEffectAssetLoader::LoadDestroyEffectPrefab(number),
                                            [number](const Ptr<Prefab>& effect) {
                                              // Appearing and falling have separate dictionaries,
                                              // so the same number may be loaded once for each.
                                              if (effect) Store().SetBossDestroyEffectPrefab(number, effect);
                                            }));
  // Every load is handed over before the callback runs, so the caller does not start a battle with
  // loads still unawaited.
  co_await Util::WhileHostSpeaks(std::move(loads));
  callback();
}

// ---- Posting

template <class Res>
OnAnswer<Res> Storing(void (*store)(const Res&), OnAnswer<Res> onSuccess) {
  // The wrapper owns its copy of onSuccess, since the answer arrives after the call that made it
  // has returned. A failed call never gets here, as errors go to onError instead.
  return [store, onSuccess = std::move(onSuccess)](const Res& answer) {
    store(answer);
    // Callers may leave onSuccess out, and calling an empty std::function would throw.
    if (onSuccess) onSuccess(answer);
  };
}

// Res follows from the type of onSuccess and Req from the request, so a call's types are fixed by
// what it passes in. The operation is only the last part of the address: "wave_start" becomes
// "/api/quest_battle/wave_start".
template <class Res, class Req>
auto Post(const std::string& operation, Req request, OnAnswer<Res> onSuccess, ApiErrors onError,
          ApiOptions options = {}) {
  return AppMsgPackDataApi::Post<Res>("/api/quest_battle/" + operation, std::move(request), std::move(onSuccess),
                                      std::move(onError), std::move(options));
}

// With just an operation named, an empty request goes out and QuestBattleDebugRes is expected.
// Nobody is told of success, and errors go to ShowErrors.
template <class Res = QuestBattleDebugRes, class Req = QuestBattleEmptyReq>
void PostForDebug(const std::string& operation, Req request = {}) {
  Post(operation, std::move(request), OnAnswer<Res>(), QuestBattleApi::ShowErrors, {.isBackgroundConnection = true});
}

}  // namespace

// Shows only the first message when there are several errors, and no popup at all for an empty
// list.
void QuestBattleApi::ShowErrors(const std::vector<BriscResError>& errors) {
  if (!errors.empty())
    CurrentScreen::ShowPopup(ScreenNames::CommonOKPopupName, GeneralPopupData{.description = errors.front().Message()});
}

// The room may be cleared here, but the user row is only ever replaced, as an answer without a
// user leaves it alone.
void QuestBattleApi::StoreRoomAndUser(const QuestBattleInitializeStageRes& answer) {
  StoreRoom(answer);
  StoreUser(answer.userData);
}

void QuestBattleApi::GetInfo(OnAnswer<QuestBattleGetInfoRes> onSuccess, ApiErrors onError) {
  // Runs once StoreBattle is done, since the enemies whose effects are looked up must be those of
  // the new battle.
  const auto loadEffects = [onSuccess = std::move(onSuccess)](const QuestBattleGetInfoRes& info) {
    // Copies both the callback and the answer, because the coroutine may finish long after the
    // reference to info has gone.
    const auto tell = [onSuccess, info] {
      if (onSuccess) onSuccess(info);
    };
    // The screen runs the coroutine, which ties the loading to that screen's life.
    const bool hasScreen = CurrentScreen::Send<ICoroutineEventHandler>(
        [&](ICoroutineEventHandler& screen) { screen.StartCoroutineFromController(LoadEnemyEffects(tell)); });
    // Without a screen to run the coroutine no effects are loaded, and the caller hears at once.
    // Exactly one of the two paths calls tell, so it cannot be told twice.
    if (!hasScreen) tell();
  };
  // Res is spelled out because it cannot be deduced from a lambda; once it is given, the lambda
  // converts to OnAnswer. No call object is returned, so onSuccess is the only way to learn that
  // the effects are there.
  Post("get_info", QuestBattleEmptyReq(), Storing<QuestBattleGetInfoRes>(StoreBattle, loadEffects), onError);
}

Call<QuestBattleInitializeStageRes, QuestBattleInitializeStageReq> QuestBattleApi::InitializeStage(
    int questStageMstId, int joinStatus, int deckDataId, int joinType,
    OnAnswer<QuestBattleInitializeStageRes> onSuccess, ApiErrors onError) {
  return Post("initialize_stage", QuestBattleInitializeStageReq{questStageMstId, joinStatus, deckDataId, joinType},
              Storing(StoreRoomAndUser, onSuccess), onError);
}

Call<QuestBattleInitializeStageRes, QuestBattleInitializeStageForDebugReq> QuestBattleApi::InitializeStageForDebug(
    int questStageMstId, int joinStatus, OnAnswer<QuestBattleInitializeStageRes> onSuccess, ApiErrors onError) {
  // Goes to the same operation as InitializeStage but without a deck or join type, and keeps only
  // the room: a user row in the answer is not stored.
  return Post("initialize_stage", QuestBattleInitializeStageForDebugReq{questStageMstId, joinStatus},
              Storing(StoreRoom, onSuccess), onError);
}

Call<QuestBattleJoinStageRes, QuestBattleJoinStageReq> QuestBattleApi::JoinStage(
    int battleNum, int questDataId, int deckDataId, OnAnswer<QuestBattleJoinStageRes> onSuccess, ApiErrors onError) {
  return Post("join_stage", QuestBattleJoinStageReq{battleNum, questDataId, deckDataId},
              Storing(StoreJoiner, onSuccess), onError);
}

Call<QuestBattleGetArtListRes> QuestBattleApi::GetArtList(OnAnswer<QuestBattleGetArtListRes> onSuccess,
                                                          ApiErrors onError) {
  return Post("get_art_list", QuestBattleEmptyReq(), Storing(StoreArts, onSuccess), onError);
}

Call<QuestBattleGetCurrentDeckDataRes> QuestBattleApi::GetCurrentDeckData(
    OnAnswer<QuestBattleGetCurrentDeckDataRes> onSuccess, ApiErrors onError) {
  return Post("get_current_deck_data", QuestBattleEmptyReq(), Storing(StoreDeck, onSuccess), onError);
}

Call<QuestBattleReloadDeckRes> QuestBattleApi::ReloadDeck(OnAnswer<QuestBattleReloadDeckRes> onSuccess,
                                                          ApiErrors onError) {
  return Post("reload_deck", QuestBattleEmptyReq(), Storing(StoreReloadedDeck, onSuccess), onError);
}

Call<QuestBattleWaveStartRes, QuestBattleWaveStartReq> QuestBattleApi::WaveStart(
    int waveMstId, OnAnswer<QuestBattleWaveStartRes> onSuccess, ApiErrors onError) {
  // The new times are in the store before onSuccess runs, so a clock restarted there can read them
  // from the store.
  return Post("wave_start", QuestBattleWaveStartReq{waveMstId}, Storing(StoreTimeLimit, onSuccess), onError);
}

Call<QuestBattleWaveClearRes, QuestBattleWaveClearReq> QuestBattleApi::WaveClear(
    int waveMstId, OnAnswer<QuestBattleWaveClearRes> onSuccess, ApiErrors onError) {
  // Passes onSuccess straight on without Storing, so whatever the caller needs from the answer
  // must be taken from the answer.
  return Post("wave_clear", QuestBattleWaveClearReq{waveMstId}, onSuccess, onError);
}

Call<QuestBattleChangeAiModeRes, QuestBattleChangeAiModeReq> QuestBattleApi::ChangeAiMode(
    int isAi, OnAnswer<QuestBattleChangeAiModeRes> onSuccess, ApiErrors onError) {
  return Post("change_ai_mode", QuestBattleChangeAiModeReq{isAi}, onSuccess, onError);
}

Call<QuestBattleGetPlayerMemberInfoRes> QuestBattleApi::GetPlayerMemberInfo(
    OnAnswer<QuestBattleGetPlayerMemberInfoRes> onSuccess, ApiErrors onError) {
  return Post("get_player_member_info", QuestBattleEmptyReq(), onSuccess, onError);
}

Call<QuestBattleGetPlayerMemberInfoRes, QuestBattleGetEnemyMemberInfoReq> QuestBattleApi::GetEnemyMemberInfo(
    std::vector<int> userIds, OnAnswer<QuestBattleGetPlayerMemberInfoRes> onSuccess, ApiErrors onError) {
  // Asks for enemies by id but gets the same answer type as the player's side, so one handler can
  // serve both.
  return Post("get_enemy_member_info", QuestBattleGetEnemyMemberInfoReq{std::move(userIds)}, onSuccess, onError);
}

Call<QuestBattleFinalizeStageForUserRes> QuestBattleApi::FinalizeStageForUser(
    OnAnswer<QuestBattleFinalizeStageForUserRes> onSuccess, ApiErrors onError) {
  return Post("finalize_stage_for_user", QuestBattleEmptyReq(), onSuccess, onError);
}

ApiCall<UserQuestRetireRes> QuestBattleApi::UserQuestRetire(OnAnswer<UserQuestRetireRes> onSuccess, ApiErrors onError) {
  // Retreat, defeat and time over pass no request at all, unlike the calls that send a
  // QuestBattleEmptyReq. They differ only in the operation and share one answer type.
  return Post("user_retire", std::nullopt, onSuccess, onError);
}

ApiCall<UserQuestRetireRes> QuestBattleApi::UserQuestLose(OnAnswer<UserQuestRetireRes> onSuccess, ApiErrors onError) {
  return Post("user_lose", std::nullopt, onSuccess, onError);
}

ApiCall<UserQuestRetireRes> QuestBattleApi::UserQuestTimeOver(OnAnswer<UserQuestRetireRes> onSuccess,
                                                              ApiErrors onError) {
  return Post("user_time_over", std::nullopt, onSuccess, onError);
}

void QuestBattleDebugApi::EnemyHpOneDebug() {
  // Borrows the request and answer of the AI mode call; the operation alone decides what is done.
  PostForDebug<QuestBattleChangeAiModeRes>("debug_set_hp_value", QuestBattleChangeAiModeReq{.isAi = 0});
}
void QuestBattleDebugApi::WaitingAiActionDebug(int isPlayer) {
  PostForDebug("debug_next_ai_activate_time_very_far_time", QuestBattleDebugWaitingAiReq{isPlayer});
}
void QuestBattleDebugApi::AllAttackDebug() { PostForDebug("debug_all_attack"); }
// The values travel in the query string of the operation, next to an empty request.
void QuestBattleDebugApi::AllPlayerDeadDebug() { PostForDebug("debug_set_hp_value?hp=0&guildDataId=1"); }
void QuestBattleDebugApi::QuestClearDebug() { PostForDebug("debug_quest_clear?questResult=3"); }
void QuestBattleDebugApi::QuestBattleEnd() { PostForDebug("debug_update_end_time"); }
void QuestBattleDebugApi::RecoverSpDebug() { PostForDebug("debug_recover_sp"); }

}  // namespace Varek::Net::Http::QuestBattle
