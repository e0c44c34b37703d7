"""Whatever hovers: a moth, and the flame that has left with its lantern."""
from figures import enemy, rigging
from figures.paint import *
from figures.rigging import ripple, wave

TRAIL = ['trail1', 'trail2', 'trail3']
SHEET = rigging.Sheet(
    {'root': (None, 0, 0), 'body': ('root', 0, -190), 'wingR': ('body', -18, -195), 'wingL': ('body', 18, -195),
     'trail1': ('body', 0, -150), 'trail2': ('trail1', -4, -95), 'trail3': ('trail2', -10, -40),
     'Damage': ('body', 0, -185), 'Wpn_L': ('body', 60, -190), 'Wpn_R': ('body', 60, -190)},
    {'body': ('body', (-84, -344, 90, -116)), 'wing': ('wingR', (-196, -330, -4, -62)),
     'trail': ('trail1', (-62, -170, 50, -14)),
     'halo': ('body', (-110, -300, 110, -80))}, width=512, flat=['halo'])


def pose(at=(0, 0), tilt=0, size=1, wing=0, trail=0):
    return ({'body.offset': at, 'body.turn': tilt, 'body.scale': (size, size), 'wingR.turn': -wing, 'wingL.turn': wing}
            | {f'{bone}.turn': trail for bone in TRAIL})


def idle(mode):
    length, beats, drift = [(2.4, 4, [0, 14]), (1.6, 4, [0, 20]), (3, 4, [16, 10])][mode]
    wings = {'wingR.turn': wave(9, rounds=beats), 'wingL.turn': wave(-9, rounds=beats)}
    wings |= {f'wing{side}.scale': wave([.17, 0], [.86, 1], .2, beats) for side in 'RL'}
    return {'length': length, 'loops': True, 'tracks': wings | ripple(TRAIL, 9, rounds=2) | {
        'body.offset': wave(drift), 'body.turn': wave(4, lag=.25), 'halo.alpha': wave(.2, .8, rounds=3)}}


def rig():
    show = SHEET.show
    motions = enemy.motions_of(
        pose, idle, coil=dict(at=(-44, 34), tilt=16, wing=28, trail=12),
        strike=dict(at=(104, -34), tilt=-32, wing=-24, trail=-20),
        rear=dict(at=(0, 46), size=1.16, wing=30), cast=dict(at=(22, 0), tilt=-10, size=.94, wing=-26, trail=-12),
        flinch=dict(at=(-38, 10), tilt=24, size=.9, wing=-20, trail=18),
        fallen=dict(at=(-10, -126), tilt=68, size=.85, wing=-44, trail=8))
    return enemy.rig(SHEET, {'halo': show('halo', additive=True, scale=1.5),
                             'wingL': show('wing', bone='wingL', scale=[-.86, .96]),
                             'trail': show('trail', bones=TRAIL, grid=[2, 6]), 'wingR': show('wing'),
                             'body': show('body')}, motions, .0086)


def moth(hue):
    wing, fur = mix('#463860', hue, .14), '#d8c8b4'

    def spot(x, y, size):
        return (glow(x, y, size * 1.9, hue, .6) + dot(x, y, size, light(hue)) + dot(x, y, size * .66, INK)
                + dot(x + 2, y - 2, size * .26, WHITE))

    feelers = 'M-2,-246Q-10,-300 -48,-322M24,-246Q36,-300 74,-316'
    return {
        'halo': glow(0, -190, 108, hue, .3),
        'wing': (shape('M-16,-190Q-110,-196 -136,-150Q-140,-112 -112,-106L-122,-72Q-40,-100 -16,-190Z', dark(wing, .2))
                 + shape('M-14,-204Q-70,-312 -184,-318Q-190,-270 -168,-246Q-172,-212 -146,-200Q-130,-170 -16,-182Z',
                         wing)
                 + line('M-174,-308Q-178,-268 -158,-248Q-162,-216 -138,-206M-126,-150Q-128,-120 -102,-114', fur, 5)
                 + line('M-20,-196L-150,-292M-20,-194L-140,-222M-22,-184L-100,-124', dark(wing), 2),
                 spot(-108, -250, 21) + spot(-84, -150, 12)),
        'trail': (shape('M-24,-160H26Q38,-100 -8,-56Q-40,-100 -24,-160Z', wing), glow(-4, -86, 44, hue, .8)
                  + line('M-24,-124q26,12 50,0M-20,-102q20,10 38,0M-14,-82q12,6 20,0', light(hue), 5)),
        'body': (line(feelers, fur, 4)
                 + f'<g stroke-dasharray="1 7">{line(feelers, fur, 15).replace("round", "butt", 1)}</g>'
                 + line('M16,-160l30,12l4,20M-8,-156l20,16l-2,16', LEATHER, 5) + shape(star(2, -186, 50, 39, 13), fur)
                 + shape(oval(12, -222, 35, 31), wing),
                 ''.join(glow(x, -222, 24, hue, .8) + fill(oval(x, -222, w, 13), light(hue, .6))
                         for x, w in [(4, 11), (33, 8)]))}


