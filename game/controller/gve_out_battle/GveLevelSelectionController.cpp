#include "game/controller/gve_out_battle/GveSummonScreen.h"
#include "game/net/gve_out_battle/GveOutBattleApi.h"
#include "game/view/common/popup/GeneralPopupView.h"
#include "game/view/gve_out_battle/GveLevelSelectionView.h"

namespace Varek::Controller::GveOutBattle {

// Whom to summon into a place. It knows what the guild had when the place was chosen; the server has the last word.
class GveLevelSelectionController : public GveSummonScreen,
                                    public EventHandler::GveOutBattle::IGveLevelSelectionEventHandler {
 public:
  using InitialData = GveLevelSelectionInitialData;
  using SummonStageInfo = Net::Http::GveOutBattle::SummonStageInfo;

  void Initialize(const BaseInitialData& data) override {
    if (const auto* given = data.As<InitialData>()) opened = *given;
  }

  void OnSummonConfirmPopupButtonClicked(int stageNo, const SummonStageInfo& summonStageInfo,
                                         int guildItemNum) override {
    OnShowPopup("GveSummonConfirmPopup",
                View::GveOutBattle::GveSummonConfirmInitData{stageNo, summonStageInfo, guildItemNum});
  }

  void OnSummonOkButtonClicked(int stageNo) override {
    if (!summoning.IsRunning()) summoning = StartTask(Summon(stageNo));
  }

 private:
  void OnStart() override {
    if (!opened.gveSummonTopModel) return OnTransitionSceneStart(SceneType::GveSummonTop);
    gveLevelSelectionView->SetUi(*opened.gveSummonTopModel);
    InitializeQuestHeader();
    StartTransitionInAnimation();
  }

  // Somebody else may have been faster: then nothing has been used up, and the player reads so and sees who has come.
  Routine Summon(int stageNo) {
    const auto answer =
        co_await GveOutBattleApi::ExecuteSummon({opened.openNo, stageNo}, {}, LeadAfterError(SceneType::Mypage));
    if (!answer) co_return;
    if (answer->success) co_return OnTransitionSceneBackStart();
    OnHidePopup(GetCurrentPopupView(), [this, message = answer->message] {
      OnShowPopup(CommonOKPopupName,
                  GeneralPopupView::InitData{.description = message,
                                             .okAct = {this, &BaseController::OnTransitionSceneBackStart}});
    });
  }

  WIRED(GveLevelSelectionView, gveLevelSelectionView);
  InitialData opened;
  TaskHandle summoning;
};
SCENE("GveLevelSelection", GveLevelSelectionController);

}  // namespace Varek::Controller::GveOutBattle
