"""What guild battles have behind them beside the arena itself: the sky, buildings that fold, and broken glass."""
import random

from figures.paint import *

STONE, CLOTH = '#8a6a5c', '#8c2a2c'


def box(x, y, width, height):
    return f'M{x},{y}h{width}v{height}h{-width}Z'


def sky():
    """Of a portrait screen, over a sea of clouds."""
    random.seed(7)

    def cloud(x, y, size, colour, alpha):
        puffs = ''.join(oval(x + dx * size, y - random.uniform(0, .25) * size, size * .62, size * (.42 - abs(dx) * .1))
                        for dx in (-1.5, -.8, 0, .7, 1.4))
        return fill(puffs + oval(x, y + size * .1, size * 2.3, size * .2), colour, alpha)

    stars = ''.join(dot(random.randrange(750), random.randrange(800), random.uniform(.7, 2.1), WHITE,
                        round(random.uniform(.2, .9), 2)) for _ in range(130))
    far = ''.join(cloud(random.randrange(750), random.randrange(560, 1050), random.uniform(26, 60), '#f2a88a', .3)
                  for _ in range(12))
    sea = ''.join(cloud(random.randrange(-40, 790), 1090 + i * 13, 70 + i * 2, mix('#e89a78', '#5c3a62', i / 42),
                        round(.5 + i / 84, 2)) for i in range(43))
    return {'size': [750, 1650], 'svg': fade(box(0, 0, 750, 1650), '#14102e', '#33265a', '#8a4c70', '#f0a070', '#7c4a68')
            + stars + glow(560, 930, 420, '#ffd08a', .8) + dot(560, 930, 74, '#fff0c8') + far + sea}


def arcade():
    """A stand of the arena, as wide as two arches of its lower storey."""
    def arch(x, y, width, height):
        path = f'M{x},{y}v{-height + width / 2}a{width / 2},{width / 2} 0 0 1 {width},0V{y}Z'
        return fill(path, INK) + line(path, light(STONE, .3), 5) + glow(x + width / 2, y - 24, width * .7, '#ff9c4a', .45)

    crowd = ''.join(dot(34 + i * 22.4, 210 - i % 3 * 9, 8, ['#d8a888', '#a87058', '#6a4650'][i % 3]) for i in range(27))
    return {'size': [640, 440], 'svg': fade(box(8, 220, 624, 220), light(STONE, .1), dark(STONE, .45))
            + fade('M8,220L60,120H580L632,220Z', dark(STONE, .5), dark(STONE, .25)) + crowd
            + fill(box(0, 210, 640, 18), light(STONE, .35)) + fill(box(8, 228, 624, 8), INK, .3)
            + ''.join(arch(x, 440, 112, 170) for x in (44, 190, 338, 484))}


def tower():
    banner = 'M92,190H164V360L128,332L92,360Z'
    return {'size': [256, 640], 'svg': fade(box(48, 130, 160, 510), light(STONE, .12), dark(STONE, .5))
            + ''.join(fill(box(28 + i * 42, 96, 30, 40), light(STONE, .2)) for i in range(5))
            + fill(box(28, 130, 200, 20), light(STONE, .35)) + fill(box(48, 150, 160, 8), INK, .35)
            + fill(banner, CLOTH) + line(banner, GOLD, 4) + fill(star(128, 254, 26, 9), GOLD)
            + fill('M104,640v-120a24,24 0 0 1 48,0V640Z', INK) + fire(128, 96, 70, '#ff9c4a') + glow(128, 60, 110, '#ff9c4a', .5)}


def flag():
    cloth = 'M34,26Q120,-6 190,34T316,30V180Q240,214 176,178T34,184Z'
    return {'size': [330, 560], 'svg': fill(box(22, 10, 12, 550), '#5c4030') + dot(28, 12, 14, GOLD)
            + fill(cloth, CLOTH) + line(cloth, GOLD, 5) + fill(star(172, 106, 56, 20), GOLD)}


def glass(rays, rings, seed):
    """Cracks around the middle, and splinters between them that catch the light."""
    random.seed(seed)
    size, half = 900, 450
    angles = [360 * (i + random.uniform(-.3, .3)) / rays for i in range(rays)]
    radii = [half * (i + 1) / rings * random.uniform(.85, 1) for i in range(rings)]
    points = [[(half, half)] + [around(half, half, r * random.uniform(.88, 1.08), a + random.uniform(-5, 5)) for r in radii]
              for a in angles]
    cracks = splinters = ''
    for i, ray in enumerate(points):
        after = points[(i + 1) % rays]
        cracks += 'M' + ' '.join(f'{x:.0f},{y:.0f}' for x, y in ray)
        for near in range(1, rings):
            if random.random() < .72:
                cracks += f'M{ray[near][0]:.0f},{ray[near][1]:.0f}L{after[near][0]:.0f},{after[near][1]:.0f}'
            if random.random() < .4:
                splinters += fill(polygon([ray[near - 1], ray[near], after[near]]), WHITE, round(random.uniform(.06, .3), 2))
    return {'size': [size, size], 'svg': splinters + line(cracks, '#9fd8ff', 7, .25) + line(cracks, WHITE, 2.4, .9)}


DRAWINGS = {'battle-sky': sky, 'arena-arcade': arcade, 'arena-tower': tower, 'arena-flag': flag,
            'glass-crack': lambda: glass(11, 5, 3), 'glass-break': lambda: glass(19, 7, 5)}
