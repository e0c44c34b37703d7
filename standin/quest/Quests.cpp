/*
 * Works out from the master tables and a player's recorded clears what is cleared, what is open
 * and what still locks a stage. Questions go from the small to the large: a stage asks for its
 * area and its own conditions, an area of an arc for its places, a place for those before it and
 * its map, and a map for the one before it. None of these answers is stored, so a new clear counts
 * at the next question. RequireOpenArea and RequirePlayable turn the same answers into an
 * ApiError.
 */
#include "standin/quest/Quests.h"

#include <algorithm>

#include "game/config/quest_out_battle/QuestOutBattleDefine.h"
#include "game/data/mst/QuestEnemyMstRecords.h"
#include "game/model/common/Mapped.h"
#include "game/model/mst/MovieResourceMstModel.h"
#include "standin/card/Decks.h"
#include "standin/player/Guides.h"
#include "standin/player/PlayerRecords.h"
#include "standin/quest/Raids.h"
#include "standin/quest/Riddles.h"
#include "standin/server/ApiError.h"

namespace Standin {

using namespace Varek;
using namespace Varek::Data::Mst;
using Model::Mst::MovieResourceType;

// Conditions of a stage beside the main road; 0 is none.
struct QuestStageTermsMstRecord {
  int questStageTermsMstId{}, questStageMstId{};
  int level{}, totalPower{}, clearedQuestStageMstId{}, completedQuestStageMstId{}, medals{}, missionMstId{},
      miniTutorial{};
  DateTime startTime;

  RECORD(QuestStageTermsMstRecord, questStageTermsMstId, questStageMstId, level, totalPower, clearedQuestStageMstId,
         completedQuestStageMstId, medals, missionMstId, miniTutorial, startTime)
};

struct QuestAreaTermsMstRecord {
  // termsType decides which value counts: termsDate for NoiseTermType::Date, clearedQuestAreaMstId
  // for the others.
  int questAreaTermsMstId{}, questAreaMstId{}, termsType{}, clearedQuestAreaMstId{};
  DateTime termsDate;

  RECORD(QuestAreaTermsMstRecord, questAreaTermsMstId, questAreaMstId, termsType, clearedQuestAreaMstId, termsDate)
};

// An arc that came between others. Who had begun to play by then doesn't need it for those behind it, which may have
// been open already.
struct LaterArcMstRecord {
  int laterArcMstId{}, questMapMstId{};
  DateTime startTime;

