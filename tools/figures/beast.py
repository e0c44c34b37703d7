"""Whatever walks on four legs: wolves and deer on one rig, and the dragon on its own with the same motions."""
from figures import body, enemy, rigging
from figures.paint import *
from figures.rigging import ripple, wave

TAIL = ['tail1', 'tail2', 'tail3']


def legs(fore, hind):
    """Each is the place of the joint at the body and that of the knee."""
    return {name + side + part: (name + side if part else 'body', x + shift, y)
            for side, shift in (('R', 0), ('L', 30)) for name, joints in (('fore', fore), ('hind', hind))
            for part, (x, y) in zip(('', 'Knee'), joints)}


def leg_slots(sheet, side):
    shade = {'colour': body.BEHIND} if side == 'L' else {}
    return {name + side + part: sheet.show(name + part, bone=name + side + part, **shade)
            for name in ('hind', 'fore') for part in ('Knee', '')}


def motions(wings=()):
    def pose(at=(0, 0), pitch=0, neck=0, head=0, jaw=0, fore=0, knee=0, hind=0, hock=0, tail=0, wing=0):
        tracks = {'body.offset': at, 'body.turn': pitch, 'neck.turn': neck, 'head.turn': head, 'jaw.turn': -jaw}
        for side, share in (('R', 1), ('L', .75)):
            tracks |= {f'fore{side}.turn': fore * share - pitch, f'fore{side}Knee.turn': knee * share,
                       f'hind{side}.turn': hind - pitch, f'hind{side}Knee.turn': hock}
        return tracks | {f'{bone}.turn': -tail for bone in TAIL} | {f'{bone}.turn': wing for bone in wings}

    def idle(mode):
        length, low = [(2.2, {}), (1.3, dict(neck=-9, head=5, jaw=16)), (2.8, dict(neck=7, head=-6))][mode]
        sunk = low | dict(at=(2, -6), fore=-11, knee=20, hind=7, hock=-12, head=low.get('head', 0) - 4,
                          jaw=low.get('jaw', 0) + 6)
        return rigging.motion((0, pose(**low)), (length / 2, pose(**sunk)), (length, pose(**low)), loops=True,
                              tracks=ripple(TAIL, 7)
                              | {f'{wing}.turn': wave(10, lag=.1 * i) for i, wing in enumerate(wings)})

    return enemy.motions_of(
        pose, idle, coil=dict(at=(-30, -20), pitch=-7, neck=-10, head=12, jaw=10, fore=-8, knee=62, hind=34, hock=-30,
                              tail=12, wing=-12),
        strike=dict(at=(84, 22), pitch=6, neck=-16, head=14, jaw=36, fore=66, knee=-16, hind=-42, tail=-8, wing=30),
        rear=dict(at=(-16, 32), pitch=22, neck=10, head=20, jaw=32, fore=56, knee=-76, hind=6, tail=16, wing=-26),
        cast=dict(at=(18, -8), pitch=-4, neck=-20, head=18, jaw=40, fore=-20, knee=24, hind=-10, tail=14, wing=22),
        flinch=dict(at=(-30, 4), pitch=9, neck=14, head=10, jaw=22, fore=24, hind=14, tail=-12, wing=-18),
        fallen=dict(at=(0, -78), neck=-26, head=4, jaw=10, fore=52, knee=38, hind=72, hock=-6, tail=-10, wing=48))


def anchors(mouth, middle):
    return {'Wpn_L': ('head', *mouth), 'Wpn_R': ('head', *mouth), 'Damage': ('body', *middle)}


