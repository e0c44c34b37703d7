"""Enemies that walk upright, as if on strings: toys, scarecrows and empty armour."""
from figures import body, enemy, rigging
from figures.beast import eye
from figures.paint import *

SHEET = rigging.Sheet(body.BONES, body.LIMBS | {
    'arm': ('armR', (-72, -336, 14, -220)), 'cape': ('cape1', (-132, -400, 44, -44)),
    'skirt': ('skirt1', (-88, -232, 84, -70)),
    'torso': ('chest', (-62, -338, 64, -190)), 'head': ('head', (-112, -560, 136, -296)),
    'weapon': ('Wpn_R', (-104, -470, 70, -70))})
SLUMP = dict(hip=(0, -16), lean=-9, head=-3, handR=(40, -80), weapon=-44, handL=(40, -88))
STRAW, SACK, IRON = '#dcb458', '#b89468', '#5c6480'


def without(*slots):
    return {slot: {slot: {'rect': [0, 0, 1, 1]}} for slot in slots}


# What a raid's boss looks like once its first, second or both companions are beaten.
SKINS = {'Full': {}, 'A': without('cape'), 'B': without('weapon'), 'AB': without('cape', 'weapon')}


def pose(**changes):
    return body.pose(SLUMP, **changes)


def idle(mode):
    length, jerk = [(2.2, dict(head=-12, hip=(4, -26), handL=(50, -66))),
                    (1.3, dict(lean=-17, head=8, hip=(8, -36), weapon=-58)),
                    (2.6, dict(at=(0, 16), hip=(0, -2), head=16, handL=(70, -10), footL=(40, 20)))][mode]
    return body.motion((0, pose()), (length * .4, pose(**jerk), 'OutBack'), (length, pose()), loops=True,
                       tracks=body.breeze(6, 5))


def rig():
    show = SHEET.show
    motions = enemy.motions_of(
        pose, idle, coil=dict(hip=(-20, -20), lean=12, head=-8, handR=(-34, 90), weapon=62, handL=(80, -10), wind=-8),
        strike=dict(hip=(40, -42), lean=-26, head=14, footR=(-70, 0), footL=(108, 0), handR=(92, -46), weapon=-114,
                    handL=(-60, -50), wind=40),
        rear=dict(at=(0, 30), hip=(0, 0), lean=10, head=18, footR=(-24, 4), footL=(24, 18), handR=(-78, 62), weapon=18,
                  handL=(84, 58), wind=28),
        cast=dict(hip=(18, -24), lean=-16, head=8, footL=(70, 0), handR=(104, 0), weapon=-62, handL=(100, 20), wind=44),
        flinch=dict(hip=(-30, -14), lean=22, head=24, handR=(70, -30), weapon=-20, handL=(80, -20), wind=-24),
        fallen=dict(hip=(-20, -122), lean=-52, head=-34, footR=(90, 0), footL=(120, 0), handR=(30, -90), weapon=-94),
        motion=body.motion)
    return enemy.rig(SHEET, {
        'cape': show('cape', bones=body.CAPE, grid=[2, 6]),
        **body.limb(SHEET, 'L', 'hand', 'arm', 'thigh', 'foot', 'shin'),
        **body.limb(SHEET, 'R', 'thigh', 'foot', 'shin'), 'skirt': show('skirt', bones=body.SKIRT, grid=[2, 3]),
        'torso': show('torso'),
        'head': show('head'), 'weapon': show('weapon'), **body.limb(SHEET, 'R', 'hand', 'arm')}, motions, .0062) | {'skins': SKINS}


def held(solid, shining=''):
    """Drawn around its grip."""
    return tuple(moved(each, *body.BONES['Wpn_R'][1:]) for each in (solid, shining))


def stitches(path, colour=INK):
    return line(path, colour, 2) + f'<g stroke-dasharray="2 8">{line(path, colour, 11).replace("round", "butt", 1)}</g>'


