#!/usr/bin/env python3
"""A client ends in order when its terminal is closed, and when the player presses Ctrl+C there.

  terminal.py BUILD_FOLDER

Its pictures stay in BUILD_FOLDER/terminal.
"""
import os, pty, signal, time

from programs import BUILD, PATIENCE, Programs, free_port

CTRL_C = b'\x03'
# Whoever runs the tests may have switched these signals off.
IN_TERMINAL = 'env', '--default-signal=HUP,INT', 'setsid', '--ctty'


def play_in_terminal(programs, name):
    terminal, inside = pty.openpty()
    shots = programs.folder / name
    client = programs.start(name, *IN_TERMINAL, BUILD / 'client', '--deployment',
                            programs.deployment(name, free_port()), '--data', programs.folder / f'{name}-data',
                            '--shots', shots, '--seconds', '1000000', stdin=inside, stdout=inside)
    os.close(inside)
    client.wait_until(lambda: list(shots.glob('*Login.png')), f'{name}: no picture of the title')
    return client, terminal


def hang_up(client):
    """Again and again, as a shell does that ends, too."""
    end = time.monotonic() + PATIENCE
    while client.process.poll() is None and time.monotonic() < end:
        client.process.send_signal(signal.SIGHUP)
        time.sleep(.01)


with Programs('terminal') as programs:
    client, terminal = play_in_terminal(programs, 'closed')
    os.close(terminal)
    hang_up(client)
    client.finish()

    client, terminal = play_in_terminal(programs, 'interrupted')
    os.write(terminal, CTRL_C)
    client.finish()
