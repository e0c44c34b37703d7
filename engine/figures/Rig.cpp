/*
 * Builds rigs from JSON and keeps the built-in ones. A Reader goes through the file in an order
 * where names are resolved against what has already been read: bones before slots, slots before
 * skins and tracks, motions before sets and the animator. Names become indices on the way, so
 * drawing and posing need no lookup for them. A refusal anywhere leaves the caller with an empty
 * pointer instead of half a rig.
 */
#include "engine/figures/Rig.h"

#include <mutex>

#include "engine/assets/Assets.h"
#include "engine/device/Resources.h"
#include "engine/figures/AttachmentReader.h"
#include "engine/motion/AnimatorReader.h"
#include "engine/motion/CurveReader.h"
#include "engine/motion/StrictReader.h"
#include "engine/stage/Sorting.h"

namespace Engine {

namespace {

using namespace StrictReader;
using Property = Rig::Motion::Property;

// Good for one Read, which moves the rig out. It refers to the file without copying it, so the
// file must outlive it.
class Reader {
 public:
  Reader(const Json& file, const std::string& name) : file(file) { rig.name = name; }

  Rig Read() {
    AllowOnly(file, {"scale", "pages", "bones", "slots", "skins", "motions", "sets", "animator"});
    rig.scale = file["scale"].Float(StageGraphic::PixelSize);
    // Comes before the slots, because attachments go into the last skin in the list, and those of
    // the slots themselves belong to skin 0.
    rig.skins.push_back({"default"});
    Each(file["pages"], &Reader::ReadPage);
    Each(file["bones"], &Reader::ReadBone);
    if (rig.bones.empty()) Refuse("it has no bones");
    // Kept with their likes resolved, since the skins and the choice of what shows first read the
    // slots again.
    Each(slots = WithLikes(file["slots"]), &Reader::ReadSlot);
    Each(file["skins"], &Reader::ReadSkin);
    // Waits for the skins, as they can add choices that a slot names in "shows".
    Each(slots, &Reader::ChooseFirstShown);
    Each(WithLikes(file["motions"]), &Reader::ReadMotion);
    Each(WithLikes(file["sets"]), &Reader::ReadSet);
    if (file.Has("animator")) Within("animator", [&] { ReadStates(file["animator"]); });
    return std::move(rig);
  }

 private:
  void Each(const Json& members, void (Reader::*read)(const std::string&, const Json&)) {
    for (const auto& [name, value] : members.Members()) Within(name, [&] { (this->*read)(name, value); });
  }

  void ReadPage(const std::string& name, const Json& json) {
    AllowOnly(json, {"size", "picture"});
    const Vector2 size = ReadVector(json["size"]);
    if (size.x < 1 || size.y < 1) Refuse("it needs a size");
    rig.pages.push_back({name, size, json["picture"].Text()});
  }

  void ReadBone(const std::string& name, const Json& json) {
    AllowOnly(json, {"parent", "at"});
    // Only bones read so far are searched, so a later bone, or the bone itself, is refused as
    // parent. Pose::Place relies on this order.
    const int parent =
        json.Has("parent") ? static_cast<int>(Need(rig.bones, json["parent"].Text(), "earlier bone")) : -1;
    rig.bones.push_back({name, parent, ReadVector(json["at"], parent < 0 ? Vector2() : rig.bones[parent].at)});
  }

  void ReadSlot(const std::string& name, const Json& json) {
    if (!json.IsObject()) Refuse("an object is expected");
    rig.slots.push_back({.name = name, .color = ReadColor(json["colour"]), .isAdditive = json["additive"].Bool()});
    // A slot that lists no attachments gets a single one with its own name, described by the
    // slot's words alone.
    ReadAttachments(rig.slots.back(),
                    json.Has("attachments") ? json["attachments"] : Json::Object({{name, Json::Object()}}));
  }

  // Into the skin that is being read.
  void ReadAttachments(Rig::Slot& slot, const Json& attachments) {
    // What remains of the slot's words after the removal serves as defaults for each of its
    // attachments, in every skin.
    Json shared = slots[slot.name];
    for (const char* word : {"like", "attachments", "shows", "colour", "additive"}) shared.Remove(word);
    const auto read = [&](const std::string& name, const Json& own) {
      // A choice is shared by all skins, so a name that an earlier skin has brought in is used
      // again and only its entry for this skin is filled.
      if (IndexOf(slot.choices, name) < 0) slot.choices.push_back({name});
      auto& attachment = slot.choices[Need(slot.choices, name, "attachment")].bySkin[rig.skins.size() - 1];
      Within(name, [&] { attachment = ReadAttachment(Overlaid(shared, own), rig); });
    };
    // Attachments are either an object, with words for each, or a plain list of names that take
    // everything from the slot.
    for (const auto& [name, own] : attachments.Members()) read(name, own);
    for (const Json& name : attachments.Items()) read(name.Text(), Json::Object());
  }

  void ReadSkin(const std::string& name, const Json& json) {
    if (IndexOf(rig.skins, name) >= 0) Refuse("the slots themselves are this skin");
    // Added before its attachments are read, so that they land in this skin.
    rig.skins.push_back({name});
    for (const auto& [slot, attachments] : json.Members())
      ReadAttachments(rig.slots[Need(rig.slots, slot, "slot")], attachments);
  }

  void ChooseFirstShown(const std::string& name, const Json& json) {
    Rig::Slot& slot = rig.slots[Need(rig.slots, name, "slot")];
    // An explicit null leaves the slot empty, while a missing word shows the first choice if there
    // is one.
    slot.shows = json.Has("shows") ? ChoiceOf(slot, json["shows"]) : slot.choices.empty() ? Rig::Nothing : 0;
  }

