// No player reaches this: see "unseen" in ARCHITECTURE.md.
#pragma once
#include "game/data/gvg_out_battle/GvgResultRecords.h"
#include "game/model/gvg_out_battle/GvgOutBattleTopModel.h"
#include "game/unseen/OlderBattleShapes.h"
#include "game/view/common/button/TransitionButtons.h"
#include "game/view/guild/GuildRankType.h"

namespace Varek::Controller::GvgOutBattle {

// The older page of a battle.
struct GvgOutBattleResultInitialData {
  // Together they name one battle; the button of a lobby row fills them from its schedule record.
  int gvgDataId{}, battleNum{};
};

}  // namespace Varek::Controller::GvgOutBattle

// The older lobby of guild battles, and what belonged to a battle's older page.
namespace Varek::View::GvgOutBattle {

using Data::GvgOutBattle::GvgMvpRankDetail;
using Data::GvgOutBattle::GvgResultRecord;
using Data::GvgOutBattle::GvgScheduleRecord;

// --- The lobby

class GvgOutBattleTopDetailPartsView : public Component {
 public:
  // Can be called again with another battle, as the objects it switches are set both ways. The
  // texts of a match are written only when there is one.
  void Init(const GvgScheduleRecord& battle);

 private:
  WIRED(Text, matchDetailTimeText);
  // Opposites: this one is on until the battle has ended, endMatchBadge from then on.
  WIRED(SceneObject, nextMatchBadge);
  WIRED(SceneObject, endMatchBadge);
  // Holds what makes sense only with an opponent, and gives way to noMatchObj and noMatchingObj
  // without one.
  WIRED(SceneObject, matchDetailDataParts);
  WIRED(Text, enemyGuildText);
  WIRED(Text, playerPositionText);
  WIRED(SceneObject, resultObj);
  WIRED(SceneObject, resultLoseObj);
  WIRED(SceneObject, resultDrawObj);
  WIRED(SceneObject, noMatchObj);
  WIRED(SceneObject, noMatchingObj);
  WIRED(TransitionSceneButtonWithValue, matchDetailButton);
  // On while the battle hasn't ended, when there is no result to open yet.
  WIRED(SceneObject, matchDetailDisableButton);
};

class GvgOutBattleTopDataPartsView : public Component {
 public:
  // Fills the next time and the rows. The rank picture, status and condition have setters of their
  // own, which Init doesn't call.
  void Init(const Model::GvgOutBattle::GvgOutBattleTopModel& model);
  void SetRankImage(const std::string& name);  // one of the folder "Image/Varek/Gvg/"
  void SetBattleRankStatus(const std::string& text) { ExistingValue::Write(*battleRankStatusText, text); }
  void SetRankCondition(const std::string& text) { ExistingValue::Write(*rankConditionText, text); }

 private:
  WIRED(Text, nextBattleValueText);
  WIRED(Image, rankImage);
  WIRED(Text, battleRankStatusText);
  WIRED(Text, rankConditionText);
  // Sets how many battles of a day can be seen; Init hides the rows it has no battle for.
  WIRED_LIST(GvgOutBattleTopDetailPartsView, detailPartsViews, 3);
};

// --- The result

class GvgOutBattleResultPartsView : public BattleSummaryParts {
 public:
  // Counts from 1, so a zero is none of the three.
  enum Result { Win = 1, Lose, Draw };

  GvgOutBattleResultPartsView() : BattleSummaryParts(0) {}
  // Works out the result from the two totals, then writes the names and points.
  void Init(const GvgResultRecord& gvgResult);
  void SetWinLoseResult(Result result);

