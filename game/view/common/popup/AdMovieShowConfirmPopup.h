#pragma once
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/view/common/popup/HidePagePopupButton.h"

namespace Varek::EventHandler::Common {

// Of screens that give something to who watches an advertisement.
class IAdMovieEventHandler {
 public:
  virtual void OnAdMovieShowConfirmClicked() = 0;  // wants to know more
  virtual void OnAdMovieShowClicked() = 0;         // wants to watch it
};

}  // namespace Varek::EventHandler::Common

namespace Varek::View::Common {

using EventHandler::Common::IAdMovieEventHandler;

class AdMovieShowConfirmButton : public ClickButton<&IAdMovieEventHandler::OnAdMovieShowConfirmClicked> {};
class AdMovieShowButton : public ClickButton<&IAdMovieEventHandler::OnAdMovieShowClicked> {};

// Says what an advertisement is good for ("AdMovieShowConfirmPopup", in the gacha "AdMovieShowConfirmPopupForGacha").
class AdMovieShowConfirmPopup : public PopupView {
 public:
  struct InitialData {
    SpritePtr bannerSprite;
    Callback<> cancelAct;  // rather not
  };
  bool SetData(const BaseInitialData& data) override;

 private:
  void CloseBannersGap();

  WIRED(Text, titleText);
  WIRED(Image, bannerImage);
  WIRED(Text, messageText);
  WIRED(HidePagePopupButton, cancelButton);
  WIRED(AdMovieShowButton, showButton);
};

}  // namespace Varek::View::Common

namespace Varek {
using View::Common::AdMovieShowConfirmButton;
using View::Common::AdMovieShowConfirmPopup;
}  // namespace Varek
