/*
 * Plays a score screen as one fixed course: black, load, a second's pause, fade in, fill, wait for
 * a touch, fade out, go on. The base class owns that course and its guards, and the two screens
 * supply what is loaded, what is shown and where it leads. The result reads the score that the
 * play left in the stored values. From there an infinite shooting stage goes on to the ranking and
 * other stages go back to the stage menu. The ranking fetches its list from the server and then
 * leads to the same menu.
 */
#include "game/controller/space_starwisps/StarwispsScoreScreens.h"

#include "common/manager/sound/SoundManager.h"
#include "engine/motion/Animator.h"
#include "game/config/ConfigModels.h"
#include "game/config/ConfigRepository.h"
#include "game/controller/common/NavigatorTalkControllerExtension.h"
#include "game/data/space_starwisps/SpaceStarwispsResultValue.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/event_handler/quest_out_battle/QuestMenusInitialData.h"
#include "game/manager/bgm/BgmManager.h"
#include "game/manager/se/SeManager.h"
#include "game/model/quest_out_battle/stage/QuestStageMstModels.h"
#include "game/model/quest_out_battle/stage/QuestVarekStageDataModel.h"
#include "game/view/common/NavigatorTalkParts.h"

namespace Varek::Controller::SpaceStarwisps {

SCENE("SpaceStarwispsResult", SpaceStarwispsResultController);
SCENE("SpaceStarwispsRanking", SpaceStarwispsRankingController);

static constexpr const char* soundSheet = "se_starwisp";

// --- Both

void StarwispsScoreScreen::OnStart() {
  fadeBlackAnim->Play("BlackFade_Blk");
  StartTask(StartSequence());
}

Routine StarwispsScoreScreen::StartSequence() {
  // Held by the coroutine itself, so the mask lasts over both waits and goes when the sequence
  // ends.
  const EventMaskCanvasScope mask(MaskType::Transition);
  SoundManager::Instance()->LoadCueSheet(soundSheet);
  // Has to finish before Fill, which on the ranking screen shows the answer fetched here.
  co_await Load();
  co_await Seconds(1);
  fadeBlackAnim->SetBool("In", true);
  Fill();
  isReady = true;
}

// The touch and the back key both end here. Until the page is filled isReady turns them away, and
// afterwards the running task does, so the way out starts once however often it is asked for.
void StarwispsScoreScreen::TouchToNext() {
  if (isReady && !leaving.IsRunning()) leaving = StartTask(LeaveSequence());
}

Routine StarwispsScoreScreen::LeaveSequence() {
  const EventMaskCanvasScope mask(MaskType::Transition);
  SeManager::PlaySeBase(soundSheet, "UFO_ButtonTap");
  fadeBlackAnim->Play("BlackFade_Out");
  // Gives the fade its time before the scene changes under it.
  co_await Seconds(1);
  Page()->SetActivePageFrontFadePartsObj(false);
  GoOn();
  co_await Seconds(1);  // a touch meanwhile doesn't go on twice
}

// Guides who talk over the screen keep the key from it, as they do the touch.
void StarwispsScoreScreen::OnPressAndroidBackKey() {
  const bool isCovered = IsOpenPopup() || SceneObject::FindFirst<View::Common::NavigatorTalkParts>();
  if (isCovered)
    BaseController::OnPressAndroidBackKey();
  else
    TouchToNext();
}

void StarwispsScoreScreen::GoToStages(int questAreaMstId) {
  OnTransitionSceneStart(std::string(NameOf(SceneType::QuestStageMenu)),
                         QuestStageMenuInitialData{.questAreaMstId = questAreaMstId, .isEventQuest = true});
}

// --- The result

void SpaceStarwispsResultController::Initialize(const BaseInitialData& data) {
  // With data of another type the id stays 0. Fill then shows an empty stage name, and GoOn works
  // with the blank model's area.
  if (const auto* initial = data.As<InitialData>()) questStageMstId = initial->questStageMstId;
}

bool SpaceStarwispsResultController::IsInfiniteShootingStage() const {
  return ConfigRepository::Get<Config::SpaceStarwispsConfigModel>().IsInfiniteShootingStage(questStageMstId);
}

void SpaceStarwispsResultController::OnStart() {
  BgmManager::StopBgmAll();
  StarwispsScoreScreen::OnStart();
}

// The navigators talk over the screen, which doesn't wait for them.
Routine SpaceStarwispsResultController::Load() {
  // A first reward not yet received stands for a first clear. The talk belongs to that clear of an
  // infinite shooting stage, and in other cases there is nothing to load.
  const bool isFirst = !QuestVarekStageDataModelRepository::HasGotFirstRewardByQuestStageMstId(questStageMstId);
  if (!IsInfiniteShootingStage() || !isFirst) co_return;
  const auto naviExtension = NavigatorTalkControllerExtension::Of(*this);
  // Started as a task of its own and not awaited, so Load returns at once and the screen fades in
  // meanwhile. When the talk ends, the music is stopped again, as OnStart did.
  if (naviExtension->Initialize(NavigatorTalkType::EventQuestClear, questStageMstId))
    StartTask(naviExtension->WaitEndNavigatorTalk([] { BgmManager::StopBgmAll(); }));
}

void SpaceStarwispsResultController::Fill() {
  const std::string stageName =
      questStageMstId >= 1 ? QuestStageMstModelRepository::GetByQuestStageMstId(questStageMstId).OrBlank().name : "";
  const auto result = StoredValueBase::GetValue<SpaceStarwispsResultValue>();
  // Kept in the member because GoOn hands it to the ranking later.
  highScore = result.HighScore;
  spaceStarwispsResultView->SetUI(stageName, result.Score, highScore, result.IsNewHighScore, IsInfiniteShootingStage());
}

void SpaceStarwispsResultController::GoOn() {
  // Needed on both ways: the ranking merely carries the area along for its own return to the stage
  // menu.
  const int area = QuestStageMstModelRepository::GetByQuestStageMstId(questStageMstId).OrBlank().questAreaMstId;
  if (!IsInfiniteShootingStage()) return GoToStages(area);
  OnTransitionSceneStart(std::string(NameOf(SceneType::SpaceStarwispsRanking)),
                         SpaceStarwispsRankingInitialData{area, highScore});
}

// --- The ranking

void SpaceStarwispsRankingController::Initialize(const BaseInitialData& data) {
  if (const auto* initial = data.As<InitialData>()) {
    questAreaMstId = initial->questAreaMstId;
    highScore = initial->highScore;
  }
}

Routine SpaceStarwispsRankingController::Load() {
  // If the request fails, the errors are shown and lead to the event top, as there is no list to
  // show.
  const auto leadBack = ShowErrors([this] { OnTransitionSceneStart(SceneType::QuestEventTop); });
  ranking = *co_await SpaceStarwispsApi::GetRankingInfo({}, leadBack);
}

void SpaceStarwispsRankingController::Fill() {
  spaceStarwispsRankingView->SetData();
  spaceStarwispsRankingView->SetUI(ranking, highScore);
}

}  // namespace Varek::Controller::SpaceStarwisps
