"""The effects of battles. Their pictures are white and lie on one sheet; the triggers colour them."""
from figures import rigging
from figures.paint import *

W = '#ffffff'
COLOURS = ['#ffd890', '#ff6a24', '#38a8ff', '#4ce878']  # by attribute
CURSE, HEAL, BUFF, CALM = '#a858ff', '#70f0a0', '#ffb040', '#8cc8ff'
METALS = {'bronze': '#c87848', 'silver': '#d0d8ec', 'gold': '#ffcc48'}


def soft(body, radius=5):
    return blurred(body, radius) + body


def sigil():
    runes = ''.join(moved(line(['M-4,-104v14l8,-7', 'M-5,-104l5,14l5,-14', 'M0,-104v14M-5,-97h10'][i % 3], W),
                          turn=i * 15) for i in range(24))
    return soft(line(oval(0, 0, 112) + oval(0, 0, 82), W, 3) + line(star(0, 0, 82, 47, 6) + oval(0, 0, 34), W) + runes,
                3)


def soft_dot():
    stops = ''.join(f'<stop offset="{1 - light}" stop-color="{W}" stop-opacity="{light * light * (3 - 2 * light):.3f}"/>'
                    for light in (i / 8 for i in range(8, -1, -1)))
    return f'<radialGradient id="dot">{stops}</radialGradient>' + fill('M-16,-16H16V16H-16Z', 'url(#dot)')


def chest(metal, is_open):
    lid = 'M-44,-4L-38,-50H38L44,-4Z' if is_open else 'M-44,-4Q-44,-40 -22,-40H22Q44,-40 44,-4Z'
    return (shape(lid, dark(WOOD) if is_open else WOOD) + line(lid, metal, 6)
            + (fill(oval(0, -6, 36, 14), '#fff0b0') if is_open else line('M-20,-38V-4M20,-38V-4', metal, 6))
            + shape('M-44,-4H44V42H-44Z', WOOD) + line('M-44,-4H44V42H-44ZM-20,-4V42M20,-4V42', metal, 6)
            + shape(star(0, 6, 15, 11), light(metal)) + dot(0, 6, 4, INK))


# Each is (half its width, half its height, drawing).
PICTURES = {
    'sigil': (122, 122, sigil()),
    'gloom': (122, 122,
              f'<radialGradient id="hole"><stop offset=".06" stop-color="{W}" stop-opacity="0"/><stop offset=".2" stop-color="{W}"/></radialGradient>'
              + fill('M-122,-122H122V122H-122Z', 'url(#hole)')),
    'pillar': (48, 122, blurred(fade('M-30,-116H30V104Q0,118 -30,104Z', (W, 0), (W, .55), W), 6)),
    'slash': (122, 50, soft(fill('M-114,34Q-10,-96 114,30Q0,-46 -114,34Z', W))
              + fill('M-90,38Q0,-30 96,36Q0,-16 -90,38Z', W, .5)),
    'ring': (90, 90, soft(line(oval(0, 0, 76), W, 4)) + line(oval(0, 0, 68), W, 12, .18)),
    'burst': (90, 90, soft(fill(polygon(around(0, 0, 15 if i % 2 else 44 + i * 11 % 7 * 6.5, i * 15)
                                        for i in range(24)), W), 4)),
    'claw': (76, 76, soft(''.join(fill(f'M{x + 36},-62Q{x + 16},10 {x - 36},62Q{x},0 {x + 36},-62Z', W)
                                  for x in (-28, 0, 28)), 4)),
    'fangs': (76, 40, soft(fill('M-68,6Q0,-60 68,6L52,32L42,-2L28,20L18,-8L0,14L-18,-8L-28,20L-42,-2L-52,32Z', W), 3)),
    'smoke': (48, 48, blurred(''.join(dot(*around(0, 0, 17, i * 72), 17 + i % 3 * 2, W) for i in range(5))
                              + dot(0, 0, 20, W), 4)),
    'beam': (32, 32, fade('M-40,-30H40V30H-40Z', (W, 0), (W, .35), W, (W, .35), (W, 0))),
    'sparkle': (32, 32, glow(0, 0, 20, W, .7) + fill(star(0, 0, 30, 5), W)),
    'flame': (32, 32, soft(fill(flame(0, 25, 52), W), 2)),
    'drop': (32, 32, soft(fill('M0,-26Q20,4 15,14A16,16 0 0 1 -15,14Q-20,4 0,-26Z', W, .8), 2)),
    'leaf': (32, 32, soft(fill('M-26,14Q-16,-24 26,-14Q16,22 -26,14Z', W), 2)),
    'shard': (32, 32, fill('M-20,-10L4,-24L24,2L-4,22Z', W)),
    'arrow': (32, 32, soft(fill('M0,-24L24,4V20L0,-4L-24,20V4Z', W), 2)),
    'cross': (32, 32, soft(line('M0,-18V18M-18,0H18', W, 11), 2)),
    **{name + state: (52, 56, chest(metal, state)) for name, metal in METALS.items() for state in ('', 'Open')},
    'dot': (16, 16, soft_dot())}
