#pragma once
#include "game/view/common/battle/status/QuestCharacterStatusUiView.h"

namespace Varek::View::Character {
class QuestCharacterActionView;
}

namespace Varek::Manager::QuestBattle {

// The panels over all members of a battle. It keeps them over their characters, hands them the actions that the server
// reports, and keeps their HP from running ahead of the hits. The tutorial makes its panels with Create and Follow.
class QuestBattleStatusPanels : public Component {
 public:
  using Panel = View::Common::QuestCharacterStatusUiView;
  using Member = Model::QuestBattle::QuestBattleMemberModel;
  using Character = Ref<View::Character::QuestCharacterActionView>;
  enum class Kind { Party, Enemy, Boss };

  QuestType questType{};
  std::function<Vector3(Vector3)> getTargetPositionAtFrontCamera;

  Ref<Panel> Create(Kind kind, const std::string& name);
  void Follow(const Ref<Panel>& panel, const Character& character);  // which also gets to know its panel

  Ref<Panel> AddPartyMember(const Member& member, const Character& character);
  Ref<Panel> AddEnemy(const Member& member, float startSize, const Character& character);
  Ref<Panel> AddRaidBossPart(const Member& member, float startSize);
  void InitCharacterStatus(int statusBarNum, int userId, SideType sideType);
  void RetireMember(int userId);
  void Forget(const Ref<Panel>& panel) { std::erase(characterStatusList, panel); }
  void DestroyStatusByUserId(int userId);

  void RouteAll(const Panel::Influences& records);
  void RouteLatest(const Panel::Influences& records);
  void LockUpdateHpData(const std::vector<int>& userIds);
  void UnlockUpdateHpData(const std::vector<int>& userIds, const Panel::DieCallback& dieCallback);
  void OnSpineEventKeyCheck(const std::string& keyName, int userId, const Panel::DieCallback& dieCallback);
  void UpdateHpData(const Panel::DieCallback& dieCallback);
  void ChangeMemberTarget();
  void ShowWhoIsBack();  // and no longer led by the computer

  // Brings the buff icons in step, now and with every round of their clock.
  Routine SynchronizeStatusAnimationCoroutine();

 private:
  WIRED_TEMPLATE(Panel, characterStatusPartsPrefab);
  WIRED_TEMPLATE(View::Common::QuestEnemyStatusParts, enemyStatusPartsPrefab);
  WIRED_TEMPLATE(View::Common::QuestBossStatusParts, bossStatusPartsPrefab);
  WIRED_LIST(CanvasGroup, raidBossStatusUiRoots, 5);  // by rank
  WIRED_SELF(CanvasGroup, group);
  AUTHORED(Color, ownNameColor);
  std::vector<Ref<Panel>> characterStatusList;

  void OnCreate() override { group->SetBlocksTouches(false); }
  std::vector<Ref<Panel>> Panels() const;  // those that still exist
  Ref<Panel> Find(int userId) const;
  Ref<Panel> CreateEnemy(const Member& member, float startSize);
  void Route(const Panel::Influences& action);
  Routine SetUiPosition(Ref<Panel> panel, Character character);
  void KeepNameOnScreen(Transform& panel) const;
};

}  // namespace Varek::Manager::QuestBattle
