// White, but for a circle with a golden rim in which the picture shows. A radius of 5 is the screen's height.
//! blend opaque
precision highp float;
uniform float _Radius, _OffsetX, _OffsetY;

vec4 Shade() {
  float away = 5.0 * length((screenPlace - vec2(_OffsetX, _OffsetY)) * targetSize / targetSize.y);
  float outside = smoothstep(_Radius - 0.5, _Radius, away);
  vec3 light = mix(vec3(1, 0.8, 0.45), vec3(1), outside);
  return vec4(mix(texture(picture, uv).rgb, light, outside), 1);
}
