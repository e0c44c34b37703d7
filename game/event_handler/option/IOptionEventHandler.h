#pragma once
#include "game/Varek.h"

namespace Varek::EventHandler::Option {

// The switches of the settings. Scene data names them by their numbers.
enum class OptionType {
  Notification,
  Overuse,
  PoemSkip,
  QuestCameraZoom,
  GvgCameraZoom,
  CleaningConfirm,
  CleaningContinueConfirm,
  AutoSale,
  AutoSaleRarityB,
  AutoUseJobBook,
  AdMovie,
  ChatHighRarityCard,
  AutoCardProtect
};

class IOptionEventHandler {
 public:
  virtual void OnUpdateSlider(OptionType optionType, bool isOn) = 0;
};

// What the line of the player's account and the coupon's button ask of the settings.
class IAccountOptionEventHandler {
 public:
  virtual void OnClickLinkAccountButton() = 0;
  virtual void OnClickUnregisterService() = 0;
  virtual void ShowLogoutPopup() = 0;
  virtual void OnShowCouponInputPopup() = 0;
};

}  // namespace Varek::EventHandler::Option

namespace Varek {
using namespace EventHandler::Option;
}  // namespace Varek
