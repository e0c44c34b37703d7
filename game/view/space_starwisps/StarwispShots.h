/*
 * Declares the shots of both sides and the player's ship. The two kinds of shot share their flight
 * and their burst through StarwispShot and differ in direction and in what they do on contact. The
 * ship moves sideways and goes from alive to dead and back through DiePlayer and AlivePlayer.
 */
#pragma once
#include "engine/stage/Contacts.h"
#include "engine/stage/SpriteRenderer.h"
#include "game/Varek.h"

namespace Varek::View::SpaceStarwisps {

// What flies straight on until it meets something.
class StarwispShot : public Component, public IContact {
 protected:
  // Positive is up, so the player's shots pass their speed and the enemies' pass it negated.
  void Fly(float upwards) { drift->SetVelocity({0, upwards}); }
  void BurstAway(const std::vector<Ref<SceneObject>>& looks, const std::vector<Ref<SceneObject>>& bursts);

 private:
  Routine EndBurst();

  WIRED_SELF(Drift, drift);
  WIRED_SELF(ContactBox, contact);
};

// The player's.
class SpaceStarwispBullet : public StarwispShot {
 private:
  void OnCreate() override;
  void OnContact(SceneObject& other) override;

  AUTHORED(float, speed, 0.2f);  // units a second
  WIRED(SceneObject, bullet);
  WIRED(SceneObject, bombSprite);
  WIRED(SceneObject, bombSprite_2);
};

class SpaceStarwispBulletEnemy : public StarwispShot {
 public:
  // To be called once the shot is made, since OnCreate hides the burst but doesn't choose between
  // the two looks.
  void Show(bool special);  // a special one flies through the player's

 private:
  void OnCreate() override;
  void OnContact(SceneObject& other) override;
  void Explode();

  AUTHORED(float, speed, 2.4f);
  WIRED(SceneObject, normalBullet);
  WIRED(SceneObject, specialBullet);
  WIRED(SceneObject, bulletBomb);
  bool isSpecial{};
};

// The ship.
class SpaceStarwispPlayer : public Component {
 public:
  void Show(const std::string& sprite);
  void DiePlayer();
  void AlivePlayer();
  bool IsDead() const { return isDie; }
  void SetVelocity(float x) { playerRig->SetVelocity({x, 0}); }
  void SetSafe();  // nothing can hit it until it lives anew

 private:
  void OnCreate() override { dieEffect->SetActive(false); }

  WIRED(SpriteRenderer, playerSprite);
  WIRED(SceneObject, dieEffect);
  WIRED_SELF(Drift, playerRig);
  WIRED_SELF(ContactBox, contact);
  // Set by DiePlayer and cleared by AlivePlayer; SetSafe leaves it alone.
  bool isDie{};
};

}  // namespace Varek::View::SpaceStarwisps
