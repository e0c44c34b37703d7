/*
 * Runs the shooting game of certain quest stages, from the first wave to the score and the
 * ranking. The player's ShootingPlay ties the requests together: start fills it, next accepts only
 * the wave it holds, and end empties it, so a game is settled once. SendWave adds up what the
 * enemies it sends are worth, and end measures the score of a stage that isn't endless against
 * that sum. Only endless games count for the ranking, where the player stands among sample players
 * with computed scores.
 */
#include "standin/gacha/ShootingGame.h"

#include "game/net/config/GetConfigRes.h"
#include "game/net/space_starwisps/SpaceStarwispsApi.h"
#include "standin/Dice.h"
#include "standin/guild/Guilds.h"
#include "standin/quest/QuestResults.h"
#include "standin/quest/Quests.h"
#include "standin/server/Handler.h"

namespace Standin {

using namespace Varek;
using namespace Varek::Net::Http::SpaceStarwisps;

namespace {

// A letter for each enemy, row after row from the top. Each of the small ones has a look of its own.
constexpr const char* formations[] = {
    "CCCCCCCCCCC"
    "BBBBBBBBBBB"
    "BBBBBBBBBBB"
    "AAAAAAAAAAA"
    "AAAAAAAAAAA",
    "..c..C..c.."
    ".CCCCCCCCC."
    "BBBBBBBBBBB"
    "BB.BBBBB.BB"
    "AA..AAA..AA",
    "D....b....D"
    "CC..bbb..CC"
    "CCCbbbbbCCC"
    "BBBBBBBBBBB"
    ".AAAAAAAAA.",
    "e.e.e.e.e.e"
    ".D.D.D.D.D."
    "CCCCCCCCCCC"
    "d.d.d.d.d.d"
    "AAAAAAAAAAA",
    "DDDDDeDDDDD"
    "Cc.CcCcC.cC"
    "BBBBBBBBBBB"
    "dBdBdBdBdBd"
    "AAAAAAAAAAA"};
// Eleven places to a row and five rows, like the others. It is worth 320 points: 3 C at 30, 7 B at
// 20 and 9 A at 10.
constexpr const char* smallFormation =
    "..........."
    "...C.C.C..."
    "..BBBBBBB.."
    ".AAAAAAAAA."
    "...........";

constexpr const char* music[] = {"bgm_osouji", "bgm_osouji@002"};

// They fire sooner and more often with each wave.
std::vector<StarwispsStatus> KindsOf(World& world, int wave) {
  const bool isPeaceful = world.config.One<ShootingSettings>().isPeaceful;
  // In wave 1, type 1 gets a longest interval of 9 - 1 - 1 = 7 and a shot rate of 30, which
  // reaches its cap of 90 in wave 7. The floor of 3 keeps the longest interval above the shortest.
  // Peaceful play sets only shotRate to 0.
  const auto kind = [=](int type, int point, const char* letters) {
    return StarwispsStatus{.type = type,
                           .minShotInterval = type == 4 ? 1 : 2,
                           .maxShotInterval = std::max(9 - type - wave, 3),
                           .point = point,
                           .shotRate = isPeaceful ? 0 : std::min(20 + 10 * wave, 90),
                           .rareShotRate = std::min(5 * wave + 5 * type, 60),
                           .starwispsType = letters};
  };
  // Case matters: d is worth 20 and D 50. A letter missing from these strings would add nothing to
  // the points in SendWave.
  return {{.starwispsType = "."}, kind(1, 10, "Aa"), kind(2, 20, "Bbd"), kind(3, 30, "Cc"), kind(4, 50, "De")};
}

const auto& ConfigOf(World& world) {
  return world.config.One<Net::Http::Config::GetConfigRes>().spaceStarwispsConfig.value();
}

bool IsEndless(World& world, int questStageMstId) {
  return std::ranges::count(ConfigOf(world).infiniteShootingQuestStageMstIdList, questStageMstId) > 0;
}

// A formation from the settings goes before both the endless and the small ones.
std::string FormationOf(World& world, const ShootingPlay& play) {
  if (const auto& wanted = world.config.One<ShootingSettings>().formation; !wanted.empty()) return wanted;
  if (!IsEndless(world, play.questStageMstId)) return smallFormation;
  // Waves count from 1, so wave 6 gives index 5 % 5 = 0 and begins the round again.
  return formations[static_cast<size_t>(play.wave - 1) % std::size(formations)];
}

// The formation of the play's wave, whose points count from now on.
std::string SendWave(World& world, ShootingPlay& play) {
  // Adds to the points already there, so a caller sets play.points before and not after.
  std::string formation = FormationOf(world, play);
  for (const auto& kind : KindsOf(world, play.wave))
    for (const char letter : formation)
      if (kind.starwispsType.find(letter) != std::string::npos) play.points += kind.point;
  return formation;
}

// Every fifth of the sample players likes such games. They get better from day to day.
std::vector<RankingInfo> OthersOf(World& world) {
  const double days = std::max((world.Now() - DateTime(2026, 12, 1)).TotalDays(), 0.0);
  std::vector<RankingInfo> others;
  for (const auto& sample : world.Master().All<SamplePlayerRecord>()) {
    // Seeded with the user id, so a sample player keeps the same talent and luck in each request
    // and only practice grows.
    int64_t dice = sample.userId;
    // The result is dropped, but the roll moves the dice on; without it, other players and scores
    // would come out.
    Roll(dice, 2);
    if (Roll(dice, 5) > 0) continue;
    // A talent of 40 after 16 days has a practice of 4 * 40 / 8 = 20 and scores 10 * (160 + 20 +
    // luck), which is 1800 to 2190.
    const int talent = Roll(dice, 70) + 3, practice = static_cast<int>(std::sqrt(days) * talent / 8);
    const int luck = Roll(dice, talent);
    others.push_back({.score = 10 * (talent * talent / 10 + practice + luck), .name = sample.name});
  }
  std::ranges::stable_sort(others, std::greater<>(), &RankingInfo::score);
  return others;
}

const Handler start(SpaceStarwispsApi::startUrl, [](const StartReq& request, Player& player) {
  World& world = player.world;
  const bool isShooting = std::ranges::count(ConfigOf(world).targetQuestStageMstIdList, request.questStageMstId) > 0;
  Require(isShooting, "This stage isn't a shooting game.");
  StartStage(player, request.questStageMstId);
  // Replaces the whole record, so nothing of an unfinished game carries over.
  auto& play = player.One<ShootingPlay>() = {.questStageMstId = request.questStageMstId};
  const bool isEndless = IsEndless(world, request.questStageMstId);
  const auto line = [](int speaker, const std::string& name) {
    return StoryInfo{.charaNo = speaker, .storyText = "Server/spaceStarwisps." + name};
  };
  return StartRes{.enemyMapping = SendWave(world, play),
                  .player = isEndless ? 1 : 2,
                  .storyInfo = isEndless ? std::vector{line(1, "endless1"), line(2, "endless2"), line(1, "endless3")}
                                         : std::vector{line(1, "first1"), line(2, "first2"), line(1, "first3")},
                  .cueSheetName = music[0],
                  .cueName = music[1],
                  .starwispsStatusList = KindsOf(world, play.wave)};
});

// Up to the seventh, each wave begins a little lower than the last.
const Handler next(SpaceStarwispsApi::nextUrl, [](const NextReq& request, Player& player) {
  auto& play = player.One<ShootingPlay>();
  // The stage is 0 when no game runs. As the wave moves on below, the same request sent twice is
  // refused the second time.
  Require(play.questStageMstId && request.wave == play.wave, "This wave is over already.");
  play.wave++;
  play.points = request.score;  // what a lost ship has left standing can't be shot any more
  World& world = player.world;
  // play.wave is the new wave by now: wave 2 gets a magnification of 100, and wave 8 reaches the
  // 700 it stays at.
  return NextRes{.enemyMapping = SendWave(world, play),
                 .starwispsStatusList = KindsOf(world, play.wave),
                 .highScore = player.One<ShootingScore>().highScore,
                 .minusEnemyBasePosition = play.wave <= 7 ? 150 : 0,
                 .enemySpeedMagnification = std::min(100 * (play.wave - 1), 700)};
});

// An endless stage counts as cleared with the first hit, any other one when all its enemies were shot.
const Handler end(SpaceStarwispsApi::endUrl, [](const EndReq& request, Player& player) {
  auto& play = player.One<ShootingPlay>();
  Require(play.questStageMstId && request.questStageMstId == play.questStageMstId, "This game is over already.");
  // Emptied before the stage is paid, so a repeated request fails the check above.
  const ShootingPlay ended = std::exchange(play, {});
  const int score = std::max(request.score, 0);
  const bool isEndless = IsEndless(player.world, ended.questStageMstId);
  // The small formation needs all 320 points; 310 pays nothing, though the score can still become
  // a best one.
  if (score >= (isEndless ? 1 : ended.points))
    PayStage(player, ended.questStageMstId, fmt::format("{} points at the Star Machine", score));
  auto& best = player.One<ShootingScore>();
  int& highScore = isEndless ? best.highScore : best.bestPractice;
  // Has to be compared before the best score is raised. An equal score isn't new.
  const bool isNew = score > highScore;
  highScore = std::max(highScore, score);
  return EndRes{score, highScore, isNew};
});

const Handler ranking(SpaceStarwispsApi::getRankingInfoUrl, [](const Korvo::BriscEmptyReq&, Player& player) {
  constexpr size_t shown = 10;
  const int own = player.One<ShootingScore>().highScore;
  GetRankingInfoRes answer{.rankingInfoList = OthersOf(player.world)};
  auto& list = answer.rankingInfoList;
  if (own > 0) {
    // The list falls from high to low, so this is the first score the player reaches, and ties go
    // to the player: 500 among 900, 500 and 300 takes place 2.
    const auto place = std::ranges::find_if(list, [own](const auto& other) { return other.score <= own; });
    // Worked out before the insert, which may make the iterator invalid.
    answer.ownRanking = static_cast<int>(place - list.begin()) + 1;
    list.insert(place, {.score = own, .name = UserDataOf(player).name});
  }
  for (size_t i = 0; i < list.size(); i++) list[i].ranking = static_cast<int>(i) + 1;
  // Cut last, so ownRanking can lie beyond the places shown.
  list.resize(std::min(list.size(), shown));
  return answer;
});

}  // namespace

}  // namespace Standin
