#!/usr/bin/env python3
"""Writes files that include up to eight of these sources each, to be compiled as one, and names them.

  batches.py FOLDER SOURCE…

Two sources that both use a name for something of their own, such as a static function, are kept apart, and so are two
that both open a namespace of calls, or an enum: those have many names in common.
"""
import pathlib, re, sys, zlib

ROOT = pathlib.Path(__file__).resolve().parent.parent
MOST = 8
SHELF = 64  # so many neighbours are shared out among themselves, so that a new source changes few other batches
UNNAMED = re.compile(r'^namespace \{$.*?^\}  // namespace$', re.M | re.S)
IN_UNNAMED = re.compile(r'^(?!namespace|template|using [\w:]+;)\w[^;{(]*[;{(]', re.M)
ELSEWHERE = re.compile(r'^(?:(?:static|constexpr|const|struct|class|enum)\b|using \w+ =)[^;{(]*[;{(]', re.M)
OPENED = re.compile(r'^using (?:enum|namespace .*\bNet)\b', re.M)
NAME = re.compile(r'\b([A-Za-z_]\w*)(?:\[\w*\])?(?: =|[;{(])')


def own_names(text):
    declarations = IN_UNNAMED.findall('\n'.join(UNNAMED.findall(text))) + ELSEWHERE.findall(text)
    return {name for declaration in declarations for name in NAME.findall(declaration)} | set(OPENED.findall(text))


def share_out(shelf):
    batches = []
    for source in shelf:
        names = own_names((ROOT / source).read_text(encoding='utf-8'))
        for batch, taken in batches:
            if len(batch) < MOST and not names & taken:
                break
        else:
            batch, taken = [], set()
            batches.append((batch, taken))
        batch.append(source)
        taken |= names
    return [batch for batch, _ in batches]


folder, shelves = pathlib.Path(sys.argv[1]), [[]]
for source in (str(pathlib.Path(name).relative_to(ROOT)) for name in sys.argv[2:]):
    if zlib.crc32(source.encode()) % SHELF == 0:
        shelves.append([])
    shelves[-1].append(source)
for batch in (batch for shelf in shelves for batch in share_out(shelf)):
    path, text = folder / batch[0], ''.join(f'#include "{source}"\n' for source in batch)
    if not path.exists() or path.read_text() != text:
        path.parent.mkdir(parents=True, exist_ok=True)
        path.write_text(text)
    print(path, end=';')
