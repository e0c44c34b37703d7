"""What can be put on a photo: busts, figures, things, words and scenery. The players' languages share all but the words."""
import pathlib, runpy
from types import SimpleNamespace
from xml.sax.saxutils import escape

import drawing
from figures import bestiary, job, job_looks, rigging
from figures.paint import dark, light, moved

BUNDLES = pathlib.Path(__file__).resolve().parent.parent
portraits = SimpleNamespace(**runpy.run_path(str(BUNDLES / 'character/portraits.py')))
cut = runpy.run_path(str(BUNDLES / 'story/backgrounds.py'))['cut']
FOLDERS = ['photoevent', *(f'quarn_photoevent/{language}' for language in ('kr', 'en', 'de', 'fr', 'es', 'th', 'vn'))]
ICON, BUST, PHOTO = [128, 128], [640, 860], [750, 1006]
GOLD, INK, PAPER = '#ecc879', '#1c1022', '#fff6dc'

THINGS = ['home-gift', 'star', 'lantern', 'bubble', 'gem', 'coin', 'letter', 'bell', 'swords', 'shield', 'home-trophy',
          'home-book', 'chest-gold', 'bolt', 'scroll', 'talk-delight', 'talk-sad', 'talk-panic', 'home-camera']
WORDS = ['GOOD NIGHT!', 'Boo!', 'Encore!', 'Hush', 'Wow!', 'Supper time', 'Not me', 'Catch!', 'Who goes there?', 'Ta-da!',
         'Maren', 'Tibb', 'Oriel', 'Friends', 'Casimir', 'Wenna', 'Sable', 'The whole guild', 'Best of five', 'I was here',
         'Over there!', 'Mind the wolf', 'Lights out', 'Lights on', 'Five to twelve', 'Any minute now', 'To the tower!',
         'Hold still', 'Say cheese', 'One more', 'Is it on?', 'Oops', 'Hooray!', 'Thank you', 'Well done', 'My treat',
         'First snow', 'Market day', 'Last dance', 'Fresh bread', 'Gold!', 'Hungry', 'Sleepy', 'Awake', 'Sorry', 'Yes!', 'No!']
GROUNDS = ['#a83c34', '#34589c', '#3c7c50', '#8c3c8c', '#b8702c']


def words(text, size, colour):
    """A ribbon as long as its words."""
    width = max(200, int(drawing.width_of(text) * size * (1.26 if text.isupper() else 1)) + 100)
    height = int(size * 1.9)
    ribbon = (f'<path d="M6 {height * .2}L30 {height / 2}L6 {height * .8}H60V{height * .2}ZM{width - 6} {height * .2}L{width - 30} {height / 2}'
              f'L{width - 6} {height * .8}H{width - 60}V{height * .2}Z" fill="{dark(colour)}" stroke="{INK}" stroke-width="5" stroke-linejoin="round"/>'
              f'<rect x="34" y="6" width="{width - 68}" height="{height - 12}" rx="{height * .24}" fill="{colour}" stroke="{GOLD}" stroke-width="6"/>')
    return {'size': [width, height], 'svg': ribbon + (
        f'<text x="{width / 2}" y="{height / 2 + size * .35}" text-anchor="middle" font-family="Noto Serif CJK JP" font-weight="bold" '
        f'font-size="{size}" fill="{PAPER}" stroke="{INK}" stroke-width="{size / 7}" stroke-linejoin="round" paint-order="stroke">{escape(text)}</text>')}


TOPS = {'brim': 24, 'cap': 50, 'veil': 46, 'top': 0, 'witch': 0}  # where the hats begin, so that a crown sits on them


def bust(number, mouth='smile', has_sky=False):
    look = SimpleNamespace(**vars(portraits.look_of(number)) | {'mouth': mouth})
    layers = [{'svg': portraits.backdrop(look)}] if has_sky else []
    return {'size': BUST, 'layers': [{'size': [400, 500], 'layers': [*layers, {'svg': portraits.portrait(look)}],
                                      'crop': [33, TOPS.get(look.hat, 10), 335, 450]}]}


