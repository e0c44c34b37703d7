#!/usr/bin/env python3
"""Names every cue that the code spells out in full and that no sheet has. standin/data/sounds/README.md adds one."""
import json, pathlib, re, sys, zipfile

ROOT = pathlib.Path(__file__).resolve().parent.parent
CUE = re.compile(r'"((?:se|bgm|cv)_\w+@\w*[^\W_])"')

sheets = [*ROOT.glob('assets/vuz/*.acb'), *ROOT.glob('standin/data/content/resource-files/Android/vuz/*.acb')]
known = {cue for path in sheets for cue in json.loads(zipfile.ZipFile(path).read('cues.json'))}
missing = [f'{path.relative_to(ROOT)}: there is no cue {cue}'
           for pattern in ('game/**/*.h', 'game/**/*.cpp', 'scenes/**/*.json') for path in sorted(ROOT.glob(pattern))
           for cue in CUE.findall(path.read_text(encoding='utf-8')) if cue not in known]
if missing: sys.exit('\n'.join([*missing, 'standin/data/sounds/README.md says how to add one.']))
