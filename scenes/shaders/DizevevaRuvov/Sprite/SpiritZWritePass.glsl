// The spirit of an ultimate art in a battle, where the stage shows through it.
vec4 Shade() { return texture(picture, uv) * tint * vec4(0.9, 0.9, 0.9, 0.7) * smoothstep(0.0, 0.3, place.y); }
