// One pass of a blur: across, or with VERTICAL up and down. _PixelSize is the distance of its samples.
uniform vec4 _PixelSize;

vec4 Shade() {
#ifdef VERTICAL
  vec2 step = vec2(0.0, _PixelSize.y);
#else
  vec2 step = vec2(_PixelSize.x, 0.0);
#endif
  // Each outer sample lies between two pixels, and so stands for both.
  vec4 near = texture(picture, uv + step * 1.385) + texture(picture, uv - step * 1.385);
  vec4 far = texture(picture, uv + step * 3.231) + texture(picture, uv - step * 3.231);
  return texture(picture, uv) * 0.228 + near * 0.316 + far * 0.07;
}
