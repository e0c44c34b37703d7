/*
 * Fills a mission's row and passes the presses of its two buttons on to the screen.
 * MissionItemView::SetUI keeps the mission, lets the base show reward, title and progress, and
 * then labels the detail button. A press climbs from the button to the row above it, and that row
 * calls the screen's handler with the mission it kept. A row therefore has to be filled before its
 * buttons are used.
 */
#include "game/view/mission/MissionItemView.h"

#include "game/config/mission/MissionDefine.h"
#include "game/global/ToStringExtand.h"

namespace Varek::View::Mission {

using Config::MissionDefine;

namespace {

constexpr TextKey detailText{937501};
constexpr const char* conditionCountStr = "{0}/{1}";

}  // namespace

// The button holds no mission of its own. It has to stand somewhere beneath a RewardListView,
// whose virtual TellDetail decides what the screen hears.
void MissionDetailPopupClickButton::Execute(IMissionTopEventHandler& controller) {
  GetComponentInParent<RewardListView>()->TellDetail(controller);
}
void MissionGetOneRewardClickButton::Execute(IMissionTopEventHandler& controller) {
  GetComponentInParent<RewardListView>()->TellReceipt(controller);
}

// --- All rows

void RewardListView::SetUI(const MissionMstModel& mission, const MissionProgress& progress) {
  Show(*mission, mission->missionMstId, progress);
}

void RewardListView::ShowReward(int objectType, int objectId, int num) {
  objectPartView->SetData(objectType, objectId, num);
  objectPartView->Instantiate(ObjectPartView::ObjectImageSize::M);
}

void RewardListView::ShowProgress(const std::string& title, const MissionProgress& progress) {
  // Stored as well as shown, because IsCompleted() answers from this field later.
  isCompleted = progress.IsCompleted();
  missionTitleValueText->SetText(title);
  conditionsCountValueText->SetText(Format(conditionCountStr, ToStringExtand::ToStringWithComma(progress.count),
                                           ToStringExtand::ToStringWithComma(progress.goal)));
  Transform& gauge = conditionsCountGaugeTransForm->GetObject().GetTransform();
  // Only the width changes. At a ratio of 0.5 and the default full width of 256 the gauge is 128
  // wide.
  gauge.SetSize({progress.Ratio() * conditionsCountGaugeMaxWidthSize, gauge.Size().y});
  // Exactly one of the two buttons is active: the description while the mission runs, the reward
  // once it is complete. The stamp and the effect go with the reward button.
  descriptionButton->GetObject().SetActive(!isCompleted);
  getRewardButton->GetObject().SetActive(isCompleted);
  completeStamp->GetObject().SetActive(isCompleted);
  clearEffect->GetObject().SetActive(isCompleted);
}

void RewardListView::LabelDetailButton(bool isSocial, bool isUrl) {
  // The social label wins when both flags are set.
  descriptionButton->SetLabel(isSocial ? MissionDefine::TwitterMissionButtonText
                              : isUrl  ? MissionDefine::UrlTransitionMissionButtonText()
                                       : detailText());
}

// --- A player's

void MissionItemView::SetUI(const MissionMstModel& mission, const MissionProgress& progress) {
  // Kept for TellDetail, which runs when the player presses the button, after this call has
  // returned.
  missionMstModel = mission;
  RewardListView::SetUI(mission, progress);
  LabelDetailButton(mission);
}
void MissionItemView::SetUI(const MissionMstModel& mission, const MissionDataModel* data) {
  // A player without data for this mission counts as having done nothing, so a null pointer gives
  // a count of 0 against the mission's goal.
  SetUI(mission, MissionProgress::Of(data ? data->count : 0, mission->conditionsCount));
}

void MissionItemView::TellDetail(IMissionTopEventHandler& screen) {
  screen.OnMissionDetailPopupButtonClick(missionMstModel, RewardIconImage());
}
void MissionItemView::TellReceipt(IMissionTopEventHandler& screen) {
  screen.OnMissionGetOneRewardClick(MissionMstId());
}

}  // namespace Varek::View::Mission
