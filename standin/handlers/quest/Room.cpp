/*
 * Keeps a player's rooms, the items placed in them and the store these items come from, and
 * answers the requests that show or change them. RoomsOf sets up the room record and the first
 * room on first use, so code that needs them calls it before reading the room list. Placing,
 * swapping, taking back and selling go through Store, which refuses to let a stock fall below
 * zero. Posters bypass the store: they link a placed item and a card to each other. Likes lie in
 * the world's shared data, since they concern two players.
 */
#include <algorithm>

#include "game/net/room/RoomApi.h"
#include "standin/player/PlayerRecords.h"
#include "standin/server/Handler.h"

namespace Standin {
namespace {

using namespace Varek::Net::Http::Room;
using Korvo::BriscEmptyReq;

// The objectType that marks a placed item as a poster, whose objectId is then a card and not a
// kind of room item. Taking an item back depends on it to choose between the card and the store.
constexpr int cardObject = 2;
// The same offer stands for all players and at all times: maxRoomNum is the ceiling that
// ExpandRooms checks, and money is the price taken for a room.
constexpr ExpandRoomRecord nextRoom{.maxRoomNum = 5, .nextRoomNum = 1, .coin = 100, .money = 10'000};
constexpr ExpandStorageRecord nextStorage{.maxStorageNum = 100, .addStorageNum = 10, .coin = 50};

// One like from one player to another on one day. Old rows aren't removed here; a count simply
// skips those of another day.
struct RoomLike {
  int fromUserId{}, toUserId{};
  Engine::DateTime day;

  RECORD(RoomLike, fromUserId, toUserId, day)
};

// The reference leads into the given vector, so it is good only until rows are added or erased.
// The vector must also outlive it, which is why temporary lists are named before they are passed
// in.
template <class Row, class Value>
Row& Find(std::vector<Row>& rows, Value Row::* column, const Value& value) {
  const auto found = std::ranges::find(rows, value, column);
  Require(found != rows.end(), "There is no such thing");
  return *found;
}

RoomDataRecord& AddRoom(Player& player) {
  auto& rooms = player.All<RoomDataRecord>();
  // Numbers follow on from the rooms there are, and the id joins user and number: the second room
  // of user 7 gets 7 * 100 + 2 = 702. Ids stay distinct between users while numbers are below 100,
  // which the ceiling of 5 ensures.
  const int number = static_cast<int>(rooms.size()) + 1, userId = player.account.userId;
  rooms.push_back({.roomDataId = userId * 100 + number, .userId = userId, .roomNum = number});
  return rooms.back();
}

// The first room comes by itself.
RoomUserDataRecord& RoomsOf(Player& player) {
  auto& rooms = player.One<RoomUserDataRecord>();
  // A userId of 0 means that the record was never filled. Once it is set, further calls return
  // here and add no second first room.
  if (rooms.userId) return rooms;
  const int userId = player.account.userId;
  rooms = {.roomUserDataId = userId, .userId = userId, .maxRoomNum = 1, .maxStorageNum = 20};
  AddRoom(player);
  return rooms;
}

std::vector<RoomDetailRecord> DetailsOf(Player& owner, const Player& guest) {
  int likes = 0;
  bool isLiked = false;
  // Likes go to the owner and not to a single room, so the rooms of one owner all show the same
  // count and the same isLiked.
  for (const auto& like : owner.world.shared.All<RoomLike>()) {
    if (like.toUserId != owner.account.userId || like.day != owner.world.Now().Date()) continue;
    likes++;
    isLiked |= like.fromUserId == guest.account.userId;
  }
  std::vector<RoomDetailRecord> details;
  for (const auto& room : owner.All<RoomDataRecord>())
    details.push_back({.roomDataId = room.roomDataId,
                       .roomSizeWidth = 8,
                       .roomSizeHeight = 6,
                       .todayLikedCount = likes,
                       .isLiked = isLiked,
                       .isRoomItemEmpty = std::ranges::none_of(owner.All<RoomItemDataRecord>(), [&](const auto& item) {
                         return item.roomDataId == room.roomDataId;
                       })});
  return details;
}

GetRoomInfoRes InfoOf(Player& owner, const Player& guest) {
  // Must come before the lists are read, because it creates the first room of an owner who has
  // none.
  const RoomUserDataRecord rooms = RoomsOf(owner);
  return {rooms, DetailsOf(owner, guest), owner.All<RoomDataRecord>(), owner.All<RoomItemDataRecord>()};
}

// Puts items into store, or takes them out.
RoomStorageDataRecord& Store(Player& player, int roomItemMstId, int num) {
  // There is one row for each kind of item, and a missing one is added with a stock of zero. Rows
  // remain when their stock runs out, so size + 1 is a free id. The returned reference can be lost
  // when a later call adds a row, so callers that go on working keep a copy.
  auto& storage = player.All<RoomStorageDataRecord>();
  auto row = std::ranges::find(storage, roomItemMstId, &RoomStorageDataRecord::roomItemMstId);
  if (row == storage.end())
    row = storage.insert(row,
                         {.roomStorageDataId = static_cast<int>(storage.size()) + 1, .roomItemMstId = roomItemMstId});
  // Checked before the stock changes: with 3 in store, a num of -4 is refused and the 3 remain.
  Require(row->num + num >= 0, "There are not so many in store");
  row->num += num;
  return *row;
}

const Handler myInfo("/api/room/get_my_room_info", [](const BriscEmptyReq&, Player& player) {
  return GetMyRoomInfoRes{InfoOf(player, player), nextRoom, nextStorage};
});
const Handler targetInfo("/api/room/get_target_room_info", [](const GetRoomInfoReq& request, Player& player) {
  Player* owner = player.world.Find(request.userId);
  Require(owner, "There is no such player");
  return InfoOf(*owner, player);
});
const Handler itemMasters("/api/room/get_room_item_mst_list", [](const BriscEmptyReq&, Player& player) {
  return GetRoomItemMstListRes{player.world.Master().All<RoomItemMstRecord>()};
});
const Handler items("/api/room/get_room_item_data_list", [](const GetRoomDetaReq& request, Player& player) {
  // A copy, so the filter below removes nothing from the player. A roomDataId of 0 leaves the
  // items of all rooms in the list.
  auto items = player.All<RoomItemDataRecord>();
  std::erase_if(items, [&](const auto& item) { return request.roomDataId && item.roomDataId != request.roomDataId; });
  return GetRoomItemDataListRes{items};
});
const Handler user("/api/room/get_room_user_data",
                   [](const BriscEmptyReq&, Player& player) { return GetRoomUserDataRes{RoomsOf(player)}; });
const Handler rooms("/api/room/get_room_data_list", [](const BriscEmptyReq&, Player& player) {
  // Called only so that the first room exists before the list is read.
  RoomsOf(player);
  return GetRoomDataListRes{player.All<RoomDataRecord>()};
});
const Handler storage("/api/room/get_room_storage_data_list", [](const BriscEmptyReq&, Player& player) {
  return GetRoomStorageDataListRes{player.All<RoomStorageDataRecord>()};
});
const Handler detail("/api/room/get_room_detail_info", [](const GetRoomDetaReq& request, Player& player) {
  auto details = DetailsOf(player, player);
  return GetRoomDetailInfoRes{Find(details, &RoomDetailRecord::roomDataId, request.roomDataId)};
});
const Handler details("/api/room/get_room_detail_info_list", [](const BriscEmptyReq&, Player& player) {
  return GetRoomDetailInfoListRes{DetailsOf(player, player)};
});
const Handler expandInfo("/api/room/get_room_expand_info",
                         [](const BriscEmptyReq&, Player&) { return GetRoomExpandInfoRes{nextRoom, nextStorage}; });

const Handler setItem("/api/room/set_room_item", [](const SetRoomItemReq& request, Player& player) {
  // The result isn't needed; the call refuses a room that isn't the player's before anything
  // leaves the store.
  Find(player.All<RoomDataRecord>(), &RoomDataRecord::roomDataId, request.roomDataId);
  const auto& kind =
      Find(player.All<RoomStorageDataRecord>(), &RoomStorageDataRecord::roomStorageDataId, request.roomStorageDataId);
  // Taking from the store comes before placing, so an item with no stock is refused and never
  // appears in the room.
  const RoomStorageDataRecord left = Store(player, kind.roomItemMstId, -1);
  auto& items = player.All<RoomItemDataRecord>();
  // New items go to the end and erasing keeps the order, so the last one has the highest id: after
  // 1, 2 and 5 comes 6.
  items.push_back({.roomItemDataId = items.empty() ? 1 : items.back().roomItemDataId + 1,
                   .userId = player.account.userId,
                   .roomDataId = request.roomDataId,
                   .objectId = left.roomItemMstId,
                   .keyRoomItemDataId = request.keyRoomItemDataId,
                   .positionX = request.positionX,
                   .positionY = request.positionY});
  return SetRoomItemRes{items.back(), left};
});
// A poster is an item of its own, which hangs on another one and shows a card.
const Handler setPoster("/api/room/set_poster", [](const SetPosterReq& request, Player& player) {
  auto& items = player.All<RoomItemDataRecord>();
  // Kept as a number, not a reference, because push_back below may move the items. As Find has
  // succeeded, the list isn't empty and back() may be used.
  const int frame = Find(items, &RoomItemDataRecord::roomItemDataId, request.keyRoomItemDataId).roomItemDataId;
  auto& card = Find(CardsOf(player), &CardDataRecord::cardDataId, request.objectId);
  items.push_back({.roomItemDataId = items.back().roomItemDataId + 1,
                   .userId = player.account.userId,
                   .roomDataId = request.roomDataId,
                   .objectType = cardObject,
                   .objectId = card.cardDataId,
                   .keyRoomItemDataId = frame});
  // The link runs both ways: the poster names the card in objectId, and the card names the poster
  // here. Taking the poster back has to undo both.
  card.roomItemDataId = items.back().roomItemDataId;
  return SetRoomPosterRes{items.back(), card};
});
const Handler move("/api/room/move_room_item", [](const MoveRoomItemReq& request, Player& player) {
  auto& item = Find(player.All<RoomItemDataRecord>(), &RoomItemDataRecord::roomItemDataId, request.roomItemDataId);
  item.positionX = request.positionX;
  item.positionY = request.positionY;
  return GetRoomItemDataListRes{{item}};
});
const Handler change("/api/room/change_room_item", [](const ChangeRoomItemReq& request, Player& player) {
  auto& item = Find(player.All<RoomItemDataRecord>(), &RoomItemDataRecord::roomItemDataId, request.roomItemDataId);
  // The new item is taken first, so if there is none the old one isn't put into store. Both are
  // copies, since the second call may add a row and move the first.
  const RoomStorageDataRecord taken = Store(player, request.objectId, -1), put = Store(player, item.objectId, 1);
  item.objectId = request.objectId;
  return ChangeRoomItemRes{{item}, {taken, put}};
});
// What hangs on an item goes with it.
const Handler back("/api/room/back_storage_room_item", [](const BackStorageRoomItemReq& request, Player& player) {
  BackStorageRoomItemRes answer;
  // Works out the answer while the items are still there and erases them only afterwards, because
  // erasing inside the loop would break it. An unknown id matches nothing and gives an empty
  // answer.
  for (const auto& item : player.All<RoomItemDataRecord>()) {
    if (item.roomItemDataId != request.roomItemDataId && item.keyRoomItemDataId != request.roomItemDataId) continue;
    answer.roomItemDataList.push_back(item);
    if (item.objectType != cardObject) {
      answer.roomStorageDataList.push_back(Store(player, item.objectId, 1));
      continue;
    }
    // A poster was never in store, so its card is released instead, with 0 meaning that it hangs
    // nowhere.
    auto& card = Find(CardsOf(player), &CardDataRecord::cardDataId, item.objectId);
    card.roomItemDataId = 0;
    answer.cardDataList.push_back(card);
  }
  std::erase_if(player.All<RoomItemDataRecord>(), [&](const auto& item) {
    return item.roomItemDataId == request.roomItemDataId || item.keyRoomItemDataId == request.roomItemDataId;
  });
  return answer;
});
const Handler like("/api/room/like_room", [](const LikeRoomReq& request, Player& player) {
  Player* owner = player.world.Find(request.toUserId);
  Require(owner, "There is no such player");
  // An owner without rooms yields no details and so counts as not yet liked. RoomsOf below then
  // creates the first room, which lets a second like on the same day be noticed.
  const bool wasLiked = std::ranges::any_of(DetailsOf(*owner, player), &RoomDetailRecord::isLiked);
  if (wasLiked) return Varek::BasicResponce{.message = "Once a day is enough."};
  player.world.shared.All<RoomLike>().push_back({player.account.userId, request.toUserId, player.world.Now().Date()});
  RoomsOf(*owner).likedCount++;
  return Varek::BasicResponce{.result = true};
});

const Handler sell("/api/room/sell_room_item", [](const SellRoomItemReq& request, Player& player) {
  const auto& stored =
      Find(player.All<RoomStorageDataRecord>(), &RoomStorageDataRecord::roomStorageDataId, request.roomStorageDataId);
  // Store gets the negated number, so without this check a num of -3 would add three items instead
  // of selling them.
  Require(request.num >= 1, "Nothing was chosen");
  const RoomStorageDataRecord left = Store(player, stored.roomItemMstId, -request.num);
  const auto& masters = player.world.Master().All<RoomItemMstRecord>();
  const auto master = std::ranges::find(masters, left.roomItemMstId, &RoomItemMstRecord::roomItemMstId);
  // Paid only after the stock was reduced: two items at a sellPrice of 30 bring 60. An item
  // without a master row leaves the store without payment.
  if (master != masters.end()) UserDataOf(player).money += master->sellPrice * request.num;
  return SellRoomItemRes{left};
});
ExpandRoomNumRes ExpandRooms(Player& player) {
  // RoomsOf also creates the first room if needed, so the room added below is at least number 2.
  // From 1 the limit rises to 2, in step with the rooms.
  Require(RoomsOf(player).maxRoomNum < nextRoom.maxRoomNum, "There is no more space on the hill");
  const RoomDataRecord room = AddRoom(player);
  RoomsOf(player).maxRoomNum++;
  return {RoomsOf(player), room, nextRoom};
}
const Handler roomForMoney("/api/room/expand_room_num_money", [](const BriscEmptyReq&, Player& player) {
  int& money = UserDataOf(player).money;
  Require(money >= nextRoom.money, "Not enough gold");
  // Comes before the payment, so a player who already has the most rooms is refused without losing
  // money.
  const auto answer = ExpandRooms(player);
  money -= nextRoom.money;
  return answer;
});
// Crystals are the partner's affair, who has none yet.
const Handler roomForCoin("/api/room/expand_room_num_coin",
                          [](const BriscEmptyReq&, Player& player) { return ExpandRooms(player); });
const Handler storageForCoin("/api/room/expand_room_storage_coin", [](const BriscEmptyReq&, Player& player) {
  // Someone new gets their record here first and so goes from 20 to 30.
  RoomsOf(player).maxStorageNum += nextStorage.addStorageNum;
  return ExpandRoomStorageRes{RoomsOf(player), nextStorage};
});

}  // namespace
}  // namespace Standin
