/*
 * Loads the plate's picture for a title model and keeps it hidden until the load ends.
 */
#include "game/view/guild_title/GuildTitleView.h"

#include "game/asset_bundle/guild_title/GuildTitleAssetLoader.h"

namespace Varek::View::GuildTitle {

void GuildTitleView::InitializeObjectView(const std::any& model) {
  // Stops a load still running for the earlier title, whose picture could otherwise arrive over
  // the new one.
  titleLoad.Stop();
  guildTitleModel = ModelAs<GuildTitleMstModel>(model);
  if (guildTitleModel) SetGuildTitleImage();
}

void GuildTitleView::SetGuildTitleImage() {
  guildTitleImage->GetObject().SetActive(false);
  titleLoad.Start(this, GuildTitleAssetLoader::LoadGuildTitleSprite(guildTitleModel), [this](const SpritePtr& sprite) {
    // Without a sprite the image keeps the one it had and is shown again.
    if (sprite) guildTitleImage->SetSprite(sprite);
    guildTitleImage->GetObject().SetActive(true);
  });
}

void GuildTitleView::SetSize(int size) {
  const auto side = static_cast<float>(size);
  GetObject().GetTransform().SetSize({side, side});
  guildTitleImage->GetObject().GetTransform().SetSize({side, side});
}

}  // namespace Varek::View::GuildTitle
