/*
 * Tests how a world is kept on disk and found again: a whole file with its copy, and a journal of
 * changes. Tests change a world, call Keep or KeepWhole, often alter the files by hand, and open a
 * second world on the same paths while the first still exists. Collected log lines show whether
 * damage was noticed. The fsync at the end replaces the system's for the program, and folderError
 * makes it fail for folders.
 */
#include <gmock/gmock.h>
#include <sys/resource.h>
#include <sys/stat.h>
#include <sys/syscall.h>
#include <unistd.h>

#include <cerrno>
#include <csignal>
#include <filesystem>
#include <random>

#include "engine/core/Log.h"
#include "engine/data/Text.h"
#include "engine/device/Files.h"
#include "standin/DataFiles.h"
#include "standin/World.h"
#include "standin/relay/Relay.h"
#include "standin/shop/Purse.h"

namespace Standin {

using namespace Engine;
using testing::ElementsAreArray;
using testing::HasSubstr;

namespace {

// Its name and its fields' names are keys in the JSON written by hand below, so they can't be
// renamed alone.
struct Letter {
  int number{};
  std::string text;
  RECORD(Letter, number, text)
};
struct LetterBox {
  std::vector<Letter> letters;
  std::map<std::string, int> marks;
  RECORD(LetterBox, letters, marks)
};

std::string logged;
int folderError = 0;  // of whoever syncs one

}  // namespace

struct WorldFileTest : testing::Test {
  WorldFileTest() {
    logged.clear();
    Log::SetListener([](LogLevel, std::string_view line) { logged += std::string(line) + "\n"; });
  }
  ~WorldFileTest() override { Log::SetListener(nullptr); }

  // Finds what a server that was killed has left.
  std::unique_ptr<World> Open() { return std::make_unique<World>(folder + "/data", file, relay); }

