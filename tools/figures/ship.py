"""A guild's flying ship: a page each for roof, body and attached part. It faces right; (0, 0) is on its deck, y down."""
from collections import namedtuple

Look = namedtuple('Look', 'shape wood cloth trim light')
LOOKS = {  # by series
    1: Look(0, '#7a5232', '#d9c49a', '#a5773c', '#ffc860'), 2: Look(1, '#6e2a26', '#b8503a', '#ecc879', '#ffe2a0'),
    3: Look(2, '#27385c', '#4a66a8', '#c9d6ec', '#9fe0ff'), 4: Look(3, '#e6dcc4', '#4f8a58', '#e0b040', '#fff3b0'),
    5: Look(3, '#33262c', '#e0703a', '#b98a52', '#ff9a50')}
ROOF, BODY, ATTACHED = range(3)
PAGES, PAGE = ['roof', 'body', 'attached'], 512
INK = '#1c1022'

# Each piece is drawn around its joint: its page, its place there, and its box around the joint.
PIECES = {
    'roof': (ROOF, (4, 4), (-215, -250, 430, 262)), 'cannon': (ROOF, (4, 280), (-26, -24, 72, 52)),
    'rotor': (ROOF, (90, 280), (-40, -40, 80, 80)), 'floater': (ROOF, (180, 280), (-36, -42, 72, 150)),
    'body': (BODY, (4, 4), (-240, -60, 496, 196)), 'screw': (BODY, (4, 220), (-44, -44, 88, 88)),
    'fin': (BODY, (100, 220), (-100, -12, 116, 96)), 'tail': (BODY, (230, 220), (-104, -70, 116, 140)),
    'anchor': (BODY, (360, 220), (-32, -12, 64, 76)), 'chain': (BODY, (440, 220), (-10, -8, 20, 90)),
    'thruster': (BODY, (4, 380), (-116, -26, 146, 52)),
    'attached': (ATTACHED, (4, 4), (180, -84, 130, 100)), 'stern': (ATTACHED, (150, 4), (-266, -96, 66, 100)),
    'lantern': (ATTACHED, (240, 4), (-44, -6, 88, 104))}
FIXED = {'stern': 'Attached_Stern', 'attached': 'Attached_Bow', 'roof': 'Roof', 'body': 'Body'}

# Attachment, piece, joint, and its slots that float, swing and turn: a whole name, or what follows the attachment's.
ORNAMENTS = [
    ('Roof_Roof_Cannon_Front_A', 'cannon', (150, -22), ['', '2', '3']),
    ('Roof_Roof_Cannon_Back', 'cannon', (-130, -22), ['', '2', '3']),
    ('Roof_Cannon_Front_B', 'cannon', (96, -22), ['', '2', '3']),
    ('Roof_Cannon_Front', 'cannon', (42, -22), ['', '2', '3']),
    ('Roof_Mode1_Cannon_Back', 'cannon', (-72, -22), ['', '2', '3']),
    ('Roof_Mode1_Twintower_Propeller01', 'rotor', (-92, -206), ['',
     'Roof_Mode1_Twintower_Propeller1', 'Roof_Mode1_Twintower_Propeller2']),
    ('Roof_Mode1_Twintower_Propeller02', 'rotor', (92, -206), ['',
     'Roof_Mode1_Twintower_Propeller3', 'Roof_Mode1_Twintower_Propeller4']),
    ('Roof_Propeller', 'rotor', (0, -240), ['', '2', '3']),
    ('Roof_Floater_L-Add-on-', 'floater', (-214, -150), ['', '2', '3']),
    ('Roof_Floater_R-Add-on-', 'floater', (214, -150), ['', '2', '3']),
    ('Roof_Backparts_Propeller_L', 'rotor', (-196, -84), [None, '2', '3']),
    ('Roof_Backparts_Propeller_R', 'rotor', (-176, -126), [None, '2', '3']),
    ('Body_Propeller_Side', 'screw', (-40, 68), ['', '3', '2']),
    ('Body_Fin-Modiy-', 'fin', (60, 76), ['', '3', '2']),
    ('Body_Caudal_Fin', 'tail', (-200, 40), ['', '3', '2']),
    ('Body_Anchor', 'anchor', (150, 116), ['', '3', '2']),
    ('Body_Chain-Modiy-', 'chain', (150, 40), [None, '', None]),
    ('Body_Thruster-Add-on-', 'thruster', (-150, 96), ['', '3', '2']),
    ('Attached_Lantern-Modiy-', 'lantern', (292, -52), ['2', '', '3']),
    ('Attached_Lantern_L-Add-on-', 'lantern', (-252, -66), ['', '2', '3']),
    ('Attached_Lantern_R-Add-on-', 'lantern', (246, -26), ['', '2', '3']),
]
MOVES = [('offset', [[0, [0, 0]], [2, [0, 10], 'InOutSine'], [4, [0, 0], 'InOutSine']]),
         ('turn', {'wave': 6, 'rounds': 2}), ('turn', [[0, 0], [4, -1440, 'Linear']])]

