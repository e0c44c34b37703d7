// What the player can do on the stand-by.
#include <algorithm>

#include "framework/common/KorvoCoroutine.h"
#include "game/config/ConfigModels.h"
#include "game/config/ConfigRepository.h"
#include "game/config/LoadedConfig.h"
#include "game/config/quest_out_battle/QuestOutBattleDefine.h"
#include "game/controller/quest_out_battle/QuestUnitStandByController.h"
#include "game/data/quest_out_battle/QuestStageValues.h"
#include "game/data/tutorial/TutorialResumeValues.h"
#include "game/event_handler/character/CharacterDetailInitialData.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/event_handler/deck/DeckInitialData.h"
#include "game/event_handler/quest_out_battle/QuestResultInitialData.h"
#include "game/view/deck/DeckSetConfirmPopUpParts.h"
#include "game/view/quest_out_battle/stage/StageRoundRewardPopup.h"

namespace Varek::Controller::QuestOutBattle {

using Define = QuestOutBattleDefine;
using Selection = QuestUserStoredDataModelRepository;

// The mask time is how long IntroductionTutorial waits before it ends, and the other value is the
// Y position it passes for the conversation.
static constexpr float tutorialMaskSeconds = 1, tutorialConversationY = 325;

// --- The start

void QuestUnitStandByController::OnClickStartButton() {
  // The mask goes up before the checks because some of them wait for an answer, and a second tap
  // in that time would start a second run.
  IEventMask::Instance()->Show(MaskType::Scene);
  StartTask(CheckAndStart());
}

// Runs the checks one after another. Each one either ends the routine or lets it fall through to
// the next, so the order decides which message a player sees who fails several. The way on to the
// battle is CheckLookAndGo, or GoToQuest directly from the story popup.
Routine QuestUnitStandByController::CheckAndStart() {
  const auto mask = IEventMask::Instance();
  if (model->isEventQuest && !co_await Api::CheckQuestEvent(model->questStageMstId)) co_return;
  // The check answers with a text to show, and an empty text means that the deck is strong enough.
  if (const std::string tooWeak = model->ValidateTotalPower(); !tooWeak.empty()) {
    // The player has to be able to tap the message away, so the mask comes down before it is
    // shown.
    mask->Hide(MaskType::Scene);
    co_return Tell(tooWeak);
  }
  // The player's row is missing when it couldn't be fetched after a recovery of stamina.
  if (!UserModelRepository::GetOwn() && !co_await Extension::GetUserModel()) co_return;
  // This comes after the fetch above because HasEnoughStamina refreshes the model's user and then
  // dereferences it.
  if (!HasEnoughStamina()) co_return;
  // The popup is offered for a stage with a selectable story, when the player creates the battle
  // and can't skip that story. Its callback is GoToQuest, so the two questions further down aren't
  // asked on this path.
  if (LoadedConfig::IsSelectStoryPlayMode(model->questScenarioModel->GetStageMstId()) &&
      model->questStartType == QuestStartType::CreateBattle && !model->CanSkipStory())
    co_return Extension::ShowSelectStoryPopup({this, &QuestUnitStandByController::GoToQuest}, MaskType::Scene);
  if (!model->IsNecessaryConfirm()) co_return CheckLookAndGo();
  // Ask only registers what follows a confirmation. The routine itself ends here, and
  // CheckLookAndGo continues from the popup's callback.
  Ask(Define::notMatchCharacter(model->MatchCharacterText()), {this, &QuestUnitStandByController::CheckLookAndGo});
  mask->Hide(MaskType::Scene);
}

// Offers more when it isn't.
bool QuestUnitStandByController::HasEnoughStamina() {
  // The user in the model may be older than the stamina the player has now, for instance after a
  // recovery, so it is refreshed before it is compared with the cost of the stage.
  model->UpdateUserModel();
  const bool isEnough = Extension::ValidateStamina(*model->userModel, model->QuestUseStamina()).empty();
  if (!isEnough) ShowApConfirmPopup();
  return isEnough;
}

// The last question before the battle. It is asked only when the area disables multiple characters
// and the selected deck has them. With just one of the two, the battle starts at once.
void QuestUnitStandByController::CheckLookAndGo() {
  if (!model->varekQuestAreaMstModel.OrBlank().disableMultipleCharacter ||
      !model->selectedDeckModel->IsMultipleCharacter())
    return GoToQuest();
  Ask(Define::disableMultipleCharacter(), {this, &QuestUnitStandByController::GoToQuest});
  IEventMask::Instance()->Hide(MaskType::Scene);
}

// The server marks the deck of the last quest, so the list is to be fetched again.
void QuestUnitStandByController::ForgetDecksIfChanged() {
  // GoToQuest and OnUseSkipTicket call this just before they leave the screen. Both still read the
  // selected deck afterwards, which works because the model holds its own pointers to the decks.
  if (model->HasModifiedUseDeckModel()) Rdb::Instance().DeleteAll<Data::Deck::DeckDataRecord>();
}

// The common end of the confirmed paths. Joining passes the number and id of a battle that exists
// already, while creating one passes the story and the lap setting instead.
void QuestUnitStandByController::GoToQuest() {
  ForgetDecksIfChanged();
  const int deckId = model->selectedDeckModel->DeckDataId();
  Selection::SetSelectedCharacterDataId(model->selectedDeckModel->CharacterDataId());
  if (IsJoining())
    return extension->TransitionToQuestSceneAsJoinBattle(model->questStageMstId, model->battleNum, model->questDataId,
                                                         deckId);
  // A joined battle has returned above, so the last story area changes only when the player
  // creates a battle outside an event.
  if (!model->isEventQuest) Extension::SetLastStoryArea(model->questAreaMstId);
  const auto& story = *model->questScenarioModel;
  StartTask(extension->GoToQuest({.isShowScenario = !model->CanSkipStory(),
                                  .questStoryType = story.QuestStoryType(),
                                  .questStageMstId = model->questStageMstId,
                                  .deckDataId = deckId,
                                  .scenarioStoryIndex = story.ScenarioStoryIndex(),
                                  .poemStoryIndex = story.PoemStoryIndex(),
                                  .isEventQuest = model->isEventQuest,
                                  .isSpaceStarwispsStage = model->isSpaceStarwispsStage(),
                                  .isAutoLap = isAutoLap}));
}

void QuestUnitStandByController::OnClickEndingStartOffButton() {
  Tell("The Final Chapter of Duv az Idovovadavo\ncan only be played with Varek.");
}

// --- Laps, tickets and stamina

void QuestUnitStandByController::OnClickAutoLapButton() {
  using enum CanNotAutoLapStatus;
  using Texts = LocalizationManager;
  // The status is worked out anew at each tap, and the refusals each have their own text.
  switch (AutoLapStatus()) {
    // The flag is flipped inside the argument, so the button gets the new state: from false it
    // becomes true, and the sprite is switched with true. GoToQuest reads the flag later.
    case CanAutoLapQuest: return questAutoLapButton->SwitchButtonSprite(isAutoLap = !isAutoLap);
    case CanNotAutoLapQuest: return Tell(Texts::Localize(52461, "この節はAUTO周回を利用できません。"));
    case NotClearQuest: return Tell(Texts::Localize(52463, "初回クリアをしていない節は\nAUTO周回を利用できません。"));
    case NotMissionComleteQuest:
      return Tell(
          Texts::Localize(52462, "モノガタリミッションをコンプリート\nしていないためAUTO周回を利用出来ません。"));
    case JoinBattleQuest: return Tell(Texts::Localize(52464, "共闘ではAUTO周回を利用できません。"));
  }
}

void QuestUnitStandByController::OnClickSkipTicketConfirmButton() {
  if (!UserModelRepository::GetOwn()) {
    // When the row of the player is missing it is fetched, and the method then calls itself to
    // start over. The second pass relies on the fetch having filled the repository, or it would
    // fetch again. After a failure user is null and nothing more happens.
    KorvoCoroutine::Process(GetObject(), Extension::GetUserModel(), [this](const Ptr<UserModel>& user) {
      if (user) OnClickSkipTicketConfirmButton();
    });
    return;
  }
  if (!HasEnoughStamina()) return;
  ShowSkipTickets(model->userModel, model->QuestUseStamina(), StageStatus(), model->questStageMstModel, IsJoining());
}

// The result screen spends them.
void QuestUnitStandByController::OnUseSkipTicket(int ticketItemMstId, int amount) {
  ForgetDecksIfChanged();
  // Only an area with a scrolling map gets its latest stage stored, and this is done before the
  // scene changes.
  if (Extension::GetMapCategory(model->questAreaMstId) == QuestMapCategory::MapScroll)
    StoredValueBase::SetValue(
        ControllerExtension::QuestOutBattle::LatestQuestStageMstIdValue{.questStageMstId = model->questStageMstId});
  OnTransitionSceneStart("QuestResult", QuestResultInitialData{.questDataId = initial.questDataId,
                                                               .questStageMstId = model->questStageMstId,
                                                               .skipTicketItemMstId = ticketItemMstId,
                                                               .skipTicketAmount = amount,
                                                               .deckDataId = model->selectedDeckModel->DeckDataId()});
}

void QuestUnitStandByController::OnClickStaminaRecoverButton(bool isEnoughCoin, Ref<PopupView> popupView, Callback<>) {
  // The base handles the recovery. The caller's callback is left unnamed and unused, and the base
  // gets this one, which refreshes the user in the model before the header is updated. Without
  // enough coins there is nothing to refresh.
  QuestPartyScreen::OnClickStaminaRecoverButton(isEnoughCoin, popupView, Guarded(this, [=, this] {
                                                  if (!isEnoughCoin) return;
                                                  model->UpdateUserModel();
                                                  UpdateHeaderUserData();
                                                }));
}

// --- Details

void QuestUnitStandByController::OnClickRewardDetailButton() {
  OnShowPopup(Define::popupNameAsStageRoundRewardPopup, StageRoundRewardPopup::InitData{model->questStageRewardModel});
}

void QuestUnitStandByController::OnClickDeckDetailButton(Ptr<DeckModel> deckModel) {
  // The argument only decides whether there is a deck to show. The popup gets the selected deck,
  // which OnScrollSnapUpdateIndex keeps in step with the page in view.
  if (!deckModel) return Tell(LocalizationManager::Localize(51269, "この装備セットの詳細は表示できません"));
  OnShowPopup(Define::popupNameAsDeckSetConfirmPopUp, DeckSetConfirmPopUpParts::InitData{model->selectedDeckModel});
}

void QuestUnitStandByController::OnClickDeckEditButton(Ptr<DeckModel> deckModel) {
  const int needed = ConfigRepository::Get<Config::DeckConfigModel>().supportJobReleaseTotalPower;
  // True when the support job tutorial is still to come and at least one deck reaches the needed
  // power. If 1000 were needed, decks of 400 and 1000 would be enough, since an equal value
  // counts.
  const bool releasesSupportJobs =
      !MiniTutorialModel().IsSupportJobRelease() &&
      std::ranges::any_of(model->deckModelList, [&](const auto& deck) { return deck->TotalPower() >= needed; });
  // Stored before the transition, so that on the way back StartSequence finds the same deck index
  // and opens the deck detail again. deckModel must be set here, because the next call
  // dereferences it.
  ComeBackWith(model->SelectedDeckIndex(), true);
  OnTransitionSceneStart("DeckDetail", DeckDetailInitialData{.deckDataId = deckModel->DeckDataId(),
                                                             .characterDataId = deckModel->CharacterDataId(),
                                                             .isPlaySupportJobMiniTutorial = releasesSupportJobs});
}

void QuestUnitStandByController::OnClickWeaponSpecialEffectButton(Ptr<DeckModel> deckModel) {
  OnShowPopup(
      Define::popupNameWeaponSpecialEffectPopup,
      WeaponSpecialEffectPopupView::InitData{model->stageData.questUnitCardBonusRewardModel, GetCardMst(), deckModel});
}

void QuestUnitStandByController::OnClickColosseumWinBonusButton() {
  ComeBackWith(model->SelectedDeckIndex(), true);
  OnTransitionSceneStart(SceneType::GuildContinuationReward);
}

void QuestUnitStandByController::OnPressCard(int cardMstId, int cardDataId, Ref<Component>) {
  ShowCard(cardMstId, cardDataId, cardDataId == 0);
}

void QuestUnitStandByController::OnClickCharacter(CharacterModelPtr characterModel) {
  // Support jobs end up here too, whether tapped or pressed, so this line also covers their empty
  // slots and keeps the detail closed until the tutorial is completed.
  if (!characterModel || !model->userModel->IsTutorialCompleted()) return;
  OnAliveTransitionSceneStart("CharacterDetail",
                              CharacterDetailInitialData{.characterMstId = characterModel->CharacterMstId(),
                                                         .characterDataId = characterModel->CharacterDataId()});
}

// --- The first run

Routine QuestUnitStandByController::IntroductionTutorial() {
  using enum TutorialConversationEventType;
  using Texts = LocalizationManager;
  // The scope is a local of the coroutine, so it lasts through the wait at the end and not just
  // until the conversation has been set.
  const EventMaskCanvasScope mask(MaskType::Scene);
  // With an empty list nothing is singled out yet. The second and fourth lines below carry the
  // events whose handlers pick the job part of the deck and then the start button.
  tutorialControllerExtension->SetTutorialMaskPartsWithTargetObjs({});
  tutorialControllerExtension->SetTutorialConversation(
      {{1, Texts::Localize(20947, "一部のモノガタリでは")},
       {2, Texts::Localize(20948, "選んだモノガタリとバトルでツカウキャラが一致すると"),
        beforeQuestTutorialCharacterSpotlightEvent},
       {1, Texts::Localize(20949, "特別なシナリオが見れるデス！")},
       {2, Texts::Localize(20950, "一章一節はお試しで一致してなくても、シナリオを見せてヤル！"),
        beforeQuestTutorialStartButtonSpotlightEvent}},
      {}, tutorialConversationY);
  co_await Seconds(tutorialMaskSeconds);
}

void QuestUnitStandByController::ExecuteBeforeQuestTutorialCharacterSpotlightEvent() {
  tutorialControllerExtension->SetTutorialMaskPartsWithTargetObjs({&tutorialDeckList->jobParts->GetObject()});
}

void QuestUnitStandByController::ExecuteBeforeQuestTutorialStartButtonSpotlightEvent() {
  tutorialControllerExtension->SetTutorialMaskPartsWithTargetObjs({&tutorialStartOnButton->GetObject()});
}

// The tutorial has its own way out. It runs none of the checks in CheckAndStart, and stores the
// stage and the deck before it changes to the scenario scene.
void QuestUnitStandByController::OnClickTutorialStartButton() {
  const int stageId = model->questStageMstId, deckId = model->selectedDeckModel->DeckDataId();
  StoredValueBase::SetValue(Data::Tutorial::TutorialQuestData{.questStageMstId = stageId, .deckDataId = deckId});
  Extension::SetLastStoryArea(model->questAreaMstId);
  Extension::TransitionToScenarioSceneWhenPreBattle(model->questScenarioModel->ScenarioStoryIndex(), stageId, deckId,
                                                    true);
}

}  // namespace Varek::Controller::QuestOutBattle
