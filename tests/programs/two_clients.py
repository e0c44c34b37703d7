#!/usr/bin/env python3
"""Two clients, each a program with a device of its own, play one battle against one standin_server, and then a raid.

  two_clients.py BUILD_FOLDER

Pictures and logs stay in BUILD_FOLDER/two-clients.
"""
import datetime, json, signal

from programs import Programs, free_port, records_of

FIRST_BOSS = 46301  # its stage
TO_THE_PARTY_AND_FOLLOW = '--tap okButton --tap okButton --tap questUnitUserList0/followButton --wait 2'


def play_together(client):
    # The guest's program stands still in front of the list until the host's battle is on top of it.
    guest = client('guest', 'together', '--scene QuestUnitTop --wait 3 --tap questUnitReloadButton '
                   f'--play quest {TO_THE_PARTY_AND_FOLLOW}')
    guest.wait_for('QuestUnitTop.png')
    guest.process.send_signal(signal.SIGSTOP)
    host = client('host', 'together', f'--scene QuestUnitStandBy --tap startOnButton --until Scenario --wait 9 '
                  f'--tap scenarioSceneSkipButton --until QuestBattleController --wait 12 --play quest '
                  f'{TO_THE_PARTY_AND_FOLLOW}')
    host.wait_for('Screen QuestBattleController')
    guest.process.send_signal(signal.SIGCONT)
    host.finish(), guest.finish()
    return host, guest


def check(world, host, guest):
    assert host.has_said('Screen Scenario') and not guest.has_said('Screen Scenario'), 'only the host sees stories'
    players = json.loads((world / 'world.json').read_text())['players']
    both = [player for player in players if any(key.endswith('PaidResult') for key in player['records'])]
    assert len(both) == 2
    for player, other in (both, reversed(both)):
        other_id = other['account']['userId']
        assert host.has_said(f'Player {other_id} acts') and guest.has_said(f'Player {other_id} acts')
        party = records_of(player, 'PaidResult')[-1]['result']['friendRelationshipDataRecordList']
        assert other_id in [member['userId'] for member in party], 'each has the other in their result'
        assert other_id in records_of(player, 'Relations')['follows'], 'each follows the other'


def summon_boss(path):
    """Both players are in a guild of samples, in the middle of the raids, and somebody has summoned the first boss."""
    world = json.loads(path.read_text())
    shared, now = world['shared'], datetime.datetime.now(datetime.timezone(datetime.timedelta(hours=9))).replace(tzinfo=None)
    seasons, (_, guild, *_) = shared['GuildSeasons'], shared['GuildRegister']['guilds']
    for season in [seasons, *seasons['leagues']]:
        season['firstDay'] = str(datetime.datetime.fromisoformat(season['firstDay']) - datetime.timedelta(days=5))
    seasons['matchedDays'] += 5
    guild['members'] += [{**guild['members'][-1], 'userId': player['account']['userId']} for player in world['players']]
    boss = {'questStageMstId': FIRST_BOSS, 'openUserId': guild['members'][0]['userId'], 'openTime': str(now)}
    shared['GuildRaid'] = [{'eventId': len(seasons['leagues']), 'guildDataId': guild['data']['guildDataId'],
                            'places': [boss, {}, {}], 'lastDeed': str(now), 'endTime': str(now + datetime.timedelta(days=4))}]
    path.write_text(json.dumps(world))


def fight_boss(client):
    enter = '--scene GveSummonTop --tap joinSummonBattleButton --tap startOnButton --until GveBattleController'
    act = '--tap deckCardGroup --wait 8 --tap deckCardGroup --wait 80 --until GveResult'
    guest = client('guest', 'raid', f'{enter} --wait 12 {act}')
    guest.wait_for('GveSummonTop.png')
    guest.process.send_signal(signal.SIGSTOP)
    host = client('host', 'raid', f'{enter} --wait 25 {act}')
    host.wait_for('Screen GveBattleController')
    guest.process.send_signal(signal.SIGCONT)
    host.finish(), guest.finish()
    return host, guest


def check_raid(world, host, guest):
    world = json.loads((world / 'world.json').read_text())
    for player in world['players']:
        words = f"Player {player['account']['userId']} acts"
        assert host.has_said(words) and guest.has_said(words), f'each sees both fight: {words}'
    raid = next(raid for raid in world['shared']['GuildRaid'] if raid['guildDataId'] == 2)
    assert len([battle for battle in raid['battles'] if battle['questDataId']]) == 1, 'both have fought the same boss'


with Programs('two-clients') as programs:
    port = free_port()
    server = programs.start_server(port)
    deployment = programs.deployment('client', port)

    def client(who, run, steps):
        return programs.start_client(f'{who}-{run}', deployment, who, steps)

    for newcomer in [client(who, 'alone', '--play quest') for who in ('host', 'guest')]:
        newcomer.finish()
    host, guest = play_together(client)
    server.end()
    check(programs.folder / 'world', host, guest)

    summon_boss(programs.folder / 'world' / 'world.json')
    server = programs.start_server(port)
    host, guest = fight_boss(client)
    server.end()
    check_raid(programs.folder / 'world', host, guest)
