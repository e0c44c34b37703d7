"""The icons of items, shop goods and reward sets. A picture is a list of layers: shapes in a square of 128, or parts
that other features have drawn. An item without one is a pouch in a colour of its own."""
import zlib

SHADES = {'gold': ('#fff4c8', '#f0bc58', '#96591f'), 'steel': ('#ffffff', '#bcc8dc', '#5c6684'),
          'red': ('#ff8a58', '#cc3a2c', '#6c1828'), 'blue': ('#b8ecff', '#4c90d8', '#243c84'),
          'green': ('#d0f0a0', '#5ca458', '#205038'), 'violet': ('#e0b8ff', '#8c54c0', '#3c2468'),
          'wood': ('#d09858', '#92582c', '#4c2818'), 'paper': ('#fffcf0', '#f0dcb0', '#b89868'),
          'fire': ('#fffbd8', '#ffb040', '#e04820'), 'stone': ('#c8c4cc', '#848090', '#44404c')}
DEFS = ''.join(f'<linearGradient id="{name}" x2="1" y2=".8"><stop stop-color="{a}"/><stop offset=".45" stop-color="{b}"/>'
               f'<stop offset="1" stop-color="{c}"/></linearGradient>' for name, (a, b, c) in SHADES.items())


def fill(shade, path):
    return f'<path d="{path}" fill="url(#{shade})"/>'


def line(path, colour='#1c1022', width=2, opacity=1):
    return f'<path d="{path}" fill="none" stroke="{colour}" stroke-width="{width}" opacity="{opacity}"/>'


def disc(shade, x, y, r, squash=1):
    return f'<ellipse cx="{x}" cy="{y}" rx="{r}" ry="{r * squash}" fill="url(#{shade})"/>'


def shine(path):
    return line(path, '#ffffff', 3.5, .6)


def drawn(*shapes, turn=0):
    return [{'svg': f'{DEFS}<g transform="rotate({turn} 64 64)" stroke="#1c1022" stroke-width="2" stroke-linejoin="round" '
                    f'stroke-linecap="round">{"".join(shapes)}</g>'}]


def part(name, x=64, y=64, side=116, **more):
    return [{'from': name, 'box': [x - side / 2, y - side / 2, side, side]} | more]


def flame(x, y):
    return (f'<circle cx="{x}" cy="{y - 12}" r="17" fill="#ffb850" opacity=".22" stroke="none"/>'
            + fill('fire', f'M{x} {y}c-13 -2 -10 -15 1 -29c2 12 12 26 -1 29Z'))


def candle(shade, wicks=(64,)):
    left, right = wicks[0] - 15, wicks[-1] + 15
    return drawn(disc('gold', 64, 108, 42, .25), fill(shade, f'M{left} 44H{right}V104Q64 113 {left} 104Z'),
                 fill('paper', f'M{left} 44Q64 37 {right} 44v10q-5 7 -9 -2q-3 20 -9 0Q{left + 5} 50 {left} 57Z'),
                 *(flame(x, 40) for x in wicks), shine(f'M{left + 6} 66V96'))


def book(shade, emblem):
    return drawn(fill('paper', 'M30 100H100V116H34Q22 110 30 100Z'), fill(shade, 'M34 12H102V102H34Q24 102 25 111V22Q25 12 34 12Z'),
                 line('M37 13V101'), line('M45 21H94V93H45Z', '#f0bc58'), fill('red', 'M44 104h12v19l-6 -5l-6 5Z')) + part(emblem, 70, 57, 42)


def key(shade, colour, turn=-38):
    return drawn(fill(shade, 'M59 48H69V88H88V97H80V104H90V114H69V120H59Z'), line('M64 12a18 18 0 1 0 .1 0', width=13),
                 line('M64 12a18 18 0 1 0 .1 0', colour, 9), fill('gold', 'M53 52H75V59H53Z'), turn=turn)


def medal(shade, ribbon, emblem):
    return drawn(fill(ribbon, 'M30 8H54L74 52H52Z'), fill(ribbon, 'M98 8H74L54 52H76Z'), disc(shade, 64, 82, 38),
                 disc(shade, 64, 82, 29), fill(shade, emblem))


def letter(shade, seal):
    return drawn(fill(shade, 'M12 32H116V98H12Z'), line('M12 98L52 62M116 98L76 62', opacity=.5),
                 fill(shade, 'M12 32H116L64 74Z'), disc(seal, 64, 70, 12), turn=-8)


def arcana(shade, emblem):
    return drawn(fill('gold', 'M28 8H100V120H28Z'), fill(shade, 'M34 14H94V114H34Z'), line('M48 104H80M48 24H80', '#f0bc58', 3),
                 line('M64 36a28 28 0 1 0 .1 0', '#fff4c8', 1.5, .7)) + part(emblem, side=54)


