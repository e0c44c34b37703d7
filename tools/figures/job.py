"""The rig of all jobs. It has a set of motions for each type of weapon, under that type's name."""
from figures import body, rigging
from figures.body import breeze, motion, pose
from figures.rigging import go, wave

EYES = ['Eye_OP', 'Eye_CL', 'Eye_Dmg', 'Eye_Win', 'Eye_Lose']
BROWS = ['Eyebrow_N', 'Eyebrow_Win', 'Eyebrow_Lose']
MOUTHS = ['Mouth_N', 'Mouth_Dmg', 'Mouth_Win', 'Mouth_Lose']
HIGH, LOW = ('tail1', (-134, -462, -36, -252)), ('low1', (-88, -372, -20, -212))
SHEET = rigging.Sheet(body.BONES, body.LIMBS | {
    'cape': ('cape1', (-122, -324, 44, -44)), 'skirt': ('skirt1', (-92, -232, 84, -24)),
    'torso': ('chest', (-58, -338, 58, -160)), 'scarf': ('scarf1', (-164, -334, -8, -272)),
    'mane': ('head', (-104, -474, 98, -252)), 'face': ('head', (-58, -448, 80, -308)),
    'fringe': ('head', (-80, -492, 100, -312)), 'hat': ('head', (-122, -590, 140, -308)),
    'tail': HIGH, 'farTail': HIGH, 'braid': LOW, 'farBraid': LOW,
    **{name: ('head', (-20, -392, 72, -344)) for name in EYES},
    **{name: ('head', (-16, -408, 70, -386)) for name in BROWS},
    **{name: ('head', (16, -346, 48, -320)) for name in MOUTHS}}, width=1024, flat=EYES + BROWS + MOUTHS)
WEAPON_PAGE, GRIP = [200, 448], [100, 300]

# How each kind of weapon is held: its types, the slots that show it, and its poses at rest, wound up and at the hit.
LUNGE = dict(hip=(34, -38), lean=-20, head=14, footR=(-72, 0), footL=(104, 0), wind=42)
COIL = dict(hip=(-20, -22), lean=10, head=-8, footR=(-56, 0), footL=(46, 0), wind=-8)
RISE = dict(hip=(-6, 0), lean=7, head=6, at=(0, 22), footR=(-26, 6), footL=(26, 22), wind=26)
CAST = dict(hip=(16, -20), lean=-11, head=7, footR=(-54, 0), footL=(70, 0), wind=48)
GRIPS = {
    'swing': ('SWD KAT DAG LAR HAM CLU AXE TWS GLV NONE', 'R', dict(handR=(34, -84), weapon=-58, handL=(44, -76)),
              COIL | dict(handR=(-30, 88), weapon=68, handL=(80, -20)),
              LUNGE | dict(handR=(92, -48), weapon=-118, handL=(-64, -50))),
    'thrust': ('SPE HAL SIC LAN', 'R', dict(handR=(18, -88), weapon=-50, handL=(36, -36)),
               COIL | dict(handR=(-72, -48), weapon=-84, handL=(30, -40)),
               LUNGE | dict(handR=(104, -12), weapon=-90, handL=(-50, -64))),
    'shot': ('GUN RIF BOG THR', 'R', dict(handR=(38, -76), weapon=-108, handL=(52, -82)),
             CAST | dict(handR=(82, -8), weapon=-90, handL=(98, -14), wind=6),
             COIL | dict(handR=(60, 10), weapon=-66, handL=(72, 26), wind=34)),
    'bow': ('BOW', 'L', dict(handL=(62, -70), left=-24), COIL | dict(handL=(104, 4), handR=(26, 8)),
            CAST | dict(handL=(105, 6), handR=(-70, 10))),
    'spell': ('CAN', 'R', dict(handR=(80, -66), weapon=-27, handL=(-6, -98)),
              RISE | dict(handR=(-52, 70), weapon=16, handL=(84, 10)),
              CAST | dict(handR=(104, 0), weapon=-56, handL=(-56, -60))),
    'tome': ('BOK MUG', 'F', dict(handL=(78, -52), handR=(4, -98)),
             RISE | dict(handR=(-76, 30), handL=(88, 50), float=(14, 120)),
             CAST | dict(handR=(104, -4), handL=(100, 22), float=(70, 20))),
    'fiddle': ('VIO', 'LR', dict(handL=(92, -20), left=-98, handR=(46, -74), weapon=-26, head=-4),
               RISE | dict(handL=(94, 6), left=-84, handR=(78, -34), weapon=-16),
               CAST | dict(handL=(94, -22), left=-100, handR=(14, -92), weapon=-34, head=-6)),
}
GRIPS['pluck'] = ('WHI HAR GTR', 'L', *GRIPS['fiddle'][2:])
SLOTS = {'L': '2.WeaponL', 'R': '3.WeaponR', 'F': '2.WeaponF'}


def face(eye=None, brow=None, mouth=None, at=0):
    return {f'1.{slot}.shows': [[at, f'{slot}_{name}']]
                for slot, name in dict(Eye=eye, Eyebrow=brow, Mouth=mouth).items() if name}