def characters(tables):
    """Eight jobs with four faces, the same on their feet, whoever they fight, and a guide."""
    for number in range(1, 9):
        yield from (bust(number, mouth) for mouth in ('smile', 'grin', 'wry'))
        yield bust(number, 'smile', has_sky=True)
    for row in tables['CharacterMst'][:8]:
        figure = job.SHEET.still(job.rig(), job_looks.drawings(row['characterMstId'], row['spineAvatarType']))
        yield rigging.cropped(figure, 0, -250, 560, 560)
    for place, kind in enumerate(bestiary.KINDS):
        yield bestiary.still(*kind, 1 + place % 3, 0, 'whole', 560)
    yield {'size': [520, 640], 'from': 'guide-wick'}


def decorations():
    ink = f'stroke="{INK}" stroke-width="7" stroke-linejoin="round" stroke-linecap="round"'
    crown = f'<path d="M30 176L14 44L74 96L130 14L186 96L246 44L230 176Q130 206 30 176Z" fill="{GOLD}" {ink}/>'
    jewels = ''.join(f'<circle cx="{x}" cy="150" r="13" fill="{colour}" {ink}/>' for x, colour in [(76, '#d8607a'), (130, '#6fb0d8'), (184, '#8fbf62')])
    yield [260, 210], crown + jewels
    yield [220, 260], (f'<path d="M110 26L204 236Q110 262 16 236Z" fill="#d8607a" {ink}/><path d="M84 84L146 110M58 142L176 178M36 196L150 240" stroke="{GOLD}" stroke-width="16"/>'
                       f'<circle cx="110" cy="30" r="23" fill="{PAPER}" {ink}/>')
    yield [260, 150], f'<path d="M130 75L16 14V136ZM130 75L244 14V136Z" fill="#a83c34" {ink}/><circle cx="130" cy="75" r="26" fill="#d8607a" {ink}/>'
    yield [300, 110], (f'<circle cx="78" cy="56" r="46" fill="#ffffff" fill-opacity=".3" {ink}/><circle cx="222" cy="56" r="46" fill="#ffffff" fill-opacity=".3" {ink}/>'
                       f'<path d="M124 52Q150 34 176 52M32 50L6 36M268 50L294 36" fill="none" {ink}/>')
    yield [260, 110], f'<path d="M130 30C104 6 70 22 52 50C40 70 18 66 8 48C10 110 96 116 130 66C164 116 250 110 252 48C242 66 220 70 208 50C190 22 156 6 130 30Z" fill="#54382e" {ink}/>'
    yield [300, 150], (f'<path d="M30 140L20 14L124 76ZM270 140L280 14L176 76Z" fill="#5c5470" {ink}/><path d="M50 112L44 50L92 80ZM250 112L256 50L208 80Z" fill="#d8a0b0"/>'
                       f'<path d="M24 140Q150 40 276 140" fill="none" stroke="{INK}" stroke-width="14"/>')
    blossoms = ''.join(moved(''.join(f'<circle cx="0" cy="-17" r="13" fill="{colour}" stroke="{INK}" stroke-width="4" transform="rotate({turn})"/>' for turn in range(0, 360, 72))
                             + f'<circle r="10" fill="{GOLD}"/>', x, y)
                       for x, y, colour in [(44, 92, '#d8607a'), (96, 56, '#f0e0f0'), (158, 44, '#6fb0d8'), (220, 56, '#f0e0f0'), (272, 92, '#d8607a')])
    yield [316, 150], f'<path d="M30 110Q158 0 286 110" fill="none" stroke="#3c7c50" stroke-width="16"/>' + blossoms
    stars = ''.join(moved(f'<path d="M0 -30L9 -9L30 0L9 9L0 30L-9 9L-30 0L-9 -9Z" fill="{PAPER}" stroke="{INK}" stroke-width="4"/>', x, y, scale=size)
                    for x, y, size in [(40, 44, 1), (130, 28, 1.3), (222, 46, .9)])
    yield [260, 170], f'<ellipse cx="130" cy="104" rx="112" ry="40" fill="none" stroke="{INK}" stroke-width="30"/><ellipse cx="130" cy="104" rx="112" ry="40" fill="none" stroke="{GOLD}" stroke-width="18"/>' + stars


