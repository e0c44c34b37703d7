/*
 * Lists the battles that can be joined on three tabs and leads from a chosen one to the stand-by.
 * The opening sequence fetches the lists of all three tabs into the model and then goes through
 * the tab handler, so that opening and tapping show a tab in the same way. Later updates fetch a
 * single tab. The filter applies to the random tab alone, and its stored value is tidied the first
 * time that tab is shown.
 */
#include "game/config/quest_out_battle/QuestOutBattleDefine.h"
#include "game/controller/quest_out_battle/QuestPartyScreen.h"
#include "game/data/quest_out_battle/QuestStoredValues.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/event_handler/quest_out_battle/QuestPartyEvents.h"
#include "game/view/common/button/TransitionButtons.h"
#include "game/view/quest_out_battle/QuestHeaderParts.h"
#include "game/view/quest_out_battle/party/QuestUnitTopView.h"

namespace Varek::Controller::QuestOutBattle {

// The battles of other players that can be joined now.
class QuestUnitTopController : public QuestPartyScreen,
                               public IQuestJoinStageSelectButtonEventHandller,
                               public IQuestJoinUpdateButtonEventHandller,
                               public ICombatRefineOkButtonEventHandler {
 public:
  using TabType = QuestUnitTopModel::TabType;

  void OnClickJoinStageSelectButton(int questDataId) override {
    const auto found = model.GetQuestJoinStageModelByQuestDataId(questDataId);
    // The list may have been replaced since the button was drawn, so an id that is no longer in it
    // is ignored. The mask goes up only after this check, as nothing would follow to take it down.
    if (questDataId < 1 || !found) return;
    const auto& battle = found->questJoinStageDataModel;
    IEventMask::Instance()->Show(MaskType::Scene);
    QuestUserStoredDataModelRepository::SetQuestStageMstId(battle.questStageMstId);
    // The area isn't among the arguments of the transition, so it has to be stored before the
    // scene changes.
    QuestUserStoredDataModelRepository::SetQuestAreaMstId(battle.questAreaMstId);
    Extension::TransitionToQuestUnitStandBySceneAsJoinBattle(battle.questStageMstId, battle.battleNum, questDataId,
                                                             battle.isGve);
  }

  void OnClickUpdateButton() override { StartTask(Reload()); }

  void OnClickTabButton(TabType tabType) override {
    // Sets the tab in the model and the one remembered for the next visit in a single step.
    model.SetTab(tabTypeReserved = tabType);
    questUnitTopView->SetQuestUnitTopView(tabType);
    questUnitTopView->InitializeView(model);
    // The exchange is reached only for the random tab, so opening another tab first doesn't use up
    // the refresh. From the second time on it returns true and nothing is started.
    if (tabType == TabType::Random && !std::exchange(hasRefreshedFilter, true))
      StartTask(RefreshCombatRefinementConfigValue());
  }

  void OnCombatRefinementButtonClicked() { OnShowPopup(QuestOutBattleDefine::popupNameCombatRefinementPopup); }
  void OnCombatRefineOkButtonClicked() override {
    // The popup with the filter is closed first, then the current tab is fetched again with the
    // new values.
    if (IsOpenPopup()) OnHidePopup(GetCurrentPopupView());
    OnClickUpdateButton();
  }
  void OnCombatRefineValueChanged() override { questUnitTopView->SetCombatRefineButtonStatus(); }

  // The battle that led here is over, or has refused the player.
  void OnTransitionSceneBackStart() override {
    const std::string backScene = GetBackScene();
    if (backScene == NameOf(SceneType::QuestResult) || backScene == NameOf(SceneType::QuestUnitStandBy))
      return Extension::TransitionToQuestMenuScene();
    QuestPartyScreen::OnTransitionSceneBackStart();
  }

 private:
  void OnCreate() override {
    UseBackgroundOfArcUpTo(QuestMapGroupType::Real);
    QuestPartyScreen::OnCreate();
    questUnitTopView->combatRefineButton->onClick.Add({this, &QuestUnitTopController::OnCombatRefinementButtonClicked});
  }

  void OnStart() override { StartTask(StartSequence()); }

  Routine StartSequence() {
    IEventMask::Instance()->Show(MaskType::Transition);
    // The tabs are fetched one after another, and the first failure ends the sequence before
    // anything is shown.
    for (const auto tab : {TabType::Random, TabType::Friend, TabType::GuildMember})
      if (!co_await Fetch(tab, Api::OnError)) co_return;
    // Uses the handler of the tab buttons, which also starts the refresh of the filter if the list
    // opens on the random tab.
    OnClickTabButton(tabTypeReserved);
    titleText->SetText(QuestOutBattleDefine::sceneTitleQuestUnitTop());
    InitializeQuestHeader();
    co_await EndOfFrame();
    StartTransitionInAnimation();
  }

  RoutineOf<bool> Fetch(TabType tab, ApiErrors onError) {
    const auto battles = co_await Api::GetUnitQuestList(QuestUnitTopModel::ConvertTabToJoinType(tab), onError);
    if (!battles) co_return false;
    // Only the random list is narrowed by the filter. Friends and guild members are shown in full.
    model.SetQuestJoinStageModelList(tab,
                                     tab == TabType::Random ? QuestUnitTopModel::GetRefinedList(*battles) : *battles);
    co_return true;
  }

  Routine Reload() {
    // The tab is read before the wait, so the answer is stored under the tab that asked for it,
    // even if the player has turned to another one meanwhile. The view is redrawn only after a
    // success.
    if (co_await Fetch(model.Tab(), Api::ShowError)) questUnitTopView->InitializeView(model);
  }

  // The filter forgets the events that are over. When nothing is left of it, it has narrowed the list for no reason.
  Routine RefreshCombatRefinementConfigValue() {
    const auto events = co_await Api::GetEventAreaList();
    if (!events) co_return;
    std::vector<int> areaIds;
    for (const auto& event : events->questEventAreaModelList)
      std::ranges::copy(event->JoinableAreaMstIds(), std::back_inserter(areaIds));
    // Remembered before the old events are deleted, because only the change from refined to not
    // refined calls for a new list. If the filter held area 12 alone and just 14 and 15 can be
    // joined, nothing is left and the list is fetched again. If it held 12 and 14, it still
    // narrows the list and no request is made.
    const bool wasRefined = CombatRefinementConfigValue::IsRefine();
    CombatRefinementConfigValue::DeleteOldEvent(areaIds);
    if (wasRefined && !CombatRefinementConfigValue::IsRefine() && co_await Fetch(TabType::Random, Api::ShowError))
      questUnitTopView->InitializeView(model);
  }

  // Static, so it outlasts the controller, which is made anew with its scene, while the model and
  // hasRefreshedFilter start afresh.
  static inline TabType tabTypeReserved = TabType::Random;  // the list opens on the tab that it was left on

  WIRED(QuestHeaderParts, questHeaderParts);
  WIRED(TransitionSceneBackButton, backButton);
  WIRED(Text, titleText);
  WIRED(QuestUnitTopView, questUnitTopView);
  QuestUnitTopModel model;
  bool hasRefreshedFilter{};  // with the first look at the only tab that is filtered
};

SCENE("QuestUnitTop", QuestUnitTopController);

}  // namespace Varek::Controller::QuestOutBattle
