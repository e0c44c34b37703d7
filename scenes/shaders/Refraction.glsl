// Shows what lies behind the graphic, taken from _Shift pixels away; the picture's alpha says how much of it.
precision highp float;
uniform vec2 _Shift;

vec4 Shade() { return texture(behind, screenPlace + _Shift / targetSize) * tint * texture(picture, uv).a; }