SHEET = rigging.Sheet(
    {'root': (None, 0, 0), 'body': ('root', -10, -150), 'neck': ('body', 40, -165), 'head': ('neck', 92, -206),
     'jaw': ('head', 108, -190), 'tail1': ('body', -112, -172), 'tail2': ('tail1', -165, -185),
     'tail3': ('tail2', -215, -205),
     **legs([(44, -150), (40, -78)], [(-88, -155), (-104, -74)]), **anchors((176, -190), (10, -150))},
    {'body': ('body', (-140, -240, 100, -84)), 'neck': ('neck', (-22, -284, 134, -84)),
     'head': ('head', (-6, -392, 204, -156)),
     'jaw': ('jaw', (90, -204, 188, -156)), 'tail': ('tail1', (-256, -268, -94, -130)),
     'fore': ('foreR', (8, -186, 80, -56)), 'foreKnee': ('foreRKnee', (16, -100, 86, 8)),
     'hind': ('hindR', (-136, -200, -36, -52)), 'hindKnee': ('hindRKnee', (-128, -96, -58, 8))}, width=640)


def rig():
    return enemy.rig(SHEET, {**leg_slots(SHEET, 'L'), 'tail': SHEET.show('tail', bones=TAIL, grid=[6, 2]),
                             'body': SHEET.show('body'),
                             **leg_slots(SHEET, 'R'), **{part: SHEET.show(part) for part in ('neck', 'jaw', 'head')}},
                     motions(), .0074)


def eye(x, y, hue, size=1):
    return moved(glow(0, 0, 26, hue, .9) + fill('M-13,-6Q4,-8 13,5Q-6,9 -13,-6Z', light(hue, .7))
                 + fill(oval(2, 0, 1.8, 5), INK), x, y, 0, size)


def marks(path, hue):
    return line(path, hue, 9, .25) + line(path, light(hue, .25), 3.2)


def paw(x, fur, claw):
    return (shape(f'M{x - 14},-80Q{x},-100 {x + 14},-80L{x + 10},-24Q{x + 34},-20 {x + 34},0H{x - 12}Q{x - 8},-40 {x - 14},-80Z', dark(fur, .15))
            + ''.join(fill(f'M{x + dx},-9q9,1 11,9h-11Z', claw) for dx in (8, 19, 29)))


def trunk(fur, hue, back):
    return {'body': (shape(f'M-124,-168Q-120,-196 -96,-196{back}Q92,-190 82,-130Q60,-96 20,-104{rags((20, -104), (-70, -130), 4, 12)}Q-122,-124 -124,-168Z', fur),
                     marks('M-44,-184q-10,18 0,38M-22,-188q-10,24 2,50M0,-186q-8,18 0,36', hue)),
            'fore': shape('M20,-150C18,-186 72,-186 70,-146L54,-76Q40,-58 26,-76L18,-100l6,2Z', fur),
            'hind': (shape('M-124,-156C-122,-200 -50,-200 -48,-144Q-50,-108 -90,-72Q-108,-56 -118,-78Q-108,-110 -124,-156Z', fur),
                     marks('M-76,-164q-22,-4 -22,16q4,16 20,8', hue))}


def wolf(hue, is_great=False):
    fur = mix('#34304c' if is_great else '#40344a', hue, .1)
    ruff = light(fur, .5 if is_great else .16)
    spikes = [(96, -250), (52, -274), (56, -250), (14, -256), (26, -232), (-12, -222), (12, -204), (-10, -178),
              (20, -172), (12, -138),
              (42, -144), (48, -104), (68, -124), (88, -94), (98, -128), (118, -122), (116, -190)]
    horns = shape('M98,-244Q70,-310 14,-318Q56,-288 72,-236ZM124,-244Q124,-300 88,-336Q104,-286 102,-242Z',
                  light(hue, .5)) if is_great else ''
    return trunk(fur, hue, rags((-96, -196), (40, -206), 5, -26 if is_great else -13, -6)) | {
        'neck': shape(f'M96,-250{locks(*spikes, bend=-4)}Z', ruff)
            + line('M56,-226l-20,-4M50,-190l-18,8M72,-160l-6,20', dark(ruff), 2.5),
        'head': (horns + shape('M104,-244L116,-294L134,-236Z', dark(fur))
                 + shape('M66,-226L62,-298L108,-246Q134,-244 146,-222L190,-208Q196,-196 186,-188L120,-186'
                 f'{locks((120, -186), (84, -164), (88, -180), (56, -176), (68, -196), (46, -208), (66, -226), bend=0)}Z', fur)
                 + fill('M72,-240L70,-280L94,-248Z', dark(hue, .45))
                 + fill('M124,-200L186,-200L184,-189L118,-187Z', ruff) + fill(oval(187, -204, 8, 7), INK)
                 + ''.join(fill(f'M{x},-189l4,{size}l5,{-size}Z', WHITE)
                           for x, size in [(134, 8), (148, 8), (168, 15)]), eye(126, -219, hue)),
        'jaw': shape('M100,-194L178,-188Q178,-174 160,-172L112,-164Z', ruff)
            + fill('M104,-196L170,-188L112,-180Z', dark(hue, .3)),
        'tail': (shape(f'M-104,-186Q-150,-214 -186,-214{locks((-186, -214), (-180, -230), (-242, -250), (-226, -212), (-240, -200), (-208, -182), (-212, -166), (-172, -160), (-168, -146), (-104, -160))}Z', fur),
                 glow(-214, -222, 40, hue, .7) + moved(fire(0, 0, 58, hue), -204, -206, -44)),
        'foreKnee': paw(40, fur, WHITE), 'hindKnee': paw(-104, fur, WHITE)}


