// No player reaches this: see "unseen" in ARCHITECTURE.md.
#include "game/unseen/DeckSmallViews.h"

#include "engine/core/Log.h"
#include "engine/ui/looks/SpriteSource.h"
#include "game/global/language/LocalizationManager.h"
#include "game/view/card/CardTileParts.h"

namespace Varek::View::Deck {

// Fills small deck widgets: pager dots, a sample card tile and a header over a list. The setters
// for texts and pictures share one rule: an empty value is logged and the old content stays.
// Numbers reach that rule through SetNumber, which turns those below 1 into an empty text.
static void SetUnlessEmpty(Text& text, const std::string& words) {
  if (words.empty())
    Log::Error("{}", Card::noSuchValue);
  else
    text.SetText(words);
}

void PagerDotParts::ChangePage(int pageId, const Callback<>& callback) {
  // An unknown page returns before any dot changes, and the callback is not called either.
  if (pageId < 0 || pageId >= std::ssize(pagerDotSelectedImageList)) return Log::Error("no such page object");
  // With three dots and pageId 1 the second is shown, and the first and third are hidden.
  for (int page = 0; const auto& dot : pagerDotSelectedImageList) Card::ShowPart(dot, page++ == pageId);
  if (callback) callback();
}

static void SetNumber(Text& text, int number, const std::string& prefix = {}) {
  // With the prefix "Lv:" 88 becomes "Lv:88". For 0 the prefix is dropped too, since "Lv:" alone
  // would not be empty and would pass the check.
  SetUnlessEmpty(text, number < 1 ? "" : prefix + std::to_string(number));
}

void DeckCardImageParts::Initialize() {
  // The samples go through the public setters, so they must meet the same rules: numbers from 1 up
  // and names that are not empty.
  SetSupportCardLevelValueNumText(888);
  SetCardCostValueNumText(88);
  SetCardLevelValueNumText(88);
  SetCardLimitBreakValueText(3);
  SetSupportCardLevelBackground(false);
  SetCardLevelBackground(false);
  SetUnSelectBackground(false);
  SetSelectedIcon(false);
  SetCardDetailTypeImage("CardDetailType001Image");
  SetCardRarityImage("Rarity02Image");
  SetCardAttributeFrameImage("CardAttributeFrame001Image");
  SetCardImage("ProtectiveSmall001DummyImage");
  SetCardAttributeFrameBackgroundImage("CardAttributeFrame001BackgroundImage");
}

void DeckCardImageParts::SetCardLevelValueNumText(int level) {
  SetNumber(*cardLevelValueText, level, LocalizationManager::LocalizeScript("Lv:"));
}

void DeckCardImageParts::SetSupportCardLevelValueNumText(int level) {
  SetNumber(*supportCardLevelValueText, level, LocalizationManager::LocalizeScript("Lv:"));
}

void DeckCardImageParts::SetCardCostValueNumText(int cost) { SetNumber(*cardCostValueText, cost); }
void DeckCardImageParts::SetCardLimitBreakValueText(int count) { SetNumber(*cardLimitBreakValueText, count); }

void DeckCardImageParts::Show(Image& image, const std::string& name, const char* folder) {
  if (name.empty())
    Log::Error("画像が存在しない");
  else
    image.SetSprite(SpriteSource::Find(folder + name));
}

void WeponCardSelectionHeaderParts::SetDeckSetCostValueText(int deckSetCostValueNum, int deckSetCostMaxValueNum) {
  // Both numbers must be above 0, or neither is shown: 10 and 10 give "10 / 10", while 0 and 10
  // leave the old text.
  const bool isValid = deckSetCostValueNum > 0 && deckSetCostMaxValueNum > 0;
  SetUnlessEmpty(*deckCardSetCostValueText,
                 isValid ? fmt::format("{} / {}", deckSetCostValueNum, deckSetCostMaxValueNum) : "");
}

void WeponCardSelectionHeaderParts::SetDeckCardRefineSelectValueText(const std::string& label) {
  SetUnlessEmpty(*deckCardRefineSelectValueText, label);
}

void WeponCardSelectionHeaderParts::SetDeckCardSortingSelectValueText(const std::string& label) {
  SetUnlessEmpty(*deckCardSortingSelectValueText, label);
}

}  // namespace Varek::View::Deck