def plates():
    yield 'base_01', {'size': [620, 210], 'svg': (
        f'<path d="M50 10H570Q610 10 610 50V130Q610 168 570 168H350L310 204L270 168H50Q10 168 10 130V50Q10 10 50 10Z" fill="#2c4468" stroke="{GOLD}" stroke-width="8" stroke-linejoin="round"/>')}
    yield 'base_03', {'size': [620, 180], 'svg': (
        f'<path d="M10 50L62 90L10 130H90V50ZM610 50L558 90L610 130H530V50Z" fill="#5c1c24" stroke="{INK}" stroke-width="7" stroke-linejoin="round"/>'
        f'<rect x="56" y="14" width="508" height="152" rx="18" fill="#8c2430" stroke="{GOLD}" stroke-width="7"/>')}


def frames():
    """For each its window, and what lies over the photo."""
    width, height = PHOTO
    scallops = ''.join(f'<circle cx="{x}" cy="{y}" r="44"/>' for x in range(52, 720, 72) for y in (46, height - 46))
    scallops += ''.join(f'<circle cx="{x}" cy="{y}" r="44"/>' for y in range(46, 980, 70) for x in (46, width - 46))
    shapes = {2: f'<rect x="22" y="22" width="{width - 44}" height="{height - 44}" rx="60"/>',
              3: f'<ellipse cx="{width / 2}" cy="{height / 2}" rx="{width / 2 - 26}" ry="{height / 2 - 26}"/>',
              4: f'<rect x="46" y="46" width="{width - 92}" height="{height - 92}"/>' + scallops}
    corners = [{'from': 'star', 'box': [x, y, 96, 96]} for x in (6, width - 102) for y in (6, height - 102)]
    lamps = [{'from': 'lantern', 'box': [x, y, 130, 130]} for x, y in [(10, 14), (width - 140, 14)]]
    bells = [{'from': 'bell', 'box': [width / 2 - 55, 0, 110, 110]}]
    line = {2: (GOLD, 14, corners), 3: ('#b8702c', 20, lamps), 4: (None, 0, bells)}
    for number, shape in shapes.items():
        colour, thickness, things = line[number]
        edge = f'<g fill="none" stroke="{dark(colour)}" stroke-width="{thickness + 8}">{shape}</g><g fill="none" stroke="{colour}" stroke-width="{thickness}">{shape}</g>' if colour else ''
        yield number, {'size': PHOTO, 'svg': f'<g fill="#fff">{shape}</g>'}, {'size': PHOTO, 'layers': [{'svg': edge}, *things]}


