"""Stages the sample movies for the camera: drawings drift apart. No letters are drawn; what is said stands in the subtitles."""
import random

import drawing

LANGUAGES = 'kr en de fr es th vn'.split()  # in the order of the subtitles' channels
SCREEN = 750, 1334
STAGE = 900, 1716
# From the back to the front: how far a layer moves to the right and down, its drawings with their middles and sizes, and
# when it appears, as a share of the movie. The middles are those half-way.
TITLE = [
    ((0, 30), [('{sky}', 0, 0, 900, 1716), ('title-stars', 0, 468, 900, 780)]),
    ((0, 130), [('title-sun', 30, -27, 860, 860)]),
    ((120, 40), [('title-cloud-high', -140, 253, 640, 120), ('title-cloud-mid', 140, 113, 560, 130),
                 ('title-cloud-low', -160, 3, 560, 110)]),
    ((0, 70), [('title-mountains', 0, -142, 780, 300), ('title-lake', 0, -504, 780, 580), ('title-citadel', 62, -12, 460, 420),
               ('title-glow', 54, 118, 280, 280), ('title-fire', 54, 135, 80, 98), ('title-shore', 200, -322, 380, 640)]),
    ((-24, 200), [('title-cliff', 0, -385, 780, 946), ('title-scarf', -228, -204, 156, 52),
                  ('title-wanderer', -153, -241.5, 210, 285), ('title-glow', -70, -160, 170, 170)]),
]
MOON = ('<svg xmlns="http://www.w3.org/2000/svg" viewBox="-60 -60 120 120">'
        '<path d="M20-56A59 59 0 1 0 56 20A48 48 0 1 1 20-56Z" fill="#eef0ff"/></svg>')
# Of the sky only what lies over the horizon by day. There is no castle then.
DAY = [
    ((0, 30), [('{sky}', 0, 363, 900, 4949)]),
    ((0, 40), [('title-sun', 60, 110, 860, 860)]),
    *[(move, [part for part in parts if part[0] not in ('title-citadel', 'title-glow', 'title-fire')]) for move, parts in TITLE[3:]],
]
BOTH = [TITLE[0], ((0, 60), [('title-sun', -215, 240, 480, 480)]), ((0, -60), [(MOON, 215, 270, 110, 110)]), *TITLE[2:]]
# The old year's hat hangs on the wanderer's staff, clear of the lantern and the subtitles.
HAT = TITLE + [((-24, 200), [('card-wide_hat', -84, -102, 120, 120)])]
BRICKS = ''.join(f'M0,{y}H900' + ''.join(f'M{x + y % 120 * .75},{y}v60' for x in range(0, 900, 90)) for y in range(0, 960, 60))
WALL = ('<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 900 960"><path d="M0,0H900V960H0Z" fill="#3c2740"/>'
        f'<path d="{BRICKS}" fill="none" stroke="#241628" stroke-width="6"/><path d="M-10,-24H910V22H-10Z" fill="#5c3c50"/></svg>')
CAP = ('<svg xmlns="http://www.w3.org/2000/svg" viewBox="-60 -45 120 90"><g stroke="#17100c" stroke-width="5" stroke-linejoin="round">'
       '<path d="M20,20Q50,18 56,32Q40,38 14,32Z" fill="#3c4c34"/><path d="M-50,26C-56,-10 -24,-34 4,-34C36,-34 46,0 34,26Z" fill="#5c7048"/>'
       '<path d="M-50,20Q-8,32 34,20V32Q-8,42 -50,32Z" fill="#3c4c34"/></g></svg>')
OVER_WALL = [((0, 20), [('dusk', 0, 100, 990, 2142)]), ((60, 520), [(CAP, 20, 60, 190, 142)]), ((0, 60), [(WALL, 0, -560, 960, 1024)])]
STROKES = ([((0, 60), [('hall', 0, 0, 990, 2142)])]
           + [((0, 0), [('gallery-hit', x, 60, 230, 230), ('bell', x, 60, 130, 130)], .16 + .17 * number)
              for number, x in enumerate((-246, -82, 82, 246))])
