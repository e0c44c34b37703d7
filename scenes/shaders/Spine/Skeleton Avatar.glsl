// The stand-alone avatar. Head and body are pages of its figure, so each comes as the picture.
//! keeps clear
vec4 Shade() { return texture(picture, uv) * tint; }
