"""The pictures of the hints that players read while they wait, in the bundle of each language."""
from html import escape

CHARACTER_TIP = 4
SIGNS = {'gate': ['tower'], 'elements': ['attribute-fire', 'attribute-wind', 'attribute-water'], 'stamina': ['bolt'],
         'kindling': ['gem', 'anvil'], 'nightmares': ['wolf'], 'rows': ['kind-sword', 'shield', 'kind-grimoire'],
         'combos': ['swords', 'star']}
WIDTH, HEIGHT = 660, 372


def signs(tip):
    names = SIGNS.get(tip['resourceName'], ['lantern'])
    side = 240 if len(names) == 1 else 180
    left = (WIDTH - side * len(names)) / 2
    return [{'from': name, 'box': [left + side * place, 310 - side, side, side]} for place, name in enumerate(names)]


def portrait(tip):
    words = (f'<text x="330" y="346" text-anchor="middle" font-family="Noto Serif" font-size="32" font-weight="bold" '
             f'fill="#fff1c4">{escape(tip["title"])}</text>')
    return [{'from': 'portrait', 'box': [200, 36, 260, 260], 'hue': tip['characterMstId'] * 45}, {'svg': words}]


def rows(tables):
    for tip in tables['TipsMst']:
        prefix, front = ('CharacterTip', portrait) if tip['type'] == CHARACTER_TIP else ('Tips', signs)
        row = {'name': prefix + tip['resourceName'], 'size': [WIDTH, HEIGHT], 'layers': ['tips-night', *front(tip)]}
        yield row | {'bundle': tip['assetBundleName']}
        yield row | {'for': ['languages'], 'bundle': 'quarn_tips/{language}/' + tip['assetBundleName']}