 private:
  // Only the header for a draw is declared here; those for a win and a loss come from
  // BattleSummaryParts.
  WIRED(SceneObject, battleResultDrawHeader);
  WIRED(Image, battleResultMyLeader);
  WIRED(Image, battleResultEnemyLeader);
};

class GvgOutBattleRankingPartsView : public TopContributorsParts {
 public:
  // Shows either the notice that counting goes on or the best of both guilds, depending on whether
  // the own guild's name is there.
  void Init(const GvgResultRecord& gvgResult);
};

// "GvgOutBattleRankPopup"
class GvgOutBattleRankPopupView : public CountedRanksPopup {
 public:
  // What the caller must pass to SetData; any other type is turned down.
  struct InitialData {
    std::string gvgTitle;
    int battleNum{}, jobExp{};
    // Gives a rank and a total for each type shown. The popup shows guild points, recovery and
    // combos.
    Data::GvgOutBattle::SelfRankRecord selfRank;
  };
  // The sentence starts with "の" because it reads on from the name of the event.
  GvgOutBattleRankPopupView() : CountedRanksPopup("の\n貢献度ランキングの集計が完了しました。") {}
  bool SetData(const BaseInitialData& data) override;
};

// --- The best of both guilds

class GvgOutBattleContributionPartsView : public ContributionRow {
 public:
  // Writes one place of the ranking, with the own guild from nameA and valueA and the enemy from
  // nameB and valueB.
  void Init(const GvgMvpRankDetail& detail);
};

// "GvgOutBattleDetailPopup"
class GvgOutBattleDetailPopupView : public MeritRankingPopup<GvgOutBattleContributionPartsView> {
 public:
  // Rows in each list, also when fewer players are ranked.
  static constexpr int rankTotal = 5;
  struct InitialData {
    // Holds the best of both guilds, while selfRank holds the player's own place and points.
    Data::GvgOutBattle::GvgMvpRankRecord gvgMvpRank;
    Data::GvgOutBattle::SelfRankRecord selfRank;
    std::string selfRankUserName;
  };
  GvgOutBattleDetailPopupView() : MeritRankingPopup(0) {}
  bool SetData(const BaseInitialData& data) override;

 private:
  // Expects the details in the order of their ranks, since they are shown as they come and only
  // the missing ones get their rank from the position.
  void SetRankingList(RankType type, const std::vector<GvgMvpRankDetail>& details);
};

// In place of a ranking that is still being counted.
class TotalGuildPointRanking : public Component {
 public:
  void SetTotalGuildPointRankingView();
  void SetGvgMatchingEndView(bool isTreated, const std::string& text) {
    totalGuildPointParts->SetActive(isTreated);
    totalGuildPointRankingText->GetObject().SetActive(!isTreated);
    totalGuildPointRankingText->SetText(text);
  }

 private:
  WIRED(SceneObject, totalGuildPointParts);
  WIRED(Text, totalGuildPointRankingText);
};

// Another head for the lobby, whose counts are drawn of pictures.
class GvgTopHeaderParts : public Component {
 public:
  // Each refuses what can't be, with a line in the log.
  void SetGvgPointImageView(int win, int lose);
  // The wins needed to rise and the losses that lead to a fall. Both must be above 0.
  void SetGvgRankCountValueText(int up, int down);
  void SetNextGvgTimeValueText(DateTime time);
  void SetGuildRankImageView(int rank);
  void GvgTopHeaderPartsView();  // as an example

 private:
  // A number of up to two digits. Show expects it not to be negative, which SetGvgPointImageView
  // checks first.
  class DigitPair : public Component {
   public:
    void Show(int count);

   private:
    // The index is the digit itself: entry 7 is the picture of a 7. Both lists need this order.
    WIRED_LIST(SceneObject, tensImageList, 10);
    WIRED_LIST(SceneObject, onesImageList, 10);
  };

  WIRED(DigitPair, gvgWinPointImages);
  WIRED(DigitPair, gvgLosePointImages);
  WIRED(Text, gvgRankCountValueText);
  WIRED(Text, nextGvgTimeValueText);
  WIRED(Guild::GuildRankType, guildRankImageList);
};

}  // namespace Varek::View::GvgOutBattle
