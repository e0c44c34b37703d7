#pragma once
#include "game/controller/common/BattleScreen.h"
#include "game/event_handler/gvg_battle/IGvgBattlePlayEventHandler.h"
#include "game/event_handler/gvg_battle/IGvgBattleReplayEventHandler.h"
#include "game/event_handler/gvg_battle/IGvgBattleUiEventHandler.h"
#include "game/event_handler/gvg_battle/IGvgWGCUIEventHandler.h"
#include "game/event_handler/gvg_battle/SpectateInitialData.h"
#include "game/net/gvg_battle/GvgBattleReflectorRoom.h"
#include "game/net/gvg_battle/GvgBattleSocketClient.h"
#include "game/view/gvg_battle/GvgBattleSupportGreedView.h"

namespace Engine {
class StateGraph;
}
namespace Varek::ControllerExtension::Chat {
class VozChatControllerExtension;
}  // namespace Varek::ControllerExtension::Chat
namespace Varek::Model::User {
class UserModel;
}

namespace Varek::Net::Http::GvgBattle {
struct GvgBattleGetBattleHistoryRes;
}

namespace Varek::Controller::GvgBattle {

class GvgBattleFsmBase;
class GvgBattlePlayback;
using Data::GvgBattle::DisplayChapterType;
using Data::GvgBattle::EndType;
using Data::GvgBattle::GvgBattleSiegeMode;
using Data::GvgBattle::GvgBattleSpectateChatRecord;
using Data::GvgBattle::GvgType;
using Data::GvgBattle::HistoryType;
using Manager::GvgBattle::GvgBattlePlayManager;
using Manager::GvgBattle::GvgBattleUiManager;
using Net::Socket::GvgBattle::GvgBattleReflectorRoom;
using Net::Socket::GvgBattle::GvgBattleSocketClient;
using Net::Socket::GvgBattle::Response::GvgBattleSystemScheduleInfoRes;
using Net::Socket::GvgBattle::Response::GvgBattleUserActRes;

// The screen of a guild battle: fought, watched live or with a delay, or watched again. Its states
// (GvgBattleFsmBase.h) load the stage and the display beside it, these send their instances, and every event of theirs
// is handed on to the other or to the current state.
//
//   OnTransitionSceneStart("GvgBattleControllerVer2");  // takes part
//   OnTransitionSceneStart("GvgBattleControllerVer2", SpectateInitialData{.battleNum = …, .gvgPlayType = …});
class GvgBattleController : public BattleScreen,
                            public EventHandler::GvgBattle::IGvgBattleUiEventHandler,
                            public EventHandler::GvgBattle::IGvgBattlePlayEventHandler,
                            public EventHandler::GvgBattle::IGvgBattleReplayEventHandler,
                            public EventHandler::GvgBattle::IGvgWGCUIEventHandler {
 public:
  using SpectateInitialData = GvgBattle::SpectateInitialData;
  using SupportRate = View::GvgBattle::GvgBattleSupportGreedView::SupportRate;
  using Avatar = Ref<View::Character::CharacterActionView>;

  Ref<GvgBattleUiManager> uiManager;
  Ref<GvgBattlePlayManager> playManager;
  Ptr<Model::User::UserModel> userModel;  // the player; of who watches, the id is 0

  // --- How the battle is played

  const SpectateInitialData* SpectateInitData() const { return spectateInitData ? &*spectateInitData : nullptr; }
  GvgPlayType PlayType() const { return spectateInitData ? spectateInitData->gvgPlayType : GvgPlayType::Normal; }
  bool IsSpectate() const;  // never while recordings are switched off
  bool IsReplay() const;
  bool IsRealTimeSpectator() const;  // live or with a delay
  bool IsRealTimeParticipant() const { return spectateInitData && spectateInitData->isRealTimeParticipant; }
  bool IsVOZTournament() const { return spectateInitData && spectateInitData->isVOZTournament; }
  bool IsGvgPlayerSpectator() const { return spectateInitData && spectateInitData->isGvgPlayer; }
  bool IsBattleEnd() const { return isBattleEnd; }
  static constexpr int battleIsOver = 12'002;  // the server's code for calls that come too late
  Errors ShowErrors() override;                // that one only where no result tells it
  Ref<GvgBattleFsmBase> FsmBase() const;
  bool IsOpenAnyWindow() const;

  SupportRate CurrentSupportRate() const { return currentSupportRate; }
  void SetCurrentSupportRate(SupportRate value) { currentSupportRate = value; }
  bool isDisplayResultViewForRealTimeSpectator = false;  // it has begun
  bool isEnemySiegeModeFlag = false;
  bool isEnableAndroidBackForReplay = false;  // watching has begun

  // --- What is watched (GvgBattleWatching.cpp). The first state fills it; the lists grow while documents arrive.

  template <class T>
  using SharedList = Ptr<std::vector<T>>;
  SharedList<Net::Http::GvgBattleReplay::GvgBattleHistoryDataListRes> historyDataList;
  SharedList<Net::Http::GvgBattleReplay::ReplayGvgSituationHistoryRes> situationHistoryList;
  SharedList<Net::Http::GvgBattleReplay::GvgBattleUserDataHistory> userDataHistoryList;
  // Of a replay: there won't be any more. A seek reads anew what isn't complete.
  bool isCompleteGvgHistory = false, isCompleteGvgSituation = false, isCompleteUserData = false;
  Ptr<const Data::GvgReplay::GvgReplayBattleContext> gvgReplayBattleContext;
  DateTime nowGvgReplayTime;  // how far the watched battle is, on the device's clock
  // How to begin and to stop listening for documents (GvgBattleApi::Listening). They begin with OnStartRealTimePlay or
  // OnStartDelayPlay and stop with the screen.
  std::vector<std::array<std::function<void()>, 2>> documentListeners;

  DateTime FirstReplayTime() const;  // elapsed times count from there
  void OnStartReplay(TimeSpan elapsedTime);
  void OnStartRealTimePlay();
  void OnStartDelayPlay();

  // --- For the states

  Ptr<GvgBattleReflectorRoom> reflectorRoom;  // none once the battle needs it no more
  Ptr<GvgBattleSocketClient> socket;
  bool IsRelayOpen() const { return socket && socket->IsOpen(); }
  void ClearSocketEvent();  // lets go of the relay, and of what is fed to it
  // Those of the state that began last.
  Callback<const GvgBattleUserActRes&> onUserAct;
  Callback<const GvgBattleSystemScheduleInfoRes&> onSystemScheduleInfo;

  std::vector<int> unsentCards;  // that the player has used
  TaskHandle handReading;

  void SetPopupMap();  // once the display is there: its popups open by their names
  // Ends when the panel is filled. Before that the player can't write.
  Routine ChatInit(std::string reflectorUrl);
  Routine VOZChatInit();
  void OnCloseVOZChat();
  Routine DisplayResultForRealTimeSpactator(int ownGuildPoint, int enemyGuildPoint);
  // Before the server has judged: nobody has won while each guild has at least 95 % of the other's points.
  static EndType EndTypeOf(int ownPoint, int enemyPoint);

  // --- The screen

  BackType ViewBackType() const override { return BackType::Default; }

  void Initialize(const BaseInitialData& data) override;
  // Every move lets go of the battle's relay first.
  void PreTransitionSequence(const std::string& sceneName, Routine transitionSequence) override;
  void OnPressAndroidBackKey() override;
  void OnPressCharacter(CharacterModelPtr characterModel) override {}
  void OnShowPopup(const std::string& pagePopupName, const BaseInitialData& data = {}, Callback<> callback = {},
                   const std::string& path = {}) override;

  // IBattleEventHandler
  void OnCheckBattlePlaying(std::function<void()> callback) override;
  void OnPlayArtVoice() override;
  void OnSetEffect(Ref<SceneObject> effObj, int attackActionHistoryId) override;
  void OnArtPopupClose() override;
  void OnUseNormalAttack() override;
  void OnUseSkillAttack(int cardDataId) override;
  void OnSupplyCard() override;
  void OnChangeAiMode() override;
  void OnShowSkillDetail(int cardDataId) override;
  void OnSpineEventKeyCheck(const std::string& keyName, int userId) override;
  void OnSpineEventKeyGimmick(bool isEnemy) override;
  void OnLockUpdateHpData(const std::vector<int>& userIds) override;
  void OnUnlockUpdateHpData(const std::vector<int>& userIds) override;

  // IGvgBattleUiEventHandler
  using BaseController::OnSendInstance;
  void OnSendInstance(Ref<GvgBattleUiManager> manager) override;
  void OnNotifyToGuildMember() override;
  void OnSetMessagePin(bool isSet) override;
  void OnCloseChatStampTemplate() override;
  void OnReportSelfUsedCardMstId(int cardMstId) override;
  void OnOpenDeckChangeList() override;
  void OnShowGuildMemberList(int viewGuildId, bool isOwn) override;
  void OnShowConfirmArt(int artMstId, bool isSameKindSummoned, bool isNowOnSummon, bool isOwnSummoned) override;
  void OnShowSummonSkillDetail(int artMstId, bool isOwn, int usedPlayerID, int guildID) override;
  void OnShowUltimateSkillDetail(int ultimateArtMethodMstId, SpritePtr faceImage, bool isBuff) override;
  void OnShowUltimateArtInfo() override;
  void OnGetBattleHistoryWithType(HistoryType historyType, int pageNum) override;
  void OnDisplaySlide(bool isRight, Ref<SceneObject> touchScreenButtonObject) override;
  void OnSetScreenDirection(Direction direction) override;
  Direction OnGetScreenDirection() override;
  GvgType OnGetGvgType() override { return gvgType; }
  void OnSpRecoveryModeStart(Ref<SceneObject> closeButton) override;
  void OnSpRecoveryModeEnd() override;
  void OnSetSpRecoveryButtonCoolTime(float coolTime) override;
  void OnOpenSpRecovery() override;
  void OnCloseSpRecovery(GvgBattleSiegeMode siegeMode, bool isEnd) override;
  void OnGetSpRecoveryWaveInfo(Callback<> callback) override;
  void OnEndSpRecovery(int recoverySpValue) override;
  void OnScreenCameraShakeWithTime(float term) override;
  void OnActivateOtherCameras(bool set, bool isPlayingUltiMovie, int artMstId, bool isOwn) override;
  void OnResetBuffType() override;
  void OnEnd() override;
  void OnResultTransition() override;
  void OnTransitionScene(const std::string& sceneName) override;
  void OnTestSinmaMovie(int num) override;
  void OnUiCameraOffForDebug() override;
  void OnEndBattleForDebug() override;

  // IGvgBattlePlayEventHandler
  void OnSendInstance(Ref<GvgBattlePlayManager> manager) override;
  void OnPlayCameraOffForDebug() override;
  void OnPlayStatusOffForDebug() override;
  void OnPlayAvatarOffForDebug() override;
  void OnBackgroundBigOffForDebug() override;
  void OnBackgroundEffectOffForDebug() override;
  void OnBackgroundObjectOffForDebug() override;
  void OnCharacterDie(Ref<CharacterStatusUiView> characterStatus) override;
  void OnRevivalBackgroundActivate(bool enable) override;
  void OnCameraZoom(Vector3 attackerPos) override;
  void OnCameraMoveSpRecovery() override;
  void OnFinishStartAnimation() override {}
  void SiegeShipResult(bool isDestroyed) override;
  GvgBattleSiegeMode OnGetSiegeMode() override;
  void OnPlaySeByCheckSpMode(const SoundPlayData& soundPlayData) override;
  void OnSetTargetPositionAtFrontCameraDelegate(ToFrontCamera getFunc) override;
  void OnInstantiateStatusUi(const Model::GvgBattle::GvgBattleGuildMemberModel& memberModel, Avatar characterAction,
                             StatusCallback callback) override;
  void OnSlideScreen(bool enable) override;
  void OnActivateArrowButton(bool enable) override;
  void OnSkillNameView(int rare, const std::string& skillName) override;
  void OnViewChatTextInStage(const std::string& val, const Model::Chat::ChatStampMstModel& stampModel, int type,
                             Ref<SceneObject> target, bool isFront) override;
  void OnShowActionValue(int receivedUserId, int damage, ActionFlag actionFlag, float typeSize, bool isOwns,
                         bool isMyCharacter) override;
  void OnShowSiegeActionValue(int damage, ActionFlag actionFlag, float typeSize, bool isMyCharacter) override;
  void OnShowSiegeDamage(int attackDamage, bool isMyCharacter) override;
  void OnSpRecoveryMode(bool enable) override;
  void OnSpRecoveryModeGetSp(int val) override;
  void OnSpRecoveryGetSp(const std::string& val, float typeSize, Ref<SceneObject> target) override;
  void OnSetSpRecoveryButton(bool interactable) override;
  void OnSpRecoveryUpdate(std::function<void()> act) override;
  void OnSetSpModeCloseButton(bool interactable) override;

  // The chats (GvgBattleChats.cpp)
  void OnGetChatList() override;
  void OnSendMessage(const std::string& message, int messageType) override;
  void OnPreCloseChatList() override;
  void OnChangeTranslate(bool isTranslate) override;
  void OnVOZOpenChatButton(bool isBattleChat) override;
  void OnOpenReport(const GvgBattleSpectateChatRecord& record) override;
  using BattleScreen::OnReportMessage;
  void OnReportMessage(const GvgBattleSpectateChatRecord& record, const std::string& report,
                       Ref<View::Common::PopupView> popupView) override;

  // IGvgBattleReplayEventHandler (GvgBattleWatching.cpp)
  void OnReplayClickPauseAndPlay() override;
  void OnReplayChangeDisplayChapters(DisplayChapterType type) override;
  void OnReplayClickChapter(DateTime time) override;
  void OnReplayPressChapter(Ref<View::Common::GvgReplayChapterPartsView> view) override;
  void OnReplaySeekEnd(TimeSpan elapsedTime) override;
  void OnReplayGuildInfoButton(bool isOn) override;
  void OnReplayShowTargetButton(bool isOn) override;
  void OnReplayShowTargetPopupCloseButton(bool isOnOwnToggle, bool isOnEnemyToggle) override;
  void OnReplayExitButton(bool isOn) override;

 protected:
  void OnCreate() override;
  void OnDestroy() override;

 private:
  Routine ShowMemberList(std::string popupName, int viewGuildId, int enemyGuildId, bool isOwn);
  Net::Http::GvgBattle::GvgBattleGetBattleHistoryRes PageOfWatchedLog(HistoryType historyType, int pageNum) const;

  EndType ShowTotalResult(int ownGuildPoint, int enemyGuildPoint, bool isVOZTournament);
  Routine TellWithoutResult(std::vector<BriscResError> errors);
  Routine GetResultForRealTimeParticipant();
  Routine ExitRealTimeBattle();

  bool IsVozChatOpen() const;
  void ToNextReplay(TimeSpan elapsedTime);
  Routine LeaveForReplay(SpectateInitialData next);
  Routine BeginOnceUncovered();
  static void DropReplayCover();  // the still picture over a seek; nothing that the player has to see may lie below it

  const GvgType gvgType = GvgType::Ver2;
  std::optional<SpectateInitialData> spectateInitData;
  SupportRate currentSupportRate = SupportRate::None;
  Ref<StateGraph> states;
  Ref<GvgBattlePlayback> playback;
  Ref<ControllerExtension::Chat::VozChatControllerExtension> vozChat;
  TaskHandle exitTimer, memberList;
  bool isBattleEnd = false, isFirstConnect = true;
  bool isOnOwnTargetLine = false, isOnEnemyTargetLine = false;  // of a replay
};

}  // namespace Varek::Controller::GvgBattle

namespace Varek {
using Controller::GvgBattle::GvgBattleController;
}  // namespace Varek
