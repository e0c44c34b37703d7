/*
 * Lists the stages of a quest area and sends the player from a chosen stage to the preparation of
 * the battle. StartUp lets the navigators talk, settles the area, loads the model and builds the
 * view, and ends early where a load fails, events are locked or a movie takes over. Selection
 * carries the chosen area and stage to other screens, while opened holds what this one was opened
 * with.
 */
#include "game/controller/common/NavigatorTalkControllerExtension.h"
#include "game/controller/gve_out_battle/GveScreen.h"
#include "game/controller/quest_out_battle/QuestStageListScreen.h"
#include "game/data/gve_out_battle/GveOutBattleValues.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/event_handler/gve_out_battle/GveTopInitialData.h"
#include "game/global/ToStringExtand.h"
#include "game/view/gve_out_battle/GveButtons.h"

namespace Varek::Controller::GveOutBattle {

// The stages in which a guild's members gather what they summon bosses with.
class GveQuestStageMenuController : public GveScreen<QuestStageListScreen>,
                                    public EventHandler::GveOutBattle::IGveSummonHistoryEventHandler {
 public:
  using InitialData = GveQuestStageMenuInitialData;

  void Initialize(const BaseInitialData& data) override {
    if (const auto* given = data.As<InitialData>()) opened = *given;
  }

  void OnClickSelectStageButton(int questStageMstId, QuestStageStatueType stageStatus) override {
    // Ids count from 1, so 0 and negative ones are ignored like disabled stages.
    if (questStageMstId < 1 || stageStatus == QuestStageStatueType::Disable) return;
    IEventMask::Instance()->Show(MaskType::Scene);
    Selection::SetQuestStageMstId(questStageMstId);
    // Replaces the screen's initial data before it is left, adding the scroll position. When the
    // list is opened again with it, FirstPosition returns that place.
    UpdateCurrentInitialData(
        InitialData{opened.questAreaMstId, opened.isEventQuest, mainPageParts->questStageMenuList->AnchoredPosition()});
    extension->TransitionToQuestUnitStandBySceneAsCreateBattle(questStageMstId, questStageMenuModel->IsEventQuest());
    Selection::SetIsGve(true);  // the result leads back to this list
  }

  void OnQuestEventPageButtonClick() override {
    const std::string& address = questStageMenuModel->varekQuestMapMstModel->announceUrl;
    if (!address.empty())
      OnShowWebView(webViewPopupName, {.url = address, .yesButtonText = "はい", .noButtonText = "いいえ"});
  }
  void OnGveSummonHistoryButtonClicked() override { OnTransitionSceneStart(SceneType::GveSummonHistory); }
  void OnPressCharacter(CharacterModelPtr characterModel) override {
    QuestStageListScreen::OnPressCharacter(std::move(characterModel));
  }
  // Back leads to the raid top with fresh data, whichever screen the player came from.
  void OnTransitionSceneBackStart() override { OnTransitionSceneStart("GveTop", GveTopInitialData{}); }

 private:
  void OnStart() override { StartTask(StartUp()); }
  std::optional<float> FirstPosition() const override { return opened.anchoredPosition; }
  Callback<> Reopening(int questAreaMstId) const override {
    // Copies the two values and goes through Instance() instead of capturing this, so the callback
    // doesn't depend on this controller still being there. No position is passed, so the list
    // doesn't open at the old one.
    return [questAreaMstId, isEvent = opened.isEventQuest] {
      Instance()->OnTransitionSceneStart("GveQuestStageMenu", InitialData{questAreaMstId, isEvent});
    };
  }

  Routine StartUp() {
    co_await Introduce();
    IEventMask::Instance()->Show(MaskType::Transition);
    int area = AskedAreaMstId(opened.questAreaMstId);
    // Event quests have to be released for the player first. Only for them may locally kept data
    // change the area that was asked for.
    if (opened.isEventQuest) {
      if (!MiniTutorialModel().HasQuestEventReleased()) co_return extension->OnEventsLocked();
      area = extension->GetQuestAreaMstIdConsideringLocalData(area);
    }
    Selection::SetQuestAreaMstId(area);
    if (!co_await LoadModel(area)) co_return;
    // A result of 1 or more is the area to load in place of the first; 12, for example, loads area
    // 12. With 0 the model already loaded stays.
    if (const int normalArea = extension->CheckCanPlayHardMode(*questStageMenuModel); normalArea >= 1)
      if (!co_await LoadModel(normalArea)) co_return;

    InitializeView();
    // The list needs time to reach its first position; moving in earlier would show it jump.
    co_await Until([this] { return mainPageParts->questStageMenuList->PositionInitComplete(); });
    co_await DownloadMovieResource(area);
    // The movie has to be downloaded before this. When it plays, the music and the transition in
    // are left out here.
    if (PlayBannerMovie(area)) co_return;
    PlayAreaBgm();
    co_await NextFrame();
    StartTransitionInAnimation();
  }

  // What the navigators have to say about raids, once on each device.
  Routine Introduce() {
    using Data::GveOutBattle::GveTopNavigatorValue;
    if (StoredValueBase::GetValue<GveTopNavigatorValue>().isFinishNavigator) co_return;
    const auto navigator = NavigatorTalkControllerExtension::Of(*this);
    const bool hasBegun = navigator->Initialize(NavigatorTalkType::GveTop, 0);
    // Stores whether the talk has begun, not that it was heard to its end. If it couldn't begin,
    // the flag stays false and the next visit tries again; if the player quits halfway, it counts
    // as done.
    StoredValueBase::SetValue(GveTopNavigatorValue{.isFinishNavigator = hasBegun});
    if (hasBegun) co_await navigator->WaitEndNavigatorTalk();
  }

  void InitializeView() override {
    QuestStageListScreen::InitializeView();
    raidSummonsLightImage->GetObject().SetActive(questStageMenuModel->IsRaidBossExist());
    // The button is hidden under the same condition that makes OnQuestEventPageButtonClick do
    // nothing.
    const bool isDescribed = !questStageMenuModel->varekQuestMapMstModel->announceUrl.empty();
    mainPageParts->questEventPageWebViewButton->GetObject().SetActive(isDescribed);
    summonItemNumText->SetText(ToStringExtand::ToStringWithComma(questStageMenuModel->GuildItemNum()));
  }

  WIRED(Image, raidSummonsLightImage);  // a boss is there
  WIRED(Text, summonItemNumText);
  WIRED(View::GveOutBattle::SummonHistoryButton, summonHistoryButton);
  InitialData opened;
};
SCENE("GveQuestStageMenu", GveQuestStageMenuController);

}  // namespace Varek::Controller::GveOutBattle
