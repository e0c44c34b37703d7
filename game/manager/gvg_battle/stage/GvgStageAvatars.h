#pragma once
#include "engine/core/scene/Spares.h"
#include "game/data_asset/QuestBattleResources.h"
#include "game/model/gvg_battle/GvgBattleGuildMemberModel.h"
#include "game/view/character/battle/CharacterActionView.h"
#include "game/view/effect/EffectManager.h"

namespace Varek::Manager::GvgBattle {

// The members of both guilds on the stage of a guild battle, where each of them stands, and who is seen. It carries the
// whole front of the stage.
class GvgStageAvatars : public Component {
 public:
  using Avatar = Ref<View::Character::CharacterActionView>;
  using Avatars = View::Character::CharacterActionView::Views;
  using Member = Model::GvgBattle::GvgBattleGuildMemberModel;
  using Members = std::vector<Member>;
  using Test = std::function<bool(const View::Character::CharacterActionView&)>;
  static constexpr int frontRowSize = 5;
  static constexpr int LastSlot = 0;  // of a formation: that of a player in the back row

  struct Battle {
    Ref<EventHandler::GvgBattle::IGvgBattleStage> stage;
    Ref<DataAsset::GvgBattleResourceData> resources;
    int ownUserId{};
    bool isOwnFront{}, isSpectate{}, isVOZTournament{};
  };

  // Makes the stands of so many, without anybody on them, while the battle still waits for other things.
  void Prepare(const Members& own, const Members& enemies);
  // Nobody is seen before their scale is raised. The figures load one after another, those in front first.
  void Create(const Battle& battle, const Members& own, const Members& enemies);
  bool IsFinishAvatarInit() const { return isFinishAvatarInit; }

  // In the order in which they were made.
  const Avatars& All() const { return characterActionList; }
  Avatars All(const Test& fits) const;
  Avatar First(const Test& fits) const;
  Avatar ByUserId(int userId) const;
  Avatar MyCharacter() const;

  static bool IsInFrontRow(const View::Character::CharacterActionView& avatar) {
    return avatar.standPositionNumber <= frontRowSize;
  }
  static bool IsOurSide(const View::Character::CharacterActionView& avatar) { return avatar.isOwn; }
  static bool IsEnemySide(const View::Character::CharacterActionView& avatar) { return avatar.isEnemy; }
  static bool IsLhs(const View::Character::CharacterActionView& avatar) {
    return avatar.side == GvgBattleGuildSide::Lhs;
  }

  // Formations, whose places count from 1. What one lacks is its last place.
  Ref<SceneObject> SlotOf(CharacterPositionMap map, int rank) const;
  Vector3 PlaceOf(CharacterPositionMap map, int rank, bool isMirrored = false) const;

  void HideCharacter(Direction direction);
  void ShowOnly(const Test& isShown);
  // While the stage shows a ship, only these can be seen, whatever is asked for. None: everybody.
  Test staysAtShip;
  bool isArriving{};  // until everybody has stepped out of the ships: this shows and hides nobody

  WIRED(SceneObject, OwnSpineContainer);
  WIRED(SceneObject, EnemySpineContainer);
  WIRED_SELF(EffectManager, effectManager);

 private:
  void Add(const Battle& battle, const Member& member, bool isComrade);
  Routine InitAvatars(Avatars queue);

  WIRED_LIST(DataAsset::PositionMap, spineCharacterPositionMap, 3);
  WIRED_TEMPLATE(View::Character::CharacterActionView, characterPositionSlot);
  WIRED_TEMPLATE(View::Character::CharacterActionView, characterPositionSlotEnemy);
  WIRED_TEMPLATE(View::Character::SpineAvatar, characterSpine);
  Spares<View::Character::CharacterActionView> ownSlots, enemySlots;
  Avatars characterActionList;
  bool isFinishAvatarInit{};
};

}  // namespace Varek::Manager::GvgBattle
