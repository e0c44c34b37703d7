/*
 * Holds the state behind a guild's page and its title and tactics screens. The models refer to a
 * GuildModel by pointer, so what one of them writes to the guild is seen through others that hold
 * the same one. Titles travel as a list: GuildTitleModelFactory builds and marks it,
 * GuildTitleSelectModel keeps and searches it, and the factory marks it anew when the guild
 * chooses another.
 */
#pragma once
#include "game/model/guild/GuildModel.h"
#include "game/model/tutorial/MiniTutorialModel.h"
#include "game/model/user/UserModel.h"
#include "game/net/guild/GuildRecords.h"

// What the page of a guild holds, and the screens of its titles and tactics.
namespace Varek::Model::Guild {

struct GuildTopModel {
  Ptr<GuildModel> guildModel;
  Ptr<UserModel> ownUserModel;
  bool existsApplyingRequest{};  // to any guild
  GuildSearchRouteType searchRouteType{};
  int ownGuildJoinMember{};
  // Is read anew for each GuildTopModel that is built without a value for it.
  MiniTutorialModel miniTutorialModel = UserMiniTutorialDataModelRepository::GetMiniTutorialModel();

  // Needs ownUserModel to be set. The configuration is looked up on each call, so a stored update
  // shows without rebuilding this model.
  Guild::GuildUserConfigModel GuildUserConfigModel() const {
    return {GuildUserConfigDataModelRepository::GetByUserId(ownUserModel->userId)};
  }
  // Can be const because it changes the guild behind the pointer, not this object.
  void UpdateGuildModelWhenJoinRequest() const { guildModel->SetApplyingType(ApplyingType::Join); }
  void UpdateGuildModelWhenJoinRequestCancel() {
    guildModel->SetApplyingType(ApplyingType::None);
    existsApplyingRequest = false;
  }
};

struct GuildTacticsDescriptionModel {
  Ptr<GuildModel> guildModel;

  void UpdateTacticsDescription(std::string text) const {
    guildModel->GuildDataModel().SetTacticsDescription(std::move(text));
  }
};

using GuildTitleDataModel = GuildTitleDataRecord;

struct GuildTitleDataModelRepository {
  static std::vector<GuildTitleDataModel> GetAll();
};

// A title that a guild holds.
struct GuildTitleModel {
  static constexpr int ResetGuildTitleMstId = 0;  // is sent to show none

  GuildTitleDataModel guildTitleDataModel;
  GuildTitleMstModel guildTitleMstModel;
  bool isSet{};  // the guild shows it
};
using GuildTitleModels = std::vector<GuildTitleModel>;

struct GuildTitleModelFactory {
  static GuildTitleModels CreateList(int currentGuildTitleMstId, const std::vector<GuildTitleDataRecord>& records);
  // The same titles, after the guild has chosen another.
  static GuildTitleModels CreateList(int currentGuildTitleMstId, GuildTitleModels titles);
};

struct GuildTitleSelectModel {
  Ptr<GuildModel> guildModel;
  GuildTitleModels guildTitleModelList;

  bool ExistsGuildTitleModelList() const { return !guildTitleModelList.empty(); }
  // The pointer leads into guildTitleModelList and must not be kept once that list is replaced or
  // changes in size.
  const GuildTitleModel* GetGuildTitleModelByGuildTitleMstId(int guildTitleMstId) const;
};
using GuildTitleHistoryModel = GuildTitleSelectModel;

}  // namespace Varek::Model::Guild

namespace Varek {
using Model::Guild::GuildTacticsDescriptionModel;
using Model::Guild::GuildTitleHistoryModel;
using Model::Guild::GuildTitleModel;
using Model::Guild::GuildTitleModelFactory;
using Model::Guild::GuildTitleModels;
using Model::Guild::GuildTitleSelectModel;
using Model::Guild::GuildTopModel;
}  // namespace Varek
