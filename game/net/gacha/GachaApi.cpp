/*
 * Sends the draws and stores what they and the gacha's top page change in the local tables.
 * GachaExec and RecycleGachaExec choose the form of the request by a content switch and hand it to
 * Draw, which posts it with Store as its handler and then asks for the crystals. Both kinds of
 * answer go through the same templates, so they need the same names for the fields that Store
 * reads.
 */
#include "game/net/gacha/GachaApi.h"

#include "game/data/card/CardDataRecord.h"
#include "game/data/deck/DeckDataRecord.h"
#include "game/global/ContentsBlocker.h"
#include "game/net/coin/CoinApi.h"
#include "game/net/common/StoreAnswer.h"
#include "game/util/Awaited.h"

namespace Varek::Net::Http::Gacha {

namespace {

constexpr const char *drawUrl = "/api/gacha/gacha_exec", *recycleUrl = "/api/gacha/recycle_gacha_exec";

// What the local tables are told of a draw. Among the items are those that it was paid with, and those that it brought.
struct DrawChanges {
  std::optional<UserDataRecord> userData;
  std::vector<CharacterDataRecord> characterDataList;
  std::vector<ItemDataRecord> itemDataList;

  RECORD(DrawChanges, userData, characterDataList, itemDataList)
};

struct PlayerRow {
  std::optional<UserDataRecord> userData;
  RECORD(PlayerRow, userData)
};

// Passes on three parts of the answer and leaves out the rest, such as the animation and the log.
// The card and deck tables are named although DrawChanges carries no rows for them.
template <class Res>
void Store(const Res& answer) {
  StoreAnswer(DrawChanges{answer.userData, answer.characterDataList, answer.itemDataList},
              tablesOf<Data::Card::CardDataRecord, Data::Deck::DeckDataRecord, UserDataRecord>);
}

// What was drawn is shown, also when the crystals can't be learned.
template <class Res, class Req>
RoutineOf<AwaitedAnswer<Res>> Draw(const char* url, Req request, ApiErrors onError) {
  const auto answer = co_await AppMsgPackDataApi::Post<Res>(url, request, Store<Res>, onError);
  // The result is ignored on purpose: the draw has already happened, and a failure here must not
  // hide it. Without an answer the crystals aren't asked for.
  if (answer) co_await Util::Succeeds(CoinApi::GetCoinFromGameLib);
  co_return answer;
}

bool CanUseItems() {
  return ContentsBlocker::Instance().IsContentAvailable(ContentsBlocker::ContentsBlockVozCrystalCanUse);
}

}  // namespace

void GachaApi::AfterTop(const GetGachaTopRes& answer) {
  StoreAnswer(
      PlayerRow{answer.userData},
      tablesOf<GachaGroupDataRecord, GachaSeriesDataRecord, GachaDataRecord, GachaPickupDataRecord, UserDataRecord>);
}

RoutineOf<AwaitedAnswer<GachaExecRes>> GachaApi::GachaExec(GachaExecReq request, ApiErrors onError) {
  // This is no coroutine but returns Draw's routine, which owns the request by value, so nothing
  // refers to the locals here after the return.
  if (CanUseItems()) return Draw<GachaExecRes>(drawUrl, std::move(request), std::move(onError));
  // Leaves out gachaCountBonusMstId and isUsePayItem. The values go by position, and most are
  // ints, so a swapped pair would still compile.
  GachaExecReq_BeforeVer22 reduced{request.gachaMstId, request.gachaType, std::move(request.cardMstIds),
                                   request.gachaStepUpLapBonusMstId};
  return Draw<GachaExecRes>(drawUrl, std::move(reduced), std::move(onError));
}

RoutineOf<AwaitedAnswer<RecycleGachaExecRes>> GachaApi::RecycleGachaExec(RecycleGachaExecReq request,
                                                                         ApiErrors onError) {
  if (CanUseItems()) return Draw<RecycleGachaExecRes>(recycleUrl, request, std::move(onError));
  const RecycleGachaExecReq_BeforeVer22 reduced{request.gachaMstId, request.gachaType, request.cardDataId};
  return Draw<RecycleGachaExecRes>(recycleUrl, reduced, std::move(onError));
}

}  // namespace Varek::Net::Http::Gacha
