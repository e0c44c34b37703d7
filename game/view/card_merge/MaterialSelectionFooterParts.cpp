/*
 * Runs the footer below a list of materials, for a merge or a limit break. An Initialize method
 * sets the page and shows the parts that belong to it; for a merge it then folds the details open.
 * Both confirm buttons lead to OnMaterialSelectionDetailView, whose tween hands ShowDetails a
 * share between 0 and 1. That share drives the footer's height, the list's height and the opacity
 * of the details, so the three stay in step.
 */
#include "game/view/card_merge/MaterialSelectionFooterParts.h"

#include "engine/core/Log.h"
#include "game/view/card/CardTileParts.h"

namespace Varek::View::CardMerge {

using Card::ShowPart;

namespace {

constexpr double moveSeconds = 0.2;

// One edge stays where it is: the lower one, or the upper one.
void Grow(SceneObject& object, float by, bool isUpwards) {
  // The shift in position makes up for the pivot. With a pivot of 0.5 and by = 100, growing
  // upwards moves the object up by 50, and its lower edge stays; otherwise it moves down by 50,
  // and its upper edge stays.
  Transform& box = object.GetTransform();
  box.SetSizeDelta(box.SizeDelta() + Vector2{0, by});
  box.SetAnchoredPosition(box.AnchoredPosition() + Vector2{0, by * (box.Pivot().y - (isUpwards ? 0 : 1))});
}

}  // namespace

void MoneyExperienceParts::Show(Text& text, int number) {
  if (number < 1) return Log::Error("値が存在いない");
  text.SetText(std::to_string(number));
}

void FooterLimitBreakParts::Initialize(int costGold, int limitBreakCount) {
  // With a count of 2, the icons at 0 and 1 are shown and those at 2 and 3 are hidden.
  for (int index = 0; const auto& icon : limitBreakOnIcons) ShowPart(icon, index++ < limitBreakCount);
  costMoneyValue->SetMoneyValueView(costGold);
}

void MaterialSelectionFooterParts::OnCreate() {
  confirmOnButton->onClick.Add([this] { OnMaterialSelectionDetailView(true); });
  confirmOffButton->onClick.Add([this] { OnMaterialSelectionDetailView(false); });
}

void MaterialSelectionFooterParts::InitializeForCardMerge(PageType page) {
  // The page comes first because ShowDetails reads it. SetLimitBreakParts(false) shows both
  // confirm buttons, so the closing call has to follow it to leave just one.
  pageType = page;
  SetMoneyValueText(0);
  SetLimitBreakParts(false);
  InitializeMaterialSelectionDetailView();
  OnMaterialSelectionDetailView(true);
}

void MaterialSelectionFooterParts::InitializeForLimitBreak(int costGold, int limitBreakCount) {
  pageType = PageType::LimitBreakWeapon;
  SetLimitBreakParts(true);
  footerLimitBreakParts->Initialize(costGold, limitBreakCount);
}

void MaterialSelectionFooterParts::SetLimitBreakParts(bool isLimitBreakType) {
  for (const auto& part : std::initializer_list<Ref<Component>>{optionParts, moneyExperienceParts, resetButton,
                                                                recommendButton, confirmOnButton, confirmOffButton})
    ShowPart(part, !isLimitBreakType);
  ShowPart(footerLimitBreakParts, isLimitBreakType);
}

void MaterialSelectionFooterParts::InitializeMaterialSelectionDetailView() {
  // A move still running would overwrite the closed state, and would make the opening in
  // InitializeForCardMerge be ignored.
  changeMaterialSelectionDetailTweener.Kill();
  isShowOption = false;
  SetCardConfirmOnButton(true);
  ShowDetails(0);
}

void MaterialSelectionFooterParts::OnMaterialSelectionDetailView(bool isMaterialSelection) {
  if (changeMaterialSelectionDetailTweener.IsRunning()) return;
  SetCardConfirmOnButton(!isMaterialSelection);
  isShowOption = isMaterialSelection;
  changeMaterialSelectionDetailTweener =
      Tween::Value(optionGroup->Alpha(), isShowOption ? 1.f : 0.f, moveSeconds, [this](float share) {
        ShowDetails(share);
      }).SetTarget(this);
}

void MaterialSelectionFooterParts::ShowDetails(float share) {
  const auto page = static_cast<size_t>(pageType);
  const float height = page < detailHeights->size() ? share * detailHeights->at(page) : 0;
  // Only the difference from the last height is applied. With a full height of 300, going from
  // share 0.4 to 0.5 adds 30 to the footer and takes 30 from the list.
  const float change = height - std::exchange(detailHeight, height);
  Grow(GetObject(), change, true);
  if (scrollView) Grow(*scrollView, -change, false);
  optionGroup->SetAlpha(share);
  medalValueParts->SetAlpha(pageType == PageType::MergeWeapon || pageType == PageType::MergeArt ? share : 0);
}

void MaterialSelectionFooterParts::SetCardConfirmOnButton(bool isConfirm) {
  ShowPart(confirmOnButton, isConfirm);
  ShowPart(confirmOffButton, !isConfirm);
}

void MaterialSelectionFooterParts::SetPreMergeData(const CardModel& baseCardModel,
                                                   const CardPreMergeDataModel& preMergeDataModel) {
  shown = preMergeDataModel;
  moneyExperienceParts->experienceValue->SetExperienceValueView(shown.additionalExp);
  // The gauges move only while the details are open; otherwise they jump to their values.
  optionParts->Show(baseCardModel, shown, isShowOption);
}

void MaterialSelectionFooterParts::SetMedalCountValueText(int medal) {
  medalValue->SetMedalValueView(medal);
  const bool isLimitBreak = pageType == PageType::LimitBreakWeapon || pageType == PageType::LimitBreakArt;
  // A fade starts only when the medals go from none to some or back, so 3 followed by 5 just
  // changes the number.
  if (!isLimitBreak || isMedalView == (medal > 0)) return;
  isMedalView = !isMedalView;
  medalAnimationTweener.Kill();
  medalAnimationTweener = Tween::Fade(medalValueParts, isMedalView ? 1 : 0, moveSeconds);
}

}  // namespace Varek::View::CardMerge
