#include <algorithm>

#include "engine/data/Bytes.h"
#include "game/net/guild/GuildApi.h"
#include "game/net/profile/ProfileApi.h"
#include "game/net/voz_one_time_token/VozOneTimeTokenApi.h"
#include "game/net/voz_tournament/VozTournamentApi.h"
#include "standin/Sentences.h"
#include "standin/championship/ChampionshipPolls.h"
#include "standin/player/PlayerRecords.h"
#include "standin/player/Profiles.h"
#include "standin/server/Handler.h"
#include "standin/server/SiteAddress.h"

// The championship's bracket, and who is in it.
namespace Standin {

// The last code that the player has been given.
struct CertificationCode {
  std::string code;
  Engine::DateTime time;
  RECORD(CertificationCode, code, time)
};

namespace {

using namespace Varek;
using namespace Varek::Net::Http::Profile;
using namespace Varek::Net::Http::VozTournament;
using Data::VozTournament::VozTournamentTopDefine;
using Korvo::BriscEmptyReq;
using State = VozTournamentTopDefine::TournamentGuildState;
using Swap = VozTournamentTopDefine::TournamentSwapAnimationType;
using Table = VozTournamentTopDefine::TournamentType;

// --- The bracket

constexpr int lastTable = 3;  // the last two rounds share the table of four

// That of a round, with the result of `decided` of its rounds.
VozTournamentTopTableDataRecord TableOf(const Championship& championship, int table, int decidedRounds) {
  const bool isOver = decidedRounds == championshipRounds;
  VozTournamentTopTableDataRecord record{.isNoResultYet = decidedRounds < table,
                                         .isShowLineAnimation = true,
                                         .tableType = table,
                                         .isVictoryAnimation = isOver && table == lastTable};
  for (const ChampionshipGuild& guild : championship.GuildsIn(table)) {
    const State state = record.isNoResultYet ? State::Enable : guild.wins >= table ? State::Hightlight : State::Disable;
    record.tournamentGuildDataList.push_back({.guildDataId = guild.Id(),
                                              .name = guild.team.guildName,
                                              .countryCode = guild.team.countryCode,
                                              .state = static_cast<int>(state),
                                              .isCanGoToDetail = true,
                                              .isTournamentVictory = isOver && guild.wins == championshipRounds});
  }
  return record;
}

// From the table that the player has seen last to the present one; who has missed one goes past it.
Swap SwapFor(const GetVozTournamentTopReq& watched, int eventId, int table) {
  const bool isOfThis = watched.tournamentEventId == eventId;
  const bool hasSeenEight = isOfThis && watched.fromBest16ToBest8;
  const bool hasSeenFour = isOfThis && (watched.fromBest16ToBest4 || watched.fromBest8ToBest4);
  if (table == 2 && !hasSeenEight) return Swap::FromBest16ToBest8;
  if (table == lastTable && !hasSeenFour) return hasSeenEight ? Swap::FromBest8ToBest4 : Swap::FromBest16ToBest4;
  return Swap::NoAnimation;
}

VozTournamentTopMainDataRecord BracketOf(const Championship& championship, const GetVozTournamentTopReq& watched) {
  if (championship.guilds.empty())
    return {.tournamentEventId = championship.eventId,
            .noTournamentDataWarningText = "The sixteen guilds of the championship\nhave not been chosen yet."};
  const int table = std::min(championship.decidedRounds + 1, lastTable);
  const Swap swap = SwapFor(watched, championship.eventId, table);
  const int before = swap == Swap::FromBest16ToBest4 ? 1 : std::max(1, table - 1);
  return {.tournamentEventId = championship.eventId,
          .beforeTournamentTableData = TableOf(championship, before, championship.decidedRounds),
          .latestTournamentTableData = TableOf(championship, table, championship.decidedRounds),
          .swapAnimationType = static_cast<int>(swap)};
}

// Texts' keys.
constexpr int roundNames[] = {52084, 52085, 52081, 52082}, nextVotes = 932104, nextChampionship = 932105;

std::string TimeText(Engine::DateTime time) { return time.ToString("yyyy-MM-dd HH:mm:ss"); }

// The next round, and the one after that; after the last one, when it all begins anew.
VozTournamentTopHeaderDataRecord HeaderOf(World& world) {
  const ChampionshipDates dates = DatesOfChampionship(world);
  const int round = dates.RoundAt(world.Now());
  if (dates.ResultTime(round) <= world.Now()) {
    const ChampionshipDates next = dates.OfNextWeek();
    return {.isDisplay1 = true,
            .schedule1Text1 = nextVotes,
            .schedule1Text2 = TimeText(next.KnownSince(1)),
            .isDisplay2 = true,
            .schedule2Text1 = nextChampionship,
            .schedule2Text2 = TimeText(next.RoundStart(1))};
  }
  VozTournamentTopHeaderDataRecord header{
      .isDisplay1 = true, .schedule1Text1 = roundNames[round - 1], .schedule1Text2 = TimeText(dates.RoundStart(round))};
  if (round == championshipRounds) return header;
  header.isDisplay2 = true;
  header.schedule2Text1 = roundNames[round];
  header.schedule2Text2 = TimeText(dates.RoundStart(round + 1));
  return header;
}

bool IsRoundOn(World& world) {
  const ChampionshipDates dates = DatesOfChampionship(world);
  const int round = dates.RoundAt(world.Now());
  return dates.RoundStart(round) <= world.Now() && world.Now() < dates.ResultTime(round);
}

const Handler top(VozTournamentApi::GetTournamentTopTopUrl, [](const GetVozTournamentTopReq& request, Player& player) {
  World& world = player.world;
  const Championship& championship = ChampionshipOf(world);
  const bool stands = !championship.guilds.empty();
  GetVozTournamentTopRes answer;
  auto& data = answer.vozTournamentData;
  data.headerData = HeaderOf(world);
  data.tournamentData = BracketOf(championship, request);
  data.tournamentGuildDataList = data.tournamentData.latestTournamentTableData.tournamentGuildDataList;
  data.eventButtonData = {.isShowReplayButton = stands,
                          .isShowReplayButtonBadge = stands && IsRoundOn(world),
                          .isShowBookieButton = stands,
                          .isShowBookieButtonBadge = stands && (HasOpenPoll(player) || HasVoteResults(player)),
                          .bookieEventId = championship.eventId,
                          .isShowMiniBanner = true,
                          .miniBannerUrl = world.config.One<SiteAddress>().url + "/web/announce/body?announceMstId=84",
                          .miniBannerAssetBundleName = "banner",
                          .miniBannerRessourceName = "championship"};
  return answer;
});

// --- Guilds and players, also of the other region

const Handler guildTop(GuildApi::GetVozGuildData.url, [](const VozGuildDataReq& request, Player& player) {
  const StoredGuild* guild = FindAnyGuild(player.world, request.vozGuildDataId);
  if (!guild) return VozGuildDataRes();
  VozGuildDataRes answer{GuildDataOf(player.world, *guild), guild->ship.fitted};
  if (const auto* entry = ChampionshipOf(player.world).Find(guild->Id()))
    answer.guildData->ranking = entry->qualifierRank;
  return answer;
});

const Handler members(GuildApi::VozGuildMemberList.url, [](const VozGuildMemberListReq& request, Player& player) {
  const StoredGuild* guild = FindAnyGuild(player.world, request.vozGuildDataId);
  return guild ? GuildMemberListRes{MembersOf(player.world, *guild)} : GuildMemberListRes();
});

// Sample players greet whom they meet there.
std::string CommentOf(World& world, const GetVarekProfileDataRes& of) {
  constexpr const char* greetings[] = {"See you at the final!", "Nice to meet you!", "No soup before the match.",
                                       "We polish our own lanterns."};
  if (world.Find(of.userId)) return of.comment;
  return Sentence(greetings[of.userId % std::size(greetings)]);
}

const Handler profile(ProfileApi::GetVozVarekTargetProfileData.url,
                      [](const GetVozVarekProfileDataReq& request, Player& player) {
                        const auto of = ProfileOf(player, request.vozUserId);
                        const StoredGuild* guild = FindAnyGuild(player.world, request.vozGuildDataId);
                        const bool isForeign = guild && !FindGuild(player.world, guild->Id());
                        return GetVozVarekProfileDataRes{
                            .vozUserId = of.userId,
                            .userName = of.userName,
                            .level = of.level,
                            .currentCharacterMstId = of.currentCharacterMstId,
                            .vozPlayerId = of.playerId,
                            .comment = CommentOf(player.world, of),
                            .vozGuildDataId = request.vozGuildDataId,
                            .totalPower = of.totalPower,
                            .attackTotalPower = of.attackTotalPower,
                            .defenceTotalPower = of.defenceTotalPower,
                            .magicAttackTotalPower = of.magicAttackTotalPower,
                            .magicDefenceTotalPower = of.magicDefenceTotalPower,
                            .questSpReductionLevel = of.questSpReductionLevel,
                            .gvgSpReductionLevel = of.gvgSpReductionLevel,
                            .maxHp = of.maxHp,
                            .appealWeaponCardMstId = of.appealWeaponCardMstId,
                            .appealNightmareCardMstId = of.appealNightmareCardMstId,
                            .language = isForeign ? "ja" : "en",
                            .numericCountryCode = isForeign ? guild->data.guildCountryCode : of.numericCountryCode};
                      });

// --- The code

// Without letters and digits that look alike.
std::string NewCode() {
  constexpr std::string_view letters = "ABCDEFGHJKMNPQRSTUVWXYZ234567899";
  constexpr int length = 12, group = 4;
  std::string code;
  for (const char byte : Engine::RandomBytes(length)) {
    if (code.size() % (group + 1) == group) code += '-';
    code += letters[static_cast<unsigned char>(byte) % letters.size()];
  }
  return code;
}

// The former one is void from then on.
const Handler code(VozOneTimeTokenApi::RequestGetCertificationCode.url, [](const BriscEmptyReq&, Player& player) {
  player.One<CertificationCode>() = {NewCode(), player.world.Now()};
  return VozOneTimeTokenApi::GetCertificationCodeRes{player.One<CertificationCode>().code};
});

}  // namespace
}  // namespace Standin
