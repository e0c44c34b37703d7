/*
 * Turns the JSON description of an animator into the shared data that state machines run on.
 * Parameters are read first, because conditions refer to them by index; then come the base layer,
 * from the top level of the JSON, and the further layers. Within a layer the states are complete
 * before their transitions are read, so a transition may lead to a state that is written later. A
 * faulty track, transition or layer is logged and dropped while the rest is kept.
 */
#include "engine/motion/AnimatorReader.h"

#include <algorithm>

#include "engine/core/Log.h"
#include "engine/motion/CurveReader.h"

namespace Engine {

namespace {

using Kind = AnimatorData::Kind;
using Comparison = AnimatorData::Comparison;

// Good for one Read: the data is a member that a second call would add to.
class Reader {
 public:
  explicit Reader(const std::string& origin) : origin(origin) {}

  std::shared_ptr<AnimatorData> Read(const Json& json) {
    ReadParameters(json["parameters"]);
    ReadLayer("Base Layer", json);
    for (const auto& [name, layer] : json["layers"].Members()) ReadLayer(name, layer);
    // A layer without states is not in the list, so those after it move up by one index.
    return data->layers.empty() ? nullptr : data;
  }

 private:
  // Returns nothing, which lets void functions complain and leave in one statement.
  template <class... Args>
  void Complain(fmt::format_string<Args...> format, Args&&... args) {
    Log::Warning("{}: {}", origin, fmt::format(format, std::forward<Args>(args)...));
  }

  void ReadParameters(const Json& json) {
    // An empty object counts as authored parameters: the animator is then closed and has none.
    data->isOpen = !json.IsObject();
    for (const auto& [name, initial] : json.Members()) {
      const bool isInteger = initial.GetType() == Json::Type::Integer;
      // The JSON type decides, not the value. A text makes a trigger whatever it says; what is
      // neither text nor number, null included, becomes a flag.
      const Kind kind = initial.IsText()     ? Kind::Trigger
                        : isInteger          ? Kind::Integer
                        : initial.IsNumber() ? Kind::Float
                                             : Kind::Bool;
      data->parameters.push_back({name, kind, initial.Bool() ? 1 : initial.Float()});
    }
  }

  void ReadLayer(const std::string& name, const Json& json) {
    AnimatorData::Layer layer{.name = name};
    for (const auto& [stateName, state] : json["states"].Members())
      layer.states.push_back({stateName, ReadClip(state), state["speed"].Double(1), {}, state["motion"].Text()});
    if (layer.states.empty()) return Complain("the layer \"{}\" has no states", name);
    // Transitions store positions in the list of states, so no state may be added or moved before
    // this one after they are read.
    for (auto& state : layer.states) state.transitions = ReadTransitions(json["states"][state.name]["next"], layer);
    layer.fromAnyState = ReadTransitions(json["any"], layer);
    data->layers.push_back(std::move(layer));
  }

  Clip ReadClip(const Json& json) {
    Clip clip{.loops = json["loops"].Bool()};
    for (const auto& [target, keys] : json["tracks"].Members()) {
      // Splits at the last dot: "logo/star.offset" gives the path "logo/star" and the property
      // "offset". Without a dot the path is empty, and dot + 1 wraps round to 0, so the whole text
      // is the property.
      const auto dot = target.rfind('.');
      Track track{ReadCurve(keys, origin + ": " + target), target.substr(0, dot == target.npos ? 0 : dot),
                  target.substr(dot + 1)};
      // An empty curve has to go before back() is called on its keys.
      if (track.keys.empty()) {
        Complain("the track \"{}\" has no keys", target);
        continue;
      }
      clip.length = std::max(clip.length, track.keys.back().time);
      clip.tracks.push_back(std::move(track));
    }
    for (const auto& event : json["events"].Items()) {
      // The third item is read both as text and as number; the parameter type of the called method
      // decides which one is used.
      clip.events.push_back({event[0].Double(), event[1].Text(), event[2].Text(), event[2].Double()});
      clip.length = std::max(clip.length, event[0].Double());
    }
    // Stable, so events of the same time keep their written order.
    std::ranges::stable_sort(clip.events, {}, &ClipEvent::time);
    // An authored length wins even when it is shorter than the last key or event.
    clip.length = json["length"].Double(clip.length);
    return clip;
  }

