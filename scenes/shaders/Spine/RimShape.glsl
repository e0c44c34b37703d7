// Only the shape of a figure, also while that fades.
//! keeps clear
vec4 Shade() { return vec4(texture(picture, uv).a); }
