/*
 * Answers with the search areas, the player's own searches and user record, and the number of
 * slots, after marking which areas are closed at the moment.
 */
#include "game/net/nightmare_search/NightmareSearchApi.h"
#include "standin/Handler.h"

namespace Standin {

using namespace Varek::Net::Http::NightmareSearch;

namespace {

constexpr int mostSlots = 3;

const Handler searchData(NightmareSearchApi::GetNightmareSearchData.url,
                         [](const Korvo::BriscEmptyReq&, Player& player) {
                           // The answer holds its own copy of the areas, so the marks set below do
                           // not alter the master data.
                           GetNightmareSearchDataRes answer{player.world.Master().All<NightmareSearchMstRecord>(),
                                                            player.All<NightmareSearchDataRecord>(),
                                                            player.One<UserNightmareSearchDataRecord>(), mostSlots};
                           const auto now = player.world.Now();
                           // Both limits belong to the open time: at exactly endTime an area can
                           // still be searched.
                           for (auto& area : answer.nightmareSearchMstList)
                             area.isOutOfTime = now < area.startTime || now > area.endTime;
                           return answer;
                         });

}  // namespace
}  // namespace Standin
