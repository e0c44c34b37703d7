/*
 * Declares the two filter popups of the battle log and the row and button of the member list. A
 * tap on a member goes from GvgHistoryGuildMemberButton to an event handler, which is told the
 * row's index and the user's id; OnClickGvgHistoryMemberListButton takes the same two values and
 * toggles the member. The popup keeps one page per guild, with its members and the ids chosen, and
 * Shown() picks the page of the open tab. Both popups hold their choice to themselves until OK.
 */
#pragma once
#include "engine/ui/control/ListView.h"
#include "game/data/gvg_result/GvgHistoryValues.h"
#include "game/event_handler/gvg_out_battle/GvgOutBattleEvents.h"
#include "game/net/guild/GuildRecords.h"
#include "game/view/card_list/ChoiceRow.h"
#include "game/view/common/PictureLoad.h"
#include "game/view/common/popup/HidePagePopupButton.h"
#include "game/view/guild/GuildRankType.h"

// What the player chooses from a battle's log. OK keeps the choice and closes the popup; then the screen hears of it.
namespace Varek::View::GvgResult {

// "GvgHistoryLogFilterPopupParts": which lines of the entries.
class GvgHistoryLogFilterPopupParts : public PopupView {
 public:
  struct InitialData {
    Callback<> callBack;
  };
  bool SetData(const BaseInitialData& data) override;

  void OnFilterButtonClicked(GvgHistoryLogGroupType type, bool isOn);
  void OnResetButtonClicked();
  void SetOKButtonVisibled();  // it can be tapped when something is chosen

 private:
  void OnCreate() override;
  void CheckAndRunOldVersionProcess();
  void OnOKButtonClick() const;

  WIRED(ChoiceRow, logFilterButtonViewList);
  WIRED(Button, resetButton);
  WIRED(HidePagePopupButton, closeButton);
  WIRED(HidePagePopupButton, okButton);
};

class GvgHistoryGuildMemberButton : public BaseButton<EventHandler::GvgOutBattle::IGvgHistoryGuildMemberEventHandler> {
 public:
  // The row calls this each time it is filled. A row can be given another member, so the two
  // values must be set together or a tap would name the wrong one.
  void SetParams(int index, int id) {
    listIndex = index;
    userId = id;
  }

 private:
  void Execute(EventHandler::GvgOutBattle::IGvgHistoryGuildMemberEventHandler& controller) override {
    controller.OnMemberListClick(listIndex, userId);
  }

  int listIndex{}, userId{};
};

// A member who was in the battle.
class GvgHistoryGuildMemberList : public Component {
 public:
  void Initialize(const GvgHistoryGuildMemberModel& model, int listIndex);
  // Num is the member's place among those chosen, counted from 1, and matters only while the frame
  // is visible.
  void SetSelectFrameVisibility(bool isVisibility, int num);

 private:
  WIRED(GvgHistoryGuildMemberButton, memberButton);
  WIRED(Image, selectFrameImage);
  WIRED(Image, jobImage);
  WIRED(Text, userNameText);
  WIRED(Text, levelText);
  WIRED(Text, totalPowerText);
  WIRED(Text, maxHpText);
  WIRED(Text, selectFrameNumText);
  PictureLoad jobLoad;
  // The characterMstId that jobImage was last filled for. Initialize compares against it, so it
  // must change together with the picture.
  int shownJob{};
};

// "GvgHistoryMemberListPopupParts": whose entries.
class GvgHistoryMemberListPopupParts : public PopupView {
 public:
  // The values serve as the index into guilds and as the value of the tab, so Self must stay 0 and
  // Enemy 1.
  enum class GuildType { Self, Enemy };
  struct InitialData {
    Net::Http::Guild::GvgHistoryGuildMemberListRes gvgHistoryGuildMemberListRes;
    Callback<> callBack;
  };
  bool SetData(const BaseInitialData& data) override;

  void OnClickGvgHistoryMemberListButton(int index, int userId);
  void OnAllSelectButtonClick();
  void OnResetButtonClick();  // of both guilds

 private:
  // SetData fills this by position, so a field added or moved here has to be matched there.
  struct GuildPage {
    std::string name;
    int level{}, rank{};
    std::vector<GvgHistoryGuildMemberModel> members;
    std::vector<int> selectedUserIds;  // in the order of choosing

    void Select(const std::vector<int>& userIds);  // of those who were there
  };

  void OnCreate() override;
  void ShowTab(GuildType tab);
  void ShowGuildInfo();
  void OnOKButtonClick() const;
  // The reference is to the page of the tab now open. Set selectedTabIndex before calling it, and
  // do not keep the reference across a change of tab.
  GuildPage& Shown() { return guilds[static_cast<size_t>(selectedTabIndex)]; }

  WIRED(ChoiceRow, guildTabs);
  WIRED(GuildRankType, guildRankIcons);
  WIRED(Text, guildNameText);
  WIRED(Text, guildLevelText);
  WIRED(ListView, guildMemberViewList);
  WIRED_TEMPLATE(GvgHistoryGuildMemberList, gvgHistoryGuildMemberListPrefab);
  WIRED(Button, allSelectButton);
  WIRED(Button, resetButton);
  WIRED(HidePagePopupButton, closeButton);
  WIRED(HidePagePopupButton, okButton);
  // The own guild first, then the enemy. Selections live here and not in the rows, so they outlast
  // a change of tab.
  std::array<GuildPage, 2> guilds;
  GuildType selectedTabIndex{};
};

}  // namespace Varek::View::GvgResult

namespace Varek {
using View::GvgResult::GvgHistoryLogFilterPopupParts;
using View::GvgResult::GvgHistoryMemberListPopupParts;
}  // namespace Varek
