/*
 * Declares a base screen that runs the common course and two screens that hang their content into
 * it. Control goes from OnStart through Load to Fill, then rests until TouchToNext starts the
 * leaving, which calls Page and GoOn. The screens' event handlers just forward the touch, so the
 * guards against early or repeated touches stay in the base.
 */
#pragma once
#include "game/controller/common/BaseController.h"
#include "game/event_handler/quest_event_map/QuestEventInitialData.h"
#include "game/event_handler/space_starwisps/SpaceStarwispsRankingInitialData.h"
#include "game/view/space_starwisps/StarwispsScoreViews.h"

namespace Varek::Controller::SpaceStarwisps {

// The two screens after a play of the shooting game: each comes out of the dark, waits for a touch and goes back there.
class StarwispsScoreScreen : public BaseController {
 public:
  BackType ViewBackType() const override { return BackType::Black; }
  bool IsViewHeader() const override { return false; }
  bool IsViewFooter() const override { return false; }
  bool IsShowTouchParticle() const override { return false; }
  bool IsPlayBgmCommon() const override { return false; }
  void OnPressAndroidBackKey() override;

 protected:
  void OnStart() override;
  // Runs under the mask while the screen is still dark. A screen with nothing to wait for can keep
  // this default.
  virtual Routine Load() { co_return; }
  virtual void Fill() = 0;
  // Hands out the view by its common base, so that LeaveSequence can work on it without knowing
  // which screen it is.
  virtual Ref<View::SpaceStarwisps::StarwispsScorePage> Page() const = 0;
  virtual void GoOn() = 0;
  void TouchToNext();
  void GoToStages(int questAreaMstId);

 private:
  Routine StartSequence();
  Routine LeaveSequence();

  WIRED(Animator, fadeBlackAnim);
  // Set at the end of StartSequence, once the page is filled; touches before that are dropped.
  bool isReady{};
  // While this task runs, further touches are dropped too.
  TaskHandle leaving;
};

// Shows the score of the play just ended. It keeps the stage id to find the name, the area and the
// kind of stage.
class SpaceStarwispsResultController : public StarwispsScoreScreen, public ISpaceStarwispsResultEventHandller {
 public:
  using InitialData = SpaceStarwispsInitialData;

  void Initialize(const BaseInitialData& data) override;
  void OnSpaceStarwispsTouchToNextButton() override { TouchToNext(); }

 private:
  void OnStart() override;
  Routine Load() override;
  void Fill() override;
  Ref<View::SpaceStarwisps::StarwispsScorePage> Page() const override { return spaceStarwispsResultView; }
  void GoOn() override;
  bool IsInfiniteShootingStage() const;

  WIRED(View::SpaceStarwisps::SpaceStarwispsResultView, spaceStarwispsResultView);
  // highScore is 0 until Fill has read the stored result.
  int questStageMstId{}, highScore{};
};

class SpaceStarwispsRankingController : public StarwispsScoreScreen, public ISpaceStarwispsRankingEventHandller {
 public:
  using InitialData = SpaceStarwispsRankingInitialData;

  void Initialize(const BaseInitialData& data) override;
  void OnSpaceStarwispsTouchToNextButton() override { TouchToNext(); }

 private:
  Routine Load() override;
  void Fill() override;
  Ref<View::SpaceStarwisps::StarwispsScorePage> Page() const override { return spaceStarwispsRankingView; }
  void GoOn() override { GoToStages(questAreaMstId); }

  WIRED(View::SpaceStarwisps::SpaceStarwispsRankingView, spaceStarwispsRankingView);
  int questAreaMstId{}, highScore{};
  // Written by Load and read by Fill, in that order.
  Net::Http::SpaceStarwisps::GetRankingInfoRes ranking;
};

}  // namespace Varek::Controller::SpaceStarwisps
