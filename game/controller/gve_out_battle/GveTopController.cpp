/*
 * Opens the raids' other screens from one hub and remembers where the player came from. The origin
 * is put into a stored value instead of a member, so it outlasts this screen while the player
 * visits the others and returns. The event's data is fetched once per opening, and the screen
 * moves in only after its view has been filled from it.
 */
#include "game/controller/gve_out_battle/GveScreen.h"
#include "game/event_handler/gve_out_battle/GveTopInitialData.h"
#include "game/event_handler/quest_out_battle/QuestMenusInitialData.h"
#include "game/net/gve_out_battle/GveOutBattleApi.h"
#include "game/view/common/button/TransitionButtons.h"
#include "game/view/common/popup/GeneralPopupView.h"
#include "game/view/gve_out_battle/GveTopView.h"

namespace Varek::Controller::GveOutBattle {

using namespace EventHandler::GveOutBattle;
using Data::GveOutBattle::GveTopConfigValue;
using Net::Http::GveOutBattle::GetEventTopRes;

// The top of the raids, before, during and after the event. Its way back leads to where the player came from first.
class GveTopController : public GveScreen<>,
                         public IGveTopEventHandler,
                         public IGveTopGuideEventHandler,
                         public IGveSummonHistoryEventHandler,
                         public IGveRewardButtonEventHandler {
 public:
  using InitialData = GveTopInitialData;

  void Initialize(const BaseInitialData& data) override {
    const auto* given = data.As<InitialData>();
    // Data of another type, or without an origin, leaves the stored one alone. Coming back from a
    // screen of the raids therefore doesn't overwrite the way out that was noted on entry.
    if (!given || given->fromScene == GveTopConfigValue::FromScene::none) return;
    StoredValueBase::SetValue(GveTopConfigValue{.fromScene = given->fromScene});
  }

  void OnCollectionAreaButtonClicked() override {
    OnTransitionSceneStart(
        std::string(NameOf(SceneType::GveQuestStageMenu)),
        GveQuestStageMenuInitialData{.questAreaMstId = event->collectAreaMstId, .isEventQuest = true});
  }
  void OnSummonTopButtonClicked() override { OnTransitionSceneStart(SceneType::GveSummonTop); }
  void OnBattleHistoryButtonClicked() override { OnTransitionSceneStart(SceneType::GveBattleHistory); }
  void OnGveSummonHistoryButtonClicked() override { OnTransitionSceneStart(SceneType::GveSummonHistory); }
  void OnRewardButtonClicked() override { OnTransitionSceneStart(SceneType::GveReward); }
  void OnRankingButtonClicked() override { OnTransitionSceneStart(SceneType::GveRanking); }
  void OnHowToPlayButtonClicked() override { OnTransitionSceneStart(SceneType::GveHowToPlay); }
  // Takes the same way as the guild button in the header.
  void OnJoinGuildButtonClicked() override { OnHeaderGuildButtonClicked(); }
  void OnDisableSummonTopButtonClicked() override {
    OnShowPopup(CommonOKPopupName, GeneralPopupView::InitData{.description = event->summonButtonLockMessage});
  }

  void OnTransitionSceneBackStart() override {
    const auto from = StoredValueBase::GetValue<GveTopConfigValue>().fromScene;
    // Only the quest menu is told apart; every other stored origin leads to Mypage.
    OnTransitionSceneStart(from == GveTopConfigValue::FromScene::questMenu ? SceneType::QuestMenu : SceneType::Mypage);
  }

 private:
  void OnStart() override { StartTask(StartUp()); }

  Routine StartUp() {
    // After a failure the player goes to Mypage whatever the stored origin is.
    const auto answer = co_await GveOutBattleApi::GetEventTop({}, LeadAfterError(SceneType::Mypage));
    if (!answer) co_return;
    event = *answer;
    gveTopView->SetUi(*event);
    co_await NextFrame();
    StartTransitionInAnimation();
  }

  WIRED(Text, titleText);
  WIRED(TransitionSceneBackButton, backButton);
  WIRED(GveTopView, gveTopView);
  // Empty until the fetch has succeeded; the handlers that read it don't test for that.
  std::optional<GetEventTopRes> event;
};
SCENE("GveTop", GveTopController);

}  // namespace Varek::Controller::GveOutBattle
