/*
 * Checks effects that are described in JSON, from reading the text to the pixels drawn. Create
 * supplies a sheet of four pixels, builds the effect and counts its ends; a test then triggers
 * variants by number, lets time pass and compares the stage, one letter for each pixel. Opened at
 * 4 by 2, the stage shows a part of size 100 as a single pixel.
 */
#include "engine/effects/Effect.h"
#include "engine/ui/looks/SpriteSource.h"
#include "tests/engine/stage/SmallStage.h"

namespace Engine {
namespace {

struct EffectTest : SmallStage {
  int ends = 0;

  Ref<Effect> Create(std::string_view text) {
    // The sheet is white and red above green and blue, so the rects in the texts below pick one
    // known colour each.
    SpriteSource::Set(
        [sheet = Ready("WR\nGB\n")](const std::string& name) { return name == "sheet" ? sheet : nullptr; });
    const auto effect = Effect::Create(EffectData::From(Json::Parse(text).value(), "spark"));
    effect->onEnd.Add([this] { ends++; });
    effect->Load();
    return effect;
  }
};

// "late" takes over what "light" says and changes some of it: it waits a second, keeps its white
// and moves 200 to the right.
constexpr const char* lights = R"({
  "sheet": "sheet",
  "parts": {
    "light": {"rect": [0, 0, 1, 1], "size": 100, "at": [-150, 50], "additive": true, "length": 1},
    "late": {"like": "light", "at": [-50, 50], "delay": 1, "tinted": false, "tracks": {"offset": [[0, [0, 0]], [1, [200, 0]]]}},
    "ray": {"rect": [1, 1, 1, 1], "kind": "beam", "size": 100, "at": [0, -50], "loops": true}
  },
  "triggers": {
    "1": {"parts": ["light", "late"], "colour": "#f00"},
    "2": {"parts": ["light"], "colour": "#0f0"},
    "3": ["ray"],
    "4": {"parts": [], "stops": true}
  }
})";

}  // namespace

// Each part once decoded the sheet for itself, which filled the atlas and held up the start of a battle.
TEST(EffectSheets, AllEffectsOfOneSheetShareItsTexture) {
  const auto hit = EffectData::BuiltIn("hit"), heal = EffectData::BuiltIn("heal");
  std::set<const Texture*> textures;
  // SoftDot is left out because its texture is not the sheet's.
  for (const auto& effect : {hit, heal})
    for (const auto& part : effect->parts)
      if (part.sprite && part.sprite != SoftDot()) textures.insert(part.sprite->texture.get());
  EXPECT_EQ(textures.size(), 1);
}

TEST_F(EffectTest, VariantsRunBesideEachOtherAndTheLastOneTellsTheEnd) {
  Open(4, 2);
  const auto effect = Create(lights);
  Pass(1);
  EXPECT_FALSE(effect->IsPlaying());
  effect->Trigger(1);
  effect->Trigger(2);
  // Both variants light the same pixel, and being additive, red and green make yellow.
  EXPECT_EQ(Picture(), "Y...\n....\n");
  Pass(1.5);
  // Both lights are over after one second. The late part is halfway through its own, so it has
  // moved by 100, from the second pixel to the third.
  EXPECT_EQ(Picture(), "..W.\n....\n");
  EXPECT_EQ(ends, 0);
  Pass(3, 3);
  // Two variants ran, but the end is told once, after the last.
  EXPECT_EQ(ends, 1);
}

TEST_F(EffectTest, ABeamReachesItsTargetUntilATriggerStopsIt) {
  Open(4, 2);
  const auto effect = Create(lights);
  // The beam must still run to the target on the right although its object is mirrored.
  effect->GetObject().GetTransform().SetMirrored(true);
  effect->SetTarget(Make(R"({"position": [2, -0.5, 5]})"));
  effect->Trigger(3);
  // A looping part has no end of its own; trigger 4 brings no parts and just stops it.
  Pass(10);
  EXPECT_EQ(Picture(), "....\n..BB\n");
  effect->Trigger(4);
  Pass(0.1);
  EXPECT_EQ(ends, 1);
}

TEST_F(EffectTest, ItIsFreshWhenAPoolUsesItAgain) {
  Open(4, 2);
  const auto effect = Create(R"({"parts": {"a": {"sprite": "sheet", "size": 200, "length": 1}}})");
  effect->SetColor(ColorOf('R'));
  effect->SetExtraScale({2, 1});
  Pass(0.9);
  // Tinted red, the white and red pixels both show red, and green and blue turn black, which is
  // drawn as a dot.
  EXPECT_EQ(Picture(), "RRRR\n....\n");
  // Switching off and on must reset colour, scale and the time played: another 0.9 seconds would
  // otherwise exceed the length of 1.
  effect->GetObject().SetActive(false);
  effect->GetObject().SetActive(true);
  Pass(0.9);
  EXPECT_EQ(Picture(), ".WR.\n.GB.\n");
  effect->Stop();
  Pass(1);
  // Unlike the stopping trigger above, a direct Stop does not report an end.
  EXPECT_EQ(ends, 0);
}

TEST_F(EffectTest, OneThatRemovesItselfWaitsForItsParticlesOnTheGamesTime) {
  const auto original =
      Create(R"({"removesItself": true, "parts": {"a": {"particles": {"duration": 0.2, "rate": 50, "life": 1}}}})");
  // The original is switched off so that it does not play and remove itself; the copy is the one
  // tested.
  original->GetObject().SetActive(false);
  const auto effect = Instantiate(original);
  effect->GetObject().SetActive(true);
  Time::SetScale(0.5);
  // At half speed 2 seconds count as 1. The last particles start near 0.2 and live for 1, so they
  // are gone by 1.3, after the next 0.6.
  Pass(2, 20);
  EXPECT_TRUE(effect);
  Pass(0.6, 6);
  EXPECT_FALSE(effect);
}

TEST_F(EffectTest, ABrokenOneIsNamedInTheLogAndEndsAtOnce) {
  const std::pair<const char*, const char*> cases[] = {
      {"[]", "an object is expected"},
      {"{}", "no parts"},
      {R"({"parts": {"a": {}}})", "a: it needs keys"},
      {R"({"parts": {"a": {"length": 1, "colour": "pale"}}})", "no colour"},
      {R"({"parts": {"a": {"length": 1, "rect": [0, 0, 4, 4]}}})", "no sheet"},
      {R"({"parts": {"a": {"particles": {"rates": 3}}}})", "means nothing"},
      {R"({"parts": {"a": {"length": 1}}, "triggers": {"1": ["b"]}})", "1: there is no part"},
      {R"({"parts": {"a": {"length": 1}}, "triggers": {"fire": ["a"]}})", "numbers"},
  };
  for (const auto& [text, reason] : cases) {
    errors.clear();
    ends = 0;
    // Even an effect that could not be read must report its end, or whoever waits for it would
    // wait forever.
    Create(text)->Trigger(1);
    Pass(0.2, 2);
    EXPECT_TRUE(errors.starts_with("The effect spark") && errors.find(reason) != errors.npos) << errors;
    EXPECT_EQ(ends, 1) << text;
  }
}

}  // namespace Engine
