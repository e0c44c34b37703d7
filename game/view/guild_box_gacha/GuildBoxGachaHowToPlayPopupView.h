#pragma once
#include "game/view/common/popup/PicturePagesPopup.h"

namespace Varek::View::GuildBoxGacha {

// Explains the guild's box. Its own pages have no words; what is given takes their place, page by page.
class GuildBoxGachaHowToPlayPopupView : public PicturePagesPopup {
 public:
  struct InitialData {
    std::vector<SpritePtr> spriteList;  // may lack some
  };

  bool SetData(const BaseInitialData& data) override;

 private:
  const WiredList<Image>& Pictures() const override { return howToPlayImages; }

  WIRED_LIST(Image, howToPlayImages, 2);
};

}  // namespace Varek::View::GuildBoxGacha
