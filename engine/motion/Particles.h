#pragma once
#include "engine/data/Json.h"
#include "engine/motion/Clip.h"
#include "engine/render/Sprite.h"
#include "engine/ui/Graphic.h"

namespace Engine {

// How particles come, fly and go. Lengths are units of the layout, times seconds, angles degrees counter-clockwise from
// the right.
struct ParticleData {
  struct Range {
    float low{}, high{};
  };
  struct Burst {
    double time{};
    int count{};
  };

  double duration = 1;  // of the giving; the particles live on
  bool loops{};
  bool startsAtOnce = true;
  float rate{};  // a second
  std::vector<Burst> bursts;
  Range life{1, 1}, speed, direction{0, 360}, size{20, 20}, turn, spin;
  Vector2 area;  // they start within it,
  Range radius;  // and so far from there in their direction
  Vector2 gravity;
  float drag{};         // the share of their speed that they lose in a second, roughly
  float stretch{};      // they lie along their way, and are longer by what they fly in this time
  double headStart{};   // it begins as if it had run so long
  Curve sizeOverLife;   // as a factor, over 0 to 1
  Curve colorOverLife;  // as a tint, over 0 to 1
  bool isAdditive{};
  size_t limit = 500;
  SpritePtr sprite;  // none: a soft dot
};
using ParticleDataPtr = std::shared_ptr<const ParticleData>;

// From scene data with the names above; a range is a number or [low, high]:
//   {"bursts": [[0, 12]], "life": [0.3, 0.6], "speed": [80, 240], "gravity": [0, -400], "additive": true,
//    "sizeOverLife": [[0, 1], [1, 0, "InQuad"]], "colourOverLife": [[0, "gold"], [1, "ember 0"]]}
ParticleDataPtr ReadParticles(const Json& json, const std::string& origin);

// The particles of one fountain, in its own space.
class ParticleCloud {
 public:
  // What code changes of the data.
  struct Controls {
    bool isEmitting = true;
    std::optional<float> rate;
    ParticleData::Range size{0, 1e9f};  // none is drawn smaller or larger
    float sidewaysSpeed{};
  } controls;

  explicit ParticleCloud(ParticleDataPtr data = nullptr, uint32_t seed = 1) : data(std::move(data)), seed(seed) {}
  const ParticleDataPtr& Data() const { return data; }

  void Play();
  void Stop() { isGiving = false; }
  void Clear();
  bool IsPlaying() const { return isGiving || !particles.empty(); }
  size_t Count() const { return particles.size(); }

  void Advance(double seconds);
  void Draw(Painter& painter, const Paint& paint) const;
  Rect Reach() const;

 private:
  struct Particle {
    Vector2 position, velocity;
    float age, life, size, rotation, spin;
  };
  void Give(double from, double to);
  void Add(int count);
  float Random(const ParticleData::Range& range);
  Affine2 PlaceOf(const Particle& particle) const;

  ParticleDataPtr data;
  std::vector<Particle> particles;
  bool isGiving = false;
  double time = 0, owed = 0;  // owed: parts of a particle that the rate has added up
  uint32_t seed;
};

// A fountain of small pictures. It gives none without data, and a finger reaches what lies behind it.
class Particles : public Graphic {
 public:
  Particles() { SetTouchable(false); }

  const ParticleDataPtr& Data() const { return cloud.Data(); }
  void SetData(ParticleDataPtr value);

  void Play() { cloud.Play(); }  // from the start
  void Stop() { cloud.Stop(); }  // gives no more; those that fly finish
  void Clear() { cloud.Clear(); }
  // It still gives particles, or some of them still fly.
  bool IsPlaying() const { return cloud.IsPlaying(); }
  size_t Count() const { return cloud.Count(); }

  // Switched off it plays on, and gives nothing meanwhile.
  void SetEmitting(bool value) { cloud.controls.isEmitting = value; }
  void SetRate(float perSecond) { cloud.controls.rate = perSecond; }
  void SetMinSize(float value);
  void SetMaxSize(float value) { cloud.controls.size.high = value; }
  // A wind that carries all of them, to the right.
  void SetSidewaysSpeed(float value);

  void Draw(Painter& painter, const Paint& paint) const override { cloud.Draw(painter, paint); }
  Rect PaintedArea() const override { return cloud.Reach(); }

 protected:
  void OnEnable() override;
  void OnUpdate() override;
  void OnCopied(const Component& original) override;

 private:
  ParticleCloud cloud;
};

// White, fading to its rim.
const SpritePtr& SoftDot();

}  // namespace Engine