POT = ('<svg xmlns="http://www.w3.org/2000/svg" viewBox="-110 -70 220 150"><g stroke="#17100c" stroke-width="6" stroke-linejoin="round">'
       '<path d="M-84,-30C-110,70 -50,74 0,74S110,70 84,-30Z" fill="#4a4452"/>'
       '<path d="M-94,-36A94,24 0 1 1 94,-36A94,24 0 1 1 -94,-36Z" fill="#6a6272"/>'
       '<path d="M-78,-36A78,16 0 1 1 78,-36A78,16 0 1 1 -78,-36Z" fill="#d88a3c"/></g></svg>')
LETTER = [((0, 60), [('recycle-cellar', 0, 0, 990, 2142)]), ((0, -60), [('letter', 0, 170, 330, 330)]), ((0, 0), [(POT, 0, -270, 420, 286)]),
          *[((x * .3, -140), [('gallery-puff', x, -150, 240, 218)], .4 + number * .12) for number, x in enumerate((10, -130, 140))]]
NIGHT = ((0, 30), [('{sky}', 0, 0, 900, 1716), ('title-stars', 0, 468, 900, 780)])
HILLS = ((0, 50), [('title-mountains', 0, -142, 780, 300), ('title-lake', 0, -504, 780, 580)])
SNOW = random.Random(3)
FLAKES = ''.join(f'<circle cx="{SNOW.randrange(900)}" cy="{SNOW.randrange(1716)}" r="{SNOW.randrange(2, 8)}"/>' for _ in range(150))
FLAKES = f'<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 900 1716"><g fill="#f4f8ff" opacity=".85">{FLAKES}</g></svg>'
DRIFT = ('<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 900 700"><path d="M0,90Q240,-40 520,70T900,40V700H0Z" fill="#7488b4"/>'
         '<path d="M0,190Q300,90 560,200T900,170V700H0Z" fill="#93a6cc"/></svg>')


def die(*spots):
    return ('<svg xmlns="http://www.w3.org/2000/svg" viewBox="-60 -60 120 120"><rect x="-50" y="-50" width="100" height="100" rx="20" '
            'fill="#f6e8c8" stroke="#17100c" stroke-width="7" transform="rotate(12)"/><g fill="#a83a2c" transform="rotate(12)">'
            + ''.join(f'<circle cx="{x}" cy="{y}" r="10"/>' for x, y in spots) + '</g></svg>')


# Nightmares rise into the dark, or come down from there with what they have found.
def nightmares(way, *found):
    return [((0, 30), [('dusk', 0, 100, 990, 2142)]), ((-260 * way, -320 * way), [('card-scarecrow_king', -170, 110 - 50 * way, 260, 260)]),
            ((240 * way, -260 * way), [('card-nursery_rhyme', 190, 80 - 50 * way, 250, 250)]),
            ((0, -360 * way), [('card-wolf', 0, -65 - 125 * way, 320, 320)]), *found]


# A cork flies at a prize on the belt.
PRIZES = [('bronze', 'bell'), ('silver', 'gems'), ('gold', 'lantern'), ('bronze', 'chest'), ('silver', 'star')]


def stall(first=0):
    row = [(80 + x, *prize) for x, prize in zip(range(-480, 481, 240), PRIZES[first:] + PRIZES[:first])]
    return [((0, 20), [('gallery-wall', 0, 0, 900, 1716)]),
            ((-160, 0), [('gallery-belt', 80, -30, 1500, 220)]
             + [part for x, metal, prize in row for part in ((f'gallery-stand-{metal}', x, 118, 210, 118), (prize, x, 250, 170, 170))])]


def hit(first):
    return stall(first) + [((0, -560), [('gallery-cork', 0, 20, 80, 174)]), COUNTER,
                           ((0, 0), [('gallery-hit', 0, 240, 520, 520), (PRIZES[(first + 2) % 5][1], 0, 245, 230, 230)], .68)]


