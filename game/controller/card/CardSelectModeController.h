#pragma once
#include "game/data/card/CardStoredValues.h"
#include "game/view/card/CardButtons.h"

namespace Varek::Controller::Card {

// The switch by which the player chooses whether the slots of a deck are filled one at a time or several at once. A tap
// stores the mode and then tells the screen; the half that holds is covered, and takes no taps.
class CardSelectModeController : public Component {
 public:
  using Mode = Data::Card::CardSelectModeValue::Mode;

  static Mode StoredMode();  // stores Single when there is none yet

  void OnSingleButtonClick() { Choose(Mode::Single); }
  void OnMultiButtonClick() { Choose(Mode::Multi); }

 protected:
  void OnCreate() override;
  void OnStart() override { Choose(StoredMode()); }

 private:
  void Choose(Mode mode);

  WIRED(CardSelectModeSingleButton, singleButton);
  WIRED(CardSelectModeMultiButton, multiButton);
  WIRED(Button, singleOffButton);
  WIRED(Button, multiOffButton);
};

}  // namespace Varek::Controller::Card

namespace Varek {
using Controller::Card::CardSelectModeController;
}
