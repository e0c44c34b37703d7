#pragma once
#include "engine/effects/Effect.h"
#include "engine/motion/Animator.h"
#include "game/data/gvg_battle/GvgBattleTypes.h"
#include "game/view/gvg_battle/GvgBattleParts.h"
#include "game/view/gvg_battle/ultimate/GvgBattleUltimateArtMoviePartsView.h"
#include "game/view/gvg_battle/ultimate/GvgBattleUltimateBuffButtonView.h"

namespace Varek::View::GvgBattle {

// The window of a god that both guilds try to call: what it takes, how far they are, and its coming. Its animator has a
// look for each GvgBattleUltimateArtStatusType, its number being the parameter "Status".
class GvgBattleUltimateSummonUiView : public Component {
 public:
  std::function<bool()> hidesFilm;  // while the player hunts for SP, and when the battle has ended

  void InitCondition(int artMstId, int ultimateArtMethodMstId);
  void UpdateCount(int ownCount, int enemyCount);
  void SetTimeLeft(float share) { godFace->countingTimeGauge->SetFillAmount(share); }
  void SetHeartBeatEffectObject(bool isSet);
  void SetArrowVectorEffect(bool isSet) { arrowVectorEffect->GetObject().SetActive(isSet); }
  void UltimateSummonChangeFace(const SpritePtr& face, const SpritePtr& circle);
  const Ref<GvgBattleUltimateBuffButtonView>& CircleFrontButton() const { return godFace->circleFrontButton; }

  void PrepareUltimateArtMovie(int artMstId, bool isOwn);
  void PlayUltimateArtMovie();  // called by the animation of the success
  void UltimateArtMoviePlay(int godType, bool isOwn);
  Routine UltimateAttackEffect(float delay, int artMstId, bool isOwn);
  Routine StartAffect();

  void AnimatorSetStatus(int status) { ultimateAnimator->SetInteger("Status", status); }
  int AnimatorGetStatus() const { return ultimateAnimator->GetInteger("Status"); }
  void AnimatorReset() { ultimateAnimator->SetTrigger("Reset"); }
  bool CheckAnimatorStatus(const std::string& statusName) const;
  void CheckSiegeModeRes(bool isField, int stateNum);

  // Both are off while the player hunts for SP.
  void UltimateSuccessEffectView(bool enable) { ultimateSuccessEffect->GetObject().SetActive(enable); }
  void ParticleViewSet(bool set) { particleEffect->GetObject().SetActive(set); }

 private:
  // Where the guilds stand: the needle leans to the one that is ahead.
  class Contest : public Component {
   public:
    WIRED(Image, gaugeArrow);
    WIRED(Text, ownCountText);
    WIRED(Text, enemyCountText);
    WIRED(Text, conditionText);
    WIRED(SceneObject, weaponIconsRoot);
  };
  // The same at length, when a god stirs.
  class Omen : public Component {
   public:
    WIRED(Text, artNameText);
    WIRED(Text, prepareConditionText);
    WIRED(SceneObject, conditionViewsRoot);
  };

  // The god, with what is left of the time.
  class Face : public Component {
   public:
    WIRED(Image, countingTimeGauge);
    WIRED(GvgBattleUltimateBuffButtonView, circleFrontButton);
    WIRED(Image, summonFace);
  };

  WIRED(Image, particleEffect);
  WIRED(Image, ultimateSuccessEffect);
  WIRED(Image, heartBeatEffect);
  WIRED(Contest, contest);
  WIRED(Image, arrowVectorEffect);
  WIRED(Face, godFace);
  WIRED(Omen, omen);
  WIRED(Text, successText);
  WIRED_TEMPLATE(GvgBattleConditionView, conditionViewPrefab);
  WIRED_TEMPLATE(Image, weaponIconPrefab);
  AUTHORED(std::vector<std::string>, conditionIconList);  // by kind of weapon
  WIRED_SELF(Animator, ultimateAnimator);

  std::vector<Ref<GvgBattleConditionView>> conditionViewsList;
  std::vector<Ref<Image>> weaponIconsList;
  int needCount{}, ownCount{}, enemyCount{};
  float heartBeatDuartion = 5;
  TaskHandle heartBeat;
  Ref<GvgBattleUltimateArtMoviePartsView> film;
  int artMstId{};
  bool isOwn{};

  void OnCreate() override;
  void OnDestroy() override;
  void ShowCounts();
  Routine PlayHeartBeat();
  Routine PlayFilm(int godType, int artId, bool isOwnGods);
};

}  // namespace Varek::View::GvgBattle
