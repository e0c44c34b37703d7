#pragma once
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "engine/ui/control/ScrollView.h"
#include "game/config/gvg_tournament_bookie/GvgTournamentBookieConfig.h"
#include "game/event_handler/common/FlagChoice.h"
#include "game/event_handler/gvg_tournament_bookie/GvgTournamentBookieEvents.h"
#include "game/net/gvg_tournament/GvgTournamentBookieRecords.h"
#include "game/view/common/button/BaseButton.h"

namespace Varek::View::GvgTournamentBookie {

using namespace Config::GvgTournamentBookie;
using namespace Net::Http::GvgTournament;
using EventHandler::GvgTournamentBookie::IGvgTournamentBookieBetEventHandler;

// What can be bet on, unless it is out. One that the player has bet on is marked.
class BetTarget : public BaseButton<IGvgTournamentBookieBetEventHandler> {
 protected:
  void ShowTarget(const BookieCalcDataRes::BookieCalcData& data);

 private:
  void Execute(IGvgTournamentBookieBetEventHandler& controller) override {
    controller.OnClickBetGuild(targetType, targetId);
  }

  WIRED(Text, perGainText);
  WIRED(SceneObject, loseMaskImage);
  WIRED(SceneObject, loseIconImage);
  WIRED(SceneObject, betIconImage);
  int targetType = 0, targetId = 0;
};

class BetGroup : public BetTarget {
 public:
  void Initialize(const BookieCalcDataRes::BookieCalcData& data);

 private:
  WIRED(Text, groupNameText);
};

class BetGuild : public BetTarget {
 public:
  void Initialize(const BookieCalcDataRes::BookieCalcData& data, const FlagDictionary& flags);

 private:
  WIRED(Text, rankText);
  WIRED(Image, guildFlag);
  WIRED(Text, guildNameText);
};

// The guilds of the tournament with their odds, and its groups as long as there is an early bonus.
class BookieBetView : public Component {
 public:
  void Initialize(const BookieCalcDataRes& res, const SpritePtr& useItemSprite, const FlagDictionary& flagDict);

 private:
  WIRED(Text, ticketCountText);
  WIRED(Image, bookieTicketIcon);
  WIRED(Text, bookieBonusText);
  WIRED(ScrollView, list);
  struct BookieGroup : Component {
    WIRED_TEMPLATE(BetGroup, betGroup);
  };
  WIRED_TEMPLATE(BookieGroup, bookieGroup);
  WIRED_TEMPLATE(BetGuild, betGuild);
};

}  // namespace Varek::View::GvgTournamentBookie
