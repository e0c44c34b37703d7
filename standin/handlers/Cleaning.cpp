/*
 * Tells a player whether cleaning is free, ready, waiting or under way. CleanInfoOf works this out
 * from the level, the time of the last cleaning and the open run, and changes nothing; the check
 * passes it on with the user's data.
 */
#include "standin/Cleaning.h"

#include "game/net/clean/CleanApi.h"
#include "game/net/config/GetConfigRes.h"
#include "standin/Handler.h"
#include "standin/PlayerRecords.h"
#include "standin/Store.h"

namespace Standin {

using namespace Varek;
using namespace Varek::Net::Http::Clean;

namespace {

constexpr int waitSeconds = 8 * 3600, royalWaitSeconds = 4 * 3600;

const Handler check(CleanApi::CleaningCheckUrl, [](const BriscEmptyReq&, Player& player) {
  const CleanInfoData info = CleanInfoOf(player);
  const auto& items = ItemsOf(player);
  // Without a ticket in the player's items, a record with just the id is sent, so the list has one
  // entry either way.
  const auto held = std::ranges::find(items, info.cleanTicketItemMstId, &ItemDataRecord::itemMstId);
  return CleanCheckRes{
      .success = true,
      .cleaningType = info.cleaningType,
      .itemDataList = {held != items.end() ? *held : ItemDataRecord{.itemMstId = info.cleanTicketItemMstId}},
      .remainingSecond = info.remainingSecond,
      .userData = UserDataOf(player),
      .isRoyalUser = IsRoyal(player),
      .royalUserService = {IsRoyal(player), royalWaitSeconds},
      .cleanItemMstId = info.cleanTicketItemMstId,
      .cleanItemNum = info.cleanTicketNum};
});

const Handler retire(CleanApi::CleaningRetireUrl, [](const BriscEmptyReq&, Player& player) {
  // Only the run is closed; the waiting time stays as it was.
  player.One<CleaningRun>().isOpen = false;
  return CleanRetireRes{true, UserDataOf(player)};
});

}  // namespace

CleanInfoData CleanInfoOf(Player& player) {
  const auto& config = player.world.config.One<Net::Http::Config::GetConfigRes>().userConfig.value();
  const auto& user = UserDataOf(player);
  const bool isFree = user.level <= config.cleaningFreePassMaxRank;
  const double waited = (player.world.Now() - user.cleaningUpdatedTime).TotalSeconds();
  // Three hours after the last cleaning, 18000 seconds are left, or 3600 for a royal player. A
  // wait that is over gives 0, not a negative number.
  const int left =
      isFree ? 0 : static_cast<int>(std::max(0.0, (IsRoyal(player) ? royalWaitSeconds : waitSeconds) - waited));
  CleaningType type = isFree ? CleaningType::level : left ? CleaningType::ticket : CleaningType::remainingTime;
  // Comes last, because an open run overrides the other states.
  if (player.One<CleaningRun>().isOpen) type = CleaningType::playing;
  return {.cleaningType = static_cast<int>(type),
          .cleanTicketItemMstId = config.cleanItemMstId,
          .cleanTicketNum = CountOf(player, config.cleanItemMstId),
          .remainingSecond = left,
          .enemyExpBonusRate = 100};
}

}  // namespace Standin