def frame(coat, limb, joint, hem=-130, width=20):
    """A jointed body in a ragged coat."""
    def bone(x, top, bottom, colour):
        return line(f'M{x},{top}V{bottom}', colour, width) + shape(oval(x, top, width * .62), joint)

    return {'arm': bone(-27, -292, -240, coat) + shape(oval(-27, -294, 20, 18), coat),
            'hand': bone(-27, -240, -196, limb) + shape(oval(-27, -186, 15), joint),
            'thigh': bone(-15, -176, -98, limb), 'shin': bone(-15, -98, -24, limb),
            'foot': shape('M-28,-30H-3Q2,-22 18,-20Q32,-14 28,0H-30Z', LEATHER),
            'skirt': shape(f'M-28,-220H29L62,{hem}{rags((62, hem), (-68, hem), 6, 24)}Z', dark(coat, .12)),
            'torso': line('M4,-330V-300', limb, 16)
                + shape('M-40,-304Q0,-322 40,-304Q46,-260 30,-204H-30Q-44,-260 -40,-304Z', coat)
                + line('M-28,-210H29', LEATHER, 13)}


def cloak(colour):
    return fade(f'M-40,-314Q0,-326 30,-308L28,-90{rags((28, -90), (-120, -84), 6, 30)}Q-96,-220 -40,-314Z', colour,
                dark(colour, .45))


def doll(hue):
    dress, yarn = mix('#6a3058', hue, .12), '#a83838'
    parts = frame(dress, '#d8bca0', '#c8a488', -122)

    def button(x, size):
        return (glow(x, -376, size * 2.2, hue, .7) + dot(x, -376, size, INK)
                + line(oval(x, -376, size - 3) + f'M{x - 4},-380l8,8m0,-8l-8,8', light(hue), 2.5))

    return parts | {
        'skirt': parts['skirt'] + shape('M-6,-216H26L44,-140H-16Z', '#d8c8b4') + stitches('M-46,-160h26v26'),
        'torso': parts['torso'] + shape('M12,-300l-30,-14v30ZM12,-300l30,-14v30Z', dark(hue, .2)),
        'head': (line('M-50,-420Q-96,-400 -90,-322M-50,-410Q-76,-380 -68,-312M66,-420Q104,-400 98,-330', yarn, 15)
                 + shape(oval(10, -382, 68, 64), '#e0c4a4')
                 + shape(f'M-62,-384C-70,-474 88,-474 80,-396{rags((80, -404), (-62, -400), 7, -24)}Z', yarn)
                 + stitches('M-4,-344Q28,-326 58,-346')
                 + shape('M-30,-448l-42,-34l-6,48ZM-30,-448l18,-50l28,38Z', dark(hue, .2)),
                 button(0, 17) + button(50, 12)),
        'weapon': held(shape('M-7,40L0,-230L7,40Z', light(STEEL)) + line(oval(0, 56, 8, 18), STEEL, 5),
                       line('M0,66Q-50,100 -56,50T-40,-10', hue, 3))}


def soldier(hue):
    coat = mix('#982c38', hue, .1)
    parts = frame(coat, '#dcd0c0', '#c89868', -176, 24)
    return parts | {
        'cape': line('M-36,-262H-84', GOLD, 10) + line(oval(-98, -284, 15, 20) + oval(-98, -240, 15, 20), GOLD, 9),
        'torso': parts['torso'] + line('M-30,-300L26,-218M34,-300L-22,-218', WHITE, 9) + shape(oval(0, -256, 9), GOLD),
        'arm': parts['arm'] + shape(f'M-52,-304Q-27,-326 -2,-304{rags((-2, -300), (-52, -300), 5, 18)}Z', GOLD),
        'head': (shape('M-42,-410H62V-340Q58,-318 10,-318Q-42,-318 -42,-346Z', '#e0b890')
                 + dot(-10, -350, 11, '#d05048') + shape('M12,-344H54V-322H12Z', INK)
                 + line('M18,-338H50', WHITE, 6) + shape('M52,-378l30,16l-30,6Z', '#d08060')
                 + shape('M-46,-402L-56,-506Q10,-522 74,-506L64,-410L96,-394Q10,-392 -46,-402Z', '#262040')
                 + line('M-46,-420Q10,-404 62,-424', GOLD, 5) + shape(star(24, -464, 22, 10, 6), GOLD)
                 + shape(flame(30, -508, 44), hue), eye(6, -378, hue) + eye(46, -380, hue, .7)),
        'weapon': held(line('M0,70V-60', WOOD, 19) + line('M0,-60V-170', IRON, 11)
                       + shape('M4,-160V-262L18,-176Z', light(STEEL)) + line('M-8,-60H8', GOLD, 6))}


