// Appears and dissolves along a second picture: only where _MaskTex is brighter than _Cutoff, with an edge that is
// _Limit wide.
//! default _Limit 0.02
uniform sampler2D _MaskTex;
uniform float _Cutoff;
uniform float _Limit;

vec4 Shade() {
  float height = texture(_MaskTex, vec2(place.x, 1.0 - place.y)).r;
  return texture(picture, uv) * tint * clamp((height - _Cutoff) / max(_Limit, 0.001), 0.0, 1.0);
}
