/*
 * Translates the fields that a record lists into MessagePack tokens and back. Reading starts with
 * Open, which steps over the array header; then each Field takes one token and checks its type.
 * The first mismatch is kept in error, and from then on Next gives default tokens and reads no
 * further. The writer appends to out in the same order.
 */
#include "engine/data/FlatStream.h"

#include <fmt/core.h>

#include <algorithm>

namespace Engine {
namespace {

using Type = PackToken::Type;

// What Japan's clocks showed at second 0.
DateTime JapanEpoch() { return DateTime(1970, 1, 1, 9, 0, 0); }

// Of the array header that opens with this byte; 0 when it is none.
size_t ArrayHeaderSize(uint8_t head) {
  if (head >= 0x90 && head <= 0x9f) return 1;
  // The head byte plus a count of two or four bytes.
  return head == 0xdc ? 3 : head == 0xdd ? 5 : 0;
}

bool OpensUnsigned32(uint8_t head) { return head < 0x80 || (head >= 0xcc && head <= 0xce); }

}  // namespace

void FlatStream::Field(int& number) {
  int64_t wide = number;
  Field(wide);
  // Written back only when reading, because FlatWriter passes records that are really const.
  if (isReading) number = static_cast<int>(wide);
}

void FlatStream::Field(float& number) {
  double wide = number;
  Field(wide);
  if (isReading) number = static_cast<float>(wide);
}

// ---- Reading

// PackReader would hold the header's count against the bytes that follow.
bool FlatReader::Open() {
  const size_t header = bytes.empty() ? 0 : ArrayHeaderSize(bytes.front());
  if (header == 0 || header > bytes.size()) {
    // Nil in place of the array means there is no record and is no error.
    Expect(Next().Is(Type::Nil), "an array");
    return false;
  }
  in = PackReader(bytes.substr(header));
  return true;
}

PackToken FlatReader::Next() { return error.empty() ? in.Next() : PackToken(); }

bool FlatReader::Expect(bool fits, std::string_view what) {
  if (!fits && error.empty()) error = fmt::format("expected {} with {} bytes left", what, in.BytesLeft());
  return fits;
}

void FlatReader::Field(int64_t& number) {
  const auto token = Next();
  if (Expect(token.Is(Type::Integer), "a number")) number = static_cast<int64_t>(token.integer);
}

void FlatReader::Field(std::optional<int64_t>& number) {
  const auto token = Next();
  // Nil leaves the number as it was.
  if (!token.Is(Type::Nil) && Expect(token.Is(Type::Integer), "a number")) number = static_cast<int64_t>(token.integer);
}

void FlatReader::Field(double& number) {
  const auto token = Next();
  if (token.Is(Type::Real)) {
    number = token.real;
  } else if (Expect(token.Is(Type::Integer), "a number")) {
    // The token holds a negative number as unsigned bits. Without the signed step -1 would become
    // about 1.8e19.
    number = token.isNegative ? static_cast<double>(static_cast<int64_t>(token.integer))
                              : static_cast<double>(token.integer);
  }
}

void FlatReader::Field(bool& flag) {
  const auto token = Next();
  if (Expect(token.Is(Type::Bool), "true or false")) flag = token.integer != 0;
}

void FlatReader::Field(std::string& text) {
  const auto token = Next();
  if (!token.Is(Type::Nil) && Expect(token.Is(Type::Text), "a text")) text = token.text;
}

void FlatReader::Field(DateTime& time) {
  // Looks at the token's first byte before Next uses it up, since signed and 64-bit forms are
  // refused for times.
  const bool isUnsigned = in.BytesLeft() > 0 && OpensUnsigned32(bytes[bytes.size() - in.BytesLeft()]);
  const auto token = Next();
  if (Expect(isUnsigned && token.Is(Type::Integer), "the seconds of a time"))
    time = JapanEpoch() + TimeSpan(static_cast<int64_t>(token.integer) * TimeSpan::PerSecond);
}

bool FlatReader::Marker(bool) {
  std::optional<int64_t> marker;
  Field(marker);
  // Nil and 0 both mean absent.
  return marker.value_or(0) != 0;
}

// Every entry takes a byte at least.
size_t FlatReader::Count(size_t) {
  const auto token = Next();
  // A damaged count fails here, before the list is resized to it.
  return Expect(token.Is(Type::Integer) && token.integer <= in.BytesLeft(), "the length of a list") ? token.integer : 0;
}

// ---- Writing

void FlatWriter::Field(DateTime& time) {
  const bool isJapan = time.GetKind() == DateTime::Kind::Unspecified;
  // An Unspecified time is taken as Japan's reading, so 09:00 on 1970-01-01 gives 0; the other
  // kinds go by their instant.
  const int64_t seconds = isJapan ? (time - JapanEpoch()).ticks / TimeSpan::PerSecond : time.ToUnixSeconds();
  // Earlier times become 0, and those past 32 bits the highest value.
  out.Unsigned(static_cast<uint64_t>(std::clamp<int64_t>(seconds, 0, UINT32_MAX)));
}

bool FlatWriter::Marker(bool isPresent) {
  // Returning the argument lets the shared templates branch alike for reading and writing.
  out.Unsigned(isPresent);
  return isPresent;
}

size_t FlatWriter::Count(size_t count) {
  out.Unsigned(count);
  return count;
}

}  // namespace Engine
