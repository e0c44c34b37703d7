"""What the rigs of all enemies share. They are drawn facing right, like everything else, and the rig turns them."""
from figures import rigging
from figures.rigging import go

STRIKE_TIMES = 0, .2, .55, .74, 1.15
BETWEEN_BITES = .26


def motions_of(pose, idle, coil, strike, rear, cast, flinch, fallen, motion=rigging.motion):
    """`pose` makes tracks of the poses, which are its arguments; `idle` gives a loop for a mode from 0 to 2."""
    def attack(wound, hit):
        keys = zip(STRIKE_TIMES, [{}, wound, wound, hit, hit], ['Linear', 'OutQuad', 'Linear', 'InCubic', 'Linear'])
        return motion(*[(time, pose(**each), ease) for time, each, ease in keys], events=[[.2, 'Active'], [.73, 'Hit']])

    def bites(wound, hit, count=4):
        first, times = STRIKE_TIMES[3], [round(STRIKE_TIMES[3] + BETWEEN_BITES * n, 2) for n in range(count)]
        keys = [(0, pose()), (.2, pose(**wound), 'OutQuad'), (.55, pose(**wound))]
        for time in times:
            keys += [(time - BETWEEN_BITES / 2, pose(**wound), 'OutQuad')] if time > first else []
            keys += [(time, pose(**hit), 'InCubic')]
        return motion(*keys, (times[-1] + .3, pose(**hit)),
                      events=[[.2, 'Active'], *([round(time - .01, 2), 'Hit'] for time in times)])

    rest, shiver = pose(), {'root.offset': rigging.wave([4, 0], rounds=16)}
    return {
        'Idle': idle(0), 'Idle1': idle(1), 'Idle2': idle(2), 'Strike': attack(coil, strike), 'Cast': attack(rear, cast),
        'Bites': bites(coil, strike),
        'BackStep': motion((0, pose(**strike)), (.45, rest)),
        'Damage': motion((0, rest), (.07, pose(**flinch), 'OutCubic'), (.45, rest)),
        'Dead': motion((0, rest), (.1, pose(**flinch), 'OutCubic'), (.7, pose(**fallen), 'InQuad')),
        'Skill06': motion((0, rest), (.35, pose(**coil)), (.65, pose(**rear), 'OutBack'), (1.6, pose(**rear)),
                          (2, rest),
                          events=[[.65, 'PlayGimmick']], tracks=shiver),
        'Appear': motion((0, pose(**fallen)), (.4, pose(**rear), 'OutBack'), (.8, rest), events=[[.1, 'Appear']])}


def animator():
    def attack_of(n):
        return {'motion': 'Bites' if n == 3 else 'Cast' if n and n % 2 == 0 else 'Strike'}

    ways, states = rigging.fighting_states([], attack_of)
    modes = {'Idle': 'ModeNum < 1', 'Idle1': 'ModeNum == 1', 'Idle2': 'ModeNum == 2', 'Idle3': 'ModeNum > 2'}
    idles = {name: {'motion': 'Idle1' if name == 'Idle3' else name,
                    'next': ways + [go(other, when, fade=.3) for other, when in modes.items() if other != name]}
                 for name in modes}
    # A howl may cut an attack short, which is over only when it has stepped back.
    howl = {'next': [go('BackStep', 'Attack', '!Action', at=1), go('Idle', at=1)]}
    return {'parameters': dict.fromkeys(['Action', 'Attack', 'Skill1', 'Dead', 'isBoss'], False)
                | {'RoleType': 0, 'ModeNum': 0}
            | dict.fromkeys(['BackStep', 'Damage', 'MoveEnd', 'Howling'], 'trigger'),
            'states': idles | states | {'Skill06': howl, 'Appear': {'next': 'Idle'}},
            'any': [go('Dead', 'Dead', fade=.06), go('Skill06', 'Howling', '!Dead')]}


def rig(sheet, slots, motions, scale):
    bones = {name: (parent or 'facing', x, y) for name, (parent, x, y) in sheet.bones.items()}
    for motion in motions.values():
        motion['tracks']['facing.scale'] = [-1, 1]
    return {'scale': scale, 'pages': {'body': {'size': sheet.size}},
            'bones': rigging.bones_of({'facing': (None, 0, 0)} | bones),
            'slots': slots, 'motions': motions, 'animator': animator()}
