"""The pictures of the guilds' events. The pages that explain the league, battles and raids have words; what taking part in
the tournament brings and the colosseum days need none, so all languages have the same."""
from xml.sax.saxutils import escape

LANGUAGES = ['kr', 'en', 'de', 'fr', 'es', 'th', 'vn']
SIGNS = {'>': 'arrow', '+': 'plus'}
# How the league works, in the order of the pages.
LEAGUE = {
    '004': ('Points', 'swords > coin', "A third of a battle's points is the winner's.", 'The rest is shared by Life.'),
    '002': ('Preliminaries', 'shield + shield > swords', "The battles at your guild's hour count.", 'Wins and points decide its place.'),
    '005': ('Rewards', 'home-trophy > home-gift', 'Wins, places and finals bring something.', 'The best guilds wear a title.'),
    '006': ('Entries', 'portrait > shield > scroll', 'Masters and Seconds enter their guild.', 'An entry holds until it is withdrawn.')}
BATTLES = [
    ('At its own hours', 'shield + shield > swords', 'Your guild meets another one every day,', 'at each of its hours.'),
    ('Two rows', 'swords + home-book', 'Five fight in front. The others stand behind', 'them, heal, and make them stronger.'),
    ('Cards cost SP', 'cards > stat-attack', 'Whoever runs out of SP goes hunting for more.', 'Long combos make the whole guild stronger.'),
    ('Life decides', 'portrait > gem > home-trophy', 'Who falls loses Life to the other guild.', 'The guild with more of it wins.'),
    ('The ship', 'swords > tower', 'With its front row down, a guild must defend', 'its ship until they are back.'),
    ('Gods', 'kind-sword + kind-hammer > star', 'Twice a battle a god listens. It helps the guild', 'that first uses the weapons it likes.'),
    ('Afterwards', 'scroll > chest-gold > shield', 'Everybody who came has a share of the rewards.', 'Five wins lead the guild a rank up.')]
RAIDS = [
    ('Seven days of guests', 'letter > portrait + portrait', 'Somebody very large is coming to dinner.', 'A guild has to receive them together.'),
    ('Gather', 'scroll > letter + letter', "The Calligrapher's House is full of letters.", 'Whatever you find goes to the whole guild.'),
    ('The hard rooms', 'lock > letter + letter + letter', 'Clear all of his rooms: the second drawer', 'opens. It has more in it, and bites.'),
    ('Invite', 'letter + letter > star', 'Choose a place and a boss. The invitations', "come out of the guild's drawer."),
    ('Three places', 'star + star + star', 'Three guests at a time is quite enough.', 'A place is free again once its battle is over.'),
    ('Come together', 'portrait + portrait > swords', 'Up to five of the guild can join in.', 'Members who are away send somebody.'),
    ('Parts', 'wolf + wolf > star', 'Nobody comes alone. What belongs to a boss', 'can be beaten, too, and brings score.'),
    ('The great blow', 'bolt > shield', 'It takes a breath first. Use the weapons', 'that are shown, and it comes to nothing.'),
    ('Five minutes', 'chapter-time > swords', 'After that the guest has eaten and goes home.', 'Quick battles score more.'),
    ('Bonus jobs', 'portrait + star > coin', 'Each boss has somebody it can\'t stand.', 'Bring that job, and the score rises.'),
    ('Score', 'coin + coin > home-trophy', 'All that a guild scores is added up.', 'At certain marks everybody gets something.'),
    ('Ranking', 'shield > home-trophy > chest-gold', 'After seven days the guilds are ranked.', 'The presents come by themselves.')]
BOX = [
    ('One box for all', 'portrait + portrait > chest-gold > shield', 'All members of a guild draw from one box.', 'What one of them takes is gone for the others.',
     'The league and raids bring the Blood for it.'),
    ('Keep it or not', 'star > chest-gold + gems', 'A rare card can go back into the box:', 'somebody else may draw it. You get 100 crystals.')]
