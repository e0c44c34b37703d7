// No player reaches this: see "unseen" in ARCHITECTURE.md.
#pragma once
#include "engine/ui/control/ScrollView.h"
#include "game/net/gvg_out_battle/GetBattleHistoryRes.h"
#include "game/unseen/IGvgOutBattleResultEventHandler.h"
#include "game/view/card_list/ChoiceRow.h"
#include "game/view/common/popup/PopupButtons.h"

// The log of a battle as a popup of its older page, and the choice of entries over it.
namespace Varek::View::GvgOutBattle {

using EventHandler::GvgOutBattle::GvgLogPager;
using EventHandler::GvgOutBattle::IGvgOutBattleResultEventHandler;

// Links the log popup and its choice of entries to the screen that fetches the pages. The buttons
// carry small bits of state, a direction or a kind of entry, and pass them with their popup to the
// screen's event handler, which works out the page and requests it. The answer comes back through
// UpdatePage. The choice popup holds a reference to the log popup it was opened over, so that the
// right log is filled again.
class GvgOutBattlePagerButton : public BaseButton<IGvgOutBattleResultEventHandler> {
 public:
  using Pager = GvgLogPager;
  void SetPager(Pager value) { pager = value; }

 private:
  void Execute(IGvgOutBattleResultEventHandler& controller) override {
    // The screen casts this parent to the log popup, so the button has to sit inside one.
    controller.OnPager(GetComponentInParent<PopupView>(), pager);
  }

  Pager pager{};
};

// One entry of the log. The same class serves both row templates, which differ in their looks and
// not in their code.
class BattleLogPartsView : public Component {
 public:
  void Show(const Data::GvgOutBattle::GvgBattleHistoryRecord& entry);

 private:
  WIRED(Text, guildMemberNameValueText);
  WIRED(Text, battleActionTimeValueText);
  WIRED(Text, battleActionDetailValueText);
};

// "GvgBattleLogPopup"
class GvgBattleLogPopupView : public PopupView {
 public:
  // The type is an index into the words of ExtractName, with 0 for all entries. The page counts
  // from 1.
  struct InitialData {
    int type{}, pageNo{};
  };
  static std::string ExtractName(int extract);

  // Asks the screen for the page.
  bool SetData(const BaseInitialData& data) override;
  void UpdatePage(const Net::Http::GvgOutBattle::GetBattleHistoryRes& answer, int extract, int page);
  void ClearBattleLogList();
  void SetButtonsActiveFalse();
  // Appends to the rows that are there, in the order of the entries.
  void SetBattleLogList(const std::vector<Data::GvgOutBattle::GvgBattleHistoryRecord>& entries);
  void SetRefineSortText(const std::string& text);
  void SetPagerValueText(int current, int total);

 private:
  void OnCreate() override;

  WIRED(Text, refineSortText);
  WIRED(ShowPagePopupButton, sortButton);
  WIRED(ScrollView, setBattleLogInstance);
  WIRED_TEMPLATE(BattleLogPartsView, battleLogPartsPlayerPrefab);
  WIRED_TEMPLATE(BattleLogPartsView, battleLogPartsEnemyPrefab);
  WIRED(GvgOutBattlePagerButton, firstButton);
  WIRED(GvgOutBattlePagerButton, prevButton);
  WIRED(Text, pagerValueText);
  WIRED(GvgOutBattlePagerButton, nextButton);
  WIRED(GvgOutBattlePagerButton, lastButton);
  WIRED(HidePagePopupButton, closeButton);
  // The copies now on show, kept so that ClearBattleLogList can destroy them before another page
  // comes.
  std::vector<Ref<BattleLogPartsView>> battleLogPartsList;
};

// Confirms the choice. It passes on two popups: the one around it, to be closed, and the log, to
// be filled again from its first page.
class GvgOutBattleSetExtractButton : public BaseButton<IGvgOutBattleResultEventHandler> {
 public:
  void Init(Ref<GvgBattleLogPopupView> popup) { gvgBattleLogPopup = std::move(popup); }
  void SetExtract(int value) { type = value; }

 private:
  void Execute(IGvgOutBattleResultEventHandler& controller) override {
    controller.OnExtractPage(GetComponentInParent<PopupView>(), gvgBattleLogPopup, type);
  }

  Ref<GvgBattleLogPopupView> gvgBattleLogPopup;
  // Starts at 0, so confirming without a choice asks for all entries.
  int type{};
};

// "GvgLogSortPopup": the player's entries, those of a guild, or arts.
class GvgLogSortPopupParts : public PopupView {
 public:
  struct InitialData {
    Ref<GvgBattleLogPopupView> gvgBattleLogPopup;
  };
  bool SetData(const BaseInitialData& data) override;
  void OnSetTypeButton(int extractType);
  // Goes the same way as a tap on choice 0, so the row of choices and the confirming button stay
  // in step.
  void OnSetAllResetButton() { OnSetTypeButton(0); }

 private:
  void OnCreate() override;

  WIRED(ChoiceRow, extractButtons);
  WIRED(Button, resetButton);
  WIRED(GvgOutBattleSetExtractButton, gvgExtractButton);
};

}  // namespace Varek::View::GvgOutBattle
