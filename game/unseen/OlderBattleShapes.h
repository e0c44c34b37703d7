// No player reaches this: see "unseen" in ARCHITECTURE.md.
#pragma once
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "engine/ui/control/ScrollView.h"
#include "game/view/card_list/ChoiceRow.h"
#include "game/view/common/popup/HidePagePopupButton.h"

// What the older pages about guild battles are made of, and the samples of later ones. They show only what exists:
// anything else is an error in the log and changes nothing.
namespace Varek::View::GvgOutBattle {

// The kinds of merit, in the order of their tabs.
enum class RankType { GuildPoint, HpRecover, BuffTotal, ComboCount };
constexpr int rankTypes = 4;

struct ExistingValue {
  static bool Check(bool exists);
  static void Write(Text& text, const std::string& words);       // not empty
  static void Write(Text& text, int64_t number, int64_t least);  // with separators
};

// Both guilds, and what they have gained.
class BattleSummaryParts : public Component {
 public:
  void SetBattleEventName(const std::string& name) { ExistingValue::Write(*battleEventHeaderText, name); }
  void SetMyGuildName(const std::string& name) { ExistingValue::Write(*myGuildNameText, name); }
  void SetEnemyGuildName(const std::string& name) { ExistingValue::Write(*enemyGuildNameText, name); }
  void SetMyGuildYell(int yell) { ExistingValue::Write(*myGuildYellText, yell, leastYell); }
  void SetEnemyGuildYell(int yell) { ExistingValue::Write(*enemyGuildYellText, yell, leastYell); }

 protected:
  explicit BattleSummaryParts(int leastYell) : leastYell(leastYell) {}

  WIRED(Text, battleEventHeaderText);
  WIRED(SceneObject, battleResultWinHeader);
  WIRED(SceneObject, battleResultLoseHeader);
  WIRED(Text, myGuildNameText);
  WIRED(Text, myGuildYellText);
  WIRED(Text, enemyGuildNameText);
  WIRED(Text, enemyGuildYellText);

 private:
  const int leastYell;
};

// Who has gained each guild the most.
class TopContributorsParts : public Component {
 public:
  void SetMyGuildTopRankName(const std::string& name) { ExistingValue::Write(*myGuildTopRankNameText, name); }
  void SetEnemyGuildTopRankName(const std::string& name) { ExistingValue::Write(*enemyGuildTopRankNameText, name); }
  void SetMyGuildTopRankYell(int yell) { ExistingValue::Write(*myGuildTopRankYellText, yell, 1); }
  void SetEnemyGuildTopRankYell(int yell) { ExistingValue::Write(*enemyGuildTopRankYellText, yell, 1); }

 protected:
  WIRED(SceneObject, calculatingResultRankParts);
  WIRED(Text, myGuildTopRankNameText);
  WIRED(Text, myGuildTopRankYellText);
  WIRED(Text, enemyGuildTopRankNameText);
  WIRED(Text, enemyGuildTopRankYellText);
  WIRED(Button, resultRankDetailbutton);
};

// The merits of a battle have been counted: the player's places.
class CountedRanksPopup : public PopupView {
 public:
  void SetBattleEventName(const std::string& name);
  void SetObtainRingMessage(int exp);
  void SetPosition(RankType type, int rank, int total);

 protected:
  explicit CountedRanksPopup(const char* countedText) : countedText(countedText) {}

 private:
  const char* const countedText;
  WIRED(Text, rankingResultText);
  WIRED(Text, ringExpResultText);
  WIRED_LIST(Text, positionTexts, rankTypes);
  WIRED(HidePagePopupButton, closeButton);
};

// A place in a ranking, and who holds it in each guild.
class ContributionRow : public Component {
 public:
  void SetRankValue(int rank);

 protected:
  WIRED(Text, rankValueText);
  WIRED(Text, myGuildNameText);
  WIRED(Text, myGuildObtainValueText);
  WIRED(Text, enemyGuildNameText);
  WIRED(Text, enemyGuildObtainValueText);
};

// A ranking for each kind of merit, with the player's own place.
template <class Row>
class MeritRankingPopup : public PopupView {
 public:
  void SetTypeRankPage(RankType page) {
    typeTabs->ShowOnly(static_cast<int>(page));
    for (size_t i = 0; i < rankings.size(); i++) rankings[i]->GetObject().SetActive(i == static_cast<size_t>(page));
  }
  void SetPlayerNameText(const std::string& name) {
    for (const auto& ranking : rankings) ExistingValue::Write(*ranking->myNameText, name);
  }
  void SetMyValue(RankType type, int rank, int value) {
    if (!ExistingValue::Check(rank >= leastValue && value >= leastValue)) return;
    RankingOf(type).myRankText->SetText(std::to_string(rank));
    RankingOf(type).myValueText->SetText(std::to_string(value));
  }

 protected:
  explicit MeritRankingPopup(int leastValue) : leastValue(leastValue) {}

  void OnCreate() override {
    typeTabs->SetValues({0, 1, 2, 3});
    typeTabs->onTap.Add([this](int page) { SetTypeRankPage(static_cast<RankType>(page)); });
  }
  Ref<Row> AddRow(RankType type) {
    const auto row = Instantiate(RankingOf(type).rankingParts, RankingOf(type).rankingInstance->Content().Get());
    row->GetObject().SetActive(true);
    return row;
  }

 private:
  class Ranking : public Component {
   public:
    WIRED(ScrollView, rankingInstance);
    WIRED_TEMPLATE(Row, rankingParts);
    WIRED(Text, myRankText);
    WIRED(Text, myNameText);
    WIRED(Text, myValueText);
  };
  Ranking& RankingOf(RankType type) { return *rankings.at(static_cast<size_t>(type)); }

  const int leastValue;
  WIRED(ChoiceRow, typeTabs);
  WIRED_LIST(Ranking, rankings, rankTypes);
  WIRED(HidePagePopupButton, closeButton);
};

}  // namespace Varek::View::GvgOutBattle
