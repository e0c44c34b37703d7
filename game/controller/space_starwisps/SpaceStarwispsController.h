#pragma once
#include "game/controller/common/BaseController.h"
#include "game/event_handler/quest_event_map/QuestEventInitialData.h"
#include "game/event_handler/space_starwisps/SpaceStarwispsEvents.h"
#include "game/view/space_starwisps/StarwispsField.h"
#include "game/view/space_starwisps/StarwispsParts.h"

namespace Varek::Controller::SpaceStarwisps {

namespace Views = View::SpaceStarwisps;

// The shooting game that some stages are played as, from the first formation to the way to the result. It counts
// points, credits and waves and reads the controls; StarwispsField is the stage, and StarwispsFormation marches there.
//
// At any time one sequence runs at most: the start, a change of wave, or the end. An end that comes during a change
// takes its place.
class SpaceStarwispsController : public BaseController, public ISpaceStarwispsEventHandler {
 public:
  using InitialData = SpaceStarwispsInitialData;
  static constexpr int UFO_POINT_50 = 50, UFO_POINT_100 = 100, UFO_POINT_150 = 150, UFO_POINT_300 = 300;

  BackType ViewBackType() const override { return BackType::Black; }
  bool IsViewHeader() const override { return false; }
  bool IsViewFooter() const override { return false; }
  bool IsShowTouchParticle() const override { return false; }
  bool IsPlayBgmCommon() const override { return false; }
  void Initialize(const BaseInitialData& data) override;
  void OnPressAndroidBackKey() override;

  bool IsInfiniteShootingStage() const;

  // ISpaceStarwispsEventHandler
  void GetPoint(int point, const Vector3& place) override;
  void DiePlayer() override;
  void SoundStopUFO() override;
  void OnPointerDrag(const Pointer& pointer) override;
  void OnPointerDragUp(const Pointer& pointer) override;
  void AttackButtonClick() override;
  void AutoAttack() override;
  void ClickPause() override;

 private:
  using Errors = std::function<void(const std::vector<BriscResError>&)>;
  static constexpr float attackCoolTime = 0.7f, ufoGenMinTime = 25, ufoGenMaxTime = 30, talkStartDelayTime = 2;

  class Header : public Component {
   public:
    WIRED(Views::ScoreSpriteController, scoreView);
    WIRED(Views::CreditSpriteController, creditView);
    WIRED(Button, pauseButton);
  };

  void OnStart() override;
  void OnUpdate() override;
  void OnDestroy() override;

  Routine Init();
  Routine NextStage();
  Routine ReInit();
  Routine AppearEnemy();
  Routine EndStage(bool isGameOver);
  void ChangeWave();
  void End(bool isGameOver);
  void TidyUp();
  void ShowMessage(const std::string& text, bool isBlinking = false);
  Errors LeadHome();
  void SetPause(bool value);

  void CoolDown();
  void SteerPlayer();
  void AdvanceUFO();
  void CreateUFO();
  void CreateBullet();
  void AutoAttackFunction();
  Routine FireByItself();
  void SwitchAuto(bool isOn);
  static void PlaySe(const char* name);

  WIRED(SceneObject, uiBody);  // of the points that rise
  WIRED(Header, headerObject);
  WIRED(Views::JoystickController, joystick);
  WIRED(Views::ShotTrigger, ShotButton);
  WIRED(Button, autoAttackButton);
  WIRED(SceneObject, autoAttackButtonOn);
  WIRED(Views::StarwispsTalk, talkPos);
  WIRED(Text, centerMessage);
  WIRED_AS(Animator, messageAnimator, "centerMessage");
  WIRED(SceneObject, fadePause);
  WIRED(Animator, fadeBlackAnim);
  WIRED_TEMPLATE(Views::PointText, pointTextPrefab);
  AUTHORED(int, haveLife, 2);                         // credits left
  AUTHORED(std::vector<std::string>, playerSprites);  // Varada, Dadiru
  AUTHORED(std::vector<std::string>, buttonSprite);   // while it runs, while it pauses

  Ref<Views::StarwispsField> field;
  Ref<Views::SpaceStarwispPlayer> player;
  Ref<Views::StarwispsFormation> formation;
  Ptr<Model::SpaceStarwisps::StarwispsMappingModel> starwispsMappingModel;

  int questStageMstId{}, wave = 1, getScore{};
  int playerType{}, backgroundType{}, minusEnemyBasePosition{}, enemySpeedMagnification{};
  bool isPlayTime{};      // the first wave has come
  bool isChangingTime{};  // a sequence runs
  bool isGameEnd{};
  bool isPlayerDie{}, isRestart{};  // isRestart: a credit was spent on the change that runs
  bool underLineCheck{};            // the formation has come to the ship
  bool isPaused{}, isAuto{};
  bool atackingCheck{};  // a shot cools down
  bool isDraging{};
  float attackCoolTimeCheck{}, ufoGenTime{}, checkDist{};
  TaskHandle change, autoFire;
};

}  // namespace Varek::Controller::SpaceStarwisps
