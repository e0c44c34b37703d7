/*
 * Declares the banner strip and the button for a single banner. The strip makes the buttons from
 * its template, and a press passes the button's own banner to the handler.
 */
#pragma once
#include "game/view/common/PictureLoad.h"
#include "game/view/common/scroll/ScrollSnapSelector.h"
#include "game/view/my_page/MyPageButtons.h"

namespace Varek::View::MyPage {

class MyPageBannerDetailParts : public BaseButton<IMyPageEventHandler> {
 public:
  void Setup(BannerDataModel banner);
  // Also receives the result of the picture load, and ignores a null sprite.
  void SetImage(const SpritePtr& sprite);
  const BannerDataModel& Banner() const { return bannerDataModel; }

 private:
  void Execute(IMyPageEventHandler& controller) override { controller.OnBanner(bannerDataModel); }

  WIRED(Image, bannerImage);
  BannerDataModel bannerDataModel;
  PictureLoad pictureLoad;
};

// The strip of banners, a page each. Hidden until it has some.
class MyPageBannerParts : public Component {
 public:
  void SetView(const std::vector<BannerDataModel>& banners);

 private:
  WIRED(ScrollSnapSelector, bannerScrollSnapSelector);
  WIRED_TEMPLATE(MyPageBannerDetailParts, bannerPrefab);
  // The items now in the strip, kept so that the next SetView can destroy them.
  std::vector<Ref<MyPageBannerDetailParts>> bannerList;
};

}  // namespace Varek::View::MyPage
