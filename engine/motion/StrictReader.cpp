/*
 * Reads motion files strictly: where CurveReader logs a fault and goes on, the functions here call
 * Refuse(), which throws. Within() puts the name of the place before the reason, and ReadFile()
 * catches the error and logs it with the file's name. Tracks are checked and their colours turned
 * into numbers before ReadCurve() sees them, so its lookup of colour names isn't reached from
 * here.
 */
#include "engine/motion/StrictReader.h"

#include <numbers>
#include <stdexcept>

#include "engine/core/Log.h"
#include "engine/data/Text.h"
#include "engine/motion/CurveReader.h"

namespace Engine::StrictReader {

namespace {

constexpr double largestNumber = 1e5, shortestLoop = 0.01;
constexpr int keysOfWave = 24, mostRounds = 50;

void CheckNumbers(const Json& json) {
  // Applies to both signs and at every depth; exactly 100000 still passes.
  if (std::abs(json.Double()) > largestNumber) Refuse(json.Write() + " is too large");
  for (const Json& item : json.Items()) CheckNumbers(item);
  for (const auto& member : json.Members()) CheckNumbers(member.value);
}

// [10, 20] is one constant value, [[0, 10], [1, 20]] is a list of keys.
bool IsKeys(const Json& track) { return track[0].IsArray(); }

// Colours become numbers here: the theme's names belong to the main thread.
Json Key(double time, const Json& value, const Json& ease) {
  if (!ease.IsNull() && !EaseNamed(ease.Text())) Refuse("there is no easing " + ease.Write());
  if (value.IsNull() || value.IsObject()) Refuse("a key has no value");
  if (!value.IsText()) return Json::Array({time, value, ease});
  const Color color = ReadColor(value);
  return Json::Array({time, Json::Array({color.r, color.g, color.b, color.a}), ease});
}

Curve ReadWave(const Json& wave, double length) {
  AllowOnly(wave, {"wave", "around", "rounds", "lag"});
  const Vector2 height = ReadVector(wave["wave"]), middle = ReadVector(wave["around"]);
  // Two rounds over 3 s make 48 steps of 0.0625 s, and 49 keys with the one at the end. As the
  // rounds are whole, the last value meets the first and the wave can loop.
  const int count = std::clamp(wave["rounds"].Int(1), 1, mostRounds) * keysOfWave;
  Curve curve;
  for (int i = 0; i <= count; i++) {
    // The lag is a share of a round: with 0.25 the wave begins at its lowest point, the middle
    // minus the height.
    const double angle = (static_cast<double>(i) / keysOfWave - wave["lag"].Double()) * 2 * std::numbers::pi;
    const Vector2 value = middle + height * static_cast<float>(std::sin(angle));
    curve.keys.push_back({length * i / count, {value.x, value.y}});
  }
  return curve;
}

}  // namespace

// This must not return: callers go on to use the value that they have just tested.
void Refuse(const std::string& reason) { throw std::runtime_error(reason); }

std::optional<Json> Parse(std::string_view text, const std::string& name) {
  std::string error;
  auto json = Json::Parse(text, &error);
  if (!json) Log::Error("{} can't be used: {}", name, error);
  return json;
}

void ReadFile(const Json& file, const std::string& name, const std::function<void()>& read) {
  try {
    // The numbers of the whole file are checked before read() acts on the first of them.
    CheckNumbers(file);
    read();
  } catch (const std::runtime_error& error) {
    Log::Error("{} can't be used: {}", name, error.what());
  }
}

void Within(const std::string& name, const std::function<void()>& read) {
  try {
    read();
  } catch (const std::runtime_error& error) {
    // Nested calls build a path, from the outermost name to the reason.
    Refuse(name + ": " + error.what());
  }
}

void AllowOnly(const Json& object, std::initializer_list<std::string_view> keys) {
  if (!object.IsObject()) Refuse("an object is expected");
  for (const auto& member : object.Members())
    if (std::ranges::count(keys, member.key) == 0) Refuse("\"" + member.key + "\" means nothing here");
}

Json Overlaid(Json below, const Json& above) {
  if (!below.IsObject() || !above.IsObject()) return above;
  for (const auto& [key, value] : above.Members())
    below.Set(key, key == "tracks" || key == "particles" ? Overlaid(below[key], value) : value);
  return below;
}

Json WithLikes(const Json& members) {
  Json whole = Json::Object();
  for (const auto& [name, value] : members.Members()) {
    const std::string& like = value["like"].Text();
    // Only members already in `whole` can be named, which rules out circles. Chains work, since
    // those are stored with their own likeness applied.
    if (value.Has("like") && !whole.Has(like)) Refuse(name + ": nothing before it is named " + value["like"].Write());
    whole.Set(name, value.Has("like") ? Overlaid(whole[like], value) : value);
  }
  return whole;
}

Color ReadColor(const Json& value) {
  if (value.IsNull()) return {};
  const auto words = Split(value.Text(), " ", Pieces::NotEmpty);
  const auto color = words.empty() ? std::nullopt : Color::FromHtml(words[0]);
  const auto alpha = words.size() > 1 ? ParseDouble(words[1]) : 1;
  // Written this way round, the range test refuses a NaN as well.
  if (!color || !alpha || !(*alpha >= 0 && *alpha <= 1)) Refuse(value.Write() + " is no colour");
  // The second word scales the colour's own alpha: "#ff8800 0.5" is half as opaque as "#ff8800".
  return color->WithAlpha(color->a * static_cast<float>(*alpha));
}

Rect ReadRect(const Json& value) {
  const Rect rect{value[0].Float(), value[1].Float(), value[2].Float(), value[3].Float()};
  if (rect.IsEmpty()) Refuse("\"rect\" needs x, y, width and height");
  return rect;
}

double LengthOf(const Json& clip) {
  double last = 0;
  const auto look = [&](const Json& keys) {
    for (const Json& key : keys.Items()) last = std::max(last, key[0].Double());
  };
  for (const auto& track : clip["tracks"].Members()) look(track.value);
  look(clip["events"]);
  // Without a length of its own the clip ends with its last key or event: keys up to 0.4 s and an
  // event at 0.6 s give 0.6. Zero is allowed, but not a length between zero and the shortest loop.
  const double length = clip["length"].Double(last);
  if (length < 0 || (length > 0 && length < shortestLoop)) Refuse("it is too short");
  return length;
}

Curve ReadTrack(const Json& track, const Json& clip) {
  if (track.IsObject()) return ReadWave(track, LengthOf(clip));
  if (!IsKeys(track)) return ReadCurve(Json::Array({Key(0, track, {})}), {});
  Json keys = Json::Array();
  // The easing of a key goes before the one given for the whole clip.
  for (const Json& key : track.Items()) keys.Add(Key(key[0].Double(), key[1], key[2].IsNull() ? clip["ease"] : key[2]));
  return ReadCurve(keys, {});
}

}  // namespace Engine::StrictReader
