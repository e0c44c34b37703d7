/*
 * Turns the number of a bet into pictures: one suit with its name, or three without names. SuitsOf
 * splits the number, and how many suits it yields picks which of the two groups is shown.
 */
#include "game/view/bookie/BookieSuitsView.h"

#include "engine/ui/looks/SpriteSource.h"
#include "game/config/bookie/BookieConfig.h"

namespace Varek::View::Bookie {

static SpritePtr IconOf(int suit) { return SpriteSource::Find("suit-" + std::to_string(suit)); }

void BookieSuitsView::Show(int bookieNumber) {
  const auto suits = Config::Bookie::SuitsOf(bookieNumber);
  const bool isSingle = suits.size() == 1;
  bookieGroupRankSingleIcon->GetObject().SetActive(isSingle);
  // For a count other than 1 or 3 both groups are hidden.
  bookieGroupRankMultiIcon->GetObject().SetActive(suits.size() == 3);
  if (isSingle) {
    bookieGroupRankSingleIcon->icon->SetSprite(IconOf(suits[0]));
    bookieGroupRankSingleIcon->nameText->SetText(BookieConfig::SuitName(suits[0]));
  } else if (suits.size() == 3) {
    for (int i = 0; i < 3; i++) bookieGroupRankMultiIcon->icons[i]->SetSprite(IconOf(suits[i]));
  }
}

}  // namespace Varek::View::Bookie
