#pragma once
#include <functional>
#include <span>

#include "engine/core/Geometry.h"
#include "engine/data/Json.h"
#include "engine/motion/Clip.h"

// What the files of rigs and effects share. They are used whole or not at all: everything here throws
// std::runtime_error with the reason when something makes no sense. Safe on any thread.
namespace Engine::StrictReader {

[[noreturn]] void Refuse(const std::string& reason);

// These two don't throw: what goes wrong is logged with the name. The first then gives none.
std::optional<Json> Parse(std::string_view text, const std::string& name);
void ReadFile(const Json& file, const std::string& name, const std::function<void()>& read);
// Puts the name of what is being read before the reason.
void Within(const std::string& name, const std::function<void()>& read);

void AllowOnly(const Json& object, std::initializer_list<std::string_view> keys);
// The first with the members of the second over it; "tracks" and "particles" are merged in the same way.
Json Overlaid(Json below, const Json& above);
// The members of an object, each over the earlier one that it names with "like".
Json WithLikes(const Json& members);

Color ReadColor(const Json& value);  // "#ff8800" or "#ff8800 0.5"; white when missing
Rect ReadRect(const Json& value);

// "length", or else the time of the last key among "tracks" and "events".
double LengthOf(const Json& clip);
// Keys, a constant or a wave over the clip's length. Keys without an easing have the clip's "ease".
Curve ReadTrack(const Json& track, const Json& clip);

// The place of the one with that name; -1 when there is none.
template <class T>
int IndexOf(const std::vector<T>& all, std::string_view name) {
  const auto found = std::ranges::find(all, name, &T::name);
  return found == all.end() ? -1 : static_cast<int>(found - all.begin());
}
template <class T>
size_t Need(const std::vector<T>& all, const std::string& name, const std::string& kind) {
  const int index = IndexOf(all, name);
  if (index < 0) Refuse("there is no " + kind + " \"" + name + "\"");
  return static_cast<size_t>(index);
}

}  // namespace Engine::StrictReader
