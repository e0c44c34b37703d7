#pragma once
#include <string>

#include "engine/data/Record.h"

namespace Standin::GuildBattle {

// A record as JSON without what is 0, empty or absent, which its readers have anyway. A recorded battle has more than a
// thousand situations of thirty members, whose text this makes five times shorter.
std::string CompactJson(const void* record, const Engine::RecordType& type);

template <class T>
std::string CompactJson(const T& record) {
  return CompactJson(&record, Engine::RecordTypeOf<T>());
}

}  // namespace Standin::GuildBattle