SHEET = rigging.Sheet({}, {name: (None, (-w, -h, w, h)) for name, (w, h, _) in PICTURES.items()}, flat=PICTURES)


def sheet():
    return SHEET.picture({name: drawn for name, (_, _, drawn) in PICTURES.items()})


def part(picture, **words):
    """Without a picture it is a soft dot: that of the sheet, as the engine's own would take another draw call."""
    return {'rect': SHEET.rect(picture or 'dot'), 'additive': True} | words


def flash(picture, size, length, grow=(.3, 1), peak=1, turn=None, **words):
    """Swells and fades."""
    tracks = {'scale': [[0, grow[0]], [length, grow[1], 'OutCubic']],
              'alpha': [[0, 0], [min(.04, length / 8), peak], [length * .4, peak], [length, 0]]}
    return part(picture, size=size, tracks=tracks | ({'turn': turn} if turn else {}) | words.pop('tracks', {}), **words)


def spray(picture, count, size, speed, life=(.35, .7), over=0, at=(0, 0), delay=0, words=None, **particles):
    """All at once, or so many over a time."""
    giving = {'duration': over, 'rate': round(count / over)} if over else {'duration': .05, 'bursts': [[0, count]]}
    particles = (giving | {'size': size, 'speed': speed, 'life': life,
                           'sizeOverLife': [[0, .6], [.15, 1], [1, 0, 'InQuad']]} | particles)
    return part(picture, particles=particles, **({'at': at} if any(at) else {}), **({'delay': delay} if delay else {}),
                **words or {})


def sparks(count=26, speed=(400, 1300), **words):
    return spray(None, count, (12, 22), speed, drag=4.5, stretch=.09, gravity=[0, -500], **words)


def rising(picture, count, size, over=.6, speed=(220, 480), area=(190, 60), **words):
    return spray(picture, count, size, speed, (.5, .9), over, **{'direction': 90, 'area': area} | words)


def smoke(count, colour, size=(130, 220), speed=(120, 420), **words):
    return spray('smoke', count, size, speed, (.6, 1), drag=3, spin=[-60, 60], turn=[0, 360],
                 sizeOverLife=[[0, .5], [1, 1.3, 'OutQuad']],
                 colourOverLife=[[0, f'{colour} 0.8'], [1, f'{colour} 0']], words={'additive': False, 'tinted': False},
                 **words)


def ripple(width, length, picture='ring', **words):
    """Lies on the ground."""
    return flash(picture, [width, width * .34], length, **words)


def pillar(width, height, length, **words):
    return flash('pillar', [width, height], length, ([1.2, .2], [.5, 1]), pivot=[.5, .07], **words)


def gather(count, radius, over, **words):
    return spray(None, count, (12, 22), -radius * 2.6, .36, over, radius=radius, stretch=.1, **words)


def cut(turn, size=470, delay=0):
    """An arc of light with a white edge."""
    sweep = {'turn': [[0, turn + 22], [.36, turn - 8, 'OutCubic']]}
    return {f'arc{turn}': flash('slash', [size, size * .5], .42, (.6, 1.1), delay=delay, tracks=sweep),
            f'edge{turn}': flash('slash', [size * .9, size * .2], .3, (.6, 1.1), delay=delay, tracks=sweep,
                                 tinted=False)}


