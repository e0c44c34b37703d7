/*
 * Decides what becomes of shots and the ship when they meet something. Shots start to fly in
 * OnCreate, and OnContact tells by tag or component what was hit: a shot then bursts, is
 * destroyed, or flies on. Walls crumble through the field, targets and the ship die by their own
 * methods, and the ship's death goes on to the current screen.
 */
#include "game/view/space_starwisps/StarwispShots.h"

#include "engine/ui/looks/SpriteSource.h"
#include "game/event_handler/common/CurrentScreen.h"
#include "game/event_handler/space_starwisps/SpaceStarwispsEvents.h"
#include "game/manager/se/SeManager.h"
#include "game/view/space_starwisps/StarwispsField.h"

namespace Varek::View::SpaceStarwisps {

void StarwispShot::BurstAway(const std::vector<Ref<SceneObject>>& looks, const std::vector<Ref<SceneObject>>& bursts) {
  // The shot stands still and touches nothing more while its burst shows; EndBurst removes it
  // after 0.1 seconds.
  Fly(0);
  contact->SetEnabled(false);
  for (const auto& look : looks) look->SetActive(false);
  for (const auto& burst : bursts) burst->SetActive(true);
  StartTask(EndBurst());
}

Routine StarwispShot::EndBurst() {
  co_await Seconds(0.1);
  GetObject().Destroy();
}

// --- The player's

void SpaceStarwispBullet::OnCreate() {
  bombSprite->SetActive(false);
  bombSprite_2->SetActive(false);
  Fly(speed);
}

void SpaceStarwispBullet::OnContact(SceneObject& other) {
  if (other.Tag() == "Finish") return BurstAway({bullet}, {bombSprite, bombSprite_2});
  if (other.Tag() == "Wall") {
    GetComponentInParent<StarwispsField>()->Crumble(other);
  } else if (const auto target = other.GetComponent<StarwispTarget>()) {
    SeManager::PlaySeBase(StarwispsField::soundSheet, other.Tag() == "Boss" ? "UFO_dead" : "wsp_hit");
    target->DieEnemy();
  } else {
    // Anything else is passed through. An enemy's shot ends up here too, since it is no target;
    // its own OnContact settles what happens to both.
    return;
  }
  GetObject().Destroy();
}

// --- The enemies'

void SpaceStarwispBulletEnemy::OnCreate() {
  bulletBomb->SetActive(false);
  Fly(-speed);
}

void SpaceStarwispBulletEnemy::Show(bool special) {
  isSpecial = special;
  normalBullet->SetActive(!special);
  specialBullet->SetActive(special);
}

// One of the two looks is already hidden, so hiding both saves asking which kind of shot this is.
void SpaceStarwispBulletEnemy::Explode() { BurstAway({normalBullet, specialBullet}, {bulletBomb}); }

void SpaceStarwispBulletEnemy::OnContact(SceneObject& other) {
  if (other.Tag() == "Finish") return Explode();
  if (other.Tag() == "Bullet") {
    // Both shots fly on: the player's is not destroyed and this one doesn't burst.
    if (isSpecial) return;
    other.Destroy();
    return Explode();
  }
  if (other.Tag() == "Wall") {
    GetComponentInParent<StarwispsField>()->Crumble(other);
  } else if (const auto player = other.GetComponent<SpaceStarwispPlayer>()) {
    player->DiePlayer();
  } else {
    return;
  }
  GetObject().Destroy();
}

// --- The ship

void SpaceStarwispPlayer::Show(const std::string& sprite) { playerSprite->SetSprite(SpriteSource::Find(sprite)); }

void SpaceStarwispPlayer::DiePlayer() {
  // A second hit before AlivePlayer changes nothing, so the screen hears of each death once.
  if (std::exchange(isDie, true)) return;
  playerSprite->GetObject().SetActive(false);
  dieEffect->SetActive(true);
  CurrentScreen::Send<ISpaceStarwispsEventHandler>([](auto& screen) { screen.DiePlayer(); });
}

void SpaceStarwispPlayer::AlivePlayer() {
  isDie = false;
  dieEffect->SetActive(false);
  playerSprite->GetObject().SetActive(true);
  // Undoes SetSafe as well, so the ship can be hit again from here on.
  contact->SetEnabled(true);
}

void SpaceStarwispPlayer::SetSafe() { contact->SetEnabled(false); }

}  // namespace Varek::View::SpaceStarwisps