COUNTER = ((0, 30), [('gallery-counter', 0, -540, 900, 620)])
STAGES = {
    'title': TITLE, 'day': DAY, 'both': BOTH, 'hat': HAT, 'wall': OVER_WALL, 'strokes': STROKES, 'letter': LETTER,
    'lamp': [NIGHT, ((-520, -60), [(MOON, 0, 420, 130, 130)]), HILLS,
             ((0, 0), [(WALL, 0, -860, 960, 1024), ('title-glow', 0, -120, 1100, 1100), ('lantern', 0, -122, 480, 480)])],
    'gate': [NIGHT, HILLS, ((0, -50), [('title-citadel', 40, 70, 1000, 913), ('title-glow', 23, 380, 600, 600), ('title-fire', 23, 390, 174, 213)]),
             TITLE[-1]],
    'steward': [((0, 60), [('hall', 0, 0, 990, 2142)]), ((0, -60), [('title-glow', 0, 0, 1200, 1200), ('card-steward', 0, -150, 640, 640)], .15)],
    'engraver': [((0, 40), [('recycle-cellar', 0, 0, 990, 2142)]), ((0, 0), [('card-anvil', 0, -330, 460, 460)]),
                 ((0, 40), [('title-glow', 0, 170, 900, 900), ('lantern', 0, 170, 280, 280)], .2)],
    'dice': [((0, 40), [('recycle-cellar', 0, 0, 990, 2142)]), ((0, 0), [('card-anvil', 0, -330, 460, 460)]),
             ((150, 420), [(die((-24, -24), (0, 0), (24, 24)), -10, 60, 150, 150)]),
             ((-190, 500), [(die((-24, -24), (24, -24), (0, 0), (-24, 24), (24, 24)), 10, 130, 170, 170)])],
    'snow': [NIGHT, ((0, 50), [('title-mountains', 0, -142, 780, 300)]), ((0, 340), [(FLAKES, 0, 0, 900, 1716)]),
             ((-40, 80), [(DRIFT, 0, -480, 900, 700)] + [('snow-lamp-on', x, -190 - abs(x) / 4, 110, 170) for x in (-320, -160, 0, 160, 320)]
              + [('snow-walker-1', 90, -290, 230, 290)]),
             ((-40, 80), [('snow-watcher-1', -150, -270, 230, 290)], .5), ((60, 360), [(FLAKES, 0, 0, 900, 1716)])],
    'curtain': [((0, 0), [('navigator-curtain', 0, 0, 900, 1716)]),
                ((0, 60), [('guide-wick', -150, -180, 300, 380), ('guide-snuff', 160, -200, 290, 350)])],
    'leave': nightmares(1),
    'back': nightmares(-1, ((0, -40), [('chest-bronze', 0, -310, 280, 280)], .35)),
    'back-silver': nightmares(-1, ((0, -40), [('chest-silver', 0, -300, 330, 330)], .35)),
    'back-gold': nightmares(-1, ((0, -40), [('gallery-hit', 0, -240, 600, 600), ('chest-gold', 0, -250, 330, 330)], .35)),
    'cups': [((0, 60), [('tournament-hall', 0, 0, 990, 2142)]),
             ((0, -300), [('shield', x, y, 84, 84) for y in range(-180, 181, 120) for x in range(-329, 330, 94)]),
             ((0, 0), [('gallery-hit', 0, -20, 860, 860), ('home-trophy', 0, -30, 360, 360)], .5)],
    'last-cup': [((0, 60), [('tournament-hall', 0, 0, 990, 2142)]),
                 ((0, -50), [('title-glow', 0, -60, 1200, 1200), ('home-trophy', 0, -80, 480, 480)], .1),
                 ((0, 260), [('star', x, 230 + 50 * (number % 2), 90, 90) for number, x in enumerate(range(-300, 301, 120))], .4)],
    'grand-prize': hit(0), 'first-prize': hit(4), 'second-prize': hit(1),
    'miss': stall() + [((230, -700), [('gallery-cork', 115, 90, 80, 174)]), COUNTER,
                     ((30, -20), [('gallery-puff', 225, 430, 240, 213)], .78)],
    'volley': stall() + [((x * .8, -560), [('gallery-cork', x * .4, 20, 70, 152)]) for x in range(-300, 301, 150)]
              + [COUNTER] + [((0, 0), [('gallery-hit', x * .8, 250, 250, 250)], .6 + number * .05)
                             for number, x in enumerate((-300, 150, -150, 300, 0))],
    'vote': [((0, 60), [('betting-shop', 0, 0, 990, 2178)]),
             *[((way, -420), [('scroll', way * .7, -160 + 80 * (number % 3), 120, 120)]) for number, way in enumerate(range(-380, 381, 152))],
             ((0, -20), [('chest', 0, -350, 330, 330)]),
             ((0, 0), [('gallery-hit', 0, -60, 620, 620), ('coin', -90, -80, 170, 170), ('star', 80, -40, 190, 190)], .55)],
    'upset': [((0, 60), [('betting-shop', 0, 0, 990, 2178)]),
              ((-40, -520), [(f'suit-{suit}', -330 + 130 * suit, -240 + 40 * suit, 150, 150) for suit in (1, 2, 3, 4)]),
              ((0, 0), [('gallery-hit', 0, -60, 820, 820), ('crown', 0, -50, 340, 340)], .55)],
    'alley': [((0, 60), [('alley-wall', 0, 0, 990, 1888)]),
              ((-60, -470), [('star', -120, -190, 120, 120), ('gems', 60, -240, 150, 150)]),
              ((50, -620), [('swords', 20, -150, 170, 170)]),
              ((0, -40), [('alley-box', 0, -330, 520, 503)])],
    'victory': [((0, 60), [('colosseum', 0, 0, 900, 1980)]),
                ((0, 240), [('star', x, -200 + 40 * (number % 2), 90, 90) for number, x in enumerate(range(-300, 301, 120))], .4),
                ((0, 0), [('gallery-hit', 0, -40, 820, 820), ('shield', 0, -60, 340, 340), ('swords', 0, -60, 230, 230),
                          ('crown', 0, 150, 200, 200)], .3)],
    'vault': [((0, 60), [('guild-box-vault', 0, 0, 990, 1888)]),
              ((-90, -560), [('gems', -130, -130, 160, 160), ('star', 150, -180, 130, 130)]),
              ((40, -700), [('swords', 10, -90, 190, 190)]),
              ((0, -40), [('chest-gold', 0, -360, 520, 520)])],
}


