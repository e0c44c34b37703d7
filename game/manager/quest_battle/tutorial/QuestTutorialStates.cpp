/*
 * Runs the battle tutorial as a graph of states around one QuestTutorialController. Start builds
 * the stage, WaveStart announces a wave, and Play then polls the script's step and the enemy count
 * on each update. From Play the way leads to Guide and back for a talk, through WaveMove and
 * WaveStart to the next wave, or through End to the next scene. The wave number and the step are
 * kept in the controller, while the flags that tell a state's first entry from later ones are its
 * own.
 */
#include "game/manager/quest_battle/tutorial/QuestTutorialStates.h"

#include "common/manager/sound/SoundManager.h"
#include "game/controller/quest_out_battle/QuestOutBattleControllerExtension.h"
#include "game/global/CommonUITools.h"
#include "game/manager/quest_battle/tutorial/QuestTutorialController.h"
#include "game/manager/se/SeManager.h"
#include "game/model/user/UserModel.h"

namespace Varek::Manager::QuestBattle {

// The states use controller without a null check, so the component must be on the same object.
void QuestTutorialFsmBase::OnCreate() { controller = GetComponent<QuestTutorialController>(); }

namespace {

constexpr int lentWeapon = 44, totalWaveNumber = QuestTutorialController::totalWaveNumber;
constexpr float fadeInDelay = 0.5f, fadeInTime = 1, dashTime = 2, restTime = 0.5f;

class QuestTutorialStart : public QuestTutorialFsmBase {
  void OnStateBegin() override { StartTask(StartStageInit()); }

  Routine StartStageInit() {
    const auto stage = controller->stage;
    controller->WaveNumberView();
    controller->BlackScreenView();
    Log::Debug("[Tutorial] Start!");
    co_await controller->SetupBackground();
    const auto user = co_await UserModelRepository::GetUserData(controller->ShowErrors(CommonUITools::GoToTitle));
    // Without a user the routine ends before its transition: the graph stays in Start and no
    // character is created.
    if (!user) co_return;

    for (const char* sheet : {"se_common", "se_gvg"}) SoundManager::Instance()->LoadCueSheet(sheet);
    SeManager::LoadBattleSeCueSheet();
    stage->CreateCharacter({QuestTutorialStage::playersPosition, user->name, controller->CharacterMstId(), lentWeapon});
    stage->CreateEnemyCharacter(controller->waveNumber);
    controller->SynchronizeStatusAnimation();
    co_await controller->Deck()->LoadArtSprite();
    co_await controller->Deck()->LoadCardSprite();
    while (!stage->HaveAllArrived()) co_await NextFrame();

    // Nothing is uncovered until HaveAllArrived is true. The dash of 1 second and the rest of 0.5
    // match the fade's delay and length, 0.5 + 1, so the enemies appear as it ends.
    controller->BlackViewSet(0, fadeInDelay, fadeInTime, false);
    stage->SlidePartyIn(fadeInTime, fadeInDelay);
    stage->CharacterDashStart();
    co_await Seconds(fadeInTime);
    stage->CharacterDashEnd();
    co_await Seconds(restTime);
    stage->NormalEnemyAppear();
    Transition(onFinish);
  }
};

class QuestTutorialWaveStart : public QuestTutorialFsmBase {
  // The exchange passes true on the first entry only, which plays the quest's opening; later
  // entries announce a wave.
  void OnStateBegin() override { StartTask(StartStageInit(std::exchange(startCheck, false))); }

  Routine StartStageInit(bool isStart) {
    if (isStart) {
      controller->Directions()->PlayQuestStartTutorial(Guarded(this, [this] { isAnnounced = true; }),
                                                       controller->waveNumber, totalWaveNumber);
      while (!isAnnounced) co_await NextFrame();
    } else {
      // WaveMove has created the enemies of waveNumber + 1, and only this increment makes their
      // wave the current one: after wave 1 it creates wave 2, and 2 is announced here.
      controller->Directions()->PlayWaveStartTutorial(++controller->waveNumber, totalWaveNumber);
      co_await Seconds(1);
    }
    controller->WaveNumberView();
    Transition(onFinish);
  }

  bool startCheck = true, isAnnounced{};
};

// Watches the script's step and the number of enemies. Only here does a card answer.
class QuestTutorialPlay : public QuestTutorialFsmBase {
 public:
  StateLink onShowGuide, onNextWave;

  void OnSkillAttack(int cardDataId, int cardMstId) override { controller->StartSkill(cardDataId, cardMstId); }

 private:
  bool IsLastWave() const { return controller->waveNumber >= totalWaveNumber; }

  void OnStateBegin() override {
    // WaveMove raises the step by one, but the first entry in the last wave jumps to lastWaveStep
    // instead. Later entries, such as the return from a talk, must not set it back.
    if (IsLastWave() && !std::exchange(checkLastWaveInit, true))
      controller->tutorialGuideNumber = QuestTutorialController::lastWaveStep;
  }

