// How little light gets to each place inside the figures, whose shapes _ProjectionRimMap has. The light reaches in as
// far as a pixel of its smaller copy number _GlobalRimCount, and furthest from above.
//! mips _ProjectionRimMap 3
//! blend opaque
uniform sampler2D _ProjectionRimMap;
uniform float _GlobalRimCount, _GlobalRimAlpha, _GlobalRimPower, _ScreenAspect;

vec4 Shade() {
  float level = _GlobalRimCount - 1.5, inside = 0.0;
  vec2 reach = exp2(level) / float(textureSize(_ProjectionRimMap, 0).x) * vec2(1, _ScreenAspect);
  vec2 at = vec2(screenPlace.x, 1.0 - screenPlace.y - reach.y * 0.5);
  for (int i = 0; i < 4; i++)
    inside += textureLod(_ProjectionRimMap, at + reach * (vec2(i & 1, i >> 1) * 2.0 - 1.0), level).a * 0.25;
  return vec4(1.0 - pow(clamp((1.0 - inside) * _GlobalRimAlpha, 0.0, 1.0), max(_GlobalRimPower, 0.01)));
}
