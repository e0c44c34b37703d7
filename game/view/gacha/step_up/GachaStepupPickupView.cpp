/*
 * Shows the pickups of a step-up series in turn, next to the texts of the chosen step. Init stores
 * the series and the first pickup, and OnEnable starts the task that shows it. Leafing on goes
 * through RefreshPickup, which fades the old pickup out, waits, and shows the new one unless a
 * later turn has overtaken it. Steps run separately: Refresh and Flick both end in Select, which
 * rewrites the step's texts. Init must come before these, since they read gachaSeriesModel.
 */
#include "game/view/gacha/step_up/GachaStepupPickupView.h"

#include "engine/core/Log.h"
#include "game/config/gacha/GachaDefine.h"

namespace Varek::View::Gacha {

void GachaStepupPickupTransitionIconsView::Init(int pickupNum) {
  GachaPickupTransitionIconsView::Init(pickupNum);
  horizontalLayoutGroup->SetSpacing(fixedSpacing);
  GetObject().SetActive(pickupNum > 0);
}

// The board itself lies behind the card.
void GachaStepupPickupView::OnCreate() {
  GachaPickupCommonView::OnCreate();
  jobBackgroundImage->GetObject().SetAsFirstSibling();
  // The later call wins the first place, so this image lies behind the job's.
  weaponNightmareBackgroundImage->GetObject().SetAsFirstSibling();
}

void GachaStepupPickupView::Init(Ptr<GachaSeriesModel> series, const CardMstModel& weaponCardMstModel,
                                 const Ptr<CharacterModel>& jobCharacterModel,
                                 const CardMstModel& nightmareCardMstModel, Vector2 offsetPosition) {
  // A RefreshPickup that is still waiting finds its turn outdated and leaves the new series alone.
  ++turns;
  ClearPickup();
  gachaSeriesModel = std::move(series);
  currentPickupIndex = 0;
  // An empty list would give -1; the clamp makes it 0, so TurnTo divides by at least 1.
  lastPickupIndex = std::clamp(static_cast<int>(gachaSeriesModel->gachaPickupMstModelList.size()) - 1, 0,
                               GachaDefine::StepupGachaMaxPickupIndex);
  ResetIconView();
  // It gets the last index, not the count, so a single page gives 0 and hides the icons.
  gachaStepupPickupTransitionIconsView->Init(lastPickupIndex);
  boardSwipeSurfaceManager->InitValues(GachaDefine::PickupSurfaceMinSwipeDistance,
                                       GachaDefine::PickupSurfaceMinSwipeSpeed);
  Keep(weaponCardMstModel, jobCharacterModel, nightmareCardMstModel, offsetPosition);
  // The toggles need their numbers and maxStep before Refresh marks the current step on them.
  stepupToggleMainView->Init(gachaSeriesModel->maxStep);
  Refresh(gachaSeriesModel->CurrentStep(), gachaSeriesModel->CurrentLap(), gachaSeriesModel->IsComplete(),
          gachaSeriesModel->IsLapBonusStepupGacha());
}

void GachaStepupPickupView::Keep(const CardMstModel& weapon, const Ptr<CharacterModel>& job,
                                 const CardMstModel& nightmare, Vector2 offset) {
  weaponCardMstModel = weapon;
  jobCharacterModel = job;
  nightmareCardMstModel = nightmare;
  offsetPosition = offset;
  detailButton->GetObject().SetActive(weapon || job || nightmare);
}

Routine GachaStepupPickupView::ShowFirstPickup() {
  ShowBackground(0);
  // A weapon appears at once; a job or a nightmare comes after the delay, with its background
  // already there.
  if (!weaponCardMstModel) co_await Seconds(GachaDefine::StepupGachaFirstPickupSpineAppearDelay);
  ShowPickup();
}

// The parameters are taken by value because the routine still needs them after its wait, when the
// caller's objects may be gone.
Routine GachaStepupPickupView::RefreshPickup(CardMstModel weaponCardMstModel, Ptr<CharacterModel> jobCharacterModel,
                                             CardMstModel nightmareCardMstModel, Vector2 offsetPosition) {
  const int turn = ++turns;
  // Otherwise the delayed first pickup could still appear in the middle of the fade.
  firstPickup.Stop();
  FadeoutWeapon();
  FadeoutJobSpine();
  FadeoutNightmareSpine();
  co_await Seconds(GachaDefine::StepupGachaDisappearDuration);
  // If two calls take turns 4 and 5, the first wakes with 4 against 5 and stops, so the second
  // alone shows its pickup.
  if (turn != turns) co_return;  // the player has leafed on
  // Kept even if the board is inactive by now, so that OnEnable shows this pickup later.
  Keep(weaponCardMstModel, jobCharacterModel, nightmareCardMstModel, offsetPosition);
  if (!GetObject().IsActive()) co_return;
  ShowBackground(GachaDefine::StepupGachaDisappearDuration);
  ShowPickup();
}

void GachaStepupPickupView::ShowPickup() {
  ClearPickup();
  switch (GetGachaPickupType(weaponCardMstModel, jobCharacterModel, nightmareCardMstModel)) {
    case GachaPickupType::Weapon: return ShowWeapon(weaponCardMstModel);
    case GachaPickupType::SpecialWeapon: return ShowJob(jobCharacterModel, 0);
    case GachaPickupType::Nightmare: return ShowNightmare(nightmareCardMstModel, 0);
    default: return;
  }
}

void GachaStepupPickupView::ShowBackground(double seconds) {
  const bool isJob = !weaponCardMstModel && jobCharacterModel;
  const auto show = [&](const Ref<Image>& image, float alpha) {
    // A fade still running from an earlier pickup would go on changing the alpha against the new
    // one.
    Tween::Kill(image);
    if (seconds > 0) {
      Tween::Fade(image, alpha, seconds);
    } else {
      image->SetColor(image->Color().WithAlpha(alpha));
    }
  };
  show(jobBackgroundImage, isJob);
  show(weaponNightmareBackgroundImage, !isJob);
}

GachaStepupPickupView::GachaPickupType GachaStepupPickupView::GetGachaPickupType(
    const CardMstModel& weaponCardMstModel, const Ptr<CharacterModel>& jobCharacterModel,
    const CardMstModel& nightmareCardMstModel) {
  // If several are given the weapon goes before the job, and the job before the nightmare.
  if (weaponCardMstModel) return GachaPickupType::Weapon;
  if (jobCharacterModel) return GachaPickupType::SpecialWeapon;
  if (nightmareCardMstModel) return GachaPickupType::Nightmare;
  Log::Warning(GachaDefine::InvalidPickupTypeWarningText, NameOf(GachaPickupType::None));
  return GachaPickupType::None;
}

int GachaStepupPickupView::TurnTo(int index) {
  const int count = lastPickupIndex + 1;
  // The added count keeps the remainder from going negative: with four pickups, -1 gives (-1 + 4)
  // % 4 = 3 and 4 gives 8 % 4 = 0. The result is also stored as the current index.
  return currentPickupIndex = (index + count) % count;
}

void GachaStepupPickupView::Refresh(int currentStep, int currentLap, bool isOver, bool isLapBonusGacha) {
  SetCycleText(currentLap, isLapBonusGacha);
  // This brings the player back to the current step, whichever one was being looked at.
  Select(currentStep);
  stepupToggleMainView->SetCurrentStep(currentStep, isOver);
}

void GachaStepupPickupView::SetCycleText(int currentLap, bool isLapBonusGacha) {
  const int lapLimit = gachaSeriesModel->gachaSeriesDataRecord.lapLimit;
  stepupCycleText->GetObject().SetActive(lapLimit != 0 || isLapBonusGacha);
  // A limit of 0 means that there is none to show. Otherwise the lap stops at the limit: lap 4 of
  // 3 is shown as 3.
  stepupCycleText->SetText(lapLimit != 0
                               ? GachaDefine::GachaStepupCycleStringFormat(std::min(currentLap, lapLimit), lapLimit)
                               : GachaDefine::GachaStepupLapBonusStringFormat(currentLap));
}

void GachaStepupPickupView::Select(int selectedIndex) {
  stepupToggleMainView->Select(selectedIndex);
  stepupText->SetText(GachaPickupStepupToggleMainView::GetStepString(selectedIndex));

  // Steps before the last one promise what that brings.
  const int maxStep = gachaSeriesModel->maxStep;
  const std::string& definition = gachaSeriesModel->gachaSeriesDataRecord.definitionText;
  stepupMainText->SetText(selectedIndex == maxStep ? definition
                                                   : GachaDefine::GetStepupDefinitionString(maxStep, definition));

  // A copy is sorted, so the model keeps its order, and lines with the same textOrder stay as they
  // stood there.
  auto lines = gachaSeriesModel->gachaStepupTextDataModelList;
  std::ranges::stable_sort(lines, {}, &GachaStepupTextDataRecord::textOrder);
  bonusLines->Init();
  for (const auto& line : lines)
    if (line.step == selectedIndex) bonusLines->AddText(line.text, line.isAppeal);
}

}  // namespace Varek::View::Gacha
