// A blur in two passes. The second closes lids of _VignetteColor over it: shut at _VignettThreshold 0, open at 1.1.
//! blend opaque
//! include Blur
uniform vec4 _PixelSize, _VignetteColor;
uniform float _VignetteSmooth, _Vignette_Scale_x, _Vignette_Scale_y, _VignettThreshold;

vec4 Shade() {
  vec3 color = Blurred(_PixelSize.xy).rgb;
#ifdef VERTICAL
  float away = length((uv - 0.5) * vec2(_Vignette_Scale_x, _Vignette_Scale_y)) * 1.6;
  float lid = smoothstep(_VignettThreshold - max(_VignetteSmooth, 0.001), _VignettThreshold, away);
  color = mix(color, _VignetteColor.rgb, lid * _VignetteColor.a);
#endif
  return vec4(color, 1);
}
