"""The land of the Long Snow: a white valley with a trodden way and a frozen pond, at dusk and by moonlight."""
import math, random

WIDTH, HEIGHT = 3000, 1624
# Sky from top to bottom, hills from far to near, snow, its shadows, trees, light in the windows.
HOURS = {'long_snow': ('#1a1f4a', '#54477f', '#e0925f', ['#5a5f9c', '#7f8fc8', '#a4b6e2'], '#d3def7', '#93a6d8', '#2c3a5e', '#ffd27a'),
         'long_snow_moonlit': ('#070c22', '#122048', '#2f5a7a', ['#1c2a58', '#2a4274', '#42639a'], '#7f9fd0', '#4c6ba6', '#101a38', '#9fe0ff')}
# The way over the map (scenes/quest_event_map/scroll/QuestEventMapScrollView.json), from its left edge and its middle.
WAY = 'M190,-300 Q420,-430 640,-230 Q840,-40 1080,-50 Q1300,-60 1480,-250 Q1650,-430 1880,-350 Q2080,-270 2130,-120 Q2190,10 2420,-10 Q2700,-30 2830,-60'
POND = 2560, 1096


def ridge(top, swing, phase, colour):
    points = ' L'.join(f'{x},{top + swing * math.sin(x / 260 + phase) + swing * .4 * math.sin(x / 83 + phase * 3):.0f}' for x in range(-60, WIDTH + 61, 60))
    return f'<path d="M-60,{HEIGHT + 40} L{points} L{WIDTH + 60},{HEIGHT + 40} Z" fill="{colour}"/>'


def fir(x, foot, size, colour, snow):
    steps = ''.join(f'<path d="M{x},{foot - size * (1.7 - i * .38):.0f} l{size * (.24 + i * .1):.0f},{size * .62:.0f} h-{size * (.48 + i * .2):.0f} Z" fill="{colour}"/>'
                    f'<path d="M{x},{foot - size * (1.7 - i * .38):.0f} l{size * (.13 + i * .05):.0f},{size * .32:.0f} q-{size * (.13 + i * .05):.0f},{size * .1:.0f} -{size * (.26 + i * .1):.0f},0 Z" fill="{snow}"/>' for i in (2, 1, 0))
    return f'<ellipse cx="{x}" cy="{foot}" rx="{size * .5:.0f}" ry="{size * .1:.0f}" fill="#0a1030" opacity=".25"/><rect x="{x - size * .05:.0f}" y="{foot - size * .4:.0f}" width="{size * .1:.0f}" height="{size * .4:.0f}" fill="#2c2030"/>{steps}'


def house(x, foot, size, snow, light):
    return (f'<circle cx="{x}" cy="{foot - size * .4:.0f}" r="{size * 1.3:.0f}" fill="{light}" opacity=".12"/><rect x="{x - size * .5:.0f}" y="{foot - size * .7:.0f}" width="{size}" height="{size * .7:.0f}" fill="#3c2c3c"/>'
            + ''.join(f'<rect x="{x + size * at:.0f}" y="{foot - size * .5:.0f}" width="{size * .2:.0f}" height="{size * .24:.0f}" fill="{light}"/>' for at in (-.34, .12))
            + f'<path d="M{x - size * .68:.0f},{foot - size * .64:.0f} L{x},{foot - size * 1.25:.0f} L{x + size * .68:.0f},{foot - size * .64:.0f} q-{size * .2:.0f},{size * .1:.0f} -{size * .4:.0f},0 q-{size * .28:.0f},{size * .12:.0f} -{size * .56:.0f},0 q-{size * .2:.0f},{size * .08:.0f} -{size * .4:.0f},0 Z" fill="{snow}"/>')


