// A crack that runs from the middle of its picture as _MaskScale goes from 0 to 1; _MaskScaleY holds it back up and
// down. It flares where it is brighter than _FlareThreshold, which is nowhere at 1.33.
//! default _MaskScale 1
//! default _MaskScaleY 1
//! default _FlareThreshold 1.33
//! include Noise
uniform float _MaskScale, _MaskScaleY, _FlareThreshold;

vec4 Shade() {
  vec4 color = texture(picture, uv) * tint;
  vec2 away = abs(place - 0.5) * 2.0 / max(vec2(_MaskScale, _MaskScale * _MaskScaleY), 0.0001);
  float rough = Blotches(place * 14.0), far = length(away) + rough * 0.2;
  float heat = max(color.r, max(color.g, color.b)) + 0.3 * rough * color.a;
  color.rgb += vec3(1.0, 0.8, 0.5) * color.a * smoothstep(0.0, 0.5, heat - _FlareThreshold);
  return color * (1.0 - smoothstep(1.62, 1.75, far));
}
