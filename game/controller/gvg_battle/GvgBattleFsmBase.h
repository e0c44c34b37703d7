#pragma once
#include "game/controller/common/BattleFsmBase.h"
#include "game/controller/gvg_battle/GvgBattleController.h"
#include "game/controller/gvg_battle/GvgBattleMusic.h"
#include "game/manager/gvg_battle/stage/GvgBattlePlayManager.h"
#include "game/manager/gvg_battle/ui/GvgBattleUiManager.h"
#include "game/model/gvg_battle/GvgBattleGuildMemberModel.h"
#include "game/model/gvg_battle/GvgBattleHandModels.h"
#include "game/model/gvg_battle/GvgBattleModel.h"

namespace Varek::Controller::GvgBattle {

using Net::Socket::GvgBattle::Response::GvgBattleJoinRoomMemberRes;
using Cards = Model::GvgBattle::GvgBattleCardModelRepository;
using Guilds = Model::GvgBattle::GvgBattleGuildModelRepository;
using Members = Model::GvgBattle::GvgBattleGuildMemberModelRepository;

inline auto CurrentBattle() { return Model::GvgBattle::GvgBattleModelRepository::FindCurrent(); }

// What all states of a guild battle have: the way to the relay, the hand, the changes of decks and rows, and the hooks
// by which pushes and taps reach the current one. What a state doesn't answer is dropped.
class GvgBattleFsmBase : public BattleFsmBase, public EventHandler::GvgBattle::IGvgBattleStateEventHandler {
 public:
  // A situation with this number or a higher one is the last of its battle.
  static constexpr int LAST_SITUATION_GVG_HISTORY_THRESHOLD_ID_FOR_REAL_TIME_BATTLE = 900'000'000;

  Ref<GvgBattleController> Controller() const { return GetComponent<GvgBattleController>(); }

  // --- Hooks

  virtual void OnJoin(const Json& res) {}
  virtual void OnLeave(const Json& res) {}
  virtual void OnSystemScheduleInfo(const GvgBattleSystemScheduleInfoRes& res);
  virtual void OnUserAct(const GvgBattleUserActRes& res);
  // Of who watches live: true for the last situation, which isn't shown itself.
  bool CheckAndDisplayResultForRealTimeSpectator(const GvgBattleSystemScheduleInfoRes& res);
  virtual bool OnUseSkillAttack(int cardDataId) { return false; }  // false: refused; the other cards stay playable
  virtual void OnReplayUseSkillAttackWhenAuto(int cardDataId, int userId) {}
  virtual void OnUseNormalAttack() {}
  virtual void OnSetScreenDirection(Direction direction) {}
  virtual GvgBattleSiegeMode OnGetSiegeMode() { return GvgBattleSiegeMode::Field; }
  virtual void OnViewChatTextInStage(const std::string& val, const Model::Chat::ChatStampMstModel& stampModel, int type,
                                     Ref<SceneObject> target, bool isFront) {}

  // --- The relay

  // The player plays himself from now on, and joins the room. Tries again as often as the player says OK.
  Routine JoinRoom(Callback<> callback = {});
  void OnCauseError(const Json& payload);
  void OnCauseAppError(const BriscResError& error);
  void OnJoinRoomMember(const GvgBattleJoinRoomMemberRes& res);

  // --- Targets and actions (GvgBattleTargeting.cpp)

  void OnChangeTarget(int memberRank, bool isOwn);
  void OnPrepareArt(int artDataId) override;

  // --- Decks and rows (GvgBattleDecks.cpp)

  void OnExecuteDeckChange(int deckDataId) override;
  void OnPartySequenceChange(int userId) override;

 protected:
  using GvgBattleGuildMemberModel = Model::GvgBattle::GvgBattleGuildMemberModel;
  using Situation = GvgBattleSystemScheduleInfoRes;

  // What somebody else is handed, and calls when it is done.
  struct Signal {
    std::shared_ptr<bool> isGiven = std::make_shared<bool>(false);
    Callback<> Give() const {
      return [isGiven = isGiven] { *isGiven = true; };
    }
    std::function<bool()> IsGiven() const {
      return [isGiven = isGiven] { return *isGiven; };
    }
  };

  GvgBattlePlayManager& Stage() const { return *Controller()->playManager; }
  GvgBattleUiManager& Hud() const { return *Controller()->uiManager; }
  GvgBattleMusic& Music() const { return *GetComponent<GvgBattleMusic>(); }
  GvgBattleUiManager::StatusCallback DieCallback() const;
  static GvgBattleSiegeMode OwnMode();  // without the guild: in the field

  // Dropped when there is no relay any more.
  void Send(const std::function<void(GvgBattleReflectorRoom&)>& command) const;
  // Opens the relay first when it is closed, unless the server forbids that.
  void SendSafely(std::function<void(GvgBattleReflectorRoom&)> command);
  std::string RelayUrl() const override;
  TaskHandle joinRoomCoroutine;

  // --- The hand (GvgBattleDecks.cpp)

  static void PlayCardFromHand(int cardDataId);  // the next one moves up
  void SendCard(int cardDataId);                 // once the relay is there, and the hand known
  // After a refusal, or a loss of the connection in which the computer has played from this hand.
  void ReadHand() { Controller()->handReading = StartTask(ReadHandAnew()); }

  // --- Situations

  void SetSupportForVOZTournament(const Situation& res);
  // Somebody of the own guild has sunk the other one's ship.
  static bool IsEnemyShipSunk(const GvgBattleUserActRes& act);

  void TouchInputCheck() { FollowFinger(); }

  void PartySequenceChange();
  void DeckChange();
  void DeckChangeForReplay(bool isMiddlePlay);  // in the middle nothing is to be seen of it
  Routine DeckCardAssetLoad(Callback<> callback = {});
  Routine DeckArtAssetLoad(Callback<> callback = {});  // calls back also when arts or pictures are missing

 private:
  std::shared_ptr<Net::Common::LuskoReflectorRoom> RelayRoom() const override {
    return Controller()->reflectorRoom.Shared();
  }
  bool IsEnding() const override { return Controller()->IsBattleEnd(); }
  void MarkTarget(int memberRank, bool isOwn) override { Stage().ChangeOwnTarget(memberRank, isOwn); }
  bool IsCovered() const override { return Controller()->IsOpenAnyWindow(); }
  bool TakesTouch() const override;
  bool HoldsTouch() const override;
  void UpdateTargetOrMultiAttack() override;
  void ExecuteTargetOrMultiAttackOrTargetCancel() override;
  void AttackGuildShip();
  void AttackMulti(const Avatars& chain);
  Routine ChangeOwnTargetAsync(GvgBattleGuildMemberModel member);

  void DisplayResultForRealTimeSpectator(const Situation& res);

  void TakeOutUnsentCards() const;
  bool IsHandSettled() const;
  Routine ReadHandAnew();
  Routine SendFromKnownHand(int cardDataId);

  Routine SwitchOnSupplyCardButtonWhenDeckChangeFailed();
  Routine ReadOwnDeckAnew();
  void DeckChangeForRealTimePlay();
  void ShowChangedDecks(const std::vector<int>& changeUserList);
  void ShowRecordedDeck(const GvgBattleGuildMemberModel& member, const Data::GvgBattle::DeckCharacterStateRecord& state,
                        bool isMiddlePlay);

  bool attackGuildShip = false;  // the touch is on the enemy's ship
  Vector3 guildShipPos;          // there
};

// Adds the battle's states with their links; the first is the one that it begins in.
void AddGvgBattleStates(StateGraph& graph);

}  // namespace Varek::Controller::GvgBattle
