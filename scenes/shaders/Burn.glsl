// Burns away from _CenterPos (from the middle of a screen 640 wide) as _Cutout goes from 0 to 1, sooner where
// _VertexColorMask is bright. All that is drawn with the same values burns as one sheet. With SEPIA it yellows meanwhile.
//! include Noise
//! default _DissolveSize 0.5
uniform float _Cutout, _DissolveSize;
uniform vec4 _CenterPos;
uniform sampler2D _VertexColorMask;

vec4 Shade() {
  vec4 color = texture(picture, uv) * tint;
#ifdef SEPIA
  color.rgb = mix(color.rgb, dot(color.rgb, vec3(0.3, 0.59, 0.11)) * vec3(1.15, 0.95, 0.68), min(_Cutout * 4.0, 1.0));
#endif
  vec2 screen = targetSize / targetSize.x, at = (screenPlace - 0.5) * screen, center = _CenterPos.xy / 640.0;
  float height = 0.72 * distance(at, center) / length(screen * 0.5 + abs(center));
  height += 0.15 * Blotches(at * 6.0) + 0.05 * Blotches(at * 23.0);
  height += 0.08 * (1.0 - texture(_VertexColorMask, vec2(screenPlace.x, 1.0 - screenPlace.y)).g);
  float edge = 0.02 + 0.2 * _DissolveSize;
  float left = (height + edge - _Cutout * (1.0 + edge)) / edge;  // 0 at the hole, 1 where the paper is still sound
  color.rgb *= mix(vec3(0.1, 0.04, 0.02), vec3(1), smoothstep(0.3, 1.0, left));
  vec3 flame = mix(vec3(1.0, 0.95, 0.6), vec3(0.95, 0.25, 0.02), smoothstep(0.04, 0.22, left));
  color.rgb = mix(flame * color.a, color.rgb, smoothstep(0.16, 0.42, left));
  return color * smoothstep(0.0, 0.05, left);
}