def scarecrow(hue, crown=None):
    """A crown of False is one that has been lost."""
    coat = mix('#4c4434' if crown is None else '#4a2c50', hue, .08)
    parts = frame(coat, WOOD, STRAW, -124, 15)
    hats = {None: shape('M-100,-404Q-60,-440 -36,-440L0,-516L54,-442Q100,-444 126,-414Q10,-426 -100,-404Z',
                        dark(STRAW, .3)) + line('M-36,-442Q10,-432 54,-444', coat, 10),
            True: shape('M-46,-424L-66,-510L-26,-470L6,-532L36,-472L82,-510L64,-424Q10,-410 -46,-424Z', GOLD)
                + shape(star(8, -450, 15, 10), hue),
            False: ''.join(fire(x, -420, size, hue) for x, size in [(-30, 84), (48, 76), (8, 128)])}
    fork = line('M0,100V-190M-30,-264V-210Q0,-170 30,-210V-264M0,-190V-274', IRON, 8) + line('M0,100V-170', WOOD, 11)
    scythe = line('M0,104V-250', WOOD, 12) + shape('M-16,-262Q60,-286 88,-170Q50,-230 -12,-226Z', light(IRON))
    return parts | {
        'cape': '' if crown is None else cloak('#70243c'), 'weapon': held(fork if crown is None else scythe),
        'torso': parts['torso'] + shape('M-22,-270h30v30h-30Z', SACK) + stitches('M-22,-270h30v30')
            + shape(star(4, -312, 50, 20, 9), STRAW).replace('<path', '<path transform="matrix(1 0 0 .5 0 -156)"'),
        'head': (shape(star(6, -392, 90, 56, 13), STRAW)
                 + shape('M-50,-390C-52,-456 72,-456 72,-388Q70,-338 30,-326L40,-308H-16L-8,-326Q-48,-340 -50,-390Z',
                         SACK)
                 + line('M-10,-326H32', WOOD, 6) + hats[crown]
                 + fill('M-22,-398L16,-382L-10,-366ZM66,-398L36,-382L58,-366Z', INK),
                 glow(-4, -381, 24, hue) + glow(53, -381, 20, hue) + dot(-4, -381, 5, WHITE) + dot(53, -381, 4, WHITE)
                 + fill('M-18,-356l14,6l8,-6l10,8l10,-8l10,7l9,-7l15,-2Q26,-314 -18,-356Z', light(hue, .2)))}


def armour(hue, is_great=False):
    steel = mix('#444868' if is_great else IRON, hue, .08)
    trim = GOLD if is_great else STEEL
    parts = frame(steel, steel, light(steel, .2), -150, 29)
    crest = (shape('M-40,-410Q-104,-420 -96,-510Q-74,-452 -30,-446ZM56,-414Q120,-424 108,-510Q90,-454 48,-446Z',
                   '#e0cca8') if is_great
             else shape('M14,-450Q0,-520 -60,-500Q-100,-480 -98,-410Q-60,-470 -10,-446Z', dark(hue, .3)))
    key = line('M0,50V-250M0,-240H46M0,-210H32M0,-180H46', GOLD, 16) + line(oval(0, 76, 24), GOLD, 11)
    axe = (line('M0,100V-250', WOOD, 11)
           + shape('M0,-278L9,-236Q40,-236 56,-260Q80,-200 56,-150Q40,-186 0,-186L-34,-210L-8,-230Z',
                   light(steel, .45)))
    return parts | {
        'cape': cloak(dark(hue, .62)), 'weapon': held(key if is_great else axe),
        'foot': shape('M-30,-32H0L32,-6V0H-30Z', steel),
        'arm': parts['arm'] + shape('M-58,-268Q-27,-280 2,-268L-2,-290H-54Z', steel)
            + shape('M-62,-284Q-62,-326 -27,-326T6,-284Q-27,-296 -62,-284Z', steel)
                + line('M-58,-287Q-27,-298 3,-287', trim, 4),
        'skirt': shape('M-6,-216H26L32,-110L12,-88L-10,-110Z', dark(hue, .55))
            + shape('M-30,-220H0L-8,-150L-60,-160ZM22,-220H31L56,-164L36,-154Z', steel)
                + line('M-46,-190L-4,-182M-57,-163L-9,-153', trim, 3),
        'torso': (shape('M-46,-308Q0,-326 46,-308Q62,-262 30,-226V-204H-30V-226Q-52,-260 -46,-308Z', steel)
                  + line('M16,-312Q28,-268 12,-228M-30,-226H30', trim, 3.5),
                  glow(19, -272, 30, hue) + fill(star(19, -272, 13, 6), light(hue, .6))),
        'head': (crest + shape('M-44,-396C-44,-474 64,-474 66,-396L72,-346L32,-322L-46,-342Z', steel)
                 + fill('M-14,-398L68,-400L69,-378L42,-374L40,-336H28L24,-374L-12,-380Z', INK)
                 + line('M-42,-406Q20,-416 66,-408M32,-412Q30,-440 16,-452', trim, 4),
                 eye(8, -388, hue, .9) + eye(52, -389, hue, .7) + glow(6, -320, 22, hue, .8))}


