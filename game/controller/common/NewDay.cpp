/*
 * Helps a screen over a change of date: one routine waits until the player is free, the other
 * fetches changed master tables.
 */
#include "game/controller/common/NewDay.h"

#include "framework/http/util/ServerTime.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/global/language/LocalizationManager.h"
#include "game/net/mst/MstApi.h"
#include "game/net/mst_version/MstVersionApi.h"

namespace Varek::Controller::Common {

using Net::Http::Mst::MstApi;

Routine NewDay::Await(const BaseController& screen, DateTime day) {
  co_await Until([&] {
    // Any other date will do, not just a later one, and all conditions must hold at the same
    // moment.
    return day != ServerTime::JstNow().Date() && BaseController::Instance().Get() == &screen && !screen.IsOpenPopup() &&
           !IEventMask::Instance()->CheckIsMask();
  });
}

RoutineOf<bool> NewDay::FetchTables(ApiErrors onError) {
  const auto changed = co_await Net::Http::MstVersion::MstVersionApi::CheckMstVersion({}, onError);
  if (!changed) co_return false;
  // The requests are not awaited singly; the loop below waits for them together.
  for (const auto& table : changed->mstVersionSummaryList) MstApi::GetMstList(table.mstTableId, false);
  while (MstApi::IsConnection()) co_await NextFrame();
  if (!changed->mstVersionSummaryList.empty()) co_await LocalizationManager::LoadTranslateAllDB();
  co_return MstApi::MissingTables().empty();
}

}  // namespace Varek::Controller::Common
