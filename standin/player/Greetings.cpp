/*
 * Fills the home screen with what a visit brings: login bonuses, extra missions, news of the
 * guild, wall banners and the calls to a guild or the Colosseum. AddGreetings runs these in a
 * fixed order, as the later ones depend on what the earlier ones recorded or granted. Progress is
 * stored with the player, and days are compared as numbers or dates of the world's clock, with
 * care for a clock that was set back. Deeds reach the extra missions by two ways:
 * CountForExtraMission as they happen, and the stored DeedCounts when a mission's turn comes.
 */
#include "standin/player/Greetings.h"

#include <algorithm>

#include "common/util/DateUtil.h"
#include "game/data/mst/BannerMstRecords.h"
#include "game/data/mst/CardMstRecords.h"
#include "game/data/mst/HelpMstRecords.h"
#include "game/data/mst/ItemMstRecords.h"
#include "game/global/ToStringExtand.h"
#include "game/model/common/ObjectModel.h"
#include "game/model/my_page/LoginBonusModels.h"
#include "standin/Sentences.h"
#include "standin/championship/Championship.h"
#include "standin/guild/GuildEvents.h"
#include "standin/player/FirstRun.h"
#include "standin/player/Guides.h"
#include "standin/player/PlayerRecords.h"
#include "standin/player/RewardNames.h"
#include "standin/quest/Quests.h"
#include "standin/server/Handler.h"

