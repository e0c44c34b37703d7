"""Flags that bands, crosses, discs and stars are enough for, by the country's number. One with arms or writing on it
has no picture, and shows as the country's name; Brazil's is too small for its words."""
from math import cos, pi, sin

WIDTH, HEIGHT = 120, 80


def rect(x, y, width, height, colour):
    return f"<rect x='{x:.4g}' y='{y:.4g}' width='{width:.4g}' height='{height:.4g}' fill='#{colour}'/>"


def field(colour):
    return rect(0, 0, WIDTH, HEIGHT, colour)


def bands(colours, upright=False):
    """'f00*2 fff': a red band twice as broad as the white one."""
    parts = [(part.split('*') + ['1'])[:2] for part in colours.split()]
    total, at, drawn = sum(float(share) for _, share in parts), 0, ''
    for colour, share in parts:
        begin, length = at / total, float(share) / total
        at += float(share)
        if upright:
            drawn += rect(begin * WIDTH, 0, length * WIDTH + .4, HEIGHT, colour)
        else:
            drawn += rect(0, begin * HEIGHT, WIDTH, length * HEIGHT + .4, colour)
    return drawn


def columns(colours):
    return bands(colours, upright=True)


def polygon(points, colour):
    return f"<polygon points='{' '.join(f'{x:.4g},{y:.4g}' for x, y in points)}' fill='#{colour}'/>"


def teeth(begin, tip, count, colour):
    edge = [(tip if i % 2 else begin, HEIGHT / 2 / count * i) for i in range(2 * count + 1)]
    return polygon([(0, 0), *edge, (0, HEIGHT)], colour)


def triangle(colour, depth):
    return polygon([(0, 0), (depth, 40), (0, 80)], colour)


def disc(x, y, radius, colour):
    return f"<circle cx='{x}' cy='{y}' r='{radius}' fill='#{colour}'/>"


def star(x, y, radius, colour, points=5, inner=.382, turn=0):
    corners = [(x + r * sin(a), y - r * cos(a)) for i in range(2 * points)
               for r, a in [(radius * (inner if i % 2 else 1), pi * i / points + turn * pi / 180)]]
    return polygon(corners, colour)


def crescent(x, y, radius, colour, ground, shift=5, inner=.8):
    return disc(x, y, radius, colour) + disc(x + shift, y, radius * inner, ground)


def cross(colour, width, x=43, inner=None, inner_width=0):
    """The upright bar stands nearer to the mast, as in the north."""
    drawn = rect(x - width / 2, 0, width, HEIGHT, colour) + rect(0, 40 - width / 2, WIDTH, width, colour)
    return drawn + (cross(inner, inner_width, x) if inner else '')


UNION = ("<svg width='60' height='40' viewBox='0 0 120 80'>" + field('012169') +
         "<path d='M0 0L120 80M120 0L0 80' stroke='#fff' stroke-width='16'/>"
         "<path d='M0 0L120 80M120 0L0 80' stroke='#c8102e' stroke-width='6'/>" +
         cross('fff', 26, 60, 'c8102e', 16) + '</svg>')
SOUTHERN_CROSS = [(90, 14), (76, 34), (90, 66), (104, 29)]

