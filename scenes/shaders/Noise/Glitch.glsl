// Tears what lies behind it, turns the colours of some lines round, and draws red and blue apart.
//! include Tearing
uniform float _LineNoisInversion, _ChromaticOffsetX, _ChromaticOffsetY;
uniform int _SyncLineNoise;  // 0: only torn lines are drawn apart

vec4 Shade() {
  Torn torn = Tear();
  vec2 apart = vec2(_ChromaticOffsetX, _ChromaticOffsetY) * (_SyncLineNoise == 0 ? torn.slips : 1.0);
  vec3 color = vec3(texture(behind, torn.at + apart).r, texture(behind, torn.at).g, texture(behind, torn.at - apart).b);
  color += torn.slips * (torn.line.x - 0.4) * 0.12;
  color = mix(color, color.gbr, torn.jumps * step(0.8, torn.block.x));
  color = mix(1.0 - color, color, step(_LineNoisInversion, torn.line.y));
  return vec4(clamp(color, 0.0, 1.0), 1) * tint.a;
}
