/*
 * Loads the pictures of the layers around the stamps and puts them up. Background, frame and
 * scenario parts share LoadMaterial and ShowPlainly, and a layer keeps its present look if no
 * sprite arrives. Background and frame also guard against an older load that ends after a newer
 * request.
 */
#include "game/view/photo_editor/PhotoLayers.h"

#include "engine/ui/layout/PlainColumn.h"
#include "game/asset_bundle/photo_editor/PhotoStampAssetLoader.h"
#include "game/model/photo_editor/PhotoEditorDefineClass.h"

namespace Varek::View::PhotoEditor {

using Define = PhotoEditorDefineClass;

namespace {

RoutineOf<SpritePtr> LoadMaterial(const std::string& resourceName) {
  return PhotoStampAssetLoader::LoadStampIconSprite(Define::materialAssetbundleName, resourceName);
}

void ShowPlainly(Image& image, const SpritePtr& sprite) {
  image.SetSprite(sprite);
  image.SetEnabled(true);
  image.SetKind(Image::Kind::Simple);
  image.SetKeepsAspect(true);
}

}  // namespace

Routine PhotoEventBackgroundView::SetupBackground(int id) {
  wantedId = id;
  const auto sprite = co_await LoadMaterial(Define::KindOf(Define::EditType::Background).pictures[id]);
  // If 3 is asked for while 2 still loads, wantedId is 3 when the sprite of 2 arrives, and that
  // sprite is dropped.
  if (sprite && id == wantedId) Show(sprite, id);
}

// Each picture has two ids: the even one shows it large.
void PhotoEventBackgroundView::Show(const SpritePtr& sprite, int id) {
  const bool isBig = id % 2 == 0;
  ShowPlainly(*bgImage, sprite);
  auto& object = bgImage->GetObject();
  object.SetActive(true);
  object.GetTransform().SetSize(isBig ? bigSize : normalSize);
  object.GetTransform().SetLocalPosition({0, isBig ? 30 : 165.7f});
}

void PhotoEventFrameView::SetFrameImage(const std::string& resourceName, int id, bool isFrame) {
  // Comes before the check of the id, or a picture still loading could fill a layer that was just
  // emptied.
  load.Stop();
  if (id == 1) {
    image->SetSprite(nullptr);
    image->SetEnabled(isFrame);  // without a picture the window is open
    return;
  }
  load.Start(this, LoadMaterial(resourceName), [this](const SpritePtr& sprite) {
    if (sprite) ShowPlainly(*image, sprite);
  });
}

Routine PhotoEventScenarioPartsView::SetupScenarioImageParts(std::string resourceName) {
  const auto sprite = co_await LoadMaterial(resourceName);
  if (!sprite) co_return;
  ShowPlainly(*image, sprite);
  // ShowPlainly doesn't touch the size, so the part takes that of its sprite.
  image->GetObject().GetTransform().SetSize(sprite->Size());
}

void PhotoWindow::OnCreate() {
  mask->SetShowsGraphic(false);
  PlainColumn::Dissolve(*stampRootTransform);  // the player places the stamps
}

}  // namespace Varek::View::PhotoEditor