  const std::string folder = testing::TempDir() + "/world", file = folder + "/world.json", journal = file + ".changes";
  Relay relay{4, {}};
};

TEST_F(WorldFileTest, ADamagedByteCostsNoPurchaseAndIsTold) {
  constexpr int purchases = 6, places = 200;
  const auto world = Open();
  for (int i = 0; i < purchases; i++) {
    ChangeGems(world->FindOrAdd("ann"), {.charge = 30}, "Purchase");
    ASSERT_TRUE(world->Keep());
  }
  const std::string kept = ReadFile(file).value(), changes = ReadFile(journal).value();
  for (size_t i = 0; i < places; i++) {
    std::string damaged = changes;
    // In a journal of 2001 bytes this hits bytes 0, 10, 20 and so on up to 1990. The very last
    // byte is never hit.
    damaged[i * (changes.size() - 1) / places] ^= 1;
    WriteFile(file, kept);
    WriteFile(journal, damaged);
    std::filesystem::remove(journal + ".broken");
    logged.clear();
    const auto next = Open();
    Player& ann = next->FindOrAdd("ann");
    EXPECT_EQ(GemsOf(ann).charge, purchases * 30) << i;
    // The gems alone could be right with one purchase lost and another counted twice.
    EXPECT_EQ(ann.All<GemTransaction>().size(), purchases) << i;
    EXPECT_THAT(logged, HasSubstr("is damaged in line")) << i;
    EXPECT_TRUE(next->Keep());
    EXPECT_EQ(ReadFile(journal + ".broken"), damaged);
  }
}

// One of them stopped the game for everybody, or took an account without a word.
TEST_F(WorldFileTest, NorDoesOneInTheWholeFileOrItsCopy) {
  const auto world = Open();
  ChangeGems(world->FindOrAdd("ann"), {.charge = 30}, "Purchase");
  world->KeepWhole();
  const std::string whole = world->Write().Pretty();
  const std::pair<std::string, std::string> kept[] = {{file, ReadFile(file).value()},
                                                      {file + ".copy", ReadFile(file + ".copy").value()}};
  for (const auto& [path, text] : kept)
    for (size_t i = 0; i < text.size(); i += 7) {
      // Only one of the two is damaged at a time, and the world has to come back from the other.
      for (const auto& [each, good] : kept) WriteFile(each, good);
      std::string damaged = text;
      damaged[i] ^= 1;
      WriteFile(path, damaged);
      logged.clear();
      const auto next = Open();
      EXPECT_EQ(next->Write().Pretty(), whole) << i;
      EXPECT_THAT(logged, HasSubstr(path + " is damaged")) << i;
      if (path == file) EXPECT_EQ(ReadFile(file + ".broken"), damaged);
      // After this a further server finds nothing to complain about: the damage is mended and not
      // just passed over.
      EXPECT_TRUE(next->Keep());
      logged.clear();
      EXPECT_EQ(Open()->Write().Pretty(), whole) << i;
      EXPECT_EQ(logged, "") << i;
    }
}

TEST_F(WorldFileTest, WhoeverWritesTheFileOrMovesItAwayIsObeyed) {
  const auto world = Open();
  world->FindOrAdd("ann");
  world->KeepWhole();
  // Differs from the copy that KeepWhole left, but wins over it.
  WriteFile(file, R"({"players": [{"account": {"uuid": "ben", "userId": 1}}]})");
  EXPECT_TRUE(Open()->Find("ben"));
  std::filesystem::remove(file);
  EXPECT_FALSE(Open()->Find("ann"));
}

// It stayed open and got its last words again, so that no server could read it any more.
TEST_F(WorldFileTest, ATextWhoseSumFindsNoRoomIsBegunAnew) {
  const auto setLargestFile = [](rlim_t bytes) {
    // Only the soft limit is lowered; the hard one stays, so that the process may raise it again.
    const rlimit limit{bytes, RLIM_INFINITY};
    setrlimit(RLIMIT_FSIZE, &limit);
  };
  // By default this signal ends the process; ignored, it lets the write fail with an error.
  signal(SIGXFSZ, SIG_IGN);
  CopiedFile whole(file);
  ASSERT_TRUE(whole.Begin("{}"));
  // Two bytes are room for "{}" but not for what End writes behind it.
  setLargestFile(2);
  EXPECT_FALSE(whole.End());
  setLargestFile(RLIM_INFINITY);
  EXPECT_FALSE(whole.IsOpen());
}

// Nobody could log in. After other errors the file may be the former one when the power comes back.
TEST_F(WorldFileTest, OnlyAFolderThatCantBeSyncedIsPassedOver) {
  for (const int error : {EINVAL, EIO}) {
    // Else the journal of the first round would still be there in the second, where none may
    // exist.
    std::filesystem::remove_all(folder);
    folderError = error;
    const auto world = Open();
    world->FindOrAdd("ann");
    EXPECT_EQ(world->Keep(), error == EINVAL);
    EXPECT_EQ(std::filesystem::exists(journal), error == EINVAL);
    folderError = 0;
  }
}

TEST_F(WorldFileTest, WhatIsLostTakesNothingElseAlong) {
  const auto world = Open();
  for (int i = 0; i < 8; i++) {
    auto& letters = world->FindOrAdd("ann").All<Letter>();
    // From the fifth round on each new letter pushes out the oldest, so 4 to 7 are left at the
    // end.
    if (letters.size() == 4) letters.erase(letters.begin());
    letters.push_back({i});
    ASSERT_TRUE(world->Keep());
  }
  const std::string changes = ReadFile(journal).value();
  for (int lost = 1; lost < 7; lost++) {
    std::string left;
    // Spoils each line that holds this letter with its number and text. Losing 5 must leave 4, 6
    // and 7; losing 2 costs nothing, as it was dropped before the end.
    for (const std::string& line : Split(changes, "\n", Pieces::NotEmpty))
      left += (line.find(fmt::format(R"("number":{},"text")", lost)) == line.npos ? line : "damaged") + "\n";
    WriteFile(journal, left);
    std::vector<int> expected{4, 5, 6, 7}, found;
    std::erase(expected, lost);
    const auto next = Open();
    for (const Letter& letter : next->FindOrAdd("ann").All<Letter>()) found.push_back(letter.number);
    EXPECT_THAT(found, ElementsAreArray(expected)) << lost;
  }
}

// Rows had no numbers yet, and lines no sum.
TEST_F(WorldFileTest, TheChangesOfAnOlderServerCount) {
  WriteFile(file, R"({"players": [{"account": {"uuid": "ann", "userId": 1}, "records": {"Letter": [{}, {}]}}]})");
  // The player goes by userId here, and the change fills in the second of two empty letters
  // without adding one.
  WriteFile(journal, R"({"number":1,"changes":[{"players":{"1":{"changes":{"Letter":[[1,1],{"number":7}]}}}}]})"
                     "\n");
  const auto next = Open();
  const auto& letters = next->FindOrAdd("ann").All<Letter>();
  ASSERT_EQ(letters.size(), 2);
  EXPECT_EQ(letters[1].number, 7);
}

TEST_F(WorldFileTest, OneRecordOfAClassMayHaveBecomeAList) {
  WriteFile(file, R"({"players": [{"account": {"uuid": "ann", "userId": 1}, "records": {"Letter": {"number": 1}}}]})");
  const auto world = Open();
  world->FindOrAdd("ann").All<Letter>().push_back({7});
  ASSERT_TRUE(world->Keep());
  // The list was empty before the push: the single record didn't become its first row.
  EXPECT_EQ(Open()->FindOrAdd("ann").All<Letter>().at(0).number, 7);
}

// The file is written anew a part at a time, while players go on.
TEST_F(WorldFileTest, HoldsEachChangeAtAnyMoment) {
  // A fixed seed gives the same rolls in each run, so a failure can be repeated.
  std::mt19937 dice(1);
  const auto roll = [&](size_t sides) { return static_cast<int>(dice() % sides); };
  const auto world = Open();
  const std::string longText(30'000, 'x');
  for (int i = 0; i < 20; i++) world->FindOrAdd(std::to_string(i)).All<Letter>() = {{0, longText}, {1}, {2}};
  for (int i = 0; i < 9; i++) world->shared.All<Letter>().push_back({1000 + i, longText});  // longer than a part
  for (int round = 1; round <= 200; round++) {
    Player& player = world->FindOrAdd(std::to_string(roll(21)));
    auto& letters = player.All<Letter>();
    letters.insert(letters.begin() + roll(letters.size() + 1), {round, round % 2 ? "" : longText});
    if (letters.size() > 3) letters.erase(letters.begin() + roll(letters.size()));
    std::swap(letters.front(), letters.back());
    auto& [boxed, marks] = world->shared.One<LetterBox>();
    // One roll in nine gives a factor of 0 and cuts the list down to three letters; otherwise it
    // grows by three. It is never empty, so there is a middle one to change.
    boxed.resize(boxed.size() * static_cast<size_t>(roll(9) > 0) + 3);
    boxed[boxed.size() / 2].text += "longer";
    world->shared.All<Letter>()[0].number = round;
    marks[std::to_string(roll(100))] = round;
    if (roll(9) == 0) marks.erase(marks.begin());
    ASSERT_TRUE(world->Keep());
    if (round % 10) continue;
    const auto next = Open();
    next->shared.One<LetterBox>();  // brings the marks in their order
    EXPECT_EQ(next->Write().Pretty(), world->Write().Pretty()) << round;
  }
  // Shows that the file was written anew between the rounds, and that not just the journal was
  // tested.
  EXPECT_GT(ReadJsonFile(file)["lastEntry"].Int(), 1);
}

TEST_F(WorldFileTest, ASmallChangeIsShortAlsoInALongRecord) {
  const auto world = Open();
  auto& letters = world->shared.One<LetterBox>().letters;
  letters.resize(1000);
  // Brings the thousand letters into the journal first, so that only the small changes are
  // measured.
  world->Keep();
  for (const bool isNew : {true, false}) {
    const auto before = std::filesystem::file_size(journal);
    auto& now = world->shared.One<LetterBox>().letters;
    if (isNew)
      now.push_back({1, "Hello"});
    else
      now[500].text = "Changed";
    world->Keep();
    EXPECT_LT(std::filesystem::file_size(journal) - before, 500);
  }
}

}  // namespace Standin

// In place of the system's: no file system here refuses a folder.
extern "C" int fsync(int descriptor) {
  struct stat status{};
  // Files are synced for real even while an error is set. The call goes through syscall, since
  // fsync would be this very function again.
  if (!Standin::folderError || fstat(descriptor, &status) != 0 || !S_ISDIR(status.st_mode))
    return static_cast<int>(syscall(SYS_fsync, descriptor));
  errno = Standin::folderError;
  return -1;
}
