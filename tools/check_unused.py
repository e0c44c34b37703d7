#!/usr/bin/env python3
"""Lists the functions that the program never calls and the headers that it never includes, as far as they are new.

  check_unused.py [COMMIT]   since that commit; main unless another is named

Tests don't count. A function is known by its name alone, so one that shares it with another may be missed.
"""
import collections, io, pathlib, re, subprocess, sys, tarfile

ROOT = pathlib.Path(__file__).resolve().parent.parent
PROGRAM = ['app', 'bench', 'common', 'engine', 'framework', 'game', 'partner', 'standin', 'tools/debug']
COMMENT = re.compile(r'(?m)(?<![:"])//.*$')
# The head of a declaration or definition: its type, perhaps its class, its name.
DECLARED = re.compile(r'^ *(?!(?:return|co_return|co_await|co_yield|throw|else|new|delete|case|using) )'
                      r'(?:\w[\w:<>,]*(?<!:)[*&]* )+(?:[\w<>]+::)*([A-Z]\w*)\(', re.M)


def git(*arguments):
    return subprocess.run(['git', *arguments, *PROGRAM], cwd=ROOT, check=True, capture_output=True).stdout


def is_source(path):
    return path.endswith(('.h', '.cpp'))


def unused(sources):
    """{function or header: the line about it}"""
    declared, words, lines = collections.Counter(), collections.Counter(), {}
    included = {header for text in sources.values() for header in re.findall(r'#include "([^"]+)"', text)}
    for path, text in sources.items():
        code = COMMENT.sub('', text)
        words.update(re.findall(r'\w+', code))
        if path.endswith('.h') and path not in included:
            lines[path] = f'{path}: nothing includes it'
        for found in DECLARED.finditer(code):
            name, line = found[1], code.count('\n', 0, found.start(1)) + 1
            declared[name] += 1
            lines.setdefault(name, f'{path}:{line}: nothing calls {name}')
    return {name: line for name, line in lines.items() if declared[name] == words[name]}


names = filter(is_source, git('ls-files', '--cached', '--others', '--exclude-standard', '--').decode().split('\n'))
now = {name: (ROOT / name).read_text(encoding='utf-8') for name in names if (ROOT / name).exists()}
with tarfile.open(fileobj=io.BytesIO(git('archive', *(sys.argv[1:] or ['main'])))) as tar:
    before = {file.name: tar.extractfile(file).read().decode() for file in tar if is_source(file.name)}
known = unused(before)
sys.exit('\n'.join(sorted(line for name, line in unused(now).items() if name not in known)) or 0)
