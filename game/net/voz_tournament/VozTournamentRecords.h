#pragma once
#include "engine/data/PlayersText.h"
#include "engine/data/Record.h"
#include "game/Varek.h"
#include "game/data/voz_tournament/VozTournamentTopDefine.h"

// The bracket of the guilds' championship. Japan's time.
namespace Varek::Net::Http::VozTournament {

// Which changes of the bracket the player has watched, so that the server asks for none of them again.
struct GetVozTournamentTopReq {
  int tournamentEventId{};  // 0: nothing has been watched
  bool fromBest16ToBest8{}, fromBest16ToBest4{}, fromBest8ToBest4{};

  RECORD(GetVozTournamentTopReq, tournamentEventId, fromBest16ToBest8, fromBest16ToBest4, fromBest8ToBest4)
};

// Two lines, each a text's key and a date.
struct VozTournamentTopHeaderDataRecord {
  bool isDisplay1{};  // both
  int title1Text{}, schedule1Text1{};
  std::string schedule1Text2;
  bool isDisplay2{};  // the second one
  int title2Text{}, schedule2Text1{};
  std::string schedule2Text2;

  RECORD(VozTournamentTopHeaderDataRecord, isDisplay1, title1Text, schedule1Text1, schedule1Text2, isDisplay2,
         title2Text, schedule2Text1, schedule2Text2)
};

struct VozTournamentTopGuildDataRecord {
  int guildDataId{};
  PlayersText name;
  int countryCode{};
  int state{};  // a TournamentGuildState: greyed out, plain, or highlighted with its line
  bool isCanGoToDetail{}, isTournamentVictory{};

  RECORD(VozTournamentTopGuildDataRecord, guildDataId, name, countryCode, state, isCanGoToDetail, isTournamentVictory)
};

struct VozTournamentTopTableDataRecord {
  std::vector<VozTournamentTopGuildDataRecord>
      tournamentGuildDataList;  // the left column downwards, then the right one
  bool isNoResultYet{};         // no lines
  bool isShowLineAnimation{};
  int tableType{};  // a TournamentType
  bool isVictoryAnimation{};

  RECORD(VozTournamentTopTableDataRecord, tournamentGuildDataList, isNoResultYet, isShowLineAnimation, tableType,
         isVictoryAnimation)
};

struct VozTournamentTopMainDataRecord {
  int tournamentEventId{};
  VozTournamentTopTableDataRecord beforeTournamentTableData, latestTournamentTableData;
  int swapAnimationType{};                  // a TournamentSwapAnimationType, from the one to the other
  std::string noTournamentDataWarningText;  // instead of a bracket

  bool IsCanShowTournament() const { return !latestTournamentTableData.tournamentGuildDataList.empty(); }
  RECORD(VozTournamentTopMainDataRecord, tournamentEventId, beforeTournamentTableData, latestTournamentTableData,
         swapAnimationType, noTournamentDataWarningText)
};

struct VozTournamentTopEventButtonData {
  bool isShowReplayButton{}, isShowReplayButtonBadge{}, isShowBookieButton{}, isShowBookieButtonBadge{};
  int bookieEventId{};
  bool isShowMiniBanner{};
  std::string miniBannerUrl, miniBannerAssetBundleName, miniBannerRessourceName;

  RECORD(VozTournamentTopEventButtonData, isShowReplayButton, isShowReplayButtonBadge, isShowBookieButton,
         isShowBookieButtonBadge, bookieEventId, isShowMiniBanner, miniBannerUrl, miniBannerAssetBundleName,
         miniBannerRessourceName)
};

struct VozTournamentTopData {
  VozTournamentTopHeaderDataRecord headerData;
  VozTournamentTopMainDataRecord tournamentData;
  std::vector<VozTournamentTopGuildDataRecord> tournamentGuildDataList;
  VozTournamentTopEventButtonData eventButtonData;

  RECORD(VozTournamentTopData, headerData, tournamentData, tournamentGuildDataList, eventButtonData)
};

struct GetVozTournamentTopRes {
  VozTournamentTopData vozTournamentData;
  RECORD(GetVozTournamentTopRes, vozTournamentData)
};

}  // namespace Varek::Net::Http::VozTournament
