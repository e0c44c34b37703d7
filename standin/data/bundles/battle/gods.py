"""The gods of guild battles: their figures, the effects of their films, and their blows. A god's own drawing is that of
the battle's display; robe, arms and effects serve all six."""
from figures import effects
from figures.effects import flash, rising, smoke, sparks, spray

COLOURS = ['#c890ff', '#ffcc68', '#ff9078', '#ffe4a8', '#9a80ff', '#a8ecff']
HUES = [0, -70, 60, -40, 20, -110]  # of the robe, in degrees
FIGURES = ['GDsmn_001', 'GDSmn_002', 'GDSmn_003', 'GDsmn_004', 'GDsmn_005', 'GDsmn_006']
BACKGROUNDS = {2: 'GDS_002_bg', 5: 'GDS_005_bg', 6: 'GDS_006_bg'}

LONG = {'over': 2, 'loops': True, 'headStart': 1}
GLOW = {'glow': flash(None, 1600, 2.4, (.8, 1.1), .7, loops=True)}
FIRE = {'flames': rising('flame', 60, (160, 380), speed=(500, 1400), area=(700, 200), **LONG), **GLOW}
DUST = {'dust': spray(None, 60, (20, 60), (100, 500), (1, 2), area=[1400, 900], **LONG)}
CLOUD = {'cloud': smoke(16, '#4a3c78', (500, 1000), (40, 160), area=[1800, 300], **LONG)}
WIND = {'streaks': spray(None, 70, (20, 40), (1800, 3200), (.4, .8), direction=[175, 185], area=[1200, 1500],
                         stretch=.16, **LONG)}
RING = {'ring': flash('ring', 1500, 1.6, (.5, 1.4), .8, loops=True),
        'sigil': effects.part('sigil', size=1300, loops=True, tracks={'turn': [[0, 0], [12, 360]], 'alpha': .7})}
BURST = {'burst': flash('burst', 1800, .8, (.2, 1.2), loops=True), 'sparks': sparks(60, (600, 2000), over=2, loops=True)}
FALL = {'meteors': spray(None, 30, (60, 130), (2200, 3600), (.7, 1.1), direction=[238, 246], area=[2200, 300],
                         at=[700, 1700], stretch=.2, **LONG)}
STORM = {f'ring{i}': flash('ring', [260 + i * 130, 110 + i * 40], .9, (.8, 1.1), .8, at=[0, i * 260], delay=i * .12, loops=True)
         for i in range(7)}
LIGHT = {'pillar': effects.part('pillar', size=[900, 2200], loops=True,
                                tracks={'alpha': [[0, .5], [.8, .9, 'InOutSine'], [1.6, .5, 'InOutSine']]}), **GLOW}
EDGE = {'edge': flash('slash', [2200, 700], 1.1, (.4, 1.2), loops=True)}

# By god: the effects of the film, in the order of their places, and how much larger than usual they are drawn.
FILMS = {
    1: {'GDS_001': (GLOW | RING, 2), 'GDS_001LanceEdge': (EDGE, 1), 'GDS_001CloudWipe': (CLOUD, 2),
        'GDS003_frontwind_start': (WIND, 50)},
    2: {'GDS002_last_glow': (GLOW, 1), 'GDS002_handfire': (FIRE, .6), 'GDS002_start_dust': (DUST, 4),
        'GDS002_bg_cloud': (CLOUD, 2), 'GDS002_wind_fierdust': (DUST, 4), 'GDS002_fireball': (FIRE, 1),
        'GDS002_wind_fire': (FIRE, 3)},
    3: {'GDS003_auraring': (RING, 1), 'GDS003_glow': (GLOW, 1), 'GDS003_ice_ex': (BURST, .6), 'GDS003_frontwind': (WIND, 1),
        'GDS003_frontwind_start': (WIND, 3), 'GDS003_bg': (CLOUD, 1)},
    4: {'GodSummonMeteor': (FALL, 2), 'GodSummonMeteor2': (RING, 2), 'GodSummonMeteor3': (GLOW | DUST, 2)},
    5: {'GDS003_frontwind': (WIND, 4), 'GDS005_tornado_start': (DUST, 5), 'GDS005_cloud_top': (CLOUD, 1),
        'GDS005_cloud_ground': (CLOUD, 1), 'GDS005_tornado': (STORM, 3), 'GDS005_door': (LIGHT, 3), 'GDS005_door_end': (GLOW, 4)},
    6: {'GDS006_twister_t02': (STORM, 6), 'GDS006_sonick_wave': (WIND, 8), 'GDS006_twist_ground': (DUST, 1)},
}


def rows(tables):
    for god, (colour, hue, figure) in enumerate(zip(COLOURS, HUES, FIGURES), 1):
        bundle = f'ultimate_art_prefab/{god}'
        yield {'bundle': bundle, 'name': figure, 'size': [1024, 1024], 'layers': [
            {'from': f'god-{god}', 'box': [4, 4, 504, 504]}, {'from': 'god-robe', 'box': [516, 4, 504, 504], 'hue': hue},
            {'from': 'god-arm', 'box': [4, 516, 252, 504], 'hue': hue}]}
        yield {'bundle': 'art', 'name': f'GvgResultUltimateArt{god:03}', 'size': [480, 300], 'layers': [
            {'from': 'dusk', 'fit': 'cover', 'hue': hue}, {'from': f'god-{god}', 'box': [110, 20, 260, 260]}]}
        if god in BACKGROUNDS:
            yield {'bundle': bundle, 'name': BACKGROUNDS[god], 'size': [512, 1126],
                   'layers': [{'from': 'dusk', 'fit': 'cover', 'hue': hue, 'lightness': .6}]}
        for name, (parts, scale) in FILMS[god].items():
            yield {'bundle': bundle, 'name': name, 'prefab': '', 'data': {
                'sorting': ['CutinSprite', 2], 'effect': effects.effect(parts) | {'start': {'colour': colour, 'scale': scale}}}}
        yield {'bundle': bundle, 'name': f'GDS{god:03}_Hit', 'prefab': '', 'data': {'effect': effects.once(
            effects.impact(900) | {'ring': flash('ring', 1200, .9, (.2, 1)), 'sigil': flash('sigil', 900, 1.4, turn=40),
                                   'sparks': sparks(60, (600, 2200))}, colour)}}
