#!/usr/bin/env python3
"""Names the headers in these folders that nothing there includes; the build compiles them by themselves.

  lone_headers.py FOLDER…
"""
import pathlib, re, sys

files = [path for folder in sys.argv[1:] for path in pathlib.Path(folder).rglob('*') if path.suffix in ('.h', '.cpp')]
included = {name for path in files for name in re.findall(r'#include "([^"]+)"', path.read_text(encoding='utf-8'))}
print(';'.join(sorted({str(path) for path in files if path.suffix == '.h'} - included)), end='')
