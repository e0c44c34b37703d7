#pragma once
#include "engine/core/scene/Wired.h"
#include "engine/ui/Text.h"
#include "game/global/language/LocalizationManager.h"

namespace Varek::View::Common {

// Shows long texts of tables and servers, which write their line breaks out, and remembers them as they came.
class HyphenationTextComponent : public Component {
 public:
  void SetText(const std::string& str) {
    originalText = str;
    UpdateText(str);
  }
  void UpdateText(const std::string& str) { uiText->SetText(LocalizationManager::ReplaceLinebreaker(str)); }
  const std::string& GetText() const { return originalText; }

 private:
  WIRED_SELF(Text, uiText);
  std::string originalText;
};

}  // namespace Varek::View::Common

namespace Varek {
using View::Common::HyphenationTextComponent;
}  // namespace Varek
