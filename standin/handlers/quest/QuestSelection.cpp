/*
 * Answers the requests a player makes while choosing a quest: which maps, areas, stages and events
 * to show, what a key opens, and whether a battle is still open. Most handlers are short lambdas
 * that gather master rows, hand them to the RowOf overloads in the unnamed namespace, and collect
 * the resulting records in one answer. Tally is the shared counter behind the area figures, for
 * single areas, for characters and for a whole map. Asking for a stage list can mark a navigator
 * talk as told, while unlocking, retiring and recovering stamina change the player before their
 * answers are built.
 */
#include <algorithm>
#include <set>

#include "engine/core/Log.h"
#include "game/data/mst/CharacterMstRecords.h"
#include "game/data/mst/QuestEnemyMstRecords.h"
#include "game/data/mst/TalkMstRecords.h"
#include "game/data/navigator_talk/NavigatorTalkTypes.h"
#include "game/model/common/Mapped.h"
#include "game/net/config/GetConfigRes.h"
#include "game/net/quest_out_battle/QuestOutBattleApi.h"
#include "standin/player/Guides.h"
#include "standin/player/PlayerRecords.h"
#include "standin/quest/QuestBattles.h"
#include "standin/quest/Quests.h"
#include "standin/quest/Raids.h"
#include "standin/server/Handler.h"
#include "standin/shop/Purse.h"

namespace Standin {

using namespace Varek;
using namespace Varek::Data::Mst;

// Kept per player, this holds the ids of navigator talks already handed out. TakeTalkBefore reads
// it to skip them and appends to it, so an id that stays here is not given to that player again.
struct ToldTalks {
  std::vector<int> navigatorTalkMstIds;
  RECORD(ToldTalks, navigatorTalkMstIds)
};

namespace {

using Api = QuestOutBattleApi;
using Place = VarekQuestAreaGroupMstRecord;

// The stages and missions of some areas.
struct Tally {
  // Add only ever raises these, and a cleared count never passes its total, because each cleared
  // item is also counted in the total.
  int stages{}, clearedStages{}, missions{}, clearedMissions{};

  // Adds one area on top of what is already counted and returns the tally itself, so a fresh one
  // can be filled in a single expression. Nothing remembers which areas were added: adding an area
  // twice counts its stages twice, so callers that want totals without repeats must remove
  // duplicates first.
  Tally& Add(Player& player, int questAreaMstId) {
    for (const auto& stage : StagesOf(player.world, questAreaMstId)) {
      stages++;
      // The bool counts as 0 or 1.
      clearedStages += IsStageCleared(player, stage.questStageMstId);
      for (const auto& mission : MissionsOf(player, stage.questStageMstId)) {
        missions++;
        clearedMissions += mission.isClear;
      }
    }
    return *this;
  }

  // The order of the tests matters. With 5 stages, 0 cleared gives New and 3 cleared gives None.
  // With all 5 cleared, 9 of 10 missions gives Clear and 10 of 10 gives Complete. An area without
  // stages stops at the first test as New, and a fully cleared area without missions is Complete,
  // since 0 < 0 is false.
  int Status() const {
    if (clearedStages == 0) return static_cast<int>(QuestAreaStatus::New);
    if (clearedStages < stages) return static_cast<int>(QuestAreaStatus::None);
    return static_cast<int>(clearedMissions < missions ? QuestAreaStatus::Clear : QuestAreaStatus::Complete);
  }

