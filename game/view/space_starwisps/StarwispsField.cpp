/*
 * Builds and removes what comes and goes on the shooting stage, by copying templates. A copy made
 * by Put is named and hung under a parent, then placed where it needs that, and only then switched
 * on. Enemy shots and the UFO have parents of their own, whose children are counted and cleared,
 * while the walls are kept by a Ref. The walls lay out their pieces from a drawing as soon as they
 * are created.
 */
#include "game/view/space_starwisps/StarwispsField.h"

#include "game/util/ViewUtil.h"

namespace Varek::View::SpaceStarwisps {

namespace {

template <class T>
Ref<T> Put(const Ref<T>& original, SceneObject& parent, const char* name) {
  const auto copy = Instantiate(original, &parent);
  copy->GetObject().SetName(name);
  return copy;
}

void DestroyChildren(const SceneObject& parent) {
  for (auto* child : parent.Children()) child->Destroy();
}

}  // namespace

// --- The walls

void StarwispsWalls::OnCreate() {
  const Vector2 size = piece->Size();
  for (const float middle : places.Get())
    for (size_t row = 0; row < drawing->size(); row++) {
      const std::string& line = drawing->at(row);
      // Each line is centred by its own length: with five letters the first piece stands two
      // widths left of the middle and the last two widths right.
      const float left = middle - size.x * static_cast<float>(line.size() - 1) / 2;
      for (size_t column = 0; column < line.size(); column++) {
        if (line[column] == '.') continue;
        const auto copy = Instantiate(piece, &GetObject());
        copy->GetObject().GetTransform().SetAnchoredPosition(
            {left + static_cast<float>(column) * size.x, -static_cast<float>(row) * size.y});
        copy->GetObject().SetActive(true);
      }
    }
}

void StarwispsField::CreateWall() {
  createdWallGroup = Put(wallPrefab, *frontSpriteRoot, "WallsGroup");
  createdWallGroup->GetObject().SetActive(true);
}

// Does nothing where no wall has been made yet.
void StarwispsField::DestroyWall() {
  if (createdWallGroup) createdWallGroup->GetObject().Destroy();
}

// Place and colour are read from the piece, so the burst has to come before Destroy.
void StarwispsField::Crumble(SceneObject& wallPiece) {
  Burst(wallPiece.GetTransform().StagePosition(), wallPiece.GetComponent<SpriteRenderer>()->Color());
  wallPiece.Destroy();
}

// --- The cameras

void StarwispsField::FitTallScreen() {
  constexpr float IphoneXCameraFieldOfView = 69;
  if (!Util::ViewUtil::IsIphoneX()) return;
  cameraGroup->frontCamera->SetFieldOfView(IphoneXCameraFieldOfView);
  cameraGroup->backSpriteCamera->SetFieldOfView(IphoneXCameraFieldOfView);
}

void StarwispsField::Shake() {
  cameraGroup->shake->shakeAmount = 0.12f;
  cameraGroup->shake->shakeTime = 0.8f;
}

void StarwispsField::Burst(const Vector3& place, const Color& color) {
  const auto burst = Put(sparks, *frontSpriteRoot, "Sparks");
  burst->GetObject().GetTransform().SetStagePosition(place);
  burst->SetColor(color);
  burst->GetObject().SetActive(true);
  // The sparks may be gone before the second is over, so the handler keeps a Ref and tests it.
  burst->Invoke("End", 1, [object = Ref(&burst->GetObject())] {
    if (object) object->Destroy();
  });
}

// --- The ship

void StarwispsField::KeepPlayerInside() {
  Transform& transform = Player()->GetObject().GetTransform();
  const Vector2 place = transform.AnchoredPosition();
  // At 3.1 the ship is put back to 2.8; its height stays.
  transform.SetAnchoredPosition({std::clamp(place.x, -playerRange, playerRange), place.y});
}

void StarwispsField::CreateBullet() {
  const auto bullet = Put(playerBullet, *frontSpriteRoot, "Bullet");
  // The shot hangs under another parent than the ship, so the place is handed over in stage
  // coordinates.
  bullet->GetObject().GetTransform().SetStagePosition(Player()->GetObject().GetTransform().StagePosition());
  bullet->GetObject().SetActive(true);
}

// --- The enemies

void StarwispsField::CreateEnemyBullet(const Vector3& place, bool isSpecial) {
  const auto bullet = Put(bulletPrefab, *bulletBase, "BulletEnemy");
  bullet->GetObject().GetTransform().SetStagePosition(place);
  bullet->GetObject().SetActive(true);
  bullet->Show(isSpecial);
}
void StarwispsField::DestroyEnemyBullets() { DestroyChildren(*bulletBase); }

void StarwispsField::CreateUFO(int point) {
  const auto ufo = Put(ufoPrefab, *ufoInitPos, "UFO");
  // Set before the copy is switched on, so that it has its points from the start.
  ufo->havePoint = point;
  ufo->GetObject().GetTransform().SetAnchoredPosition({});
  ufo->GetObject().SetActive(true);
}
void StarwispsField::DestroyUFO() { DestroyChildren(*ufoInitPos); }

}  // namespace Varek::View::SpaceStarwisps
