// Blocks that jump, lines that tear sideways with split colours, and a picture without colour.
//! blend opaque
//! default _RandomNoiseSize 10
//! default _LineNoiseScale 3
//! include Noise
uniform float _Time, _RandomNoise, _RandomNoiseSize, _RandomNoiseSpeed, _LineNoiseThreshold, _LineNoiseScale, _Grayscale;
uniform sampler2D _LineNoiseTex, _LineNoiseGlitchTex;

vec4 Shade() {
  float beat = mod(floor(_Time * _RandomNoiseSpeed * 1000.0), 512.0);
  vec3 block = Hash(vec3(floor(uv * _RandomNoiseSize * vec2(1, 4)), beat));
  vec3 line = Hash(vec3(floor(uv.y * _LineNoiseScale * 60.0), beat, 7));
  float jumps = 1.0 - step(_RandomNoise * 0.4, block.z);
  float tears = 1.0 - step(_LineNoiseThreshold * 0.4 * texture(_LineNoiseTex, uv).r, line.z);
  vec2 at = uv + jumps * (block.xy - 0.5) * vec2(0.1, 0.02) * (0.3 + _RandomNoise);
  at.x += tears * (line.x - 0.5) * 0.06 * texture(_LineNoiseGlitchTex, uv).r;
  vec3 color = texture(picture, at).rgb;
  float split = texture(picture, at + vec2(0.008 * tears, 0)).r - color.r;
  color = mix(color, vec3(dot(color, vec3(0.3, 0.59, 0.11))), _Grayscale);
  return vec4(color + split * vec3(0.6, -0.1, -0.3) + jumps * (block.x - 0.5) * 0.12 + tears * 0.04, 1);
}
