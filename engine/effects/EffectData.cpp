/*
 * Turns an effect's JSON into an EffectData that its users share. Named looks for an asset of the
 * current bundle first and falls back on BuiltIn; both lead to From, which runs a Reader inside
 * StrictReader::ReadFile. The Reader takes the parts first, because the variants of start and
 * triggers refer to them by name and are stored as indices into them. Whatever it refuses ends the
 * reading and leaves the effect null.
 */
#include "engine/effects/EffectData.h"

#include "engine/assets/Assets.h"
#include "engine/core/Log.h"
#include "engine/device/DataFolders.h"
#include "engine/device/Resources.h"
#include "engine/motion/CurveReader.h"
#include "engine/motion/StrictReader.h"
#include "engine/render/PictureFile.h"
#include "engine/ui/looks/SpriteSource.h"

namespace Engine {

namespace {

using namespace StrictReader;
using Kind = EffectData::Part::Kind;

// Waiting for the decoder would stall the frame in which a battle appears. A built-in picture is named by its file, and
// most effects share one.
Vector2 SizeOf(const Texture& texture) {
  // A texture that is ready knows its size, and one from outside the package is asked for it too;
  // only the rest have their file's head read.
  if (texture.IsReady() || !texture.Name().starts_with(DataFolders::Package())) return texture.Size();
  static auto& known = *new std::map<std::string, std::optional<PictureFile::Sides>>;
  const auto [at, isNew] = known.try_emplace(texture.Name());
  // The answer is kept even when the head couldn't be read, so a file is tried once and the
  // texture's own size serves from then on.
  if (isNew) at->second = PictureFile{.path = texture.Name()}.SidesInHead();
  return at->second ? Vector2(at->second->width, at->second->height) : texture.Size();
}

class Reader {
 public:
  Reader(const Json& file, const std::string& origin) : file(file), origin(origin) {}

  EffectData Read() {
    AllowOnly(file, {"sheet", "parts", "start", "triggers", "playsOnce", "removesItself"});
    const Json parts = WithLikes(file["parts"]), triggers = WithLikes(file["triggers"]);
    for (const auto& [name, part] : parts.Members()) Within(name, [&] { ReadPart(name, part); });
    if (data.parts.empty()) Refuse("it has no parts");
    for (const auto& [number, variant] : triggers.Members()) Within(number, [&] { ReadTrigger(number, variant); });
    // A file without triggers and start plays all its parts from the start. One with triggers
    // alone keeps an empty start, so nothing begins until it is triggered.
    if (file.Has("start") || !file.Has("triggers"))
      Within("start", [&] { data.start = ReadVariant(file.Has("start") ? file["start"] : Json::Object()); });
    data.playsOnce = file["playsOnce"].Bool();
    data.removesItself = file["removesItself"].Bool();
    return std::move(data);
  }

 private:
  void ReadPart(const std::string& name, const Json& json) {
    AllowOnly(json, {"like", "kind", "particles", "sprite", "rect", "at", "size", "pivot", "colour", "additive",
                     "tinted", "delay", "length", "loops", "ease", "tracks"});
    if (json.Has("tracks")) AllowOnly(json["tracks"], {"offset", "turn", "scale", "colour", "alpha"});
    // A missing track becomes a plain number that changes nothing: 0 for offset and turn, 1 for
    // scale, colour and alpha. So each curve can be asked for a value without a check.
    const auto track = [&](const char* word, const Json& usual) {
      return ReadTrack(json["tracks"].Has(word) ? json["tracks"][word] : usual, json);
    };
    const Kind kind = KindOf(json);
    const SpritePtr sprite = SpriteOf(json, kind);
    // A part without a size takes that of its sprite, or 100 by 100 pixels if it has none, and
    // turns about its middle unless a pivot is given.
    data.parts.push_back({.name = name,
                          .kind = kind,
                          .sprite = sprite,
                          .particles = kind == Kind::Particles ? ParticlesOf(json["particles"], sprite) : nullptr,
                          .at = ReadVector(json["at"]),
                          .size = ReadVector(json["size"], sprite ? sprite->Size() : Vector2{100, 100}),
                          .pivot = ReadVector(json["pivot"], {0.5f, 0.5f}),
                          .color = ReadColor(json["colour"]),
                          .isAdditive = json["additive"].Bool(),
                          .isTinted = json["tinted"].Bool(true),
                          .loops = json["loops"].Bool(),
                          .delay = json["delay"].Double(),
                          .length = LengthOf(json),
                          .offset = track("offset", 0),
                          .turn = track("turn", 0),
                          .scale = track("scale", 1),
                          .tint = track("colour", 1),
                          .alpha = track("alpha", 1)});
    // Such a part would be over as soon as its delay had passed. Particles are let through,
    // because their cloud decides when they end.
    if (kind != Kind::Particles && data.parts.back().length == 0 && !data.parts.back().loops)
      Refuse("it needs keys or a length");
  }

