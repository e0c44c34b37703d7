#pragma once
#include "engine/ui/Text.h"
#include "game/view/common/popup/HidePagePopupButton.h"
#include "game/view/common/popup/RowsPopup.h"

namespace Varek::View::DrellShootingGacha {

// A thing that the box gives, behind the kind that it comes from.
class DrellShootingGachaResultLineView : public Component {
 public:
  WIRED(Text, typeText);
  WIRED(Text, contentText);
  WIRED(SceneObject, separator);  // from the kind before
};

// Lists what the player gets for the box: before it is converted or received, as a question, and afterwards.
class DrellShootingGachaResultPopupView : public RowsPopup {
 public:
  struct Kind {
    std::string typeName;  // may be empty
    std::vector<std::string> lines;
  };
  struct InitialData {
    std::string title, warning;
    std::vector<Kind> kinds;
    bool isQuestion{};  // can be refused; a notice is left by its button alone
    Callback<> okAct;   // runs when the popup has gone
  };

  bool SetData(const BaseInitialData& data) override;

 private:
  void AddLines(const Kind& kind, bool isTyped);

  WIRED(Text, titleText);
  WIRED(ScrollView, scrollRect);
  WIRED_TEMPLATE(DrellShootingGachaResultLineView, lineView);
  WIRED(Text, warningText);
  WIRED(HidePagePopupButton, cancelButton);
  WIRED(HidePagePopupButton, okButton);
  WIRED(HidePagePopupButton, closeButton);
  bool isFirstKind = true;
};

}  // namespace Varek::View::DrellShootingGacha
