/*
 * Lets the player try out level-ups for a job before paying for them. Init loads the price table
 * and the player's points, and then resets the trial. The buttons change only afterLevel and
 * afterCharacterPoint, while the models keep the real values to compare with. nextCharacterPoint
 * has to be renewed by ShowNextCost after each change of afterLevel, because CanRise relies on it.
 * Nothing is spent until AddCharacterPoint sends the difference to the screen.
 */
#include "game/view/job/ExpMergeView.h"

#include "game/event_handler/common/CurrentScreen.h"
#include "game/event_handler/job/JobEvents.h"
#include "game/model/user/UserModel.h"
#include "game/view/card/CardTileParts.h"
#include "game/view/card/ValueText.h"

namespace Varek::View::Job {

using Card::ShowPart;
using Card::ValueText;

void ExpMergeView::OnCreate() {
  expMinusButton->onClick.Add([this] { OnSetJobMergeConfirmView(false); });
  expPlusButton->onClick.Add([this] { OnSetJobMergeConfirmView(true); });
  expResetButton->onClick.Add({this, &ExpMergeView::OnReSetJobMergeView});
  expAllMergeButton->onClick.Add({this, &ExpMergeView::OnAllSetJobMergeConfirmView});
  expMergeButton->onClick.Add({this, &ExpMergeView::AddCharacterPoint});
}

void ExpMergeView::Init(const Ptr<CharacterModel>& job) {
  characterModel = job;
  characterLevelUpExpMstModelItr = Model::Mst::CharacterLevelUpExpMstModelRepository::GetAll();
  userModel = UserModelRepository::GetOwn();
  jobLevelValueText->SetText(ValueText::Grouped(job->Level()));
  jobLevelMaxValueText->SetText(ValueText::Grouped(job->MaxLevel()));
  afterJobLevelMaxValueText->SetText(ValueText::Grouped(job->MaxLevel()));
  jobExpValueText->SetText(ValueText::Grouped(userModel->characterPoint));
  expAllMergeButton->SetInteractable(job->Level() != job->MaxLevel());
  expResetButton->SetInteractable(job->Level() != job->MaxLevel());
  // Comes last, since the reset reads the job, the price table and the user set above.
  OnReSetJobMergeView();
}

std::optional<int> ExpMergeView::CostOf(int level) const {
  const auto row = std::ranges::find(characterLevelUpExpMstModelItr, level, [](const auto& one) { return one->level; });
  return row == characterLevelUpExpMstModelItr.end() ? std::nullopt : std::optional((*row)->levelUpExp);
}

void ExpMergeView::ShowNextCost() {
  // At the highest level, or without a price for this one, there is no next cost, and CanRise is
  // then false.
  nextCharacterPoint = afterLevel < characterModel->MaxLevel() ? CostOf(afterLevel) : std::nullopt;
  nextLevelExpValueText->SetText(nextCharacterPoint ? ValueText::Grouped(*nextCharacterPoint) : "-");
}

void ExpMergeView::Rise() {
  // Call only when CanRise holds; the price is read without a test.
  afterCharacterPoint -= *nextCharacterPoint;
  afterLevel++;
  ShowNextCost();
}

void ExpMergeView::OnReSetJobMergeView() {
  afterLevel = characterModel->Level();
  afterCharacterPoint = userModel->characterPoint;
  ShowNextCost();
  SetCheckJobMergeView();
}

void ExpMergeView::OnSetJobMergeConfirmView(bool isJobExpPlus) {
  if (isJobExpPlus && CanRise()) Rise();
  if (!isJobExpPlus && afterLevel > characterModel->Level()) {
    // The level drops first, so that the refund is the price of the step being undone. From level
    // 5 with 250 points left, a price of 150 at level 4 gives 400. The price must exist, because
    // that step was paid from the same table.
    afterCharacterPoint += CostOf(--afterLevel).value();
    ShowNextCost();
  }
  ShowChoice();
}

void ExpMergeView::OnAllSetJobMergeConfirmView() {
  // Starts from the real level, so earlier taps don't matter. With 500 points at level 3 and
  // prices of 100, 150 and 300, it stops at level 5 with 250 left.
  OnReSetJobMergeView();
  while (CanRise()) Rise();
  ShowChoice();
}

void ExpMergeView::ShowChoice() {
  afterJobExpValueText->SetText(ValueText::Grouped(afterCharacterPoint));
  afterJobLevelValueText->SetText(ValueText::Grouped(afterLevel));
  // Has to follow the two texts, as it blanks them again when no level is gained.
  SetCheckJobMergeView();
}

void ExpMergeView::SetCheckJobMergeView() {
  const bool isRaised = afterLevel > characterModel->Level();
  expPlusButton->SetInteractable(CanRise());
  expMinusButton->SetInteractable(isRaised);
  expMergeButton->SetInteractable(isRaised);
  ShowPart(afterJobLevelText, isRaised);
  ShowPart(afterJobLevelMaxValueText, isRaised);
  if (isRaised) return;
  afterJobExpValueText->SetText("");
  afterJobLevelValueText->SetText("");
}

void ExpMergeView::AddCharacterPoint() {
  // Switched off before sending, so that a second tap doesn't send the same points again.
  expMergeButton->SetInteractable(false);
  CurrentScreen::Send<IJobMergeEventHandler>([this](auto& screen) {
    screen.OnAddCharacterPoint(characterModel->CharacterMstId(), userModel->characterPoint - afterCharacterPoint);
  });
}

}  // namespace Varek::View::Job