  static int ChoiceOf(const Rig::Slot& slot, const Json& name) {
    return name.IsNull() ? Rig::Nothing : static_cast<int>(Need(slot.choices, name.Text(), "attachment"));
  }

  void ReadMotion(const std::string& name, const Json& json) {
    AllowOnly(json, {"like", "length", "loops", "ease", "tracks", "events"});
    Rig::Motion motion{.name = name, .length = LengthOf(json), .loops = json["loops"].Bool()};
    for (const auto& [target, keys] : json["tracks"].Members())
      Within(target, [&] { motion.tracks.push_back(ReadMotionTrack(target, keys, json)); });
    for (const Json& event : json["events"].Items()) {
      // A missing time counts as -1 and is refused. An event exactly at the motion's end is
      // allowed.
      const double time = event[0].Double(-1);
      if (time < 0 || time > motion.length || !event[1].IsText()) Refuse(event.Write() + " is no event within it");
      motion.events.push_back({time, event[1].Text()});
    }
    // Stable, so events at the same time keep the order of the file.
    std::ranges::stable_sort(motion.events, {}, &ClipEvent::time);
    rig.motions.push_back(std::move(motion));
  }

  Rig::Motion::Track ReadMotionTrack(const std::string& target, const Json& keys, const Json& motion) const {
    static constexpr std::string_view words[] = {"offset", "turn", "scale", "colour", "alpha", "shows"};  // as Property
    // Names may contain dots, so the last one divides: "3.WeaponR.alpha" is the alpha of slot
    // "3.WeaponR".
    const size_t dot = target.rfind('.');
    const auto word = std::ranges::find(words, target.substr(dot + 1));
    if (word == std::end(words)) Refuse("no bone or slot has this property");
    // The position in the list becomes the enum value, so "alpha" at 4 is Property::Alpha. The
    // words must stay in the enum's order, and the check below needs the bone properties to come
    // before Color.
    const auto property = static_cast<Property>(word - words);
    const std::string name = target.substr(0, dot);
    if (property < Property::Color) return {ReadTrack(keys, motion), Need(rig.bones, name, "bone"), property};
    const size_t slot = Need(rig.slots, name, "slot");
    return {property == Property::Shows ? ReadChoices(rig.slots[slot], keys) : ReadTrack(keys, motion), slot, property};
  }

  static Curve ReadChoices(const Rig::Slot& slot, const Json& track) {
    Json keys = Json::Array();
    // A lone value stands for one key at time 0: the name of choice 2 becomes [[0, 2]], and null
    // becomes [[0, -1]], an empty slot.
    if (!track[0].IsArray()) keys.Add(Json::Array({0, ChoiceOf(slot, track)}));
    for (const Json& key : track.Items()) keys.Add(Json::Array({key[0], ChoiceOf(slot, key[1])}));
    return {ReadCurve(keys, {}).keys, true};
  }

  void ReadSet(const std::string& name, const Json& json) {
    AllowOnly(json, {"like", "motions", "hides"});
    Rig::MotionSet set{name};
    // Only the replacement has to exist. The usual name isn't checked, so a set can supply a
    // motion under a name that the rig itself lacks.
    for (const auto& [usual, instead] : json["motions"].Members())
      set.swaps[usual] = rig.motions[Need(rig.motions, instead.Text(), "motion")].name;
    for (const Json& slot : json["hides"].Items()) set.hiddenSlots.push_back(Need(rig.slots, slot.Text(), "slot"));
    rig.sets.push_back(std::move(set));
  }

  void ReadStates(const Json& json) {
    AllowOnly(json, {"parameters", "states", "any"});
    Json states = Json::Object();
    for (const auto& [name, state] : json["states"].Members()) {
      Within(name, [&] { AllowOnly(state, {"motion", "speed", "next"}); });
      // A state that names no motion plays the one called like itself. The name is written into a
      // copy of the state, so the animator's data always has it spelled out.
      const std::string motion = state["motion"].Text(name);
      Need(rig.motions, motion, "motion");
      states.Set(name, Json(state).Set("motion", motion));
    }
    rig.animator = ReadAnimator(Json(json).Set("states", states), rig.name);
    if (!rig.animator) Refuse("it has no states");
  }

  const Json& file;
  Json slots;
  Rig rig;
};

}  // namespace

RigPtr Rig::Read(std::string_view text, const std::string& name) {
  const auto file = Parse(text, "The rig " + name);
  return file ? From(*file, name) : nullptr;
}

RigPtr Rig::From(const Json& file, const std::string& name) {
  RigPtr rig;
  // The pointer is set only once the whole file has been read, so a refusal leaves it empty.
  StrictReader::ReadFile(file, "The rig " + name, [&] { rig = std::make_shared<Rig>(Reader(file, name).Read()); });
  return rig;
}

RigPtr Rig::Named(const std::string& name) {
  const auto asset = AssetSource::Current().FindData(name);
  // An asset that is found but can't be read gives none; the built-in rig of that name is not
  // tried then.
  return asset ? From(asset->json, name) : BuiltIn(name);
}

RigPtr Rig::BuiltIn(const std::string& name) {
  static auto& mutex = *new std::mutex;
  static auto& known = *new std::map<std::string, RigPtr>;
  // Held while the file is read, so a second thread asking for the same rig waits for it and gets
  // the same one. Nothing called from here may come back to BuiltIn, as the mutex can't be locked
  // twice by one thread.
  const std::lock_guard lock(mutex);
  // The entry is made before loading and stays even when that fails, so a missing or broken rig is
  // tried once and is none from then on.
  const auto [at, isNew] = known.try_emplace(name);
  if (const auto text = isNew ? LoadTextResource("rigs/" + name) : std::nullopt) at->second = Read(*text, name);
  return at->second;
}

}  // namespace Engine