  // Works on any record with these six fields, which lets area rows and character rows share it.
  // The row is taken by value, so the caller fills in its own fields first and gets the finished
  // copy back.
  template <class Row>
  Row WrittenInto(Row row) const {
    row.stageTotal = stages;
    row.stageClear = clearedStages;
    // Integer division rounds down: 2 of 3 stages gives 66, and 100 appears only when everything
    // is cleared. The divisor of at least 1 turns an empty area into 0 percent instead of a
    // division by zero.
    row.stagePercent = 100 * clearedStages / std::max(stages, 1);
    row.missionTotal = missions;
    row.missionClear = clearedMissions;
    row.missionPercent = 100 * clearedMissions / std::max(missions, 1);
    return row;
  }
};

QuestAreaPercentRecord RowOf(Player& player, const Place& place) {
  const Tally tally = Tally().Add(player, place.questAreaMstId);
  // Several campaigns may run at once, but the row has room for one id, so the first is named; 0
  // stands for none.
  const auto campaigns = RunningCampaigns(player.world, place.questAreaMstId);
  return tally.WrittenInto(
      QuestAreaPercentRecord{.characterUniqueId = place.characterUniqueId,
                             .characterOrderNo = place.characterOrderNo,
                             .questAreaType = place.questAreaType,
                             .questAreaNo = place.questAreaNo,
                             .questAreaMstId = place.questAreaMstId,
                             .isCampaign = !campaigns.empty(),
                             .questCampaignMstId = campaigns.empty() ? 0 : campaigns[0].questCampaignMstId,
                             .areaStatus = tally.Status()});
}

// Levels of one map share mapType and mapGroup and differ in mapGroupLv. The given map is among
// the rows searched, so an open hard map also answers true for itself.
bool HasOpenHardLevel(Player& player, const VarekQuestMapMstRecord& map) {
  return std::ranges::any_of(player.world.Master().All<VarekQuestMapMstRecord>(), [&](const auto& other) {
    return other.mapType == map.mapType && other.mapGroup == map.mapGroup &&
           QuestLevelType(other.mapGroupLv) == QuestLevelType::Hard && IsMapOpen(player, other);
  });
}

StageListRecord RowOf(Player& player, const QuestStageMstRecord& stage) {
  const int id = stage.questStageMstId, clears = ProgressOf(player, id).clearCount;
  const auto* found = player.world.Master().Find(&QuestEnemyMstRecord::questEnemyMstId, stage.questBossEnemyMstId);
  // A stage whose boss id has no enemy row gets a default record, so names and attribute stay at
  // their defaults while stageBossEnemyId still carries the stage's own id.
  const auto boss = found ? *found : QuestEnemyMstRecord();
  // Picks the first stamp that needs more clears than the player has. With stamps at 5, 10 and 20,
  // 5 clears points to the one at 10, because the comparison is strict, and 25 clears stays on the
  // one at 20. Without stamps the search ends at end(), which must not be dereferenced; the last
  // two fields below test for empty first.
  const auto stamps = StampsOf(player.world, id);
  // A full card goes on showing its last stamp.
  const auto next = std::ranges::find_if(
      stamps, [&](const auto& stamp) { return stamp.totalCount > clears || &stamp == &stamps.back(); });
  return {.questAreaMstId = stage.questAreaMstId,
          .questStageMstId = id,
          .stageStatus = static_cast<int>(StatusOf(player, id)),
          .stageBossEnemyId = stage.questBossEnemyMstId,
          .stageBossResourceName = boss.resourceName,
          .stageBossIconResourceName = boss.resourceName,
          .stageBossAssetBundleName = boss.assetBundleName,
          .stageBossAttribute = boss.attribute,
          .clearRewardObjectType = stage.objectType,
          .clearRewardObjectId = stage.objectId,
          .clearRewardNum = stage.num,
          .questLevel = stage.level,
          .questUseStamina = StaminaCostOf(player.world, id),
          .hasGotFirstReward = ProgressOf(player, id).HasGotFirstReward(),
          .clearCount = clears,
          .stampRewardNum = stamps.empty() ? 0 : stamps.back().totalCount,
          .nextQuestStageRewardMstId = stamps.empty() ? 0 : next->questStageRewardMstId};
}

// Goes from the area to its boosted character and from there to the name. If either row is missing
// the result is an empty string.
std::string BoostCharacterOf(World& world, int questAreaMstId) {
  const auto* boost = world.Master().Find(&QuestAreaCharacterUniqueMstRecord::questAreaMstId, questAreaMstId);
  const auto* job =
      boost ? world.Master().Find(&CharacterMstRecord::characterUniqueId, boost->characterUniqueId) : nullptr;
  return job ? job->characterUniqueName : "";
}

// What the guides say of an area before its first stage is cleared. It is named in one answer only, so its row has no
// occasion on which a client would start it by itself.
Net::Http::QuestOutBattle::NavigatorTalkRes TakeTalkBefore(Player& player, int firstStageMstId) {
  constexpr int none = static_cast<int>(NavigatorTalkType::None);
  // Once the first stage's first reward has been received, the talk is over for good, even if it
  // was never told.
  if (ProgressOf(player, firstStageMstId).HasGotFirstReward()) return {};
  // This must stay a reference: the push_back below has to reach the player's stored list, not a
  // copy.
  auto& told = player.One<ToldTalks>().navigatorTalkMstIds;
  for (const auto& talk : player.world.Master().All<NavigatorTalkMstRecord>()) {
    const int id = talk.navigatorTalkMstId;
    // A talk qualifies if it has the None type, names this stage as its value and was not told
    // before. If several qualify, each call hands out the next one in table order, then an empty
    // answer.
    if (talk.type != none || talk.value != firstStageMstId || std::ranges::count(told, id)) continue;
    told.push_back(id);
    return {.isNavigatorTalk = true, .navigatorTalkMstId = id};
  }
  return {};
}

EventAreaListRecord RowOf(Player& player, const QuestScheduleMstRecord& schedule) {
  const auto& area = AreaOf(player.world, schedule.questAreaMstId);
  const Tally tally = Tally().Add(player, area.questAreaMstId);
  const DateTime now = player.world.Now();
  // The remaining time goes out as an int, and converting a double beyond the int range is
  // undefined behaviour. An end more than 2147483647 seconds away, about 68 years, is therefore
  // capped at that number.
  const double left = std::min<double>((EndOf(schedule, now) - now).TotalSeconds(), std::numeric_limits<int>::max());
  return {.questScheduleMstId = schedule.questScheduleMstId,
          .questAreaMstId = area.questAreaMstId,
          .areaStatus = tally.Status(),
          .questCampaign = !RunningCampaigns(player.world, area.questAreaMstId).empty(),
          .totalCount = tally.stages,
          .clearCount = tally.clearedStages,
          .remainTime = static_cast<int>(left),
          .assetBundleName = area.assetBundleName,
          .bgResourceName = area.bgResourceName,
          .queueSheetName = area.cueSheetName,
          .queueName = area.cueName};
}

// The fields are filled by position, so this list must follow the order in which the record
// declares them.
LockQuestAreaListRecord RowOf(Player& player, const QuestAreaLockMstRecord& lock) {
  const auto state = KeyStateOf(player, lock);
  return {lock.questAreaMstId,  state.isOpen,       state.openType,       state.startTime,   state.endTime,
          state.limitPlayCount, lock.announceMstId, lock.assetBundleName, lock.resourceName, lock.useItemMstIdList};
}

// Both key handlers come through here, so checking a key and using it accept the same items. The
// lock is tested for null before its item list is read, and the final dereference relies on
// Require not returning when its condition is false.
const QuestAreaLockMstRecord& LockFor(Player& player, const UnlockQuestReq& request) {
  const auto* lock = KeyLockOf(player.world, request.questAreaMstId);
  Require(lock && std::ranges::count(lock->useItemMstIdList, request.useItemMstId) > 0, "This key doesn't fit.");
  return *lock;
}

// Without a guild there is nothing to gather for.
QuestGveInfo RaidInfoOf(Player& player) {
  // The item comes from the first settings row and is reported even to a player without a guild;
  // materials and the summoned flag then keep their defaults.
  const int item = player.world.Master().All<RaidSettingMstRecord>().at(0).useItemMstId;
  const StoredGuild* guild = GuildOf(player);
  if (!guild) return {{item}};
  const GuildRaid& raid = RaidOf(player.world, guild->Id());
  return {{item, raid.materials}, HasSummoned(raid)};
}

// Nothing calls a player to what is still locked.
QuestAttentionDataRecord AttentionFor(Player& player) {
  World& world = player.world;
  // Two tutorial flags gate the hints separately: t10 the joinable battles, t08 everything after
  // the early return.
  const auto& released = MiniTutorialsOf(player);
  QuestAttentionDataRecord attention;
  attention.isUnitQuest = released.t10 && !JoinableBattles(player).empty();
  if (!released.t08) return attention;
  // A stage counts as cheaper when its present cost is below the one in its master row: 5 instead
  // of 10 does, an equal cost doesn't.
  const auto isCheaper = [&](const auto& stage) {
    return StaminaCostOf(world, stage.questStageMstId) < stage.useStamina;
  };
  // Both hints are only ever switched on inside the loop, so one matching area is enough and the
  // order of areas makes no difference.
  for (const auto& area : world.Master().All<VarekQuestAreaMstRecord>()) {
    const auto* schedule = RunningSchedule(world, area.questAreaMstId);
    if (schedule && QuestEventType(schedule->type) == QuestEventType::Daily) attention.isEventGuerrillaQuest = true;
    if (std::ranges::any_of(StagesOf(world, area.questAreaMstId), isCheaper))
      attention.campaignText = "Events cost less AP right now!";
  }
  return attention;
}

}  // namespace

static const Handler attention(Api::GetAttention.url, [](const BriscEmptyReq&, Player& player) {
  return GetAttentionRes{AttentionFor(player)};
});

static const Handler maps(Api::GetVarekMapList.url, [](const BriscEmptyReq&, Player& player) {
  GetMapListRes answer;
  // Closed story maps are listed too, with isView false; event maps are left out altogether.
  for (const auto& map : player.world.Master().All<VarekQuestMapMstRecord>())
    if (!IsEvent(map)) answer.mapList.push_back({.questMapMstId = map.questMapMstId, .isView = IsMapOpen(player, map)});
  return answer;
});

// Of places that aren't open nothing is said but their noise.
static const Handler areaMap(Api::GetVarekAreaMapList.url, [](const GetAreaMapListReq& request, Player& player) {
  const auto& map = MapOf(player.world, request.questMapMstId);
  if (!IsMapOpen(player, map)) throw ApiError(questIsLocked, "You haven't reached this map yet.");
  GetAreaMapListRes answer{.questMapMstId = map.questMapMstId, .isHardView = HasOpenHardLevel(player, map)};
  // Keyed by character, with an empty tally created on first use. Places that aren't open are
  // added as well, so a character's totals can exceed the sum of the rows shown.
  std::map<int, Tally> characters;
  // Several places can point to the same area. The set keeps each area once, so the map-wide tally
  // doesn't count its stages repeatedly and its noise isn't sent twice.
  std::set<int> areas;
  for (const Place& place : AllWith(player.world.Master().All<Place>(), &Place::questMapMstId, map.questMapMstId)) {
    characters[place.characterUniqueId].Add(player, place.questAreaMstId);
    areas.insert(place.questAreaMstId);
    if (IsPlaceOpen(player, place)) answer.questAreaPercent.push_back(RowOf(player, place));
  }
  for (const auto& [id, tally] : characters)
    answer.questAreaCharacterPercent.push_back(
        tally.WrittenInto(QuestAreaCharacterPercentRecord{.characterUniqueId = id}));
  // Counts the whole map, and the movie data below needs only its clearedStages, so the loop must
  // finish first.
  Tally whole;
  for (const int area : areas) {
    whole.Add(player, area);
    std::ranges::copy(NoiseOf(player, area), std::back_inserter(answer.impossibleQuestAreaList));
  }
  // An arc with a last movie also has buttons to see both of its movies again.
  const auto* last = LastMovieOf(player.world, map.questMapMstId);
  // Without a last movie, the introduction can be shown only until the first stage on the map is
  // cleared. With one, it stays available, while the notice movie also waits for the whole map to
  // be cleared.
  answer.questMovieData = {.canShowNoticeMovie = last && IsMapCleared(player, map.questMapMstId),
                           .canShowIntroductionMovie = last || whole.clearedStages == 0,
                           .movieResourceMstId = last ? last->movieResourceMstId : 0};
  return answer;
});

static const Handler stages(Api::GetVarekStageList.url, [](const GetVarekStageListReq& request, Player& player) {
  World& world = player.world;
  const auto& area = AreaOf(world, request.questAreaMstId);
  // The map decides whether the request can be refused below: only an event area on an open map
  // that hasn't ended must itself be open. Story areas, closed levels and ended events skip that
  // test and get their list.
  const auto& map = MapOf(world, area.questMapMstId);
  // A device may have an event's hard level selected that this player hasn't earned. The list tells it so. Missions ask
  // for areas of the story that the player hasn't reached.
  if (IsEvent(map) && IsMapOpen(player, map) && !HasEnded(world, area.questAreaMstId))
    RequireOpenArea(player, area.questAreaMstId);
  GetVarekStageListRes answer{.questAreaMstId = area.questAreaMstId,
                              .specialCharacterAbilityMstId = area.specialCharacterAbilityMstId,
                              .campaignList = CampaignListOf(world, area.questAreaMstId),
                              .isHardView = HasOpenHardLevel(player, map),
                              .boostCharacterName = BoostCharacterOf(world, area.questAreaMstId),
                              .itemCount = CountOf(player, area.collectItemId)};
  // Missions and locks of all stages go into two flat lists beside the stage rows. A stage adds to
  // the lock list only if LockOf finds something.
  for (const auto& stage : StagesOf(world, area.questAreaMstId)) {
    answer.stageList.push_back(RowOf(player, stage));
    std::ranges::copy(MissionsOf(player, stage.questStageMstId), std::back_inserter(answer.questMissionList));
    if (const auto lock = LockOf(player, stage.questStageMstId)) answer.inPossibleQuestStageList.push_back(*lock);
  }
  // TakeTalkBefore uses a talk up by recording it, so it must run only when the answer will carry
  // it. The empty test also protects front().
  if (!answer.stageList.empty() && !request.battleNum)  // a guest's stand-by plays none
    answer.navigatorTalkRes = TakeTalkBefore(player, answer.stageList.front().questStageMstId);
  if (IsRaidArea(world, area.questAreaMstId)) answer.gveInfo = RaidInfoOf(player);
  return answer;
});

static const Handler events(Api::GetVarekEventAreaList.url, [](const BriscEmptyReq&, Player& player) {
  GetEventAreaListRes answer;
  for (const auto& area : player.world.Master().All<VarekQuestAreaMstRecord>()) {
    if (IsStillToCome(player, &LaterOpening::questAreaMstIds, area.questAreaMstId)) continue;
    // An area with a key lock goes into the lock list whether or not it is open now, and never
    // into the event list. Other areas need both a running schedule and to be open.
    if (const auto* lock = KeyLockOf(player.world, area.questAreaMstId))
      answer.lockQuestAreaList.push_back(RowOf(player, *lock));
    else if (const auto* schedule = RunningSchedule(player.world, area.questAreaMstId);
             schedule && IsAreaOpen(player, area.questAreaMstId))
      answer.eventAreaList.push_back(RowOf(player, *schedule));
  }
  return answer;
});

static const Handler checkKey(Api::CheckLockQuestInfo.url, [](const CheckLockQuestInfoReq& request, Player& player) {
  const auto& lock = LockFor(player, request);
  // This only looks: the key is neither taken nor used, and an open area gets a notice in place of
  // the lock's question.
  const bool isOpen = KeyStateOf(player, lock).isOpen;
  return CheckLockQuestInfoRes{isOpen ? "It is open already. Another key starts it anew." : lock.question};
});

static const Handler unlock(Api::UnlockQuest.url, [](const UnlockQuestReq& request, Player& player) {
  // The order matters. A key that doesn't fit is refused before anything is taken, the item is
  // taken before the area opens, and state and items are read last so that the answer shows the
  // result.
  const auto& lock = LockFor(player, request);
  TakeItem(player, request.useItemMstId, 1);
  OpenWithKey(player, lock);
  return UnlockRes{KeyStateOf(player, lock), ItemsOf(player)};
});

static const Handler checkStory(Api::CheckQuestStory.url, [](const CheckQuestStoryReq& request, Player& player) {
  // A closed map is a normal answer with success false here, whereas the area map handler throws
  // for it.
  return CommonRes{.success = IsMapOpen(player, MapOf(player.world, request.questMapMstId))};
});

static const Handler isOpen(Api::IsQuestOpen.url, [](const BriscEmptyReq&, Player& player) {
  // A stage id of 0 means that no battle is open.
  return IsQuestOpenRes{.success = OpenBattleStageOf(player) != 0};
});

static const Handler retire(Api::UserQuestRetire.url, [](const BriscEmptyReq&, Player& player) {
  // Retiring comes first, so the raid boss flag describes the player's situation after leaving the
  // battle.
  RetireFromBattle(player);
  return Net::Http::QuestOutBattle::UserQuestRetireRes{.success = true, .isRaidBossExist = IsRaidBossThere(player)};
});

static const Handler recover(Api::SetStaminaRecover.url, [](const BriscEmptyReq&, Player& player) {
  const auto& config = player.world.config.One<Net::Http::Config::GetConfigRes>().userConfig.value();
  const auto& user = UserDataOf(player);
  // The limit is tested before the refill, not after. With a maximum of 100 and staminaOverRecover
  // at 3, a player at 299 may still recover and ends at 399, while one at 300 is refused.
  Require(StaminaOf(player) < user.staminaMax * config.staminaOverRecover, "You can't hold any more AP.");
  // The price is charged before the stamina is added, so if the charge throws, no stamina is
  // given.
  ChangeGems(player, -config.staminaRecoverCoin, "Stamina recovery");
  // Adds a full maximum on top of what is left instead of filling up to it; StaminaOf gives a
  // reference, so this writes to the player.
  StaminaOf(player) += user.staminaMax;
  // Recovery brings no experience, so both levels are the same.
  return SetStaminaRecoverRes{AttentionFor(player), {.beforeLevel = user.level, .afterLevel = user.level}};
});

}  // namespace Standin
