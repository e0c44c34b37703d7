/*
 * Lets those decide for whom no player speaks. On each tick the open requests and invitations are
 * collected anew from the guilds, the due ones are answered, and sample players ask to join
 * recruiting guilds that a player leads. The shared records only remember times and former
 * visitors, while the guilds' own lists of applicants and invited say what is open. Sample
 * players' tastes follow from ids instead of dice, so asking again doesn't change them.
 */
#include "standin/guild/GuildLife.h"

#include "standin/Ticker.h"
#include "standin/guild/Departure.h"

namespace Standin {

using Engine::DateTime, Engine::TimeSpan;

namespace {

struct OpenQuestion {
  int guildDataId{}, userId{};
  bool isInvitation{};
  DateTime time;  // of the answer

  // The time is left out, because this finds the earlier record of a question in order to take
  // over its time.
  bool IsSame(const OpenQuestion& other) const {
    return guildDataId == other.guildDataId && userId == other.userId && isInvitation == other.isInvitation;
  }
  RECORD(OpenQuestion, guildDataId, userId, isInvitation, time)
};

struct GuildVisitors {
  int guildDataId{};
  DateTime nextTime;
  std::vector<int> userIds;  // who has asked already
  RECORD(GuildVisitors, guildDataId, nextTime, userIds)
};

// Those that only the server can answer, with the times that are fixed already.
std::vector<OpenQuestion> OpenQuestions(World& world, const std::vector<OpenQuestion>& known, DateTime latest) {
  std::vector<OpenQuestion> open;
  const auto add = [&](OpenQuestion question) {
    const auto found = std::ranges::find_if(known, [&](const auto& other) { return other.IsSame(question); });
    // A new question is due in five minutes, and a known one keeps its time. Asked at 12:00, it is
    // due at 12:05, and at 12:03 the smaller of 12:05 and 12:08 still holds. If the clock goes
    // back to 11:00, it becomes 11:05 instead of an hour's wait.
    question.time = found == known.end() ? latest : std::min(found->time, latest);  // the clock may have been corrected
    open.push_back(question);
  };
  for (const StoredGuild& guild : GuildsOf(world)) {
    if (!guild.applicants.empty() && !IsLedByPlayer(world, guild))
      for (const int userId : guild.applicants) add({guild.Id(), userId});
    for (const int userId : guild.invited)
      if (!world.Find(userId)) add({guild.Id(), userId, true});
  }
  return open;
}

bool IsWanted(World& world, const StoredGuild& guild, int userId) {
  const auto user = FindUser(world, userId);
  return guild.data.isRecruit && user && PowerForGuilds(*user) >= LeastPowerOf(world, guild);
}

// One in four would rather stay alone.
bool LikesGuild(const StoredGuild& guild, int userId) { return (guild.Id() + userId) % 4 != 0; }

// One in three would rather be there than in their own guild, if that can do without them.
bool LeavesFor(World& world, const StoredGuild& guild, int userId, StoredGuild& own) {
  // With exactly five members the own guild can't spare anybody. Only ordinary members go, and
  // none leaves a guild that a player leads.
  constexpr int fewestMembers = 5;
  return (guild.Id() + userId) % 3 == 0 && std::ssize(guild.members) < GuildConfigOf(world).maxGuildDataNum &&
         std::ssize(own.members) > fewestMembers && own.RoleOf(userId) == Varek::guildMemberRole &&
         !IsLedByPlayer(world, own);
}

bool FollowsInvitation(World& world, const StoredGuild& guild, int userId) {
  StoredGuild* own = GuildOf(world, userId);
  return own ? LeavesFor(world, guild, userId, *own) : LikesGuild(guild, userId);
}

void Answer(World& world, const OpenQuestion& question) {
  StoredGuild* guild = FindGuild(world, question.guildDataId);
  auto& asked = question.isInvitation ? guild->invited : guild->applicants;
  // Taking the user off the guild's list is what closes the question, whatever the answer is.
  if (!std::erase(asked, question.userId)) return;  // they have joined another guild a moment ago
  const bool isAgreed = question.isInvitation ? FollowsInvitation(world, *guild, question.userId)
                                              : IsWanted(world, *guild, question.userId);
  if (!isAgreed && question.isInvitation) guild->declinedBy.push_back(question.userId);
  // The guild may have filled up since the question was asked, so admission is checked again. An
  // invitation that fails only on this isn't noted as declined.
  if (isAgreed && CheckAdmission(world, *guild, question.userId).empty()) LetIn(world, *guild, question.userId);
}

// Nobody is taken out of a battle.
bool IsFighting(World& world, int userId) {
  Player* player = world.Find(userId);
  return player && IsInGuildBattle(*player);
}

// Whom the guild's conditions suit best; none when all who could ask have done so.
int NextVisitor(World& world, const StoredGuild& guild, const GuildVisitors& visitors) {
  int next = 0, nextsUnmet = 0;
  for (const SamplePlayerRecord& sample : world.Master().All<SamplePlayerRecord>()) {
    if (std::ranges::count(visitors.userIds, sample.userId) || std::ranges::count(guild.invited, sample.userId) ||
        GuildOf(world, sample.userId) || !IsWanted(world, guild, sample.userId) ||
        !CheckAdmission(world, guild, sample.userId).empty())
      continue;
    const int unmet = CountUnmetHabits(GuildSettingsOf(world, sample.userId), guild.data);
    // The first candidate is taken whatever it lacks, later ones only if they lack less, so the
    // table's order decides between equals. 0 stands for nobody.
    if (!next || unmet < nextsUnmet) {
      next = sample.userId;
      nextsUnmet = unmet;
    }
  }
  return next;
}

void ReceiveVisitors(World& world, StoredGuild& guild, GuildVisitors& visitors) {
  constexpr int openRequestsAtMost = 5;
  const DateTime now = world.Now();
  const TimeSpan pause(hoursBetweenVisitors, 0, 0);
  // Keeps the next visit within an hour from now, also after the clock has been set back.
  visitors.nextTime = std::min(visitors.nextTime, now + pause);
  // Makes up for hours in which no tick ran: if a visit was due at 12:00 and it is 15:00, up to
  // four visitors come, each judged by the guild as the one before has left it.
  for (; visitors.nextTime <= now; visitors.nextTime = visitors.nextTime + pause) {
    const int userId = std::ssize(guild.applicants) < openRequestsAtMost ? NextVisitor(world, guild, visitors) : 0;
    if (!userId) {
      // The pause starts from now, so hours with a full list or without a candidate don't pile up
      // into a crowd later.
      visitors.nextTime = now + pause;
      return;
    }
    visitors.userIds.push_back(userId);
    if (guild.data.isAutoAccept) {
      Admit(world, guild, userId);
    } else {
      guild.applicants.push_back(userId);
    }
  }
}

// A guild that no player leads makes them its shipwrights after a day, or nobody would ever spend what they win for it.
// Who has had that role taken from them stays without it.
void TrustWithShip(World& world, StoredGuild& guild) {
  constexpr int daysToBeTrusted = 1;
  const DateTime latest = world.Now().AddDays(-daysToBeTrusted);
  // Equal times mean that nobody has changed the member since they joined. updatedTime is left
  // alone here, so the check depends on it being set wherever a role is changed by hand.
  for (auto& member : guild.members)
    if (member.guildRoleMstId == Varek::guildMemberRole && member.joinTime <= latest &&
        member.updatedTime == member.joinTime && world.Find(member.userId))
      member.guildRoleMstId = Varek::guildShipBuilderRole;
}

const Ticker decide([](World& world) {
  if (!world.config.One<GuildLifeSettings>().isOn) return;
  const DateTime now = world.Now(), latest = now + TimeSpan(0, minutesToDecide, 0);
  auto& questions = world.shared.All<OpenQuestion>();
  questions = OpenQuestions(world, questions, latest);
  // Who is in a battle isn't refused: the question stays open and due, and a later tick answers
  // it.
  for (const OpenQuestion& question : questions)
    if (question.time <= now && !IsFighting(world, question.userId)) Answer(world, question);

  auto& all = world.shared.All<GuildVisitors>();
  std::erase_if(all, [&](const GuildVisitors& visitors) { return !FindGuild(world, visitors.guildDataId); });
  for (StoredGuild& guild : GuildsOf(world)) {
    const bool isLedByPlayer = IsLedByPlayer(world, guild);
    if (!isLedByPlayer) TrustWithShip(world, guild);
    if (!guild.data.isRecruit || !isLedByPlayer) continue;
    auto visitors = std::ranges::find(all, guild.Id(), &GuildVisitors::guildDataId);
    // The first visitor comes some minutes after the guild is first seen recruiting. Inserting can
    // move the list, so the iterator it returns has to be used.
    if (visitors == all.end()) visitors = all.insert(all.end(), {guild.Id(), latest});
    ReceiveVisitors(world, guild, *visitors);
  }
});

}  // namespace

bool IsLedByPlayer(World& world, const StoredGuild& guild) {
  return std::ranges::any_of(guild.members, [&](const auto& member) {
    return member.guildRoleMstId == Varek::guildMasterRole && world.Find(member.userId);
  });
}

void DismissReserved(World& world, StoredGuild& guild) {
  // Goes over a copy, because Part changes the guild's member list during the loop.
  for (const auto& member : std::vector(guild.members))
    if (member.isRemoveReservation) Part(world, guild, member.userId);
}

}  // namespace Standin
