/*
 * Makes the panels from three templates, keeps them in one list in order of creation, and moves
 * those with a character over it frame by frame. Other calls find a panel by user id and fetch the
 * member's current state from the repository. Influence records are split by action, then by
 * acting user, before they reach the actor's panel. HP that was locked is released by the hit
 * events of an animation or by a direct call. Nothing moves until getTargetPositionAtFrontCamera
 * is set.
 */
#include "game/manager/quest_battle/ui/QuestBattleStatusPanels.h"

#include "game/config/LoadedConfig.h"
#include "game/config/battle/BattleConfig.h"
#include "game/model/quest_battle/QuestBattleModel.h"
#include "game/view/character/battle/QuestCharacterActionView.h"

namespace Varek::Manager::QuestBattle {

using Model::QuestBattle::QuestBattleModelRepository;
using Members = Model::QuestBattle::QuestBattleMemberModelRepository;
using Influence = Data::QuestBattle::QuestBattleUserActInfluenceData;
using Panel = QuestBattleStatusPanels::Panel;

namespace {
// Groups records by the field that key points to. The map sorts its keys, which RouteAll and
// RouteLatest rely on, and records of one key keep their order: ids 7, 5, 7 become 5 with one
// record, then 7 with two.
std::map<int, Panel::Influences> By(int Influence::* key, const Panel::Influences& records) {
  std::map<int, Panel::Influences> groups;
  for (const Influence& record : records) groups[record.*key].push_back(record);
  return groups;
}

// The player himself is never away, even when the computer plays for him; nor is another member
// whose AI flag comes with the auto flag.
bool IsAway(const QuestBattleStatusPanels::Member& member) {
  return !member.IsOwn() && member.IsAi() && !member.IsAuto();
}
}  // namespace

Ref<Panel> QuestBattleStatusPanels::Create(Kind kind, const std::string& name) {
  // Must stay in the order of Kind, whose value is the index: Party 0, Enemy 1, Boss 2.
  const Ref<Panel> originals[] = {characterStatusPartsPrefab, enemyStatusPartsPrefab, bossStatusPartsPrefab};
  const auto panel = Instantiate(originals[static_cast<int>(kind)], &GetObject());
  panel->GetObject().SetName(name);
  panel->GetObject().SetActive(true);
  // True for the whole party; the player's own panel is told apart by isMyCharacter.
  panel->IsOwn = kind == Kind::Party;
  panel->IsBoss = kind == Kind::Boss;
  characterStatusList.push_back(panel);
  return panel;
}

// Links both ways: the character knows its panel, and a task of this component moves the panel
// until one of the two is gone.
void QuestBattleStatusPanels::Follow(const Ref<Panel>& panel, const Character& character) {
  character->statusGroupManagerQuest = panel;
  StartTask(SetUiPosition(panel, character));
}

// A boss is knocked back as far as the edge, and has the longest name. Beyond the edge the name slides out with the
// boss.
void QuestBattleStatusPanels::KeepNameOnScreen(Transform& panel) const {
  // With a root 1280 wide the edge is 640, so a boss at 600 has its panel held at 500. The clamp
  // needs a limit of at least zero, which a root 280 wide or more ensures.
  constexpr float halfName = 140;
  const float edge = GetObject().GetTransform().Size().x / 2;
  const auto [x, y] = panel.AnchoredPosition();
  // Past the edge the limit grows with x: at 700 it is 560, at 800 it is 660. At the edge itself
  // both terms agree, so the panel doesn't jump.
  const float farthest = std::max(edge, std::abs(x)) - halfName;
  panel.SetAnchoredPosition({std::clamp(x, -farthest, farthest), y});
}

// Both references are held by value and tested again after each wait, since either object may be
// destroyed in between.
Routine QuestBattleStatusPanels::SetUiPosition(Ref<Panel> panel, Character character) {
  while (panel && character) {
    // Without a place or a camera function the panel stays where it is, and the next frame tries
    // again.
    if (const Ref<SceneObject> place = character->StatusPos(); place && getTargetPositionAtFrontCamera) {
      panel->GetObject().GetTransform().SetWorldPosition(
          getTargetPositionAtFrontCamera(place->GetTransform().StagePosition()));
      // Has to follow the placing, as it corrects the anchored position that results from it.
      if (panel->IsBoss) KeepNameOnScreen(panel->GetObject().GetTransform());
    }
    co_await EndOfFrame();  // when the stage has moved
  }
}

Ref<Panel> QuestBattleStatusPanels::AddPartyMember(const Member& member, const Character& character) {
  const auto panel = Create(Kind::Party, fmt::format("StatusPartsOwn{}", member->memberRank));
  Follow(panel, character);
  panel->isMyCharacter = member.IsOwn();
  panel->Init(member->userId, SideType::Lhs, false, false);
  panel->AiPlayerCheck(IsAway(member));
  if (panel->isMyCharacter) panel->ChangeNameColor(ownNameColor->r, ownNameColor->g, ownNameColor->b, 1);
  return panel;
}

// Leaves the panel without user and place: the callers still have to call Init and either Follow
// or set a parent.
Ref<Panel> QuestBattleStatusPanels::CreateEnemy(const Member& member, float startSize) {
  const auto panel =
      Create(member.IsBoss() ? Kind::Boss : Kind::Enemy, fmt::format("StatusPartsEnemy{}", member->memberRank));
  panel->GetObject().GetTransform().SetScale({startSize, startSize});
  if (panel->IsBoss) panel->conversationViewFlag = QuestBattleModelRepository::FindCurrent().IsShowBossStory();
  return panel;
}

Ref<Panel> QuestBattleStatusPanels::AddEnemy(const Member& member, float startSize, const Character& character) {
  const auto panel = CreateEnemy(member, startSize);
  Follow(panel, character);
  const int stage = QuestBattleModelRepository::FindCurrent().QuestStageMstId();
  // The two flags say whether a stage comes after and before this one; an id above 0 means yes.
  // The middle one of three linked stages gets true, true.
  panel->Init(member->userId, SideType::Rhs, LoadedConfig::GetContinueQuestNextStageMstId(stage) > 0,
              LoadedConfig::GetContinueQuestPrevStageMstId(stage) > 0);
  return panel;
}

// A part follows no character. It hangs on a fixed root chosen by its rank.
Ref<Panel> QuestBattleStatusPanels::AddRaidBossPart(const Member& member, float startSize) {
  const auto panel = CreateEnemy(member, startSize);
  const int last = static_cast<int>(raidBossStatusUiRoots.size()) - 1;
  View::Common::IsInList(member->memberRank - 1, raidBossStatusUiRoots.size(), "the raid boss's part");
  // Ranks count from 1: rank 1 takes root 0, and with five roots rank 7 is held at root 4.
  panel->GetObject().SetParent(&raidBossStatusUiRoots[std::clamp(member->memberRank - 1, 0, last)]->GetObject(), false);
  panel->IsRaidBossParts = !member.IsBoss();
  panel->Init(member->userId, SideType::Rhs, false, false);
  return panel;
}

void QuestBattleStatusPanels::InitCharacterStatus(int statusBarNum, int userId, SideType sideType) {
  // The index counts party and enemy panels alike and shifts when one is forgotten; at() throws if
  // it is out of range.
  const auto panel = characterStatusList.at(statusBarNum);
  panel->Init(userId, sideType, false, false);
  const auto member = Members::FindByUserIdAndSide(userId, sideType);
  // He may have left again before he was seen.
  panel->AiPlayerCheck(member && (member->isRetire || IsAway(member)));
}

// Returns a copy, so a callback may remove panels from the list while a caller still loops over
// them.
std::vector<Ref<Panel>> QuestBattleStatusPanels::Panels() const {
  auto panels = characterStatusList;
  std::erase(panels, nullptr);
  return panels;
}

// Gives the first match in order of creation, whatever its side, or an empty reference.
Ref<Panel> QuestBattleStatusPanels::Find(int userId) const {
  for (const auto& panel : characterStatusList)
    if (panel && panel->UserId() == userId) return panel;
  return {};
}

void QuestBattleStatusPanels::RetireMember(int userId) {
  if (const auto panel = Find(userId)) panel->AiPlayerCheck(true);
}

void QuestBattleStatusPanels::DestroyStatusByUserId(int userId) {
  // Several panels may carry the same id. Forget takes each off the list at once, so the next Find
  // moves on and the loop ends.
  while (const auto panel = Find(userId)) {
    panel->GetObject().Destroy();
    Forget(panel);
  }
}

// Actions go out in ascending order of their history id.
void QuestBattleStatusPanels::RouteAll(const Panel::Influences& records) {
  for (const auto& [id, action] : By(&Influence::questHistoryId, records)) Route(action);
}

void QuestBattleStatusPanels::RouteLatest(const Panel::Influences& records) {
  // The last key is the highest id: of 11, 12, 12 only the two records of 12 are routed. An empty
  // map has no last element, hence the test.
  if (!records.empty()) Route(By(&Influence::questHistoryId, records).rbegin()->second);
}

void QuestBattleStatusPanels::Route(const Panel::Influences& action) {
  // Records go to the panel of the one who acts, not of those he hits.
  for (const auto& [actor, records] : By(&Influence::actionUserId, action))
    if (const auto panel = Find(actor)) panel->SetInfluenceDataAndReceivedCharacterStatus(records);
}

// An id without a panel is only logged, and the rest are still locked.
void QuestBattleStatusPanels::LockUpdateHpData(const std::vector<int>& userIds) {
  if (userIds.empty()) return Log::Error("Error:userIdItr null or Count == 0");
  if (characterStatusList.empty()) return Log::Error("Error:characterStatusList null or Count == 0");
  for (const int userId : userIds) {
    if (const auto panel = Find(userId)) {
      panel->LockUpdateHpData();
    } else {
      Log::Warning(
          "<color=red>「警告」QuestBattleUiManagerのLockUpdateHpData：characterStatusはnull(UserId {})</color>",
          userId);
    }
  }
}

void QuestBattleStatusPanels::UnlockUpdateHpData(const std::vector<int>& userIds,
                                                 const Panel::DieCallback& dieCallback) {
  for (const int userId : userIds)
    if (const auto panel = Find(userId))
      panel->UnlockUpdateHpData(Members::FindByUserId(userId), dieCallback, questType);
}

void QuestBattleStatusPanels::OnSpineEventKeyCheck(const std::string& keyName, int userId,
                                                   const Panel::DieCallback& dieCallback) {
  const auto actor = Find(userId);
  // During a howling action the hit events neither play a hit nor release HP.
  if (!actor || actor->HowlingAction()) return;
  if (keyName == "Hit") {
    if (actor->IsOwn)
      actor->SpineEventKeyHit();
    else
      actor->SpineEventKeyEnemyHit();
  }
  // Both keys release the HP of those the actor has hit, while only "Hit" runs the panel's own hit
  // handling above.
  if (keyName == "Hit" || keyName == "Hitting") UnlockUpdateHpData(actor->ReceivedUserIdItr(), dieCallback);
}

void QuestBattleStatusPanels::UpdateHpData(const Panel::DieCallback& dieCallback) {
  for (const auto& panel : Panels()) {
    // The lookup needs the side as well as the id, and the panel's IsOwn supplies it.
    const SideType side = panel->IsOwn ? SideType::Lhs : SideType::Rhs;
    panel->UpdateHpData(Members::FindByUserIdAndSide(panel->UserId(), side), dieCallback, questType);
  }
}

void QuestBattleStatusPanels::ChangeMemberTarget() {
  const auto party = Members::FindBySide(SideType::Lhs);
  for (const auto& panel : Panels()) {
    if (panel->IsOwn) continue;
    const auto aims = [&](const Member& member) {
      return !member->isRetire && member->enemyTargetMemberRank == panel->myMemberRank;
    };
    // With party targets 1, 1 and 2, enemy 1 is given 2, enemy 2 is given 1 and enemy 3 is given
    // 0, so old markers are updated as well.
    panel->MemberTargetMarkerShow(static_cast<int>(std::ranges::count_if(party, aims)));
  }
}

void QuestBattleStatusPanels::ShowWhoIsBack() {
  for (const auto& panel : Panels()) {
    const auto member = Members::FindByUserIdAndSide(panel->UserId(), SideType::Lhs);
    // Only takes the mark away; AddPartyMember, InitCharacterStatus and RetireMember can set it.
    if (panel->IsOwn && member && !member->isRetire && !IsAway(member)) panel->AiPlayerCheck(false);
  }
}

// Has no end of its own and runs as long as its task; hidden panels are left out of a round.
Routine QuestBattleStatusPanels::SynchronizeStatusAnimationCoroutine() {
  while (true) {
    for (const auto& panel : Panels())
      if (panel->GetObject().IsActive()) panel->CheckStatusAnimationSynchronization();
    co_await Seconds(Config::Battle::BattleConfig::StatusAnimationTimeInSeconds);
  }
}

}  // namespace Varek::Manager::QuestBattle
