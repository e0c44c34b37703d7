"""The sheets of the sample jobs: one wardrobe, from which each takes its hair, hat and clothes in its own colours."""
from types import SimpleNamespace

from figures import job
from figures.paint import *

USUAL = dict(skin='#f6d2b0', legs='#2c2440', boots=LEATHER, trim=GOLD, shirt='#eadcc4', hat='', cape='', scarf='',
             mane='short',
             fringe='swept', sleeves='cuffed', girl=True, extra='')
LOOKS = [
    dict(hair='#a8482a', eyes='#e8a13e', coat='#27446c', skirt='coat', hat='brim', hat_colour='#2a2848',
         scarf='#c8402c', cape='#1f2c50'),
    dict(hair='#d8a050', eyes='#4f9a58', coat='#8a4a2c', skirt='tunic', hat='cap', hat_colour='#4a6248',
         scarf='#e2b040', girl=False,
         fringe='wild', sleeves='shirt', legs='#4a4658', extra='satchel'),
    dict(hair='#eedca8', eyes='#58a0e0', coat='#d8d2e2', skirt='robe', hat='veil', hat_colour='#34488c',
         shirt='#34488c', cape='#34488c',
         fringe='straight', sleeves='wide', mane='bob'),
    dict(hair='#b8b4c4', eyes='#c89040', coat='#54382e', skirt='tails', hat='top', hat_colour='#30222c',
         shirt='#2f7470', girl=False,
         extra='monocle', skin='#ecc4a0'),
    dict(hair='#ec7c38', eyes='#3fae8e', coat='#2e6a4c', skirt='dress', hat='bells', hat_colour='#c8402c',
         sleeves='shirt',
         fringe='straight', legs='#6a2c38', extra='freckles'),
    dict(hair='#2e2a48', eyes='#c060c8', coat='#6a2456', skirt='tails', hat='beret', hat_colour='#42184a',
         cape='#a02c40', girl=False,
         skin='#d8a47c', legs='#d8ccc0'),
    dict(hair='#d8a050', eyes='#4f9a58', coat='#33403a', skirt='tunic', hat='hood', hat_colour='#25483c',
         cape='#25483c', girl=False,
         scarf='#70788c', fringe='wild', trim='#9a8460', shirt='#4c3c34', extra='satchel'),
    dict(hair='#a8482a', eyes='#e8a13e', coat='#443a54', skirt='robe', hat='witch', hat_colour='#2c2238',
         cape='#2c2238', trim='#f08838',
         shirt='#8c2c2c', sleeves='wide', mane='long'),
]
TAILS = {2: ['tail'], 3: ['tail', 'farTail'], 4: ['braid', 'farBraid'], 5: ['farTail'], 7: ['farBraid'], 8: ['braid']}


def face(c):
    blush = glow(-4, -346, 17, '#f0706a', .55, 10) + glow(58, -346, 12, '#f0706a', .5, 9)
    more = {'freckles': ''.join(dot(x, y, 1.2, '#b06038')
                                for x, y in [(-6, -347), (1, -344), (6, -348), (52, -346), (58, -348)]),
            'monocle': line(oval(5, -368, 21), GOLD, 3) + line('M-13,-356Q-26,-330 -14,-316', GOLD, 1.4)}
    return (fill('M-46,-400C-46,-452 71,-452 71,-398C73,-380 71,-364 66,-350C60,-332 42,-318 27,-316C2,-316 -28,-326 -40,-352Z', c.skin)
            + shape(oval(-42, -362, 9, 13), c.skin)
            + fill('M-40,-420H70V-388Q20,-398 -38,-380Z', mix(c.skin, '#a04858', .35)),
            blush + line('M36,-353l3,4l-3,1', dark(c.skin, .4), 1.5) + more.get(c.extra, ''))


