/*
 * Declares the screen on which a player chooses a deck and starts, joins or skips a quest battle.
 * OnStart launches StartSequence, which fills the model and shows the views, and from then on the
 * event handlers read that model and pass the player on to other scenes. CheckAndStart,
 * CheckLookAndGo and GoToQuest form the chain from the start button to the battle. The initial
 * data says how the screen was opened and, in an updated copy, how it is to be opened again.
 */
#pragma once
#include "game/controller/quest_out_battle/QuestPartyScreen.h"
#include "game/controller/tutorial/TutorialControllerExtension.h"
#include "game/event_handler/quest_out_battle/QuestUnitStandByInitialData.h"
#include "game/event_handler/tutorial/TutorialEvents.h"
#include "game/view/deck/job/SupportJobParts.h"
#include "game/view/quest_out_battle/QuestHeaderParts.h"
#include "game/view/quest_out_battle/QuestScreenButtons.h"
#include "game/view/quest_out_battle/SkipTicketConfirmPopupView.h"
#include "game/view/quest_out_battle/party/QuestSelectDeckViews.h"
#include "game/view/quest_out_battle/party/QuestStandByInfoView.h"

namespace Varek::Controller::QuestOutBattle {

// The last screen before a battle: what the stage offers, the choice of a deck, and the checks before the start.
class QuestUnitStandByController : public QuestPartyScreen,
                                   public IQuestUnitStandByEventHandller,
                                   public ITutorialQuestUnitStandByEventHandller,
                                   public IBeforeQuestTutorialCharacterSpotlightEventHandler,
                                   public IBeforeQuestTutorialStartButtonSpotlightEventHandler,
                                   public ISkipTicketConfirmEventHandler,
                                   public IScrollSnapEventHandler,
                                   public ICharacterPartsClickEventHandler,
                                   public ISupportJobPartsClickEventHandler,
                                   public ISupportJobPartsPressEventHandler {
 public:
  using InitialData = QuestUnitStandByInitialData;
  // The result of AutoLapStatus. Only CanAutoLapQuest lets the button toggle. The other values
  // name the reason for a refusal, and OnClickAutoLapButton picks its text by them.
  enum class CanNotAutoLapStatus {
    CanAutoLapQuest,
    CanNotAutoLapQuest,
    NotClearQuest,
    NotMissionComleteQuest,
    JoinBattleQuest
  };

  // Battles that going back must not lead into again. OnTransitionSceneBackStart compares the name
  // of the previous scene with these and opens the quest menu instead.
  static constexpr std::string_view backSceneBlackList[] = {"QuestBattleController", "PigQuestBattleController",
                                                            "PelqQuestBattleController"};

  void Initialize(const BaseInitialData& data) override;
  // The common music is turned off because PlayQuestBgm chooses between silence, the given music
  // and that of the area.
  bool IsPlayBgmCommon() const override { return false; }
  // Dereferences the model, as IsJoining does, so both may be called only after LoadModel has
  // succeeded.
  bool IsTutorial() const { return model->userModel->IsTutorial(); }

  using BaseController::OnTransitionSceneStart;
  // This override alone would hide the other overloads of the base, which the screen calls with
  // initial data or a SceneType. The using declaration above keeps them visible.
  void OnTransitionSceneStart(const std::string& sceneName, LoadMode mode, Callback<> callback) override;
  void OnTransitionSceneBackStart() override;
  void OnScrollSnapUpdateIndex(int horizontalIndex, int verticalIndex, Ref<SceneObject> view) override;

  // --- In QuestUnitStandByActions.cpp
  void OnClickStartButton() override;
  void OnClickEndingStartOffButton();
  void OnClickAutoLapButton() override;
  void OnClickSkipTicketConfirmButton() override;
  void OnUseSkipTicket(int ticketItemMstId, int amount) override;
  void OnClickStaminaRecoverButton(bool isEnoughCoin, Ref<PopupView> popupView, Callback<> callback) override;

  void OnClickRewardDetailButton() override;
  void OnClickDeckDetailButton(Ptr<DeckModel> deckModel) override;
  void OnClickDeckEditButton(Ptr<DeckModel> deckModel) override;
  void OnClickWeaponSpecialEffectButton(Ptr<DeckModel> deckModel) override;
  void OnClickColosseumWinBonusButton();  // for a screen that the game no longer has; no button calls it
  void OnPressCard(int cardMstId, int cardDataId, Ref<Component> view) override;
  void OnClickCharacter(CharacterModelPtr characterModel) override;
  // Tapping or pressing a support job does the same as tapping the main character. The index isn't
  // needed, and OnClickCharacter deals with an empty slot.
  void OnClickSupportJob(int index, CharacterModelPtr characterModel) override { OnClickCharacter(characterModel); }
  void OnPressSupportJob(CharacterModelPtr characterModel) override { OnClickCharacter(characterModel); }

  void OnClickTutorialStartButton() override;
  void ExecuteBeforeQuestTutorialCharacterSpotlightEvent() override;
  void ExecuteBeforeQuestTutorialStartButtonSpotlightEvent() override;

 protected:
  void OnCreate() override;
  void OnEnable() override;
  // Loading takes several requests, so it runs as a task, and other callbacks can arrive before it
  // is finished.
  void OnStart() override { StartTask(StartSequence()); }

 private:
  int StageId() const;
  bool IsJoining() const { return model->questStartType == QuestStartType::JoinBattle; }
  QuestStageStatueType StageStatus() const;
  CanNotAutoLapStatus AutoLapStatus() const;
  // Has to be called before the transition it is meant for, since it changes what the screen will
  // be opened with next time.
  void ComeBackWith(int selectedDeckIndex, bool showDeckDetail);

  Routine StartSequence();
  // Takes the model by value: the caller fills in the ids and the start type, and the routine adds
  // the fetched data to its own copy.
  RoutineOf<Ptr<QuestUnitStandByModel>> LoadModel(QuestUnitStandByModel gathered);
  Routine ShowEventMap();
  void PlayQuestBgm();
  void InitializeView();
  void ShowDecks();
  // Returns the page to open and, when that page holds a deck, selects it in the model too.
  int ChooseDeckPage(bool isFull);
  void ShowSkipButton();
  void ShowAutoLapButton();

  Routine CheckAndStart();
  void CheckLookAndGo();
  void GoToQuest();
  bool HasEnoughStamina();
  // Acts only when the deck in use has changed, so an unchanged choice keeps the cached list.
  void ForgetDecksIfChanged();
  Routine IntroductionTutorial();

  WIRED(QuestHeaderParts, questHeaderParts);
  WIRED(TransitionSceneBackButton, backButton);
  WIRED(QuestUnitStandByHeading, questUnitStandByHeading);
  WIRED(QuestStandByInfoView, questInfoScrollSnapSelector);
  WIRED(QuestSelectDeckScrollView, questSelectDeckScrollView);
  WIRED(QuestFixSelectDeckView, questFixSelectDeckView);
  WIRED(QuestSelectDeckList, tutorialDeckList);
  WIRED(View::QuestOutBattle::TutorialQuestStartButton, tutorialStartOnButton);
  WIRED(SkipTicketConfirmPopupButton, questSkipButton);
  WIRED(QuestAutoLapButton, questAutoLapButton);
  WIRED_SELF(TutorialControllerExtension, tutorialControllerExtension);

  // Filled by Initialize before loading starts. Its index is negative when no page was asked for,
  // and its showDeckDetail is cleared once it has been used.
  InitialData initial;
  Ptr<QuestUnitStandByModel> model;  // none until everything has been loaded
  // The first is flipped by the lap button and handed over by GoToQuest. The second is set from
  // the area right after loading, and turns on the character check when a deck page is turned.
  bool isAutoLap{}, isEndingQuest{};
};

}  // namespace Varek::Controller::QuestOutBattle