def steward(hue):
    parts = frame('#2c2440', '#241c34', WHITE, -110)
    candles = [(-62, -430), (8, -474), (80, -430)]
    return parts | {
        'cape': cloak('#58203a'),
        'torso': parts['torso'] + shape('M-6,-312H30L14,-222Z', WHITE)
            + shape('M12,-302l-20,-10v20ZM12,-302l20,-10v20Z', dark(hue, .2)) + line('M-20,-240q12,16 28,4', GOLD, 3),
        'head': (line('M8,-320V-440M-62,-400Q-60,-360 8,-366Q78,-360 80,-400M-76,-398h28M66,-398h28', GOLD, 9)
                 + ''.join(line(f'M{x},{y + 4}v24', WHITE, 15) for x, y in candles)
                 + shape('M-30,-410Q10,-440 52,-410Q60,-350 16,-322Q-34,-346 -30,-410Z', '#ece0d0')
                 + fill('M-16,-392Q0,-398 10,-380Q-8,-376 -16,-392ZM48,-392Q34,-398 26,-380Q42,-376 48,-392Z', INK)
                 + line('M0,-352Q18,-340 34,-354', INK, 2.5), ''.join(glow(x, y - 24, 44, hue, .8)
                         + fire(x, y - 4, 50, hue) for x, y in candles) + dot(0, -386, 3, hue) + dot(36, -386, 3, hue)),
        'weapon': held(line('M0,30V-30', LEATHER, 14) + shape('M-10,-28V-262Q40,-200 26,-28Z', light(STEEL))
                       + line('M-18,-28H32', GOLD, 8))}


def pedlar(hue):
    coat = mix('#38484c', hue, .08)
    return frame(coat, LEATHER, SACK, -104) | {
        'cape': (shape('M-120,-350Q-70,-376 -24,-340V-180Q-76,-160 -122,-186Z', WOOD)
                 + line('M-118,-376H-40', '#8c3444', 32) + line('M-120,-300H-26M-120,-230H-26', LEATHER, 8)
                 + line('M-104,-180v24M-66,-172v34', SACK, 2), ''.join(glow(x, y, 26, hue)
                         + fill(oval(x, y, 9, 13), light(hue, .5)) for x, y in [(-104, -144), (-66, -126)])),
        'head': (shape(oval(8, -372, 54, 56), INK)
                 + shape('M-10,-400H58L128,-336Q70,-352 40,-340Q-10,-340 -10,-400Z', '#e0d0b4') + dot(24, -378, 13, INK)
                 + shape('M-104,-392Q-50,-430 -36,-436L-22,-500Q20,-516 50,-494L60,-438Q104,-430 128,-404Q10,-416 -104,-392Z', coat) + line('M-34,-442Q10,-432 58,-444', '#8c3444', 12),
                 glow(24, -378, 26, hue) + dot(25, -378, 6, light(hue, .7))),
        'weapon': held(line('M0,100V-230Q4,-272 36,-264Q56,-256 52,-230', WOOD, 10)
                       + shape('M30,-186Q34,-230 52,-230T74,-186Z', GOLD), glow(52, -182, 26, hue))}


