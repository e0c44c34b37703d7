// Shows the picture by the alpha of _MaskTex, which lies over the whole graphic and repeats.
//! default _MaskTex_ST 1 1 0 0
precision highp float;
uniform sampler2D _MaskTex;
uniform vec4 _MaskTex_ST;

vec4 Shade() { return texture(picture, uv) * tint * TILED(_MaskTex, _MaskTex_ST, place).a; }
