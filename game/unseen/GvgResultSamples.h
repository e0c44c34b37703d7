// No player reaches this: see "unseen" in ARCHITECTURE.md.
#pragma once
#include "game/unseen/OlderBattleShapes.h"
#include "game/view/gvg_out_battle/GvgMatchParts.h"

// Parts of a result that show how they look: they fill themselves with samples when they start.
namespace Varek::View::GvgResult {

using GvgOutBattle::ExistingValue;
using GvgOutBattle::RankType;

// The two that show a sample only when they are asked to.
class GvgResultHeaderParts : public Component {
 public:
  // The points are chosen to agree with the type: the own guild's 88,888 beat 77,777.
  void SetGvgResultWinView() { ShowSample(0, 88'888, 77'777); }
  void SetGvgResultLoseView() { ShowSample(1, 77'777, 88'888); }
  void SetGvgResultDrawView() { ShowSample(2, 77'777, 77'777); }

  void SetGvgResultTypeView(int type);  // 0: won, 1: lost, 2: a draw
  void SetGvgScheduleTimeValueText(int count, DateTime start);
  // Refuses the whole call if a name is empty or a number of points is negative.
  void SetGvgResultView(const std::string& selfName, const std::string& enemyName, int selfPoints, int enemyPoints);

 private:
  // Goes through the three public setters, so it overwrites whatever they showed before.
  void ShowSample(int type, int selfPoints, int enemyPoints);

  // Shows won, lost or a draw, and nothing for a type outside these.
  WIRED(GvgOutcomeView, outcome);
  WIRED(Text, gvgResultTitleValueText);
  WIRED(Text, selfGuildNameValueText);
  WIRED(Text, enemyGuildNameValueText);
  WIRED(Text, selfTotalGuildPointValueText);
  WIRED(Text, enemyTotalGuildPointValueText);
};

class GvgResultList : public Component {
 public:
  // Despite its name an ordinary method. It fills the entry with a sample, and nothing here calls
  // it by itself.
  void GvgResultListView();

  void SetGvgScheduleTimeValueText(int count, DateTime start, DateTime end);
  // True is the front, false the back; there is no third position.
  void SetGvgSchedulePositionIconView(bool isFrontPosition);
  void SetGvgEnemyGuildNameValueText(const std::string& name) {
    ExistingValue::Write(*gvgEnemyGuildNameValueText, name);
  }

 private:
  WIRED(SceneObject, gvgScheduleEndIcon);
  WIRED(Text, gvgScheduleTimeValueText);
  WIRED(GvgPositionView, position);
  WIRED(Text, gvgEnemyGuildNameValueText);
};

class GvgResultPartsView : public GvgOutBattle::BattleSummaryParts {
 public:
  GvgResultPartsView() : BattleSummaryParts(1) {}
  // Takes a bool where GvgOutBattleResultPartsView has three results.
  void SetWinLoseResult(bool isWon);

 private:
  // Writes over the names, points and outcome, so values set before the start are lost.
  void OnStart() override;
};

class GvgResultRankingPartsView : public GvgOutBattle::TopContributorsParts {
 public:
  // The flag tells whether the ranks are still being counted, not who won.
  void SetWinLoseResult(bool isCalculating);

 private:
  void OnStart() override;
  // Shown only while the notice from TopContributorsParts is hidden.
  WIRED(SceneObject, resultRankParts);
};

// "GvgResultRankPopup"
class GvgResultRankPopupView : public GvgOutBattle::CountedRanksPopup {
 public:
  // Reads on from the name of the event, hence the "の" at its start.
  GvgResultRankPopupView() : CountedRanksPopup("の\r\n貢献度ランキングの集計が完了しました。") {}

 private:
  void OnStart() override;
};

// One row with the best of both guilds in one place. The names below stand for the same class, so
// a change here reaches them all.
class TopRankingPartsView : public GvgOutBattle::ContributionRow {
 public:
  // Needs a name and a value of at least 1, otherwise the row keeps what it shows.
  void SetMyGuildData(const std::string& name, int value);
  void SetEnemyGuildData(const std::string& name, int value);

 private:
  void OnStart() override;
};
using TopRankingComboPartsView = TopRankingPartsView;
using TopRankingRevivePartsView = TopRankingPartsView;
using TopRankingSupportPartsView = TopRankingPartsView;
using TopRankingYellPartsView = TopRankingPartsView;

// "GvgResultDetailPopup"
class GvgResultDetailPopupView : public GvgOutBattle::MeritRankingPopup<TopRankingPartsView> {
 public:
  GvgResultDetailPopupView() : MeritRankingPopup(1) {}
  // The rows take no data from here; each fills itself when it starts.
  void SetRankingList(RankType type, int count);

 private:
  void OnStart() override;
};

// "GvgBattleLogPopup" of the result
class GvgBattleLogPopupView : public PopupView {
 public:
  void SetRefineSortText(const std::string& text) { ExistingValue::Write(*refineSortText, text); }
  void SetPagerValueText(int current, int total);

 private:
  void OnStart() override;

  WIRED(Text, refineSortText);
  WIRED(ScrollView, setBattleLogInstance);
  // The pattern for a line of the log. OnStart copies it into the content of setBattleLogInstance.
  WIRED_TEMPLATE(Text, battleLogParts);
  WIRED(Text, pagerValueText);
  WIRED(HidePagePopupButton, closeButton);
  // Keeps hold of the copied lines, in the order they were added.
  std::vector<Ref<Text>> battleLogList;
};

// "GvgLogSortPopup" of the result
class GvgLogSortPopupParts : public PopupView {
 public:
  // The index is passed on as it is, without the check and the upper limit that the order has.
  void OnSetTypeButton(int type) { typeButtons->ShowOnly(type); }  // the player, arts, the own guild, the enemy
  void OnSetOrderTypeButton(int order);                            // 0: the oldest first, else the newest
  void OnSetAllResetButton();

 private:
  // Ties the buttons to the three methods above.
  void OnCreate() override;
  void OnStart() override;

  WIRED(ChoiceRow, typeButtons);
  WIRED(ChoiceRow, orderButtons);
  WIRED(Button, resetButton);
  WIRED(HidePagePopupButton, closeButton);
};

}  // namespace Varek::View::GvgResult
