// The spirit of an ultimate art on a screen: bright, and fading towards its feet.
vec4 Shade() { return texture(picture, uv) * tint * vec4(1.2, 1.2, 1.2, 1.0) * smoothstep(0.0, 0.3, place.y); }
