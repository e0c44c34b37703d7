// A card whose halves burn, each from its outer end as its shadow goes from 1 to -1.2, and which appears in blotches as
// _Disp goes from 0 to 1. What has burnt stays as a dark trace of the picture.
//! default _TopShadow 1
//! default _UnderShadow 1
//! default _Disp 1
//! include Noise
uniform float _TopShadow, _UnderShadow, _Disp, _Random;

vec4 Shade() {
  vec4 color = texture(picture, uv) * tint;
  float rough = 0.65 * Blotches(place * 6.0 + _Random * 37.0) + 0.35 * Blotches(place * 17.0);

  float fromMiddle = (place.y - 0.5) * 2.0;
  float burnt = (1.0 - (fromMiddle + (rough - 0.5) * 0.25 > 0.0 ? _TopShadow : _UnderShadow)) / 2.2;
  float ahead = 1.45 - abs(fromMiddle) + (rough - 0.5) * 0.5 - burnt * 1.95;  // of the flame
  vec3 ash = dot(color.rgb, vec3(0.3, 0.6, 0.1)) * vec3(0.24, 0.2, 0.21);
  vec3 flame = mix(vec3(0.9, 0.2, 0.02), vec3(1.0, 0.9, 0.5), smoothstep(-0.1, 0.04, ahead)) * color.a;
  color.rgb = mix(ash, color.rgb, smoothstep(0.0, 0.14, ahead));
  color.rgb = mix(flame, color.rgb, smoothstep(0.0, 0.12, abs(ahead)));

  float shown = _Disp * 1.15 - rough;
  color.rgb = mix(vec3(1.0, 0.92, 0.65) * color.a, color.rgb, clamp(shown / 0.15, 0.0, 1.0));
  return color * step(0.0001, shown);
}
