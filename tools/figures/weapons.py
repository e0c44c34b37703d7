"""The weapons that jobs hold. Each points up and is gripped at (0, 0); `hue` is the colour of its attribute."""
from figures import job, rigging
from figures.paint import *


def shaft(top, bottom, colour=WOOD):
    return (line(f'M0,{top}V{bottom}', colour, 10) + line(f'M0,-20V20M0,{bottom - 8}v8', LEATHER, 12)
            + line('M-5,-23h10M-5,23h10', GOLD, 4))


def gem(x, y, size, hue):
    return (glow(x, y, size * 3.4, hue, .8) + fill(star(x, y, size, size * .7), light(hue, .3))
            + dot(x, y, size * .35, WHITE))


def sword(hue, length=225):
    return (shape(f'M-13,-26L-16,{36 - length}L0,{-length}L16,{36 - length}L13,-26Z', STEEL)
            + fill(f'M0,-26V{-length}L16,{36 - length}L13,-26Z', light(STEEL, .6))
            + line('M0,-20V26', LEATHER, 12)
            + shape('M-38,-40Q-24,-26 0,-36Q24,-26 38,-40Q34,-14 0,-18Q-34,-14 -38,-40Z', GOLD)
            + shape(oval(0, 32, 9), GOLD),
            line(f'M0,-48V{60 - length}', hue, 3.5) + gem(0, -27, 7, hue))


def knife(hue):
    return (shape('M-10,-20V-150Q22,-130 20,-92' + rags((20, -92), (20, -20), 6, 5, -5) + 'Z', light(STEEL))
            + line('M0,-18V30', WOOD, 16)
            + line('M-14,-20H22', GOLD, 6), gem(0, 22, 4, hue))


def hammer(hue):
    return (shaft(-190, 44) + shape('M-58,-206L-30,-198H30L62,-210V-136L30,-148H-30L-58,-140Z', dark(STEEL))
            + shape('M-20,-206H20V-140H-20Z', GOLD) + line('M50,-204v62M-47,-201v56', STEEL, 4), gem(0, -173, 11, hue))


def clapper(hue):
    return (shaft(-150, 44, dark(GOLD))
            + shape('M-10,-110Q-46,-150 -46,-184A46,46 0 0 1 46,-184Q46,-150 10,-110Z', dark(GOLD, .2))
            + line('M-43,-168Q0,-152 43,-168M-44,-196Q0,-182 44,-196', dark(GOLD, .55), 3)
            + line(oval(0, 56, 12), GOLD, 6), gem(0, -175, 10, hue))


def gun(hue, barrels=1):
    return (shape('M-6,-120H12L14,-6L34,8L30,22L12,16L30,76L-4,84L-10,10Z', WOOD)
            + ''.join(shape(f'M{x - 7},-10V-166l-6,-22h24l-6,22V-10Z', dark(STEEL, .25)) for x in (-6, -19)[:barrels])
            + line('M-14,-110H12M-14,-60H13M-2,80L28,73', GOLD, 6) + line('M-12,0l-12,12', GOLD, 5),
            gem(2, -16, 6, hue))


def spear(hue):
    return (shaft(-210, 138) + shape('M0,-292Q26,-244 8,-212H-8Q-26,-244 0,-292Z', light(STEEL))
            + shape('M-26,-218Q0,-200 26,-218L8,-194H-8Z', GOLD),
            gem(0, -208, 7, hue))


def lamp_pole(hue):
    return (shaft(-190, 138) + shape('M0,-294L11,-256H-11Z', light(STEEL))
            + shape('M-27,-242L0,-262L27,-242ZM-18,-192H18L6,-178H-6Z', dark(GOLD, .2))
            + shape('M-22,-242H22L16,-192H-16Z', dark(hue, .2)),
            glow(0, -216, 74, hue, .85) + fire(0, -195, 42, light(hue, .3))
            + line('M-22,-242L-16,-192M22,-242L16,-192', dark(GOLD, .5), 3))


def staff(hue):
    return (shaft(-176, 138)
            + shape('M0,-168C-56,-176 -58,-250 -8,-272C-36,-244 -30,-196 2,-192C26,-192 38,-210 38,-232C54,-200 36,-170 0,-168Z', GOLD),
            gem(2, -226, 18, hue))


def broom(hue):
    return (shaft(-176, 138) + shape('M-12,-170Q-40,-210 -38,-256' + rags((-38, -256), (38, -256), 5, -22)
                                     + 'Q40,-210 12,-170Z', '#d0a858')
            + line('M-6,-190L-18,-250M6,-190L16,-252', WOOD) + line('M-15,-182H15', hue, 9), '')


def book(hue):
    pages = 'M0,26Q-26,8 -56,16V-46Q-26,-54 0,-36Q26,-54 56,-46V16Q26,8 0,26Z'
    writing = ''.join(f'M-46,{y}q18,-3 36,6' for y in range(-34, 6, 11))
    return (shape('M-64,-40H64V26L8,30Q0,38 -8,30L-64,26Z', dark(hue, .5)) + shape(pages, '#f2e2c0')
            + line('M0,-36V26' + writing, WOOD, 2, .7),
            glow(0, -40, 70, hue, .5) + line(oval(29, -15, 15), dark(hue, .2)) + gem(29, -15, 7, hue)
            + fill(star(-10, -74, 11, 3) + star(22, -92, 7, 2), light(hue)))


def watch(hue):
    marks = ''.join(dot(*around(0, -10, 26, hour * 30), 1.8, INK) for hour in range(12))
    return (line(oval(0, -62, 10), GOLD, 4) + shape(star(0, -10, 46, 40, 16), GOLD) + shape(oval(0, -10, 33), '#f2e2c0')
            + marks
            + line('M0,-32V-10L14,-2', INK, 3.5), line(oval(0, -10, 60), hue, 2.5, .7) + gem(0, -10, 5, hue)
            + gem(52, -40, 5, hue) + gem(-52, 20, 5, hue))


def fiddle(hue):
    return (shape('M0,26C30,24 30,52 19,60Q15,70 24,76C40,100 24,120 0,120C-24,120 -40,100 -24,76Q-15,70 -19,60C-30,52 -30,24 0,26Z', '#a84e24')
            + line('M0,-24V70M0,98V114', LEATHER, 9) + shape(oval(0, -30, 9), '#a84e24')
            + line('M-12,72q-4,10 0,20M12,72q4,10 0,20', INK, 2.5),
            line('M-2,-20V100M2,-20V100', light(hue, .5), 1) + gem(0, -30, 4, hue))


def bow():
    return line('M0,16Q-9,-70 0,-156', WOOD, 5), line('M6,8L4,-152', WHITE, 2)


BY_NAME = {'bread_knife': knife, 'clapper': clapper, 'gong_beater': clapper, 'broom': broom, 'lantern': lamp_pole,
           'fortieth_lamp': lamp_pole, 'two_shadows': lambda hue: gun(hue, 2)}
BY_KIND = [fiddle, book, watch, staff, sword, hammer, gun, spear]  # by cardDetailType, from 1


def picture(drawn, scale):
    (x, y), (width, height) = job.GRIP, job.WEAPON_PAGE
    return rigging.picture(job.WEAPON_PAGE,
                           lighting() + moved(lit(drawn[0], (-x, -y, width - x, height - y)) + drawn[1], x, y), scale)


def of_card(name, kind, attribute, scale):
    return picture(BY_NAME.get(name, BY_KIND[(kind - 1) % len(BY_KIND)])(ATTRIBUTES[attribute % 4]), scale)
