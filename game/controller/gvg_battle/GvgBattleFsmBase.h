#pragma once
#include "engine/states/StateGraph.h"
#include "game/controller/gvg_battle/GvgBattleController.h"
#include "game/manager/gvg_battle/GvgBattlePlayManager.h"
#include "game/manager/gvg_battle/GvgBattleUiManager.h"
#include "game/model/gvg_battle/GvgBattleGuildMemberModel.h"
#include "game/model/gvg_battle/GvgBattleHandModels.h"
#include "game/model/gvg_battle/GvgBattleModel.h"
#include "game/model/gvg_battle/GvgBgmModel.h"
#include "game/net/gvg_battle/GvgBattleReflectorRoom.h"
#include "game/net/gvg_battle/GvgBattleSocketClient.h"

namespace Varek::Controller::GvgBattle {

using namespace Net::Socket::GvgBattle;
using Cards = Model::GvgBattle::GvgBattleCardModelRepository;
using Guilds = Model::GvgBattle::GvgBattleGuildModelRepository;
using Members = Model::GvgBattle::GvgBattleGuildMemberModelRepository;

inline auto CurrentBattle() { return Model::GvgBattle::GvgBattleModelRepository::FindCurrent(); }

// What all states of a guild battle have: the battle's relay, its targets and its music, and the hooks by which pushes
// and taps reach the current one. What a state doesn't answer is dropped.
class GvgBattleFsmBase : public StateBehaviour {
 public:
  using Avatars = std::vector<Ref<View::Character::CharacterActionView>>;

  static constexpr const char* OwnTargetCancelTag = "OwnTargetCancel";
  static constexpr const char* EnemyTargetCancelTag = "EnemyTargetCancel";
  // A situation with this number or a higher one is the last of its battle.
  static constexpr int LAST_SITUATION_GVG_HISTORY_THRESHOLD_ID_FOR_REAL_TIME_BATTLE = 900'000'000;

  // --- Shared by all states; the first one resets them

  [[clang::no_destroy]] static inline Ptr<GvgBattleReflectorRoom> reflectorRoom;
  [[clang::no_destroy]] static inline Ptr<GvgBattleSocketClient> socket;
  // Those of the state that began last.
  [[clang::no_destroy]] static inline Callback<const GvgBattleUserActRes&> onUserAct;
  [[clang::no_destroy]] static inline Callback<const GvgBattleSystemScheduleInfoRes&> onSystemScheduleInfo;
  static inline int enemyGuildTargetRank = 0, ownGuildTargetRank = 0;  // 0: no target
  static inline bool isClickAnyButtonForTargetCancel = false;          // a button has taken the present touch

  Ref<GvgBattleController> Controller() const { return GetComponent<GvgBattleController>(); }

  // --- Hooks

  virtual void OnJoin(const Json& res) {}
  virtual void OnLeave(const Json& res) {}
  virtual void OnSystemScheduleInfo(const GvgBattleSystemScheduleInfoRes& res);
  virtual void OnUserAct(const GvgBattleUserActRes& res);
  virtual bool OnUseSkillAttack(int cardDataId) { return false; }  // false: refused; the other cards stay playable
  virtual void OnUseSkillAttackWhenAuto(int cardDataId) {}
  virtual void OnUseNormalAttack() {}
  virtual void OnUseNormalAttackSiege() {}
  virtual void OnUseRecoverySiegePlayer() {}
  virtual void OnUseRecoveryPlayer() {}
  virtual void OnPlayBaseBgm() {}
  virtual void OnSetScreenDirection(Direction direction) {}
  virtual void OnPartySequenceChange(int userId);
  virtual GvgBattleSiegeMode OnGetSiegeMode() { return GvgBattleSiegeMode::Field; }
  virtual void OnViewChatTextInStage(const std::string& val, const Model::Chat::ChatStampMstModel& stampModel, int type,
                                     Ref<SceneObject> target, bool isFront) {}

  // --- What every state answers

  void OnPrepareArt(int artDataId);
  void OnExecuteDeckChange(int deckDataId);
  void NormalAttackCoolTime();                    // taps on the stage don't attack for a while
  void ResetDeckChangeDic(DateTime restartTime);  // by the device's clock
  static void ClearSocketEvent();                 // lets go of the relay, and of what is fed to it
};

// Adds the battle's states with their links; the first is the one that it begins in.
void AddGvgBattleStates(StateGraph& graph);

}  // namespace Varek::Controller::GvgBattle
