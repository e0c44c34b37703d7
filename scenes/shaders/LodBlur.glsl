// Blurs as a copy that was halved _MipLevel times would, and _BlurStrength further. It can be filled with a colour,
// brightened, lit along its edges, and cut away where its own colour is darker than _VertexColorMaskThreshold.
//! default _Brightness 1
//! default _FillColor 1 1 1 1
precision highp float;
uniform float _MipLevel, _BlurStrength, _Fill, _Brightness, _RimBrightness, _VertexColorMaskThreshold;
uniform vec4 _FillColor;

vec4 Around(vec2 at, vec2 reach) {
  const int count = 16;
  vec4 sum = vec4(0);
  for (int i = 0; i < count; i++) {
    float turn = float(i) * 2.39996;
    sum += OwnPicture(at + reach * sqrt((float(i) + 0.5) / float(count)) * vec2(cos(turn), sin(turn)));
  }
  return sum / float(count);
}

vec4 Shade() {
  vec2 pixel = 1.0 / abs((bounds.zy - bounds.xw) * vec2(textureSize(picture, 0)));
  vec4 color = Around(OwnUv(), pixel * (exp2(_MipLevel) - 1.0 + _BlurStrength * 4.0));
  if (_RimBrightness > 0.0) color.rgb += (1.0 - Around(OwnUv(), pixel * 8.0).a) * 2.0 * _RimBrightness * color.a;
  color *= tint;
  color *= step(_VertexColorMaskThreshold * color.a, dot(color.rgb, vec3(0.3, 0.59, 0.11)));
  return vec4(mix(color.rgb, _FillColor.rgb * color.a, _Fill * _FillColor.a) * _Brightness, color.a);
}
