// No player reaches this: see "unseen" in ARCHITECTURE.md.
#include "common/core/ObjectExtension.h"
#include "engine/assets/AssetBundle.h"
#include "engine/core/Log.h"
#include "engine/net/WebRequest.h"
#include "engine/ui/Image.h"
#include "engine/ui/control/Button.h"
#include "game/config/EnvironmentDefine.h"
#include "game/controller/common/BaseController.h"

namespace Varek::Controller::Item {

// For developers, by ./run --scene TestAsset: fetches one bundle past all loaders, and shows what letting go of it does
// to its picture.
class TestAssetController : public BaseController {
 public:
  // Looks in the cache under address and version first and downloads only when nothing is there.
  // What was downloaded is stored only if it opens as a bundle, so a broken answer isn't kept. The
  // bundle stays in a field because the buttons' handlers and OnDestroy let go of it.
  Routine AssetStart() {
    const std::string url = Config::EnvironmentDefine::GetAssetBundleServerUrl() + "Android/tips1", version = "1";
    bundle = AssetBundleCache::Load(url, version);
    if (!bundle) {
      const WebRequest download({.url = url});
      co_await download;
      bundle = Engine::AssetBundle::Open(download.Body(), url);
      if (bundle) AssetBundleCache::Store(url, version, download.Body());
    }
    const TexturePtr texture = bundle ? bundle->LoadTexture("Tips008") : nullptr;
    // DestroyImage may have removed the image during the download, hence the check. Without a
    // texture the image stays as it was.
    if (texture && testImage) testImage->SetSprite(Sprite::Of(texture));
  }

  void DestroyImage() {
    if (testImage) testImage->GetObject().Destroy();
  }

  void UnloadAssetTrue() {
    // Lets go of the bundle and empties the image as well; OnDestroy does only the former.
    bundle = {};
    if (testImage) testImage->SetSprite({});
  }

  void UnloadAssetFalse() {
    // The buttons call into this controller, so they go before it does. The image is left
    // standing, and the controller's own end comes last because nothing may use it afterwards.
    DestroyImageButton->GetObject().Destroy();
    UnloadAssetTrueButton->GetObject().Destroy();
    UnloadAssetFalseButton->GetObject().Destroy();
    SceneObject::Destroy(*this);
  }

 protected:
  void OnStart() override {
    DestroyImageButton->onClick.Add({this, &TestAssetController::DestroyImage});
    UnloadAssetTrueButton->onClick.Add({this, &TestAssetController::UnloadAssetTrue});
    UnloadAssetFalseButton->onClick.Add({this, &TestAssetController::UnloadAssetFalse});
    StartTask(AssetStart());
  }

  void OnDestroy() override {
    Log::Debug("{}", WithColor("TestAssetController lets go of its bundle", "yellow"));
    bundle = {};
  }

 private:
  WIRED(Image, testImage);
  WIRED(Button, DestroyImageButton);
  WIRED(Button, UnloadAssetTrueButton);
  WIRED(Button, UnloadAssetFalseButton);
  Ptr<Engine::AssetBundle> bundle;
};
SCENE("TestAsset", TestAssetController);

}  // namespace Varek::Controller::Item
