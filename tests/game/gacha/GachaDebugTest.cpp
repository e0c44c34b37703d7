/*
 * Turns gacha models and records into text and checks a fragment and the number of lines, then
 * empties a table through the debug call and reads it back through the repository.
 */
#include "game/model/gacha/GachaDebug.h"
#include "tests/game/model/TablesFixture.h"

namespace Varek {
namespace {

using namespace Data::Mst;
using Model::Gacha::ToString;

struct GachaDebug : TablesFixture {};

TEST_F(GachaDebug, ModelsAreWrittenALineAField) {
  GetGachaTopRes top;
  top.beginnerGachaBannerMstIdList = {3, 4};
  // The line count notices a field that was added or dropped, which the fragment alone would miss.
  // A list such as {3, 4} takes one line.
  const struct {
    std::string text, part;
    int lines;
  } cases[] = {
      {ToString(ModelOf<GachaMstModel>({.gachaMstId = 5, .isGachaCountBonus = true})), "isGachaCountBonus: True\n", 8},
      {ToString(ModelOf<GachaSeriesMstModel>({.name = "Lamps"})), "\nname: Lamps\n", 13},
      {ToString(GachaDataModel({.drawDailyCount = 2})), "drawDailyCount: 2\n", 8},
      {ToString(GachaPickupDataRecord{.gachaGroupId = 6}), "gachaPickupMstId: 0\ngachaGroupId: 6\n", 3},
      {ToString(GachaStepupDataRecord{.catchPhrase = "Now"}), "catchPhrase: Now\nisAppeal: False\n", 8},
      {ToString(GachaStepupTextDataRecord{.textOrder = 1}), "textOrder: 1\n", 5},
      {ToString(LimitBreakGachaDataRecord{.pickupType = 2}), "pickupType: 2\n", 5},
      {ToString(GachaModel(top)), "beginnerGachaBannerMstIdList:3 4\n", 13},
  };
  for (const auto& [text, part, lines] : cases) {
    EXPECT_THAT(text, testing::HasSubstr(part));
    EXPECT_EQ(std::ranges::count(text, '\n'), lines) << text;
  }
}

TEST_F(GachaDebug, ADeletedTableIsEmpty) {
  // A row is stored first, so that the empty result comes from the deletion and not from a table
  // without rows.
  Store<GachaMstRecord>({{.gachaMstId = 5}});
  Model::Gacha::DebugDeleteGachaMstRecord();
  EXPECT_TRUE(GachaMstModelRepository::GetAll().empty());
}

}  // namespace
}  // namespace Varek
