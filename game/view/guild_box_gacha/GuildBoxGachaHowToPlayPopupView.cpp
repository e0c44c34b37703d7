/*
 * Passes the pictures it is opened with on to ShowPictures, and refuses data of another type with
 * false, leaving the pages untouched.
 */
#include "game/view/guild_box_gacha/GuildBoxGachaHowToPlayPopupView.h"

#include "engine/core/scene/SceneManager.h"

namespace Varek::View::GuildBoxGacha {

PREFAB("Popup/GuildBoxGachaTop/HowToPlayGvgPopUp", GuildBoxGachaHowToPlayPopupView);

bool GuildBoxGachaHowToPlayPopupView::SetData(const BaseInitialData& data) {
  const auto* initial = data.As<InitialData>();
  if (initial) ShowPictures(initial->spriteList);
  return initial;
}

}  // namespace Varek::View::GuildBoxGacha