def breathing(rest, length=2.4, **words):
    low = {name: (rest[name][0], rest[name][1] + dy) for name, dy in dict(hip=-6, handR=3, handL=3).items()}
    tracks = (breeze(rest['wind'], 5) | {'float.offset': wave([0, 9], lag=.2), 'float.turn': wave(5)}
              | words.pop('tracks', {}))
    return motion((0, pose(rest)), (length / 2, pose(rest, low, lean=rest['lean'] - 2, head=rest['head'] + 3)),
                  (length, pose(rest)), loops=True, tracks=tracks, **words)


def running(rest):
    stride = [(84, 8), (0, 0), (-92, 26), (-14, 66)]
    keys = [(i * .13, pose(rest, hip=(12, -24 if i % 2 else -10), at=(0, 0 if i % 2 else 12), lean=-19, head=13,
                           footR=stride[i % 4], footL=stride[(i + 2) % 4], weapon=rest['weapon'] - 10))
            for i in range(5)]
    return motion(*keys, loops=True, ease='Linear', tracks=breeze(50, 9))


def motions_with(hold, wound, hit):
    rest = body.STANCE | hold
    hop = dict(at=(0, 30), footR=(-58, 24), footL=(38, 34))
    calm = rest | dict(hip=(0, -1), lean=1, head=0, footR=(-24, 0), footL=(26, 0), wind=6)
    return {
        'Idle': breathing(rest),
        'Attack': motion((0, pose(rest)), (.2, pose(rest, hop, lean=-14, wind=36)), (.46, pose(rest, wound), 'OutQuad'),
                         (.64, pose(rest, wound, head=-2)), (.75, pose(rest, hit), 'InCubic'),
                         (1.25, pose(rest, hit, wind=8, head=6), 'OutQuad'), events=[[.15, 'Charge'], [.74, 'Hit']],
                         tracks={'1.Mouth.shows': [[0, 'Mouth_N'], [.64, 'Mouth_Dmg'], [1.1, 'Mouth_N']]}),
        'BackStep': motion((0, pose(rest, hit, wind=8)), (.2, pose(rest, hop, lean=6, wind=-16), 'OutQuad'),
                           (.38, pose(rest, hip=(-6, -24), wind=-6), 'InQuad'), (.5, pose(rest))),
        'Damage': motion((0, pose(rest)),
                         (.08, pose(rest, hip=(-30, -16), lean=19, head=13, wind=-24, at=(-16, 0)), 'OutCubic'),
                         (.26, pose(rest, hip=(-18, -26), lean=-8, head=-12, at=(-12, 0))), (.5, pose(rest)),
                         tracks=face('Dmg', 'Lose', 'Dmg') | {'torso.colour': [[0, '#ff8a7a'], [.3, '#ffffff']]}),
        'Run': running(rest),
        'OutBattleIdle': breathing(calm, 3.2),
        'Portrait': breathing(calm, 3.6, tracks={'1.Eye.shows': [[0, 'Eye_OP'], [2.9, 'Eye_CL'], [3.02, 'Eye_OP']]}),
        'SignaturePose': motion((0, pose(rest)), (.3, pose(rest, wound, wind=30), 'OutBack'), (.8, pose(rest, wound)),
                                (1.1, pose(rest))),
    }


def motions_without_weapon():
    kneel = dict(hip=(-14, -84), lean=-30, head=-20, footR=(-96, 4), footL=(50, 0), handR=(22, -102), handL=(40, -90),
                 weapon=-96, left=-100, float=(0, -215), wind=8)
    cheer = dict(hip=(0, -2), lean=5, head=5, footR=(-30, 0), footL=(30, 0), handR=(-74, 72), handL=(14, -70),
                 weapon=20, wind=14)
    happy = face('Win', 'Win', 'Win')
    return {
        'Dead': motion((0, pose()), (.16, pose(hip=(-26, -10), lean=22, head=16, wind=-20), 'OutCubic'),
                       (.55, pose(kneel, lean=-38), 'InQuad'), (.9, pose(kneel)), tracks=face('CL', 'Lose', 'Lose')),
        'Weary': breathing(body.STANCE | dict(hip=(0, -24), lean=-20, head=-6, weapon=-110), 1.4,
                           tracks=face('Lose', 'Lose', 'Lose')),
        'Character01Win': motion((0, pose()), (.2, pose(hip=(0, -44), lean=-14)),
                                 (.46, pose(cheer, at=(0, 70), footR=(-44, 44), footL=(20, 20), handL=(84, 60),
                                            wind=-6), 'OutQuad'),
                                 (.72, pose(cheer, hip=(0, -28), wind=36), 'InQuad'), (1, pose(cheer)), tracks=happy),
        'Character01WinEnd': breathing(body.STANCE | cheer, 1.6, tracks=face(None, 'Win', 'Win')),
    }


