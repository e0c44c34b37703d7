/*
 * Holds the state for a player's search for a guild, for the top screen of a player without one,
 * and for leaders who look for members. Callers construct each model with lists they already have,
 * then report requests, cancellations and invitations to it, and the model adjusts its marks and
 * lists. The search and the leaders' model share the country and language filter, but each fills
 * it from its own stored conditions: the private alias Stored names a different repository in each
 * class.
 */
#pragma once
#include "game/model/guild/GuildInvitationModels.h"
#include "game/model/guild/GuildModel.h"
#include "game/model/guild/GuildSearchConditions.h"

namespace Varek::Model::User {
// A declaration is enough here, as the class is only held through a Ptr. Code that reads its
// members needs UserModel.h.
class UserModel;
}

// What the screens hold on which players look for guilds, and guilds for players.
namespace Varek::Model::Guild {

using GuildModels = std::vector<Ptr<GuildModel>>;

enum class GuildSearchViewType { Reccomend, Search };

// One visit to the search for a guild.
class GuildSearchModel : public GuildSearchFilter {
 public:
  // There are no search results yet, and viewType starts at Reccomend, so the recommended guilds
  // are shown first. Either application may be null.
  GuildSearchModel(GuildModels recommended, Ptr<GuildModel> applyingJoin, Ptr<GuildModel> applyingUnion, bool isMaster)
      : applyingJoinGuildModel(std::move(applyingJoin)),
        applyingUnionGuildModel(std::move(applyingUnion)),
        isOwnGuildHaveMasterAuthority(isMaster),
        recommendGuildModelList(std::move(recommended)) {}

  // Those that are shown.
  const GuildModels& GuildModelList() const {
    return viewType == GuildSearchViewType::Search ? searchedGuildModelList : recommendGuildModelList;
  }
  // Leaves viewType alone: the results are shown only while it is Search.
  void SetSearchResultGuildModelList(const std::vector<GuildDataRecord>& records);

  bool ExistsApplyingJoinGuild() const { return applyingJoinGuildModel && applyingJoinGuildModel->Exists(); }
  GuildModels GetApplyingGuildModelList() const;
  ApplyingType GetApplyingTypeByGuildDataId(int guildDataId) const;
  void SetApplyingGuildModel(const Ptr<GuildModel>& guild, ApplyingType type);
  void UpdateGuildListWhenJoinRequest(int guildDataId) {
    UpdateGuildListWhenApplyingRequest(guildDataId, ApplyingType::Join);
  }
  void UpdateGuildListWhenApplyingRequest(int requestGuildDataId, ApplyingType type);
  void UpdateGuildModelWhenApplyingRequest(const Ptr<GuildModel>& guild, int requestGuildDataId, ApplyingType type);
  void UpdateGuildListWhenJoinRequestCancel() { UpdateGuildListWhenRequestCancel(ApplyingType::Join); }
  void UpdateGuildListWhenRequestCancel(ApplyingType type);

  // The stored conditions.
  GuildConditionsSearchModel GetConditions() const { return {Stored::Get(), isOwnGuildHaveMasterAuthority}; }
  // Static because the conditions live in the repository and not in this visit, so they outlast
  // the model.
  static void SetConditions(const GuildConditionsSearchDataModel& conditions) { Stored::Update(conditions); }
  // Ask this before SetConditions, since once the new conditions are stored there is no difference
  // left to find.
  static bool CheckConditionDifference(const GuildConditionsSearchDataModel& conditions);
  // Sets the country as opened and as displayed alike, so a choice being edited is overwritten.
  void SetCountryCode() { OpenWithCountry(Stored::Get().guildCountryCode); }
  void SetLanguageUserCode() { OpenWithLanguages(Stored::Get().guildLanguageUserCode); }

  GuildSearchViewType viewType = GuildSearchViewType::Reccomend;
  GuildSearchRouteType searchRouteType = GuildSearchRouteType::Reccomend;
  Ptr<GuildModel> applyingJoinGuildModel, applyingUnionGuildModel;
  // Not used for any decision in this class; GetConditions hands it on to the popup.
  bool isOwnGuildHaveMasterAuthority;

