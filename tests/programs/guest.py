#!/usr/bin/env python3
"""Who was a guest of a client's own servers is told how to get a player when others run, before any window opens.

  guest.py BUILD_FOLDER
"""
import subprocess

from programs import BUILD, Programs, free_port

with Programs('guest') as programs:
    deployment = programs.deployment('guest', free_port())
    guest = [BUILD / 'client', '--deployment', deployment, '--data', programs.folder / 'guest-data', '--scene',
             'MainMenu', '--shots', programs.folder / 'guest', '--seconds']
    subprocess.run([*guest, '0'])  # with servers of its own, which then know it
    host = programs.start('host', BUILD / 'client', '--deployment', deployment, '--data', programs.folder / 'host-data',
                          '--shots', programs.folder / 'host', '--seconds', '1000000')
    host.wait_for('Login.png')
    refused = subprocess.run([*guest, '30'], capture_output=True, text=True)
    assert refused.returncode == 2 and 'Log in once' in refused.stderr, refused
