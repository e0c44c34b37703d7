/*
 * Puts a cleaning run behind a single screen object that is called from three sides: the run's own
 * events, those of the display and those of the stage. The two managers arrive through overloads
 * of OnSendInstance, and there is a member for each, so that a call from one side can be passed to
 * the other. The steps before the first wave are routines, which can wait without holding up the
 * frame. What has to outlast a single call, such as the server's response, the user as saved and
 * the flags for requests and closing, is kept in the private members.
 */
#pragma once
#include "game/controller/common/BaseController.h"
#include "game/data/clean/CleanRecords.h"
#include "game/event_handler/clean/CleanEvents.h"
#include "game/event_handler/tutorial/TutorialEvents.h"
#include "game/manager/clean/CleanUiManager.h"

namespace Varek::Net::Http::Clean {
// A declaration is enough here because the class holds the response by unique_ptr. Code that
// creates, reads or deletes it needs the full definition.
struct CleanCheckRes;
}

namespace Varek::Controller::Clean {

using Manager::Clean::CleanPlayManager;
using Manager::Clean::CleanUiManager;

// The screen of the cleaning game. It prepares a run with the server, reports its waves and its end, and leads home.
// The display and the stage are scenes beside it, which it holds together: what either says goes to the other.
class CleanController : public BaseController,
                        public ICleanEventHandler,
                        public ICleanUiEventHandler,
                        public ICleanPlayEventHandler,
                        public IMiniTutorialConversationPopupEventHandler {
 public:
  CleanController();
  // Needs a body where CleanCheckRes is complete, since destroying the unique_ptr deletes the
  // response. An inline body here would see only the forward declaration.
  ~CleanController() override;

  bool IsFreeCleaning() const { return isFreeCleaning; }

  BackType ViewBackType() const override { return BackType::None; }
  bool IsViewHeader() const override { return false; }
  bool IsViewFooter() const override { return false; }
  bool IsShowTouchParticle() const override { return false; }
  bool IsPlayBgmCommon() const override { return false; }

  void OnPressAndroidBackKey() override;
  void SceneEnd();
  void TransitionSceneStart(SceneType sceneType);
  void OnClickBanner(int announceMstId);
  // Being static, it has no screen to read from, so whatever it needs from the run must come in as
  // arguments.
  static int CalculateEnemyExp(int exp, int level, int expBonusRate);

  // ICleanEventHandler
  void OnCleanWaveEnd(int currentWave, int getAp, int getExp, int getEnemyDown, int currentSpecialPoint) override;
  // Shares its name with the stage's OnCleanEnd() further down. The one with totals is a routine
  // that can wait, the other a plain call, and the arguments decide which is meant.
  Routine OnCleanEnd(int currentWave, int getAp, int getExp, int getEnemyDown) override;

  // ICleanUiEventHandler
  using BaseController::OnSendInstance;
  // The using line above keeps the base's overloads visible, which the two declared in this class
  // would otherwise hide.
  void OnSendInstance(Ref<CleanUiManager> manager) override;
  void OnPauseSetting(bool flag) override;
  void OnUiUpdate(int gainAp, int gainExp, Vector2 targetPos, float typeSize) override;
  void OnRankUp(int exp, int level) override;
  void OnTutorialPlayPosExchange(int num, const Places& targetPos) override;
  void OnTutorial01Prepare(const Places& targetPos) override;
  void OnTutorial03End() override;
  // The answer goes out through the reference, as the call returns nothing.
  void OnGetIsComment(bool& isComment) override;
  void OnClickCleanEnd() override;
  void OnClickCleanRankupEnd() override;
  void OnStartInit(const Model::User::UserModel& ownModel, float limitTime, float elapsedTime,
                   float startdelay) override;
  void OnCharacterCommentInit(Data::Mst::CleaningStoryType type) override;
  void OnClickPause() override;
  void OnClickResetPause() override;

  // ICleanPlayEventHandler
  void OnSendInstance(Ref<CleanPlayManager> manager) override;
  void OnBattlePlayable(bool enable) override;
  void OnCreateFirstEnemy(float waitTime) override;
  void OnCleanEnd() override;
  void OnEnemyAppearEffect(Vector3 createPos) override;
  void OnScreenCameraShakeWithTime(float term) override;
  // The body is empty, so action values from the stage end here.
  void OnViewCharacterActionValue(Ref<SceneObject>, int, int, int, float) override {}

  void WhenMiniTutorialConversationFinished() override;

 private:
  using Errors = std::function<void(const std::vector<BriscResError>&)>;

  void OnCreate() override;
  void OnStart() override;
  void OnDestroy() override;

  // The way to the first wave.
  Routine StartSequence();
  Routine AddDisplay();
  Routine PlayNavigatorTalk();
  Routine AddStage();
  Routine LoadSpecialLooks();
  Routine FinishTutorialStep();
  Routine LoadStoryLines();
  void ScheduleReminder() const;

  Errors LeadHome();  // nothing has begun yet
  Errors LeadToTitle(const char* text);
  void SetPause(bool isPaused);
  Routine ShowPopups();

  Ref<CleanUiManager> uiManager;
  Ref<CleanPlayManager> playManager;
  std::string playScene;
  std::unique_ptr<Net::Http::Clean::CleanCheckRes> cleanCheckRes;
  Ptr<Model::User::UserModel> userModelSave;  // as it was before the run
  Ptr<Model::Character::CharacterModel> characterModel;
  Data::Clean::CleaningResultData cleaningResultData;
  int eventMiniTutorialId{};
  bool isFreeCleaning{}, isExecuteCleanEndApi{}, isExecuteCleanWaveEndApi{};
  // Unlike the flags around it, this one starts as true: the mini tutorial counts as finished
  // until something sets it to false.
  bool isFinishedMiniTutorial = true, nowOnSceneEnd{};
  TaskHandle closing;
};

}  // namespace Varek::Controller::Clean

namespace Varek {
using Controller::Clean::CleanController;
}  // namespace Varek
