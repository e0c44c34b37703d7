"""The portraits of the jobs, in the colours of their figures. One drawing of 400 by 500 serves all sizes; a job that
is not listed here borrows a look, in other colours."""
from types import SimpleNamespace

import drawing

INK, GOLD, WHITE = '#24142a', '#f0bc58', '#fbf3e4'
USUAL = dict(skin='#f9dabb', shirt='#eadcc4', trim=GOLD, scarf='', cape='', mane='short', fringe='swept', tail='', girl=True,
             extra='', mouth='smile')
MAREN = dict(hair='#a8482a', eyes='#e8a13e', tail='pony')
TIBB = dict(hair='#d8a050', eyes='#4f9a58', fringe='wild', girl=False, extra='strap')
LOOKS = [
    MAREN | dict(coat='#27446c', hat='brim', felt='#2a2848', scarf='#c8402c', cape='#1f2c50', holds='lantern', sky='#f89848'),
    TIBB | dict(coat='#8a4a2c', hat='cap', felt='#4a6248', scarf='#e2b040', mouth='grin', holds='until_dawn', sky='#70c0d8'),
    dict(hair='#eedca8', eyes='#58a0e0', coat='#d8d2e2', hat='veil', felt='#34488c', shirt='#34488c', cape='#34488c',
         fringe='straight', mane='bob', tail='braids', holds='staff_of_names', sky='#98c8f8'),
    dict(hair='#b8b4c4', eyes='#c89040', coat='#54382e', hat='top', felt='#30222c', shirt='#2f7470', girl=False,
         extra='monocle', skin='#ecc4a0', mouth='wry', holds='minute_hand', sky='#58c0a0'),
    dict(hair='#ec7c38', eyes='#3fae8e', coat='#2e6a4c', hat='bells', felt='#c8402c', fringe='straight', tail='twin',
         extra='freckles', mouth='grin', holds='clapper', sky='#f0c860'),
    dict(hair='#2e2a48', eyes='#c060c8', coat='#6a2456', hat='beret', felt='#42184a', cape='#a02c40', girl=False,
         skin='#d8a47c', tail='pony', mouth='wry', holds='fiddle', sky='#e878a0'),
    TIBB | dict(coat='#33403a', hat='hood', felt='#25483c', cape='#25483c', scarf='#70788c', trim='#9a8460',
                shirt='#4c3c34', mouth='wry', holds='gatekeeper', sky='#90c878'),
    MAREN | dict(coat='#443a54', hat='witch', felt='#2c2238', cape='#2c2238', trim='#f08838', shirt='#8c2c2c',
                 mane='long', tail='', holds='thin_book', sky='#e86048'),
]


def mix(colour, other, share):
    parts = zip(bytes.fromhex(colour[1:]), bytes.fromhex(other[1:]))
    return '#' + bytes(round(a + (b - a) * share) for a, b in parts).hex()


def dark(colour, share=.4):
    return mix(colour, '#1c0c30', share)


def shape(d, colour):
    """Lit from the upper left."""
    return f'<path d="{d}" fill="{colour}"/><path d="{d}" fill="url(#shade)" stroke="{INK}" stroke-width="2.4"/>'


def flat(d, colour, opacity=1):
    return f'<path d="{d}" fill="{colour}" opacity="{opacity}"/>'


def line(d, colour=INK, width=2):
    return f'<path d="{d}" fill="none" stroke="{colour}" stroke-width="{width}"/>'


def oval(x, y, a, b=0):
    return f'M{x - a} {y}a{a} {b or a} 0 1 0 {2 * a} 0a{a} {b or a} 0 1 0 {-2 * a} 0Z'


def spark(x, y, r):
    return f'M{x} {y - r}Q{x} {y} {x + r} {y}Q{x} {y} {x} {y + r}Q{x} {y} {x - r} {y}Q{x} {y} {x} {y - r}Z'


def both(svg):
    return f'{svg}<g transform="scale(-1 1)">{svg}</g>'


