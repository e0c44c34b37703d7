#pragma once
#include "game/event_handler/clean/CleanEvents.h"
#include "game/manager/clean/CleanTalk.h"
#include "game/view/clean/CleanHeaderView.h"
#include "game/view/clean/CleanViews.h"
#include "game/view/clean/TutorialClean.h"
#include "game/view/common/battle/CleaningResultViews.h"
#include "game/view/common/popup/PopupList.h"
#include "game/view/common_canvas/CanvasScalerExtension.h"
#include "game/view/quest_battle/QuestBattleDirectionContainerView.h"

namespace Varek::Manager::Clean {

// The display over the stage of the cleaning game. It keeps the clock and ends the run when that has run out; the stage
// and the server are reached through the screen (CleanEvents.h). Places are points on the screen.
class CleanUiManager : public Component {
 public:
  using UserModel = Model::User::UserModel;
  using CleaningResultData = Data::Clean::CleaningResultData;
  using Places = ICleanUiEventHandler::Places;

  Ref<View::Common::PopupList> popupList;  // the screen's

  float PlayTimeLimit() const { return playTimeLimit; }  // the seconds that are left
  bool IsComment() const { return talk->IsComment(); }   // the character speaks
  bool ExistResultObj() const { return resultPopup->GetObject().IsActive(); }
  bool ExistRankupObj() const { return !!rankupObj; }

  void SetCharacterSpriteData(std::map<std::string, SpritePtr> data) { talk->characterData = std::move(data); }
  void SetCleaningStoryMstModelList(std::vector<CleanTalk::Line> list) {
    talk->cleaningStoryMstModelList = std::move(list);
  }

  void StartInit(const UserModel& ownModel, float limitTime, float elapsedTime, float startdelay);
  void ShowAsFree() { headerObject->ShowAsFree(); }
  void PlayStop() { forceStop = true; }  // the clock, for good; it no longer ends the run
  void SetPause(bool isActive);
  void PauseSetting(bool flag);  // stops the clock and all play, or lets them go on
  void UiUpdate(int gainAp, int gainExp, Vector2 targetPos, float typeSize);
  void CharacterCommentInit(Data::Mst::CleaningStoryType type, const Model::Character::CharacterModel& characterModel);
  void RankUpEffect();

  void TutorialPlayPosExchange(int num, const Places& targetPos);
  void Tutorial01Prepare(const Places& targetPos);  // it plays when the run begins
  void Tutorial03End() { tutorial03->End(); }

  // The result, and then perhaps the new rank.
  Routine GameEndResult(float waitTime, Ptr<UserModel> beforeUserModel, CleaningResultData resultData);
  Routine GameEndRankupResult(float waitTime, Ptr<UserModel> beforeUserModel, CleaningResultData cleaningResultData);
  void HideRankupResult();

 private:
  // What comes and goes.
  class MainView : public Component {
   public:
    WIRED_TEMPLATE(View::Clean::CleanCountDownView, countDown);
    WIRED_TEMPLATE(View::Clean::CleanGetPointView, getStaminaText);
    WIRED_TEMPLATE(View::QuestBattle::QuestBattleDirectionView, rankUpEffect);
  };
  class PopupContainer : public Component {
   public:
    WIRED_TEMPLATE(View::Clean::CleanResultEffectView, rankupPopup);
  };

  void OnCreate() override;

  void FitTallScreen();
  Routine BattleStartEffectView(float waitTime);
  Routine DecreaseTimeRemaining();
  void EndOfTime();
  void CountdownCreate(int sec);
  void ShowGain(const std::string& words, Vector2 place, float size, const Color& colour);
  void FillResult(const UserModel& before, const CleaningResultData& result);
  Vector2 ToCanvas(Vector2 screenPoint) const;

  WIRED_SELF(View::CommonCanvas::CanvasScalerExtension, insets);
  WIRED(View::Clean::CleanHeaderView, headerObject);
  WIRED(CleanTalk, talk);
  WIRED(MainView, uiMainView);
  WIRED(SceneObject, lastLightFrame);
  WIRED(View::QuestBattle::QuestBattleDirectionView, battleStart);
  WIRED(View::QuestBattle::QuestBattleDirectionView, timeUpEffect);
  WIRED(View::Clean::TutorialClean01, tutorial01);
  WIRED(View::Clean::TutorialClean02, tutorial02);
  WIRED(View::Clean::TutorialClean03, tutorial03);
  WIRED_OPTIONAL(View::Clean::CleanResetPauseButton, resetPauseButton);
  WIRED(View::Common::ResultDetail, resultPopup);
  WIRED(PopupContainer, popupContainer);
  AUTHORED(std::vector<std::string>, countDownNumber);  // pictures, from that of the last second
  AUTHORED(Color, apGetNormal, {1, 1, 1, 1});
  AUTHORED(Color, apGetRare, {1, 1, 1, 1});
  AUTHORED(Color, expGet, {1, 1, 1, 1});

  float playTimeLimit{}, playTimeLimitMax{};
  bool forceStop{};
  std::optional<Places> targetPosTutorial01;
  TaskHandle timeDecreaseAsync;
  Ref<View::Clean::CleanResultEffectView> rankupObj;
};

}  // namespace Varek::Manager::Clean
