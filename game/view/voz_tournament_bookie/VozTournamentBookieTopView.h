/*
 * Declares the top page of the polls and the guild entries on its board, along with the record
 * types and the ShowCharacter helper that the other views of the polls use as well. The page is
 * filled by one call to Initialize, which makes an EntryGuild for each guild in the response.
 * After that, the page is only asked for its scroll position.
 */
#pragma once
#include "engine/ui/control/ScrollView.h"
#include "game/event_handler/common/FlagChoice.h"
#include "game/model/item/ItemMstModel.h"
#include "game/net/voz_tournament_bookie/VozTournamentBookieRecords.h"
#include "game/view/bookie/BookieBoard.h"
#include "game/view/common/button/InteractiveObjectButton.h"
#include "game/view/gvg_tournament_bookie/GearMoveView.h"
#include "game/view/voz_tournament_bookie/VozTournamentBookieButtons.h"

namespace Varek::View::VozTournamentBookie {

using namespace Net::Http::VozTournamentBookie;
using Config::VozTournamentBookie::EventStatus;
using GvgTournamentBookie::GearMoveView;

class BookieBetSceneButton : public ClickButton<&IVozTournamentBookieTopEventHandler::OnClickBookieBetSceneButton> {};
class BookieHistorySceneButton
    : public ClickButton<&IVozTournamentBookieTopEventHandler::OnClickBookieHistorySceneButton> {};

// The master's figure, for views of the polls. Nothing happens without one.
void ShowCharacter(Component& view, const Ref<Image>& image, int characterMstId);

// One of the sixteen: how it came into the championship, or at its end, how it left.
class EntryGuild : public Component {
 public:
  // The status picks the meaning of rankText: the final rank once the event is closed, the
  // qualifying result before that.
  void Initialize(const EntryGuildData& data, EventStatus eventStatus, const FlagDictionary& flags);

 private:
  WIRED(Text, rankText);
  WIRED(Image, characterImage);
  WIRED(Image, guildFlag);
  WIRED(Text, guildNameText);
  // One label for each of the first two ranks. At most one of them is visible on a guild.
  WIRED(Text, topRankText1);
  WIRED(Text, topRankText2);
  WIRED(SceneObject, loseMaskImage);
  WIRED(InteractiveObjectButton, interactiveObjectButton);
};

// The board with all guilds, what can be voted on, and until when.
class BookieTopView : public Bookie::BookieBoard {
 public:
  // The scroll position is one that GuildScrollPositionX returned earlier, or a starting value. It
  // takes effect a frame later.
  void Initialize(const BookieTopRes& res, const ItemMstModel& bookieItemMst, float guildScrollPositionX,
                  const FlagDictionary& flagDict);
  float GuildScrollPositionX() const { return guildListScroll->NormalizedPosition().x; }

 private:
  void SetBoardTitle(int tournamentGameType);
  void SetRemainText(EventStatus eventStatus, const BookieData& data);
  void SetGamePeriodText(const BookieData::BookieInfo& winner);
  void SetBookieItem(const BookieItemData& item, const ItemMstModel& bookieItemMst);
  // Takes its value by copy, as it goes on after Initialize has returned.
  Routine MoveList(float guildScrollPositionX);

  WIRED(Text, boardTitleText);
  WIRED(Text, boardResultTitleText);
  WIRED(Text, boardGuildTitleText);
  WIRED(ScrollView, guildListScroll);
  WIRED_TEMPLATE(EntryGuild, entryGuild);
  WIRED(GearMoveView, gearMoveView);
  WIRED(Text, remainTitleText);
  WIRED(Text, remainTimeText);
  WIRED(Text, remainTimeText2);
  WIRED(Text, notOpenText);
  WIRED(Image, bookieItemIconImage);
  WIRED(Text, bookieItemNumText);
  WIRED(BookieBetSceneButton, bookieBetSceneButton);
  // A second handle on the object of bookieBetSceneButton: that one passes on the click, this one
  // sets whether it can be pressed.
  WIRED_AS(CommonButtonView, bookieButton, "bookieBetSceneButton");
  WIRED(BookieHistorySceneButton, bookieHistoryButton);
  WIRED(SceneObject, bookieHistoryButtonEffect);  // there is something to collect
};

}  // namespace Varek::View::VozTournamentBookie
