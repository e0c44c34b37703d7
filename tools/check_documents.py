#!/usr/bin/env python3
"""Names the words in backticks that the documents have and no other file does any more, neither in its text nor in its path,
and the links that lead nowhere. In the table of names only what stands in the place of another is looked for.
"""
import pathlib, re, subprocess, sys

ROOT = pathlib.Path(__file__).resolve().parent.parent
WRITTEN = {'', '.cmake', '.cpp', '.css', '.glsl', '.h', '.html', '.json', '.py', '.score', '.sh', '.svg', '.tsv', '.txt'}


def listed(*options):
    """Without what has just been removed, which git still lists."""
    paths = subprocess.run(['git', 'ls-files', *options], cwd=ROOT, capture_output=True, text=True, check=True).stdout
    return [path for path in paths.splitlines() if (ROOT / path).is_file()]


folders = {path.split('/')[0] for path in listed()}  # others are an editor's, or hold foreign sources
files = listed('--cached', '--others', '--exclude-standard', *folders)  # with those that git doesn't know yet
text = '\n'.join([*files, *((ROOT / path).read_text(encoding='utf-8', errors='ignore')
                           for path in files if pathlib.Path(path).suffix in WRITTEN)])
known = {*re.findall(r'\w+', text), *re.findall(r'[A-Z][a-z]+', text)}  # whole names, and the words that they are made of

gone = []
for path in listed('*.md'):
    for number, line in enumerate((ROOT / path).read_text(encoding='utf-8').splitlines(), 1):
        if path == 'docs/names.md': line = line.split('|')[2] if line.startswith('|') else ''
        for quoted in re.findall(r'`([^`]+)`', line):
            gone += [f'{path}:{number}: `{quoted}`: nothing has {word}'
                     for word in re.findall(r'(?<![\w…])[A-Za-z]\w+', quoted) if word not in known]
        gone += [f'{path}:{number}: there is no {link}'
                 for link in re.findall(r'\]\(([\w./-]+\.\w+)[)#]', line) if not (ROOT / path).parent.joinpath(link).exists()]
if gone: sys.exit('\n'.join([*gone, 'Tell how it is now, or take the sentence out.']))
