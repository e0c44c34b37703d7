// A job's avatar, on screens and in battles.
//! keeps clear
uniform highp float _Time;
uniform float _LineNoiseThreshold;
uniform vec4 _LineNoiseUVRect;

vec4 Shade() {
  highp vec2 texel = 1.0 / vec2(textureSize(picture, 0));
  vec4 color = texture(picture, uv);
#ifdef _LINENOISE
  highp float band = floor(gl_FragCoord.y * _LineNoiseUVRect.w * 2.0);
  if (fract(sin(band * 12.9898 + _LineNoiseUVRect.z * 78.233 + floor(fract(_Time) * 12.0)) * 437.585) < _LineNoiseThreshold)
    color = texture(picture, uv + vec2(2.0 * texel.x, 0.0)) * vec4(0.5, 1.3, 1.4, 0.8);
#endif
#ifdef _GROWBODY
  color.rgb += vec3(0.16, 0.12, 0.04) * color.a * (0.6 + 0.4 * sin(gl_FragCoord.y * 0.05 - _Time * 2.0));
#endif
#ifdef _GROWBODY2
  color.rgb += vec3(0.25, 0.28, 0.34) * color.a * pow(abs(sin((gl_FragCoord.x + gl_FragCoord.y) * 0.02 + _Time)), 8.0);
#endif
#ifdef _OUTLINE
  float inside = min(min(texture(picture, uv + vec2(2, 0) * texel).a, texture(picture, uv - vec2(2, 0) * texel).a),
                     min(texture(picture, uv + vec2(0, 2) * texel).a, texture(picture, uv - vec2(0, 2) * texel).a));
  color.rgb = mix(vec3(1.0, 0.85, 0.5) * color.a, color.rgb, inside);
#endif
  return color * tint;
}
