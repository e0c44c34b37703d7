"""The pictures of the hints that players read while they wait, in the bundle of each language."""
import pathlib, runpy
from html import escape

CHARACTER_TIP = 4
SIGNS = {'gate': ['tower'], 'elements': ['attribute-fire', 'attribute-wind', 'attribute-water'], 'stamina': ['bolt'],
         'kindling': ['gem', 'anvil'], 'nightmares': ['wolf'], 'rows': ['kind-sword', 'shield', 'kind-grimoire'],
         'combos': ['swords', 'star']}
WIDTH, HEIGHT = 660, 372
PORTRAITS = runpy.run_path(str(pathlib.Path(__file__).parent.parent / 'character/portraits.py'))


def signs(tip):
    names = SIGNS.get(tip['resourceName'], ['lantern'])
    side = 240 if len(names) == 1 else 180
    left = (WIDTH - side * len(names)) / 2
    return [{'from': name, 'box': [left + side * place, 310 - side, side, side]} for place, name in enumerate(names)]


def words(text, y, size, colour):
    return f'<text x="300" y="{y}" font-family="Noto Serif" font-size="{size}" fill="{colour}">{escape(text)}</text>'


def wrap(text, width):
    """Lines of at most so many letters. Korean ones are wider, and Thai words are parted by marks without a width."""
    lines = ['']
    for word in text.replace(' ', ' \0').replace('\u200b', '\0').split('\0'):
        if sum(1.5 if '가' <= letter <= '힣' else 1 for letter in lines[-1] + word.strip()) > width:
            lines.append('')
        lines[-1] += word
    return [line.strip() for line in lines]


def portrait(tip):
    """The picture is all that such a tip shows, so it has the words in it."""
    lines = [words(line, 130 + 32 * number, 22, '#ffffff') for number, line in enumerate(wrap(tip['tips'], 27))]
    bust = PORTRAITS['portrait'](PORTRAITS['look_of'](tip['characterMstId']))
    return [{'size': [400, 500], 'layers': [{'svg': bust}], 'box': [30, 28, 271, 339]},
            {'svg': words(tip['title'], 84, 26, '#ffd98a') + ''.join(lines)}]


def rows(tables):
    translations = {row['EN']: row for row in tables['SampleText']}
    for tip in tables['TipsMst']:
        prefix, front = ('CharacterTip', portrait) if tip['type'] == CHARACTER_TIP else ('Tips', signs)
        for language in ['', 'kr', 'en', 'de', 'fr', 'es', 'th', 'vn']:
            said = tip | {column: translations[tip[column]][language.upper() or 'EN'] for column in ('title', 'tips')}
            yield {'bundle': (f'quarn_tips/{language}/' if language else '') + tip['assetBundleName'],
                   'name': prefix + tip['resourceName'], 'size': [WIDTH, HEIGHT], 'layers': ['tips-night', *front(said)]}
