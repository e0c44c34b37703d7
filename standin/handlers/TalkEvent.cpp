/*
 * Sells talks with characters, level by level, and remembers which ones a player has heard. The
 * master table holds the price and the title of each talk; the HeardTalk rows belong to the
 * player. The status of a talk is worked out from those rows each time, and both the list and the
 * purchase go by it.
 */
#include "game/config/chara_talk_event/CharaTalkEventDefineClass.h"
#include "game/net/chara_talk_event/CharaTalkEventApi.h"
#include "standin/player/PlayerRecords.h"
#include "standin/server/Handler.h"

namespace Standin {

using namespace Varek::Net::Http::CharaTalkEvent;
using Status = Varek::CharaTalkEventDefineClass::LevelButtonStatus;

// A row of the table TalkEventLevel: a talk that can be bought.
struct TalkEventLevelRecord {
  int characterUniqueId{}, level{}, itemMstId{}, cost{}, userTitleMstId{};
  RECORD(TalkEventLevelRecord, characterUniqueId, level, itemMstId, cost, userTitleMstId)
};

namespace {

constexpr int userTitleObject = 101;

struct HeardTalk {
  int characterUniqueId{}, level{};
  RECORD(HeardTalk, characterUniqueId, level)
};

bool HasHeard(Player& player, int characterUniqueId, int level) {
  return std::ranges::any_of(player.All<HeardTalk>(), [=](const HeardTalk& talk) {
    return talk.characterUniqueId == characterUniqueId && talk.level == level;
  });
}

Status StatusOf(Player& player, const TalkEventLevelRecord& talk) {
  if (HasHeard(player, talk.characterUniqueId, talk.level)) return Status::Cleared;
  // With levels 1 and 2 heard, these are Cleared, 3 is Uncleared and 4 is NoRight. Level 1 needs
  // nothing before it.
  const bool isOpen = talk.level == 1 || HasHeard(player, talk.characterUniqueId, talk.level - 1);
  return isOpen ? Status::Uncleared : Status::NoRight;
}

// What has been heard costs nothing more: the line may have been lost before its first word.
int CostOf(Player& player, const TalkEventLevelRecord& talk) {
  return StatusOf(player, talk) == Status::Cleared ? 0 : talk.cost;
}

const Handler talks(CharaTalkEventApi::GetCharaTalkEventDataListUrl, [](const Korvo::BriscEmptyReq&, Player& player) {
  GetCharaTalkEventDataListRes answer{.isFirstPlay = player.All<HeardTalk>().empty()};
  for (const auto& talk : player.world.Master().All<TalkEventLevelRecord>()) {
    // The answer has one count for all talks, so the item of the last row decides it.
    answer.ticketCount = CountOf(player, talk.itemMstId);
    answer.talkEventData.push_back(
        {talk.characterUniqueId, talk.level, CostOf(player, talk), static_cast<int>(StatusOf(player, talk))});
  }
  return answer;
});

CharaTalkEventParticipateRes Participate(const CharaTalkEventParticipateReq& request, Player& player) {
  const auto& all = player.world.Master().All<TalkEventLevelRecord>();
  const auto talk = std::ranges::find_if(all, [&](const TalkEventLevelRecord& row) {
    return row.characterUniqueId == request.characterUniqueId && row.level == request.level;
  });
  // The test against the end must come first, as the status is read through the iterator.
  Require(talk != all.end() && StatusOf(player, *talk) != Status::NoRight, "This meeting is not open.");
  // Hearing a talk again takes no items, adds no row and gives no second title.
  if (StatusOf(player, *talk) == Status::Cleared) return {};
  // Paid before the talk is noted, so that it isn't marked as heard if the payment fails.
  TakeItem(player, talk->itemMstId, talk->cost);
  player.All<HeardTalk>().push_back({talk->characterUniqueId, talk->level});
  // A userTitleMstId of 0 means that the talk brings no title.
  if (talk->userTitleMstId) GiveObject(player, userTitleObject, talk->userTitleMstId, 1);
  return {talk->userTitleMstId};
}
const Handler participate(CharaTalkEventApi::CharaTalkEventParticipateUrl,
                          [](const CharaTalkEventParticipateReq& request, Player& player) {
                            return Participate(request, player);
                          });

}  // namespace

}  // namespace Standin
