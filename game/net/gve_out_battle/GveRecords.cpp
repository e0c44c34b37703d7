/*
 * Turns the numbers in the raids' records into the text that players read. Periods are converted
 * from Japan's time, durations become minutes and seconds, and a battle's points become lines that
 * pair a bonus with its reason. A value that doesn't apply is written as a dash.
 */
#include "game/net/gve_out_battle/GveRecords.h"

#include "engine/data/Format.h"
#include "framework/http/util/ServerTime.h"
#include "game/global/ToStringExtand.h"
#include "game/global/language/LocalizationManager.h"
#include "game/global/language/LocalizeUtils.h"

namespace Varek::Net::Http::GveOutBattle {

namespace {

constexpr const char* nothing = "－";

std::string Grouped(int number) { return ToStringExtand::ToStringWithComma(number); }
std::string Times(int count) { return "×" + std::to_string(count); }
std::string Words(const char* text) { return LocalizationManager::LocalizeScript(text); }

// Whole hours are left out.
std::string MinutesAndSeconds(int seconds) { return fmt::format("{:02}：{:02}", seconds / 60 % 60, seconds % 60); }

}  // namespace

std::string OpenPeriod::Text() const {
  // Has no year, so periods a year apart read the same.
  constexpr const char* dayAndTime = "M/d HH:mm";
  const auto write = [](DateTime time) {
    return LocalizeUtils::WriteDay(ServerTime::GetConvertTimeFromJst(time), dayAndTime);
  };
  return write(startTime) + "～" + write(endTime);
}

std::string StageInfo::elapsedTime() const {
  // Only a started battle has a beginning to count from.
  if (stageStatus != static_cast<int>(SummonStatus::started)) return "―";
  const double seconds = (ServerTime::JstNow() - battleStartTime).TotalSeconds();
  // A start that lies ahead of the clock counts as 0 seconds. As hours are dropped, 3725 seconds
  // read 02：05.
  return MinutesAndSeconds(static_cast<int>(std::max(seconds, 0.0)));
}

std::string GveBattleHistory::clearTime() const {
  // Needs both a win and a recorded time: a win in 125 seconds reads 02：05, a defeat gives the
  // dash.
  return isWin() && spendSeconds > 0 ? MinutesAndSeconds(spendSeconds) : nothing;
}

std::string GveBattleHistory::pointStr() const { return point < 1 ? nothing : Grouped(point); }

std::vector<GveScoreResult> GveBattleHistory::gveScoreResultList() const {
  const auto ofWinner = [this](int points) { return isWin() ? Grouped(points) : nothing; };
  // Each entry fills GveScoreResult in the order of its fields. The first two lines write their
  // points even after a defeat; the other five then show the dash.
  return {
      {Words("難易度ボーナス"), Grouped(clearPoint), Words("クリア難易度"), difficultyLevel},
      {Words("クリアタイムボーナス"), Grouped(clearTimePoint), Words("クリアタイム"), clearTime()},
      {Words("応援人数ボーナス"), ofWinner(activeMemberNumPoint), Words("応援人数"), Times(activeMemberNum)},
      {Words("必殺技阻止ボーナス"), ofWinner(resistLethalArtPoint), Words("必殺技阻止"),
       Words(isResistLethalArt ? "成功" : "失敗")},
      {Words("部位破壊ボーナス"), ofWinner(killEnemyPoint), Words("破壊箇所"), Times(killEnemyNum)},
      {Words("生存数ボーナス"), ofWinner(surviveMemberNumPoint), Words("生存人数"), Times(surviveMemberNum)},
      {Words("特効ジョブボーナス"), ofWinner(characterBonusNumPoint), Words("特効ジョブ数"), Times(characterBonusNum)},
  };
}

}  // namespace Varek::Net::Http::GveOutBattle
