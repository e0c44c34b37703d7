#!/usr/bin/env python3
"""Names every id in the sample data of the stand-in that no row has: an item that a shop sells and that doesn't exist,
a stage in an unknown area. A column whose ids belong nowhere yet has to be told so below.
"""
import collections, json, pathlib, re, sys

from sample_tables import read_tables

ROOT = pathlib.Path(__file__).resolve().parent.parent
DATA = ROOT / 'standin/data'

# Columns that don't end in the name of the column that they speak of.
OTHER_NAMES = {
    'parentNodeMstId': 'characterBoardNodeMstId', 'questBossEnemyMstId': 'questEnemyMstId',
    'shipPartsBodyMstId': 'guildShipPartsMstId', 'shipPartsRoofMstId': 'guildShipPartsMstId',
    'shipPartsAttachedMstId': 'guildShipPartsMstId', 'payItemId': 'itemMstId', 'collectItemId': 'itemMstId',
    'setEffectSeriesId': 'setEffectSeriesMstId', 'matchQuestStoryIndex': 'storyIndex',
    'NovelStoryMst.storyIndex': 'novelStoryIndex', 'targetStageMstId': 'questStageMstId',
    'otherQuestStoryIndex': 'storyIndex', 'GachaSpecialRewardMst.targetId': 'cardMstId',
    'GachaPickupMst.objectId': 'cardMstId', 'highlightGachaSeriesMstId': 'gachaMstId', 'photoEditorQuestAreaId': 'questAreaMstId',
    'hitEffectId': 'battleEffectMstId', 'activeEffectId': 'battleEffectMstId',
}
# Not the first column of a table, and still what others are known by.
SHARED_IDS = {'characterUniqueId': 'CharacterMst', 'cardUniqueId': 'CardMst', 'setMstId': 'RewardSetMst',
              'storyIndex': 'VarekQuestStoryMst'}
OBJECTS = {1: 'itemMstId', 2: 'cardMstId', 11: 'itemMstId', 12: 'cardMstId', 19: 'characterMstId', 20: 'setMstId',
           21: 'battleCharacterMultipleMstId', 23: 'chatStampMstId', 101: 'userTitleMstId', 102: 'guildTitleMstId',
           201: 'itemMstId', 202: 'itemMstId', 203: 'guildShipPartsMstId', 204: 'guildShipSeriesMstId'}
# Gold, crystals and others have no id. Of three kinds clients know neither names nor pictures.
REWARDS = {0} | {int(kind) for name, kind in re.findall(r'(\w+) = (\d+)', (ROOT / 'game/config/ObjectType.h').read_text())
                 if name not in ('RoomItem', 'Pickup', 'RareRoomItem')}
# Columns whose ids belong where another column says. Kinds that are not here need none, or only the server knows them.
BY_KIND = {
    'objectId': ('objectType', OBJECTS), 'firstObjectId': ('firstObjectType', OBJECTS),
    'conditionsObjectId': ('triggerType', {2: 'questStageMstId', 3: 'gachaMstId', 27: 'characterMstId'}),
    'optionObjectId': ('optionType', {2: 'characterMstId', 5: 'questStageMstId'}),
    'museumTermId': ('museumTermType', {1: 'questStageMstId'}),
    'BannerMst.objectId': ('type', {1: 'questAreaMstId', 4: 'missionMstId', 5: 'gachaSeriesMstId',
                                    12: 'gachaSeriesMstId', 13: 'gachaSeriesMstId', 14: 'gachaSeriesMstId',
                                    18: 'gvgLoginBonusMstId'}),
    'TutorialStoryMst.objectId': ('type', {}),
}
# Groups, and ids that only the server knows.
FREE = set('''announceMstId artUniqueId autoSkillCustomRateId avatarGroupId characterVoiceId charaEndPosId
    charaStartPosId collaborationId divisionId extraMissionEventId frontSkillCustomRateId gachaGroupId gachaRateId
    gvgEventId kindId leagueId limitBreakSkillAbilityUniqueId mainCategoryId methodTypeId minitutorialId missionUniqueId questSkillCustomRateId
    questWaveMstId speakCharaId transitionSceneTargetId tournamentEventId eventId uniqueEffectId uniqueId
    motionId firstBossWaveMstId firstLoseAreaMstId secondLoseAreaMstId dataId userId'''.split())
