/*
 * Holds points, rectangles, 2D transforms and colours as plain values: apart from the compound
 * assignments, operations return a new value and leave their operands alone. Affine2 ties the
 * geometry together: Of builds the transform of a node within its parent, a product of such
 * transforms leads from the innermost node outwards, Inverse leads back, and Bounds carries a Rect
 * through. Comparisons with == are exact, so computed values that should be equal may differ by
 * rounding.
 */
#pragma once
#include <algorithm>
#include <cmath>
#include <cstdint>
#include <optional>
#include <string_view>

// Small value types that everything on the screen is described with. The y axis points up.
namespace Engine {

struct Vector2 {
  float x{}, y{};

  constexpr Vector2 operator+(Vector2 o) const { return {x + o.x, y + o.y}; }
  constexpr Vector2 operator-(Vector2 o) const { return {x - o.x, y - o.y}; }
  // Works part by part, to scale each axis by its own factor; the scalar product is Dot.
  constexpr Vector2 operator*(Vector2 o) const { return {x * o.x, y * o.y}; }
  constexpr Vector2 operator/(Vector2 o) const { return {x / o.x, y / o.y}; }
  constexpr Vector2 operator*(float f) const { return {x * f, y * f}; }
  constexpr Vector2 operator/(float f) const { return {x / f, y / f}; }
  constexpr Vector2 operator-() const { return {-x, -y}; }
  constexpr Vector2& operator+=(Vector2 o) { return *this = *this + o; }
  constexpr Vector2& operator-=(Vector2 o) { return *this = *this - o; }
  constexpr Vector2& operator*=(float f) { return *this = *this * f; }
  constexpr bool operator==(const Vector2&) const = default;

  float Length() const { return std::sqrt(x * x + y * y); }
  static constexpr float Dot(Vector2 a, Vector2 b) { return a.x * b.x + a.y * b.y; }
};

struct Vector3 {
  float x{}, y{}, z{};

  constexpr Vector3() = default;
  constexpr Vector3(float x, float y, float z = 0) : x(x), y(y), z(z) {}
  constexpr Vector3(Vector2 v, float z = 0) : x(v.x), y(v.y), z(z) {}
  // Both conversions are implicit, so a Vector3 passes wherever a Vector2 is expected and silently
  // loses its z.
  constexpr operator Vector2() const { return {x, y}; }

  constexpr Vector3 operator+(const Vector3& o) const { return {x + o.x, y + o.y, z + o.z}; }
  constexpr Vector3 operator-(const Vector3& o) const { return {x - o.x, y - o.y, z - o.z}; }
  constexpr Vector3 operator*(float f) const { return {x * f, y * f, z * f}; }
  constexpr Vector3 operator/(float f) const { return {x / f, y / f, z / f}; }
  constexpr Vector3 operator-() const { return {-x, -y, -z}; }
  constexpr Vector3& operator+=(const Vector3& o) { return *this = *this + o; }
  constexpr Vector3& operator-=(const Vector3& o) { return *this = *this - o; }
  constexpr bool operator==(const Vector3&) const = default;

  float Length() const { return std::sqrt(x * x + y * y + z * z); }
};

// (x, y) is the lower left corner.
struct Rect {
  float x{}, y{}, width{}, height{};

  static constexpr Rect FromCorners(Vector2 min, Vector2 max) { return {min.x, min.y, max.x - min.x, max.y - min.y}; }

