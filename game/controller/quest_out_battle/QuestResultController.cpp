/*
 * Shows what a battle, a skipped quest or the tutorial has brought, and starts the next lap when
 * laps run by themselves. OpeningSequence is the main path: it loads the result, goes through the
 * next stage's step when one is configured, moves the screen in and shows popups and rewards.
 * questResultModel is empty until the load has succeeded, and the steps after it, like the buttons
 * of the party, read it without a check. The player can clear isAutoLap at any moment, so it is
 * read again after each wait. isSceneLoaded is set last and tells OnEnable that the screen is
 * being returned to.
 */
#include "game/controller/quest_out_battle/QuestResultController.h"

#include <algorithm>

#include "engine/data/Format.h"
#include "framework/common/KorvoCoroutine.h"
#include "game/config/ConfigRepository.h"
#include "game/config/FPSConfig.h"
#include "game/config/LoadedConfig.h"
#include "game/controller/tutorial/MiniTutorialControllerExtension.h"
#include "game/data/quest_out_battle/QuestConfigValues.h"
#include "game/data/tutorial/TutorialResumeValues.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/manager/bgm/BgmManager.h"
#include "game/manager/common/ResolutionManager.h"
#include "game/model/common/Mapped.h"
#include "game/model/mission/MissionDataModel.h"
#include "game/model/quest_out_battle/stage/QuestUnitStandByModel.h"
#include "game/util/adjust/VarekAdjust.h"
#include "game/util/adjust/VarekAdjustHelper.h"
#include "game/view/common/popup/GeneralPopupView.h"
#include "game/view/mission/MissionDescriptionPopupParts.h"

