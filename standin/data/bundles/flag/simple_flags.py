"""Flags by the country's number, as small as lists show them: of arms and words there is only the outline."""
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


def shape(path, x, y, size, colour):
    """A path around (0, 0), between -10 and 10."""
    return f"<path transform='translate({x} {y}) scale({size / 10})' d='{path}' fill='#{colour}'/>"


def eagle(x, y, size, colour):
    return shape('M0-10L3-8L1-5Q6-10 10-9Q9 0 3 3L5 9H-5L-3 3Q-9 0-10-9Q-6-10-1-5L-3-8z', x, y, size, colour)


def shield(x, y, size, colour, sign='', edge='fff'):
    path = 'M-8-10H8V1Q8 7 0 10Q-8 7-8 1z'
    return shape(path, x, y, size * 1.2, edge) + shape(path, x, y, size, colour) + sign


def ring(x, y, radius, colour, width=2):
    return f"<circle cx='{x}' cy='{y}' r='{radius}' fill='none' stroke='#{colour}' stroke-width='{width}'/>"


def stars(places, radius, colour):
    return ''.join(star(x, y, radius, colour) for x, y in places)


def circle_of_stars(x, y, around, count, radius, colour):
    return stars([(x + around * sin(2 * pi * i / count), y - around * cos(2 * pi * i / count)) for i in range(count)],
                 radius, colour)


