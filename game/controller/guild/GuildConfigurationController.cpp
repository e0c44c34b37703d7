/*
 * Lets the members of a guild change its texts, times, flag, language and roles. InitializeModel
 * fills guildConfigurationModel, which the handlers afterwards rely on. A change of text passes
 * three gates: the local validation, the check for publishing, and the request. Flag, language and
 * roles go straight to the request. Each success first updates the model and then redraws the
 * parts from it. The popups for flag and language come from the base class, which calls back into
 * OnFlagChosen and OnLanguagesChosen.
 */
#include "game/controller/guild/GuildConfigurationController.h"

#include "engine/core/Log.h"
#include "game/asset_bundle/flag/FlagAssetLoader.h"
#include "game/config/bbs/BbsConfig.h"
#include "game/config/guild/GuildDefine.h"
#include "game/controller/guild/GuildControllerApiExtension.h"
#include "game/controller/guild/GuildControllerExtension.h"
#include "game/manager/local_push/LocalPushManager.h"
#include "game/net/guild/GuildApi.h"

namespace Varek::Controller::Guild {

SCENE("GuildConfiguration", GuildConfigurationController);

using Ways = GuildControllerExtension;

// --- Loading

RoutineOf<bool> GuildConfigurationController::InitializeModel() {
  // The model the scene was opened with only answers whether this is the player's own guild. What
  // is shown and changed afterwards comes from the repository.
  if (!initialGuildModel->IsOwnGuild()) {
    LeaveForOwnGuild();
    co_return false;
  }
  const auto guild = GuildModelRepository::GetOwn();
  const auto answer = co_await GuildApi::GuildMemberListById(
      {guild->GuildDataModel().guildDataId}, {}, Guarded(this, &GuildControllerApiExtension::OnErrorToMyPage));
  if (!answer) co_return false;
  // Empty until now. The handlers dereference it without asking, so they must not run before this
  // point.
  guildConfigurationModel.emplace(guild, answer->guildMemberList);
  if (guild->ExistsGuildMember()) co_return true;
  LeaveForOwnGuild();
  co_return false;
}

void GuildConfigurationController::InitializeView() {
  titleText->SetText(GuildDefine::sceneTitleGuildSetting());
  guildConfigurationMenuParts->SetParts({&basicConfiguration->GetObject(), &subScriptionConfiguration->GetObject(),
                                         &roleConfigurationParts->GetObject(), &gvgPushCallConfiguration->GetObject()});
  guildConfigurationMenuParts->SwitchMenuTab(static_cast<int>(MenuType::BasicConfiguration));
  ShowSettings();
  roleConfigurationParts->Initialize(Guild());
  // Loaded on its own, so the page needn't wait for the picture.
  StartTask(ShowFlag());
}

void GuildConfigurationController::ShowSettings() {
  basicConfiguration->Initialize(*Guild());
  subScriptionConfiguration->Initialize(*Guild());
  gvgPushCallConfiguration->Initialize(*Guild());
}

Routine GuildConfigurationController::ShowFlag() {
  const auto flag = co_await FlagAssetLoader::LoadFlagData(Data().guildCountryCode);
  basicConfiguration->SetFlag(*Guild(), flag);
}

// --- Settings

void GuildConfigurationController::OnClickShowConfigurationPopup(const std::string& pagePopUpName) {
  // The popup opens only after the refresh, so the player edits current values. The name is
  // captured by value, because the reference may be gone when the callback runs.
  Refresh(Guild(), [=, this] {
    ShowSettings();
    StartTask(ShowFlag());
    OnShowPopup(pagePopUpName, Guild());
  });
}

void GuildConfigurationController::OnClickChangeBasicConfigurationButton(const GuildBasicSettings& settings,
                                                                         Ref<BasicConfigurationPopupParts> popupView) {
  // An empty string means no objection. All three are worked out before any decision, so a bad
  // name and a bad comment are reported together. An objection to the times goes only to the log,
  // but stops the change just the same.
  const auto aboutName = Ways::ValidateGuildName(settings.guildName);
  const auto aboutComment = Ways::ValidateGuildDescription(settings.guildDescription);
  const auto aboutTime = Ways::ValidateGvgTypeArray(settings.gvgTypeArray);
  popupView->OnOpenGuildNameCheckErrorMessage(aboutName);
  popupView->OnOpenGuildCommentCheckErrorMessage(aboutComment);
  if (!aboutTime.empty()) Log::Debug("{}", aboutTime);
  // The three change handlers share judging: while one text is being judged, a tap on any of their
  // buttons sends nothing.
  if (!aboutName.empty() || !aboutComment.empty() || !aboutTime.empty() || judging.IsRunning()) return;
  judging = StartTask(ChangeBasics(settings, popupView));
}

Routine GuildConfigurationController::ChangeBasics(GuildBasicSettings settings,
                                                   Ref<BasicConfigurationPopupParts> popupView) {
  // One after the other: a refused name ends the change, and the comment isn't judged at all. The
  // settings are held by value, as they are still needed after both waits.
  if (!co_await MayPublishGuildName(settings.guildName)) co_return;
  if (!co_await MayPublishGuildComment(settings.guildDescription)) co_return;
  GuildControllerApiExtension::ExecChangeBasicConfiguration(
      {settings.guildName, settings.guildDescription, settings.gvgTypeArray, settings.guildLanguageUserCode,
       settings.guildCountryCode, settings.isRecording},
      popupView, [this](const GuildDataRecord& guild) {
        // The model comes first, since the part is drawn from what Guild() returns.
        guildConfigurationModel->UpdateGuildModel(guild);
        basicConfiguration->Initialize(*Guild());
        StartTask(AsyncUpdateHeader());
        // The guild's battle times are among the settings just changed, so the player's local
        // notifications are set up again.
        LocalPushManager::Instance().AddGvgBattleStartTimeLocalNotifications();
      });
}

void GuildConfigurationController::OnClickChangeSubscriptionConfigurationButton(
    const GuildSubscriptionSettings& settings, Ref<SubScriptionConfigurationPopupParts> popupView) {
  const auto aboutComment = Ways::ValidateGuildDescription(settings.subscriptionComment);
  const auto aboutActions = Ways::ValidateSubscriptionActionArray(settings.actionArray);
  popupView->OnOpenGuildCommentCheckErrorMessage(aboutComment);
  popupView->OnShowErrorMessageActionTypeArray(aboutActions);
  // Here both objections are shown in the popup, and either one is enough to stop the change.
  if (!aboutComment.empty() || !aboutActions.empty() || judging.IsRunning()) return;
  judging = StartTask(ChangeSubscription(settings, popupView));
}

Routine GuildConfigurationController::ChangeSubscription(GuildSubscriptionSettings settings,
                                                         Ref<SubScriptionConfigurationPopupParts> popupView) {
  // Replaces the base's default name for a comment, so that a refusal names the field the player
  // was writing in.
  constexpr TextKey nameOfComment{19467};
  if (!co_await MayPublishGuildComment(settings.subscriptionComment, nameOfComment())) co_return;
  GuildControllerApiExtension::ExecChangeSubscriptionConfiguration(
      {settings.isAutoJoinAccept, settings.isRecruit, settings.powerType, settings.joinType, settings.actionArray,
       settings.styleType, settings.subscriptionComment},
      popupView, [this](const GuildDataRecord& guild) {
        guildConfigurationModel->UpdateGuildModel(guild);
        subScriptionConfiguration->Initialize(*Guild());
      });
}

void GuildConfigurationController::OnClickSetGvgPushCallComment(const std::string& comment,
                                                                Ref<GvgPushCallConfigurationPopupParts> popupView) {
  const auto aboutComment = Ways::ValidateGvgPushCallComment(comment);
  popupView->OnOpenGvgPushCallCommentCheckErrorMessage(aboutComment);
  // The message is set even when it is empty, and only an empty one lets the comment go on to be
  // judged.
  if (aboutComment.empty() && !judging.IsRunning()) judging = StartTask(ChangePushCall(comment, popupView));
}

Routine GuildConfigurationController::ChangePushCall(std::string comment,
                                                     Ref<GvgPushCallConfigurationPopupParts> popupView) {
  constexpr TextKey nameOfComment{19283};
  if (!co_await MayPublishGuildComment(comment, nameOfComment())) co_return;
  GuildControllerApiExtension::ExecSetGvgPushCall(comment, popupView, [this](const GuildDataRecord& guild) {
    guildConfigurationModel->UpdateGuildModel(guild);
    gvgPushCallConfiguration->Initialize(*Guild());
  });
}

void GuildConfigurationController::OnClickGuildTitleSelectButton() { Ways::TransitionToGuildTitleSelectScene(Guild()); }

// --- Flag and language. The guild's model has them at once: the next change of its name sends them along.

void GuildConfigurationController::OnFlagChosen(int countryCode, const SpritePtr& flag) {
  GuildControllerApiExtension::SetGuildCountryCode(countryCode, [=, this](bool isSet) {
    // Nothing has been touched locally so far, so a failure leaves the model, the repository and
    // the page with the old flag.
    if (!isSet) return;
    Data().guildCountryCode = countryCode;
    // GetOwn reads from the repository, so it has to learn of the change as well as this screen's
    // model.
    GuildModelRepository::Update(Data());
    basicConfiguration->SetFlag(*Guild(), flag);
  });
}

void GuildConfigurationController::PrepareLanguages(BbsLanguageSelectPopupParts::InitData& popup) const {
  popup.groupTitle = popup.title;
  popup.languageUserCode = subScriptionConfiguration->LanguageUserCode();
  popup.isShowResetButton = popup.isToggle = false;
}

void GuildConfigurationController::OnLanguagesChosen(const std::vector<LanguageUserCode>& languages) {
  // One language is kept. If codes 2 and 5 arrive, 5 is sent; if none does, UNKNOWN is sent as the
  // guild's language.
  const auto language = OneOf(languages);
  GuildControllerApiExtension::SetGuildLanguageUserCode(static_cast<int>(language), [=, this](bool isSet) {
    if (!isSet) return;
    Data().guildLanguageUserCode = static_cast<int>(language);
    GuildModelRepository::Update(Data());
    subScriptionConfiguration->SetGuildLanguage(language);
  });
}

// --- Roles

void GuildConfigurationController::OnClickAppointButton(const GuildUserModel& member, int selectedGuildRoleMstId) {
  SetRole(member, selectedGuildRoleMstId, true);
}

void GuildConfigurationController::OnClickDismissalButton(const GuildUserModel& member, int selectedGuildRoleMstId) {
  SetRole(member, selectedGuildRoleMstId, false);
}

// Appointing and dismissing differ only in isSetting. A role that is none of the three compared
// below sends no request.
void GuildConfigurationController::SetRole(const GuildUserModel& member, int role, bool isSetting) {
  const int userId = member.GuildUserDataModel().UserId();
  const std::string& name = member.GuildUserDataModel().Name();
  const std::string roleName = Guild()->GetGuildRoleMstModelByGuildRoleMstId(role).OrBlank().guildRoleName;
  // Remembers the role, so that after the answer the list shows the same role the player was
  // working on.
  const auto refresh = [this, role](const auto& members) { UpdateMemberRoleList(members, role); };
  // The master's role can only be handed to somebody, so a dismissal from it does nothing.
  if (role == guildMasterRole && isSetting)
    GuildControllerApiExtension::ExecGuildMasterMigration(userId, name, refresh);
  if (role == guildSubMasterRole)
    GuildControllerApiExtension::ExecSetGuildSubMaster(userId, name, isSetting, roleName, refresh);
  if (role == guildShipBuilderRole)
    GuildControllerApiExtension::ExecSetGuildShipCreater(userId, name, isSetting, roleName, refresh);
}

// The player may just have given the guild away, and with it the buttons.
void GuildConfigurationController::UpdateMemberRoleList(const std::vector<GuildMemberInfo>& members,
                                                        int selectedGuildRoleMstId) {
  // Has to come before the redrawing, because the parts below read the members and the player's
  // own role from the model.
  guildConfigurationModel->UpdateGuildMemberList(members);
  roleConfigurationParts->Initialize(Guild());
  roleConfigurationParts->SetGuildRoleMemberButton(selectedGuildRoleMstId);
  ShowSettings();
}

}  // namespace Varek::Controller::Guild
