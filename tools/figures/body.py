"""The bones of whatever walks upright, and its poses by where hands and feet are."""
import math

from figures import rigging

BONES = {
    'root': (None, 0, 0), 'hip': ('root', 0, -178), 'chest': ('hip', 0, -215), 'head': ('chest', 4, -318),
    'armR': ('chest', -27, -292), 'elbowR': ('armR', -27, -240), 'Wpn_R': ('elbowR', -27, -186),
    'armL': ('chest', 24, -292), 'elbowL': ('armL', 24, -240), 'Wpn_L': ('elbowL', 24, -186),
    'legR': ('hip', -15, -176), 'kneeR': ('legR', -15, -98), 'footR': ('kneeR', -15, -20),
    'legL': ('hip', 17, -176), 'kneeL': ('legL', 17, -98), 'footL': ('kneeL', 17, -20),
    'cape1': ('chest', -18, -305), 'cape2': ('cape1', -30, -215), 'cape3': ('cape2', -40, -120),
    'skirt1': ('hip', 0, -215), 'skirt2': ('skirt1', 0, -130),
    'scarf1': ('chest', -22, -312), 'scarf2': ('scarf1', -75, -305), 'scarf3': ('scarf2', -130, -300),
    'tail1': ('head', -56, -425), 'tail2': ('tail1', -80, -335), 'low1': ('head', -44, -352),
    'low2': ('low1', -52, -280),
    'float': ('root', 112, -262), 'Damage': ('chest', 0, -250), 'TR': ('root', -90, -400),
}
LIMBS = {'arm': ('armR', (-56, -318, 2, -220)), 'hand': ('elbowR', (-62, -260, 8, -164)),
         'thigh': ('legR', (-46, -202, 16, -76)), 'shin': ('kneeR', (-44, -120, 14, -4)),
         'foot': ('footR', (-38, -42, 36, 8))}
CAPE, SKIRT = ['cape1', 'cape2', 'cape3'], ['skirt1', 'skirt2']
SCARF, TAIL, LOW = ['scarf1', 'scarf2', 'scarf3'], ['tail1', 'tail2'], ['low1', 'low2']
TRAILING = {bone: .05 + .05 * i for chain in (CAPE, SKIRT, SCARF, TAIL, LOW) for i, bone in enumerate(chain)}
BEHIND = '#b0a4c4'  # tints the limbs of the far side
STANCE = dict(hip=(0, -8), lean=-3, head=3, footR=(-40, 0), footL=(42, 0), handR=(-18, -96), handL=(22, -96),
              weapon=0, left=0, wind=4, fall=0, at=(0, 0), float=(0, 0))


def limb(sheet, side, *parts):
    bones = {'arm': 'arm', 'hand': 'elbow', 'thigh': 'leg', 'shin': 'knee', 'foot': 'foot'}
    shade = {'colour': BEHIND} if side == 'L' else {}
    return {part + side: sheet.show(part, bone=bones[part] + side, **shade) for part in parts}


def reach(x, y, length, bend):
    """The directions of the two halves of a limb, from straight down, that bring its end to (x, y)."""
    direction = (math.degrees(math.atan2(x, -y)) + 110) % 360 - 110
    opening = math.degrees(math.acos(min(1, math.hypot(x, y) / length)))
    return direction + bend * opening, direction - bend * opening


def pose(*bases, **changes):
    """Feet count from the ground between them, hands from their shoulders; weapons point up at 0."""
    p = STANCE.copy()
    for each in (*bases, changes):
        p |= each
    tracks = {'root.turn': p['fall'], 'root.offset': p['at'], 'hip.offset': p['hip'], 'chest.turn': p['lean'],
              'head.turn': p['head'], 'float.offset': p['float']}
    for side, weapon in (('R', p['weapon']), ('L', p['left'])):
        upper, lower = reach(*p['hand' + side], 106, -1)
        tracks |= {f'arm{side}.turn': upper - p['lean'], f'elbow{side}.turn': lower - upper,
                   f'Wpn_{side}.turn': weapon - lower}
        x, lift = p['foot' + side]
        upper, lower = reach(x - BONES['leg' + side][1] - p['hip'][0], lift - 156 - p['hip'][1], 156, 1)
        tracks |= {f'leg{side}.turn': upper, f'knee{side}.turn': lower - upper,
                   f'foot{side}.turn': -lower - min(lift, 50) * .8}
    for chain, share in ((CAPE, .55), (SKIRT, .2), (SCARF, .1), (TAIL, .6), (LOW, .5)):
        tracks |= {f'{bone}.turn': -p['wind'] * share for bone in chain}
    tracks['cape1.turn'] -= p['lean'] * .7
    tracks['scarf1.turn'] = max(0, 42 - p['wind'] * 1.2)
    return tracks


def breeze(wind, height, rounds=1):
    """The cloth of a looping motion."""
    tracks = (rigging.ripple(SCARF, height * 2.2, 0, .3, rounds)
              | {'scarf1.turn': rigging.wave(height, max(8, 40 - wind), .2, rounds)})
    for chain, share in ((CAPE, .55), (SKIRT, .2), (TAIL, .6), (LOW, .5)):
        tracks |= rigging.ripple(chain, round(height * share * 1.5, 1), round(-wind * share), share / 3, rounds)
    return tracks


def motion(*keys, **words):
    return rigging.motion(*keys, trailing=TRAILING, **words)
