/*
 * Posts the calls of a guild battle and puts what they bring into GvgBattleDataManager. Most
 * methods hand Post an address, the caller's callbacks, a request and, where something is to be
 * kept, one of the storing functions above. GetInfo lays down the whole battle; later answers
 * replace its cards or arts, or change the player's own member. Calls without a storing function
 * leave their answer to the caller.
 */
#include "game/net/gvg_battle/GvgBattleApi.h"

#include "common/data/DeepCopyUtil.h"
#include "game/data/gvg_battle/GvgBattleDataManager.h"
#include "game/model/gvg_battle/GvgBattleGuildMemberModel.h"
#include "game/net/common/PlainCall.h"

namespace Varek::Net::Http::GvgBattle {
namespace {

// ---- What answers leave in the store

GvgBattleDataManager& Store() { return GvgBattleDataManager::Instance(); }

// Who only watches has no member here.
template <class Change>
void ChangeOwnMember(Change change) {
  // The member is looked up for each change and not kept, since StoreBattle puts a new member list
  // into the store.
  if (const auto own = Model::GvgBattle::GvgBattleGuildMemberModelRepository::FindOwn()) change(own);
}
// The amount is what was spent, not what is left, so it must be applied just once for each answer.
void SpendSp(int amount) {
  ChangeOwnMember([=](auto& own) { own.UseSp(amount); });
}

// Puts new objects in place of the old ones, so code that holds a part of the battle should read
// it from the store again afterwards. The player's arts, the deck list and the history aren't
// among these and stay until their own calls replace them.
void StoreBattle(const GvgBattleGetInfoRes& info) {
  auto& store = Store();
  store.gvgBattleArt = DeepCopyUtil::Share(info.art);
  store.gvgBattleCard = DeepCopyUtil::Share(info.card);
  store.gvgBattleCounterFlag = DeepCopyUtil::Share(info.counterFlag);
  store.gvgBattleGeneral = MakePtr<GvgBattleGeneralValue>(info.general);
  store.gvgBattleGuild = DeepCopyUtil::Share(info.guild);
  store.gvgBattle = MakePtr<GvgBattleValue>(info.gvgData);
  store.gvgBattleGuildMember = DeepCopyUtil::Share(info.member);
  store.gvgBattleSiege = DeepCopyUtil::Share(info.siege);
  store.gvgBattleUltimateArtInfo = info.ultimateArtList;
  store.gvgBattleGuildShip = DeepCopyUtil::Share(info.guildShip);
  store.gvgUltimateArtInfo = DeepCopyUtil::Share(info.gvgUltimateArtInfo);
}

// Keeps only the page fetched last; pages aren't joined, and a page of another history type
// replaces it too.
void StoreHistory(const GvgBattleGetBattleHistoryRes& answer) { Store().gvgBattleHistory = answer.history; }

// Writes the same field as StoreBattle, so whichever answer comes last decides the cards.
void StoreCards(const std::vector<GvgBattleCardRecord>& cards) { Store().gvgBattleCard = DeepCopyUtil::Share(cards); }
void StoreArts(const std::vector<GvgBattleUserArtRecord>& arts) {
  Store().gvgBattleUserArt = DeepCopyUtil::Share(arts);
}
void StoreArtList(const GvgBattleGetArtListRes& answer) { StoreArts(answer.userArt); }
void StoreDeck(const GvgBattleGetCurrentDeckDataRes& answer) { StoreCards(answer.card); }
// Does the work of StoreDeck and StoreArtList from a single answer, so cards and arts come from
// the same moment.
void StoreHand(const GvgBattleGetCurrentUserDataRes& answer) {
  StoreCards(answer.card);
  StoreArts(answer.userArt);
}
void StoreReloadedDeck(const GvgBattleReloadDeckRes& answer) {
  StoreCards(answer.card);
  SpendSp(answer.reloadDeckInfo.usedSp);
}

// Leaves the cards in play alone; these change when a deck is really chosen, in StoreChangedDeck.
void StoreDeckList(const GvgBattleGetDeckListRes& answer) {
  Store().deckChangeInfo = answer.deckChangeInfo;
  Store().gvgBattleDeck = answer.deck;
}
// Uses the answer's deckChangeInfo only for its cost. The one in the store, from GetDeckList,
// isn't renewed here.
void StoreChangedDeck(const GvgBattleChangeDeckPlayerRes& answer) {
  StoreCards(answer.card);
  SpendSp(answer.deckChangeInfo.usedSp);
}
void StoreCharacterStates(const DeckCharacterStateRes& answer) { Store().ReplaceCharacterState(answer.member); }

// Sets the SP to the value in the answer instead of adding the amount that was requested, so the
// two may differ without harm to the stored value.
void StoreRecoveredSp(const GvgBattleEndSpRecoveryRes& answer) {
  ChangeOwnMember([&](auto& own) { own.SetSp(answer.gvgSp); });
}
void StoreNotification(const GvgBattleSendNotificationToGuildMemberRes& answer) {
  // Before a battle has been stored there is no general record to mark, and the flag is dropped. A
  // refusal leaves it as it was.
  if (answer.success && Store().gvgBattleGeneral) Store().gvgBattleGeneral->isNotificationSended = true;
}

// ---- Posting

template <class Res, class Req = GvgBattleEmptyReq>
ApiCall<Res, Req> Post(const char* url, const std::function<void(const Res&)>& onSuccess, const ApiErrors& onError,
                       std::type_identity_t<void (*)(const Res&)> store = nullptr, const Req& request = {}) {
  // Res is deduced from onSuccess alone. type_identity_t keeps store out of the deduction, which
  // is why callers can pass nullptr for it.
  return PlainCall<Res, Req>{url, store}(request, onSuccess, onError);
}

}  // namespace

using Api = GvgBattleApi;

// ---- Reading the battle

Api::Call<GvgBattleGetInfoRes> GvgBattleApi::GetInfo(OnAnswer<GvgBattleGetInfoRes> onSuccess, ApiErrors onError) {
  // No request is named, so Post sends a GvgBattleEmptyReq.
  return Post("/api/gvg/get_info", onSuccess, onError, StoreBattle);
}

Api::Call<BattleStatusCheckRes, BattleStatusCheckReq> GvgBattleApi::BattleStatusCheck(
    int gvgDataId, OnAnswer<BattleStatusCheckRes> onSuccess, ApiErrors onError) {
  return Post("/api/gvg/battle_status_check", onSuccess, onError, nullptr, BattleStatusCheckReq{gvgDataId});
}

Api::Call<GetBattleResultRes, GetBattleResultReq> GvgBattleApi::GetBattleResultForRealTime(
    int battleNum, int gvgDataId, OnAnswer<GetBattleResultRes> onSuccess, ApiErrors onError) {
  // Both fields are ints filled by position: battleNum comes first, then gvgDataId.
  return Post("/api/gvg/get_battle_result", onSuccess, onError, nullptr, GetBattleResultReq{battleNum, gvgDataId});
}

Api::Call<GvgBattleGetBattleHistoryRes, GvgBattleGetBattleHistoryReq> GvgBattleApi::GetBattleHistory(
    HistoryType historyType, int pageNum, OnAnswer<GvgBattleGetBattleHistoryRes> onSuccess, ApiErrors onError) {
  return Post("/api/gvg/get_battle_history", onSuccess, onError, StoreHistory,
              GvgBattleGetBattleHistoryReq{static_cast<int>(historyType), pageNum});
}

// ---- The player's cards and arts

Api::Call<GvgBattleGetArtListRes> GvgBattleApi::GetArtList(OnAnswer<GvgBattleGetArtListRes> onSuccess,
                                                           ApiErrors onError) {
  return Post("/api/gvg/get_art_list", onSuccess, onError, StoreArtList);
}

Api::Call<GvgBattleGetCurrentDeckDataRes> GvgBattleApi::GetCurrentDeckData(
    OnAnswer<GvgBattleGetCurrentDeckDataRes> onSuccess, ApiErrors onError) {
  return Post("/api/gvg/get_current_deck_data", onSuccess, onError, StoreDeck);
}

ApiCall<GvgBattleGetCurrentUserDataRes> GvgBattleApi::GetCurrentUserData(
    OnAnswer<GvgBattleGetCurrentUserDataRes> onSuccess, ApiErrors onError) {
  // Post would give a call with GvgBattleEmptyReq as its request type. This one is declared
  // without a request type, so it uses PlainCall directly.
  return PlainCall<GvgBattleGetCurrentUserDataRes>{"/api/gvg/get_current_user_data", StoreHand}(onSuccess, onError);
}

Api::Call<GvgBattleReloadDeckRes> GvgBattleApi::ReloadDeck(OnAnswer<GvgBattleReloadDeckRes> onSuccess,
                                                           ApiErrors onError) {
  return Post("/api/gvg/reload_deck", onSuccess, onError, StoreReloadedDeck);
}

// ---- Changing deck, row and player

Api::Call<GvgBattleGetDeckListRes> GvgBattleApi::GetDeckList(OnAnswer<GvgBattleGetDeckListRes> onSuccess,
                                                             ApiErrors onError) {
  return Post("/api/gvg/get_deck_list", onSuccess, onError, StoreDeckList);
}

Api::Call<GvgBattleChangeDeckPlayerRes, GvgBattleChangeDeckPlayerReq> GvgBattleApi::ChangeDeckPlayer(
    int deckDataId, OnAnswer<GvgBattleChangeDeckPlayerRes> onSuccess, ApiErrors onError) {
  // The answer brings the new deck's cards and its cost together, and both are stored from it.
  return Post("/api/gvg/change_deck_player", onSuccess, onError, StoreChangedDeck,
              GvgBattleChangeDeckPlayerReq{deckDataId});
}

ApiCall<DeckCharacterStateRes> GvgBattleApi::GetDeckCharacterState(
    std::vector<int> changeUserList,
    std::function<void(const std::vector<int>&, const DeckCharacterStateRes&)> onSuccess, ApiErrors onError) {
  // The list isn't sent; it is captured by value because the answer comes after this method has
  // returned. With {7, 9}, the states in the answer are all stored, and onSuccess gets {7, 9}
  // along with them.
  const auto tell = [=](const DeckCharacterStateRes& answer) {
    // Calling an empty std::function throws, and onSuccess is empty by default.
    if (onSuccess) onSuccess(changeUserList, answer);
  };
  return PlainCall<DeckCharacterStateRes>{"/api/gvg/get_deck_character_state", StoreCharacterStates}(tell, onError);
}

Api::Call<GvgBattleGetPartySequenceChangeMemberListRes> GvgBattleApi::GetPartySequenceChangeMemberList(
    OnAnswer<GvgBattleGetPartySequenceChangeMemberListRes> onSuccess, ApiErrors onError) {
  return Post("/api/gvg/get_party_sequence_change_member_list", onSuccess, onError);
}

Api::Call<GvgBattleChangeAiModeRes, GvgBattleChangeAiModeReq> GvgBattleApi::ChangeAiMode(
    bool isAi, OnAnswer<GvgBattleChangeAiModeRes> onSuccess, ApiErrors onError) {
  // The new mode is known from isAi, which a plain function pointer like store can't capture, so
  // the storing is wrapped around onSuccess and runs before it. The type is written out because
  // Post can't deduce Res from a bare lambda.
  const OnAnswer<GvgBattleChangeAiModeRes> storeFirst = [=](const GvgBattleChangeAiModeRes& answer) {
    // Capturing by reference is enough here, as ChangeOwnMember runs the change before it returns.
    if (answer.success) ChangeOwnMember([&](auto& own) { own.ChangeAi(isAi); });
    if (onSuccess) onSuccess(answer);
  };
  // Passes nullptr as store, since storeFirst already does that work.
  return Post("/api/gvg/change_ai_mode", storeFirst, onError, nullptr, GvgBattleChangeAiModeReq{isAi});
}

// ---- Recovering SP, calling the guild

Api::Call<GvgBattleGetSpRecoveryWaveInfoRes> GvgBattleApi::GetSpRecoveryWaveInfo(
    OnAnswer<GvgBattleGetSpRecoveryWaveInfoRes> onSuccess, ApiErrors onError) {
  return Post("/api/gvg/get_sp_recovery_wave_info", onSuccess, onError);
}

Api::Call<GvgBattleEndSpRecoveryRes, GvgBattleEndSpRecoveryReq> GvgBattleApi::EndSpRecovery(
    int recoverySpValue, OnAnswer<GvgBattleEndSpRecoveryRes> onSuccess, ApiErrors onError) {
  // The requested amount goes out, but the own member takes its SP from the answer.
  return Post("/api/gvg/end_sp_recovery", onSuccess, onError, StoreRecoveredSp,
              GvgBattleEndSpRecoveryReq{recoverySpValue});
}

Api::Call<GvgBattleSendNotificationToGuildMemberRes> GvgBattleApi::SendNotification(
    OnAnswer<GvgBattleSendNotificationToGuildMemberRes> onSuccess, ApiErrors onError) {
  return Post("/api/gvg/send_notification_to_guild_member", onSuccess, onError, StoreNotification);
}

// ---- Watching

Api::Call<SendToVOZMessageRes, SendToVOZMessageReq> GvgBattleApi::SendToVOZMessage(
    const std::string& message, int messageType, int language, int battleNum, int gvgDataId, int targetGuildDataId,
    int isGvgPlayer, OnAnswer<SendToVOZMessageRes> onSuccess, ApiErrors onError) {
  // Filled by position, and all fields after the message are ints, so a swapped pair would compile
  // and send wrong values.
  return Post(
      "/api/voz_chat/send_message", onSuccess, onError, nullptr,
      SendToVOZMessageReq{message, messageType, language, battleNum, gvgDataId, targetGuildDataId, isGvgPlayer});
}

Api::Call<ReportVOZChatRes, ReportVOZChatReq> GvgBattleApi::ReportVOZChat(const std::string& message, int messageId,
                                                                          OnAnswer<ReportVOZChatRes> onSuccess,
                                                                          ApiErrors onError) {
  return Post("/api/voz_chat/report", onSuccess, onError, nullptr, ReportVOZChatReq{message, messageId});
}

ApiCall<ReplayListRes> GvgBattleApi::GetReplayList(OnAnswer<ReplayListRes> onSuccess, ApiErrors onError) {
  // Stores nothing, so looking through recordings doesn't disturb the battle in the store.
  return PlainCall<ReplayListRes>{"/api/gvg_watching/get_replay_list"}(onSuccess, onError);
}

}  // namespace Varek::Net::Http::GvgBattle
