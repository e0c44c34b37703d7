"""The backgrounds of battles. Each is one picture whose bands are the six layers that slide; all of them repeat sideways."""
import math, random

from figures import rigging
from figures.paint import *

WIDTH, UNITS_WIDE, BLEED = 1024, 21, 4
# From the back to the front: where its top is on the stage, how high it is drawn, and its height in the picture.
BANDS = {'FarBack': (15.5, 640, 448), 'FarCenter': (11.7, 450, 400), 'FarFront': (12.4, 480, 480),
         'Ground': (3.6, 740, 640), 'NearBottom': (-6.6, 640, 400), 'NearTop': (15.5, 340, 300)}
HEIGHT = sum(pixels + 2 * BLEED for _, _, pixels in BANDS.values())
LAMP, NIGHT = '#ffc060', '#140a1c'


def box(x, y, width, height):
    return f'M{x:.0f},{y:.0f}h{width:.0f}v{height:.0f}h{-width:.0f}Z'


def across(top, bottom):
    return box(-2, top, WIDTH + 4, bottom - top)


def row(count, draw, jitter=0, shift=.5):
    """What sticks out at one side comes in at the other."""
    drawn = [draw(round((i + shift) * WIDTH / count + random.uniform(-jitter, jitter))) for i in range(count)]
    return moved(drawn[-1], -WIDTH) + ''.join(drawn) + moved(drawn[0], WIDTH)


def strewn(count, top, bottom, draw):
    """What sticks out comes in here, too; one by one, as the ground under them hides the picture's own copies."""
    def one(x, y):
        drawn = draw(x, y)
        return drawn + (moved(drawn, WIDTH) if x < WIDTH / 3 else moved(drawn, -WIDTH) if x > WIDTH / 1.5 else '')
    return ''.join(one(random.randrange(WIDTH), random.randrange(top, bottom)) for _ in range(count))


def rimmed(path, colour, rim, width=3):
    return moved(fill(path, rim), width, -width * .6) + fill(path, colour)


def ridge(level, height, bottom, peaks=3, is_sharp=False):
    phases = [random.uniform(0, 6) for _ in range(3)]

    def rise(x):
        waves = {k: math.sin(x * math.tau / WIDTH * peaks * k + phase) for k, phase in zip((1, 2, 5), phases)}
        return sum((math.asin(wave) if is_sharp else wave) / k for k, wave in waves.items())
    return polygon([(-8, bottom), *((x, level - height * rise(x)) for x in range(-8, WIDTH + 9, 8)),
                    (WIDTH + 8, bottom)])


