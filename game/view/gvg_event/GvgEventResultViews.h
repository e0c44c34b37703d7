#pragma once
#include "game/view/common/scroll/ScrollSnapSelector.h"
#include "game/view/gvg_event/top/GvgEventTopParts.h"

// How the player's guild stands in the league. A guild without a row in the ranking has none of the figures.
namespace Varek::View::GvgEvent {

using Data::GvgEvent::GvgEventRankingDataRecord;

// Which of the leagues it is.
class GvgEventLeagueTitle : public Component {
 public:
  void Show(int leagueId);  // from 1; of others none shows

 private:
  WIRED_LIST(SceneObject, gvgEventleagueTitle, 3);
};

class GvgEventResultDataView : public Component {
 public:
  void SetPreliminaryBattleUI(const GvgEventTopModel& gvgEventTopModel, bool isLastDay);
  void SetFinalBattleUI(const GvgEventRankingDataRecord* ranking, int selectedGuildNum, bool hasEntered = true);

 private:
  // Who reaches the finals, and what else there is to know of the ranking.
  class GvgEventResultNotes : public Component {
   public:
    WIRED(Text, rankingInBattleTermResultViewText);
    WIRED(Text, gvgEventResultViewText);
  };

  void ShowFigures(const GvgEventRankingDataRecord* ranking);

  WIRED(GvgEventLeagueTitle, leagueTitle);
  WIRED(Text, guildRankingValueText);
  WIRED(SceneObject, gvgEventNoEntryImage);
  WIRED(Text, rankingInBattleTermValueText);
  WIRED(Text, winCountText);
  WIRED(Text, guildPointText);
  WIRED(GvgEventResultNotes, normalViewParts);
  WIRED(GvgEventResultNotes, lastDayViewParts);
};

// In the preliminaries.
class GvgEventResultView : public Component {
 public:
  void SetUI(const GvgEventTopModel& gvgEventTopModel, bool isLastDay);

 private:
  WIRED(GvgEventResultDataView, gvgEventResultDataView);
  WIRED(GvgEventNextPreBattleDateView, gvgEventNextPreBattleDateView);
  WIRED(SceneObject, guildResultInProgressImage);
};

// --- The finals

// One side of the guild's final.
class GvgEventBattleGuildResultView : public Component {
 public:
  void SetUI(int guildDataId, const std::string& guildName, int guildPoint, int ranking, bool hasWon);

 private:
  WIRED(Text, guildNameText);
  WIRED(Text, guildPointText);
  WIRED(Text, rankPointValueText);
  WIRED(SceneObject, winImage);
  WIRED(SceneObject, loseImage);
  WIRED(GvgEventGuildDetailButton, gvgEventGuildDetailButton);
};

class GvgEventBattleGuildResultParentView : public Component {
 public:
  void SetUI(const GvgEventTopModel::Schedule& selectionSchedule, int ownGuildDataId,
             const GvgEventRankingDataRecord* ranking);

 private:
  WIRED(GvgEventLeagueTitle, leagueTitle);
  WIRED(GvgEventBattleGuildResultView, ownGuildResultView);
  WIRED(GvgEventBattleGuildResultView, enemyGuildResultView);
};

// Two pages once the final is over: the figures, and the final itself.
class GvgEventFinalBattleResultView : public Component {
 public:
  void SetUIForNotEntry(int selectedGuildNum) {
    gvgEventResultDataView->SetFinalBattleUI(nullptr, selectedGuildNum, false);
  }
  void SetUIForNoChance(const GvgEventRankingDataRecord* ranking, int selectedGuildNum) {
    gvgEventResultDataView->SetFinalBattleUI(ranking, selectedGuildNum);
  }
  void SetUIBeforeUltimateBattle(const GvgEventRankingDataRecord* ranking, int selectedGuildNum) {
    gvgEventResultDataView->SetFinalBattleUI(ranking, selectedGuildNum);
  }
  void SetUIForCollection(const GvgEventRankingDataRecord* ranking, int selectedGuildNum);
  void SetUIForResult(const GvgEventRankingDataRecord* ranking, int selectedGuildNum,
                      const GvgEventTopModel::Schedule& selectionSchedule, int ownGuildDataId);

 protected:
  void OnCreate() override;

 private:
  void ShowPages();

  WIRED(ScrollSnapSelector, scrollSnapSelector);
  WIRED(GvgEventResultDataView, gvgEventResultDataView);
  WIRED(SceneObject, gvgEventBattleResultInProgressObject);
  WIRED(GvgEventBattleGuildResultParentView, gvgEventBattleGuildResultParentView);
};

// What the finals mean for the guild, in a line.
class GvgEventBattleInformationView : public Component {
 public:
  void SetUIForNotEntry();
  void SetUIForNoChance();
  void SetUIForUltimateBattle();
  void SetUIForUltimateBattleFinished();

 private:
  void Tell(const char* japanese);

  WIRED(Text, informationText);
  WIRED(SceneObject, gvgEventCongratulationsParts);
};

}  // namespace Varek::View::GvgEvent
