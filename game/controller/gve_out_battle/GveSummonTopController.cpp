/*
 * Lists the guild's bosses and leads on to summoning one or joining its battle. The answer of the
 * last fetch is the screen's only state; opening the screen and the update button go through the
 * same fetch, and both are held in one task handle so that they can't overlap. A failed fetch of
 * either kind leads back to the top of the raids.
 */
#include "game/controller/gve_out_battle/GveSummonScreen.h"
#include "game/data/gve_out_battle/GveOutBattleValues.h"
#include "game/event_handler/gve_out_battle/GveTopInitialData.h"
#include "game/global/language/LocalizationManager.h"
#include "game/net/gve_out_battle/GveOutBattleApi.h"
#include "game/view/gve_out_battle/summon/GveSummonTopView.h"

namespace Varek::Controller::GveOutBattle {

using namespace EventHandler::GveOutBattle;
using Data::GveOutBattle::GveStandByValue;
using Net::Http::GveOutBattle::GetSummonTopRes;
using Net::Http::GveOutBattle::SummonStatus;

// The guild's places for bosses: here they are summoned, and their battles joined.
class GveSummonTopController : public GveSummonScreen,
                               public IGveSummonTopEventHandler,
                               public IGveSummonJoinMemberListEventHandler {
 public:
  void OnUpdateButtonClicked() override {
    // The handle also holds the first start-up, so a tap during it is ignored as well.
    if (!loading.IsRunning()) loading = StartTask(SetUp());
  }

  void OnSummonButtonClicked(int openNo) override {
    OnTransitionSceneStart("GveLevelSelection", GveLevelSelectionInitialData{summonTop, openNo});
  }

  void OnJoinSummonBattleButtonClicked(const StageInfo& stageInfo) override {
    // Retirement is tested before the number of players, so a player who has retired reads that
    // reason even if the battle is also full.
    if (stageInfo.stageStatus == static_cast<int>(SummonStatus::retirement))
      return Tell(LocalizationManager::LocalizeScript("リタイアのため、再入場できません。"));
    // A battle for 30 is refused at 30 and still open at 29. The numbers are those of the last
    // fetch.
    if (stageInfo.currentUserNum >= stageInfo.maxUserNum)
      return Tell(LocalizationManager::LocalizeScript("満員のため、参加できません。"));
    OnTransitionSceneStart(
        "GveStandBy",
        GveStandByInitialData{.stageInfo = stageInfo,
                              .selectedDeckIndex = StoredValueBase::GetValue<GveStandByValue>().selectedDeckIndex});
  }

  void OnJoinMemberListButtonClicked(const StageInfo& stageInfo) override {
    OnShowPopup("GveSummonJoinMemberPopup", GveSummonJoinMemberPopup::InitData{stageInfo});
  }

  void OnTransitionSceneBackStart() override { OnTransitionSceneStart("GveTop", GveTopInitialData{}); }

 private:
  using GveSummonJoinMemberPopup = View::GveOutBattle::GveSummonJoinMemberPopup;

  void OnStart() override { loading = StartTask(StartUp()); }

  Routine StartUp() {
    co_await SetUp();
    // Still empty only if the first fetch failed, in which case the player is already being led
    // away.
    if (!summonTop) co_return;
    InitializeQuestHeader();
    co_await NextFrame();
    StartTransitionInAnimation();
  }

  Routine SetUp() {
    const auto answer =
        co_await GveOutBattleApi::GetSummonTop({}, LeadAfterError([this] { OnTransitionSceneBackStart(); }));
    if (!answer) co_return;
    // A new object is made for each answer instead of changing the old one, which may have been
    // handed to the level selection.
    summonTop = MakePtr<const GetSummonTopRes>(*answer);
    gveSummonTopView->SetUi(*summonTop);
  }

  WIRED(GveSummonTopView, gveSummonTopView);
  Ptr<const GetSummonTopRes> summonTop;  // as it was fetched last
  TaskHandle loading;
};
SCENE("GveSummonTop", GveSummonTopController);

}  // namespace Varek::Controller::GveOutBattle