def deer(hue):
    fur = mix('#7a7080', hue, .08)
    antlers = 'M92,-256Q56,-290 44,-350M70,-284L26,-296L12,-322M54,-314L82,-346L80,-374M106,-258Q130,-300 124,-364M122,-300L160,-322L168,-352'

    def hoof(x):
        return (shape(f'M{x - 13},-80Q{x},-98 {x + 13},-80L{x + 6},-20H{x - 6}Z', fur)
                + shape(f'M{x - 8},-22H{x + 8}L{x + 18},0H{x - 9}Z', LEATHER))

    tips = [(44, -350), (12, -322), (80, -372), (124, -364), (168, -352)]
    return trunk(fur, hue, 'Q-30,-184 40,-202') | {
        'neck': shape(f'M20,-190Q56,-210 68,-248L114,-220Q112,-170 100,-134{rags((100, -134), (40, -140), 3, 30)}Z',
                      light(fur, .3)),
        'head': (line(antlers, '#4a3438', 9) + shape('M78,-244Q48,-272 28,-258Q44,-228 76,-228Z', fur)
                 + shape('M68,-230Q74,-266 112,-258Q134,-246 176,-208Q180,-192 164,-188L104,-188Q68,-196 68,-230Z', fur)
                 + fill(oval(172, -203, 8, 7), INK),
                 eye(116, -226, hue, .9)
                 + ''.join(glow(x, y, 18, hue) + dot(x, y, 4, light(hue, .7)) for x, y in tips)),
        'jaw': shape('M102,-194L164,-190Q160,-178 112,-176Z', light(fur, .3)),
        'tail': shape('M-106,-188Q-140,-196 -156,-226Q-164,-176 -112,-162Z', light(fur, .4)), 'foreKnee': hoof(40),
        'hindKnee': hoof(-104)}


