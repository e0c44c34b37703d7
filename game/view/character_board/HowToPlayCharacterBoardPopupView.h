#pragma once
#include "game/view/common/popup/HidePagePopupButton.h"
#include "game/view/common/scroll/ScrollSnapSelector.h"

namespace Varek::View::CharacterBoard {

// Explains the boards on pages that are pictures, of which Japanese, Korean and all other languages may have their own.
class HowToPlayCharacterBoardPopupView : public Common::PopupView {
 public:
  static constexpr const char* PopupName = "HowToPlayCharacterBoardPopup";

 protected:
  void OnCreate() override;
  void OnStart() override;

 private:
  WIRED(Text, titleText);
  WIRED(ScrollSnapSelector, pages);
  WIRED_LIST(Image, _imgList, 3);
  WIRED(HidePagePopupButton, closeButton);
  AUTHORED(std::vector<std::string>, _sprListJP);
  AUTHORED(std::vector<std::string>, _sprListEN);
  AUTHORED(std::vector<std::string>, _sprListKR);
};

// Opens them.
class HowToPlayCharacterBoardButton : public Common::ScreenButton {
 public:
  void OnPointerClick(const Pointer& pointer) override;
};

}  // namespace Varek::View::CharacterBoard
