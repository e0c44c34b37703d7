#include <algorithm>

#include "game/data/mst/BannerMstRecords.h"
#include "game/data/mst/ItemMstRecords.h"
#include "game/data/mst/MstColumnTypes.h"
#include "game/data/mst/TalkMstRecords.h"
#include "game/data/navigator_talk/NavigatorTalkTypes.h"
#include "game/data/shop/ItemShopCountDataRecord.h"
#include "game/net/my_page/MyPageApi.h"
#include "standin/ChatRooms.h"
#include "standin/WorldClock.h"
#include "standin/championship/Bets.h"
#include "standin/championship/ChampionshipAward.h"
#include "standin/championship/ChampionshipPolls.h"
#include "standin/gacha/Gachas.h"
#include "standin/guild/GuildCollections.h"
#include "standin/guild/GuildEvents.h"
#include "standin/player/FirstRun.h"
#include "standin/player/Greetings.h"
#include "standin/player/Guides.h"
#include "standin/player/Missions.h"
#include "standin/player/PlayerRecords.h"
#include "standin/quest/Cleaning.h"
#include "standin/quest/NightmareSearches.h"
#include "standin/quest/QuestBattles.h"
#include "standin/quest/QuestResults.h"
#include "standin/quest/Riddles.h"
#include "standin/server/Handler.h"
#include "standin/shop/Store.h"

