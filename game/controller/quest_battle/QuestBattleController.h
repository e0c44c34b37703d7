#pragma once
#include "game/controller/common/BattleScreen.h"
#include "game/data/quest_battle/FailureType.h"
#include "game/event_handler/quest_battle/QuestBattleEvents.h"
#include "game/event_handler/quest_battle/QuestBattleInitialData.h"
#include "game/net/quest_battle/QuestBattleReflectorRoom.h"
#include "game/net/quest_battle/QuestBattleSocketClient.h"

namespace Engine {
class StateGraph;
}

namespace Varek::Controller::QuestBattle {

class QuestBattleFsmBase;
using Data::QuestBattle::FailureType;
using Manager::QuestBattle::QuestBattlePlayManager;
using Manager::QuestBattle::QuestBattleUiManager;
using Net::Socket::QuestBattle::QuestBattleReflectorRoom;
using Net::Socket::QuestBattle::QuestBattleSocketClient;
using View::Character::QuestCharacterActionView;
using View::Common::QuestCharacterStatusUiView;

// The screen of a quest battle. It decides nothing: its states (QuestBattleCourse.cpp) load the stage and the display
// beside it, these send their instances, and every event of theirs is handed on to the other or to the current state.
//
//   OnTransitionSceneStart("QuestBattleController",
//                          QuestBattleInitialData{.questStartType = QuestStartType::CreateBattle, .questStageMstId =
//                          3});
class QuestBattleController : public BattleScreen,
                              public EventHandler::QuestBattle::IQuestBattleUiEventHandler,
                              public EventHandler::QuestBattle::IQuestBattlePlayEventHandler,
                              public EventHandler::QuestBattle::IQuestBattleAutoLapEventHandler {
 public:
  using InitialData = QuestBattleInitialData;
  using PigInitialData = QuestBattlePigInitialData;
  using Member = Model::QuestBattle::QuestBattleMemberModel;
  using Avatar = Ref<QuestCharacterActionView>;
  using Status = Ref<QuestCharacterStatusUiView>;

  // The player's last art, on which some stages' endings depend.
  struct SummonCutinArtInfo {
    int artMstId{}, useWaveMstId{};
  };

  explicit QuestBattleController(Varek::QuestType questType = Varek::QuestType::Quest) : questType(questType) {}

  Ref<QuestBattleUiManager> uiManager;
  Ref<QuestBattlePlayManager> playManager;
  SummonCutinArtInfo summonCutinArtInfo;
  bool isEnding = false;  // the last boss has fallen on the stage, or an end text has begun

  // --- For the states

  Ptr<QuestBattleReflectorRoom> reflectorRoom;  // none once the battle needs it no more
  Ptr<QuestBattleSocketClient> socket;
  bool IsRelayOpen() const { return socket && socket->IsOpen(); }
  void ClearSocketEvent();   // closes the relay
  int currentWaveMstId = 0;  // that this client plays; the server may be ahead
  FailureType failureType = FailureType::None;
  std::vector<int> joinNewMemberList, executeJoinInWaveMemberList;

  Varek::QuestType QuestType() const { return questType; }
  Varek::QuestStartType QuestStartType() const { return start.questStartType; }
  int QuestStageMstId() const { return start.questStageMstId; }
  const Net::Http::Config::PigStageConfig& PigStageConfig() const { return pigStageConfig; }
  bool IsAutoLap() const { return start.isAutoLap; }
  Ref<QuestBattleFsmBase> Behaviour() const;
  int ChatRoomId() const;
  bool IsOpenAnyWindow() const;
  // No other end counts any more. A win is certain seconds before the stage has shown it.
  bool IsDecided() const;
  // Whether this battle ends in white for the player, by the stage and the art that was used last.
  bool IsWhiteFadeout() const;

  BackType ViewBackType() const override;

  void Initialize(const BaseInitialData& data) override;
  // Every move closes the battle's relay first.
  void PreTransitionSequence(const std::string& sceneName, Routine transitionSequence) override;
  void PrepareTransition(const Callback<>& transition);
  void OnTransitionSceneStartWithDisconnect(SceneType sceneType, LoadMode mode) {
    OnTransitionSceneStart(sceneType, mode);
  }
  void ReturnToTitle() { OnTransitionSceneStartWithDisconnect(SceneType::Login, LoadMode::Replace); }
  void OnPressAndroidBackKey() override;
  // From now on the popups of that scene, and those of the usual display, open by their names.
  void SetupPopupMap(const std::string& uiScene);

  Routine ChatInit(std::string reflectorUrl, Callback<> callback);
  void OnNoUseArtSkillNameView();
  void OnChangeImageNoUseArtChainOnSummonButtonView(bool enable, bool isStageClear);

  // IBattleEventHandler
  void OnCheckBattlePlaying(std::function<void()> callback) override { callback(); }
  void OnPlayArtVoice() override;
  void OnSetEffect(Ref<SceneObject> effObj, int attackActionHistoryId) override;
  void OnSetFrontScreenEffect(Ref<SceneObject> effObj) override;
  void OnArtPopupClose() override;
  void OnUseNormalAttack() override;
  void OnUseSkillAttack(int cardDataId) override;
  void OnSupplyCard() override;
  void OnChangeAiMode() override;
  void OnShowSkillDetail(int cardDataId) override;
  void OnSpineEventKeyCheck(const std::string& keyName, int userId) override;
  void OnSpineEventKeyGimmick(bool isEnemy) override;
  void OnUnionSpineEventKeyCheck(const std::string& keyName, const std::vector<int>& userIdList) override;
  void OnLockUpdateHpData(const std::vector<int>& userIds) override;
  void OnUnlockUpdateHpData(const std::vector<int>& userIds) override;

  // IQuestBattleUiEventHandler
  using BaseController::OnSendInstance;
  void OnSendInstance(Ref<QuestBattleUiManager> manager) override;
  void OnClickUseArt(int artMstId) override;
  void OnSkillArtChangeCheck(bool change) override;
  void OnSkillNameView(bool isOwn, int rarity, const std::string& skillName) override;
  void OnUpdateReward(int addGold, int addSilver, int addBronze) override;
  void OnInitCharacterStatus(int statusBarNum, int userId, Avatar characterAction, SideType sideType) override;
  void OnDestroyCharacterStatus(Status characterStatus) override;
  void OnSendDeathPopupInstance(Ref<View::QuestBattle::QuestBattleRetireOnDeathPopupView> view) override;
  void OnUserDiePopupWaiting() override;
  void OnSummonCutinStart(int artMstId, int userId) override;
  void OnStopAutoLap() override;
  void OnClickShowArtDetail(int artMstId, bool isSameKindSummoned, bool isNowOnSummon, bool isOwnSummoned) override;
  void OnShowSummonSkillDetail(int artMstId, bool isOwn, int usedPlayerID) override;
  void OnClickShowRetirePopup() override;
  void OnClickConfirmContinueYes() override;
  void OnClickRetire() override;
  void OnClickLose() override;
  void OnTimeOver() override;
  void OnShowWebViewPopup() override;

  // IQuestBattlePlayEventHandler
  void OnSendInstance(Ref<QuestBattlePlayManager> manager) override;
  void OnGetRewardItem(Ref<SceneObject> target, int rewardValue, float viewSize) override;
  void OnSetTargetPositionAtFrontCameraDelegate(ToFrontCamera getFunc) override;
  void OnInstantiateCharacterStatusUi(const Member& memberModel, Avatar characterAction,
                                      StatusCallback callback) override;
  void OnInstantiateEnemyStatusUi(const Member& memberModel, float startSize, Avatar characterAction,
                                  StatusCallback callback) override;
  void OnInstantiateRaidBossStatusUi(const Member& memberModel, float startSize, StatusCallback callback) override;
  void OnViewChatTextInStage(const std::string& val, const Model::Chat::ChatStampMstModel& stampModel, int type,
                             Ref<SceneObject> target) override;
  void OnShowActionValueWithDelay(float viewDelay, int receivedUserId, int damage, ActionFlag actionFlag,
                                  Validness validness, AttackMeansType attackMeansType, float typeSize, bool isOwns,
                                  bool isMainCharacter) override;
  void OnViewJoinMemberName(Ref<SceneObject> target, const std::string& name) override;
  void OnLiveEnemyCount(int& aliveEnemyCount) override;
  void OnQuestCharacterDie(Status characterStatus) override;
  void OnQuestCharacterLive(Status characterStatus) override;
  void OnConversationEnd(int userId) override;
  void OnBossChangeOrDieZoomUp(int userId, float inTime, float backTime) override;
  void OnQuestBossModeChangeEffect(Status characterStatus, int modeType, float waitTime) override;
  void OnQuestBossAuraEffect(Status characterStatus, int modeType) override;
  void OnViewCharacterCoolTimeGauge(float coolTime) override;
  void OnScreenCameraShakeWithTime(float term) override;
  void OnScreenAroundDarkEffect(Ref<SceneObject> effect, Vector3 pos) override;
  void OnViewJoinMemberCheck(Ref<SceneObject> target) override;
  void OnSendRaidbossPartsDead(int userId) override;
  void OnSendRaidbossPartsAllDead() override;
  void OnSendInfluenceForDebug(
      const std::vector<Data::QuestBattle::QuestBattleUserActInfluenceData>& informations) override;
  void OnSendPelqBossDeadWhiteFlash() override;

  // IQuestBattleAutoLapEventHandler
  void OnClickAutoLapOffView() override;

  // IBattleChatEventHandler
  void OnGetChatList() override;
  void OnSendMessage(const std::string& message, int messageType) override;
  void OnPreCloseChatList() override {}
  void OnChangeTranslate(bool isTranslate) override {}

  Errors ShowErrorsAndLeave();  // for calls: a popup whose OK leads to the title

 protected:
  void OnCreate() override;
  void OnDestroy() override { ClearSocketEvent(); }

 private:
  ToFrontCamera FrontCamera() const;
  StatusCallback DieCallback() { return {this, &QuestBattleController::OnQuestCharacterDie}; }

  const Varek::QuestType questType;
  InitialData start;
  Net::Http::Config::PigStageConfig pigStageConfig;
  Ref<StateGraph> states;
};

// Adds the battle's states with their links; the first is the one that it begins in.
void AddQuestBattleStates(StateGraph& graph);

}  // namespace Varek::Controller::QuestBattle

namespace Varek {
using Controller::QuestBattle::QuestBattleController;
}  // namespace Varek
