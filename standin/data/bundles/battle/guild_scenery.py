"""What lies behind guild battles, by its number in the battle's data."""
from figures import backgrounds

# The arena by the number of its scenery, in other colours: hue, saturation, lightness.
ARENAS = {0: {}, 1: {'hue': 352, 'saturation': 1.15, 'lightness': 1.08}, 2: {'hue': 195, 'saturation': .8},
          3: {'hue': 245, 'saturation': .8}, 4: {'hue': 330, 'saturation': .9, 'lightness': .95},
          5: {'hue': 352, 'saturation': .8}, 6: {'hue': 4, 'saturation': 1.5, 'lightness': 1.15}}


def rows(tables):
    for number, colours in ARENAS.items():
        yield {'bundle': f'gvg_background/{number:03}', 'name': 'sprite001', 'size': [750, 1650], 'from': 'colosseum'} | colours
    yield {'bundle': 'gvg_other_background/000', 'name': 'spRecovery001', 'pixels': 'hard'} | backgrounds.picture('orchard_broad')