namespace Standin {

using namespace Varek::Net::Http::MyPage;
using namespace Varek::Data::Mst;
using namespace Varek::Data::NightmareSearch;

struct HomeVisits {
  bool hasHeardTalk{};
  int lastDefeat{}, hintCount{};
  RECORD(HomeVisits, hasHeardTalk, lastDefeat, hintCount)
};

// Of the guilds' tournaments, by their numbers.
struct WatchedTournaments {
  int opening{}, result{};
  RECORD(WatchedTournaments, opening, result)
};

// For some days the home screen has this background alone, and no other effect over it. As it is offered only then, the
// usual ones are back after that. Without an id it is only an effect over whatever the player has chosen. A table of
// the server's own.
struct HomeSeasonMstRecord {
  Engine::DateTime startTime, endTime;
  BackgroundInfo background;
  std::string message;  // to whoever would like to see another
  RECORD(HomeSeasonMstRecord, startTime, endTime, background, message)
};

namespace {

void AddGuild(Player& player, GetMyPageInfoRes& home) {
  StoredGuild* guild = GuildOf(player);
  const int userId = player.account.userId;
  // What the page behind that button shows: requests to leaders, invitations to everybody but the master.
  size_t waiting = guild && guild->MayLead(userId) ? guild->applicants.size() : 0;
  if (!guild || guild->RoleOf(userId) != Varek::guildMasterRole) waiting += InvitationsOf(player).size();
  home.guildInvitationCount = static_cast<int>(waiting);
  if (!guild) return;
  home.guildData = GuildDataOf(player.world, *guild);
  auto& members = home.guildMemberList = MembersOf(player.world, *guild);
  std::ranges::stable_sort(members, std::greater(), &Varek::GuildMemberInfo::totalPower);
  const auto own = std::ranges::find(members, userId, [](const auto& one) { return one.userData.userId; });
  home.myRankAtGuild = static_cast<int>(own - members.begin()) + 1;
}

NightmareSearchCountDataRecord SearchesOf(Player& player) {
  const auto ended = std::ranges::count_if(SearchesUnderWay(player),
                                           [&](const auto& search) { return search.endTime <= player.world.Now(); });
  return {.nightmareSearchButtonType = ended > 0 ? 2 : 1, .nightmareSearchCount = static_cast<int>(ended)};
}

// Each is named in one answer only. The first welcomes the player; the others follow a defeat and say what makes them
// stronger. The home screen of the first run plays none.
int TakeTalk(Player& player) {
  constexpr int home = static_cast<int>(Varek::Model::NavigatorTalk::NavigatorTalkType::Mypage);
  if (HasSeenEverything(player) || FirstRunStepOf(player) != FirstRunStep::Over) return 0;
  auto& visits = player.One<HomeVisits>();
  const bool isFirst = !std::exchange(visits.hasHeardTalk, true);
  const int defeat = LastDefeatOf(player);
  if (!isFirst && (defeat == 0 || std::exchange(visits.lastDefeat, defeat) == defeat)) return 0;
  const int number = isFirst ? 0 : ++visits.hintCount;
  for (const auto& talk : player.world.Master().All<NavigatorTalkMstRecord>())
    if (talk.type == home && talk.value == number) return talk.navigatorTalkMstId;
  return 0;
}

// The days count from the first one of that pass which the player has bought.
std::optional<RoyalUserServiceInfo> PassOf(Player& player, RoyalUserType type) {
  if (!HoldsPass(player, type)) return std::nullopt;
  const Engine::DateTime now = player.world.Now();
  RoyalUserServiceInfo pass{
      .isRoyalUser = true, .careerCount = 1, .endTime = WorldClock::Here(PassEndOf(player, type)).ToUnixSeconds()};
  for (const auto& product : player.world.Master().All<StoreProductRecord>()) {
    if (product.Pass() != type) continue;
    pass.serviceMessage = ServiceTextOf(product);
    for (const auto& order : OrdersOf(player))
      if (order.productId == product.productId && order.state == OrderState::Granted)
        pass.careerCount = std::max(pass.careerCount, static_cast<int>((now - order.time).TotalDays()) + 1);
  }
  return pass;
}

// The gold pass, which has no place of its own, stands for the first one, whose benefits it includes.
RoyalUserType FirstOrGold(Player& player) {
  using enum RoyalUserType;
  return PassEndOf(player, Gold) > PassEndOf(player, First) ? Gold : First;
}

// A sale of which each player gets so many is over for whoever has had them.
bool HasHadSale(Player& player, int bannerMstId) {
  const auto* banner = player.world.Master().Find(&BannerMstRecord::bannerMstId, bannerMstId);
  if (banner->type != static_cast<int>(BannerType::Notice) || banner->objectId == 0) return false;
  const auto* offer = player.world.Master().Find(&ItemShopMstRecord::announceMstId, banner->objectId);
  constexpr int forGood = 1;  // the limit's kind; others begin anew
  return offer && offer->countLimitType == forGood &&
         std::ranges::any_of(player.All<Varek::ItemShopCountDataRecord>(), [&](const auto& counter) {
           return counter.itemShopMstId == offer->itemShopMstId && counter.purchaseCount >= offer->limitNumber;
         });
}

// Of the events of the guilds' season, home names those of its day. The guild's page leads to all of them. Faces are
// read while there is no bet on suits, and a riddle is one until it is solved.
bool IsOfAnotherDay(Player& player, int bannerMstId) {
  const auto* banner = player.world.Master().Find(&BannerMstRecord::bannerMstId, bannerMstId);
  const int day = DayOfSeason(player.world);
  switch (static_cast<BannerType>(banner->type)) {
    case BannerType::GvgEvent: return day > finalDay + 1 && !LeagueNoticeOf(player).IsWaiting();
    case BannerType::GvgTournamentTop: return day >= firstTournamentDay;
    case BannerType::GvgTournamentMainTop:
      return (day < firstTournamentDay || day >= firstColosseumDay) && !HasTournamentResult(player);
    case BannerType::GvgColosseumSpecialEvent: return day < firstColosseumDay;
    case BannerType::Campaign:
      return (banner->transitionSceneName == "BookieTop" && !IsDayOfSuits(player.world)) ||
             (banner->transitionSceneName == "FaceDivination" && IsDayOfSuits(player.world));
    case BannerType::Quest: {
      const auto* riddle = player.world.Master().Find(&RiddleMstRecord::questAreaMstId, banner->objectId);
      return riddle && IsSolved(player, riddle->riddleMstId);
    }
    default: return false;
  }
}

void AnnounceMovie(GetMyPageInfoRes& home, int movieResourceMstId) {
  if (!home.movieResourceMstIds) home.movieResourceMstIds.emplace();
  home.movieResourceMstIds->orderA.push_back(movieResourceMstId);
}

// The guilds march in before the first round, and the cup is handed over after the last: each is shown once.
void AnnounceTournament(Player& player, GetMyPageInfoRes& home) {
  constexpr int opening = 702, result = 703;
  World& world = player.world;
  GuildSeasons& seasons = SeasonsOf(world);
  const GuildTournament& tournament = seasons.Tournament();
  if (!world.config.One<GreetingSettings>().isOn || tournament.eventId != seasons.League().gvgEventId) return;
  auto& watched = player.One<WatchedTournaments>();
  const auto announce = [&](int& last, int movie) {
    if (std::exchange(last, tournament.eventId) == tournament.eventId) return;
    AnnounceMovie(home, movie);
  };
  const auto slots = SlotsOn(world, tournament.DayOfRound(1));
  if (!slots.empty() && world.Now() < slots[MainSlotOf(world)].start) announce(watched.opening, opening);
  if (tournament.decidedRounds == roundCount) announce(watched.result, result);
}

// Who is greeted also gets the week's ballots.
void AddChampionship(Player& player, GetMyPageInfoRes& home) {
  if (IsChampionshipStillToCome(player)) return;
  const bool isGreeted = player.world.config.One<GreetingSettings>().isOn;
  home.vozTournamentInfo = {true, isGreeted && (HasOpenPoll(player) || HasVoteResults(player))};
  home.vozMvpAwardInfo = AwardFor(player);
}

void AddSeason(World& world, GetMyPageInfoRes& home) {
  for (const auto& season : world.Master().All<HomeSeasonMstRecord>()) {
    if (world.Now() < season.startTime || season.endTime < world.Now()) continue;
    if (season.background.id == 0) {
      home.specialBackgroundDustEffectInfo = season.background.specialBackgroundDustEffectInfo;
      continue;
    }
    if (!home.switchableBackgroundInfo) home.switchableBackgroundInfo.emplace();
    auto& offer = *home.switchableBackgroundInfo;
    offer.backgroundInfoList.push_back(season.background);
    offer.isForceBackground = true;
    offer.forceBackgroundId = season.background.id;
    offer.forceBackgroundPopupMessage = season.message;
    home.specialBackgroundDustEffectInfo.reset();
  }
}

// What is the same for all players (backgrounds, movies) stands in the world's config.
const Handler information(MyPageApi::GetMyPageInfo.url, [](const Korvo::BriscEmptyReq&, Player& player) {
  using enum BannerType;
  if (!IsChampionshipStillToCome(player)) CallToAward(player);
  GetMyPageInfoRes home = player.world.config.One<GetMyPageInfoRes>();
  AddSeason(player.world, home);
  AddGuild(player, home);
  AddGreetings(player, home);
  if (const int movie = TakeMissedMovie(player)) AnnounceMovie(home, movie);
  AnnounceTournament(player, home);
  SettleFormerTournaments(player);
  SettleFormerSuits(player);
  AddChampionship(player, home);
  GiveCollected(player);
  home.missionClearCount = CountClearedMissions(player);  // which may send something
  home.presentNum = static_cast<int>(WaitingPresents(player).size());
  if (home.presentNum == 0)
    for (const int news : RunningBanners(player.world, {HomeReward})) std::erase(home.wallBannerMstIds, news);
  home.bannerMstIds =
      RunningBanners(player.world, {Quest, Campaign, Medal, Notice, GvgEvent, GvgTournamentTop, GvgTournamentMainTop,
                                    GvgColosseumSpecialEvent, GuildBoxGacha, ShootingGacha,
                                    DrellShootingGacha});  // the kinds that lead somewhere yet
  std::erase_if(home.bannerMstIds, [&](int id) {
    return IsStillToCome(player, &LaterOpening::bannerMstIds, id) || HasHadSale(player, id) ||
           IsOfAnotherDay(player, id);
  });
  home.cleanInfoData = CleanInfoOf(player);
  home.nightmareSearchCountData = SearchesOf(player);
  home.navigatorTalkMstId = TakeTalk(player);
  home.freeBaseGachaConduction = HasFreeDraw(player);
  home.gachaConduction = home.freeBaseGachaConduction && player.All<GachaCount>().empty();
  home.royalUserService = PassOf(player, FirstOrGold(player));
  home.royalUserService2 = PassOf(player, RoyalUserType::Second);
  home.royalUserService4 = PassOf(player, RoyalUserType::Fourth);
  home.openQuestStageMstId = OpenBattleStageOf(player);
  home.isQuestOpen |= home.openQuestStageMstId != 0;
  home.isGveQuestOpen = IsInRaid(player);
  home.isLoseQuestExist |= TakeLostBattle(player);
  home.newMessageList = NewestMessagesFor(player);
  return home;
});

}  // namespace
}  // namespace Standin
