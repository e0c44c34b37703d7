#pragma once
#include <span>

#include "engine/data/Record.h"
#include "game/Varek.h"

namespace Varek::Net::Http::Common {

// The tables of these records, to be named as those that an answer drops.
template <class... Records>
inline constexpr const RecordType* tablesOf[] = {&Engine::recordType<Records>...};
using Tables = std::span<const RecordType* const>;

// Drops the tables, and stores every record that the answer holds.
//
// Cards, warehouse, jobs and items are fetched whole when their table is empty. Single rows would pass for all that the
// player has, so they are left out of an empty table; an answer that brings the whole list says so by dropping it.
void StoreAnswer(const void* answer, const ValueType& type, Tables dropped);
template <class Answer>
void StoreAnswer(const Answer& answer, Tables dropped = {}) {
  StoreAnswer(&answer, valueType<Answer>, dropped);
}

}  // namespace Varek::Net::Http::Common

namespace Varek {
using Net::Http::Common::StoreAnswer;
using Net::Http::Common::tablesOf;
}  // namespace Varek