def wisp(hue, iron='#3c3048'):
    return {
        'halo': glow(0, -190, 108, hue, .6),
        'wing': ('', glow(-104, -200, 60, hue, .5) + fire(-104, -170, 74, hue) + fire(-150, -232, 36, hue)
                 + fire(-74, -262, 26, hue)),
        'trail': ('', fade('M-36,-150H38Q44,-100 6,-76Q-14,-56 10,-22Q-46,-44 -26,-88Q-46,-110 -36,-150Z', light(hue),
                           hue, (hue, .3))),
        'body': (line(oval(0, -310, 19), iron, 8) + shape('M-54,-244H56L42,-146H-40Z', dark(hue, .35))
                 + shape('M-74,-236Q-30,-256 -14,-292H16Q32,-256 76,-236Q0,-250 -74,-236ZM-52,-150H54L38,-126H-36Z',
                         iron),
                 glow(4, -188, 66, light(hue)) + fire(4, -152, 92, hue)
                 + line('M-54,-240L-41,-150M56,-240L43,-150', iron, 7)
                 + fill('M-22,-204L0,-192Q-16,-178 -22,-204ZM36,-204L16,-192Q32,-178 36,-204ZM-14,-176l9,5l7,-5l7,6l7,-6l7,4l7,-5Q10,-148 -14,-176Z', INK))}


def night(hue):
    """The Longest Night, who has taken a castle in her arms."""
    cloak, deep = mix('#54309c', hue, .08), '#1c1038'

    def stars(*places):
        return ''.join(fill(star(x, y, size, size * .3, 4), WHITE) for x, y, size in places)

    return {
        'halo': glow(0, -190, 108, hue, .5),
        'wing': (shape('M-6,-232Q-80,-268 -186,-286Q-190,-232 -160,-206Q-170,-164 -132,-146Q-134,-112 -104,-92Q-46,-110 -6,-150Z',
                       cloak) + stars((-142, -246, 13), (-104, -184, 9), (-62, -228, 8), (-92, -130, 10))),
        'trail': (shape('M-44,-166H46Q52,-110 28,-84Q24,-46 -8,-20Q-16,-58 -38,-78Q-58,-112 -44,-166Z', cloak)
                  + stars((-14, -118, 9), (16, -96, 7), (-8, -60, 8))),
        'body': (shape('M4,-338C-66,-338 -74,-262 -60,-206L-74,-130Q4,-106 82,-130L68,-206C82,-262 74,-338 4,-338Z', cloak)
                 + fill('M4,-316C-42,-316 -50,-262 -38,-214L-46,-140Q4,-126 54,-140L46,-214C58,-262 50,-316 4,-316Z', deep)
                 + shape('M4,-302C40,-302 38,-260 28,-238Q16,-218 4,-216Q-8,-218 -20,-238C-30,-260 -32,-302 4,-302Z', '#f4dcd0')
                 + line('M-18,-256q7,7 15,0M11,-256q7,7 15,0', INK, 4) + line('M-2,-232h12', '#a83838', 4)
                 + shape('M-22,-318Q4,-286 30,-318Q30,-282 4,-280Q-22,-282 -22,-318Z', GOLD),
                 glow(4, -166, 54, light(hue, .5)) + dot(4, -162, 28, light(hue, .4), .8) + fill('M-24,-138V-168l8,-14l8,14v6l4,0v-18l8,-18l8,18v18h4v-6l8,-14l8,14v30Z', '#581c34')
                 + dot(4, -170, 3, GOLD) + dot(-16, -160, 2.5, GOLD) + dot(24, -160, 2.5, GOLD))}
