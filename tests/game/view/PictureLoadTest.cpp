#include <gtest/gtest.h>

#include "engine/ui/Image.h"
#include "framework/common/KorvoCoroutine.h"
#include "game/view/common/PictureLoad.h"
#include "tests/support/Frames.h"

namespace Varek::View::Common {
namespace {

class Tile : public Component {
 public:
  void Show(RoutineOf<SpritePtr> load) {
    picture.Start(this, std::move(load), [this](const SpritePtr& sprite) { image->SetSprite(sprite); });
  }
  SpritePtr Shown() const { return image->Sprite(); }

 private:
  WIRED(Image, image);
  PictureLoad picture;
};

// The picture comes in the frame in which a list drops one of its tiles.
RoutineOf<SpritePtr> ComesAsAListDrops(Ref<Tile> dropped) {
  co_await NextFrame();
  if (dropped) dropped->GetObject().DestroyNow();
  co_return Sprite::RoundedPanel();
}

}  // namespace

TEST(PictureLoad, ATileThatIsDroppedAsItsPictureComesIsLeftAlone) {
  KorvoCoroutine::Initialize();
  const auto kept = SceneObject::Create("kept")->AddComponent<Tile>();
  const auto dropped = SceneObject::Create("dropped")->AddComponent<Tile>();
  kept->Show(ComesAsAListDrops({}));
  dropped->Show(ComesAsAListDrops(dropped));
  StepFor(0.3);  // showing a picture on what is gone would throw
  EXPECT_FALSE(dropped);
  EXPECT_EQ(kept->Shown(), Sprite::RoundedPanel());
}

}  // namespace Varek::View::Common