  void OnStateUpdate() override {
    const int enemyCount = controller->stage->enemyCount;
    // A step that is not yet shown goes first, so neither the end of a wave nor the boss can
    // overtake its talk.
    if (currentTutorialNum < controller->tutorialGuideNumber) return ShowGuide();
    if (enemyCount < 1) return EndWave();
    if (enemyCount == 1 && IsLastWave() && !std::exchange(controller->lastBossInit, true))
      controller->BossEnemyAppear();
  }

  void ShowGuide() {
    currentTutorialNum = controller->tutorialGuideNumber;
    controller->TutorialGuideIn();
    Transition(onShowGuide);
  }

  void EndWave() {
    if (IsLastWave()) return Transition(onFinish);
    // While the flag is false, a cleared wave first gets a talk: the step goes up and Guide opens.
    // Back in Play, with still no enemy and the flag now set, the graph moves on.
    if (std::exchange(controller->beforeWaveTransitionTalk, true)) return Transition(onNextWave);
    controller->tutorialGuideNumber++;
    ShowGuide();
  }

  int currentTutorialNum{};  // the last step whose talk was opened
  bool checkLastWaveInit{};
};

class QuestTutorialGuide : public QuestTutorialFsmBase {
 public:
  StateLink onToPlay;

 private:
  void OnStateUpdate() override {
    // guideCheck has to be true by the first update here and stay so during the talk, or Play
    // resumes at once.
    if (!controller->guideCheck) Transition(onToPlay);
  }
};

class QuestTutorialWaveMove : public QuestTutorialFsmBase {
  void OnStateBegin() override { StartTask(OnWaveChange()); }

  // The script doesn't go on without the enemies, at which the player's next action will aim.
  Routine OnWaveChange() {
    controller->stage->ClearEnemyObject();
    controller->stage->CreateEnemyCharacter(controller->waveNumber + 1);
    while (!controller->stage->HaveAllArrived()) co_await NextFrame();
    // Not awaited, so WaveStart is entered after 1 second and not after the dash of 2 seconds and
    // the rest.
    StartTask(MoveBackground(dashTime));
    co_await Seconds(1);
    // Raised only when the new enemies have arrived; it makes Play open the next talk.
    controller->tutorialGuideNumber++;
    Transition(onFinish);
  }

  Routine MoveBackground(float duration) {
    co_await controller->MoveBackground(duration, 1);
    controller->stage->CharacterDashStart();
    co_await Seconds(duration);
    controller->stage->CharacterDashEnd();
    co_await Seconds(restTime);
    controller->stage->NormalEnemyAppear();
  }
};

class QuestTutorialEnd : public QuestTutorialFsmBase {
  void OnStateBegin() override { StartTask(TutorialEndInit()); }

  Routine TutorialEndInit() {
    Log::Debug("End Tutorial");
    SeManager::PlaySeBase("se_battle", "004");
    controller->Directions()->PlayQuestClear(Guarded(this, [this] { isAnnounced = true; }));
    while (!isAnnounced) co_await NextFrame();
    controller->stage->PlayerWinningMotion();
    co_await Seconds(1);
    Transition(onFinish);
  }

  bool isAnnounced{};
};

class QuestTutorialTransitionNextScene : public QuestTutorialFsmBase {
  void OnStateBegin() override {
    Log::Debug("Load Next Scene... of Something");
    ControllerExtension::QuestOutBattle::QuestOutBattleControllerExtension::TransitionFromQuestTutorialBattle(
        controller->QuestStageMstId(), controller->CharacterMstId());
  }
};

}  // namespace

// Links go by name, so each must match a string given to Add, though that state may be added
// later, as WaveStart is. TransitionNextScene gets no link because the tutorial ends there.
void AddQuestTutorialStates(StateGraph& graph) {
  graph.Add<QuestTutorialStart>("Start")->onFinish = {"WaveStart"};
  graph.Add<QuestTutorialWaveStart>("WaveStart")->onFinish = {"Play"};
  const auto play = graph.Add<QuestTutorialPlay>("Play");
  play->onShowGuide = {"Guide"};
  play->onNextWave = {"WaveMove"};
  play->onFinish = {"End"};
  graph.Add<QuestTutorialGuide>("Guide")->onToPlay = {"Play"};
  graph.Add<QuestTutorialWaveMove>("WaveMove")->onFinish = {"WaveStart"};
  graph.Add<QuestTutorialEnd>("End")->onFinish = {"TransitionNextScene"};
  graph.Add<QuestTutorialTransitionNextScene>("TransitionNextScene");
}

}  // namespace Varek::Manager::QuestBattle