def pair(*cards):
    return [{'size': [128, 128], 'layers': arcana(*card), 'box': [x, y, 100, 100]} for card, x, y in ((cards[:2], 0, 0), (cards[2:], 28, 28))]


def jar(shade):
    return drawn(fill('blue', 'M42 30H86Q102 38 102 54V104Q102 116 90 116H38Q26 116 26 104V54Q26 38 42 30Z'),
                 fill(shade, 'M31 62Q48 52 64 62T97 62V103Q97 111 89 111H39Q31 111 31 103Z'),
                 fill('wood', 'M38 14H90V31H38Z'), shine('M36 50V92'))


def skip_ticket(shade):
    return drawn(fill(shade, 'M10 34H118V54A10 10 0 0 0 118 74V94H10V74A10 10 0 0 0 10 54Z'),
                 fill('red', 'M36 46L64 64L36 82ZM66 46L94 64L66 82Z'), turn=-12)


def fair_ticket(shade, ink, sign):
    return drawn(fill(shade, 'M12 30H116V52A12 12 0 0 0 116 76V98H12V76A12 12 0 0 0 12 52Z'),
                 line('M28 38V90M100 38V90', '#1c1022', 2, .6), fill(ink, sign), turn=10)


def limit(emblem):
    return drawn(fill('blue', 'M64 10L112 37V91L64 118L16 91V37Z'), fill('violet', 'M64 22L101 43V85L64 106L27 85V43Z')) + part(emblem, side=64)


def pouch(shade):
    return drawn(fill(shade, 'M48 40L38 14Q64 24 90 14L80 40C122 76 112 116 64 116S6 76 48 40Z'),
                 fill('gold', 'M44 36H84V45H44Z'), line('M76 44q12 10 8 24', '#f0bc58', 3), shine('M42 62Q28 80 33 96'))


STAR, HEART = 'M64 60l6 14l16 2l-12 10l4 16l-14 -8l-14 8l4 -16l-12 -10l16 -2Z', 'M64 100C34 80 52 58 64 73C76 58 94 80 64 100Z'
CAKE = drawn(disc('steel', 64, 100, 54, .28), fill('wood', 'M22 62V94Q64 116 106 94V62Z'), line('M23 80Q64 100 105 80', '#ffd890', 5),
             fill('paper', 'M22 62C22 38 106 38 106 62q-2 16 -12 10q-6 16 -18 6q-12 14 -22 0q-12 8 -18 -6q-12 4 -14 -10Z'), flame(64, 58))
BASKET = drawn(line('M26 62C22 0 106 0 102 62', '#92582c', 7)) + [{'layers': CAKE, 'size': [128, 128], 'box': [24, 10, 80, 80]}] + drawn(
    fill('wood', 'M14 64H114L100 116H28Z'), line('M20 82H108M24 99H104M42 64l5 52M64 64v52M86 64l-5 52', opacity=.5),
    fill('red', 'M14 64H70L36 92Z'))
