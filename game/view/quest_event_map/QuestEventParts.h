#pragma once
#include "engine/motion/Animator.h"
#include "game/event_handler/quest_event_map/QuestEventMapEvents.h"
#include "game/view/common/PictureLoad.h"
#include "game/view/web_view/WebViewButtons.h"

// What the list of events is made of.
namespace Varek::View::QuestEventMap {

using Model::QuestOutBattle::QuestEventAreaModel;
using Model::QuestOutBattle::QuestEventLockQuestAreaDataModel;
using Model::QuestOutBattle::QuestEventLockQuestAreaModel;

// Enters an event. What is known of its description goes with the player.
class QuestEventSelectButton : public BaseButton<IQuestEventTopEventHandller> {
 public:
  void SetData(int areaMstId, std::optional<EventTemporaryStoredData> data = {});

 private:
  void Execute(IQuestEventTopEventHandller& controller) override;

  int questAreaMstId{};
  std::optional<EventTemporaryStoredData> questEventTemporaryStoredData;
};

// The lock over an event that a key opens.
class QuestEventLockQuestButton : public BaseButton<IQuestEventLockQuestHandller> {
 public:
  void SetData(Ref<QuestEventParts> parts) { questEventParts = std::move(parts); }

 private:
  void Execute(IQuestEventLockQuestHandller& controller) override {
    controller.OnClickLockQuestButton(questEventParts);
  }

  Ref<QuestEventParts> questEventParts;
};

// One event of the list.
class QuestEventParts : public Component {
 public:
  void Initialize(const QuestEventAreaModel& event);
  void InitializeLockQuestView(const QuestEventLockQuestAreaModel& event);
  void SetOpenLockQuest(const QuestEventLockQuestAreaDataModel& area);  // with the lock's opening
  int SelectedAreaMstId() const { return selectedAreaMstId; }           // of one that needs a key

 private:
  void ShowBanner(RoutineOf<SpritePtr> load);
  void ShowRemainTime(const std::string& text);

  WIRED(QuestEventSelectButton, questEventSelectButton);
  WIRED(Image, questEventBannerImage);
  WIRED(QuestEventLockQuestButton, questEventLockQuestButton);
  WIRED(Text, questEventCountTime);
  WIRED(WebView::ShowWebViewPopupButton, questEventDetailButton);  // can be read before a key is spent
  WIRED_SELF(Animator, questEventLockQuestEffectAnimator);
  PictureLoad bannerLoad;
  int selectedAreaMstId{};
};

}  // namespace Varek::View::QuestEventMap
