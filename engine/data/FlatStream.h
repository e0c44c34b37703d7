#pragma once
#include <functional>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/data/MessagePack.h"

namespace Engine {

// Records as one flat run of MessagePack tokens, without names or nesting. An array header, whose count means nothing,
// opens it. A record is a marker (0 or nil when it is absent) and then its fields; a list is a count and its entries.
// Times are unsigned seconds since 1970 and read as Japan's clock readings.
//
// One function in a record's namespace lists its fields in their order, for reading and for writing alike:
//
//   void InWireOrder(FlatStream& wire, GuildData& guild) {
//     wire(guild.guildDataId, guild.pointRate, guild.members);
//     if (wire.Has("ColosseumV2")) wire(guild.siegeWinCount);
//     wire.Through(guild, &GuildData::EndTime, &GuildData::SetEndTime);
//   }
//
// A record that is absent leaves a std::optional empty, and any other field or entry as it was made.
class FlatStream {
 public:
  // Which contents are switched on. Nothing in the stream says so: writer and reader must agree.
  using Switches = std::function<bool(std::string_view)>;

  bool Has(std::string_view content) const { return switches && switches(content); }

  template <class... Fields>
  void operator()(Fields&... fields) {
    (Field(fields), ...);
  }
  template <class Record, class T>
  void Through(Record& record, T (Record::*get)() const, void (Record::*set)(T)) {
    T value = isReading ? T() : (record.*get)();
    Field(value);
    if (isReading) (record.*set)(std::move(value));
  }

 protected:
  FlatStream(bool isReading, Switches switches) : isReading(isReading), switches(std::move(switches)) {}
  ~FlatStream() = default;

  virtual void Field(int64_t& number) = 0;
  virtual void Field(std::optional<int64_t>& number) = 0;
  virtual void Field(double& number) = 0;
  virtual void Field(bool& flag) = 0;
  virtual void Field(std::string& text) = 0;
  virtual void Field(DateTime& time) = 0;
  // Both give what the stream says, which is the argument while it is written.
  virtual bool Marker(bool isPresent) = 0;
  virtual size_t Count(size_t count) = 0;

 private:
  void Field(int& number);  // of a larger one, the low 32 bits
  void Field(float& number);

  template <class Record>
  void Field(Record& record) {
    if (Marker(true)) InWireOrder(*this, record);
  }
  template <class Record>
  void Field(std::optional<Record>& record) {
    if (Marker(record.has_value())) InWireOrder(*this, isReading ? record.emplace() : *record);
  }
  template <class T>
  void Field(std::vector<T>& list) {
    const size_t count = Count(list.size());
    if (isReading) list.resize(count);
    for (T& entry : list) Field(entry);
  }
  // A list that is absent while its content is switched off.
  template <class T>
  void Field(std::optional<std::vector<T>>& list) {
    std::vector<T> none;
    Field(isReading ? list.emplace() : list ? *list : none);
  }

  const bool isReading;
  const Switches switches;
};

// After the first token that doesn't fit, every field stays as it is and every record and list is absent.
class FlatReader final : public FlatStream {
 public:
  // None when the stream holds no record, or is damaged; the error then says how. What follows the record isn't read.
  template <class Record>
  static std::optional<Record> Read(std::string_view bytes, Switches switches, std::string& error) {
    FlatReader reader(bytes, std::move(switches));
    std::optional<Record> record;
    if (reader.Open()) reader(record);
    error = std::move(reader.error);
    return error.empty() ? std::move(record) : std::nullopt;
  }

 private:
  FlatReader(std::string_view bytes, Switches switches)
      : FlatStream(true, std::move(switches)), bytes(bytes), in(bytes) {}

  bool Open();
  PackToken Next();
  bool Expect(bool fits, std::string_view what);

  void Field(int64_t& number) override;
  void Field(std::optional<int64_t>& number) override;
  void Field(double& number) override;
  void Field(bool& flag) override;
  void Field(std::string& text) override;
  void Field(DateTime& time) override;
  bool Marker(bool isPresent) override;
  size_t Count(size_t count) override;

  const std::string_view bytes;
  PackReader in;
  std::string error;
};

class FlatWriter final : public FlatStream {
 public:
  template <class Record>
  static std::string Write(const Record& record, Switches switches) {
    FlatWriter writer(std::move(switches));
    writer.out.Array(1);
    writer(const_cast<Record&>(record));  // only a reader changes fields
    return std::move(writer.out.bytes);
  }

 private:
  explicit FlatWriter(Switches switches) : FlatStream(false, std::move(switches)) {}

  void Field(int64_t& number) override { out.Signed(number); }
  void Field(std::optional<int64_t>& number) override {
    if (number)
      out.Signed(*number);
    else
      out.Nil();
  }
  void Field(double& number) override { out.Double(number); }
  void Field(bool& flag) override { out.Bool(flag); }
  void Field(std::string& text) override { out.Text(text); }
  void Field(DateTime& time) override;  // one that was never set is 0
  bool Marker(bool isPresent) override;
  size_t Count(size_t count) override;

  PackWriter out;
};

}  // namespace Engine