  constexpr Vector2 Min() const { return {x, y}; }
  constexpr Vector2 Max() const { return {x + width, y + height}; }
  constexpr Vector2 Size() const { return {width, height}; }
  constexpr Vector2 Center() const { return {x + width / 2, y + height / 2}; }
  // Written as a negation so that a size that is NaN also counts as empty.
  constexpr bool IsEmpty() const { return !(width > 0 && height > 0); }
  // The left and lower edges belong to the rectangle, the right and upper ones don't. Of two
  // rectangles side by side, only one therefore contains a point on the common edge: from 0 to 10
  // and from 10 to 20, x = 10 is in the second.
  constexpr bool Contains(Vector2 p) const { return p.x >= x && p.y >= y && p.x < x + width && p.y < y + height; }
  constexpr bool Overlaps(const Rect& o) const {
    // Strict comparisons, so rectangles that merely touch don't overlap: with one from 0 to 10 and
    // one from 10 to 20, 10 < 10 fails.
    return o.x < x + width && x < o.x + o.width && o.y < y + height && y < o.y + o.height;
  }
  // Empty (never negative) when the two do not meet.
  constexpr Rect Intersection(const Rect& o) const {
    const Vector2 min{std::max(x, o.x), std::max(y, o.y)};
    const Vector2 max{std::min(x + width, o.x + o.width), std::min(y + height, o.y + o.height)};
    // Along x, 0 to 10 and 20 to 30 give min 20 and max 10; raising max to 20 makes the width 0
    // instead of -10.
    return FromCorners(min, {std::max(min.x, max.x), std::max(min.y, max.y)});
  }
  // The largest rectangle with these proportions in the middle of this one.
  constexpr Rect Fitted(Vector2 proportions) const {
    if (proportions.x <= 0 || proportions.y <= 0) return *this;
    // Only the ratio counts, and the tighter side decides. For proportions 1 to 1 in 200 by 100
    // the factor is min(200, 100) = 100, so the result is 100 by 100, moved in by 50 at the left.
    const Vector2 size = proportions * std::min(width / proportions.x, height / proportions.y);
    return {x + (width - size.x) / 2, y + (height - size.y) / 2, size.x, size.y};
  }
  constexpr bool operator==(const Rect&) const = default;
};

// Maps (x, y) to (a·x + c·y + tx, b·x + d·y + ty).
struct Affine2 {
  // The defaults are the identity, which leaves points where they are.
  float a{1}, b{}, c{}, d{1}, tx{}, ty{};

  static constexpr Affine2 Translation(Vector2 by) { return {1, 0, 0, 1, by.x, by.y}; }
  static constexpr Affine2 Scale(Vector2 by) { return {by.x, 0, 0, by.y, 0, 0}; }
  // Degrees, counter-clockwise.
  static Affine2 Rotation(float degrees) {
    const float angle = degrees * 0.017453292519943295f;
    const float s = std::sin(angle), c = std::cos(angle);
    // Turning (1, 0) by 90 degrees gives (c, s) = (0, 1), up to rounding.
    return {c, s, -s, c, 0, 0};
  }
  // Scales, then turns, then moves: the transform of a node within its parent.
  static Affine2 Of(Vector2 position, float degrees, Vector2 scale) {
    // Besides saving the sine and cosine, this keeps b and c at exactly 0 for upright nodes.
    if (degrees == 0) return {scale.x, 0, 0, scale.y, position.x, position.y};
    const Affine2 r = Rotation(degrees);
    // With position (10, 0), 90 degrees and scale (2, 1), the point (1, 0) is scaled to (2, 0),
    // turned to (0, 2) and moved to (10, 2).
    return {r.a * scale.x, r.b * scale.x, r.c * scale.y, r.d * scale.y, position.x, position.y};
  }

  constexpr Vector2 Apply(Vector2 p) const { return {a * p.x + c * p.y + tx, b * p.x + d * p.y + ty}; }
  // (parent * child) applies the child first.
  constexpr Affine2 operator*(const Affine2& o) const {
    // The child's offset goes through the parent as well: under a parent that scales by 2 and
    // moves by 3, a child at x = 5 ends at 2 · 5 + 3 = 13.
    return {a * o.a + c * o.b, b * o.a + d * o.b,        a * o.c + c * o.d,
            b * o.c + d * o.d, a * o.tx + c * o.ty + tx, b * o.tx + d * o.ty + ty};
  }
  constexpr float Determinant() const { return a * d - b * c; }
  // Less than a tenth of a pixel over a whole screen: a full turn, computed, is not exactly upright.
  constexpr bool IsAxisAligned() const {
    // The sine of a full turn in floats is around 1e-7 rather than 0, well within this limit; 5e-5
    // over 1920 pixels is 0.096. A quarter turn has b = 1 and does not count as aligned.
    constexpr auto isNothing = [](float f) { return f < 5e-5f && f > -5e-5f; };
    return isNothing(b) && isNothing(c);
  }
  // A transform that flattens (scale 0) has no inverse; the result then maps everything to the origin.
  constexpr Affine2 Inverse() const {
    const float det = Determinant();
    if (det == 0) return {0, 0, 0, 0, 0, 0};
    const float f = 1 / det;
    // For scale 2 and tx = 6, det is 4 and f is 0.25, so the inverse scales by 0.5 and has tx = -2
    // · 6 · 0.25 = -3: x = 1 goes to 8, and 8 · 0.5 - 3 is 1 again.
    return {d * f, -b * f, -c * f, a * f, (c * ty - d * tx) * f, (b * tx - a * ty) * f};
  }
  // The upright rectangle around the transformed one.
  constexpr Rect Bounds(const Rect& r) const {
    // All four corners are needed, since after a turn any of them can be the outermost. The unit
    // square turned by 45 degrees reaches from about -0.71 to 0.71 in x and from 0 to 1.41 in y.
    const Vector2 p[] = {Apply(r.Min()), Apply({r.x + r.width, r.y}), Apply(r.Max()), Apply({r.x, r.y + r.height})};
    Vector2 min = p[0], max = p[0];
    for (Vector2 q : p) {
      min = {std::min(min.x, q.x), std::min(min.y, q.y)};
      max = {std::max(max.x, q.x), std::max(max.y, q.y)};
    }
    return Rect::FromCorners(min, max);
  }
  constexpr bool operator==(const Affine2&) const = default;
};

// Straight (not premultiplied) colour, each part 0 to 1.
struct Color {
  float r{1}, g{1}, b{1}, a{1};