def animator():
    ready = [go('Character01Win', 'Win'), go('Run', 'Run'), go('SignaturePose', 'Buff')]
    ways, states = rigging.fighting_states(ready, lambda n: {'motion': 'Attack', 'speed': 1.3 if n == 1 else 1})
    for n in range(10):  # who hunts stays where it strikes
        states[f'Attack{n:02}']['next'] = [go('Idle', 'NoBackStep', at=1, fade=.08), go('BackStep', at=1, fade=.08)]
    flags = 'Action Attack Dead Run Running RunPig RunPigClean NoBackStep Appear BadStatus OutBattleIdle isBoss'.split()
    return {
        'parameters': dict.fromkeys(flags + [f'Skill{n}' for n in range(1, 7)], False)
        | dict.fromkeys(['RoleType', 'ModeNum', 'CharacterID'], 0)
        | dict.fromkeys(['BackStep', 'Win', 'Damage', 'Buff', 'MoveEnd'], 'trigger'),
        'states': {
            'Idle': {'next': [go('OutBattleIdle', 'OutBattleIdle', fade=0), *ways, go('Idle2', 'BadStatus', fade=.3)]},
            'Idle2': {'motion': 'Weary', 'next': [*ways, go('Idle', '!BadStatus', fade=.3)]},
            'OutBattleIdle': {'next': [go('Character01Win', 'Win'), go('Idle', '!OutBattleIdle')]},
            'Run': {'next': go('Idle', '!Run', fade=.2)},
            'DashStart': {'motion': 'Run', 'next': go('Run', at=1, fade=0)},
            'Dash': {'motion': 'Run', 'next': go('Idle', '!Run', fade=.2)},  # these four are of companions in a hunt
            'OsoujiDash': {'motion': 'Run', 'next': go('Idle', '!RunPigClean', fade=.2)},
            'IdleOsouji01': {'motion': 'Idle', 'next': [go('Run', 'Run'), go('OsoujiDash', 'RunPigClean')]},
            'AttackPigOsouji': {'motion': 'Attack', 'next': go('Idle', at=1)},
            'SignaturePose': {'next': [*states['Damage']['next']]},
            'Character01Win': {'next': go('Character01WinEnd', at=1)},
            'Character01WinEnd': {}, **states},
        'any': go('Dead', 'Dead', fade=.08)}


def slots():
    show, types = SHEET.show, ' '.join(grip[0] for grip in GRIPS.values()).split()

    def hair(part, chain, offset=(0, 0), **words):
        return {'attachments': {'Hair_Twin': show(part, bones=chain, grid=[1, 5], offset=offset, **words)}}

    def choice(names, **twins):
        return {'attachments': {name: show(name) for name in names}
                    | {twin: show(name) for twin, name in twins.items()}}

    def weapon(bone, page, *more):
        return {'bone': bone, 'page': page, 'pivot': GRIP, 'attachments': [*types, *more], 'shows': 'KAT'}

    return {
        'cape': show('cape', bones=body.CAPE, grid=[2, 6]), 'scarf': show('scarf', bones=body.SCARF, grid=[6, 1]),
        '1.Hair_Twin2': hair('farTail', body.TAIL, (118, 4), scale=[-.8, 1]), '1.Hair_Twin': hair('tail', body.TAIL),
        '1.Hair_Twin4': hair('farBraid', body.LOW, (102, 0), scale=[-1, 1]), 'mane': show('mane'),
        **body.limb(SHEET, 'L', 'arm', 'hand', 'thigh', 'foot', 'shin'),
        **body.limb(SHEET, 'R', 'thigh', 'foot', 'shin'),
        'skirt': show('skirt', bones=body.SKIRT, grid=[2, 4]), 'torso': show('torso'), 'face': show('face'),
        '1.Eye': choice(EYES, Eye_Op='Eye_OP', Eye_Cl='Eye_CL'), '1.Mouth': choice(MOUTHS), 'fringe': show('fringe'),
        '1.Eyebrow': choice(BROWS), 'hat': show('hat'), '1.Hair_Twin3': hair('braid', body.LOW),
        '2.WeaponL': weapon('Wpn_L', 'weapon'), **body.limb(SHEET, 'R', 'arm'),
        '3.WeaponR': weapon('Wpn_R', 'second', 'VIOR'),
        **body.limb(SHEET, 'R', 'hand'), '2.WeaponF': weapon('float', 'weapon')}


def rig():
    motions, sets = {}, {}
    for grip, (types, shown, *poses) in GRIPS.items():
        own = motions_with(*poses)
        swaps = {name: f'{name}.{grip}' for name in own} if motions else {}
        motions |= ({swaps[name]: rigging.like(name, motions[name], each) for name, each in own.items()} if swaps
                    else own)
        sets[grip] = {'motions': swaps, 'hides': [slot for hand, slot in SLOTS.items() if hand not in shown]}
        sets |= {name: {'like': grip} for name in types.split()}
    skins = 'All First Second Third Fourth Fifth Sixth Seventh Eighth Ninth Tenth'.split()
    return {'pages': {'body': {'size': SHEET.size}, 'weapon': {'size': WEAPON_PAGE}, 'second': {'size': WEAPON_PAGE}},
            'bones': rigging.bones_of(body.BONES), 'slots': slots(), 'skins': {name: {} for name in skins},
            'motions': motions | motions_without_weapon(), 'sets': sets, 'animator': animator()}