# A hit, half of it gone, and down. Turning is counter-clockwise: it loses its bow first.
DAMAGE = {
    'Hit': {'like': 'Fly', 'length': .5, 'loops': False, 'tracks': {
        'ship.offset': [[0, [0, 0]], [.06, [-26, 8]], [.14, [18, -6]], [.24, [-10, 3]], [.5, [0, 0], 'OutSine']],
        'ship.turn': [[0, 0], [.08, 5], [.22, -3], [.5, 0, 'OutSine']]}},
    'Limp': {'like': 'Fly', 'tracks': {
        'ship.offset': [[0, [0, -14]], [2, [0, -30], 'InOutSine'], [4, [0, -14], 'InOutSine']],
        'ship.turn': {'wave': 3, 'around': -7, 'lag': .25}}},
    'Sink': {'like': 'Fly', 'length': 3, 'loops': False, 'tracks': {
        'ship.offset': [[0, [0, -20]], [.3, [0, 10], 'OutQuad'], [3, [0, -420], 'InQuad']],
        'ship.turn': [[0, -7], [3, -34, 'InOutQuad']]}}}
ANIMATOR = {
    'parameters': {'Changed': False, 'isDie': False, 'Damaged': 'trigger'},
    'states': {
        'Fly': {'next': {'to': 'Limp', 'when': 'Changed', 'fade': .4}},
        'Limp': {'next': {'to': 'Fly', 'when': '!Changed', 'fade': .4}},
        'Hit': {'next': {'to': 'Fly', 'fade': .1}},
        'Sink': {'next': {'to': 'Fly', 'when': '!isDie', 'fade': .2}}},
    'any': [{'to': 'Sink', 'when': 'isDie', 'fade': .2}, {'to': 'Hit', 'when': ['Damaged', '!isDie'], 'fade': .05}]}


def shape(d, fill, width=3):
    return f'<path d="{d}" fill="{fill}" stroke="{INK}" stroke-width="{width}" stroke-linejoin="round"/>'


def line(d, colour, width, alpha=1):
    return f'<path d="{d}" fill="none" stroke="{colour}" stroke-width="{width}" stroke-linecap="round" opacity="{alpha}"/>'


def beam(d, colour, width=7):
    return line(d, INK, width + 5) + line(d, colour, width)


def disc(x, y, radius, fill):
    return f'<circle cx="{x}" cy="{y}" r="{radius}" fill="{fill}" stroke="{INK}" stroke-width="3"/>'


def shade(d):
    return f'<path d="{d}" fill="{INK}" opacity=".22"/>'


