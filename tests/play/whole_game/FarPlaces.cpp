#include "tests/play/whole_game/FarPlaces.h"

#include "game/config/ObjectType.h"
#include "game/data/mst/CardMstRecords.h"
#include "game/data/nightmare_search/NightmareSearchDataRecord.h"
#include "game/event_handler/card/CardMaterialSelectionInitialData.h"
#include "game/event_handler/card/RecycleGachaMaterialSelectionData.h"
#include "game/event_handler/card_customize/CardCustomizeInitialData.h"
#include "game/event_handler/chara_talk_event/CharaTalkEventSelectInitialData.h"
#include "game/event_handler/gacha/GachaAnimationInitialData.h"
#include "game/event_handler/gvg_out_battle/GvgOutBattleInitialData.h"
#include "game/event_handler/novel/NovelInitialData.h"
#include "game/event_handler/profile/ProfileTopInitialData.h"
#include "game/event_handler/quest_event_map/QuestEventInitialData.h"
#include "game/event_handler/quest_out_battle/QuestMenusInitialData.h"
#include "game/manager/quest_battle/tutorial/QuestTutorialInitData.h"
#include "game/model/card/CardTypes.h"
#include "standin/championship/Championship.h"
#include "standin/player/FirstRun.h"
#include "standin/player/PlayerRecords.h"
#include "standin/player/Relations.h"
#include "standin/quest/Quests.h"
#include "standin/quest/Raids.h"

