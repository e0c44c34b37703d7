#include <cstdlib>

#include "framework/http/brisc/BriscBody.h"

// Deciphered answers of the server, into a record with every kind of field.
namespace Korvo {

ENUM(FuzzedRank, None, High = 7)

struct FuzzedRow {
  int8_t small{};
  uint64_t large{};
  double rate{};
  std::string name;
  std::optional<std::string> note;
  FuzzedRank rank{};
  DateTime createdTime;
  std::map<int, std::string> names;
  std::vector<FuzzedRow> rows;
  RECORD(FuzzedRow, small, large, rate, name, note, rank, createdTime, names, rows)
};

}  // namespace Korvo

extern "C" int LLVMFuzzerTestOneInput(const uint8_t* data, size_t size) {
  using namespace Korvo;
  const std::string_view bytes(reinterpret_cast<const char*>(data), size);
  if (const auto json = PackToJson(bytes)) ToLogText(*json);

  BriscResContainer<FuzzedRow> answer, again;
  std::string error;
  if (!Unpack(bytes, answer, error)) return 0;
  // What was understood survives being written and read.
  if (!Unpack(Pack(answer, PackedBy::Server), again, error) || ToJson(again).Write() != ToJson(answer).Write()) abort();
  return 0;
}
