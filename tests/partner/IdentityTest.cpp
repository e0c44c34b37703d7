/*
 * Checks how the player's identity survives on disk when its file is damaged, missing or can't be
 * written. The tests put files in place first and then ask Current, which judges them, or Keep,
 * which stores an identity together with a copy. Damaged files are set aside under another name
 * and never simply overwritten.
 */
#include <gtest/gtest.h>

#include <filesystem>

#include "engine/device/DataFolders.h"
#include "engine/device/Files.h"
#include "partner/Identity.h"
#include "tests/support/FullDisk.h"

namespace HolvetGameLib {

// The next login once wrote over it, and the account was lost for good.
TEST(Identity, ADamagedOneStaysUntilThereIsAnotherAndThenBesideIt) {
  // The text breaks off inside the key, as after an unfinished write.
  const std::string path = DataFolders::PartnerIdentityFile(), cut = R"({"uuid":"ann","signingKey":"12)";
  WriteFile(path + ".broken", "earlier");
  WriteFile(path, cut);
  EXPECT_FALSE(Identity::Current().IsKnown());
  EXPECT_TRUE(Identity::IsDamaged());
  // Reading alone leaves the damaged file where it is, as there is no copy to put in its place.
  // Only Keep moves it away.
  EXPECT_EQ(ReadFile(path), cut);
  EXPECT_TRUE(Identity::Keep(Identity::Create()));
  EXPECT_FALSE(Identity::IsDamaged());
  EXPECT_EQ(ReadFile(path + ".broken"), "earlier");
  // The name .broken is already taken, so the next free one is used and the earlier file stays.
  EXPECT_EQ(ReadFile(path + ".broken2"), cut);
}

TEST(Identity, AWrongCharacterIsDamageToo) {
  // This is well-formed JSON, so only the check sum can tell that it is damaged.
  WriteFile(DataFolders::PartnerIdentityFile(),
            R"({"uuid":"ann","signingKey":"12","device":"hers","checkSum":"of another one"})");
  EXPECT_FALSE(Identity::Current().IsKnown());
  EXPECT_TRUE(Identity::IsDamaged());
}

// One changed byte cost the account.
TEST(Identity, ItsCopyTakesTheDamagedOnesPlaceAndEachLoginMendsBoth) {
  const std::string path = DataFolders::PartnerIdentityFile(), copy = path + ".copy";
  // The check sum belongs to "ann", so the one changed letter in "anm" gives the damage away.
  WriteFile(path, R"({"uuid":"anm","signingKey":"12","checkSum":"069fc3fb2a585360defa0c0a90e301a1a0ad6916"})");
  WriteFile(copy, R"({"uuid":"ann","signingKey":"12","checkSum":"069fc3fb2a585360defa0c0a90e301a1a0ad6916"})");
  const auto damaged = ReadFile(path);
  EXPECT_EQ(Identity::Current().uuid, "ann");
  EXPECT_FALSE(Identity::IsDamaged());
  EXPECT_EQ(ReadFile(path + ".broken"), damaged);
  const auto whole = ReadFile(path);
  // Each of the two files is damaged in turn, and one Keep must bring both back to the same bytes.
  for (const std::string& file : {path, copy}) {
    WriteFile(file, "damaged");
    EXPECT_TRUE(Identity::Keep(Identity::Current()));
    EXPECT_EQ(ReadFile(path), whole);
    EXPECT_EQ(ReadFile(copy), whole);
  }
}

TEST(Identity, WhoeverMovesItAwayBeginsAnewBesideItsCopy) {
  WriteFile(DataFolders::PartnerIdentityFile() + ".copy", R"({"uuid":"ann","signingKey":"12"})");
  // A copy alone is not taken up, and a missing file doesn't count as damage.
  EXPECT_FALSE(Identity::Current().IsKnown());
  EXPECT_FALSE(Identity::IsDamaged());
}

TEST(Identity, ItsCheckSumIsThatOfUuidAndKey) {
  WriteFile(DataFolders::PartnerIdentityFile(),
            R"({"uuid":"ann","signingKey":"12","checkSum":"069fc3fb2a585360defa0c0a90e301a1a0ad6916"})");
  EXPECT_EQ(Identity::Current().uuid, "ann");
  EXPECT_TRUE(Identity::Keep({"ben", "34", "his"}));
  EXPECT_NE(ReadFile(DataFolders::PartnerIdentityFile())->find("bcc1ad10f57e51651051c80ecad92c04e0ad287c"),
            std::string::npos);
}

TEST(Identity, OneThatCantBeWrittenIsNotTakenOn) {
  const Identity ann = Identity::Create(), ben = Identity::Create();
  ASSERT_TRUE(Identity::Keep(ann));
  const std::string copy = DataFolders::PartnerIdentityFile() + ".copy";
  WriteFile(copy, "an earlier one");
  {
    // The disk is full only until the end of this block.
    const FullDisk disk;
    EXPECT_TRUE(Identity::Keep(ann));  // without its copy
    // The old copy has to go when it can't be renewed, or it could later take the place of a
    // damaged file with an outdated identity.
    EXPECT_FALSE(std::filesystem::exists(copy));
    // The identity that is already stored needs no more room, while another one does.
    EXPECT_TRUE(Identity::HasRoomFor(ann));
    EXPECT_FALSE(Identity::HasRoomFor(ben));
    EXPECT_FALSE(Identity::Keep(ben));
  }
  // The failed Keep changed neither the file's owner nor the one in use.
  EXPECT_EQ(Identity::Current(), ann);
  EXPECT_TRUE(Identity::HasRoomFor(ben));
}

}  // namespace HolvetGameLib
