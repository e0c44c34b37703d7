/*
 * Writes down what has changed between two JSON values, and replays that on a value. Difference
 * and its two helpers call each other down to the deepest change; Apply follows the same nesting
 * and tells the forms apart by type and size.
 */
#include "standin/Difference.h"

#include <map>

namespace Standin {

using Engine::Json;

// [1, 2] to [1, 5, 7] gives [1, [5], 2, [7]]. Index and change come in pairs, so the even size
// can't be taken for the single item of a whole value.
static Json InsideList(const Json& before, const Json& after) {
  Json inside = Json::Array();
  for (size_t i = 0; i < after.Size(); i++)
    if (i >= before.Size() || before[i] != after[i])
      inside.Add(i).Add(i < before.Size() ? Difference(before[i], after[i]) : Json::Array({after[i]}));
  return inside;
}

// None when something is gone.
static Json InsideObject(const Json& before, const Json& after) {
  std::map<std::string_view, const Json*> former;
  for (const auto& [key, value] : before.Members()) former.emplace(key, &value);
  std::vector<Json::Member> inside;
  for (const auto& [key, value] : after.Members()) {
    const auto found = former.find(key);
    if (found == former.end())
      inside.push_back({key, Json::Array({value})});
    else if (*found->second != value)
      inside.push_back({key, Difference(*found->second, value)});
    if (found != former.end()) former.erase(found);
  }
  // Keys left over are gone from the new value, which this form can't express: the null makes
  // Difference give the value whole. {a: 1} to {b: 1} ends here although the sizes agree.
  return former.empty() ? Json::Object(std::move(inside)) : Json();
}

Json Difference(const Json& before, const Json& after) {
  Json inside;
  if (before.Size() && before.Size() <= after.Size() && before.GetType() == after.GetType())
    inside = before.IsArray() ? InsideList(before, after) : InsideObject(before, after);
  return inside.IsNull() ? Json::Array({after}) : inside;
}

Json& ItemIn(Json& list, size_t index) { return const_cast<Json&>(std::as_const(list)[index]); }

void Apply(const Json& difference, Json& value) {
  if (difference.IsObject()) {
    if (!value.IsObject()) value = Json::Object();
    for (const auto& [key, inside] : difference.Members()) Apply(inside, value.Edit(key));
  } else if (IsWhole(difference)) {
    value = difference[0];
  } else if (value.IsArray()) {
    for (size_t i = 0; i < difference.Size(); i += 2) {
      const auto index = static_cast<size_t>(difference[i].Int64());
      const Json& inside = difference[i + 1];
      // Beyond the end an item can be added if it came whole; a change inside an item that was
      // missed has nothing to work on.
      if (index < value.Size())
        Apply(inside, ItemIn(value, index));
      else if (IsWhole(inside))
        value.Add(inside[0]);
    }
  }
}

}  // namespace Standin
