/*
 * Turns the quest result screen into that of a raid battle by overriding single steps of
 * QuestResultController. The result is fetched by the questDataId of the initial data, the score
 * popup opens by itself if there is a record, and leaving leads back to the summon top. The score
 * button stays off until the step that is otherwise the tutorial's.
 */
#include "engine/core/Log.h"
#include "game/controller/quest_out_battle/QuestResultController.h"
#include "game/event_handler/gve_out_battle/GveOutBattleInitialData.h"

namespace Varek::Controller::GveOutBattle {

using View::GveOutBattle::GveScoreResultInitialData;

// The result of a battle with a raid's boss: that of any quest, with the score that it has brought to the guild.
class GveResultController : public QuestOutBattle::QuestResultController {
 public:
  using InitialData = GveResultInitialData;

  void Initialize(const BaseInitialData& data) override {
    // Only these three fields are handed to the base's initial data; its other fields take their
    // defaults.
    if (const auto* given = data.As<InitialData>())
      initial = {.questDataId = given->questDataId,
                 .questStageMstId = given->questStageMstId,
                 .characterMstId = given->characterMstId};
  }
  void OnShowScoreResult() { OnShowPopup("GveScoreResultPopup", GveScoreResultInitialData{questResultModel}); }
  // No tutorial runs here; the step only enables the score button.
  void ExcuteQuestResultTutorial() override { scoreButton->SetInteractable(true); }
  // It closes the score, and does nothing else.
  void OnPressAndroidBackKey() override { BaseController::OnPressAndroidBackKey(); }

 private:
  void OnCreate() override {
    QuestResultController::OnCreate();
    scoreButton->onClick.Add({this, &GveResultController::OnShowScoreResult});
    // The popup reads questResultModel, which hasn't been fetched yet at this point.
    scoreButton->SetInteractable(false);
  }

  void OnStart() override {
    Log::Debug("questDataId {}", initial.questDataId);
    QuestResultController::OnStart();
  }

  RoutineOf<Ptr<QuestResultModel>> FetchResult() override { return Api::GetResult(initial.questDataId, false, true); }

  Routine ShowResult() override {
    co_await MoveIn();
    isSceneLoaded = true;
    // Without a history record there is no score to open, and the result is shown alone.
    if (questResultModel->gveResultHistoryRecord) OnShowScoreResult();
    questResultView->InitializeView(questResultModel, false, false, false);
    ShowResultEffect();
  }

  void Leave() override { OnTransitionSceneStart(SceneType::GveSummonTop); }
  void LeaveTutorialResult() override { OnTransitionSceneStart(SceneType::QuestStageMenu); }

  WIRED(Button, scoreButton);
};
SCENE("GveResult", GveResultController);

}  // namespace Varek::Controller::GveOutBattle