def behind_head(c):
    hair, strands = dark(c.hair, .2), dark(c.hair, .5)
    cloth = {'veil': 'M0 -108C84 -108 100 -30 98 30Q104 100 128 150H-128Q-104 100 -98 30C-100 -30 -84 -108 0 -108Z',
             'hood': 'M0 -132C60 -112 108 -50 104 20Q100 84 50 110H-50Q-100 84 -104 20C-108 -50 -60 -112 0 -132Z'}
    mane = {'short': 'L80 30L68 24L66 58L52 46L40 68H-40L-52 46L-66 58L-68 24L-80 30',
            'bob': 'Q88 50 62 82H-62Q-88 50 -76 -20',
            'long': 'C88 60 112 120 104 200L84 180L70 214H-70L-84 180L-104 200C-112 120 -88 60 -76 -20'}[c.mane]
    tail = (shape('M56 -62C112 -92 132 -30 122 30Q118 80 138 118Q112 112 104 94Q104 124 90 146C70 96 84 30 62 -20Z', hair)
            + line('M82 -54Q116 -30 104 70M78 -30Q94 20 90 104', strands))
    return ((shape(cloth[c.hat], dark(c.felt, .3)) if c.hat in cloth else '')
            + {'pony': tail, 'twin': both(tail)}.get(c.tail, '') + shape(f'M-76 -20C-84 -118 84 -118 76 -20{mane}Z', hair))


def body(c):
    svg = shape('M-40 96Q-110 104 -128 150Q-160 230 -168 312H168Q160 230 128 150Q110 104 40 96Z', c.cape) if c.cape else ''
    svg += shape('M-20 50H20V92L36 104L0 140L-36 104L-20 92Z', c.skin) + flat('M-19 60H19V78Q0 96 -19 84Z', '#a04858', .35)
    svg += shape('M-30 100L0 122L30 100L50 312H-50Z', c.shirt) + line('M0 124V312', dark(c.shirt))
    svg += ''.join(shape(oval(0, y, 4), c.trim) for y in range(176, 270, 28))
    svg += both(shape('M80 116Q108 122 114 160L134 312H80L70 180Z', dark(c.coat, .15))
                + shape('M28 98L86 116Q90 180 74 250L84 312H30Q14 220 28 98Z', c.coat)
                + line('M31 130Q22 220 35 310', c.trim, 4) + line('M96 214q12 10 22 6M94 232q12 8 24 4', dark(c.coat, .6))
                + shape('M26 92L56 104L50 126L62 134L27 190Q20 140 26 92Z', mix(c.coat, WHITE, .16)))
    svg += shape('M-76 272Q0 284 76 272L80 294Q0 306 -80 294Z', '#54301f') + shape('M-15 274H15V304H-15Z', c.trim)
    svg += flat('M-7 282H7V296H-7Z', '#54301f')
    if c.extra == 'strap':
        svg += shape('M58 106L78 112L-60 276L-76 262Z', '#7c4c2c') + shape('M8 164L28 180L14 197L-6 181Z', GOLD)
    if c.cape:
        svg += both(shape('M30 94Q100 100 122 152L126 176Q70 168 34 124Z', c.cape) + line('M38 124Q72 162 122 171', c.trim, 3.5))
    if c.scarf:
        return svg + (shape('M14 120L44 112Q66 160 62 218L48 206L34 220Q34 166 14 120Z', dark(c.scarf, .15))
                      + shape('M-36 80Q0 102 36 80Q56 92 52 112Q10 152 -50 114Q-56 92 -36 80Z', c.scarf)
                      + line('M-40 98Q0 124 42 96M-26 118Q6 130 34 114', dark(c.scarf)))
    svg += both(shape('M22 82L36 100L22 134L0 116Z', WHITE))
    if not c.girl:
        svg += shape('M-8 120H8L20 150L8 148L10 168L0 162L-10 168L-8 148L-20 150Z', WHITE)
    return svg + shape(oval(0, 120, 9), c.trim) + flat(oval(0, 120, 5), c.eyes)