  RECORD(LaterArcMstRecord, laterArcMstId, questMapMstId, startTime)
};

namespace {

using Place = VarekQuestAreaGroupMstRecord;

template <class Row>
const Row& Need(World& world, int Row::* column, int id) {
  if (const Row* row = world.Master().Find(column, id)) return *row;
  throw ApiError(refusedRequest, "There is no such quest.");
}

template <class Row>
std::vector<Row> RowsWith(World& world, int Row::* column, int value) {
  return AllWith(world.Master().All<Row>(), column, value);
}

const QuestStageTermsMstRecord* TermsOf(World& world, int questStageMstId) {
  return world.Master().Find(&QuestStageTermsMstRecord::questStageMstId, questStageMstId);
}

// The stage before it on its area's main road, or 0.
int PredecessorOf(World& world, int questStageMstId) {
  // Stages come sorted by id, so the last match is the nearest one below. With stages 1 to 4, of
  // which 3 has terms of its own, the stage before 4 is 2.
  int before = 0;
  for (const auto& stage : StagesOf(world, StageOf(world, questStageMstId).questAreaMstId))
    if (stage.questStageMstId < questStageMstId && !TermsOf(world, stage.questStageMstId))
      before = stage.questStageMstId;
  return before;
}

bool HasSeen(Player& player, int miniTutorial) {
  // A number without a flag counts as not seen, so a condition on it stays unmet.
  const auto flag = Data::Tutorial::FlagOf(static_cast<MiniTutorialType>(miniTutorial));
  return flag && MiniTutorialsOf(player).*flag;
}

// A mission that is named by a stage of its own is cleared with that stage.
bool IsMissionCleared(Player& player, int missionMstId) {
  const auto* stage = player.world.Master().Find(&QuestStageMstRecord::missionMstId, missionMstId);
  return stage && IsStageCleared(player, stage->questStageMstId);
}

bool IsUnderNoise(Player& player, int questAreaMstId) {
  // Terms of type AnyAreaClear are alternatives, of which one is enough; each other term has to be
  // met. So a date that has come and one cleared area out of two alternatives lift the noise. An
  // area without terms has none.
  bool hasChoice = false, hasMetOne = false;
  for (const auto& term : NoiseOf(player, questAreaMstId)) {
    if (NoiseTermType(term.termsType) != NoiseTermType::AnyAreaClear) {
      if (!term.isClear) return true;
    } else {
      hasChoice = true;
      hasMetOne |= term.isClear;
    }
  }
  return hasChoice && !hasMetOne;
}

bool CameAfter(Player& player, const VarekQuestMapMstRecord& map) {
  const auto* arc = player.world.Master().Find(&LaterArcMstRecord::questMapMstId, map.questMapMstId);
  return arc && player.world.Past(UserDataOf(player).createdTime) < arc->startTime;
}

// The map that has to be cleared first: the level below, or the arc before.
const VarekQuestMapMstRecord* MapBefore(Player& player, const VarekQuestMapMstRecord& map) {
  // A hard map needs the normal map of its own group. Any other, outside events, needs the normal
  // map with the highest group below its own: with groups 1, 2 and 4, the map of group 4 waits for
  // 2. Null means that nothing comes before.
  const bool isHard = QuestLevelType(map.mapGroupLv) == QuestLevelType::Hard;
  const VarekQuestMapMstRecord* before = nullptr;
  for (const auto& other : player.world.Master().All<VarekQuestMapMstRecord>()) {
    if (other.mapType != map.mapType || QuestLevelType(other.mapGroupLv) != QuestLevelType::Normal) continue;
    if (isHard && other.mapGroup == map.mapGroup) return &other;
    // Passes over an arc that came later than this player, so the one before it is found instead.
    // If the map in question is such an arc itself, the later ones do count and keep their order.
    // This stands after the check for hard maps, as the hard map of a later arc still needs its
    // normal one.
    if (CameAfter(player, other) && !CameAfter(player, map)) continue;
    if (!isHard && !IsEvent(map) && other.mapGroup < map.mapGroup && (!before || other.mapGroup > before->mapGroup))
      before = &other;
  }
  return before;
}

}  // namespace

const QuestStageMstRecord& StageOf(World& world, int id) {
  return Need(world, &QuestStageMstRecord::questStageMstId, id);
}
const VarekQuestAreaMstRecord& AreaOf(World& world, int id) {
  return Need(world, &VarekQuestAreaMstRecord::questAreaMstId, id);
}
const VarekQuestMapMstRecord& MapOf(World& world, int id) {
  return Need(world, &VarekQuestMapMstRecord::questMapMstId, id);
}

const VarekQuestMapMstRecord& MapOfStage(World& world, int questStageMstId) {
  return MapOf(world, AreaOf(world, StageOf(world, questStageMstId).questAreaMstId).questMapMstId);
}

bool IsEvent(const VarekQuestMapMstRecord& map) { return QuestMapType(map.mapType) == QuestMapType::Event; }

std::vector<QuestStageMstRecord> StagesOf(World& world, int questAreaMstId) {
  auto stages = RowsWith(world, &QuestStageMstRecord::questAreaMstId, questAreaMstId);
  // PredecessorOf and NextStageOf rely on this order, as the ids give the order of play within an
  // area.
  std::ranges::sort(stages, {}, &QuestStageMstRecord::questStageMstId);
  return stages;
}

std::vector<QuestStageRewardMstRecord> StampsOf(World& world, int questStageMstId) {
  auto stamps = RowsWith(world, &QuestStageRewardMstRecord::questStageMstId, questStageMstId);
  std::ranges::stable_sort(stamps, {}, &QuestStageRewardMstRecord::totalCount);
  return stamps;
}

StageProgress ProgressOf(Player& player, int questStageMstId) {
  // A stage without a record gets a blank one with a clearCount of 0, which isn't saved. The
  // result is a copy, so changing it changes nothing for the player.
  return FirstWith(player.All<StageProgress>(), &StageProgress::questStageMstId, questStageMstId)
      .value_or(StageProgress{questStageMstId});
}

std::vector<QuestMissionRecord> MissionsOf(Player& player, int questStageMstId) {
  const auto cleared = ProgressOf(player, questStageMstId).clearedMissionMstIds;
  return Mapped(RowsWith(player.world, &QuestMissionMstRecord::questStageMstId, questStageMstId),
                [&](const auto& mission) {
                  return QuestMissionRecord{.questStageMstId = questStageMstId,
                                            .questMissionMstId = mission.questMissionMstId,
                                            .isClear = std::ranges::count(cleared, mission.questMissionMstId) > 0};
                });
}

bool IsStageCleared(Player& player, int questStageMstId) { return ProgressOf(player, questStageMstId).clearCount > 0; }

bool IsStageComplete(Player& player, int questStageMstId) {
  return IsStageCleared(player, questStageMstId) &&
         std::ranges::all_of(MissionsOf(player, questStageMstId), &QuestMissionRecord::isClear);
}

bool IsAreaCleared(Player& player, int questAreaMstId) {
  const auto stages = StagesOf(player.world, questAreaMstId);
  // all_of would hold for an area without stages and so open what lies behind it; such an area
  // counts as not cleared.
  return !stages.empty() &&
         std::ranges::all_of(stages, [&](const auto& stage) { return IsStageCleared(player, stage.questStageMstId); });
}

bool IsMapCleared(Player& player, int questMapMstId) {
  World& world = player.world;
  // In the first column only the area with the highest number counts, once those still coming are
  // left out: with areas 1 to 5, of which 5 is coming soon, clearing 4 is enough.
  auto column = AllWith(RowsWith(world, &Place::questMapMstId, questMapMstId), &Place::characterOrderNo, 1);
  std::erase_if(column, [&](const Place& place) { return AreaOf(world, place.questAreaMstId).isComingSoon; });
  if (!column.empty()) return IsAreaCleared(player, std::ranges::max(column, {}, &Place::questAreaNo).questAreaMstId);
  // If the first column is empty or all of it is still coming, each area of the map has to be
  // cleared instead. A map without areas then counts as cleared and holds nothing up.
  return std::ranges::all_of(RowsWith(world, &VarekQuestAreaMstRecord::questMapMstId, questMapMstId),
                             [&](const auto& area) { return IsAreaCleared(player, area.questAreaMstId); });
}

const MovieResourceMstRecord* LastMovieOf(World& world, int questMapMstId) {
  for (const auto& movie : world.Master().All<MovieResourceMstRecord>())
    if (MovieResourceType(movie.type) == MovieResourceType::questNoticeMovie && movie.value == questMapMstId)
      return &movie;
  return nullptr;
}

int NextStageOf(Player& player, int questStageMstId) {
  for (const auto& stage : StagesOf(player.world, StageOf(player.world, questStageMstId).questAreaMstId)) {
    const int id = stage.questStageMstId;
    // Only the first higher id is looked at: if that stage is cleared or locked the answer is 0,
    // even when one further on could be played.
    if (id > questStageMstId) return IsStageCleared(player, id) || LockOf(player, id) ? 0 : id;
  }
  return 0;
}

bool IsMapOpen(Player& player, const VarekQuestMapMstRecord& map) {
  const auto* before = MapBefore(player, map);
  return !before || IsMapCleared(player, before->questMapMstId);
}

bool IsPlaceOpen(Player& player, const Place& place) {
  World& world = player.world;
  if (AreaOf(world, place.questAreaMstId).isComingSoon || !IsMapOpen(player, MapOf(world, place.questMapMstId)))
    return false;
  // Only lower numbers in the same column hold a place back. An area can have places in several
  // columns, and IsAreaOpen is content with one that is open.
  for (const Place& other : RowsWith(world, &Place::questMapMstId, place.questMapMstId))
    if (other.characterOrderNo == place.characterOrderNo && other.questAreaNo < place.questAreaNo &&
        !IsAreaCleared(player, other.questAreaMstId))
      return false;
  return !IsUnderNoise(player, place.questAreaMstId);
}

// A riddle that has been solved gives its place to what it has opened.
static bool IsHiddenByRiddle(Player& player, int questAreaMstId) {
  // An unsolved riddle hides the area that it will open, a solved one its own, so it never hides
  // both at once.
  return std::ranges::any_of(player.world.Master().All<RiddleMstRecord>(), [&](const RiddleMstRecord& riddle) {
    return questAreaMstId ==
           (IsSolved(player, riddle.riddleMstId) ? riddle.questAreaMstId : riddle.openedQuestAreaMstId);
  });
}

bool IsAreaOpen(Player& player, int questAreaMstId) {
  World& world = player.world;
  const auto& map = MapOf(world, AreaOf(world, questAreaMstId).questMapMstId);
  if (!IsEvent(map))
    return std::ranges::any_of(RowsWith(world, &Place::questAreaMstId, questAreaMstId),
                               [&](const Place& place) { return IsPlaceOpen(player, place); });
  // The order of these checks matters. An opening still to come shuts even an area with a key;
  // after that the key alone decides, whatever riddle, map or schedule say. Raid areas follow the
  // state of the raid event instead of a schedule.
  if (IsStillToCome(player, &LaterOpening::questAreaMstIds, questAreaMstId)) return false;
  if (const auto* lock = KeyLockOf(world, questAreaMstId)) return KeyStateOf(player, *lock).isOpen;
  if (IsHiddenByRiddle(player, questAreaMstId)) return false;
  if (IsRaidArea(world, questAreaMstId))
    return IsMapOpen(player, map) && RaidEventOf(world).status == GveEventStatus::InEvent;
  return IsMapOpen(player, map) && RunningSchedule(world, questAreaMstId);
}

std::vector<ImpossibleQuestAreaListRecord> NoiseOf(Player& player, int questAreaMstId) {
  return Mapped(
      RowsWith(player.world, &QuestAreaTermsMstRecord::questAreaMstId, questAreaMstId), [&](const auto& term) {
        const bool isDate = NoiseTermType(term.termsType) == NoiseTermType::Date;
        return ImpossibleQuestAreaListRecord{.questAreaMstId = questAreaMstId,
                                             .termsType = term.termsType,
                                             .termsValue = term.clearedQuestAreaMstId,
                                             .termsDate = term.termsDate,
                                             .isClear = isDate ? term.termsDate <= player.world.Now()
                                                               : IsAreaCleared(player, term.clearedQuestAreaMstId)};
      });
}

static int PowerOfBestSet(Player& player) {
  int most = 0;
  for (const StoredDeck& deck : DecksOf(player))
    most = std::max(most, ReadDeck(player, deck.deckDataId).totals.totalPower);
  return most;
}

std::optional<InPossibleUnitQuestStageRecord> LockOf(Player& player, int questStageMstId) {
  if (IsStageCleared(player, questStageMstId)) return std::nullopt;  // also when the medals have been spent since
  const auto* own = TermsOf(player.world, questStageMstId);
  // A stage's own row replaces the rule of the main road altogether: it waits for another stage
  // only if the row says so. Without a row, PredecessorOf fills that one field and the other
  // conditions stay empty.
  const auto terms =
      own ? *own : QuestStageTermsMstRecord{.clearedQuestStageMstId = PredecessorOf(player.world, questStageMstId)};
  const auto& user = UserDataOf(player);
  const bool isEarly = player.world.Now() < terms.startTime;
  bool isLocked = isEarly;
  // Gives the value still needed, or 0 when there is no such condition or it is met, and notes in
  // isLocked that something is missing. For a needed level of 20, a player at 18 gets 20 and one
  // at 20 gets 0.
  const auto unless = [&](int needed, bool isMet) {
    if (needed < 1 || isMet) return 0;
    isLocked = true;
    return needed;
  };
  // Filling the fields sets isLocked on the way, so it may be read only afterwards. Arguments are
  // worked out before unless looks at them, which is why the power condition checks for itself
  // that there is one before it goes through all decks. The start time becomes a number of
  // fourteen digits, too long for an int.
  const InPossibleUnitQuestStageRecord lock{
      .questStageMstId = questStageMstId,
      .termsType1 = unless(terms.level, user.level >= terms.level),
      .termsType2 = unless(terms.totalPower, terms.totalPower < 1 || PowerOfBestSet(player) >= terms.totalPower),
      .termsType3 = unless(terms.clearedQuestStageMstId, IsStageCleared(player, terms.clearedQuestStageMstId)),
      .termsType4 = isEarly ? std::stoll(terms.startTime.ToString("yyyyMMddHHmmss")) : 0,
      .termsType5 = unless(terms.completedQuestStageMstId, IsStageComplete(player, terms.completedQuestStageMstId)),
      .termsType6 = unless(terms.medals, CountOf(player, QuestOutBattleDefine::frinedMedalItemMstId) >= terms.medals),
      .termsType7 = unless(terms.missionMstId, IsMissionCleared(player, terms.missionMstId)),
      .termsType8 = unless(terms.miniTutorial, HasSeen(player, terms.miniTutorial))};
  return isLocked ? std::optional(lock) : std::nullopt;
}

bool IsStageLocked(Player& player, int questStageMstId) {
  return !IsAreaOpen(player, StageOf(player.world, questStageMstId).questAreaMstId) || LockOf(player, questStageMstId);
}

void RequireOpenArea(Player& player, int questAreaMstId) {
  if (IsAreaOpen(player, questAreaMstId)) return;
  // Tells two refusals apart: an event whose map the player has reached just isn't on at present,
  // while all else is a matter of progress.
  const auto& map = MapOf(player.world, AreaOf(player.world, questAreaMstId).questMapMstId);
  if (IsEvent(map) && IsMapOpen(player, map)) throw ApiError(eventIsOver, "This event isn't open now.");
  throw ApiError(questIsLocked, "You haven't reached this area yet.");
}

void RequirePlayable(Player& player, int questStageMstId) {
  // The area is asked first, so its refusal wins when the stage has unmet conditions as well.
  RequireOpenArea(player, StageOf(player.world, questStageMstId).questAreaMstId);
  if (LockOf(player, questStageMstId)) throw ApiError(questIsLocked, "This stage is still locked.");
}

}  // namespace Standin
