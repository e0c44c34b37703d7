"""The pictures of stories and poems: upright cuts out of the sceneries in which the battles are fought."""
import random

from figures import backgrounds
from figures.paint import moved

PIXELS_A_UNIT = backgrounds.WIDTH / backgrounds.UNITS_WIDE
TOP = 15.5  # on the stage
STILLS = {'': 4, '2': 5, '3': 5, '4': 5}


def cut(scene, size, top, height, shade=0):
    """The middle of what lies so far below the scenery's top."""
    random.seed(scene)
    bands = zip(backgrounds.BANDS.values(), backgrounds.SCENES[scene]())
    whole = ''.join(moved(layer, 0, (TOP - level) * PIXELS_A_UNIT) for (level, _, _), layer in bands)
    scale = size[1] / height
    picture = moved(whole, (size[0] - backgrounds.WIDTH * scale) / 2, -top * scale, scale=scale)
    return {'size': size, 'svg': picture + f'<rect width="{size[0]}" height="{size[1]}" fill="#0c0612" opacity="{shade}"/>'}


def rows(tables):
    scenes = list(backgrounds.SCENES)
    for scene in scenes:
        yield {'bundle': 'story', 'name': scene} | cut(scene, [600, 1080], 0, 1200, 0.3)
        yield {'bundle': 'poem', 'name': scene} | cut(scene, [600, 544], 100, 720)
        yield {'bundle': 'poem', 'name': scene + '_narrow'} | cut(scene, [380, 620], 100, 720)
    nights = [scene for scene in scenes if scene not in backgrounds.DAYS]
    for turn, (series, count) in enumerate(STILLS.items()):
        for number in range(1, count + 1):
            yield ({'bundle': f'scenario_still{series}_bg/{number:03}', 'name': f'ScenarioStill{series}Bg{number:03}Custom'}
                   | cut(nights[(turn * 2 + number) % len(nights)], [375, 667], 0, 1200))
