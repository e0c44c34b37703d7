"""Brushes for the battle's drawings. Each gives SVG elements, with y pointing down."""
import math

INK, RIM, WHITE = '#170c1c', '#ffbe78', '#fff6e4'
GOLD, STEEL, WOOD, LEATHER = '#e0a648', '#aab4cf', '#70432c', '#40262a'
ATTRIBUTES = ['#ffe2a8', '#ff7a2e', '#4db8ff', '#6fe88a']  # none, fire, water, wind


def mix(one, other, share):
    pairs = zip(bytes.fromhex(one[1:]), bytes.fromhex(other[1:]))
    return '#' + bytes(round(a + (b - a) * share) for a, b in pairs).hex()


def dark(colour, share=0.35):
    return mix(colour, INK, share)


def light(colour, share=0.35):
    return mix(colour, WHITE, share)


def fill(path, colour, alpha=1):
    return f'<path d="{path}" fill="{colour}" opacity="{alpha}"/>'


def shape(path, colour):
    """A filled path with a thin line of ink around it."""
    return f'<path d="{path}" fill="{colour}" stroke="{dark(colour, .7)}" stroke-width="1.6" stroke-linejoin="round"/>'


def line(path, colour, width=2, alpha=1):
    return (f'<path d="{path}" fill="none" stroke="{colour}" stroke-width="{width}" opacity="{alpha}" '
            'stroke-linecap="round" stroke-linejoin="round"/>')


def oval(x, y, width, height=None):
    """The path of an ellipse by its radii."""
    height = height or width
    return f'M{x - width},{y}a{width},{height} 0 1 0 {2 * width},0a{width},{height} 0 1 0 {-2 * width},0Z'


def dot(x, y, radius, colour, alpha=1):
    return fill(oval(x, y, radius), colour, alpha)


def polygon(points):
    return 'M' + ' '.join(f'{x:.1f},{y:.1f}' for x, y in points) + 'Z'


def around(x, y, radius, degrees):
    return x + radius * math.cos(math.radians(degrees)), y + radius * math.sin(math.radians(degrees))


def star(x, y, outer, inner, rays=4):
    return polygon(around(x, y, inner if i % 2 else outer, i * 180 / rays - 90) for i in range(rays * 2))


def flame(x, y, height, width=None):
    """Stands on (x, y)."""
    w, h = width or height * .36, height
    return (f'M{x},{y}c{-w * 1.3},0 {-w * 1.2},{-h * .42} {-w * .55},{-h * .62}q{w * .1},{h * .14} {w * .3},{h * .16}'
            f'q{-w * .2},{-h * .32} {w * .45},{-h * .54}c0,{h * .34} {w * .85},{h * .4} {w * .8},{h * .7}'
            f'q0,{h * .3} {-w},{h * .3}Z')


def fire(x, y, height, colour):
    return ''.join(fill(flame(x, y - i, height * size), light(colour, share))
                   for i, (size, share) in enumerate([(1, 0), (.68, .45), (.38, .95)]))


def locks(*points, bend=8):
    """Goes on from the first point over the others in curved strokes: hair, fur, rags."""
    return ''.join(f'Q{(a[0] + b[0]) / 2 + bend},{(a[1] + b[1]) / 2} {b[0]},{b[1]}' for a, b in zip(points, points[1:]))


def rags(start, end, count, depth, bend=3):
    """A torn hem."""
    steps = count * 2
    return locks(*[(round(start[0] + (end[0] - start[0]) * i / steps),
                    round(start[1] + (end[1] - start[1]) * i / steps + i % 2 * depth * (.6 + i * 7 % 5 / 10)))
                   for i in range(steps + 1)], bend=bend)


def moved(body, x=0, y=0, turn=0, scale=1):
    return f'<g transform="translate({x} {y}) rotate({turn}) scale({scale})">{body}</g>'


def blurred(body, radius):
    return (f'<filter id="blur{radius}" filterUnits="userSpaceOnUse" x="-2000" y="-2000" width="4000" height="4000">'
            f'<feGaussianBlur stdDeviation="{radius}"/></filter><g filter="url(#blur{radius})">{body}</g>')


def glow(x, y, radius, colour, alpha=1, height=None):
    name = 'glow' + colour[1:]
    stops = ''.join(f'<stop offset="{at}" stop-color="{colour}" stop-opacity="{share}"/>'
                    for at, share in [(0, 1), (.25, .6), (.6, .17), (1, 0)])
    return (f'<radialGradient id="{name}">{stops}</radialGradient>'
            + fill(oval(x, y, radius, height), f'url(#{name})', alpha))


def fade(path, *colours):
    """Filled from top to bottom with colours or (colour, alpha)."""
    stops = [(colour, 1) if isinstance(colour, str) else colour for colour in colours]
    name = 'fade' + ''.join(f'{colour[1:]}{round(alpha * 99)}' for colour, alpha in stops)
    body = ''.join(f'<stop offset="{i / (len(stops) - 1)}" stop-color="{colour}" stop-opacity="{alpha}"/>'
                   for i, (colour, alpha) in enumerate(stops))
    return f'<linearGradient id="{name}" x2="0" y2="1">{body}</linearGradient>' + fill(path, f'url(#{name})')


def lighting(rim=RIM):
    """The filter "lit": shade on the far side, a rim of light from the upper right, and an outline."""
    def edge(colour, alpha, dx, dy, below, result):
        return (f'<feOffset in="SourceAlpha" dx="{dx}" dy="{dy}" result="moved"/>'
                f'<feFlood flood-color="{colour}" flood-opacity="{alpha}"/><feComposite in2="moved" operator="out"/>'
                f'<feComposite in2="{below}" operator="atop" result="{result}"/>')
    return ('<filter id="lit" x="0" y="0" width="1" height="1" color-interpolation-filters="sRGB">'
            + edge('#380c38', .3, 11, -4, 'SourceGraphic', 'shaded') + edge(rim, .85, -4.5, 2, 'shaded', 'rimmed') +
            '<feGaussianBlur in="SourceAlpha" stdDeviation="1.7"/><feComponentTransfer result="wider">'
            f'<feFuncA type="linear" slope="9" intercept="-.4"/></feComponentTransfer><feFlood flood-color="{INK}"/>'
            '<feComposite in2="wider" operator="in"/><feComposite in="rimmed"/></filter>')


def lit(body, box):
    left, top, right, bottom = box
    return f'<g filter="url(#lit)">{fill(f"M{left},{top}H{right}V{bottom}H{left}Z", INK, 0)}{body}</g>' if body else ''
