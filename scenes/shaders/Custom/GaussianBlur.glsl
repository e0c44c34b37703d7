// One pass of a blur. _PixelSize is the distance of its samples.
//! include Blur
uniform vec4 _PixelSize;

vec4 Shade() { return Blurred(_PixelSize.xy); }
