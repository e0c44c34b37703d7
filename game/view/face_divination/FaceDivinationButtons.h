/*
 * Turns clicks on the face reading's buttons into calls on its event handler: shutter and toggle
 * each name a method as template argument, while the tweet button also hands over the text last
 * stored in it.
 */
#pragma once
#include "game/event_handler/face_divination/IFaceDivinationEventHandler.h"
#include "game/view/common/button/BaseButton.h"

namespace Varek::View::FaceDivination {

using EventHandler::FaceDivination::IFaceDivinationEventHandler;

class FaceDivinationShutterButton : public ClickButton<&IFaceDivinationEventHandler::OnWebCamShutterButton> {};
class FaceDivinationToggleButton : public ClickButton<&IFaceDivinationEventHandler::OnWebCamToggleButton> {};

class FaceDivinationTweetButton : public BaseButton<IFaceDivinationEventHandler> {
 public:
  // Has to be called before a click, which otherwise sends an empty text.
  void SetTweetText(const std::string& value) { text = value; }

 private:
  void Execute(IFaceDivinationEventHandler& controller) override { controller.OnFaceDivinationTweetButton(text); }

  std::string text;
};

}  // namespace Varek::View::FaceDivination
