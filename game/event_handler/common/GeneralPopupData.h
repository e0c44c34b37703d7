#pragma once
#include <optional>
#include <string>

#include "engine/core/Callback.h"
#include "game/Varek.h"

namespace Varek::EventHandler::Common {

// What "CommonOKPopup" and "CommonQuestionPopup" are opened with. The actions run after the popup has closed. What is
// left out stays as the popup has it by itself.
struct GeneralPopupData {
  std::string description;
  Callback<> okAct, cancelAct;
  std::string okText;
  std::optional<bool> isAndroidBackEnable;
  std::optional<int> fontSize;
  std::string cancelText, title;
  Callback<> androidBackKeyAction;  // in place of closing
};

}  // namespace Varek::EventHandler::Common

namespace Varek {
using EventHandler::Common::GeneralPopupData;
}
