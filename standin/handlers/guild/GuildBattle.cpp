/*
 * Connects the addresses of a guild battle with the battle itself. Handlers that read build a
 * Seat, which finds the caller's battle, fighter and side, and copy from it into the answer. What
 * changes the battle goes through Perform as a CommandType with a list of plain numbers, whether
 * it comes by a call, over the relay or from a developer's address. Since Perform changes what a
 * Seat refers to, handlers that act and then report take their Seat afterwards. Replays, results
 * and the supporters' chat find battles by guild or id and need no Seat.
 */
#include "engine/data/RecordJson.h"
#include "engine/data/Text.h"
#include "game/net/gvg_battle/GvgBattleDebugCalls.h"
#include "standin/ChatRooms.h"
#include "standin/Sentences.h"
#include "standin/championship/SupporterChat.h"
#include "standin/guild_battle/Rooms.h"
#include "standin/player/Notifications.h"
#include "standin/player/PlayerRecords.h"
#include "standin/relay/RelayCommand.h"
#include "standin/relay/RelayRoom.h"
#include "standin/server/Handler.h"

namespace Standin::GuildBattle {
namespace {

using namespace Varek::Net::Http::GvgBattle;
using namespace Varek::Net::Http::GvgBattleReplay;
using Engine::ToJson;
using Empty = GvgBattleEmptyReq;

// The caller's battle, now.
struct Seat {
  // Members are set in the order they are declared: battle, own, side, chatRoomId. Each of the
  // later ones uses earlier ones, so that order must stay. Battle, fighter and side are
  // references, so a Seat must not be kept beyond the call.
  explicit Seat(Player& player) : battle(BattleOf(player)), own(FighterIn(battle, player)) {}

