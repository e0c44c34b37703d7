/*
 * Runs what the player shoots at: the starwisps of the formation and the bonus that crosses above.
 * Both take their colour from a level and share one death, in which DieEnemy reports the points,
 * starts a burst and leaves EndDeath to remove the object. A starwisp gets its values from Init
 * and counts down to its shots in OnUpdate; the bonus moves in steps until it is hit or has gone
 * too far.
 */
#include "game/view/space_starwisps/StarwispTarget.h"

#include "engine/core/Random.h"
#include "engine/ui/looks/SpriteSource.h"
#include "game/event_handler/common/CurrentScreen.h"
#include "game/event_handler/space_starwisps/SpaceStarwispsEvents.h"
#include "game/view/space_starwisps/StarwispsField.h"

namespace Varek::View::SpaceStarwisps {

// --- All of them

Color StarwispTarget::ColorOfLevel(int level) {
  constexpr Color colors[] = {{0, 0, 1}, {0, 1, 0}, {1, 0.922f, 0.016f}, {1, 0, 1}, {1, 0, 0}};
  // Levels outside 1 to 5 take the nearest colour: 0 gives the first, 9 the last.
  return colors[std::clamp(level, 1, 5) - 1];
}

StarwispsField& StarwispTarget::Field() const { return *GetComponentInParent<StarwispsField>(); }

void StarwispTarget::OnCreate() { enemyDieSprite->GetObject().SetActive(false); }

void StarwispTarget::Tint(const Color& color) {
  // The death sprite is tinted while still hidden, so that DieEnemy finds the last colour on it
  // for the burst.
  for (auto* sprite : {enemySpriteGroup->enemySprite1.Get(), enemySpriteGroup->enemySprite2.Get(),
                       static_cast<SpriteRenderer*>(enemyDieSprite.Get())})
    sprite->SetColor(color);
}

void StarwispTarget::DieEnemy() {
  // Comes first, because the object stays for another 0.2 seconds and a second shot would score
  // again.
  contact->SetEnabled(false);
  const Vector3 place = GetObject().GetTransform().StagePosition();
  CurrentScreen::Send<ISpaceStarwispsEventHandler>([&](auto& screen) { screen.GetPoint(havePoint, place); });
  Field().Burst(place, enemyDieSprite->Color());
  enemySpriteGroup->GetObject().SetActive(false);
  enemyDieSprite->GetObject().SetActive(true);
  StartTask(EndDeath());
}

Routine StarwispTarget::EndDeath() {
  co_await Seconds(0.2);
  enemyDieSprite->GetObject().SetActive(false);
  GetObject().Destroy();
}

// --- Those of the formation

void SpaceStarwispEnemyController::OnCreate() {
  StarwispTarget::OnCreate();
  enemySpriteGroup->GetObject().SetActive(false);
  // One picture on and one off is what EnemyLive relies on: it flips both, so they take turns.
  enemySpriteGroup->enemySprite1->GetObject().SetActive(true);
  enemySpriteGroup->enemySprite2->GetObject().SetActive(false);
}

void SpaceStarwispEnemyController::Init(const Model::SpaceStarwisps::Starwisp& cell) {
  havePoint = cell.Point();
  shotRate = cell.ShotRate();
  rareShotRate = cell.RareShotRate();
  attackTimeMin = cell.MinShotInterval();
  attackTimeMax = cell.MaxShotInterval();
  // Needs the two limits set just above.
  attackCheckTime = DrawAttackTime();

  // Types count from 1 and pictures from 0, so type 1 takes picture 0. Letters follow the normal
  // ones: the letter equal to lowerAAsciiByte takes picture normalStarwispsCount.
  const int look =
      cell.IsAlphabet() ? cell.Alphabet() - lowerAAsciiByte + normalStarwispsCount : static_cast<int>(cell.Type()) - 1;
  const auto pictureOf = [look](const std::vector<std::string>& names) {
    // A look past the end takes the last picture: 6 in a list of four gives index 3. An empty list
    // gives no picture.
    return names.empty() ? nullptr : SpriteSource::Find(names[std::clamp(look, 0, static_cast<int>(names.size()) - 1)]);
  };
  enemySpriteGroup->enemySprite1->SetSprite(pictureOf(enemy1Image));
  enemySpriteGroup->enemySprite2->SetSprite(pictureOf(enemy2Image));
}

float SpaceStarwispEnemyController::DrawAttackTime() const { return Random::Range(attackTimeMin, attackTimeMax); }

void SpaceStarwispEnemyController::EnemyLive() {
  for (auto* sprite : {enemySpriteGroup->enemySprite1.Get(), enemySpriteGroup->enemySprite2.Get()})
    sprite->GetObject().SetActive(!sprite->GetObject().IsActiveSelf());
}

void SpaceStarwispEnemyController::OnUpdate() {
  if (gameEndCheck || Time::Delta() == 0) return;
  const float height = GetObject().GetTransform().AnchoredPosition().y;
  // The lower it is, the higher the level: -2 lies below -1.5 but not below -2.5 and gives 3. A
  // height right on a limit keeps the lower level, so -1.5 gives 2.
  heightLevel = height < -3.5f ? 5 : height < -2.5f ? 4 : height < -1.5f ? 3 : height < -0.5f ? 2 : 1;
  Tint(ColorOfLevel(heightLevel));
  // Below lowestFiringHeight the countdown rests too.
  if (!isStartMove || height < lowestFiringHeight) return;
  if (attackCheckTime > 0) {
    attackCheckTime -= static_cast<float>(Time::Delta());
  } else {
    TryToFire();
  }
}

void SpaceStarwispEnemyController::TryToFire() {
  constexpr int mostShots = 3;
  // The last enemy is bound neither by isPossibleAttack nor by the limit of three shots in the
  // field.
  if (!isLastEnemy && !(isPossibleAttack && Field().CountBullet() < mostShots)) return;
  // A percentage: at a shotRate of 25, a draw of 40 holds fire. The countdown isn't renewed then,
  // so the draw is repeated in the next frame until a shot leaves.
  if (Random::Range(0.0f, 100.0f) > shotRate) return;
  const Vector3 place = GetObject().GetTransform().StagePosition() + Vector3(0, -0.2f);
  Field().CreateEnemyBullet(place, static_cast<float>(Random::Range(0, 100)) <= rareShotRate);
  attackCheckTime = DrawAttackTime();
}

void SpaceStarwispEnemyController::OnContact(SceneObject& other) {
  if (other.Tag() == "Wall") Field().Crumble(other);
}

// --- The bonus

void SpaceStarwispEnemyUFOController::OnUpdate() {
  if (isDead) return;
  // moveSpeed is the time between steps and must be above 0, or the loop would not end. A long
  // frame catches up: with 0.5 between steps and 0.25 left, a frame of 1 second goes to -0.75,
  // -0.25 and 0.25, which makes two steps.
  for (untilMove -= static_cast<float>(Time::Delta()); untilMove < 0; untilMove += moveSpeed) Move();
  if (GetObject().GetTransform().AnchoredPosition().x <= farthest) return;
  CurrentScreen::Send<ISpaceStarwispsEventHandler>([](auto& screen) { screen.SoundStopUFO(); });
  isDead = true;
  GetObject().Destroy();
}

void SpaceStarwispEnemyUFOController::Move() {
  Transform& transform = GetObject().GetTransform();
  transform.SetAnchoredPosition(transform.AnchoredPosition() + Vector2(moveDistance, 0));
  // Goes round from 1 to 5 and back to 1.
  colorChangeNum = colorChangeNum % 5 + 1;
  Tint(ColorOfLevel(colorChangeNum));
}

void SpaceStarwispEnemyUFOController::DieEnemy() {
  CurrentScreen::Send<ISpaceStarwispsEventHandler>([](auto& screen) { screen.SoundStopUFO(); });
  // Stops OnUpdate, which could otherwise move the bonus on, or remove it, while its death still
  // shows.
  isDead = true;
  StarwispTarget::DieEnemy();
}

}  // namespace Varek::View::SpaceStarwisps
