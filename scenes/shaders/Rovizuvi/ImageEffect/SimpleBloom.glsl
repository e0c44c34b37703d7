// _Parameter: the distance of the samples in pixels, nothing, the threshold, the intensity. Without a pass it adds the
// two levels of light to the picture.
//! blend opaque
//! include Blur
uniform vec4 _Parameter;
uniform vec2 _MainTex_TexelSize;
uniform sampler2D _BloomA, _BloomB;

vec4 Shade() {
#if defined(DOWNSAMPLE)
  vec3 sum = vec3(0);
  for (int i = 0; i < 4; i++) sum += texture(picture, uv + (vec2(i & 1, i >> 1) - 0.5) * _MainTex_TexelSize).rgb;
  return vec4(max(sum * 0.25 - _Parameter.z, 0.0) * _Parameter.w, 1);
#elif defined(HORIZONTAL) || defined(VERTICAL)
  return Blurred(_MainTex_TexelSize * _Parameter.x);
#else
  vec3 light = 0.5 * (texture(_BloomA, uv).rgb + texture(_BloomB, uv).rgb);
  return vec4(1.0 - (1.0 - texture(picture, uv).rgb) * (1.0 - light), 1);
#endif
}
