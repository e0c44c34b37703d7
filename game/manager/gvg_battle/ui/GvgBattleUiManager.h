#pragma once
#include "game/event_handler/gvg_battle/IGvgBattlePlayEventHandler.h"
#include "game/manager/gvg_battle/ui/GvgBattleGods.h"
#include "game/manager/gvg_battle/ui/GvgBattleLabels.h"
#include "game/manager/gvg_battle/ui/GvgBattleModeCheck.h"
#include "game/manager/gvg_battle/ui/GvgBattleReplayBar.h"
#include "game/manager/gvg_battle/ui/GvgBattleStatusPanels.h"
#include "game/manager/quest_battle/ui/DeckCardPictures.h"
#include "game/manager/quest_battle/ui/SummonCutin.h"
#include "game/view/chat/BattleChatTopView.h"
#include "game/view/chat/GvgReplayFooterPartsView.h"
#include "game/view/chat/VOZChatTopView.h"
#include "game/view/common/battle/BattleArtTimerView.h"
#include "game/view/common/button/TouchScreenButtonView.h"
#include "game/view/common/popup/PopupList.h"
#include "game/view/common_canvas/CanvasScalerExtension.h"
#include "game/view/gvg_battle/GvgBattleFooterView.h"
#include "game/view/gvg_battle/GvgBattleHeaderView.h"
#include "game/view/gvg_battle/GvgBattleResultViews.h"
#include "game/view/gvg_battle/GvgBattleShipPanels.h"
#include "game/view/gvg_battle/GvgBattleStartAnimationView.h"
#include "game/view/gvg_battle/menu/GvgBattleLogViewController.h"
#include "game/view/gvg_battle/menu/GvgBattleMenuView.h"
#include "game/view/gvg_battle/sp/GvgBattleSpModeView.h"

namespace Varek::Data::GvgBattle {
struct GvgBattleUserActInfluenceData;
}  // namespace Varek::Data::GvgBattle
namespace Varek::Net::Http::GvgBattle {
struct GvgBattleGetBattleHistoryRes;
}
namespace Varek::Net::Socket::GvgBattle::Response {
struct GvgBattleSystemScheduleInfoRes;
struct GvgBattleUserActRes;
}  // namespace Varek::Net::Socket::GvgBattle::Response

namespace Varek::Manager::GvgBattle {

using Data::GvgBattle::EndType;
using Data::GvgBattle::GvgType;
using Data::GvgBattle::HistoryType;

// The display over the stage of a guild battle: clock, points, panels, hand, arts, gods, chat lines, log and the bar of
// a replay. It decides nothing: the screen and the battle's states call it, and it reports to the screen
// (IGvgBattleUiEventHandler).
class GvgBattleUiManager : public Component, public View::Common::IArtTimerHud, public View::Common::IArtListHud {
 public:
  using GvgBattleGuildMemberModel = Model::GvgBattle::GvgBattleGuildMemberModel;
  using Influences = std::vector<Data::GvgBattle::GvgBattleUserActInfluenceData>;
  using GvgBattleSystemScheduleInfoRes = Net::Socket::GvgBattle::Response::GvgBattleSystemScheduleInfoRes;
  using GvgBattleUserActRes = Net::Socket::GvgBattle::Response::GvgBattleUserActRes;
  using CharacterActionView = View::Character::CharacterActionView;
  using CharacterStatusUiView = View::Common::CharacterStatusUiView;
  using StatusCallback = EventHandler::GvgBattle::IGvgBattlePlayEventHandler::StatusCallback;
  using ToFrontCamera = EventHandler::GvgBattle::IGvgBattlePlayEventHandler::ToFrontCamera;
  using Condition = std::function<bool()>;

  GvgBattleUiManager();
  ~GvgBattleUiManager() override;

  // The screen sets these.
  GvgType gvgType{};
  bool IsSpectate{};           // a replay, or somebody else's battle
  bool isRealTimeSpectator{};  // live or with a delay
  bool IsPlayingUltiMovie{};
  bool IsDeckChanging{};           // from the request until the new hand is there
  bool enemyGuildShipDestroyed{};  // told when the field is back

