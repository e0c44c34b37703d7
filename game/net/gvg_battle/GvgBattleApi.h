#pragma once
#include "game/data/gvg_replay/GvgReplayBattleContext.h"
#include "game/net/common/AppMsgPackDataApi.h"
#include "game/net/firestore/FirestoreAgent.h"
#include "game/net/gvg_battle/GvgBattleCalls.h"
#include "game/net/gvg_battle/GvgReplayRecords.h"

namespace Varek::Net::Http::GvgBattle {

using Data::GvgReplay::GvgReplayBattleContext;
using GvgBattleReplay::GvgBattleHistoryDataListRes;
using GvgBattleReplay::GvgBattleUserDataHistory;
using GvgBattleReplay::ReplayGvgSituationHistoryRes;
using GvgBattleReplay::ReplayListRes;
using Socket::GvgBattle::Response::GvgBattleSystemScheduleInfoRes;
using Socket::GvgBattle::Response::GvgBattleUserActRes;

// The calls that read a guild battle and change the player's part in it, and the documents of those who watch one; the
// fight itself goes over the relay. What an answer brings for GvgBattleDataManager is there before the caller hears of
// it, and a call that fails stores nothing.
//
//   GvgBattleApi::ReloadDeck(Guarded(this, [this](const auto&) { hand->Refresh(); }), onError);
struct GvgBattleApi {
  template <class Res, class Req = GvgBattleEmptyReq>
  using Call = ApiCall<Res, Req>;
  template <class Res>
  using OnAnswer = std::type_identity_t<std::function<void(const Res&)>>;

  // --- Reading the battle. The first replaces the whole battle in the store.

  static Call<GvgBattleGetInfoRes> GetInfo(OnAnswer<GvgBattleGetInfoRes> onSuccess = {}, ApiErrors onError = {});
  static Call<BattleStatusCheckRes, BattleStatusCheckReq> BattleStatusCheck(
      int gvgDataId, OnAnswer<BattleStatusCheckRes> onSuccess = {}, ApiErrors onError = {});
  static Call<GetBattleResultRes, GetBattleResultReq> GetBattleResultForRealTime(
      int battleNum, int gvgDataId, OnAnswer<GetBattleResultRes> onSuccess = {}, ApiErrors onError = {});
  static Call<GvgBattleGetBattleHistoryRes, GvgBattleGetBattleHistoryReq> GetBattleHistory(
      HistoryType historyType, int pageNum, OnAnswer<GvgBattleGetBattleHistoryRes> onSuccess = {},
      ApiErrors onError = {});

  // --- The player's cards and arts. These replace them in the store; a reload also takes its SP from the own member.

  static Call<GvgBattleGetArtListRes> GetArtList(OnAnswer<GvgBattleGetArtListRes> onSuccess = {},
                                                 ApiErrors onError = {});
  static Call<GvgBattleGetCurrentDeckDataRes> GetCurrentDeckData(
      OnAnswer<GvgBattleGetCurrentDeckDataRes> onSuccess = {}, ApiErrors onError = {});
  static ApiCall<GvgBattleGetCurrentUserDataRes> GetCurrentUserData(
      OnAnswer<GvgBattleGetCurrentUserDataRes> onSuccess = {}, ApiErrors onError = {});
  static Call<GvgBattleReloadDeckRes> ReloadDeck(OnAnswer<GvgBattleReloadDeckRes> onSuccess = {},
                                                 ApiErrors onError = {});

  // --- Changing deck, row and player

  static Call<GvgBattleGetDeckListRes> GetDeckList(OnAnswer<GvgBattleGetDeckListRes> onSuccess = {},
                                                   ApiErrors onError = {});
  static Call<GvgBattleChangeDeckPlayerRes, GvgBattleChangeDeckPlayerReq> ChangeDeckPlayer(
      int deckDataId, OnAnswer<GvgBattleChangeDeckPlayerRes> onSuccess = {}, ApiErrors onError = {});
  // Brings the states of all members, and gives the callback the list of those whose change was noticed.
  static ApiCall<DeckCharacterStateRes> GetDeckCharacterState(
      std::vector<int> changeUserList,
      std::function<void(const std::vector<int>& changeUserList, const DeckCharacterStateRes&)> onSuccess = {},
      ApiErrors onError = {});
  static Call<GvgBattleGetPartySequenceChangeMemberListRes> GetPartySequenceChangeMemberList(
      OnAnswer<GvgBattleGetPartySequenceChangeMemberListRes> onSuccess = {}, ApiErrors onError = {});
  // The own member changes only when the answer says success.
  static Call<GvgBattleChangeAiModeRes, GvgBattleChangeAiModeReq> ChangeAiMode(
      bool isAi, OnAnswer<GvgBattleChangeAiModeRes> onSuccess = {}, ApiErrors onError = {});