def sheep(hue):
    """One of those that are counted. It wears its number."""
    wool, skin = mix('#e8dcc8', hue, .06), '#4a3c48'

    def hoof(x):
        return (shape(f'M{x - 12},-80H{x + 12}L{x + 6},-20H{x - 6}Z', skin) + shape(f'M{x - 8},-22H{x + 8}L{x + 14},0H{x - 9}Z', INK))

    def fleece(*puffs):
        return ''.join(shape(oval(*puff), dark(wool, .2)) for puff in puffs) + ''.join(
            fill(oval(x + 3, y - 4, size - 5), wool) for x, y, size in puffs)

    parts = trunk(dark(wool, .2), hue, 'Q-30,-200 40,-206')
    return parts | {
        'hind': parts['hind'][0], 'body': parts['body'][0] + fleece((-84, -178, 26), (-50, -192, 27), (-14, -196, 26), (22, -192, 27), (46, -168, 26), (-88, -146, 26),
                                       (-52, -136, 27), (-14, -134, 27), (24, -138, 27)) + fill(oval(-18, -164, 46, 30), wool)
            + line('M-38,-148V-180M-26,-148V-180M-14,-148V-180M-2,-148V-180M-46,-154L8,-174', dark(hue, .3), 4),
        'neck': fleece((52, -176, 22), (70, -196, 24), (80, -222, 22)),
        'head': (shape('M74,-240Q34,-250 30,-224Q50,-208 78,-222Z', skin)
                 + shape('M66,-226Q70,-262 106,-258Q138,-250 176,-208Q180,-190 162,-186L104,-186Q68,-194 66,-226Z', skin)
                 + fleece((82, -254, 18), (104, -262, 17)) + fill(oval(170, -202, 6, 5), INK), eye(120, -226, hue, .9)),
        'jaw': shape('M102,-192L162,-188Q158,-176 112,-174Z', light(skin, .15)),
        'tail': fleece((-118, -178, 15), (-132, -170, 13)), 'foreKnee': hoof(40), 'hindKnee': hoof(-104)}


DRAGON = rigging.Sheet(
    {'root': (None, 0, 0), 'body': ('root', -10, -150), 'neck': ('body', 50, -180), 'head': ('neck', 112, -340),
     'jaw': ('head', 122, -326), 'tail1': ('body', -110, -150), 'tail2': ('tail1', -200, -110),
     'tail3': ('tail2', -280, -150),
     'wingR': ('body', 4, -216), 'wingL': ('body', 30, -226),
     **legs([(50, -150), (44, -78)], [(-80, -150), (-100, -74)]), **anchors((230, -326), (30, -190))},
    {'body': ('body', (-150, -264, 124, -66)), 'neck': ('neck', (6, -384, 156, -130)),
     'head': ('head', (10, -464, 260, -296)),
     'jaw': ('jaw', (98, -344, 240, -276)), 'tail': ('tail1', (-346, -290, -84, -64)),
     'wing': ('wingR', (-296, -516, 40, -190)),
     'fore': ('foreR', (8, -192, 92, -54)), 'foreKnee': ('foreRKnee', (14, -104, 108, 8)),
     'hind': ('hindR', (-142, -206, -16, -50)), 'hindKnee': ('hindRKnee', (-130, -100, -36, 8))}, width=800)


def dragon_rig():
    show = DRAGON.show
    return enemy.rig(DRAGON, {'wingL': show('wing', bone='wingL', turn=-34, scale=.86, colour=body.BEHIND),
                              **leg_slots(DRAGON, 'L'),
                              'tail': show('tail', bones=TAIL, grid=[8, 4]), 'body': show('body'),
                              'wingR': show('wing'), 'neck': show('neck'),
                              **leg_slots(DRAGON, 'R'), 'jaw': show('jaw'), 'head': show('head')},
                     motions(['wingR', 'wingL']), .0064)