namespace Varek::Controller::QuestOutBattle {

using Data::OptionSetting::EnergyModeConfigValue;
using Model::Mission::MissionDataModel;
using Model::Mission::MissionDataModelRepository;
using Model::Mission::MissionMstModelRepository;
using Texts = LocalizationManager;

SCENE("QuestResult", QuestResultController);

static constexpr float secondsBeforeResult = 1, secondsBetweenLaps = 3, secondsAfterMissionPopup = 0.1f;

void QuestResultController::OnCreate() {
  SetInstance(this);
  QuestPartyScreen::OnCreate();
  tutorialControllerExtension->tutorialMaskPartsParent = pageParts;
  Initialize(GetCurrentSceneInitialData());
}

// Data of another type leaves the fields at their defaults. isAutoLap is a copy of its own,
// because the player may stop the laps while initial still tells how the screen was opened.
void QuestResultController::Initialize(const BaseInitialData& data) {
  const auto* given = data.As<InitialData>();
  if (!given) return;
  initial = *given;
  isAutoLap = initial.isAutoLap;
  questResultView->SwitchActiveAutoLapMask(isAutoLap);
}

void QuestResultController::OnEnable() {
  QuestPartyScreen::OnEnable();
  // On the first enabling nothing is loaded yet, and ShowResultEffect sees to the animation. Later
  // ones are returns, for example from a card's details.
  if (isSceneLoaded) questResultView->SetQuestResultStartTransitionAnimation();
}

// A task of the screen would end with the first card that is looked at.
void QuestResultController::OnStart() { KorvoCoroutine::Process(GetObject(), OpeningSequence()); }

Routine QuestResultController::OpeningSequence() {
  if (!isAutoLap) IEventMask::Instance()->Show(MaskType::Transition);
  BgmManager::StopBgmAll();
  // Only when both ids are missing is there nothing to show. A stage without a battle id, say 0
  // and 5, goes on, as a skipped quest is asked for by its stage.
  if (initial.questDataId < 1 && initial.questStageMstId == 0)
    co_return OnTransitionSceneStart(SceneType::QuestAreaMenu);
  background->Show(QuestStageMstModelRepository::GetByQuestStageMstId(initial.questStageMstId));

  questResultModel = co_await LoadResult();
  // The rest of the sequence uses the model unchecked, so it must not go on without one.
  if (!questResultModel) co_return;
  questStageMstModel = questResultModel->questStageMstModel;
  // The screen may have been opened with a battle id alone. From here on the stage is the one that
  // the result names, and the steps below look up settings by it.
  initial.questStageMstId = questResultModel->questResultDataModel.questStageMstId;
  if (IsFirstClear()) VarekAdjustHelper::OnQuestFirstClear(initial.questStageMstId);

  continueQuestNextStageMstId = LoadedConfig::GetContinueQuestNextStageMstId(initial.questStageMstId);
  // The result is held back until isResultDue is set. Skipped quests go straight to their result.
  if (continueQuestNextStageMstId > 0 && !IsSkipResult()) {
    OnClickNextStageButton(continueQuestNextStageMstId);
    co_await Until([this] { return isResultDue; });
  }
  co_await ShowResult();
  if (!isAutoLap) co_return;
  co_await Seconds(secondsBetweenLaps);
  // A question that is open when the pause ends holds up the next lap. Asked after 2 seconds and
  // answered after 10, it lets the sequence go on only then.
  co_await Until([this] { return !IsAskingToStopLaps(); });
  // Checked a second time, since the player may have stopped the laps during the pause or with the
  // answer just given.
  if (isAutoLap) OnClickRestartButton();
}

// The answer comes when the question has disappeared.
bool QuestResultController::IsAskingToStopLaps() const {
  return GetCurrentPopupView<View::Common::CommonQuestionPopupView>() ||
         IEventMask::Instance()->CheckIsMask(MaskType::Popup);
}

// None after a failure, whose popup leads to the quest menu.
RoutineOf<Ptr<QuestResultModel>> QuestResultController::LoadResult() {
  // The order matters: a skip has to be carried out by its own request, and the tutorial has a
  // fixed one. Both return before AfterGetModel, which is only for results that are fetched.
  if (IsSkipResult())
    co_return co_await Api::QuestSkip(initial.questStageMstId, initial.skipTicketItemMstId, initial.skipTicketAmount,
                                      initial.deckDataId);
  if (IsTutorialResult()) {
    Util::VarekAdjust::OnTutorialResult();
    co_return co_await Api::GetTutorialResult(initial.questStageMstId, initial.characterMstId);
  }
  const auto result = co_await FetchResult();
  if (result) co_await AfterGetModel(result);
  co_return result;
}

Routine QuestResultController::AfterGetModel(Ptr<QuestResultModel> result) {
  // With a fixed deck the player's own avatar card isn't needed, which saves a request.
  if (!result->fixedDeckInfoRes.enable) result->cardModel = co_await Extension::GetAvatarCardModel();
  if (result->questOutBattleEffectModel.doReleaseNewMap && result->questAreaMstModel) {
    const auto group =
        VarekQuestMapMstModelRepository::GetByQuestMapMstId(result->questAreaMstModel->questMapMstId).MapGroup();
    // The news may be older than this battle, which may be an event's; the groups of those lie behind the arcs.
    if (group <= QuestMapGroupType::Selection) Extension::SetLocalMapGroupType(group);
  }
  // The stored characters don't include the one just won. Dropping them all keeps later reads from
  // working with a list that lacks it.
  if (const auto reward = result->FirstClearRewardModel(); reward && reward->IsCharacter())
    Rdb::Instance().DeleteAll<Data::Character::CharacterDataRecord>();
}

Routine QuestResultController::MoveIn() {
  co_await EndOfFrame();
  StartTransitionInAnimation();
  // A first clear goes on at once; any other result waits a second after the move has begun.
  if (!IsFirstClear()) co_await Seconds(secondsBeforeResult);
}

Routine QuestResultController::ShowResult() {
  // Asked before the screen moves in, so that the wait for the server isn't seen as an empty
  // result.
  const bool hasOpenMission = co_await HasOpenMission();
  co_await MoveIn();
  // The last argument needs three things together: each mission of the stage is cleared, the
  // player holds a ticket, and the stage can be skipped at all.
  questResultView->InitializeView(questResultModel, hasOpenMission,
                                  !questResultModel->questResultDataModel.hasEventEnded,
                                  HasClearedAllMissions() && HoldsSkipTicket() && questStageMstModel->isSkip > 0);
  if (!isAutoLap) {  // which go on by themselves, where the player has read all this before
    co_await DispWebViewPopup();
    if (hasOpenMission) co_await DispFirstAddMissionPopup();
  }
  ShowResultEffect();
  // Set only now, after the popups. Earlier, an enabling would play the start animation too soon,
  // and the tutorial's back key would lose one of its two locks.
  isSceneLoaded = true;
}

// Counts missions cleared before and those cleared by this battle. A stage without missions counts
// as cleared, as all_of is true for an empty list.
bool QuestResultController::HasClearedAllMissions() const {
  return std::ranges::all_of(questResultModel->missionRewardModelList,
                             [](const auto& mission) { return mission.IsAlreadyClear() || mission.IsNewClear(); });
}

// A mission of the mission screen that this stage belongs to, and of which the server has more to say. After a failure,
// which the player is told, there is none.
RoutineOf<bool> QuestResultController::HasOpenMission() {
  const auto* column = LoadedConfig::GetMissionAdditionalColumnConfig(questStageMstModel->missionMstId);
  if (!column) co_return false;
  const int id = column->missionMstId;
  const auto missions = co_await MissionDataModelRepository::GetMissionData(ShowErrors());
  if (!missions) co_return false;
  const auto data = std::ranges::find(*missions, id, &MissionDataModel::missionMstId);
  // No record from the server means no progress yet, so the mission is open.
  if (data == missions->end()) co_return true;
  const auto mission = MissionMstModelRepository::GetByMissionMstId(id);
  // Open while the count is below the goal: with a goal of 3, a count of 2 gives true and 3 gives
  // false. A mission that the masters lack is never open by this test.
  co_return mission && data->count < mission->conditionsCount;
}

Routine QuestResultController::DispFirstAddMissionPopup() {
  // Both must hold to leave the popup out: the stage's first reward has been received before, and
  // the player has chosen to skip stories.
  if (QuestVarekStageDataModelRepository::HasGotFirstRewardByQuestStageMstId(initial.questStageMstId) &&
      QuestUnitStandByModel::EnableSkipStorySetting())
    co_return;
  // Opened with its transition button off. The loop below then holds the rewards back until no
  // popup is left.
  ShowAddMissionPopup(false);
  while (IsOpenPopup()) co_await NextFrame();
  co_await Seconds(secondsAfterMissionPopup);
}

// A stage that isn't there is read as a blank one, and without a matching column no popup opens.
// So this may be called before the result has loaded.
void QuestResultController::ShowAddMissionPopup(bool isMissionTransitionButtonBasicActive) {
  const int id = questStageMstModel.OrBlank().missionMstId;
  if (const auto* column = LoadedConfig::GetMissionAdditionalColumnConfig(id))
    OnShowPopup("MissionDescriptionPopupParts",
                MissionDescriptionPopupParts::InitialData{MissionMstModelRepository::GetByMissionMstId(id), nullptr,
                                                          *column, isMissionTransitionButtonBasicActive});
}

Routine QuestResultController::DispWebViewPopup() {
  const int stageId = initial.questStageMstId;
  const auto config = ConfigRepository::Get<QuestStageConfigValue>();
  // The two settings are independent. A stage named in both shows two pages, the second after the
  // first has closed.
  if (config.specialPopupTargetQuest == stageId) co_await ShowWebPage(config.questResultPopupText);
  if (const auto page =
          FirstWith(config.questResultWebViewPopupList, &QuestResultWebViewPopup::questStageMstId, stageId))
    co_await ShowWebPage(Format(WebViewUrlFormat, page->webViewUrl, initial.questDataId, stageId));
}

// The popup holds the only other share of the answer, so the wait ends however it goes.
Routine QuestResultController::ShowWebPage(std::string url) {
  const auto isClosed = std::make_shared<bool>(false);
  OnShowWebView("CommonWebViewPopupParts", {.url = std::move(url),
                                            .closeAction = [isClosed] { *isClosed = true; },
                                            .yesButtonText = "はい",
                                            .noButtonText = "いいえ"});
  co_await Until([&] { return *isClosed || isClosed.use_count() == 1; });
}

void QuestResultController::ShowResultEffect() {
  questResultView->SetupStatusAndEffect();
  // The rewards of enemies are the first view, shown once the status has been set up.
  questResultView->ShowResultRewardByQuestResultViewType(QuestResultViewType::EnemyReward, GetCardMst());
  // A first clear doesn't play the start animation here.
  if (!IsFirstClear()) questResultView->SetQuestResultStartTransitionAnimation();
}

void QuestResultController::OnPressAndroidBackKey() {
  if (IEventMask::Instance()->BlocksBackKey()) return;  // a popup that is closing, or the way in, would be cut short
  // In the tutorial the key stays dead until the result has loaded and the guide's last line has
  // been read, so the guide can't be left halfway.
  if (IsTutorialResult() && (!isSceneLoaded || !isTutorialResultEnd)) return;
  ShowPopupWithAndroidBackkeyDisabled({});
}

void QuestResultController::OnPressCard(int cardMstId, int cardDataId, Ref<Component>) {
  // The animation fits only a move to the detail screen. When the card opens in a popup, or there
  // is none, the result stays as it is.
  if (ShowCard(cardMstId, cardDataId, false)) questResultView->SetQuestResultDetailTransitionAnimation();
}

// Laps go on unless the player says yes, but none starts while this question is open, as
// OpeningSequence waits for it.
void QuestResultController::OnClickAutoLapOffView() {
  Ask(Texts::Localize(52460, "AUTO周回を停止しますか？"), {this, &QuestResultController::StopAutoLap});
}

void QuestResultController::StopAutoLap() {
  isAutoLap = false;
  questResultView->SwitchActiveAutoLapMask(false);
}

// --- The party

void QuestResultController::OnClickFollow(int userId) {
  const auto member = questResultModel->GetQuestFriendDataModelByUserId(userId);
  const auto relation = member->questFriendDataModel.relationshipType;
  // A player who already follows this one is accepted; one without a relation is sent a request.
  // In any other state the button does nothing.
  if (relation == RelationShipStatusEnum::Followed)
    StartTask(UpdateRelationship(Api::AcceptFriendRelationVarek(member)));
  if (relation == RelationShipStatusEnum::None) StartTask(UpdateRelationship(Api::RegistFriendRelationVarek(member)));
}

void QuestResultController::OnClickRelease(int userId) {
  const auto member = questResultModel->GetQuestFriendDataModelByUserId(userId);
  StartTask(UpdateRelationship(Api::SetDeleteRelationVarek(member)));
}

// Shared by follow, accept and release. After a failure there is no member, and both model and
// view keep the old relation.
Routine QuestResultController::UpdateRelationship(RoutineOf<Ptr<QuestFriendModel>> call) {
  const auto member = co_await std::move(call);
  if (!member) co_return;
  // The model has to change along with the view, because the next click looks the member up there
  // to decide which request to send.
  questResultModel->UpdateQuestFriendModel(*member);
  questResultView->UpdateRelationship(*member);
}

// --- The guides

void QuestResultController::ExcuteQuestResultTutorial() {
  // Only the tutorial gets the conversation; after any other battle this is the moment to offer
  // energy saving.
  if (!IsTutorialResult()) return OfferEnergySaving();
  // Dropped before the guide begins, so the stored tutorial quest is gone even if the app is
  // closed during the conversation.
  Kvs::Instance().Delete<Data::Tutorial::TutorialQuestData>();
  tutorialControllerExtension->SetTutorialMaskPartsWithTargetObjs({});
  tutorialControllerExtension->SetTutorialConversation(
      {{1, Texts::Localize(21172, "今回ハなんとかなっタガ")},
       {2, Texts::Localize(21173, "モノガタリを始めたばかりのアナタサマはまだ未熟デス")},
       {1, Texts::Localize(21174, "マズはモノガタリで出会った人をフレンドにし")},
       {2, Texts::Localize(21175, "どんどん寄生してくだサイ！")},
       {1, Texts::Localize(21176, "イズレ強くなったら真ノ殺試合の場……")},
       {2, Texts::Localize(21177, "殺しアムへ招待します")},
       {1, Texts::Localize(21178, "デハその時がクルまで頑張ってクダサイ！")}},
      Guarded(this, [this] {
        // Runs after the last line. The mask goes first, then the flag gives the back key free.
        tutorialControllerExtension->DestoryTutorialMaskParts();
        isTutorialResultEnd = true;
      }));
}

void QuestResultController::OfferEnergySaving() {
  const auto mode = EnergyModeConfigValue::GetEnergyModeConfigValue().currentEnergyMode;
  // No offer when the result doesn't call for it, or when the player is in the low mode already.
  if (!questResultModel->questOutBattleEffectModel.doEnergySavingTutorial ||
      mode == EnergyModeConfigValue::EnergyMode::Low)
    return;
  // Marked as done before the popup is prepared, so the offer isn't repeated, even when no
  // tutorial turns out to be due.
  QuestOutBattleEffectModelRepository::DoneEnergeSavingEffect();
  if (const auto due = MiniTutorialControllerExtension::SetupMiniTutorial(MiniTutorialType::EnergeSavingTutorial))
    OnShowPopup(MiniTutorialPopupName, *due);
}

void QuestResultController::OnMiniTutorialAButtonClicked() {
  // Saved first, as the two calls below aren't told the mode. They bring frame rate and resolution
  // up to date at once, without a restart.
  EnergyModeConfigValue::SetEnergyModeConfigValue({.currentEnergyMode = EnergyModeConfigValue::EnergyMode::Low});
  Config::FPSConfig::SetFPS();
  Manager::Common::ResolutionManager::SetResolution();
}

}  // namespace Varek::Controller::QuestOutBattle
