#!/usr/bin/env python3
"""Two clients, each a program with a device of its own and a member of another guild, fight the last minutes of a guild
battle against each other, watch it again, follow each other and talk.

  guild_battle.py BUILD_FOLDER

Pictures and logs stay in BUILD_FOLDER/guild-battle.
"""
import json, re

from programs import Programs, free_port, records_of

OPEN_DOOR = 2  # a guild that fights at nine in the evening
EVENING, LAST_MINUTES = '21:00', '21:17'

STAY = ' --wait 1 --seconds 1000000'  # until it is told to end
NEW_PLAYER = ('--tap selectCountryButton --tap country840 --tap OkButton --tap selectFinishButton --tap topStartParts '
              '--until Mypage')
FIGHT_AND_WATCH = ('--scene Mypage --play battle --tap gvgReplayButton --tap okButton --until GvgBattleControllerVer2 '
                   '--tap replayPauseImage --tap replayPlayImage' + STAY)
FOLLOW_AND_WRITE = ('--tap topStartParts --until ProfileTop --tap followButton --tap okBtn --tap okBtn '
                    '--tap chatButton --tap templateButton --tap templateParts/buttons0' + STAY)


def put_into_opposing_guilds(path):
    """So that they meet tonight, for the last minutes alone. They have seen what the guides explain."""
    world = json.loads(path.read_text())
    shared = world['shared']
    match = [match for match in shared['GuildMatch']
             if OPEN_DOOR in (match['guildA'], match['guildB']) and EVENING in match['startTime']][-1]
    match['startTime'] = match['startTime'].replace(EVENING, LAST_MINUTES)
    for player, guild_id in zip(world['players'], (match['guildA'], match['guildB'])):
        guild = next(guild for guild in shared['GuildRegister']['guilds'] if guild['data']['guildDataId'] == guild_id)
        guild['members'].append({**guild['members'][-1], 'userId': player['account']['userId']})
        flags = records_of(player, 'UserMiniTutorialDataRecord')
        flags.update({flag: True for flag in flags if flag.startswith('t')})
    path.write_text(json.dumps(world))
    return match['gvgDataId']


def check_battle(world, battle_id, players):
    shared = json.loads(world.read_text())['shared']
    battle = next(battle for battle in shared['PastBattle'] if battle['id']['gvgDataId'] == battle_id)
    fighters = {command['userId'] for command in battle['commands']}
    assert fighters == set(players), f'both have fought: {fighters}'
    for side in 'AB':
        members = {member['userId'] for member in battle[f'team{side}']['members']}
        assert len(members & fighters) == 1, 'one on each side'


def sights_of(client):
    """What each of its battles has shown: the live one, and then the replay."""
    return client.log.read_text(errors='replace').split('Screen GvgBattleControllerVer2')[1:]


def shows_all(sight, players):
    return all(f'Player {player} acts' in sight for player in players)


def watch_replay(client, players):
    client.wait_until(lambda: len(sights_of(client)) == 2 and shows_all(sights_of(client)[1], players),
                      f'not both fight in the replay of {client.log}')
    leave(client)
    assert shows_all(sights_of(client)[0], players), f'each sees both fight: {client.log}'


def leave(client):
    client.wait_for('-end.png')
    client.end()


def check_friends(world, players):
    world = json.loads(world.read_text())
    for player in world['players']:
        other, = {*players} - {player['account']['userId']}
        assert other in records_of(player, 'Relations')['follows'], 'each follows the other'
    writers = {message['userId'] for message in world['shared']['Message']}
    assert writers >= set(players), 'both have written'


with Programs('guild-battle') as programs:
    port, names = free_port(), ('host', 'guest')
    deployment = programs.deployment('client', port)
    world = programs.folder / 'world' / 'world.json'

    def start(run, *steps):
        return [programs.start_client(f'{name}-{run}', deployment, name, each) for name, each in zip(names, steps)]

    server = programs.start_server(port, '--clock', '20:30')
    newcomers = start('new', NEW_PLAYER, NEW_PLAYER)
    for client in newcomers:
        client.finish()
    players = [int(re.search(r'"sessionId":"[^"]*","userId":(\d+)', client.log.read_text())[1]) for client in newcomers]
    server.end()
    battle = put_into_opposing_guilds(world)

    server = programs.start_server(port, '--clock', LAST_MINUTES)
    for client in start('battle', FIGHT_AND_WATCH, FIGHT_AND_WATCH):
        watch_replay(client, players)

    friends = start('friends', *(f'--link game://viewpage?pagename=profiletop&uid={other} {FOLLOW_AND_WRITE}'
                                 for other in reversed(players)))
    for client, other in zip(friends, reversed(players)):
        client.wait_for(f'Player {other} has written')
    for client in friends:
        leave(client)
    server.end()
    check_battle(world, battle, players)
    check_friends(world, players)
