#!/usr/bin/env python3
"""Makes the sample tables that follow from others: cards with their skills and stories out of standin/data/cards.json,
the characters' boards out of boards.json, the levels, the lines of the stories out of stories.tsv with their pages'
extras out of story_pages.json, and the translations of what tables and server say out of sample_texts.tsv.

  sample_game.py FOLDER   writes them there; the build does this by itself
"""
import json, pathlib, re, sys

from sample_tables import write_tables

DATA = pathlib.Path(__file__).resolve().parent.parent / 'standin/data'

RARITIES = ['C', 'B', 'A', 'S', 'SS', 'L', 'LL']  # numbered from 1, as are the next two
KINDS = ['Instrument', 'Grimoire', 'Talisman', 'Stick', 'Sword', 'Hammer', 'Gun', 'Spear']
ELEMENTS = ['Fire', 'Water', 'Wind']
CARD_TYPES = {'Weapon': 1, 'Protector': 2, 'Nightmare': 3, 'LimitBreakMaterial': 4, 'MergeMaterial': 5,
              'SellMaterial': 6, 'SkillMaterial': 7, 'LimitBreakWeapon': 8, 'LimitBreakCommonWeapon': 9,
              'LimitBreakProtectorSeries': 10, 'LimitBreakProtectorParts': 11, 'LimitBreakCommonProtector': 12,
              'LimitBreakCommonArt': 13, 'LimitBreakMonthlyWeapon': 14}
CATEGORIES = {'Front': 1, 'Auto': 3, 'Quest': 4, 'LimitBreak': 5}
FIGURES = [3, 4, 5, 6, 7, 11, 14, 18]  # what a weapon of each kind looks like in battle

# By rarity.
MAX_LEVELS = [40, 50, 60, 70, 80, 100, 120]
POWERS = [400, 600, 900, 1300, 1800, 2400, 3100]  # all four values together, at the highest level
COSTS = [4, 6, 9, 13, 17, 21, 25]
MERGE_EXPS = [100, 200, 300, 500, 700, 1000, 1400]  # the coefficients of cardRarityConfig: what merging gives
TIERS = [0, 0, 1, 1, 2, 2, 2]  # of skills
DAMAGES = ['light', 'heavy', 'crushing']
DEGREES = ['slightly', 'clearly', 'greatly']
PERCENTS = [5, 10, 15]

KINDLED = 1000  # what the id of an evolved card is higher by
ENDLESS_STEPS = 3  # of a weapon that evolves without end, as far as the tables go yet
MOONSTONE, CINDER_GLASS, BELL_BRONZE, DAWN_THREAD = 301, 302, 303, 304


def number(names, name):
    return names.index(name) + 1


def skill_id(kind, category, tier):
    return number(KINDS, kind) * 100 + CATEGORIES[category] * 10 + tier + 1


def targets(effect):
    """Whom a skill reaches, in the words of its description."""
    found = re.search(r'(all|\d( to \d)?) (allies|enemies|enemy)', effect)
    return found[0].capitalize() if found else 'Self'


