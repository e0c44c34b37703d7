#pragma once
#include "game/controller/gvg_out_battle/GvgOutBattleScreen.h"
#include "game/event_handler/gvg_out_battle/GvgOutBattleInitialData.h"
#include "game/view/gvg_out_battle/GvgResultView.h"

namespace Varek::Controller::GvgResult {

using namespace EventHandler::GvgOutBattle;

// How a guild battle ended: right after it, or later from the lobby. It can be watched again from here, and kept.
class GvgResultController : public GvgOutBattleScreen,
                            public IGvgResultOutBattleEventHandler,
                            public IGvgResultReplayEventHandler,
                            public IGvgResultFavoriteEventHandler {
 public:
  using InitialData = GvgResultInitialData;

  bool IsPlayBgmCommon() const override { return false; }  // its own goes on when it is loaded anew
  void Initialize(const BaseInitialData& data) override;
  void OnGvgResultDetailButtonClicked(bool isActiveButton, int gvgDataId, int battleNum) override {}

  void OnGvgRankingListButtonClicked() override;
  void OnBattleHistoryButtonClicked(int gvgDataId, int battleNum) override;
  void OnGvgRewardButtonClicked() override;
  void OnGvgUserResultButtonClicked() override;

  void OnGvgReplayButtonClicked() override;
  void OnGvgFavoriteReplayButtonClicked() override;
  void OnGvgFavoriteReplayReleaseButtonClicked() override;
  void OnGvgGoReplaySceneOKButtonClicked() override;
  void OnGvgGoGuildButtonClicked() override;

  void OnGvgFavoriteLabelOkButtonClicked(const std::string& labelStr, Ref<PopupView> popupView) override;
  void OnUnsetGvgFavoriteLabelOkButtonClicked() override;
  void OnGvgGoMuseumButtonClicked() override;
  void OnAddEndFavoriteOkButton() override;

 private:
  void OnEnable() override;
  void OnStart() override;
  bool IsBeforeBattle() const override { return false; }
  void Leave() override;

  Routine Start();
  void ShowResult(const Net::Http::GvgOutBattle::GetResultVarekRes& answer);
  // True when the player has been sent to the movie.
  bool PlayWinMovie();
  void ForgetWayHere() const;
  Routine AddFavorite(std::string label, Ref<PopupView> popupView);
  void StartReplay();
  void Reload();

  WIRED(GvgResultView, gvgResultView);
  WIRED(Button, backButton);
  std::optional<InitialData> initialData;
  std::optional<GvgOutBattleResultModel> gvgOutBattleResultModel;  // none until the answer has come
};

}  // namespace Varek::Controller::GvgResult
