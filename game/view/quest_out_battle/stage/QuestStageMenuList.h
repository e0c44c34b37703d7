#pragma once
#include "engine/ui/control/ListView.h"
#include "game/event_handler/quest_out_battle/QuestMenuEvents.h"
#include "game/view/quest_out_battle/QuestMissionListView.h"
#include "game/view/quest_out_battle/stage/QuestStageInfoView.h"
#include "game/view/quest_out_battle/stage/QuestStampRewardInfoView.h"

namespace Varek::View::QuestOutBattle {

enum class QuestStageListViewType { StageInfo, MissionInfo, StampRewardInfo };

class QuestSelectStageButton : public BaseButton<IQuestSelectStageButtonEventHandller> {
 public:
  void SetQuestStageMstId(const QuestVarekStageModel& stage);

 private:
  void Execute(IQuestSelectStageButtonEventHandller& controller) override {
    controller.OnClickSelectStageButton(questStageMstId, stageStatus);
  }

  int questStageMstId{};
  QuestStageStatueType stageStatus{};
};

// One row of the stage list. All of it is the stage's button.
class QuestStageMenuParts : public Component {
 public:
  void Initialize(const QuestVarekStageModel& stage, QuestStageListViewType type);
  void SetQuestStageMenuView(QuestStageListViewType type);
  void SetDefaultDisplay() { SetQuestStageMenuView(QuestStageListViewType::StageInfo); }
  float CheckObjectHeight() const { return GetObject().GetTransform().Size().y; }

 private:
  WIRED(QuestSelectStageButton, questSelectStageButton);
  WIRED(QuestStageInfoView, questStageInfoView);
  WIRED(Text, questStageNameText);  // beside the missions and the stamps
  WIRED(QuestMissionListView, questMissionListView);
  WIRED(QuestStampRewardInfoView, questStampRewardInfoView);
  WIRED(Image, notOpenQuestBg);
  WIRED(Text, notOpenQuestText);
};

// The stages of an area, with the button that changes what their rows show.
class QuestStageMenuList : public Component {
 public:
  // Without a position it shows the stage behind the one played last, or the last that can be played.
  void Initialize(std::vector<Ptr<QuestVarekStageModel>> stages, std::optional<float> anchoredPosition);
  void OnSetQuestStageMenuListView(std::optional<float> anchoredPosition, bool isInitialize);
  void OnSetQuestStageMenuListView(bool isInitialize);  // goes on to the next mode
  void SetListViewChangeButtonImage();
  float AnchoredPosition() const { return scroller->Offset(); }
  Ref<SceneObject> ReplyScrollView() const { return &scroller->GetObject(); }
  bool InitComplete() const { return scroller->CountCells() == std::ssize(questVarekStageModelList); }
  bool PositionInitComplete() const { return positionInitComplete; }

 private:
  void OnCreate() override;
  Routine RestorePosition(std::optional<float> anchoredPosition);
  int CountRowsToShow() const;

  WIRED(ListView, scroller);
  WIRED_TEMPLATE(QuestStageMenuParts, questStageMenuPartsCellView);
  WIRED(Text, noStageText);
  WIRED(Button, listViewChangeButton);
  WIRED_LIST(Image, listViewChangeButtonImages, 3);  // by mode

  std::vector<Ptr<QuestVarekStageModel>> questVarekStageModelList;
  QuestStageListViewType questStageListViewType = QuestStageListViewType::StageInfo;
  QuestStageListViewType lastQuestStageListViewType = QuestStageListViewType::MissionInfo;
  bool positionInitComplete = false;
};

}  // namespace Varek::View::QuestOutBattle

namespace Varek {
using View::QuestOutBattle::QuestStageMenuList;
}  // namespace Varek
