#!/usr/bin/env python3
"""Names the targets that the tests need which these options of ctest ask for; nothing when that may be any.

  test_targets.py [-R NAMES] [-L LABELS] …

A test's label is the target that it needs. The names of tests are read from their sources, as their programs may not
have been built yet.
"""
import argparse, pathlib, re

ROOT = pathlib.Path(__file__).resolve().parent.parent


def all_tests():
    """Each test's name, its label, and the targets that it needs."""
    for path in ROOT.glob('tests/*/**/*.cpp'):
        program = 'test_' + path.relative_to(ROOT).parts[1]
        code = path.read_text(encoding='utf-8')
        needed = {program, 'client'} if 'parent_path() / "client"' in code else {program}  # some start the client itself
        for suite, name in re.findall(r'\b(?:TYPED_)?TEST(?:_[FP])?\(\s*(\w+),\s*(\w+)', code):
            yield f'{suite}.{name}', program, needed
    declared = (ROOT / 'build/test/CTestTestfile.cmake').read_text(encoding='utf-8')
    for name, properties in re.findall(r'set_tests_properties\((?:\[=\[)?([\w.]+)(.*)', declared):
        label = re.search(r'LABELS "(\w+)"', properties)
        target = label[1] if label else ''
        yield name, target, {target}


parser = argparse.ArgumentParser(add_help=False, allow_abbrev=False)
parser.add_argument('-R', '--tests-regex', dest='names', default='')
parser.add_argument('-L', '--label-regex', dest='labels', default='')
asked, _ = parser.parse_known_args()
targets = set().union(*(needed for name, label, needed in all_tests()
                        if re.search(asked.names, name) and re.search(asked.labels, label)))
if (asked.names or asked.labels) and '' not in targets:
    print(*sorted(targets))