TAKING_PART = ['portrait + star', 'bubble + home-trophy', 'shield + home-gift']


def line(words, width, top, side):
    words = words.split()
    sign, room = .4, width * .92  # of a thing's side; for the whole line
    own_side = min(side, room / sum(sign if word in SIGNS else 1 for word in words))
    top, side = top + (side - own_side) / 2, own_side
    sign *= side
    x = (width - sum(sign if word in SIGNS else side for word in words)) / 2
    for word in words:
        own = sign if word in SIGNS else side
        box = [x + own * .1, top + (side - own * .8) / 2, own * .8, own * .8]
        if word not in SIGNS:
            yield {'svg': f'<rect x="{x}" y="{top}" width="{side}" height="{side}" rx="20" fill="#1c1220" fill-opacity=".72" '
                          'stroke="#e8c67c" stroke-width="3"/>'}
        yield {'from': SIGNS.get(word, word), 'box': box}
        x += own


def picture(size, lines, side, hue=0):
    gap = (size[1] - side * len(lines)) / (len(lines) + 1)
    layers = [{'from': 'dusk', 'fit': 'cover', 'hue': hue, 'lightness': .7}]
    for place, words in enumerate(lines):
        layers += line(words, size[0], gap + place * (side + gap), side)
    return {'size': size, 'layers': layers}


def page_with_words(heading, signs, *words, size=(630, 430)):
    width, height = size

    def text(line, y, size, colour):
        return (f'<text x="{width // 2}" y="{y}" text-anchor="middle" font-family="Noto Serif" font-weight="bold" font-size="{size}" '
                f'fill="{colour}" stroke="#1a0f0a" stroke-width="{size / 6}" paint-order="stroke" data-room="{width - 20}">{escape(line)}</text>')
    layers = [{'from': 'dusk', 'fit': 'cover', 'lightness': .55}, *line(signs, width, 96, height - 230)]
    middle = height - 65 - 19 * (len(words) - 1)
    return {'size': size, 'layers': layers, 'svg': text(heading, 62, 40, '#ecc879') +
            ''.join(text(line, middle + 38 * place, 24, '#fff1d0') for place, line in enumerate(words))}


def rows(tables):
    for place, page in enumerate(BATTLES, 1):
        for bundle in ['gvg_info_1{ending}'] + ['quarn_gvginfo_{language}'] * (place in (3, 7)):
            yield {'for': ['languages'], 'bundle': bundle, 'name': f'GvgInfo{place:03}', **page_with_words(*page)}
    for place, page in enumerate(RAIDS, 1):
        yield {'for': ['languages'], 'bundle': 'gve_how_to_play{ending}', 'name': f'RaidEventInfomation{place:03}Image', **page_with_words(*page)}
    for place, page in enumerate(BOX, 1):
        for language in LANGUAGES:
            yield {'bundle': f'quarn_guildboxgachaplay{place:03}image_{language}', 'name': f'GuildBoxGachaPlay{place:03}Image', **page_with_words(*page)}
    yield {'bundle': 'gve_banner', 'name': 'RaidBanner', **picture([670, 300], ['letter + letter > star'], 170)}
    for number, page in LEAGUE.items():
        for language in LANGUAGES:
            yield {'bundle': f'quarn_gvgeventinfomation{number}image_{language}', 'name': f'GvgEventInfomation{number}Image',
                   **page_with_words(*page, size=(560, 480))}
    for place, words in enumerate(TAKING_PART, 1):
        yield {'bundle': 'gvg_tournament/participation_reward_banner', 'name': f'participation_reward_banner{place:02}',
               **picture([560, 180], [words], 130, place * 60)}
    for bundle in ['gvg_colosseum/info'] + [f'quarn_gvg_colosseum/{language}/info' for language in LANGUAGES]:
        yield {'bundle': bundle, 'name': 'ColosseumDays', **picture([560, 300], ['swords + shield > star'], 150, 300)}