def impact(size, **words):
    return {'glow': flash(None, size * 1.4, .4, (.7, 1), .4, **words),
            'burst': flash('burst', size, .26, peak=.8, turn=20, **words),
            'core': flash('burst', size * .45, .16, tinted=False, **words)}


def effect(parts, colour=None, **words):
    return {'sheet': 'effect-sheet', 'parts': parts} | ({'start': {'colour': colour}} if colour else {}) | words


def once(parts, colour):
    return effect(parts, colour, removesItself=True)


def weapon_hit(parts, at=(0, 0)):
    """Trigger 1 is the strongest of three, and each attribute adds 3."""
    elements = {'stars': spray('sparkle', 9, (40, 80), (200, 620), drag=4, at=at),
                'flames': spray('flame', 14, (60, 110), (250, 620), (.45, .85), drag=4, radius=[30, 90],
                                gravity=[0, 900], at=at),
                'drops': spray('drop', 22, (30, 62), (350, 820), (.5, .85), direction=[10, 170], gravity=[0, -2000],
                               at=at),
                'leaves': spray('leaf', 20, (36, 66), (300, 820), (.55, .95), drag=3, spin=[-700, 700],
                                gravity=[0, 200], at=at)}
    extras = {'ring': flash('ring', 460, .45, at=at),
              'sigil': flash('sigil', 400, .7, (.7, 1), .5, [[0, 0], [.7, 50]], at=at)}
    triggers = {str(3 * attribute + strength + 1): {'parts': [*list(extras)[:2 - strength], *parts, element],
                                                    'colour': colour, 'scale': scale}
                for attribute, (element, colour) in enumerate(zip(elements, COLOURS))
                    for strength, scale in enumerate([1.25, 1.05, .85])}
    return effect(parts | elements | extras, triggers=triggers | {'other': {'like': '3'}})


def blessing(colour, signs):
    parts = {'sigil': ripple(340, 1.2, 'sigil', grow=(.6, 1)), 'pillar': pillar(330, 480, 1.1, peak=.6), 'signs': signs,
             'motes': rising('sparkle', 12, (24, 46), words={'tinted': False}),
             'ring': ripple(300, .9, tracks={'offset': [[0, 0], [.9, [0, 300], 'OutQuad']]})}
    return effect(parts, triggers={'1': {'colour': colour, 'scale': 1.2}, '2': {'colour': colour},
                                   'other': {'parts': list(parts)[:3], 'colour': colour, 'scale': .9}})


def by_attribute(parts):
    """Trigger 2 is water, but as the second one it says that the enemy has died."""
    return effect(parts, playsOnce=True, triggers={str(n): {'colour': COLOURS[n]} for n in range(1, 4)}
                  | {'other': {'colour': COLOURS[1]}})


def charge():
    parts = {'glow': flash(None, 300, .7, (.2, 1.1)), 'motes': gather(26, 190, .4),
             'ring': flash('ring', 320, .5, (1, .1)),
             'star': flash('sparkle', 240, .3, turn=[[0, 0], [.3, 90]], delay=.35, tinted=False)}
    gloom = part('gloom', size=6400, at=[0, 140], colour='#0c0418', additive=False, tinted=False,
                 tracks={'alpha': [[0, 0], [.15, .62], [.8, .62], [1.2, 0]]})
    return effect(parts | {'gloom': gloom}, triggers={str(n): {'parts': list(parts), 'colour': colour}
                                                          for n, colour in enumerate(COLOURS)} | {'5': ['gloom']})


def laser():
    width = {'scale': [[0, 0], [.06, 1.2], [.35, .8], [.6, 0]]}
    hit = impact(120) | {'sparks': sparks(7, over=.35)}  # faint, as each enemy that a skill hits gets a whole volley
    # Many lie on top of each other, which as light would add up to white.
    return effect({'beam': part('beam', kind='beam', size=48, additive=False, tracks=width),
                   'heart': part('beam', kind='beam', size=12, tinted=False, tracks=width)} | hit,
                  triggers={'1': {'parts': ['beam', 'heart'], 'colour': CALM},
                            '2': {'parts': list(hit), 'colour': CALM},
                            '3': {'like': '2', 'scale': .85}, '4': {'like': '2', 'scale': .7}})