def roof(look):
    if look.shape == 0:
        scallops = ''.join(' q-22.5 26 -45 0' for _ in range(8))
        return (beam('M-150 4V-110M150 4V-110M-92 -140V-206M92 -140V-206M0 4V-240', look.wood) +
                shape(f'M-180 -100Q-140 -186 0 -192Q140 -186 180 -100{scallops}Z', look.cloth) +
                line('M-90 -102Q-70 -160 -30 -186M0 -102V-188M90 -102Q70 -160 30 -186', look.trim, 12, .7))
    if look.shape == 1:
        towers = ''.join(shape(f'M{x - 24} -90V-158H{x + 24}V-90Z', '#d8ccb4') + shape(f'M{x - 32} -156L{x} -210L{x + 32} -156Z', look.cloth)
                         for x in (-92, 92))
        windows = ''.join(shape(f'M{x - 12} -26V-58Q{x} -80 {x + 12} -58V-26Z', look.light) for x in range(-112, 113, 56))
        return (beam('M0 -150V-240', look.trim) + shape('M-150 8V-92H150V8Z', '#d8ccb4') + towers +
                shape('M-172 -84L-130 -128H-50L0 -190L50 -128H130L172 -84Z', look.cloth) + shade('M-150 -82H150V-72H-150Z') +
                line('M-166 -88H166', look.trim, 5) + disc(0, -128, 18, look.light) + windows)
    if look.shape == 2:
        return (line('M-160 4L-130 -110M-60 4L-70 -100M60 4L70 -100M160 4L130 -110', look.trim, 3) + beam('M0 -200V-240', look.wood) +
                shape('M-208 -150C-170 -236 190 -240 208 -150C190 -62 -170 -66 -208 -150Z', look.cloth) +
                shade('M-208 -150C-130 -100 150 -96 208 -150C190 -62 -170 -66 -208 -150Z') +
                line('M-200 -150H202M-100 -205Q-126 -150 -100 -96M0 -214V-86M104 -206Q130 -150 104 -94', look.trim, 4, .8))
    sails = ''.join(beam(f'M{x} 4V{top}', look.wood) +
                    shape(f'M{x - 46} {top + 30}H{x + 46}Q{x + 84} -120 {x + 52} -62Q{x} -80 {x - 52} -62Q{x - 20} -120 {x - 46} {top + 30}Z', look.cloth) +
                    beam(f'M{x - 52} {top + 30}H{x + 52}', look.trim, 4) + disc(x + 14, (top - 40) / 2, 15, look.trim)
                    for x, top in ((-92, -206), (92, -206), (0, -240)))
    return line('M-200 0L-92 -200M205 0L92 -200', look.trim, 2) + sails


def body(look):
    hull = ['M-216 -12H226Q206 96 120 104H-150Q-206 90 -216 -12Z',
            'M-232 -50H-160V-6H170Q214 -14 248 -44Q228 116 90 126H-110Q-224 110 -232 -50Z',
            'M-226 4Q-100 -14 190 -6Q254 6 248 62Q226 130 40 128Q-170 120 -226 4Z',
            'M-228 -40Q-190 0 -140 0H160Q214 -4 250 -36Q190 104 40 120Q-190 116 -228 -40Z'][look.shape]
    windows = ''.join(disc(x, 38, 11, look.light) for x in range(-130, 120, 58))
    return (f'<clipPath id="hull{look.shape}"><path d="{hull}"/></clipPath>' + shape(hull, look.wood) +
            f'<g clip-path="url(#hull{look.shape})">' + shade('M-250 60Q0 104 260 56V140H-250Z') +
            line('M-250 46Q0 84 260 42M-250 72Q0 110 260 68M-250 96Q0 130 260 92', INK, 2, .45) +
            line('M-250 8Q0 20 260 4', look.trim, 11) + '</g>' + shape(hull, 'none', 4) + windows +
            (disc(204, 44, 9, '#fff') + line('M246 76Q200 100 160 84', INK, 4) if look.shape == 2 else ''))


def lantern(look):
    thing = [shape('M-10 26H10L18 38V70L10 78H-10L-18 70V38Z', look.light) + line('M-17 39H17M-17 69H17M0 39V69', look.wood, 4),
             disc(0, 78, 7, look.wood) + shape('M0 24C24 24 16 58 29 74H-29C-16 58 -24 24 0 24Z', look.trim),
             shape('M6 26A27 27 0 1 0 26 64A22 22 0 0 1 6 26Z', look.light),
             shape('M0 24L8 44L29 45L13 59L18 80L0 68L-18 80L-13 59L-29 45L-8 44Z', look.light)][look.shape]
    glow = ''.join(f'<circle cy="54" r="{radius}" fill="{look.light}" opacity=".1"/>' for radius in (42, 37, 32, 27))
    return glow + beam('M0 0V26', look.trim, 2) + thing


def blades(count, length, fill, hub):
    blade = shape(f'M0 0Q-17 -{length * .7} 0 -{length}Q15 -{length * .7} 0 0Z', fill)
    return ''.join(f'<g transform="rotate({360 * i / count})">{blade}</g>' for i in range(count)) + disc(0, 0, 7, hub)


