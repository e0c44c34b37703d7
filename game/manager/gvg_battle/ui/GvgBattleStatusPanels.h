#pragma once
#include "engine/core/scene/Spares.h"
#include "engine/ui/CanvasGroup.h"
#include "game/view/character/battle/CharacterActionView.h"
#include "game/view/common/battle/status/CharacterStatusUiView.h"

namespace Varek::Manager::GvgBattle {

// The panels over all members of a guild battle. It keeps them over their figures and hands them what the server
// reports.
class GvgBattleStatusPanels : public Component {
 public:
  using Panel = View::Common::CharacterStatusUiView;
  using Character = Ref<View::Character::CharacterActionView>;
  using UserIds = std::vector<int>;

  std::vector<Ref<Panel>> characterStatusList;  // never shrinks
  std::function<Vector3(Vector3)> getTargetPositionAtFrontCamera;

  Ref<Panel> Create(const Character& character, bool isReplay);
  Ref<Panel> Find(int userId) const;
  bool HasFallen(bool isOwn) const;  // one of that side's panels shows no HP
  // Keeps a part of the display over a place on the stage, until either is gone.
  Routine SetUiPosition(Ref<SceneObject> panel, Character character) const;
  Routine FollowTarget(Ref<SceneObject> part, Ref<SceneObject> target) const;

  void Route(const Panel::Influences& records);
  void LockUpdateHpData(const UserIds& userIds);
  void UnlockUpdateHpData(const UserIds& userIds, const Panel::DieCallback& dieCallback);
  void OnSpineEventKeyCheck(const std::string& keyName, int userId, bool spModeCheck,
                            const Panel::DieCallback& dieCallback);
  void UpdateHpData(const Panel::DieCallback& dieCallback);
  void ChangeMemberTarget();
  void SynchronizeStatusAnimation();

 private:
  WIRED_TEMPLATE(Panel, characterStatusParts);
  WIRED_SELF(CanvasGroup, group);

  Spares<Panel> spares;

  void OnCreate() override { group->SetBlocksTouches(false); }
  void OnStart() override;
  void Place(const Ref<SceneObject>& part, const SceneObject& target) const;
};

}  // namespace Varek::Manager::GvgBattle
