/*
 * Shows what a guild can win in the raids, on one tab for its place and one for its score. A
 * single call fetches both lists and the messages above them, and the answer is kept for as long
 * as the screen lives. The ranking list is filled at once, the score list when its tab is first
 * opened. The tab handler serves the player's taps and the first display alike.
 */
#include "game/controller/gve_out_battle/GveScreen.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/manager/bgm/BgmManager.h"
#include "game/net/gve_out_battle/GveOutBattleApi.h"
#include "game/view/card_list/ChoiceRow.h"
#include "game/view/common/button/TransitionButtons.h"
#include "game/view/gve_out_battle/ranking/GveRankingViews.h"

namespace Varek::Controller::GveOutBattle {

using Net::Http::GveOutBattle::GveRewardTopRes;

enum class GveRewardTypeEnum { Raning, Score };

// Whether the player can get any of it.
class GveRewardView : public Component {
 public:
  void SetData(bool canGetReward, const std::string& mesg, const std::string& mesgRed) {
    // The blocking image is the inverse of the flag: it is shown while the reward can't be had.
    blockObj->GetObject().SetActive(!canGetReward);
    message->SetText(mesg);
    messageRed->SetText(mesgRed);
  }

 private:
  WIRED(Image, blockObj);
  WIRED(Text, message);
  WIRED(Text, messageRed);
};

// What a guild can earn in the raids: by its place, and by its total score.
class GveRewardController : public GveScreen<> {
 public:
  void OnTabButtonClicked(int rewardType) {
    // The tapped place in the row is compared with the enum's values, so the row's buttons must
    // keep the enum's order: 0 for ranking, 1 for score.
    const bool isRanking = rewardType == static_cast<int>(GveRewardTypeEnum::Raning);
    const bool isScore = rewardType == static_cast<int>(GveRewardTypeEnum::Score);
    rewardMenuButton->ShowOnly(rewardType);
    rankingRewardScrollView->GetObject().SetActive(isRanking);
    scoreRewardScrollView->GetObject().SetActive(isScore);
    // The exchange returns the old flag and sets it, so the list is filled on the first visit
    // only. While the ranking tab is chosen the left side is false, and the flag stays untouched.
    if (isScore && !std::exchange(isCreate, true)) scoreRewardScrollView->Initialize(rewards.totalPointReward);
    if (isRanking)
      rankingRewardScrollView->ReloadData();
    else
      scoreRewardScrollView->ReloadData();
  }

 private:
  void OnCreate() override {
    GveScreen::OnCreate();
    rewardMenuButton->onTap.Add({this, &GveRewardController::OnTabButtonClicked});
  }
  void OnStart() override { StartTask(StartUp()); }

  Routine StartUp() {
    IEventMask::Instance()->Show(MaskType::Transition);
    BgmManager::PlayCommon();
    const auto answer =
        co_await GveOutBattleApi::GetRewardTop({}, LeadAfterError([this] { OnTransitionSceneBackStart(); }));
    // After a failure the screen never moves in; the error handler has taken the masks away and
    // leads back once the popup is done.
    if (!answer) co_return;
    rewards = *answer;
    gveRewardView->SetData(rewards.canGetReward, rewards.message, rewards.messageRed);
    rankingRewardScrollView->Initialize(rewards.rankingReward);
    OnTabButtonClicked(static_cast<int>(GveRewardTypeEnum::Raning));
    co_await EndOfFrame();
    // GveScreen turns the automatic transition off, so the screen has to be moved in here, after
    // the lists are filled.
    StartTransitionInAnimation();
  }

  WIRED(Text, titleText);
  WIRED(TransitionSceneBackButton, backButton);
  WIRED(ChoiceRow, rewardMenuButton);  // by GveRewardTypeEnum
  WIRED(GveRankingRewardScrollView, rankingRewardScrollView);
  WIRED(GveScoreRewardScrollView, scoreRewardScrollView);
  WIRED(GveRewardView, gveRewardView);
  GveRewardTopRes rewards;
  bool isCreate{};  // the score's list has its rewards
};
SCENE("GveReward", GveRewardController);

}  // namespace Varek::Controller::GveOutBattle
