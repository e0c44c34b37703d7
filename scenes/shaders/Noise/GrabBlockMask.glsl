// Tears what lies behind the shape of its picture. _LineNoise2 darkens fine lines in what is torn, and _BlockNoiseAlpha
// covers the blocks with the picture itself.
//! include Tearing
uniform float _LineNoise2, _BlockNoiseAlpha;

vec4 Shade() {
  Torn torn = Tear();
  vec4 own = texture(picture, uv) * tint;
  float fine = 1.0 - step(_LineNoise2 * 4.0, Piece(vec4(0, 440, 0, 0), 20.0, 3.0).x);
  vec3 color = texture(behind, torn.at).rgb * (1.0 - 0.6 * fine * max(torn.slips, torn.jumps));
  return vec4(mix(color * own.a, own.rgb * (0.4 + 0.6 * torn.block.x), torn.jumps * _BlockNoiseAlpha), own.a);
}
