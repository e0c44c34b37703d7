/*
 * Pairs a question with two answer buttons that close the popup only while their own flag is set.
 */
#pragma once
#include "engine/ui/Text.h"
#include "game/view/common/popup/HidePagePopupButton.h"

namespace Varek::View::Tutorial {

// A question of the guides with its two answers.
class MiniTutorialButtonGroupParts : public Component {
 public:
  class AnswerButton : public HidePagePopupButton {
   public:
    void Show(const std::string& text, int spriteIndex, const std::vector<std::string>& sprites);
    bool closesPopup = true;

   protected:
    // The flag is read at the tap, so it can still be changed while the buttons are showing.
    void Execute(EventHandler::Common::IPopupHideEventHandler& controller) override {
      if (closesPopup) HidePagePopupButton::Execute(controller);
    }
  };

  void SetUpButtonGroupParts(const std::string& question, const std::string& AButtonText,
                             const std::string& BButtonText, int AButtonSpriteIndex, int BButtonSpriteIndex);
  // True: that answer also closes the popup.
  void TurnoffHidePopupComponent(bool AButtonFlg, bool BButtonFlg);

  WIRED(Text, questionText);
  WIRED(AnswerButton, AButton);
  WIRED(AnswerButton, BButton);

 private:
  // The place here is the sprite index, and letterings in the .cpp follows the same order. A third
  // entry needs a third lettering, or index 2 shows entry 0.
  AUTHORED(std::vector<std::string>, buttonSpriteList, {"button", "paper-field"});
};

}  // namespace Varek::View::Tutorial
