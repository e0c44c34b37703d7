#pragma once
#include "engine/ui/control/ScrollView.h"
#include "game/data/bookie/BookieRecords.h"
#include "game/view/bookie/BookieSuitsView.h"

namespace Varek::View::Bookie {

// A bet that the player has made.
class BookieDetailPrefabView : public Component {
 public:
  void SetDataView(const Data::Bookie::BookieDataRecord& bet);
  void HidePunctuationLine() { punctuationLine->SetActive(false); }

 private:
  WIRED(BookieSuitsView, suits);
  WIRED(Text, bookieTciketBetValueText);
  WIRED(Text, bookieGetMedalValueText);
  WIRED(SceneObject, winStampIcon);
  WIRED(SceneObject, loseStampIcon);
  WIRED(SceneObject, punctuationLine);
};

// The player's bets, those with the early bonus apart from the others.
class BookieBetListView : public Component {
 public:
  void Show(const std::vector<Data::Bookie::BookieDataRecord>& bets);

 private:
  void Add(const Ref<Text>& group, const std::vector<Data::Bookie::BookieDataRecord>& bets);

  WIRED(ScrollView, list);
  WIRED_TEMPLATE(Text, earlyBonusBetGroup);
  WIRED_TEMPLATE(Text, normalBetGroup);
  WIRED_TEMPLATE(BookieDetailPrefabView, bookieDetailPrefab);
  WIRED(Text, bookieNotBetText);
};

}  // namespace Varek::View::Bookie
