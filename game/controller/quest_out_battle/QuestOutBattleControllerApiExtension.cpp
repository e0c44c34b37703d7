/*
 * Sends the quest screens' requests to the server and turns each answer into the models they show,
 * or into an empty value or false when there is none. The handler given to a call decides what a
 * failure does: ShowError keeps the player on the screen, OnError leads away through the other
 * controller extension. Steps that several methods share, such as changing a relation, judging a
 * boost's answer or following new releases, are the helpers at the top. The methods hold no state
 * of their own: settings and flags live in the repositories, so the order of fetching, reading and
 * deleting there matters.
 */
#include "game/controller/quest_out_battle/QuestOutBattleControllerApiExtension.h"

#include "game/config/quest_out_battle/QuestOutBattleDefine.h"
#include "game/controller/quest_out_battle/QuestOutBattleControllerExtension.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/global/ContentsBlocker.h"
#include "game/global/language/TextKey.h"
#include "game/manager/local_push/LocalPushManager.h"
#include "game/model/common/Mapped.h"
#include "game/model/item/BoostItemModel.h"
#include "game/model/quest_out_battle/QuestUserStoredDataModel.h"
#include "game/model/quest_out_battle/party/UserQuestDataModel.h"
#include "game/model/tutorial/MiniTutorialModel.h"
#include "game/net/guild/GuildApi.h"
#include "game/net/gve_out_battle/GveOutBattleApi.h"
#include "game/net/item/ItemApi.h"
#include "game/net/relation_ship/RelationShipApi.h"
#include "game/net/tutorial/MiniTutorialApi.h"
#include "game/view/common/popup/GeneralPopupView.h"

