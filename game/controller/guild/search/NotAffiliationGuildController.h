/*
 * Joins the base for choosing guilds with the actions for join requests and personal settings, and
 * takes the events of the guild and tutorial views. The protected overrides supply what those
 * bases need: the search route, the user, the popup name, and what to do after a choice. Several
 * of them read the optional model directly, so they depend on the loading in Start having
 * succeeded.
 */
#pragma once
#include "game/controller/guild/GuildChoiceController.h"
#include "game/controller/guild/GuildPlayerActions.h"
#include "game/event_handler/tutorial/TutorialEvents.h"
#include "game/model/guild/GuildSearchModels.h"
#include "game/model/user/UserModel.h"
#include "game/view/common/button/TransitionButtons.h"
#include "game/view/guild/NotAffiliationGuildParts.h"
#include "game/view/guild/configuration/GuildCreatingPopupParts.h"

namespace Varek::Controller::Guild {

// Where players without a guild find one, or found it.
class NotAffiliationGuildController : public GuildChoiceController,
                                      public GuildJoinRequestActions,
                                      public GuildUserConfigActions,
                                      public INotAffiliationGuildEventHandler,
                                      public IGuildInformationhEventHandler,
                                      public IMiniTutorialConversationPopupEventHandler {
 public:
  // The page starts its own move-in at the end of Start, when its content is in place.
  bool IsAutoTransition() const override { return false; }
  BackType ViewBackType() const override { return BackType::Guild; }

  void OnClickShowGuildCreatingPopupButton() override;
  void OnClickGuildCreateButton(const std::string& guildName, const std::string& subscriptionComment,
                                int guildLanguageUserCode, int guildCountryCode,
                                Ref<GuildCreatingPopupParts> popupView) override;
  void OnClickShowNextRecommendGuildButton() override;
  void OnClickGuildInformationButton(int guildDataId) override;
  void WhenMiniTutorialConversationFinished() override;

 protected:
  void OnStart() override;

  // Dereferences the optional, so it must not be asked before InitializeModel has filled it.
  bool HasApplied() const override { return notAffiliationGuildModel->ExistsApplyingGuild(); }
  GuildSearchRouteType SearchRoute() const override { return GuildSearchRouteType::Reccomend; }
  void OnJoinRequested(int guildDataId) override;
  void OnJoinRequestCanceled(int guildDataId) override;

  const char* UserConfigPopupName() const override;
  Ptr<UserModel> OwnUserModel() const override { return notAffiliationGuildModel->ownUserModel; }
  // The user is kept in the page's model alone; a replacement is therefore what OwnUserModel
  // returns from then on.
  void SetOwnUserModel(Ptr<UserModel> user) override { notAffiliationGuildModel->ownUserModel = std::move(user); }

  // Gives the flag chosen last, or code 0 after the popup has been opened anew.
  FlagWish PresentFlag() const override { return {guildCountryCode}; }
  void OnFlagChosen(int countryCode, const SpritePtr& flag) override;
  void PrepareLanguages(BbsLanguageSelectPopupParts::InitData& popup) const override;
  void OnLanguagesChosen(const std::vector<LanguageUserCode>& languages) override;

 private:
  Routine Start();
  // False: the player has been told of an error, which leads home.
  RoutineOf<bool> InitializeModel();
  void ShowGuild();  // the one that the player has asked, or else the one that is recommended now
  Routine ShowInformation();
  Routine ShowCreatingPopup();
  // Takes the request by value, since the routine goes on after the click handler and its strings
  // are gone.
  Routine CreateGuild(CreateGuildReqOld guild, Ref<GuildCreatingPopupParts> popupView);

  WIRED(Text, titleText);
  WIRED(Button, backButton);
  WIRED(NotAffiliationGuildParts, notAffiliationGuildParts);
  WIRED(ShowGuildCreatingPopupButton, createGuildButton);
  WIRED(TransitionSceneButton, gvgSearchButton);
  WIRED(View::Guild::ShowGuildUserConfigPopupButton, personalSettingsButton);

  std::optional<Model::Guild::NotAffiliationGuildModel> notAffiliationGuildModel;  // none until the page is loaded
  int guildCountryCode{};                                                          // of the guild that is being founded
  // Remembered for the language popup; the creation request takes its language from the arguments
  // of the click instead.
  LanguageUserCode guildLanguageUserCode{};
  // Covers both the opening of the popup and the creation, so neither starts while the other is
  // running.
  TaskHandle founding;
};

}  // namespace Varek::Controller::Guild