def eyes(c):
    def opened(x, w, side, lid=0):
        top = -383 + lid + (0 if c.girl else 3)
        lash = f'M{x - w - 1},{top + 10}Q{x - w + 2},{top - 1} {x + 1},{top}Q{x + w},{top} {x + w + 1},{top + 8}'
        middle, height = (top - 352) / 2, (-352 - top) / 2
        return (fill(oval(x, middle, w, height), '#fffaf2')
                + fade(oval(x + 2, middle, w * .74, height), dark(c.eyes, .75), c.eyes, light(c.eyes, .5))
                + fill(oval(x + 2.5, middle - 1, w * .33, height * .5), INK)
                + dot(x + w * .45, top + 9, w * .27, '#ffffff')
                + dot(x - w * .2, -358, 1.6, '#ffffff', .8) + line(lash, INK, 4.4)
                + (line(f'M{x + side * w},{top + 6}l{side * 5},-4', INK, 3) if c.girl else ''))

    def both(draw):
        return draw(5, 14, -1) + draw(52, 10.5, 1)

    return {'Eye_OP': both(opened), 'Eye_Lose': both(lambda *eye: opened(*eye, lid=9)),
            'Eye_CL': both(lambda x, w, _: line(f'M{x - w},-364q{w},9 {2 * w},0', INK, 3.6)),
            'Eye_Win': both(lambda x, w, _: line(f'M{x - w},-361q{w},-19 {2 * w},0', INK, 4)),
            'Eye_Dmg': both(lambda x, w,
                            side: line(f'M{x + side * w},-377L{x - side * w * .8},-366L{x + side * w},-357', INK, 4)),
            **{name: line(path, dark(c.hair, .55), 2.6, .85) for name, path in zip(job.BROWS, [
                'M-8,-394q12,-6 25,-2M43,-396q9,-4 18,1', 'M-8,-396q12,-9 25,-2M43,-398q9,-7 18,1',
                'M-8,-391q14,0 25,-9M43,-400q8,8 18,8'])},
            'Mouth_N': line('M25,-336q7,5 14,-1', '#7a3038', 2.2),
            'Mouth_Lose': line('M26,-332q6,-5 12,0', '#7a3038', 2.2),
            'Mouth_Dmg': shape('M24,-329q1,-11 8,-11q8,0 8,10q-8,4 -16,1Z', '#8a2c38'),
            'Mouth_Win': shape('M22,-339q10,2 20,-1q-1,15 -10,15q-9,-1 -10,-14Z', '#8a2c38')
                + fill(oval(32, -329, 5.5, 3), '#f08080')}


def hair(c):
    bangs = {'swept': [(74, -338), (66, -392), (56, -380), (46, -418), (30, -376), (18, -416), (-2, -384), (-8, -412),
                       (-24, -380), (-34, -326), (-46, -378)],
             'straight': [(76, -322), (66, -390), (48, -388), (44, -404), (40, -387), (14, -387), (10, -406), (6, -387),
                          (-22, -388), (-30, -318), (-48, -372)],
             'wild': [(92, -376), (70, -398), (66, -372), (50, -412), (32, -378), (20, -414), (0, -384), (-8, -412),
                      (-28, -378), (-32, -352), (-46, -384)]}[c.fringe]
    crown = ('L-74,-408L-58,-418L-66,-446L-38,-446Q-26,-470 -4,-482L0,-464Q30,-474 54,-470L48,-456Q80,-440 81,-400'
             if c.fringe == 'wild'
             else 'C-74,-486 88,-486 81,-400')
    shine = 'M-40,-424Q10,-456 66,-428l-8,8l-8,-10l-10,9l-10,-11l-12,11l-10,-10l-14,12l-8,-7Z'
    ends = {'short': ((72, -350), (-62, -346), 18), 'bob': ((80, -322), (-72, -322), 14),
            'long': ((72, -286), (-86, -284), 24)}[c.mane]
    tail = 'M-50,-436C-92,-470 -130,-420 -118,-360C-114,-330 -126,-306 -128,-292Q-108,-298 -102,-316Q-104,-284 -92,-260C-60,-300 -76,-350 -52,-400Z'
    tail = (fill(tail, c.hair) + line('M-70,-430Q-108,-410 -102,-330M-66,-410Q-88,-370 -86,-296', dark(c.hair), 2)
            + shape(oval(-60, -428, 8, 14), c.scarf or c.trim))
    plaits = ''.join(shape(oval(-60 + i * 2.5 + i % 2 * 4, -268 - i * 17, 11 + i * .8, 14), c.hair) for i in range(6))
    braid = (shape('M-60,-258Q-84,-236 -70,-218Q-42,-230 -56,-258Z', c.hair) + plaits
             + shape(oval(-60, -254, 11, 5), c.hat_colour))
    return {'fringe': fill(f'M-60,-380{crown}{locks((81, -400), *bangs, bend=4)}Z', c.hair)
                + fill(shine, light(c.hair, .4), .8)
            + line('M46,-418Q44,-440 30,-456M18,-416Q18,-440 14,-458M-8,-412Q-10,-436 0,-456', dark(c.hair, .3), 1.6),
            'mane': fill(f'M-66,-396C-72,-484 86,-484 82,-396L{ends[0][0]},{ends[0][1]}{rags(ends[0], ends[1], 6, ends[2], -4)}Z', dark(c.hair, .25)),
            'tail': tail, 'farTail': tail, 'braid': braid, 'farBraid': braid}


