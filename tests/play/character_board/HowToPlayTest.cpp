/*
 * Opens the board's how-to-play popup from the main menu in three languages and checks the picture
 * on each of its three pages.
 */
#include "game/controller/common/BaseController.h"
#include "game/global/language/LocalizationManager.h"
#include "game/view/character_board/HowToPlayCharacterBoardPopupView.h"
#include "tests/play/PlayFixture.h"

namespace Play {

struct BoardsHowToPlay : PlayFixture {};

TEST_F(BoardsHowToPlay, AllPagesHaveTheirPictureInEachLanguage) {
  using Popup = View::CharacterBoard::HowToPlayCharacterBoardPopupView;
  Start("MainMenu");
  // The popup is entered by hand, so that the main menu's controller can find it under this name.
  BaseController::Instance()->popupMap[Popup::PopupName] = "Popup/CharacterBoard/HowToPlayCharacterBoardPopup";
  for (const auto language : {LanguageType::KR, LanguageType::TH, LanguageType::JP}) {
    // The language changes while the popup is closed, so each opening has to load its pictures for
    // the new one.
    LocalizationManager::SetLanguage(language);
    BaseController::Instance()->OnShowPopup(Popup::PopupName);
    SeePopup(Popup::PopupName);
    for (int page = 0; page < 3; page++) {
      EXPECT_THAT(ObjectAt(fmt::format("_imgList{}", page))->GetComponent<Image>()->Sprite()->name,
                  testing::HasSubstr(fmt::format("board-help-{}", page + 1)));
      Shot(fmt::format("page {}", page + 1));
      if (page < 2) Tap("nextCursor");
    }
    Tap("closeButton");
    SeeNoPopup();
  }
}

}  // namespace Play
