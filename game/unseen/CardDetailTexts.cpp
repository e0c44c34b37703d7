// No player reaches this: see "unseen" in ARCHITECTURE.md.
#include "game/unseen/CardDetailTexts.h"

#include "engine/core/Log.h"
#include "game/global/language/LocalizationManager.h"
#include "game/view/card/CardTileParts.h"
#include "game/view/common/LocalImageAssetProvider.h"

namespace Varek::View::CardDetail {

void MissingTextGuard::Write(Text& text, Words words, const char* complaint) {
  // Tests whether there is a value, not whether it has content: an empty string is written and
  // blanks the text.
  if (words)
    text.SetText(*words);
  else
    Log::Error("{}", complaint);
}

void AbilityDescriptionParts::WriteLevel(Text& text, Words level) {
  // A missing level is passed on still empty, so that Write logs it; "12" becomes the localized
  // "Lv." followed by 12.
  Write(text, level ? LocalizationManager::LocalizeScript("Lv.") + *level : level, Card::noSuchValue);
}

void CardDetailNameParts::SetCardAttributeIconImage(CardAttribute cardAttribute) {
  // Relies on None being the first value and Wind the last: one added after Wind would be refused
  // here.
  if (cardAttribute < CardAttribute::None || cardAttribute > CardAttribute::Wind)
    return Log::Error("指定した属性は存在しません");
  cardAttributeIconImage->SetSprite(LocalImageAssetProvider::GetAttributeImage(static_cast<int>(cardAttribute)));
}

void CardDetailStatusParts::SetLevelValueText(int levelValueNum, int levelMaxValueNum) {
  // Checks both numbers before writing either, so 5 and 0 leave the two texts as they were.
  if (levelValueNum < 1 || levelMaxValueNum < 1) return Log::Error("{}", Card::noSuchValue);
  levelValueText->SetText(std::to_string(levelValueNum) + "/");
  levelMaxValueText->SetText(std::to_string(levelMaxValueNum));
}

}  // namespace Varek::View::CardDetail
