#pragma once
#include "game/event_handler/common/FlagChoice.h"
#include "game/net/gvg_tournament/GvgTournamentRecords.h"
#include "game/view/guild/GuildInformationButton.h"
#include "game/view/gvg_tournament/GvgTournamentBranchViews.h"
#include "game/view/gvg_tournament/GvgTournamentButtons.h"

// The brackets, as they stand on screens and in popups. What has been decided since the player last looked grows once;
// afterwards it stands still.
namespace Varek::View::GvgTournament {

using Net::Http::GvgTournament::TournamentDataRes;

// What the bracket of a group and that of the last rounds have in common:
//
//   parts->SetLayer("PopupUI");
//   parts->SetData(tournament, type);
//   parts->SetFlagDictionary(flags);
//   parts->SetUi();  // the lines follow with the next frame in which the bracket is to be seen
class GvgTournamentTableParts : public Component {
 public:
  void SetFlagDictionary(const FlagDictionary& flagDict) { guildFlagDict = flagDict; }
  void SetLayer(const std::string& layerName);
  virtual void Reset();  // without any lines

  void ShowBranch();
  void ShowBranchWithoutAnimation();
  Routine ExecuteBranchAnimation();
  SpritePtr GetFlag(int countryCode) const;

 protected:
  using GuildData = TournamentDataRes::GuildData;

  virtual Ref<GvgTournamentTableBranchView> BranchAt(size_t place) const = 0;
  virtual size_t BranchCount() const = 0;
  // The rounds that are drawn here.
  virtual int FirstRound() const = 0;
  virtual int LastRound() const = 0;
  virtual int SeenRound(int key) const = 0;
  virtual void RememberRound(int key, int classNo) const = 0;

  void ShowGuild(GuildNameButton& button, const GuildData& guild);
  bool IsInTheRunning(const GuildData& guild) const {
    return guild.currentClassNo == tournamentDataRes.currentMaxClassNo;
  }
  void OnEnable() override;
  void OnUpdate() override;

  TournamentDataRes tournamentDataRes;
  GvgTournamentTableType gvgTournamentTableType{};
  std::map<size_t, GuildData> guildDataList;  // by their places in the bracket

 private:
  void StopGrowing();

  FlagDictionary guildFlagDict;
  bool isShowBranchDone = false, isSetLayerDone = false;
  TaskHandle growing;
  std::vector<TaskHandle> growingWays;
};

// Leads to the bracket of a group.
class GvgTournamentGroupButton : public BaseButton<IGvgTournamentMainTableEventHandler> {
 public:
  void SetGroupId(int value) { groupId = value; }
  void SetGroupName(const std::string& name) { groupName->SetText(name); }
  void SetButtonFrameActive(bool flag) { buttonFrame->GetObject().SetActive(flag); }

 private:
  void Execute(IGvgTournamentMainTableEventHandler& controller) override {
    controller.OnGroupButtonClicked(groupId, groupName->GetText());
  }

  WIRED(Text, groupName);
  WIRED(Image, buttonFrame);
  int groupId{};
};

// The winners of the four groups, the semi-finals and the final.
class GvgTournamentMainTableParts : public GvgTournamentTableParts {
 public:
  void SetData(const TournamentDataRes& data, GvgTournamentTableType type);
  void SetUi();

 private:
  Ref<GvgTournamentTableBranchView> BranchAt(size_t place) const override { return branchList[place].Get(); }
  size_t BranchCount() const override { return branchList.size(); }
  int FirstRound() const override { return GvgTournamentDefine::lastGroupRound + 1; }
  int LastRound() const override { return GvgTournamentDefine::roundCount; }
  int SeenRound(int key) const override;
  void RememberRound(int key, int classNo) const override;
  void ShowWaiting(GuildNameButton& button);

  WIRED_LIST(GvgTournamentMainTableBranchView, branchList, 4);
  WIRED_LIST(GvgTournamentGroupButton, groupButtonList, 4);
  WIRED_LIST(GuildNameButton, guildButtonList, 4);
};

// The eight guilds of a group and its three rounds.
class GvgTournamentSubTableParts : public GvgTournamentTableParts {
 public:
  void SetData(int groupId, const TournamentDataRes& data, GvgTournamentTableType type);
  void SetUi();

 private:
  Ref<GvgTournamentTableBranchView> BranchAt(size_t place) const override { return branchList[place].Get(); }
  size_t BranchCount() const override { return branchList.size(); }
  int FirstRound() const override { return 1; }
  int LastRound() const override { return GvgTournamentDefine::lastGroupRound; }
  int SeenRound(int key) const override;
  void RememberRound(int key, int classNo) const override;

  WIRED(SceneObject, secondHalfOfLines);  // for more than four guilds
  WIRED_LIST(GvgTournamentSubTableBranchView, branchList, 8);
  WIRED_LIST(GuildNameButton, guildButtonList, 8);
  int groupId{};
};

}  // namespace Varek::View::GvgTournament
