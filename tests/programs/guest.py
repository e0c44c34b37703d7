#!/usr/bin/env python3
"""Who was a guest of a client's own servers is told how to get a player when others run, before any window opens.

  guest.py BUILD_FOLDER
"""
import subprocess, time

from programs import BUILD, PATIENCE, Programs, free_port

with Programs('guest') as programs:
    deployment = programs.deployment('guest', free_port())
    guest = [BUILD / 'client', '--deployment', deployment, '--data', programs.folder / 'guest-data', '--scene',
             'MainMenu', '--shots', programs.folder / 'guest', '--seconds']
    subprocess.run([*guest, '0'])  # with servers of its own, which then know it
    host = programs.start('host', BUILD / 'client', '--deployment', deployment, '--data', programs.folder / 'host-data',
                          '--shots', programs.folder / 'host', '--seconds', '1000000')
    end = time.monotonic() + PATIENCE
    while not list((programs.folder / 'host').glob('*Login.png')):
        assert host.process.poll() is None and time.monotonic() < end, f'no picture of the title: {host.log}'
        time.sleep(.1)
    refused = subprocess.run([*guest, '30'], capture_output=True, text=True)
    assert refused.returncode == 2 and 'Log in once' in refused.stderr, refused