GEAR = (1, 2, 3)  # the types of cards that are worn or summoned
SKIP_TICKET = 100  # a type of items
SCENE_COLUMNS = {'transition', 'transitionSceneName', 'exchangesSceneName'}


def collect_ids(tables):
    """All ids by the column that they are known by: the first one of its table."""
    ids = {column: {row[column] for row in tables[table]} for column, table in SHARED_IDS.items()}
    ids['novelStoryIndex'] = {row['storyIndex'] for row in tables['NovelStoryMst']}
    for rows in tables.values():
        column = next(iter(rows[0])) if rows else ''
        values = {row[column] for row in rows} if column else set()
        if column.endswith('Id') and len(values) == len(rows):
            known = ids.get(column, set())
            # Two regions share one kind of id; a table that adds to some rows of another doesn't know them all.
            ids[column] = values | known if known.isdisjoint(values) else max(known, values, key=len)
    return ids


def meaning(table, row, column, ids):
    """The column that an id belongs to; empty when it is free, None when nobody knows."""
    name = re.sub(r'(List|[AB]|\d|s)+$', '', column)
    name = OTHER_NAMES.get(f'{table}.{name}', OTHER_NAMES.get(name, name))
    kind_column, kinds = BY_KIND.get(f'{table}.{name}', BY_KIND.get(name, ('', {})))
    if kind_column:
        place = column.removeprefix(name)  # objectId2 goes with objectType2
        return kinds.get(int(row.get(kind_column + place, 0)), None if kinds is OBJECTS else '')
    fits = [known for known in ids if name.lower().endswith(known.lower())]
    if fits:
        return max(fits, key=len)
    return '' if not name.endswith('Id') or any(name.lower().endswith(free.lower()) for free in FREE) else None


def check(table, row, ids, scenes):
    for column, value in row.items():
        leads_elsewhere = re.search('^Announce$|/web/|Popup', str(value))  # a banner's page or popup
        if column in SCENE_COLUMNS and value and str(value).split('?')[0] not in scenes and not leads_elsewhere:
            yield f'{table}: there is no scene "{value}"'
        if re.fullmatch(r'(firstO|o)bjectType\d*', column) and int(value) not in REWARDS:
            yield f'{table}: there is no reward of the kind {value}'
        children = value if isinstance(value, list) else [value]
        for child in children:
            if isinstance(child, dict):
                yield from check(f'{table}.{column}', child, ids, scenes)
        named = {int(child) for child in children if re.fullmatch(r'[1-9]\d*', str(child))}
        known = meaning(table, row, column, ids) if named else ''
        if known is None:
            yield f'{table}: whose ids are in "{column}"?'
        elif known:
            yield from (f'{table}: {column} {number} does not exist' for number in named - ids[known])


def doubled_ids(tables):
    """Several files add to one table, and none of them sees which ids the others have taken."""
    for name, rows in tables.items():
        column = name[0].lower() + name[1:] + 'Id'
        counts = collections.Counter(row[column] for row in rows if column in row)
        yield from (f'{name}: {column} {number} has {count} rows' for number, count in counts.items() if count > 1)


