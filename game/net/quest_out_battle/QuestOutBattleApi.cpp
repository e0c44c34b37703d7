/*
 * Brings the local tables and repositories in line with the answers of the quest calls. The Store
 * overloads serve the calls that are declared with them in the header, while the three result
 * calls are coroutines that pass their own storing step to Post. Each of those stores first, then
 * waits for the coin balance, and only then hands the answer to its caller. A failed call skips
 * the balance and returns an empty answer.
 */
#include "game/net/quest_out_battle/QuestOutBattleApi.h"

#include "game/data/card/CardDataRecord.h"
#include "game/data/character/CharacterDataRecord.h"
#include "game/data/collection/CollectionDataRecord.h"
#include "game/data/deck/DeckDataRecord.h"
#include "game/model/quest_out_battle/QuestOutBattleEffectModel.h"
#include "game/model/quest_out_battle/QuestUserStoredDataModel.h"
#include "game/model/quest_out_battle/party/QuestFriendModel.h"
#include "game/model/quest_out_battle/party/UserQuestDataModel.h"
#include "game/net/coin/CoinApi.h"

namespace Varek::Net::Http::QuestOutBattle {

namespace {

using Data::Item::ItemDataRecord;
using Data::User::UserDataRecord;

void ReplaceItems(const std::vector<ItemDataRecord>& items) { StoreAnswer(items, tablesOf<ItemDataRecord>); }

// The decks have their totals from the server, which a new rank, a new job or a risen one changes.
void StoreGains(const QuestResultRes& result, const std::vector<ItemDataRecord>& items) {
  // The answer brings only the player's row. The other tables are named with it because a battle
  // can change what they hold, and they are fetched again when needed.
  StoreAnswer(result.userData,
              tablesOf<UserDataRecord, Data::Card::CardDataRecord, Data::Character::CharacterDataRecord,
                       Data::Collection::CollectionDataRecord, Data::Deck::DeckDataRecord>);
  ReplaceItems(items);
}

void MarkUnitInfoAsSent() {
  QuestUserStoredDataModelRepository::SetJoinFriendSettingStatusType(
      QuestUserStoredDataModel::JoinFriendSettingStatusType::NotModify);
}

}  // namespace

// What the server has booked must reach the player, so a balance that can't be had is left as it was.
Routine QuestOutBattleApi::RefreshBalance() {
  // Starts as false. The flag is shared rather than a local variable, so a callback that comes
  // after this routine is gone still has something valid to write to.
  const auto hasEnded = std::make_shared<bool>();
  const auto end = [hasEnded] { *hasEnded = true; };
  // The same callback serves success and failure, so a failure ends the wait too. If it runs at
  // once, the flag is already set when the wait first looks.
  CoinApi::GetCoinFromGameLib(end, end);
  co_await Until([hasEnded] { return *hasEnded; });
}

// Only the items are stored. The caller has to take lockQuestInfo from the answer.
void QuestOutBattleApi::Store(const UnlockRes& answer) { ReplaceItems(answer.itemDataList); }

// The answer has no player row to store, so the old one is deleted rather than left with outdated
// stamina.
void QuestOutBattleApi::Store(const SetStaminaRecoverRes&) {
  Rdb::Instance().DeleteAll(RecordTypeOf<UserDataRecord>());
}

void QuestOutBattleApi::Store(const GetUnitInfoRes& answer) {
  MarkUnitInfoAsSent();
  QuestFriendDataModelRepository::UpdateByRecordList(answer.joinFriendList);
  UserQuestDataModelRepository::SetJoinStatus(static_cast<QuestJoinStatus>(answer.joinStatus));
  UserQuestDataModelRepository::SetJoinFriendByJoinFriendRecordList(answer.joinFriendList);
}

void QuestOutBattleApi::Store(const SetUnitInfoRes&) { MarkUnitInfoAsSent(); }

// The request is taken by value because the coroutine goes on after the caller's expression has
// ended, when a reference to a temporary would dangle.
RoutineOf<AwaitedAnswer<GetResultRes>> QuestOutBattleApi::GetResult(GetResultReq request, ApiErrors onError) {
  const auto store = [](const GetResultRes& answer) {
    StoreGains(answer, answer.skipItemList);
    QuestOutBattleEffectModelRepository::Follow(answer.effectList);
  };
  const auto answer = co_await AppMsgPackDataApi::Post<GetResultRes>(GetResultUrl, request, store, onError);
  if (answer) co_await RefreshBalance();
  co_return answer;
}

RoutineOf<AwaitedAnswer<QuestSkipRes>> QuestOutBattleApi::QuestSkip(QuestSkipReq request, ApiErrors onError) {
  const auto store = [](const QuestSkipRes& answer) { StoreGains(answer, answer.itemDataList); };
  const auto answer = co_await AppMsgPackDataApi::Post<QuestSkipRes>(QuestSkipUrl, request, store, onError);
  if (answer) co_await RefreshBalance();
  co_return answer;
}

RoutineOf<AwaitedAnswer<GetResultRes>> QuestOutBattleApi::GetTutorialResult(GetTutorialResultReq request,
                                                                            ApiErrors onError) {
  const auto store = [](const GetResultRes& answer) {
    // The item list is passed empty here, where GetResult passes skipItemList.
    StoreGains(answer, {});
    QuestOutBattleEffectModelRepository::Follow(answer.effectList);
  };
  const auto answer = co_await AppMsgPackDataApi::Post<GetResultRes>(GetTutorialResultUrl, request, store, onError);
  if (answer) co_await RefreshBalance();
  co_return answer;
}

}  // namespace Varek::Net::Http::QuestOutBattle
