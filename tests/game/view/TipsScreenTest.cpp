/*
 * Checks which loading hints are chosen from a list with repeated ids and missing rates. The type
 * of a tip is a set of bits, so one tip can belong to several kinds.
 */
#include <gtest/gtest.h>

#include <set>

#include "game/view/common_canvas/mask/TipsScreen.h"

namespace Varek::View::CommonCanvas {
namespace {

TipsMstModel Tip(int id, int type, int rate) {
  Data::Mst::TipsMstRecord record;
  record.tipsMstId = id;
  record.type = type;
  record.rate = rate;
  return TipsMstModel(MakePtr<const Data::Mst::TipsMstRecord>(record));
}

}  // namespace

// Equal tips, or some without a rate, once kept the loading screen searching for ever.
TEST(TipsScreenTest, ShowsThreeDifferentHintsOrAllAboutCharacters) {
  using enum TipsMstModel::TipsType;
  constexpr int quest = 1, character = 4;
  std::vector<TipsMstModel> tips;
  // The ids are 0, 1, 2, 3 and 0 again, and only 3 has a rate. It must therefore be in each
  // choice, with two of the others beside it.
  for (int id = 0; id < 5; id++) tips.push_back(Tip(id % 4, quest | character, id == 3 ? 100 : 0));
  tips.push_back(Tip(9, character, 1));
  for (int round = 0; round < 50; round++) {
    std::set<int> shown;
    for (const auto& tip : TipsScreen::Choose(tips, Quest)) shown.insert(tip->tipsMstId);
    ASSERT_EQ(shown.size(), 3u);
    ASSERT_TRUE(shown.contains(3));
    ASSERT_FALSE(shown.contains(9));
  }
  // Characters get every different tip: 0, 1, 2, 3 and 9.
  EXPECT_EQ(TipsScreen::Choose(tips, Character).size(), 5u);
  EXPECT_TRUE(TipsScreen::Choose(tips, Gvg).empty());
}

}  // namespace Varek::View::CommonCanvas
