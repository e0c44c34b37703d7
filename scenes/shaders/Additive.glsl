// Adds its light to what is below.
//! blend additive
vec4 Shade() { return texture(picture, uv) * tint; }
