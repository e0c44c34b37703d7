#pragma once
#include "game/data/mst/GachaMstRecords.h"
#include "game/net/gacha/GetGachaTopRes.h"
#include "standin/gacha/GachaOdds.h"

// What a player can draw now, and how often they have drawn. What master tables don't say of a gacha (steps, texts,
// windows) stands in the world's config, as a GetGachaTopRes. A drawing day begins at 14:00 in Japan.
namespace Standin {

using Varek::Data::Mst::GachaMstRecord;

// How often a player has drawn by one GachaMst. Ask DrawsOf, which knows whether the day is over.
struct GachaCount {
  int gachaMstId{}, total{}, today{};
  Engine::DateTime day, end;  // the end is the gacha's, as it was then
  RECORD(GachaCount, gachaMstId, total, today, day, end)
};

// A bonus that the player had with the draws of a GachaMst: player.All<GainedGachaBonus>().
struct GainedGachaBonus {
  int gachaMstId{}, bonusMstId{};
  RECORD(GainedGachaBonus, gachaMstId, bonusMstId)
};

// What the player's next draw brings, whatever the odds, for walks and for looking at how it is shown:
//
//   player.One<StackedDraw>() = {.cardMstIds = {110, 102}, .chanceUpPlace = 2};
struct StackedDraw {
  std::vector<int> cardMstIds;  // the rest comes by the odds
  int chanceUpPlace{};          // from 1; 0: as it happens
  RECORD(StackedDraw, cardMstIds, chanceUpPlace)
};

// An event whose table says "in 28 days" never ends. The day that was named first holds for everybody; once it is over,
// the next one is named.
struct NamedEnds {
  Engine::DateTime gallery, backAlley, guildBox;
  RECORD(NamedEnds, gallery, backAlley, guildBox)
};
Engine::DateTime NamedEnd(World& world, Engine::DateTime NamedEnds::* event, Engine::DateTime tableEnd);

// What players and guilds have used up there is kept with the named end: once that is over, this is true, and the next
// one is kept.
bool BeginsAnew(World& world, Engine::DateTime& keptEnd, Engine::DateTime namedEnd);

GachaCount DrawsOf(Player& player, int gachaMstId);
void CountDraw(Player& player, int gachaMstId);
Engine::DateTime NextDrawingDay(World& world);

// On what terms the player's next draw of this kind is made, with the step or the milestone that has been reached.
struct GachaTerms {
  int price{}, repeatCount{}, minRarity{}, minRarityCount{};
  int step{}, lap{};           // 0 without steps
  int drawsBeforeMilestone{};  // of a loop
};
GachaTerms TermsOf(Player& player, const GachaMstRecord& draw);
// Why the player can't draw now, whatever they could pay; empty when they can.
std::string CheckDraw(Player& player, const GachaMstRecord& draw);

// The odds as they are for this player: a collection leaves out what they have had already, and a newcomer's door
// weapons of others.
GachaOdds OddsOf(Player& player, const GachaMstRecord& draw);
bool IsCollectionComplete(Player& player, const GachaMstRecord& draw);
bool LacksPieces(Player& player, const GachaMstRecord& draw);  // a collection that isn't complete

Varek::GetGachaTopRes GachaTopOf(Player& player);
// The draw with which the game begins, and which is offered nowhere else.
Varek::Net::Http::Gacha::GetTutorialGachaTopRes TutorialGachaTopOf(Player& player);
// The player's luck, in draws and in the raffle.
int64_t& DiceOf(Player& player);
// Something free waits in the hall, for which no film has to be watched.
bool HasFreeDraw(Player& player);

// The raffle of a campaign's gacha, in which each drawing day's first draw takes part.
void EnterRaffle(Player& player, const GachaMstRecord& draw);  // any; most have no raffle
const char* RaffleResult(Player& player);                      // what has come of today's ticket, in English

// The job that comes with a card; 0: none.
int JobBehind(World& world, int cardMstId);

}  // namespace Standin
