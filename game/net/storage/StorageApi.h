/*
 * Declares the calls that list stored cards, move cards into and out of storage, sell or protect
 * them and set their story step. Each call is a constexpr object that binds a URL to its request
 * and answer types. Where the answer carries no changed rows, the call also names the tables that
 * the action makes stale. ProtectCard and UpdateCardStoryStep name none, because their answers
 * bring the one changed record.
 */
#pragma once
#include "game/data/item/ItemDataRecord.h"
#include "game/data/storage/CardStorageDataRecord.h"
#include "game/data/user/UserDataRecord.h"
#include "game/net/common/StoringCall.h"

namespace Varek::Net::Http::Storage {

using Data::Storage::CardStorageDataRecord;

struct GetCardStorageDataListRes {
  std::vector<CardStorageDataRecord> cardStorageDataList;
  RECORD(GetCardStorageDataListRes, cardStorageDataList)
};

// Cards on their way into storage go by cardDataId; the requests below go by cardStorageDataId.
// Both are plain ints, so the compiler won't notice if one is passed for the other.
struct StoreCardReq {
  std::vector<int> cardDataIdList;
  RECORD(StoreCardReq, cardDataIdList)
};
using StoreCardRes = CommonRes;

struct RestoreCardReq {
  std::vector<int> cardStorageDataIdList;
  RECORD(RestoreCardReq, cardStorageDataIdList)
};
using RestoreCardRes = CommonRes;

struct StorageCardSellReq {
  std::vector<int> cardStorageDataIdList;
  RECORD(StorageCardSellReq, cardStorageDataIdList)
};
// Brings the price but no rows, which is why SellCard has to name the tables that a sale changes.
struct StorageCardSellRes {
  bool success{};
  std::string message;
  int sellPrice{};
  RECORD(StorageCardSellRes, success, message, sellPrice)
};

struct StorageProtectCardReq {
  int cardStorageDataId{};
  bool isProtect{};
  RECORD(StorageProtectCardReq, cardStorageDataId, isProtect)
};
struct StorageProtectCardRes {
  bool success{};
  std::string message;
  std::optional<CardStorageDataRecord> cardStorageData;
  RECORD(StorageProtectCardRes, success, message, cardStorageData)
};

struct StorageUpdateCardStoryStepReq {
  int cardStorageDataId{};
  int step{};
  RECORD(StorageUpdateCardStoryStepReq, cardStorageDataId, step)
};
// Unlike the answer to ProtectCard it has no message, so a refusal shows only in success.
struct StorageUpdateCardStoryStepRes {
  bool success{};
  std::optional<CardStorageDataRecord> cardStorageData;
  RECORD(StorageUpdateCardStoryStepRes, success, cardStorageData)
};

// The warehouse. Moves and sales empty the tables that they touch, whatever the answer's success says.
struct StorageApi {
  // Shared by both directions of a move, since a card leaves one table and enters the other.
  static constexpr auto& cardTables = tablesOf<CardStorageDataRecord, Data::Card::CardDataRecord>;

  static constexpr StoringCall<GetCardStorageDataListRes, FieldlessReq> GetCardStorageDataList{
      "/api/card_storage/get_card_storage_data_list", tablesOf<CardStorageDataRecord>};
  static constexpr StoringCall<StoreCardRes, StoreCardReq> StoreCard{"/api/card_storage/store_card", cardTables};
  static constexpr StoringCall<RestoreCardRes, RestoreCardReq> RestoreCard{"/api/card_storage/restore_card",
                                                                           cardTables};
  // A sale touches the player's row and the items as well as the storage. The table of unstored
  // cards is left out, as only stored cards can be named in the request.
  static constexpr StoringCall<StorageCardSellRes, StorageCardSellReq> SellCard{
      "/api/card_storage/sell_card",
      tablesOf<CardStorageDataRecord, Data::User::UserDataRecord, Data::Item::ItemDataRecord>};
  static constexpr StoringCall<StorageProtectCardRes, StorageProtectCardReq> ProtectCard{
      "/api/card_storage/protect_card"};
  static constexpr StoringCall<StorageUpdateCardStoryStepRes, StorageUpdateCardStoryStepReq> UpdateCardStoryStep{
      "/api/card_storage/update_card_story_step"};
};

}  // namespace Varek::Net::Http::Storage

namespace Varek {
using Net::Http::Storage::StorageApi;
}  // namespace Varek
