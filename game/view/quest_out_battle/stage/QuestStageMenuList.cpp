/*
 * Runs the list of stages and the button that changes what its rows show. Initialize stores the
 * stages, lets the scroller fill rows through a callback and starts RestorePosition, which scrolls
 * a frame later and then sets positionInitComplete. The button moves questStageListViewType on by
 * one mode; visible rows are switched at once, and others read the mode when they are filled.
 */
#include "game/view/quest_out_battle/stage/QuestStageMenuList.h"

#include "game/data/quest_out_battle/QuestStageValues.h"
#include "game/global/language/TextKey.h"

namespace Varek::View::QuestOutBattle {
namespace {

using Mode = QuestStageListViewType;

// In the order of QuestStageListViewType, whose value is the index; a new mode needs an entry here
// and an image in the button's list.
constexpr TextKey modeNames[] = {{924510}, {924511}, {924512}};

}  // namespace

// Also decides whether the row counts as open: SetQuestStageMenuView reads it back from the
// button, so this has to run before it.
void QuestSelectStageButton::SetQuestStageMstId(const QuestVarekStageModel& stage) {
  questStageMstId = stage.questVarekStageDataModel.questStageMstId;
  stageStatus = stage.questVarekStageDataModel.StageStatus();
  SetInteractable(stage.CanPlayStage());
}

void QuestStageMenuParts::Initialize(const QuestVarekStageModel& stage, Mode type) {
  questStageInfoView->ResetBossImage();
  questSelectStageButton->SetQuestStageMstId(stage);
  notOpenQuestBg->GetObject().SetActive(!stage.CanPlayStage());
  notOpenQuestText->GetObject().SetActive(!stage.CanPlayStage());
  notOpenQuestText->SetText(stage.questInPossibleStageModel->Message());
  questStageNameText->SetText(stage.questStageMstModel->name);
  // Puts an open row into stage info while its parts are filled; the last call then turns to the
  // mode that was asked for.
  SetDefaultDisplay();
  questStageInfoView->SetQuestStageInfoView(stage);
  questMissionListView->SetData(stage);
  questStampRewardInfoView->SetQuestStampRewardInfoView(stage.questVarekStageDataModel);
  SetQuestStageMenuView(type);
}

// A row shows at most one of the three views, with the separate name beside the missions or the
// stamps. A locked row shows none of the four.
void QuestStageMenuParts::SetQuestStageMenuView(Mode type) {
  const bool isOpen = questSelectStageButton->IsInteractable();  // a locked one would show through as the list fades in
  questStageInfoView->GetObject().SetActive(isOpen && type == Mode::StageInfo);
  questStageNameText->GetObject().SetActive(isOpen && type != Mode::StageInfo);
  questMissionListView->GetObject().SetActive(isOpen && type == Mode::MissionInfo);
  questStampRewardInfoView->GetObject().SetActive(isOpen && type == Mode::StampRewardInfo);
}

void QuestStageMenuList::OnCreate() {
  listViewChangeButton->onClick.Add([this] { OnSetQuestStageMenuListView(false); });
}

void QuestStageMenuList::Initialize(std::vector<Ptr<QuestVarekStageModel>> stages,
                                    std::optional<float> anchoredPosition) {
  questVarekStageModelList = std::move(stages);
  // One stage with stamps is enough to give the button its third mode.
  for (const auto& stage : questVarekStageModelList)
    if (stage->questVarekStageDataModel.stampRewardNum > 0) lastQuestStageListViewType = Mode::StampRewardInfo;
  // Cleared before the rows change, so that nobody who waits on PositionInitComplete takes the old
  // position for the new one.
  positionInitComplete = false;
  noStageText->GetObject().SetActive(questVarekStageModelList.empty());
  scroller->Show<QuestStageMenuParts>(questStageMenuPartsCellView, static_cast<int>(questVarekStageModelList.size()),
                                      [this](QuestStageMenuParts& row, int index) {
                                        // Reads the member list and the current mode at each call,
                                        // so the list has to be stored before Show, and a row
                                        // filled later still gets the right mode.
                                        row.Initialize(*questVarekStageModelList[index], questStageListViewType);
                                      });
  OnSetQuestStageMenuListView(anchoredPosition, true);
}

// Steps to the next mode and wraps after the last: 0, 1, 0 without stamps, and 0, 1, 2, 0 with
// them.
void QuestStageMenuList::OnSetQuestStageMenuListView(bool isInitialize) {
  const bool isLast = questStageListViewType >= lastQuestStageListViewType;
  questStageListViewType = isLast ? Mode::StageInfo : Mode(static_cast<int>(questStageListViewType) + 1);
  OnSetQuestStageMenuListView(std::nullopt, isInitialize);
}

void QuestStageMenuList::OnSetQuestStageMenuListView(std::optional<float> anchoredPosition, bool isInitialize) {
  SetListViewChangeButtonImage();
  // Their pictures stay, which a new set-up would load again.
  for (const auto& row : scroller->VisibleCells())
    row.object->GetComponent<QuestStageMenuParts>()->SetQuestStageMenuView(questStageListViewType);
  // Only a set-up moves the list; a press of the button leaves the scroll position alone.
  if (isInitialize)
    StartTask(RestorePosition(anchoredPosition));
  else
    positionInitComplete = true;
}

void QuestStageMenuList::SetListViewChangeButtonImage() {
  const auto mode = static_cast<size_t>(questStageListViewType);
  listViewChangeButton->GetComponentInChildren<Text>(true)->SetText(modeNames[mode]());
  for (size_t i = 0; i < listViewChangeButtonImages.size(); i++)
    listViewChangeButtonImages[i]->GetObject().SetActive(i == mode);
}

Routine QuestStageMenuList::RestorePosition(std::optional<float> anchoredPosition) {
  co_await NextFrame();
  const float window = scroller->GetObject().GetTransform().Size().y;
  // The offset at which the given number of rows ends at the window's lower edge. If OffsetOf(5)
  // is 500 and the window is 350 high, that is 150; rows that fit in the window give 0.
  const auto endingWith = [&](int rows) { return std::max(0.0f, scroller->OffsetOf(rows) - window); };
  // A saved position is held to the end of the list, which may have become shorter: 400 turns into
  // 150 if the list ends there.
  scroller->SetOffset(
      std::min(anchoredPosition.value_or(endingWith(CountRowsToShow())), endingWith(scroller->CountCells())));
  positionInitComplete = true;
}

int QuestStageMenuList::CountRowsToShow() const {
  const auto& stages = questVarekStageModelList;
  const auto playable = std::ranges::count_if(stages, [](const auto& stage) { return stage->CanPlayStage(); });
  const int latestId =
      StoredValueBase::GetValue<ControllerExtension::QuestOutBattle::LatestQuestStageMstIdValue>().questStageMstId;
  const auto latest =
      std::ranges::find(stages, latestId, [](const auto& stage) { return stage->questStageMstModel->questStageMstId; });
  // With the latest stage at index 3 this gives 5 rows, so the stage after it is in view, but no
  // more than the playable count. If the latest is not in this list, the playable count alone
  // decides. That count serves as a row number, which fits as long as playable stages come first.
  return static_cast<int>(latest == stages.end() ? playable : std::min(latest - stages.begin() + 2, playable));
}

}  // namespace Varek::View::QuestOutBattle
