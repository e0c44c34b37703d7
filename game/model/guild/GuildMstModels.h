/*
 * Looks up guild roles and guild titles in the master data by id: each repository passes its id
 * column and the wanted id to the shared GetBy. They differ in their model, since titles use the
 * lenient one and roles the plain one.
 */
#pragma once
#include "game/data/mst/GuildMstRecords.h"
#include "game/model/mst/LenientMstModel.h"

namespace Varek::Model::Guild {

using GuildRoleMstModel = Mst::MstModel<Data::Mst::GuildRoleMstRecord>;

struct GuildRoleMstModelRepository : Mst::MstRepository<GuildRoleMstModel> {
  static GuildRoleMstModel GetByGuildRoleMstId(int guildRoleMstId) {
    return GetBy(&Record::guildRoleMstId, guildRoleMstId);
  }
  // Takes no id: the deletion is asked for the record type as a whole.
  static void DebugDeleteGuildRoleMstRecord() { Rdb::Instance().DeleteAll<Record>(); }
};

// A title that the masters lack reads as the empty one, whose id is 0.
using GuildTitleMstModel = Mst::LenientMstModel<Data::Mst::GuildTitleMstRecord>;

struct GuildTitleMstModelRepository : Mst::MstRepository<GuildTitleMstModel> {
  static GuildTitleMstModel GetByGuildTitleMstId(int guildTitleMstId) {
    return GetBy(&Record::guildTitleMstId, guildTitleMstId);
  }
};

}  // namespace Varek::Model::Guild

namespace Varek {
using Model::Guild::GuildRoleMstModel;
using Model::Guild::GuildRoleMstModelRepository;
using Model::Guild::GuildTitleMstModel;
using Model::Guild::GuildTitleMstModelRepository;
}  // namespace Varek
