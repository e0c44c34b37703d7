/*
 * Steps a particle effect by frames of 0.1 seconds and checks how many particles live, or paints
 * them into a picture a few pixels wide. The first tests read their data from JSON; those that
 * paint build it in code, because they need a sprite, and open an offscreen device before making
 * it.
 */
#include <gtest/gtest.h>

#include "engine/core/Frame.h"
#include "engine/motion/Particles.h"
#include "tests/engine/render/SmallPicture.h"

namespace Engine {
namespace {

struct ParticlesTest : testing::Test {
  Ref<SceneObject> object = SceneObject::Create("effect");
  Ref<Particles> particles = object->AddComponent<Particles>();
  void Give(std::string_view json) { particles->SetData(ReadParticles(*Json::Parse(json), "a test")); }
  size_t After(int frames) {
    for (int i = 0; i < frames; i++) Frame::Step(0.1);
    return particles->Count();
  }
};

}  // namespace

TEST_F(ParticlesTest, PlayUntilTheLastOneHasGone) {
  EXPECT_FALSE(particles->IsPlaying()) << "without data";
  Give(R"({"duration": 0.3, "rate": 10, "bursts": [[0, 5]], "life": 0.35})");
  // The burst of 5 and one particle per frame at rate 10 make 6, then 8 when the emission ends at
  // 0.3. The last one, born about then, lives 0.35 longer: it is there at 0.6 and gone at 0.7, and
  // only then is the effect over.
  EXPECT_EQ(After(1), 6u);
  EXPECT_EQ(After(2), 8u);
  EXPECT_EQ(After(3), 1u);
  EXPECT_TRUE(particles->IsPlaying());
  After(1);
  EXPECT_FALSE(particles->IsPlaying());
  particles->Play();
  EXPECT_EQ(After(1), 6u);
}

TEST_F(ParticlesTest, LoopsUntilStoppedAndNeverPassesItsLimit) {
  Give(R"({"duration": 0.2, "loops": true, "rate": 1000, "life": 0.3, "limit": 120, "startsAtOnce": false})");
  EXPECT_EQ(After(1), 0u);
  particles->Play();
  // A rate of 1000 and a life of 0.3 would keep about 300 alive. Stop ends the emission only; the
  // living ones run out within four frames.
  EXPECT_EQ(After(10), 120u);
  particles->Stop();
  EXPECT_EQ(After(4), 0u);
}

TEST_F(ParticlesTest, CodeSwitchesTheEmissionAndSetsRateSizeAndWind) {
  RenderDevice::Open({.kind = RenderDevice::Kind::Offscreen});
  auto data = std::make_shared<ParticleData>(ParticleData{.loops = true, .rate = 500, .sprite = SpriteFrom("G\n")});
  particles->SetData(data);
  particles->SetEmitting(false);
  EXPECT_EQ(After(3), 0u);
  particles->SetEmitting(true);
  particles->SetRate(10);
  particles->SetMaxSize(2);
  particles->SetSidewaysSpeed(30);
  EXPECT_EQ(After(2), 2u);
  // Two particles, born a frame apart, are 3 pixels from each other at a speed of 30. The newer, 2
  // wide around 0, shows only its right half; the older covers columns 2 and 3.
  EXPECT_EQ(Paint(5, 1, [&](Painter& painter) { particles->Draw(painter, {}); }), "G.GG.\n");
}

TEST_F(ParticlesTest, AdditiveOnesLightUpWhatIsBehind) {
  RenderDevice::Open({.kind = RenderDevice::Kind::Offscreen});
  auto data = std::make_shared<ParticleData>();
  data->bursts = {{0, 1}};
  data->sprite = SpriteFrom("G\n");
  data->isAdditive = true;
  particles->SetData(data);
  After(1);
  const auto draw = [&](Painter& painter) {
    painter.Rectangle({0, 0, 2, 1}, {.color = {1, 0, 0}});
    particles->Draw(painter, {});
  };
  // Green added to the red rectangle gives yellow; painted over it, it would stay green.
  EXPECT_EQ(Paint(2, 1, draw), "YY\n");
}

}  // namespace Engine
