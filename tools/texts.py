#!/usr/bin/env python3
"""Makes the text tables that the stand-in server serves out of standin/data/texts/, which has a file a feature.

  texts.py FILE     writes them there; the build does this by itself
  texts.py --check  names the texts that the code asks for and no table has, or that a packaged text hides

A row of FEATURE.tsv is: table, key, JP, EN, then KR, DE, FR, ES, TH, VN as far as they are written. Tables are image,
prefab (popups and parts), scene, script (the code) and server. The key is the text's number, or its name for a server's
text; texts that the code finds by their Japanese wording need none. Line breaks are written \\n.
"""
import json, pathlib, re, sys

ROOT = pathlib.Path(__file__).resolve().parent.parent
SOURCE = ROOT / 'standin/data/texts'
LANGUAGES = ['JP', 'EN', 'KR', 'DE', 'FR', 'ES', 'TH', 'VN']
TABLES = ['image', 'prefab', 'scene', 'script', 'server']
FIRST_FREE_KEY = 1_000_000  # for rows without a number


def read_lines():
    for path in sorted(SOURCE.rglob('*.tsv')):
        for number, line in enumerate(path.read_text(encoding='utf-8').split('\n'), 1):
            if line:
                yield f'{path.relative_to(ROOT)}:{number}', line.split('\t')


def read_rows():
    rows, places = [], {}
    for number, (place, cells) in enumerate(read_lines(), 1):
        if not 4 <= len(cells) <= 2 + len(LANGUAGES) or cells[0] not in TABLES or not all(cells[2:]):
            sys.exit(f'{place}: unknown table or missing text')
        table, key, *texts = cells
        name = key or texts[0]
        if places.setdefault(name, place) != place:
            sys.exit(f'{place}: "{name}" has a row already, at {places[name]}')
        row = {'id': number, 'TLM': int(key) if key.isdigit() else FIRST_FREE_KEY + number}
        if table == 'server':
            row['GameKey'] = key
        # Who has no translation yet reads English.
        rows.append((table, row | dict(zip(LANGUAGES, texts + texts[1:2] * len(LANGUAGES)))))
    return rows


def is_found_by_wording(row):
    return row['TLM'] >= FIRST_FREE_KEY and 'GameKey' not in row


def write_tables(file):
    # Of two texts with one wording, that of the earlier table is found. It has to be the one without a number, which is
    # there for nothing else.
    rows = [('image' if is_found_by_wording(row) else table, row) for table, row in read_rows()]
    rows.sort(key=lambda entry: not is_found_by_wording(entry[1]))
    tables = {f'Localize{table.capitalize()}Mst': [row for name, row in rows if name == table] for table in TABLES}
    file.parent.mkdir(parents=True, exist_ok=True)
    file.write_text(json.dumps(tables, ensure_ascii=False, indent=0), encoding='utf-8')


def check():
    packaged = json.loads((ROOT / 'assets/LocalizeBootData.json').read_text(encoding='utf-8'))
    served = [row for _, row in read_rows()]
    wordings = {row['TLM']: row['JP'].replace('\n', '\\n') for row in packaged}
    hidden = [str(row['TLM']) for row in served if wordings.get(row['TLM'], row['JP']) != row['JP']]
    if hidden:
        sys.exit('LocalizeBootData.json hides these with other texts of the same number: ' + ', '.join(hidden))
    words = {row['JP'].replace('\n', '\\n'): row['EN'].replace('\n', '\\n') for row in packaged}
    hidden = [row['JP'] for row in served if is_found_by_wording(row) and words.get(row['JP'], row['EN']) != row['EN']]
    if hidden:
        sys.exit('LocalizeBootData.json hides these with other words for the same wording: ' + ', '.join(hidden))
    rows = packaged + served
    known = {str(row['TLM']) for row in rows} | {row['JP'].replace('\n', '\\n') for row in rows}
    missing = set()
    for path in [*ROOT.glob('common/**/*.cpp'), *ROOT.glob('game/**/*.cpp'), *ROOT.glob('game/**/*.h')]:
        code = path.read_text(encoding='utf-8')
        wanted = re.findall(r'\bLocalize(?:Boot)?\(\s*(\d+)', code)
        wanted += re.findall(r'\bLocalize(?:Script|Boot)\(\s*"([^"]+)"', code)
        for declaration in re.findall(r'\bTextKey ([^;(]+);', code):
            wanted += re.findall(r'\{(\d+)\}', declaration)
        missing |= {f'{path.relative_to(ROOT)}: {text}' for text in wanted if text not in known}
    if missing:
        sys.exit('No text for these; add rows to standin/data/texts/FEATURE.tsv:\n' + '\n'.join(sorted(missing)))


if len(sys.argv) != 2:
    sys.exit(__doc__)
check() if sys.argv[1] == '--check' else write_tables(pathlib.Path(sys.argv[1]))