 private:
  using Stored = GuildConditionSearchDataRepository;

  GuildModels recommendGuildModelList, searchedGuildModelList;
};

// The top screen of a player without a guild, which recommends one at a time.
class NotAffiliationGuildModel {
 public:
  // The application may be null, but the player may not: GuildUserConfigModel reads the user id
  // through it.
  NotAffiliationGuildModel(Ptr<User::UserModel> player, GuildModels recommended, Ptr<GuildModel> applying)
      : recommendGuildModelList(std::move(recommended)),
        applyingGuildModel(std::move(applying)),
        ownUserModel(std::move(player)) {}

  // The return type needs its Guild:: because inside the class the bare name means this method.
  Guild::GuildUserConfigModel GuildUserConfigModel() const;
  Ptr<GuildModel> GetDisplayRecommendGuildModel() const;
  void NextRecommendGuil();

  bool ExistsApplyingGuild() const { return applyingGuildModel && applyingGuildModel->Exists(); }
  // Compares ids only, without the Exists check that ExistsApplyingGuild makes.
  bool IsApplyingByGuildDataId(int guildDataId) const;
  void UpdateRecommendGuildListWhenJoinRequest(int guildDataId);
  void UpdateRecommendGuildListWhenJoinRequestCancel();

  GuildModels recommendGuildModelList;
  Ptr<GuildModel> applyingGuildModel;
  Ptr<User::UserModel> ownUserModel;

 private:
  // Not reset when the public list is replaced, hence the bounds check when the guild to display
  // is read.
  size_t showRecommendGuildIndex = 0;
};

// For a guild's leaders: who has asked to join, who is invited, and who could be.
class JoinInformationModel : public GuildSearchFilter {
 public:
  using Members = std::vector<GuildInvitationMemberModel>;

  // Recommended members go into the same list as search results, so inviting someone works alike
  // for both.
  JoinInformationModel(Ptr<GuildModel> guild, std::vector<GuildJoinRequestModel> requests, Members invited,
                       Members recommended)
      : guildModel(std::move(guild)),
        guildJoinRequestModelList(std::move(requests)),
        searchResultMemberDataModelList(std::move(recommended)),
        invitationInMemberDataModelList(std::move(invited)) {}

  void UpdateGuildJoinRequestModelList(const std::vector<GuildJoinRequestData>& entries);
  void UpdateSearchResultMemberDataModelList(const std::vector<GuildInvitationList>& entries);
  void ShowAgain(const Members& found);  // but those who have been invited meanwhile
  // Only moves the member between the two lists; nothing is sent from here.
  void InvitationByUserId(int userId);
  void InvitationCancelByUserId(int userId);
  void RemoveInvitationUserByUserId(int userId) { InvitationCancelByUserId(userId); }
  // A search replaces them.
  const Members& RecommendInvitationUserDataList() const { return searchResultMemberDataModelList; }

  // The stored conditions.
  static Guild::GuildConditionsUserSearchDataModel GuildConditionsUserSearchDataModel() { return Stored::Get(); }
  static std::vector<int> ActionTypeList();
  static void SetConditions(const GuildConditionsUserSearchRecord& conditions) { Stored::Update(conditions); }
  void SetCountryCode() { OpenWithCountry(Stored::Get().countryCode); }
  void SetLanguageUserCode() { OpenWithLanguages(Stored::Get().languageUserCode); }

  Ptr<GuildModel> guildModel;
  std::vector<GuildJoinRequestModel> guildJoinRequestModelList;
  // InvitationByUserId and ShowAgain keep an invited user out of the first list, whereas
  // UpdateSearchResultMemberDataModelList takes its entries unfiltered.
  Members searchResultMemberDataModelList, invitationInMemberDataModelList;

 private:
  using Stored = GuildConditionUserSearchDataRepository;
};

}  // namespace Varek::Model::Guild

namespace Varek {
using Model::Guild::GuildModels;
using Model::Guild::GuildSearchModel;
using Model::Guild::GuildSearchViewType;
using Model::Guild::JoinInformationModel;
using Model::Guild::NotAffiliationGuildModel;
}  // namespace Varek