class Cards:
    def __init__(self, source):
        self.tables = {}
        for kind, categories in source['skills'].items():
            for category, skill in categories.items():
                self.add_skill(kind, category, skill)
        for weapon in source['weapons']:
            self.add_weapon(weapon)
        for armour in source['sets']:
            self.add_set(armour)
        for nightmare in source['nightmares']:
            self.add_nightmare(nightmare)
        for material in source['materials']:
            self.add_material(material)

    def add(self, table, **row):
        rows = self.tables.setdefault(table, [])
        rows.append(row)
        return len(rows)

    def add_skill(self, kind, category, skill):
        effect_type, *parameters = skill.get('boost', [0, 0, 0])
        for tier, name in enumerate(skill['names']):
            text = skill['effect'].format(damage=DAMAGES[tier], degree=DEGREES[tier], percent=PERCENTS[tier])
            self.add('SkillMst', skillMstId=skill_id(kind, category, tier), category=CATEGORIES[category], name=name,
                     description=text, typeLabel=targets(text),
                     attackEffect=int(skill.get('laser', False)), sp=(tier + 2) * 10,
                     maxLevel=20, primaryIcon=skill.get('icon', 0), rangeIcon=skill.get('range', 0),
                     skillEffectType=effect_type, skillEffectParam1=parameters[0], skillEffectParam2=parameters[1])
        if category == 'LimitBreak':
            self.add('LimitBreakSkillMst', limitBreakSkillMstId=number(KINDS, kind), name=skill['names'][0],
                     description=skill['effect'], skillMstId=skill_id(kind, category, 0),
                     limitBreakSkillAbilityUniqueId=number(KINDS, kind))

    def add_card(self, card, type_name, **columns):
        place = RARITIES.index(card['rarity'])
        element = number(ELEMENTS, card['element']) if 'element' in card else 0
        row = dict(cardMstId=card['id'], name=card['name'], shortName=card['name'].removeprefix('The '),
                   resourceName=card['picture'], assetBundleName='card', cardUniqueId=card['id'],
                   cardType=CARD_TYPES[type_name], rarity=place + 1, attribute=element, description=card['about'],
                   maxLevel=MAX_LEVELS[place], deckCost=COSTS[place] if type_name == 'Weapon' else 0,
                   defaultSellPrice=500 * (place + 1),
                   giveItemMstId=4, medalCount=max(0, place - 2), materialMergeExp=MERGE_EXPS[place],
                   materialSkillExp=10 * (place + 1), isRelease=True) | columns
        self.add('CardMst', **row)
        for step, story in enumerate(card.get('stories', []), 1):
            self.add('CardStoryMst', cardStoryMstId=card['id'] * 10 + step, cardUniqueId=card['id'], step=step,
                     story=story)
        return row

    def add_weapon(self, weapon):
        kind, place = number(KINDS, weapon['kind']), RARITIES.index(weapon['rarity'])
        tier, is_endless = TIERS[place], weapon.get('endless', False)
        row = self.add_card(
            weapon, 'Weapon', cardDetailType=kind, weaponType=FIGURES[kind - 1],
            shaderType=max(0, place - 3), questSkillMstId=skill_id(weapon['kind'], 'Quest', tier),
            frontSkillMstId=skill_id(weapon['kind'], 'Front', tier),
            autoSkillMstId=skill_id(weapon['kind'], 'Auto', tier),
            limitBreakSkillMstId=kind if place >= RARITIES.index('SS') else 0, isInfiniteEvolution=is_endless,
            maxEvolutionLevel=ENDLESS_STEPS if is_endless else int(place > 2), deckDuplicateType=int(is_endless),
            isRelease='stories' in weapon,  # the others are only lent for a battle
            **values(place, is_magic=kind <= 4))
        if is_endless:
            self.kindle_endlessly(row, place)
        elif place > 2:
            self.kindle(row, place, is_magic=kind <= 4)

    def kindle_endlessly(self, row, place):
        """Forms that each cost more than the last, and are a little stronger."""
        for step in range(1, ENDLESS_STEPS + 1):
            before, after = (row['cardMstId'] + KINDLED * form for form in (step - 1, step))
            self.add('CardMst', **row | dict(cardMstId=after, name=f"{row['name']} +{step}", evolutionLevel=step)
                     | values(place, is_magic=row['cardDetailType'] <= 4, percent=100 + 10 * step))
            self.add('CardEvolutionMst', cardEvolutionMstId=before, cardMstId=before, evolvedCardMstId=after,
                     money=2_000 * step, itemMstId1=MOONSTONE, itemMstNum1=10 * step)

    def kindle(self, row, place, **shares):
        """The evolved form of a card, the way there, and what can be done with it then."""
        card_id, kindled_id = row['cardMstId'], row['cardMstId'] + KINDLED
        is_precious = row['cardType'] == CARD_TYPES['Weapon'] and place >= RARITIES.index('L')
        self.add('CardMst', **row | dict(cardMstId=kindled_id, name=row['name'] + ', Kindled', evolutionLevel=1,
                                         resourceName=row['resourceName'] + '_kindled',
                                         isParameterCustomEnabled=is_precious, isSkillCustomEnabled=is_precious)
                 | values(place, percent=120, **shares))
        self.add('CardEvolutionMst', cardEvolutionMstId=card_id, cardMstId=card_id, evolvedCardMstId=kindled_id,
                 money=1_000 * place, itemMstId1=MOONSTONE, itemMstNum1=5 * place, itemMstId2=CINDER_GLASS,
                 itemMstNum2=2 * place, **dict(itemMstId3=BELL_BRONZE, itemMstNum3=place) if is_precious else {})
        if not is_precious:
            return
        self.add('CardParameterCustomMst', cardParameterCustomMstId=card_id, cardMstId=kindled_id, maxPlusAttack=100,
                 maxPlusDefence=100, maxPlusMagicAttack=100, maxPlusMagicDefence=100, maxChangeCardMstId=kindled_id)
        self.add('SkillCustomMst', cardSkillCustomMstId=card_id, cardMstId=kindled_id, questSkillCustomRateId=1,
                 frontSkillCustomRateId=2, autoSkillCustomRateId=3, itemMstId1=MOONSTONE, itemMstNum1=5,
                 itemMstId2=DAWN_THREAD, itemMstNum2=1)

    def add_set(self, armour):
        place, set_skill = RARITIES.index(armour['rarity']), 900 + armour['id']
        self.add('SkillMst', skillMstId=set_skill, category=2, setEffectSeriesId=armour['id'], name=armour['skill'],
                 description=armour['effect'], typeLabel=armour['name'], maxLevel=1)
        parts = armour['parts']
        columns = {}
        for number_of_part, (part, place_on_body) in enumerate(zip(parts, ['head', 'breast', 'foot', 'arm']), 21):
            rate, attribute = 2 * (place + 1), number(ELEMENTS, armour['element'])
            damage = f"damage by {armour['element'].lower()}"
            if 'allDamage' in part:
                rate, attribute, damage = part['allDamage'], 0, 'all damage'
            self.add('ProtectorSkillMst', protectorSkillMstId=part['id'], attribute=attribute, rate=rate,
                     name=part['skill'], maxLevel=20, description=f'In quests: lowers {damage} by {rate}%.')
            card = part | {key: armour[key] for key in ('rarity', 'element')} | {'stories': [part['story']]}
            row = self.add_card(card, 'Protector', cardDetailType=number_of_part, setEffectSeriesId=armour['id'],
                                protectorSkillMstId=part['id'], maxEvolutionLevel=int(place > 2),
                                **values(place, is_magic=False, is_armour=True))
            if place > 2:
                self.kindle(self.with_better_ward(row, part, rate), place, is_magic=False, is_armour=True)
            columns |= {place_on_body + 'Name': part['name'], place_on_body + 'CardUniqueId': part['id']}
        self.add('SetEffectSeriesMst', setEffectSeriesMstId=armour['id'], skillMstId=set_skill, kind=1,
                 rate=5 * armour['id'], **columns)
        self.add('SetEffectSeriesGroupNameMst', setEffectSeriesGroupNameMstId=armour['id'],
                 cardUniqueId=parts[0]['id'], name=armour['name'])

    def with_better_ward(self, row, part, rate):
        """What the evolved form of a piece of armour begins as: the same piece with a skill of its own."""
        skill_id = part['id'] + KINDLED
        ward = next(ward for ward in self.tables['ProtectorSkillMst'] if ward['protectorSkillMstId'] == part['id'])
        self.add('ProtectorSkillMst', **ward | dict(
            protectorSkillMstId=skill_id, name=part['skill'] + ', Kindled', rate=rate + 4,
            description=ward['description'].replace(f'{rate}%', f'{rate + 4}%')))
        return row | dict(protectorSkillMstId=skill_id)

    def add_nightmare(self, nightmare):
        place, (kind, detail) = RARITIES.index(nightmare['rarity']), nightmare['kind']
        for offset, use in enumerate(['guild', 'quest'], 1):
            self.add('ArtMst', artMstId=nightmare['id'] * 10 + offset, artUniqueId=nightmare['id'], rarity=place + 1,
                     name=nightmare[use]['name'], description=nightmare[use]['effect'], level=1, learnLevel=1,
                     levelUpDescription='It lasts longer.', rangeType=nightmare[use].get('range', 2 if use == 'guild' else 1),
                     sp=nightmare[use].get('sp', 100 + 20 * place), leadTime=30 if use == 'guild' else 5,
                     **nightmare[use].get('lasts', {'duration': 60 if use == 'guild' else 0}),
                     isGvg=int(use == 'guild'), resourceName=nightmare['picture'], assetbundleName='art')
        row = self.add_card(nightmare, 'Nightmare', cardDetailType=61, kind=kind, kindDetail=detail,
                            artMstId=nightmare['id'] * 10 + 1, questArtMstId=nightmare['id'] * 10 + 2,
                            maxEvolutionLevel=int(place > 2), **values(place, is_magic=True))
        if place > 2:
            self.kindle(row, place, is_magic=True)
        self.add('LimitBreakNightmareSkillMst', limitBreakNightmareSkillMstId=nightmare['id'],
                 cardUniqueId=nightmare['id'], uniqueEffectId=nightmare['id'])
        for count in range(1, 5):
            self.add('LimitBreakNightmareEffectMst', limitBreakNightmareEffectMstId=nightmare['id'] * 10 + count,
                     uniqueEffectId=nightmare['id'], limitBreakCount=count,
                     description=f'It is summoned {count * 2} seconds sooner.')

    def add_material(self, material):
        is_weapon_material = material['type'] in ('LimitBreakWeapon', 'LimitBreakCommonWeapon')
        self.add_card(material, material['type'], cardDetailType=material['detail'], maxLevel=1, deckCost=0,
                      setEffectSeriesId=material.get('set', 0), limitBreakLevel=2 if is_weapon_material else 0,
                      **{'materialMergeExp': 500} if material['type'] == 'MergeMaterial' else {},
                      **{'defaultSellPrice': material['price']} if 'price' in material else {})


