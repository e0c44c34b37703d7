/*
 * Declares the screen for a battle's log, with tabs, pages and two filters. The tab, the page
 * number and the number of pages always describe the page on display, not one still on its way.
 * Each tab also remembers its own page.
 */
#pragma once
#include <array>

#include "game/controller/guild/BaseGuildController.h"
#include "game/event_handler/gvg_out_battle/GvgOutBattleEvents.h"
#include "game/event_handler/gvg_out_battle/GvgOutBattleInitialData.h"
#include "game/net/guild/GuildRecords.h"
#include "game/net/gvg_out_battle/GetBattleHistoryRes.h"
#include "game/view/card_list/ChoiceRow.h"
#include "game/view/gvg_result/GvgHistoryViews.h"

namespace Varek::Controller::GvgOutBattle {

using Data::GvgOutBattle::GvgBattleHistoryType;

// The log of a battle: who did what, and when. The player turns its pages, and chooses members and kinds of lines.
class GvgHistoryController : public BaseGuildController,
                             public EventHandler::GvgOutBattle::IGvgHistoryGuildMemberEventHandler,
                             public IPagerEventHandler {
 public:
  using InitialData = GvgHistoryInitialData;

  // The screen moves itself in, after the first page or, without initial data, in OnStart.
  bool IsAutoTransition() const override { return false; }
  void Initialize(const BaseInitialData& data) override;
  void OnPressAndroidBackKey() override;

  // Kept within 1 and totalPage. At the ends the same page is fetched again: on page 3 of 3, next
  // gives min(3, 4), which is 3.
  void OnPagerPrevArrowClicked() override { ShowPage(gvgBattleHistoryType, std::max(1, pageNo - 1)); }
  void OnPagerNextArrowClicked() override { ShowPage(gvgBattleHistoryType, std::min(totalPage, pageNo + 1)); }
  void OnMemberListClick(int listIndex, int userId) override;

 private:
  void OnStart() override;
  // Fetches the members and then the first page; used only when lines are shown by group.
  void LoadData();
  // The one before stays, with its number and tab, until the answer has come.
  void ShowPage(GvgBattleHistoryType type, int page);
  void OnPage(GvgBattleHistoryType type, int page, const Net::Http::GvgOutBattle::GetBattleHistoryRes& answer);
  // Leaves the screen or only tells the player, depending on hasPage.
  void OnPageFailed(const std::vector<BriscResError>& errors);
  Routine MoveIn();
  void LeaveAfterError(const std::vector<BriscResError>& errors);

  void OnMemberFilterButtonClick();
  void OnLogFilterButtonClick();
  void OnMemberFilterPopupComplete();
  void OnLogFilterPopupComplete();
  // The stored choice without those who weren't in this battle; the store itself isn't changed.
  Data::GvgResult::GvgHistoryVisibleGuildMemberValue ChosenMembers() const;  // who was in this battle
  void ShowWhetherFiltersAreOn();

  WIRED(Text, titleText);
  WIRED(Button, backButton);
  WIRED(ChoiceRow, gvgHistoryTabMenuParts);
  WIRED(ChoiceButton, memberFilterButtonToggle);
  WIRED(ChoiceButton, logFilterButtonToggle);
  WIRED(View::GvgResult::GvgBattleHistoryView, gvgBattleHistoryView);
  WIRED(View::GvgResult::GvgHistoryScrollTimeParts, gvgHistoryScrollTimeParts);
  WIRED(View::GvgResult::GvgHistoryPagerParts, gvgHistoryPagerParts);
  WIRED(Text, noneLogText);

  // Empty until Initialize gets fitting data. ShowPage and LoadData read it unchecked, so they may
  // run only after that.
  std::optional<InitialData> initialData;
  Net::Http::Guild::GvgHistoryGuildMemberListRes gvgHistoryGuildMemberListRes;
  GvgBattleHistoryType gvgBattleHistoryType = GvgBattleHistoryType::All;
  // Pages count from 1, and totalPage is at least 1.
  int pageNo = 1, totalPage = 1;
  // Indexed by GvgBattleHistoryType, so a new type needs another entry here.
  std::array<int, 5> pageOfTab{1, 1, 1, 1, 1};  // where the player was
  // True from the first page on; it decides about the move in and about what an error does.
  bool hasPage = false;
};

}  // namespace Varek::Controller::GvgOutBattle
