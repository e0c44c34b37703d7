/*
 * Puts the on-screen parts of a quest battle behind one component, so the battle's states talk to
 * a single object while the wired child views stay private. Calls go down to children such as the
 * hand, the art list and the raid boss view, and the art views call back through the two HUD
 * interfaces. Loads and directions are routines that the caller can await. The state shared
 * between calls is small: public flags written by the battle's states, the end flag, the clock,
 * the reward counts and the last charged lethal art. Two of those flags, isGainTime and
 * isBetweenWaves, also decide whether arts are paused.
 */
#pragma once
#include "game/data/quest_battle/RaidMstRecords.h"
#include "game/manager/quest_battle/ui/QuestBattleConversation.h"
#include "game/manager/quest_battle/ui/QuestBattleHand.h"
#include "game/manager/quest_battle/ui/QuestBattleStatusPanels.h"
#include "game/manager/quest_battle/ui/SummonCutin.h"
#include "game/net/common/AppMsgPackDataApi.h"
#include "game/net/config/QuestSections.h"
#include "game/net/quest_battle/QuestBattlePushes.h"
#include "game/view/chat/BattleChatTopView.h"
#include "game/view/common/battle/BattleArtTimerView.h"
#include "game/view/common/popup/PopupList.h"
#include "game/view/common_canvas/CanvasScalerExtension.h"
#include "game/view/quest_battle/GveBattleBlockRaidBossSkillUiView.h"
#include "game/view/quest_battle/QuestBattleArtListView.h"
#include "game/view/quest_battle/QuestBattleDirectionContainerView.h"
#include "game/view/quest_battle/QuestBattleHeaderView.h"

namespace Varek::Manager::QuestBattle {

// The display over the stage of a quest battle: clock, panels, values, hand, arts and talk. It decides nothing: the
// battle's states call it, and it reports to the screen (IQuestBattleUiEventHandler).
class QuestBattleUiManager : public Component, public View::Common::IArtTimerHud, public View::Common::IArtListHud {
 public:
  using QuestBattleMemberModel = Model::QuestBattle::QuestBattleMemberModel;
  using QuestBattleUserActRes = Net::Socket::QuestBattle::Response::QuestBattleUserActRes;
  using QuestBattleLethalArtValue = Data::QuestBattle::QuestBattleLethalArtValue;
  using QuestBattleStartLethalArtData = Data::QuestBattle::QuestBattleStartLethalArtData;
  using QuestCharacterStatusUiView = View::Common::QuestCharacterStatusUiView;
  using QuestCharacterActionView = View::Character::QuestCharacterActionView;
  using StatusCallback = EventHandler::QuestBattle::IQuestBattlePlayEventHandler::StatusCallback;
  using ToFrontCamera = EventHandler::QuestBattle::IQuestBattlePlayEventHandler::ToFrontCamera;
  using DisableAttackMaskType = View::QuestBattle::QuestBattleAiModeMaskView::Reason;

  // The screen sets these when it is sent the instance.
  QuestType questType{};
  Net::Http::Config::PigStageConfig pigStageConfig;
  bool isAutoLap{};

  // These belong to the battle's states.
  Ref<View::Common::PopupList> popupList;
  Ref<View::QuestBattle::QuestBattleRetireOnDeathPopupView> deathPopupView;
  bool userAlreadyDie{}, userDeathPopupWaiting{};
  // IsArtPaused reads it: while it is false, UpdateArt returns before it touches the timer or the
  // cards, and HoldsArt answers true.
  bool isGainTime = true;       // the clocks run
  // SetInWave(false) raises this, but SetInWave(true) does not lower it. It has to be cleared
  // separately, and arts stay paused until then.
  bool isBetweenWaves = false;  // until the server has told of the next one

  // The start, clock and counters. A load whose call has failed ends without its callback.
  Routine DeckCardAssetLoad(Callback<> callback, ApiErrors onError);
  // Both loads go from the server call to the pictures and then to the callback. The routine ends
  // normally after a failed call too, so a caller that awaits it learns of success from the
  // callback, not from the end of the routine.
  Routine DeckArtAssetLoad(Callback<> callback, ApiErrors onError);
  void ExecutePlay(Ptr<UserModel> userModel);
  void OnSystemScheduleInfo(StatusCallback dieCallback, bool isCoolTime);
  void TimeUpdate(TimeSpan remain, TimeSpan past);
  void UpdateOwnSp(int currentSp, int maxSp);
  void UpdateWaveNum(int currentWaveNum, int totalWaveNum);
  void SetRewardCount(int rewardGold, int rewardSilver, int rewardBronze);
  void UpdateReward(int addGold, int addSilver, int addBronze);

