#pragma once
#include "game/data/gacha/GachaDrawRecords.h"
#include "game/view/gacha/animation/GachaBookResultView.h"

namespace Varek::Model::Gacha {
class GachaMstContainer;
}

namespace Varek::View::Gacha {

// The books of a draw, each of which holds one of its results. GachaAnimationPrefabFactory fills the row. The
// presentations of draws and of recycling are such rows.
//
//   row->SetAllBookEnable(false);
//   const auto next = row->GetNextAutomaticOpenBook();  // common books before rare ones
//   …
//   if (row->AllBookOpen()) ShowSummary();
class GachaBookRow : public Component {
 public:
  using Books = std::vector<Ref<GachaBookResultView>>;
  using CardView = Ref<GachaCardResultView>;
  using Pictures = GachaCardResultView::Pictures;
  using GachaMstContainer = Model::Gacha::GachaMstContainer;

  void InitRepeatCount(int count);  // makes room for that many
  int RepeatCount() const { return repeatCount; }
  void SetRepeatCount(int value) { repeatCount = value; }               // of a single book, which has no row
  void SetIs22Gacha(bool value) { is22Gacha = value; }                  // two rounds over the same books
  Books& GachaAllBooksResultView() { return gachaAllBooksResultView; }  // by the results that they show
  SceneObject& AllBooksRoot() const { return *allBooksRoot; }

  void ResetAllBooks();
  void SetAllBooksOpenable();
  void SetAllBooksCameraCanvas();  // they have landed
  void SetAllBookEnable(bool enable);
  bool AllBookOpen() const;
  Ref<GachaBookResultView> GetNextAutomaticOpenBook() const;  // or none
  void SetOpenBookResult(const Pictures& cardResultImageDictionnary, const CardView& view, const CardMstModel& card);

  // Also false for a card that nobody knows.
  static bool IsRare(const GachaDetailLogRecord& result, const GachaMstContainer& container);

 protected:
  void LeaveOutBooksWithoutResult(size_t results);

  int repeatCount = 0;
  bool is22Gacha = false;
  Books gachaAllBooksResultView;
  WIRED(SceneObject, allBooksRoot);
};

}  // namespace Varek::View::Gacha

namespace Varek {
using View::Gacha::GachaBookRow;
}  // namespace Varek