  WIRED_SELF(GvgBattleReplayBar, replayBar);

  // The start, the pushes and the clock.
  void ExecutePlay(Ptr<UserModel> userModel);
  void CheckBattleStart();
  void StartBattleFlag(bool isRealTimeSpectator);
  void DataUpdate(bool isInit);
  void MyDataUpdate(GvgBattleSiegeMode siegeMode, bool init);
  void OnSystemScheduleInfo(const GvgBattleSystemScheduleInfoRes& res, GvgBattleSiegeMode siegeMode,
                            StatusCallback dieCallback);
  void CounterVisiblePossible();
  void OnSequenceChangeAct();
  void OnAddMember(int userId);
  bool IsOpenAnyWindow() const;
  bool IsFront() const { return isFront; }
  int ownGuildPoint() const { return ownPoint; }
  int enemyGuildPoint() const { return enemyPoint; }
  Ref<View::Chat::BattleChatTopView> BattleChatTop() const;
  Ref<View::Chat::VOZChatTopView> VOZChatTop() const;  // only where battles of the championship are watched

  // Status panels.
  void SetTargetPositionAtFrontCameraDelegate(ToFrontCamera getFunc);
  void InstantiateStatusUi(Ref<CharacterActionView> characterAction, StatusCallback callback);
  Routine SetUiPosition(Ref<SceneObject> characterStatus, Ref<CharacterActionView> characterAction);
  Routine FollowTarget(Ref<SceneObject> rectTrans, Ref<SceneObject> target);
  void OnUserActUi(const GvgBattleUserActRes& data, StatusCallback dieCallback);
  void SetInfluenceDataToCharacterStatus(const Influences& influenceData);
  void LockUpdateHpData(const std::vector<int>& userIds);
  void UnlockUpdateHpData(const std::vector<int>& userIds, StatusCallback dieCallback);
  void OnSpineEventKeyCheck(const std::string& keyName, int userId, StatusCallback dieCallback);
  void ChangeMemberTarget();
  void ChangeCharacterStatusWeaponIcon(int userId, int characterMstId);

  // Cameras, header and what lies over all.
  Direction GetScreenDirection() const;
  void SlideScreen(bool enable);
  void ActivateArrowButton(bool enable);
  void HeaderInit();
  void ActivateOtherCameras(bool set);
  void UiCameraOffForDebug();
  void SetBalloonIcon();
  void CreateSoulDischarge01Effect();
  void CreateSoulDischarge02Effect();
  void CreateSoulDischarge01LeftEffect();
  void ClearPopup();   // and all windows
  bool CloseWindow();  // the log, else the chat, else the menu; false: none is open

  // The battle's modes. A condition is that of the stage, which has to be ready first.
  Routine SetBattleModeField(bool isChange, float modeMenuTime, Condition waitFunc, Callback<> callback = {});
  Routine SetBattleModeSiege(bool isChange, Condition waitFunc, bool isEnemySiege, Callback<> callback = {});
  Routine SetBattleModeRecovery(bool isChange, Callback<> callback = {}, Condition waitFunc = {});
  Routine ModeMenuChangeWithDelay(float waitTime, bool view);
  Routine OtherModeStartAttackDelay(float waitTime);
  Routine OnMyActionField();
  Routine OnMyActionSiege();
  Routine OnMyActionRecovery();
  void NormalAttackButtonUse();
  void SiegeShipTouchEffectView(Vector3 hitPos, ToFrontCamera getPos);
  bool IsAvableActionCheck() const;
  void LockModeButtons();                     // until the next mode is there
  void AllActionButtonActivate(bool active);  // true: they ignore the player
  void NormalActionButtonActivate(bool active);
  void ChangeRevivalButton();
  Routine autoMaskClear(float delay);

