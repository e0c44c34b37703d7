/*
 * Supplies the texts of sample guilds: tactics are looked up by the kind of activity, then
 * descriptions pass through Sentence.
 */
#include "standin/guild/SampleGuilds.h"

#include "standin/Sentences.h"

namespace Standin {

struct SampleTacticsRecord {
  int subscriptionActionType{};
  std::string tacticsDescription;
  RECORD(SampleTacticsRecord, subscriptionActionType, tacticsDescription)
};

std::string TacticsOf(World& world, const SampleGuildRecord& sample) {
  const auto* tactics =
      world.Master().Find(&SampleTacticsRecord::subscriptionActionType, sample.subscriptionActionType);
  // A kind without a row gives an empty text.
  return tactics ? tactics->tacticsDescription : "";
}

// Replaces the three texts in place, so fill them in first.
void SpeakToAll(GuildDataRecord& data) {
  for (const auto words : {&GuildDataRecord::guildDescription, &GuildDataRecord::subscriptionComment,
                           &GuildDataRecord::tacticsDescription})
    data.*words = Sentence(data.*words);
}

}  // namespace Standin
