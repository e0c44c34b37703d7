/*
 * Lists help categories on one screen and the entries of the chosen category on the other. Each
 * OnStart picks its rows and the column to sort by, and the shared Fill builds the lines and moves
 * the screen in. A tapped category travels to the second screen as initial data; a tapped entry
 * opens a popup.
 */
#include "game/controller/help/HelpController.h"

#include <algorithm>

#include "game/event_handler/common/IEventMask.h"
#include "game/global/ContentsBlocker.h"
#include "game/view/common/Copies.h"

namespace Varek::Controller::Help {

using Data::Mst::HelpMstRecord;

SCENE("Help", HelpController);
SCENE("HelpSub", HelpSubController);

static bool IsBlocked(const HelpMstModel& category) {
  constexpr std::pair<int, const char*> contents[] = {{93, "NightmareSearch"}, {96, "Storage"}};
  return std::ranges::any_of(contents, [&](const auto& content) {
    // Only the listed ids can be blocked: 93 disappears while NightmareSearch is unavailable,
    // whereas 94 matches no pair and stays.
    return category->helpMstId == content.first && !ContentsBlocker::Instance().IsContentAvailable(content.second);
  });
}

Routine HelpListController::Fill(std::vector<HelpMstModel> rows, int HelpMstRecord::* order) {
  IEventMask::Instance()->Show(MaskType::Transition);
  // Stable, so rows with equal order keep the sequence they came in: A2, B1, C1 becomes B1, C1,
  // A2.
  std::ranges::stable_sort(rows, {}, [=](const HelpMstModel& row) { return (*row).*order; });
  DestroyCopies(lines);
  for (const HelpMstModel& row : rows) lines.emplace_back(AddCopy(helpItem, helpList->Content().Get()))->Init(row);
  co_await EndOfFrame();
  StartTransitionInAnimation();
}

void HelpController::OnStart() {
  auto categories = HelpMstModelRepository::GetAllMainCategories();
  std::erase_if(categories, IsBlocked);
  StartTask(Fill(std::move(categories), &HelpMstRecord::mainCategoryOrder));
}

void HelpController::OnHelpItemButtonClick(const HelpMstModel& helpMstModel) {
  OnTransitionSceneStart("HelpSub", HelpSubController::InitialData{helpMstModel});
}

void HelpSubController::Initialize(const BaseInitialData& data) {
  // Data of another type leaves the category empty, and OnStart then falls back to the default.
  if (const auto* initial = data.As<InitialData>()) selectedMainCategory = initial->selectedMainCategory;
}

void HelpSubController::OnStart() {
  constexpr int defaultCategoryId = 2;
  if (!selectedMainCategory) selectedMainCategory = HelpMstModelRepository::GetMainCategory(defaultCategoryId);
  pageTitle->SetText(selectedMainCategory.OrBlank().title);
  std::vector<HelpMstModel> entries;
  // Even the default may be missing; the title is then blank and the list has no lines.
  if (selectedMainCategory)
    entries = HelpMstModelRepository::GetSubCategoriesByMainCategoryId(selectedMainCategory->mainCategoryId);
  StartTask(Fill(std::move(entries), &HelpMstRecord::subCategoryOrder));
}

void HelpSubController::OnHelpItemButtonClick(const HelpMstModel& helpMstModel) {
  OnShowPopup("HelpItemPopup", View::Help::HelpItemPopupView::HelpItemPopupData{helpMstModel});
}

}  // namespace Varek::Controller::Help
