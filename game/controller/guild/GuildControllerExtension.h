#pragma once
#include "engine/core/Callback.h"
#include "game/model/guild/GuildModel.h"
#include "game/net/guild/GuildRecords.h"

namespace Varek::Model::User {
class UserModel;
}

namespace Varek::ControllerExtension::Guild {

// The ways from the current screen into and between those of guilds, and what these check before they send.
struct GuildControllerExtension {
  static void TransitionToGuildTopSceneAsOwnGuild();
  static void TransitionToNotAffiliationScene();
  // After the player has got into a guild or out of it: the way back doesn't lead through the pages of before.
  static void TransitionToNewGuild();
  static void TransitionFromFormerGuild();
  static void TransitionToMyPageScene();
  static void TransitionToGuildTutorialMovieListScene();
  static void TransitionToGuildTopScene(int guildDataId, GuildSearchRouteType searchRouteType);
  static void TransitionToGuildConfigurationScene(const Ptr<GuildModel>& guild);
  static void TransitionToTacticsDescriptionScene(const Ptr<GuildModel>& guild);
  static void TransitionToJoinInformationScene(const Ptr<GuildModel>& guild);
  static void TransitionToGuildTitleHistoryScene(const Ptr<GuildModel>& guild);
  static void TransitionToGuildTitleSelectScene(const Ptr<GuildModel>& guild);
  static void TransitionToGuildMemberListScene(const Ptr<GuildModel>& guild);
  static void TransitionToVozGuildMemberListScene(const Ptr<GuildModel>& guild);
  static void TransitionToGuildContinuationRewardScene(const Ptr<GuildModel>& guild) {}  // that button leads nowhere

  // What to tell the player; empty when it may be sent.
  static std::string ValidateGuildName(const std::string& guildName);
  static std::string ValidateGuildDescription(const std::string& subscriptionComment);
  static std::string ValidateGvgTypeArray(const std::vector<int>& gvgTypeArray);
  static std::string ValidateSubscriptionActionArray(const std::vector<int>& actionTypeArray);
  static std::string ValidateInvitationActionArray(const std::vector<int>& actionTypeArray, bool isInvitationSearch);
  static std::string ValidateGvgPushCallComment(const std::string& gvgPushCallComment);

  static void GetUserModel(Callback<Ptr<Model::User::UserModel>> callback);
  // Each with what the player has asked of it.
  static std::vector<Ptr<GuildModel>> GetRecommendGuildModelList(const std::vector<GuildDataModel>& recommended,
                                                                 const Ptr<GuildModel>& applyingJoin,
                                                                 const Ptr<GuildModel>& applyingUnion);
};

}  // namespace Varek::ControllerExtension::Guild

namespace Varek {
using ControllerExtension::Guild::GuildControllerExtension;
}  // namespace Varek
