"""Draws an SVG as rsvg-convert does, with that program's libraries. Its start alone takes longer than most drawings."""
import ctypes, math

POINTER, WHOLE = ctypes.c_void_p, ctypes.c_int
WRITER = ctypes.CFUNCTYPE(WHOLE, POINTER, POINTER, ctypes.c_uint)


def function(library, name, gives, *takes):
    found = getattr(ctypes.CDLL(library), name)
    found.restype, found.argtypes = gives, takes
    return found


SVG, CAIRO, OBJECTS = 'librsvg-2.so.2', 'libcairo.so.2', 'libgobject-2.0.so.0'
read_svg = function(SVG, 'rsvg_handle_new_from_data', POINTER, ctypes.c_char_p, ctypes.c_size_t, POINTER)
render = function(SVG, 'rsvg_handle_render_document', WHOLE, POINTER, POINTER, POINTER, POINTER)
free_svg = function(OBJECTS, 'g_object_unref', None, POINTER)
create_surface = function(CAIRO, 'cairo_image_surface_create', POINTER, WHOLE, WHOLE, WHOLE)
create_context = function(CAIRO, 'cairo_create', POINTER, POINTER)
write_png = function(CAIRO, 'cairo_surface_write_to_png_stream', WHOLE, POINTER, WRITER, POINTER)
free_context = function(CAIRO, 'cairo_destroy', None, POINTER)
free_surface = function(CAIRO, 'cairo_surface_destroy', None, POINTER)


def png_of(svg, size):
    """The picture's bytes; none for a broken drawing."""
    data, size = svg.encode(), [math.ceil(side) for side in size]
    handle = read_svg(data, len(data), None)
    if not handle:
        return None
    surface, pieces = create_surface(0, *size), []
    context = create_context(surface)
    is_drawn = render(handle, context, (ctypes.c_double * 4)(0, 0, *size), None)
    write_png(surface, WRITER(lambda _, piece, length: pieces.append(ctypes.string_at(piece, length)) or 0), None)
    free_context(context)
    free_surface(surface)
    free_svg(handle)
    return b''.join(pieces) if is_drawn else None