  Battle& battle;
  Fighter& own;
  Side& side = battle.SideOf(own.guildDataId);
  const int chatRoomId = battle.start.ChatRoomOf(own.guildDataId);
};

// Call("get_info") gives "/api/gvg/get_info" for a handler, and Emit("join_room") gives
// "/json/gvg/join_room" for a relay command.
std::string Call(const char* name) { return std::string("/api/gvg/") + name; }
std::string Emit(const char* name) { return std::string("/json/gvg/") + name; }

// --- Reading

const Handler getInfo(Call("get_info"), [](const Empty&, Player& player) {
  const Seat seat(player);
  auto info = InfoFor(seat.battle, seat.own.guildDataId, &seat.own);
  // InfoFor supplies the id of the room; the stored room with that id replaces the whole record.
  // If none is stored, the one from InfoFor stays.
  for (const auto& room : player.world.shared.All<Korvo::ChatRoom>())
    if (room.roomId == info.general.chatRoom.roomId) info.general.chatRoom = room;
  return info;
});

const Handler getDeck(Call("get_current_deck_data"), [](const Empty&, Player& player) {
  // The Seat is gone at the end of this line, but own refers to the fighter in the battle, so
  // nothing dangles.
  return GvgBattleGetCurrentDeckDataRes{CardsOf(Seat(player).own)};
});

const Handler getArts(Call("get_art_list"), [](const Empty&, Player& player) {
  const Seat seat(player);
  return GvgBattleGetArtListRes{{seat.own.hasSummoned}, ArtsOf(seat.battle, seat.own)};
});

const Handler getUserData(Call("get_current_user_data"), [](const Empty&, Player& player) {
  const Seat seat(player);
  return GvgBattleGetCurrentUserDataRes{CardsOf(seat.own), {seat.own.hasSummoned}, ArtsOf(seat.battle, seat.own)};
});

// Deck and waiting time are read from the fighter, so after a change it must be called with a
// fresh seat. Only the SP comes from the caller: a price in the list of decks, the amount really
// used after a change.
GvgBattleChangeDeckInfoData ChangeInfo(const Seat& seat, int usedSp) {
  return {seat.own.deckId, usedSp, seat.own.deckChangeAvailableTime};
}

const Handler getDecks(Call("get_deck_list"), [](const Empty&, Player& player) {
  const Seat seat(player);
  GvgBattleGetDeckListRes answer{ChangeInfo(seat, seat.battle.IsEve() ? 0 : rules.deckSp)};
  for (const Gear& gear : seat.own.gear) answer.deck.push_back(gear.deck);
  // Sorts the copies in the answer, so the list has a steady order while the fighter's gear keeps
  // its own.
  std::ranges::sort(answer.deck, {}, &GvgBattleDeckRecord::deckDataId);
  return answer;
});

// The call doesn't say who has changed.
const Handler getStates(Call("get_deck_character_state"), [](const Empty&, Player& player) {
  // So the states of both sides are sent in full, and the client has to find the difference.
  DeckCharacterStateRes answer;
  for (const Side& side : Seat(player).battle.sides)
    for (const Fighter& member : side.members) answer.member.push_back(StateOf(member));
  return answer;
});

const Handler getPlaces(Call("get_party_sequence_change_member_list"), [](const Empty&, Player& player) {
  const Seat seat(player);
  GvgBattleGetPartySequenceChangeMemberListRes answer;
  // A fighter in the front row is offered those in the back row, and the other way round. The
  // caller is always in his own row and so never appears.
  for (const Fighter& each : seat.side.members)
    if (each.IsFront() != seat.own.IsFront())
      answer.changeMember.push_back({each.userId, each.name, each.cardMstId, each.maxHp, each.isAi, each.roleType,
                                     each.totalPower, each.swapsRows, each.level});
  return answer;
});

// Decides for one line of the log whether it belongs on the chosen page. EnemyGuild means anything
// that isn't of the caller's guild.
bool Belongs(HistoryType page, const GuildBattleLogLine& line, const Fighter& own) {
  switch (page) {
    case HistoryType::Self: return line.userId == own.userId;
    case HistoryType::MyGuild: return line.guildDataId == own.guildDataId;
    case HistoryType::EnemyGuild: return line.guildDataId != own.guildDataId;
    case HistoryType::Art: return line.IsOfArt();
    // All leaves the switch and gets every line. A number from the client that matches no case
    // ends in the same place, so an unknown page shows the whole log.
    case HistoryType::All: break;
  }
  return true;
}

// The newest first.
const Handler getHistory(Call("get_battle_history"), [](const GvgBattleGetBattleHistoryReq& request, Player& player) {
  constexpr int perPage = 30;
  const Seat seat(player);
  // Holds pointers into the battle's log, which stays untouched until the answer is built.
  std::vector<const GuildBattleLogLine*> lines;
  for (const auto& line : seat.battle.log)
    if (Belongs(static_cast<HistoryType>(request.searchType), line, seat.own)) lines.push_back(&line);
  std::ranges::reverse(lines);
  GvgBattleGetBattleHistoryRes answer;
  answer.historyInfo.perPage = perPage;
  // Rounds up: 61 lines give (61 + 29) / 30 = 3 pages. No lines would give 0, so at least one page
  // is claimed, which also keeps the upper bound of the clamp below from falling to -1.
  answer.historyInfo.totalPage = std::max(1, static_cast<int>(lines.size() + perPage - 1) / perPage);
  // Pages count from 0. If page 5 of 3 is asked for, the client gets page 2, the last one.
  answer.historyInfo.currentPage = std::clamp(request.pageNo, 0, answer.historyInfo.totalPage - 1);
  const size_t first = static_cast<size_t>(answer.historyInfo.currentPage) * perPage;
  // The last page may be short: page 2 of 61 lines starts at 60 and stops at min(90, 61), so it
  // holds one line. An empty log never enters the loop.
  for (size_t i = first; i < std::min(first + perPage, lines.size()); i++) {
    auto& record = answer.history.emplace_back();
    record.actionType = lines[i]->actionType;
    record.gvgHistoryId = lines[i]->gvgHistoryId;
    record.isOwnGuild = lines[i]->guildDataId == seat.own.guildDataId;
    record.userId = lines[i]->userId;
    record.readableText = lines[i]->Text();
    record.actTime = WholeSecond(lines[i]->time);
  }
  return answer;
});

const Handler statusCheck(Call("battle_status_check"), [](const BattleStatusCheckReq& request, Player& player) {
  return BattleStatusCheckRes{IsOn(player.world, {request.gvgDataId})};
});

const Handler getResult(Call("get_battle_result"), [](const GetBattleResultReq& request, Player& player) {
  // The battle is found by the id in the request and not by the caller's seat, so the result can
  // be read by somebody who isn't fighting in it.
  const Battle& battle = Played(player.world, {request.gvgDataId, request.battleNum});
  GetBattleResultRes answer;
  for (const Side& side : battle.sides) answer.result.push_back({side.Id(), static_cast<int>(battle.PointsOf(side))});
  return answer;
});

// --- Acting

const Handler changeAiMode(Call("change_ai_mode"), [](const GvgBattleChangeAiModeReq& request, Player& player) {
  // Checked before Perform, so that the client gets the code for an ended battle and no command is
  // given.
  if (Seat(player).battle.IsOver()) throw ApiError(guildBattleIsOver, "That battle is over.");
  Perform(player, CommandType::SetAuto, {request.isAi});
  return GvgBattleChangeAiModeRes{.success = true};
});

const Handler changeDeck(Call("change_deck_player"), [](const GvgBattleChangeDeckPlayerReq& request, Player& player) {
  // Perform returns the SP that the change used. The seat is taken only after it, so that the
  // answer shows the new deck and its cards.
  const int usedSp = Perform(player, CommandType::ChangeDeck, {request.deckDataId});
  const Seat seat(player);
  return GvgBattleChangeDeckPlayerRes{ChangeInfo(seat, usedSp), CardsOf(seat.own)};
});

const Handler reloadDeck(Call("reload_deck"), [](const Empty&, Player& player) {
  const int usedSp = Perform(player, CommandType::ReloadDeck);
  return GvgBattleReloadDeckRes{{usedSp}, CardsOf(Seat(player).own)};
});

const Handler openWave(Call("get_sp_recovery_wave_info"), [](const Empty&, Player& player) {
  // Perform returns how many of the wave are rare, and the ordinary ones are the rest: if
  // mostEnemies were 10 and 2 came out rare, the client would be told 8 and 2.
  const int rare = Perform(player, CommandType::OpenWave);
  return GvgBattleGetSpRecoveryWaveInfoRes{
      {rules.mostEnemies - rare, rare, rules.specialPoint, rules.specialPercent, rules.normalSp, rules.rareSp}};
});

const Handler endHunt(Call("end_sp_recovery"), [](const GvgBattleEndSpRecoveryReq& request, Player& player) {
  // The answer carries what Perform returned, which need not be the value the client sent.
  return GvgBattleEndSpRecoveryRes{Perform(player, CommandType::EndHunt, {request.recoverySpValue})};
});

const Handler callGuild(Call("send_notification_to_guild_member"), [](const Empty&, Player& player) {
  // Stands first, so that if the command is refused by an exception, nobody is called.
  Perform(player, CommandType::CallGuild);
  const Seat seat(player);
  const std::string& words = RequireOwnGuild(player).data.gvgPushCallComment;
  const std::string call = words.empty() ? Sentence("{0} calls you to your guild's battle!", seat.own.name) : words;
  // Only members with a Player record who aren't connected get the push message; those already in
  // the battle don't need it.
  for (const Fighter& member : seat.side.members)
    if (Player* other = player.world.Find(member.userId); other && !member.isConnected)
      SendPushMessage(*other, &PushSwitches::isGvgNotification, seat.side.team.guildName, call);
  // Asks for words in the guild's chat room twice, with 3 and with 6 seconds.
  for (const int seconds : {3, 6}) AwaitWords(player.world, seat.chatRoomId, "guildIsCalled", seconds);
  return GvgBattleSendNotificationToGuildMemberRes{true};
});

// --- On the relay

const RelayRoom rooms(
    "gvg_", [](Player& player, const std::string& id) { return RoomOf(Seat(player).battle.start.id) == "gvg_" + id; },
    [](Player& player, const std::string&) { return Seat(player).chatRoomId; });

const RelayCommand joinRoom(Emit("join_room"), [](const RelayCommandCall& command) {
  // Perform tells by a positive number that the player is new in the battle. Only then are words
  // awaited in the chat, so joining again after a lost connection doesn't repeat the greeting.
  // Unlike most commands here, this one answers with JSON.
  const int isNew = Perform(command.player, CommandType::Join);
  if (isNew) AwaitWords(command.player.world, Seat(command.player).chatRoomId, "playerArrives", 6);
  return ToJson(GvgBattleJoinRoomMemberRes{command.player.account.userId, isNew > 0}).Write();
});

// Accepted without any effect on the battle: the fighter keeps his place and can join again.
const RelayCommand leaveRoom(Emit("leave_room"), [](const RelayCommandCall&) { return ""; });

// The numbers of the command are those of the address, in this order.
RelayCommand::Run Passing(CommandType type, std::initializer_list<const char*> parameters = {}) {
  // The names are copied into strings because the list behind an initializer_list ends with the
  // call to Passing, while this lambda lives as long as its command.
  return [=, names = std::vector<std::string>(parameters.begin(), parameters.end())](const RelayCommandCall& command) {
    std::vector<int> numbers;
    // All numbers go into one flat list, so the command knows them only by position: a card 7, own
    // target 1 and enemy target 3 become {7, 1, 3}. A name may bring several numbers, as the ranks
    // of a multiple attack do.
    for (const auto& name : names)
      for (const int number : command.Numbers(name)) numbers.push_back(number);
    Perform(command.player, type, std::move(numbers));
    return "";
  };
}

// A single attack and a multiple one are the same command; the first merely brings a list of one
// rank.
const RelayCommand attackOne(Emit("attack_player"), Passing(CommandType::Attack, {"enemyTargetMemberRank"}));
const RelayCommand attack(Emit("attack_player_multi"), Passing(CommandType::Attack, {"enemyTargetMemberRanks"}));
const RelayCommand skill(Emit("skill_exec_player"), Passing(CommandType::PlayCard, {"cardDataId", "ownTargetMemberRank",
                                                                                    "enemyTargetMemberRank"}));
const RelayCommand revive(Emit("recovery_player"), Passing(CommandType::Revive));
const RelayCommand reviveGuild(Emit("recovery_siege_player"), Passing(CommandType::ReviveGuild));
const RelayCommand attackShip(Emit("attack_siege"), Passing(CommandType::AttackShip));
const RelayCommand swapRows(Emit("change_party_sequence"), Passing(CommandType::SwapRows, {"targetUserId"}));
// The same command as the handler for change_deck_player gives, but here the used SP that Perform
// returns is dropped and the answer is empty.
const RelayCommand emitDeck(Emit("change_deck_player"), Passing(CommandType::ChangeDeck, {"deckDataId"}));
const RelayCommand summon(Emit("art_prepare_player"), Passing(CommandType::Summon, {"artId"}));
const RelayCommand ask(Emit("get_system_schedule_info"), Passing(CommandType::Ask));

// --- Watching

const Handler getReplays("/api/gvg_watching/get_replay_list", [](const Empty&, Player& player) {
  constexpr int days = 3;
  ReplayListRes answer;
  World& world = player.world;
  const StoredGuild* guild = GuildOf(player);
  // Goes from today back over the two days before, so the newest day comes first. Without a guild
  // the condition fails at once and the list stays empty.
  for (int ago = 0; guild && ago < days; ago++)
    for (const GuildMatch& match : MatchesOf(world, guild->Id(), world.Now().Date().AddDays(-ago))) {
      // A match still undecided has nothing to replay, and one with id 0 on a side has no opponent
      // whose team could be named below.
      if (!match.isDecided || !match.guildA || !match.guildB) continue;
      answer.replayList.push_back({match.startTime.ToString("yyyy-MM-dd HH:mm"),
                                   1,
                                   match.gvgDataId,
                                   guild->Id(),
                                   {{match.guildA, TeamOf(world, match.guildA).guildName},
                                    {match.guildB, TeamOf(world, match.guildB).guildName}},
                                   1,
                                   GvgPlayType::OwnReplay});
    }
  return answer;
});

// The text stands there in each of the four languages.
const Handler sendToSupporters("/api/voz_chat/send_message", [](const SendToVOZMessageReq& request, Player& player) {
  // A silenced player gets the same plain false as one who sends an empty text, with no reason
  // given.
  if (IsSilenced(player) || request.message.empty()) return SendToVOZMessageRes{false};
  const std::string& text = request.message;
  return SendToVOZMessageRes{TellSupporters(player.world, {request.gvgDataId, request.battleNum},
                                            request.targetGuildDataId,
                                            {.userId = player.account.userId,
                                             .type = request.messageType,
                                             .userName = UserDataOf(player).name,
                                             .language = request.language,
                                             .texts = {{1, text}, {2, text}, {3, text}, {4, text}},
                                             .isGvgPlayer = request.isGvgPlayer > 0})};
});

const Handler report("/api/voz_chat/report", [](const ReportVOZChatReq& request, Player& player) {
  // Nothing is stored. The report succeeds if the number has been given out already: when the last
  // message is 12, 1 to 12 are accepted and 0 or 13 are not.
  return ReportVOZChatRes{request.messageId > 0 && request.messageId <= LastSupporterMessage(player.world)};
});

// --- For developers

template <class Request = GvgBattleDebugResetAllArtReq>
auto Debug(DebugDeed deed, std::vector<int> (*numbersOf)(const Request&) = nullptr) {
  // The deed always goes first, followed by the numbers taken from the request, if there are some:
  // isOwn 1 and count 3 become {RaiseGodCount, 1, 3}. numbersOf is a plain function pointer, so a
  // lambda given for it mustn't capture anything, and callers must name the Request type because
  // it can't be deduced from a generic lambda.
  return [=](const Request& request, Player& player) {
    std::vector<int> numbers{static_cast<int>(deed)};
    if (numbersOf) std::ranges::copy(numbersOf(request), std::back_inserter(numbers));
    Perform(player, CommandType::Debug, std::move(numbers));
    return GvgBattleDebugResetAllArtRes{};
  };
}

using enum DebugDeed;
const Handler resetArts(Call("debug_reset_all_art"), Debug(ResetArts));
const Handler killSelf(Call("debug_own_kill"), Debug(KillSelf));
const Handler killOwnFront(Call("debug_own_goal"), Debug(KillOwnFront));
const Handler killEnemyFront(Call("debug_all_dead_damage"), Debug(KillEnemyFront));
const Handler killOwnGuild(Call("debug_own_guild_member_kill"), Debug(KillOwnGuild));
const Handler reviveOwnFront(Call("debug_recover_all"), Debug(ReviveOwnFront));
const Handler setTinyHp(Call("debug_set_tiny_hp"),
                        Debug<GvgBattleDebugSetTinyHpReq>(SetTinyHp, [](const auto& request) {
                          // The pointer in Debug returns a vector of int. The element type is
                          // deduced from the field here, so the field has to be an int.
                          return std::vector{request.isEnemy};
                        }));
const Handler shortenSiege(Call("debug_shortening_siege_time"), Debug(ShortenSiege));
const Handler damageShip(Call("debug_update_siege_hp"), Debug(DamageShip));
const Handler emptySp(Call("debug_empty_sp"), Debug(EmptySp));
const Handler fillSp(Call("debug_recover_sp"), Debug(FillSp));
const Handler callGod(Call("debug_ultimate_art_data_set"), Debug(DebugDeed::CallGod));
const Handler raiseGodCount(Call("debug_ultimate_art_data_count_up"),
                            Debug<GvgBattleDebugUltimateArtCountUpReq>(RaiseGodCount, [](const auto& request) {
                              return std::vector<int>{request.isOwn, request.count};
                            }));
const Handler allowNotification(Call("debug_enable_notification"), Debug(AllowNotification));
const Handler setAllAuto(Call("debug_change_all_ai"),
                         Debug<GvgBattleDebugChangeAiReq>(SetAllAuto, [](const auto& request) {
                           return std::vector{request.isAi};
                         }));

}  // namespace
}  // namespace Standin::GuildBattle
