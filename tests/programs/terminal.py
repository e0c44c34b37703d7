#!/usr/bin/env python3
"""A client ends in order when its terminal is closed, and when the player presses Ctrl+C there.

  terminal.py BUILD_FOLDER

Its pictures stay in BUILD_FOLDER/terminal.
"""
import os, pty, signal, time

from programs import BUILD, PATIENCE, Programs, free_port

CTRL_C = b'\x03'


def play_in_terminal(programs, name):
    command = [BUILD / 'client', '--deployment', programs.deployment(name, free_port()), '--data',
               programs.folder / f'{name}-data', '--shots', programs.folder / name, '--seconds', '1000000']
    process, terminal = pty.fork()
    if process == 0:
        for end in (signal.SIGHUP, signal.SIGINT):
            signal.signal(end, signal.SIG_DFL)  # whoever runs the tests may have switched them off
        os.execv(command[0], command)
    end = time.monotonic() + PATIENCE
    while not list((programs.folder / name).glob('*Login.png')):
        assert os.waitpid(process, os.WNOHANG) == (0, 0) and time.monotonic() < end, f'{name}: no picture of the title'
        time.sleep(.1)
    return process, terminal


with Programs('terminal') as programs:
    for name, end in {'closed': os.close, 'interrupted': lambda terminal: os.write(terminal, CTRL_C)}.items():
        process, terminal = play_in_terminal(programs, name)
        end(terminal)
        while (ended := os.waitpid(process, os.WNOHANG)) == (0, 0):
            if name == 'closed':
                os.kill(process, signal.SIGHUP)  # as a shell does that ends, too
            time.sleep(.01)
        status = os.waitstatus_to_exitcode(ended[1])
        assert status == 0, f'{name}: the client ended with {status}'
