#pragma once
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/control/ScrollView.h"
#include "game/view/quest_event_map/QuestEventParts.h"

namespace Varek::View::QuestEventMap {

using TabType = QuestEventTopModel::TabType;

class QuestEventTabButton : public BaseButton<IQuestEventLockQuestHandller> {
 public:
  void ShowChosen(TabType chosen) { chosenImage->GetObject().SetActive(chosen == tabType); }

 private:
  void Execute(IQuestEventLockQuestHandller& controller) override { controller.OnClickTabButton(tabType); }

  AUTHORED(TabType, tabType);
  WIRED(Image, chosenImage);
  WIRED(Text, captionText);
};

class QuestEventListPage : public Component {
 public:
  Ref<QuestEventParts> AddRow(const Ref<QuestEventParts>& original);
  void TellWhenEmpty();
  void SetShown(bool isShown);

  WIRED(ScrollView, list);

 private:
  WIRED_SELF(CanvasGroup, group);
  WIRED(Text, emptyText);
};

// The events that run, and those that need a key, each on a tab of its own.
class QuestEventTopList : public Component {
 public:
  void Initialize(const QuestEventTopModel& model);
  void SetQuestEventTab(TabType tab);
  void SetQuestScrollView(TabType tab);
  ScrollView& ListOf(TabType tab) const {
    return *(tab == TabType::EventQuest ? eventQuestScrollView : lockQuestScrollView)->list;
  }
  // Brings an event that needs a key into view; the first of them has the number 1.
  void SetScrollRectPosition(const QuestEventParts& parts, int orderNo, int count);

 private:
  WIRED_LIST(QuestEventTabButton, questEventTabMenuParts, 2);
  WIRED(QuestEventListPage, eventQuestScrollView);
  WIRED(QuestEventListPage, lockQuestScrollView);
  WIRED_TEMPLATE(QuestEventParts, questEventParts);
};

}  // namespace Varek::View::QuestEventMap
