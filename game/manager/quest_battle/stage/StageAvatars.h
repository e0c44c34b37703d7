#pragma once
#include "game/manager/quest_battle/stage/StageScenery.h"
#include "game/view/character/battle/QuestCharacterActionView.h"
#include "game/view/effect/EffectManager.h"

namespace Varek::Manager::QuestBattle {

// Who stands on a quest's stage, and where. It makes the avatars, finds them and takes them away; what they do is
// their own affair.
class StageAvatars : public Component {
 public:
  using Avatar = Ref<View::Character::QuestCharacterActionView>;
  using Avatars = std::vector<Avatar>;
  using Member = Model::QuestBattle::QuestBattleMemberModel;
  using Rewards = std::vector<Data::QuestBattle::QuestBattleEnemyRewardRecord>;
  static constexpr float characterSpineSize = 0.65f;

  void Init(Ref<StageScenery> scenery, QuestType questType, bool isTembrix);

  // In the order in which they came.
  Avatars All(const std::function<bool(const View::Character::QuestCharacterActionView&)>& fits) const;
  Avatar First(const std::function<bool(const View::Character::QuestCharacterActionView&)>& fits) const;
  Avatars OfSide(bool isOwn) const;
  Avatar ByUserId(int userId) const;
  Avatar MyCharacter() const;
  Ref<SceneObject> PartyPlace(int memberRank) const;
  void ShiftParty(float x);

  // The party stands when this ends; its figures then load one after the other.
  Routine LhsMemberInit();
  bool IsLastAvatarBegun() const { return isLastAvatarBegun; }
  bool IsFinishAvatarInit() const { return isFinishAvatarInit; }
  Routine ShowJoinRoomMember(int userId);
  Routine ShowRetreat(int userId);

  // Chooses the formation of the present wave. False when it has no enemies.
  bool CountEnemies();
  Routine RhsNormalEnemyInit(float startSize, std::vector<Member> enemies, Rewards rewards);
  void NormalEnemyAppear();
  void ClearEnemyObject();
  Routine WaitAndDestroyCharacterAsync(Avatar avatar, Callback<> callback);

  // The pieces of an avatar, which the stages of the tutorial and of guild battles put together as well.
  template <class View>
  static Ref<View> AddSlot(const Ref<View>& slot, SceneObject& container, const std::string& name,
                           const SceneObject& place) {
    const auto avatar = Instantiate(slot, &container);
    PutSlot(avatar->GetObject(), name, place);
    return avatar;
  }
  static void PutSlot(SceneObject& avatar, const std::string& name, const SceneObject& place);
  static Ref<View::Character::SpineAvatar> AddFigure(const Ref<View::Character::SpineAvatar>& original,
                                                     const View::Character::CharacterActionViewBase& avatar,
                                                     float size = characterSpineSize);
  static void PutEnemyFigure(View::Common::EnemySpineManager& figure, const Avatar& avatar, float size);

 private:
  Avatar InPlaceOf(const Member& member) const;
  void AddPartyMember(const Member& member);
  bool IsEmpty(const Avatar& avatar) const;
  void ShowUnlessEmpty(const Avatar& avatar);
  Routine InitAvatars(Avatars party);
  void ShowCloud(const Avatar& avatar);
  void Redress(const Avatar& avatar, const Member& member);
  Routine CreateEnemy(Member member, float startSize, Rewards rewards);
  void AddEnemy(const Member& member, const Ref<View::Common::EnemySpineManager>& figure, float startSize,
                const Rewards& rewards);

  WIRED_LIST(DataAsset::PositionMap, spineCharacterPositionMap, 1);
  WIRED_LIST(DataAsset::PositionArray, enemyCharacterPositionMap, 6);  // by the number of enemies
  WIRED_TEMPLATE(View::Character::QuestCharacterActionView, characterPositionSlot);
  WIRED_TEMPLATE(View::Character::QuestCharacterActionView, enemyPositionSlot);
  WIRED_TEMPLATE(View::Character::SpineAvatar, characterSpine);
  WIRED(SceneObject, ownSpineContainer);
  WIRED(SceneObject, enemySpineContainer);
  WIRED_SELF(GvgBattle::EffectManager, effectManager);

  Ref<StageScenery> scenery;
  QuestType questType{};
  bool isTembrix{}, isLastAvatarBegun{}, isFinishAvatarInit{};
  int enemyCount{};
  Avatars characterActionList;
};

}  // namespace Varek::Manager::QuestBattle
