// A blur in one pass, along both axes, with eight weights from the middle outwards.
uniform vec4 _GaussParam0;
uniform vec4 _GaussParam1;
uniform vec2 _MainTex_TexelSize;

vec4 Shade() {
  vec4 sum = vec4(0.0);
  for (int i = 0; i < 8; i++) {
    vec2 across = vec2(_MainTex_TexelSize.x * float(i), 0.0), up = vec2(0.0, _MainTex_TexelSize.y * float(i));
    vec4 four = texture(picture, uv + across) + texture(picture, uv - across) + texture(picture, uv + up) +
                texture(picture, uv - up);
    sum += four * 0.5 * (i < 4 ? _GaussParam0[i & 3] : _GaussParam1[i & 3]);
  }
  return sum;
}