namespace Varek::ControllerExtension::QuestOutBattle {

namespace {

// The three public relation methods differ only in the call that they pass in and in the NPC id,
// which stays 0 unless the caller names one. The relation is changed in the model that was given,
// and that same model comes back.
RoutineOf<Ptr<QuestFriendModel>> ChangeRelation(RelationShipApi::Call<SetRelationDataVarekRes> call,
                                                Ptr<QuestFriendModel> member, int questNpcMstId = 0) {
  // The pointer is a parameter held in the coroutine's frame, so this reference stays valid across
  // the wait below.
  auto& data = member->questFriendDataModel;
  const auto answer = co_await call({.targetUserId = data.userId, .questNpcMstId = questNpcMstId}, {},
                                    QuestOutBattleControllerApiExtension::ShowError);
  // After a failure the model keeps its old relation; null is the caller's only sign of it.
  if (!answer) co_return nullptr;
  data.SetRelationship(answer->relationshipData.relationship);
  co_return member;
}

int EffectTypeOf(int itemMstId) { return ItemMstModelRepository::GetByItemMstId(itemMstId).OrBlank().effectType; }

// The error's popup may only come when the other has gone.
Routine Close(Ref<PopupView> popup) {
  // Callers may pass no popup at all; then nothing is hidden and nothing is waited for.
  if (!popup) co_return;
  BaseController::Instance()->OnHidePopup(popup);
  // Hiding is only started above. The wait is for the popup mask, so that whatever the caller
  // shows next doesn't meet a popup that is still closing.
  co_await Until([] { return !IEventMask::Instance()->CheckIsMask(MaskType::Popup); });
}

// The server may refuse because of what another device has spent or started, or an item has spoiled. Its answer has
// brought the boosts that run, and the holdings are asked for anew, so the caller shows them also then.
bool FollowBoosts(const auto& answer, const std::vector<int>& itemMstIds) {
  // No answer gives false, and the call's own handler has told the player. A success gives true
  // with nothing more to do. Only a refusal goes on below, and it ends in true as well, so true
  // means "show the boosts anew", not "the item was used".
  if (!answer || answer->success) return static_cast<bool>(answer);
  // This is no coroutine and can't wait for new rows, so it only drops the old ones.
  Rdb::Instance().DeleteAll<Data::Item::ItemDataRecord>();
  constexpr TextKey couldNotBeDone{919200};
  // One item that can't be used is enough for the text on combinations: with two ids of which only
  // the second fails CanUse, all_of is false. The general text is left for a refusal that the
  // items themselves don't explain.
  const bool areAllowed = std::ranges::all_of(
      itemMstIds, [](int id) { return Model::Item::CanUseBoostItemDataModelRepository::GetByItemMstId(id).CanUse(); });
  BaseController::Instance()->OnShowPopup(
      BaseController::CommonOKPopupName,
      GeneralPopupView::InitData{
          .description = areAllowed ? couldNotBeDone() : QuestOutBattleDefine::canNotUseBoostItemInConbinationText()});
  return true;
}

// Whether the battle has released a feature. The result is booked: it is shown also when this fetch fails.
RoutineOf<bool> FollowReleases(QuestResultDataModel result) {
  const auto known = UserMiniTutorialDataModelRepository::GetMiniTutorialModel();
  // All four flags must agree for the fetch to be skipped. A difference in either direction
  // counts: if only the hatred flag differs, the data is fetched and the caller gets true.
  if (known.HasGuildReleased() == result.hasGuildRelease &&
      known.HasQuestEventReleased() == result.hasQuestEventRelease &&
      known.HasQuestUnitReleased() == result.hasQuestUnitRelease && known.HasHatredCleared() == result.hasHatredClear)
    co_return false;
  co_await MiniTutorialApi::GetUserMiniTutorialData();  // without an answer, what was open stays open
  co_return true;
}

RoutineOf<Ptr<QuestResultModel>> FetchResult(int questDataId, bool isFirstAnswer) {
  const auto answer = co_await QuestOutBattleApi::GetResult({questDataId, isFirstAnswer},
                                                            QuestOutBattleControllerApiExtension::OnError);
  co_return answer ? QuestResultModelFactory::Create(*answer) : nullptr;
}

// Ends in the same model type as FetchResult, so GetResult can treat both alike. The handler
// differs: after a raid a failure leads to the player's own page instead of the quest menu.
RoutineOf<Ptr<QuestResultModel>> FetchRaidResult(int questDataId) {
  const auto answer =
      co_await GveOutBattleApi::GetResult({questDataId}, {}, QuestOutBattleControllerExtension::OnErrorAfterRaid);
  if (!answer) co_return nullptr;
  QuestOutBattleEffectModelRepository::Follow(answer->effectList);
  co_return QuestResultModelFactory::Create(*answer, answer->questMissionReward, answer->gveResultHistory);
}

}  // namespace

void QuestOutBattleControllerApiExtension::ShowError(const std::vector<BriscResError>& errors) {
  BaseController::Instance()->OnShowErrorPopup(errors);
}
// Forwards to the other extension, where an empty list of errors leaves for the menu at once,
// without a popup.
void QuestOutBattleControllerApiExtension::OnError(const std::vector<BriscResError>& errors) {
  QuestOutBattleControllerExtension::OnError(errors);
}

RoutineOf<Loaded<Ptr<QuestJoinStageModel>>> QuestOutBattleControllerApiExtension::GetUnitQuestList(
    QuestJoinStatus joinStatus, ApiErrors onError) {
  const auto answer = co_await QuestOutBattleApi::GetUnitQuestList({static_cast<int>(joinStatus)}, {}, onError);
  if (!answer) co_return std::nullopt;
  // Both stage lists of the answer go into one list of models. An empty list is a valid outcome;
  // only nullopt means that the fetch failed.
  co_return QuestJoinStageModelFactory::CreateList(answer->unitQuestStageList, answer->inPossibleUnitQuestStageList,
                                                   answer->jobRoleTypeNum);
}

RoutineOf<Loaded<QuestFriendDataModel>> QuestOutBattleControllerApiExtension::GetFriendList() {
  const auto answer = co_await QuestOutBattleApi::GetFriendList({}, OnError);
  if (!answer) co_return std::nullopt;
  co_return Wrapped<QuestFriendDataModel>(answer->friendList);
}

RoutineOf<bool> QuestOutBattleControllerApiExtension::UpdateQuestJoinFriend() {
  const auto friends = co_await GetFriendList();
  // A failed fetch must stop here. Taken for an empty list, it would remove all four friends from
  // the party's settings.
  if (!friends) co_return false;
  const auto own = UserQuestDataModelRepository::GetOwnData();
  // The four ids are copied into the list before the loop starts, so the deletions inside it can't
  // disturb the walk. If joinFriend2 is 57 and the fetched list has no 57, only that friend is
  // removed.
  for (const int userId : {own.joinFriend1, own.joinFriend2, own.joinFriend3, own.joinFriend4}) {
    if (const auto stillFriend = FirstWith(*friends, &QuestFriendRecord::userId, userId)) {
      // Renews the stored row with what the server has just sent; the settings' screen later reads
      // these rows and not the fetched list.
      QuestFriendDataModelRepository::UpdateByDataModel(*stillFriend);
    } else {
      // Both stores have to lose the id: in the settings it would be sent again by SetUnitInfo,
      // and among the friend rows it would still be offered as a friend.
      UserQuestDataModelRepository::DeleteByUserId(userId);
      QuestFriendDataModelRepository::DeleteByUserId(userId);
    }
  }
  co_return true;
}

// Whoever has closed the game on the settings' screen has chosen what the server doesn't know yet. After a refusal its
// own settings hold; while the call is only given up, the choice stays for the next time.
RoutineOf<bool> QuestOutBattleControllerApiExtension::GetUnitInfo(ApiErrors onError) {
  using Stored = QuestUserStoredDataModelRepository;
  if (Stored::Get().HasModifyJoinFriendSetting()) {
    // This handler stands in for onError, so a refusal of the stored choice brings no popup; it
    // only clears the mark.
    co_await SetUnitInfo([](const auto&) {
      Stored::SetJoinFriendSettingStatusType(QuestUserStoredDataModel::JoinFriendSettingStatusType::NotModify);
    });
    // The mark decides here, not the answer. Once it is cleared, the server's settings may be
    // fetched; while it is set, fetching them would put the player's unsent choice at risk. A
    // success must therefore leave the mark cleared too.
    if (Stored::Get().HasModifyJoinFriendSetting()) co_return false;
  }
  co_return static_cast<bool>(co_await QuestOutBattleApi::GetUnitInfo({}, onError));
}

RoutineOf<bool> QuestOutBattleControllerApiExtension::SetUnitInfo(ApiErrors onError) {
  // Reads the stored settings at the moment of the call, so a new choice has to be stored before
  // this is called.
  const auto own = UserQuestDataModelRepository::GetOwnData();
  co_return static_cast<bool>(co_await QuestOutBattleApi::SetUnitInfo(
      {own.joinStatus, own.joinFriend1, own.joinFriend2, own.joinFriend3, own.joinFriend4}, {}, onError));
}

RoutineOf<std::optional<std::string>> QuestOutBattleControllerApiExtension::CheckLockQuestInfo(int questAreaMstId,
                                                                                               int useItemMstId) {
  const auto answer = co_await QuestOutBattleApi::CheckLockQuestInfo({questAreaMstId, useItemMstId}, {}, ShowError);
  // Nullopt stands for a failed call only. The message is passed on as it came, so a caller must
  // keep an empty text apart from no answer.
  if (!answer) co_return std::nullopt;
  co_return answer->certainMessage;
}

RoutineOf<std::optional<QuestEventLockQuestInfoModel>> QuestOutBattleControllerApiExtension::UnlockQuest(
    int questAreaMstId, int useItemMstId) {
  const auto answer = co_await QuestOutBattleApi::UnlockQuest({questAreaMstId, useItemMstId}, {}, ShowError);
  if (!answer) co_return std::nullopt;
  co_return answer->lockQuestInfo;
}

RoutineOf<std::optional<QuestAttentionDataModel>> QuestOutBattleControllerApiExtension::GetAttention() {
  const auto answer = co_await QuestOutBattleApi::GetAttention({}, ShowError);
  if (!answer) co_return std::nullopt;
  co_return answer->attentionData;
}

RoutineOf<Ptr<QuestFriendModel>> QuestOutBattleControllerApiExtension::RegistFriendRelationVarek(
    Ptr<QuestFriendModel> questFriendModel) {
  // The model is read here, before anything is awaited, so it must not be null. ChangeRelation's
  // routine is handed on directly and keeps its own copy of the pointer.
  return ChangeRelation(RelationShipApi::RegistFriendRelationVarek, questFriendModel,
                        questFriendModel->questFriendDataModel.questNpcMstId);
}

RoutineOf<Ptr<QuestFriendModel>> QuestOutBattleControllerApiExtension::AcceptFriendRelationVarek(
    Ptr<QuestFriendModel> questFriendModel) {
  return ChangeRelation(RelationShipApi::AcceptFriendRelationVarek, questFriendModel);
}

RoutineOf<Ptr<QuestFriendModel>> QuestOutBattleControllerApiExtension::SetDeleteRelationVarek(
    Ptr<QuestFriendModel> questFriendModel) {
  return ChangeRelation(RelationShipApi::SetDeleteRelationVarek, questFriendModel);
}

RoutineOf<bool> QuestOutBattleControllerApiExtension::UserBoostItem(int itemMstId, Ref<PopupView> confirmPopupView) {
  // The confirmation has to be gone before the call starts, because a failure or a refusal opens a
  // popup of its own.
  co_await Close(confirmPopupView);
  co_return FollowBoosts(co_await ItemApi::SetBoostItem({itemMstId, EffectTypeOf(itemMstId)}, {}, ShowError),
                         {itemMstId});
}

RoutineOf<bool> QuestOutBattleControllerApiExtension::UseMultiBoostItem(std::vector<int> itemMstIdList,
                                                                        Ref<PopupView> confirmPopupView) {
  // Leaves before the popup is closed, so the confirmation stays open. The check is also needed
  // for front() below, which has no meaning on an empty list.
  if (itemMstIdList.empty()) co_return false;
  co_await Close(confirmPopupView);
  co_return FollowBoosts(
      co_await ItemApi::SetMultiBoostItem({itemMstIdList, EffectTypeOf(itemMstIdList.front())}, {}, ShowError),
      itemMstIdList);
}

RoutineOf<bool> QuestOutBattleControllerApiExtension::GetBoostItem() {
  co_return static_cast<bool>(co_await ItemApi::GetBoostItem());
}

RoutineOf<std::optional<QuestEventTopModel>> QuestOutBattleControllerApiExtension::GetEventAreaList() {
  // Both lists below are made from this one reading, so open and locked areas belong to the same
  // state.
  const auto events = co_await QuestEventDataModelRepository::GetModel(OnError);
  if (!events) co_return std::nullopt;
  co_return QuestEventTopModel{
      QuestEventAreaModelFactory::CreateList(events->questEventAreaDataModelList),
      QuestEventLockQuestAreaModelFactory::CreateList(events->questEventLockQuestAreaDataModelList)};
}

RoutineOf<Ptr<QuestResultModel>> QuestOutBattleControllerApiExtension::GetResult(int questDataId, bool isFirstAnswer,
                                                                                 bool isGve) {
  // Only the chosen fetch runs. For a raid isFirstAnswer has no effect.
  const auto result = isGve ? co_await FetchRaidResult(questDataId) : co_await FetchResult(questDataId, isFirstAnswer);
  if (!result) co_return nullptr;
  LocalPushManager::Instance().AddLocalNotification(LocalNotificationId::ApFullRecoverNotificationId);  // a new rank
  // The guild's data is asked for only when a release flag has changed. Its outcome isn't checked,
  // so a failure there doesn't cost the player the result.
  if (co_await FollowReleases(result->questResultDataModel)) co_await GuildApi::GetGuildData();
  // Holds the result back until the reward's picture is loaded, so the screen can show it at once.
  // Without a first clear reward there is no wait.
  if (const auto reward = result->FirstClearRewardModel()) co_await Until([&] { return reward->IsReadySprite(); });
  co_return result;
}

RoutineOf<Ptr<QuestResultModel>> QuestOutBattleControllerApiExtension::GetTutorialResult(int questStageMstId,
                                                                                         int characterMstId) {
  const auto answer = co_await QuestOutBattleApi::GetTutorialResult({questStageMstId, characterMstId}, OnError);
  if (!answer) co_return nullptr;
  const auto result = QuestResultModelFactory::Create(*answer);
  // The factory builds this result like that of an ordinary battle, so the mark has to be set
  // afterwards.
  result->isTutorial = true;
  // Releases are followed only while this content is open. Unlike GetResult, this ignores whether
  // something was released and doesn't ask for the guild.
  if (ContentsBlocker::Instance().IsContentAvailable("ModifyEventQuestRelease"))
    co_await FollowReleases(result->questResultDataModel);
  co_return result;
}

RoutineOf<Ptr<QuestResultModel>> QuestOutBattleControllerApiExtension::QuestSkip(int questStageMstId,
                                                                                 int skipTicketItemMstId, int amount,
                                                                                 int deckDataId) {
  const auto answer =
      co_await QuestOutBattleApi::QuestSkip({questStageMstId, skipTicketItemMstId, amount, deckDataId}, OnError);
  if (!answer) co_return nullptr;
  // The notice about full stamina is set after a skip just as after a battle; SetStaminaRecover
  // takes it away again.
  LocalPushManager::Instance().AddLocalNotification(LocalNotificationId::ApFullRecoverNotificationId);
  co_return QuestResultModelFactory::Create(*answer);
}

RoutineOf<bool> QuestOutBattleControllerApiExtension::SetStaminaRecover() {
  if (!co_await QuestOutBattleApi::SetStaminaRecover({}, OnError)) co_return false;
  // Only after a confirmed recovery: stamina is full now, so the planned notice would come for
  // nothing. After a failure it stays in place.
  LocalPushManager::Instance().RemoveLocalNotification(LocalNotificationId::ApFullRecoverNotificationId);
  co_await GetCoinData();
  // The value tells whether the player's row arrived, so false doesn't mean that the recovery
  // failed. That is also why ShowError is used: the recovery is done, and the player may stay.
  co_return static_cast<bool>(co_await UserModelRepository::GetUserData(ShowError));
}

RoutineOf<std::optional<CheckQuestEventRes>> QuestOutBattleControllerApiExtension::CheckQuestEvent(
    int questStageMstId) {
  const auto answer = co_await QuestOutBattleApi::CheckQuestEvent({questStageMstId}, {}, OnError);
  if (!answer) co_return std::nullopt;
  // The answer itself is handed out, not a model made from it, so judging its contents is left to
  // the caller.
  co_return *answer;
}

RoutineOf<std::optional<CheckQuestUnitRes>> QuestOutBattleControllerApiExtension::CheckQuestUnit(
    int battleNum, int questDataId, ApiErrors onErrorCallback) {
  // The caller's handler decides where a failure leads; without one it is OnError.
  const auto answer = co_await QuestOutBattleApi::CheckQuestUnit({battleNum, questDataId}, {}, onErrorCallback);
  if (!answer) co_return std::nullopt;
  co_return *answer;
}

// Gives no value, so a caller can't learn of a failure here; SetStaminaRecover goes on either way.
Routine QuestOutBattleControllerApiExtension::GetCoinData() { return QuestOutBattleApi::RefreshBalance(); }

}  // namespace Varek::ControllerExtension::QuestOutBattle
