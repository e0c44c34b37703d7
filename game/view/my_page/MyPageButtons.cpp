/*
 * Gives the badge button its banner and loads the picture that makes it visible.
 */
#include "game/view/my_page/MyPageButtons.h"

#include "game/asset_bundle/sale_badge/SaleBadgeAssetLoader.h"

namespace Varek::View::MyPage {

void MyPageBadgeButton::SetBannerDataModel(BannerDataModel banner) {
  using AssetBundle::SaleBadge::SaleBadgeAssetLoader;
  bannerDataModel = std::move(banner);
  // Refers to the field, as the parameter has been moved from.
  const auto& row = *bannerDataModel;
  pictureLoad.Start(this, SaleBadgeAssetLoader::LoadSaleBadge(row.badgeAssetBundleName, row.badgeResourceName),
                    [this](const SpritePtr& sprite) { SetBadgeButtonImage(sprite); });
}

void MyPageBadgeButton::SetBadgeButtonImage(const SpritePtr& sprite) {
  // A null sprite doesn't switch the button on, so no badge appears without its picture.
  if (!sprite) return;
  badgeButtonImage->SetSprite(sprite);
  GetObject().SetActive(true);
}

}  // namespace Varek::View::MyPage