def values(place, is_magic=False, is_armour=False, percent=100):
    """Attack and defence at the highest level, and what each level adds."""
    shares = [10, 40, 10, 40] if is_armour else [15, 10, 50, 25] if is_magic else [50, 25, 15, 10]
    columns = {}
    for name, share in zip(['Attack', 'Defence', 'MagicAttack', 'MagicDefence'], shares):
        most = POWERS[place] * share * percent // 10_000
        columns |= {f'max{name}': most, f'add{name}Value': most * 7 // 10 // MAX_LEVELS[place]}
    return columns


def levels():
    last = 50  # which needs no more, and is shown as MAX
    player = [dict(level=level, levelupExp=40 * level if level < last else 0, maxDeckCost=60 + 2 * level,
                   maxStamina=29 + level, maxHp=1000 + 80 * level) for level in range(1, last + 1)]
    jobs = [dict(level=level, levelUpExp=20 * level + level ** 2) for level in range(1, 76)]
    return {'UserLevelupMst': player, 'CharacterLevelUpExpMst': jobs}


def stories():
    """The pages of the stories, and their texts, which clients read from a table of their own."""
    lines = (DATA / 'stories.tsv').read_text(encoding='utf-8').splitlines()
    languages = lines[0].split('\t')[1:]
    pages = {}
    for line in lines[1:]:
        page, *texts = line.split('\t')
        pages.setdefault(page, []).append(dict(zip(languages, texts, strict=True)))

    extras = json.loads((DATA / 'story_pages.json').read_text(encoding='utf-8'))
    tables = {'VarekQuestStoryMst': list(eroded_pages()), 'LocalizeServerMasterDataMst': []}
    for page, paragraphs in pages.items():
        place, *is_poem = page.split()
        story, number_of_page = map(int, place.split('.'))
        page_id, extra = story * 10 + number_of_page, extras.get(place, {})
        is_last = not any(other.split()[0] == f'{story}.{number_of_page + 1}' for other in pages)
        tables['VarekQuestStoryMst'].append(dict(
            questStoryMstId=page_id, storyIndex=story, storyNo=number_of_page, isFin=int(is_last),
            storyText=paragraphs[0]['EN'].replace('\\n', '\n') if is_poem else page_layout(len(paragraphs), extra),
            assetBundleName='poem' if is_poem else 'story', bgResourceName=['road', 'orchard', 'hall'][min((story // 10 - 1) // 3, 2)],
            bgmQueueSheet='bgm_story', bgmQueueName='bgm_story@001') | extra.get('row', {}))
        for place, texts in enumerate(paragraphs, 1):
            key = f'MST/VarekQuestStoryMst/storyText/{page_id}' + ('' if is_poem else f':{place}')
            tables['LocalizeServerMasterDataMst'].append(dict(id=page_id * 100 + place, Key=key) | texts)
    return tables


def page_layout(paragraphs, extra):
    """Each paragraph is one text, whatever the number of its lines, and has its own view of the background."""
    places = [{'x': 90 * (-1) ** step, 'y': 60 - 40 * step} for step in range(paragraphs)] + [{'x': 0, 'y': 0}]
    background = {'color': {'r': 0.8, 'g': 0.74, 'b': 0.72}, 'position': places} | extra.get('background', {})
    return json.dumps({'background': background, 'monologue': {'paragraphs': [{'lines': [0]}] * paragraphs}} | extra.get('page', {}))


def eroded_pages():
    """What the page under the flickering noise turns into, level by level."""
    levels = [('There is a st p here.', 'There has always been a step here.'), ('There is   step h re.', 'There has  lways be n a step.'),
              ('There is no step.', 'There has    been'), ('You are', 'standing on it.')]
    for level, lines in enumerate(levels, 1):
        paragraph = {'lines': [{'line': line, 'words': [{'word': line}]} for line in lines]}
        yield dict(questStoryMstId=5_499_000 + level, storyIndex=5499, storyNo=9, storyText=json.dumps({'level': level, 'paragraphs': [paragraph]}))


class Boards:
    """Every character has a board of the same trees, with souls of their own. A node is written as column, row, the
    number of its parent, and what it is: a soul, several to choose from, either behind a trial, or a gate."""
    SOUL_SALT, SOUL_WAX, PURIFICATION = 307, 308, 306
    COMMON_TRIALS, TRIALS_OF_LEVEL = [601, 602, 603], 610

    def __init__(self, source):
        self.source, self.stats = source, source['stats']
        self.tables = {'CharacterBoardMst': [], 'CharacterBoardTreeMst': [], 'CharacterBoardNodeMst': [], 'CharacterBoardAbilityMst': []}
        self.add_abilities(0, 'Everybody', source['everybody'])
        for character, row in enumerate(source['characters'], 1):
            self.tables['CharacterBoardMst'].append(dict(
                characterBoardMstId=character, characterUniqueId=character, name=row['board'], priority=character,
                boardAssetBundleName='characterboard', boardResourceName=row['resource'],
                boardTopAssetBundleName='characterboard', boardTopResourceName=row['resource'] + '_top'))
            self.add_abilities(character, row['resource'].capitalize(), row['souls'])
            for place, (name, shape) in enumerate(zip(row['trees'], source['shapes'], strict=True), 1):
                tree = character * 10 + place
                self.tables['CharacterBoardTreeMst'].append(dict(
                    characterBoardTreeMstId=tree, characterUniqueId=character, name=name, priority=place))
                self.add_nodes(character, row, tree, shape)

    def add_abilities(self, character, owner, names):
        for stat, name in enumerate(names):
            for rank, suffix in enumerate(['', ' II']):
                value = self.source['values'][stat] * (1 if stat > 4 else rank + 1)
                self.tables['CharacterBoardAbilityMst'].append(dict(
                    characterBoardAbilityMstId=self.ability(character, stat, rank), characterUniqueId=character,
                    name=name + suffix, description=f"{owner}'s {self.source['effects'][stat].format(value)}", skillType=1,
                    effectType=stat + 1, effectValue=value))

    @staticmethod
    def ability(character, stat, rank):
        return character * 100 + (stat + 1) * 10 + rank + 1

    def add_nodes(self, character, row, tree, shape):
        width = max(int(node.split()[0]) for node in shape)
        trials = 0
        for place, node in enumerate(shape, 1):
            column, line, parent, *kinds, souls = node.split()
            made = dict(characterBoardNodeMstId=tree * 100 + place, parentNodeMstId=int(parent) and tree * 100 + int(parent),
                        characterBoardTreeMstId=tree, nodePositionX=width - int(column) if 'mirrored' in row else int(column),
                        nodePositionY=int(line))
            self.tables['CharacterBoardNodeMst'].append(made)
            if souls == 'gate':
                made |= dict(payItemMstId1=self.PURIFICATION, payItemNum1=1)
                continue
            made |= dict(payItemMstId1=self.SOUL_SALT, payItemNum1=2 + int(line))
            if '+' in souls:
                made |= dict(payItemMstId2=self.SOUL_WAX, payItemNum2=1 + int(line) // 3)
            if 'trial' in kinds:
                made['missionMstId'] = self.TRIALS_OF_LEVEL + character if trials == 0 and tree % 10 == 1 else self.COMMON_TRIALS[trials]
                trials += 1
            for number, soul in enumerate(souls.split('/'), 1):
                stat = soul.rstrip('+')
                if 'magical' in row:
                    stat = {'attack': 'magicAttack', 'magicAttack': 'attack'}.get(stat, stat)
                owner = 0 if 'everybody' in kinds else character
                made[f'characterBoardAbilityMstId{number}'] = self.ability(owner, self.stats.index(stat), soul.count('+'))


def texts(cards):
    """What the sample game and its server say, in all languages. "#" stands for any number."""
    header, *lines = (line.replace('\\n', '\n').split('\t') for line in
                      (DATA / 'sample_texts.tsv').read_text(encoding='utf-8').splitlines())
    translations = {english: others for english, *others in lines}
    for row in cards.tables['CardMst'] + cards.tables['ProtectorSkillMst']:
        name = re.sub(r'\d+', '#', row['name'])
        for ending in (', Kindled', ' +#'):
            base = name.removesuffix(ending)
            if base != name and base in translations:
                translations[name] = [form.format(text) for form, text in zip(translations['{0}' + ending], translations[base])]
        if name in translations: translations.setdefault(row.get('shortName', name), translations[name])
    return {'SampleText': {'columns': header, 'rows': [[english, *others] for english, others in translations.items()]}}


def main(folder):
    cards = Cards(json.loads((DATA / 'cards.json').read_text(encoding='utf-8')))
    write_tables(folder / 'cards.json', cards.tables)
    write_tables(folder / 'sample_texts.json', texts(cards))
    write_tables(folder / 'boards.json', Boards(json.loads((DATA / 'boards.json').read_text(encoding='utf-8'))).tables)
    write_tables(folder / 'levels.json', levels())
    write_tables(folder / 'stories.json', stories())


if len(sys.argv) != 2:
    sys.exit(__doc__)
main(pathlib.Path(sys.argv[1]))
