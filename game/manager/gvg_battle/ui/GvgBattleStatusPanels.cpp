/*
 * Makes the status panels of the members, keeps them over their figures with tasks that run each
 * frame, and hands reports on to them by user id. characterStatusList is the shared state: Create
 * adds to it, and the other methods walk it and skip entries whose panel is gone. HP can be locked
 * for the targets of an action and is unlocked with the current member data when the actor's
 * animation reports its hit.
 */
#include "game/manager/gvg_battle/ui/GvgBattleStatusPanels.h"

#include "game/model/gvg_battle/GvgBattleGuildMemberModel.h"

namespace Varek::Manager::GvgBattle {

using Members = Model::GvgBattle::GvgBattleGuildMemberModelRepository;
using Panel = GvgBattleStatusPanels::Panel;

void GvgBattleStatusPanels::OnStart() {
  // One panel for each known member is prepared here, for Create to take from.
  StartTask(spares.Make(characterStatusParts, &GetObject(), static_cast<int>(Members::FindAll().size())));
}

Ref<Panel> GvgBattleStatusPanels::Create(const Character& character, bool isReplay) {
  const auto panel = spares.Take(characterStatusParts, GetObject());
  panel->GetObject().SetName("Status");
  panel->GetObject().SetActive(true);
  panel->Init(character->UserId, isReplay);
  StartTask(SetUiPosition(&panel->GetObject(), character));
  characterStatusList.push_back(panel);
  return panel;
}

// Until getTargetPositionAtFrontCamera is set, parts stay where they are. The tasks keep asking,
// so they move as soon as it is there.
void GvgBattleStatusPanels::Place(const Ref<SceneObject>& part, const SceneObject& target) const {
  if (getTargetPositionAtFrontCamera)
    part->GetTransform().SetWorldPosition(getTargetPositionAtFrontCamera(target.GetTransform().StagePosition()));
}

// Both references are held by value, as the task outlives the call that started it. A figure
// without a status place for the moment leaves its panel where it was, and the next frame tries
// again.
Routine GvgBattleStatusPanels::SetUiPosition(Ref<SceneObject> panel, Character character) const {
  while (panel && character) {
    if (const Ref<SceneObject> place = character->StatusPos()) Place(panel, *place);
    co_await EndOfFrame();  // when the stage has moved
  }
}

Routine GvgBattleStatusPanels::FollowTarget(Ref<SceneObject> part, Ref<SceneObject> target) const {
  while (part && target) {
    Place(part, *target);
    co_await EndOfFrame();
  }
}

Ref<Panel> GvgBattleStatusPanels::Find(int userId) const {
  for (const auto& panel : characterStatusList)
    if (panel && panel->UserId() == userId) return panel;
  return {};
}

bool GvgBattleStatusPanels::HasFallen(bool isOwn) const {
  return std::ranges::any_of(characterStatusList, [isOwn](const Ref<Panel>& panel) {
    return panel && panel->IsOwn == isOwn && panel->HpMemory() <= 0;
  });
}

void GvgBattleStatusPanels::Route(const Panel::Influences& records) {
  std::map<int, Panel::Influences> actions;
  // Grouped so that a panel gets its whole action in one call: records of the actors 7, 9 and 7
  // become two calls, the one for 7 with two records. Records of an actor without a panel are
  // dropped.
  for (const auto& record : records) actions[record.actionUserId].push_back(record);
  for (const auto& [actor, action] : actions)
    if (const auto panel = Find(actor)) panel->SetInfluenceDataAndReceivedCharacterStatus(action);
}

void GvgBattleStatusPanels::LockUpdateHpData(const UserIds& userIds) {
  for (const int userId : userIds) {
    if (const auto panel = Find(userId)) {
      panel->LockUpdateHpData();
    } else {
      Log::Debug("<color=red>LockUpdateHpData error UserId = {}</color>", userId);
    }
  }
}

void GvgBattleStatusPanels::UnlockUpdateHpData(const UserIds& userIds, const Panel::DieCallback& dieCallback) {
  for (const int userId : userIds) {
    if (const auto panel = Find(userId)) {
      panel->UnlockUpdateHpData(Members::FindByUserId(userId), dieCallback);
    } else {
      Log::Debug("<color=red>UnlockUpdateHpData error UserId = {}</color>", userId);
    }
  }
}

void GvgBattleStatusPanels::OnSpineEventKeyCheck(const std::string& keyName, int userId, bool spModeCheck,
                                                 const Panel::DieCallback& dieCallback) {
  const auto actor = Find(userId);
  // Other events of the animation are ignored. Both of these unlock the HP of the members the
  // actor has reached, but "Hit" also informs the actor's own panel first.
  if (!actor || (keyName != "Hit" && keyName != "Hitting")) return;
  if (keyName == "Hit") actor->SpineEventKeyHit(spModeCheck);
  UnlockUpdateHpData(actor->ReceivedUserIdItr(), dieCallback);
}

// All members are asked for at once: each search would build them anew.
void GvgBattleStatusPanels::UpdateHpData(const Panel::DieCallback& dieCallback) {
  const auto members = Members::FindAll();
  // Adding to the vector could move its storage and invalidate the iterators of the loop, so the
  // loop runs over a copy.
  const auto panels = characterStatusList;  // a callback may add to them
  for (const auto& panel : panels) {
    if (!panel) continue;
    const auto member = std::ranges::find(members, panel->UserId(), [](const auto& each) { return each->userId; });
    // A panel whose member isn't in the list keeps the HP it shows.
    if (member != members.end()) panel->UpdateHpData(*member, dieCallback);
  }
}

void GvgBattleStatusPanels::ChangeMemberTarget() {
  if (characterStatusList.empty()) return;
  std::map<int, int> aims;  // by the target's rank
  for (const auto& member : Members::FindBySequence(Data::GvgBattle::PartySequenceType::Front))
    if (member.IsOurSide()) aims[member->enemyTargetMemberRank]++;
  // If three of our front members aim at rank 2, the enemy's front panel of rank 2 gets 3. A rank
  // nobody aims at is missing from the map and yields 0, so its marker is updated as well.
  for (const auto& panel : characterStatusList)
    if (panel && panel->IsFront && !panel->IsOwn) panel->MemberTargetMarkerShow(aims[panel->myMemberRank]);
}

void GvgBattleStatusPanels::SynchronizeStatusAnimation() {
  for (const auto& panel : characterStatusList)
    if (panel && panel->GetObject().IsActive()) panel->CheckStatusAnimationSynchronization();
}

}  // namespace Varek::Manager::GvgBattle
