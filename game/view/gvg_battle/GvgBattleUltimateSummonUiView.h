#pragma once
#include "engine/motion/Animator.h"
#include "engine/render/Sprite.h"
#include "game/data/gvg_battle/GvgBattleTypes.h"

namespace Varek::Data::GvgBattle {
struct GvgBattleUltimateArtInfo;
}
namespace Varek::Manager::GvgBattle {
class GvgBattleUiManager;
}

namespace Varek::View::GvgBattle {

class GvgBattleUltimateBuffButtonView;

// The window of a god that both guilds try to call: what it takes, how far they are, and its coming. Its animator has a
// look for each GvgBattleUltimateArtStatusType.
class GvgBattleUltimateSummonUiView : public Component {
 public:
  void Init(Ref<Manager::GvgBattle::GvgBattleUiManager> uiManager,
            const std::vector<Data::GvgBattle::GvgBattleUltimateArtInfo>& gvgBattleUltimateArtInfoList);

  void InitCondition(int artMstId, int ultimateArtMethodMstId);
  void UpdateCount(int ownCount, int enemyCount);
  void SetHeartBeatEffectObject(bool isSet);
  void SetArrowVectorEffect(bool isSet);
  void UltimateSummonChangeFace(SpritePtr face, SpritePtr circle,
                                Ref<GvgBattleUltimateBuffButtonView> ultimateArtBuffIconOwnButton,
                                Ref<GvgBattleUltimateBuffButtonView> ultimateArtBuffIconEnemyButton);

  void PrepareUltimateArtMovie(int artMstId, bool isOwn);
  void PlayUltimateArtMovie();  // called by the animation of the success
  void UltimateArtMoviePlay(int godType, bool isOwn);
  Routine UltimateAttackEffect(float delay, int artMstId, bool isOwn);
  Routine StartAffect();

  void AnimatorSetStatus(int status);
  int AnimatorGetStatus() const;
  void AnimatorReset();
  bool CheckAnimatorStatus(const std::string& statusName) const;
  void CheckSiegeModeRes(bool isField, int stateNum);

  // Both are off while the player hunts for SP.
  void UltimateSuccessEffectView(bool enable);
  void ParticleViewSet(bool set);
};

}  // namespace Varek::View::GvgBattle
