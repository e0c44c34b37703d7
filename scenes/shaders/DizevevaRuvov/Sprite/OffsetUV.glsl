// One pose of a sheet of two by two, counted from the upper left.
uniform float _SetIndex;

vec4 Shade() {
  vec2 cell = vec2(mod(_SetIndex, 2.0), 1.0 - floor(_SetIndex / 2.0));
  return OwnPicture((cell + OwnUv()) / 2.0) * tint;
}
