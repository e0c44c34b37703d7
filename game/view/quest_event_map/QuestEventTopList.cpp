/*
 * Builds the two tabs of the event list and switches between them. Initialize copies one template
 * into both pages, checks each page for emptiness once its rows are in, and then applies the
 * model's tab. The marks on the tab buttons and the visible page are set by separate methods, so a
 * change of tab needs both calls.
 */
#include "game/view/quest_event_map/QuestEventTopList.h"

#include "game/view/common/Copies.h"

namespace Varek::View::QuestEventMap {

Ref<QuestEventParts> QuestEventListPage::AddRow(const Ref<QuestEventParts>& original) {
  return AddCopy(original, list->Content().Get());
}

void QuestEventListPage::TellWhenEmpty() { emptyText->GetObject().SetActive(list->Content()->Children().empty()); }

void QuestEventListPage::SetShown(bool isShown) {
  // The page is not deactivated: its alpha becomes 1 or 0, and while hidden it must not block
  // touches meant for the other page.
  group->SetAlpha(isShown);
  group->SetBlocksTouches(isShown);
}

void QuestEventTopList::Initialize(const QuestEventTopModel& model) {
  for (const auto& event : model.DisplayQuestEventAreaModelList())
    eventQuestScrollView->AddRow(questEventParts)->Initialize(*event);
  for (const auto& event : model.questEventLockQuestAreaModelList)
    lockQuestScrollView->AddRow(questEventParts)->InitializeLockQuestView(*event);
  eventQuestScrollView->TellWhenEmpty();
  lockQuestScrollView->TellWhenEmpty();
  SetQuestEventTab(model.tab);
  SetQuestScrollView(model.tab);
}

void QuestEventTopList::SetQuestEventTab(TabType tab) {
  for (const auto& button : questEventTabMenuParts) button->ShowChosen(tab);
}

void QuestEventTopList::SetQuestScrollView(TabType tab) {
  eventQuestScrollView->SetShown(tab == TabType::EventQuest);
  lockQuestScrollView->SetShown(tab != TabType::EventQuest);
}

void QuestEventTopList::SetScrollRectPosition(const QuestEventParts& parts, int orderNo, int count) {
  auto& content = lockQuestScrollView->list->Content()->GetTransform();
  const float row = parts.GetObject().GetTransform().Size().y;
  const bool isLast = orderNo == count;
  // Numbers 1 and 2 need no scrolling. With rows 200 high and 8 events, number 5 gives 600, which
  // leaves one row above it; the last gives 1000, which leaves two.
  const float y = orderNo <= 2 ? 0 : row * static_cast<float>(orderNo - (isLast ? 3 : 2));
  content.SetAnchoredPosition({content.AnchoredPosition().x, y});
}

}  // namespace Varek::View::QuestEventMap
