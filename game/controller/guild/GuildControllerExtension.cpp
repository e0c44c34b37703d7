/*
 * Moves the player between guild screens, checks input against the configured limits and prepares
 * guild models for display. Each transition ends in GoTo, which hands a scene name and its data to
 * the current BaseController. Joining or leaving a guild first removes the listed guild pages from
 * the controller's queue. The checks return an empty string for acceptable input and a message
 * otherwise, so callers test for emptiness. Nothing is kept here between calls.
 */
#include "game/controller/guild/GuildControllerExtension.h"

#include <algorithm>

#include "engine/data/Text.h"
#include "game/config/ConfigModels.h"
#include "game/config/guild/GuildDefine.h"
#include "game/controller/common/BaseController.h"
#include "game/event_handler/guild/GuildInitialData.h"
#include "game/event_handler/guild/GuildTopInitialData.h"
#include "game/manager/local_push/LocalPushManager.h"
#include "game/model/user/UserModel.h"

namespace Varek::ControllerExtension::Guild {

namespace {

// The data is taken by reference to its base, so a transition can pass a derived type without
// slicing it at this call. A temporary built in the argument lives only until GoTo returns.
void GoTo(SceneType scene, const BaseInitialData& data = {}) {
  BaseController::Instance()->OnTransitionSceneStart(std::string(NameOf(scene)), data);
}

// Erases the entries in place, wherever they stand in the queue, and leaves the order of the
// others as it was.
void ForgetGuildPages() {
  using enum SceneType;
  // Only scenes in this list are dropped, so a new guild page stays in the queue until it is added
  // here.
  constexpr SceneType pages[] = {NotAffiliationGuild, GuildSearch,        GuildTop,         GuildTopOld,
                                 GuildMemberList,     GuildConfiguration, JoinInformation,  InvitationRequest,
                                 TacticsDescription,  GuildTitleHistory,  GuildTitleSelect, GuildTutorialMovie};
  std::erase_if(BaseController::queueDatas(), [&](const auto& entry) {
    // A scene name that ValueOf can't turn into a value counts as None, which isn't in the list,
    // so its entry stays.
    return std::ranges::count(pages, ValueOf<SceneType>(entry.scene).value_or(None)) > 0;
  });
}

// The limit itself still passes: with a length of 10, a text of 10 gives an empty string and one
// of 11 gives complaint(10). The measure is Utf16Length rather than text.size(), which would count
// the bytes of the string.
std::string AtMost(int length, const std::string& text, Quarn::TextKey complaint) {
  return Utf16Length(text) <= length ? "" : complaint(length);
}

// The callback is taken by value because it must live in the coroutine across the wait. The screen
// is only a reference, and is used before the wait alone.
Routine FetchUser(BaseController& screen, Callback<Ptr<UserModel>> callback) {
  const auto user = co_await UserModelRepository::GetUserData(screen.ShowErrors());
  // Without a user the callback isn't called at all, so callers can't rely on it to end a waiting
  // state.
  if (user) callback(user);
}

}  // namespace

void GuildControllerExtension::TransitionToMyPageScene() { GoTo(SceneType::Mypage); }
void GuildControllerExtension::TransitionToGuildTopSceneAsOwnGuild() { GoTo(SceneType::GuildTop); }
void GuildControllerExtension::TransitionToNotAffiliationScene() { GoTo(SceneType::NotAffiliationGuild); }
void GuildControllerExtension::TransitionToNewGuild() {
  LocalPushManager::Instance().RemoveGvgBattleStartTimeLocalNotifications();  // of a former guild
  // This has to come before the transition: GuildTop is itself among the forgotten pages, so
  // pruning afterwards would also take out any entry made for the page being opened.
  ForgetGuildPages();
  TransitionToGuildTopSceneAsOwnGuild();
}
void GuildControllerExtension::TransitionFromFormerGuild() {
  // NotAffiliationGuild is in the list too, so here as well the pruning precedes the transition.
  ForgetGuildPages();
  TransitionToNotAffiliationScene();
}
void GuildControllerExtension::TransitionToGuildTutorialMovieListScene() { GoTo(SceneType::GuildTutorialMovie); }
// Opens the same scene as TransitionToGuildTopSceneAsOwnGuild; the difference is the data, which
// names the guild and the search route that led to it.
void GuildControllerExtension::TransitionToGuildTopScene(int guildDataId, GuildSearchRouteType searchRouteType) {
  GoTo(SceneType::GuildTop, Controller::Guild::GuildTopInitialData{guildDataId, searchRouteType});
}
void GuildControllerExtension::TransitionToGuildConfigurationScene(const Ptr<GuildModel>& guild) {
  GoTo(SceneType::GuildConfiguration, GuildInitialData{guild});
}
void GuildControllerExtension::TransitionToTacticsDescriptionScene(const Ptr<GuildModel>& guild) {
  GoTo(SceneType::TacticsDescription, GuildInitialData{guild});
}
void GuildControllerExtension::TransitionToJoinInformationScene(const Ptr<GuildModel>& guild) {
  GoTo(SceneType::JoinInformation, JoinInformationInitialData{{guild}});
}
void GuildControllerExtension::TransitionToGuildTitleHistoryScene(const Ptr<GuildModel>& guild) {
  GoTo(SceneType::GuildTitleHistory, GuildInitialData{guild});
}
void GuildControllerExtension::TransitionToGuildTitleSelectScene(const Ptr<GuildModel>& guild) {
  GoTo(SceneType::GuildTitleSelect, GuildInitialData{guild});
}
void GuildControllerExtension::TransitionToGuildMemberListScene(const Ptr<GuildModel>& guild) {
  GoTo(SceneType::GuildMemberList, GuildInitialData{guild});
}
void GuildControllerExtension::TransitionToVozGuildMemberListScene(const Ptr<GuildModel>& guild) {
  GoTo(SceneType::VozGuildMemberList, GuildInitialData{guild});
}

// Both limits are inclusive: with 2 and 10, lengths 2 and 10 pass, while 1 and 11 get a message
// that names both limits.
std::string GuildControllerExtension::ValidateGuildName(const std::string& guildName) {
  const auto& config = GuildModel::GuildConfigModel();
  const int length = Utf16Length(guildName);
  if (config.minGuildNameLength <= length && length <= config.maxGuildNameLength) return "";
  return GuildDefine::validateErrorGuildName(config.minGuildNameLength, config.maxGuildNameLength);
}

// There is no lower limit, so an empty description passes.
std::string GuildControllerExtension::ValidateGuildDescription(const std::string& subscriptionComment) {
  return AtMost(GuildModel::GuildConfigModel().maxGuildDescriptionLength, subscriptionComment,
                GuildDefine::validateErrorGuildDescription);
}

std::string GuildControllerExtension::ValidateGvgPushCallComment(const std::string& gvgPushCallComment) {
  return AtMost(GuildModel::GuildConfigModel().maxGvgPushCallCommentLength, gvgPushCallComment,
                GuildDefine::validateErrorGvgPushCallComment);
}

// The count must match exactly; one too many is refused like one too few. The values themselves
// aren't looked at.
std::string GuildControllerExtension::ValidateGvgTypeArray(const std::vector<int>& gvgTypeArray) {
  constexpr int required = GuildDefine::requiredSelectGvgTypeCount;
  return std::ssize(gvgTypeArray) == required ? "" : GuildDefine::validateErrorGvgTypeArray(required);
}

// Unlike the check above this is a minimum, so more choices than required pass. A value that
// occurs twice counts twice.
std::string GuildControllerExtension::ValidateSubscriptionActionArray(const std::vector<int>& actionTypeArray) {
  constexpr int required = GuildDefine::requiredSelectActionTypeCount;
  // std::ssize gives a signed count, which keeps the comparison with the int constant from mixing
  // signed and unsigned.
  return std::ssize(actionTypeArray) >= required ? "" : GuildDefine::validateErrorActionTypeArray(required);
}

// With the search switched off the choices don't matter, and even an empty list passes.
std::string GuildControllerExtension::ValidateInvitationActionArray(const std::vector<int>& actionTypeArray,
                                                                    bool isInvitationSearch) {
  return isInvitationSearch ? ValidateSubscriptionActionArray(actionTypeArray) : "";
}

// Returns at once; the callback comes later from a task of the screen that is current now, and
// only if a user was found.
void GuildControllerExtension::GetUserModel(Callback<Ptr<UserModel>> callback) {
  const auto screen = BaseController::Instance();
  screen->StartTask(FetchUser(*screen, std::move(callback)));
}

// Gives one model for each recommended guild, in the same order. If the player asked to join guild
// 7 and for a union with guild 9, the recommendations 7, 8 and 9 get the type of the first
// request, None and the type of the second.
std::vector<Ptr<GuildModel>> GuildControllerExtension::GetRecommendGuildModelList(
    const std::vector<GuildDataModel>& recommended, const Ptr<GuildModel>& applyingJoin,
    const Ptr<GuildModel>& applyingUnion) {
  std::vector<Ptr<GuildModel>> guilds;
  for (const auto& data : recommended) {
    // Set anew for each guild, so that a match doesn't carry over to the next one.
    auto type = ApplyingType::None;
    // Either request may be null. If both are for this guild, the union's type wins because it is
    // looked at last.
    for (const auto& asked : {applyingJoin, applyingUnion})
      if (asked && asked->GuildDataModel().guildDataId == data.guildDataId) type = asked->ApplyingType();
    guilds.push_back(GuildModelFactory::Create(data, type));
  }
  return guilds;
}

}  // namespace Varek::ControllerExtension::Guild