def sky(colours, orb, x, y, radius, orb_width=1, has_stars=True):
    def cloud(cx, cy):
        puffs = (oval(cx, cy + 6, 150, 9)
                 + ''.join(oval(cx + dx, cy - random.randrange(8), 42, 22 - abs(dx) // 8) for dx in range(-92, 93, 46)))
        return f'<g opacity=".7">{moved(fill(puffs, colours[-1]), 5, 6)}{fill(puffs, mix(*colours[1:3], cy / 900))}</g>'
    return (fade(across(-8, 648), *colours)
            + (strewn(70, 0, 330, lambda sx, sy: dot(sx, sy, random.uniform(.7, 1.9), WHITE, round(1 - sy / 380, 2)))
               if has_stars else '')
            + glow(x, y, radius * 4 * orb_width, orb, .7, radius * 4)
            + fill(oval(x, y, round(radius * orb_width), radius), light(orb, .65))
            + row(4, lambda cx: cloud(cx, random.randrange(230, 440)), 60))


def pine(x, y, height):
    side = [(height * (.05 + .045 * i) * (.45 if inner else 1), y - height * (.84 - .15 * i)) for i in range(5)
            for inner in (0, 1)]
    return polygon([(x, y - height), *((x + w, h) for w, h in side), (x + 5, y), (x - 5, y),
                    *((x - w, h) for w, h in reversed(side))])


def lantern(x, y, colour=LAMP, size=1):
    return moved(glow(0, 0, 80, colour, .75) + fill('M-11,-13H11L8,14H-8Z', light(colour, .6))
                 + fill('M-16,-12L0,-26L16,-12ZM-10,13H10L0,22Z', NIGHT), x, y, 0, size)


def tower(x, y, width, height, colour, rim):
    top = y - height
    return (rimmed(box(x - width / 2, top, width, height)
                   + polygon([(x - width * .68, top), (x, top - width * 1.5), (x + width * .68, top)]), colour, rim, 2)
            + fill(box(x - 2, top + 14, 5, 11) + box(x - 2, top + 46, 5, 11), LAMP))


def grass(x, y, height, colour):
    return fill(''.join(f'M{x + i * height * .09:.0f},{y}q0,{-height * .5:.0f} {i * height * .2:.0f},{-height * (1 - abs(i) * .17):.0f}'
                        f'q{-i * height * .12:.0f},{height * .4:.0f} {height * (.1 - i * .2):.0f},{height * (1 - abs(i) * .17):.0f}Z' for i in range(-2, 3)), colour)


def courses(top, bottom):
    """Rows of the ground that grow towards the eye, as (number, y, height, stones in it)."""
    y, number = top, 0
    while y < bottom:
        height = 13 + y * .055
        yield number, y, height, 2 * round(WIDTH / height / 5.2)
        y, number = y + height, number + 1


def cobbles(top, bottom, rim):
    def stone(x, y, width, height):
        shape_of = f'<rect x="{x - width / 2:.0f}" y="{y:.0f}" width="{width - 5:.0f}" height="{height - 4:.0f}" rx="{height * .36:.0f}"'
        return (f'{shape_of} fill="{rim}" opacity="{random.uniform(.03, .13):.2f}"/>'
                + line(f'M{x - width * .3:.0f},{y + 1:.0f}h{width * .55:.0f}', rim, 1.6,
                       round(random.uniform(.05, .3), 2)))
    return ''.join(row(count, lambda x: stone(x, y, WIDTH / count, height), 2, random.random())
                   for _, y, height, count in courses(top, bottom))


def undergrowth(rim):
    bank = ridge(120, 16, 650, 2)
    return (row(15, lambda x: moved(grass(x, 140, size := random.randrange(70, 125), rim), 2, -1)
                + grass(x, 140, size, NIGHT), 24)
            + rimmed(bank, NIGHT, rim, 2) + strewn(26, 170, 620, lambda x, y: grass(x, y, 60, mix(NIGHT, rim, .08))))


def canopy(colour, rim, fruit=None):
    def bough(x):
        y = random.randrange(90, 170)
        leaves = ''.join(moved(rimmed('M0,0Q20,10 6,44Q-14,20 0,0Z', colour, rim, 1.5), *around(x, y,
                random.uniform(24, 66), angle), angle - 90) for angle in range(-10, 200, 14))
        return (leaves + fill(oval(x, y - 30, 84, 86), colour)
                + (lantern(x + 20, y + 92, fruit, .6) if fruit and x % 3 == 0 else ''))
    return row(9, bough, 26) + fill(across(-8, 90), colour)


def castle(haze, rim):
    return ''.join(tower(640 + dx, 380, w, h, dark(haze, .5), rim)
                   for dx, w, h in [(-62, 24, 110), (64, 26, 120), (-30, 26, 165), (34, 22, 150), (0, 36, 200)])


def road(colours=('#181038', '#4c2260', '#b84858', '#ffa850'), earth='#7a4850', has_wall=False):
    haze, rim = colours[2], light(colours[3], .1)
    trees = row(13, lambda x: rimmed(pine(x, 470, random.randrange(90, 190)), dark(haze, .74), rim, 1.6), 34)
    wall = (rimmed(box(0, 310, WIDTH, 170), dark(haze, .7), rim, 0)
            + row(24, lambda x: rimmed(box(x - 12, 290, 26, 24), dark(haze, .7), rim, 2))
            + strewn(60, 324, 450, lambda x, y: fill(box(x, y, 30, 12), rim, .07))
            + tower(400, 480, 76, 270, dark(haze, .76), rim) + tower(624, 480, 76, 270, dark(haze, .76), rim)
            + glow(512, 420, 150, LAMP, .7) + fade('M456,480V390a56,56 0 0 1 112,0V480Z', '#e06838', '#ffe0a0')
            + line('M474,352V440M493,338V440M512,334V440M531,338V440M550,352V440M458,380H566M458,414H566', NIGHT, 5))
    lamps = row(3, lambda x: line(f'M{x},474V300q0,-26 22,-26t22,18', NIGHT, 7) + lantern(x + 44, 318), shift=.72)
    return [sky(colours, '#ffc878', 470, 480, 104),
            fade(ridge(320, 36, 456, 3, True), mix(haze, colours[1], .45), colours[3]) + ('' if has_wall else castle(haze, rim))
            + fade(ridge(392, 16, 456, 2), dark(haze, .45), haze),
            (wall if has_wall else trees + line('M0,424H1024M0,446H1024', dark(haze, .82), 5)
             + row(16, lambda x: line(f'M{x},470V412', dark(haze, .82), 8))) + lamps,
            fade(ridge(22, 5, 748, 4), light(earth, .1), earth, dark(earth, .4), dark(earth, .75))
            + row(3, lambda x: glow(x + 44, 76, 190, LAMP, .4, 56), shift=.72) + cobbles(54, 740, rim)
            + row(44, lambda x: grass(x, random.randrange(30, 56), random.randrange(14, 28), dark(earth, .6)), 10),
            undergrowth(dark(rim, .3)), canopy(NIGHT, dark(haze, .2))]


def sheep(x, y, size, wool='#f4ecdc'):
    puffs = ''.join(oval(dx, -26 + dy, 13) for dx, dy in [(-20, 2), (-10, -8), (6, -9), (18, 0), (10, 8), (-10, 9), (0, 0)])
    return moved(line('M-14,-18V0M-4,-16V0M10,-16V0M18,-18V0', NIGHT, 4) + rimmed(puffs, dark(wool, .16), wool, 3)
                 + fill(oval(32, -32, 10, 8), '#3c3038') + fill('M24,-38l-8,-2l6,8Z', '#3c3038'), x, y, 0, size)


# By day nothing is on the hill but grass. While it is day and night, the castle has come all the same.
def field(colours=('#3f86cc', '#7fb8e4', '#c4e0ea', '#fff2cc'), earth='#84a050', leaves='#4c7440', is_night_too=False):
    haze, rim = mix(colours[2], leaves, .45), colours[3]
    night = ''.join(glow(x, 120, 360, '#120c34', .95, 620) for x in (850, 850 - WIDTH, 700)) if is_night_too else ''
    moon = (strewn(60, 0, 300, lambda x, y: dot(700 + x * .3, y, random.uniform(.8, 2), WHITE)) + glow(820, 250, 150, '#dce4ff', .8)
            + fill('M838,206a46,46 0 1 0 0,88a36,44 0 1 1 0,-88Z', '#f0f2ff')) if is_night_too else ''
    trees = row(7, lambda x: rimmed(oval(x, 420, 46, 40) + oval(x + 34, 432, 36, 28) + box(x - 4, 430, 10, 40),
                                    dark(leaves, .18), light(leaves, .3), 2), 40)
    return [sky(colours, '#fff0b0', 300, 190, 58, has_stars=False) + night + moon,
            fade(ridge(330, 26, 456, 2), mix(haze, colours[1], .4), haze) + (castle(mix(haze, '#302050', .5), rim) if is_night_too else '')
            + fade(ridge(392, 16, 456, 2), light(leaves, .12), leaves),
            trees + line('M0,424H1024M0,446H1024', dark(WOOD, .1), 5)
            + row(16, lambda x: line(f'M{x},470V412', dark(WOOD, .1), 8)) + row(5, lambda x: sheep(x, 458, .9), 50),
            fade(ridge(22, 5, 748, 4), light(earth, .22), earth, dark(earth, .2), dark(earth, .5))
            + strewn(210, 34, 700, lambda x, y: grass(x, y, 10 + y // 26, mix(earth, random.choice([INK, rim, rim]), .25)))
            + strewn(46, 40, 620, lambda x, y: dot(x, y, 2 + y / 170, random.choice(['#ffffff', '#ffd85c', '#e8788c']), .9)),
            undergrowth(dark(rim, .3)), canopy(dark(leaves, .62), dark(leaves, .3))]


def orchard(colours=('#141838', '#2c3c68', '#7a6880', '#f0b070'), earth='#4c5c48', fruit='#ff8038', moon_width=1):
    haze, rim = colours[2], colours[3]

    def tree(x, y, size, colour, fruits):
        crown = ''.join(oval(round(cx), round(cy), random.randrange(34, 50), 32)
                        for cx, cy in [(0, -220), *(around(0, -190, 74, a) for a in range(170, 380, 34))])
        trunk = 'M-30,0Q-6,-30 -16,-80Q-24,-130 -76,-176L-60,-184Q-20,-150 -4,-122L-4,-210H12L14,-130Q36,-160 66,-184L76,-174Q20,-120 16,-76Q14,-30 36,0Z'
        apples = ''.join(glow(*(at := around(0, -200, random.uniform(30, 92), a)), 22, fruit)
                         + dot(*at, 6, light(fruit)) for a in range(150, 400, 250 // fruits)) if fruits else ''
        return moved(rimmed(trunk, colour, rim, 2.5) + rimmed(crown, mix(colour, earth, .25), rim, 2.5) + apples, x, y,
                     0, size)

    return [sky(colours, '#e8e4c8', 410, 270, 54, moon_width),
            fade(ridge(340, 22, 456, 2), mix(haze, colours[1], .5), rim)
            + row(9, lambda x: tree(x, 440, random.uniform(.42, .56), mix(haze, colours[1], .7), 0), 30)
            + fade(across(370, 456), (rim, 0), (rim, .55)),
            row(4, lambda x: tree(x, 468, round(random.uniform(1, 1.25), 2), dark(colours[1], .7), 7), 20, .1),
            fade(ridge(22, 6, 748, 3), mix(earth, rim, .3), earth, dark(earth, .4), dark(earth, .75))
            + strewn(16, 90, 600, lambda x, y: glow(x, y, 110 + y // 4, rim, .16, 22 + y // 14))
            + strewn(190, 34, 700, lambda x,
                     y: grass(x, y, 10 + y // 26, mix(earth, random.choice([INK, INK, rim]), .3)))
            + strewn(12, 50, 560, lambda x, y: glow(x, y, 20, fruit, .5) + dot(x, y, 3 + y / 160, fruit, .8)),
            undergrowth(dark(rim, .45)), canopy(NIGHT, dark(haze, .1), fruit)]


def deep_orchard(moon_width=1):
    return orchard(('#080c20', '#142c48', '#2c5c68', '#78c8b0'), '#2c4850', '#c8f060', moon_width)


def hall(colours=('#28184c', '#883868', '#ffa860'), stone='#4c3050', cloth='#8c2436', flames=LAMP):
    rim = light(colours[2], .1)

    def window(x):
        return f'M{x - 62},370V170Q{x - 62},96 {x},60Q{x + 62},96 {x + 62},170V370Z'

    def column(x):
        return (rimmed(box(x - 24, -8, 48, 470) + box(x - 36, 430, 72, 44) + box(x - 34, 96, 68, 20), dark(stone, .55),
                       rim, 2.5)
                + fill(f'M{x - 30},130h60v150l-30,30l-30,-30Z', cloth)
                + line(f'M{x - 24},134v143l24,24l24,-24v-143', GOLD, 2) + fill(flame(x, 236, 52), GOLD)
                + line(f'M{x - 26},366q26,34 52,0M{x},360v44', GOLD, 4) + glow(x, 350, 90, flames, .6)
                + ''.join(fire(x + dx, 360 - (dx == 0) * 8, 22, flames) for dx in (-26, 0, 26)))

    def chandelier(x):
        return (line(f'M{x},0V190M{x},170L{x - 70},250M{x},170L{x + 70},250', dark(GOLD, .6), 3)
                + line(f'M{x - 84},248Q{x},292 {x + 84},248', dark(GOLD), 7) + glow(x, 236, 130, flames, .5, 96)
                + ''.join(line(f'M{x + dx},{266 - dx * dx // 330}v-20', WHITE, 6)
                          + fire(x + dx, 243 - dx * dx // 330, 22, flames) for dx in range(-80, 81, 32)))

    tiles = ''.join(row(count // 2, lambda x: fill(box(x, y, WIDTH / count, height), rim, .1), 0, number % 2 / 2)
                    for number, y, height, count in courses(22, 740))
    windows = ''.join(map(window, range(128, WIDTH, 256)))
    return [sky((colours[0], *colours), light(colours[2]), 400, 420, 46),
            f'<path fill-rule="evenodd" fill="{dark(stone, .3)}" d="{across(-8, 458)}{windows}"/>'
            + strewn(70, 0, 430, lambda x, y: fill(box(x // 256 * 256 - 60 + x % 90, y, 30, 13), INK, .16))
            + row(4, lambda x: line(window(x), light(stone, .15), 9)
                  + line(f'M{x - 21},370V160M{x + 21},370V160M{x - 60},230h120M{x - 60},300h120' + oval(x, 130, 34),
                         dark(stone), 5)) + fill(across(388, 398), rim, .2)
            + fade(across(-8, 130), NIGHT, (NIGHT, .6), (NIGHT, 0)),
            row(4, column, shift=0),
            fade(across(20, 748), light(stone, .18), stone, dark(stone, .4), dark(stone, .75)) + tiles
            + row(4, lambda x: fade(f'M{x - 56},24h112l40,190h-192Z', (rim, .3), (rim, 0)))
            + fade(across(200, 470), dark(cloth, .25), dark(cloth, .55)) + line('M0,212H1024M0,454H1024', GOLD, 5, .45)
            + row(4, lambda x: line(f'M{x - 84},330l84,-52l84,52l-84,58ZM{x - 34},330l34,-22l34,22l-34,24Z', GOLD, 3,
                                    .2)),
            row(16, lambda x: rimmed(f'M{x - 9},100q14,30 -10,70l10,40h18l10,-40q-24,-40 -10,-70Z', NIGHT, dark(rim,
                    .4), 2)) + fill(across(82, 104) + across(204, 648), NIGHT) + line('M0,82H1024', rim, 2, .6),
            fill(across(-8, 200), NIGHT)
            + row(4, lambda x: fill(f'M{x - 128},190H{x + 128}V290Q{x + 100},206 {x},200Q{x - 100},206 {x - 128},290Z',
                                    NIGHT)) + row(2, chandelier, shift=.75)]


def market(colours=('#120e30', '#34205c', '#7c3470', '#f08060'), earth='#5c4460'):
    rim, awnings = '#ffb070', ['#b03840', '#2c7470', '#c08030', '#6a3c90']

    def house(x):
        top, colour = random.randrange(190, 290), dark(colours[2], random.uniform(.45, .62))
        panes = ''.join(fill(box(x + dx, y, 14, 22), LAMP if random.random() < .55 else NIGHT, .85)
                        for dx in (-34, -7, 20) for y in range(top + 16, 420, 48))
        return rimmed(box(x - 56, top, 112, 460 - top) + polygon([(x - 66, top), (x, top - 84), (x + 66, top)])
                      + box(x + 26, top - 76, 15, 60), colour, rim, 2) + panes + dot(x, top - 30, 8, LAMP, .8)

    def stall(x):
        colour = awnings[x // 256]
        stripes = ''.join(fill(f'M{x + i * 22},300h22l{(i + 1) * 5},46q-13,20 -27,0Z', '#d8c0a8' if i % 2 else colour)
                          for i in range(-4, 4))
        wares = ''.join(dot(x + dx, 412 - dx % 3 * 3, 9, random.choice([*awnings, GOLD])) for dx in range(-76, 80, 17))
        return (fill(box(x - 94, 340, 188, 90), NIGHT, .75) + line(f'M{x - 94},470V340M{x + 94},470V340', NIGHT, 8)
                + lantern(x + 46, 380, size=.8) + wares + stripes
                + rimmed(box(x - 100, 416, 200, 56), dark(WOOD, .5), rim, 2))

    def garland(x):
        return line(f'M{x - 256},130Q{x},330 {x + 256},130', NIGHT, 3) + ''.join(
            glow(x + dx, (y := 250 - dx * dx // 655), 54, colour, .7) + fill(oval(x + dx, y, 15, 19), light(colour))
            + line(f'M{x + dx - 7},{y - 19}h14m0,38h-14', NIGHT, 4)
            for dx, colour in zip(range(-210, 211, 70), [LAMP, '#ff6050', '#60d0c0'] * 3))

    def crate(x):
        top = random.randrange(60, 130)
        return (rimmed(box(x - 56, top, 112, 140), NIGHT, dark(rim, .3), 2)
                + line(f'M{x - 44},{top + 12}h88v88h-88Zl88,88', mix(NIGHT, rim, .1), 5))

    return [sky(colours, '#ffe0b8', 380, 290, 50), row(9, house, 10), row(4, stall),
            fade(across(20, 748), light(earth, .12), earth, dark(earth, .4), dark(earth, .75))
            + row(4, lambda x: glow(x + 30, 70, 170, LAMP, .4, 56)) + cobbles(24, 740, rim),
            row(7, crate, 26) + fill(across(170, 648), NIGHT), row(2, garland)]


SCENES = {
    'road': road, 'gate': lambda: road(('#100c2c', '#301c54', '#7c3460', '#f07850'), '#604458', has_wall=True),
    'orchard': orchard,
    'orchard_deep': lambda: deep_orchard(), 'orchard_broad': lambda: deep_orchard(.74),  # is shown broader than high
    'hall': hall, 'hall_late': lambda: hall(('#0c1030', '#24407c', '#90c0f0'), '#343858', '#4c2c74', '#80d0ff'),
    'market': market,
    'field': field, 'field_both': lambda: field(('#3a78c0', '#88a8e0', '#f0b8b0', '#ffe0b0'), '#7c9060', '#50686c', True),
    'field_map': lambda: field(('#e8d8b0', '#f0e4c4', '#f4ead0', '#fff8e4'), '#e0cc9c', '#a88c60'),  # as far as it is drawn
    'hall_noon': lambda: hall(('#4890d0', '#a4d0ec', '#fff0c0'), '#7c6c70', '#a83c48')}
# The hall in few colors: how much lighter, and the shades of red, green and blue, or those of gray.
COARSE = {'hall_sixteen': (1.25, '.08 .3 .55 .85', '.04 .7', '.12 .7'), 'hall_eight': (1.4, '.06 .66', '.04 .66', '.14 .62'),
          'hall_gray': (1.55, '.08 .8')}
DAYS = {'field', 'field_both', 'field_map', 'hall_noon'}


def places():
    """Each band with where it begins in the picture."""
    top = BLEED
    for name, band in BANDS.items():
        yield name, top, *band
        top += band[2] + 2 * BLEED


def coarse(gain, *shades):
    """Each square is four pixels wide. Checks stand between two shades."""
    def mapped(kind, word, values):
        functions = (f'<feFunc{of} type="{kind}" {word}="{value}"/>' for of, value in values)
        return f'<feComponentTransfer>{"".join(functions)}</feComponentTransfer>'

    size, gray = [WIDTH // 4, HEIGHT // 4], '.3 .59 .11 0 0 ' * 3 + '0 0 0 1 0'
    checks = ''.join(f'<path d="{path}" fill="{colour}" fill-opacity=".08"/>'
                     for path, colour in [('M0,0h1v1h-1zM1,1h1v1h-1z', WHITE), ('M1,0h1v1h-1zM0,1h1v1h-1z', '#000')])
    return {'size': size, 'svg': (
        f'<filter id="few" color-interpolation-filters="sRGB" x="0" y="0" width="100%" height="100%">'
        + (f'<feColorMatrix values="{gray}"/>' if len(shades) == 1 else '')
        + mapped('linear', 'slope', [(of, gain) for of in 'RGB'])
        + mapped('discrete', 'tableValues', zip('RGBA', [*(shades * 3)[:3], '0 1']))
        + f'</filter><pattern id="checks" width="2" height="2" patternUnits="userSpaceOnUse">{checks}</pattern>'
        + f'<g filter="url(#few)">{moved(picture("hall")["svg"], scale=.25)}'
        + f'<rect width="{size[0]}" height="{size[1]}" fill="url(#checks)"/></g>')}


def picture(name):
    """A name without a scene of its own gets the road."""
    if name in COARSE:
        return coarse(*COARSE[name])
    random.seed(name)
    body = ''
    for (band, top, _, drawn, pixels), layer in zip(places(), SCENES.get(name, road)()):
        copies = f'<use href="#{band}" x="{-WIDTH}"/><use href="#{band}" x="{WIDTH}"/><g id="{band}">{layer}</g>'
        body += f'<svg y="{top - BLEED}" width="{WIDTH}" height="{pixels + 2 * BLEED}">{moved(copies, 0, BLEED, 0, f"1 {pixels / drawn}")}</svg>'
    return rigging.picture([WIDTH, HEIGHT], body)


def layers():
    """The scene data that cuts such a picture up again."""
    data = {}
    lengthened, lowered = {'Ground': .6}, {'NearBottom': 1.4}  # so that they reach down a tall screen
    for order, (band, top, y, drawn, pixels) in enumerate(places()):
        height = round(drawn * UNITS_WIDE / WIDTH + lengthened.get(band, 0), 2)
        y -= lowered.get(band, 0)
        data['slidingMaterail' + band] = {
            'position': [0, round(y - height / 2, 2)], 'sorting': ['BackSprite', order],
            'picture': {'size': [UNITS_WIDE, height],
                        'band': [round(1 - edge / HEIGHT, 5) for edge in (top + pixels, top)]}}
    return data
