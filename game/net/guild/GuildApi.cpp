/*
 * Brings the stored guild in line with the server's answers; a refused creation or departure
 * leaves the store as it was.
 */
#include "game/net/guild/GuildApi.h"

#include "game/model/guild/GuildModel.h"
#include "game/net/common/StoreAnswer.h"

namespace Varek::Net::Http::Guild {

void GuildApi::StoreOwnGuild(const GuildDataRes& answer) { GuildModelRepository::Update(answer); }

void GuildApi::ForgetFormerGuild(const CreateGuildRes& answer) {
  if (answer.isSuccess) GuildModelRepository::DeleteAll();
}

void GuildApi::KeepOnlySettings(const GuildLeaveRes& answer) {
  if (!answer.success) return;
  // Must come before StoreAnswer, or the deletion could take the settings just stored with it.
  GuildModelRepository::DeleteAll();
  StoreAnswer(answer);
}

void GuildApi::StoreWinBonuses(const ColosseumWinBonusTopRes& answer) {
  StoreAnswer(answer, tablesOf<Data::Mst::ColosseumWinBonusMstRecord>);
}

}  // namespace Varek::Net::Http::Guild
