/*
 * Checks that the client downloads the player's costumes when its own records lack them, and that
 * the server accepts only an owned costume. It ends with both sides emptied.
 */
#include "common/data/Rdb.h"
#include "game/model/costume/CostumeModel.h"
#include "game/net/costume/CostumeApi.h"
#include "tests/play/deck/DeckFixture.h"

namespace Play {
namespace {

using Data::Costume::CostumeDataRecord;

TEST_F(DeckFixture, CostumesAreFetchedWhenTheyAreMissing) {
  Start();
  const auto owned = Await(CostumeDataModelRepository::GetAllCostumeDataModel());
  ASSERT_TRUE(owned);
  const auto costumes = CostumeModelRepository::GetCostumeModelList(*owned);
  ASSERT_EQ(costumes.size(), 2u);
  EXPECT_EQ(costumes[1].costumeMstModel->name, "Winter Clothes");
  EXPECT_FALSE(Await(CostumeDataModelRepository::GetCostumeDataModel(2)));  // the server has none either

  // Costume 3 is owned and 2 is not, so only the first can be put on.
  EXPECT_TRUE(Await(CostumeApi::SetCostumeData({3}))->result);
  EXPECT_FALSE(Await(CostumeApi::SetCostumeData({2}))->result);
  // Both sides have to be cleared: the client's records would answer without a download, and the
  // server would send the costumes again.
  OnServer([](Player& ann) { ann.All<CostumeDataRecord>().clear(); });
  CostumeDataModelRepository::DebugDeleteCostumeDataRecord();
  EXPECT_TRUE(Await(CostumeDataModelRepository::GetAllCostumeDataModel())->empty());
}

}  // namespace
}  // namespace Play