  // Recovering SP.
  bool SpModeCheck() const { return GvgBattleModeCheck::isSpMode; }
  void SpRecoveryMode(bool enable, bool isEnd);
  void SpRecoveryModeGetSp(int val);
  void SpRecoveryGetSp(const std::string& val, float typeSize, Ref<SceneObject> target);
  Routine SpRecoveryBackDelay(float delay);
  void SetSpRecoveryButton(bool interactable);
  void SetSpRecoveryButtonCoolTime(float coolTime);
  void SetSpModeCloseButton(bool interactable);
  Routine CloseWindowAsync();

  // Points, ships, the end and the log.
  void UpdateGauge(int ownGuildPoint, int enemyGuildPoint);
  void UpdateTotalPointForRealTime(int ownGuildPoint, int enemyGuildPoint);
  void GuildShipHpCheck();
  void ShowSiegeDamage(int attackDamage, bool isMyCharacter);
  void LocalizeDownShipEffectImage();
  void UpdateVOZTelopText(const GvgBattleSystemScheduleInfoRes& res);
  void ResultEffectView(EndType endType, bool isRealTimePlay, bool isVOZTournament);
  Routine ActivateResultButton();
  void SetResultTextForRealTime(bool isParticipant);
  void SetButtonsOffForRealTimeParticipant();
  void ActivateNotifyToGuileMemberButton(bool enable);
  void EndBattleForDebug();
  void GetBattleHistoryWithType(HistoryType type);  // opens the log
  void OnReplayShowTargetButton(bool isOn);
  void BattleLogInit(const Net::Http::GvgBattle::GvgBattleGetBattleHistoryRes& data);

  // The hand.
  View::GvgBattle::GvgBattleHand& Hand() const { return *footer->skillGroup->hand; }
  Routine DeckCardAssetLoad(std::vector<int> cardMstIds);  // the pictures, before the first refresh
  void DeckAllRefresh() override;
  void DeckRefreshWhenOutdated();                     // after the hand has been read
  bool OnMyActionSkill(int cardDataId, bool isAuto);  // false: not now
  Routine DeckReloadFromServer(bool isForce);
  void DeckRefreshDelayTimeCheck();
  void DeckNullCheck();
  void SetSupplyCardButtonActive(bool flag);
  bool IsSupplyCardButtonActive() const;
  void SetDeckChangeButton();
  void SetDeckChangeBadge();
  void SkillBlock(bool enable);
  void AllDeckTouchBlock(bool enable);
  void LockOtherSkillUse();
  void SkillActionButtonActivate(bool active);  // true: the cards ignore the player
  void SkillNameView(int rare, const std::string& skillName);
  void SkillDetailInit(int skillMstId, int cardDataId);

  // The computer plays for the player. It chooses the cards, and the hand follows it.
  void AutoModeButtonActivate(bool active);
  void AutoModeRegetCurrentDeckData();
  Routine AutoModeReloadDeck(float waitTime);
  void SystemScheduleSkillCheck(int ownUserID, const GvgBattleUserActRes& data);
  void ReportSelfUsedCardMstId(int cardMstId);
  void CheckUseableCard(GvgBattleSiegeMode siegeMode);

  // Arts.
  Routine DeckArtAssetLoad(std::vector<int> cardMstIds);
  void CheckArtStart();
  void SetEternalArtBadge();
  void ArtAffectToSkill(int artMstID, bool onOff) override;
  void ArtAffectAllClear();
  void ArtUsePopup(bool isNew, const Model::Art::ArtMstModel& artMstModel, const std::string& playerName,
                   Ptr<Model::Character::CharacterModel> characterModel) override;
  void ArtTabClose();
  void ArtTabLock(bool enable);  // true: it can be opened
  void OnArtPopupClose();
  SpritePtr GetDeckArtAsset(int cardMstId) const override;
  void SummonSkillUseProcess();
  void SummonCutinStart(bool isOwn, int artmstId);
  void SummonVisibleTimeEnd(bool isOwn);

