"""The pictures of the navigators' talks, of the novel and of the talks with characters. They borrow the jobs' portraits
and the sceneries of the stories."""
import pathlib, runpy
from types import SimpleNamespace
from xml.sax.saxutils import escape

BUNDLES = pathlib.Path(__file__).resolve().parent.parent
portraits = SimpleNamespace(**runpy.run_path(str(BUNDLES / 'character/portraits.py')))
cut = runpy.run_path(str(BUNDLES / 'story/backgrounds.py'))['cut']
JOBS = {'maren': 0, 'tibb': 1, 'oriel': 2, 'casimir': 3}
TABLE = ('<rect y="20" width="470" height="270" fill="#4c2c1a"/><rect width="470" height="34" fill="#8c5a32"/>'
         '<path d="M0 34H470" stroke="#24140c" stroke-width="4"/><path d="M120 0H350L360 110L235 150L110 110Z" fill="#8c2430"/>'
         '<path d="M126 0L118 104L235 142L352 104L344 0" fill="none" stroke="#e0b058" stroke-width="3"/>')


def bust(name, size, crop=(0, 0, 400, 500), **changes):
    look = SimpleNamespace(**portraits.USUAL | portraits.LOOKS[JOBS[name]] | changes)
    return {'size': size, 'layers': [{'size': [400, 500], 'layers': [{'svg': portraits.portrait(look)}], 'crop': list(crop)}]}


def standing(name, **changes):
    """A bust whose clothes go on to the lower edge of a tall screen, for the close-ups in which no table hides them."""
    return {'size': [640, 1320], 'layers': [bust(name, [400, 1], (0, 494, 400, 1), **changes) | {'box': [0, 790, 640, 530], 'fit': 'stretch'},
                                            bust(name, [640, 792], (0, 0, 400, 495), **changes) | {'box': [0, 0, 640, 792]}]}


def puppet(picture):
    """A portrait on a stick, which takes the navigators' commands."""
    hop = lambda height, length: {'length': length, 'loops': True, 'tracks': {
        'body.offset': [[0, [0, 0]], [length / 2, [0, height]], [length, [0, 0]]]}}
    return {'pages': {'body': {'size': [400, 500], 'picture': picture}}, 'bones': {'body': {'at': [0, 0]}},
            'slots': {'body': {'bone': 'body', 'pivot': [200, 500]}},
            'motions': {'idle': hop(3, 3), 'talk': hop(8, .6), 'laugh': hop(22, .4)},
            'animator': {'parameters': {'talkMotion': 0, 'action': 'trigger'}, 'states': {'idle': {}, 'talk': {}, 'laugh': {}},
                         'any': [{'to': 'talk', 'when': ['action', 'talkMotion == 2']},
                                 {'to': 'laugh', 'when': ['action', 'talkMotion == 3']}, {'to': 'idle', 'when': 'action'}]}}


def navigator_talk():
    hall = cut('hall', [470, 850], 0, 1200, .25)
    yield {'name': 'hall_picture'} | hall | {'svg': hall['svg'] + f'<g transform="translate(0 630)">{TABLE}</g>'}
    yield {'name': 'hall', 'prefab': '', 'data': {'at': 'middle', 'size': [940, 1700], 'sprite': 'hall_picture', 'touch': False}}
    for name in ('maren', 'tibb'):
        yield {'name': name + '_picture'} | bust(name, [400, 500])
        yield {'name': name + '_rig', 'data': puppet(name + '_picture')}
        yield {'name': name, 'prefab': '', 'data': {'figure': name + '_rig'}}


def novel(tables):
    for scene in ('road', 'hall'):
        yield {'name': scene} | cut(scene, [1700, 780], 190, 469)  # the whole width: one more would bring a second moon
    for name in ('maren', 'oriel'):
        yield {'name': name} | bust(name, [560, 700])
    for name in {page['nameResourceName'] for page in tables['NovelStoryMst']}:
        yield {'name': name, 'from': 'gem', 'size': [32, 32]}


def how_to_play(*things):
    side = 150 if len(things) > 2 else 200
    gap = (560 - side * len(things)) / (len(things) + 1)
    return {'size': [560, 360], 'layers': [{'from': 'dusk', 'fit': 'cover', 'lightness': .55}] + [
        (thing if isinstance(thing, dict) else {'from': thing}) | {'box': [gap + i * (side + gap), 180 - side / 2, side, side]}
        for i, thing in enumerate(things)]}


def title_plate(title):
    return {'size': [480, 120], 'layers': [
        {'svg': '<rect x="4" y="14" width="472" height="92" rx="46" fill="#4a2038" stroke="#ecc879" stroke-width="5"/>'
                '<text x="284" y="71" text-anchor="middle" font-family="serif" font-weight="bold" font-size="29" '
                f'fill="#ffeec0" data-room="370">{escape(title["name"])}</text>'},
        {'from': ['card-' + title['resourceName'], title['resourceName'], 'star'], 'box': [12, 12, 96, 96]}]}


def rows(tables):
    yield from ({'bundle': 'navigator_talk'} | row for row in navigator_talk())
    yield from ({'bundle': 'novel/1'} | row for row in novel(tables))
    face = lambda name: bust(name, [130, 130], (75, 62, 250, 250))
    for name in ('tibb', 'casimir'):
        for mouth in ('smile', 'grin', 'wry'):
            yield {'bundle': 'charatalkevent/charaimage', 'name': f'{name}_{mouth}'} | standing(name, mouth=mouth)
            yield {'bundle': 'charatalkevent/charaimage', 'name': f'{name}_{mouth}_icon'} | face(name)
    yield {'bundle': 'charatalkevent/other', 'name': 'bg'} | cut('market', [470, 850], 0, 1200, .2)
    yield {'bundle': 'charatalkevent/other', 'name': 'table', 'size': [470, 290], 'svg': TABLE}
    pages = [('talk-ticket', 'arrow', face('tibb')), (face('casimir'), 'bubble'), ('talk-ticket', 'arrow', 'star')]
    for number, things in enumerate(pages, 1):
        yield {'bundle': 'charatalkevent/tutorial', 'name': f'tutorial_{number:02}'} | how_to_play(*things)
    for language in ('kr', 'en', 'de', 'fr', 'es', 'th', 'vn'):
        yield {'bundle': f'idfapopupimage_{language}', 'name': 'IdfaPopupImage'} | how_to_play('bubble', 'finger')
    for title in tables['UserTitleMst']:
        yield {'for': ['languages'], 'bundle': title['assetBundleName'] + '{ending}', 'name': 'UserTitle' + title['resourceName']} | title_plate(title)
