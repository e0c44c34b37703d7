#pragma once
#include "engine/stage/Contacts.h"
#include "engine/stage/SpriteRenderer.h"
#include "game/model/space_starwisps/StarwispsMappingModel.h"

namespace Varek::View::SpaceStarwisps {

class StarwispsField;

// What the player's shots bring down, for points.
class StarwispTarget : public Component {
 public:
  int havePoint{};

  // Shows how it bursts, and goes a moment later.
  virtual void DieEnemy();

  static Color ColorOfLevel(int level);  // 1 to 5

 protected:
  class Sprites : public Component {
   public:
    WIRED(SpriteRenderer, enemySprite1);
    WIRED(SpriteRenderer, enemySprite2);
    WIRED(SceneObject, enemyEyes);  // which keep their colour
  };

  void OnCreate() override;
  void Tint(const Color& color);
  StarwispsField& Field() const;

  WIRED(Sprites, enemySpriteGroup);  // all that shows of it while it lives
  WIRED(SpriteRenderer, enemyDieSprite);
  WIRED_SELF(ContactBox, contact);

 private:
  Routine EndDeath();
};

// An enemy of the formation, which moves it.
class SpaceStarwispEnemyController : public StarwispTarget, public IContact {
 public:
  static constexpr int lowerAAsciiByte = 97, normalStarwispsCount = 3;

  bool isStartMove{};       // the wave is in play
  bool isPossibleAttack{};  // nobody of its column stands below it
  bool isLastEnemy{};
  bool gameEndCheck{};  // the ship is gone, and it stands still

  void Init(const Model::SpaceStarwisps::Starwisp& cell);
  void ViewEnemy() { enemySpriteGroup->GetObject().SetActive(true); }
  void EnemyLive();  // shows its other picture
  int HeightLevel() const { return heightLevel; }

 private:
  static constexpr float lowestFiringHeight = -4;

  void OnCreate() override;
  void OnUpdate() override;
  void OnContact(SceneObject& other) override;
  void TryToFire();
  float DrawAttackTime() const;

  AUTHORED(std::vector<std::string>, enemy1Image);  // by look: three kinds, then those of the letters
  AUTHORED(std::vector<std::string>, enemy2Image);

  float shotRate{}, rareShotRate{}, attackTimeMin{}, attackTimeMax{}, attackCheckTime{};
  int heightLevel = 1;
};

// Crosses the sky above the formation.
class SpaceStarwispEnemyUFOController : public StarwispTarget {
 public:
  void DieEnemy() override;

 private:
  static constexpr float moveDistance = 0.1f, moveSpeed = 0.07f, farthest = 10;

  void OnUpdate() override;
  void Move();

  int colorChangeNum = 1;
  float untilMove{};
  bool isDead{};
};

}  // namespace Varek::View::SpaceStarwisps
