#pragma once
#include "engine/figures/Figure.h"
#include "engine/motion/Particles.h"
#include "engine/stage/Camera.h"
#include "engine/stage/SpriteRenderer.h"
#include "game/net/gacha/GachaExecRes.h"
#include "game/view/common/stage/EffectControls.h"
#include "game/view/gacha/animation/GachaBookFlight.h"
#include "game/view/gacha/animation/GachaConversationView.h"
#include "game/view/skeleton/SkeletonStateController.h"

namespace Varek::View::Gacha {

// The presentation of a draw: the rope that the player pulls, the guides behind the curtain, and the books. Its clips
// play it and call the events below; the screen follows their states.
//
//   const auto show = GachaAnimationPrefabFactory::CreateAnimationRootPrefab(11, *gachaModel);
//   show->StartAnimation();                       // up to the rope, in "GachaAnimationWaiting"
//   show->ToGachaAnimation(answer, container);    // then one of the two that prepare books, and SetCondition
//   show->Launch();                               // the rope was pulled
//   …
//   show->ResetOneBookResult();                   // the last result has been seen
class GachaAnimationBeforeResultController : public GachaBookRow {
 public:
  using Conversation = Ref<Gacha::GachaConversationView>;

  void InitGachaCharacterSpine();
  void SetGachaConversationView(const Conversation& value) { gachaConversationView = value; }
  void SetGachaOneBookResultView(const Ref<GachaBookResultView>& value) { gachaOneBookResultView = value; }
  // What the guides wear in this draw. Without a picture they keep their own.
  void SetDuzaviSpineTexture(const TexturePtr& texture) { SetCostume(obs1SkeletonAnimation, texture); }
  void SetRezeSpineTexture(const TexturePtr& texture) { SetCostume(obs2SkeletonAnimation, texture); }
  void SetRezeHeadSpineTexture(const TexturePtr& texture) { SetCostume(obs2HeadSkeletonAnimation, texture); }

  void StartAnimation();
  void Launch();
  void ToGachaAnimation(const GachaExecRes& gachaExecRes, const GachaMstContainer& gachaMstContainer);
  void SetIsHeadFall(bool value) { isHeadFall = value; }
  void SetOneBookRarity(bool isRare);
  void LaunchTenGachaAnimation(bool isMultiGachaHeadFallAnimation, bool isMultiGachaNoAnimation,
                               const GachaExecRes& gachaExecRes, const GachaMstContainer& gachaMstContainer);
  void SetCondition();
  void SkipConversation();
  void ResetOneBookResult();
  void ResetAnimator();

  int GachaMstId() const { return gachaMstId; }
  // Of a draw of one card; otherwise none.
  Ref<GachaBookResultView> GetOneGachaBook() const { return gachaOneBookResultView; }
  void SetOneBookResultDetailButton(bool enable);
  void SetOneBookResult(const Pictures& cardResultImageDictionnary, const CardMstModel& card);
  // One rare result of several may look common at first: its book changes places with the one that the clips let turn
  // rare. With reset it goes back for good.
  void SwapForChanceUp(bool reset);
  Ref<GachaBookResultView> ChanceUpBook() const;  // or none

  static bool IsAnimationWaitingState(const AnimatorStateInfo& state);
  static bool IsOneBookResultWaiting(const AnimatorStateInfo& state);
  static bool IsMultipleBookResultWaiting(const AnimatorStateInfo& state);
  static bool IsEndState(const AnimatorStateInfo& state);
  static bool IsOpenedBookState(const AnimatorStateInfo& state);
  static bool IsWaitingState(const AnimatorStateInfo& state);  // the guides talk

  // --- Events of the clips

  void RopeSpineEvent(const std::string& name) { Play(ropeSkeletonAnimation, name, false); }
  void RopeSpineLoopEvent(const std::string& name) { Play(ropeSkeletonAnimation, name, true); }
  void Obs1SpineEvent(const std::string& name) { Play(obs1SkeletonAnimation, name, false); }
  void Obs1SpineLoopEvent(const std::string& name) { Play(obs1SkeletonAnimation, name, true); }
  void Obs2SpineEvent(const std::string& name) { Play(obs2SkeletonAnimation, name, false); }
  void Obs2SpineLoopEvent(const std::string& name) { Play(obs2SkeletonAnimation, name, true); }
  void Obs2HeadSpineEvent(const std::string& name) { Play(obs2HeadSkeletonAnimation, name, false); }
  void Obs2HeadSpineLoopEvent(const std::string& name) { Play(obs2HeadSkeletonAnimation, name, true); }
  void CurtainSpineEvent(const std::string& name) { Play(curtainSkeletonAnimation, name, false); }
  void CurtainSpineLoopEvent(const std::string& name) { Play(curtainSkeletonAnimation, name, true); }
  void PlayOpenBookSe();
  void PlayOneBookFallSe();
  void PlayAllBooksFallSe();
  void PlayNormalCharactersFallSe();
  void PlayTenBooksFlySe();
  void PlayBookSwapSe();
  void PlayGachaSceneSe(int pattern);  // 1 to 4
  void ChangeLastBookToRare();
  void SetTimeScale(float timeScale);
  void BeginShake();
  void StopShake();
  void NextConversation();
  void EndConversation();
  void OpenOneBook();

 protected:
  void OnCreate() override;
  void OnDisable() override;

 private:
  // What the clips open, light and darken.
  class Hall : public Component {
    WIRED(SpriteRenderer, wall);
    WIRED(SpriteRenderer, doorway);
    WIRED(SpriteRenderer, leftDoor);
    WIRED(SpriteRenderer, rightDoor);
    WIRED(SpriteRenderer, star);
    WIRED(SpriteRenderer, light);
    WIRED(Particles, dust);
    WIRED(SpriteRenderer, shade);
  };
  static void SetCostume(const Ref<Figure>& figure, const TexturePtr& texture);
  static void Play(const Ref<Figure>& figure, const std::string& motion, bool loops);
  int ChanceUpPlace() const;
  void SetAllBooksRarity(const GachaExecRes& gachaExecRes, const GachaMstContainer& gachaMstContainer);

  WIRED_SELF(Animator, animator);
  WIRED_SELF(Skeleton::SkeletonStateController, skeletonStateController);
  WIRED_SELF(GachaBookFlight, flight);
  WIRED(Camera, camera);
  WIRED(Common::CameraShakeEffect, cameraShakeEffect);
  WIRED(Hall, hall);
  WIRED(SceneObject, gchBgFloorUnder);  // more of the hall, for tall screens
  WIRED(SceneObject, duzaviParentTransform);
  WIRED(SceneObject, rezeParentTransform);
  WIRED(SceneObject, rezeHeadParentTransform);
  WIRED(Figure, curtainSkeletonAnimation);
  WIRED(Figure, ropeSkeletonAnimation);
  WIRED(SpriteRenderer, finger);  // points at the rope
  WIRED(SpriteRenderer, flash);

  Conversation gachaConversationView;
  Ref<Figure> obs1SkeletonAnimation, obs2SkeletonAnimation, obs2HeadSkeletonAnimation;  // Wick, Snuff, and his cap
  Ref<GachaBookResultView> gachaOneBookResultView;
  bool isHeadFall = false, talks = false;
  int chanceUpValue = 0, gachaMstId = 0, currentChanceUpIndex = -1;
};

}  // namespace Varek::View::Gacha

namespace Varek {
using View::Gacha::GachaAnimationBeforeResultController;
}  // namespace Varek
