/*
 * Answers the web calls and relay commands of a quest battle, from opening or joining it until the
 * player leaves. Handlers for a running battle take a Seat, which finds the caller's battle and
 * fighter or throws, so that the code after it works on the shared battle itself. Web handlers
 * return a typed answer; relay commands that change the fight push the new situation to the
 * clients and return an empty string. A win ends in finalize and the other ends go through giveUp;
 * where a result is still to be shown, they leave a note with AwaitResult. The debug calls share
 * one wrapper, which settles and pushes after each change.
 */
#include "engine/data/RecordJson.h"
#include "engine/data/Text.h"
#include "game/data/quest_battle/FailureType.h"
#include "standin/ChatRooms.h"
#include "standin/player/PlayerRecords.h"
#include "standin/quest/QuestResults.h"
#include "standin/quest/Quests.h"
#include "standin/quest/Raids.h"
#include "standin/quest_battle/Battle.h"
#include "standin/relay/RelayCommand.h"
#include "standin/relay/RelayRoom.h"
#include "standin/server/Handler.h"
#include "standin/shop/Purse.h"

namespace Standin::QuestBattle {
namespace {

using Empty = QuestBattleEmptyReq;
using Engine::ToJson;
using Varek::FailureType;
using Varek::Net::Http::QuestBattle::UserQuestRetireRes;

// The caller's battle, now.
struct Seat : Moment {
  // The base is built before the members, so battle is already bound when own is looked up in it.
  // The lookup is dereferenced at once: whoever has a battle must also be in its party.
  explicit Seat(Player& player)
      : Moment{Require(player), player.world.Master(), player.world.Now()},
        own(*battle.FindPlayer(player.account.userId)) {}

  // Static, because it runs before there is a Moment. Handlers that need the battle but no fighter
  // of their own call it directly.
  static Battle& Require(Player& player) {
    if (Battle* battle = BattleOf(player)) return *battle;
    throw ApiError(noSuchBattle, "You are in no battle.");
  }