def arrival(colour, size=1, **more):
    return {'sigil': ripple(380 * size, 1.2, 'sigil', grow=(.4, 1)), 'ring': ripple(560 * size, .7, delay=.1), **more,
            'pillar': pillar(320 * size, 900 * size, .9),
            'motes': rising('sparkle', 18 * size, (28, 60), area=(200 * size, 60))}, colour


def downfall(at, colour):
    """Blasts all over the boss, and at last a great one."""
    places = [(-70, 40), (60, -50), (10, 90), (-50, -70), (80, 50), (-10, -10)]
    blasts = {f'blast{i}': flash('burst', 240, .35, turn=i * 40, at=[at[0] + x, at[1] + y], delay=i * .28)
                  for i, (x, y) in enumerate(places)}
    return effect(blasts | {'rays': flash('burst', 760, 2.1, (.1, 1), .6, [[0, 0], [2.1, 40]], at=at),
                            'leak': sparks(70, (200, 700), over=1.8, at=at),
                            'smoke': smoke(14, '#24142c', at=at, delay=1.9), **impact(800, at=at, delay=1.9),
                            'ring': flash('ring', 1200, .8, at=at, delay=1.9),
                            'white': {'kind': 'screen', 'delay': 1.9, 'tinted': False,
                                      'tracks': {'alpha': [[0, 0], [.06, .7], [.6, 0]]}},
                            'embers': spray('sparkle', 46, (20, 50), (150, 800), (.9, 1.6), drag=3, gravity=[0, 160],
                                            at=at, delay=1.9)}, colour)


def aura():
    parts = {'glow': part(None, size=[380, 460], at=[0, 140], length=1.4, loops=True,
                          tracks={'alpha': rigging.wave(.08, .2)}),
             'sigil': part('sigil', size=[330, 110], length=1.4, loops=True, tracks={'alpha': rigging.wave(.2, .6)}),
             'flames': rising('flame', 16, (26, 62), 1, (120, 300), (240, 70), loops=True,
                              colourOverLife=[[0, '#ffffff 0.7'], [1, '#ffffff 0.3']])}
    return effect(parts, triggers={'1': {'colour': CURSE}, 'other': {'colour': '#ff4030'}})


def treasure():
    leap = [[0, [0, 60]], [.22, [0, 220], 'OutQuad'], [.62, [0, 50], 'OutBounce']]
    parts = {'glow': flash(None, 380, 1.1, delay=.7, at=[0, 70]),
             'rays': flash('burst', 400, 1.1, peak=.7, turn=[[0, 0], [1.1, 40]], delay=.7, at=[0, 80]),
             'stars': spray('sparkle', 16, (28, 60), (250, 620), (.6, 1), direction=[50, 130], gravity=[0, -700],
                            delay=.75, at=[0, 80])}
    for name in METALS:
        solid = dict(size=[135, 146], additive=False, tinted=False)
        parts[name] = part(name, **solid, length=.75, tracks={'offset': leap, 'scale': [[0, .2], [.2, 1, 'OutBack']]})
        parts[name + 'Open'] = part(name + 'Open', **solid, at=[0, 50], delay=.75,
                                    tracks={'scale': [[0, 1.2], [.2, 1]], 'alpha': [[.8, 1], [1.1, 0]]})
    triggers = {str(n): {'parts': ['glow', 'rays', name, name + 'Open', 'stars'], 'colour': metal}
                    for n, (name, metal) in enumerate(METALS.items(), 1)}
    return effect(parts, triggers=triggers | {'other': {'like': '3'}})


