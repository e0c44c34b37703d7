"""The backgrounds of stages and the effects of enemies. tools/figures/ draws them."""
from figures import backgrounds, effects


def effect_row(bundle, name, effect):
    return {'bundle': bundle, 'name': name, 'prefab': '', 'data': {'sorting': ['FrontSprite', 1], 'effect': effect}}


def rows(tables):
    for name in sorted({stage['backgroundImageResourceName'] for stage in tables['QuestStageMst']}
                       | {*backgrounds.SCENES}):
        if name:
            yield ({'bundle': f'quest_background_texture/{name}', 'name': f'quest_background_texture_{name}', 'pixels': 'hard'}
                   | backgrounds.picture(name))
    numbered = {'battle_effect_prefab': effects.enemy_skills(), 'boss_appear_effect_prefab': effects.boss_entrances(),
                'boss_destroy_effect_prefab': effects.boss_deaths()}
    for prefix, each in numbered.items():
        yield from (effect_row(f'{prefix}/{number:04}', f'{prefix}_{number:04}', effect)
                    for number, effect in each.items())
    for prefix, effect in [('quest_background_effect', effects.gust()), ('quest_front_screen_effect', effects.mist())]:
        yield effect_row(f'{prefix}_prefab/0001', f'{prefix}_0001', effect)
