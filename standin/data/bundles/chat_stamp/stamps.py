"""Stamps: one of the guides or the wolf with a drawing in hand, above the stamp's words."""
from xml.sax.saxutils import escape

LANGUAGES = ['kr', 'en', 'de', 'fr', 'es', 'th', 'vn']
THINGS = {'good_evening': 'lantern', 'after_you': 'arrow', 'not_me': 'home-broom', 'on_my_way': 'swords',
          'everybody_out': 'bell', 'encore': 'star', 'thank_you': 'home-gift', 'well_done': 'home-trophy', 'help': 'shield',
          'one_moment': 'letter', 'to_the_tower': 'tower', 'i_smell_gold': 'coin', 'charge': 'swords', 'first_snow': 'gem',
          'for_the_cup': 'home-trophy'}
FIGURES = {1: ('guide-wick', [24, 2, 132, 182]), 2: ('guide-snuff', [24, 2, 132, 182]), 3: ('wolf', [22, 34, 136, 136])}
GROUNDS = ['#7c3a2c', '#34486c', '#3c5c40', '#58386c']


def picture(stamp):
    figure, box = FIGURES[stamp['filterType']]
    ground = GROUNDS[stamp['chatStampMstId'] % len(GROUNDS)]
    words = (f'<text x="110" y="204" text-anchor="middle" font-family="Noto Sans CJK JP" font-weight="bold" font-size="28" '
             f'fill="#fff6dc" stroke="#1c1022" stroke-width="7" stroke-linejoin="round" paint-order="stroke" data-room="214">{escape(stamp["name"])}</text>')
    return {'size': [220, 220], 'layers': [
        {'svg': f'<circle cx="110" cy="106" r="94" fill="{ground}" stroke="#ecc879" stroke-width="5"/>'},
        {'from': figure, 'box': box},
        {'from': THINGS.get(stamp['resourceName'], 'bubble'), 'box': [132, 66, 82, 82], 'turn': -10},
        {'svg': words}]}


def in_all_languages(prefix, master, stamp):
    row = picture(stamp) | {'name': prefix + master['resourceName']}
    return [row | {'bundle': f'quarn_{prefix.lower()}/{language}/{master["assetBundleName"]}'} for language in LANGUAGES]


def rows(tables):
    items = {item['itemMstId']: item for item in tables['ItemMst']}
    for stamp in tables['ChatStampMst']:
        yield picture(stamp) | {'bundle': stamp['assetBundleName'], 'name': 'ChatStamp' + stamp['resourceName']}
        yield from in_all_languages('ChatStamp', stamp, stamp)
        if item := items.pop(stamp['itemMstId'], None):
            yield from in_all_languages('Item', item, stamp)
