/*
 * Checks that leaving out hidden and clear parts saves filling and does not change the picture.
 * The first test paints one scene twice, once open to trimming and once with a material that
 * prevents it, and compares the pixels. The second gives Overdraw a draw list made by hand and
 * measures the area of the triangles that Trim leaves.
 */
#include "engine/render/Overdraw.h"
#include "tests/engine/render/SmallPicture.h"

namespace Engine {

// A wall with a round window, whose edge is soft.
static std::vector<uint8_t> Wall(int side) {
  std::vector<uint8_t> pixels;
  for (int i = 0; i < side * side; i++) {
    const Vector2 place{static_cast<float>(i % side), static_cast<float>(i / side)};
    // Negative inside the window, a circle of radius 0.3 around (0.4, 0.55) in parts of the side.
    // Times 40, alpha climbs from clear to solid within a fortieth of the side, about 7.5 pixels
    // of 301.
    const float beyond = (place / static_cast<float>(side) - Vector2{0.4f, 0.55f}).Length() - 0.3f;
    const auto alpha = static_cast<uint8_t>(std::clamp(beyond * 40, 0.0f, 1.0f) * 255);
    // The colours are already multiplied by alpha. Red grows to the right and green with the rows,
    // so a picture cut or shifted wrongly differs in its pixels. The plus makes alpha an int, as
    // the list needs one type throughout.
    for (const int part : {i % side * alpha / side, i / side * alpha / side, alpha / 2, +alpha})
      pixels.push_back(static_cast<uint8_t>(part));
  }
  return pixels;
}

// What is drawn with the plain material is never cut by its picture, and covers nothing.
TEST_F(Drawing, LayersLookTheSameWithoutWhatIsHiddenOrClear) {
  const SpritePtr large = Sprite::Of(Texture::FromPixels(301, 301, Wall(301)));
  const SpritePtr inAtlas = Sprite::Of(Texture::FromPixels(131, 131, Wall(131)));
  // The word struct is needed, since the function Paint hides the type of that name.
  const std::pair<const char*, struct Paint> fronts[] = {
      {"solid", {}},
      {"mirrored and small", {.transform = {-0.7f, 0, 0, -0.6f, 290, 215.5f}}},
      {"turned", {.transform = Affine2::Of({120, -40}, 20, {1, 1})}},
      {"fading", {.color = {1, 1, 1, 0.9f}}},
      {"shining", {.isAdditive = true}},
  };
  for (const auto& [what, front] : fronts) {
    const auto pixels = [&](const Material* material) {
      auto paint = front;
      paint.material = material;
      Paint(333, 250, [&](Painter& p) {
        p.Rectangle({0, 0, 333, 250}, {.color = {0, 1, 0}, .material = material});
        p.Image(inAtlas, {-20.5f, 3.25f, 330, 260}, {.material = material});
        p.Image(large, {17.3f, -30, 400, 262.6f}, paint);
        p.PushMask([&] { p.Image(large, {150, 60, 170, 170}, {.material = material}); });
        p.Rectangle({100, 50, 233, 200}, {.color = {1, 0, 0}, .material = material});
        p.PopClip();
      });
      return RenderDevice::Current().ReadPixels();
    };
    const auto trimmed = pixels(nullptr), whole = pixels(Material::Of("Plain").get());
    // A difference of two steps in 255 is let through, as cut triangles may round their colours a
    // little differently.
    EXPECT_TRUE(std::ranges::equal(trimmed, whole, [](int a, int b) { return std::abs(a - b) <= 2; })) << what;
  }
}

TEST(Overdraw, OnlyWhatShowsIsFilledUnlessAShaderLooksBehind) {
  constexpr float side = 320;
  constexpr TextureId sky = 1, wall = 2;
  Overdraw overdraw;
  overdraw.AddTexture(wall, 320, 320);
  // The pixels tell where the wall is solid, and so hides what lies below, and where it is clear
  // and need not be drawn.
  overdraw.Learn(wall, 0, 0, 320, 320, Wall(320).data());
  DrawList list{.indices = {0, 1, 2, 0, 2, 3}, .passes = {{.width = 320, .height = 320}}};
  for (const Vector2 corner : {Vector2{0, 0}, {side, 0}, {side, side}, {0, side}})
    list.vertices.push_back({corner, corner, 0xffffffff});
  // Three layers over the same square, from the bottom up: the sky, one with a material, the wall.
  // The habits given to Trim are those of the middle one.
  list.passes[0].calls = {{.texture = sky, .indexCount = 6}, {.indexCount = 6}, {.texture = wall, .indexCount = 6}};
  list.passes[0].calls[1].material = std::make_shared<Material>();

  const auto filledPart = [&](size_t number, Overdraw::Habits habits) {
    const DrawList& left = overdraw.Trim(list, [=](const Material&) { return habits; });
    const DrawCall& call = left.passes[0].calls.at(number);
    float area = 0;
    for (uint32_t i = call.firstIndex; i < call.firstIndex + call.indexCount; i += 3) {
      const auto corner = [&](uint32_t n) { return left.vertices[left.indices[i + n]].position; };
      const Vector2 a = corner(1) - corner(0), b = corner(2) - corner(0);
      // Half the cross product of two edges is the area of a triangle. The untouched square has
      // two of 51200, which over 320 * 320 makes 1.
      area += std::abs(a.x * b.y - a.y * b.x) / 2;
    }
    return area / (side * side);
  };
  // Sky is needed only behind the window, which covers about 0.28 of the square, or 0.36 with a
  // box around it; the limit leaves room for a rough cut.
  EXPECT_LT(filledPart(0, {}), 0.55f);
  EXPECT_LT(filledPart(2, {}), 0.9f);
  // A shader that looks behind reads the sky even where the wall covers it later, so nothing may
  // be cut away.
  EXPECT_EQ(filledPart(0, {.looksBehind = true}), 1);

  // As a figure's mesh, whose triangles are no rectangle.
  list.indices = {0, 1, 2, 2, 3, 0};
  list.passes[0].calls = {{.texture = wall, .material = std::make_shared<Material>(), .indexCount = 6}};
  // The wall's own shader might show something where the picture is clear, so the mesh stays whole
  // until keepsClear promises that it does not.
  EXPECT_EQ(filledPart(0, {}), 1);
  EXPECT_LT(filledPart(0, {.keepsClear = true}), 0.95f);
}

}  // namespace Engine
