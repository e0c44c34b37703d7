#include "game/view/guild_box_gacha/GuildBoxGachaHowToPlayPopupView.h"

#include "engine/core/SceneManager.h"

namespace Varek::View::GuildBoxGacha {

PREFAB("Popup/GuildBoxGachaTop/HowToPlayGvgPopUp", GuildBoxGachaHowToPlayPopupView);

void GuildBoxGachaHowToPlayPopupView::OnCreate() {
  for (const auto& image : howToPlayImages) image->GetObject().SetParent(pages->Content().Get(), false);
}

bool GuildBoxGachaHowToPlayPopupView::SetData(const BaseInitialData& data) {
  const auto* initial = data.As<InitialData>();
  if (!initial) return false;
  for (size_t i = 0; i < std::min(howToPlayImages.size(), initial->spriteList.size()); i++)
    if (initial->spriteList[i]) howToPlayImages[i]->SetSprite(initial->spriteList[i]);
  return true;
}

}  // namespace Varek::View::GuildBoxGacha
