#pragma once
#include "game/model/relation_ship/RelationShipTypes.h"
#include "game/net/profile/ProfileRecords.h"

namespace Varek::Model::Profile {

// Somebody's profile as the server has answered it: the columns, and what follows from them.
struct ProfileModel : Net::Http::Profile::GetVarekProfileDataRes {
  RelationShipStatusEnum Relationship() const { return ParseRelationShip(relationship); }
  RelationShipStatusEnum TargetRelationship() const { return ParseRelationShip(targetRelationship); }
  bool HasAuthority() const { return isGuildMaster || isGuildSubMaster; }
  int GuildNumericCountryCode() const { return numericCountryCode; }
};

struct ProfileModelFactory {
  static Ptr<ProfileModel> Create(const Net::Http::Profile::GetVarekProfileDataRes& answer) {
    return MakePtr<ProfileModel>(ProfileModel{answer});
  }
};

}  // namespace Varek::Model::Profile

namespace Varek {
using Model::Profile::ProfileModel;
using Model::Profile::ProfileModelFactory;
}  // namespace Varek
