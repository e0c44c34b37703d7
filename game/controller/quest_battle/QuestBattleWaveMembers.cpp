/*
 * Compares the ids in a situation with the store, drops enemies that are no longer listed, and
 * asks the server about those that are new. The list of appeared ids ties the enemy steps
 * together: EnemyReinforce writes it before asking, a failed answer takes its ids out again, and
 * an arrival checks it before it enters. On the player's side, an unknown id leads to a fresh
 * reading of the members, which shows joins and retreats. The last methods decide what follows the
 * player's death: defeat, a delayed popup, or his buttons back when he lives again.
 */
#include "game/controller/quest_battle/QuestBattleFsmBase.h"
#include "game/net/quest_battle/QuestBattleApi.h"

// Brings the members of the store and of the stage in line with those that the situations list.
namespace Varek::Controller::QuestBattle {
namespace {

constexpr float retirePopupDelay = 5;

bool Has(const std::vector<int>& ids, int id) { return std::ranges::count(ids, id) > 0; }

std::vector<int> IdsOf(const QuestBattleFsmBase::SituationMembers& members, SideType side) {
  std::vector<int> ids;
  for (const auto& member : members)
    if (member.guildDataId == static_cast<int>(side)) ids.push_back(member.userId);
  return ids;
}

}  // namespace

void QuestBattleFsmBase::RemoveLeftEnemies(const SituationMembers& members) {
  const auto listed = IdsOf(members, SideType::Rhs);
  for (const auto& enemy : Members::FindBySide(SideType::Rhs)) {
    const int userId = enemy->userId;
    if (Has(listed, userId)) continue;
    // The status display goes only when the stage calls back, while the record below is erased at
    // once; the callback therefore holds a copy of the id.
    Stage().DestroyCharacterByUserId(userId, Guarded(this, [this, userId] { Hud().DestroyStatusByUserId(userId); }));
    std::erase_if(QuestBattleDataManager::Instance().QuestBattleGuildMember,
                  [&](const auto& record) { return record->userId == userId && record->Side() == SideType::Rhs; });
  }
}

void QuestBattleFsmBase::EnemyReinforce(const SituationMembers& members) {
  auto& store = QuestBattleDataManager::Instance();
  const auto listed = IdsOf(members, SideType::Rhs);
  auto arrived = listed;
  std::erase_if(arrived, [&](int userId) { return Has(store.AppearedEnemyUserIdList(), userId); });
  // Stored before the answer is there, so that the next situation does not ask for the same
  // enemies again. With 11 and 12 stored and 12 and 13 listed, only 13 is asked for, and 11 would
  // count as new if it came back.
  store.SetAppearedEnemyUserIdList(listed);
  if (!arrived.empty()) StartTask(GetReinforcedEnemies(std::move(arrived)));
}

Routine QuestBattleFsmBase::GetReinforcedEnemies(std::vector<int> diffUserIdList) {
  auto& store = QuestBattleDataManager::Instance();
  const auto screen = Controller();
  // Each situation asks anew, and that must not pile popups up.
  const auto answer = co_await QuestBattleApi::GetEnemyMemberInfo(diffUserIdList, {}, [screen](const auto& errors) {
    if (screen && !screen->IsOpenPopup()) screen->OnShowErrorPopup(errors);
  });
  // Read anew after the wait, since later situations may have replaced the list.
  auto appeared = store.AppearedEnemyUserIdList();
  if (!answer) {
    // Taking the ids out lets the next situation that lists them ask again.
    std::erase_if(appeared, [&](int userId) { return Has(diffUserIdList, userId); });
    co_return store.SetAppearedEnemyUserIdList(std::move(appeared));
  }
  for (const auto& member : answer->member)
    if (Has(appeared, member.userId)) StartTask(AppearReinforceEnemy(member));
}

Routine QuestBattleFsmBase::AppearReinforceEnemy(QuestBattleMemberRecord member) {
  auto& store = QuestBattleDataManager::Instance();
  while (Stage().IsAliveInMemberRank(member.memberRank)) co_await NextFrame();
  if (!IsCurrent() || !Has(store.AppearedEnemyUserIdList(), member.userId)) co_return;  // it has come too late
  // The record enters the store only once its rank is free. Until then ListsUnknownEnemy finds the
  // enemy missing and keeps a normal wave from ending.
  const auto record = store.QuestBattleGuildMember.emplace_back(MakePtr<QuestBattleMemberRecord>(member));
  const auto appear = Guarded(this, [this, userId = member.userId] { Stage().ReinforcedEnemyAppear(userId); });
  Stage().StartTask(
      Stage().RhsNormalEnemyInit(0, {Members::MakeByRecord(record)}, store.QuestBattleEnemyReward, appear));
}

bool QuestBattleFsmBase::IsNeedReInitMember(const QuestBattleSystemScheduleInfoRes& res) {
  return std::ranges::any_of(IdsOf(res.questSituationHistory->member, SideType::Lhs),
                             [](int userId) { return !Members::FindByUserIdAndSide(userId, SideType::Lhs); });
}

Routine QuestBattleFsmBase::ReInitMember() {
  while (!Stage().IsFinishAvatarInit()) co_await NextFrame();
  const auto askedAbout = Members::FindBySide(SideType::Lhs);  // who joins from now on may be missing in the answer
  const auto answer = co_await QuestBattleApi::GetPlayerMemberInfo({}, [](const auto&) {});
  // A failure stays silent: the unknown id is still missing from the store, so a later situation
  // that lists it starts another reading.
  if (!answer) co_return;
  for (const auto& known : askedAbout)
    if (!std::ranges::count(answer->member, known->userId, &QuestBattleMemberRecord::userId)) known.JoinChangedMember();
  for (const auto& member : answer->member) {
    if (member.Side() != SideType::Lhs) continue;
    const bool isNew = !Members::FindByUserIdAndSide(member.userId, SideType::Lhs);
    // Registering must come before ShowRetreat, which returns at once for a member that the store
    // does not know.
    if (isNew) Members::Regist(Members::MakeByRecord(MakePtr<QuestBattleMemberRecord>(member)));
    if (member.isRetire)
      ShowRetreat(member.userId);  // his farewell may have been missed without the relay, or his whole visit
    else if (isNew)
      PlayJoinMemberDrama({member.userId});
  }
}

void QuestBattleFsmBase::ShowRetreat(int userId) {
  const auto member = Members::FindByUserIdAndSide(userId, SideType::Lhs);
  if (!member) return;
  member.Retire();
  Hud().RetireMember(userId);
  Stage().StartTask(Stage().ShowRetreat(userId));
}

std::vector<int> QuestBattleFsmBase::GetNeedPlayJoinMemberList() const {
  std::vector<int> waiting;
  // If 7, 8 and 7 have joined and 8 has been shown, only a single 7 is left.
  for (const int userId : Controller()->joinNewMemberList)
    if (!Has(Controller()->executeJoinInWaveMemberList, userId) && !Has(waiting, userId)) waiting.push_back(userId);
  return waiting;
}

void QuestBattleFsmBase::PlayJoinMemberDrama(const std::vector<int>& userIdList) {
  // Until the avatars are ready nobody is marked as shown, so a later situation tries the same
  // members again.
  if (userIdList.empty() || !Stage().IsFinishAvatarInit()) return;
  for (const int userId : userIdList) {
    StartTask(Stage().ShowJoinRoomMember(userId));
    Controller()->executeJoinInWaveMemberList.push_back(userId);
  }
}

void QuestBattleFsmBase::ContinueOrRetireCheck() {
  auto& hud = Hud();
  const bool isDead = Members::FindOwn().IsDead();
  const bool anyLives = std::ranges::any_of(Members::FindBySide(SideType::Lhs),
                                            [](const auto& member) { return !member.IsDead() && !member->isRetire; });
  if (isDead) {
    if (Controller()->IsAutoLap()) Controller()->OnStopAutoLap();
    hud.AllActionButtonActivate(false);
    hud.userAlreadyDie = true;
    // Defeat needs both nobody left standing and no continues. With an ally alive or a continue
    // left, the popup is started instead, unless one is already running, open or waiting.
    if (!anyLives && CurrentBattle().ContinueCount() <= 0)
      Controller()->OnClickLose();
    else if (!retirePopupViewAsync.IsRunning() && !hud.deathPopupView && !hud.userDeathPopupWaiting)
      retirePopupViewAsync = StartTask(RetirePopupViewDelay(retirePopupDelay));
  } else if (std::exchange(hud.userAlreadyDie, false)) {
    hud.AllActionButtonActivate(true);
  }
  // Cleared when he lives again or nobody is left, as the flag would otherwise keep holding the
  // popup back.
  if (!isDead || !anyLives) hud.userDeathPopupWaiting = false;
}

Routine QuestBattleFsmBase::RetirePopupViewDelay(float delay) {
  co_await Seconds(delay);
  // Everything is checked again after the delay, because the battle may have been decided or the
  // player revived in the meantime.
  if (Controller()->IsDecided() || HasFailed() || Hud().deathPopupView || Hud().userDeathPopupWaiting) co_return;
  if (!Members::FindOwn().IsDead()) co_return;
  Hud().CloseArtPopups();
  Controller()->OnShowPopup("RetireOnDeathPopup");
}

}  // namespace Varek::Controller::QuestBattle
