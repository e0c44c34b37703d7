#pragma once
#include "engine/ui/Image.h"
#include "game/controller/common/NavigatorTalkControllerExtension.h"
#include "game/controller/gacha/GachaAnimationController.h"
#include "game/net/gacha/GetTutorialGachaTopRes.h"
#include "game/view/tutorial/TutorialGachaViews.h"

namespace Varek::Controller::Tutorial {

// A new player's first draw ("TutorialGacha"): the gacha with a single page, introduced by the guides. It may be drawn
// again and again, and only what the player keeps in the end is theirs.
//
// Whatever fails is told, and can be tried again from there.
class TutorialGachaController : public Gacha::GachaAnimationController, public INavigatorTalkEventHandler {
 public:
  using GetTutorialGachaTopRes = Net::Http::Gacha::GetTutorialGachaTopRes;

  static constexpr int TutorialGachaSeriesMstId = 2, TutorialGachaMstId = 3;

  BackType ViewBackType() const override { return BackType::Black; }
  bool IsViewHeader() const override { return false; }
  bool IsViewFooter() const override { return false; }
  bool IsPlayBgmCommon() const override { return false; }
  bool IsAutoTransition() const override { return true; }
  Routine TransitionSequence(Transition transition) override;

  void OnNavigatorTalk(TalkEvent) override {}
  void OnNavigatorTalkFinished() override;

  // Without an answer the last one still holds.
  void GetGacheTopInfoCallback(const std::optional<GetTutorialGachaTopRes>& getTutorialGachaTopRes);

  void OnGachaButtonConfirmClick(const GachaMstModel& gachaMstModel,
                                 Ref<View::Gacha::GachaConfirmPopupView> popupView) override;
  void GachaExecPostProcessAdd() override;
  void OnQuarnGacheRerollButtonClick() override;
  void OnGachaAllBooksResultConfirmClick() override;

  // A card's own screen has a footer, which would lead out of the first run.
  void OnClickCard(int, int, Ref<Component>) override {}
  void OnPressCard(int, int, Ref<Component>) override {}

 protected:
  void OnStart() override;

 private:
  Routine LightHall();
  Routine Open();
  RoutineOf<bool> FetchTables();
  Routine LoadDraw();
  Routine DrawAgain();
  Routine Keep();
  void ReturnToPage();

  WIRED(View::Tutorial::TutorialGachaStart, tutorialGachaStart);
  WIRED(Image, pageFadeMask);
  WIRED_SELF(NavigatorTalkControllerExtension, naviExtension);

  GetTutorialGachaTopRes recvedGetTutorialGachaTopRes;
  GachaMstModel tutorialGachaMstModelBuffer;  // for the next draw of the same
  TaskHandle drawingAgain, keeping;
};

}  // namespace Varek::Controller::Tutorial
