#!/usr/bin/env python3
"""Who was a guest of a client's own servers is told how to get a player when others run, before any window opens. Who does
as told has one there.

  guest.py BUILD_FOLDER
"""
import subprocess

from programs import BUILD, Programs, free_port

with Programs('guest') as programs:
    deployment = programs.deployment('guest', free_port())
    client = [BUILD / 'client', '--deployment', deployment, '--data', programs.folder / 'guest-data', '--shots',
              programs.folder / 'guest']

    def is_told_to_log_in():
        guest = subprocess.run([*client, '--scene', 'MainMenu', '--seconds', '0'], capture_output=True, text=True)
        return guest.returncode == 2 and 'Log in once' in guest.stderr

    assert not is_told_to_log_in(), 'its own servers know it'
    host = programs.start('host', BUILD / 'client', '--deployment', deployment, '--data', programs.folder / 'host-data',
                          '--shots', programs.folder / 'host', '--seconds', '1000000')
    host.wait_for('Login.png')
    assert is_told_to_log_in(), 'others do not'
    subprocess.run([*client, '--tap', 'topStartParts'], check=True)
    assert not is_told_to_log_in(), 'now they do'
