// Whatever is drawn with it dissolves together, from the middle of the screen outwards, as the cutout rises from 0 to
// 3.5; reversed it comes in the same way. Both values are global ones. Below 0 everything stands.
//! keeps clear
//! default _GlobalScreenDissolveCutout -1
//! include Noise
uniform float _GlobalScreenDissolveCutout;
uniform float _GlobalScreenDissolveAlphaRevers;

vec4 Shade() {
  const float edge = 0.16;
  vec2 way = (screenPlace - 0.5) * vec2(1.0, targetSize.y / targetSize.x);
  float left = 2.3 * length(way) + 0.6 * Blotches(way * 30.0 + 40.0) - _GlobalScreenDissolveCutout;
  if (_GlobalScreenDissolveAlphaRevers > 0.5) left = -left;
  vec4 color = texture(picture, uv) * tint;
  color.rgb = mix(vec3(1.0, 0.82, 0.45) * color.a, color.rgb, clamp(left / edge, 0.0, 1.0));
  return color * step(0.0, left);
}
