/*
 * Checks a compact stream whose fields have no keys. One function per record names the fields in
 * their order and serves both reading and writing, so that order is the format itself. Switches
 * decide whether an optional field is in the stream at all, and both sides must agree on them. A
 * failed read gives no record and explains damage in an error text.
 */
#include <gtest/gtest.h>

#include "engine/data/FlatStream.h"

namespace Engine {
namespace {

using namespace std::string_literals;

struct Art {
  int id{};
};
void InWireOrder(FlatStream& wire, Art& art) { wire(art.id); }

struct Guild {
  int point{};
  float rate{};
  std::string name;
  std::optional<Art> leader;
  std::optional<std::vector<Art>> arts;
  DateTime end;

  DateTime EndTime() const { return end; }
  void SetEndTime(DateTime time) { end = time; }
};
void InWireOrder(FlatStream& wire, Guild& guild) {
  wire(guild.point, guild.rate, guild.name, guild.leader);
  // A field that is switched off takes up no byte, not even a marker, so a reader with other
  // switches would take the next field for it.
  if (wire.Has("Arts")) wire(guild.arts);
  // The end time goes through its getter and setter instead of the member itself.
  wire.Through(guild, &Guild::EndTime, &Guild::SetEndTime);
}

const FlatStream::Switches withArts = [](std::string_view content) { return content == "Arts"; };

}  // namespace

TEST(FlatStream, ReadsEveryFormThatAServerMayChoose) {
  // 2^32 + 5, a whole number for a float, nil for a text and for a record, a list with a gap, a day, and a rest.
  const auto record = "\xff\xd3\0\0\0\1\0\0\0\5\xfe\xc0\xc0\3\7\x0a\0\1\x0c\xce\0\1\x51\x80\xc1"s;
  // The four headers announce 0, 15, 100 and 4294967295 entries for the same record. All must be
  // accepted, so the announced count does not matter.
  for (const auto& header : {"\x90"s, "\x9f"s, "\xdc\0\x64"s, "\xdd\xff\xff\xff\xff"s}) {
    std::string error;
    const auto guild = FlatReader::Read<Guild>(header + record, withArts, error);
    ASSERT_TRUE(guild) << error;
    // 2^32 + 5 keeps its low 32 bits, which are 5; nil for a text becomes an empty one.
    EXPECT_EQ(std::tuple(guild->point, guild->rate, guild->name), std::tuple(5, -2.f, ""));
    EXPECT_FALSE(guild->leader);
    ASSERT_EQ(guild->arts.value().size(), 3u);
    // The gap in the list becomes a default entry with id 0 and keeps its place, so later entries
    // do not move up.
    EXPECT_EQ(std::tuple(guild->arts->at(0).id, guild->arts->at(1).id, guild->arts->at(2).id), std::tuple(10, 0, 12));
    // A day after the start of 1970 reads as 09:00, because the stream counts UTC seconds and the
    // record holds Japan's time.
    EXPECT_EQ(guild->end, DateTime(1970, 1, 2, 9, 0, 0));
  }
}

TEST(FlatStream, WhatDoesNotFitGivesNoRecord) {
  struct Case {
    const char* what;
    std::string bytes;
    // An absent record is a proper answer and leaves the error empty; in the other cases the error
    // must be filled.
    bool isDamaged = true;
  };
  for (const auto& [what, bytes, isDamaged] : std::vector<Case>{
           {"no record", "\xc0"s, false},
           {"an absent record", "\x91\0"s, false},
           {"nothing", ""s},
           {"no header", "\1\1\1\xa0\0\0\0"s},
           {"half a header", "\xdc\0"s},
           {"an early end", "\x91\1\1\1\xa0\0\0"s},
           {"nil for a number", "\x91\1\xc0\1\xa0\0\0\0"s},
           {"a text for a marker", "\x91\1\1\1\xa0\xa0\0\0"s},
           {"a number for a text", "\x91\1\1\1\1\0\0\0"s},
           {"nil for a count", "\x91\1\1\1\xa0\0\xc0\0"s},
           {"a negative count", "\x91\1\1\1\xa0\0\xff\0"s},
           {"a count beyond the end", "\x91\1\1\1\xa0\0\xce\x7f\xff\xff\xff\0"s},
           {"nil for a time", "\x91\1\1\1\xa0\0\0\xc0"s},
           {"a signed time", "\x91\1\1\1\xa0\0\0\xd0\1"s},
           {"a time of 64 bits", "\x91\1\1\1\xa0\0\0\xcf\0\0\0\0\0\0\0\1"s},
       }) {
    std::string error;
    EXPECT_FALSE(FlatReader::Read<Guild>(bytes, withArts, error)) << what;
    EXPECT_EQ(!error.empty(), isDamaged) << what;
  }
  std::string error;
  // The whole form that the cases vary is readable, so their failures come from the one thing
  // changed in them.
  EXPECT_TRUE(FlatReader::Read<Guild>("\x91\1\1\1\xa0\0\0\0"s, withArts, error)) << error;
}

TEST(FlatStream, WritesTimesUnsignedAndLeavesOutWhatIsSwitchedOff) {
  Guild guild{.point = -1, .rate = 0.5f, .name = "x", .leader = Art{9}, .arts = {{Art{4}}}};
  const auto start = "\x91\1\xff\xcb\x3f\xe0\0\0\0\0\0\0\xa1x\1\x09"s;
  // The list follows as its count 1, a marker 1 and the id 4. An end time that was never set is
  // written as 0.
  EXPECT_EQ(FlatWriter::Write(guild, withArts), start + "\1\1\4\0"s);
  guild.end = DateTime(1970, 1, 1, 9, 3, 20);
  // 9:03:20 less nine hours is 200 seconds, which fit one unsigned byte. Without switches the list
  // is left out entirely.
  EXPECT_EQ(FlatWriter::Write(guild, {}), start + "\xcc\xc8"s);
}

}  // namespace Engine
