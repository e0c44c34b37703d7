/*
 * Pairs shared buttons with the interfaces through which a screen hears of them. BaseButton finds
 * the handler and calls the button's Execute method, which passes the touch on as a single
 * interface call. The buttons change no number and open no page themselves; that is left to the
 * handler.
 */
#pragma once
#include "game/event_handler/common/ScreenEvents.h"
#include "game/view/common/button/BaseButton.h"

namespace Varek::Model::Card {
class CardMstModel;
}
namespace Varek::Data::Gacha {
struct GachaDetailLogRecord;
}

// Buttons that several screens share, with the interfaces by which they tell about a touch.
namespace Varek::EventHandler::Common {

// A tap arrives as Clicked and a hold as Pressed. With isPressKeeping set, Pressed repeats about
// every 0.05 seconds, so a handler that adds 1 per call gains about 20 a second. No value is
// passed, so the handler keeps the number and its limits.
class IPlusMinusButtonEventHandler {
 public:
  virtual void OnPlusButtonClicked() = 0;
  virtual void OnMinusButtonClicked() = 0;
  virtual void OnPlusButtonPressed() = 0;
  virtual void OnMinusButtonPressed() = 0;
};

class IJobReleaseEventHandler {
 public:
  virtual void OnJobReleaseConfirmButtonClick() = 0;
};

// ClickButton can't be used with this method, since OperationOf matches methods without
// parameters. A button for it needs its own Execute that supplies the card and the record.
class IGachaJobReleaseEventHandler {
 public:
  virtual void OnJobReleaseConfirmButtonClick(const Model::Card::CardMstModel& cardMstModel,
                                              const Data::Gacha::GachaDetailLogRecord& gachaRecord) = 0;
};

}  // namespace Varek::EventHandler::Common

namespace Varek::View::Common {

using EventHandler::Common::IPlusMinusButtonEventHandler;

// They change a number by one, or faster while they are held.
class CommonPlusButton : public BaseButton<IPlusMinusButtonEventHandler, IPlusMinusButtonEventHandler> {
 protected:
  void ExecuteClick(IPlusMinusButtonEventHandler& controller) override { controller.OnPlusButtonClicked(); }
  void ExecutePress(IPlusMinusButtonEventHandler& controller) override { controller.OnPlusButtonPressed(); }
};
class CommonMinusButton : public BaseButton<IPlusMinusButtonEventHandler, IPlusMinusButtonEventHandler> {
 protected:
  void ExecuteClick(IPlusMinusButtonEventHandler& controller) override { controller.OnMinusButtonClicked(); }
  void ExecutePress(IPlusMinusButtonEventHandler& controller) override { controller.OnMinusButtonPressed(); }
};

class OpenUrlButton : public BaseButton<EventHandler::Common::IOpenUrlEventHandler> {
 public:
  const std::string& Url() const { return url; }
  void SetUrl(const std::string& value) { url = value; }

 protected:
  // The address is read at the moment of the tap, so SetUrl may change it until then. An empty one
  // is passed on too.
  void Execute(EventHandler::Common::IOpenUrlEventHandler& controller) override { controller.OnOpenUrl(url); }

 private:
  AUTHORED(std::string, url);
};

// The method pointer gives both the interface and the call, so no Execute has to be written.
class JobReleaseConfirmButton
    : public ClickButton<&EventHandler::Common::IJobReleaseEventHandler::OnJobReleaseConfirmButtonClick> {};

}  // namespace Varek::View::Common

namespace Varek {
using View::Common::CommonMinusButton;
using View::Common::CommonPlusButton;
using View::Common::JobReleaseConfirmButton;
using View::Common::OpenUrlButton;
}  // namespace Varek
