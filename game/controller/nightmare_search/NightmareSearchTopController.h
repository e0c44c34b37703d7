/*
 * Declares the screen that lists the searches and answers their buttons. The public handlers are
 * called by the views and popups; the private routines behind them load, collect and reload. The
 * members are filled once in Open and Load and then read by the handlers, which do not patch them
 * after a change but have the screen opened again.
 */
#pragma once
#include "game/controller/common/BaseController.h"
#include "game/data/nightmare_search/NightmareSearchConfigValue.h"
#include "game/event_handler/nightmare_search/INightmareSearchTopEventHandler.h"
#include "game/event_handler/tutorial/TutorialEvents.h"
#include "game/model/card/CardModel.h"
#include "game/model/user/UserModel.h"
#include "game/net/nightmare_search/NightmareSearchRecords.h"
#include "game/view/common/button/TransitionButtons.h"
#include "game/view/nightmare_search/NightmareSearchTopMainView.h"

namespace Varek::Controller::NightmareSearch {

// The searches of the player's nightmares: those that run, those that have ended, and the slots for more. After each
// change the screen starts anew with what the server says.
class NightmareSearchTopController : public BaseController,
                                     public INightmareSearchTopEventHandler,
                                     public IMiniTutorialConversationPopupEventHandler {
 public:
  struct InitialData {
    bool isStartNightmareSearch{};  // a party has just left
  };
  // Starts at 1 because the successType of the server is cast to it.
  enum class MovieType { Success = 1, SuperSuccess, UltraSuccess };

  // Open starts the transition itself, after the load.
  bool IsAutoTransition() const override { return false; }
  BackType ViewBackType() const override { return BackType::NightmareSearch; }
  void Initialize(const BaseInitialData& data) override;
  // Where it leads depends on whether a slot is free.
  void OnTransitionSceneBackStart() override;
  void OnPressAndroidBackKey() override;
  // Passes on only weapons, protectors and cards of type Art.
  void OnPressCard(int cardMstId, int cardDataId, Ref<Component> view) override;
  void OnClickItem(int) override {}
  void OnPressItem(int) override {}
  void WhenMiniTutorialConversationFinished() override { OnHidePopup(GetCurrentPopupView()); }

  void OnShowResultPopup(int nightmareSearchDataId) override;
  void OnShowSpaceBuyPopupPopup() override;
  void OnShowTeamConfirmPopup(Ref<View::NightmareSearch::NightmareSearchQuestOverviewView> view) override;
  void OnNightmareSearchSpaceBuyPopupButtonClick(
      Ref<View::NightmareSearch::NightmareSearchSpaceBuyPopupView> view) override;
  void OnTransitionAreaSelect() override;
  void OnRestartNightmareSearch() override;
  void OnCompleteNightmareSearch() override;
  void OnStartMoviePlayButtonClick() override {}

 protected:
  void OnStart() override { StartTask(Open()); }

 private:
  using FinishNightmareSearchRes = Net::Http::NightmareSearch::FinishNightmareSearchRes;

  Routine Open();
  // False if any of the three answers is missing; the player has then been told.
  RoutineOf<bool> Load();
  // The caller must have raised the transition mask, which is lowered here on failure and in
  // ShowResult on success.
  Routine Finish(int nightmareSearchDataId);
  void PlayResultMovie();
  void ShowResult();
  // The flag is true only after a party has been sent, and is handed to the new screen.
  void Reload(bool isStartNightmareSearch = false);
  void Tell(const std::string& message, Callback<> okAct);
  static int MovieMstIdOf(MovieType type);  // 0 without a movie

  WIRED(TransitionSceneBackButton, backButton);
  WIRED(Text, titleText);
  WIRED(View::NightmareSearch::NightmareSearchTopMainView, mainView);

  std::vector<Model::NightmareSearch::NightmareSearchMstModel> nightmareSearchMstModelItr;
  std::vector<Model::NightmareSearch::NightmareSearchDataModel> nightmareSearchDataModelItr;
  // Comes with the answer that lists the searches, not from the configuration.
  int searchCountLimit{};
  // Blank until the load succeeds, hence the OrBlank where the number of slots is read.
  Model::NightmareSearch::UserNightmareSearchDataModel userNightmareSearchDataModel;
  CardModels nightmareCardModelItr;  // also those that are away
  // Supplies the price of a slot, both for the popup and for the check against the coins.
  Data::NightmareSearch::NightmareSearchConfigValue configModel;
  // Set by Finish and needed until the result is shown. A restart takes it out, so it can be used
  // for one new search only.
  std::optional<FinishNightmareSearchRes> getFinishNightmareSearchRes;
  // The first comes from InitialData and is read once in Open; the second bars a second collecting
  // request.
  bool isWhenStartNightmareSearchTransition = false, isCollecting = false;
};

}  // namespace Varek::Controller::NightmareSearch
