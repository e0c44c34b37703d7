/*
 * Loads and shows the picture of a title. The image stays hidden from the start of a load until
 * its callback runs, so the previous title's picture isn't seen under the new one.
 */
#include "game/view/profile/UserTitleView.h"

#include "game/asset_bundle/user_title/UserTitleAssetLoader.h"

namespace Varek::View::Profile {

void UserTitleView::InitializeObjectView(const std::any& model) {
  // Stopped before the model changes, so that a load begun for the former title doesn't go on
  // beside the new one.
  titleLoad.Stop();
  userTitleModel = ModelAs<Model::User::UserTitleMstModel>(model);
  if (!userTitleModel) return;
  userTitleImage->GetObject().SetActive(false);
  titleLoad.Start(this, UserTitleAssetLoader::LoadUserTitleSprite(userTitleModel), [this](const SpritePtr& sprite) {
    // Without a sprite the image keeps the one it had, but it is made visible again either way.
    if (sprite) userTitleImage->SetSprite(sprite);
    userTitleImage->GetObject().SetActive(true);
  });
}

void UserTitleView::SetSize(int size) {
  const auto side = static_cast<float>(size);
  GetObject().GetTransform().SetSize({side, side});
  userTitleImage->GetObject().GetTransform().SetSize({side, side});
}

}  // namespace Varek::View::Profile
