// Enemies, nightmares and the large art. A keyword names the variant; SkeletonMask and SkeletonAvatar look like the plain
// one, as a canvas masks whatever stands in it.
//! keeps clear
//! default _Color 1 1 1 1
//! default _ContrastColor 1 1 1 1
//! default _NoiseScale 1.2
//! include Rim
uniform vec4 _Color, _ContrastColor;
uniform highp float _Time;
uniform float _WaveAmount;
uniform float _NoiseScale, _Cutoff, _MaskCutoff, _NoiseContrast, _NoiseBrightness;  // a grain that lies on the body
uniform float _ColorThresholdFirst, _ColorThresholdNext, _NoiseCutoff;              // each runs to 1 as it dissolves

float Grain(highp vec2 cell) { return fract(sin(dot(floor(cell), vec2(12.9898, 78.233))) * 437.585); }

vec4 Shade() {
  highp vec2 sheet = vec2(textureSize(picture, 0)), at = uv;
#ifdef _WAVE
  // No further than the clear pixels around each piece of the sheet.
  at.x += sin(gl_FragCoord.y * 0.15 + _Time * 6.0) * min(_WaveAmount * 2.0, 2.0) / sheet.x;
#endif
  vec4 color = texture(picture, at);
  color.rgb *= mix(_ContrastColor.rgb, vec3(1.0), dot(color.rgb, vec3(0.3, 0.6, 0.1)));
#ifdef SkeletonSimpleColorCutoffFx
  float grain = Grain(uv * sheet * _NoiseScale / 6.0);
  float shade = _NoiseBrightness + _NoiseContrast * grain;
  color.rgb *= 1.0 + shade * step(grain, _Cutoff) * step(_MaskCutoff, color.a);
  color.rgb = mix(color.rgb, vec3(color.a), step(grain + 0.001, _ColorThresholdFirst));
  color.rgb = mix(color.rgb, vec3(0.5, 0.8, 1.0) * color.a, _ColorThresholdNext);
  color *= step(_NoiseCutoff, grain);
#endif
#ifdef SkeletonGhost
  color *= vec4(0.4, 0.5, 0.6, 0.5);
#endif
#ifdef SkeletonParticle
  color.a = 0.0;
#endif
#ifdef CUSTOM_AVATAE_RIM
  color = InRimLight(color);
#endif
  return color * tint * vec4(_Color.rgb * _Color.a, _Color.a);
}
