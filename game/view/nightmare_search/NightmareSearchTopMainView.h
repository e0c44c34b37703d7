#pragma once
#include "engine/ui/Image.h"
#include "engine/ui/control/ScrollView.h"
#include "game/event_handler/nightmare_search/INightmareSearchTopEventHandler.h"
#include "game/model/nightmare_search/NightmareSearchDataModel.h"
#include "game/view/common/PictureLoad.h"
#include "game/view/common/button/BaseButton.h"
#include "game/view/nightmare_search/NightmareSearchCountdownTimerView.h"

// The slots for searches, one tile each.
namespace Varek::View::NightmareSearch {

using Model::NightmareSearch::NightmareSearchDataModel;
using Model::NightmareSearch::UserNightmareSearchDataModel;

// What the screen makes of a slot; the server's own status of a search isn't asked.
ENUM(NightmareQuestStatus, None, Locked, Dispatch, InProgress, Clear)

class NightmareSearchQuestUnlockedView : public Component {
 public:
  void InitUI();
  // Only the last two show a search.
  void SetUI(NightmareQuestStatus status, const NightmareSearchDataModel* data);
  void SetNewUI();
  void SetRegisteredUI();
  void SetInProgressUI(const NightmareSearchDataModel& data);
  void SetClearUI(const NightmareSearchDataModel& data);
  void Timeout();  // the party is back
  void ForceClearUI();

  NightmareQuestStatus CurrentStatus() const { return currentStatus; }
  int RemainingTime() const { return countdownTimerView->RemainingTime(); }

 private:
  void ShowArea(const NightmareSearchDataModel& data);

  WIRED(SceneObject, mainInformationPanel);
  WIRED(Image, questImage);
  WIRED(Image, clearBackgroundImage);
  WIRED(Text, newText);
  WIRED(Text, questNameText);
  WIRED(Image, clearStatusImage);
  WIRED(Image, InProgressImage);
  WIRED(Text, remainingTimeText);
  WIRED_AS(NightmareSearchCountdownTimerView, countdownTimerView, "remainingTimeText");
  PictureLoad pictureLoad;
  NightmareQuestStatus currentStatus{};
};

// Takes the taps on a tile, and tells what its state asks for.
class NightmareSearchQuestStatusPopupButtonView : public BaseButton<INightmareSearchTopEventHandler> {
  void Execute(INightmareSearchTopEventHandler& controller) override;
};

class NightmareSearchQuestOverviewView : public Component {
 public:
  using NightmareQuestStatus = NightmareSearch::NightmareQuestStatus;

  void SetUI(NightmareQuestStatus status, std::optional<NightmareSearchDataModel> data);
  void SetLockedUI();
  void SetUnlockedUI(NightmareQuestStatus status, const NightmareSearchDataModel* data);

  NightmareQuestStatus CurrentStatus() const { return unlockedView->CurrentStatus(); }
  int RemainingTime() const { return unlockedView->RemainingTime(); }
  int NightmareSearchDataId() const {
    return nightmareSearchDataModel ? nightmareSearchDataModel->nightmareSearchDataId : 0;
  }

 private:
  WIRED(NightmareSearchQuestStatusPopupButtonView, statusPopupButton);
  WIRED(NightmareSearchQuestUnlockedView, unlockedView);
  WIRED(SceneObject, lockedViewObject);
  std::optional<NightmareSearchDataModel> nightmareSearchDataModel;
};

class NightmareSearchTopMainView : public Component {
 public:
  // The searches come first, then the free slots, and then those that can be bought.
  void SetUI(const std::vector<NightmareSearchDataModel>& nightmareSearchDataModelItr,
             const UserNightmareSearchDataModel& userNightmareSearchDataModel, int searchCountLimit);

 private:
  WIRED(ScrollView, mainPanel);
  WIRED_TEMPLATE(NightmareSearchQuestOverviewView, questOverviewViewPrefab);
  std::vector<Ref<NightmareSearchQuestOverviewView>> overviewList;
};

}  // namespace Varek::View::NightmareSearch
