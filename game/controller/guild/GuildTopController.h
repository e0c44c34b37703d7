#pragma once
#include "engine/core/scene/WiredOptional.h"
#include "game/controller/guild/GuildChoiceController.h"
#include "game/controller/guild/GuildPlayerActions.h"
#include "game/event_handler/guild/GuildTopInitialData.h"
#include "game/event_handler/login_bonus/ILoginBonusEventHandler.h"
#include "game/event_handler/tutorial/TutorialEvents.h"
#include "game/model/guild/GuildTopModels.h"
#include "game/view/guild/GuildInformation.h"

namespace Varek::Controller::Guild {

// The page of the player's own guild, or of another one. Without a guild to show it leads on to where one is found.
//
// The championship's page derives from it: it loads and shows a guild in its own way. Its scene data leaves the panel
// of this class out ("guildInformation": false), and it sets guildInformation to its own.
class GuildTopController : public GuildChoiceController,
                           public GuildJoinRequestActions,
                           public GuildUserConfigActions,
                           public IGuildTopEventHandler,
                           public IGuildMemberListEventHandler,
                           public IGuildTutorialMovieListEventHandler,
                           public IGuildGvgReplayEventHandler,
                           public IMiniTutorialAButtonEventHandler,
                           public IMiniTutorialBButtonEventHandler,
                           public IMiniTutorialConversationPopupEventHandler,
                           public ILoginBonusEventHandler,
                           public EventHandler::Common::IInteractiveObjectClickEventHandler,
                           public EventHandler::Common::IInteractiveObjectPressEventHandler {
 public:
  using InitialData = GuildTopInitialData;

  void Initialize(const BaseInitialData& data) override;
  bool IsAutoTransition() const override { return false; }
  BackType ViewBackType() const override { return BackType::Guild; }

  void OnClickGuildConfigurationButton() override;
  void OnClickGuildTacticsDescriptionButton() override;
  void OnClickJoinInformationButton() override;
  void OnClickGuildTitleHistoryButton() override;
  void OnClickGuildContinuationRewardButton() override;
  void OnClickGetGuildMemberList() override;
  void OnClickShowTutorialMovieList() override;
  void OnClickShowGuildUserConfigPopup() override;
  void OnClickGvgReplayButton() override;
  void OnMiniTutorialAButtonClicked() override;
  void OnMiniTutorialBButtonClicked() override;
  void WhenMiniTutorialConversationFinished() override;
  void OnGvgTutorialMovieButtonClicked();
  void OnChangeAnimation(Ref<Animator> animator, const std::vector<Ref<Animator>>& animators) override {}
  void OnHideLoginBonusPopup(Ref<PopupView> popupView, Callback<> action) override;
  void OnClick(int objectType, int objectId) override;
  void OnPress(int objectType, int objectId) override { OnClick(objectType, objectId); }

  // A banner that names a popup means the bonus for days of guild battles.
  void OnShowPopup(const std::string& pagePopupName, const BaseInitialData& data = {}, Callback<> callback = {},
                   const std::string& path = {}) override;
  void OnHeaderGuildButtonClicked() override;
  // A large ship gets small first.
  void OnTransitionSceneBackStart() override;
  void PreTransitionSequence(const std::string& sceneName, Routine transitionSequence) override;

 protected:
  void OnStart() override;
  virtual Routine Start();
  // None when the player has been told of an error, which leads on by itself.
  virtual RoutineOf<std::optional<GuildTopModel>> InitializeModel(int guildDataId,
                                                                  GuildSearchRouteType searchRouteType);
  virtual void InitializeView(const GuildTopModel& model);

  bool HasApplied() const override { return guildTopModel->existsApplyingRequest; }
  GuildSearchRouteType SearchRoute() const override { return guildTopModel->searchRouteType; }
  void OnJoinRequested(int guildDataId) override;
  void OnJoinRequestCanceled(int guildDataId) override;
  Ptr<UserModel> OwnUserModel() const override { return guildTopModel->ownUserModel; }
  void SetOwnUserModel(Ptr<UserModel> user) override { guildTopModel->ownUserModel = std::move(user); }
  void PrepareLanguages(BbsLanguageSelectPopupParts::InitData& popup) const override;
  void OnLanguagesChosen(const std::vector<LanguageUserCode>& languages) override;

  WIRED_OPTIONAL(GuildInformation, guildInformation);
  WIRED(Button, backButton);

  std::optional<GuildTopModel> guildTopModel;  // none until the page is loaded
  int initialGuildDataId{};
  GuildSearchRouteType initialSearchRouteType{};

 private:
  void LeaveWithoutGuild();
  void OfferTutorials();
  bool ShowTutorial(MiniTutorialType type);
  void AskToPlayMovie(const std::string& question);
  void PlayGvgTutorialMovie();
  Ref<GuildShipObjectShowParts> ShownShip() const;  // none before there is one

  BaseInitialData initialData;  // leads back to the own guild's page after a movie
};

}  // namespace Varek::Controller::Guild

namespace Varek {
using Controller::Guild::GuildTopController;
}
