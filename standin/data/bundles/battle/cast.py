"""The figures of jobs, enemies and nightmares, and the weapons in their hands. tools/figures/ draws them."""
from figures import bestiary, job_looks, weapons

SMALL, LARGE = .6, 1.9  # pixels of a picture to one of the rig
ENEMY_PREFAB = 'Prefab/Varek/EnemySpine'
WEAPON_CARD, NIGHTMARE_CARD = 1, 3
TUTORIAL_DRAGON = (6, 2, 1, 0)
# By favoriteWeapon, from 1: the set of motions, and the weapon of the large art.
FAVOURITES = [('VIO', ''), ('BOK', ''), ('MUG', ''), ('CAN', ''), ('SWD', ''), ('HAM', ''), ('GUN', ''), ('SPE', 'lantern')]


def job_rows(row):
    name, number, kind = row['resourceName'], row['characterMstId'], row['favoriteWeapon']
    yield {'bundle': f'character_spine/{int(name)}', 'name': f'CharacterSpineAtlas{name}'} | job_looks.sheet(number, row['spineAvatarType'], SMALL)
    yield {'bundle': f'character_spine/{number}', 'name': 'SpiritImage'} | job_looks.spirit()
    yield {'bundle': f'character_spine/{number}', 'name': 'SpiritMT', 'data': {'shader': 'Plain'}}

    large = {'bundle': f'character_spine_l_prefab/{name}'}
    motions, weapon_name = FAVOURITES[(kind - 1) % len(FAVOURITES)]
    weapon = weapons.of_card(weapon_name, kind, number % 3 or 3, LARGE)
    yield large | {'name': 'Sheet'} | job_looks.sheet(number, row['spineAvatarType'], LARGE)
    yield large | {'name': 'Weapon'} | weapon
    yield large | {'name': 'Second'} | (weapons.picture(weapons.bow(), LARGE) if motions == 'VIO' else weapon)
    yield large | {'name': f'character_spine_l_{name}', 'prefab': '', 'data': {
        'figure': {'rig': 'job', 'pages': ['Sheet', 'Weapon', 'Second'], 'set': motions, 'motion': 'Portrait'}}}


def enemy_rows(kind, detail):
    build, bundle = bestiary.kind_of(kind, detail)[0], f'enemy_spine_prefab/{kind:02}/{detail:02}'
    middle = [0, build.height / 2]
    yield {'bundle': bundle, 'name': 'Rig', 'data': build.rig()}
    yield {'bundle': bundle, 'name': f'enemy_spine_prefab_{kind:02}_{detail:02}', 'prefab': ENEMY_PREFAB, 'data': {
        'hitBox': {'at': middle, 'size': [build.width, build.height]}, 'enemySpineObject': {'figure': 'Rig'},
        'targetPosition': {'position': middle}, 'damagePosition': {'position': middle}}}


def looks_of_enemies(tables):
    """As (kind, detail, attribute, mode). One that changes its mode has the sheet of that, too."""
    enemies = [(row, mode) for row in tables['QuestEnemyMst'] for mode in (row.get('otherTexture', 0), row.get('modeType', 0))]
    nightmares = [(row, row.get('modeType', 0)) for row in tables['CardMst'] if row['cardType'] == NIGHTMARE_CARD]
    return sorted({(row['kind'], row['kindDetail'], row['attribute'], mode) for row, mode in enemies + nightmares} | {TUTORIAL_DRAGON})


def rows(tables):
    for row in tables['CharacterMst']:
        yield from job_rows(row)
    for card in tables['CardMst']:
        if card['cardType'] == WEAPON_CARD:
            yield ({'bundle': card['assetBundleName'], 'name': 'CardWeapon' + card['resourceName']}
                   | weapons.of_card(card['resourceName'].removesuffix('_kindled'), card['cardDetailType'], card['attribute'], SMALL))
    looks = looks_of_enemies(tables)
    for kind in sorted({look[:2] for look in looks}):
        yield from enemy_rows(*kind)
    for look in looks:
        words = ['enemy_spine_texture', *(f'{number:02}' for number in look)]
        yield {'bundle': '/'.join(words), 'name': '_'.join(words)} | bestiary.sheet(*look)
