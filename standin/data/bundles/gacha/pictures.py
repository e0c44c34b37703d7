"""The pictures that stand in place of the anniversary's rates, written from the same odds, the one that asks for a
review, and what the guides wear on the hall's birthday."""
from html import escape

RARITIES = {7: 'LL', 6: 'L', 5: 'SS', 4: 'S', 3: 'A', 2: 'B', 1: 'C'}
BIRTHDAY = 3  # the gachaRateId of its draws


def words(text, x, y, size, anchor='middle', colour='#fff1d0', room=None):
    translated = f' data-room="{room}"' if room else ''
    return (f'<text x="{x}" y="{y}" text-anchor="{anchor}" font-family="Noto Serif" font-size="{size}" fill="{colour}" '
            f'stroke="#1a0f0a" stroke-width="{size / 8}" paint-order="stroke"{translated}>{escape(text)}</text>')


def sheet(height, lines):
    frame = f'<rect x="4" y="4" width="552" height="{height - 8}" rx="18" fill="#140a18" opacity=".55" stroke="#c9a25a" stroke-width="4"/>'
    return {'size': [560, height], 'layers': [{'from': 'dusk', 'fit': 'cover', 'hue': 330}], 'svg': frame + lines}


def rows(tables):
    names = {card['cardMstId']: card['name'] for card in tables['CardMst']}
    odds = [row for row in tables['GachaOdds'] if row['gachaRateId'] == BIRTHDAY]
    whole = sum(row['rate'] for row in odds)
    for ending in ['', '_kr', '_de', '_fr', '_es', '_th', '_vn']:
        point = '.' if ending in ('', '_kr', '_th') else ','
        percent = lambda share: f'{100 * share / whole:.3f}%'.replace('.', point)
        lines = words('What is behind the candles', 280, 70, 34, room=500)
        for i, row in enumerate(odds):
            lines += words(RARITIES[row['rarity']], 130, 150 + 70 * i, 44, colour='#ffd27a')
            lines += words(percent(row['rate']), 440, 150 + 70 * i, 38, 'end')
        yield {'bundle': 'gacha_rate/birthday' + ending, 'name': 'gachaRate_1', **sheet(120 + 70 * len(odds), lines)}
        lines, y = '', 20
        for row in odds:
            cards = row['cardMstIds'] + row['pickupCardMstIds']
            lines += words(f'{RARITIES[row["rarity"]]}: {len(cards)} × {percent(row["rate"] / len(cards))}', 280, y + 50, 30, colour='#ffd27a')
            for i, card in enumerate(cards):
                lines += words(names[card], 280, y + 94 + 38 * i, 26, room=500)
            y += 80 + 38 * len(cards)
        yield {'bundle': 'gacha_rate/birthday' + ending, 'name': 'gachaRate_2', **sheet(y + 30, lines)}

    for guide, part, size in (('Wick', 'figure-guide-wick', [768, 528]), ('Snuff', 'figure-guide-snuff', [768, 528]), ('Cap', 'figure-gacha-cap', [288, 288])):
        yield {'bundle': 'gacha_costume/birthday', 'name': 'GachaCharacterSpineAtlas' + guide, 'size': size, 'layers': [{'from': part, 'hue': 150}]}

    heart = words('Did you like what was behind the door?', 280, 250, 26, room=510) + words('★ ★ ★ ★ ★', 280, 310, 48, colour='#ffd27a')
    picture = sheet(340, heart)
    picture['layers'] = picture['layers'] + [{'from': 'guide-wick', 'box': [190, 20, 180, 190]}]
    yield {'for': ['languages'], 'bundle': 'quarn_reviewpromotionimg_{language}', 'name': 'ReviewPromotionImg', **picture}
