"""The pictures of all cards: the drawing parts/card-<resourceName>.svg, before a sky of the card's element that grows
richer with its rarity. A card without a drawing borrows one of its kind, in other colours."""
import math, pathlib, random

DRAWN = {path.stem for path in pathlib.Path(__file__).parent.parent.glob('*/parts/card-*.svg')}
NIGHTMARE = 3
# By element: the top of the sky, its middle, the horizon, the light, the land.
SKIES = [('#171230', '#43306c', '#a8709c', '#ffe6d0', '#150e24'), ('#23102e', '#8c2840', '#f88c40', '#ffe2a0', '#1e0c1a'),
         ('#0c1234', '#1c4c94', '#58c0e0', '#dcf8ff', '#0a1028'), ('#0a2028', '#1c6c58', '#a8d878', '#f4ffc8', '#081a1c')]


def sky(card, width, height, y):
    """With its light at the height y."""
    top, middle, horizon, light, _ = SKIES[card['attribute']]
    x, rarity = width / 2, card['rarity']
    svg = (f'<linearGradient id="sky" x2="0" y2="1"><stop stop-color="{top}"/><stop offset=".5" stop-color="{middle}"/>'
           f'<stop offset=".9" stop-color="{horizon}"/></linearGradient><radialGradient id="light">'
           f'<stop stop-color="{light}" stop-opacity="{.3 + .08 * rarity:.2f}"/><stop offset=".5" stop-color="{horizon}" '
           f'stop-opacity=".3"/><stop offset="1" stop-color="{horizon}" stop-opacity="0"/></radialGradient>'
           f'<rect width="{width}" height="{height}" fill="url(#sky)"/>'
           f'<circle cx="{x}" cy="{y}" r="{width * .6}" fill="url(#light)"/>')
    if rarity >= 5:
        rays = ''.join(f'M{x} {y}' + ''.join(f'L{x + width * math.cos(a):.0f} {y + width * math.sin(a):.0f}'
                                             for a in (turn, turn + .13)) + 'Z'
                       for turn in (n * math.tau / (rarity * 3) for n in range(rarity * 3)))
        svg += f'<path d="{rays}" fill="url(#light)" opacity=".6"/>'
    if rarity >= 4:
        ring = f'<circle cx="{x}" cy="{y}" fill="none" stroke="{light}" '
        svg += (f'{ring}r="{width * .39}" stroke-width="2" opacity=".45"/>'
                f'{ring}r="{width * .42}" stroke-width="9" stroke-dasharray="2 14" opacity=".4"/>')
    return svg


def sparks(card, width, height, count, size):
    dice, light = random.Random(card['cardUniqueId']), SKIES[card['attribute']][3]
    svg = ''
    for _ in range(count):
        x, y, r = dice.uniform(0, width), dice.uniform(0, height), size * dice.uniform(.25, 1) ** 2
        svg += (f'<path transform="translate({x:.0f} {y:.0f}) scale({r:.1f})" d="M0 -1Q0 0 1 0Q0 0 0 1Q0 0 -1 0Q0 0 0 -1Z" '
                f'fill="{light}" opacity="{dice.uniform(.5, 1):.1f}"/>')
    return svg


