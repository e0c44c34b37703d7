// A ring that empties clockwise from the top; _Disp is the share that is left.
//! default _Disp 0
uniform float _Disp;

vec4 Shade() {
  vec2 place = uv * 2.0 - 1.0;
  float ring = 1.0 - smoothstep(0.1, 0.16, abs(length(place) - 0.8));
  float gone = fract(atan(place.x, -place.y) / 6.2831853);
  return ring * mix(vec4(0.0, 0.0, 0.0, 0.5) * tint.a, tint, step(1.0 - _Disp, gone));
}
