#pragma once
#include "common/data/StoredValueBase.h"
#include "game/Varek.h"

namespace Varek::Data::VozPlayerContribution {

// What a member has done in a battle of the championship, in one category.
struct VozGvgPlayerContribution : StoredValueBase {
  int userId{};        // 0: nobody
  int originUserId{};  // on the server of the member's region
  int originApply{};   // an OriginApply
  std::string name;
  int characterMstId{}, value{};
  int rank{};  // within the guild, from 1

  RECORD(VozGvgPlayerContribution, userId, originUserId, originApply, name, characterMstId, value, rank)
};

// Of a guild's members. Each category is a document of that name.
struct VozGvgPlayerContributionRes {
  std::vector<VozGvgPlayerContribution> guildPoint, hpRecover, buffAttack, buffDefence, debuffAttack, debuffDefence,
      combo;

  RECORD(VozGvgPlayerContributionRes, guildPoint, hpRecover, buffAttack, buffDefence, debuffAttack, debuffDefence,
         combo)
};

}  // namespace Varek::Data::VozPlayerContribution

namespace Varek {
using Data::VozPlayerContribution::VozGvgPlayerContribution;
using Data::VozPlayerContribution::VozGvgPlayerContributionRes;
}  // namespace Varek
