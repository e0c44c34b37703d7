#pragma once
#include "engine/render/Sprite.h"
#include "game/net/voz_tournament_bookie/VozTournamentBookieRecords.h"

// What the polls' other screens and popups are opened with.
namespace Varek::Controller::VozTournament {

struct VozTournamentBookieBetInitialData {
  int eventId{};
  int betTargetIndex{};  // the tab: 0 is the champion, 1 the winners
  float guildScrollPositionY = VozTournamentBookieConfig::DefaultGuildScrollPositionY;
};

struct VozTournamentBookieHistoryInitialData {
  int eventId{};
  int betTargetIndex{};
};

struct BetPopupInitialData {
  std::vector<Net::Http::VozTournamentBookie::EntryGuildData> targetGuildArray;  // in the order of the votes
  SpritePtr bookieItemSprite;
  std::string bookieItemName;
  int bookieItemNum{}, maxBookieItemNum{};
};

// The device's time.
struct WinningRatePopupInitialData {
  std::vector<float> championPredictionRate;
  DateTime championPredictionStartDate, championPredictionEndDate;
  std::vector<float> winnerPredictionRate01;
  DateTime winnerPredictionStartDate01, winnerPredictionEndDate01;
};

}  // namespace Varek::Controller::VozTournament
