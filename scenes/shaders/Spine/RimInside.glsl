// How little light gets to each place inside the figures, whose shapes _ProjectionRimMap has. The light reaches in twice
// as far for each step of _GlobalRimCount, and furthest from above. Some looks at the map are cheaper than smaller copies
// of it, for which each frame would have to wait.
//! blend opaque
uniform sampler2D _ProjectionRimMap;
uniform float _GlobalRimCount, _GlobalRimAlpha, _GlobalRimPower, _ScreenAspect;

vec4 Shade() {
  vec2 reach = exp2(_GlobalRimCount - 1.5) / float(textureSize(_ProjectionRimMap, 0).x) * vec2(1, _ScreenAspect);
  vec2 at = vec2(screenPlace.x, 1.0 - screenPlace.y - reach.y * 0.5);
  float apart = _GlobalRimCount > 3.5 ? 0.5 : 1.0, inside = 0.0;
  for (float y = apart * 0.5 - 2.0; y < 2.0; y += apart)
    for (float x = apart * 0.5 - 2.0; x < 2.0; x += apart)
      inside += texture(_ProjectionRimMap, at + reach * vec2(x, y)).a * apart * apart / 16.0;
  return vec4(1.0 - pow(clamp((1.0 - inside) * _GlobalRimAlpha, 0.0, 1.0), max(_GlobalRimPower, 0.01)));
}
