// A slanted gleam that crosses the picture as _ShineSpeed goes from -1 to 1.
//! default _ShineSpeed -1
uniform float _ShineSpeed;

vec4 Shade() {
  float along = (place.x - 0.5) * 1.1 + (place.y - 0.5) * 0.4 - _ShineSpeed;
  float gleam = 1.0 - smoothstep(0.0, 0.14, abs(along)) + 0.5 * (1.0 - smoothstep(0.0, 0.04, abs(along + 0.19)));
  vec4 color = texture(picture, uv) * tint;
  return vec4(mix(color.rgb, vec3(color.a), gleam * 0.8), color.a);
}
