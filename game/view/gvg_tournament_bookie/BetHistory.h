#pragma once
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/Varek.h"
#include "game/event_handler/common/FlagChoice.h"
#include "game/net/gvg_tournament/GvgTournamentBookieRecords.h"

namespace Varek::View::GvgTournamentBookie {

using Net::Http::GvgTournament::BookieData;

// The tickets that were staked in one stage, and their medals.
class BetHistoryDetailText : public Component {
 public:
  void SetText(const BookieData::BookieInfo& info);

 private:
  WIRED(Text, bonusTypeNameText);
  WIRED(Text, bookiePointText);
  WIRED(Text, perGainText);
  WIRED(Image, gainRewardIcon);
  WIRED(Text, gainRewardText);
};

// All that the player has bet on one guild or group, with the total when there is more than one line.
class BetHistory : public Component {
 public:
  void Initialize(const BookieData& data, const FlagDictionary& flags, bool isShowBadge);

 private:
  void ShowName(const BookieData& data, const FlagDictionary& flags);

  struct Heading : Component {
    WIRED(Text, betGroupNameText);
    WIRED(Image, betFlag);
    WIRED(Text, betGuildNameText);
    WIRED(SceneObject, betWinStampImage);
    WIRED(SceneObject, betLoseStampImage);
  };
  WIRED(Heading, heading);
  WIRED_TEMPLATE(BetHistoryDetailText, betHistoryDetailText);
};

}  // namespace Varek::View::GvgTournamentBookie
