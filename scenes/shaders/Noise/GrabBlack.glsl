// Tears what lies behind the shape of its picture, and blacks out what is torn by _LineNoiseBlack.
//! include Tearing
uniform float _LineNoiseBlack;

vec4 Shade() {
  Torn torn = Tear();
  float dark = max(torn.slips * torn.line.y, torn.jumps * torn.block.y) * 1.4 * _LineNoiseBlack;
  return vec4(texture(behind, torn.at).rgb * max(1.0 - dark, 0.0), 1) * texture(picture, uv).a * tint.a;
}