def out_of_reach(tables):
    """Characters, cards of the collection and tickets to skip quests that nothing in the tables brings to a player."""
    given = {(row.get('objectType'), row.get('objectId')) for name, rows in tables.items() if 'Pickup' not in name for row in rows}
    given |= {(2, card) for row in tables['GachaOdds'] for card in row['cardMstIds']}
    given |= {(2, row['evolvedCardMstId']) for row in tables['CardEvolutionMst']}
    newcomer = json.loads((DATA / 'newcomer/cards.json').read_text(encoding='utf-8'))
    given |= {(2, row['cardMstId']) for row in newcomer['StartingCard']} | {(19, row['characterMstId']) for row in newcomer['StartingJob']}
    for table, column, kind in (('CharacterMst', 'characterMstId', 19), ('BattleCharacterMultipleMst', 'battleCharacterMultipleMstId', 21),
                                ('CardMst', 'cardMstId', 2)):
        yield from (f'{table}: nobody can get {row[column]}' for row in tables[table]
                    if (kind, row[column]) not in given and row.get('cardType', 1) in GEAR and row.get('isRelease', True))
    yield from (f'ItemMst: nobody can get {row["itemMstId"]}' for row in tables['ItemMst']
                if row.get('type') == SKIP_TICKET and (1, row['itemMstId']) not in given)


def jobs_that_players_have(tables):
    """Nearly everybody draws a weapon that brings its job along, and who has the job gets nothing new for a long way."""
    drawn = {(row['firstObjectType'], row['firstObjectId']) for row in tables['GachaSpecialRewardMst']}
    drawn |= {(20, row['setMstId']) for row in tables['RewardSetMst'] if (row['objectType'], row.get('objectId')) in drawn}
    yield from (f'{name}: most players have the job of {next(iter(row.values()))} by then'
                for name in ('MissionMst', 'GuildCollectionRewardMst') for row in tables[name]
                if (row['objectType'], row.get('objectId')) in drawn)


def hidden_materials(tables):
    """Sale, Enhance and the list of items show materials that are items; as cards they would only fill the storage."""
    materials = {row['cardMstId'] for row in tables['CardMst'] if row['cardType'] not in GEAR}
    yield from (f'{name}: {row["objectId"]} is a material, and has to be an item' for name, rows in tables.items() for row in rows
                if row.get('objectType') == 2 and row.get('objectId') in materials)


def books_that_teach_nothing(tables):
    """A book of skills is taken for one kind of skill, and Enhance never offers one of any other kind."""
    yield from (f'ItemMst: "{row["name"]}" teaches no kind of skill' for row in tables['ItemMst']
                if row.get('cardType') == 7 and row['cardDetailType'] not in (41, 43, 44, 45))


def skills_that_say_nothing(tables):
    """Lists show a job's skills by their names alone, so each name says what the skill adds. In the awakened ones a
    value counts in thousandths, and only what is for weapons or for all cards adds anything."""
    for name, share in (('CharacterAbilityMst', 1), ('JobAwakeningAbilityMst', 10)):
        yield from (f'{name}: "{row["name"]}" does not say +{row["effectValue"] / share:g}' for row in tables[name]
                    if not re.search(rf'\n.*\+{row["effectValue"] / share:g}\b', row['name']))
    yield from (f'JobAwakeningAbilityMst: "{row["name"]}" is for cards that gain nothing' for row in tables['JobAwakeningAbilityMst']
                if row['cardType'] > 1)


def main():
    if not (DATA / 'tables/made/cards.json').exists():
        sys.exit('The sample cards are made by the build: ninja -C build/test tables')
    tables = read_tables()
    ids = collect_ids(tables)
    scenes = set(re.findall(r'\w+', (ROOT / 'game/config/SceneType.h').read_text(encoding='utf-8')))
    problems = [problem for name, rows in tables.items() for row in rows for problem in check(name, row, ids, scenes)]
    problems += doubled_ids(tables)
    problems += out_of_reach(tables)
    problems += jobs_that_players_have(tables)
    problems += hidden_materials(tables)
    problems += books_that_teach_nothing(tables)
    problems += skills_that_say_nothing(tables)
    for path in sorted([*DATA.glob('config/**/*.json'), *DATA.glob('new*/**/*.json')]):
        problems += check(path.name, json.loads(path.read_text(encoding='utf-8')), ids, scenes)
    if problems:
        sys.exit('\n'.join([*dict.fromkeys(problems), 'Correct the row, or add the one that it speaks of. A column whose ids have no '
                            'table belongs into one of the lists at the beginning of this check.']))


main()