  static constexpr Color White() { return {1, 1, 1, 1}; }
  static constexpr Color Black() { return {0, 0, 0, 1}; }
  static constexpr Color Clear() { return {0, 0, 0, 0}; }
  static constexpr Color FromBytes(int r, int g, int b, int a = 255) {
    return {static_cast<float>(r) / 255, static_cast<float>(g) / 255, static_cast<float>(b) / 255,
            static_cast<float>(a) / 255};
  }
  // "#rgb", "#rgba", "#rrggbb" or "#rrggbbaa", with or without the "#".
  static constexpr std::optional<Color> FromHtml(std::string_view text) {
    if (text.starts_with('#')) text.remove_prefix(1);
    const bool isShort = text.size() == 3 || text.size() == 4;
    if (!isShort && text.size() != 6 && text.size() != 8) return std::nullopt;
    // Alpha starts at 255, so the forms without it are opaque.
    int parts[4] = {0, 0, 0, 255};
    const size_t digits = isShort ? 1 : 2;
    for (size_t i = 0; i < text.size(); i++) {
      const char c = text[i];
      const int value = c >= '0' && c <= '9'   ? c - '0'
                        : c >= 'a' && c <= 'f' ? c - 'a' + 10
                        : c >= 'A' && c <= 'F' ? c - 'A' + 10
                                               : -1;
      if (value < 0) return std::nullopt;
      int& part = parts[i / digits];
      // A single digit stands for itself doubled: 8 gives 8 · 17 = 136, which is 0x88. Of two
      // digits the first sets the part and the second adds to it: "80" gives 128, then 128 + 0.
      part = isShort ? value * 17 : i % 2 == 0 ? value * 16 : part + value;
    }
    return FromBytes(parts[0], parts[1], parts[2], parts[3]);
  }

  // Replaces the alpha; to fade a colour that is already translucent, multiply instead.
  constexpr Color WithAlpha(float alpha) const { return {r, g, b, alpha}; }
  constexpr Color operator*(const Color& o) const { return {r * o.r, g * o.g, b * o.b, a * o.a}; }
  constexpr bool operator==(const Color&) const = default;
  static constexpr Color Lerp(const Color& from, const Color& to, float t) {
    // Parts may leave 0 to 1 when t does, as nothing is clamped before Packed.
    return {from.r + (to.r - from.r) * t, from.g + (to.g - from.g) * t, from.b + (to.b - from.b) * t,
            from.a + (to.a - from.a) * t};
  }
  // Bytes r, g, b, a in memory order, as vertices carry them.
  constexpr uint32_t Packed() const {
    // Adding 0.5 before the cast rounds to the nearest byte: 0.5 becomes 127.5 + 0.5 = 128. The
    // clamp keeps a part from spilling into its neighbour's bits.
    constexpr auto byte = [](float f) { return static_cast<uint32_t>(std::clamp(f, 0.0f, 1.0f) * 255 + 0.5f); };
    // Red is in the lowest byte, which comes first in memory on a little-endian machine; opaque
    // red is 0xff0000ff.
    return byte(r) | byte(g) << 8 | byte(b) << 16 | byte(a) << 24;
  }
};

}  // namespace Engine
