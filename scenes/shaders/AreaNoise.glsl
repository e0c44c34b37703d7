// Snow on a dead screen, in torn lines. It covers what lies below but for its ragged ends.
//! include Noise
uniform highp float _Time;

vec4 Shade() {
  float beat = mod(floor(_Time * 12.0), 64.0);
  float line = Corner(vec2(floor(gl_FragCoord.y / 7.0), beat));
  float snow = Corner(floor(gl_FragCoord.xy / vec2(5.0 + floor(line * 3.0) * 9.0, 3.5)) + beat);
  vec3 color = mix(vec3(0.07, 0.05, 0.11), vec3(0.5, 0.46, 0.62), snow * snow * (0.35 + 0.65 * line));
  color += step(0.95, line) * vec3(0.25, 0.04, 0.12);
  return vec4(color, 1.0) * tint * step(line * 0.05, min(place.x, 1.0 - place.x));
}
