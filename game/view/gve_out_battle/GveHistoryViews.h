/*
 * Declares the two raid histories, of summons and of battles, and the popups that show one battle.
 * One template serves both history pages: it is given a row type and an entry type and calls the
 * row's SetUi for each index the list asks for. A battle row's detail button keeps the whole entry
 * and hands it to the handler. The popups take a battle as initial data, the larger one building
 * on the smaller.
 */
#pragma once
#include "game/event_handler/gve_out_battle/GveOutBattleInitialData.h"
#include "game/view/card_list/ChoiceRow.h"
#include "game/view/common/popup/HidePagePopupButton.h"
#include "game/view/gve_out_battle/GveButtons.h"
#include "game/view/gve_out_battle/ranking/GveScoreParts.h"
#include "game/view/gve_out_battle/summon/SummonJoinMemberList.h"

// What a guild has done in the raids.
namespace Varek::View::GveOutBattle {

using Net::Http::GveOutBattle::GveSummonHistory;

// Who has summoned whom, and with what.
class GveSummonHistoryList : public Component {
 public:
  void SetUi(const GveSummonHistory& history);

 private:
  WIRED(Text, content);
  WIRED(Text, usedTime);
};

class GveBattleHistoryDetailButton : public BaseButton<IGveBattleHistoryEventHandler> {
 public:
  // Keeps a copy, so the button does not depend on the list's entries staying alive.
  void SetData(const GveBattleHistory& value) { history = value; }

 private:
  void Execute(IGveBattleHistoryEventHandler& controller) override { controller.OnDetialButton(history); }

  GveBattleHistory history;
};

class GveBattleHistoryList : public Component {
 public:
  void SetUi(const GveBattleHistory& history);

 private:
  WIRED(Image, winOpj);
  WIRED(Image, loseOpj);
  WIRED(Text, stageName);
  WIRED(Text, battleTime);
  WIRED(Text, clearTime);
  WIRED(Text, battleScore);
  WIRED(GveBattleHistoryDetailButton, detailButton);
};

// A page of either history. Without entries it says so.
template <class Row, class Entry>
class GveHistoryView : public Component {
 public:
  void SetUi(const std::vector<Entry>& history) {
    // The function holds its own copy of the entries, so rows can still be filled after SetUi has
    // returned and the caller's vector is gone. A new history needs another call.
    parent->Show<Row>(historyListPrefab, static_cast<int>(history.size()),
                      [history](Row& row, int index) { row.SetUi(history[static_cast<size_t>(index)]); });
    nothingObj->GetObject().SetActive(history.empty());
  }

 private:
  WIRED(ListView, parent);
  WIRED_TEMPLATE(Row, historyListPrefab);
  WIRED(Text, nothingObj);
};
// Ties the row type to its entry type; all behaviour comes from the template.
class GveSummonHistoryView : public GveHistoryView<GveSummonHistoryList, GveSummonHistory> {};
class GveBattleHistoryView : public GveHistoryView<GveBattleHistoryList, GveBattleHistory> {};

// A battle that is over, and who has fought it. "GveRankingDetailPopup"
class GveRankingDetailPopup : public PopupView {
 public:
  using InitData = GveBattleHistoryInitData;

  bool SetData(const BaseInitialData& data) override;

 protected:
  // Open to the derived popup, which hides the members while its score tab is chosen.
  WIRED(SummonJoinMembers, parent);

 private:
  WIRED(Text, stageName);
  WIRED(Text, clearTime);
  WIRED(Text, battleScore);
  WIRED(HidePagePopupButton, closeButton);
};

// The same with how its score was made up. "GveBattleHistoryPopup"
class GveBattleHistoryPopup : public GveRankingDetailPopup {
 public:
  bool SetData(const BaseInitialData& data) override;
  // True shows the members, false the score. OnCreate calls it for the first tab and then for each
  // tap.
  void OnMemberToggleValueChanged(bool isOn);

 private:
  void OnCreate() override;

  WIRED(ChoiceRow, tabs);  // 0: the members, 1: the score
  WIRED(ScrollView, scoreScroll);
  WIRED_TEMPLATE(GveBattleHistoryScoreResultList, gveBattleHistoryScoreResultListPrefab);
};

}  // namespace Varek::View::GveOutBattle

namespace Varek {
using View::GveOutBattle::GveBattleHistoryView;
using View::GveOutBattle::GveSummonHistoryView;
}  // namespace Varek
