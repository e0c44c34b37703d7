#pragma once
#include "game/controller/common/BaseController.h"
#include "game/view/common/button/TransitionButtons.h"
#include "game/view/guild_box_gacha/GachaTransitionView.h"
#include "game/view/guild_box_gacha/GuildBoxGachaResultViews.h"

namespace Varek::Controller::GuildBoxGacha {

// The guild's box. A draw is booked first, and the page shows what is left; then come a movie and the result. A rare
// card waits for the player's decision, also over an end of the program.
class GuildBoxGachaController : public BaseController,
                                public IGuildBoxGachaEventHandler,
                                public ISwipeSurfaceEventHandler {
 public:
  bool IsAutoTransition() const override { return false; }
  BackType ViewBackType() const override { return isOpening ? BackType::Black : BackType::GuildBoxGacha; }
  bool IsViewHeader() const override { return !isOpening; }
  bool IsViewFooter() const override { return !isOpening; }

  // The featured cards turn by themselves as long as nothing lies over them.
  void OnShowPopup(const std::string& pagePopupName, const BaseInitialData& data = {}, Callback<> callback = {},
                   const std::string& path = {}) override;
  void OnHidePopup(Ref<View::Common::PopupView> popupView, Callback<> onComplete = {},
                   Routine parallelAsync = {}) override;
  void OnEnterState(Animator& animator, const AnimatorStateInfo& state, int layer) override;
  void OnSwipe(SwipeDirection direction, Ref<SceneObject> surface) override;
  void OnRelease(Ref<SceneObject>) override {}
  void OnPressCard(int cardMstId, int cardDataId, Ref<Component> view) override {
    OnPressCardInternal(cardMstId, cardDataId, view, true, true, true);
  }
  void OnPressAndroidBackKey() override;

  void OnGachaButtonClick() override;
  void OnGachaCountRewardButtonClick() override;
  void OnGachaContentListButtonClick() override;
  void OnGachaDetailButtonClick() override;
  void OnGuildBoxGachaOpeningMovieClick() override;
  void OnHowToPlayGvgButtonClick() override { StartTask(LoadHowToPlayImage()); }
  void OnGachaResultReturnButtonClick() override { AskFor(GetCardType::ReturnCard); }
  void OnGachaResultGetButtonClick() override { AskFor(GetCardType::GetCard); }
  void OnGachaResultOkButtonClick() override;

 protected:
  void OnCreate() override;
  void OnStart() override { StartTask(Open()); }

 private:
  Routine Open();
  RoutineOf<bool> LoadTop();
  void TellAndGoHome(const std::vector<BriscResError>& errors);
  void TurnPickups();
  bool HasResult() const;

  void StartDraw();
  Routine GachaExec();
  void SetGachaResultview();
  void AskFor(GetCardType type);
  void Decide(GetCardType type);
  Routine GachaConfirmOk(GetCardType type);
  void ShowDecision(GetCardType type, int freeCoinNum);
  Routine LoadHowToPlayImage();

  WIRED(View::GuildBoxGacha::GachaTransitionView, gachaTransitionView);
  WIRED(TransitionSceneBackButton, transitionSceneBackButton);
  WIRED(View::GuildBoxGacha::GuildBoxGachaItemResultView, guildBoxGachaItemResultView);
  WIRED(View::GuildBoxGacha::GuildBoxGachaSSResultView, guildBoxGachaSSResultView);

  WIRED(SceneObject, sceneFade);  // to the movie

  bool isOpening = false;
  GetGuildBoxGachaTopRes gachaTopRes;
  GetGuildBoxGachaRewardDataRes gachaRewardDataRes;
  GetGuildBoxGachaExecRes gachaExecRes;  // the result that is shown
  TaskHandle task;                       // a draw or a decision
};

}  // namespace Varek::Controller::GuildBoxGacha
