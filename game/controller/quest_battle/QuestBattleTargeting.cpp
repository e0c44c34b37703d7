/*
 * Turns touches and button presses into target changes and commands for the battle room. Each
 * update stores whether fighting is on and then follows the finger; carrying out a touch reads the
 * chained figures as an attack or a new target. Attacks and cards share one gate, isAttacking, and
 * go through CoolTimeCardAndRefresh, which calls the sending callback and shuts the gate for the
 * delay. The target ranks live in the controller, where commands and TargetDeadCheck read the same
 * values.
 */
#include "common/data/Kvs.h"
#include "engine/core/Log.h"
#include "engine/core/Random.h"
#include "engine/stage/HitBox.h"
#include "engine/ui/Input.h"
#include "game/controller/quest_battle/QuestBattleFsmBase.h"
#include "game/net/quest_battle/QuestBattleApi.h"
#include "game/view/character/battle/QuestCharacterActionView.h"

// A tap on a figure makes it a target, a tap on the enemy target attacks it, and a drag chains enemies into one attack.
namespace Varek::Controller::QuestBattle {
namespace {

using Data::QuestBattle::QuestBattleLastAiModeValue;
using Data::QuestBattle::StatusType;

// An empty list gives rank 0, so no index is drawn for it.
int RankOfAny(const Members::Members& members) {
  return members.empty() ? 0 : members[Random::Range(0, static_cast<int>(members.size()))]->memberRank;
}

// The buttons still take taps while the last enemy or the player himself falls.
bool AreBothSidesUp() { return !Members::FindOwn().IsDead() && !Members::FindBySideIsAlive(SideType::Rhs).empty(); }

}  // namespace

void QuestBattleFsmBase::CheckTargetting(bool inBattle) {
  if (Hud().userAlreadyDie)
    Hud().ControllPause(true);
  else
    Hud().ArtBlockAndSkillGrayout(!inBattle);
  // UpdateTargetOrMultiAttack reads this flag to admit enemies, so it is set before the finger is
  // followed.
  isInBattle = inBattle;
  FollowFinger();
}

void QuestBattleFsmBase::MarkTarget(int memberRank, bool isOwn) { Stage().ChangeOwnTarget(memberRank, isOwn); }

bool QuestBattleFsmBase::TakesTouch() const { return !Stage().CheckAnyCameraZoom() && !Hud().IsWaiting(); }

// Unlike TakesTouch, this ignores the camera zoom but needs a living player and an open relay.
bool QuestBattleFsmBase::HoldsTouch() const {
  return !Members::FindOwn().IsDead() && !IsCovered() && !Hud().IsWaiting() && Controller()->IsRelayOpen();
}

void QuestBattleFsmBase::UpdateTargetOrMultiAttack() {
  const auto hit = HitBox::Nearest(Stage().TouchPositionRay(Input::FirstFinger().position));
  if (!hit) return;
  const auto& tag = hit->GetObject().Tag();
  if (tag == OwnTargetCancelTag) reserveOwnTargetCancel = true;
  if (tag == EnemyTargetCancelTag && isInBattle) reserveEnemyTargetCancel = true;
  if (const auto view = hit->GetComponentInParent<QuestCharacterActionView>())
    if (tag == "Player" || (tag == "Enemy" && isInBattle)) Touch(view);
}

void QuestBattleFsmBase::ExecuteTargetOrMultiAttackOrTargetCancel() {
  auto chain = normalConnectAttackTargetList;
  std::erase_if(chain, [](const auto& view) {
    // A null view gives an empty model and drops out with the dead. If rank 5 has died in a chain
    // of 3 and 5, only 3 is left and counts as a single tap.
    const auto member = view ? Members::FindByUserId(view->UserId) : Model::QuestBattle::QuestBattleMemberModel();
    return !member || member.IsDead();
  });
  const auto own = Members::FindOwn();
  // The cancel is asked for first, so that a reserved one is handled even with an empty chain.
  if (CancelReservedTarget(chain) || chain.empty() || own.IsDead()) return;
  const int rank = chain.front()->standPositionNumber;
  const bool isAlly = chain.front()->isOwn;
  // The attack is decided before the target changes: with target 2, a tap on enemy 3 attacks
  // nobody and only makes 3 the target, and a later tap on 3 can attack.
  if (!IsResting() && !own.IsAi()) {
    if (chain.size() > 1)
      OnClickNormalAttackMulti(chain);
    else if (!isAlly && rank == Controller()->enemyGuildTargetRank)
      OnClickNormalAttack();
    NormalAttackCoolTime();
  }
  if (chain.size() == 1) {
    if (isAlly)
      SetOwnTargetMemberRank(rank);
    else
      SetEnemyTargetMemberRank(rank);
  }
}

void QuestBattleFsmBase::TargetDeadCheck() {
  if (const auto ally = Members::FindBySideAndMemberRank(Controller()->ownGuildTargetRank, SideType::Lhs);
      ally && ally.IsDead()) {
    auto living = Members::FindOwnByInBattle();
    std::erase_if(living, [](const auto& member) { return member.IsDead(); });
    SetOwnTargetMemberRank(RankOfAny(living));
  }
  const auto enemy = Members::FindBySideAndMemberRank(Controller()->enemyGuildTargetRank, SideType::Rhs);
  // A dead raid boss stays the target. Other dead enemies give way to a random living one, or to
  // rank 0 when none is left.
  if (enemy && enemy.IsDead() && !(enemy.IsBoss() && IsRaid()))
    SetEnemyTargetMemberRank(RankOfAny(Members::FindBySideIsAlive(SideType::Rhs)));
}

bool QuestBattleFsmBase::HasNormalAttackSp() {
  return Members::FindOwn()->questSp >= CurrentBattle().AttackMultiUsedSp();
}

void QuestBattleFsmBase::NormalAttack() {
  if (isAttacking || !Controller()->reflectorRoom || !HasNormalAttackSp() || !AreBothSidesUp()) return;
  const auto send = [screen = Controller()] {
    screen->reflectorRoom->AttackPlayer(screen->ownGuildTargetRank, screen->enemyGuildTargetRank);
  };
  // Card id 0 marks a normal attack, as CoolTimeCardAndRefresh takes only ids above 0 for skills.
  StartTask(CoolTimeCardAndRefresh(false, send, 0));
}

void QuestBattleFsmBase::NormalAttackMulti(const Avatars& targets) {
  if (isAttacking || !Controller()->reflectorRoom || !HasNormalAttackSp() || !AreBothSidesUp()) return;
  std::vector<int> ranks;
  for (const auto& view : targets) ranks.push_back(view->standPositionNumber);
  StartTask(CoolTimeCardAndRefresh(
      false, [screen = Controller(), ranks] { screen->reflectorRoom->AttackPlayerMulti(ranks); }, 0));
}

void QuestBattleFsmBase::UseSkillCard(int cardDataId) {
  if (isAttacking || !Controller()->reflectorRoom || !AreBothSidesUp()) return;
  // The card leaves the hand inside the callback, because CoolTimeCardAndRefresh returns without
  // calling it when the display refuses the card, and then nothing is sent either.
  const auto send = [this, screen = Controller(), cardDataId] {
    PlayCardFromHand(cardDataId);
    Hud().CardUseEffect(cardDataId);
    screen->reflectorRoom->SkillExecPlayer(cardDataId, screen->ownGuildTargetRank, screen->enemyGuildTargetRank);
  };
  StartTask(CoolTimeCardAndRefresh(false, send, cardDataId));
}

void QuestBattleFsmBase::PlayCardFromHand(int cardDataId) {
  Cards::FindById(cardDataId).Use();
  if (const auto next = Cards::FindLeastViewSequenceByStatusType(StatusType::SubActive)) next.PullFromDeck();
}

void QuestBattleFsmBase::OnClickChangeAiMode() { ChangeAiMode(!Members::FindOwn().IsAi(), true); }

// Nothing changes here until the server reports success, and only the player's own choice is
// stored as his last mode.
void QuestBattleFsmBase::ChangeAiMode(bool isAi, bool isPlayersChoice) {
  const auto show = [=, this](const auto& answer) {
    if (!answer.success) return;
    Members::FindOwn().SetIsAi(isAi);
    Hud().ChangeAiMode(isAi);
    if (isPlayersChoice) Kvs::Instance().SetData(QuestBattleLastAiModeValue{.autoMode = isAi});
    if (!isAi) StartTask(ReadHandAnew());  // the computer may have played until now
  };
  QuestBattleApi::ChangeAiMode(isAi, Guarded(this, show), Controller()->ShowErrors());
}

}  // namespace Varek::Controller::QuestBattle
