"""Which rig and which drawings each kind of enemy has."""
from collections import namedtuple

from figures import beast, floater, puppet, rigging
from figures.paint import ATTRIBUTES, RIM, dot, glow, light, mix

# Width and height are units of the stage, for the box that fingers hit and the markers. The last two are squares
# (x, y, side) of its drawing.
Build = namedtuple('Build', 'rig sheet width height face whole')
BEAST = Build(beast.rig, beast.SHEET, 2.8, 2.2, (-96, -222, 250), (26, -200, 490))
FLOATER = Build(floater.rig, floater.SHEET, 2.6, 2.8, (-4, -212, 250), (6, -190, 400))
PUPPET = Build(puppet.rig, puppet.SHEET, 1.8, 3, (-30, -384, 260), (-50, -266, 580))
DRAGON = Build(beast.dragon_rig, beast.DRAGON, 3.2, 3, (-136, -340, 280), (40, -270, 640))

# By kind and detail; the drawings take the colour of the attribute, and the mode.
KINDS = {
    (1, 1): (BEAST, lambda hue, mode: beast.wolf(hue)),
    (1, 2): (BEAST, lambda hue, mode: beast.deer(hue)),
    (1, 3): (FLOATER, lambda hue, mode: floater.moth(hue)),
    (1, 4): (BEAST, lambda hue, mode: beast.wolf(hue, is_great=True)),
    (1, 5): (BEAST, lambda hue, mode: beast.sheep(hue)),
    (2, 1): (PUPPET, lambda hue, mode: puppet.doll(hue)),
    (2, 2): (PUPPET, lambda hue, mode: puppet.scarecrow(hue)),
    (2, 3): (PUPPET, lambda hue, mode: puppet.soldier(hue)),
    (2, 4): (PUPPET, lambda hue, mode: puppet.scarecrow(hue, crown=not mode)),
    (2, 5): (PUPPET, lambda hue, mode: puppet.clock(hue, is_midnight=mode > 0)),
    (3, 1): (FLOATER, lambda hue, mode: floater.wisp(hue, '#b8862c') if mode else floater.wisp(hue)),
    (3, 2): (FLOATER, lambda hue, mode: floater.night(hue)),
    (4, 1): (PUPPET, lambda hue, mode: puppet.armour(hue, is_great=True)),
    (4, 2): (PUPPET, lambda hue, mode: puppet.armour(hue)),
    (4, 3): (PUPPET, lambda hue, mode: puppet.steward(hue)),
    (4, 4): (PUPPET, lambda hue, mode: puppet.pedlar(hue)),
    (4, 5): (PUPPET, lambda hue, mode: puppet.surveyor(hue)),
    (6, 2): (DRAGON, lambda hue, mode: beast.dragon(hue)),
}


def kind_of(kind, detail):
    """One that has no drawings of its own borrows some."""
    return KINDS.get((kind, detail)) or list(KINDS.values())[(kind * 4 + detail) % (len(KINDS) - 1)]


def sheet(kind, detail, attribute, mode):
    """In a later mode its rim burns in the colour of its attribute."""
    (build, draw), hue = kind_of(kind, detail), ATTRIBUTES[attribute % 4]
    return build.sheet.picture(draw(hue, mode), .75, light(hue, .3) if mode else mix(RIM, hue, .2))


def still(kind, detail, attribute, mode, square, pixels, has_backdrop=False):
    """`square` is 'face' or 'whole'."""
    (build, draw), hue = kind_of(kind, detail), ATTRIBUTES[attribute % 4]
    x, y, side = getattr(build, square)
    backdrop = dot(x, y, side, mix('#241434', hue, .12)) + glow(x, y, side * .9, hue, .75) if has_backdrop else ''
    return rigging.cropped(backdrop + build.sheet.still(build.rig(), draw(hue, mode)), x, y, side, pixels)
