#pragma once
#include "game/manager/quest_battle/stage/StageAvatars.h"
#include "game/manager/quest_battle/stage/StageCamera.h"
#include "game/manager/quest_battle/ui/QuestBattleStatusPanels.h"

namespace Varek::Manager::QuestBattle {

class QuestTutorialController;

// The stage of the tutorial's battle and who stands on it. The script knows everybody by his place in the two lists.
class QuestTutorialStage : public Component {
 public:
  using Avatar = StageAvatars::Avatar;
  static constexpr int playersPosition = 2, bossIndex = 2, bossNameText = 20929;

  struct Member {
    int standPosition{};
    std::string name;
    int characterMstId{}, cardMstId{};
  };

  WIRED(StageCamera, cameraGroup);
  WIRED(StageScenery, scenery);
  StageAvatars::Avatars characterActionList;       // in the order in which they have joined; the fallen stay
  StageAvatars::Avatars enemyCharacterActionList;  // of this wave; none where a figure has not arrived yet
  int enemyCount{};                                // those that live, from the moment they are asked for

  void Init(Ref<QuestTutorialController> controller, Ref<QuestBattleStatusPanels> statusUiRoot);
  Vector3 GetTargetPositionAtFrontCamera(Vector3 place) const;
  std::function<Vector3(Vector3)> ToScreen();
  Avatar Boss() const;  // none before the last wave
  Avatar OwnerOf(const Ref<View::Common::QuestCharacterStatusUiView>& panel) const;
  Avatar EnemyAt(Vector2 screenPoint) const;
  static void SetTouchable(const Avatar& enemy, bool isTouchable);

  void CreateCharacter(const Member& member);
  Routine AddCharacterInit(Member member);  // out of a light
  void CreateEnemyCharacter(int wave);
  bool HaveAllArrived() const;
  void NormalEnemyAppear();
  void ClearEnemyObject();

  void SlidePartyIn(float seconds, float delay);
  void CharacterDashStart();
  void CharacterDashEnd();
  void PlayerWinningMotion();

 private:
  struct Enemy;

  void CreateEnemy(Ref<SceneObject> place, const Enemy& enemy);
  void AddEnemy(size_t index, const SceneObject& place, const Enemy& enemy,
                const Ref<View::Common::EnemySpineManager>& figure);

  WIRED(DataAsset::PositionArray, playerPositionMap);
  WIRED_LIST(DataAsset::PositionArray, enemyCharacterPositionMap, 3);  // by wave
  WIRED_TEMPLATE(View::Character::QuestCharacterActionView, playerSlot);
  WIRED_TEMPLATE(View::Character::QuestCharacterActionView, enemySlot);
  WIRED_TEMPLATE(View::Character::SpineAvatar, characterSpine);
  WIRED(SceneObject, playerSlotContainer);
  WIRED(SceneObject, enemySlotContainer);

  Ref<QuestTutorialController> controller;
  Ref<QuestBattleStatusPanels> statusUiRoot;
  int loadingMemberCount{};
};

}  // namespace Varek::Manager::QuestBattle
