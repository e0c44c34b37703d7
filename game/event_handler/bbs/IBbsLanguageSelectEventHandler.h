#pragma once
#include <map>

#include "game/global/language/LanguageUserCodeData.h"

namespace Varek::EventHandler::Bbs {

// A screen on which languages are chosen.
class IBbsLanguageSelectEventHandler {
 public:
  virtual void OnClickLanguageSelectButton() = 0;
  // The popup has gone. Every language has its entry.
  virtual void OnClickLanguageSelectOKButton(const std::map<LanguageUserCode, bool>& filterTypeList) = 0;

 protected:
  ~IBbsLanguageSelectEventHandler() = default;
};

}  // namespace Varek::EventHandler::Bbs

namespace Varek {
using EventHandler::Bbs::IBbsLanguageSelectEventHandler;
}