  // The gods.
  int UltimateStatusType() const { return gods->UltimateStatusType(); }
  void UltimateArtMovieEnd(int artMstId, bool isOwn) { gods->UltimateArtMovieEnd(artMstId, isOwn); }
  void TestSinmaMovie(int sinmaNum) { gods->TestSinmaMovie(sinmaNum); }
  void SetUltimateArtEffectV2(bool isSet) { gods->SetUltimateArtEffectV2(isSet); }
  void SetUltimateArtEffectV2Volume(bool isSet) { gods->SetUltimateArtEffectV2Volume(isSet); }

  // Values, chat lines and bubbles.
  void ShowActionValue(int damage, ActionFlag actionflag, float typeSize, Vector3 targetObjPos, bool isOwns,
                       bool isMyCharacter);
  void ViewChatTextInTextLine(int userID, const std::string& val);
  void ViewPinChatTextInPinTextLine(int userID, const std::string& val);
  void ViewChatTextInStage(const std::string& val, const Model::Chat::ChatStampMstModel& stampModel, int type,
                           Ref<SceneObject> target);

  // What the parts of the display share. Times are the device's.
  Ptr<UserModel> userModel;
  int ownGuildId{}, enemyGuildId{};
  DateTime gvgTime, gvgStartTime, gvgTimeLimit;
  int normalAttackSp{}, recoverySp{}, reloadDeckSp{};
  bool isSetBattleMode{};          // the present mode's controls are there
  bool counterVisibleCheck{};      // the own guild is in the field
  Ref<SceneObject> uiTemporalObj;  // the latest value over the stage
  bool isDeckChangePossible{};     // the player has learnt of it

 private:
  // What lies over the figures, and goes with them while a god is shown.
  class StageLayer : public Component {
   public:
    WIRED_SELF(CanvasGroup, group);
    WIRED(GvgBattleStatusPanels, statusUiRoot);
    WIRED(SceneObject, getSpViewContainer);
  };
  using ArtTimer = View::Common::BattleArtTimerView;
  using EternalArts = View::Common::BattleEternalArtView;
  using Pictures = QuestBattle::DeckCardPictures;

  // From the back to the front. What not every kind of battle has is optional.
  WIRED_SELF(View::CommonCanvas::CanvasScalerExtension, insets);
  WIRED_SELF(CanvasGroup, mainUICamera);
  WIRED_SELF(Animator,
             sceneCanvasVisible);  // "SceneVisibleSP" clears the screen for the hunt, "SceneVisibleReset" ends it
  WIRED(Image, grayOutImage);
  WIRED(View::Common::TouchScreenButtonView, touchScreenButtonView);
  WIRED(StageLayer, uiSceneCameraGroup);
  WIRED(View::GvgBattle::GvgBattleSiegeModeUiView, gvgSiegeModeUiView);
  WIRED(View::GvgBattle::GvgBattleRecoveryModeUiView, gvgRecoveryModeUiView);
  WIRED(View::GvgBattle::GvgBattleBannerView, particleMissionEnemyShipDestroy);
  WIRED(ArtTimer, ownArtTimer);
  WIRED(ArtTimer, enemyArtTimer);
  WIRED(EternalArts, ownEternalArtView);
  WIRED(EternalArts, enemyEternalArtView);
  WIRED(View::GvgBattle::GvgBattleChatStrip, chatStrip);
  WIRED_SELF(GvgBattleGods, gods);
  WIRED(GvgBattleLabels, mainView);
  WIRED(View::GvgBattle::GvgBattleHeaderView, headerContainer);
  WIRED(View::GvgBattle::GvgBattleFooterView, footer);
  WIRED(Image, characterUserIcon);
  WIRED(View::GvgBattle::GvgBattleMenuView, menu);
  WIRED(View::GvgBattle::GvgBattleSpModeView, spModeView);
  WIRED_TEMPLATE(View::QuestBattle::QuestContinueResultMessageView, spRecoveryModeGetTextPrefab);
  WIRED(QuestBattle::SummonCutin, cutinSummonContainer);
  WIRED(GvgBattleUiResourceManager, uiResourceManager);
  WIRED_OPTIONAL(View::GvgBattle::GvgBattleStartAnimationView, startGvgAnimation);
  WIRED_OPTIONAL(View::Chat::BattleChatTopView, battleChatTop);
  WIRED(View::GvgBattle::GvgBattleResultViews, results);
  WIRED_OPTIONAL(View::GvgBattle::GvgReplayControls, replayControls);
  WIRED_OPTIONAL(View::Chat::GvgReplayFooterPartsView, gvgReplayFooterPartsView);
  WIRED_OPTIONAL(View::Chat::VOZChatTopView, vozChatTop);
  WIRED(View::GvgBattle::GvgBattleLogViewController, battleLogWindow);  // over the chat
  WIRED_OPTIONAL(Image, replayPopupCoverImage);                         // while a god is shown in a replay
  WIRED(Pictures, deckCardAssets);
  WIRED(Pictures, deckArtCardAssets);