def boss_pop():
    """Placed in the middle of the stage: all light runs to where the enemies stand, and the air is torn open there."""
    there = [210, -130]
    gloom = part('gloom', size=6400, at=there, colour='#14020c', additive=False, tinted=False,
                 tracks={'alpha': [[0, 0], [.2, .55], [.8, .55], [1.3, 0]]})
    return once({'gloom': gloom, 'motes': gather(70, 620, .5, at=there),
                 'ring': flash('ring', 1000, .55, (1, .1), at=there),
                 'glow': flash(None, [1000, 800], .7, delay=.5, peak=.5, at=there),
                 'rift': flash('claw', [520, 760], .7, (.8, 1.1), delay=.5, at=there),
                 'edge': flash('claw', [490, 720], .4, (.8, 1.1), delay=.5, tinted=False, at=there),
                 'embers': spray('flame', 34, (40, 90), (300, 1100), (.6, 1), drag=3, gravity=[0, 500], delay=.5,
                                 at=there)}, '#ff3040')


def built_in_skills():
    return {
        'fox-fire': {'glow': flash(None, 420, .9, peak=.5), **impact(240, delay=.3),
                     'wisps': spray('flame', 16, (60, 120), -520, (.3, .4), .25, radius=[170, 230]),
                     'blaze': rising('flame', 22, (60, 130), .35, (250, 650), (170, 60), delay=.3)},
        # It falls on the whole party at once, so each stroke is a narrow one.
        'scythe': {'arc': flash('slash', [340, 90], .4, (.6, 1.1), .8, [[0, 40], [.34, 0, 'OutCubic']]),
                   'sparks': sparks(10, (300, 900)),
                   'chaff': spray('leaf', 10, (30, 56), (250, 700), (.5, .9), drag=3, spin=[-700, 700])},
        'shackles': {'upper': flash('ring', [420, 150], .8, (1.5, .7), at=[0, 110]),
                     'lower': flash('ring', [420, 150], .8, (1.5, .7), at=[0, -70], delay=.12),
                     'weight': rising('arrow', 12, (56, 90), .5, (260, 480), direction=270, turn=180, at=[0, 200]),
                     **impact(280, delay=.2)},
        'bulwark': {'sigil': flash('sigil', 460, 1.1, (.5, 1), turn=[[0, 0], [1.1, 40]]),
                    'ring': flash('ring', 520, .7, delay=.15), 'glint': flash('sparkle', [560, 160], .35, tinted=False),
                    'motes': rising('sparkle', 14, (28, 52), .6)},
    }


def hunt_skill(colour, omen, strike, sign, more=None):
    """The special attack of a hunt: the hunter gathers strength (1), lets it go behind itself (2) and before (3), and it
    strikes each enemy before (4) and behind it (5)."""
    chest = [0, 70]
    parts = {'gathering': gather(40, 300, .4, at=chest), 'omen': flash(omen, 320, .6, (1.2, .2), at=chest),
             'circle': ripple(260, 1.3, 'sigil', grow=(.3, 1)), 'light': pillar(150, 330, 1.1, peak=.7),
             'release': flash('ring', 260, .5, at=chest), 'signs': spray(sign, 20, (26, 54), (250, 700), drag=2, at=chest),
             **impact(130),
             'strike': flash(strike, 190, .45, (.5, 1.1)), 'edge': flash(strike, 170, .25, (.5, 1.1), tinted=False),
             'chips': spray(sign, 8, (20, 38), (200, 560), drag=3), **(more or {}),
             'wave': flash('ring', 230, .5), 'haze': flash(None, 300, .6, peak=.5)}
    names = list(parts)
    return effect(parts, triggers={
        '1': {'colour': colour, 'parts': names[:2]}, '2': {'colour': colour, 'parts': names[2:4]},
        '3': {'colour': colour, 'parts': names[4:6]}, '4': {'colour': colour, 'parts': names[6:-2]},
        '5': {'colour': colour, 'parts': names[-2:]}})


