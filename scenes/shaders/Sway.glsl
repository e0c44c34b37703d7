// What hangs from the upper edge swings as _ShackSetTime grows, the more the lower it hangs.
precision highp float;
uniform float _ShackSetTime;

vec4 Shade() {
  vec2 at = OwnUv();
  float loose = (1.0 - at.y) * (1.0 - at.y);
  float swing = sin(_ShackSetTime) * 0.05 + (sin(_ShackSetTime * 2.0 + at.y * 9.0) - sin(at.y * 9.0)) * 0.012;
  return OwnPicture(at + vec2(swing, swing * 0.3) * loose) * tint;
}
