/*
 * Declares the page of the last rounds and the page of a group, each wrapped around a bracket that
 * does the drawing. Flags go straight through to the bracket and, like the data, are to be given
 * before SetUi.
 */
#pragma once
#include "game/view/gvg_tournament/GvgTournamentTableParts.h"

// What the screens with brackets show.
namespace Varek::View::GvgTournament {

// The last rounds, with the way to the other bracket.
class GvgTournamentMainTableView : public Component {
 public:
  void SetData(const TournamentDataRes& data, GvgTournamentTableType type, bool isTabShown);
  void SetFlagDictionary(const FlagDictionary& flagDict) { mainTableParts->SetFlagDictionary(flagDict); }
  void SetUi(bool isReset);

 private:
  // The type's value is the index, so the order must follow the enum.
  WIRED_LIST(SceneObject, emblemImages, 2);  // by GvgTournamentTableType
  WIRED(GvgTournamentMainTableParts, mainTableParts);
  WIRED(GvgTournamentBattleResultButton, battleResultButton);

 public:
  WIRED(Button, ultimate32MenuButton);
  WIRED(Button, selfMenuButton);

 private:
  // Held here until SetUi hands it on; the group's page below keeps only its name and passes the
  // rest on at once.
  TournamentDataRes tournamentDataRes;
  GvgTournamentTableType gvgTournamentTableType{};
  bool isShowDivisionTab = false;
};

class GvgTournamentSubTableView : public Component {
 public:
  void SetData(const std::string& group, int groupId, const TournamentDataRes& data, GvgTournamentTableType type);
  void SetFlagDictionary(const FlagDictionary& flagDict) { subTableParts->SetFlagDictionary(flagDict); }
  void SetUi();

 private:
  WIRED(Text, pageTitle);
  WIRED(GvgTournamentSubTableParts, subTableParts);
  WIRED(GvgTournamentBattleResultButton, battleResultButton);

  std::string groupName;
};

}  // namespace Varek::View::GvgTournament