def surveyor(hue):
    coat, paper = mix('#5c6440', hue, .06), '#f0e4c4'
    rod = ''.join(line(f'M0,{y}v-34', colour, 12) for y, colour in zip(range(96, -250, -38), ['#c83c3c', WHITE] * 5))
    return frame(coat, '#38402c', SACK, -118) | {
        'cape': (shape('M-96,-330l22,-12l50,150l-24,10ZM-70,-344l22,-8l40,150l-22,8Z', paper)
                 + line('M-90,-276l34,-12M-66,-300l30,-10', '#8c3444', 6) + line('M-30,-316L-96,-214', LEATHER, 7)),
        'head': (shape(oval(10, -374, 50, 54), '#e4bc98') + fill('M-36,-360Q-26,-318 12,-318Q44,-320 54,-346Q14,-332 -36,-360Z', '#8c8478')
                 + shape('M22,-372Q40,-366 66,-356Q50,-344 24,-348Z', '#d8a080')
                 + shape('M-64,-402Q10,-424 84,-402Q92,-392 84,-390H-64Q-74,-394 -64,-402Z', coat)
                 + shape('M-40,-404C-42,-476 62,-476 60,-404Z', coat) + line('M-40,-410Q10,-422 60,-410', '#8c3444', 8)
                 + line(oval(-4, -376, 15) + oval(40, -376, 15) + 'M11,-378H25', GOLD, 5),
                 glow(-4, -376, 22, hue, .7) + glow(40, -376, 22, hue, .7) + dot(-2, -376, 5, INK) + dot(42, -376, 5, INK)),
        'weapon': held(rod + shape('M-8,-250L0,-286L8,-250Z', STEEL))}


def clock(hue, is_midnight=False):
    """Noon and midnight in one case, until midnight is left. Both hands point up."""
    wood = mix('#5c3430', hue, .08)
    parts = frame(wood, WOOD, GOLD, -126, 24)
    numerals = ''.join(line(f'M{x1:.1f},{y1:.1f}L{x2:.1f},{y2:.1f}', INK, 6 if hour % 3 == 0 else 3) for hour in range(12)
                       for (x1, y1), (x2, y2) in [(around(10, -402, 62, hour * 30), around(10, -402, 74, hour * 30))])
    return parts | {
        'cape': cloak('#28205c'),
        'torso': parts['torso'] + shape('M-26,-300H28V-216H-26Z', '#241a34') + line('M1,-296V-240', GOLD, 4) + shape(oval(1, -232, 14), GOLD),
        'head': (shape('M-86,-330L-70,-300H90L106,-330Z', wood) + shape(oval(10, -402, 100), GOLD) + shape(oval(10, -402, 84), '#fff2cc')
                 + fill(oval(10, -402, 84) if is_midnight else 'M10,-486a84,84 0 0 0 0,168Z', '#3c3c88') + numerals
                 + fill('M-28,-436a26,26 0 1 0 12,44a22,24 0 0 1 -12,-44Z', '#dce4ff')
                 + (''.join(dot(x, y, 5, WHITE) for x, y in [(52, -436), (66, -396), (44, -368), (30, -414)]) if is_midnight
                    else shape(star(50, -410, 24, 14, 9), '#ffb040'))
                 + shape('M-40,-488L10,-552L60,-488Q10,-506 -40,-488Z', wood) + shape(oval(10, -526, 9), GOLD)
                 + shape('M4,-402L1,-452L10,-480L19,-452L16,-402Z', GOLD if is_midnight else INK) + shape(oval(10, -402, 10), GOLD),
                 glow(10, -402, 44, hue, .6)),
        'weapon': held(line('M0,90V-190', dark(STEEL, .3), 10) + shape('M0,-286L30,-214L10,-190H-10L-30,-214Z', light(STEEL, .3))
                       + line(oval(0, -166, 16), GOLD, 7), glow(0, -230, 40, hue, .6))}
