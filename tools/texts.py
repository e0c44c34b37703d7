#!/usr/bin/env python3
"""Makes the text tables that the stand-in server serves out of standin/data/texts/, which has a file a feature.

  texts.py FILE     writes them there; the build does this by itself
  texts.py --check  names the texts that the code and the layouts ask for and no table has, those that another text
                    hides, those that nothing asks for, those that lack a language, what the server says in English
                    only, translations of what it doesn't say, and speech that is too long for a battle

A row of FEATURE.tsv is: table, key, JP, EN, KR, DE, FR, ES, TH, VN. It may end behind EN where that has no words, and in
debug.tsv. Tables are image, prefab (popups and parts), scene, script (the code) and server. The key is the text's
number, or its name for a server's text; texts that the code finds by their Japanese wording need none. Where such a
wording means something else in a row with a number, that has a note behind it: 通常（賭け）. Line breaks are written \\n.
A row that ends behind JP is a line of the guides that they leave out.
"""
import json, pathlib, re, sys

from sample_tables import read_tables, write_tables

ROOT = pathlib.Path(__file__).resolve().parent.parent
SOURCE = ROOT / 'standin/data/texts'
LANGUAGES = ['JP', 'EN', 'KR', 'DE', 'FR', 'ES', 'TH', 'VN']
TABLES = ['image', 'prefab', 'scene', 'script', 'server']
FIRST_OWN_KEY, FIRST_FREE_KEY = 900_000, 1_000_000  # for rows with a number that only we know, and without any
# Columns that players write, that nothing shows, or that are translated in another place.
ELSEWHERE = re.compile(r'Localize|SampleText|Board|SupporterLine|.*\.storyText|CardMst.shortName|NavigatorTalkMst.name|'
                       r'.*SceneName')


def read_lines():
    for path in sorted(SOURCE.rglob('*.tsv')):
        for number, line in enumerate(path.read_text(encoding='utf-8').split('\n'), 1):
            if line:
                yield f'{path.relative_to(ROOT)}:{number}', line.split('\t')


def read_rows():
    rows, places = [], {}
    for number, (place, cells) in enumerate(read_lines(), 1):
        if not 3 <= len(cells) <= 2 + len(LANGUAGES) or cells[0] not in TABLES or not all(cells[2:]):
            sys.exit(f'{place}: unknown table or missing text')
        table, key, *texts = cells
        name = key or texts[0]
        if places.setdefault(name, place) != place:
            sys.exit(f'{place}: "{name}" has a row already, at {places[name]}')
        row = {'id': number, 'TLM': int(key) if key.isdigit() else FIRST_FREE_KEY + number}
        if table == 'server':
            row['GameKey'] = key
        # Who has no translation yet reads English.
        rows.append((table, row | dict(zip(LANGUAGES, texts + (texts[1:2] or ['']) * len(LANGUAGES)))))
    return rows


def is_found_by_wording(row):
    return row['TLM'] >= FIRST_FREE_KEY and 'GameKey' not in row


def make_tables():
    """The rows of each table, in the order in which the client looks for a wording."""
    # That of the first table is found, so those without a number come first, which are there for nothing else.
    rows = [('image' if is_found_by_wording(row) else table, row) for table, row in read_rows()]
    rows.sort(key=lambda entry: not is_found_by_wording(entry[1]))
    return {f'Localize{table.capitalize()}Mst': [row for name, row in rows if name == table] for table in TABLES}


def of_one_line(text):
    return text.replace('\n', '\\n')


def read_code():
    """The texts of the program, each joined to one line."""
    for folder in ['common', 'game']:
        for path in sorted((ROOT / folder).rglob('*')):
            if path.suffix in ['.cpp', '.h']:
                yield path.relative_to(ROOT), re.sub(r'"\s*\n\s*"', '', path.read_text(encoding='utf-8'))


def hidden_numbers(packaged, served):
    wordings = {row['TLM']: of_one_line(row['JP']) for row in packaged}
    return [f"{row['TLM']}: LocalizeBootData.json has another text of this number"
            for row in served if wordings.get(row['TLM'], row['JP']) != row['JP']]