def pond(shadow, snow, light):
    x, y = POND
    return (f'<ellipse cx="{x}" cy="{y + 8}" rx="312" ry="146" fill="{shadow}"/><ellipse cx="{x}" cy="{y}" rx="300" ry="136" fill="{snow}"/><ellipse cx="{x}" cy="{y}" rx="278" ry="123" fill="#86aed4"/>'
            f'<path d="M{x - 190},{y + 6} l40,-52 l66,-8 l40,-26 l92,14 l54,-12 l70,44 l-18,40 l30,26 l-84,40 l-74,-6 l-52,20 l-86,-22 l-58,2 Z" fill="#0a1236" stroke="#e4f4ff" stroke-width="7" stroke-linejoin="round"/>'
            f'<ellipse cx="{x}" cy="{y + 10}" rx="120" ry="44" fill="{light}" opacity=".3"/><ellipse cx="{x}" cy="{y + 12}" rx="66" ry="24" fill="{light}" opacity=".65"/>')


def land(name):
    random.seed(name)
    top, middle, low, hills, snow, shadow, trees, light = HOURS[name]
    art = (f'<defs><linearGradient id="sky" x2="0" y2="1"><stop stop-color="{top}"/><stop offset=".3" stop-color="{middle}"/><stop offset=".46" stop-color="{low}"/></linearGradient>'
           f'<linearGradient id="snow" x2="0" y2="1"><stop stop-color="{snow}"/><stop offset="1" stop-color="{shadow}"/></linearGradient></defs><rect width="{WIDTH}" height="{HEIGHT}" fill="url(#sky)"/>')
    art += ''.join(f'<circle cx="{random.uniform(0, WIDTH):.0f}" cy="{random.uniform(0, 430):.0f}" r="{random.uniform(1.5, 4):.1f}" fill="#fff" opacity="{random.uniform(.3, .9):.2f}"/>' for _ in range(150))
    art += f'<circle cx="1720" cy="230" r="150" fill="#fff" opacity=".08"/><circle cx="1720" cy="230" r="74" fill="#f4f0dc"/><circle cx="1748" cy="212" r="64" fill="{top}"/>'
    for index, (height, colour) in enumerate(zip((470, 560, 640), hills)):
        art += ridge(height, 44 - index * 8, index * 1.7, colour)
        art += ''.join(fir(random.randrange(0, WIDTH), height + 46 + index * 14, random.uniform(46, 70) + index * 16, trees, colour) for _ in range(26))
    art += ridge(735, 22, 2.6, 'url(#snow)')
    art += ''.join(house(x, y, size, snow, light) for x, y, size in ((300, 800, 110), (460, 776, 84), (1230, 786, 100), (2050, 790, 92), (2760, 776, 104)))
    for _ in range(46):
        x, y = random.randrange(0, WIDTH), random.randrange(860, HEIGHT)
        art += f'<path d="M{x - 150},{y} q150,-34 300,0" stroke="{shadow}" stroke-width="9" stroke-linecap="round" fill="none" opacity=".4"/>'
    art += pond(shadow, snow, light)
    art += f'<g transform="translate(0,{HEIGHT // 2}) scale(1,-1)" fill="none" stroke-linecap="round"><path d="{WAY}" stroke="{shadow}" stroke-width="96" opacity=".75"/><path d="{WAY}" stroke="{snow}" stroke-width="70" opacity=".55"/></g>'
    # In front, clear of the way.
    art += ''.join(fir(x, y, size, trees, snow) for x, y, size in ((80, 1500, 180), (330, 1600, 200), (560, 1580, 180), (960, 1400, 190), (1110, 1300, 150), (1240, 1480, 230), (1060, 1590, 220), (1480, 1590, 190), (1760, 1610, 190), (2020, 1580, 180), (2220, 1500, 170), (2420, 1620, 210), (2760, 1570, 180), (2930, 1460, 190)))
    return art


def rows(tables):
    for name in HOURS:
        yield {'bundle': 'questarea', 'name': 'QuestAreaBackground' + name, 'size': [2400, 1299],
               'svg': f'<g transform="scale(.8)">{land(name)}</g>'}
