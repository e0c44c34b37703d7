/*
 * Connects the guild's settings page to its popups: a click handler receives what a popup has
 * collected and passes it, with the popup itself, to a coroutine for the kind of setting
 * concerned. Flag and language choices arrive instead through hooks that the base page calls. What
 * they show and change is one guild, reached through Guild() and Data(). Both read an optional
 * model that starts empty, so InitializeModel has to fill it before a handler or hook uses them.
 */
#pragma once
#include "game/controller/guild/GuildChoiceController.h"
#include "game/controller/guild/GuildPageController.h"
#include "game/event_handler/guild/GuildSettingsEvents.h"
#include "game/model/guild/GuildMemberListModel.h"
#include "game/view/guild/GuildMenuParts.h"
#include "game/view/guild/configuration/GuildConfigurationParts.h"
#include "game/view/guild/configuration/GuildConfigurationPopups.h"
#include "game/view/guild/member/RoleConfigurationParts.h"

namespace Varek::Controller::Guild {

// The settings of the player's own guild, which its leaders change here: name, comment and battles, whom it looks for,
// the members' roles, and the call to battle. Nothing changes before the server has agreed.
class GuildConfigurationController : public GuildPage<GuildChoiceController>,
                                     public IGuildConfigurationEventHandler,
                                     public IGuildRoleEventHandler {
 public:
  using InitialData = GuildInitialData;
  using GuildBasicSettings = EventHandler::Guild::GuildBasicSettings;
  using GuildSubscriptionSettings = EventHandler::Guild::GuildSubscriptionSettings;
  // Numbered from 0, BasicConfiguration, to 3, GvgPushCall. The menu parts follow this numbering,
  // so whoever moves an entry has to move its part as well.
  enum class MenuType { BasicConfiguration, SubScriptionConfiguration, Role, GvgPushCall };

  void OnClickShowConfigurationPopup(const std::string& pagePopUpName) override;
  void OnClickChangeBasicConfigurationButton(const GuildBasicSettings& settings,
                                             Ref<BasicConfigurationPopupParts> popupView) override;
  void OnClickChangeSubscriptionConfigurationButton(const GuildSubscriptionSettings& settings,
                                                    Ref<SubScriptionConfigurationPopupParts> popupView) override;
  void OnClickShowGvgPushCallCommentPopup(const std::string& pagePopUpName) override {
    OnClickShowConfigurationPopup(pagePopUpName);
  }
  void OnClickSetGvgPushCallComment(const std::string& comment,
                                    Ref<GvgPushCallConfigurationPopupParts> popupView) override;
  void OnClickGuildTitleSelectButton() override;

  void OnClickAppointButton(const GuildUserModel& guildUserModel, int selectedGuildRoleMstId) override;
  void OnClickDismissalButton(const GuildUserModel& guildUserModel, int selectedGuildRoleMstId) override;

 protected:
  RoutineOf<bool> InitializeModel() override;
  void InitializeView() override;

  // Reads the guild's present country code on each call, so the choice starts from the current
  // flag. It needs the fetched model.
  FlagWish PresentFlag() const override { return {Data().guildCountryCode}; }
  void OnFlagChosen(int countryCode, const SpritePtr& flag) override;
  void PrepareLanguages(BbsLanguageSelectPopupParts::InitData& popup) const override;
  void OnLanguagesChosen(const std::vector<LanguageUserCode>& languages) override;

 private:
  // Call it once guildConfigurationModel has a value: going through an empty optional is undefined
  // behaviour.
  const Ptr<GuildModel>& Guild() const { return guildConfigurationModel->GuildModel(); }
  // The reference can be written to although the method is const; a change made through it reaches
  // the guild model itself, not a copy.
  GuildDataModel& Data() const { return Guild()->GuildDataModel(); }
  void ShowSettings();
  Routine ShowFlag();
  // Settings are taken by value, as in the two routines below: the click handlers get references,
  // which may be gone when the coroutine resumes after a wait.
  Routine ChangeBasics(GuildBasicSettings settings, Ref<BasicConfigurationPopupParts> popupView);
  Routine ChangeSubscription(GuildSubscriptionSettings settings, Ref<SubScriptionConfigurationPopupParts> popupView);
  Routine ChangePushCall(std::string comment, Ref<GvgPushCallConfigurationPopupParts> popupView);
  void SetRole(const GuildUserModel& member, int role, bool isSetting);
  void UpdateMemberRoleList(const std::vector<GuildMemberInfo>& members, int selectedGuildRoleMstId);

  WIRED(GuildMenuParts, guildConfigurationMenuParts);  // by MenuType
  WIRED(View::Guild::BasicConfiguration, basicConfiguration);
  WIRED(View::Guild::SubScriptionConfiguration, subScriptionConfiguration);
  WIRED(RoleConfigurationParts, roleConfigurationParts);
  WIRED(View::Guild::GvgPushCallConfiguration, gvgPushCallConfiguration);

  std::optional<GuildConfigurationModel> guildConfigurationModel;  // none until it has been fetched
  TaskHandle judging;
};

}  // namespace Varek::Controller::Guild