  // A reference, so that a field set through even a temporary Seat stays set in the battle.
  Fighter& own;
};

// Call makes the path of a web call and Emit the name of a relay command, both from the last part
// alone.
std::string Call(const char* name) { return std::string("/api/quest_battle/") + name; }
std::string Emit(const char* name) { return std::string("/json/quest_battle/") + name; }

// --- Opening and reading

const Handler initializeStage(Call("initialize_stage"), [](const QuestBattleInitializeStageReq& request,
                                                           Player& player) {
  // Asked before OpenBattle, so that a refusal leaves no battle behind.
  if (player.world.Master().Find(&RaidBossMstRecord::questStageMstId, request.questStageMstId))
    throw ApiError(raidRefused, "That boss comes only when it is summoned.");
  // The user data for the answer is read after this, and so shows whatever opening the battle has
  // changed in it.
  const Battle& battle = OpenBattle(player, request);
  return QuestBattleInitializeStageRes{static_cast<int>(QuestInitializeStageType::Success),
                                       QuestBattleRoomValue{{}, battle.questDataId, 1, battle.questStageMstId},
                                       UserDataOf(player)};
});

const Handler joinStage(Call("join_stage"), [](const QuestBattleJoinStageReq& request, Player& player) {
  // A refusal has to leave JoinBattle as an exception, since the answer says true whenever it
  // returns.
  JoinBattle(player, request);
  return QuestBattleJoinStageRes{true, UserDataOf(player)};
});

const Handler getInfo(Call("get_info"), [](const Empty&, Player& player) {
  Seat seat(player);
  // As long as the status is Create, each call sets the clock anew; afterwards the times stay put.
  // With a lead of 5 seconds and a limit of 600, a call at 12:00:00 lets the battle run from
  // 12:00:05 to 12:10:05.
  if (seat.battle.Is(QuestBattleStatus::Create)) {
    seat.battle.startTime = WholeSecond(seat.now).AddSeconds(rules.startLead);
    seat.battle.endTime = seat.battle.startTime.AddSeconds(seat.battle.limitSecond);
  }
  // Built after the clock has been set, or the answer would carry the old times.
  auto info = InfoFor(seat, seat.own);
  for (const auto& room : player.world.shared.All<Korvo::ChatRoom>())
    if (room.roomId == seat.battle.chatRoomId) info.general.chatRoom = room;
  return info;
});

const Handler getDeck(Call("get_current_deck_data"), [](const Empty&, Player& player) {
  // The temporary Seat lives until the whole expression is done, so own is still valid while
  // CardsOf reads it.
  return QuestBattleGetCurrentDeckDataRes{CardsOf(Seat(player).own)};
});

const Handler getArts(Call("get_art_list"), [](const Empty&, Player& player) {
  const Seat seat(player);
  return ArtsOf(seat, seat.own);
});

const Handler getPlayers(Call("get_player_member_info"), [](const Empty&, Player& player) {
  QuestBattleGetPlayerMemberInfoRes answer;
  // The party isn't filtered: who has retired is listed as well.
  for (const Fighter& member : Seat::Require(player).party) answer.member.push_back(MemberOf(member));
  return answer;
});

const Handler getEnemies(Call("get_enemy_member_info"),
                         [](const QuestBattleGetEnemyMemberInfoReq& request, Player& player) {
                           QuestBattleGetPlayerMemberInfoRes answer;
                           // Goes over the enemies and not over the request, so that the answer
                           // keeps the battle's order, an id sent twice gives one row, and an
                           // unknown id gives none.
                           for (const Fighter& enemy : Seat::Require(player).enemies)
                             if (std::ranges::count(request.userIds, enemy.userId))
                               answer.member.push_back(MemberOf(enemy));
                           return answer;
                         });

// --- Fighting

const Handler waveStart(Call("wave_start"), [](const QuestBattleWaveStartReq& request, Player& player) {
  Seat seat(player);
  // Called before the answer is put together, so that the times in it are those that hold once the
  // wave has started.
  const int waitSeconds = StartWave(seat, request.currentQuestWaveMstId);
  return QuestBattleWaveStartRes{true, seat.battle.startTime, seat.battle.endTime, "", waitSeconds};
});

const Handler waveClear(Call("wave_clear"), [](const QuestBattleWaveClearReq& request, Player& player) {
  Seat seat(player);
  ClearWave(seat, seat.own, request.currentQuestWaveMstId);
  return QuestBattleWaveClearRes{true};
});

const Handler changeAiMode(Call("change_ai_mode"), [](const QuestBattleChangeAiModeReq& request, Player& player) {
  // Zero and negative numbers hand the fighter back to the player.
  Seat(player).own.isAuto = request.isAi > 0;
  return QuestBattleChangeAiModeRes{.success = true};
});

const Handler reloadDeck(Call("reload_deck"), [](const Empty&, Player& player) {
  Seat seat(player);
  // Must come before CardsOf, which would otherwise send the hand from before the reload.
  ReloadDeck(seat.battle, seat.own);
  return QuestBattleReloadDeckRes{{rules.reloadSp}, CardsOf(seat.own)};
});

// The room's name is the prefix and the battle's questDataId. An id that is no number parses to an
// empty optional, which equals no battle's id; a caller without a battle gets the exception from
// Seat instead.
const RelayRoom room(
    "quest_",
    [](Player& player, const std::string& id) { return Seat(player).battle.questDataId == Engine::ParseInt(id); },
    [](Player& player, const std::string&) { return Seat(player).battle.chatRoomId; });

// Finds the battle that a chat room belongs to and names its company: the relay room, and the
// members who haven't retired. A room of no battle gives nullopt.
const BattleChat chats([](World& world, int roomId) -> std::optional<BattleChat::Company> {
  const auto& battles = world.shared.All<Battle>();
  const auto battle = std::ranges::find(battles, roomId, &Battle::chatRoomId);
  if (battle == battles.end()) return std::nullopt;
  BattleChat::Company company{battle->RoomId(), {}};
  for (const Fighter& member : battle->party)
    if (!member.isRetire) company.members.push_back({member.userId, member.name, member.baseCharacterMstId});
  return company;
});

const RelayCommand joinRoom(Emit("join_room"), [](const RelayCommandCall& command) {
  Seat seat(command.player);
  // The exchange stands left of the && so that it runs for the host too. A guest's first call
  // finds false and is new; when he comes back it finds true and he isn't. The host is never new.
  const bool isNew = !std::exchange(seat.own.hasEntered, true) && seat.own.userId != seat.battle.hostUserId;
  // Set on each call, so that a player who returns after losing the line counts as connected
  // again.
  seat.own.isConnected = true;
  return ToJson(QuestBattleJoinRoomMeRes{isNew, JoinDataOf(seat.own)}).Write();
});

// Changes nothing: the fighter keeps his place in the party and can join the room again. Leaving
// the battle itself takes user_retire.
const RelayCommand leaveRoom(Emit("leave_room"), [](const RelayCommandCall&) { return ""; });

// Clients take no HP from an action's effects, so a situation follows at once.
const char* TellOf(const QuestBattleUserActRes& act, Seat& seat, World& world) {
  // The act goes first and the situation after it, so that clients hear what was done before they
  // hear what came of it.
  PushAct(world, seat.battle, act);
  PushSituation(world, seat);
  return "";
}

const RelayCommand attack(Emit("attack_player_multi"), [](const RelayCommandCall& command) {
  Seat seat(command.player);
  // Attack is an argument here, so the battle has already changed when TellOf pushes the
  // situation.
  return TellOf(Attack(seat, seat.own, command.Numbers("enemyTargetMemberRanks")), seat, command.player.world);
});

const RelayCommand skill(Emit("skill_exec_player"), [](const RelayCommandCall& command) {
  Seat seat(command.player);
  return TellOf(PlayCard(seat, seat.own, command.Number("cardDataId"), command.Number("ownTargetMemberRank"),
                         command.Number("enemyTargetMemberRank")),
                seat, command.player.world);
});

const RelayCommand art(Emit("art_prepare_player"), [](const RelayCommandCall& command) {
  Seat seat(command.player);
  // There is no act to push for this, so the situation alone tells the others.
  Summon(seat, seat.own, command.Number("artId"));
  PushSituation(command.player.world, seat);
  return "";
});

const RelayCommand questContinue(Emit("quest_continue"), [](const RelayCommandCall& command) {
  Seat seat(command.player);
  if (seat.own.Fights()) return "";  // another member, or the same tap, has been quicker
  // This and the count of gems stand before ChangeGems, so that a refusal costs nothing. A player
  // with exactly the price can still pay.
  RequireContinue(seat.battle);
  if (GemsOf(command.player).Total() < rules.continuePrice) throw ApiError(commandRefused, "Not enough crystals.");
  ChangeGems(command.player, -rules.continuePrice, "Continue");
  Continue(seat);
  PushSituation(command.player.world, seat);
  // Names the member who has paid, which the situation before it doesn't single out.
  command.Push("quest_continue", ToJson(QuestBattleQuestContinueRes{true, seat.own.userId}).Write());
  return "";
});

// --- Ending

const Handler finalize(Call("finalize_stage_for_user"), [](const Empty&, Player& player) {
  // An answer may get lost, and the call be made again.
  if (!BattleOf(player) && HasWonLastBattle(player)) return QuestBattleFinalizeStageForUserRes{true};
  // Throws if there is neither a battle now nor a won one before.
  Seat seat(player);
  if (!seat.battle.Is(QuestBattleResultType::Win)) throw ApiError(battleIsNotOver, "The battle has not been won.");
  // Marks the caller alone; each of the others makes this call for himself.
  seat.own.isDone = true;
  // Pays nothing yet, but notes whose result is due. PayBattle takes the note away.
  AwaitResult(player, seat.battle.questDataId);
  return QuestBattleFinalizeStageForUserRes{true};
});

// A summoned boss is in no list of stages, and can't be met again as a quest. A guest has come from no list, and a
// stand-by would ask him for a battle of his own. The stages of a board or a land are in none, either: they can be
// tried again at once.
FailureType WayAfterDefeat(Player& player, const Battle& battle) {
  using enum Varek::QuestMapCategory;
  // The order matters: a raid comes first, whoever hosts it, then a guest, and only for a host
  // does the map decide.
  if (IsRaid(player.world.Master(), battle.questStageMstId)) return FailureType::ToRaidEncountTop;
  if (battle.hostUserId != player.account.userId) return FailureType::None;
  // On a MapScroll stage a beaten host is led to the stand-by, while his guest has already been
  // answered with None above.
  const auto category = Varek::QuestMapCategory(MapOfStage(player.world, battle.questStageMstId).mapCategory);
  return category == Map2D || category == MapScroll ? FailureType::ToQuestUnitStandByAsCreateBattle
                                                    : FailureType::BackToStageMenu;
}

// A player whose line is closed hears of no win, and takes the battle for lost. Home then leads back to its result.
bool HasWonUnheard(Player& player) {
  // Without a battle this is false, so a repeated call isn't taken for a win.
  const Battle* battle = BattleOf(player);
  return battle && battle->Is(QuestBattleResultType::Win);
}

// LastBattleOf still finds the battle once the player has left it, so that a call made again is
// answered too.
constexpr auto giveUp = [](const Empty&, Player& player) {
  const Battle* battle = LastBattleOf(player);
  if (!battle) throw ApiError(noSuchBattle, "You are in no battle.");
  // Has to be asked before retiring, as it goes by the battle that the player is still in. The
  // battle itself must outlive the retiring, because it is read again below.
  const bool hasWon = HasWonUnheard(player);
  RetireFromBattle(player);
  if (hasWon) AwaitResult(player, battle->questDataId);
  return UserQuestRetireRes{true, static_cast<int>(WayAfterDefeat(player, *battle)), IsRaidBossThere(player)};
};
const Handler userRetire(Call("user_retire"), giveUp);
const Handler userLose(Call("user_lose"), [](const Empty& request, Player& player) {
  // The caller isn't retired here, so the won battle stays his and finalize can still find it.
  if (HasWonUnheard(player)) return UserQuestRetireRes{true};
  // Nobody has gone on with the raid in time. It ends for all at once, as its result is the guild's.
  if (IsInRaid(player) && !AnyFights(BattleOf(player)->party)) {
    // Reached only when nobody in the party fights any more. While somebody does, the raid goes on
    // and just the caller leaves it below.
    Seat seat(player);
    Finish(seat, QuestBattleResultType::Lose);
  }
  // Has to follow Finish, because it retires the caller and Seat needs the battle he is in.
  auto answer = giveUp(request, player);
  const Battle& battle = *LastBattleOf(player);
  const bool isLostRaid = battle.IsOver() && IsRaid(player.world.Master(), battle.questStageMstId);
  // Two defeats have a result to show: a raid that is over, and one that the story wants. For
  // these the way back that giveUp chose is replaced by ToResult.
  if (!isLostRaid && !OutcomeOf(player, battle.questDataId).isWantedDefeat) return answer;
  AwaitResult(player, battle.questDataId);
  answer.failureType = static_cast<int>(FailureType::ToResult);
  return answer;
});
// Unlike user_lose, this neither ends a raid for the whole party nor leads on to the result.
const Handler userTimeOver(Call("user_time_over"), [](const Empty& request, Player& player) {
  return HasWonUnheard(player) ? UserQuestRetireRes{true} : giveUp(request, player);
});

// Where to go next is told by the web call of the same name; this one does the retiring alone.
const RelayCommand retire(Emit("user_retire"), [](const RelayCommandCall& command) {
  RetireFromBattle(command.player);
  return "";
});

// --- For developers

template <class Request = Empty>
auto Debug(void (*change)(Seat&, const Request&)) {
  // The change is kept as a plain function pointer, so the lambdas handed in can't capture
  // anything, and the request type has to be named because it can't be deduced from a lambda.
  // Settle stands before the push, so that clients see the outcome too.
  return [change](const Request& request, Player& player) {
    Seat seat(player);
    change(seat, request);
    Settle(seat);
    PushSituation(player.world, seat);
    return QuestBattleDebugRes{};
  };
}

// Asks for all HP above leftHp and repeats, in case a wound takes less: 500 HP with 1 to be left
// asks for 499. Each wound must lower the HP, or the loop wouldn't end. Who has leftHp or less
// isn't touched.
void WoundAll(Seat& seat, std::vector<Fighter>& side, int leftHp) {
  for (Fighter& each : side)
    while (each.hp > leftHp) Wound(seat, each, each.hp - leftHp, seat.systemAiAct.modeChangeMember);
}

// Its query names a side and the HP that it is left with; without one the enemies are left with 1.
const Handler setHp(Call("debug_set_hp_value"), Debug<Empty>([](Seat& seat, const Empty&) {
                      const auto number = [](const char* name) {
                        return Engine::ParseInt(QueryValue(Handler::Query(), name));
                      };
                      const bool isParty = number("guildDataId") == static_cast<int>(SideType::Lhs);
                      // A negative number is raised to 0, and one that can't be read counts as 1.
                      WoundAll(seat, isParty ? seat.battle.party : seat.battle.enemies,
                               std::max(0, number("hp").value_or(1)));
                    }));

// Leaves totalWaveNum alone, so only the present wave is beaten.
const Handler allAttack(Call("debug_all_attack"),
                        Debug<Empty>([](Seat& seat, const Empty&) { WoundAll(seat, seat.battle.enemies, 0); }));

const Handler questClear(Call("debug_quest_clear"), Debug<Empty>([](Seat& seat, const Empty&) {
                           const int result = Engine::ParseInt(QueryValue(Handler::Query(), "questResult")).value_or(0);
                           // The clamp keeps the cast within 1 to 3: a missing value, 0 or -4
                           // becomes 1, and 9 becomes 3.
                           const auto end = static_cast<QuestBattleResultType>(std::clamp(result, 1, 3));
                           if (end != QuestBattleResultType::Win) return Finish(seat, end);
                           // A win isn't declared but fought out: the present wave becomes the
                           // last, its enemies drop to 0 HP, and Settle in the wrapper does the
                           // rest. In wave 2 of 3 the total becomes 2.
                           seat.battle.totalWaveNum = seat.battle.wave.waveNum;
                           WoundAll(seat, seat.battle.enemies, 0);
                         }));

// Brings the end to the present second, so that the time is up without waiting for it.
const Handler endTime(Call("debug_update_end_time"),
                      Debug<Empty>([](Seat& seat, const Empty&) { seat.battle.endTime = WholeSecond(seat.now); }));

const Handler recoverSp(Call("debug_recover_sp"),
                        Debug<Empty>([](Seat& seat, const Empty&) { seat.own.questSp = seat.own.questSpMax; }));

const Handler stopComputer(Call("debug_next_ai_activate_time_very_far_time"),
                           Debug<QuestBattleDebugWaitingAiReq>([](Seat& seat,
                                                                  const QuestBattleDebugWaitingAiReq& request) {
                             // With the next action put at the battle's end, that side does
                             // nothing by itself before the time is up.
                             for (Fighter& each : request.isPlayer ? seat.battle.party : seat.battle.enemies)
                               each.nextAction = seat.battle.endTime;
                           }));

}  // namespace
}  // namespace Standin::QuestBattle