  static Kind KindOf(const Json& json) {
    static constexpr std::string_view words[] = {"picture", "beam", "screen"};  // as Kind
    // The particles' own block decides, whatever the kind says; that is why no word stands for
    // them below.
    if (json.Has("particles")) return Kind::Particles;
    const auto word = std::ranges::find(words, json["kind"].Text("picture"));
    if (word == std::end(words)) Refuse("there is no kind " + json["kind"].Write());
    // The place in the list is the enum's value: "screen" is at 2, which is Kind::Screen. Both
    // have to keep the same order.
    return static_cast<Kind>(word - words);
  }

  SpritePtr SpriteOf(const Json& json, Kind kind) const {
    // Only a screen may do without a sprite, and is then filled with plain colour; other parts get
    // a soft dot.
    if (!json.Has("sprite") && !json.Has("rect")) return kind == Kind::Screen ? nullptr : SoftDot();
    // A part that gives just a rect cuts it from the file's sheet.
    const std::string name = json["sprite"].Text(file["sheet"].Text());
    const SpritePtr whole = SpriteSource::Find(name);
    if (!whole) Refuse("it names no sprite and there is no sheet");
    // Where the picture is missing a light is better than a labelled panel.
    const Vector2 size = whole->texture ? SizeOf(*whole->texture) : Vector2();
    if (size == Vector2()) {
      Log::Warning("The effect {} lacks the picture {}", origin, name);
      return SoftDot();
    }
    if (!json.Has("rect")) return whole;
    // The sprite that was found may be in use elsewhere, so the rect is changed in a copy, which
    // still shares the texture.
    auto part = std::make_shared<Sprite>(*whole);
    part->rect = ReadRect(json["rect"]);
    // In a picture 256 high, a rect that reaches from 10 to 30 below the top gets y = 226, the
    // height of its lower edge above the bottom.
    part->rect.y = size.y - part->rect.Max().y;  // files count from the top, as drawings do
    part->texture->ShareAsSheet();
    return part;
  }

  ParticleDataPtr ParticlesOf(const Json& json, const SpritePtr& sprite) const {
    AllowOnly(json, {"duration", "loops", "headStart", "rate", "bursts", "limit", "life", "speed", "direction", "size",
                     "turn", "spin", "area", "radius", "gravity", "drag", "stretch", "sizeOverLife", "colourOverLife"});
    auto particles = std::make_shared<ParticleData>(*ReadParticles(json, origin));
    particles->sprite = sprite;
    return particles;
  }

  void ReadTrigger(const std::string& key, const Json& json) {
    const auto number = Json::Parse(key);
    // The key "4" parses as a number and fills triggers[4]; "other" is no JSON, so number is empty
    // and the variant goes to otherTrigger.
    if (key != "other" && !(number && number->IsNumber())) Refuse("triggers are numbers");
    (number ? data.triggers[number->Int()] : data.otherTrigger) = ReadVariant(json);
  }

  EffectData::Variant ReadVariant(const Json& json) const {
    // A bare list of names is short for an object that has only parts.
    if (json.IsArray()) return ReadVariant(Json::Object({{"parts", json}}));
    AllowOnly(json, {"like", "parts", "colour", "scale", "stops"});
    EffectData::Variant variant{{}, ReadColor(json["colour"]), json["scale"].Float(1), json["stops"].Bool()};
    // The order of the names is kept, as it is the order of drawing. An unknown name is refused.
    for (const Json& name : json["parts"].Items()) variant.parts.push_back(Need(data.parts, name.Text(), "part"));
    // Without a list the variant takes every part in the file's order; an empty list means none.
    for (size_t i = 0; i < data.parts.size() && !json.Has("parts"); i++) variant.parts.push_back(i);
    return variant;
  }

  const Json& file;
  const std::string& origin;
  EffectData data;
};

}  // namespace

EffectDataPtr EffectData::From(const Json& file, const std::string& name) {
  EffectDataPtr data;
  // The pointer is set only when Read comes through, so a refused file never yields a half-filled
  // effect.
  StrictReader::ReadFile(file, "The effect " + name,
                         [&] { data = std::make_shared<EffectData>(Reader(file, name).Read()); });
  return data;
}

EffectDataPtr EffectData::From(const DataAsset& asset) {
  // Has to last until the reading is done, since the sprites' names are looked up in the asset's
  // source meanwhile.
  const AssetSource::Scope scope(asset.source);
  return From(asset.json, asset.name);
}

EffectDataPtr EffectData::BuiltIn(const std::string& name) {
  static auto& known = *new std::map<std::string, EffectDataPtr>;
  // The entry is made before anything is loaded. If the file is missing or refused it stays null,
  // and later calls get that without another try.
  const auto [at, isNew] = known.try_emplace(name);
  const auto text = isNew ? LoadTextResource("effects/" + name) : std::nullopt;
  if (const auto file = text ? Parse(*text, "The effect " + name) : std::nullopt) at->second = From({name, *file, {}});
  return at->second;
}

EffectDataPtr EffectData::Named(const std::string& name) {
  const auto asset = AssetSource::Current().FindData(name);
  // An asset is read anew with each call and gives a new EffectData, whereas built-in ones are
  // shared.
  return asset ? From(*asset) : BuiltIn(name);
}

}  // namespace Engine
