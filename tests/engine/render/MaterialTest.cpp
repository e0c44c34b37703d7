/*
 * Draws with materials and textures on the small offscreen device and compares both the letters
 * read back and the lines logged meanwhile. The fixture opens the device, empties errors and
 * listens to the log before each test. A shader of a test's own goes through Write into a
 * temporary file, whose name is then given to a Material.
 */
#include <filesystem>
#include <fstream>

#include "engine/core/Log.h"
#include "tests/engine/render/SmallPicture.h"

namespace Engine {

// Static, because the listener stays set after a test ends and must not reach into a fixture that
// is gone.
static std::vector<std::string> errors;

class Materials : public Drawing {
 protected:
  void SetUp() override {
    Drawing::SetUp();
    // Emptied after the device is opened, so that lines logged by earlier tests or by the opening
    // do not count.
    errors.clear();
    Log::SetListener([](LogLevel level, std::string_view line) {
      if (level != LogLevel::Debug) errors.emplace_back(line);
    });
  }
  // Also runs after tests that wrote no file: removing an absent one just returns false.
  void TearDown() override { std::filesystem::remove(path); }
  // The name of a shader of the test's own.
  std::string Write(const std::string& code) {
    // The stream lives for this statement only, so the file is closed and complete before its name
    // is used.
    std::ofstream(path) << code;
    // Shaders are named by their path below scenes/shaders, without extension. A file elsewhere
    // gets a name that climbs out of that folder with "..".
    return std::filesystem::relative(path, "scenes/shaders").replace_extension().string();
  }
  // Has to stay above path, which is built from it, as members are initialised in the order of
  // their declaration. The test's name keeps the files of different tests apart.
  const std::string name = testing::UnitTest::GetInstance()->current_test_info()->name();
  const std::filesystem::path path = testing::TempDir() + name + ".glsl";
};

TEST_F(Materials, EveryShaderOfTheClientCompiles) {
  for (const auto& file : std::filesystem::recursive_directory_iterator("scenes/shaders")) {
    if (file.path().extension() != ".glsl") continue;
    const auto shader = std::filesystem::relative(file.path(), "scenes/shaders").replace_extension().string();
    const MaterialPtr material = Material::Of(shader);
    // Drawn as well as made, so an error counts whether it is told on loading or on first use.
    Paint(2, 2, [&](Painter& p) { p.Rectangle({0, 0, 2, 2}, {.material = material.get()}); });
  }
  EXPECT_EQ(errors, std::vector<std::string>{});
}

TEST_F(Materials, HandValuesTexturesAndKeywordsToTheirShader) {
  const std::string shader = Write(
      "//! default _Base 0 0 0.0 1\n"
      "uniform vec4 _Base; uniform float _Green; uniform sampler2D _Other;\n"
      "vec4 Shade() {\n"
      "#ifdef _SPLIT\n"
      "  if (place.x > 0.5) return texture(_Other, vec2(0.5));\n"
      "#endif\n"
      "  return _Base + vec4(0, _Green, 0, 0);\n"
      "}\n");
  // The default _Base is opaque black, and _Green is added to it: 0 gives black, the global 1
  // gives green. The material's own 0 then hides the global value, leaving the red _Base. With
  // _SPLIT only the right pixel has place.x above 0.5 and takes the blue texture.
  const MaterialPtr material = Material::Of(shader);
  const auto draw = [&](Painter& p) { p.Rectangle({0, 0, 2, 1}, {.material = material.get()}); };
  EXPECT_EQ(Paint(2, 1, draw), "..\n") << "defaults";
  Material::Globals().SetFloat("_Green", 1);
  EXPECT_EQ(Paint(2, 1, draw), "GG\n") << "values for everybody";
  material->SetFloat("_Green", 0);
  material->SetColor("_Base", ColorOf('R'));
  material->SetTexture("_Other", SpriteFrom("B\n")->texture);
  EXPECT_EQ(Paint(2, 1, draw), "RR\n") << "own values go first";
  material->SetKeyword("_SPLIT", true);
  EXPECT_EQ(Paint(2, 1, draw), "RB\n");
}

TEST_F(Materials, ABrokenShaderIsToldByNameAndDrawsAsUsual) {
  const MaterialPtr material = Material::Of(Write("vec4 Shade() { return nonsense; }"));
  const auto draw = [&](Painter& p) { p.Rectangle({0, 0, 1, 1}, {.color = ColorOf('R'), .material = material.get()}); };
  EXPECT_EQ(Paint(1, 1, draw), "R\n");
  Paint(1, 1, draw);
  ASSERT_EQ(errors.size(), 1u) << "once, not in every frame";
  EXPECT_NE(errors[0].find(name), std::string::npos) << errors[0];
  EXPECT_FALSE(material->SetShader("absent"));
}

TEST_F(Materials, ABrokenPictureIsToldByNameAndDrawsAsPanel) {
  const TexturePtr broken = Texture::FromBytes({'n', 'o', 't', ' ', 'a', ' ', 'p', 'n', 'g'}, "bundle/hero.png");
  EXPECT_EQ(broken->Size(), Vector2{});
  ASSERT_EQ(errors.size(), 1u);
  EXPECT_NE(errors[0].find("bundle/hero.png"), std::string::npos) << errors[0];
  const auto draw = [&](Painter& p) { p.Image(Sprite::Of(broken), {0, 0, 5, 5}, {}); };
  // A row is five letters and a line end, so 14 is 2 * 6 + 2, the middle of the picture. The
  // question mark stands for a colour outside the table of letters.
  EXPECT_EQ(Paint(5, 5, draw)[14], '?') << "a soft colour made from the name";
}

// A few bytes took gigabytes while they were decoded, and were refused only then.
TEST_F(Materials, APictureThatClaimsToBeHugeIsNotDecoded) {
  const char png[] = "\x89PNG\r\n\x1a\n\0\0\0\rIHDR\0\1\0\0\0\1\0\0\x8\2\0\0\0";
  const char jpeg[] = "\xff\xd8\xff\xe0\0\x4JF\xff\xc0\0\x11\x8\xff\xfe\xff\xfe\3and so on";
  // Built with sizeof, as a string made from the pointer alone would end at the first zero byte.
  for (const std::string& bytes : {std::string(png, sizeof png), std::string(jpeg, sizeof jpeg)}) {
    EXPECT_EQ(Texture::FromBytes({bytes.begin(), bytes.end()}, "bundle/hero")->Size(), Vector2{});
    ASSERT_FALSE(errors.empty());
    EXPECT_NE(errors.back().find("are too many"), std::string::npos) << errors.back();
  }
}

}  // namespace Engine
