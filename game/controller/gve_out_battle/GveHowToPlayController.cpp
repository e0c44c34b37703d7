/*
 * Fills the pages of a scroll view with images from an asset bundle, one after another. The
 * controller waits for the whole row before it starts the transition in, so the player doesn't see
 * pages pop up.
 */
#include "engine/data/Format.h"
#include "engine/ui/Image.h"
#include "engine/ui/control/ScrollView.h"
#include "game/controller/gve_out_battle/GveScreen.h"
#include "game/manager/asset_bundle/VarekAssetLoader.h"
#include "game/view/common/button/TransitionButtons.h"

namespace Varek::Controller::GveOutGame {

// The pages on how raids are played, one below the other. One that can't be loaded stays blank.
class GveHowToPlayView : public ScrollView {
 public:
  Routine SetBannerImage() {
    for (int number = 0; const auto& image : pages->bannerImageList) {
      // The number is raised before use and padded to three digits: the first image is
      // RaidEventInfomation001Image, the twelfth RaidEventInfomation012Image. The spelling must
      // match the asset.
      const auto name = fmt::format("RaidEventInfomation{:03}Image", ++number);
      if (const auto page = co_await VarekAssetLoader::LoadSpriteFromAssetBundle("gve_how_to_play", name))
        image->SetSprite(page);
    }
  }

 private:
  class GveHowToPlayPages : public Component {
   public:
    // The count is fixed, so another page needs a higher number here as well as its image and
    // asset.
    WIRED_LIST(Image, bannerImageList, 12);
  };

  WIRED_AS(GveHowToPlayPages, pages, "content");
};

class GveHowToPlayController : public GveOutBattle::GveScreen<> {
  void OnStart() override { StartTask(StartUp()); }

  Routine StartUp() {
    co_await gveHowToPlayView->SetBannerImage();
    StartTransitionInAnimation();
  }

  WIRED(Text, titleText);
  WIRED(TransitionSceneBackButton, backButton);
  WIRED(GveHowToPlayView, gveHowToPlayView);
};
SCENE("GveHowToPlay", GveHowToPlayController);

}  // namespace Varek::Controller::GveOutGame
