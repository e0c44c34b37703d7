#pragma once
#include "game/model/guild/GuildRankingModels.h"
#include "game/model/guild/GuildSearchModels.h"
#include "game/model/guild/GuildTopModels.h"
#include "game/net/guild/GuildSearchApi.h"
#include "game/net/guild/GuildSettingsApi.h"

namespace Varek::View::Common {
class PopupView;
}

namespace Varek::ControllerExtension::Guild {

// What a player does to a guild, from the question to the result, on the current screen. Callbacks run on success only,
// and only while that screen is there.
//
//   GuildControllerApiExtension::ExecLeaveGuild(GuildControllerExtension::TransitionToNotAffiliationScene);
struct GuildControllerApiExtension {
  template <class T>
  using On = Callback<const T&>;
  template <class T>
  using OnList = On<std::vector<T>>;
  using OnGuild = On<Ptr<GuildModel>>;
  using OnMembers = OnList<GuildMemberInfo>;
  using Popup = Ref<View::Common::PopupView>;

  // Both tell the player. Then the first leads from a guild's screen to the guild's top, or to that for players without
  // one; on other screens the player stays.
  static void OnError(const std::vector<BriscResError>& errors);
  static void OnErrorToMyPage(const std::vector<BriscResError>& errors);

  // --- What a screen can't do without; an error leads home

  static void GetOwnGuildModel(OnGuild callback);
  static void GetGuildModelByGuildDataId(int guildDataId, ApplyingType applyingType, OnGuild callback);
  static void GetVozGuildModelByGuildDataId(int guildDataId, ApplyingType applyingType, OnGuild callback);
  static void GetGuildMemberList(int guildDataId, OnMembers callback);
  static void GetVozGuildMemberList(int guildDataId, OnMembers callback);
  static void GetGvgHistoryGuildMemberList(int battleNum, int gvgDataId, On<GvgHistoryGuildMemberListRes> callback,
                                           ApiErrors onError = OnErrorToMyPage);
  static void GetRecommendGuildDataList(OnList<GuildDataModel> callback);
  // For each group of recommended hours, the bits of the slots that start within them: "2,4".
  static std::vector<std::string> GetGvgTimeTypeList();

  // --- Lists and searches

  // Without a request, a guild that doesn't exist.
  static void GetApplyingJoinGuildModel(OnGuild callback, ApiErrors onError);
  static void GetGuildJoinRequestModelList(OnList<GuildJoinRequestModel> callback, ApiErrors onError);
  static void GuildJoinRequestModelList(OnList<GuildJoinRequestData> callback);
  static void GetGuildInvitationList(OnList<GuildInvitationMemberModel> callback, ApiErrors onError);
  static void ExecGuildInvitationSearchByRecommend(OnList<GuildInvitationMemberModel> callback);
  static void ExecGuildInvitationSearchByPlayerId(int playerId, On<GuildInvitationSearchRes> callback);
  static void ExecGuildInvitationSearchByConditions(const GuildInvitationSearchReq& conditions, Popup popupView,
                                                    On<GuildInvitationSearchRes> callback);
  static void ExecInvitationGuildList(OnList<GuildDataRecord> callback);
  static void ExecGuildNameSearch(const std::string& guildName, On<GuildSearchRes> callback);
  static void ExecGuildConditionsSearch(const GuildConditionsSearchModel& search, On<GuildSearchRes> callback);
  // Gives the number of pages, and the page that the model stands on.
  static void ExecGetGuildRanking(const GuildRankingModel& ranking,
                                  Callback<int, const std::vector<GuildRankingGuildModel>&> callback);
  // Leagues have a ranking screen of their own; this asks nothing and never calls back.
  static void ExecGetGvgEventGuildRanking(const GuildGvgEventRankingModel& ranking,
                                          Callback<int, const std::vector<GuildGvgEventRankingGuildModel>&> callback) {}
  static void GetGuildTitleList(const GuildModel& guild, On<GuildTitleModels> callback);

  // --- Who belongs to a guild

  static void ExecCreateGuild(const CreateGuildReqOld& guild, Popup popupView, Callback<> callback);
  static void ExecJoinRequest(int guildDataId, const std::string& guildName, bool existsAppliyngGuild,
                              GuildSearchRouteType searchRouteType, Callback<> callback);
  static void ExecJoinRequestCancel(int guildDataId, const std::string& guildName, Callback<> callback);
  // These two give the requests that are left.
  static void ExecJoinRequestApproval(int userId, const std::string& userName, OnList<GuildJoinRequestData> callback);
  static void ExecJoinRequestDeny(int userId, const std::string& userName, OnList<GuildJoinRequestData> callback);
  static void ExecInvitationRequest(int userId, const std::string& userName, Callback<> callback);
  static void ExecInvitationCancel(int userId, const std::string& userName, Callback<> callback);
  static void ExecInvitationApproval(int guildDataId, const std::string& guildName, Callback<> callback);
  static void ExecInvitationDeny(int guildDataId, const std::string& guildName, Callback<> callback);
  static void ExecLeaveGuild(Callback<> callback);
  static void ExecRemoveGuild(Callback<> callback);
  static void ExecRemoveMember(int userId, const std::string& userName, int guildDataId, OnMembers callback);
  static void ExecRemoveMemberReservation(int userId, const std::string& userName, int guildDataId, int updateStatus,
                                          OnMembers callback);
  static void ExecGuildMasterMigration(int userId, const std::string& userName, OnMembers callback);
  static void ExecSetGuildSubMaster(int userId, const std::string& userName, bool isSetting,
                                    const std::string& guildRoleName, OnMembers callback);
  static void ExecSetGuildShipCreater(int userId, const std::string& userName, bool isSetting,
                                      const std::string& guildRoleName, OnMembers callback);

  // --- Settings; the screen's own popup has been the question

  static void ExecGuildUserConfig(const SetGuildUserConfigReq& settings, Popup popupView,
                                  Callback<Ptr<UserModel>> callback);
  static void ExecChangeBasicConfiguration(const SetBasicGuildDataReq& settings, Popup popupView,
                                           On<GuildDataRecord> callback);
  static void ExecChangeSubscriptionConfiguration(const SetRecruitSettingsReq& settings, Popup popupView,
                                                  On<GuildDataRecord> callback);
  static void ExecSetGvgPushCall(const std::string& comment, Popup popupView, On<GuildDataRecord> callback);
  static void ExecSetGuildTactics(const std::string& tacticsDescription, Ref<SceneObject> view, Callback<> callback);
  static void ExecSetGuildTitle(int guildTitleMstId, On<std::string> callback);  // gives the server's message
  // These two also call back when the server says no.
  static void SetGuildLanguageUserCode(int guildLanguageUserCode, Callback<bool> callback);
  static void SetGuildCountryCode(int guildCountryCode, Callback<bool> callback);
};

}  // namespace Varek::ControllerExtension::Guild

namespace Varek {
using ControllerExtension::Guild::GuildControllerApiExtension;
}  // namespace Varek
