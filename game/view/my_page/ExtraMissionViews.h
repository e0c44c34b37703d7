#pragma once
#include "engine/motion/Animator.h"
#include "engine/ui/control/ScrollView.h"
#include "game/event_handler/my_page/IExtraMissionEventHandler.h"
#include "game/view/common/object/ObjectPartView.h"
#include "game/view/my_page/MyPageButtons.h"

namespace Varek::View::MyPage {

using Model::Mst::ExtraMissionMstModel;

// With the number of missions that are left; hidden when none is.
class ExtraMissionOpenButton : public ClickButton<&IExtraMissionEventHandler::OnExtraMissionOpenButtonClicked> {
 public:
  void Initialize(int restMissionCount, bool isActive);

 private:
  WIRED(CountBadge, tag);
};

class ExtraMissionCloseButton : public ClickButton<&IExtraMissionEventHandler::OnExtraMissionCloseButtonClicked> {};

class ExtraMissionTransitionButton : public BaseButton<IExtraMissionEventHandler> {
 public:
  // Hidden without a mission, and for one that leads nowhere.
  void SetTransition(ExtraMissionMstModel mission);

 private:
  void Execute(IExtraMissionEventHandler& controller) override {
    controller.OnExtraMissionTransitionButtonClicked(extraMissionMst);
  }

  ExtraMissionMstModel extraMissionMst;
};

class ExtraMissionRewardParts : public Component {
 public:
  void Initialize(int objectType, int objectId, int num, const std::string& name);

 private:
  WIRED(ObjectPartView, commonObjectParts);
  WIRED(Text, rewardNameText);
  WIRED(Text, rewardCountText);
};

// The panel of one mission, over the home screen. It opens, stamps and closes also while a detail screen hides it.
class ExtraMissionContentParts : public Component {
 public:
  ~ExtraMissionContentParts() override;

  void Initialize(const ExtraMissionMstModel& mission, int totalMissionCount, bool isComplete);
  void Show();
  void Hide(Callback<> callback);  // once; it takes a second
  bool IsPopupOpened() const { return GetObject().IsActiveSelf(); }
  bool IsComplete() const { return isComplete; }

  // The missions that were achieved since the last visit are shown one by one, and after the chain's last its end.
  void SetCompleteData(std::vector<ExtraMissionMstModel> completed, int totalMissionCount);
  bool HasCompleteData() const { return !completedExtraMissionMstModelList.empty(); }
  bool IsAllCompleteData() const { return !HasCompleteData() && isLastCompleted; }
  void ShowCompletePopupSequence();
  void ShowMissionAllCompletedPopup();

 private:
  struct MissionFace : Component {
    WIRED(Text, extraMissionTitleText);
    WIRED(Text, extraMissionProgressText);
    WIRED(Text, extraMissionDescriptionText);
    WIRED(Text, rewardsCaptionText);
    WIRED(ScrollView, rewardList);
    WIRED_TEMPLATE(ExtraMissionRewardParts, extraMissionRewardPartsPrefab);
    WIRED(SceneObject, extraMissionCompleteStampParts);
  };
  struct Buttons : Component {
    WIRED(ExtraMissionCloseButton, closeButton);
    WIRED(ExtraMissionTransitionButton, transitionButton);
  };

  void CreateExtraMissionReward(int objectType, int objectId, int num, int depth = 0);
  Routine Stamp();
  Routine FadeOut();

  WIRED_SELF(Animator, animator);
  WIRED(Image, cover);
  WIRED(MissionFace, missionFace);
  WIRED(SceneObject, allCompletedFace);
  WIRED(Buttons, buttons);

  std::vector<ExtraMissionMstModel> completedExtraMissionMstModelList;
  std::vector<Ref<ExtraMissionRewardParts>> rewards;
  TaskHandle stamping, hiding;
  int totalMissionCount = 0;
  bool isLastCompleted = false, isComplete = false;
};

}  // namespace Varek::View::MyPage