  std::vector<AnimatorData::Transition> ReadTransitions(const Json& json, const AnimatorData::Layer& layer) {
    std::vector<AnimatorData::Transition> transitions;
    const auto read = [&](const Json& each) {
      const std::string& target = each.IsText() ? each.Text() : each["to"].Text();
      const auto state = std::ranges::find(layer.states, target, &AnimatorData::State::name);
      if (state == layer.states.end()) return Complain("a transition leads to \"{}\", which is no state", target);
      AnimatorData::Transition transition{.to = static_cast<int>(state - layer.states.begin())};
      transition.fade = each["fade"].Double();
      // One bad condition drops the whole transition; leaving out just the condition would let it
      // fire too easily.
      if (!ReadConditions(each["when"], transition.conditions)) return;
      // Without conditions it waits for the end of the state, 1, unless "at" says otherwise. With
      // conditions and no "at" it may fire at any time.
      if (transition.conditions.empty() || each.Has("at")) transition.exitTime = each["at"].Double(1);
      transitions.push_back(std::move(transition));
    };
    if (json.IsArray()) {
      for (const auto& each : json.Items()) read(each);
    } else if (!json.IsNull()) {
      read(json);
    }
    return transitions;
  }

  // A missing or empty "when" succeeds with no conditions, which ReadTransitions takes as a plain
  // exit.
  bool ReadConditions(const Json& json, std::vector<AnimatorData::Condition>& conditions) {
    if (json.IsText()) return ReadCondition(json.Text(), conditions);
    return std::ranges::all_of(json.Items(), [&](const Json& each) { return ReadCondition(each.Text(), conditions); });
  }

  // "Name", "!Name" or "Name > 2".
  bool ReadCondition(std::string_view text, std::vector<AnimatorData::Condition>& conditions) {
    const bool isNegated = text.starts_with('!');
    const auto space = text.find(' ');
    const auto name = text.substr(isNegated, space == text.npos ? space : space - isNegated);
    const auto parameter = std::ranges::find(data->parameters, name, &AnimatorData::Parameter::name);
    if (parameter == data->parameters.end()) {
      Complain("the condition \"{}\" has no parameter", text);
      return false;
    }
    AnimatorData::Condition condition{static_cast<int>(parameter - data->parameters.begin()),
                                      isNegated ? Comparison::Equal : Comparison::NotEqual, 0};
    if (space != text.npos) {
      constexpr std::string_view signs[] = {"==", "!=", ">", "<"};  // as in Comparison
      const auto rest = text.substr(space + 1);
      const auto sign = std::ranges::find(signs, rest.substr(0, rest.find(' ')));
      // With no second space, find gives npos, for which substr would throw; the minimum makes it
      // an empty text instead.
      const auto value = Json::Parse(rest.substr(std::min(rest.size(), rest.find(' '))));
      if (sign == std::end(signs) || !value) {
        Complain("\"{}\" is no condition", text);
        return false;
      }
      condition.comparison = static_cast<Comparison>(sign - signs);
      condition.value = value->Bool() ? 1 : value->Float();
    }
    conditions.push_back(condition);
    return true;
  }

  // Only a reference: the text must outlive the reader, as it does within ReadAnimator.
  const std::string& origin;
  std::shared_ptr<AnimatorData> data = std::make_shared<AnimatorData>();
};

}  // namespace

AnimatorDataPtr ReadAnimator(const Json& json, const std::string& origin) { return Reader(origin).Read(json); }

}  // namespace Engine
