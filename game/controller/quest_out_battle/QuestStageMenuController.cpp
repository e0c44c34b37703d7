/*
 * Opens the stages of one area and leads on to the stand-by for a battle. StartUp takes the
 * opening data kept in opened, settles which area is meant, loads its model and then either leaves
 * for a story or a movie or shows the list. On the return from an introduction story the page and
 * the shared canvases stay hidden until the navigators' talk is over or the screen is disabled. A
 * click on a stage ends in GoToStandBy, which stores the scroll position so that FirstPosition can
 * give it back later.
 */
#include "game/controller/quest_out_battle/QuestStageMenuController.h"

#include "engine/ui/CanvasGroup.h"
#include "game/config/ConfigRepository.h"
#include "game/controller/common/NavigatorTalkControllerExtension.h"
#include "game/data/mirrow/MirrowConfigValue.h"
#include "game/data/quest_out_battle/QuestConfigValues.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/model/common/Mapped.h"
#include "game/view/common_canvas/BackCanvas.h"
#include "game/view/common_canvas/FooterCanvas.h"
#include "game/view/common_canvas/header/HeaderCanvas.h"

namespace Varek::Controller::QuestOutBattle {

SCENE("QuestStageMenu", QuestStageMenuController);

void QuestStageMenuController::OnCreate() {
  const auto group = SelectedData().QuestMapGroupType();
  // The comparison takes in every group declared from Impulse to Selection, so the order of the
  // enum's values matters here.
  if (group >= QuestMapGroupType::Impulse && group <= QuestMapGroupType::Selection)
    SetViewBackType(GetQuestBackgroundType());
  QuestStageListScreen::OnCreate();
  tutorialControllerExtension->tutorialMaskPartsParent = frontSpriteParts;
}

void QuestStageMenuController::Initialize(const BaseInitialData& data) {
  // Data of another type leaves opened and the event page as they are.
  const auto* initial = data.As<InitialData>();
  if (!initial) return;
  opened = *initial;
  eventPage->SetTemporaryStoredData(opened.questEventTemporaryStoredData);
}

// The steps depend on each other: the area is stored before the model is loaded, and the model is
// there before the view. StartTransitionInAnimation is reached only at the end and in
// ShowOnlyDescription; the other ways out return before it.
Routine QuestStageMenuController::StartUp() {
  IEventMask::Instance()->Show(MaskType::Transition);
  // Set on each start, so the flag of the opening data alone decides whether the canvases wait for
  // OnNavigatorTalkFinished.
  SetCanvasesHidden(opened.isReturnFromAreaIntroductionScenario);
  if (opened.isEventQuest && !MiniTutorialModel().HasQuestEventReleased()) co_return extension->OnEventsLocked();

  const auto chosen = co_await ChooseMirrowArea(AskedAreaMstId(opened.questAreaMstId));
  if (!chosen) co_return;
  const int area = opened.isEventQuest ? extension->GetQuestAreaMstIdConsideringLocalData(*chosen) : *chosen;
  // AskedAreaMstId falls back on this stored area when a later opening names none.
  Selection::SetQuestAreaMstId(area);
  if (!co_await LoadModel(area)) co_return;
  // A lastTime other than 0 asks for the description alone, so the stories, the list, the movies
  // and the talk below are passed over.
  if (opened.lastTime != 0) co_return co_await ShowOnlyDescription();
  if (const int normalArea = extension->CheckCanPlayHardMode(*questStageMenuModel); normalArea >= 1)
    if (!co_await LoadModel(normalArea)) co_return;
  // Needs the model but no view, so a story can take over before the list is built.
  if (CheckAndPlayScenario(area)) co_return;

  InitializeView();
  // The tutorial mask further down takes the list's scroll view as its target, so the list must
  // have settled its position first.
  co_await Until([this] { return mainPageParts->questStageMenuList->PositionInitComplete(); });
  co_await DownloadMovieResource(area);
  if (PlayBannerMovie(area)) co_return;

  if (IsTutorial())
    tutorialControllerExtension->SetTutorialMaskPartsWithTargetObjs(
        {mainPageParts->questStageMenuList->ReplyScrollView()});
  PlayAreaBgm();
  const auto& master = *questStageMenuModel->varekQuestAreaMstModel;
  CheckAndPlayNavigatorTalk(*questStageMenuModel, {this, &QuestStageMenuController::OnNavigatorTalkFinished},
                            master.cueSheetName, master.cueName);
  co_await NextFrame();
  StartTransitionInAnimation();
}

// Of the mirror's three areas the player's progress says which one is shown. Any other area stays as it is.
RoutineOf<std::optional<int>> QuestStageMenuController::ChooseMirrowArea(int questAreaMstId) {
  const auto mirrow = ConfigRepository::Get<Data::Mirrow::MirrowConfigValue>();
  const int areas[] = {mirrow.oneTimeQuestAreaMstId, mirrow.loopQuestAreaMstId, mirrow.normalQuestAreaMstId};
  // An area of 0 is passed on before its match counts, as an id left at 0 in the config would
  // equal it.
  if (questAreaMstId == 0 || std::ranges::count(areas, questAreaMstId) == 0) co_return questAreaMstId;
  const auto once = co_await extension->GetStageDataModelList(mirrow.oneTimeQuestAreaMstId);
  if (!once) co_return std::nullopt;
  // With areas 10 (one time), 20 (loop) and 30 (normal), asking for 30 gives 10 while a stage of
  // 10 still has its first reward to give. After that it gives 30 if both answers are cleared,
  // otherwise 20. An empty list counts as done, since all_of is true for it.
  if (!std::ranges::all_of(once->questVarekStageDataModels, &StageListRecord::hasGotFirstReward))
    co_return mirrow.oneTimeQuestAreaMstId;
  co_return MiniTutorialModel().IsClearBothMirrowAnswer() ? mirrow.normalQuestAreaMstId : mirrow.loopQuestAreaMstId;
}

// InitializeView has not run on this path, so the main page is switched off rather than shown
// unfilled.
Routine QuestStageMenuController::ShowOnlyDescription() {
  mainPageParts->GetObject().SetActive(false);
  PlayAreaBgm();
  OnQuestEventPageButtonClick();
  co_await NextFrame();
  StartTransitionInAnimation();
}

// True means that the story scene has been asked for and StartUp must stop. An area with no entry
// in the config, or with a story index of 0, has no introduction.
bool QuestStageMenuController::CheckAndPlayScenario(int questAreaMstId) {
  const auto first = FirstStageIfNotCleared();
  // The first stage is still not cleared on the return from the introduction, so without the flag
  // the same story would start over and over.
  if (opened.isReturnFromAreaIntroductionScenario || !first) return false;
  const auto story = FirstWith(ConfigRepository::Get<QuestStageConfigValue>().areaIntroductionScenarioList,
                               &AreaIntroductionScenarioData::questAreaMstId, questAreaMstId);
  if (!story || story->scenarioStoryIndex == 0) return false;
  OnTransitionSceneStart(
      "Scenario", StoryInitialAreaIntroductionData{.questAreaMstId = first->questVarekStageDataModel.questAreaMstId,
                                                   .questAreaIsEventArea = opened.isEventQuest,
                                                   .storyIndex = story->scenarioStoryIndex,
                                                   .storyNo = 1});
  return true;
}

// Between an area's introduction and the navigators' talk nothing else is to be seen.
void QuestStageMenuController::SetCanvasesHidden(bool isHidden) {
  // An unchanged state touches nothing, which makes the call from OnDisable harmless when the
  // canvases were never hidden.
  if (std::exchange(areCanvasesHidden, isHidden) == isHidden) return;
  // The screen's own parts only turn transparent and stay active, while the shared canvases below
  // are disabled as a whole. A part that does not exist is left out.
  for (const Ref<Component>& part : {Ref<Component>(mainPageParts), Ref<Component>(questHeaderParts)})
    if (part) part->GetObject().NeedComponent<CanvasGroup>()->SetAlpha(isHidden ? 0 : 1);
  for (const Ref<Component>& shared : std::initializer_list<Ref<Component>>{
           BackCanvas::Instance(), HeaderCanvas::Instance(), FooterCanvas::Instance()})
    if (shared) shared->GetComponent<Canvas>()->SetEnabled(!isHidden);
}

void QuestStageMenuController::RedirectToQuestStageMenu(int questAreaMstId, bool isEventQuest) {
  // Goes through Instance() and needs no object of this class, so the callback from Reopening
  // still works once the screen that made it is gone.
  Instance()->OnTransitionSceneStart("QuestStageMenu",
                                     InitialData{.questAreaMstId = questAreaMstId, .isEventQuest = isEventQuest});
}

void QuestStageMenuController::OnNavigatorTalkFinished() {
  SetCanvasesHidden(false);
  // The button for the event page appears only after the talk, and only if the map has an address
  // to announce.
  if (!questStageMenuModel->varekQuestMapMstModel->announceUrl.empty())
    mainPageParts->questEventPageWebViewButton->GetObject().SetActive(true);
  if (const auto background = BackCanvas::Instance()) background->SetBackground(ViewBackType());
}

void QuestStageMenuController::OnClickSelectStageButton(int questStageMstId, QuestStageStatueType stageStatus) {
  if (questStageMstId < 1 || stageStatus == QuestStageStatueType::Disable) return;
  // Both branches end in GoToStandBy; the ending stage merely has its talk first.
  if (EndingQuest::IsEndingQuestStage10(questStageMstId))
    StartTask(PlayEndingTalk(questStageMstId));
  else
    GoToStandBy(questStageMstId);
}

Routine QuestStageMenuController::PlayEndingTalk(int questStageMstId) {
  const auto navigator = NavigatorTalkControllerExtension::Of(*this);
  // If Initialize returns false there is no talk to wait for, and the stand-by follows at once.
  if (navigator->Initialize(NavigatorTalkType::Ending, questStageMstId)) co_await navigator->WaitEndNavigatorTalk();
  GoToStandBy(questStageMstId);
}

void QuestStageMenuController::GoToStandBy(int questStageMstId) {
  IEventMask::Instance()->Show(MaskType::Scene);
  Selection::SetQuestStageMstId(questStageMstId);
  // Only the area, the event flag and the position are kept. The flag for the return from the
  // introduction and lastTime fall back to their defaults, so coming back opens the full list
  // where it was left.
  UpdateCurrentInitialData(InitialData{.questAreaMstId = opened.questAreaMstId,
                                       .isEventQuest = opened.isEventQuest,
                                       .anchoredPosition = mainPageParts->questStageMenuList->AnchoredPosition()});
  extension->TransitionToQuestUnitStandBySceneAsCreateBattle(questStageMstId, questStageMenuModel->IsEventQuest());
}

// Opened for the description alone, the screen has nothing else to show.
void QuestStageMenuController::OnQuestEventPageButtonClick() {
  // Stays empty for the normal page; with a lastTime, leaving the page goes to Mypage.
  Callback<> leave;
  if (opened.lastTime != 0) leave = [this] { OnTransitionSceneStart(SceneType::Mypage); };
  eventPage->Open(*questStageMenuModel, opened.lastTime, leave, opened.questAreaMstId);
}

void QuestStageMenuController::OnTransitionSceneBackStart() {
  const auto mapType =
      questStageMenuModel ? questStageMenuModel->varekQuestMapMstModel.MapType() : QuestMapType::Normal;
  extension->BackSceneFromStageMenu(GetBackScene(), mapType,
                                    [this] { QuestStageListScreen::OnTransitionSceneBackStart(); });
}

}  // namespace Varek::Controller::QuestOutBattle
