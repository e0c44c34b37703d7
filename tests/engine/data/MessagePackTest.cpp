/*
 * Checks how records are packed, unpacked and turned into JSON. The RECORD lists drive all of
 * these, so a field takes part by being named there. Packing has a server and a client form, and
 * reading accepts both. Unpacking goes by key, converts between number forms and skips unknown
 * keys, but stops at a value that does not fit and names the path to it.
 */
#include <gtest/gtest.h>

#include "engine/data/Format.h"
#include "engine/data/MessagePack.h"
#include "engine/data/RecordJson.h"
#include "engine/data/Text.h"

namespace Engine {

// Spaces only separate the groups for the reader. The digits must come in pairs, since a single
// last one would be read as a byte of its own.
static std::string Bytes(const std::string& hexadecimal) {
  std::string bytes, digits = Replace(hexadecimal, " ", "");
  for (size_t i = 0; i < digits.size(); i += 2) bytes += static_cast<char>(std::stoi(digits.substr(i, 2), nullptr, 16));
  return bytes;
}

static std::string Hexadecimal(std::string_view bytes) {
  std::string text;
  // The unsigned type keeps bytes above 7f from becoming negative numbers.
  for (unsigned char byte : bytes) text += FormatNumber(byte, "x2");
  return text;
}

ENUM(Rarity, None, Rare = 3)
struct CardBase {
  int8_t level{};
  RECORD(CardBase, level)
};
struct Card : CardBase {
  int cardId{};
  uint32_t flags{};
  std::string name;
  // Optional, so that null and an empty text stay different.
  std::optional<std::string> note;
  Rarity rarity{};
  DateTime createdTime;
  float rate{};
  RECORD(Card, cardId, flags, name, note, rarity, createdTime, rate)
};
struct Answer {
  std::vector<Card> cards;
  std::optional<Card> best;
  std::map<int, std::string> names;
  int64_t total{};
  bool isLast{};
  RECORD(Answer, cards, best, names, total, isLast)
};

TEST(MessagePack, WritesTheSmallestFormOfAFieldsSign) {
  PackWriter out;
  auto written = [&](auto write) {
    out.bytes.clear();
    write();
    // Nine bytes hold the longest number form, a marker and eight bytes, and keep the long texts
    // below out of the comparison.
    return Hexadecimal(out.bytes.substr(0, 9));
  };
  // A signed field stays with signed forms: 200 is too large for a signed byte and takes two,
  // whereas the unsigned form below needs one.
  const std::pair<int64_t, const char*> numbers[] = {{127, "7f"},           {-32, "e0"},
                                                     {-33, "d0df"},         {200, "d100c8"},
                                                     {40000, "d200009c40"}, {INT64_MIN, "d38000000000000000"}};
  for (auto [number, expected] : numbers) EXPECT_EQ(written([&] { out.Signed(number); }), expected);
  const std::pair<uint64_t, const char*> unsignedNumbers[] = {
      {127, "7f"}, {200, "ccc8"}, {40000, "cd9c40"}, {0x80000000, "ce80000000"}, {UINT64_MAX, "cfffffffffffffffff"}};
  for (auto [number, expected] : unsignedNumbers) EXPECT_EQ(written([&] { out.Unsigned(number); }), expected);
  EXPECT_EQ(written([&] { out.Text(std::string(31, 'a')); }).substr(0, 4), "bf61");
  // 31 bytes are the most that a one-byte header can announce. From 32 on the 16-bit length
  // follows directly, without the 8-bit form.
  EXPECT_EQ(written([&] { out.Text(std::string(32, 'a')); }).substr(0, 8), "da002061");
  EXPECT_EQ(written([&] { out.Text(std::string(65536, 'a')); }).substr(0, 12), "db0001000061");
}

TEST(MessagePack, WritesARecordsOwnFieldsBeforeThoseOfItsBase) {
  Card card;
  card.cardId = 1;
  card.rarity = Rarity::Rare;
  // The wire holds whole seconds, so the 999 milliseconds are dropped and 1704067200 remains.
  card.createdTime = DateTime(2024, 1, 1, 0, 0, 0, 999, DateTime::Kind::Utc);
  EXPECT_EQ(
      PackToJson(Pack(card))->Write(),
      R"({"cardId":1,"flags":0,"name":"","note":null,"rarity":{"value__":3},"createdTime":1704067200,"rate":0,"level":0})");
}

TEST(MessagePack, ReadsWhatTheServerWrites) {
  Answer answer{.cards = {Card(), Card()}, .names = {{7, "seven"}}, .total = 1ll << 40, .isLast = true};
  answer.cards[1].name = "a name too long to stand inside";
  answer.cards[1].note = "";
  for (auto& card : answer.cards) card.createdTime = DateTime(2024, 1, 1, 9);
  answer.cards[1].rarity = Rarity::Rare;
  // One record receives all the readings, so its lists must be replaced and not added to.
  Answer read;
  std::string error;
  for (auto sender : {PackedBy::Server, PackedBy::Client}) {
    ASSERT_TRUE(Unpack(Pack(answer, sender), read, error)) << error;
    EXPECT_EQ(read.cards[1].name, answer.cards[1].name);
    EXPECT_EQ(read.cards[1].rarity, Rarity::Rare);
    EXPECT_EQ(read.cards[1].note, "");
    EXPECT_EQ(read.names, answer.names);
  }
  answer.cards[0].createdTime = DateTime();
  ASSERT_TRUE(Unpack(Pack(answer, PackedBy::Server), read, error)) << error;
  // A time that was never set must come back as unset, or the two texts would differ.
  EXPECT_EQ(ToJson(read), ToJson(answer));
}

TEST(MessagePack, ReadsOtherFormsAndDropsUnknownKeys) {
  // {"new": [{"a": 1}], "rate": 1 as int64, "rarity": "Rare", "createdTime": 0, "cardId": 5 as uint64, "name": str8
  // "x"}
  const std::string bytes = Bytes(
      "86 a36e6577 9181a16101 a472617465 d30000000000000001 a6726172697479 a452617265 ab6372656174656454696d65 00 "
      "a6636172644964 cf0000000000000005 a46e616d65 d90178");
  Card card;
  std::string error;
  ASSERT_TRUE(Unpack(bytes, card, error)) << error;
  EXPECT_EQ(card.createdTime, DateTime(1970, 1, 1, 9)) << "Japan's clock";
  EXPECT_EQ(std::tuple(card.rate, card.rarity, card.cardId, card.name),
            std::tuple(1.0f, Rarity::Rare, 5, std::string("x")));
}

// Servers send these for an empty map or record, and the whole answer was refused.
TEST(MessagePack, ReadsAnEmptyArrayAsAnEmptyMapOrRecord) {
  Answer answer;
  std::string error;
  // "total" stands last, so its 7 is found only if the empty arrays before it were consumed
  // exactly.
  const std::string bytes = Bytes("84 a462657374 90 a56e616d6573 90 a56361726473 9190 a5746f74616c 07");
  EXPECT_TRUE(Unpack(bytes, answer, error)) << error;
  EXPECT_TRUE(FromJson(*PackToJson(bytes), answer, error)) << error;
  EXPECT_EQ(answer.total, 7);
}

TEST(MessagePack, RefusesWhatDoesNotFit) {
  // Byte 80 is 128, one more than a signed 8-bit level can hold. An array that claims 4294967295
  // entries with nothing behind it is refused, as is a map that ends before its announced second
  // key. Even an unknown key's value has to be complete.
  const std::pair<std::string, const char*> cases[] = {
      {"", "expected a record"},
      {"81a56361726473 9181a56c6576656c cc80", "cards.0.level: expected a number that fits"},
      {"81a56361726473 9181ab6372656174656454696d65 ff", "cards.0.createdTime: expected the seconds"},
      {"81a56361726473 9181a6726172697479 a141", "cards.0.rarity: expected a member's name"},
      {"81a56361726473 ddffffffff", "cards: expected an array"},
      {"81a56361726473 01", "cards: expected an array"},
      {"81a5746f74616c cfffffffffffffffff", "total: expected a number that fits"},
      {"82a5746f74616c 01", "expected a key"},
      {"81a178 92c0", "damaged"},
      {"810102", "expected a key"},
      {"81a5746f74616c 01 c0", "expected the end"},
  };
  for (auto& [bytes, expected] : cases) {
    Answer answer;
    std::string error;
    EXPECT_FALSE(Unpack(Bytes(bytes), answer, error)) << bytes;
    // Only the beginning is compared, since a message may go on with what was found.
    EXPECT_TRUE(error.starts_with(expected)) << error << " instead of " << expected;
  }
}

TEST(RecordJson, SaysWhichValueIsWrong) {
  Answer answer;
  std::string error;
  // Enum members may be given by name, times as text and number keys as text. Fields that are
  // absent raise no error.
  EXPECT_TRUE(FromJson(*Json::Parse(R"({"cards":[{"rarity":"Rare","createdTime":"2024/3/5"}],"names":{"3":"x"}})"),
                       answer, error));
  EXPECT_EQ(answer.cards[0].createdTime, DateTime(2024, 3, 5));
  EXPECT_EQ(answer.names[3], "x");
  EXPECT_FALSE(FromJson(*Json::Parse(R"({"cards":[{},{"level":300}]})"), answer, error));
  // The path leads through the list's name and the index from 0, so 1 is the second card.
  EXPECT_EQ(error, "cards: 1: level: expected a number that fits, found 300");
}

TEST(RecordJson, LogsHideSecretsAndWhatPlayersWrite) {
  // The null token stays null, so a log still shows that there was no value to hide. Secrets are
  // masked at any depth, while harmless neighbours such as "cueName" stay readable.
  auto json = *Json::Parse(
      R"({"sessionId":"abc","actionToken":null,"payload":[{"cryptKey":"x","cueName":"y","certificationCode":"7"}]})");
  EXPECT_EQ(
      ToLogText(json),
      R"({"sessionId":"***","actionToken":null,"payload":[{"cryptKey":"***","cueName":"y","certificationCode":"***"}]})");
  EXPECT_EQ(ToLogText(*Json::Parse(R"({"chatMessage":"I moved"})")), R"({"chatMessage":"***"})");
  // A byte that is no valid UTF-8 is replaced, so the log line stays readable text.
  EXPECT_EQ(ToLogText(Json("a\xff")), "\"a\uFFFD\"");
  // Very long texts are shortened, so one answer cannot flood the log.
  EXPECT_LT(ToLogText(Json(std::string(100'000, 'a'))).size(), 21'000u);
}

}  // namespace Engine