  // What keeps the player from attacking.
  bool IsOpenAnyWindow() const;
  // Both IsArtPaused and UpdateAttackButton ask this, so waiting stops the art timer's updates and
  // turns off the normal attack at its next refresh.
  bool IsWaiting() const;
  void SwitchActiveAutoLapUI(bool isActive);
  void ChangeAiMode(bool aimode);
  void SetWaitingPeriod(float waitSeconds);
  void SetDisableAttackMaskFlag(DisableAttackMaskType type, bool flag);
  void ActivateMask();
  // The raid boss view receives this as a callback when a lethal art is blocked or gets through,
  // so a change of its signature has to fit there too.
  void SetScreenMask(bool on);

  // Directions and messages.
  Routine PlayCountDownStart();
  Routine PlayWaveStart();
  Routine PlayBossAppear(int statusCheck);
  Routine PlayClear();
  Routine PlayCrackQuestClear();
  Routine PlayGameOverStart();
  Routine PlayTimeOverStart();
  Routine PlayLoseStart();
  Routine PlayBattleEnd();
  Routine PlayVictory();
  void ResetQuestClearAndHideCrackQuestClear();
  void StartFadeOut(float duration, float delay);
  void PelqBossDeadWhiteFlashStart();
  void ShowMessageText(const std::string& text);
  void SkillNameView(bool isOwn, int rarity, const std::string& skillName);
  void NoUseArtSkillNameView();
  void SkillDetailInit(int skillMstId);

  // Status panels.
  void SetTargetPositionAtFrontCameraDelegate(ToFrontCamera getFunc);
  void InstantiateCharacterStatusUi(const QuestBattleMemberModel& memberModel,
                                    Ref<QuestCharacterActionView> characterAction, StatusCallback callback);
  void InstantiateEnemyStatusUi(const QuestBattleMemberModel& memberModel, float startSize,
                                Ref<QuestCharacterActionView> characterAction, StatusCallback callback);
  void InstantiateRaidBossStatusUi(const QuestBattleMemberModel& memberModel, float startSize, StatusCallback callback);
  void InitCharacterStatus(int statusBarNum, int userId, SideType sideType);
  void RetireMember(int userId);
  void DestroyCharacterStatus(Ref<QuestCharacterStatusUiView> characterStatus);
  void DestroyStatusByUserId(int userId);
  void SetInfluenceDataToCharacterStatus(const QuestBattleUserActRes& data);
  void OnUserActUi(const QuestBattleUserActRes& data);
  void LockUpdateHpData(const std::vector<int>& userIds);
  void UnlockUpdateHpData(const std::vector<int>& userIds, StatusCallback dieCallback);
  void OnSpineEventKeyCheck(const std::string& keyName, int userId, StatusCallback dieCallback);

  // Values and labels over the stage.
  void ShowActionValue(int damage, ActionFlag actionflag, Validness validness, AttackMeansType attackMeansType,
                       float typeSize, Vector3 targetPos, ToFrontCamera getPos, bool isOwns, bool isMainCharacter);
  void ViewJoinMemberCheck(Ref<SceneObject> target, ToFrontCamera getPos);
  void ViewJoinMemberName(Ref<SceneObject> target, const std::string& name, ToFrontCamera getPos);

  // The hand.
  void DeckAllRefresh() override;
  // The routine is started on the hand, not on this component, and the call does not wait for it
  // to finish.
  void FollowStoredDeck() { hand->StartTask(hand->FollowStore()); }
  // With isForce it waits, frame by frame, until the hand has stopped dealing. Without it the
  // refresh is asked for immediately, even in the middle of a deal.
  Routine DeckReloadFromServer(bool isForce);
  // Rests the normal attack button for the same delay that the hand is given, so the two come back
  // together.
  Routine DeckRefreshByUseNormalAttack(float actionDelayTime);
  // Returns false when the hand refuses the card, and then the normal attack button gets no rest.
  bool DeckRefreshByUseSkill(int cardDataId, float actionDelayTime, bool isAuto);
  void AllActionButtonActivate(bool active);
  void AllActionButtonActivateForBattleEnd();
  // Turns the buttons off, greys the skills and shows the art block in one call; false undoes all
  // three.
  void ControllPause(bool val);
  // A question about an art that is open at the change is told as well. It is looked up in
  // popupList, which therefore has to be set before the first call.
  void SetInWave(bool value);  // outside, neither an empty hand is reloaded nor an art confirmed
  void ControllBlock(bool val);
  void ArtBlockAndSkillGrayout(bool val);
  void SkillArtChangeCheck(bool change);
  void CardUseEffect(int cardDataId);
  void TouchAttack();

