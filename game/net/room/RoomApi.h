/*
 * Declares the calls for furnished rooms as constants that pair a URL with the types sent and
 * received and, for many of them, the local tables that the call affects. The lists also name
 * tables for which the answer brings no rows, where the change has made the old rows out of date.
 * Reading calls bring whole lists or single rows, and changing calls bring the rows they touched.
 * Sending an item back to storage is written out by hand, because the item rows in its answer have
 * to be deleted and not stored.
 */
#pragma once
#include "game/data/user/UserDataRecord.h"
#include "game/net/common/StoringCall.h"
#include "game/net/room/RoomRecords.h"

namespace Varek::Net::Http::Room {

// The rooms that players furnish. The local tables hold the rooms of whoever was asked for last: the player's own, or
// those of somebody visited.
struct RoomApi {
  // The two expansion tables are named here and not for GetTargetRoomInfo, whose answer has no
  // such rows. A visit therefore leaves the player's own expansion rows out of its list.
  static constexpr StoringCall<GetMyRoomInfoRes> GetMyRoomInfo{
      "/api/room/get_my_room_info", tablesOf<RoomUserDataRecord, RoomDetailRecord, RoomDataRecord, RoomItemDataRecord,
                                             ExpandRoomRecord, ExpandStorageRecord>};
  static constexpr StoringCall<GetRoomInfoRes, GetRoomInfoReq> GetTargetRoomInfo{
      "/api/room/get_target_room_info",
      tablesOf<RoomUserDataRecord, RoomDetailRecord, RoomDataRecord, RoomItemDataRecord>};
  static constexpr StoringCall<GetRoomItemMstListRes> GetRoomItemMstList{"/api/room/get_room_item_mst_list",
                                                                         tablesOf<RoomItemMstRecord>};
  static constexpr StoringCall<GetRoomItemDataListRes, GetRoomDetaReq> GetRoomItemDataList{
      "/api/room/get_room_item_data_list", tablesOf<RoomItemDataRecord>};
  // The URL is the same as for GetRoomItemDataList. The difference is the request: that one sends
  // a roomDataId, this one has no request type and so names no room.
  static constexpr StoringCall<GetRoomItemDataListRes> GetAllRoomItemDataList{"/api/room/get_room_item_data_list",
                                                                              tablesOf<RoomItemDataRecord>};
  static constexpr StoringCall<GetRoomUserDataRes> GetRoomUserData{"/api/room/get_room_user_data",
                                                                   tablesOf<RoomUserDataRecord>};
  static constexpr StoringCall<GetRoomDataListRes> GetRoomDataList{"/api/room/get_room_data_list",
                                                                   tablesOf<RoomDataRecord>};
  static constexpr StoringCall<GetRoomStorageDataListRes> GetRoomStorageDataList{"/api/room/get_room_storage_data_list",
                                                                                 tablesOf<RoomStorageDataRecord>};
  static constexpr StoringCall<GetRoomDetailInfoRes, GetRoomDetaReq> GetRoomDetailInfo{"/api/room/get_room_detail_info",
                                                                                       tablesOf<RoomDetailRecord>};
  static constexpr StoringCall<GetRoomDetailInfoListRes> GetRoomDetailListInfo{"/api/room/get_room_detail_info_list",
                                                                               tablesOf<RoomDetailRecord>};
  // Brings just the two expansion rows that GetMyRoomInfo brings along with the rooms.
  static constexpr StoringCall<GetRoomExpandInfoRes> GetRoomExpandInfo{"/api/room/get_room_expand_info",
                                                                       tablesOf<ExpandRoomRecord, ExpandStorageRecord>};

  // The answer has the item's row and the storage row, but no detail row, although placing an item
  // affects the details: hence their table is named here.
  static constexpr StoringCall<SetRoomItemRes, SetRoomItemReq> SetRoomItem{"/api/room/set_room_item",
                                                                           tablesOf<RoomDetailRecord>};
  // The answer is a list of item rows, like that of the reading calls. No table is named, since a
  // move answers with the rows themselves and concerns no other kind of row.
  static constexpr StoringCall<GetRoomItemDataListRes, MoveRoomItemReq> MoveRoomItem{"/api/room/move_room_item"};
  static constexpr StoringCall<ChangeRoomItemRes, ChangeRoomItemReq> ChangeRoomItem{"/api/room/change_room_item"};
  static constexpr StoringCall<SetRoomPosterRes, SetPosterReq> SetPoster{"/api/room/set_poster"};
  // The answer type has no room rows of its own, so the detail table is named to keep an old row
  // from outliving the like.
  static constexpr StoringCall<BasicResponce, LikeRoomReq> LikeRoom{"/api/room/like_room", tablesOf<RoomDetailRecord>};
  // The player's row is fetched anew, for the gold.
  static constexpr StoringCall<SellRoomItemRes, SellRoomItemReq> SellRoomItem{"/api/room/sell_room_item",
                                                                              tablesOf<Data::User::UserDataRecord>};
  // The coin and the money call differ only in their URL. Both bring the expansion row, while the
  // details are named without being part of the answer.
  static constexpr StoringCall<ExpandRoomNumRes> ExpandRoomNumCoin{"/api/room/expand_room_num_coin",
                                                                   tablesOf<ExpandRoomRecord, RoomDetailRecord>};
  static constexpr StoringCall<ExpandRoomNumRes> ExpandRoomNumMoney{"/api/room/expand_room_num_money",
                                                                    tablesOf<ExpandRoomRecord, RoomDetailRecord>};
  static constexpr StoringCall<ExpandRoomStorageRes> ExpandRoomStorageCoint{
      "/api/room/expand_room_storage_coin", tablesOf<ExpandStorageRecord, RoomUserDataRecord>};

  // The rows in this answer are those that the room loses.
  static auto BackStorageRoomItem(int roomItemDataId, std::function<void(const BackStorageRoomItemRes&)> callback = {},
                                  ApiErrors onError = {}) {
    // Takes the place of the caller's callback in the call below, and owns that callback, because
    // the answer comes after this method has returned.
    const auto store = [callback = std::move(callback)](const BackStorageRoomItemRes& answer) {
      Rdb& tables = Rdb::Instance();
      // The answer has no detail rows, so those of all rooms are dropped and not only the one that
      // changed.
      tables.DeleteAll(RecordTypeOf<RoomDetailRecord>());
      // Only the listed rows go; the other items stay in the table. Storing the whole answer in
      // one go would put these rows back into the room.
      tables.DeleteList<RoomItemDataRecord>(answer.roomItemDataList);
      tables.RegistrationDataAtLocalDB(answer.roomStorageDataList);
      StoreAnswer(answer.cardDataList);
      // Comes last, so that the callback finds the tables already changed. It may be empty, and
      // calling an empty std::function throws.
      if (callback) callback(answer);
    };
    return AppMsgPackDataApi::Post<BackStorageRoomItemRes>(
        "/api/room/back_storage_room_item", BackStorageRoomItemReq{roomItemDataId}, store, std::move(onError));
  }
};

}  // namespace Varek::Net::Http::Room
