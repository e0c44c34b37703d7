/*
 * Dresses a question and its two answers from the values the popup passes in. One index per answer
 * picks both its button sprite, from the authored list, and its lettering colours, from the table
 * here, so the two have to stay in step. A separate call sets whether an answer also closes the
 * popup.
 */
#include "game/view/tutorial/MiniTutorialButtonGroupParts.h"

#include "engine/ui/Image.h"
#include "engine/ui/looks/SpriteSource.h"

namespace Varek::View::Tutorial {

namespace {

struct Lettering {
  Color text, shadow;
};
constexpr Lettering letterings[] = {{*Color::FromHtml("#FFFFFFFF"), *Color::FromHtml("#500B09FF")},
                                    {*Color::FromHtml("#382F28FF"), *Color::FromHtml("#FFFFFF7F")}};
constexpr Lettering plainLettering{Color::White(), Color::White()};

}  // namespace

void MiniTutorialButtonGroupParts::AnswerButton::Show(const std::string& text, int spriteIndex,
                                                      const std::vector<std::string>& sprites) {
  // Only 0 and 1 are known. An index such as -1 or 2 gets the first sprite, with text and shadow
  // in white.
  const bool isKnown = spriteIndex >= 0 && spriteIndex < std::ssize(letterings);
  const Lettering& lettering = isKnown ? letterings[spriteIndex] : plainLettering;
  GetComponent<Image>()->SetSprite(SpriteSource::Find(sprites.at(isKnown ? spriteIndex : 0)));
  const auto label = GetComponentInChildren<Text>(true);
  label->SetText(text);
  label->SetColor(lettering.text);
  TextStyle style = label->Style();
  // A label without a shadow doesn't gain one here; only the colour of an existing shadow changes,
  // and the style is then set back as a whole.
  if (style.shadow) style.shadow->color = lettering.shadow;
  label->SetStyle(style);
}

void MiniTutorialButtonGroupParts::SetUpButtonGroupParts(const std::string& question, const std::string& AButtonText,
                                                         const std::string& BButtonText, int AButtonSpriteIndex,
                                                         int BButtonSpriteIndex) {
  questionText->SetText(question);
  AButton->Show(AButtonText, AButtonSpriteIndex, buttonSpriteList);
  BButton->Show(BButtonText, BButtonSpriteIndex, buttonSpriteList);
}

void MiniTutorialButtonGroupParts::TurnoffHidePopupComponent(bool AButtonFlg, bool BButtonFlg) {
  AButton->closesPopup = AButtonFlg;
  BButton->closesPopup = BButtonFlg;
}

}  // namespace Varek::View::Tutorial
