/*
 * Shared behaviour of the screens that list an area's stages: loading the menu model, showing it,
 * playing the area's music and movies, and switching an event between its levels. LoadModel has to
 * succeed before the view, music and movie methods are used, since they read the model unchecked.
 * A change of level stores the choice, works out the matching area and runs the whole sequence
 * again in SwitchLevel.
 */
#include "game/controller/quest_out_battle/QuestStageListScreen.h"

#include "game/config/quest_out_battle/QuestOutBattleDefine.h"
#include "game/controller/quest_out_battle/AreaMovies.h"
#include "game/view/quest_out_battle/QuestBossViews.h"

namespace Varek::Controller::QuestOutBattle {

static constexpr float switchPause = 0.2f;

void QuestStageListScreen::OnEnable() {
  BaseQuestOutBattleController::OnEnable();
  // The screen can be enabled before its model has been loaded. On later occasions this brings the
  // area's music back.
  if (questStageMenuModel) PlayAreaBgm();
}

RoutineOf<bool> QuestStageListScreen::LoadModel(int questAreaMstId) {
  const auto menu = co_await extension->InitializeStageDataModel(questAreaMstId);
  // Replaced only on success, so a failed load leaves the former model in place.
  if (menu) questStageMenuModel = menu;
  co_return static_cast<bool>(menu);
}

void QuestStageListScreen::InitializeView() {
  mainPageParts->Show(*questStageMenuModel, FirstPosition());
  InitializeQuestHeader();
}

Ptr<QuestVarekStageModel> QuestStageListScreen::FirstStageIfNotCleared() const {
  const auto& stages = questStageMenuModel->questVarekStageModelList;
  // The first reward serves as the sign of a clear. An empty list gives null as well, so callers
  // can't tell the two cases apart.
  return stages.empty() || stages.front()->questVarekStageDataModel.hasGotFirstReward ? nullptr : stages.front();
}

Routine QuestStageListScreen::DownloadMovieResource(int questAreaMstId) {
  return AreaMovies::Download(questAreaMstId, questStageMenuModel->questVarekStageModelList);
}

// The list that opens after the movie takes this one's place in the history.
bool QuestStageListScreen::PlayBannerMovie(int questAreaMstId) {
  if (!MovieResourceManager::CheckPlayMovie(MovieResourceType::tapQuestBanner, questAreaMstId,
                                            Reopening(questAreaMstId)))
    return false;
  RemoveCurrentQueueData();
  return true;
}

void QuestStageListScreen::PlayAreaBgm() {
  const auto& area = *questStageMenuModel->varekQuestAreaMstModel;
  PlayBgm(area.cueSheetName, area.cueName);
}

// After a lost battle the screen is opened without a word of the event: its map tells.
void QuestStageListScreen::OnClickChangeMapLevelButton(QuestLevelType questLevelType) {
  // The task handle blocks a second switch until the first has run to its end, including its
  // closing pause.
  if (switching.IsRunning() || !questStageMenuModel || !questStageMenuModel->IsEventQuest()) return;
  if (questLevelType == QuestLevelType::Hard && !questStageMenuModel->canHardMode) return;
  // Must come before the area is looked up, because the lookup takes the stored level into account
  // and would otherwise find the area of the old one.
  QuestUserStoredEventMapDataModelRepository::Upsert(questStageMenuModel->varekQuestMapMstModel.MapGroupNum(),
                                                     questLevelType);
  const int area =
      extension->GetQuestAreaMstIdConsideringLocalData(questStageMenuModel->varekQuestAreaMstModel->questAreaMstId);
  Selection::SetQuestAreaMstId(area);
  switching = StartTask(SwitchLevel(area));
}

Routine QuestStageListScreen::SwitchLevel(int questAreaMstId) {
  mainPageParts->SetSwitching(true);
  if (!co_await LoadModel(questAreaMstId)) co_return;
  InitializeView();
  co_await Seconds(switchPause);
  mainPageParts->SetSwitching(false);
  // Fetched before the banner movie is tried, so that its files are there.
  co_await DownloadMovieResource(questAreaMstId);
  PlayBannerMovie(questAreaMstId);
  PlayAreaBgm();
  const auto& area = *questStageMenuModel->varekQuestAreaMstModel;
  TalkBeforeFirstClear(*questStageMenuModel, area.cueSheetName, area.cueName);
  // Keeps the task running a little longer, so a tap on a level within these 0.2 seconds is still
  // ignored.
  co_await Seconds(switchPause);
}

void QuestStageListScreen::OnClickQuestBossDetailPopupButton(const Enemy& questEnemyMstModel) {
  OnShowPopup(QuestOutBattleDefine::popupNameAsQuestStageBossEnemyPopup,
              QuestStageBossEnemyConfirmPopup::InitialData{questEnemyMstModel});
}

void QuestStageListScreen::OnPressCharacter(CharacterModelPtr characterModel) {
  // Character details stay closed until the tutorial has been completed.
  if (questStageMenuModel->userModel->IsTutorialCompleted()) BaseController::OnClickCharacter(characterModel);
}

}  // namespace Varek::Controller::QuestOutBattle
