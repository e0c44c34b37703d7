/*
 * Records which scenes of a stage a player has watched and lists them by area. A finished scene is
 * accepted only if the player's progress on that stage has earned it, and it then replaces what
 * was known of the stage. The listing reads the same records, so it shows at most one scene for a
 * stage stored this way.
 */
#include <algorithm>

#include "game/model/common/Mapped.h"
#include "game/net/quest_event_map/QuestEventMap2DApi.h"
#include "standin/quest/Quests.h"
#include "standin/server/Handler.h"

namespace Standin {

using namespace Varek;

namespace {

// A scene shows what the player has done there, so nobody can have watched more.
void RequireEarned(Player& player, const DirectionData& direction) {
  const int stage = direction.questStageMstId;
  Require(QuestMapCategory(MapOfStage(player.world, stage).mapCategory) == QuestMapCategory::Map2D,
          "This stage has no scenes.");
  // The type None needs no progress, FirstClear needs a cleared stage and Complete a completed
  // one. A value outside these three is refused.
  const bool isEarned = direction.directionType == DirectionType::None ||
                        (direction.directionType == DirectionType::FirstClear && IsStageCleared(player, stage)) ||
                        (direction.directionType == DirectionType::Complete && IsStageComplete(player, stage));
  Require(isEarned, "This scene hasn't been played yet.");
}

}  // namespace

static const Handler watched(QuestEventMap2DApi::getStageDirectionDataListUrl,
                             [](const Net::Http::QuestEventMap::GetStageDirectionDataListReq& request, Player& player) {
                               Net::Http::QuestEventMap::GetStageDirectionDataListRes answer;
                               // Records carry only their stage, not the area, so the stages of
                               // the area are fetched to filter by.
                               const auto stages =
                                   StagesOf(player.world, AreaOf(player.world, request.questAreaMstId).questAreaMstId);
                               for (const auto& direction : player.All<DirectionData>())
                                 if (std::ranges::count(stages, direction.questStageMstId,
                                                        &QuestStageMstRecord::questStageMstId))
                                   answer.stageDirectionDataList.push_back(direction);
                               return answer;
                             });

static const Handler finish(QuestEventMap2DApi::finishStageDirectionUrl,
                            [](const Net::Http::QuestEventMap::FinishStageDirectionReq& request, Player& player) {
                              // The whole request is checked before anything is stored, so one
                              // unearned scene leaves the records as they were.
                              for (const auto& direction : request.directionDataList) RequireEarned(player, direction);
                              auto& known = player.All<DirectionData>();
                              for (const auto& direction : request.directionDataList) {
                                // Keeps one record per stage, and the later one wins: if a request
                                // names stage 5 with FirstClear and then with Complete, Complete
                                // remains.
                                std::erase_if(known, [&](const auto& earlier) {
                                  return earlier.questStageMstId == direction.questStageMstId;
                                });
                                known.push_back(direction);
                              }
                              return CommonRes{.success = true};
                            });

}  // namespace Standin
