#pragma once
#include "engine/figures/Figure.h"
#include "engine/motion/Animator.h"
#include "engine/stage/Camera.h"
#include "engine/stage/SpriteRenderer.h"
#include "engine/ui/Text.h"
#include "engine/ui/control/Button.h"
#include "game/view/gvg_battle/ultimate/UltimateArtMovies.h"

namespace Varek::View::GvgBattle {

// The film of a god who has been called. It stands on the stage, covers the screen, plays once and removes itself.
//
//   const auto film = GvgBattleUltimateArtMoviePartsView::Create();
//   co_await film->StartTask(film->InitUltimateArtMovie(godType));
//   film->PlayUltimateArtMovie(isOwn, artMstId, godType);
class GvgBattleUltimateArtMoviePartsView : public Component {
 public:
  static Ref<GvgBattleUltimateArtMoviePartsView> Create();

  // Ends when all its pictures and effects have come, or can't be had. It is hidden until it plays.
  Routine InitUltimateArtMovie(int godType);
  void PlayUltimateArtMovie(bool isOwn, int artId, int godType);
  void End(int artId, bool isOwn);  // the god strikes with this art; 0: with none, as the film was broken off

 private:
  // The enemy's comes from the other side.
  class Scenery : public Component {
   public:
    WIRED(SpriteRenderer, backgroundObject);
    WIRED(SceneObject, effectRoot);
    WIRED(Figure, skeletonAnimation);
  };
  class Film : public Component {
   public:
    WIRED_SELF(Animator, animator);
    WIRED(Camera, cameraObject);
    WIRED(Scenery, scenery);
    WIRED(Text, artNameText);
    WIRED(Button, cover);  // no finger reaches what the film hides
  };

  WIRED(Film, film);
  AUTHORED(float, timerForDel, 10);

  Routine EffectObjectLoad(int godType, std::vector<EffectObject> effectObjects, Ref<SceneObject> parent);
  Routine SelfDestroy(float delay, int artId, bool isOwn);
};

}  // namespace Varek::View::GvgBattle
