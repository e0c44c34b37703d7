"""The ground of the Paper Theater's board: a toy stage, cut out and glued, by day and for the late performance."""
import math, random

WIDTH, HEIGHT = 1600, 1624
SKY = {'paper_theatre': ('#3a2450', '#8a4a58', '#f0c987'), 'paper_theatre_night': ('#0d1430', '#263a63', '#cfe0f5')}
HILLS = {'paper_theatre': ['#5c3a66', '#4a5f6e', '#3f6b5c', '#6b4a3a'], 'paper_theatre_night': ['#1d2a52', '#1f3a55', '#1d4450', '#33304f']}


def cut(path, colour, lift=10):
    """A piece of paper: its shadow, itself, and the white of its cut edge."""
    return (f'<path d="{path}" transform="translate({lift * .6},{lift})" fill="#0a0612" opacity=".45"/>'
            f'<path d="{path}" fill="{colour}" stroke="#fff4dc" stroke-opacity=".55" stroke-width="4" stroke-linejoin="round"/>')


def hill(top, swing, phase):
    points = [f'{x},{top + swing * math.sin(x / 170 + phase) + swing * .5 * math.sin(x / 61 + phase * 3):.0f}' for x in range(-40, WIDTH + 41, 40)]
    return f'M-40,{HEIGHT + 40} L' + ' L'.join(points) + f' L{WIDTH + 40},{HEIGHT + 40} Z'


def curtain(side):
    folds, red = '', ['#8c2438', '#71192c']
    for i in range(5):
        x, width = i * 34, 46
        folds = cut(f'M{x},0 h{width} C{x + width + 12},{HEIGHT * .4} {x + width - 26 - i * 4},{HEIGHT * .62} {x + width - i * 8},{HEIGHT * .84} h-{width} Z', red[i % 2], 6) + folds
    return folds if side == 'left' else f'<g transform="translate({WIDTH},0) scale(-1,1)">{folds}</g>'


def tree(x, foot, size, colour):
    layers = ''.join(cut(f'M{x},{foot - size * (1.5 - i * .36)} l{size * (.3 + i * .1)},{size * .6} h-{size * (.6 + i * .2)} Z', colour, 5) for i in (2, 1, 0))
    return cut(f'M{x - 8},{foot} h16 v-{size * .3} h-16 Z', '#4a2f28', 4) + layers


def house(x, foot, width, height, colour):
    windows = ''.join(f'<rect x="{x + width * (.2 + .4 * (i % 2))}" y="{foot - height * (.78 - .36 * (i // 2))}" width="{width * .2}" height="{height * .2}" fill="#ffd98a"/>' for i in range(4))
    return cut(f'M{x},{foot} v-{height} l{width / 2},-{width * .45} l{width / 2},{width * .45} v{height} Z', colour, 8) + windows


def stage(name):
    random.seed(name)
    top, low, light = SKY[name]
    hills = HILLS[name]
    art = (f'<defs><linearGradient id="sky" x2="0" y2="1"><stop stop-color="{top}"/><stop offset=".7" stop-color="{low}"/></linearGradient>'
           f'<radialGradient id="spot"><stop stop-color="{light}" stop-opacity=".5"/><stop offset="1" stop-color="{light}" stop-opacity="0"/></radialGradient></defs>'
           f'<rect width="{WIDTH}" height="{HEIGHT}" fill="url(#sky)"/>')
    for _ in range(26):
        x, y, r = random.uniform(160, WIDTH - 160), random.uniform(40, 620), random.uniform(5, 13)
        art += f'<path d="M{x},0 V{y - r}" stroke="#fff4dc" stroke-opacity=".16" stroke-width="2"/><path d="M{x},{y - r} l{r * .3},{r * .7} h{r * .7} l-{r * .5},{r * .5} l{r * .2},{r * .8} l-{r * .7},-{r * .5} l-{r * .7},{r * .5} l{r * .2},-{r * .8} l-{r * .5},-{r * .5} h{r * .7} Z" fill="{light}" opacity=".8"/>'
    art += f'<path d="M1180,0 V300" stroke="#fff4dc" stroke-opacity=".3" stroke-width="3"/><circle cx="1180" cy="390" r="240" fill="url(#spot)"/>' + cut('M1180,290 a100,100 0 1 0 92,140 a78,78 0 1 1 -92,-140 Z', light)
    art += cut(hill(640, 46, .4), hills[0])
    for x in (250, 330, 1010, 1330):
        art += house(x, 742, random.uniform(56, 74), random.uniform(90, 150), random.choice(['#7a4a50', '#5f4a74', '#3d5a66']))
    art += cut(hill(810, 40, 2.1), hills[1])
    for x in (180, 560, 620, 860, 1240, 1400):
        art += tree(x, 905, random.uniform(70, 110), hills[2])
    art += cut(hill(985, 34, 4), hills[2])
    for x in (420, 760, 1120):
        art += tree(x, 1080, random.uniform(80, 120), hills[1])
    art += cut(hill(1160, 26, 5.2), hills[3])
    art += f'<rect y="1330" width="{WIDTH}" height="{HEIGHT}" fill="#4a2c22"/>' + ''.join(f'<path d="M{x},1330 L{x + (x - 800) * .35},{HEIGHT}" stroke="#2a1712" stroke-width="5"/>' for x in range(0, WIDTH + 1, 100))
    for x in range(130, WIDTH - 60, 168):
        art += f'<circle cx="{x}" cy="1322" r="150" fill="url(#spot)"/>' + cut(f'M{x - 40},1360 a40,40 0 0 1 80,0 Z', '#c9a25a', 5)
    return art + curtain('left') + curtain('right')


def rows(tables):
    for name in SKY:
        yield {'bundle': 'questarea', 'name': 'QuestAreaBackground' + name, 'size': [WIDTH, HEIGHT], 'svg': stage(name)}
