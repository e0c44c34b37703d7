#!/usr/bin/env python3
"""Two clients, each a program with a device of its own, play one battle against one standin_server.

  two_clients.py BUILD_FOLDER

Pictures and logs stay in BUILD_FOLDER/two-clients.
"""
import json, pathlib, shutil, signal, socket, subprocess, sys, time

ROOT = pathlib.Path(__file__).resolve().parents[2]
BUILD = pathlib.Path(sys.argv[1]).resolve()
FOLDER = BUILD / 'two-clients'
DEPLOYMENT = FOLDER / 'deployment.json'
PATIENCE = 400  # seconds
TO_THE_PARTY_AND_FOLLOW = '--tap okButton --tap okButton --tap questUnitUserList0/followButton --wait 2'
programs = []


class Program:
    def __init__(self, name, *command):
        self.name, self.log = name, FOLDER / f'{name}.log'
        self.process = subprocess.Popen(command, cwd=ROOT, stdout=self.log.open('w'), stderr=subprocess.STDOUT)
        programs.append(self.process)

    def has_said(self, words):
        return words in self.log.read_text(errors='replace')

    def wait_for(self, words):
        end = time.monotonic() + PATIENCE
        while not self.has_said(words):
            assert self.process.poll() is None and time.monotonic() < end, f'no "{words}" in {self.log}'
            time.sleep(0.1)

    def finish(self):
        assert self.process.wait(PATIENCE) == 0, f'{self.name} has not done all its steps: {self.log}'


def client(who, run, steps):
    return Program(f'{who}-{run}', BUILD / 'client', '--deployment', DEPLOYMENT, '--data', FOLDER / who, '--log', 'on',
                   '--size', '300x534', '--shots', FOLDER / f'{who}-{run}', *steps.split())


def start_server():
    with socket.create_server(('127.0.0.1', 0)) as free:
        port = free.getsockname()[1]
    DEPLOYMENT.write_text((ROOT / 'deployment/local.json').read_text().replace(':18230', f':{port}'))
    server = Program('server', BUILD / 'standin_server', DEPLOYMENT, FOLDER / 'world')
    server.wait_for('The game runs')
    return server


def play_together():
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


def check(host, guest):
    assert host.has_said('Screen Scenario') and not guest.has_said('Screen Scenario'), 'only the host sees stories'
    players = json.loads((FOLDER / 'world/world.json').read_text())['players']
    both = [player for player in players if any(key.endswith('PaidResult') for key in player['records'])]
    assert len(both) == 2
    for player, other in (both, reversed(both)):
        other_id = other['account']['userId']
        assert host.has_said(f'Player {other_id} acts') and guest.has_said(f'Player {other_id} acts')
        party = records_of(player, 'PaidResult')[-1]['result']['friendRelationshipDataRecordList']
        assert other_id in [member['userId'] for member in party], 'each has the other in their result'
        assert other_id in records_of(player, 'Relations')['follows'], 'each follows the other'


shutil.rmtree(FOLDER, ignore_errors=True)
FOLDER.mkdir()
try:
    server = start_server()
    for newcomer in [client(who, 'alone', '--play quest') for who in ('host', 'guest')]:
        newcomer.finish()
    host, guest = play_together()
    server.process.terminate()
    server.finish()
    check(host, guest)
finally:
    for process in programs:
        process.kill()
