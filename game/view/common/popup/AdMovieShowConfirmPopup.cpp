/*
 * Fills the popup that comes before an advertisement, with or without a banner. Both prefabs share
 * this class. SetData accepts missing data: it then hides the banner, closes the gap and leaves
 * the cancel button's action alone.
 */
#include "game/view/common/popup/AdMovieShowConfirmPopup.h"

#include "engine/core/scene/SceneManager.h"

namespace Varek::View::Common {

PREFAB("Prefab/Varek/CommonPopup/AdMovieShowConfirmPopup", AdMovieShowConfirmPopup);
PREFAB("Prefab/Varek/CommonPopup/AdMovieShowConfirmPopupForGacha", AdMovieShowConfirmPopup);

bool AdMovieShowConfirmPopup::SetData(const BaseInitialData& data) {
  const auto* initial = data.As<InitialData>();
  const bool hasBanner = initial && initial->bannerSprite;
  bannerImage->GetObject().SetActive(hasBanner);
  if (hasBanner)
    bannerImage->SetSprite(initial->bannerSprite);
  else
    CloseBannersGap();
  if (initial) cancelButton->SetAction(initial->cancelAct);
  return true;
}

// The message is stretched between the banner and the buttons, and keeps its size.
void AdMovieShowConfirmPopup::CloseBannersGap() {
  // Example: a banner of 200 takes a frame from 800 to 600. A stretched message with a size delta
  // of -300 was 500 high; at -100 it still is.
  const Vector2 gap{0, bannerImage->GetObject().GetTransform().SizeDelta().y};
  Transform &frame = GetObject().GetTransform(), &message = messageText->GetObject().GetTransform();
  frame.SetSizeDelta(frame.SizeDelta() - gap);
  message.SetSizeDelta(message.SizeDelta() + gap);
  // Growth spreads around the pivot. Moving up by gap times pivot, 100 for a pivot of 0.5, keeps
  // the lower edge at its distance from the buttons.
  message.SetAnchoredPosition(message.AnchoredPosition() + gap * message.Pivot().y);
}

}  // namespace Varek::View::Common