def hat(c):
    main, under = c.hat_colour, dark(c.hat_colour, .45)
    brim = shape('M-114,-408Q-60,-462 20,-460Q96,-462 132,-430Q70,-414 10,-422Q-60,-424 -114,-408Z', main)
    feather = shape('M-34,-458Q-60,-520 -114,-518Q-104,-508 -108,-502Q-92,-498 -94,-490Q-78,-486 -76,-476Q-56,-470 -34,-458Z', c.shirt)

    def bell(x, y):
        return (shape(f'M{x},{y}l-20,-14v26ZM{x},{y}l20,-14v26Z', main)
                + shape(f'M{x - 12},{y + 26}q3,-26 12,-26t12,26Z', GOLD) + dot(x, y + 28, 3.5, WOOD))

    return {
        'brim': brim + shape('M-48,-442Q-46,-498 -16,-512Q8,-500 40,-514Q64,-494 66,-446Q8,-430 -48,-442Z', main)
        + shape('M-48,-442l2,-17Q8,-448 65,-464l1,18Q8,-430 -48,-442Z', c.scarf or c.trim)
            + shape(star(40, -450, 14, 6), GOLD) + feather,
        'witch': brim
            + shape('M-46,-442Q-30,-500 -22,-536Q-50,-540 -84,-516Q-60,-582 0,-580Q34,-540 64,-446Q8,-430 -46,-442Z',
                    main)
        + shape('M-46,-442l6,-19Q8,-450 58,-465l6,19Q8,-430 -46,-442Z', c.shirt) + fire(34, -438, 36, c.trim)
            + shape(star(-86, -506, 13, 5), c.trim),
        'cap': shape('M20,-430Q80,-446 116,-416Q70,-408 20,-418Z', under)
            + shape('M-68,-404C-96,-470 -10,-496 50,-480Q96,-464 82,-430Q0,-430 -68,-404Z', main)
        + line('M4,-484Q-30,-460 -34,-418M4,-484Q40,-466 44,-432', under) + shape(oval(4, -487, 8, 5), c.trim),
        'top': shape('M-80,-426Q-70,-452 10,-452Q90,-456 102,-436Q60,-414 10,-422Q-40,-418 -80,-426Z', main)
        + shape('M-42,-440L-52,-540Q8,-558 70,-542L60,-442Q8,-428 -42,-440Z', main)
            + shape('M-42,-440l-2,-24Q8,-452 62,-466l-2,24Q8,-428 -42,-440Z', c.shirt)
        + shape(star(30, -470, 27, 21, 12), GOLD) + shape(oval(30, -470, 17), WHITE)
            + line('M30,-482v12l8,5', INK, 2.4),
        'beret': feather + shape('M-84,-412C-104,-470 0,-498 56,-478Q94,-462 74,-436Q-10,-444 -84,-412Z', main)
        + line('M-60,-420Q0,-444 72,-438', c.trim, 5) + shape(oval(-36, -446, 9), c.trim)
            + dot(-36, -446, 4.5, c.cape or INK),
        'veil': shape('M80,-412C84,-492 -84,-500 -78,-396Q-80,-350 -104,-322Q-76,-308 -52,-322Q-58,-380 -44,-412Q10,-450 80,-412Z', main)
        + line('M-48,-404Q-36,-436 16,-438Q58,-436 78,-414', WHITE, 11) + shape(star(26, -440, 13, 5), GOLD),
        'hood': shape('M96,-400C90,-480 10,-500 -50,-478Q-84,-474 -116,-446Q-88,-440 -82,-420Q-88,-350 -54,-316L-10,-314Q-50,-350 -40,-400Q20,-452 96,-400Z', main)
        + line('M-12,-316Q-50,-350 -40,-400Q20,-452 94,-402', c.trim, 3.5) + line('M-50,-476Q-70,-440 -66,-380', under),
        'bells': bell(-52, -440) + bell(68, -446), '': ''}[c.hat]


