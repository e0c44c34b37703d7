#!/usr/bin/env python3
"""Two clients, each a program with a device of its own and a member of another guild, fight the last minutes of a guild
battle against each other, watch it again, follow each other and talk.

  guild_battle.py BUILD_FOLDER

Pictures and logs stay in BUILD_FOLDER/guild-battle.
"""
import json, re, signal

from programs import Programs, free_port, records_of

OPEN_DOOR = 2  # a guild that fights at nine in the evening
EVENING = '21:00:00'


def put_into_opposing_guilds(path):
    """So that they meet tonight, for the last minutes alone. They have seen what the guides explain."""
    world = json.loads(path.read_text())
    shared = world['shared']
    match = [match for match in shared['GuildMatch']
             if OPEN_DOOR in (match['guildA'], match['guildB']) and EVENING in match['startTime']][-1]
    match['startTime'] = match['startTime'].replace(EVENING, '21:16:00')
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


def check_sights(client, players):
    """Each has seen both fight, first live and then in the replay."""
    _, live, replay = client.log.read_text(errors='replace').split('Screen GvgBattleControllerVer2')
    for sight in live, replay:
        for player in players:
            assert f'Player {player} acts' in sight, f'{player} was not seen in {client.log}'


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

    def start(run, steps):
        return [programs.start_client(f'{name}-{run}', deployment, name, each) for name, each in zip(names, steps)]

    def play(run, steps):
        clients = start(run, steps)
        for client in clients:
            client.finish()
        return clients

    server = programs.start_server(port, '--clock', '20:30')
    players = [int(re.search(r'"sessionId":"[^"]*","userId":(\d+)', client.log.read_text())[1])
               for client in play('alone', ['--play quest'] * 2)]
    server.end()
    battle = put_into_opposing_guilds(world)

    server = programs.start_server(port, '--clock', '21:16')
    host, guest = start('battle', ['--scene Mypage --play battle --tap gvgReplayButton --tap okButton '
                                   '--until GvgBattleControllerVer2 --wait 100 --tap replayPauseImage'] * 2)
    # The server fights the battle anew for whoever watches it, so they take turns.
    guest.wait_for('battle-result.png')
    guest.process.send_signal(signal.SIGSTOP)
    host.finish()
    guest.process.send_signal(signal.SIGCONT)
    guest.finish()
    for client in (host, guest):
        check_sights(client, players)

    meet = [f'--link game://viewpage?pagename=profiletop&uid={other} --tap topStartParts --until ProfileTop'
            for other in reversed(players)]
    play('follow', [f'{way} --tap followButton --tap okBtn --tap okBtn' for way in meet])
    play('talk', [f'{way} --tap chatButton --tap templateButton --tap templateParts/buttons0 --wait 5' for way in meet])
    for client, other in zip(play('read', [f'{way} --tap chatButton --wait 5' for way in meet]), reversed(players)):
        assert client.has_said(f'Player {other} has written'), f'each reads what the other has written: {client.log}'
    server.end()
    check_battle(world, battle, players)
    check_friends(world, players)
