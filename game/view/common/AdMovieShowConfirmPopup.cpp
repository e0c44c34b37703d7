/*
 * Fills a confirmation popup with an optional banner picture; both prefab paths create the same
 * class.
 */
#include "game/view/common/AdMovieShowConfirmPopup.h"

#include "engine/core/SceneManager.h"

namespace Varek::View::Common {

PREFAB("Prefab/Varek/CommonPopup/AdMovieShowConfirmPopup", AdMovieShowConfirmPopup);
PREFAB("Prefab/Varek/CommonPopup/AdMovieShowConfirmPopupForGacha", AdMovieShowConfirmPopup);

bool AdMovieShowConfirmPopup::SetData(const BaseInitialData& data) {
  const auto* initial = data.As<InitialData>();
  const bool hasBanner = initial && initial->bannerSprite;
  // Data of another type, or without a sprite, hides the banner, and SetData still returns true.
  bannerImage->GetObject().SetActive(hasBanner);
  if (hasBanner) bannerImage->SetSprite(initial->bannerSprite);
  return true;
}

}  // namespace Varek::View::Common