  // Arts.
  SpritePtr GetDeckArtAsset(int cardMstId) const override;
  // Reaches the cards that are in the hand at the time of the call. A card dealt later gets its
  // look from the next UpdateArt, which repeats this call while the art runs.
  void ArtAffectToSkill(int artMstID, bool onOff) override;
  void ArtAffectAllClear();
  // Does nothing when characterModel is null.
  void ArtUsePopup(bool isNew, const Model::Art::ArtMstModel& artMstModel, const std::string& playerName,
                   Ptr<Model::Character::CharacterModel> characterModel) override;
  void SkillButtonListChange(bool set);
  void CloseArtTab();
  bool IsArtWindowOpend() const;
  // Closes just the popup that belongs to the art list; CloseArtPopups also hides the question and
  // the details that stand in popupList.
  void OnArtPopupClose();
  void CloseArtPopups();  // whatever is asked or told of an art
  void SetNoUseArtChainOnSummonButton(bool enable, bool isStageClear);
  // The screen hears of the start from a callback that the cut-in runs once its figure exists. If
  // there is no card for the art, or no figure comes, the routine ends without those events.
  Routine SummonCutinStart(bool isOwn, int artmstId, int userId);
  // The cut-in ends itself in the same way when it has played through, so a call from outside adds
  // a flash of its own.
  void SummonVisibleTimeEnd(bool isOwn);
  void SummonSkillUseProcess();

  // Talk.
  void ConversationViewStart(std::vector<Model::QuestBattle::QuestBossStoryMstModel> lines,
                             std::map<std::string, SpritePtr> portraits);
  bool ConversationPlayingCheck() const;
  bool ConversationPlayingCheckDivide(int divideNumber) const;
  int ConversationPlayingNum() const;
  void SetAddResumeConversationCount(int questStageMstId);
  void SetConversationCount(int questWaveMstId);
  Routine BossConversationCheck(int userId);
  void ViewChatTextInStage(const std::string& text, const Model::Chat::ChatStampMstModel& stampModel, int type,
                           Ref<SceneObject> target, ToFrontCamera getPos);
  Ref<View::Chat::BattleChatTopView> BattleChatTop() const { return battleChatTop; }
  void ShowChatTextInTextLine();
  void ViewChatTextInTextLine(int userId, const std::string& text);

  // The raid boss and its lethal arts.
  std::string GetCurrentRaidBossSkinName() const;
  // A lethal art whose method is not in the loaded list is passed over: no omen is shown, and
  // chargedArt keeps its former value.
  void OnLethalArtPreEffect(const QuestBattleLethalArtValue& lethalArt);
  void OnLethalArtStart(const QuestBattleLethalArtValue& lethalArt);
  void UpdateLethalArtCount(int lethalArtCount);
  // Marks the cards in the hand whose type is one of the method's three elements. An unknown id
  // changes nothing.
  void UpdateLethalArtMethodSkillCard(int lethalArtMethodMstId);
  // With enable false the record is not read and every card in the hand is told, so an empty
  // record is enough.
  void LethalArtCountUpSkillView(bool enable, const Data::QuestBattle::LethalArtMethodMstRecord& recordData);
  void OnLethalArtBlockSuccess(const QuestBattleLethalArtValue& lethalArt);
  // fieldEffectPlay is moved on to the raid boss view, which then holds it; it is not run here.
  void OnLethalArtBlockFailure(const QuestBattleLethalArtValue& lethalArt, Callback<> fieldEffectPlay);
  void OnLethalArtEffect(const QuestBattleStartLethalArtData& lethalArtHistory);
  // Takes the marks off the cards again, so they also go when neither success nor failure was
  // reported before the end.
  void OnLethalArtEnd();

 private:
  using Directions = View::QuestBattle::QuestBattleDirectionContainerView;
  using Tab = View::QuestBattle::QuestBattleTapControllButtonView;

