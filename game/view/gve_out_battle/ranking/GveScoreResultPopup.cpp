/*
 * Shows step by step how a battle's score came about. SetData copies the record and loads the
 * sounds; PresentScore, started from OnStart, turns the record into lines through Lines, shows
 * them with their points at 0, counts the bonuses up together, then counts the total up and lets
 * the effect images shine. SetData has to come first, because the lines are built from the copied
 * record.
 */
#include "game/view/gve_out_battle/ranking/GveScoreResultPopup.h"

#include "common/manager/sound/SoundManager.h"
#include "engine/data/Format.h"
#include "engine/motion/Tween.h"
#include "game/global/ToStringExtand.h"
#include "game/global/language/LocalizationManager.h"
#include "game/model/quest_out_battle/reward/QuestResultModel.h"

namespace Varek::View::GveOutBattle {

PREFAB("Popup/GveResult/GveScoreResultPopup", GveScoreResultPopup);

namespace {

// Serves both as the length of a count and as the pause between steps, so changing it keeps the
// steps in time with each other.
constexpr float countSeconds = 1;

std::string Words(const char* text) { return LocalizationManager::LocalizeScript(text); }
std::string Times(int count) { return "×" + std::to_string(count); }

// The name "system001" becomes the cue "se_gve@system001". SetData has to have loaded the sheet by
// then.
void PlayCue(const char* name) {
  SoundManager::Instance()->Play(GveScoreResultPopup::GVE_CUE_SHEET, std::string("se_gve@") + name);
}

// The text shows each whole number on the way.
void CountUp(Text& text, int points) {
  const auto show = [text = Ref(&text)](int value) { text->SetText(ToStringExtand::ToStringWithComma(value)); };
  Tween::Value(0, points, countSeconds, show).SetTarget(&text);
}

}  // namespace

bool GveScoreResultPopup::SetData(const BaseInitialData& data) {
  const auto* given = data.As<InitialData>();
  // Both pointers are checked before the record is read. Without a record the method returns
  // false, and neither the score nor the sounds are touched.
  if (!given || !given->questResultModel || !given->questResultModel->gveResultHistoryRecord) return false;
  score = *given->questResultModel->gveResultHistoryRecord;
  SoundManager::Instance()->LoadCueSheet(GVE_CUE_SHEET);
  return true;
}

// Pairs each bonus with its fact and its points. A spendSeconds of 3725 gives 3725 / 60 = 62, 62 %
// 60 = 2 minutes and 3725 % 60 = 5 seconds, so 02：05.
std::vector<GveScoreResultPopup::Line> GveScoreResultPopup::Lines() const {
  // Whole hours are left out.
  const auto time = fmt::format("{:02}：{:02}", score.spendSeconds / 60 % 60, score.spendSeconds % 60);
  const auto line = [](const char* bonus, const char* title, std::string fact, int points) {
    // The text starts at "0" and the real points travel beside it as a number, ready for CountUp.
    return Line{{Words(bonus), "0", Words(title), std::move(fact)}, points};
  };
  // The order matters: line i goes into bonusLines[i], so this is also the order of the rows on
  // the screen.
  return {
      line("難易度ボーナス", "クリア難易度", score.difficultyLevel, score.clearPoint),
      line("クリアタイムボーナス", "クリアタイム", time, score.clearTimePoint),
      line("応援人数ボーナス", "応援人数", Times(score.activeMemberNum), score.activeMemberNumPoint),
      line("必殺技阻止ボーナス", "必殺技阻止", Words(score.isResistLethalArt ? "成功" : "失敗"),
           score.resistLethalArtPoint),
      line("部位破壊ボーナス", "破壊箇所", Times(score.killEnemyNum), score.killEnemyPoint),
      line("生存数ボーナス", "生存人数", Times(score.surviveMemberNum), score.surviveMemberNumPoint),
      line("特効ジョブボーナス", "特効ジョブ数", Times(score.characterBonusNum), score.characterBonusNumPoint),
  };
}

Routine GveScoreResultPopup::PresentScore() {
  raidScoreResultTitle->GetObject().SetActive(true);
  PlayCue("system001");
  const auto lines = Lines();
  // Stops at the shorter of the two lists, so adding a line here without a row for it reads
  // nothing out of range.
  for (size_t i = 0; i < std::min(lines.size(), bonusLines.size()); i++) bonusLines[i]->SetUi(lines[i].words);
  co_await Seconds(countSeconds);
  PlayCue("system002");
  for (size_t i = 0; i < std::min(lines.size(), bonusLines.size()); i++)
    CountUp(bonusLines[i]->ScoreText(), lines[i].points);
  // Waits as long as the bonuses count, so the total begins when they have reached their values.
  // With 1 second a step, the bonuses start at 1, the total at 2 and the shine at 3.
  co_await Seconds(countSeconds);
  PlayCue("system002");
  CountUp(*allBattleScoreValue, score.point);
  co_await Seconds(countSeconds);
  PlayCue("system003");
  for (Image* image : {effectTopImage.Get(), effectUnderImage.Get()})
    image->GetObject().NeedComponent<ShinyChangeValue>()->StartAnimation(-1, 1, countSeconds);
}

}  // namespace Varek::View::GveOutBattle