  // --- Recovering SP, calling the guild

  static Call<GvgBattleGetSpRecoveryWaveInfoRes> GetSpRecoveryWaveInfo(
      OnAnswer<GvgBattleGetSpRecoveryWaveInfoRes> onSuccess = {}, ApiErrors onError = {});
  static Call<GvgBattleEndSpRecoveryRes, GvgBattleEndSpRecoveryReq> EndSpRecovery(
      int recoverySpValue, OnAnswer<GvgBattleEndSpRecoveryRes> onSuccess = {}, ApiErrors onError = {});
  static Call<GvgBattleSendNotificationToGuildMemberRes> SendNotification(
      OnAnswer<GvgBattleSendNotificationToGuildMemberRes> onSuccess = {}, ApiErrors onError = {});

  // --- Watching

  static Call<SendToVOZMessageRes, SendToVOZMessageReq> SendToVOZMessage(const std::string& message, int messageType,
                                                                         int language, int battleNum, int gvgDataId,
                                                                         int targetGuildDataId, int isGvgPlayer,
                                                                         OnAnswer<SendToVOZMessageRes> onSuccess = {},
                                                                         ApiErrors onError = {});
  static Call<ReportVOZChatRes, ReportVOZChatReq> ReportVOZChat(const std::string& message, int messageId,
                                                                OnAnswer<ReportVOZChatRes> onSuccess = {},
                                                                ApiErrors onError = {});
  static ApiCall<ReplayListRes> GetReplayList(OnAnswer<ReplayListRes> onSuccess = {}, ApiErrors onError = {});

  // --- The documents of a recording. Everybody is called back on the main thread.

  using Action = std::function<void()>;
  template <class T>
  using SharedList = Ptr<std::vector<T>>;  // grows while the documents are read

  static void GetFirestoreReplayBattleContext(int battleNum, int gvgDataId, OnAnswer<GvgReplayBattleContext> callback,
                                              ApiErrors onError = {});
  static void GetFirestoreReplayGvgBattleUserDataHistory(int battleNum, int gvgDataId,
                                                         OnAnswer<std::vector<GvgBattleUserDataHistory>> callback,
                                                         ApiErrors onError = {});
  // The list grows in the order of the documents' numbers, without those that are damaged or bring nothing. callback
  // comes once, after the first undamaged one (the list may still be empty) or at the end, and then endCallback;
  // neither comes when onError does.
  static void GetFirestoreReplayGvgHistoryJson(int battleNum, int gvgDataId,
                                               SharedList<GvgBattleHistoryDataListRes> historyDataList, Action callback,
                                               Action endCallback, ApiErrors onError = {});
  static void GetFirestoreReplayGvgSituationHistoryJson(int battleNum, int gvgDataId,
                                                        SharedList<ReplayGvgSituationHistoryRes> situationHistoryList,
                                                        Action callback, Action endCallback, ApiErrors onError = {});

  // --- The documents of a running battle. Each gives two actions: the first starts it, the second stops it for good.
  // Query times are seconds since 1970; only later documents come.

  using Listening = std::array<Action, 2>;

  static Listening ListenFirestoreRealTimeGvgHistoryJson(int battleNum, int gvgDataId,
                                                         OnAnswer<GvgBattleUserActRes> callback);
  static Listening ListenFirestoreRealTimeGvgSituationHistoryJson(int battleNum, int gvgDataId,
                                                                  OnAnswer<GvgBattleSystemScheduleInfoRes> callback);
  static Listening ListenFirestoreRealTimeGvgBattleUserDataHistory(int battleNum, int gvgDataId,
                                                                   OnAnswer<GvgBattleUserDataHistory> callback);
  static Listening ListenFirestoreDelayPlayGvgHistoryJson(int battleNum, int gvgDataId, double queryTime,
                                                          OnAnswer<GvgBattleHistoryDataListRes> callback);
  static Listening ListenFirestoreDelayPlayGvgSituationHistoryJson(int battleNum, int gvgDataId, double queryTime,
                                                                   OnAnswer<ReplayGvgSituationHistoryRes> callback);
  // What the spectators of one guild write, change and remove.
  static Listening ListenFirestoreGvgSupporterChat(
      int battleNum, int gvgDataId, int guildDataId, double queryTime,
      std::function<void(const GvgBattleSpectateChatRecord&, FirestoreAgent::ChangeType)> callback);
};

}  // namespace Varek::Net::Http::GvgBattle

namespace Varek {
using Net::Http::GvgBattle::GvgBattleApi;
}
