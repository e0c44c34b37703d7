// Draws a picture as it is, for whatever must have a material.
vec4 Shade() { return texture(picture, uv) * tint; }
