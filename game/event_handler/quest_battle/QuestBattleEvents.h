/*
 * Defines the calls that pass between a quest battle's stage, its display and the tutorial. Both
 * managers are handed over through an OnSendInstance of their own, and later events carry ids,
 * Refs or plain values. Every method returns void, so an answer comes back in one of two other
 * ways: through a callback, as with the status panels, or through a reference parameter, as with
 * the count of living enemies.
 */
#pragma once
#include "engine/core/Callback.h"
#include "engine/core/Geometry.h"
#include "game/data/battle/BattleTypes.h"

namespace Engine {
class SceneObject;
}
namespace Varek::Data::QuestBattle {
// A declaration is enough for the vector reference below; code that reads the elements has to
// include the full definition.
struct QuestBattleUserActInfluenceData;
}
namespace Varek::Model::Chat {
class ChatStampMstModel;
}
namespace Varek::Model::QuestBattle {
class QuestBattleMemberModel;
}
namespace Varek::Manager::QuestBattle {
class QuestBattlePlayManager;
class QuestBattleUiManager;
}  // namespace Varek::Manager::QuestBattle
namespace Varek::View::Character {
class QuestCharacterActionView;
}
namespace Varek::View::Common {
class QuestCharacterStatusUiView;
}
namespace Varek::View::QuestBattle {
class QuestBattleRetireOnDeathPopupView;
}

// The stage and the display of a quest battle don't know each other: they and their views tell the screen, which hands
// each event on to the other one or to the battle's current state.
namespace Varek::EventHandler::QuestBattle {

using Model::QuestBattle::QuestBattleMemberModel;
using View::Character::QuestCharacterActionView;
using View::Common::QuestCharacterStatusUiView;

// Takes in both the player's clicks and events that the battle raises itself, such as the end of
// the time.
class IQuestBattleUiEventHandler {
 public:
  // The play interface has a method of the same name for the other manager. The parameter types
  // differ, so one class can implement both as overloads.
  virtual void OnSendInstance(Ref<Manager::QuestBattle::QuestBattleUiManager> uiManager) = 0;
  virtual void OnClickUseArt(int artMstId) = 0;
  virtual void OnSkillArtChangeCheck(bool change) = 0;
  virtual void OnSkillNameView(bool isOwn, int rarity, const std::string& skillName) = 0;
  virtual void OnUpdateReward(int addGold, int addSilver, int addBronze) = 0;
  // Works with OnDestroyCharacterStatus: this call brings the character's action view and its
  // side, the other one the panel that is to go.
  virtual void OnInitCharacterStatus(int statusBarNum, int userId, Ref<QuestCharacterActionView> characterAction,
                                     SideType sideType) = 0;
  virtual void OnDestroyCharacterStatus(Ref<QuestCharacterStatusUiView> characterStatus) = 0;
  virtual void OnSendDeathPopupInstance(Ref<View::QuestBattle::QuestBattleRetireOnDeathPopupView> view) = 0;
  virtual void OnUserDiePopupWaiting() = 0;
  virtual void OnSummonCutinStart(int artMstId, int userId) = 0;
  virtual void OnStopAutoLap() = 0;
  // The tutorial's interface has a method of this name too, but with two ints. A change to either
  // signature leaves the other one as it is.
  virtual void OnClickShowArtDetail(int artMstId, bool isSameKindSummoned, bool isNowOnSummon, bool isOwnSummoned) = 0;
  virtual void OnShowSummonSkillDetail(int artMstId, bool isOwn, int usedPlayerID) = 0;
  virtual void OnClickShowRetirePopup() = 0;
  virtual void OnClickConfirmContinueYes() = 0;
  virtual void OnClickRetire() = 0;
  virtual void OnClickLose() = 0;
  virtual void OnTimeOver() = 0;
  virtual void OnShowWebViewPopup() = 0;
};

// Methods that need a panel take a StatusCallback instead of returning one, so the caller has to
// go on inside the callback and can't count on having the panel when the call returns.
class IQuestBattlePlayEventHandler {
 public:
  using StatusCallback = Callback<Ref<QuestCharacterStatusUiView>>;  // is handed the panel that was made
  using ToFrontCamera = std::function<Vector3(Vector3)>;             // takes a place on the stage