def skirt(c):
    def panel(outline, hem, colour=c.coat):
        return shape(outline, colour) + line(hem, c.trim, 4.5)

    def folds(bottom):
        return line(f'M-16,-196Q-30,-150 -36,{bottom}M2,-196Q0,-150 -6,{bottom}', dark(c.coat), 2, .7)

    return {
        'coat': shape('M0,-218H28L46,-136H0Z', c.shirt)
            + panel('M-28,-220H14Q20,-150 8,-92Q-40,-74 -80,-88Q-52,-150 -28,-220Z',
                    'M12,-206Q18,-150 5,-96Q-40,-80 -75,-91')
        + panel('M22,-220H29Q52,-160 64,-100L42,-94Q34,-160 22,-220Z', 'M25,-206Q36,-160 44,-98') + folds(-96),
        'tails': panel('M-28,-220H16Q10,-170 -22,-140Q-40,-96 -76,-76Q-60,-150 -28,-220Z',
                       'M13,-206Q6,-172 -24,-142Q-42,-100 -71,-83')
        + shape('M20,-220H29L42,-168Q26,-176 20,-220Z', c.coat),
        'tunic': shape(f'M-28,-220H29L46,-156{rags((46, -156), (-48, -156), 4, 12)}Z', c.coat)
        + (shape('M-62,-196h44v32q-22,14 -44,0Z', WOOD) + shape('M-63,-198h46v14q-23,12 -46,0Z', light(WOOD, .15))
           + dot(-40, -180, 3.5, GOLD)),
        'robe': panel('M-28,-220H29Q58,-130 74,-48Q0,-22 -82,-48Q-58,-130 -28,-220Z', 'M70,-54Q0,-29 -78,-54')
            + folds(-50)
        + panel('M6,-218H26L50,-70L32,-52L12,-66Z', 'M14,-68L32,-55L48,-71', c.shirt)
            + fill(star(28, -104, 14, 5), c.trim),
        'dress': shape(f'M72,-122{rags((72, -122), (-76, -122), 8, 18, 6)}Z', WHITE)
        + panel('M-28,-220H29Q66,-180 76,-122Q0,-98 -80,-122Q-66,-180 -28,-220Z', 'M72,-128Q0,-105 -76,-128')
            + folds(-120)
        + shape('M-2,-216H27Q52,-180 56,-140Q26,-126 -2,-134Z', c.shirt)}[c.skirt]


def torso(c):
    collar = (shape('M-34,-322Q0,-308 34,-324Q44,-304 26,-294Q-4,-282 -36,-300Z', c.scarf)
              + line('M-26,-310Q0,-296 30,-310', dark(c.scarf)) if c.scarf
              else shape('M-24,-320L12,-302L-6,-284L-32,-302ZM28,-320L14,-302L28,-288L36,-304Z', WHITE)
              + shape(oval(13, -300, 6), c.trim))
    return (fill('M-8,-334H18V-300H-8Z', mix(c.skin, '#a04858', .3))
            + shape('M-36,-302Q0,-320 32,-302Q44,-270 32,-240L28,-204H-28Q-26,-240 -36,-270Z', c.coat)
            + shape('M2,-306H24Q34,-266 22,-212H10Q12,-260 2,-306Z', c.shirt)
            + line('M1,-302Q11,-260 9,-216', c.trim, 3)
            + ''.join(dot(20 - abs(y + 264) / 12, y, 2.4, c.trim) for y in (-274, -256, -238))
            + (line('M28,-298L-26,-214', WOOD, 8) if c.extra == 'satchel' else '')
            + shape('M-29,-222Q0,-216 31,-222V-204Q0,-198 -30,-204Z', LEATHER) + shape('M8,-222h16v21h-16Z', c.trim)
            + fill('M13,-217h6v11h-6Z', LEATHER) + collar)


