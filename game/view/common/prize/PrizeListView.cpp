/*
 * Turns groups of prizes into one flat sequence of title and prize rows and feeds a scrolling list
 * from it. Show keeps the groups and builds rows that point into them by index, then makes the
 * list reload. The list's questions about size and content are answered from the row at the given
 * index, which leads back to its group. Groups and rows therefore have to be rebuilt together, or
 * the indices point to the wrong prize.
 */
#include "game/view/common/prize/PrizeListView.h"

#include <algorithm>

#include "game/global/language/LocalizedViews.h"
#include "game/model/common/ObjectModel.h"

namespace Varek::View::Common {

void PrizeTitleRow::Show(const PrizeGroup& group, const Color& color) {
  groundImage->SetColor(color);
  groundImage->SetEnabled(!group.isPlain);
  rewardTitleText->SetText(group.title);
  valueText->SetText(group.value);
}

// Badges and covers are switched both on and off here, so a cell that showed another prize before
// keeps none of its marks.
void PrizeRow::Show(const PrizeLine& line) {
  rewardTitleText->SetText(line.name.empty() ? ObjectModel::GetObjectName(line.objectType, line.objectId) : line.name);
  noteText->SetText(line.note);
  objectPartView->SetData(line.objectType, line.objectId, line.num);
  objectPartView->Instantiate(ObjectPartView::ObjectImageSize::M);
  protectorText->SetActive(line.isProtector);
  specialBadge->SetActive(line.isSpecial);
  endTodayBadge->SetActive(line.isGone);
  completeStampImage->SetActive(line.isComplete);
  blackCover->GetObject().SetActive(line.isOutOfReach);
  if (!detailButton) return;
  detailButton->SetObjectType(line.objectType);
  detailButton->SetObjectId(line.objectId);
}

// The reference points into the vector: a later call that appends a group can move the others, so
// it must not be kept across calls.
PrizeGroup& PrizeListView::GroupOf(std::vector<PrizeGroup>& groups, int boxColor) {
  const auto found = std::ranges::find(groups, boxColor, &PrizeGroup::boxColor);
  return found != groups.end() ? *found : groups.emplace_back(PrizeGroup{.boxColor = boxColor});
}

void PrizeListView::SetEmptyText(TextKey text) {
  const auto words = emptyText->GetObject().NeedComponent<LocalizedText>();
  words->LocalizationKey = text.key;
  words->TextLocalize();
}

void PrizeListView::Show(std::vector<PrizeGroup> value) {
  groups = std::move(value);
  rows.clear();
  bool isEmpty = true;
  for (size_t group = 0; group < groups.size(); group++) {
    // A titled group with two lines, followed by one line without title and colour, gives {0,-1},
    // {0,0}, {0,1}, {1,0}.
    if (!groups[group].title.empty() || groups[group].boxColor) rows.push_back({group, -1});
    for (int line = 0; line < std::ssize(groups[group].lines); line++) rows.push_back({group, line});
    // Lines decide, not rows: a group with a title but no lines shows its title and the empty text
    // together.
    isEmpty &= groups[group].lines.empty();
  }
  emptyText->GetObject().SetActive(isEmpty);
  scrollView->SetSource(this);
  scrollView->Reload();
}

Color PrizeListView::TitleColor(int boxColor) const {
  if (titleColors->empty()) return Color::White();
  // Of three colours, 0 and 1 take the first and 5 takes the third. The check for an empty list
  // must come first, as clamp needs an upper bound of at least 1.
  return titleColors->at(static_cast<size_t>(std::clamp(boxColor, 1, static_cast<int>(titleColors->size())) - 1));
}

float PrizeListView::CellSize(ListView&, int index) {
  // The height is read from the template, so it is known without a filled cell.
  const auto& original = rows[index].line < 0 ? titleRow->GetObject() : prizeRow->GetObject();
  return original.GetTransform().Size().y;
}

Ref<SceneObject> PrizeListView::CellAt(ListView& list, int index) {
  const Row& row = rows[index];
  const PrizeGroup& group = groups[row.group];
  if (row.line < 0) {
    const auto title = list.TakeCell(Ref<PrizeTitleRow>(titleRow));
    title->Show(group, TitleColor(group.boxColor));
    return &title->GetObject();
  }
  const auto line = list.TakeCell(Ref<PrizeRow>(prizeRow));
  line->Show(group.lines[static_cast<size_t>(row.line)]);
  return &line->GetObject();
}

}  // namespace Varek::View::Common