  // From the back to the front.
  WIRED_SELF(View::CommonCanvas::CanvasScalerExtension, insets);
  WIRED(QuestBattleStatusPanels, statusUiRoot);
  WIRED(View::QuestBattle::QuestBattleHeaderView, header);
  WIRED(View::QuestBattle::QuestBattleComboView, comboContainer);
  WIRED(View::QuestBattle::GveBattleBlockRaidBossSkillUiView, gveBattleBlockRaidBosSkillUiView);  // only in raids
  WIRED(View::Common::BattleArtTimerView, ownArtTimer);
  WIRED(Image, footer);
  WIRED(View::QuestBattle::QuestBattleSpGauge, spGauge);
  // Keeps the pictures of its own cards in deckCardAssets, apart from those of the arts below.
  WIRED(QuestBattleHand, hand);
  WIRED(View::QuestBattle::QuestBattleArtListView, artListViewGroup);
  WIRED_SELF(Animator, artListWindow);  // lets those two take turns
  // DeckArtAssetLoad fills it and GetDeckArtAsset looks pictures up by cardMstId, so the load has
  // to come before the art list needs them.
  WIRED_SELF(DeckCardPictures, deckArtCardAssets);
  // Not one of the hand's cards: its rest and its on and off state are set from here, next to the
  // matching calls to the hand.
  WIRED(View::QuestBattle::QuestBattleNormalCardButtonView, normalCardButton);
  // The one that is asked whether the art window is open.
  WIRED(Tab, closeArtTab);
  WIRED(Tab, closeSkillTab);
  WIRED(Image, tabMark);  // the animator moves it to the open one
  WIRED(View::QuestBattle::QuestBattleAiModeMaskView, aiModeMaskView);
  WIRED(View::QuestBattle::QuestBattleAiModeChangeButtonView, autoPlayButton);
  WIRED(View::QuestBattle::QuestAutoLapOffView, autoLapOffButton);
  WIRED(Image, FooterMask);
  WIRED(SummonCutin, cutinSummonContainer);
  WIRED(QuestBattleConversation, conversation);
  WIRED(QuestBattleLabels, mainViewContainer);
  WIRED(View::Chat::BattleChatTopView, battleChatTop);
  WIRED(Directions, directionContainerView);
  WIRED(Image, controllBlock);
  WIRED(Image, screenMask);
  WIRED(Image, PelqBossDeadWhiteFlashRect);
  WIRED(Image, fadeImage);

  View::QuestBattle::QuestBattleClock clock;
  int rewardGold{}, rewardSilver{}, rewardBronze{};
  // UpdateAttackButton checks this on each push. Without it a push that arrives after EndHand
  // could turn the normal attack on again.
  bool isBattleEnded{};  // its controls stay off

  void OnCreate() override;
  void OnStart() override;
  void OnUpdate() override;
  void OnLateUpdate() override;

  void InitializeByBitUI();
  void SetWaitingUI(bool isWaiting);
  void UpdateControls();
  // Ends when the action that it hands to the announcement has run so often.
  static Routine Direct(std::function<void(Callback<>)> play, int ends = 1);
  // The same for a method of the direction container, given as a member pointer. With ends = 2 the
  // first run of the action leaves the routine waiting and the second ends it.
  Routine Direct(void (Directions::*play)(Callback<>), int ends = 1);
  Routine PelqBossDeadWhiteFlashAnimation();
  std::optional<Caller> FindArtCaller(int userId) const override;
  void StartSummonCutin(bool isOwn, int artMstId, int userId) override;
  // Wider than IsArtPaused: it is also true when nobody on the left side can fight. UpdateArt uses
  // the narrower check, so the timer of a running art goes on while all are down.
  bool HoldsArt() const override;

  // The share of hand and arts in the creation, in the start, in each push and in the end.
  void SetUpHand();
  // Reads the current battle, so it has to come after the battle is in its repository; SetUpHand
  // needs only the wired views.
  void StartHand();
  void UpdateDeck(bool isCoolTime);
  void UpdateAttackButton();
  bool IsArtPaused() const;
  void UpdateArt();
  void EndHand();

  // Returns false, with chargedArt and the view unchanged, when the method of the lethal art is
  // not loaded.
  bool InitBlockCondition(const QuestBattleLethalArtValue& lethalArt);
  // Works from chargedArt, so its gauge has a meaning only after InitBlockCondition has returned
  // true.
  void ShowTimeToBlock();
  QuestBattleLethalArtValue chargedArt;  // the last one
};

}  // namespace Varek::Manager::QuestBattle
