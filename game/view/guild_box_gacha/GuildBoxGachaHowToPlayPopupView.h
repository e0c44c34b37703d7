#pragma once
#include "engine/ui/ScrollView.h"
#include "game/view/common/HidePagePopupButton.h"

namespace Varek::View::GuildBoxGacha {

// Explains the guild's box. Its own pages are Japanese; what is given takes their place, page by page.
class GuildBoxGachaHowToPlayPopupView : public PopupView {
 public:
  struct InitialData {
    std::vector<SpritePtr> spriteList;  // may lack some
  };

  bool SetData(const BaseInitialData& data) override;

 protected:
  void OnCreate() override;

 private:
  WIRED(ScrollView, pages);
  WIRED_LIST(Image, howToPlayImages, 2);
  WIRED(HidePagePopupButton, closeButton);
};

}  // namespace Varek::View::GuildBoxGacha