def hunt_skills():
    return {
        'music': hunt_skill('#ff8ad0', 'ring', 'ring', 'sparkle'), 'magic': hunt_skill(CURSE, 'sigil', 'sigil', 'flame'),
        'sword': hunt_skill(CALM, 'slash', 'slash', 'shard', cut(-42, 200, .08)),
        'hammer': hunt_skill('#ffa040', 'burst', 'burst', 'shard', {'pillar': pillar(120, 240, .45)}),
        'gun': hunt_skill('#ffe070', 'sparkle', 'burst', 'sparkle', {'shots': sparks(14, (300, 900), over=.25)}),
        'arrow': hunt_skill('#8cf0a0', 'arrow', 'sparkle', 'leaf', {'rain': rising('arrow', 8, (40, 64), .3, (400, 700),
                            (140, 20), direction=270, turn=180, at=[0, 200])}),
        'spear': hunt_skill('#70d8ff', 'claw', 'claw', 'drop'), 'upper': hunt_skill('#ff6a4a', 'burst', 'fangs', 'flame'),
        'throw': hunt_skill('#f0d0a0', 'leaf', 'burst', 'leaf')}


def built_in():
    """Those that are placed at a figure's feet reach up to its chest themselves."""
    chest_high = [0, 140]
    rocks = spray('shard', 14, (22, 50), (450, 950), (.5, .8), direction=[40, 140], gravity=[0, -2600],
                  spin=[-500, 500], words={'additive': False, 'tinted': False, 'colour': '#3c2838'})
    return {
        'hit': once(impact(270, at=chest_high) | {'sparks': sparks(16, (300, 950), at=chest_high)}, COLOURS[0]),
        'hit-fixed': effect(impact(320, at=chest_high) | {'ring': flash('ring', 380, .4, at=chest_high)},
                            triggers={'other': {}}),
        'hit-shot': weapon_hit(impact(400)
                               | {'wave': flash('ring', 300, .35, delay=.08),
                                  'glint': flash('sparkle', [620, 150], .3, tinted=False), 'sparks': sparks()}),
        'hit-slash': weapon_hit(impact(190) | cut(38) | {'sparks': sparks()}),
        'hit-blow': weapon_hit({'dust': smoke(8, '#6c4c50', direction=[0, 180]), 'wave': ripple(680, .5),
                                'pillar': pillar(300, 520, .45), **impact(430, at=[0, 90]),
                                'rocks': rocks, 'sparks': sparks(direction=[15, 165])}, [0, 90]),
        'buff': blessing(BUFF, rising('arrow', 10, (56, 90))),
        'debuff': blessing(CURSE, rising('arrow', 10, (56, 90), speed=(200, 360), direction=270, turn=180,
                                         at=[0, 330])),
        'heal': blessing(HEAL, rising('cross', 12, (36, 68), speed=(160, 360))),
        'hit-twin': weapon_hit(impact(190) | cut(42) | cut(-42, delay=.12) | {'sparks': sparks(34, over=.2)}),
        'hit-fist': weapon_hit({f'punch{i}': flash('burst', 280, .22, turn=i * 50, at=at, delay=i * .08)
                                    for i, at in enumerate([[-50, 50], [55, 10], [-20, -50]])}
                               | impact(380, delay=.24) | {'sparks': sparks(over=.3)}),
        'charge': charge(),
        'laser-charge': effect({'glow': flash(None, 340, .7, (.1, 1)), 'motes': gather(36, 240, .45),
                                'sigil': flash('sigil', [110, 260], .9)}, CALM),
        'laser': laser(),
        'weapon-change': once({'ring': flash('ring', 300, .4),
                               'glint': flash('sparkle', 260, .35, turn=[[0, -30], [.35, 30]]),
                               'stars': spray('sparkle', 10, (24, 46), (200, 460), drag=4)}, '#fff0c8'),
        'entrance': once(*arrival('#ffd078')),
        'enemy-entrance': once({'sigil': ripple(360, .9, 'sigil'), 'smoke': smoke(12, '#2a1438', at=[0, 90]),
                                'pillar': pillar(280, 460, .6), 'flames': rising('flame', 14, (40, 80), .35)}, CURSE),
        'enemy-start': effect({'ring': ripple(380, .5, grow=(1.2, .4)),
                               'streaks': rising(None, 14, (12, 20), .3, (400, 700), stretch=.15)}, '#ff4848'),
        'death': once({'smoke': smoke(12, '#24142c'), **impact(340), 'embers': spray('flame', 18, (26, 56), (120, 520),
                (.6, 1.1), drag=4, gravity=[0, 520])}, '#d070ff'),
        'boss-entrance': once(*arrival('#ff4838', 2,
                                       smoke=smoke(18, '#200c1c', (240, 400), (300, 800), direction=[0, 180]))),
        'boss-pop': boss_pop(),
        'boss-death': downfall([0, 0], '#ffa050'),
        'boss-omen': effect({'motes': gather(60, 380, .8), 'ring': flash('ring', 800, .9, (1, .1)),
                             **impact(700, delay=.9)}, triggers={'other': {'colour': '#ff5070'}}),
        'boss-aura': aura(),
        'treasure': treasure(),
        **{'skill-' + name: by_attribute(parts) for name, parts in built_in_skills().items()},
        **{'hunt-' + name: each for name, each in hunt_skills().items()},
    }


