#pragma once
#include "engine/core/scene/Wired.h"
#include "engine/ui/Image.h"
#include "game/Varek.h"

namespace Varek::View::Common {

// The badges on the button of the offer wall, of which one shows at most.
class OfferwallButtonView : public Component {
 public:
  void SetBadge(bool newBadge, bool limitedBadge, bool freeBadge) {
    limitedBadgeImage->GetObject().SetActive(limitedBadge);
    newBadgeImage->GetObject().SetActive(newBadge && !limitedBadge);
    freeBadgeImage->GetObject().SetActive(freeBadge && !newBadge && !limitedBadge);
  }

 private:
  WIRED(Image, newBadgeImage);
  WIRED(Image, limitedBadgeImage);
  WIRED(Image, freeBadgeImage);
};

}  // namespace Varek::View::Common