def hidden_wordings(rows, code):
    """Of the texts with a wording that the code looks up, the first is shown. The others must say the same."""
    # What follows a number is only shown if that has no text.
    asked = {text for _, lines in code for text in re.findall(r'(?<![0-9],)(?<![0-9], )"((?:[^"\\]|\\.)+)"', lines)}
    asked |= {row['JP'] for row in rows if is_found_by_wording(row)}
    shown, hidden = {}, []
    for row in rows:
        wording, words = of_one_line(row['JP']), of_one_line(row['EN'])
        if wording in asked and shown.setdefault(wording, words) != words:
            hidden.append(f'{wording}: "{shown[wording]}" hides "{words}"')
    return hidden


def missing_texts(rows, code):
    known = {str(row['TLM']) for row in rows} | {of_one_line(row['JP']) for row in rows}
    for path, lines in code:
        wanted = re.findall(r'\b(?:Localize(?:Boot)?\(|Word<)\s*(\d+)', lines)
        wanted += re.findall(r'\bLocalize(?:Script|Boot)\(\s*"([^"]+)"', lines)
        for declaration in re.findall(r'\bTextKey ([^;(]+);', lines):
            wanted += re.findall(r'\{(\d+)\}', declaration)
        yield from (f'{path}: {text}' for text in dict.fromkeys(wanted) if text not in known)
    for path in sorted((ROOT / 'scenes').rglob('*.json')):
        wanted = re.findall(r'"textKey": (\d+)', path.read_text(encoding='utf-8'))
        yield from (f'{path.relative_to(ROOT)}: {text}' for text in wanted if text not in known)


def forgotten_texts(rows, code):
    """Those with a number of our own that neither the program nor a layout nor the server names."""
    places = [lines for _, lines in code]
    for folder in ['scenes', 'standin/data/config']:
        places += [path.read_text(encoding='utf-8') for path in (ROOT / folder).rglob('*.json')]
    places += [path.read_text(encoding='utf-8') for path in (ROOT / 'standin/handlers').rglob('*.cpp')]
    places = '\n'.join(places)
    asked = set(re.findall(r'\d{6}', places))
    first = re.findall(r'(\d{6}) \+', places)  # the first of a few in a row
    asked |= {str(int(number) + place) for number in first for place in range(10)}
    return [f"{row['TLM']}: {row['EN']}" for row in rows
            if FIRST_OWN_KEY <= row['TLM'] < FIRST_FREE_KEY and str(row['TLM']) not in asked
            and of_one_line(row['JP']) not in places]


def said_by_tables(is_known):
    """The texts of each column in which sentences stand, or mostly what has a translation."""
    for table, rows in read_tables().items():
        if table == 'MovieResourceMst':
            rows = [row for row in rows if row.get('isMuseum')]
        for column in dict.fromkeys(column for row in rows for column in row):
            place = f'{table}.{column}'
            texts = [re.sub(r', Kindled$| \+\d+$', '', text) for row in rows  # what has been evolved is named by that
                     if isinstance(text := row.get(column), str) and re.search('[a-z]', text)]
            is_shown = sum(map(is_known, texts)) * 2 > len(texts)
            yield from ((place, text) for text in texts if not ELSEWHERE.match(place)
                        and (is_shown or re.search(r'^[A-Z][^{]* .*[.!?]$', text)))


def untranslated_rows():
    """Those with words of their own that lack a language. Only developers read debug.tsv."""
    return [f'{place}: {cells[3]}' for place, cells in read_lines()
            if 3 < len(cells) < 2 + len(LANGUAGES) and '/debug.tsv' not in place
            and re.search('[A-Za-z]', re.sub(r'\{.*?\}|<.*?>', '', cells[3]))]


