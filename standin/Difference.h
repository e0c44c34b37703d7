#pragma once
#include "engine/data/Json.h"

namespace Standin {

// What makes one JSON value of another, short also where a long one has changed deep inside: [value] is a new one as a
// whole, {key: difference, …} changes inside an object, and [index, difference, index, difference, …] inside a list.
Engine::Json Difference(const Engine::Json& before, const Engine::Json& after);

inline bool IsWhole(const Engine::Json& difference) { return difference.IsArray() && difference.Size() == 1; }

// Brings a value up to date. It may have missed earlier changes; what these have added stays missing.
void Apply(const Engine::Json& difference, Engine::Json& value);

// For changes in place, which Json itself offers for objects only.
Engine::Json& ItemIn(Engine::Json& list, size_t index);

}  // namespace Standin
