/*
 * Checks how a string of characters is laid out row by row as a board of kinds, eleven places wide
 * and five high.
 */
#include <gtest/gtest.h>

#include "game/model/space_starwisps/StarwispsMappingModel.h"

namespace Varek::Model::SpaceStarwisps {

TEST(StarwispsMapping, EachCharacterStandsForTheFirstKindThatHasIt) {
  const std::vector<StarwispsStatus> kinds{{.type = 0, .starwispsType = "."},
                                           {.type = 2, .point = 20, .starwispsType = "Ba"},
                                           {.type = 3, .point = 30, .starwispsType = "Bc"}};
  // A row has 11 characters, and four rows plus the last 11 fill the 55 places; the trailing
  // letters fall off the board. Place (10, 4) is character 54, the c of kind 3.
  const std::string row = "B.a.c.?.B.a";
  const auto mapping =
      StarwispsMappingFactory::Instance().Create(row + row + row + row + "..........c" + "aaaa", kinds);
  const auto kindAt = [&](int x, int y) { return static_cast<int>(mapping->GetStarwisp(x, y)->Type()); };
  // B is in both Ba and Bc, and the earlier kind wins.
  EXPECT_EQ(kindAt(0, 0), 2);
  EXPECT_TRUE(mapping->GetStarwisp(1, 0)->IsDeath());
  EXPECT_EQ(mapping->GetStarwisp(10, 4)->Point(), 30) << "the last place of the bottom row";
  EXPECT_TRUE(mapping->GetStarwisp(2, 0)->IsAlphabet());
  EXPECT_FALSE(mapping->GetStarwisp(0, 0)->IsAlphabet());
  EXPECT_TRUE(mapping->GetStarwisp(6, 0)->IsDeath()) << "a character that nobody knows";
  EXPECT_FALSE(mapping->GetStarwisp(11, 0) || mapping->GetStarwisp(0, 5));

  const StarwispsMappingModel shortOne("BB", kinds);
  EXPECT_FALSE(shortOne.GetStarwisp(1, 0)->IsDeath());
  // Places past the end of a short string read as dead, not as null.
  EXPECT_TRUE(shortOne.GetStarwisp(2, 0)->IsDeath() && shortOne.GetStarwisp(10, 4)->IsDeath());
}

}  // namespace Varek::Model::SpaceStarwisps
