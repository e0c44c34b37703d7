/*
 * Runs the screen that lists the current events in tabs, together with the locked ones that a key
 * item opens. StartUp fetches the list, fills the view and restores the tab and scroll position,
 * which are static and so outlast the controller. Choosing an event saves the position and changes
 * the screen. A locked event goes from OfferKeys to a popup, from there to UseKey, and after the
 * server's check to Unlock, at once or after a question; keyTask holds whichever of these steps is
 * running.
 */
#include "common/config/ICommonSeConfig.h"
#include "common/manager/sound/SoundManager.h"
#include "framework/common/DefaultContainer.h"
#include "game/config/LoadedConfig.h"
#include "game/controller/quest_out_battle/BaseQuestOutBattleController.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/event_handler/quest_out_battle/QuestEventTopInitialData.h"
#include "game/global/language/LocalizationManager.h"
#include "game/manager/bgm/BgmManager.h"
#include "game/view/common/button/TransitionButtons.h"
#include "game/view/common/popup/GeneralPopupView.h"
#include "game/view/quest_event_map/QuestEventLockItemPopupView.h"
#include "game/view/quest_event_map/QuestEventTopList.h"

namespace Varek::Controller::QuestEventMap {

using View::QuestEventMap::QuestEventLockItemPopupView;
using View::QuestEventMap::QuestEventParts;
using View::QuestEventMap::QuestEventTopList;

// The events that run now, and those that a key opens.
class QuestEventTopController : public BaseQuestOutBattleController,
                                public IQuestEventTopEventHandller,
                                public IQuestEventLockQuestHandller {
 public:
  using InitialData = QuestEventTopInitialData;
  using TopModel = Model::QuestOutBattle::QuestEventTopModel;
  using TabType = TopModel::TabType;

  // StartUp starts the transition itself, once the list is filled and scrolled.
  bool IsAutoTransition() const override { return false; }
  void Initialize(const BaseInitialData& data) override {
    // A given tab begins at the top, as the saved position belongs to the tab that was left.
    // Without such data both values stay.
    if (const auto* initial = data.As<InitialData>()) {
      tabTypeReserved = TabType(initial->tabTypeReserved);
      listPosition = top;
    }
  }

  void OnClickQuestEventSelectButton(int questAreaMstId) override { Enter(questAreaMstId, {}); }
  void OnClickQuestEventSelectButton(int questAreaMstId, const EventTemporaryStoredData& data) override {
    Enter(questAreaMstId, data);
  }

  void OnClickTabButton(TabType tabType) override {
    tabTypeReserved = tabType;
    // The saved position was one in the former tab's list.
    listPosition = top;
    questEventTopModel.SetTab(tabType);
    questEventTopList->SetQuestEventTab(tabType);
    questEventTopList->SetQuestScrollView(tabType);
  }

  void OnClickLockQuestButton(Ref<QuestEventParts> questEventParts) override {
    // Taps are dropped while a key step runs, so two popups or two uses of a key can't overlap.
    if (!keyTask.IsRunning()) keyTask = StartTask(OfferKeys(questEventParts));
  }
  void OnClickLockItemUseButton(Ref<QuestEventLockItemPopupView> popup) override {
    if (!keyTask.IsRunning()) keyTask = StartTask(UseKey(popup));
  }

  // Where the player came from may be a map that leads back here.
  void OnTransitionSceneBackStart() override {
    using enum SceneType;
    constexpr SceneType opened[] = {QuestStageMenu,       QuestEventMap2D, QuestEventMapScroll,
                                    CharaTalkEventSelect, Mystery,         PhotoEditor};
    // A name that isn't a known scene becomes None, which isn't in the list, so the base class
    // handles it.
    if (std::ranges::count(opened, ValueOf<SceneType>(GetBackScene()).value_or(None)))
      return extension->TransitionToQuestMenuScene();
    BaseQuestOutBattleController::OnTransitionSceneBackStart();
  }

 private:
  void OnCreate() override {
    SetViewBackType(GetQuestBackgroundType());
    BaseQuestOutBattleController::OnCreate();
  }
  void OnStart() override {
    UpdateCurrentInitialData({});  // whoever comes back finds the tab that he has left
    StartTask(StartUp());
  }

  Routine StartUp() {
    IEventMask::Instance()->Show(MaskType::Transition);
    BgmManager::PlayCommon();
    const auto events = co_await api->GetEventAreaList();
    // Without a list the routine ends here, before anything is filled in or the transition starts.
    if (!events) co_return;
    questEventTopModel = *events;
    questEventTopModel.SetTab(tabTypeReserved);
    questEventTopList->Initialize(questEventTopModel);
    InitializeQuestHeader();
    co_await EndOfFrame();
    // The position is a share of the scrollable height, 1 at the top and 0 at the bottom, so it is
    // set after the frame in which the entries were filled in.
    questEventTopList->ListOf(tabTypeReserved).SetNormalizedPosition({0, listPosition});
    StartTransitionInAnimation();
  }

  void Enter(int questAreaMstId, std::optional<EventTemporaryStoredData> data) {
    // Has to be read before the screen changes. A list left at 0.4 opens at 0.4 again if the tab
    // stays the same.
    listPosition = questEventTopList->ListOf(tabTypeReserved).NormalizedPosition().y;
    IEventMask::Instance()->Show(MaskType::Scene);
    // Photo areas have a screen of their own, which is given neither the area nor the data.
    if (LoadedConfig::IsPhotoEventArea(questAreaMstId)) return OnTransitionSceneStart(SceneType::PhotoEditor);
    extension->TransitionToQuestStageMenuSceneFromEvent(questAreaMstId, std::move(data));
  }

  // --- Keys

  // From 0; none that are locked end the task.
  int IndexOf(const Ref<QuestEventParts>& parts) const {
    // Compares by area id. With three locked areas an unknown id gives 3, and at(3) throws.
    const auto& areas = questEventTopModel.questEventLockQuestAreaModelList;
    const auto found = std::ranges::find(areas, parts->SelectedAreaMstId(), [](const auto& area) {
      return area->questEventLockQuestAreaDataModel.questAreaMstId;
    });
    return static_cast<int>(found - areas.begin());
  }

  Routine OfferKeys(Ref<QuestEventParts> parts) {
    const auto items = co_await ItemModelRepository::GetAllFromCacheOrDownload(api->ShowError);
    if (!items) co_return;
    const auto& area = questEventTopModel.questEventLockQuestAreaModelList.at(IndexOf(parts));
    QuestEventLockItemPopupView::InitData data{.questEventParts = parts};
    // Ids for which no item is found are left out, so the popup may get fewer keys than the area
    // names, or none.
    for (const int itemMstId : area->questEventLockQuestAreaDataModel.useItemMstIdList)
      if (const auto key = ItemModelRepository::GetByItemMstId(itemMstId)) data.keys.push_back(key);
    OnShowPopup(QuestEventLockItemPopupView::PopupName, data);
  }

  Routine UseKey(Ref<QuestEventLockItemPopupView> popup) {
    const int item = popup->SelectedQuestEventLockItemListParts()->ItemMstId();
    const Ref<QuestEventParts> parts = popup->Parts();
    // Three outcomes: no answer ends the task, an empty message unlocks at once, and a text is
    // first put to the player as a question.
    const auto message = co_await Masked(api->CheckLockQuestInfo(parts->SelectedAreaMstId(), item));
    if (!message) co_return;
    if (message->empty()) co_return co_await Unlock(popup, parts, item);
    // UseKey doesn't wait for the reply. It ends after showing the question, and agreeing starts
    // Unlock as a new task.
    const auto unlock = [=, this] { keyTask = StartTask(Unlock(popup, parts, item)); };
    OnShowPopup(CommonQuestionPopupName,
                GeneralPopupView::InitData{.description = QuestionOf(*message), .okAct = unlock});
  }

  static std::string QuestionOf(const std::string& message) {
    const std::string text = LocalizationManager::ReplaceLinebreaker(message);
    // A text such as "Server/abc" is a key to be looked up; one without that prefix is shown as it
    // came.
    return text.starts_with("Server/") ? LocalizationManager::LocalizeServer(text) : text;
  }

  Routine Unlock(Ref<QuestEventLockItemPopupView> popup, Ref<QuestEventParts> parts, int itemMstId) {
    const int index = IndexOf(parts);
    const auto& areas = questEventTopModel.questEventLockQuestAreaModelList;
    // The view counts from 1: the first of five areas is passed as 1 and 5.
    questEventTopList->SetScrollRectPosition(*parts, index + 1, static_cast<int>(areas.size()));
    OnHidePopupImmediate(popup);
    const auto opened = co_await Masked(api->UnlockQuest(parts->SelectedAreaMstId(), itemMstId));
    if (!opened) co_return;
    // The model is renewed first, because the entry is then drawn from the model's data. After a
    // failed request both stay locked.
    areas.at(index)->UpdateQuestEventLockQuestAreaDataModel(*opened);
    parts->SetOpenLockQuest(areas.at(index)->questEventLockQuestAreaDataModel);
    const auto sound = DefaultContainer::Resolve<ICommonSeConfig>()->SeUnlockAnimation();
    if (SoundManager::Instance()->NeedCue(sound)) SoundManager::Instance()->Play(sound);
  }

  template <class T>
  static RoutineOf<T> Masked(RoutineOf<T> call) {
    // The mask lasts as long as the awaited call and goes when the routine ends, also by an
    // exception.
    const EventMaskCanvasScope mask(MaskType::Scene);
    co_return co_await call;
  }

  // The list opens on the tab and at the place where it was left.
  static constexpr float top = 1;
  static inline TabType tabTypeReserved = TabType::EventQuest;
  static inline float listPosition = top;

  WIRED(QuestHeaderParts, questHeaderParts);
  WIRED(TransitionSceneBackButton, backButton);
  WIRED(Text, titleText);
  WIRED(QuestEventTopList, questEventTopList);
  TopModel questEventTopModel;
  TaskHandle keyTask;
};

SCENE("QuestEventTop", QuestEventTopController);

}  // namespace Varek::Controller::QuestEventMap
