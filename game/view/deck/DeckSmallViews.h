#pragma once
#include "engine/core/Wired.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/Varek.h"

namespace Varek::View::Deck {

// A row of dots, of which that of the current page is lit.
class PagerDotParts : public Component {
 public:
  // Pages count from 0. For one that has no dot nothing happens.
  void ChangePage(int pageId, const Callback<>& callback);

 private:
  WIRED_LIST(Image, pagerDotSelectedImageList, 3);
};

// Cost, filter and order above a list of weapons. Each refuses what is empty or below 1.
class WeponCardSelectionHeaderParts : public Component {
 public:
  void Initialize() { SetDeckSetCostValueText(10, 10); }
  void SetDeckSetCostValueText(int deckSetCostValueNum, int deckSetCostMaxValueNum);
  void SetDeckCardRefineSelectValueText(const std::string& label);
  void SetDeckCardSortingSelectValueText(const std::string& label);

 protected:
  void OnStart() override { Initialize(); }

 private:
  WIRED(Text, deckCardSetCostValueText);
  WIRED(Text, deckCardRefineSelectValueText);
  WIRED(Text, deckCardSortingSelectValueText);
};

}  // namespace Varek::View::Deck

namespace Varek {
using View::Deck::PagerDotParts;
}
