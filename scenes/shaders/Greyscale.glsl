// For what cannot be used now: grey by _Amount, and darker by _Shade.
//! default _Amount 1
uniform float _Amount;
uniform float _Shade;

vec4 Shade() {
  vec4 color = texture(picture, uv) * tint;
  float grey = dot(color.rgb, vec3(0.299, 0.587, 0.114));
  return vec4(mix(color.rgb, vec3(grey), _Amount) * (1.0 - _Shade), color.a);
}