def eye(c, side):
    top = -6 if c.girl else -1
    opening = f'M13 16Q14 {top} 32 {top}Q46 {top} 51 10Q49 27 32 27Q18 27 13 16Z'
    svg = (f'<clipPath id="eye{side}"><path d="{opening}"/></clipPath>' + flat(opening, '#fffaf4')
           + f'<g clip-path="url(#eye{side})">' + flat(oval(30, 11, 12.5, 16), dark(c.eyes, .55))
           + flat(oval(30, 16, 10, 10), c.eyes) + flat(oval(30, 22, 7, 4), mix(c.eyes, WHITE, .6))
           + flat(oval(30, 10, 5, 8), INK) + flat(f'M10 -10H54V{top + 10}Q30 {top + 2} 10 {top + 12}Z', INK, .25) + '</g>'
           + flat(oval(30 - 5 * side, top + 10, 4), '#ffffff') + flat(oval(30 + 6 * side, 19, 1.8), '#ffffff')
           + flat(f'M11 15Q12 {top - 4} 32 {top - 4}Q46 {top - 4} {"58 2L53 6L" if c.girl else ""}54 13Q45 {top + 1} 32 {top + 1}Q16 {top + 1} 11 15Z', INK)
           + line('M25 28Q36 30 44 25', dark(c.skin, .45), 1.3) + flat(oval(39, 37, 13, 6), '#f0706a', .3 if c.girl else .15))
    return f'<g transform="scale({side} 1)">{svg}</g>'


def face(c):
    mouth = {'smile': line('M-9 50Q0 57 9 50', '#8c3840', 2.2), 'wry': line('M-9 53Q3 56 12 48', '#8c3840', 2.2),
             'grin': flat('M-13 47Q0 50 13 47Q10 62 0 62Q-10 62 -13 47Z', '#8c2c3c') + flat(oval(0, 58.5, 6, 3), '#f08888')
             + flat('M-11 48Q0 51 11 48L10 51Q0 53 -10 51Z', WHITE)}[c.mouth]
    outline = 'M-62 -30C-62 -90 62 -90 62 -30Q64 20 52 42Q30 72 0 78Q-30 72 -52 42Q-64 20 -62 -30Z'
    freckles = both(''.join(flat(oval(x, y, 1.3), '#b06038') for x, y in [(30, 36), (38, 39), (44, 35), (23, 39)]))
    return (both(shape(oval(62, 16, 8, 13), c.skin)) + flat(outline, c.skin)
            + flat('M62 -30Q64 20 52 42Q30 72 0 78Q52 50 52 -4Q0 -22 -61 -2V-40H61Z', '#b05860', .22)
            + line(outline, dark(c.skin, .7), 2.2) + eye(c, 1) + eye(c, -1) + line('M2 32l2 5l-4 1', dark(c.skin, .35), 1.6)
            + mouth + (freckles if c.extra == 'freckles' else ''))


def fringe(c):
    edge = {'swept': 'Q78 30 60 66Q62 20 52 -14L46 -4Q42 -28 30 -44Q26 -16 4 4Q10 -20 6 -40Q-6 -14 -28 -4Q-22 -20 -24 -34Q-36 -14 -52 -6Q-60 24 -58 66Q-78 30',
            'straight': 'Q76 40 58 74Q58 30 52 -12H34L30 -32L26 -11H-2L-6 -36L-10 -11H-32L-35 -28L-39 -12H-52Q-58 30 -58 74Q-76 40',
            'wild': 'L90 -2L70 -6Q72 20 60 38Q58 4 48 -22L42 -2Q32 -18 26 -40Q18 -12 0 6Q2 -18 -6 -40Q-14 -16 -34 -2Q-30 -20 -34 -32Q-50 -10 -60 38Q-72 20 -70 -6L-90 -2L-80 -14'}[c.fringe]
    braid = (''.join(shape(oval(66 + n % 2 * 4, 78 + n * 21, 14 - n, 14), c.hair) for n in range(4))
             + shape('M66 154Q52 178 68 198Q84 176 72 154Z', c.hair) + shape(oval(69, 155, 10, 5), c.trim))
    monocle = flat(oval(31, 12, 24), WHITE, .18) + line(oval(31, 12, 24), GOLD, 3.2) + line('M54 20Q76 70 52 116', GOLD, 1.5)
    return ((both(braid) if c.tail == 'braids' else '') + shape(f'M-74 -24C-80 -116 80 -116 74 -24{edge} -74 -24Z', c.hair)
            + flat('M-56 -52Q0 -84 56 -52L48 -44L42 -54L32 -48L24 -60L12 -52L2 -62L-10 -52L-22 -60L-32 -47L-42 -54L-48 -43Z',
                   mix(c.hair, WHITE, .45), .8)
            + line('M30 -44Q28 -70 14 -86M-6 -40Q-6 -66 0 -86M-32 -36Q-32 -66 -16 -86', dark(c.hair, .3), 1.5)
            + both(line('M17 -16Q32 -23 47 -15' if c.girl else 'M15 -11Q32 -19 48 -14', dark(c.hair, .55), 2.4))
            + (monocle if c.extra == 'monocle' else ''))


