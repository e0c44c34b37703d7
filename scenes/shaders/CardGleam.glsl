// The large picture of a rare card. It breathes with _GROW and has a wandering light on its rim with _OUTLINE_RIM;
// _GLOW_LL1 sends a golden gleam across it, and _GLOW_LL2 one in all colours.
uniform highp float _Time;

vec4 Shade() {
  vec4 color = texture(picture, uv) * tint;
  vec3 light = vec3(0.0);
#ifdef _GROW
  light += color.rgb * color.rgb * (0.22 + 0.22 * sin(_Time * 2.0));
#endif
#ifdef _OUTLINE_RIM
  vec2 fromMiddle = place - 0.5;
  float rim = smoothstep(0.42, 0.5, max(abs(fromMiddle.x), abs(fromMiddle.y)));
  light += vec3(1.0, 0.8, 0.45) * rim * (0.35 + 0.3 * sin(atan(fromMiddle.y, fromMiddle.x) * 2.0 - _Time * 1.6));
#endif
#if defined(_GLOW_LL1) || defined(_GLOW_LL2)
  float along = place.x * 0.8 + place.y * 0.5 - (fract(_Time * 0.3) * 2.6 - 0.6);
  float gleam = (1.0 - smoothstep(0.0, 0.2, abs(along))) * (0.2 + dot(color.rgb, vec3(0.2)));
#ifdef _GLOW_LL2
  light += gleam * (0.6 + 0.4 * cos(along * 18.0 + vec3(0.0, 2.1, 4.2)));
#else
  light += gleam * vec3(1.0, 0.85, 0.5);
#endif
#endif
  return vec4(min(color.rgb + light * color.a, color.a), color.a);
}
