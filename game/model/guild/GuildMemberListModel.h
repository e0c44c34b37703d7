#pragma once
#include "game/model/guild/GuildModel.h"

namespace Varek::Model::Guild {

// A guild as the list of its members holds it; each answer with members goes into it.
class GuildMemberListModel {
 public:
  GuildMemberListModel(Ptr<Guild::GuildModel> guild, GuildUserModels members) : guild(std::move(guild)) {
    this->guild->SetGuildUserModelList(std::move(members));
  }
  GuildMemberListModel(Ptr<Guild::GuildModel> guild, const std::vector<GuildMemberInfo>& entries)
      : GuildMemberListModel(std::move(guild), GuildUserModelFactory::CreateList(entries)) {}

  const Ptr<Guild::GuildModel>& GuildModel() const { return guild; }
  void UpdateGuildMemberList(const std::vector<GuildMemberInfo>& entries) {
    guild->SetGuildUserModelList(GuildUserModelFactory::CreateList(entries));
  }

 private:
  Ptr<Guild::GuildModel> guild;
};

// The same for the settings, which are those of the player's own guild.
class GuildConfigurationModel : public GuildMemberListModel {
 public:
  using GuildMemberListModel::GuildMemberListModel;

  GuildOwnGuildModel& OwnGuildModel() const { return dynamic_cast<GuildOwnGuildModel&>(*GuildModel()); }
  void UpdateGuildModel(const GuildDataRecord& record) { GuildModel()->SetGuildDataModel({record}); }
};

}  // namespace Varek::Model::Guild

namespace Varek {
using Model::Guild::GuildConfigurationModel;
using Model::Guild::GuildMemberListModel;
}  // namespace Varek
