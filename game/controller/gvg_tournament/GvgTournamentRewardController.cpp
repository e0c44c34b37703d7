/*
 * Two screens that list what guilds can win: their titles, and the other rewards by division and
 * type. The shared base takes the background from the initial data, connects the back button,
 * shows the transition mask and then runs the derived Start. Each Start fetches its list, fills
 * its view and begins the transition in. If the fetch fails, it stops before that and leaves the
 * rest to LeaveAfterError.
 */
#include "engine/core/scene/SceneManager.h"
#include "framework/common/KorvoCoroutine.h"
#include "game/controller/gvg_tournament/GvgTournamentScreen.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/net/gvg_tournament/GvgTournamentApi.h"
#include "game/view/gvg_event/GvgEventTitleList.h"
#include "game/view/gvg_tournament/GvgTournamentRewardView.h"

namespace Varek::Controller::GvgTournament {

// Both lists stand in front of the background of the page that has opened them.
template <class Data>
class GvgTournamentListScreen : public GvgTournamentScreen {
 public:
  using InitialData = Data;

  // Data must have a backGroundType member, which the page that opens the list fills in.
  void Initialize(const BaseInitialData& data) override {
    if (const auto* initial = data.As<InitialData>()) SetViewBackType(initial->backGroundType);
  }
  // GvgTournamentScreen returns a fixed background. This override goes past it to GvgEventScreen,
  // so that the one set in Initialize counts.
  BackType ViewBackType() const override { return GvgEventScreen::ViewBackType(); }

 protected:
  // Runs after the back button is connected and the mask is up. An override has to call
  // StartTransitionInAnimation itself once its view is filled.
  virtual Routine Start() = 0;

 private:
  void OnStart() override {
    backButton->onClick.Add([this] { OnTransitionSceneBackStart(); });
    IEventMask::Instance()->Show(MaskType::Transition);
    StartTask(Start());
  }

  WIRED(Button, backButton);
  WIRED(Text, titleText);
};

// --- The titles that guilds win in the tournament

class GvgTournamentTitleController : public GvgTournamentListScreen<GvgTournamentTitleInitialData> {
  Routine Start() override {
    const auto answer = co_await GvgTournamentApi::GetGuildTitleRewardList({}, LeaveAfterError());
    if (!answer) co_return;
    titleView->SetScrollView(View::GvgEvent::RewardsOf(answer->guildTitleRewardList));
    StartTransitionInAnimation();
  }

  WIRED(View::GvgEvent::GvgEventTitleScrollView, titleView);
};
SCENE("GvgTournamentTitle", GvgTournamentTitleController);

// --- All else that they win

class GvgTournamentRewardController : public GvgTournamentListScreen<GvgTournamentRewardInitialData> {
 public:
  void OnTabButtonClicked(int divisionType) {
    rewardView->SetDivisionType(static_cast<GvgTournamentDivisionType>(divisionType));
    rewardView->SetUi();
  }
  void OnRewardTypeButtonClicked(int rewardType) {
    rewardView->SetRewardType(static_cast<GvgTournamentRewardType>(rewardType));
  }

 private:
  Routine Start() override {
    rewardView->divisionMenu->onTap.Add({this, &GvgTournamentRewardController::OnTabButtonClicked});
    rewardView->rewardTypeMenu->onTap.Add({this, &GvgTournamentRewardController::OnRewardTypeButtonClicked});
    const auto answer = co_await GvgTournamentApi::GetRankRewardList({}, LeaveAfterError());
    if (!answer) co_return;
    // The data goes in first, so that SetUi has it when it builds the page.
    rewardView->SetData(answer->rankRewardList);
    rewardView->SetUi();
    // The routine is handed over and not awaited here, so the transition in doesn't wait for this
    // list to be finished.
    KorvoCoroutine::Process(GetObject(), rewardView->SetParticipationScrollView());  // also below a card's details
    StartTransitionInAnimation();
  }

  WIRED(View::GvgTournament::GvgTournamentRewardView, rewardView);
};
SCENE("GvgTournamentReward", GvgTournamentRewardController);

}  // namespace Varek::Controller::GvgTournament
