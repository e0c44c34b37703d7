/*
 * Lists the guild battles that the player has kept and lets him watch, rename or release them.
 * Each of these goes through a popup: a button handler opens it with the ids of the battle, and
 * the popup's OK comes back to a second handler with the same ids. The controller itself remembers
 * no chosen battle between the two. After a release or a successful renaming Reload enters the
 * scene anew, so Load is the one place that fills the view.
 */
#include "engine/data/Text.h"
#include "game/config/gvg_battle/GvgReplayDefine.h"
#include "game/controller/common/WordCheck.h"
#include "game/controller/guild/GuildControllerExtension.h"
#include "game/controller/gvg_battle/WatchedBattles.h"
#include "game/controller/museum/MuseumScreen.h"
#include "game/global/InputFilter.h"
#include "game/net/gvg_out_battle/GvgOutBattleApi.h"
#include "game/net/museum/MuseumApi.h"
#include "game/view/common/popup/GeneralPopupView.h"
#include "game/view/museum/GvgReplayMuseumReplayParts.h"
#include "game/view/museum/MuseumReplayPopups.h"

namespace Varek::Controller::Museum {

using namespace EventHandler::Museum;

// The battles of guilds that the player keeps. What he changes shows as the screen loads anew.
class MuseumGvgReplayController : public MuseumScreen,
                                  public IMuseumGvgReplayEventHandler,
                                  public IMuseumGoReplayScenePopupParts,
                                  public IMuseumFavoriteReplayDataReleasePopupParts,
                                  public IMuseumFavoriteReplayReNamePopupParts,
                                  public EventHandler::GvgOutBattle::IGvgCommonOutBattleEventHandler {
 public:
  // Each name goes with the InitialData of its own parts class, so the two have to be changed
  // together.
  static constexpr const char* MuseumReplayGoReplayScenePopupName = "MuseumReplayGoReplayScenePopup";
  static constexpr const char* MuseumUnsetFavoriteRecodingDataPopupName = "MuseumUnsetFavoriteRecodingDataPopup";
  static constexpr const char* MuseumFavoriteReplayPopupPartsName = "MuseumFavoriteReplayPopupParts";

  void OnMuseumGvgReplayButtonClicked(int battleNum, int gvgDataId, int firestoreShardId, int ownGuildId) override;
  void OnMuseumUnsetFavoriteReplayDataButtonClicked(int battleNum, int gvgDataId) override;
  void OnMuseumFavoriteReplayDataLabelRenameButtonClicked(int battleNum, int gvgDataId) override;

  void OnGoReplayOkButtonClicked(int battleNum, int gvgDataId, int firestoreShardId, int ownGuildId) override;
  void OnReleaseOkButtonClicked(int battleNum, int gvgDataId) override;
  void OnRenameOkButtonClicked(int battleNum, int gvgDataId, const std::string& label,
                               Ref<PopupView> popupView) override {
    // Only the two ids are set here; Rename fills in the label after it has been tidied.
    StartTask(Rename({battleNum, gvgDataId}, label, std::move(popupView)));
  }

  void OnGvgEnemyGuildButtonClicked(int guildDataId) override {
    GuildControllerExtension::TransitionToGuildTopScene(guildDataId, GuildSearchRouteType::None);
  }
  void OnGvgEnemyGuildCloseButtonClicked() override;
  // The interface asks for this handler and the next, but on this screen they do nothing.
  void OnUltimateArtInfoButtonClicked(const Data::GvgOutBattle::GvgUltimateArtInfo&) override {}
  void OnGvgResultDetailButtonClicked(bool, int, int) override {}

 private:
  RoutineOf<bool> Load() override;
  Routine Rename(Net::Http::Museum::SetFavriteReplayDataLabelReq request, std::string label, Ref<PopupView> popup);
  void Reload();
  void Tell(const std::string& message) { OnShowPopup(CommonOKPopupName, GeneralPopupData{.description = message}); }

  WIRED(MuseumGvgReplayView, museumGvgReplayView);
};
SCENE("MuseumGvgReplay", MuseumGvgReplayController);

// False without an answer, in which case the view is left unfilled and the error handling leads
// away. An empty list is an answer like any other.
RoutineOf<bool> MuseumGvgReplayController::Load() {
  const auto answer = co_await MuseumApi::GetAvailableFavoriteReplayData({}, ShowErrorsAndLeave());
  if (!answer) co_return false;
  // The data goes in before SetUI draws it, together with the highest number of battles that may
  // be kept.
  museumGvgReplayView->SetData(answer->favoriteList, answer->favoriteMaxNum);
  museumGvgReplayView->SetUI();
  co_return true;
}

void MuseumGvgReplayController::OnGvgEnemyGuildCloseButtonClicked() {
  // There is no guild to go to, so the player gets a message instead of the transition that
  // OnGvgEnemyGuildButtonClicked makes.
  constexpr TextKey isDisbanded{22866};
  Tell(isDisbanded());
}

void MuseumGvgReplayController::Reload() {
  // Has to come first: it drops the entry of the present visit, so that the way back doesn't lead
  // through this screen twice.
  RemoveCurrentQueueData();
  OnTransitionSceneStart(SceneType::MuseumGvgReplay);
}

// --- Watching one again

void MuseumGvgReplayController::OnMuseumGvgReplayButtonClicked(int battleNum, int gvgDataId, int firestoreShardId,
                                                               int ownGuildId) {
  // Nothing starts yet. The popup carries the four values to OnGoReplayOkButtonClicked.
  OnShowPopup(MuseumReplayGoReplayScenePopupName,
              MuseumGoReplayScenePopupParts::InitialData{battleNum, gvgDataId, firestoreShardId, ownGuildId});
}

void MuseumGvgReplayController::OnGoReplayOkButtonClicked(int battleNum, int gvgDataId, int firestoreShardId,
                                                          int ownGuildId) {
  SpectateInitialData data{
      .battleNum = battleNum, .gvgDataId = gvgDataId, .ownGuildId = ownGuildId, .gvgPlayType = GvgPlayType::OwnReplay};
  // The shard's id comes in one higher than the spectating data takes it: 1 becomes 0, and 4
  // becomes 3. Handed on unchanged it would name the next shard.
  data.firestoreShardId = firestoreShardId - 1;
  // The battle starts only when the popup has gone. The data is captured by copy, since this
  // method has returned by then.
  OnHidePopup(GetCurrentPopupView(), [=, this] { GvgBattle::WatchRecordedBattle(*this, data); });
}

// --- Releasing and renaming one

void MuseumGvgReplayController::OnMuseumUnsetFavoriteReplayDataButtonClicked(int battleNum, int gvgDataId) {
  OnShowPopup(MuseumUnsetFavoriteRecodingDataPopupName,
              MuseumFavoriteReplayDataReleasePopUpParts::InitialData{battleNum, gvgDataId});
}

void MuseumGvgReplayController::OnReleaseOkButtonClicked(int battleNum, int gvgDataId) {
  // The list is loaded anew only after the server has answered; an error is shown and leaves the
  // screen as it is.
  GvgOutBattleApi::UnSetGvgRecodingFavoriteData(battleNum, gvgDataId, Guarded(this, [this](const auto&) { Reload(); }),
                                                ShowErrors());
}

void MuseumGvgReplayController::OnMuseumFavoriteReplayDataLabelRenameButtonClicked(int battleNum, int gvgDataId) {
  OnShowPopup(MuseumFavoriteReplayPopupPartsName, MuseumFavoriteReplayPopupParts::InitialData{battleNum, gvgDataId});
}

Routine MuseumGvgReplayController::Rename(Net::Http::Museum::SetFavriteReplayDataLabelReq request, std::string label,
                                          Ref<PopupView> popup) {
  // An empty label stands for the default text, so the server isn't sent an empty one in that
  // case.
  request.labelStr = Trim(label.empty() ? GvgReplayDefine::DefaultFavoriteLabelText() : label);
  // A label that may not be published ends the routine before anything is sent, with the popup
  // still open for another try.
  if (!co_await Common::MayPublish(InputFilter::TextFilter(request.labelStr, false))) co_return;
  const auto answer = co_await MuseumApi::SetFavoriteReplayDataLabel(request, {}, ShowErrors());
  // Without an answer the popup stays open too, and the player keeps what was typed.
  if (!answer) co_return;
  // The popup closes first, and only then does the screen reload or the message appear. The result
  // is copied into the callback because the routine and its answer may be gone when it runs.
  OnHidePopup(popup, [this, isSuccess = answer->isSuccess] {
    if (isSuccess)
      Reload();
    else
      Tell(GvgReplayDefine::FavoriteErrorText());
  });
}

}  // namespace Varek::Controller::Museum