def hat(c):
    brim = shape('M-140 -34Q-90 -92 0 -92Q96 -100 140 -56Q84 -44 0 -56Q-76 -56 -140 -34Z', c.felt)
    feather = (shape('M-48 -86Q-70 -160 -134 -160Q-122 -148 -126 -142Q-108 -136 -110 -126Q-92 -122 -90 -108Q-70 -102 -48 -86Z', WHITE)
               + line('M-52 -92Q-78 -138 -120 -153', '#b8a088', 1.5))
    bell = (shape('M62 -70L36 -96L32 -66ZM62 -70L96 -78L84 -48Z', c.felt)
            + shape('M50 -36Q56 -44 56 -58Q66 -76 76 -58Q76 -44 82 -36Z', GOLD) + shape(oval(66, -33, 4), GOLD))
    return {
        'brim': brim + feather + shape('M-62 -76Q-60 -136 -26 -152Q2 -138 32 -156Q62 -134 64 -82Q0 -64 -62 -76Z', c.felt)
        + shape('M-62 -76L-60 -96Q0 -84 63 -102L64 -82Q0 -64 -62 -76Z', c.scarf or c.trim) + shape(spark(34, -86, 21), GOLD),
        'witch': brim + shape('M-58 -76Q-36 -130 -26 -152Q-56 -158 -92 -136Q-64 -190 2 -184Q36 -150 62 -82Q0 -64 -58 -76Z', c.felt)
        + shape('M-58 -76L-50 -96Q0 -86 54 -102L62 -82Q0 -64 -58 -76Z', c.shirt) + shape(spark(-94, -124, 15), c.trim)
        + shape('M26 -72C6 -76 14 -96 20 -100Q24 -94 26 -112C44 -96 46 -76 26 -72Z', c.trim),
        'cap': shape('M-80 -40C-116 -110 -30 -130 20 -124C90 -120 104 -76 78 -44Q0 -74 -80 -40Z', c.felt)
        + line('M6 -124Q-40 -104 -46 -56M6 -124Q46 -104 48 -58', dark(c.felt)) + shape(oval(6, -126, 9, 5), c.trim)
        + shape('M-66 -48Q10 -86 84 -46Q76 -30 56 -36Q0 -54 -66 -48Z', dark(c.felt, .25)),
        'top': shape('M-104 -62Q-90 -86 0 -84Q90 -90 106 -68Q70 -44 0 -52Q-70 -42 -104 -62Z', c.felt)
        + shape('M-56 -72L-66 -168Q0 -186 68 -170L58 -74Q0 -58 -56 -72Z', c.felt)
        + shape('M-56 -72L-59 -96Q0 -84 61 -98L58 -74Q0 -58 -56 -72Z', c.shirt) + shape(oval(28, -98, 23), GOLD)
        + shape(oval(28, -98, 16), WHITE) + line('M28 -110V-98L36 -93', INK, 2.4),
        'beret': feather + shape('M-92 -40C-124 -104 -20 -132 44 -116Q104 -98 72 -60Q-14 -76 -92 -40Z', c.felt)
        + line('M-76 -48Q-10 -78 70 -63', c.trim, 5) + shape(oval(-52, -76, 11), c.trim) + flat(oval(-52, -76, 6), c.cape or INK),
        'veil': shape('M-90 30C-108 -146 108 -146 90 30Q82 -56 0 -66Q-82 -56 -90 30Z', c.felt)
        + shape('M-82 4C-90 -112 90 -112 82 4Q66 -60 0 -62Q-66 -60 -82 4Z', WHITE) + shape(spark(0, -76, 17), GOLD),
        'hood': shape('M-56 98C-140 50 -104 -84 0 -132C104 -84 140 50 56 98C104 30 78 -44 0 -70C-78 -44 -104 30 -56 98Z', c.felt)
        + both(line('M60 92C106 28 80 -46 0 -74', c.trim, 3.5)),
        'bells': both(bell)}[c.hat]