  virtual void OnSendInstance(Ref<Manager::QuestBattle::QuestBattlePlayManager> playManager) = 0;
  virtual void OnGetRewardItem(Ref<SceneObject> target, int rewardValue, float viewSize) = 0;
  // Hands over a function, not a position, so the receiver can convert places whenever it needs
  // to. Whatever the function captures has to live as long as the receiver keeps it.
  virtual void OnSetTargetPositionAtFrontCameraDelegate(ToFrontCamera getFunc) = 0;
  virtual void OnInstantiateCharacterStatusUi(const QuestBattleMemberModel& memberModel,
                                              Ref<QuestCharacterActionView> characterAction,
                                              StatusCallback callback) = 0;
  virtual void OnInstantiateEnemyStatusUi(const QuestBattleMemberModel& memberModel, float startSize,
                                          Ref<QuestCharacterActionView> characterAction, StatusCallback callback) = 0;
  // Unlike the two methods above, this one takes no action view, so an implementation can't count
  // on having one for a raid boss's panel.
  virtual void OnInstantiateRaidBossStatusUi(const QuestBattleMemberModel& memberModel, float startSize,
                                             StatusCallback callback) = 0;
  virtual void OnViewChatTextInStage(const std::string& val, const Model::Chat::ChatStampMstModel& stampModel, int type,
                                     Ref<SceneObject> target) = 0;
  virtual void OnShowActionValueWithDelay(float viewDelay, int receivedUserId, int damage, ActionFlag actionFlag,
                                          Validness validness, AttackMeansType attackMeansType, float typeSize,
                                          bool isOwns, bool isMainCharacter) = 0;
  virtual void OnViewJoinMemberName(Ref<SceneObject> target, const std::string& name) = 0;
  // The argument is the result: the handler writes the number into the caller's variable. The
  // caller should set it beforehand, since nothing in the signature forces a handler to write to
  // it.
  virtual void OnLiveEnemyCount(int& aliveEnemyCount) = 0;
  // The tutorial's interface declares this method and OnQuestCharacterLive with the same
  // signatures. In a class that derives from both, a single override answers both interfaces.
  virtual void OnQuestCharacterDie(Ref<QuestCharacterStatusUiView> characterStatus) = 0;
  virtual void OnQuestCharacterLive(Ref<QuestCharacterStatusUiView> characterStatus) = 0;
  virtual void OnConversationEnd(int userId) = 0;
  virtual void OnBossChangeOrDieZoomUp(int userId, float inTime, float backTime) = 0;
  virtual void OnQuestBossModeChangeEffect(Ref<QuestCharacterStatusUiView> characterStatus, int modeType,
                                           float waitTime) = 0;
  virtual void OnQuestBossAuraEffect(Ref<QuestCharacterStatusUiView> characterStatus, int modeType) = 0;
  virtual void OnViewCharacterCoolTimeGauge(float coolTime) = 0;
  virtual void OnScreenCameraShakeWithTime(float term) = 0;
  virtual void OnScreenAroundDarkEffect(Ref<SceneObject> effect, Vector3 pos) = 0;
  virtual void OnViewJoinMemberCheck(Ref<SceneObject> target) = 0;
  virtual void OnSendRaidbossPartsDead(int userId) = 0;
  virtual void OnSendRaidbossPartsAllDead() = 0;
  virtual void OnSendInfluenceForDebug(
      const std::vector<Data::QuestBattle::QuestBattleUserActInfluenceData>& informations) = 0;
  virtual void OnSendPelqBossDeadWhiteFlash() = 0;
};

// Shares several names with the two interfaces above but is not derived from them, so a tutorial
// class implements just these six methods. Its art calls also carry a card id, which the display's
// versions lack.
class IQuestTutorialEventHandler {
 public:
  virtual void OnQuestCharacterDie(Ref<QuestCharacterStatusUiView> characterStatus) = 0;
  virtual void OnQuestCharacterLive(Ref<QuestCharacterStatusUiView> characterStatus) = 0;
  virtual void OnTapControllButton(bool isSkill) = 0;
  virtual void OnClickShowArtDetail(int artMstId, int cardMstId) = 0;
  virtual void OnArtPopupClose() = 0;
  virtual void OnClickUseArt(int artMstId, int cardMstId) = 0;
};

class IQuestBattleAutoLapEventHandler {
 public:
  virtual void OnClickAutoLapOffView() = 0;
};

}  // namespace Varek::EventHandler::QuestBattle