def scaled(body, scale):
    size = [round(side * scale) for side in STAGE]
    return drawing.document(size, f'<g transform="scale({scale})">{body}</g>')


def scenery(parts, read_drawing, sky):
    return ''.join(drawing.place(name if name.startswith('<') else read_drawing(name.format(sky=sky)), f'p{number}-',
                                 [(STAGE[0] - width) / 2 + x, (STAGE[1] - height) / 2 - y, width, height], fit='stretch')
                   for number, (name, x, y, width, height) in enumerate(parts))


def stage(movie, read_drawing):
    """The camera's script without its files, and the layers as (the start of the layer's line, its drawing)."""
    (width, height), seconds = movie['size'], movie['seconds']
    scale = width / SCREEN[0]
    bodies = [(move, when[0] * seconds if when else -1, scenery(parts, read_drawing, movie['sky']))
              for move, parts, *when in STAGES[movie['stage']]]
    layers = []
    for move, appears, body in bodies:
        places = [((screen - side) / 2 + way * end) * scale for end in (-0.5, 0.5) for screen, side, way in zip(SCREEN, STAGE, move)]
        layers.append(('layer {:.2f} {:.2f} {:.2f} {:.2f} {:.2f}'.format(*places, appears), scaled(body, scale)))
    subtitles = [f'subtitle {channel} {line["from"]} {line["to"]} {line.get(language, line["en"])}'
                 for line in movie['subtitles'] for channel, language in enumerate(LANGUAGES)]
    return [f'{width} {height} {seconds}', *subtitles], layers