def portrait(c):
    return ('<linearGradient id="shade" x2="1" y2=".7"><stop stop-color="#fff0d0" stop-opacity=".2"/><stop offset=".45" '
            'stop-color="#804060" stop-opacity="0"/><stop offset="1" stop-color="#1c0c30" stop-opacity=".42"/></linearGradient>'
            '<g transform="translate(200 190)" stroke-linejoin="round" stroke-linecap="round">'
            f'<g transform="rotate(-4 0 70)">{behind_head(c)}</g>{body(c)}'
            f'<g transform="rotate(-4 0 70)">{face(c)}{fringe(c)}{hat(c)}</g></g>')


def backdrop(c):
    stars = ''.join(flat(spark(x, y, r), WHITE, .8) for x, y, r in [(98, 92, 7), (306, 110, 9), (50, 210, 8), (352, 250, 6), (330, 40, 6)])
    return (f'<radialGradient id="sky" cy=".42" r=".6"><stop offset=".3" stop-color="{c.sky}"/><stop offset="1" '
            f'stop-color="{dark(c.sky, .8)}"/></radialGradient><rect width="400" height="500" fill="url(#sky)"/>'
            + flat(oval(200, 190, 128), WHITE, .22) + stars)


def look_of(job_id):
    place = job_id - 1
    c = SimpleNamespace(**USUAL | LOOKS[place % len(LOOKS)])
    if place >= len(LOOKS):
        for key in ('hair', 'eyes', 'coat', 'felt', 'cape', 'scarf', 'sky'):
            setattr(c, key, drawing.recolour(getattr(c, key), hue=40 + place * 67 % 280))
    return c


def bust_of(c):
    return [{'from': 'card-' + c.holds, 'box': [152, 132, 248, 248]}, {'svg': portrait(c)}]


def cut(bundle, name, size, crop, layers):
    return {'bundle': bundle, 'name': name, 'size': size, 'layers': [{'size': [400, 500], 'layers': layers, 'crop': crop}]}


def rows(tables):
    for job in tables['CharacterMst']:
        place, name, bundle = job['characterMstId'] - 1, job['resourceName'], job['assetBundleName']
        c = look_of(job['characterMstId'])
        bust = bust_of(c)
        framed = [{'svg': backdrop(c)}, *bust]
        medal = (f'<clipPath id="round"><path d="{oval(200, 190, 118)}"/></clipPath><g clip-path="url(#round)">'
                 f'{backdrop(c)}{portrait(c)}</g>' + line(oval(200, 190, 116), GOLD, 7))

        yield cut(bundle, 'CharacterIcon' + name, [160, 160], [75, 62, 250, 250], [framed[0], bust[1]])
        yield cut(bundle, 'CharacterS' + name, [256, 320], [20, 10, 360, 450], framed)
        if job['characterMstId'] == job['characterUniqueId']:  # a character's first job stands for them on the area map
            yield cut('questareaicon', f'area_icon_{place + 1:03}', [304, 364], [20, 14, 360, 431], framed)
        yield cut(bundle, 'CharacterL' + name, [640, 800], [0, 0, 400, 500], bust)
        for prefix, side, where in [('CharacterChat', 128, bundle), ('CharacterBalloonIcon', 128, bundle),
                                    ('CharacterMiniIcon', 64, f'character_mini_icon/{int(name)}')]:
            yield cut(where, prefix + name, [side, side], [80, 70, 240, 240], [{'svg': medal}])

    for board in tables['CharacterBoardMst']:
        c = look_of(board['characterUniqueId'])
        yield cut(board['boardAssetBundleName'], 'CharacterBoardIcon' + board['boardResourceName'], [200, 200],
                  [75, 62, 250, 250], [{'svg': backdrop(c)}, {'svg': portrait(c)}])
        yield cut(board['boardTopAssetBundleName'], 'CharacterBoardTopIcon' + board['boardTopResourceName'], [320, 400],
                  [0, 0, 400, 500], bust_of(c))
