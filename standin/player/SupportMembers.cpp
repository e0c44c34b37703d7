#include "standin/player/SupportMembers.h"

#include "standin/quest_battle/Battle.h"

namespace Standin {

std::optional<SamplePlayerRecord> FindSupportMember(World& world, int userId) {
  using Row = QuestBattle::QuestSupportMstRecord;
  if (userId < supportUserIds) return {};
  const Row* row = world.Master().Find(&Row::characterMstId, userId - supportUserIds);
  if (!row) return {};
  return SamplePlayerRecord{.userId = userId,
                            .name = row->name,
                            .level = row->level,
                            .characterMstId = row->characterMstId,
                            // Beside beginners they hold back: others of their rank have twice as much.
                            .totalPower = 2 * (row->attack + row->magicAttack + 2 * row->defence)};
}

}  // namespace Standin
