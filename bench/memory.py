#!/usr/bin/env python3
"""An hour in a window with sound should fit into 300 MB; "drawing" is what a machine with a graphics card doesn't load.

  bench/memory.py [MINUTES]

Plays the release build under Xvfb from one guild battle to the next, with the stand-in in the same process. Writes for
each minute how many megabytes were resident at its largest moment, and for what. The client's log stays in
build/release/memory/.
"""
import os, pathlib, re, shutil, subprocess, sys, time

ROOT = pathlib.Path(__file__).resolve().parents[1]
sys.path.append(str(ROOT / 'tools'))
from deployment import with_port

CLIENT = ROOT / 'build/release/client'
FOLDER = ROOT / 'build/release/memory'
# A heap for each thread; a block is what is too large for a heap, mostly a picture.
CAUSES = ['program', 'libraries', 'drawing', 'files', 'heap', 'threads', 'blocks']
DRAWS = re.compile(r'LLVM|gallium|_dri\.|libz3|libGL|libEGL|glapi|libgbm|libdrm')
HEAP_OF_THREAD = 64 << 20  # begins at a multiple of it, and may be in several pieces


def cause_of(path, start, goes_on):
    if path == '[heap]':
        return 'heap'
    if not path.startswith('/'):
        return 'threads' if goes_on or start % HEAP_OF_THREAD == 0 else 'blocks'
    if path.startswith(str(CLIENT)):
        return 'program'
    return 'files' if '.so' not in path else 'drawing' if DRAWS.search(path) else 'libraries'


def resident(process):
    """Megabytes by cause."""
    sizes, cause, end = dict.fromkeys(CAUSES, 0), '', 0
    for line in open(f'/proc/{process.pid}/smaps'):
        if head := re.match(r'(\w+)-(\w+) \S+ \S+ \S+ \S+ *(.*)', line):
            start = int(head[1], 16)
            cause = cause_of(head[3], start, cause == 'threads' and start == end)
            end = int(head[2], 16)
        elif line.startswith('Rss:'):
            sizes[cause] += int(line.split()[1]) / 1024
    return sizes


def main(minutes):
    shutil.rmtree(FOLDER, ignore_errors=True)
    FOLDER.mkdir(parents=True)
    deployment = FOLDER / 'deployment.json'
    deployment.write_text(with_port(0))
    steps = ['--play', 'quest'] + ['--play', 'guild', '--play', 'battle'] * minutes
    reader, writer = os.pipe()
    screen = subprocess.Popen(['Xvfb', '-displayfd', str(writer), '-screen', '0', '800x1500x24'], pass_fds=[writer],
                              stderr=subprocess.DEVNULL)
    client = None
    try:
        display = ':' + os.read(reader, 10).decode().strip()
        client = subprocess.Popen(
            [CLIENT, '--deployment', deployment, '--data', FOLDER / 'data', '--log', 'on', *steps], cwd=ROOT,
            env={**os.environ, 'DISPLAY': display, 'SDL_AUDIODRIVER': 'dummy'}, stdout=(FOLDER / 'log').open('w'),
            stderr=subprocess.STDOUT)
        print('minute', 'all', 'without drawing', *CAUSES, sep='\t')
        for minute in range(1, minutes + 1):
            moments = []
            for _ in range(30):
                time.sleep(2)
                if client.poll() is not None:
                    return f'The client has ended: {FOLDER}/log'
                moments.append(resident(client))
            sizes = max(moments, key=lambda moment: sum(moment.values()))
            total = sum(sizes.values())
            columns = total, total - sizes['drawing'], *sizes.values()
            print(minute, *map(round, columns), sep='\t', flush=True)
    finally:
        for process in filter(None, (client, screen)):
            process.kill()


if __name__ == '__main__':
    sys.exit(main(int(sys.argv[1]) if len(sys.argv) > 1 else 60))
