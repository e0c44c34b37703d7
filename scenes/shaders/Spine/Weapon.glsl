// The shine of a rare weapon in an avatar's hand.
//! keeps clear
uniform highp float _Time;

vec4 Shade() {
  vec4 color = texture(picture, uv);
  highp float along = (gl_FragCoord.x + gl_FragCoord.y) * 0.06 + _Time * 3.0;
  float band = 0.5 + 0.5 * sin(along);
#if defined(_GROWWEAPON)
  color.rgb += vec3(0.4, 0.32, 0.12) * band * color.a;
#elif defined(_WEAPON_OUTLINE_RIM)
  highp vec2 reach = 2.0 / vec2(textureSize(picture, 0));
  float inside = min(texture(picture, uv + reach).a, texture(picture, uv - reach).a);
  color.rgb = mix(vec3(1.0, 0.95, 0.7) * color.a, color.rgb, inside);
#elif defined(_WEAPON_GLOW_LL1)
  color.rgb += mix(vec3(0.1, 0.2, 0.5), vec3(0.45, 0.15, 0.4), band) * color.a;
#elif defined(_WEAPON_GLOW_LL2)
  color.rgb += (0.25 + 0.25 * sin(along + vec3(0.0, 2.1, 4.2))) * color.a;
#endif
  return color * tint;
}