PICTURES = {
    'ember_cake': CAKE, 'basket': BASKET, 'supper': BASKET,
    'night_tea': drawn(line('M98 58C128 52 122 96 96 94', '#4c90d8', 7), fill('blue', 'M34 92C12 88 20 62 6 54C28 48 24 70 38 68Z'),
                       fill('blue', 'M44 48H86C114 66 108 104 88 112H42C22 104 16 66 44 48Z'), fill('gold', 'M42 48Q65 28 88 48Z'),
                       disc('gold', 65, 34, 5), fill('gold', 'M72 66a15 15 0 1 0 6 24a13 13 0 0 1 -6 -24Z'), line('M14 42q-7 -9 0 -16t0 -14', '#ffffff', 3, .5)),
    'dustpan': drawn(fill('wood', 'M58 8H70V54H58Z'), fill('gold', 'M34 50H94L110 114H18Z'), line('M34 50l8 14H86l8 -14M42 64L30 114M86 64l12 50'), turn=20),
    'key': key('steel', '#d0d8e8'), 'key_cellar': key('wood', '#d09858'), 'key_tiny': key('gold', '#f0bc58', 18),
    'key_moon': key('blue', '#b8ecff', -70), 'key_attic': key('stone', '#c8c4cc', -12),
    'candle_study': candle('blue'), 'candle_coin': candle('gold'), 'candle_finding': candle('green'), 'candle_craft': candle('violet'),
    'candle_three': candle('red', (46, 64, 82)),
    'letter': letter('paper', 'red'), 'letter_gilt': letter('gold', 'violet'), 'letter_dinner': letter('paper', 'green'),
    'awakening_letter': letter('violet', 'gold'),
    'notebook': book('green', 'wolf'), 'notebook_master': book('red', 'star'), 'manual': book('wood', 'swords'),
    'manual_front': book('red', 'swords'), 'manual_auto': book('green', 'swords'), 'manual_quest': book('wood', 'wolf'),
    'manual_protector': book('green', 'star'),
    'awakening_book': book('violet', 'lantern'),
    'amber': drawn(fill('fire', 'M64 10C74 40 100 58 100 82A36 36 0 0 1 28 82C28 58 54 40 64 10Z'), shine('M48 60Q36 78 42 94')),
    'pebble': drawn(fill('steel', 'M18 78C16 40 70 26 98 46S112 100 70 102S20 96 18 78Z'), shine('M34 64Q46 46 70 46')),
    'ballot': drawn(fill('paper', 'M34 10L92 18L84 86L26 78Z'), line('M44 44L54 60L80 32', '#cc3a2c', 8), fill('wood', 'M14 72H114V118H14Z'),
                    fill('gold', 'M14 72H114V82H14ZM54 92H74V106H54Z')),
    'cup_ballot': drawn(fill('paper', 'M24 12H104V116H24Z'), line('M38 84H90M38 98H74', '#96591f', 4)) + part('home-trophy', 64, 48, 64),
    'knucklebone': drawn(fill('paper', 'M42 52C34 26 4 42 20 64C4 86 34 102 42 76H86C94 102 124 86 108 64C124 42 94 26 86 52Z'),
                         disc('red', 56, 64, 4), disc('red', 72, 64, 4), turn=-30),
    'medal_silver': medal('steel', 'blue', STAR), 'medal_friend': medal('gold', 'red', HEART),
    'medal_royal': medal('gold', 'violet', 'M40 98V68l12 12l12 -20l12 20l12 -12V98Z'),
    'bakers_token': drawn(disc('gold', 64, 66, 50), disc('wood', 64, 66, 40)) + [{'size': [128, 128], 'layers': CAKE, 'box': [34, 34, 60, 60]}],
    'two_cards': pair('green', 'kind-art', 'blue', 'wolf'), 'two_arcana': pair('red', 'lantern', 'green', 'letter'),
    'feather': drawn(fill('wood', 'M64 4C96 30 86 48 84 56l-9 6l8 2C82 84 74 94 64 100C44 86 42 66 44 52l9 2l-8 -9C46 28 54 14 64 4Z'),
                     line('M64 18V124', '#fff4c8', 3), turn=35),
    'gem': drawn(disc('steel', 64, 64, 44), fill('blue', 'M76 30a35 35 0 1 0 20 50a30 30 0 0 1 -20 -50Z'), shine('M34 50Q40 34 56 29')),
    'cinder_glass': drawn(fill('red', 'M58 8L104 44L92 104L44 120L22 58Z'), fill('fire', 'M58 8L70 58L44 120L22 58Z'), line('M70 58L104 44M70 58L92 104', opacity=.5)),
    'bell_bronze': part('bell'), 'dawn_thread': part('card-thread'), 'lantern': part('lantern'),
    'whetstone': drawn(fill('stone', 'M14 72L80 36L116 52V70L50 106L14 90Z'), fill('steel', 'M14 72L80 36L116 52L50 88Z'), line('M50 88V106')),
    'saddle_soap': drawn(fill('gold', 'M16 70V88C16 116 112 116 112 88V70Z'), disc('paper', 64, 70, 48, .42), disc('blue', 46, 46, 12), disc('blue', 74, 32, 9), disc('blue', 86, 54, 7)),
    'jar': jar('violet') + drawn(disc('fire', 52, 84, 6, .7), disc('fire', 76, 84, 6, .7)),
    'candlestick': drawn(disc('gold', 58, 108, 34, .28), fill('gold', 'M52 106V76L68 44l12 5L65 78V106Z'), disc('gold', 59, 77, 12, .6), fill('gold', 'M58 26L96 42L84 54L60 44Z')),
    **{f'limit_{kind}': limit(f'kind-{kind}') for kind in 'instrument grimoire talisman stick sword hammer gun spear head art'.split()},
    'limit_weapon': limit('swords'), 'limit_protector': limit('shield'), 'limit_button': limit('kind-breast'),
    'arcana_lamp': arcana('red', 'lantern'), 'arcana_goose': arcana('green', 'letter'), 'arcana_list': arcana('blue', 'scroll'),
    'arcana_watch': arcana('wood', 'menu-gear'), 'arcana_fiddle': arcana('violet', 'kind-instrument'),
    'arcana_deer': arcana('green', 'kind-gun'), 'arcana_ashes': arcana('red', 'kind-grimoire'),
    'awakening_list': part('scroll'), 'awakening_page': letter('paper', 'fire'), 'awakening_menu': book('gold', 'kind-instrument'),
    'awakening_watch': drawn(disc('gold', 64, 72, 46), disc('paper', 64, 72, 36), line('M64 72V46M64 72L82 82', width=5),
                             fill('gold', 'M56 12H72V28H56Z')),
    'awakening_rope': drawn(line('M64 6C40 26 88 40 64 60S40 92 64 112', '#92582c', 15), line('M64 6C40 26 88 40 64 60S40 92 64 112', '#d09858', 9),
                            fill('red', 'M52 104H76L82 124H46Z')),
    'awakening_collar': drawn(line('M20 46A46 30 0 1 0 108 46', '#cc3a2c', 13), disc('gold', 64, 90, 20), disc('wood', 64, 96, 5)),
    'arcana_bell': arcana('violet', 'bell'), 'bell_ringer': part('chest') + part('bell', 94, 92, 60),
    'bookmark': drawn(fill('red', 'M42 8H86V118L64 98L42 118Z'), fill('gold', 'M42 8H86V20H42Z'), line('M50 28V98M78 28V98', '#f0bc58')) + part('star', 64, 58, 36),
    'purification': book('blue', 'lantern'), 'soul_salt': jar('paper') + drawn(disc('blue', 52, 84, 5), disc('violet', 76, 78, 5), disc('blue', 66, 96, 4)),
    'soul_wax': drawn(disc('violet', 64, 100, 50, .28), fill('violet', 'M40 98C38 60 52 74 50 50H78C78 74 92 62 90 98Q64 112 40 98Z'), shine('M54 60V88')) + drawn(flame(64, 46)),
    'title': part('scroll'), 'stamp_good_evening': part('bubble'), 'stamp_not_me': part('bubble', mirror=True),
    'short_cut': skip_ticket('paper'), 'porters_short_cut': skip_ticket('gold'),
    'handshake': part('talk-ticket', side=120),
    'gallery_ticket': fair_ticket('gold', 'red', 'M64 40a24 24 0 1 0 .1 0M64 52a12 12 0 1 0 .1 0'),
    'alley_ticket': fair_ticket('violet', 'gold', 'M42 54H86V86H42ZM38 44H90V54H38Z'),
    'characters_blood': part('guild-box-blood'),
    'token': drawn(fill('wood', 'M44 16H84L112 44V84L84 112H44L16 84V44Z')) + part('anvil', side=62),
    'filings': drawn(disc('wood', 64, 96, 50, .28), fill('steel', 'M26 94Q52 74 64 44Q76 74 102 94Q64 108 26 94Z')),
    'gold_leaf': drawn(fill('gold', 'M22 106C10 44 62 18 112 16C110 70 84 116 22 106Z'), line('M14 116L92 36M48 82V54M62 68H88', '#96591f', 3))}
