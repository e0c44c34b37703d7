"""The parts of guilds' ships, which tools/figures/ship.py draws in the look of their series; titles; the invitation to guilds."""
from xml.sax.saxutils import escape

from figures import ship

LANGUAGES = ['kr', 'en', 'de', 'fr', 'es', 'th', 'vn']
ICON, WHOLE = [160, 160], (-320, -390, 660)
PARTS = [('shipPartsRoofMstId', (-225, -360, 450), ['roof', 'rotor']),
         ('shipPartsBodyMstId', (-310, -240, 570), ['body', 'tail', 'fin', 'screw']),
         ('shipPartsAttachedMstId', (184, -98, 156), ['attached', 'lantern'])]
TITLE_SIGNS = {'lark': 'bell', 'moon': 'star', 'crown': 'home-trophy', 'podium': 'home-trophy', 'chair': 'portrait',
               'boots': 'kind-foot', 'hourglass': 'card-watch', 'cup': 'home-trophy', 'silver': 'coin', 'swords': 'swords',
               'star': 'star', 'door': 'lantern', 'fire': 'attribute-fire', 'table': 'crown'}


def words(text, x, y, size, room=350):
    return (f'<text x="{x}" y="{y}" text-anchor="middle" font-family="Noto Sans CJK JP" font-weight="bold" font-size="{size}" '
            f'fill="#fff6dc" stroke="#1c1022" stroke-width="{size / 5}" stroke-linejoin="round" paint-order="stroke" data-room="{room}">{escape(text)}</text>')


def banner(look, text):
    return {'size': [640, 200], 'layers': [{'from': 'dusk', 'fit': 'cover'},
                                           {'svg': ship.picture(look, [640, 200], (-360, -300, 1560))['svg'] + words(text, 455, 114, 36)}]}


def rows(tables):
    for series in tables['GuildShipSeriesMst']:
        look, number = ship.LOOKS[series['guildShipSeriesMstId']], f'{series["guildShipSeriesMstId"]:04}'
        yield ship.picture(look, ICON, WHOLE) | {'bundle': f'guild_ship_series_icon/{number}', 'name': f'GuildShipSeriesIcon{number}'}
        yield banner(look, series['name']) | {'for': ['languages'], 'bundle': f'guild_ship_series_pickup/{number}{{ending}}', 'name': f'GuildShipSeriesPickup{number}'}
        for kind, (column, view, pieces) in enumerate(PARTS):
            part = f'{series[column]:04}'
            yield ship.picture(look, ICON, view, pieces) | {'bundle': f'guild_ship_parts_icon/{part}', 'name': f'GuildShipPartsIcon{part}'}
            for ending in '', 'Re':  # no part bears letters, so the enemy's side needs no other drawing
                yield ship.page(kind, look) | {'bundle': f'guild_ship_parts/{part}', 'name': f'GuildShipParts{part}{ending}'}
    titles = tables['GuildTitleMst']
    if len({title['resourceName'] for title in titles}) < len(titles):
        raise ValueError('two guild titles have one picture, but it bears the name')
    for title in titles:
        plate = '<path d="M4 40L30 6H330L356 40L330 74H30Z" fill="#34486c" stroke="#ecc879" stroke-width="5"/>'
        yield {'for': ['languages'], 'bundle': title['assetBundleName'] + '{ending}', 'name': 'GuildTitle' + title['resourceName'], 'size': [360, 80], 'layers': [
            {'svg': plate + words(title['name'], 206, 50, 25, 290)},
            {'from': TITLE_SIGNS.get(title['resourceName'], 'shield'), 'box': [28, 14, 52, 52]}]}
    for language in LANGUAGES:
        yield banner(ship.LOOKS[2], 'Sail with a guild') | {'bundle': f'quarn_guildinfomationimage_{language}', 'name': 'GuildInfomationImage'}
