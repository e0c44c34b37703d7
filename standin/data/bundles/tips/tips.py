"""The pictures of the hints that players read while they wait, in the bundle of each language."""
from html import escape
from textwrap import wrap

CHARACTER_TIP = 4
SIGNS = {'gate': ['tower'], 'elements': ['attribute-fire', 'attribute-wind', 'attribute-water'], 'stamina': ['bolt'],
         'kindling': ['gem', 'anvil'], 'nightmares': ['wolf'], 'rows': ['kind-sword', 'shield', 'kind-grimoire'],
         'combos': ['swords', 'star']}
WIDTH, HEIGHT = 660, 372
SKIN = {colour: colour for colour in ['#f2c9a0', '#e8a13e', '#2a1a10', '#ffc46b', '#3a2440']}


def signs(tip):
    names = SIGNS.get(tip['resourceName'], ['lantern'])
    side = 240 if len(names) == 1 else 180
    left = (WIDTH - side * len(names)) / 2
    return [{'from': name, 'box': [left + side * place, 310 - side, side, side]} for place, name in enumerate(names)]


def words(text, y, size, colour):
    return f'<text x="270" y="{y}" font-family="Noto Serif" font-size="{size}" fill="{colour}">{escape(text)}</text>'


def portrait(tip):
    """The picture is all that such a tip shows, so it has the words in it."""
    lines = [words(line, 140 + 32 * number, 22, '#ffffff') for number, line in enumerate(wrap(tip['tips'], 31))]
    return [{'from': 'portrait', 'box': [30, 70, 220, 220], 'hue': (tip['characterMstId'] - 1) * 45, 'colours': SKIN},
            {'svg': words(tip['title'], 92, 30, '#ffd98a') + ''.join(lines)}]


def rows(tables):
    for tip in tables['TipsMst']:
        prefix, front = ('CharacterTip', portrait) if tip['type'] == CHARACTER_TIP else ('Tips', signs)
        row = {'name': prefix + tip['resourceName'], 'size': [WIDTH, HEIGHT], 'layers': ['tips-night', *front(tip)]}
        yield row | {'bundle': tip['assetBundleName']}
        yield row | {'for': ['languages'], 'bundle': 'quarn_tips/{language}/' + tip['assetBundleName']}
