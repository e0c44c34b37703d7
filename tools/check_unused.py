#!/usr/bin/env python3
"""Names the functions that the program never calls, the classes, calls and pictures that it never names, the headers that it
never includes, the layouts that no class has and those that are "like" one that isn't there.

  check_unused.py          those that aren't in tools/uncalled.txt; ./test fails for them
  check_unused.py --write  takes out of that list what is used by now, or gone

Tests don't count. A function is known by its name alone, so one that shares it with another may be missed.
The list has names by which the system's makers speak of it, so they stay without a caller. It should only shrink: a new
name of that kind is added by hand.
"""
import collections, pathlib, re, sys

ROOT = pathlib.Path(__file__).resolve().parent.parent
LIST = ROOT / 'tools/uncalled.txt'
PROGRAM = ['app', 'bench', 'common', 'engine', 'framework', 'game', 'partner', 'standin', 'tools/debug']
COMMENT = re.compile(r'(?m)(?<![:"])//.*$')
# The head of a declaration or definition: its type, perhaps its class, its name.
DECLARED = re.compile(r'^ *(?!(?:return|co_return|co_await|co_yield|throw|else|new|delete|case|using) )'
                      r'(?:\w[\w:]*(?:<(?:[^;<>{}=]|<[^;<>{}=]*>)*>)?(?:::\w+)*[*&]* )+(?:[\w<>]+::)*([A-Z]\w*)\(', re.M)
# A class where it is made, announced, listed as a record or brought into a shorter namespace, and a call to a server.
CLASS = re.compile(r'\b(?:(?:class|struct) |RECORD\((?:\w+::)*|using (?:\w+::)+|\w+Call<[^;{}]*> )(\w+)(?=[ ;:,){])')

declared, words, lines, included, classes = collections.Counter(), collections.Counter(), {}, set(), set()
for source in sorted(path for folder in PROGRAM for path in (ROOT / folder).rglob('*') if path.suffix in ('.h', '.cpp')):
    code, path = COMMENT.sub('', source.read_text(encoding='utf-8')), str(source.relative_to(ROOT))
    words.update(re.findall(r'\w+', code))
    included.update(re.findall(r'#include "([^"]+)"', code))
    classes.update(re.findall(r'\b(?:class|struct) (\w+)', code))
    if source.suffix == '.h': lines[path] = f'{path}: nothing includes it'
    for found in DECLARED.finditer(code):
        declared[found[1]] += 1
        lines.setdefault(found[1], f'{path}:{code.count(chr(10), 0, found.start(1)) + 1}: nothing calls {found[1]}')
    for found in CLASS.finditer(code):
        declared[found[1]] += 1
        lines.setdefault(found[1], f'{path}: nothing names {found[1]}')

unused = {name: line for name, line in lines.items() if name not in included and declared[name] == words[name]}
for path in (ROOT / 'tests').rglob('*.*'):
    if path.suffix in ('.h', '.cpp'): classes.update(re.findall(r'\b(?:class|struct) (\w+)', path.read_text()))
layouts = {path.stem for path in (ROOT / 'scenes').rglob('*.json')}
for path in (ROOT / 'scenes').glob('*/**/*.json'):
    name = path.stem.split('.')[-1]  # "Gacha.CardView.json" is that of Varek::View::Gacha::CardView
    if name not in classes | {'theme'} and path.parent.name != 'shaders':
        unused[path.name] = f'{path.relative_to(ROOT)}: there is no class {name}'
    like = re.match(r'\{\s*"like": "([\w.]+)"', path.read_text())
    if like and like[1] not in layouts:
        unused[f'{path.name}: like'] = f'{path.relative_to(ROOT)}: is "like" {like[1]}, which has no layout'
named = {name for folder in ('assets', 'engine', 'game', 'scenes', 'standin', 'tools') for path in (ROOT / folder).rglob('*.*')
         if path.suffix in ('.cpp', '.h', '.html', '.json', '.py', '.tsv') for name in re.findall(r'[\w-]+', path.read_text())}
for path in (ROOT / 'scenes/sprites').rglob('*.*'):
    if path.stem not in named and path.stem.rstrip('0123456789') not in named:  # "suit-" + number
        unused[path.name] = f'{path.relative_to(ROOT)}: nothing shows it'
known = set(LIST.read_text(encoding='utf-8').split())
if '--write' in sys.argv:
    LIST.write_text(''.join(f'{name}\n' for name in sorted(known & unused.keys())), encoding='utf-8')
elif new := sorted(line for name, line in unused.items() if name not in known):
    sys.exit('\n'.join([*new, 'Remove them, with what only they use. If a class has a new name, its layout takes that instead, and so '
                               'does each "like" that names it. Should the makers of the system speak of it by such a name, add that '
                               'to tools/uncalled.txt.']))