def scenery():
    scenes = ['hall', 'road', 'orchard', 'market']
    for place in range(10):
        tint = {'hue': [0, 40, 200][place // 4], 'lightness': [1, 1.15, .8][place // 4]}
        yield {'size': [1000, 1006], 'layers': [cut(scenes[place % 4], [1000, 1006], 150, 1000) | tint]}


def icon(picture):
    return {'size': ICON, 'layers': [picture | {'box': [6, 6, 116, 116]}]}


def pictures(tables):
    """Materials by name, and icons."""
    def both(kind, number, picture, seen=None):
        yield 'material', f'{kind}_{number:02}', picture
        yield 'menuicon', f'{kind}_icon_{number:02}', icon(seen or picture)

    for number, picture in enumerate(characters(tables), 1):
        yield from both('chara', number, picture)
    for number, thing in enumerate(THINGS, 1):
        yield from both('illust', number, {'size': [240, 240], 'from': thing})
    for number, (size, svg) in enumerate(decorations(), 1):
        yield from both('deco', number, {'size': size, 'svg': svg})
    for name, picture in plates():
        yield 'material', name, picture
        yield 'menuicon', name.replace('_', '_icon_'), icon(picture)
    cross = f'<path d="M30 24H98V104H30Z" fill="none" stroke="{GOLD}" stroke-width="6" stroke-dasharray="12 9"/>'
    yield 'menuicon', 'frame_icon_01', {'size': ICON, 'svg': cross}
    for number, window, edge in frames():
        yield 'material', f'frame_{number:02}', window
        yield 'material', f'mask_{number:02}', edge
        yield 'menuicon', f'frame_icon_{number:02}', icon({'size': PHOTO, 'layers': [window | {'alpha': .25}, edge]})
    for place, picture in enumerate(scenery()):
        yield 'material', f'bg_{place * 2 + 1:02}', picture
        yield 'menuicon', f'bg_icon_{place * 2 + 1:02}', icon(picture)
        yield 'menuicon', f'bg_icon_{place * 2 + 2:02}', icon({'size': [600, 600], 'layers': [picture | {'box': [-200, -200, 1000, 1006]}]})
    curtain = ''.join(f'<rect x="{x}" width="75" height="1700" fill="{light("#5c1c2c", x // 75 % 2 * .08)}"/>' for x in range(0, 750, 75))
    yield 'material', 'norogo_bg', {'size': [750, 1700], 'svg': curtain + f'<rect width="750" height="1700" fill="{INK}" opacity=".25"/>'}
    lamps = [{'from': 'lantern', 'box': [x, y, 120, 120]} for x, y in [(0, 30), (150, 70), (315, 84), (480, 70), (630, 30)]]
    yield 'material', 'scenario_05', {'size': [750, 210], 'layers': [{'svg': f'<path d="M0 34Q375 150 750 34" fill="none" stroke="{GOLD}" stroke-width="6"/>'}, *lamps]}
    friends = [bust(number) | {'box': [x, y, 476, 640]} for number, x, y in [(1, 195, 230), (2, -102, 435), (3, 352, 465)]]
    yield 'material', 'scenario_07', {'size': PHOTO, 'layers': friends}


def banners():
    for event, title, thing in [('photographer', 'The Photographer', 'home-camera'), ('empty_studio', 'The Empty Studio', 'home-picture')]:
        frame = f'<rect x="2" y="2" width="596" height="156" rx="6" fill="none" stroke="#c9a25a" stroke-width="4"/>'
        yield event, {'size': [600, 160], 'layers': [{'from': 'dusk', 'fit': 'cover', 'hue': 290}, {'from': thing, 'box': [22, 20, 120, 120]}], 'svg': frame + (
            f'<text x="365" y="94" text-anchor="middle" font-family="serif" font-weight="bold" font-size="34" fill="#fff1d0" stroke="#1a0f0a" stroke-width="5" '
            f'paint-order="stroke" data-room="440">{title}</text>')}


def rows(tables):
    for event, picture in banners():
        for bundle in ['bannerl', *(f'quarn_bannerl/{folder.split("/")[1]}/bannerl' for folder in FOLDERS[1:])]:
            yield picture | {'bundle': bundle, 'name': 'bannerl' + event}
    for bundle, name, picture in pictures(tables):
        for folder in FOLDERS:
            yield picture | {'bundle': f'{folder}/{bundle}', 'name': name}
    translations = {row['EN']: row for row in tables['SampleText']}
    for number, text in enumerate(WORDS, 1):
        for folder in FOLDERS:
            said = translations[text][folder.partition('/')[2].upper() or 'EN']
            ribbon = words(said, 88 if number == 1 else 64, GROUNDS[len(text) % len(GROUNDS)])
            yield ribbon | {'bundle': f'{folder}/material', 'name': f'txt_{number:02}'}
            yield icon(ribbon) | {'bundle': f'{folder}/menuicon', 'name': f'txt_icon_{number:02}'}
