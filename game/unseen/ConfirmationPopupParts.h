// No player reaches this: see "unseen" in ARCHITECTURE.md.
#pragma once
#include "engine/ui/Text.h"
#include "game/global/language/LocalizationManager.h"
#include "game/view/common/popup/PopupView.h"

namespace Varek::View::Common {

// Warns that rare cards are among the materials.
class ConfirmationPopupParts : public PopupView {
 public:
  void SetPopUpValueText(const std::string& text) { popUpValueText->SetText(text); }

 protected:
  void OnStart() override {
    SetPopUpValueText(LocalizationManager::LocalizeScript("★5以上の装備が素材に含まれています。"));
  }

 private:
  WIRED(Text, popUpValueText);
};

}  // namespace Varek::View::Common

namespace Varek {
using View::Common::ConfirmationPopupParts;
}  // namespace Varek