MATERIAL_GROUND = [{'svg': f'{DEFS}<rect x="1" y="1" width="126" height="126" rx="13" fill="#223040" stroke="url(#steel)" stroke-width="2"/>'
                           '<circle cx="64" cy="64" r="52" fill="#6fb0d8" opacity=".16"/>'}]


def icon(bundle, prefix, name, side=128, is_material=False):
    layers = PICTURES.get(name) or pouch(list(SHADES)[zlib.crc32(name.encode()) % len(SHADES)])
    picture = [{'size': [128, 128], 'layers': layers}]
    if is_material:
        picture = [{'size': [128, 128], 'layers': MATERIAL_GROUND + [picture[0] | {'box': [12, 12, 104, 104]}]}]
    return {'bundle': bundle, 'name': prefix + name, 'size': [side, side], 'layers': picture}


def rows(tables):
    goods = {(row['assetBundleName'], row['resourceName']): False for row in tables['ItemShopMst']}
    goods |= {(row['assetBundleName'], row['resourceName']): bool(row.get('cardType')) for row in tables['ItemMst']}
    for (bundle, name), is_material in goods.items():
        yield icon(bundle, 'Item', name, 160, is_material)
        yield icon(bundle, 'Item_s_', name, 64)
        if is_material:  # without a frame, among a gacha's prizes
            yield icon('item_shooting_gacha', 'Item', name, 160)
    for bundle, name in sorted({(row['assetBundleName'], row['resourceName']) for row in tables['RewardSetMst']}):
        yield icon(bundle, 'RewardSet', name)
    yield {'bundle': 'itemex', 'name': 'Item0001', 'from': 'chest', 'size': [128, 128]}
