// The picture in _Color, lit from within as _MMultiplier goes from 0 to 1: its light parts first, at last all of it.
//! default _Color 1 1 1 1
uniform float _MMultiplier;
uniform vec4 _Color;

vec4 Shade() {
  vec4 color = texture(picture, uv);
  vec3 lit = color.rgb * (1.0 + 2.0 * _MMultiplier) + color.a * _MMultiplier * _MMultiplier;
  return vec4(min(lit, color.a) * _Color.rgb, color.a) * _Color.a * tint;
}
