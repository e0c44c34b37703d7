#!/usr/bin/env python3
"""Names every include inside game/ that runs against the floors in ARCHITECTURE.md, and every exception that is no
longer needed. The list of exceptions only shrinks: move the type, or go through CurrentScreen, rather than add a line.
"""
import fnmatch, functools, pathlib, re, sys

ROOT = pathlib.Path(__file__).resolve().parent.parent
EXCEPTIONS = ROOT / 'tools/include_exceptions.txt'
INCLUDE = re.compile(r'^#include "game/([^"]+)"', re.M)


def read_floors():
    """The height of each folder, or pattern. What has no row of its own has that of its folder."""
    table = (ROOT / 'ARCHITECTURE.md').read_text(encoding='utf-8').split('## The floors of the game')[1].split('\n## ')[0]
    rows = re.findall(r'^\| (`.*?) \|', table, re.M)
    return {folder: height for height, row in enumerate(rows) for folder in re.findall(r'`([^`]+)`', row)}


floors = read_floors()


@functools.cache
def floor(path):
    return floors[max((folder for folder in floors if fnmatch.fnmatch(path, folder + '*')), key=len)]


allowed = set(re.findall(r'^([^#\s]\S*) (\S+)', EXCEPTIONS.read_text(encoding='utf-8'), re.M))
faults, found = [], set()
for source in sorted((ROOT / 'game').glob('*/**/*')):
    if source.suffix not in ('.h', '.cpp'):
        continue
    name, text = str(source.relative_to(ROOT / 'game')), source.read_text(encoding='utf-8')
    for include in INCLUDE.finditer(text):
        if '/' not in include[1] or floor(include[1]) <= floor(name):
            continue
        found.add((name, include[1]))
        if (name, include[1]) not in allowed:
            line = text.count('\n', 0, include.start()) + 1
            faults.append(f'game/{name}:{line}: {include[1]} stands on a higher floor; move the type, or go through '
                          'CurrentScreen')
faults += [f'{EXCEPTIONS.name}: {" ".join(pair)} is no longer needed; take the line out' for pair in sorted(allowed - found)]
sys.exit('\n'.join(faults) or 0)