namespace Standin {

using namespace Varek;
using namespace Varek::Data::Mst;
using namespace Varek::Net::Http::MyPage;

struct ExtraMissionProgress {
  std::vector<int> achieved;  // their ids
  std::vector<int> untold;    // of those, the ones since the last visit
  int count{};                // of the present one
  int achievedCount{};        // older worlds kept no ids: then the missions came in the order of these
  RECORD(ExtraMissionProgress, achieved, untold, count, achievedCount)
};

// The day is written as Today gives it; 0 means that none was noted yet.
struct FirstVisit {
  int day{};
  RECORD(FirstVisit, day)
};

// A default DateTime means that there was no such visit: last is empty before the first one,
// cameBack until the player returns from a long absence.
struct Visits {
  DateTime last, cameBack;
  RECORD(Visits, last, cameBack)
};

// The last championship of which the player was told that the own guild plays in it.
struct ToldChampionship {
  int eventId{};
  RECORD(ToldChampionship, eventId)
};

// The words under a wall banner; a table of the server's own.
struct WallBannerTextMstRecord {
  int wallBannerTextMstId{}, bannerMstId{};
  std::string text;
  RECORD(WallBannerTextMstRecord, wallBannerTextMstId, bannerMstId, text)
};

namespace {

constexpr int onceThrough = 2;  // a bonus's cycleType; any other begins anew
constexpr int inOwnPopup = 2;   // a bonus's displayType
constexpr int daysAway = 7, daysOfWelcome = 7, daysWithoutCall = 3;

// The start belongs to the time, the end doesn't: of two rows that follow each other without a
// gap, just one runs at any moment.
bool Runs(World& world, const auto& row) { return row.startTime <= world.Now() && world.Now() < row.endTime; }

// What goes once through is for newcomers. One that ends is for those of its first month, as the next has begun then.
bool IsFor(Player& player, const LoginBonusMstRecord& bonus) {
  // A bonus with an end that starts on 1 June is for players who came from then until just before
  // 1 July; one without an end is for everybody who came since its start.
  const DateTime came = UserDataOf(player).createdTime, start = bonus.startTime;
  const bool isEndless = LuskoCommon::DateUtil::IsInfinite(bonus.endTime);
  return bonus.cycleType != onceThrough || (start <= came && (isEndless || came < start.AddMonths(1)));
}

// 20261226.
int Today(World& world) {
  const DateTime day = world.Now();
  // Such numbers can be compared for earlier and later, but their difference is no count of days.
  return day.Year() * 10'000 + day.Month() * 100 + day.Day();
}

// That day has enough to read: it brings the daily bonuses, which share a popup, and no other greeting.
bool IsFirstDay(Player& player) {
  int& first = player.One<FirstVisit>().day;
  const int today = Today(player.world);
  if (first == 0 || first > today) first = today;  // a later day is of a clock that was corrected since
  return first == today;
}

// A bonus met for the first time gets a record with dayCount 0, so its next day is 1. The
// reference may dangle once another record is added, so it has to be fetched anew for each bonus.
LoginBonusDataRecord& ProgressIn(Player& player, int loginBonusMstId) {
  auto& all = player.All<LoginBonusDataRecord>();
  const auto found = std::ranges::find(all, loginBonusMstId, &LoginBonusDataRecord::loginBonusMstId);
  return found != all.end() ? *found : all.emplace_back(LoginBonusDataRecord{.loginBonusMstId = loginBonusMstId});
}

const LoginBonusRewardMstRecord* DayOf(World& world, const LoginBonusMstRecord& bonus, int dayCount) {
  for (const auto& day : world.Master().All<LoginBonusRewardMstRecord>())
    if (day.loginBonusMstId == bonus.loginBonusMstId && day.dayCount == dayCount) return &day;
  return nullptr;
}

// Grants each running bonus at most once a day and returns copies of the records that moved on.
// Days without a visit cost nothing: the next reward is the one after the last granted, whenever
// the player comes.
std::vector<LoginBonusDataRecord> AdvanceLoginBonuses(Player& player) {
  World& world = player.world;
  std::vector<LoginBonusDataRecord> granted;
  for (const auto& bonus : world.Master().All<LoginBonusMstRecord>()) {
    if (!Runs(world, bonus) || !IsFor(player, bonus) || (bonus.displayType == inOwnPopup && IsFirstDay(player)))
      continue;
    auto& progress = ProgressIn(player, bonus.loginBonusMstId);
    const auto* day = DayOf(world, bonus, progress.dayCount + 1);
    // After day 7 of a seven-day bonus there is no day 8: one that begins anew goes back to day 1,
    // one that goes once through has no day left and is skipped below.
    if (!day && bonus.cycleType != onceThrough) day = DayOf(world, bonus, 1);
    // A last reward of 20261230 becomes 20261226 if that is today now. So today counts as
    // rewarded, and the next reward comes tomorrow rather than after the 30th.
    progress.lastRewardDate = std::min(progress.lastRewardDate, Today(world));  // the clock may have been corrected
    if (!day || progress.lastRewardDate == Today(world)) continue;
    progress.loginBonusRewardMstId = day->loginBonusRewardMstId;
    progress.dayCount = day->dayCount;
    // This goes on when a bonus begins anew: after the eighth reward of seven days dayCount is 1
    // and this is 8.
    progress.dayTotalCount++;
    progress.lastRewardDate = Today(world);
    // The copy is taken after all fields have been set, so the home screen shows the day just
    // granted.
    granted.push_back(progress);
    for (const auto& reward : LoginBonusRewardMstModel(MakePtr<LoginBonusRewardMstRecord>(*day)).Rewards())
      PutPresent(player, reward.objectType, reward.objectId, reward.num, bonus.title);
  }
  return granted;
}

// The id has to be in the banner table, as those from RunningBanners are. With 7 beginner days, a
// player created on 1 May at 10:00 no longer sees the banner from 8 May at 10:00.
bool IsOldNews(Player& player, int bannerMstId) {
  const auto* banner = player.world.Master().Find(&BannerMstRecord::bannerMstId, bannerMstId);
  const DateTime created = player.world.Past(UserDataOf(player).createdTime);
  return banner->isBeginner && created.AddDays(banner->beginnerDays) <= player.world.Now();
}

// Whatever has no rarity, or no row in its table, counts as 0 and so comes last in BestPresent.
// Crystals rank with cards and items of rarity 4.
int RarityOf(World& world, const Data::PresentBox::PresentBoxDataRecord& present) {
  constexpr int rarityOfCrystals = 4;
  const auto rarityIn = [&](auto key) {
    const auto* master = world.Master().Find(key, present.objectId);
    return master ? master->rarity : 0;
  };
  if (ObjectModel::IsCardObject(present.objectType)) return rarityIn(&CardMstRecord::cardMstId);
  if (ObjectModel::IsItemObject(present.objectType)) return rarityIn(&ItemMstRecord::itemMstId);
  return ObjectModel::IsStone(present.objectType) ? rarityOfCrystals : 0;
}

// The rarest, and of these what has waited longest.
std::string BestPresent(Player& player) {
  const auto presents = WaitingPresents(player);
  // Without a present there is no largest element to read below.
  if (presents.empty()) return "";
  // Among equals max_element takes the first, so the order of the present box decides which has
  // waited longest.
  const auto& best =
      **std::ranges::max_element(presents, {}, [&](const auto* present) { return RarityOf(player.world, *present); });
  const std::string name = NameOfReward(player.world, best.objectType, best.objectId);
  return Sentence(name.empty() ? best.comment : name);
}

// These wall banners wait for their occasion, and go before the others.
constexpr int championshipNews = 36, colosseumNews = 37;

// The sum of the Colosseum goes first. When there is one, the championship isn't looked at or
// marked as told, so its news can still come with a later visit.
std::optional<WallBannerText> NewsOfGuild(Player& player) {
  World& world = player.world;
  if (const auto sum = TakeColosseumSum(player))
    return WallBannerText{colosseumNews,
                          Sentence("The colosseum days are over.\nPoints: {0}. Lark's Feathers: {1}.",
                                   Quarn::ToStringExtand::ToStringWithComma(sum->points), sum->feathers)};
  const StoredGuild* guild = GuildOf(player);
  if (!guild || IsChampionshipStillToCome(player) || !IsInChampionship(world, guild->Id())) return std::nullopt;
  const ChampionshipDates dates = DatesOfChampionship(world);
  int& told = player.One<ToldChampionship>().eventId;
  // The exchange notes the event and compares in one go, so a championship is announced once. It
  // isn't reached after the first round has begun, when the news would be late.
  if (dates.RoundStart(1) <= world.Now() || std::exchange(told, dates.eventId) == dates.eventId) return std::nullopt;
  return WallBannerText{championshipNews, Sentence("{0} is one of the sixteen guilds in this week's championship!",
                                                   guild->data.guildName)};
}

void AddWallBanners(Player& player, GetMyPageInfoRes& home) {
  World& world = player.world;
  home.wallBannerMstIds = RunningBanners(world, {BannerType::WallBanner, BannerType::HomeReward});
  // The two guild banners are left to NewsOfGuild, which shows them on their occasion instead of
  // by turns.
  std::erase_if(home.wallBannerMstIds,
                [&](int id) { return id == championshipNews || id == colosseumNews || IsOldNews(player, id); });
  // The texts also cover the push notification banners and those just removed, so they have to be
  // matched to the banners by id. A text that has a {0} names the player's best present there.
  for (const int id :
       RunningBanners(world, {BannerType::WallBanner, BannerType::HomeReward, BannerType::PushNotificationSetup})) {
    if (const auto* words = world.Master().Find(&WallBannerTextMstRecord::bannerMstId, id))
      home.wallBannerTextList.push_back({id, Sentence(words->text, BestPresent(player))});
  }
}

void NoteVisit(Player& player) {
  auto& visits = player.One<Visits>();
  const DateTime now = player.world.Now(), last = player.world.Past(visits.last);
  // The old time has to be read before it is overwritten. After a visit on 1 May at 12:00, one on
  // 8 May at 12:00 is a return and one at 11:59 isn't. The very first visit is none either.
  if (last != DateTime() && last.AddDays(daysAway) <= now) visits.cameBack = now;
  visits.last = now;
}

// Whoever fights anyway needs no call to the Colosseum.
bool HasFoughtLately(Player& player) {
  // Whole days are compared: on 10 May a fight on the 7th still counts, whatever the hour, and one
  // on the 6th doesn't.
  const DateTime since = player.world.Now().Date().AddDays(-daysWithoutCall);
  return std::ranges::any_of(player.All<DeedCount>(), [&](const DeedCount& count) {
    return count.deed == static_cast<int>(Deed::gvgParticipating) && count.day >= since;
  });
}

// Expects that home.guildData has been filled in already, as it decides between the call to a
// guild and the one to the Colosseum. A guild member gets one of two Colosseum calls, depending on
// whether the welcome still lasts.
void AddSolicitation(Player& player, GetMyPageInfoRes& home) {
  constexpr const char* calendarOfSeason = "/web/announce/body?announceMstId=81&isHideBackButton=1";
  if (home.guildData) {
    if (HasFoughtLately(player)) return;
    const bool isWelcomed = player.world.Now() < WelcomeOf(player).end;
    (isWelcomed ? home.suggestGvgComeback : home.suggestGvg) =
        ColosseumSolicitationInfo{"banner", "wallbannermuster", calendarOfSeason};
  } else {
    home.suggestGuild = GuildSolicitationInfo{"banner", "wallbannerguilds"};
  }
}

// Returns the mission with the lowest priority number that isn't achieved yet, the first in the
// table among equals, or null when none is left.
const ExtraMissionMstRecord* PresentMissionOf(Player& player) {
  auto& progress = player.One<ExtraMissionProgress>();
  // Turns an old count into ids: 3 becomes the ids 3, 2 and 1. The count ends at 0, so this
  // happens once.
  for (; progress.achievedCount > 0; progress.achievedCount--) progress.achieved.push_back(progress.achievedCount);
  const ExtraMissionMstRecord* present = nullptr;
  for (const auto& mission : player.world.Master().All<ExtraMissionMstRecord>())
    if (!std::ranges::count(progress.achieved, mission.extraMissionMstId) &&
        (!present || mission.extraMissionEventPriority < present->extraMissionEventPriority))
      present = &mission;
  return present;
}

void Achieve(Player& player, const ExtraMissionMstRecord& mission) {
  auto& progress = player.One<ExtraMissionProgress>();
  // From here on PresentMissionOf passes over this mission, so the count, which belongs to the
  // present one, has to start again at 0.
  progress.achieved.push_back(mission.extraMissionMstId);
  progress.count = 0;
  progress.untold.push_back(mission.extraMissionMstId);
  PutPresent(player, mission.objectType, mission.objectId, mission.num, mission.title);
}

// What a player has done before a mission's turn counts, too: nobody has to do it again.
bool IsMetBefore(Player& player, const ExtraMissionMstRecord& mission) {
  if (mission.triggerType == static_cast<int>(Deed::questEnd) && IsStageCleared(player, mission.conditionsObjectId))
    return true;
  // The counts of all stored days are added up; a mission with object 0 takes the deed with any
  // object. For a condition of 10, days with 4 and 6 are enough.
  int done = 0;
  for (const DeedCount& count : player.All<DeedCount>())
    if (count.deed == mission.triggerType &&
        (mission.conditionsObjectId == 0 || mission.conditionsObjectId == count.objectId))
      done += count.count;
  return done >= mission.conditionsCount;
}

// Those that are finished may have to wait for another visit.
ExtraMissionInfo TakeExtraMissions(Player& player, bool tellsOfFinished) {
  constexpr int onlyEvent = 1;
  const auto* present = PresentMissionOf(player);
  // One visit can finish several missions in a row. Each Achieve takes one out of the choice, so
  // the loop ends at the latest when none is left.
  for (; present && IsMetBefore(player, *present); present = PresentMissionOf(player)) Achieve(player, *present);
  std::vector<int> finished;
  // The swap hands the ids over and empties the stored list, so each is told once. Without room
  // they stay there for a later visit.
  if (tellsOfFinished) finished.swap(player.One<ExtraMissionProgress>().untold);
  return {onlyEvent, finished, present ? present->extraMissionMstId : 0};
}

// Asks the stored dates, not what this visit granted, so it stays true for every further visit on
// the same day.
bool GotBonusInOwnPopup(Player& player) {
  return std::ranges::any_of(player.All<LoginBonusDataRecord>(), [&](const LoginBonusDataRecord& each) {
    const auto* bonus = player.world.Master().Find(&LoginBonusMstRecord::loginBonusMstId, each.loginBonusMstId);
    return bonus && bonus->displayType == inOwnPopup && each.lastRewardDate == Today(player.world);
  });
}

// Each of the news has its day, and so has the call to a guild or to the Colosseum.
void AddNewsOrCall(Player& player, GetMyPageInfoRes& home) {
  AddWallBanners(player, home);
  auto& news = home.wallBannerMstIds;
  // One turn more than there are banners: with two, the days go banner, banner, call. Without
  // banners the remainder is 0 each day, which is the call.
  const auto turn = static_cast<size_t>((player.world.Now() - DateTime()).TotalDays()) % (news.size() + 1);
  if (turn < news.size()) {
    news = {news[turn]};
  } else {
    news.clear();
    AddSolicitation(player, home);
  }
}

bool IsGreeted(Player& player) { return player.world.config.One<GreetingSettings>().isOn; }

const Handler loginBonuses(LoginBonusApi::GetLoginBonusDataListUrl, [](const Korvo::BriscEmptyReq&, Player& player) {
  return GetLoginBonusDataRes{player.All<LoginBonusDataRecord>()};
});

}  // namespace

Welcome WelcomeOf(Player& player) {
  const DateTime cameBack = player.world.Past(player.One<Visits>().cameBack);
  return cameBack == DateTime() ? Welcome() : Welcome{cameBack, cameBack.AddDays(daysOfWelcome)};
}

// A present waits while it hasn't been received and hasn't run out; a date before the year 2000
// sets no end. The pointers lead into the player's present box and hold only until that changes.
std::vector<const Data::PresentBox::PresentBoxDataRecord*> WaitingPresents(Player& player) {
  std::vector<const Data::PresentBox::PresentBoxDataRecord*> waiting;
  for (const auto& present : PresentsOf(player))
    if (present.receivedDataId == 0 &&
        (present.truncateDate.Year() < 2000 || present.truncateDate > player.world.Now()))
      waiting.push_back(&present);
  return waiting;
}

void AddGreetings(Player& player, GetMyPageInfoRes& home) {
  // The home screen of the first run shows none of this.
  if (!IsGreeted(player) || FirstRunStepOf(player) != FirstRunStep::Over) return;
  // Goes before the rest, as the choice of the Colosseum call asks WelcomeOf, which reads the
  // return noted here.
  NoteVisit(player);
  home.loginBonusDataList = AdvanceLoginBonuses(player);
  // Beside the daily bonuses, no visit opens more than one window. Badges tell of the rest.
  const bool isTold = GotBonusInOwnPopup(player), hasRoom = !isTold || home.loginBonusDataList.empty();
  home.extraMissionInfo = TakeExtraMissions(player, hasRoom);
  // News of the guild isn't taken before this return, so it isn't used up on a visit that doesn't
  // show it.
  if (!home.extraMissionInfo->achievedExtraMissionMstIdList.empty() || IsFirstDay(player)) return;
  if (const auto news = hasRoom ? NewsOfGuild(player) : std::nullopt) {
    home.wallBannerMstIds = {news->bannerMstId};
    home.wallBannerTextList.push_back(*news);
  } else if (!isTold) {
    AddNewsOrCall(player, home);
  }
}

void CountForExtraMission(Player& player, Deed deed, int objectId, int count) {
  const auto* mission = IsGreeted(player) ? PresentMissionOf(player) : nullptr;
  if (!mission || mission->triggerType != static_cast<int>(deed)) return;
  if (mission->conditionsObjectId != 0 && mission->conditionsObjectId != objectId) return;
  int& done = player.One<ExtraMissionProgress>().count;
  // With 8 of 10 done, 5 more give 10 and the mission is achieved. The surplus isn't carried over
  // here, but CountDeed has stored all 5, and IsMetBefore counts them if the next mission asks for
  // the same deed.
  done = std::min(done + std::max(count, 0), mission->conditionsCount);
  if (done == mission->conditionsCount) Achieve(player, *mission);
}

std::vector<int> RunningBanners(World& world, std::initializer_list<BannerType> types) {
  std::vector<int> ids;
  for (const auto& banner : world.Master().All<BannerMstRecord>())
    if (std::ranges::count(types, static_cast<BannerType>(banner.type)) && Runs(world, banner))
      ids.push_back(banner.bannerMstId);
  return ids;
}

}  // namespace Standin
