/*
 * Fetches a guild's standing in the month's win bonuses. GetAll() comes after the awaited call, so
 * it reads the refreshed table.
 */
#include "game/model/guild/ColosseumWinBonusMstModel.h"

#include "common/util/DateUtil.h"
#include "framework/http/util/ServerTime.h"
#include "game/global/language/LocalizeUtils.h"
#include "game/net/guild/GuildApi.h"

namespace Varek::Model::Guild {

auto ColosseumWinBonusMstModelRepository::GetColosseumWinBonusMstList(int guildDataId, ApiErrors onError)
    -> RoutineOf<std::optional<Standing>> {
  const auto answer = co_await GuildApi::GetColosseumWinBonusMstList({guildDataId}, {}, std::move(onError));
  if (!answer) co_return std::nullopt;
  // The limit is moved from Japan's time before formatting, since the day can differ on this
  // device.
  co_return Standing{
      GetAll(), answer->prevMonthWinNum, answer->winNum,
      LocalizeUtils::WriteDay(ServerTime::GetConvertTimeFromJst(answer->bonusLimitDate), DateUtil::DateFormat)};
}

}  // namespace Varek::Model::Guild
