/*
 * Paints through Painter on a device of a few pixels and compares the outcome as rows of letters.
 * Tests keep their drawing in a function, so the same one can be painted again after something
 * happened in between: a lost device, a new upload budget, a crowded glyph cache. In the rows the
 * top comes first, while y grows upwards from the bottom.
 */
#include "engine/render/UploadBudget.h"
#include "engine/render/text/GlyphCache.h"
#include "tests/engine/render/SmallPicture.h"

namespace Engine {

// Each part has a letter of its own, so with borders of 1 it shows which of the nine went where.
// The last corner is black and looks like the background.
static const std::string frame =
    "RGB\n"
    "YWC\n"
    "MB.\n";

TEST_F(Drawing, ImagesKeepRepeatOrStretchTheirParts) {
  const SpritePtr sprite = SpriteFrom(frame, {1, 1, 1, 1});
  const SpritePtr plain = SpriteFrom("RG\nBW\n");
  struct Case {
    const char* what;
    std::function<void(Painter&)> draw;
    std::string expected;
  };
  // Mirrored maps x to 3 - x and y to y + 1, so 0 to 2 lands on 1 to 3 with its sides swapped. In
  // the small place the borders are doubled to 2 and would need 4 of the 2 pixels of width: they
  // shrink to one each, while the height of 4 holds them and leaves no middle. Tiles start in the
  // lower left corner, so the third row from below is the lower half of a tile again.
  const Case cases[] = {
      {"whole", [&](Painter& p) { p.Image(plain, {1, 0, 4, 4}, {}); }, ".RRGG.\n.RRGG.\n.BBWW.\n.BBWW.\n"},
      {"mirrored", [&](Painter& p) { p.Image(plain, {0, 0, 2, 2}, {{-1, 0, 0, 1, 3, 1}}); },
       "......\n.GR...\n.WB...\n......\n"},
      {"nine parts", [&](Painter& p) { p.NinePart(sprite, {0, 0, 6, 4}, {}); }, "RGGGGB\nYWWWWC\nYWWWWC\nMBBBB.\n"},
      {"nine parts in a small place", [&](Painter& p) { p.NinePart(sprite, {0, 0, 2, 4}, {}, 2); },
       "RB....\nRB....\nM.....\nM.....\n"},
      {"tiles", [&](Painter& p) { p.Tiled(plain, {0, 0, 5, 3}, {}); }, "......\nBWBWB.\nRGRGR.\nBWBWB.\n"},
      {"from the right", [&](Painter& p) { p.Filled(nullptr, {0, 0, 6, 2}, {.origin = 1, .amount = 0.5f}, {}); },
       "......\n......\n...WWW\n...WWW\n"},
      {"a quarter of a turn",
       [&](Painter& p) {
         // A quarter of the full circle is one quadrant of the place, here the upper right one,
         // where the picture is green.
         p.Filled(plain, {0, 0, 4, 4}, {.method = Fill::Method::Radial360, .origin = 2, .amount = 0.25f}, {});
       },
       "..GG..\n..GG..\n......\n......\n"},
      {"half of a half turn, the other way",
       [&](Painter& p) {
         // Half of a half turn is 90 degrees, but seen from the middle of an edge it covers half
         // of the place and not a quarter, so white shows below green.
         p.Filled(plain, {0, 0, 4, 4}, {.method = Fill::Method::Radial180, .amount = 0.5f, .isClockwise = false}, {});
       },
       "..GG..\n..GG..\n..WW..\n..WW..\n"},
      {"half seen", [&](Painter& p) { p.Rectangle({1, 1, 2, 2}, {.color = {1, 0, 0, 0.5f}}); },
       "......\n.hh...\n.hh...\n......\n"},
  };
  for (const Case& c : cases) EXPECT_EQ(Paint(6, 4, c.draw), c.expected) << c.what;
}

TEST_F(Drawing, APictureThatIsWaitedForShowsNothing) {
  // With no sprite at all Filled paints white, as the case from the right shows. One that is still
  // awaited must not flash up like that.
  const SpritePtr awaited = Sprite::Missing("");
  const auto draw = [&](Painter& p) {
    p.Image(awaited, {0, 0, 3, 2}, {});
    p.Filled(awaited, {3, 0, 3, 2}, {.amount = 0.5f}, {});
  };
  EXPECT_EQ(Paint(6, 2, draw), "......\n......\n");
}

TEST_F(Drawing, ClipsAndMasksWorkOnEverything) {
  const SpritePtr picture = SpriteFrom("RG\nBW\n");
  const SpritePtr hole = SpriteFrom("WW WWW\nWW WWW\n");
  struct Case {
    const char* what;
    std::function<void(Painter&)> push;
    std::string expected;
  };
  // The clip of 2 by 3, turned by 90 degrees and moved to (4, 1), covers x from 1 to 4 and y from
  // 1 to 3. The shape is stretched to a height of 3, so it cuts off the top row of the picture as
  // well, and its clear column leaves a gap.
  const Case cases[] = {
      {"upright", [](Painter& p) { p.PushClip({1, 1, 3, 3}, {}); }, "......\n.RRG..\n.RRG..\n.BBW..\n......\n"},
      {"turned by a quarter", [](Painter& p) { p.PushClip({0, 0, 2, 3}, Affine2::Of({4, 1}, 90, {1, 1})); },
       "......\n......\n.RRG..\n.BBW..\n......\n"},
      {"shape", [&](Painter& p) { p.PushMask([&] { p.Image(hole, {0, 0, 6, 3}, {}); }); },
       "......\n......\nRR.GGG\nBB.WWW\nBB.WWW\n"},
      {"nothing shows through an empty shape", [](Painter& p) { p.PushMask([] {}); },
       "......\n......\n......\n......\n......\n"},
  };
  for (const Case& c : cases) {
    const auto draw = [&](Painter& p) {
      c.push(p);
      p.Image(picture, {0, 0, 6, 4}, {});
      // Ends a mask as well as a clip, so one call serves all the cases.
      p.PopClip();
    };
    EXPECT_EQ(Paint(6, 5, draw), c.expected) << c.what;
  }
}

TEST_F(Drawing, MasksOfMasksShowWhatBothLetThrough) {
  const auto draw = [](Painter& p) {
    p.PushMask([&] { p.Rectangle({0, 0, 3, 4}, {}); });
    // Shares x from 1 to 3 and y from 1 to 3 with the first mask, and its half alpha halves the
    // red drawn through both.
    p.PushMask([&] { p.Rectangle({1, 1, 4, 2}, {.color = {1, 1, 1, 0.5f}}); });
    p.Rectangle({0, 0, 6, 4}, {.color = ColorOf('R')});
    p.PopClip();
    // Only the outer mask is left by now, so the green stops after three pixels. The blue after
    // the last PopClip is free of both.
    p.Rectangle({0, 3, 6, 1}, {.color = ColorOf('G')});
    p.PopClip();
    p.Rectangle({5, 0, 1, 1}, {.color = ColorOf('B')});
  };
  EXPECT_EQ(Paint(6, 4, draw), "GGG...\n.hh...\n.hh...\n.....B\n");
}

// Rows of a list draw in two calls, however many there are; where things overlap, the later one stays above.
TEST_F(Drawing, SortsIntoFewCallsWithoutChangingThePicture) {
  const SpritePtr picture = SpriteFrom("RG\nBW\n");
  const auto draw = [&](Painter& p) {
    for (float y = 0; y < 9; y += 3) {
      p.Rectangle({0, y, 6, 3}, {.color = ColorOf('Y')});
      p.Image(picture, {0, y, 2, 2}, {});
    }
    // Lies over the picture of the lowest row, so it cannot join the yellow rectangles drawn
    // before that picture and takes the third call.
    p.Rectangle({1, 0, 2, 1}, {.color = ColorOf('M')});
  };
  EXPECT_EQ(Paint(6, 9, draw), "YYYYYY\nRGYYYY\nBWYYYY\nYYYYYY\nRGYYYY\nBWYYYY\nYYYYYY\nRGYYYY\nBMMYYY\n");
  EXPECT_EQ(RenderDevice::Current().LastFrame().drawCalls, 3);
}

TEST_F(Drawing, RenderTexturesStandUpright) {
  const TexturePtr target = Texture::Target(2, 2);
  const auto draw = [&](Painter& p) { p.Picture(target, {0, 0, 2, 2}, {}); };
  Painter onTarget;
  onTarget.Begin(ColorOf('B'), target);
  // Put into the upper row of the target, above the blue it was cleared to. A target shown upside
  // down would give the blue first.
  onTarget.Image(SpriteFrom("RG\n"), {0, 1, 2, 1}, {});
  onTarget.End();
  EXPECT_EQ(Paint(2, 2, draw), "RG\nBB\n");
}

// The phone takes the graphics context away while the game is paused.
TEST_F(Drawing, ComesBackAfterTheDeviceWasLost) {
  const SpritePtr picture = SpriteFrom("RG\nBW\n");
  const TextLayoutPtr text = TextLayout::Of("■", {.size = 8}, {8, 8});
  // Mask, picture and text are drawn together, so whatever each of them keeps on the device has to
  // come back.
  const auto draw = [&](Painter& p) {
    p.PushMask([&] { p.Rectangle({0, 0, 9, 9}, {}); });
    p.Image(picture, {0, 0, 4, 4}, {});
    p.Text(*text, {5, 0}, {});
    p.PopClip();
  };
  const std::string before = Paint(14, 9, draw);
  RenderDevice::Current().Restore();
  EXPECT_EQ(Paint(14, 9, draw), before);
  // Two pictures that both stayed empty would be equal too.
  EXPECT_NE(before.find('W', before.size() / 2), std::string::npos);
}

TEST_F(Drawing, LargePicturesThatComeAtOnceTakeTurns) {
  const std::vector<uint8_t> white(800 * 800 * 4, 255);
  const TexturePtr first = Texture::FromPixels(800, 800, white), second = Texture::FromPixels(800, 800, white);
  for (const char* expected : {"W.\n", "WW\n"}) {
    // A new budget for each frame: the first has room for one of the two pictures, 2560000 bytes
    // each, and the other shows nothing until the next frame.
    const UploadBudget budget;
    const auto draw = [&](Painter& p) {
      p.Picture(first, {0, 0, 1, 1}, {});
      p.Picture(second, {1, 0, 1, 1}, {});
    };
    EXPECT_EQ(Paint(2, 1, draw), expected);
  }
}

// Hours of play show more glyphs than the atlas holds: old ones make room, and those in use stay what they are.
TEST_F(Drawing, GlyphsMakeRoomForOthers) {
  const TextLayoutPtr text = TextLayout::Of("▲■", {.size = 8}, {20, 10});
  const auto draw = [&](Painter& p) { p.Text(*text, {0, 0}, {}); };
  const std::string before = Paint(20, 10, draw);
  const int epoch = GlyphCache::Current().Epoch();
  // 80 pages of 40 characters, none of them twice, make 3200 large glyphs.
  for (int page = 0; page < 80; page++) {
    std::string kanji;
    for (int code = 0x4E00 + page * 40; code < 0x4E00 + page * 40 + 40; code++) {
      // Writes the three bytes of UTF-8 by hand: 0x4E00 becomes E4 B8 80.
      kanji += {static_cast<char>(0xE0 | code >> 12), static_cast<char>(0x80 | (code >> 6 & 63)),
                static_cast<char>(0x80 | (code & 63))};
    }
    const auto show = [&](Painter& p) { p.Text(*TextLayout::Of(kanji, {.size = 90}, {2000, 10}), {0, 0}, {}); };
    Paint(20, 10, show);
    // Frames in which the page is not drawn, so its glyphs are out of use before the next page
    // asks for room.
    for (int frame = 0; frame < 5; frame++) RenderDevice::Current().Present();
  }
  // Without a new epoch nothing had to make room, and the comparison below would prove little.
  EXPECT_GT(GlyphCache::Current().Epoch(), epoch) << "the atlas was never full";
  EXPECT_EQ(Paint(20, 10, draw), before);
}

}  // namespace Engine
