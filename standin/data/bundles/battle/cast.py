"""The figures of jobs, enemies and nightmares, their weapons and their portraits. tools/figures/ draws them."""
from figures import bestiary, job, job_looks, rigging, weapons
from figures.paint import RIM, dot, glow

SMALL, LARGE = .6, 1.9  # pixels of a picture to one of the rig
ENEMY_PREFAB = 'Prefab/Varek/EnemySpine'
WEAPON_CARD, NIGHTMARE_CARD = 1, 3
TUTORIAL_DRAGON = (6, 2, 1, 0)
# By favoriteWeapon, from 1: the set of motions, and the weapon of the large art.
FAVOURITES = [('VIO', ''), ('BOK', ''), ('MUG', ''), ('CAN', ''), ('SWD', ''), ('HAM', ''), ('GUN', ''),
              ('SPE', 'lantern')]


def job_rows(row):
    name, number, kind = row['resourceName'], row['characterMstId'], row['favoriteWeapon']
    drawings = job_looks.drawings(number, row['spineAvatarType'])
    yield ({'bundle': f'character_spine/{int(name)}', 'name': f'CharacterSpineAtlas{name}'}
           | job.SHEET.picture(drawings, SMALL))
    yield {'bundle': f'character_spine/{number}', 'name': 'SpiritImage'} | job_looks.spirit()
    yield {'bundle': f'character_spine/{number}', 'name': 'SpiritMT', 'data': {'shader': 'Plain'}}

    large = {'bundle': f'character_spine_l_prefab/{name}'}
    motions, weapon_name = FAVOURITES[(kind - 1) % len(FAVOURITES)]
    weapon = weapons.of_card(weapon_name, kind, number % 3 or 3, LARGE)
    yield large | {'name': 'Sheet'} | job.SHEET.picture(drawings, LARGE)
    yield large | {'name': 'Weapon'} | weapon
    yield large | {'name': 'Second'} | (weapons.picture(weapons.bow(), LARGE) if motions == 'VIO' else weapon)
    yield large | {'name': f'character_spine_l_{name}', 'prefab': '', 'data': {
        'figure': {'rig': 'job', 'pages': ['Sheet', 'Weapon', 'Second'], 'set': motions, 'motion': 'Portrait'}}}


def enemy_rows(kind, detail):
    build, bundle = bestiary.kind_of(kind, detail)[0], f'enemy_spine_prefab/{kind:02}/{detail:02}'
    middle = [0, build.height / 2]
    above = [0, build.height / 2 + 2]  # an enemy's numbers scatter two units below this point
    yield {'bundle': bundle, 'name': 'Rig', 'data': build.rig()}
    yield {'bundle': bundle, 'name': f'enemy_spine_prefab_{kind:02}_{detail:02}', 'prefab': ENEMY_PREFAB, 'data': {
        'hitBox': {'at': middle, 'size': [build.width, build.height]}, 'enemySpineObject': {'figure': 'Rig'},
        'targetPosition': {'position': middle}, 'damagePosition': {'position': above}}}


def look_of(row, mode):
    return row['kind'], row['kindDetail'], row['attribute'], row.get(mode, 0)


def named_by_look(prefix, look):
    words = [prefix, *(f'{number:02}' for number in look)]
    return {'bundle': '/'.join(words), 'name': '_'.join(words)}


def portrait(name, tables):
    """Of whoever speaks in a boss's talk: an enemy by its resource, or else a character by its name."""
    for row in tables['QuestEnemyMst']:
        if row['resourceName'] == name:
            return bestiary.still(*look_of(row, 'otherTexture'), 'face', 256, has_backdrop=True)
    jobs = tables['CharacterMst']
    row = next((row for row in jobs if row['characterUniqueName'].lower() == name), jobs[0])
    figure = job.SHEET.still(job.rig(), job_looks.drawings(row['characterMstId'], row['spineAvatarType']))
    return rigging.cropped(dot(0, -380, 260, '#3c2448') + glow(10, -380, 220, RIM, .7) + figure, 14, -384, 240, 256)


def rows(tables):
    for row in tables['CharacterMst']:
        yield from job_rows(row)
    for card in tables['CardMst']:
        if card['cardType'] == WEAPON_CARD:
            yield ({'bundle': card['assetBundleName'], 'name': 'CardWeapon' + card['resourceName']}
                   | weapons.of_card(card['resourceName'].removesuffix('_kindled').removesuffix('_lent'), card['cardDetailType'],
                                     card['attribute'], SMALL))

    enemies = tables['QuestEnemyMst']
    nightmares = ({look_of(row, 'modeType') for row in tables['CardMst'] if row['cardType'] == NIGHTMARE_CARD}
                  | {TUTORIAL_DRAGON})
    looks = sorted({look_of(row, mode) for row in enemies for mode in ('otherTexture', 'modeType')} | nightmares)
    for kind in sorted({look[:2] for look in looks}):
        yield from enemy_rows(*kind)
    for look in looks:
        yield named_by_look('enemy_spine_texture', look) | bestiary.sheet(*look)

    for look in sorted(nightmares):
        yield named_by_look('art_icon', look) | bestiary.still(*look, 'face', 128, has_backdrop=True)
    for row in enemies:
        bundle, name, look = row['assetBundleName'], row['resourceName'], look_of(row, 'otherTexture')
        yield {'bundle': bundle, 'name': f'EnemyS{name}'} | bestiary.still(*look, 'face', 128, has_backdrop=True)
        yield {'bundle': f'enemyl/{bundle}/{name}', 'name': f'EnemyL{name}'} | bestiary.still(*look, 'whole', 512)
    for bundle, name in sorted({(line['assetBundleName'], line['thumbResourceName'])
                                    for line in tables['QuestBossStoryMst'] + tables['CleaningStoryMst']}):
        if bundle and name:
            yield {'bundle': bundle, 'name': name} | portrait(name, tables)
