#pragma once
#include "game/data/card/CardDataRecord.h"
#include "game/net/common/StoringCall.h"
#include "game/net/deck/DeckRecords.h"

namespace Varek::Net::Http::Deck {

// A call that changes decks. When its result is true it drops the tables that have become stale, and the next read
// fetches them. The decks in its answer are never stored: one of them would pass for the whole list.
template <class Res, class Req>
struct DeckChange {
  const char* url;
  Common::Tables stale;

  auto operator()(const Req& request, std::function<void(const Res&)> callback = {},
                  const ApiErrors& onError = {}) const {
    const auto follow = [stale = stale, callback = std::move(callback)](const Res& answer) {
      std::optional<UserDataRecord> user;
      if constexpr (requires { answer.userData; }) user = answer.userData;
      if (answer.result) StoreAnswer(user, stale);
      if (callback) callback(answer);
    };
    return AppMsgPackDataApi::Post<Res>(url, request, follow, onError);
  }
};

// An answer whose result or success is false is a refusal, which the caller tells the player.
//
//   const auto answer = co_await DeckApi::CopyDeck({.deckDataId = id}, {}, onError);
//   if (!answer->result) Tell(answer->message);
struct DeckApi {
  static constexpr auto& listTables =
      tablesOf<DeckDataRecord, UserCharacterBonusData, CharacterBoardBonusDataListRecord>;
  static constexpr auto& slotTables = tablesOf<DeckDetailDataRecord, SupportJobDataRecord>;
  static constexpr auto& deckTables = tablesOf<DeckDataRecord, DeckDetailDataRecord, SupportJobDataRecord>;
  static constexpr auto& deckAndCardTables =
      tablesOf<DeckDataRecord, DeckDetailDataRecord, SupportJobDataRecord, Data::Card::CardDataRecord>;
  static constexpr auto& deckCardAndUserTables =
      tablesOf<DeckDataRecord, DeckDetailDataRecord, SupportJobDataRecord, Data::Card::CardDataRecord, UserDataRecord>;

  static constexpr StoringCall<DeckDataListRes, FieldlessReq> GetDeckDataList{"/api/deck/get_deck_data_list",
                                                                              listTables};
  // The tables hold the slots of one deck at a time.
  static constexpr StoringCall<DeckDetailDataListRes, DeckDetailDataListReq> GetDeckDetailDataList{
      "/api/deck/get_deck_detail_data", slotTables};

  static constexpr DeckChange<UpdateDeckCardDataRes, UpdateDeckCardDataReq> UpdateDeckCardData{
      "/api/deck/update_deck_card_data", deckAndCardTables};
  // Afterwards the player's own row is gone, until UserModelRepository::GetUserData has fetched it.
  static constexpr DeckChange<UpdateIsGvgDeckRes, UpdateIsGvgDeckReq> UpdateIsGvgDeck{
      "/api/deck/update_is_gvg_deck_fact", deckCardAndUserTables};
  static constexpr DeckChange<UpdateIsGvgSubSetDeckRes, UpdateIsGvgSubSetDeckReq> UpdateIsGvgSubSetDeck{
      "/api/deck/update_gvg_sub_set", deckAndCardTables};
  static constexpr DeckChange<DeckCopyRes, DeckCopyReq> CopyDeck{"/api/deck/deck_copy_fact", deckTables};
  static constexpr DeckChange<DeckDeleteRes, DeckDeleteReq> DeleteDeck{"/api/deck/deck_delete_fact", deckAndCardTables};
  static constexpr DeckChange<DeckRenameRes, DeckRenameReq> RenameDeck{"/api/deck/deck_rename_fact",
                                                                       tablesOf<DeckDataRecord>};
  static constexpr DeckChange<DeckCreateRes, DeckCreateReq> CreateDeck{"/api/deck/create_deck_card_fact", deckTables};

  static constexpr StoringCall<DeckRecommendRes, DeckRecommendReq> GetRecommendDeckData{
      "/api/deck/get_recommend_deck_for_varek"};
  static constexpr StoringCall<GetBonusDeckRes, GetBonusDeckReq> GetBonusDeck{"/api/deck/get_bonus_deck_id_list"};
  static constexpr const char* GetIsGvgOpenUrl = "/api/deck/is_gvg_Open";
  static ApiCall<GetIsGvgOpenRes> GetIsGvgOpen(std::function<void(const GetIsGvgOpenRes&)> callback = {},
                                               const ApiErrors& onError = {});

  static void DeleteRecordsAtGetDeckData();
  static void DeleteRecordsAtGetDeckDetailData();
};

}  // namespace Varek::Net::Http::Deck

namespace Varek {
using Net::Http::Deck::DeckApi;
}
