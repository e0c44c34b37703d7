// Black dots grow over the picture, from its upper left corner on, as _FadeEffect goes from 0 to 1. Within a dot's cell
// the dark parts of _DetailTex are covered last.
//! blend opaque
precision highp float;
uniform float _FadeEffect;
uniform sampler2D _DetailTex;

vec4 Shade() {
  const float across = 18.0, soft = 0.06;
  vec2 grid = screenPlace * targetSize / targetSize.x * across, within = fract(grid);
  vec2 cell = (floor(grid) + 0.5) / across * targetSize.x / targetSize;
  float grown = clamp(_FadeEffect * 1.7 - 0.7 * clamp(0.3 * cell.x + 0.7 * (1.0 - cell.y), 0.0, 1.0), 0.0, 1.0);
  float pattern = (1.0 - length(within - 0.5) * 1.414) * texture(_DetailTex, within).r;
  return vec4(texture(picture, uv).rgb * (1.0 - smoothstep(0.0, soft, grown * (1.0 + soft) - 1.0 + pattern)), 1);
}
