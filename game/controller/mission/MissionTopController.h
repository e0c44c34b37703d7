/*
 * Declares the controller that stands between the mission lists, the tab bar, the advertising
 * movie and the server. Its event handlers return at once and start routines for what has to wait
 * for an answer. Those routines write to chains, and the lists are built again from there. Hence
 * the private methods depend on an order: first LoadProgress, then Fill or Refresh, then
 * ShowBadges.
 */
#pragma once
#include "game/controller/common/BaseController.h"
#include "game/controller/mission/MissionAdMovie.h"
#include "game/controller/mission/MissionChains.h"
#include "game/event_handler/clean/ICleaningEventHandler.h"
#include "game/event_handler/common/GeneralPopupData.h"
#include "game/event_handler/mission/IMissionTransitionButtonEventHandler.h"
#include "game/event_handler/tutorial/TutorialEvents.h"
#include "game/view/common/button/TransitionButtons.h"
#include "game/view/mission/MissionScrollViewManager.h"
#include "game/view/mission/MissionTabs.h"

namespace Varek::Controller::Mission {

// The screen "MissionTop": what the player can do for a reward, and the rewards that wait.
class MissionTopController : public BaseController,
                             public IMissionTopEventHandler,
                             public IMiniTutorialConversationPopupEventHandler,
                             public ICleaningEventHandler,
                             public IMissionTransitionButtonEventHandler {
 public:
  using InitialData = MissionTopInitialData;
  // Applies to each press of the button that collects a whole tab; a single reward doesn't pass
  // this limit.
  static constexpr size_t mostReceivedAtOnce = 20;

  // Open starts the animation itself, once the lists are filled.
  bool IsAutoTransition() const override { return false; }
  void Initialize(const BaseInitialData& data) override;

  void OnMissionTabClick(MissionTabType tab) override;
  void OnMissionDetailPopupButtonClick(const MissionMstModel& mission, const SpritePtr& rewardIcon) override;
  void OnGuildMissionDetailPopupButtonClick(const Model::Mission::GuildMissionMstModel& mission,
                                            const SpritePtr& rewardIcon) override;
  // A list of one, so that single rewards take the same way as many.
  void OnMissionGetOneRewardClick(int missionMstId) override { StartTask(Receive({missionMstId})); }
  void OnReceiveMultMissionRewardButtonClicked() override;

  void OnMissionTransitionButtonClicked(const Data::Mst::MissionMstRecord& missionMst) override;
  void OnCleaningOkButtonClicked() override { OnTransitionSceneStart(SceneType::CleanController); }
  void WhenMiniTutorialConversationFinished() override;
  void OnPressCard(int cardMstId, int cardDataId, Ref<Component> view) override {
    OnPressCardInternal(cardMstId, cardDataId, std::move(view), true, true, true);
  }

 private:
  using MissionTypes = std::vector<int>;

  void OnStart() override { StartTask(Open()); }
  Routine Open();
  Routine CheckAchievements();
  // False when the characters can't be had. Also waits for the guild's answer.
  RoutineOf<bool> LoadOwner();
  void Init();
  void OpenTab(MissionTabType tab);
  void RememberTab(MissionTabType tab);
  MissionTabType FirstTab() const;

  // False when the progress can't be had. A failed list of stages hides only the missions that depend on it.
  RoutineOf<bool> LoadProgress(ApiErrors onError);
  void Fill(int missionType);
  // Takes real types only, not the 0 that Init hands to Fill.
  void Refresh(const MissionTypes& missionTypes);
  void ShowBadges();
  Routine AwaitNewDays();
  Routine RefreshForNewDay();

  Routine Receive(std::vector<int> missionMstIds);
  Routine RefreshAfterReceiving(std::vector<int> missionMstIds);
  RoutineOf<bool> LoadProgressBehindMask();
  void ShowReceived(const std::vector<int>& missionMstIds);
  Routine LetNavigatorsTalk(std::vector<int> missionMstIds);
  Routine UpdatePurse();

  // What can only be done outside the game. The call from the question's OK, and then the address.
  template <class Call>
  void AskToGoOutside(GeneralPopupData question, Call call, std::string url, Callback<> after = {});
  // For the loads without which the screen can't open: when the error has been read, the player
  // goes to Mypage.
  ApiErrors ShowErrorsAndLeave();

  WIRED(Text, titleText);
  WIRED(TransitionSceneBackButton, backButton);
  WIRED(MissionTabManagerView, missionTabManagerView);
  WIRED(MissionScrollViewManager, missionScrollViewManager);
  WIRED_SELF(MissionAdMovie, adMovie);

  // What the screen was entered with. RememberTab changes the scene's stored data, not this.
  InitialData initial;
  // Empty until Open builds it from the masters; the later loads renew only the progress and the
  // stages in it.
  MissionChains chains;
  // Kept after opening because Refresh needs the titles to organize each type again.
  std::vector<Model::Mission::MissionTitleMstModel> missionTitleMstModel;
  // Written by LoadProgress alone, and only when it succeeds.
  DateTime lastRefreshDate;  // Japan's, where the missions begin anew
};

}  // namespace Varek::Controller::Mission

namespace Varek {
using Controller::Mission::MissionTopController;
}
