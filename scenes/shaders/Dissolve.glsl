// Burns away in blotches as _Disp goes from 0 to 1, with an edge of _EdgeColor. The colour of what is drawn chooses the
// pattern and does not tint it.
//! include Noise
uniform float _Disp;
uniform vec4 _EdgeColor;

vec4 Shade() {
  const float edge = 0.12;
  vec2 seed = floor(tint.rg / max(tint.a, 0.001) * 16.0 + 0.37);
  float height = 0.65 * Blotches(place * 5.0 + seed) + 0.35 * Blotches(place * 13.0 + seed);
  float left = height + edge - _Disp * (1.0 + edge);
  vec4 color = texture(picture, uv);
  color.rgb = mix(_EdgeColor.rgb * color.a, color.rgb, clamp(left / edge, 0.0, 1.0));
  return color * tint.a * step(0.0001, left);
}