def limbs(c):
    sleeve = c.shirt if c.sleeves == 'shirt' else c.coat
    fist = shape('M-38,-200H-16Q-10,-186 -16,-176Q-28,-168 -38,-177Q-43,-188 -38,-200Z', c.skin)
    forearm = {'wide': shape('M-39,-246Q-27,-258 -15,-246L-2,-200Q-28,-192 -56,-196Z', sleeve)
                   + line('M-5,-203Q-28,-196 -53,-199', c.trim, 5),
               'shirt': line('M-27,-238V-200', c.skin, 19) + shape('M-42,-250q15,-8 30,0v18h-30Z', sleeve)
                   + shape('M-39,-212h24v12h-24Z', LEATHER),
               'cuffed': line('M-27,-240V-212', sleeve, 24) + shape('M-44,-220H-10L-13,-199H-41Z', c.shirt)
                   + line('M-43,-219H-11', c.trim, 3)}[c.sleeves]
    return {'arm': fill('M-46,-294C-46,-316 -8,-316 -8,-294L-15,-238Q-27,-224 -39,-238Z', sleeve)
                + line('M-44,-284Q-27,-276 -10,-284', c.trim, 3),
            'hand': fist + forearm, 'thigh': fill('M-35,-180Q-15,-208 5,-180L-1,-96Q-15,-78 -29,-96Z', c.legs),
            'shin': shape('M-31,-90H1L-3,-18Q-15,-8 -27,-18Z', c.boots)
            + shape('M-35,-102Q-12,-104 5,-112L3,-82Q-15,-76 -33,-82Z', light(c.boots, .14))
                + line('M-28,-40H-3', c.trim, 3),
            'foot': shape('M-28,-32H-3Q2,-22 18,-18Q30,-14 28,0H-30Z', c.boots) + line('M-29,-1H27', INK, 4)}


def cloth(c):
    hem = rags((26, -84), (-112, -76), 5, 22) if c.hat in ('hood', 'witch') else 'Q0,-56 -30,-70Q-70,-48 -112,-76'
    return {'cape': c.cape and fade(f'M-36,-312Q0,-322 28,-308L26,-84{hem}Q-90,-220 -36,-312Z', c.cape, c.cape,
                                    dark(c.cape, .3))
            + line('M-36,-280Q-70,-190 -78,-84M-22,-250Q-42,-170 -44,-84', dark(c.cape), 2.5),
            'scarf': c.scarf and fill('M-16,-322Q-60,-328 -96,-316Q-126,-310 -156,-322L-140,-303L-156,-284Q-120,-280 -90,-290Q-56,-300 -16,-300Z', c.scarf)
            + line('M-128,-311V-287M-118,-311V-288', light(c.scarf), 2.5)}


def drawings(number, hair_type):
    """Jobs beyond the wardrobe begin it again."""
    return dressed(LOOKS[(number - 1) % len(LOOKS)], hair_type)


def stand_by():
    """Somebody in grey, who fights for a job whose own sheet has not come."""
    return dressed(dict(hair='#8a8698', eyes='#5a566a', coat='#5a566a', skirt='robe', hat='veil', hat_colour='#484458',
                        shirt='#767286', skin='#c4c0cc', legs='#484458'), 1)


def dressed(look, hair_type):
    c = SimpleNamespace(**USUAL | look)
    parts = ({'face': face(c), 'hat': hat(c), 'skirt': skirt(c), 'torso': torso(c)} | eyes(c) | hair(c) | limbs(c)
             | cloth(c))
    unworn = {'tail', 'farTail', 'braid', 'farBraid'} - {*TAILS.get(hair_type, [])}
    return {name: drawn for name, drawn in parts.items() if name not in unworn}


def spirit():
    """An ember that has taken to somebody."""
    wing = 'M-20,4Q-58,-30 -60,4Q-48,4 -46,14Q-34,12 -20,18Z'
    body = (glow(0, 8, 62, ATTRIBUTES[1], .8) + fill(wing, WHITE, .8) + moved(fill(wing, WHITE, .8), scale='-1 1')
            + fire(0, 44, 92, '#ff9438')
            + fill(oval(-4, 20, 3.5, 6) + oval(15, 20, 3.5, 6), INK) + line('M2,31q4,4 8,0', INK))
    return {'size': [128, 128], 'svg': moved(body, 64, 64)}
