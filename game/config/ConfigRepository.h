#pragma once
#include "common/data/StoredValueBase.h"
#include "game/Varek.h"

namespace Varek::Config {

// The sections of the server's configuration that are stored settings, as the last download left them, also one of an
// earlier run. A section is found by its record, or by the model that has answers of its own:
//
//   ConfigRepository::Get<Data::User::UserConfigValue>().moneyLimit
//   ConfigRepository::Get<GuildConfigModel>().HighestRank()
//
// One that is not stored is a fresh record, with a warning. References hold until the next download. Main thread only.
class ConfigRepository {
 public:
  template <class T>
  static const T& Get() {
    using Section = typename T::RecordSelf;
    static auto& section = *new T;
    static auto& source = *new Source;
    if (source.HasChanged(RecordTypeOf<Section>())) section = T{StoredValueBase::GetValue<Section>()};
    return section;
  }

 private:
  struct Source {
    bool HasChanged(const RecordType& section);

    uint64_t changes = 0;
    std::optional<std::string> text;
  };
};

}  // namespace Varek::Config

namespace Varek {
using Config::ConfigRepository;
}  // namespace Varek
