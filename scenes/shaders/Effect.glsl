// For pictures that scroll, turn pages, shimmer and glow by a ShaderParamContoroller. Every texture has its tiling and
// offset, and changes nothing while it is missing.
//! default _MainTex_ST 1 1 0 0
//! default _BumpMap_ST 1 1 0 0
//! default _DecalTex_ST 1 1 0 0
//! default _ParallaxMap_ST 1 1 0 0
//! default _Illum_ST 1 1 0 0
//! default _MaskTex_ST 1 1 0 0
//! default _Color 1 1 1 1
//! default _TintColor 1 1 1 1
//! default _Shininess 0.5
//! default _Strength 1
precision highp float;
uniform sampler2D _BumpMap, _DecalTex, _ParallaxMap, _Illum, _MaskTex;
uniform vec4 _MainTex_ST, _BumpMap_ST, _DecalTex_ST, _ParallaxMap_ST, _Illum_ST, _MaskTex_ST;
uniform vec4 _Color, _TintColor, _SpecColor, _Emission, _IllumColor;
uniform float _Cutoff, _Shininess, _Parallax, _HeatForce, _Strength;

vec4 Shade() {
  vec2 own = OwnUv();
  vec2 at = own + (TILED(_BumpMap, _BumpMap_ST, own).rg - 0.5) * _HeatForce;
  at += (own - 0.5) * TILED(_ParallaxMap, _ParallaxMap_ST, own).r * _Parallax;
  vec4 color = OwnPicture(fract(at * _MainTex_ST.xy + _MainTex_ST.zw)) * TILED(_DecalTex, _DecalTex_ST, own);
  color *= TILED(_MaskTex, _MaskTex_ST, own).a;
  color *= step(_Cutoff, color.a);
  float gleam = pow(max(1.0 - length(own - vec2(0.35, 0.7)), 0.0001), 1.0 + 16.0 * _Shininess);
  vec3 light = _Emission.rgb + _IllumColor.rgb * TILED(_Illum, _Illum_ST, own).rgb + _SpecColor.rgb * gleam;
  vec4 dye = _Color * _TintColor;
  return vec4((color.rgb * dye.rgb + light * color.a) * _Strength, color.a) * dye.a * tint;
}
