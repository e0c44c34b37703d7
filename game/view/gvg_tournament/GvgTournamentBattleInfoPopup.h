/*
 * Presents the results of tournament battles in a popup with five rounds to choose from. The page
 * of a round scrolls through lists of battles, each battle a row with two guilds. The popup gets
 * all its data at once in InitData; afterwards the toggles merely switch pages on and off.
 */
#pragma once
#include "engine/ui/control/ScrollView.h"
#include "engine/ui/control/Toggle.h"
#include "game/event_handler/common/FlagChoice.h"
#include "game/net/gvg_tournament/GvgTournamentRecords.h"
#include "game/view/common/popup/HidePagePopupButton.h"
#include "game/view/guild/GuildInformationButton.h"

// What has been decided in a bracket, round by round.
namespace Varek::View::GvgTournament {

using BattleResultData = Net::Http::GvgTournament::TournamentBattleResultRes::BattleResultData;

// A guild of a battle that is over.
class GvgTournamentBattleResultParts : public Component {
 public:
  void SetUi(bool isWin, int64_t battlePoint);
  void SetGuildButton(int guildId, const std::string& guildName);
  void SetGuildFlag(const SpritePtr& flag) { guildButton->SetGuildFlag(flag); }

 private:
  WIRED(SceneObject, victoryObj);
  WIRED(SceneObject, loseObj);
  WIRED(Text, battlePointText);
  WIRED(GuildNameButton, guildButton);
};

// The battles of a group under its name. Equal points are a defeat for both.
class GvgTournamentBattleInfoList : public Component {
 public:
  void SetTitle(const std::string& title) { titleText->SetText(title); }
  void SetResult(const std::vector<BattleResultData>& resultDataList, const FlagDictionary& flagDict);

 private:
  struct GvgTournamentBattleRow : Component {
    // Two, because SetResult finds the opponent of guild j at 1 - j.
    WIRED_LIST(GvgTournamentBattleResultParts, guilds, 2);
  };

  WIRED(Text, titleText);
  // These rows are fixed, not copied: unused ones are hidden, and a fifth battle wouldn't be
  // shown.
  WIRED_LIST(GvgTournamentBattleRow, battleResultPartsList, 4);
};

class GvgTournamentBattleInfoPopup : public PopupView {
 public:
  struct InitData {
    std::vector<BattleResultData> resultDataList;
    GvgTournamentTableType gvgTournamentTableType{};
    // Looked up by a guild's country code.
    FlagDictionary guildFlagDict;
    // Rounds up to this number are over, so an empty page among them has no result to wait for.
    int decidedRounds{};
  };

  bool SetData(const BaseInitialData& data) override;
  void OnToggleChanged(int classNo);

 private:
  // What a toggle shows.
  struct ClassInfoParts : Component {
    WIRED(ScrollView, scroll);
    WIRED(Text, noDataText);
  };

  void SetScroll(int classNo, const InitData& initial);

  WIRED(Text, headingText);
  WIRED_LIST(Toggle, toggles, 5);
  // Runs parallel to toggles: index 0 of both is round 1. SetData counts the toggles alone, so
  // there must be at least as many pages.
  WIRED_LIST(ClassInfoParts, classInfoParts, 5);
  WIRED_TEMPLATE(GvgTournamentBattleInfoList, gvgTouranmentBattleInfoListPrefab);
  WIRED(HidePagePopupButton, closeButton);
};

}  // namespace Varek::View::GvgTournament
