#pragma once
#include "engine/motion/Particles.h"
#include "engine/stage/Camera.h"
#include "game/view/effect/ShakeWithValue.h"
#include "game/view/space_starwisps/StarwispShots.h"
#include "game/view/space_starwisps/StarwispsFormation.h"

namespace Varek::View::SpaceStarwisps {

// A group of walls, each of many pieces that break one by one.
class StarwispsWalls : public Component {
 private:
  void OnCreate() override;

  AUTHORED(std::vector<std::string>, drawing);  // of one wall, a letter a piece; a dot is a gap
  AUTHORED(std::vector<float>, places);         // where their middles are
  WIRED_TEMPLATE(SpriteRenderer, piece);
};

// The stage of the shooting game with everything that flies, marches and breaks there. It knows no rules: the screen
// says what comes and goes, and hears by ISpaceStarwispsEventHandler what was hit.
class StarwispsField : public Component {
 public:
  static constexpr const char* soundSheet = "se_starwisp";

  void Show(bool isShown) { GetObject().SetActive(isShown); }
  void FitTallScreen();

  void CreateBullet();  // from the ship
  void CreateEnemyBullet(const Vector3& place, bool isSpecial);
  int CountBullet() const { return static_cast<int>(bulletBase->Children().size()); }  // of the enemies
  void DestroyEnemyBullets();

  void CreateUFO(int point);
  bool HasUFO() const { return !ufoInitPos->Children().empty(); }
  void DestroyUFO();
  void CreateWall();
  void DestroyWall();

  void Burst(const Vector3& place, const Color& color);  // sparks in all directions
  void Crumble(SceneObject& wallPiece);
  void Shake();
  Vector2 ToScreen(const Vector3& place) const { return cameraGroup->frontCamera->WorldToScreen(place); }

  const Ref<SpaceStarwispPlayer>& Player() const { return playerBase->player; }
  const Ref<StarwispsFormation>& Formation() const { return enemyBasePos; }

  // Of the ship: from the middle to each side.
  static constexpr float playerRange = 2.8f;
  void KeepPlayerInside();

 private:
  class CameraGroup : public Component {
   public:
    WIRED(Camera, frontCamera);
    WIRED(Camera, backSpriteCamera);
    WIRED_AS(Effect::ShakeWithValue, shake, "frontCamera");
  };
  class PlayerBase : public Component {
   public:
    WIRED(SpaceStarwispPlayer, player);
  };

  WIRED(CameraGroup, cameraGroup);
  WIRED(SceneObject, backgroundSprite);
  WIRED(SceneObject, horizon);
  WIRED(SceneObject, frontSpriteRoot);  // of the player's shots and the walls
  WIRED(SceneObject, bulletBase);       // of the enemies' shots
  WIRED(SceneObject, ufoInitPos);
  WIRED(StarwispsFormation, enemyBasePos);
  WIRED(PlayerBase, playerBase);
  WIRED(SceneObject, topLine);
  WIRED(SceneObject, bottomLine);
  WIRED_TEMPLATE(SpaceStarwispBullet, playerBullet);
  WIRED_TEMPLATE(SpaceStarwispBulletEnemy, bulletPrefab);
  WIRED_TEMPLATE(SpaceStarwispEnemyUFOController, ufoPrefab);
  WIRED_TEMPLATE(StarwispsWalls, wallPrefab);
  WIRED_TEMPLATE(Particles, sparks);
  Ref<StarwispsWalls> createdWallGroup;
};

}  // namespace Varek::View::SpaceStarwisps