def drawings(look):
    return {
        'roof': roof(look), 'body': body(look), 'lantern': lantern(look),
        'cannon': shape('M-20 -2Q-22 -14 -10 -14L38 -19L41 -3L-8 8Q-18 10 -20 -2Z', '#4c4a58') + line('M30 -16L33 -3', look.trim, 4) + disc(-2, 10, 12, look.wood),
        'rotor': blades(3, 36, look.trim, look.wood), 'screw': blades(4, 40, look.trim, look.cloth),
        'floater': line('M0 36V104', look.trim, 2) + shape('M0 38C-56 -10 -24 -38 0 -38C24 -38 56 -10 0 38Z', look.cloth) + line('M0 34Q-20 -10 0 -35Q20 -10 0 34', look.trim, 3),
        'fin': shape('M10 -6Q-4 62 -70 78Q-62 58 -94 50Q-72 36 -84 16Q-36 16 10 -6Z', look.cloth) + line('M4 0L-66 72M4 0L-86 48', look.trim, 3),
        'tail': shape('M6 -16Q-40 -20 -96 -64Q-84 -20 -62 0Q-84 24 -92 62Q-40 22 6 16Z', look.cloth) + line('M0 -6L-84 -50M0 0H-58M0 6L-80 50', look.trim, 3),
        'anchor': beam('M0 4V54M-12 16H12M-24 36Q-20 56 0 56Q20 56 24 36', '#8b8fa0', 5) + disc(0, 0, 7, '#8b8fa0'),
        'chain': ''.join(beam(f'M0 {y}v6', '#8b8fa0', 5) for y in range(0, 70, 13)),
        'thruster': shape('M-44 -12Q-90 -16 -112 0Q-90 16 -44 12Z', look.light, 0) + shape('M24 0Q20 -18 -10 -16L-48 -21V21L-10 16Q20 18 24 0Z', look.trim),
        'attached': beam('M192 4Q240 -14 292 -54Q306 -70 290 -74', look.trim, 6),
        'stern': beam('M-212 -4V-70Q-214 -88 -234 -86Q-252 -84 -252 -66', look.trim, 5)}


def page(kind, look):
    drawn = drawings(look)
    svg = ''.join(f'<g transform="translate({x - box[0]} {y - box[1]})">{drawn[name]}</g>'
                  for name, (on, (x, y), box) in PIECES.items() if on == kind)
    return {'size': [PAGE, PAGE], 'svg': svg}


def picture(look, size, view, pieces=None):
    """The ship at rest with its usual ornaments, or some of its pieces; view is the x, y and width of what is seen."""
    usual = {'Body_Caudal_Fin', 'Roof_Propeller', 'Body_Propeller_Side', 'Body_Fin-Modiy-', 'Attached_Lantern-Modiy-'}
    placed = [(piece, (0, 0)) for piece in FIXED] + [(piece, at) for name, piece, at, _ in ORNAMENTS if name in usual]
    drawn = drawings(look)
    svg = ''.join(f'<g transform="translate({x} {y})">{drawn[piece]}</g>'
                  for piece, (x, y) in sorted(placed, key=lambda each: depth(each[0])) if not pieces or piece in pieces)
    return {'size': size, 'svg': f'<g transform="scale({size[0] / view[2]}) translate({-view[0]} {-view[1]})">{svg}</g>'}


def depth(piece):
    return ['floater', 'tail', 'stern', 'attached', 'roof', 'rotor', 'cannon', 'body', 'chain', 'anchor', 'thruster', 'fin',
            'screw', 'lantern'].index(piece)


def rig():
    bones, slots = {'ship': {}}, []
    tracks = {'ship.offset': MOVES[0][1], 'ship.turn': {'wave': 1.2, 'lag': .25}}

    def add(slot, piece, bone, **words):
        on, (x, y), (left, top, width, height) = PIECES[piece]
        slots.append((depth(piece), slot, {'bone': bone, 'page': PAGES[on], 'rect': [x, y, width, height],
                                           'pivot': [x - left, y - top], **words}))

    for piece, slot in FIXED.items():
        add(slot, piece, 'ship')
    for name, piece, (x, y), endings in ORNAMENTS:
        for ending, (what, track) in zip(endings, MOVES):
            if ending is None:
                continue
            slot = ending if len(ending) > 1 else name + ending
            bones[slot] = {'parent': 'ship', 'at': [x, -y]}
            tracks[f'{slot}.{what}'] = track
            add(slot, piece, slot, attachments=[name], shows=None)
    return {'pages': {name: {'size': [PAGE, PAGE]} for name in PAGES}, 'bones': bones,
            'slots': {slot: words for _, slot, words in sorted(slots, key=lambda each: each[0])},
            'motions': {'Fly': {'length': 4, 'loops': True, 'tracks': tracks}, **DAMAGE}, 'animator': ANIMATOR}