def in_english_only():
    """What the stand-in's code, pages and tables say without a translation, as far as that can be seen from outside."""
    known = {line.split('\t')[0].replace('\\n', '\n')
             for line in (ROOT / 'standin/data/sample_texts.tsv').read_text(encoding='utf-8').splitlines()}

    def is_known(text):
        return text in known or re.sub(r'\d+(?:[,.]\d+)*', '#', text) in known

    def sentences():
        for path in sorted((ROOT / 'standin').rglob('*.cpp')) + sorted((ROOT / 'standin').rglob('*.h')):
            code = re.sub(r'^ *//.*| // .*|.*(?:Log::|_error\(|HttpError\().*', '', path.read_text(encoding='utf-8'),
                          flags=re.M)
            code = re.sub(r'"\s*\n\s*"', '', code)
            said = re.findall(r'"([A-Z{](?:[^"\\]|\\.)*[a-z}][.!?])"', code)
            said += re.findall(r'\bSentence\([^;"]*"((?:[^"\\]|\\.)+)"', code)
            yield from ((path.relative_to(ROOT), text.replace('\\n', '\n').replace('\\"', '"')) for text in said)
        for path in sorted(ROOT.glob('standin/data/pages/*/*.html')):
            page = path.read_text(encoding='utf-8') if path.parent.name != 'debug' and '.' not in path.stem else ''
            yield from ((path.relative_to(ROOT), text) for _, text in re.findall(r'<(h1|h2|p|li|th|td|a)\b[^>]*>(.*?)</\1>', page))

        yield from said_by_tables(is_known)

    for place, text in dict.fromkeys(sentences()):
        if re.search('[a-z]', text) and not text.startswith(('Server/', '{site}')) and not is_known(text):
            yield f'{place}: {text}'


def forgotten_translations():
    """Rows with words that neither the stand-in's code nor its data have. Names, numbers and endings join the rest."""
    folder = ROOT / 'standin'
    made = folder / 'data/tables/made/cards.json'
    makers = [folder / 'data/cards.json', folder / 'data/sample_texts.tsv', ROOT / 'tools/sample_game.py']
    if not made.exists() or made.stat().st_mtime < max(path.stat().st_mtime for path in makers):
        return []  # the build hasn't written yet what cards say
    said = '\n'.join(path.read_text(encoding='utf-8') for path in folder.rglob('*')
                     if path.suffix in ['.cpp', '.h', '.html', '.json', '.py', '.tsv'] and path.stem != 'sample_texts')
    said = re.sub(r'"\s*\n\s*"|\\(?=["\'])', '', said)
    rows = (ROOT / 'standin/data/sample_texts.tsv').read_text(encoding='utf-8').splitlines()
    texts = [line.split('\t')[0] for line in rows[1:]]
    return [text for text in texts
            if any(part not in said for part in re.split(r"#|\{[^}]*\}|'s | II$| \(|\)", text) if re.search('[a-z]', part))]


def long_speech():
    """What members say in a battle, where a bubble has room for ten wide letters or twenty others."""
    said = {words for row in read_tables()['ChatOccasionMst'] if row['occasion'] not in ['victory', 'defeat']
            for words in row['words']}
    rows = (ROOT / 'standin/data/sample_texts.tsv').read_text(encoding='utf-8').splitlines()
    return [text for texts in (row.split('\t') for row in rows) if texts[0] in said
            for text in texts if sum(2 if letter >= '\u2e80' else 1 for letter in text) > 20]


def check():
    packaged = json.loads((ROOT / 'assets/LocalizeBootData.json').read_text(encoding='utf-8'))
    served = [row for table in make_tables().values() for row in table]
    code = list(read_code())
    faults = [('These texts are never shown', hidden_numbers(packaged, served)),
              ('Give these the same words, or the Japanese text of a row with a number a note in brackets behind it',
               hidden_wordings(packaged + served, code)),
              ('No text for these; add rows to standin/data/texts/FEATURE.tsv',
               list(missing_texts(packaged + served, code))),
              ('Nothing asks for these; remove their rows', forgotten_texts(served, code)),
              ('Not in all languages; complete these rows', untranslated_rows()),
              ('Only in English; add rows to standin/data/sample_texts.tsv', list(in_english_only())),
              ('Nobody says these; remove their rows from standin/data/sample_texts.tsv', forgotten_translations()),
              ('Too long for a bubble in battle; shorten these in standin/data/sample_texts.tsv', long_speech())]
    sys.exit('\n'.join('\n'.join([advice + ':', *found]) for advice, found in faults if found) or None)


if len(sys.argv) != 2 or sys.argv[1] in ['-h', '--help']:
    sys.exit(__doc__)
check() if sys.argv[1] == '--check' else write_tables(pathlib.Path(sys.argv[1]), make_tables())
