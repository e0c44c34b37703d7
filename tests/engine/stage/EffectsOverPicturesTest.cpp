/*
 * Checks what happens between a sprite and the finished picture: image effects on a layer, shaders
 * with their keywords, and mesh effects on vertices. The tests open a stage of a few pixels, put
 * graphics on it and compare the drawn rows of letters or the logged errors. Redden and Spy also
 * remember what they were handed, so that a test can look behind the picture. The last test needs
 * no stage and evaluates an animation curve.
 */
#include <filesystem>

#include "engine/data/Text.h"
#include "engine/motion/AuthoredValues.h"
#include "engine/render/device/ShaderFile.h"
#include "engine/stage/ImageEffect.h"
#include "engine/stage/SpriteRenderer.h"
#include "engine/ui/MeshEffect.h"
#include "engine/ui/Text.h"
#include "tests/engine/stage/SmallStage.h"

namespace Engine {
namespace {

struct EffectsOverPictures : SmallStage {
  static Ref<SpriteRenderer> Put(const std::string& rows, Vector2 size, std::string_view look) {
    const auto renderer = Make(look)->AddComponent<SpriteRenderer>();
    renderer->SetSprite(Ready(rows));
    renderer->SetSize(size);
    return renderer;
  }
};

// Takes the picture through a second texture, and keeps only its red.
struct Redden : ImageEffect {
  void OnRenderImage(EffectChain& chain) override {
    const TexturePtr between = chain.Temporary();
    // The first copy reaches the temporary texture as it is; the second passes the red material on
    // its way to a null target, which stands for the picture itself.
    chain.Blit(chain.CopyOfPicture(), between);
    chain.Blit(between, nullptr, material.get());
    used.insert(between.get());
  }
  MaterialPtr material = ReadMaterial(*Json::Parse(R"({"shader": "Glow", "_Color": "#f00"})"));
  std::set<const Texture*> used;
};

struct Spy : MeshEffect {
  void ModifyMesh(std::vector<UIVertex>& vertices) const override {
    for (UIVertex& vertex : vertices) {
      vertex.position.x += 1;
      characters.insert(vertex.character);
    }
  }
  mutable std::set<int> characters;
};

// None, and each name that a condition asks for.
std::set<std::string> KeywordsOf(const std::string& code) {
  std::set<std::string> keywords{""};
  for (const char* before : {"#ifdef ", "#ifndef ", "defined("}) {
    const auto pieces = Split(code, before);
    // The piece before the first mark holds no name, so counting starts at 1; a name ends at a
    // bracket, a blank or a line break.
    for (size_t i = 1; i < pieces.size(); i++) keywords.insert(pieces[i].substr(0, pieces[i].find_first_of(") \n")));
  }
  return keywords;
}

}  // namespace

TEST_F(EffectsOverPictures, AnEffectChangesItsLayerAndNotWhatLiesInFrontAlsoOnARestoredDevice) {
  Open(3, 2);
  Put("WWW\nYGG\n", {3, 2}, R"({"sorting": "BackSprite"})");
  Put("W\n", {1, 1}, R"({"sorting": "FrontSprite", "position": [1, 0.5]})");
  const auto effect = camera->GetObject().AddComponent<Redden>();
  effect->SetLayer(Layer::BackSprite);
  // White and yellow keep their red, green has none and turns dark, and the W at the top right
  // lies on the front layer, out of the effect's reach.
  EXPECT_EQ(Picture(), "RRW\nR..\n");
  RenderDevice::Current().Restore();
  EXPECT_EQ(Picture(), "RRW\nR..\n");
  EXPECT_EQ(effect->used.size(), 1);
  effect->SetEnabled(false);
  EXPECT_EQ(Picture(), "WWW\nYGG\n");
}

TEST_F(EffectsOverPictures, AShaderReadsWhatLiesBehindItsGraphic) {
  Open(3, 2);
  Put("RGB\nYMC\n", {3, 2}, R"({"sorting": "BackSprite"})");
  // The square covers the left two columns and shows what lies one pixel to its right, so RGB
  // becomes GB, followed by the uncovered B.
  Put("W\n", {2, 2}, R"({"position": [-0.5, 0]})")
      ->SetMaterial(ReadMaterial(*Json::Parse(R"({"shader": "Refraction", "_Shift": [1, 0]})")));
  EXPECT_EQ(Picture(), "GBB\nMCC\n");
}

TEST_F(EffectsOverPictures, AMeshEffectMovesVerticesAndKnowsTheLetters) {
  Open(3, 1);
  Put("RG\n", {2, 1}, R"({"position": [-0.5, 0]})")->GetObject().AddComponent<Spy>();
  EXPECT_EQ(Picture(), ".RG\n");

  const auto text = Make("{}")->AddComponent<Text>();
  text->SetText("a b");
  const auto spy = text->GetObject().AddComponent<Spy>();
  Picture();
  // The blank at index 1 adds no character, as it has no vertices.
  EXPECT_EQ(spy->characters, (std::set{0, 2}));
}

TEST_F(EffectsOverPictures, EveryShaderCompilesWithEachOfItsKeywords) {
  Open(2, 2);
  const auto thing = Put("RG\n", {2, 2}, "{}");
  const std::filesystem::path folder = std::filesystem::path(ShaderFile::PathOf("any")).parent_path();
  for (const auto& file : std::filesystem::recursive_directory_iterator(folder)) {
    if (file.path().extension() != ".glsl") continue;
    const std::string name = file.path().lexically_relative(folder).replace_extension();
    for (const std::string& keyword : KeywordsOf(ShaderFile::Read(name)->code)) {
      thing->SetMaterial(Material::Of(name));
      if (!keyword.empty()) thing->Material()->SetKeyword(keyword, true);
      Picture();
      // Taking the errors out leaves none for the next keyword, so a failure names the shader and
      // keyword that caused it.
      EXPECT_EQ(std::exchange(errors, ""), "") << name << " with " << keyword;
    }
  }
}

TEST(AnimationCurveTest, ItIsStraightWithoutSlopesAndBendsWithThem) {
  AnimationCurve curve;
  ASSERT_TRUE(ReadAuthored(*Json::Parse("[[0, 0], [2, 4, 2, 0], [3, 0, 0]]"), curve));
  // Outside the keys the end values hold. From 2 to 3 the curve is flat at both ends: at 2.25 it
  // gives 4 * (1 - 3 * 0.25^2 + 2 * 0.25^3) = 3.375, where a straight line would give 3.
  const std::pair<float, float> cases[] = {{-1, 0}, {0.5f, 1}, {2, 4}, {2.25f, 3.375f}, {2.5f, 2}, {9, 0}};
  for (const auto& [time, value] : cases) EXPECT_FLOAT_EQ(curve.Evaluate(time), value) << time;
}

}  // namespace Engine