def enemy_skills():
    """By the number of their master row. The third and fourth stand in the middle of the stage and sweep the party."""
    def jaw(side):
        return flash('fangs', [380, 200], .5, turn=90 - 90 * side,
                     tracks={'scale': 1, 'offset': [[0, [0, 170 * side]], [.14, [0, 40 * side], 'InCubic']]})

    return {
        1: by_attribute(impact(260) | {'claw': flash('claw', 380, .5, (.7, 1.1)),
                                       'edge': flash('claw', 340, .25, (.7, 1.1), tinted=False), 'sparks': sparks()}),
        2: by_attribute({'sigil': ripple(380, .9, 'sigil'), 'pillar': pillar(340, 640, .8),
                         'flames': rising('flame', 30, (70, 140), .45, (400, 900), (130, 30))}),
        3: by_attribute({'glow': flash(None, [900, 760], 1.3, peak=.5, at=[-240, -60]),
                         'sparks': sparks(50, (900, 1900), over=.7, at=[120, 60], direction=[170, 225]),
                         'breath': spray('smoke', 70, (110, 200), (750, 1150), (.55, .8), .7, [120, 60],
                                         direction=[174, 226], spin=[-200, 200], sizeOverLife=[[0, .2], [1, 1.5]],
                                         colourOverLife=[[0, '#ffffff 0.5'], [.7, '#ffffff 0.3'], [1, '#ffffff 0']])}),
        4: by_attribute({'rain': spray(None, 34, (34, 56), (1300, 1700), (.36, .56), .7, [0, 600], direction=248,
                                       area=[380, 200], stretch=.16, sizeOverLife=[[0, 1], [1, .8]]),
                         'blasts': spray('burst', 18, (150, 260), 0, .3, .7, [-270, -130], .35, area=[360, 460],
                                         turn=[0, 90])}),
        5: by_attribute({'upper': jaw(1), 'lower': jaw(-1), **impact(340, delay=.13), 'sparks': sparks(delay=.13)})}


def boss_entrances():
    return {1: built_in()['boss-entrance'],
            2: once(*arrival(CURSE, 2, smoke=smoke(26, '#180c28', (260, 440), (300, 900), over=.6),
                             flames=rising('flame', 40, (90, 190), .9, (400, 900), (520, 90))))}


def boss_deaths():
    """The first is placed at the boss's middle, the others at its feet."""
    return {1: built_in()['boss-death'], 2: downfall([0, 140], '#c080ff')}


def weather(picture, count, size, colour, **particles):
    """Over the whole stage, for a while or for good."""
    return effect({'air': spray(picture, count, size, **particles, words={'additive': picture != 'leaf'},
                                colourOverLife=[[0, '#ffffff 0'], [.3, W], [1, '#ffffff 0']])}, colour)


def gust():
    return weather('leaf', 50, (26, 52), '#e08848', speed=(900, 1600), life=(1.2, 1.8), over=1.6, at=[900, 0],
                   area=[100, 1800],
                   direction=[172, 192], spin=[-500, 500]) | {'removesItself': True}


def mist():
    return weather(None, 2, (700, 1100), '#b0a8e0 0.16', speed=(20, 60), life=(4, 6), over=1, loops=True, headStart=5,
                   at=[0, -400], area=[1600, 900], direction=180)
