#pragma once
#include "engine/data/PlayersText.h"
#include "game/net/common/PlainCall.h"

namespace Varek::Net::Http::SpaceStarwisps {

struct StartReq {
  int questStageMstId{};
  RECORD(StartReq, questStageMstId)
};

// A line that somebody says during the play.
struct StoryInfo {
  int charaNo{};  // whose portrait it is, from 1
  std::string storyText, voiceQueueName;

  RECORD(StoryInfo, charaNo, storyText, voiceQueueName)
};

// One kind of enemy.
struct StarwispsStatus {
  int type{};  // a StarwispType
  int minShotInterval{}, maxShotInterval{};
  int point{};
  int shotRate{}, rareShotRate{};  // in percent
  std::string starwispsType;       // the characters of the mapping that stand for it

  RECORD(StarwispsStatus, type, minShotInterval, maxShotInterval, point, shotRate, rareShotRate, starwispsType)
};

struct StartRes {
  std::string enemyMapping;
  int player{}, credit{}, background{};
  std::optional<std::vector<StoryInfo>> storyInfo;
  std::string cueSheetName, cueName;  // the music
  std::vector<StarwispsStatus> starwispsStatusList;

  RECORD(StartRes, enemyMapping, player, credit, background, storyInfo, cueSheetName, cueName, starwispsStatusList)
};

// The wave that is over, and the points of the whole play so far.
struct NextReq {
  int wave{}, score{};
  RECORD(NextReq, wave, score)
};

struct NextRes {
  std::string enemyMapping;
  std::vector<StarwispsStatus> starwispsStatusList;
  int highScore{};
  int minusEnemyBasePosition{};   // in thousandths of a unit: so much lower from now on
  int enemySpeedMagnification{};  // in thousandths of a second: so much sooner comes the next step

  RECORD(NextRes, enemyMapping, starwispsStatusList, highScore, minusEnemyBasePosition, enemySpeedMagnification)
};

struct EndReq {
  int questStageMstId{}, score{};
  RECORD(EndReq, questStageMstId, score)
};

struct EndRes {
  int score{}, highScore{};
  bool isNewHighScore{};

  RECORD(EndRes, score, highScore, isNewHighScore)
};

struct RankingInfo {
  int ranking{}, score{};
  PlayersText name;

  RECORD(RankingInfo, ranking, score, name)
};

struct GetRankingInfoRes {
  std::vector<RankingInfo> rankingInfoList;
  int ownRanking{};  // 0: none yet

  RECORD(GetRankingInfoRes, rankingInfoList, ownRanking)
};

// The shooting game that some stages are played as. The server decides the formations and keeps the scores.
class SpaceStarwispsApi {
  static void ForgetHoldings(const EndRes&);

 public:
  static constexpr const char* startUrl = "/api/space_starwisps/start";
  static constexpr const char* nextUrl = "/api/space_starwisps/next";
  static constexpr const char* endUrl = "/api/space_starwisps/end";
  static constexpr const char* getRankingInfoUrl = "/api/space_starwisps/get_ranking_info";

  static constexpr PlainCall<StartRes, StartReq> Start{startUrl};
  static constexpr PlainCall<NextRes, NextReq> Next{nextUrl};
  // The stage's rewards may be anything: what the player holds is fetched again when it is needed.
  static constexpr PlainCall<EndRes, EndReq> End{endUrl, ForgetHoldings};
  static constexpr PlainCall<GetRankingInfoRes> GetRankingInfo{getRankingInfoUrl};
};

}  // namespace Varek::Net::Http::SpaceStarwisps

namespace Varek {
using Net::Http::SpaceStarwisps::SpaceStarwispsApi;
}
