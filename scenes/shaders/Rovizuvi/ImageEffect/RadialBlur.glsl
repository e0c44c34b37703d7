// Streaks from _CenterPos outwards, longer far from it (_Pow) and flickering by their direction (_Speed).
//! blend opaque
//! default _RadialCount 1
//! default _Pow 1
//! default _CenterPos 0.5 0.5 0 0
precision highp float;
uniform int _RadialCount;
uniform float _Time, _Strength, _Pow, _Speed, _Grayscale;
uniform vec4 _CenterPos;
uniform sampler2D _RadialNoiseTex;

vec4 Shade() {
  vec2 away = uv - vec2(_CenterPos.x, 1.0 - _CenterPos.y);
  float angle = atan(away.y, away.x + 1e-6), beat = _Time * _Speed;
  float flicker = 0.75 + 0.25 * sin(angle * 47.0 + beat) * sin(angle * 29.0 - beat * 0.7);
  flicker *= texture(_RadialNoiseTex, fract(vec2(angle / 6.2832, beat * 0.01))).r;
  vec2 stride = away * _Strength * pow(length(away) + 1e-6, _Pow) * flicker / float(_RadialCount);
  vec3 sum = vec3(0);
  for (int i = 0; i < _RadialCount; i++) sum += texture(picture, uv - stride * float(i)).rgb;
  sum /= float(_RadialCount);
  return vec4(mix(sum, vec3(dot(sum, vec3(0.3, 0.59, 0.11))), _Grayscale), 1);
}
