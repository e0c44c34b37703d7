/*
 * Turns placements given as edges, insets and sizes into anchors, and back again. Of reads a
 * Transform through AxisOf, and Read then lays what the Json says over the values already there.
 * Apply and Within both go through Anchored: the first writes to a Transform, the second works out
 * a rectangle without one. Low and High are the ends of the coordinates, and y grows upwards, so
 * the top is High.
 */
#include "engine/ui/layout/Placement.h"

#include <stdexcept>

#include "engine/data/Json.h"
#include "engine/data/Text.h"

namespace Engine {

namespace {

using Axis = Placement::Axis;
using Hang = Placement::Axis::Hang;

// Undoes what Anchored does. With both anchors at 1, pivot 1, position -20 and delta 200, low is
// -220 and high is -20, which gives High with an offset of 20 inwards.
Axis AxisOf(float anchorMin, float anchorMax, float position, float pivot, float delta) {
  const float low = position - pivot * delta, high = low + delta;  // from the anchors
  if (anchorMin != anchorMax) return {Hang::Both, 0, 0, low, -high};
  if (anchorMin == 0) return {Hang::Low, low, delta};
  if (anchorMin == 1) return {Hang::High, -high, delta};
  return {Hang::Middle, low + delta / 2, delta};
}

// What one axis means for a transform with this pivot.
struct Anchored {
  float min, max, position, delta;

  Anchored(const Axis& axis, float pivot) {
    min = axis.hang == Hang::High ? 1 : axis.hang == Hang::Middle ? 0.5f : 0;
    max = axis.hang == Hang::Both ? 1 : min;
    delta = axis.hang == Hang::Both ? -axis.lowMargin - axis.highMargin : axis.length;
    // Inward distances become coordinates again: High with offset 20 and length 200 starts 220
    // below the upper anchor.
    const float low = axis.hang == Hang::Both   ? axis.lowMargin
                      : axis.hang == Hang::Low  ? axis.offset
                      : axis.hang == Hang::High ? -axis.offset - axis.length
                                                : axis.offset - axis.length / 2;
    position = low + pivot * delta;
  }
};

void ReadHang(const std::string& words, Axis& x, Axis& y) {
  bool isStretched = false, hasX = false, hasY = false;
  const auto set = [](Axis& axis, Hang hang, bool& has) {
    axis.hang = hang;
    has = true;
  };
  for (const std::string& word : Split(words, " ", Pieces::NotEmpty)) {
    if (word == "left")
      set(x, Hang::Low, hasX);
    else if (word == "right")
      set(x, Hang::High, hasX);
    else if (word == "centre")
      set(x, Hang::Middle, hasX);
    else if (word == "top")
      set(y, Hang::High, hasY);
    else if (word == "bottom")
      set(y, Hang::Low, hasY);
    else if (word == "middle")
      set(y, Hang::Middle, hasY);
    else if (word == "stretch")
      isStretched = true;
    else
      throw std::runtime_error("\"at\" doesn't know the word \"" + word + "\"");
  }
  // Decided after all the words, as "stretch" fills whichever axis has no word of its own: "top
  // stretch" hangs y on High and stretches x.
  if (!hasX) x.hang = isStretched ? Hang::Both : Hang::Middle;
  if (!hasY) y.hang = isStretched ? Hang::Both : Hang::Middle;
}

// Margins are given with left and top first.
void ReadOffset(const Json& value, Axis& axis, bool startsLow) {
  if (value.IsArray()) {
    axis.lowMargin = value[startsLow ? 0u : 1u].Float();
    axis.highMargin = value[startsLow ? 1u : 0u].Float();
  } else {
    axis.offset = axis.lowMargin = axis.highMargin = value.Float();
  }
}

}  // namespace

Placement Placement::Of(const Transform& t) {
  return {AxisOf(t.AnchorMin().x, t.AnchorMax().x, t.AnchoredPosition().x, t.Pivot().x, t.SizeDelta().x),
          AxisOf(t.AnchorMin().y, t.AnchorMax().y, t.AnchoredPosition().y, t.Pivot().y, t.SizeDelta().y)};
}

bool Placement::Read(const Json& look) {
  const Json &at = look["at"], &size = look["size"];
  if (at.IsText()) {
    // Offsets and margins counted from the old edges, so only the lengths survive a new "at". This
    // must come before x and y are read, or it would wipe them.
    const float width = x.length, height = y.length;
    x = y = {};
    ReadHang(at.Text(), x, y);
    x.length = width;
    y.length = height;
  }
  if (size.IsArray()) {
    x.length = size[size_t{0}].Float();
    y.length = size[size_t{1}].Float();
  }
  if (look.Has("width")) x.length = look["width"].Float();
  if (look.Has("height")) y.length = look["height"].Float();
  if (look.Has("x")) ReadOffset(look["x"], x, true);
  if (look.Has("y")) ReadOffset(look["y"], y, false);
  for (const char* key : {"at", "size", "width", "height", "x", "y"})
    if (look.Has(key)) return true;
  return false;
}

void Placement::Apply(Transform& transform) const {
  const Vector2 pivot = transform.Pivot();
  const Anchored across(x, pivot.x), up(y, pivot.y);
  transform.SetAnchors({across.min, up.min}, {across.max, up.max});
  transform.SetSizeDelta({across.delta, up.delta});
  transform.SetAnchoredPosition({across.position, up.position});
}

Rect Placement::Within(const Rect& area) const {
  // With pivot 0 the position is simply the lower edge. Margins of 16 in an area 1000 wide give
  // position 16 and delta -32, thus a width of 968.
  const Anchored across(x, 0), up(y, 0);
  return {area.x + area.width * across.min + across.position, area.y + area.height * up.min + up.position,
          area.width * (across.max - across.min) + across.delta, area.height * (up.max - up.min) + up.delta};
}

void ShortenAtBottom(Transform& area, float by) {
  area.SetSizeDelta(area.SizeDelta() - Vector2{0, by});
  // The upper edge lies (1 - pivot) of the height above the pivot, so with pivot 0.5 the position
  // rises by 20 when 40 are taken away.
  area.SetAnchoredPosition(area.AnchoredPosition() + Vector2{0, by * (1 - area.Pivot().y)});
}

}  // namespace Engine
