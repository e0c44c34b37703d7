/*
 * Keeps which small tutorials a player has seen and tells what stays closed until a stage is
 * cleared. The flags lie in one record per player, reached through MiniTutorialsOf, which sets the
 * record up on first use and may mark nearly everything as seen. The client is sent FlagsToday
 * instead, a copy in which waiting talks count as heard, so the stored flags still know the
 * difference.
 */
#include "game/data/mst/MstColumnTypes.h"
#include "game/data/mst/TalkMstRecords.h"
#include "game/net/tutorial/MiniTutorialApi.h"
#include "standin/player/Guides.h"
#include "standin/quest/Quests.h"
#include "standin/server/Handler.h"

namespace Standin {

using namespace Varek;
using namespace Varek::Net::Http::Tutorial;
using enum MiniTutorialType;

namespace {

constexpr MiniTutorialType releases[] = {GuildRelease, QuestEventRelease, QuestUnitRelease, StorageRelease};
// ShowEverything leaves these out, so even a player who starts with everything seen has not given
// any of these answers.
constexpr MiniTutorialType storyChoices[] = {MirrowAnswerA, MirrowAnswerB, MirrowSecondAnswerA, MirrowSecondAnswerB};

struct GuidedPlayer {
  bool hasSeenEverything{};
  RECORD(GuidedPlayer, hasSeenEverything)
};

void ShowEverything(Player& player) {
  player.One<GuidedPlayer>().hasSeenEverything = true;
  for (const auto kind : releases) SetMiniTutorialFlag(player, kind);
  SetMiniTutorialFlag(player, GvgTutorial);  // a movie, without lines
  // The table holds single lines, so a talk with several lines sets its flag several times, which
  // changes nothing.
  for (const auto& line : player.world.Master().All<Data::Mst::TutorialStoryMstRecord>()) {
    const auto kind = static_cast<MiniTutorialType>(line.objectId);
    if (line.type == static_cast<int>(Data::Mst::TutorialStoryType::MiniTutorial) &&
        !std::ranges::count(storyChoices, kind))
      SetMiniTutorialFlag(player, kind);
  }
}

// To the client, a talk that has to wait is one that was heard.
UserMiniTutorialDataRecord FlagsToday(Player& player) {
  // A copy: once the stage is cleared, the stored flag shows through again and the talk can be
  // played.
  UserMiniTutorialDataRecord flags = MiniTutorialsOf(player);
  for (const LaterTalk& talk : player.world.config.One<GuideSettings>().laterTalks)
    if (!IsStageCleared(player, talk.questStageMstId))
      flags.*FlagOf(static_cast<MiniTutorialType>(talk.miniTutorial)) = true;
  return flags;
}

const Handler flags(MiniTutorialApi::GetUserMiniTutorialDataUrl, [](const BriscEmptyReq&, Player& player) {
  return GetUserMiniTutorialDataRes{FlagsToday(player),
                                    UserMiniTutorialDisableMessageRecord{.t01 = "Server/tutorial.locked.guild",
                                                                         .t08 = "Server/tutorial.locked.questEvent",
                                                                         .t10 = "Server/tutorial.locked.questUnit"}};
});

const Handler finish(MiniTutorialApi::FinishMiniTutorialUrl, [](const FinishMiniTutorialReq& request, Player& player) {
  // A number without a flag is refused here, before anything is stored.
  if (!SetMiniTutorialFlag(player, static_cast<MiniTutorialType>(request.miniTutorialMstId)))
    return FinishMiniTutorialRes{.message = "There is no such tutorial."};
  return FinishMiniTutorialRes{.success = true, .userMiniTutorialData = FlagsToday(player)};
});

}  // namespace

UserMiniTutorialDataRecord& MiniTutorialsOf(Player& player) {
  auto& flags = player.One<UserMiniTutorialDataRecord>();
  // The exchange writes the user id before ShowEverything runs. That one comes back here through
  // SetMiniTutorialFlag, and the id already set keeps it from starting over without end. A userId
  // of 0 is the mark of a record not used before.
  const bool isNew = std::exchange(flags.userId, player.account.userId) == 0;
  if (isNew && player.world.config.One<GuideSettings>().newPlayersHaveSeenEverything) ShowEverything(player);
  return flags;
}

bool SetMiniTutorialFlag(Player& player, MiniTutorialType type) {
  // FlagOf gives a pointer to the member for that type, or null if it has none; then the player's
  // record is not touched and the caller gets false.
  const auto flag = FlagOf(type);
  if (flag) MiniTutorialsOf(player).*flag = true;
  return flag != nullptr;
}

bool HasSeenEverything(Player& player) {
  // Called for its effect: for a new player this is what sets hasSeenEverything, so reading the
  // field first would give false.
  MiniTutorialsOf(player);
  return player.One<GuidedPlayer>().hasSeenEverything;
}

// The member pointer picks which list of an opening is searched. An id named by two openings stays
// closed until both stages are cleared; one that no opening names is not held back.
bool IsStillToCome(Player& player, std::vector<int> LaterOpening::* things, int id) {
  return std::ranges::any_of(player.All<LaterOpening>(), [&](const LaterOpening& opening) {
    return std::ranges::count(opening.*things, id) > 0 && !IsStageCleared(player, opening.questStageMstId);
  });
}

bool IsChampionshipStillToCome(Player& player) {
  return std::ranges::any_of(player.All<LaterOpening>(), [&](const LaterOpening& opening) {
    return opening.opensChampionship && !IsStageCleared(player, opening.questStageMstId);
  });
}

}  // namespace Standin