def slant(colour, width, rising=True):
    return f"<path d='{'M0 80L120 0' if rising else 'M0 0L120 80'}' stroke='#{colour}' stroke-width='{width}'/>"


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
    116: bands('032ea1 e00025*2 032ea1') + rect(40, 50, 40, 5, 'fff') +
         ''.join(polygon([(x - 5, 50), (x - 5, top + 9), (x, top), (x + 5, top + 9), (x + 5, 50)], 'fff')
                 for x, top in [(47, 31), (60, 24), (73, 31)]),
    144: field('ffbe29') + rect(6, 6, 17, 68, '00534e') + rect(23, 6, 17, 68, 'eb7400') + rect(46, 6, 68, 68, '8d153a') +
         shape('M-8 8V1Q-8-3-3-3L1-6Q4-9 7-6L9-3L6-1L7 8H4L3 3H-3L-5 8zM9 0V-9H10V0z', 80, 40, 24, 'ffbe29') +
         stars([(x, y) for x in (52, 108) for y in (12, 68)], 5, 'ffbe29'),
    196: field('fff') + shape('M-10 2L-3-2L10-8L3 0L1 4L-6 5z', 60, 34, 26, 'd57800') +
         "<path d='M44 58Q52 66 60 64Q68 66 76 58' fill='none' stroke='#4e5b31' stroke-width='3'/>",
    364: bands('239f40 fff da0000') +
         "<path d='M60 31V49M55 33Q47 43 57 48M65 33Q73 43 63 48' fill='none' stroke='#da0000' stroke-width='2.6'/>",
    368: bands('ce1126 fff 000') + "<path d='M38 35V45H46V39M51 35V45M56 35V45H64V39M69 45H82V39M76 45V35' fill='none' "
                                   "stroke='#007a3d' stroke-width='2.6'/>",
    398: field('00afca') + star(60, 32, 17, 'fec50c', 24, .7) + shape('M-10-3Q0 5 10-3Q6 7 0 5Q-6 7-10-3z', 60, 52, 24, 'fec50c') +
         rect(6, 6, 4, 68, 'fec50c'),
    400: bands('000 fff 007a3d') + triangle('ce1126', 60) + star(20, 40, 7, 'fff', 7, .45),
    417: field('e8112d') + star(60, 40, 24, 'ffef00', 40, .8) + disc(60, 40, 13, 'e8112d') + disc(60, 40, 11, 'ffef00') +
         "<path d='M51 36Q60 44 69 36M51 44Q60 36 69 44' fill='none' stroke='#e8112d' stroke-width='2'/>",
    422: bands('ed1c24 fff*2 ed1c24') + rect(58, 50, 4, 8, '00a651') +
         ''.join(polygon([(60, top), (60 + w, top + 12), (60 - w, top + 12)], '00a651') for top, w in [(23, 9), (31, 14), (40, 19)]),
    458: bands(' '.join(['c00 fff'] * 7)) + rect(0, 0, 60, 45.7, '010066') + crescent(24, 23, 15, 'fc0', '010066', 6, .9) +
         star(37, 23, 11, 'fc0', 14, .5),
    496: columns('c4272f 015197 c4272f') + disc(20, 26, 6, 'f9cf02') + star(20, 14, 5, 'f9cf02', 3, .4) +
         rect(9, 36, 4, 28, 'f9cf02') + rect(27, 36, 4, 28, 'f9cf02') + rect(15, 40, 10, 3, 'f9cf02') + disc(20, 50, 5, 'f9cf02') +
         rect(15, 58, 10, 3, 'f9cf02'),
    512: bands('fff db161b 008000') + rect(0, 0, 30, 80, 'db161b') +
         "<path d='M8 8L22 22M22 8L8 22M15 8V22' stroke='#fff' stroke-width='2.4'/>",
    524: field('fff') + polygon([(26, 2), (88, 42), (50, 42), (90, 78), (26, 78)], '003893') +
         polygon([(29, 8), (78, 39), (42, 39), (82, 75), (29, 75)], 'dc143c') + crescent(42, 24, 7, 'fff', 'dc143c', 0, .7) +
         star(43, 58, 10, 'fff', 12, .6),
    762: bands('c00*2 fff*3 060*2') + polygon([(52, 48), (50, 40), (56, 43), (60, 37), (64, 43), (70, 40), (68, 48)], 'f8c300') +
         stars([(45, 42), (47, 34), (53, 29), (60, 27), (67, 29), (73, 34), (75, 42)], 2.6, 'f8c300'),
    795: field('00843d') + rect(14, 0, 20, 80, 'd22630') + ''.join(star(24, 8 + 16 * i, 7, 'fff', 8, .6) for i in range(5)) +
         crescent(58, 20, 12, 'fff', '00843d', 4, .9) + stars([(66, 10), (74, 12), (66, 19), (74, 21), (70, 28)], 3, 'fff'),
    860: bands('0099b5*10 ce1126 fff*10 ce1126 1eb53a*10') + crescent(17, 13, 9, 'fff', '0099b5', 4, .9) +
         stars([(34 + 8 * i, 21 - 7 * row) for row in range(3) for i in range(row, 5)], 2.6, 'fff'),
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
    28: field('ce1126') + polygon([(0, 0), (120, 0), (60, 80)], '000') + star(60, 32, 20, 'fcd116', 16, .6) +
        polygon([(24, 32), (96, 32), (84, 48), (36, 48)], '0072c6') + polygon([(36, 48), (84, 48), (60, 80)], 'fff'),
    52: columns('00267f ffc726 00267f') +
        "<path d='M60 22V60M48 26Q50 46 60 46Q70 46 72 26' fill='none' stroke='#000' stroke-width='4'/>",
    60: field('cf142b') + UNION + shield(90, 42, 15, 'fff', disc(90, 41, 6, 'cf142b') + rect(78, 49, 24, 3, '006b3f')),
    68: bands('d52b1e f9e300 007934') + ring(60, 40, 7, '007934') + disc(60, 40, 4, 'd52b1e'),
    84: field('171696') + rect(0, 0, 120, 8, 'd90f19') + rect(0, 72, 120, 8, 'd90f19') + disc(60, 40, 26, 'fff') +
        ring(60, 40, 22, '289400', 3) + shield(60, 41, 9, '0072c6', rect(53, 33, 14, 5, 'f9cf02'), '6b3a1c'),
    92: field('012169') + UNION + shield(90, 42, 15, '008000', disc(90, 42, 4, 'fff') + stars([(84, 34), (96, 34)], 2.4, 'fcd116')),
    136: field('012169') + UNION + shield(90, 42, 15, 'fff', rect(79, 46, 22, 4, '0072c6') + rect(79, 29, 22, 9, 'cf142b')),
    212: field('006b3f') + cross('fcd116', 15, 60) + rect(55, 0, 5, 80, '000') + rect(60, 0, 8, 80, 'fff') +
         rect(0, 37, 120, 5, '000') + rect(0, 42, 120, 6, 'fff') + disc(60, 40, 17, 'd41c30') +
         circle_of_stars(60, 40, 13, 10, 2, '006b3f') + eagle(60, 40, 8, '006b3f'),
    214: rect(0, 0, 60, 40, '002d62') + rect(60, 0, 60, 40, 'ce1126') + rect(0, 40, 60, 40, 'ce1126') +
         rect(60, 40, 60, 40, '002d62') + cross('fff', 15, 60) + shield(60, 40, 6, '002d62', '', '006b3f'),
    218: bands('ffd100*2 0072ce ef3340') + eagle(60, 27, 9, '4a3420') + disc(60, 42, 8, '7fc4e8') + ring(60, 42, 8, '4a3420'),
    222: bands('0047ab fff 0047ab') + ring(60, 40, 9, '008000', 3) + polygon([(60, 33), (66, 44), (54, 44)], 'fcd116'),
    308: field('ce1126') + polygon([(12, 10), (108, 10), (60, 40)], 'fcd116') + polygon([(12, 70), (108, 70), (60, 40)], 'fcd116') +
         polygon([(12, 10), (60, 40), (12, 70)], '007a5e') + polygon([(108, 10), (60, 40), (108, 70)], '007a5e') +
         disc(60, 40, 11, 'ce1126') + stars([(60, 40)], 10, 'fcd116') +
         stars([(x, y) for x in (24, 60, 96) for y in (5, 75)], 4, 'fcd116'),
    320: columns('4997d0 fff 4997d0') + ring(60, 40, 10, '448127', 3) + rect(55, 36, 10, 8, 'f2e7b8'),
    328: field('009e49') + triangle('fff', 120) + polygon([(0, 4), (112, 40), (0, 76)], 'fcd116') + triangle('000', 62) +
         polygon([(0, 5), (54, 40), (0, 75)], 'ce1126'),
    332: bands('00209f d21034') + rect(44, 28, 32, 24, 'fff') + rect(46, 45, 28, 5, '016a16') + rect(59, 34, 2, 12, '7a4a1c') +
         disc(60, 34, 5, '016a16'),
    484: columns('006847 fff ce1126') + eagle(60, 37, 10, '7a4a1c') +
         "<path d='M50 46Q60 56 70 46' fill='none' stroke='#006847' stroke-width='3'/>",
    533: field('418fde') + rect(0, 52, 120, 4, 'fbe122') + rect(0, 60, 120, 4, 'fbe122') + star(22, 20, 16, 'fff', 4, .3) +
         star(22, 20, 13, 'ef3340', 4, .3),
    558: bands('0067c6 fff 0067c6') + ring(60, 40, 9, 'c8a400') + polygon([(60, 34), (66, 44), (54, 44)], '0067c6'),
    600: bands('d52b1e fff 0038a8') + ring(60, 40, 9, '006b3f') + star(60, 40, 5, 'fcd116'),
    662: field('6cf') + polygon([(60, 8), (88, 70), (32, 70)], 'fff') + polygon([(60, 17), (84, 70), (36, 70)], '000') +
         polygon([(60, 40), (88, 70), (32, 70)], 'fcd116'),
    740: bands('377e3f*2 fff b40a2d*4 fff 377e3f*2') + star(60, 41, 15, 'ecc81d'),
    780: field('ce1126') + slant('fff', 30, False) + slant('000', 22, False),
    796: field('00247d') + UNION + shield(90, 42, 15, 'fcd116', disc(85, 36, 3, 'e07070') + disc(95, 36, 3, 'ce1126') +
                                          rect(87, 43, 6, 7, '008000')),
    858: bands(' '.join(['fff 0038a8'] * 4 + ['fff'])) + rect(0, 0, 44.4, 44.4, 'fff') + star(22, 22, 15, 'fcd116', 16, .55),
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
    8: field('e41e20') + eagle(60, 40, 27, '000') + polygon([(60, 14), (54, 8), (50, 14), (60, 22), (70, 14), (66, 8)], '000'),
    70: field('002395') + polygon([(36, 0), (106, 0), (106, 80)], 'fecb00') + stars([(24 + 10.5 * i, 3 + 12 * i) for i in range(7)], 5, 'fff'),
    112: bands('ce1720*2 007c30') + rect(0, 0, 14, 80, 'fff') + ''.join(star(7, 8 + 16 * i, 7, 'ce1720', 4, .6) for i in range(5)),
    191: bands('f00 fff 171796') + shield(60, 42, 14, 'fff', ''.join(
        rect(51 + 4.5 * x, 30 + 4.5 * y, 4.5, 4.5, 'f00') for x in range(4) for y in range(5) if (x + y) % 2 == 0), 'f00'),
    438: bands('002b7f ce1126') + polygon([(18, 30), (15, 17), (23, 22), (30, 12), (37, 22), (45, 17), (42, 30)], 'ffd83d'),
    470: columns('fff cf142b') + rect(17, 8, 5, 17, '9a9a9a') + rect(11, 14, 17, 5, '9a9a9a'),
    498: columns('0046ae ffd200 cc092f') + eagle(60, 40, 13, '7a4a1c') + shield(60, 40, 5, 'cc092f', rect(56, 40, 8, 4, '0046ae'), '7a4a1c'),
    620: columns('060*2 f00*3') + ring(48, 40, 13, 'ffe600', 4) + shield(48, 40, 8, 'fff', star(48, 40, 5, '003399', 4, .5), 'f00'),
    688: bands('c6363c 0c4076 fff') + shield(44, 38, 13, 'c6363c', eagle(44, 37, 9, 'fff')) +
         polygon([(37, 20), (35, 11), (44, 15), (53, 11), (51, 20)], 'edb92e'),
    703: bands('fff 0b4ea2 ee1c25') + shield(38, 40, 19, 'ee1c25', rect(36, 26, 4, 24, 'fff') + rect(31, 30, 14, 3.6, 'fff') +
                                             rect(28, 37, 20, 3.6, 'fff') + disc(38, 52, 6, '0b4ea2')),
    705: bands('fff 005da4 ed1c24') + shield(32, 26, 11, '005da4', polygon([(25, 32), (29, 26), (32, 21), (35, 26), (39, 32)], 'fff'), 'ed1c24'),
    807: field('d20000') + ''.join(f"<path transform='rotate({45 * i} 60 40)' d='M60 40L{x} -40H{120 - x}z' fill='#ffe600'/>"
                                   for i, x in enumerate([50] * 8)) + disc(60, 40, 14, 'd20000') + disc(60, 40, 11, 'ffe600'),
    # Oceania
    36: field('012169') + UNION + star(30, 61, 11, 'fff', 7, .45) + star(98, 44, 4, 'fff') +
        ''.join(star(x, y, 6, 'fff', 7, .45) for x, y in SOUTHERN_CROSS),
    554: field('012169') + UNION + ''.join(star(x, y, 8, 'fff') + star(x, y, 5.6, 'c8102e') for x, y in SOUTHERN_CROSS),
    90: "<path d='M0 0H120L0 80z' fill='#0051ba'/><path d='M120 0V80H0z' fill='#215b33'/>" + slant('fcd116', 7) +
        stars([(14, 10), (38, 10), (26, 20), (14, 30), (38, 30)], 5, 'fff'),
    242: field('68bfe5') + UNION + shield(90, 42, 15, 'fff', rect(88, 38, 4, 18, 'd21034') + rect(79, 44, 22, 4, 'd21034') +
                                          rect(78, 27, 24, 8, 'd21034')),
    598: "<path d='M0 0H120V80z' fill='#ce1126'/><path d='M0 0V80H120z' fill='#000'/>" + eagle(82, 24, 14, 'fcd116') +
         stars([(30, 36), (18, 50), (42, 48), (30, 68)], 6, 'fff') + star(36, 57, 3, 'fff'),
    585: field('4aadd6') + disc(54, 40, 24, 'ffde00'),
    # Africa
    12: columns('006233 fff') + crescent(60, 40, 19, 'd21034', 'fff', 6, .8) + star(70, 40, 9, 'd21034', turn=-90),
    24: bands('cc092f 000') + "<path d='M58 22A18 18 0 0 1 66 56M46 30L72 58' fill='none' stroke='#fc0' stroke-width='5'/>" +
        star(54, 38, 7, 'fc0'),
    72: bands('75aadb*9 fff 000*4 fff 75aadb*9'),
    132: bands('003893*6 fff cf2027 fff 003893*3') + circle_of_stars(45, 50, 17, 10, 4, 'f7d116'),
    404: bands('000*6 fff b00*6 fff 060*6') + "<path d='M48 16L72 64M72 16L48 64' stroke='#fff' stroke-width='2.4'/>" +
         "<ellipse cx='60' cy='40' rx='10' ry='20' fill='#b00'/>" + rect(58.5, 24, 3, 32, '000') + disc(60, 40, 4, 'fff'),
    508: bands('009639*6 fff 000*6 fff ffd100*6') + triangle('d21034', 52) + star(18, 40, 13, 'ffd100') + rect(13, 39, 11, 5, 'fff'),
    516: "<path d='M0 0H120L0 80z' fill='#003580'/><path d='M120 0V80H0z' fill='#009543'/>" + slant('fff', 28) + slant('d21034', 20) +
         star(24, 20, 13, 'ffce00', 12, .6),
    562: bands('e05206 fff 0db02b') + disc(60, 40, 10, 'e05206'),
    624: bands('fcd116 009e49') + rect(0, 0, 40, 80, 'ce1126') + star(20, 40, 13, '000'),
    646: bands('00a1de*2 fad201 20603d') + star(96, 20, 13, 'fad201', 20, .6),
    716: bands('319208 ffd200 de2010 000 de2010 ffd200 319208') + triangle('000', 50) + polygon([(0, 4), (44, 40), (0, 76)], 'fff') +
         star(16, 40, 12, 'de2010') + eagle(16, 40, 6, 'ffd200'),
    768: bands('006a4e ffce00 006a4e ffce00 006a4e') + rect(0, 0, 48, 48, 'd21034') + star(24, 25, 16, 'fff'),
    800: bands('000 fcdc04 d90000 000 fcdc04 d90000') + disc(60, 40, 13, 'fff') + eagle(60, 40, 9, '7a7a7a') + disc(60, 32, 2.4, 'd90000'),
    818: bands('ce1126 fff 000') + eagle(60, 40, 11, 'c09300'),
    834: "<path d='M0 0H120L0 80z' fill='#1eb53a'/><path d='M120 0V80H0z' fill='#00a3dd'/>" + slant('fcd116', 30) + slant('000', 21),
    894: field('198a00') + rect(78, 28, 14, 52, 'de2010') + rect(92, 28, 14, 52, '000') + rect(106, 28, 14, 52, 'ef7d00') +
         eagle(99, 15, 9, 'ef7d00'),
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