FLAGS = {
    # Asia
    31: bands('00b5e2 ef3340 509e2f') + crescent(57, 40, 10, 'fff', 'ef3340', 3, .84) + star(68, 40, 6, 'fff', 8, .6),
    48: field('ce1126') + teeth(30, 48, 5, 'fff'),
    50: field('006a4e') + disc(54, 40, 24, 'f42a41'),
    51: bands('d90012 0033a0 f2a800'),
    104: bands('fecb00 34b233 ea2839') + star(60, 43, 31, 'fff'),
    156: field('ee1c25') + star(20, 20, 12, 'ff0') + star(40, 8, 4, 'ff0', turn=24) + star(48, 16, 4, 'ff0', turn=46) +
         star(48, 28, 4, 'ff0') + star(40, 36, 4, 'ff0', turn=20),
    268: field('fff') + cross('f00', 16, 60) +
         ''.join(rect(x - 2.5, y - 8, 5, 16, 'f00') + rect(x - 8, y - 2.5, 16, 5, 'f00')
                 for x in (26, 94) for y in (16, 64)),
    356: bands('ff9933 fff 138808') +
         "<circle cx='60' cy='40' r='10.5' fill='none' stroke='#000080' stroke-width='2'/>" +
         star(60, 40, 10, '000080', 24, .25),
    360: bands('ce1126 fff'),
    376: field('fff') + rect(0, 10, 120, 12, '0038b8') + rect(0, 58, 120, 12, '0038b8') +
         "<path d='M60 26L72.1 47H47.9zM60 54L47.9 33H72.1z' fill='none' stroke='#0038b8' stroke-width='2.6'/>",
    414: bands('007a3d fff ce1126') + polygon([(0, 0), (30, 26.7), (30, 53.3), (0, 80)], '000'),
    418: bands('ce1126 002868*2 ce1126') + disc(60, 40, 16, 'fff'),
    462: field('d21034') + rect(20, 20, 80, 40, '007e3a') + crescent(63, 40, 14, 'fff', '007e3a', 6, .95),
    586: field('01411c') + rect(0, 0, 30, 80, 'fff') + disc(74, 41, 21, 'fff') + disc(79, 36, 19, '01411c') +
         star(86, 29, 7, 'fff', turn=45),
    608: bands('0038a8 ce1126') + triangle('fff', 69) + star(23, 40, 14, 'fcd116', 8, .5) +
         ''.join(star(x, y, 4.5, 'fcd116') for x, y in [(6, 10), (6, 70), (59, 40)]),
    634: field('8a1538') + teeth(34, 48, 9, 'fff'),
    702: bands('ef3340 fff') + crescent(24, 20, 15, 'fff', 'ef3340', 6, .95) +
         ''.join(star(35 + 8 * sin(i * pi * .4), 20 - 8 * cos(i * pi * .4), 3.2, 'fff') for i in range(5)),
    784: bands('00732f fff 000') + rect(0, 0, 30, 80, 'f00'),
    792: field('e30a17') + crescent(42, 40, 20, 'fff', 'e30a17') + star(64, 40, 10, 'fff', turn=-90),
    887: bands('ce1126 fff 000'),
    # America
    32: bands('74acdf fff 74acdf') + star(60, 40, 10, 'f6b40e', 16, .55),
    44: bands('00778b ffc72c 00778b') + triangle('000', 60),
    152: bands('fff d52b1e') + rect(0, 0, 40, 40, '0039a6') + star(20, 20, 10, 'fff'),
    170: bands('fcd116*2 003893 ce1126'),
    188: bands('002b7f fff ce1126*2 fff 002b7f'),
    192: bands('002a8f fff 002a8f fff 002a8f') + triangle('cb1515', 69) + star(23, 40, 13, 'fff'),
    340: bands('00bce4 fff 00bce4') +
         ''.join(star(x, y, 5, '00bce4') for x, y in [(60, 40), (44, 33), (44, 47), (76, 33), (76, 47)]),
    388: "<path d='M0 0H120L0 80H120z' fill='#009b3a'/><path d='M0 0V80L120 0V80z' fill='#000'/>"
         "<path d='M0 0L120 80M120 0L0 80' stroke='#fed100' stroke-width='14'/>",
    591: field('fff') + rect(60, 0, 60, 40, 'da121a') + rect(0, 40, 60, 40, '072357') + star(30, 20, 12, '072357') +
         star(90, 60, 12, 'da121a'),
    604: columns('d91023 fff d91023'),
    630: bands('ed0000 fff ed0000 fff ed0000') + triangle('0050f0', 69) + star(23, 40, 13, 'fff'),
    862: bands('ffcc00 00247d cf142b') + ''.join(star(60 + 22 * sin(a), 56 - 22 * cos(a), 4, 'fff')
                                                 for a in [(i - 3.5) * .32 for i in range(8)]),
    76: field('009c3b') + polygon([(60, 7), (112, 40), (60, 73), (8, 40)], 'ffdf00') + disc(60, 40, 18, '002776') +
        "<path d='M43 36Q62 32 77 46' fill='none' stroke='#fff' stroke-width='4'/>",
    # Europe
    40: bands('c8102e fff c8102e'),
    56: columns('000 fdda24 ef3340'),
    100: bands('fff 00966e d62612'),
    203: bands('fff d7141a') + triangle('11457e', 60),
    208: field('c8102e') + cross('fff', 11),
    233: bands('0072ce 000 fff'),
    246: field('fff') + cross('002f6c', 20),
    300: bands(' '.join(['0d5eaf fff'] * 4 + ['0d5eaf'])) + rect(0, 0, 44.4, 44.4, '0d5eaf') +
         rect(17.8, 0, 8.9, 44.4, 'fff') + rect(0, 17.8, 44.4, 8.9, 'fff'),
    348: bands('ce2939 fff 477050'),
    352: field('02529c') + cross('fff', 18, inner='dc1e35', inner_width=9),
    372: columns('169b62 fff ff883e'),
    380: columns('008c45 f4f5f0 cd212a'),
    428: bands('9d2235*2 fff 9d2235*2'),
    440: bands('ffb81c 046a38 be3a34'),
    442: bands('ef3340 fff 00a3e0'),
    492: bands('ce1126 fff'),
    528: bands('ae1c28 fff 21468b'),
    578: field('ba0c2f') + cross('fff', 20, inner='00205b', inner_width=10),
    616: bands('fff dc143c'),
    642: columns('002b7f fcd116 ce1126'),
    643: bands('fff 0039a6 d52b1e'),
    752: field('006aa7') + cross('fecc00', 16),
    756: field('da291c') + rect(52, 16, 16, 48, 'fff') + rect(36, 32, 48, 16, 'fff'),
    804: bands('0057b7 ffd700'),
    # Oceania
    36: field('012169') + UNION + star(30, 61, 11, 'fff', 7, .45) + star(98, 44, 4, 'fff') +
        ''.join(star(x, y, 6, 'fff', 7, .45) for x, y in SOUTHERN_CROSS),
    554: field('012169') + UNION + ''.join(star(x, y, 8, 'fff') + star(x, y, 5.6, 'c8102e') for x, y in SOUTHERN_CROSS),
    585: field('4aadd6') + disc(54, 40, 24, 'ffde00'),
    # Africa
    120: columns('007a5e ce1126 fcd116') + star(60, 40, 12, 'fcd116'),
    148: columns('002664 fecb00 c60c30'),
    204: bands('fcd116 e8112d') + rect(0, 0, 48, 80, '008751'),
    266: bands('009e60 fcd116 3a75c4'),
    288: bands('ce1126 fcd116 006b3f') + star(60, 40, 14, '000'),
    324: columns('ce1126 fcd116 009460'),
    384: columns('f77f00 fff 009e60'),
    450: bands('fc3d32 007e3a') + rect(0, 0, 40, 80, 'fff'),
    466: columns('14b53a fcd116 ce1126'),
    480: bands('ea2839 1a206d ffd500 00a551'),
    504: field('c1272d') +
         "<path d='M60 20L71.8 56.2L41 33.8H79L48.2 56.2z' fill='none' stroke='#006233' stroke-width='3.4'/>",
    566: columns('008751 fff 008751'),
    686: columns('00853f fdef42 e31b23') + star(60, 40, 12, '00853f'),
    694: bands('1eb53a fff 0072c6'),
    706: field('4189dd') + star(60, 40, 19, 'fff'),
    710: bands('e03c31 001489') + "<path d='M0 0L60 40L0 80M60 40H120' fill='none' stroke='#fff' stroke-width='27'/>"
         "<path d='M0 13L40 40L0 67z' fill='#000' stroke='#ffb81c' stroke-width='7'/>"
         "<path d='M0 0L60 40L0 80M60 40H120' fill='none' stroke='#007749' stroke-width='16'/>",
    729: bands('d21034 fff 000') + triangle('007229', 40),
    788: field('e70013') + disc(60, 40, 20, 'fff') + crescent(60, 40, 15, 'e70013', 'fff') +
         star(66, 40, 9, 'e70013', turn=-90),
    854: bands('ef2b2d 009e49') + star(60, 40, 13, 'fcd116'),
}
EDGE = "<rect x='1' y='1' width='118' height='78' fill='none' stroke='#2a1a10' stroke-width='2'/>"


def rows(tables):
    for code, drawing in FLAGS.items():
        yield {'bundle': 'flag', 'name': f'{code:03}', 'size': [WIDTH, HEIGHT], 'layers': [], 'svg': drawing + EDGE}
