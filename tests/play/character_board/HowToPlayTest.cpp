#include "game/controller/common/BaseController.h"
#include "game/global/language/LocalizationManager.h"
#include "game/view/character_board/HowToPlayCharacterBoardPopupView.h"
#include "tests/play/PlayFixture.h"

namespace Play {

struct BoardsHowToPlay : PlayFixture {};

TEST_F(BoardsHowToPlay, PagesAreInThePlayersLanguageOrElseEnglish) {
  using Popup = View::CharacterBoard::HowToPlayCharacterBoardPopupView;
  Start("MainMenu");
  BaseController::Instance()->popupMap[Popup::PopupName] = "Popup/CharacterBoard/HowToPlayCharacterBoardPopup";
  for (const auto [language, ending] :
       {std::pair{LanguageType::KR, "kr"}, {LanguageType::TH, "en"}, {LanguageType::JP, "jp"}}) {
    LocalizationManager::SetLanguage(language);
    BaseController::Instance()->OnShowPopup(Popup::PopupName);
    SeePopup(Popup::PopupName);
    EXPECT_THAT(ObjectAt("_imgList0")->GetComponent<Image>()->Sprite()->name,
                testing::HasSubstr(fmt::format("board-help-1-{}", ending)));
    Tap("nextCursor");
    Shot("second");
    Tap("closeButton");
    SeeNoPopup();
  }
}

}  // namespace Play
