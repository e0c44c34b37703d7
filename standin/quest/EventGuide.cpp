/*
 * Builds the HTML page of a quest event from master data and text templates. EventGuide joins the
 * parts in order: the heading, the area's own text, the keys that open it, its quests, and a note
 * on the guild collection. All but the heading are left out where they don't apply. Names and
 * phrases from the data go through one translating function that is handed down to the helpers.
 * Without a player the page still works, untranslated and with no keys held.
 */
#include "standin/quest/EventGuide.h"

#include <algorithm>
#include <filesystem>

#include "engine/data/Text.h"
#include "game/config/ObjectType.h"
#include "game/model/common/ObjectModel.h"
#include "standin/SampleTexts.h"
#include "standin/guild/GuildCollections.h"
#include "standin/player/RewardNames.h"
#include "standin/quest/Quests.h"
#include "standin/quest_battle/Battle.h"
#include "standin/server/ApiError.h"

namespace Standin {
namespace {

using Engine::Replace;
using Words = std::function<std::string(std::string_view)>;  // in the reader's language

// Cells go in as HTML, which lets QuestsIn put a picture into one.
std::string Row(const std::vector<std::string>& cells) {
  std::string row;
  for (const std::string& cell : cells) row += "<td>" + cell + "</td>";
  return "<tr>" + row + "</tr>";
}

std::string TimeOf(const QuestAreaLockMstRecord& lock, const Words& say) {
  using enum Varek::LockQuestOpenType;
  const auto type = Varek::LockQuestOpenType(lock.openType);
  // Whole hours are shown as hours, other times in minutes: 7200 seconds give "2 h", 5400 give "90
  // minutes".
  const int minutes = lock.openSeconds / 60;
  const std::string time = say(minutes % 60 ? fmt::format("{} minutes", minutes) : fmt::format("{} h", minutes / 60)),
                    plays = say(std::to_string(lock.limitPlayCount) + (type == ClearCount ? " wins" : " plays"));
  // A type that is neither of the two with a time shows its count.
  return type == Time ? time : type == TimeAndPlayCount ? time + ", " + plays : plays;
}

// The terms belong to the lock, so they are the same in each key's row. The last cell is how many
// the reader holds.
std::string KeysTo(const QuestAreaLockMstRecord& lock, const PageRequest& request, const Words& say) {
  std::string rows;
  for (const int key : lock.useItemMstIdList)
    rows += Row({say(NameOfReward(request.world, static_cast<int>(Varek::ObjectType::Item), key)), TimeOf(lock, say),
                 std::to_string(request.player ? CountOf(*request.player, key) : 0)});
  return Replace(request.Text("event/keys"), "{keys}", rows);
}

std::string QuestsIn(const std::vector<QuestStageMstRecord>& stages, const PageRequest& request, const Words& say) {
  World& world = request.world;
  std::string quests;
  std::vector<std::string> finds;
  for (const auto& stage : stages) {
    const int id = stage.questStageMstId;
    // Asks for the first reward and not for a clear, because BookClear gives a guest none.
    const bool isTaken = request.player && ProgressOf(*request.player, id).HasGotFirstReward();
    const std::string thing = Varek::ObjectModel::IsStone(stage.objectType)
                                  ? R"(<img class="sign" src="/web/pictures/gem.png">)"
                                  : say(NameOfReward(world, stage.objectType, stage.objectId)),
                      reward = fmt::format("{} × {}", stage.num, thing);
    quests += Row({say(stage.name), std::to_string(StaminaCostOf(world, id)), isTaken ? say("Received") : reward});
    for (const auto& drop : QuestBattle::DropsOf(world.Master(), id)) {
      const std::string name = "<li>" + say(NameOfReward(world, drop.objectType, drop.objectId)) + "</li>";
      // Stages can share their drops. Comparing the finished text lists a name once, where it
      // first turned up, even if two objects bear the same name.
      if (!std::ranges::count(finds, name)) finds.push_back(name);
    }
  }
  return Replace(Replace(request.Text("event/quests"), "{quests}", quests), "{finds}", Engine::Join(finds, ""));
}

}  // namespace

std::string EventGuide(const PageRequest& request, int questAreaMstId) {
  constexpr int notFound = 404;
  World& world = request.world;
  const auto* area = world.Master().Find(&VarekQuestAreaMstRecord::questAreaMstId, questAreaMstId);
  if (!area) throw ApiError(notFound, "There is no such event");
  // Holds the request by reference, so it mustn't be kept beyond this call.
  const Words say = [&](std::string_view text) {
    return request.player ? Translated(*request.player, text) : std::string(text);
  };
  std::string page =
      fmt::format("<h1>{}</h1><p>{}</p>", say(area->name), say(MapOf(world, area->questMapMstId).description));
  const std::string own = fmt::format("event/{}", questAreaMstId);
  // A text of its own is optional for an area, so the file is looked for before it is read.
  if (std::filesystem::exists(fmt::format("{}/{}.html", request.folder, own))) page += request.Text(own);
  if (const auto* lock = KeyLockOf(world, questAreaMstId)) page += KeysTo(*lock, request, say);
  if (const auto stages = StagesOf(world, questAreaMstId); !stages.empty()) page += QuestsIn(stages, request, say);
  // The first row alone decides, so the table mustn't be empty.
  const auto& collected = world.Master().All<GuildCollectionMstRecord>().at(0).questAreaMstIds;
  if (std::ranges::count(collected, questAreaMstId)) page += request.Text("event/collection");
  return page;
}

}  // namespace Standin