def land(card, width, height):
    """Ridges, the castle on one side and firs on the other."""
    dice, (_, middle, _, light, dark) = random.Random(card['cardUniqueId']), SKIES[card['attribute']]

    def ridge(y, rise, step):
        tops = ''.join(f'L{x} {height - y - dice.uniform(0, rise):.0f}' for x in range(0, width + step, step))
        return f'M0 {height}{tops}V{height}Z'

    def tower(x, tall, wide):
        y = height - tall
        return (f'<path d="M{x - wide} {height}V{y}h-4L{x} {y - wide * 4}L{x + wide + 4} {y}h-4V{height}Z" fill="{dark}"/>'
                f'<rect x="{x - 2}" y="{y + 12}" width="4" height="10" rx="2" fill="{light}"/>')

    def fir(x, tall):
        boughs = ''.join(f'M{x} {height - tall + n * 16}l{9 + n * 4} 34h{-18 - n * 8}Z' for n in range(tall // 16))
        return f'<path d="{boughs}" fill="{dark}"/>'

    near = (''.join(tower(x, tall + dice.randrange(24), wide) for x, tall, wide in
                    [(50, 90, 11), (78, 140, 13), (108, 104, 10), (134, 70, 12)])
            + ''.join(fir(width - x, tall + dice.randrange(30)) for x, tall in [(14, 220), (58, 160), (104, 100)]))
    side = f'translate({width}) scale(-1 1)' if card['cardUniqueId'] % 2 else 'scale(1)'
    return (f'<path d="{ridge(90, 80, 64)}" fill="{middle}" opacity=".55"/><path d="{ridge(56, 50, 80)}" fill="{middle}"/>'
            f'<g transform="{side}">{near}</g><path d="{ridge(26, 26, 40)}" fill="{dark}"/>')


def flames(x, y, radius):
    """The wreath of an evolved card."""
    tongues = ''.join(f'<path transform="rotate({turn * 15}) translate(0 -1) scale({.3 if turn % 2 else .2})" '
                      'd="M-.5 .1C-.7 -.5 0 -.6 .1 -1.2C.3 -.7 .7 -.4 .5 .1Z"/>' for turn in range(24))
    return ('<linearGradient id="fire" x2="0" y2="1"><stop stop-color="#ff7830"/><stop offset="1" stop-color="#fff0b0"/>'
            f'</linearGradient><g transform="translate({x} {y}) scale({radius})" fill="url(#fire)" opacity=".9">{tongues}'
            '<circle r=".98" fill="none" stroke="#fff0b0" stroke-width=".04"/></g>')


def subject(card, cards):
    def part(of):
        return 'card-' + of['resourceName'].removesuffix('_kindled').removesuffix('_lent')

    if part(card) in DRAWN:
        return {'from': part(card)}
    drawn = [other for other in cards if part(other) in DRAWN]
    alike = ([other for other in drawn if other['cardDetailType'] == card['cardDetailType']]
             or [other for other in drawn if other['cardType'] == card['cardType']] or drawn)
    return {'from': part(alike[card['cardUniqueId'] % len(alike)]), 'hue': 40 + card['cardUniqueId'] * 67 % 280}


def picture(card, drawing, height, y, side, scenery=''):
    """It is 640 wide, with the drawing's middle at the height y."""
    box = [320 - side / 2, y - side / 2, side, side]
    behind = sky(card, 640, height, y) + sparks(card, 640, height, 8 + 6 * card['rarity'], 11 if scenery else 22) + scenery
    behind += flames(320, y, 235) if card['evolutionLevel'] else ''
    shadow = drawing | {'box': [box[0] + 8, box[1] + 12, side, side], 'lightness': 0, 'alpha': .3}
    return [{'size': [640, height], 'layers': [{'svg': behind}, shadow, drawing | {'box': box}]}]


def crystal(card, drawing):
    _, middle, horizon, light, dark = SKIES[card['attribute']]
    outline = 'M128 6L226 96V288L128 378L30 288V96Z'
    inside = (f'<linearGradient id="glass" x2="1" y2="1"><stop stop-color="{horizon}"/><stop offset=".6" '
              f'stop-color="{middle}"/><stop offset="1" stop-color="{dark}"/></linearGradient><path d="{outline}" fill="url(#glass)"/>')
    facets = (f'<path d="M128 6L72 112V272L128 378L30 288V96Z" fill="{light}" opacity=".25"/>'
              f'<path d="M128 6L72 112V272L128 378L184 272V112ZM30 96L72 112H184L226 96M30 288L72 272H184L226 288" '
              f'fill="none" stroke="{light}" stroke-width="1.5" opacity=".5"/>'
              f'<path d="{outline}" fill="none" stroke="{light}" stroke-width="4" stroke-linejoin="round"/>')
    return [{'svg': inside}, drawing | {'box': [28, 92, 200, 200]}, {'svg': facets}]


def rows(tables):
    cards = tables['CardMst']
    for card in cards:
        bundle, name, drawing = card['assetBundleName'], card['resourceName'], subject(card, cards)
        yield {'bundle': bundle, 'name': 'CardS' + name, 'size': [160, 160], 'layers': picture(card, drawing, 640, 320, 620)}
        yield {'bundle': f'cardl/{bundle}/{name}', 'name': 'CardL' + name, 'size': [640, 800],
               'layers': picture(card, drawing, 800, 360, 600, land(card, 640, 800))}
        if card['cardType'] == NIGHTMARE:
            yield {'bundle': f'cardcrystal/{bundle}/{name}', 'name': 'CardCrystal' + name, 'size': [256, 384],
                   'layers': crystal(card, drawing)}
