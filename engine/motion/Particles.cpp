/*
 * Simulates and draws small fountains of sprites. ReadParticles() makes the shared, constant
 * description; a ParticleCloud holds the flying particles and the clock of the giving; the
 * Particles component forwards to its cloud and advances it in each update. A step first moves and
 * removes the old particles and then gives new ones, from bursts and from the rate. Giving and
 * flying end separately, so a cloud still plays after its last particle was given. All chance
 * comes from the cloud's own seed.
 */
#include "engine/motion/Particles.h"

#include <algorithm>
#include <cmath>

#include "engine/core/Time.h"
#include "engine/motion/CurveReader.h"
#include "engine/render/Painter.h"
#include "engine/ui/looks/SpriteSource.h"

namespace Engine {

const SpritePtr& SoftDot() {
  // The sprite is allocated once and never destroyed, so no destructor runs for it when the
  // program ends.
  static const SpritePtr& dot = *new SpritePtr([] {
    constexpr int size = 32;
    std::vector<uint8_t> pixels(size * size * 4, 255);
    for (int i = 0; i < size * size; i++) {
      const Vector2 place = Vector2(i % size + 0.5f, i / size + 0.5f) / (size / 2) - Vector2(1, 1);
      const float light = std::max(0.0f, 1 - place.Length());
      // Only the alpha varies, as 3 * light^2 - 2 * light^3, which is flat at both ends and leaves
      // no visible edge: half-way out it is 255 * 0.25 * 2, about 127.
      pixels[i * 4 + 3] = static_cast<uint8_t>(255 * light * light * (3 - 2 * light));
    }
    return Sprite::Of(Texture::FromPixels(size, size, pixels, "soft dot"));
  }());
  return dot;
}

namespace {

constexpr double longestHeadStart = 30, headStartStep = 0.1;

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
  data->turn = ReadRange(json["turn"], data->turn);
  data->radius = ReadRange(json["radius"], data->radius);
  data->drag = json["drag"].Float();
  data->stretch = json["stretch"].Float();
  // The cap bounds the loop in Play(), to about 300 steps.
  data->headStart = std::min(json["headStart"].Double(), longestHeadStart);
  data->area = ReadVector(json["area"]);
  data->gravity = ReadVector(json["gravity"]);
  data->sizeOverLife = ReadCurve(json["sizeOverLife"], origin);
  data->colorOverLife = ReadCurve(json["colourOverLife"], origin);
  if (json.Has("sprite")) data->sprite = SpriteSource::Find(json["sprite"].Text());
  data->isAdditive = json["additive"].Bool();
  // A negative limit is raised to 0 before the cast, which would otherwise turn it into a huge
  // number.
  data->limit = static_cast<size_t>(std::max(0, json["limit"].Int(500)));
  return data;
}

void ParticleCloud::Play() {
  time = owed = 0;
  isGiving = data != nullptr;
  // When older particles still fly there is no head start, since Advance() would push them ahead
  // as well.
  if (!isGiving || !particles.empty()) return;
  for (double passed = 0; passed < data->headStart; passed += headStartStep) Advance(headStartStep);
}

void ParticleCloud::Clear() {
  Stop();
  particles.clear();
}

void ParticleCloud::Advance(double passed) {
  if (!IsPlaying()) return;
  const auto seconds = static_cast<float>(passed);
  // The exponential makes the drag independent of the frame rate: two steps of 0.05 s keep the
  // same share as one of 0.1 s.
  const float keptSpeed = std::exp(-data->drag * seconds);
  for (auto& each : particles) {
    each.age += seconds;
    each.velocity = each.velocity * keptSpeed + data->gravity * seconds;
    // The wind moves the position only. It never enters the velocity, so drag doesn't wear it down
    // and it doesn't stretch or turn the picture.
    each.position += (each.velocity + Vector2{controls.sidewaysSpeed, 0}) * seconds;
    each.rotation += each.spin * seconds;
  }
  // This comes before the giving, so expired particles free their places under the limit, and new
  // ones are first drawn at age 0.
  std::erase_if(particles, [](const Particle& each) { return each.age >= each.life; });
  if (!isGiving) return;
  const double from = std::exchange(time, time + passed);
  // Give() gets the time up to the end of the duration at most, even if the step runs beyond it.
  // Without emitting, the clock runs on and the bursts of that time are lost.
  if (controls.isEmitting) Give(from, std::min(time, data->duration));
  if (time < data->duration) return;
  time = 0;
  isGiving = data->loops;
}

void ParticleCloud::Give(double from, double to) {
  for (const auto& burst : data->bursts)
    if (burst.time >= from && burst.time < to) Add(burst.count);
  // Fractions are carried over: 50 a second in steps of 0.016 s owe 0.8, which gives none, then
  // 1.6, which gives one and leaves 0.6.
  owed += controls.rate.value_or(data->rate) * (to - from);
  // Capping at the limit keeps the cast to int in range however high the rate; a negative debt is
  // dropped.
  owed = owed > 0 ? std::min(owed, static_cast<double>(data->limit)) : 0;
  // The small addition lets a sum such as 0.9999999 count as a whole particle.
  const int whole = static_cast<int>(owed + 1e-6);
  owed -= whole;
  Add(whole);
}

void ParticleCloud::Add(int count) {
  for (int i = 0; i < count && particles.size() < data->limit; i++) {
    const Vector2 place{Random({-0.5f, 0.5f}), Random({-0.5f, 0.5f})};
    const Vector2 way = Affine2::Rotation(Random(data->direction)).Apply({1, 0});
    // Braced initialisers are evaluated in order, so the random numbers are drawn in a fixed
    // sequence. Reordering or adding draws changes the look of the existing effects.
    particles.push_back({.position = place * data->area + way * Random(data->radius),
                         .velocity = way * Random(data->speed),
                         .life = Random(data->life),
                         .size = Random(data->size),
                         .rotation = Random(data->turn),
                         .spin = Random(data->spin)});
  }
}

// The same effect looks the same in every run, and so do its pictures.
float ParticleCloud::Random(const ParticleData::Range& range) {
  // The multiplication is meant to wrap at 32 bits. The lowest bits of such a generator repeat
  // soon and are dropped; the 24 that remain fit a float exactly and give a fraction from 0 to
  // just below 1.
  seed = seed * 1664525 + 1013904223;
  return range.low + (range.high - range.low) * static_cast<float>(seed >> 8) / (1 << 24);
}

Affine2 ParticleCloud::PlaceOf(const Particle& particle) const {
  const float grown = particle.size * SizeAt(*data, particle.age / particle.life);
  // Both bounds are set independently, and the upper one wins if they cross.
  const float size = std::min(std::max(grown, controls.size.low), controls.size.high);
  const float speed = data->stretch > 0 ? particle.velocity.Length() : 0;
  if (speed == 0) return Affine2::Of(particle.position, particle.rotation, {size, size});
  // With size 10, speed 200 and stretch 0.1 the picture is 10 + 20 = 30 long and 10 wide. It
  // points along its way, and its own rotation is ignored.
  const Vector2 way = particle.velocity / speed, along = way * (size + speed * data->stretch);
  return {along.x, along.y, -way.y * size, way.x * size, particle.position.x, particle.position.y};
}

void ParticleCloud::Draw(Painter& painter, const Paint& paint) const {
  // Past this line there is data, since only a cloud with data ever gives particles.
  if (particles.empty()) return;
  const SpritePtr& sprite = data->sprite ? data->sprite : SoftDot();
  for (const auto& each : particles) {
    const Color color = paint.color * TintAt(*data, each.age / each.life);
    painter.Image(sprite, {-0.5f, -0.5f, 1, 1},
                  {paint.transform * PlaceOf(each), color, paint.material, paint.isAdditive || data->isAdditive});
  }
}

// As far as the fastest one gets.
Rect ParticleCloud::Reach() const {
  if (!data) return {};
  const float life = data->life.high;
  // A negative speed flies backwards, so its amount counts too: a range of [-300, 100] gives 300.
  const float speed = std::max(-data->speed.low, data->speed.high) + std::abs(controls.sidewaysSpeed);
  const float reach = data->radius.high + speed * (life + data->stretch) + data->gravity.Length() * life * life / 2 +
                      std::max(data->size.high, controls.size.low);
  const Vector2 half = data->area / 2 + Vector2{reach, reach};
  return Rect::FromCorners(-half, half);
}

void Particles::SetData(ParticleDataPtr value) {
  const auto controls = cloud.controls;
  // A new cloud drops the flying particles and starts again from the default seed; only the
  // controls are carried over.
  cloud = ParticleCloud(std::move(value));
  cloud.controls = controls;
  MeasuresChanged();
  OnEnable();
}

void Particles::SetMinSize(float value) {
  cloud.controls.size.low = value;
  MeasuresChanged();
}

void Particles::SetSidewaysSpeed(float value) {
  cloud.controls.sidewaysSpeed = value;
  MeasuresChanged();
}

void Particles::OnEnable() {
  if (cloud.Data() && cloud.Data()->startsAtOnce) Play();
}

void Particles::OnUpdate() { cloud.Advance(Time::Delta()); }

void Particles::OnCopied(const Component& original) {
  Graphic::OnCopied(original);
  const auto& other = static_cast<const Particles&>(original);
  // The controls must be copied first, because SetData() carries over those that it finds in the
  // cloud.
  cloud.controls = other.cloud.controls;
  SetData(other.cloud.Data());
}

}  // namespace Engine