namespace Play {
namespace {

using namespace Varek;
using Data::Mst::CardMstRecord;
using Standin::Player;

// Odd numbers open the story alone, even ones the same story with a quest stage and a deck.
BaseInitialData Novel(Player&, int any) {
  return any % 2 ? NovelInitialData{.storyIndex = 1}
                 : NovelInitialData{.storyIndex = 1, .questStageMstId = 1, .deckDataId = 1};
}

// The ticket is given in both cases; the remainder, 0 or 1, only decides what the selection opens
// with.
BaseInitialData Talks(Player& ann, int any) {
  constexpr int ticket = 840;
  Standin::GiveObject(ann, static_cast<int>(ObjectType::Item), ticket, 3);
  return CharaTalkEventSelectInitialData{any % 2};
}

// One number makes two choices: its half picks the card, its lowest bit the kind of page. So each
// card can come up with both pages. With five cards, 7 gives 7 / 2 = 3, card 3, and merging
// because 7 is odd; 6 gives the same card with its limit break.
BaseInitialData Materials(Player& ann, int any) {
  using Data = CardMaterialSelectionInitialData;
  using enum Data::PageType;
  // She must own at least one card, as the remainder is taken by their number.
  const auto& cards = Standin::CardsOf(ann);
  const auto& base = cards[any / 2 % cards.size()];
  // The card's type is kept in the master record, not in her own data. It decides which pair of
  // pages fits; what is neither art nor protector counts as a weapon.
  const auto type = static_cast<CardType>(ann.world.Master().Find(&CardMstRecord::cardMstId, base.cardMstId)->cardType);
  const auto [merge, limitBreak] = type == CardType::Art         ? std::pair(MergeArt, LimitBreakArt)
                                   : type == CardType::Protector ? std::pair(MergeProtector, LimitBreakProtector)
                                                                 : std::pair(MergeWeapon, LimitBreakWeapon);
  return Data{.baseCardDataId = base.cardDataId, .pageType = any % 2 ? merge : limitBreak};
}

// The lowest rarity runs from 3 to 5.
BaseInitialData Recycling(Player&, int any) {
  return RecycleGachaMaterialSelectionInitialData{.recycleMinRarity = 3 + any % 3};
}

BaseInitialData Draws(Player&, int any) {
  // The ids have gaps, so the remainder picks a place in this list and not an id: 13 % 9 = 4 gives
  // series 8.
  constexpr int series[] = {1, 3, 4, 5, 8, 9, 10, 11, 12};
  return GachaAnimationInitialData{.gachaSeriesMstId = series[any % std::size(series)]};
}

BaseInitialData Boards(Player& ann, int any) {
  // Clears an unbroken row from the first stage on, one to seven of them, so that the board is met
  // at different points. With 9 these are 6101 to 6103, as 9 % 7 = 2, and SetCleared gets 1 as its
  // last argument.
  for (int stage = 6101; stage <= 6101 + any % 7; stage++) Standin::SetCleared(ann, {stage}, any % 2);
  return QuestEventMap2DInitialData{.areaMstId = 61, .beforeScene = SceneType::QuestEventTop};
}

BaseInitialData ScrollMaps(Player& ann, int any) {
  // The same for up to eleven stages: 24 % 11 = 2 clears 6301 to 6303, with 0 as the last
  // argument.
  for (int stage = 6301; stage <= 6301 + any % 11; stage++) Standin::SetCleared(ann, {stage}, any % 2);
  return QuestEventMapScrollInitialData{63};
}

BaseInitialData Shooting(Player& ann, int any) {
  // 6501 is cleared whichever of the two stages, 6501 or 6502, is then opened.
  Standin::SetCleared(ann, {6501});
  return SpaceStarwispsInitialData{6501 + any % 2};
}

BaseInitialData Profiles(Player& ann, int any) {
  const auto strangers = Standin::RecommendedFor(ann);
  // A third of the numbers open with 0, the others with a recommended player. The test for an
  // empty list must come before the remainder, which would otherwise divide by zero. With three
  // strangers, 4 opens the one at index 1.
  return Controller::Profile::ProfileTopInitialData{any % 3 && !strangers.empty() ? strangers[any % strangers.size()]
                                                                                  : 0};
}

// Several screens of the table share this, so it gives the currency of them all, 5 to 24 of each,
// and returns empty initial data.
BaseInitialData Fair(Player& ann, int any) {
  constexpr int galleryTicket = 841, alleyTicket = 842, blood = 843;
  for (const int ticket : {galleryTicket, alleyTicket, blood})
    Standin::GiveObject(ann, static_cast<int>(ObjectType::Item), ticket, 5 + any % 20);
  return {};
}

BaseInitialData Medals(Player& ann, int any) {
  // The amount goes from 0 to 99, so multiples of 100 ask for none at all.
  for (const int medal : {4, 6, 101, 102, 103})
    Standin::GiveObject(ann, static_cast<int>(ObjectType::Item), medal, any % 100);
  return {};
}

// Serves both the menu and the customising screen itself. The card is given anew here, and its own
// id goes into the initial data, so nothing depends on what she owned before.
BaseInitialData Customising(Player& ann, int any) {
  constexpr int moonstone = 301, dawnThread = 304, token = 811, filings = 821, goldLeaf = 822, kindledClapper = 1112;
  for (const int item : {moonstone, dawnThread, token, filings, goldLeaf})
    Standin::GiveObject(ann, static_cast<int>(ObjectType::Item), item, 5 + any % 30);
  return ParameterCustomizeInitialData{Standin::GiveCard(ann, kindledClapper, 1 + any % 60).cardDataId};
}

BaseInitialData Searches(Player& ann, int any) {
  Standin::SetCleared(ann, {1, 5});
  // One() gives the record itself, so this writes the limit, 1 to 3, straight into her data.
  ann.One<Data::NightmareSearch::UserNightmareSearchDataRecord>().maxNightmareSearchNum = 1 + any % 3;
  return {};
}

// Shared by the three bookie screens. The amount is 0 to 4, so a multiple of 5 asks for no
// ballots.
BaseInitialData Polls(Player& ann, int any) {
  constexpr int pebble = 17, championsBallot = 21, cupBallot = 1320;
  for (const int ballot : {pebble, championsBallot, cupBallot})
    Standin::GiveObject(ann, static_cast<int>(ObjectType::Item), ballot, any % 5);
  return {};
}

BaseInitialData OddBattles(Player&, int any) {
  constexpr int cellar = 69, menagerie = 70;
  // Both areas go through the same menu and are marked as event quests; odd numbers take 69, even
  // ones 70.
  return QuestStageMenuInitialData{.questAreaMstId = any % 2 ? cellar : menagerie, .isEventQuest = true};
}

BaseInitialData Raids(Player& ann, int) {
  constexpr int openDoor = 2;
  // Who has no guild is admitted to one first, because the next line follows the guild's pointer
  // without asking again. Who has one stays in it.
  if (!Standin::GuildOf(ann)) Standin::Admit(ann.world, *Standin::FindGuild(ann.world, openDoor), ann.account.userId);
  // This sets the guild's stock to 500 and does not add to it, so repeated preparation leaves the
  // same amount.
  Standin::RaidOf(ann.world, Standin::GuildOf(ann)->Id()).materials = 500;
  return {};
}

BaseInitialData RaidBattles(Player& ann, int any) {
  // Raids() comes first for the guild and its materials. Its empty initial data is dropped.
  Raids(ann, any);
  // A summon is made only if none is there yet, so a second visit joins the one that stands.
  if (!Standin::HasSummoned(Standin::RequireRaid(ann))) Standin::Summon(ann, {1, 1 + any % 3});
  return {};
}

BaseInitialData Replay(Player&, int) { return GvgResultSelectInitialData{}; }

BaseInitialData TutorialBattle(Player& ann, int) {
  // The skip comes before the character is read below, so that whatever it writes to her data is
  // already counted.
  Standin::SkipFirstRun(ann, Standin::FirstRunStep::Battle);
  return Manager::QuestBattle::QuestTutorialInitData{UserDataOf(ann).gvgCharacterMstId, 1};
}

// From noon to six on that day of the guilds' season.
template <int day>
DateTime OnDay(Standin::World& world) {
  const DateTime noon = Standin::SeasonDay(world, day).AddHours(12);
  // Until six the noon of that day is returned even when it has passed, and then nobody waits. At
  // 17:00 on day 5 OnDay<5> gives that day's noon; from 18:00 on it gives noon one season later.
  return world.Now() < noon.AddHours(6) ? noon : noon.AddDays(Standin::daysPerSeason);
}

// This is the next day's noon even in the morning, so there is always a wait: 27 hours from 09:00,
// 13 from 23:00.
DateTime Noon(Standin::World& world) { return world.Now().Date().AddDays(1).AddHours(12); }

// The first matches of a championship can be watched, or their best players are celebrated.
DateTime FirstMatchesEnd(Standin::World& world) {
  const DateTime end = Standin::DatesOfChampionship(world).RoundEnd(1);
  // Unlike OnDay this never gives a time that has passed: once the end is over, it is the one
  // seven days later.
  return world.Now() <= end ? end : end.AddDays(7);
}
DateTime FirstAwards(Standin::World& world) {
  // A minute after the result time, to be past the moment itself.
  const DateTime time = Standin::DatesOfChampionship(world).ResultTime(1).AddMinutes(1);
  return world.Now() <= time ? time : time.AddDays(7);
}

using enum FarPlace::For;
// What an entry leaves out keeps the default of FarPlace: anybody, no preparation, no waiting, no
// taps. The fields are given by position, so an entry with a time but nothing to prepare needs {}
// in between. Functions may serve several scenes, so a change to one can touch more than one
// screen.
constexpr FarPlace places[] = {
    {"Novel", Anybody, Novel},
    {"GachaAnimation", Anybody, Draws},
    {"CharaTalkEventSelect", Anybody, Talks},
    {"QuestEventMap2D", Anybody, Boards},
    {"QuestEventMapScroll", Anybody, ScrollMaps},
    {"SpaceStarwisps", Anybody, Shooting},
    {"PhotoEditor"},
    {"QuestStageMenu", Anybody, OddBattles, {}, {"scroller#0/questSelectStageButton", "startOnButton"}},
    {"GveTop", Anybody, Raids, OnDay<5>, {"summonTopButton", "summonList#2/summonButton"}},
    {"GveSummonTop", Anybody, RaidBattles, OnDay<6>, {"summonList#0/joinSummonBattleButton", "startOnButton"}},
    {"ShootingGachaTop", Anybody, Fair},
    {"DrellShootingGachaTop", Anybody, Fair},
    {"MedalTradeTop", Anybody, Medals},
    {"NightmareSearchTop", Anybody, Searches},
    {"GvgEventTop"},
    {"GvgTournamentTop"},
    {"GvgTournamentMainTop"},
    {"GvgTournamentMainTable", Anybody, {}, OnDay<10>, {"groupButtonList#2"}},
    {"GvgColosseumSpecialEventTop", Anybody, {}, OnDay<13>},
    {"GvgResultSelect", GuildMembers, Replay, Noon, {"content#0/gvgResultDetailButton", "gvgReplayButton", "okButton"}},
    {"VozTournamentSchedule", Anybody, {}, FirstMatchesEnd, {"content#0/realtimePlayBtn", "selectButton", "okButton"}},
    {"VozTournamentTop", Anybody, {}, FirstAwards, {"replayButton", "pagerPrevArrowButton", "content#0/mvpBtn"}},
    {"BookieTop", Anybody, Polls},
    {"GvgTournamentBookieTop", Anybody, Polls},
    {"GuildBoxGachaTop", GuildMembers, Fair},
    {"VozTournamentBookieTop", Anybody, Polls},
    {"GuildShipCustomize", GuildMembers},
    {"GuildShipPartsTrade", GuildMembers},
    {"CardMaterialSelection", Anybody, Materials},
    {"RecycleGachaMaterialSelection", Anybody, Recycling},
    {"CustomizeMenu", Anybody, Customising},
    {"ParameterCustomize", Anybody, Customising},
    {"FaceDivination"},
    {"Mystery"},
    {"ProfileTop", Anybody, Profiles},
    {"FriendTop"},
    {"TransferInput"},
    {"TransferSetting"},
    {"ChatFixedMessage"},
    {"QuestTutorialController", OneVisit, TutorialBattle}};

}  // namespace

// The table lives as long as the program, so the span may be kept.
std::span<const FarPlace> FarPlaces() { return places; }

}  // namespace Play
