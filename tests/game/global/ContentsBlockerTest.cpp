/*
 * Hands ContentsBlocker one JSON table after another and asks by name which contents are on, since
 * each Initialize replaces what the one before it set.
 */
#include <gtest/gtest.h>

#include "game/global/ContentsBlocker.h"

namespace Quarn {

TEST(ContentsBlocker, TakesTheProgramsOwnTableUntilALoginBringsOne) {
  auto& blocker = ContentsBlocker::Instance();
  EXPECT_TRUE(blocker.IsContentAvailable(ContentsBlocker::ContentsBlockBattleDecoration));
  EXPECT_FALSE(blocker.IsContentAvailable("SomethingNew"));

  blocker.Initialize(R"({"Raid": 1, "Storage": " True", "AutoQuest": true,
                         "BbsRepair": 0, "GvgRecord": "yes", "EternalArt": null, "LimitBreak": [1]})");
  // The number 1, true and the text " True" with its leading space all switch a content on.
  for (const char* on : {"Raid", "Storage", "AutoQuest"}) EXPECT_TRUE(blocker.IsContentAvailable(on)) << on;
  // Names are matched by case, so "raid" misses "Raid", and a name the table lacks is off.
  for (const char* off : {"raid", "BbsRepair", "GvgRecord", "EternalArt", "LimitBreak", "CharacterBoard"})
    EXPECT_FALSE(blocker.IsContentAvailable(off)) << off;

  blocker.Initialize("");
  EXPECT_TRUE(blocker.IsContentAvailable("CharacterBoard"));
  blocker.Initialize(R"(["CharacterBoard"])");
  EXPECT_FALSE(blocker.IsContentAvailable("CharacterBoard"));
}

}  // namespace Quarn
