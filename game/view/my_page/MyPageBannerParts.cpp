/*
 * Rebuilds the banner strip with an item for each banner, and each item loads its own picture.
 */
#include "game/view/my_page/MyPageBannerParts.h"

#include "game/asset_bundle/banner/BannerAssetLoader.h"

namespace Varek::View::MyPage {

void MyPageBannerDetailParts::Setup(BannerDataModel banner) {
  bannerDataModel = std::move(banner);
  // Reads the field, since the parameter has been moved from.
  pictureLoad.Start(this, BannerAssetLoader::LoadMyPageBannerSprite(*bannerDataModel),
                    [this](const SpritePtr& sprite) { SetImage(sprite); });
}

void MyPageBannerDetailParts::SetImage(const SpritePtr& sprite) {
  // Without a sprite the image keeps what it had.
  if (sprite) bannerImage->SetSprite(sprite);
}

void MyPageBannerParts::SetView(const std::vector<BannerDataModel>& banners) {
  // An empty list changes nothing, so a strip that already has banners keeps them.
  if (banners.empty()) return;
  for (const auto& former : std::exchange(bannerList, {})) former->GetObject().DestroyNow();
  GetObject().SetActive(true);
  for (const auto& banner : banners) {
    const auto item = bannerList.emplace_back(Instantiate(bannerPrefab, bannerScrollSnapSelector->Content().Get()));
    item->GetObject().SetActive(true);
    item->Setup(banner);
  }
  // Comes last, because it needs the final number of items.
  bannerScrollSnapSelector->InitScrollSnapSelector(static_cast<int>(bannerList.size()), 1, 0, 0, true);
}

}  // namespace Varek::View::MyPage
