#pragma once
#include "engine/figures/Figure.h"
#include "engine/motion/Particles.h"
#include "engine/stage/SpriteRenderer.h"
#include "game/net/gacha/GachaExecRes.h"
#include "game/view/common/stage/EffectControls.h"
#include "game/view/gacha/animation/GachaBookFlight.h"
#include "game/view/gacha/animation/GachaConversationView.h"

namespace Varek::View::Gacha {

// The presentation of a recycling: a machine that takes the player's weapon. He pulls its handle down and lets it go,
// once more if it misses, and it brings a row of books; 22 cards come in two rounds over the same eleven. Its clips
// play it and call the events below; the screen follows their states. There is a new one for each draw.
//
//   show->StartAnimation();                                // up to the handle, in "RecycleActionWait"
//   show->ToGachaAnimation(answer, container);             // then these, once the answer is there
//   show->SetRecycleAnimationType(answer.animationType);
//   show->LaunchTenRecycleGachaAnimation(answer, container);
//   show->SetCondition();
//   show->WaitForRelease();                                // the handle is down,
//   show->Launch();                                        // and was let go
class RecycleGachaAnimationController : public GachaBookRow {
 public:
  using Conversation = Ref<Gacha::RecycleGachaConversationView>;
  static constexpr int multiLoopMissMaxPossibleCount = 2;

  void SetRecycleGachaConversationView(const Conversation& value) { recycleGachaConversationView = value; }
  void SetRecycleAnimationType(int value) { recycleAnimationType = value; }
  void SetWeapon(const SpritePtr& kind);  // that the machine takes
  int GachaMstId() const { return gachaMstId; }
  bool MustGachaAnimationContinue() const { return mustGachaAnimationContinue; }  // a second round is to come
  bool InitComplete() const { return initComplete; }

  void ToGachaAnimation(const RecycleGachaExecRes& answer, const GachaMstContainer& gachaMstContainer);
  void LaunchTenRecycleGachaAnimation(const RecycleGachaExecRes& answer, const GachaMstContainer& gachaMstContainer);
  void SetCondition();
  void StartAnimation();
  void WaitForRelease();
  void Launch();
  void ResetForMultiLoop();  // it has missed, and waits for another pull
  void SetRecycle20Loop();   // the second round has begun

  void HideAllBooksView();
  void Reset20Gacha();
  void ResetOneBookResult();
  void ResetAnimator();

  static bool IsRecycleActionWaiting(const AnimatorStateInfo& state);
  static bool IsRecyclePullActionWaiting(const AnimatorStateInfo& state);  // the handle is down
  static bool IsRecycleGachaMultipleBooksResultWaiting(const AnimatorStateInfo& state);
  static bool IsEndState(const AnimatorStateInfo& state);
  static bool IsRecycleGachaTwentyBooksContinue(const AnimatorStateInfo& state);

  // --- Events of the clips

  void NextUpperConversation() { recycleGachaConversationView->Next(); }
  void NextBottomConversation() { recycleGachaConversationView->Next(); }
  void EndUpperConversation() { recycleGachaConversationView->End(); }
  void EndBottomConversation() { recycleGachaConversationView->End(); }
  void NextOneMoreTimeConversation() { recycleGachaConversationView->NextOneMoreTimeSerif(); }
  void PlayWaitingPullActionConversation() { recycleGachaConversationView->PlayWaitingPullActionSerif(); }
  void PlayRecycleGachaOpeningSe();
  void PlayRecycleGachaClickSe();
  void PlayRecycleGachaReleaseSe(int pattern);        // 1 to 6; from 4 on the music stops
  void PlayRecycleGachaResultAnimation(int pattern);  // 1 or 2, which brings the music back
  void PlayTenBooksFlySe();
  void PlayAllBooksFallSe();
  void PlayGachaBgmStart();
  void PlayRecycleGachaBgmStart();
  void PlayGachaBgmStop();
  void BeginShake() { cameraShakeEffect->Shake(); }
  void LetGuides(const std::string& motion);
  void ResetAllBooksRarity();  // the second round
  void ResetAllBooksTransform();

 protected:
  void OnCreate() override;

 private:
  // The room. On tall screens more of it is seen.
  class Room : public Component {
   public:
    void FitScreen();

   private:
    struct Tubes : Component {
      WIRED(SpriteRenderer, tubeLeftObject);
      WIRED(SpriteRenderer, tubeRightObject);
      WIRED(SpriteRenderer, tubeLeft02Object);
    };
    WIRED_LIST(SpriteRenderer, museumBgObjects, 1);
    WIRED(SpriteRenderer, blackTextureObject);
    WIRED(SpriteRenderer, ceilingObject);
    WIRED_LIST(SpriteRenderer, bookshelfObjects, 2);
    WIRED(Tubes, tubes);
    WIRED(Particles, dust);
  };
  struct Machine : Component {
    WIRED(SpriteRenderer, aura);
    WIRED(SpriteRenderer, weapon);  // falls into the funnel
    WIRED(SpriteRenderer, gear);
    WIRED(SpriteRenderer, smallGear);
    WIRED(SpriteRenderer, body);
    WIRED(SpriteRenderer, fire);   // behind its window,
    WIRED(SpriteRenderer, mouth);  // and where the books come out
    WIRED(SpriteRenderer, needle);
    WIRED(SpriteRenderer, handle);
    WIRED(Particles, steam);
  };

  static bool TossCoin();

  WIRED_SELF(Animator, animator);
  WIRED_SELF(GachaBookFlight, flight);
  WIRED_SELF(Common::CameraShakeEffect, cameraShakeEffect);
  WIRED(Room, room);
  WIRED(Machine, machine);
  WIRED(Figure, snuff);  // the guides
  WIRED(Figure, wick);
  WIRED(SpriteRenderer, shade);
  WIRED(SpriteRenderer, finger);  // points at the handle
  WIRED(SpriteRenderer, flash);

  Conversation recycleGachaConversationView;
  std::vector<bool> rareResults;  // of all rounds
  int gachaMstId = 0, recycleAnimationType = 0, multiLoopMissCount = 0;
  bool mustGachaAnimationContinue = false, initComplete = false;
};

}  // namespace Varek::View::Gacha

namespace Varek {
using View::Gacha::RecycleGachaAnimationController;
}  // namespace Varek
