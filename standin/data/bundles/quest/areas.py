"""The pictures above the stage lists: a strip of the scenery in which the area's battles are fought."""
import random

from figures import backgrounds
from figures.paint import moved

SCENERY = {'lantern_road': 'road', 'ash_orchard': 'orchard', 'hall_of_embers': 'hall', 'wandering_market': 'market',
           'bare_hill': 'field', 'edge_of_the_map': 'field_map', 'shared_sky': 'field_both', 'hall_at_noon': 'hall_noon'}
WIDTH, HEIGHT = 704, 164
TOP = 8.2  # on the stage
FOOT = ('<linearGradient id="foot" x2="0" y2="1"><stop offset=".3" stop-color="#120a1c" stop-opacity="0"/>'
        '<stop offset="1" stop-color="#120a1c" stop-opacity=".8"/></linearGradient>'
        f'<rect width="{WIDTH}" height="{HEIGHT}" fill="url(#foot)"/>')


def strip(scene):
    """The bands behind the fighters, each at its height on the stage."""
    random.seed(scene)
    pixels = backgrounds.WIDTH / backgrounds.UNITS_WIDE
    bands = zip(list(backgrounds.BANDS.values())[:4], backgrounds.SCENES[scene]())
    return moved(''.join(moved(layer, 0, (TOP - top) * pixels) for (top, _, _), layer in bands), scale=WIDTH / backgrounds.WIDTH)


def rows(tables):
    maps = {each['questMapMstId'] for each in tables['VarekQuestMapMst'] if each.get('mapCategory') in (1, 3)}  # have their own
    for name in sorted({area.get('bgResourceName', '') for area in tables['VarekQuestAreaMst'] if area['questMapMstId'] not in maps} - {''}):
        yield {'bundle': 'questarea', 'name': 'QuestAreaBackground' + name, 'size': [WIDTH, HEIGHT],
               'svg': strip(SCENERY.get(name, 'road')) + FOOT}