  void OnCreate() override;
  void OnStart() override;
  void OnUpdate() override;
  void OnLateUpdate() override;
  void OnDestroy() override;

  // The battle's clock, and what follows from it.
  void RunTimer();
  Routine SynchronizeStatusAnimation();

  bool CanChangeDeck() const;
  void SupplyForComputer(int ownSp);

  // The parts of a push.
  void FollowComputer(const GvgBattleGuildMemberModel& own, const GvgBattleSystemScheduleInfoRes& res);
  void FollowPlayer();
  void ShowModeControls(GvgBattleSiegeMode siegeMode, const GvgBattleGuildMemberModel& own);

  // Changes of mode run on the display, whatever becomes of the state that has asked for them. What the mode before
  // still had to do is void then.
  int BeginModeChange();
  Routine ChangeToField(bool isChange, float modeMenuTime, Condition waitFunc, Callback<> callback);
  Routine ChangeToSiege(bool isChange, Condition waitFunc, bool isEnemySiege, Callback<> callback);
  Routine ChangeToRecovery(bool isChange, Callback<> callback, Condition waitFunc);
  void ShowModeMenuLater(float waitTime, bool view);
  void HoldActions();  // for as long as one of the player's takes
  View::GvgBattle::GvgBattleNormalCardButton& AttackButton() const;
  View::GvgBattle::GvgBattleRecoverySiegePlayerButton& RevivalButton() const;

  void EnterSpMode(const GvgBattleGuildMemberModel& own);
  void LeaveSpMode(GvgBattleSiegeMode siegeMode, bool isEnd, bool wasHunting);
  Ref<View::Common::PopupList> Popups() const;
  void CreateHeaderEffect(const Ref<Engine::Effect>& original);

  std::optional<Caller> FindArtCaller(int userId) const override;
  void StartSummonCutin(bool isOwn, int artMstId, int userId) override;
  bool ShowsArtClock() const override { return !SpModeCheck(); }

  bool isFront{};
  int ownPoint{}, enemyPoint{};
  bool isBattleStarted{}, isBattleEnded{};
  bool isBattleEndTimeForDebug{};  // pushes don't move the clock any more
  bool isAvailableAction = true;   // false for a while after each action of the player's
  bool automodeMaskVisible{};
  bool checkReloadDeck{};                                // cards are being bought for the computer
  std::vector<View::GvgBattle::GvgBattleChatLine> pins;  // the two latest
  int modeChange{};                                      // counts them
  bool modeChangeMenuResetDelay{};

  // Recovering SP.
  int spModeCheckValueMax{};
  bool spReplayWaitFlag{}, spFullFlag{};
  TaskHandle spRecoveryBackDelayAsync, closeWindowAsync;

  bool isWinBefore{}, isSiegeOrRecoveryBefore{};  // at the push before, for the telop
};

}  // namespace Varek::Manager::GvgBattle

namespace Varek {
using Manager::GvgBattle::GvgBattleUiManager;
}  // namespace Varek
