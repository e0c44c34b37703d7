#include "game/net/gacha/GachaApi.h"

#include "game/config/gacha/GachaContext.h"
#include "game/data/card/CardDataRecord.h"
#include "game/global/ContentsBlocker.h"
#include "game/net/coin/CoinApi.h"
#include "game/net/common/StoreAnswer.h"
#include "game/util/Awaited.h"

namespace Varek::Net::Http::Gacha {

namespace {

constexpr const char *drawUrl = "/api/gacha/gacha_exec", *recycleUrl = "/api/gacha/recycle_gacha_exec";

// What the local tables are told of a draw.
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

template <class Res>
void Store(const Res& answer, bool isPaidByItem) {
  DrawChanges changes{answer.userData, answer.characterDataList, {}};
  if (const auto* item = answer.ItemData(); item && isPaidByItem) changes.itemDataList = {*item};
  StoreAnswer(changes, tablesOf<Data::Card::CardDataRecord, UserDataRecord>);
}

// What was drawn is shown, also when the crystals can't be learned.
template <class Res, class Req>
RoutineOf<AwaitedAnswer<Res>> Draw(const char* url, Req request, bool isPaidByItem, ApiErrors onError) {
  const auto store = [=](const Res& answer) { Store(answer, isPaidByItem); };
  const auto answer = co_await AppMsgPackDataApi::Post<Res>(url, request, store, onError);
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
  const bool isTicket = request.gachaType == static_cast<int>(GachaContext::GachaType::Ticket);
  const bool isPaidByItem = isTicket || request.isUsePayItem;
  if (CanUseItems()) return Draw<GachaExecRes>(drawUrl, std::move(request), isPaidByItem, std::move(onError));
  GachaExecReq_BeforeVer22 reduced{request.gachaMstId, request.gachaType, std::move(request.cardMstIds),
                                   request.gachaStepUpLapBonusMstId};
  return Draw<GachaExecRes>(drawUrl, std::move(reduced), isPaidByItem, std::move(onError));
}

RoutineOf<AwaitedAnswer<RecycleGachaExecRes>> GachaApi::RecycleGachaExec(RecycleGachaExecReq request,
                                                                         ApiErrors onError) {
  const bool isPaidByItem = request.isUsePayItem;
  if (CanUseItems()) return Draw<RecycleGachaExecRes>(recycleUrl, request, isPaidByItem, std::move(onError));
  const RecycleGachaExecReq_BeforeVer22 reduced{request.gachaMstId, request.gachaType, request.cardDataId};
  return Draw<RecycleGachaExecRes>(recycleUrl, reduced, isPaidByItem, std::move(onError));
}

}  // namespace Varek::Net::Http::Gacha
