#include "engine/motion/Particles.h"

#include <algorithm>
#include <cmath>

#include "engine/core/Time.h"
#include "engine/motion/CurveReader.h"
#include "engine/render/Painter.h"
#include "engine/ui/SpriteSource.h"

namespace Engine {

namespace {

SpritePtr SoftDot() {
  static const SpritePtr& dot = *new SpritePtr([] {
    constexpr int size = 32;
    std::vector<uint8_t> pixels(size * size * 4, 255);
    for (int i = 0; i < size * size; i++) {
      const Vector2 place = Vector2(i % size + 0.5f, i / size + 0.5f) / (size / 2) - Vector2(1, 1);
      const float light = std::max(0.0f, 1 - place.Length());
      pixels[i * 4 + 3] = static_cast<uint8_t>(255 * light * light * (3 - 2 * light));
    }
    return Sprite::Of(Texture::FromPixels(size, size, pixels, "soft dot"));
  }());
  return dot;
}

const Material* Additive() {
  static const MaterialPtr& material = *new MaterialPtr([] {
    auto made = std::make_shared<Material>();
    made->SetBlend(Blend::Additive);
    return made;
  }());
  return material.get();
}

ParticleData::Range ReadRange(const Json& json, const ParticleData::Range& fallback) {
  if (json.IsArray()) return {json[0].Float(), json[1].Float()};
  return json.IsNull() ? fallback : ParticleData::Range{json.Float(), json.Float()};
}

float SizeAt(const ParticleData& data, float age) {
  return data.sizeOverLife.keys.empty() ? 1 : data.sizeOverLife.At(age)[0];
}
Color TintAt(const ParticleData& data, float age) {
  if (data.colorOverLife.keys.empty()) return {};
  const auto [r, g, b, a] = data.colorOverLife.At(age);
  return {r, g, b, a};
}

Vector2 ReadVector(const Json& json) { return {json[0].Float(), json[1].Float()}; }

}  // namespace

ParticleDataPtr ReadParticles(const Json& json, const std::string& origin) {
  auto data = std::make_shared<ParticleData>();
  data->duration = json["duration"].Double(data->duration);
  data->loops = json["loops"].Bool();
  data->startsAtOnce = json["startsAtOnce"].Bool(true);
  data->rate = json["rate"].Float();
  for (const auto& burst : json["bursts"].Items()) data->bursts.push_back({burst[0].Double(), burst[1].Int()});
  data->life = ReadRange(json["life"], data->life);
  data->speed = ReadRange(json["speed"], data->speed);
  data->direction = ReadRange(json["direction"], data->direction);
  data->size = ReadRange(json["size"], data->size);
  data->spin = ReadRange(json["spin"], data->spin);
  data->area = ReadVector(json["area"]);
  data->gravity = ReadVector(json["gravity"]);
  data->sizeOverLife = ReadCurve(json["sizeOverLife"], origin);
  data->colorOverLife = ReadCurve(json["colourOverLife"], origin);
  if (json.Has("sprite")) data->sprite = SpriteSource::Find(json["sprite"].Text());
  data->isAdditive = json["additive"].Bool();
  data->limit = static_cast<size_t>(std::max(0, json["limit"].Int(500)));
  return data;
}

void Particles::SetData(ParticleDataPtr value) {
  data = std::move(value);
  Clear();
  MeasuresChanged();
  if (data && data->startsAtOnce) Play();
}

void Particles::Play() {
  time = owed = 0;
  isGiving = data != nullptr;
}
void Particles::Stop() { isGiving = false; }
void Particles::Clear() {
  Stop();
  particles.clear();
}

void Particles::OnEnable() {
  if (data && data->startsAtOnce) Play();
}

void Particles::OnUpdate() {
  const auto seconds = static_cast<float>(Time::Delta());
  for (auto& each : particles) {
    each.age += seconds;
    each.velocity += data->gravity * seconds;
    each.position += each.velocity * seconds;
    each.rotation += each.spin * seconds;
  }
  std::erase_if(particles, [](const Particle& each) { return each.age >= each.life; });
  if (!isGiving) return;
  const double from = std::exchange(time, time + Time::Delta());
  Give(from, std::min(time, data->duration));
  if (time < data->duration) return;
  time = 0;
  isGiving = data->loops;
}

void Particles::Give(double from, double to) {
  for (const auto& burst : data->bursts)
    if (burst.time >= from && burst.time < to) Add(burst.count);
  owed += data->rate * (to - from);
  const int whole = static_cast<int>(owed + 1e-6);
  owed -= whole;
  Add(whole);
}

void Particles::Add(int count) {
  for (int i = 0; i < count && particles.size() < data->limit; i++) {
    const Vector2 place{Random({-0.5f, 0.5f}), Random({-0.5f, 0.5f})};
    const Vector2 way = Affine2::Rotation(Random(data->direction)).Apply({1, 0});
    particles.push_back({.position = place * data->area,
                         .velocity = way * Random(data->speed),
                         .life = Random(data->life),
                         .size = Random(data->size),
                         .spin = Random(data->spin)});
  }
}

// The same effect looks the same in every run, and so do its pictures.
float Particles::Random(const ParticleData::Range& range) {
  seed = seed * 1664525 + 1013904223;
  return range.low + (range.high - range.low) * static_cast<float>(seed >> 8) / (1 << 24);
}

void Particles::Draw(Painter& painter, const Paint& paint) const {
  if (particles.empty()) return;
  const SpritePtr sprite = data->sprite ? data->sprite : SoftDot();
  const auto* material = !paint.material && data->isAdditive ? Additive() : paint.material;
  for (const auto& each : particles) {
    const float age = each.age / each.life;
    const float size = each.size * SizeAt(*data, age);
    const Affine2 place = Affine2::Of(each.position, each.rotation, {size, size});
    painter.Image(sprite, {-0.5f, -0.5f, 1, 1}, {paint.transform * place, paint.color * TintAt(*data, age), material});
  }
}

// As far as the fastest one gets.
Rect Particles::PaintedArea() const {
  if (!data) return {};
  const float life = data->life.high;
  const float reach = data->speed.high * life + data->gravity.Length() * life * life / 2 + data->size.high;
  const Vector2 half = data->area / 2 + Vector2{reach, reach};
  return Rect::FromCorners(-half, half);
}

void Particles::OnCopied(const Component& original) {
  Graphic::OnCopied(original);
  SetData(static_cast<const Particles&>(original).data);
}

}  // namespace Engine
