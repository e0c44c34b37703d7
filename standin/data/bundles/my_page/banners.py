"""The banners of the home screen, in the bundles of each language, and the pictures of the login bonuses."""
from html import escape

from drawing import width_of

# By resource name: the words, a sign, and how far the evening sky is turned.
BANNERS = {
    'hall_of_doors': ('Hall of Doors', 'star', 0), 'first_door': ("Beginner's Gacha", 'menu-key', 30),
    'five_flights': ('Five Flights', 'tower', 300), 'by_invitation': ('By Invitation', 'letter', 210),
    'cat_door': ('The Cat Door', 'wolf', 120), 'wandering_market': ('Wandering Market', 'lantern', 0),
    'gilt_invitation': ('By Gilt Invitation', 'letter', 40), 'first_steps': ("Beginner's Gacha", 'lantern', 30),
    'second_chances': ('Second Chances', 'swords', 150), 'five_for_one': ('Five for One', 'swords', 120),
    'twenty_two': ('22 for One', 'swords', 280), 'mirror_door': ('The Mirror Door', 'star', 180),
    'lost_and_found': ('Lost and Found', 'menu-key', 90), 'missing_pieces': ('The Missing Pieces', 'cards', 310),
    'behind_the_snow': ('Behind the Snow', 'home-gift', 200), 'birthday': ("The Hall's Birthday", 'star', 330),
    'left_ajar': ('Left Ajar', 'menu-key', 70),
    'missions': ('New Missions', 'scroll', 170), 'toll_house': ('The Toll House', 'coin', 40),
    'breakfast': ('Breakfast Sale', 'gems', 250), 'lanterns': ('Lantern Festival', 'lantern', 0),
    'gift': ('A Gift for You', 'home-gift', 320), 'guilds': ('Better Together', 'shield', 200),
    'muster': ('The Evening Muster', 'swords', 340), 'fireside': ('Fireside Talks', 'bubble', 30),
    'dressed': ('Dress for Battle', 'cards', 170), 'reminders': ('Never Miss a Night', 'bell', 220),
    'grand_colosseum': ('Grand Colosseum', 'swords', 0), 'road_to_the_cup': ('To the Tournament', 'scroll', 60),
    'letters': ('Letters from the Hill', 'letter', 150),
    'suits': ('Which suit will lead?', 'suit-1', 300), 'faces': ('Have your face read', 'face-wanderer', 40),
    'masked_guest': ('The Masked Guest', 'guest-mask', 170),
    'shooting_gallery': ('Shooting Gallery', 'target-centre', 20), 'back_alley': ('The Back Alley', 'chest', 260),
    'guild_box': ("The Guild's Box", 'chest-gold', 320),
    'lantern_parade': ('The Lantern Parade', 'lantern', 60),
    'tournament': ('Ultimate32', 'home-trophy', 200), 'colosseum_days': ('Colosseum Days', 'shield', 300),
    'championship': ('The Championship', 'home-trophy', 260),
}

# Doors of the gacha that never cost anything. The Cat Door has such a ribbon of the client's own.
FREE = ['behind_the_snow', 'lost_and_found', 'left_ajar']
RIBBON = ('<linearGradient id="ribbon" x2="0" y2="1"><stop stop-color="#f0654a"/><stop offset="1" stop-color="#a82418"/></linearGradient>'
          '<rect x="5" y="5" width="100" height="38" rx="15" fill="url(#ribbon)" stroke="#ffe9bd" stroke-width="2"/>'
          '<text x="55" y="32" text-anchor="middle" font-family="Noto Sans" font-weight="bold" font-size="22" '
          'fill="#f6ead2" data-room="84">Free</text>')

# Behind the words of a small banner, which stand before the castle.
SHADE = ('<linearGradient id="shade"><stop stop-color="#140a18" stop-opacity="0"/>'
         '<stop offset=".15" stop-color="#140a18" stop-opacity=".5"/><stop offset="1" stop-color="#140a18" stop-opacity=".3"/>'
         '</linearGradient><rect x="120" y="4" width="392" height="148" fill="url(#shade)"/>')


def picture(size, turned, layers, words=''):
    width, height = size
    frame = f'<rect x="2" y="2" width="{width - 4}" height="{height - 4}" fill="none" stroke="#c9a25a" stroke-width="4"/>'
    return {'size': size, 'layers': [{'from': 'dusk', 'fit': 'cover', 'hue': turned}] + layers, 'svg': frame + words}


def title(text, x, y, size, room):
    size = min(size, 1.1 * room / width_of(text))  # which takes these letters for wider than they are
    return (f'<text x="{x}" y="{y}" text-anchor="middle" font-family="Noto Serif" font-weight="bold" font-size="{size}" '
            f'fill="#fff1d0" stroke="#1a0f0a" stroke-width="{size / 6}" paint-order="stroke" data-room="{room}">{escape(text)}</text>')


def rows(tables):
    for name, (words, sign, turned) in BANNERS.items():
        yield {'for': ['languages'], 'bundle': 'quarn_banners/{language}/banner', 'name': 'banners' + name,
               **picture([516, 156], turned, [{'from': sign, 'box': [20, 22, 112, 112]}], SHADE + title(words, 324, 84, 36, 380))}
    # On a guild's page and in the lobby of its battles.
    for name in ['muster', 'letters', 'grand_colosseum', 'road_to_the_cup', 'tournament', 'colosseum_days', 'championship', 'guild_box']:
        words, sign, turned = BANNERS[name]
        yield {'for': ['languages'], 'bundle': 'quarn_bannerl/{language}/banner', 'name': 'bannerl' + name,
               **picture([762, 156], turned, [{'from': sign, 'box': [40, 22, 112, 112]}], SHADE + title(words, 440, 84, 40, 600))}
    for banner in tables['BannerMst']:
        name = banner['resourceName']
        if banner.get('transitionSceneName') != 'GachaAnimation' or name not in BANNERS:
            continue
        words, sign, turned = BANNERS[name]
        signs = [{'from': sign, 'box': [24, 19, 112, 112]}, {'from': sign, 'box': [564, 19, 112, 112], 'alpha': .35}]
        yield {'for': ['languages'], 'bundle': 'quarn_bannerl/{language}/banner', 'name': 'bannerl' + name,
               **picture([700, 150], turned, signs, title(words, 350, 92, 48, 470) + RIBBON * (name in FREE)
                         + (title('The first step is free', 350, 130, 25, 420) if name == 'first_door' else ''))}
    yield {'for': ['languages'], 'bundle': 'quarn_gvgtopmedalbanner002image_{language}', 'name': 'GvgTopMedalBanner002Image',
           **picture([300, 156], 20, [{'from': 'coin', 'box': [94, 10, 112, 112]}], title('Medals', 150, 134, 34, 270))}
    for name in ['lanterns', 'gift', 'guilds', 'muster', 'reminders', 'championship', 'colosseum_days']:
        words, sign, turned = BANNERS[name]
        yield {'for': ['languages'], 'bundle': 'quarn_wallbanner_new/{language}/banner', 'name': 'wallbanner' + name,
               **picture([590, 590], turned, [{'from': sign, 'box': [145, 80, 300, 300]}], title(words, 295, 490, 50, 540))}
    for name, sign, turned in [('window', 'lantern', 0), ('welcome', 'bell', 220)]:
        signs = [{'from': sign, 'box': [left, 35, 100, 100]} for left in (14, 516)]
        veil = {'svg': '<rect width="630" height="170" fill="#140a18" opacity=".45"/>'}  # the game writes over it
        yield {'bundle': 'loginbonus', 'name': name, **picture([630, 170], turned, [veil] + signs)}
