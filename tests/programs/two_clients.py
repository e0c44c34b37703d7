#!/usr/bin/env python3
"""Two clients, each a program with a device of its own, play one battle against one standin_server.

  two_clients.py BUILD_FOLDER

Pictures and logs stay in BUILD_FOLDER/two-clients.
"""
import json, signal

from programs import Programs, free_port

TO_THE_PARTY_AND_FOLLOW = '--tap okButton --tap okButton --tap questUnitUserList0/followButton --wait 2'


def play_together(client):
    # The guest's program stands still in front of the list until there is a battle to be found.
    guest = client('guest', 'together', '--scene QuestUnitTop --wait 3 --tap questUnitReloadButton '
                   f'--tap questJoinStageSelectButton --play quest {TO_THE_PARTY_AND_FOLLOW}')
    guest.wait_for('QuestUnitTop.png')
    guest.process.send_signal(signal.SIGSTOP)
    host = client('host', 'together', f'--scene QuestUnitStandBy --tap startOnButton --until Scenario --wait 9 '
                  f'--tap scenarioSceneSkipButton --until QuestBattleController --wait 12 --play quest '
                  f'{TO_THE_PARTY_AND_FOLLOW}')
    host.wait_for('Screen QuestBattleController')
    guest.process.send_signal(signal.SIGCONT)
    host.finish(), guest.finish()
    return host, guest


def records_of(player, name):
    return next(value for key, value in player['records'].items() if key.endswith(name))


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


with Programs('two-clients') as programs:
    port = free_port()
    server = programs.start_server(port)
    deployment = programs.deployment('client', port)

    def client(who, run, steps):
        return programs.start_client(f'{who}-{run}', deployment, who, steps)

    for newcomer in [client(who, 'alone', '--play quest') for who in ('host', 'guest')]:
        newcomer.finish()
    host, guest = play_together(client)
    server.process.terminate()
    server.finish()
    check(programs.folder / 'world', host, guest)
