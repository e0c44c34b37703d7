/*
 * Declares the top screen of the tournament betting and the guild row it copies into its list.
 * BookieTopView holds two panels of which Initialize shows one: the list of all guilds, or the
 * winner with three odds. It keeps the response, so that Status and the remaining-time text can be
 * worked out from it after Initialize has returned.
 */
#pragma once
#include "engine/ui/Image.h"
#include "game/config/gvg_tournament_bookie/GvgTournamentBookieConfig.h"
#include "game/event_handler/common/FlagChoice.h"
#include "game/event_handler/gvg_tournament_bookie/GvgTournamentBookieEvents.h"
#include "game/model/character/CharacterMstModel.h"
#include "game/model/item/ItemMstModel.h"
#include "game/net/gvg_tournament/GvgTournamentBookieRecords.h"
#include "game/view/bookie/BookieBoard.h"
#include "game/view/common/button/CommonButtonView.h"
#include "game/view/common/button/InteractiveObjectButton.h"
#include "game/view/common/button/TransitionButtons.h"
#include "game/view/gvg_tournament_bookie/GearMoveView.h"

namespace Varek::View::GvgTournamentBookie {

using namespace Config::GvgTournamentBookie;
using namespace Net::Http::GvgTournament;

// Needs no body: the handler method given as template argument is what a click leads to.
class ButtonHistory
    : public ClickButton<&EventHandler::GvgTournamentBookie::IGvgTournamentBookieTopEventHandler::OnClickHistory> {};

// A guild of the tournament. Its master's figure leads to it.
class EntryGuild : public Component {
 public:
  void Initialize(const BookieGuildData& data, const FlagDictionary& flags);

 private:
  WIRED(Image, backgroundImage);
  WIRED(Text, rankText);
  WIRED(Image, characterImage);
  WIRED(Image, guildFlag);
  WIRED(Text, guildNameText);
  // Also lends its sprite to backgroundImage when the guild has lost.
  WIRED(Image, lostMask);
  WIRED(SceneObject, lostIcon);
  WIRED(InteractiveObjectButton, interactiveObjectButton);
};

// All guilds while bets are taken, and the winner with the final odds once there is one.
class BookieTopView : public Bookie::BookieBoard {
 public:
  void Initialize(const BookieTopRes& res, const ItemMstModel& ticketItemMst, const FlagDictionary& flagDict);
  TopStatusDetail Status() const;  // now
  std::string ReaminText() const;

 private:
  void ShowGuilds(const FlagDictionary& flags);
  void ShowWinner(const FlagDictionary& flags);
  void ShowTexts();

  struct PeriodBetting : Component {
    WIRED(ScrollView, guildListScroll);
    WIRED_TEMPLATE(EntryGuild, entryGuild);
    WIRED(GearMoveView, gearMoveView);
  };
  struct PeriodEnding : Component {
    WIRED(Image, characterImage);
    WIRED(Text, qualifyingPositionText);
    WIRED(Image, topGuildFlag);
    WIRED(Text, topGuildNameText);
    WIRED(Text, firstOddsText);
    WIRED(Text, secondOddsText);
    WIRED(Text, thirdOddsText);
    WIRED(InteractiveObjectButton, interactiveObjectButton);
  };
  WIRED(PeriodBetting, periodBetting);
  WIRED(PeriodEnding, periodEnding);
  WIRED(Text, remainTimeText);
  WIRED(Text, bookieBonusText);
  WIRED(Image, bookieTicketIconImage);
  WIRED(Text, bookieTicketNumText);
  WIRED(TransitionSceneButton, bookieButton);
  // Wired to the same object as bookieButton: that one changes the scene, this one sets whether
  // the button can be used.
  WIRED_AS(CommonButtonView, bookieButtonView, "bookieButton");
  WIRED(ButtonHistory, historyButton);
  WIRED(SceneObject, bookieHistoryButtonEffect);  // there is something to collect

  BookieTopRes res;
  // Derived from the winner id in res, so the two must change together; Initialize sets both
  // before it calls Status.
  bool isWinningDecision = false;
  // Kept so that ShowGuilds can destroy the old rows before it adds new ones.
  std::vector<Ref<EntryGuild>> guilds;
};

}  // namespace Varek::View::GvgTournamentBookie