def dragon(hue):
    hide, belly, horn = mix('#38203c', hue, .13), mix('#b8804c', hue, .35), '#e8d0a8'

    def spines(*places):
        return ''.join(moved(shape('M-13,6Q-10,-16 -16,-34Q10,-20 14,6Z', dark(hue, .25)), *place) for place in places)

    def scales(*places):
        return line(''.join(f'M{x},{y}q7,9 14,0q7,9 14,0' for x, y in places), light(hide, .18), 2)

    def foot(x):
        return (shape(f'M{x - 20},-78Q{x},-106 {x + 20},-78L{x + 16},-30Q{x + 44},-26 {x + 44},0H{x - 20}Q{x - 12},-40 {x - 20},-78Z', hide)
                + ''.join(shape(f'M{x + dx},-15q15,0 19,15h-19Z', horn) for dx in (2, 20, 37)))

    fingers = 'M4,-216L-4,-330L-40,-462M-40,-462Q-170,-490 -284,-412M-40,-462Q-160,-420 -232,-300M-40,-462Q-110,-370 -128,-246'
    return {
        'body': spines((-104, -190, -40), (-70, -212, -24), (-32, -224, -10))
            + shape('M-134,-150C-120,-230 0,-240 70,-220C124,-190 120,-110 60,-88C0,-66 -126,-84 -134,-150Z', hide)
        + shape('M96,-196C122,-150 104,-104 60,-88C20,-74 -50,-78 -90,-98C0,-100 70,-120 96,-196Z', belly)
        + line('M84,-166l24,8M66,-140l30,18M40,-120l20,30M8,-108l8,26M-26,-102l2,20', dark(belly), 2.5)
            + scales((-30, -190), (-16, -170), (-36, -150), (-8, -138)),
        'neck': (spines((44, -236, -66), (58, -274, -74), (64, -312, -66), (80, -346, -44))
                 + shape('M24,-186Q66,-240 60,-300Q66,-366 120,-364L138,-322Q112,-300 130,-250Q144,-196 106,-146Q50,-140 24,-186Z', hide)
                 + shape('M138,-322Q112,-300 130,-250Q144,-196 106,-146L84,-150Q116,-200 102,-254Q90,-300 112,-326Z',
                         belly)
                 + line('M100,-298l22,2M100,-270l24,-2M105,-242l27,-2M106,-214l27,4M100,-186l24,10', dark(belly), 2.5)
                 + scales((66, -270), (62, -230), (54, -200)), glow(114, -226, 40, hue, .7, 70)),
        'head': (shape('M128,-376Q116,-424 72,-454Q96,-412 100,-372Z', dark(horn))
                 + shape('M96,-350L40,-356L76,-334L50,-314L100,-316Z', dark(hue, .25))
                 + shape('M84,-346Q92,-386 136,-382L168,-376L178,-362L222,-356L234,-374L240,-352Q252,-340 242,-322L140,-322Q110,-300 92,-316Z', hide)
                 + shape('M120,-374Q84,-416 22,-418Q70,-392 94,-354Z', horn)
                 + ''.join(fill(f'M{x},-324l5,{size}l6,{-size}Z', WHITE)
                           for x, size in [(156, 9), (174, 11), (194, 10), (218, 19)])
                 + line('M132,-368L172,-354', INK, 4), eye(150, -352, hue, 1.2) + glow(230, -343, 10, hue)
                 + dot(230, -343, 2.5, light(hue))),
        'jaw': (shape('M108,-330L230,-322Q230,-304 204,-302L176,-298L160,-284L152,-298L128,-286Z', hide),
                fill('M128,-328L222,-322L140,-312Z', light(hue, .2))),
        'wing': fade('M4,-216L-4,-330L-40,-462Q-170,-490 -284,-412Q-216,-390 -232,-300Q-160,-322 -128,-246Q-76,-270 -50,-206Z', dark(hue, .72), dark(hue, .45), dark(hue, .1))
        + line(fingers, hide, 8) + line('M4,-216L-4,-330L-40,-462', hide, 19)
            + shape('M-50,-466Q-40,-500 -10,-504Q-28,-484 -28,-458Z', horn),
        'tail': (spines((-140, -166, -24), (-180, -142, -22), (-224, -134, 10))
                 + shape('M-100,-190Q-150,-160 -200,-134Q-270,-120 -286,-206L-298,-204Q-304,-84 -204,-80Q-150,-80 -100,-104Z', hide),
                 glow(-292, -226, 52, hue, .8) + fire(-292, -192, 86, hue)),
        'fore': shape('M18,-150C16,-196 84,-196 82,-146L66,-76Q44,-52 24,-76Z', hide) + scales((34, -156), (36, -132)),
        'hind': shape('M-132,-150C-128,-210 -28,-210 -26,-136Q-30,-96 -84,-68Q-108,-52 -122,-78Z', hide)
            + scales((-104, -164), (-76, -150), (-100, -130), (-76, -116)),
        'foreKnee': foot(44), 'hindKnee': foot(-100)}
