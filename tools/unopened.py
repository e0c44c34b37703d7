#!/usr/bin/env python3
"""Lists the screens and popups that no walk has opened since the file was begun, and fails if there are any.

  unopened.py build/test/opened.txt

Those that no player comes to stand in tests/play/whole_game/roads.txt with the reason. For the screens that it leaves to
a test, that very test must have opened them.
"""
import pathlib, re, sys

ROOT = pathlib.Path(__file__).resolve().parent.parent
# Who taps at random opens other things each time the game grows.
BY_CHANCE = 'RandomPlayer'


def registered():
    for path in (ROOT / 'game').rglob('*.cpp'):
        text = path.read_text(encoding='utf-8')
        yield from re.findall(r'^SCENE\("(\w+)"', text, re.M)
        yield from (name for name in re.findall(r'\bPREFAB\(\s*"([^"]+)"', text) if 'Popup/' in name)


def is_opened(name):
    """A popup that isn't one of the screens that were there is noted by its last word."""
    return name in opened or ('/' in name and name[name.rindex('/'):] in opened)


notes = {tuple(line.split()) for line in pathlib.Path(sys.argv[1]).read_text().splitlines()}
opened = {name for test, name in notes if BY_CHANCE not in test}
roads = (ROOT / 'tests/play/whole_game/roads.txt').read_text(encoding='utf-8')
without_road = set(re.findall(r'^(\S+) - ', roads, re.M))
left = [name for name in sorted({*registered()})
        if name.rsplit('/', 1)[-1] not in without_road and not is_opened(name)]
left += [f'{screen}, by {test}' for screen, test in re.findall(r'^(\S+) \+ (\S+)', roads, re.M)
         if (test, screen) not in notes]
if left:
    print('No walk has opened these. Write the step, or the reason into tests/play/whole_game/roads.txt:', *left,
          sep='\n  ')
sys.exit(bool(left))
