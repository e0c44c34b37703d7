// Candles in a draught: their light sinks and comes back, on each side in its own time, and glows red as it sinks.
//! include Noise
//! default _NoiseSpeed 12
uniform float _Time, _NoiseSpeed, _LineNoise;

vec4 Shade() {
  float sinks = _LineNoise * (0.35 + 0.65 * Blotches(vec2(mod(_Time * _NoiseSpeed, 512.0), screenPlace.x * 2.0)));
  float reach = 0.55 + 0.9 * distance(screenPlace, vec2(0.5));  // the corners lose it first
  vec3 color = texture(behind, screenPlace).rgb * (1.0 - sinks * reach * vec3(0.8, 1.0, 1.1));
  return vec4(max(color, 0.0), 1) * tint.a;
}
