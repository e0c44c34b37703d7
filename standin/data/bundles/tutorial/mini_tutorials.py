"""The picture of each mini tutorial: a row of drawings, of which one leads to the next or comes on top of it. They need
no words, so all languages have the same ones."""

WIDTH, HEIGHT = 560, 320
LANGUAGES = ['kr', 'en', 'de', 'fr', 'es', 'th', 'vn']
WITHOUT_PICTURE = {13, 14, 19, *range(23, 30)}
SIGNS = {'>': 'arrow', '+': 'plus'}
ROWS = {2: 'shield + swords > tower', 3: 'card-hammer + card-long_coat > cards', 4: 'portrait + kind-sword > swords',
        5: 'card-wolf > swords', 6: 'gems > chest-gold > card-star', 7: 'card-bread_knife + card-ember > anvil',
        9: 'scroll > chest', 11: 'portrait + portrait > wolf', 12: 'portrait > shield',
        15: 'cards + card-fiddle > stat-attack', 18: 'card-hammer + card-gauntlet > stat-cost',
        20: 'bubble > swords > tower', 21: 'card-music_box > tower', 32: 'cards > shield', 33: 'mark-search > wolf',
        34: 'finger > scroll > home-gift', 37: 'cards > chest', 41: 'limit-break-gem + card-hammer > bolt',
        52: 'card-watch + card-watch > limit-break-gem', 55: 'portrait > portrait', 57: 'portrait > cards',
        59: 'portrait + shield > stat-attack', 1000: 'shield + swords > home-trophy',
        1013: 'scroll > shield > home-trophy', 1014: 'portrait + star > home-camera'}


def layers(words):
    things = len(words) // 2 + 1
    side, sign = (140, 44) if things > 2 else (180, 70)
    x, y = (WIDTH - things * side - (things - 1) * sign) / 2, HEIGHT / 2
    yield {'from': 'dusk', 'fit': 'cover', 'lightness': .55}
    for word in words:
        if word in SIGNS:
            yield {'from': SIGNS[word], 'box': [x + 4, y - sign / 2 + 4, sign - 8, sign - 8]}
            x += sign
        else:
            yield {'svg': f'<rect x="{x}" y="{y - side / 2}" width="{side}" height="{side}" rx="18" fill="#1c1220" '
                          'fill-opacity=".72" stroke="#e8c67c" stroke-width="3"/>'}
            yield {'from': [word, 'lantern'], 'box': [x + 12, y - side / 2 + 12, side - 24, side - 24]}
            x += side


def rows(tables):
    kinds = {row['objectId'] for row in tables['TutorialStoryMst'] if row['type'] == 2}
    for kind in sorted(kinds - WITHOUT_PICTURE):
        picture = {'name': f'MiniTutorial{kind:03}', 'size': [WIDTH, HEIGHT],
                   'layers': list(layers(ROWS.get(kind, 'lantern').split()))}
        yield picture | {'bundle': f'minitutorial/{kind}'}
        for language in LANGUAGES:
            yield picture | {'bundle': f'quarn_minitutorial_new/{language}/{kind}'}
