// A ring of light in _GlowColor that ripples outwards through the picture as _Disp goes from 0 to 1.
//! default _GlowColor 1 0.85 0.5 1
precision highp float;
uniform float _Disp;
uniform vec4 _GlowColor;

vec4 Shade() {
  const float width = 0.16;
  vec2 away = place - 0.5;
  float behindFront = length(away) - mix(-width, 0.71 + width, _Disp);
  float wave = 1.0 - smoothstep(0.0, width, abs(behindFront));
  vec4 color = OwnPicture(OwnUv() - away * wave * 0.12);
  color.rgb = min(color.rgb + _GlowColor.rgb * _GlowColor.a * wave * color.a * 0.8, color.a);
  return color * tint;
}
