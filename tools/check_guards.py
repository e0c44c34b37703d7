#!/usr/bin/env python3
"""Names each callback of a call that holds a bare `this`, or references: its screen may have gone when the answer comes.
Such a lambda belongs into Guarded(this, …).
"""
import pathlib, re, sys

ROOT = pathlib.Path(__file__).resolve().parent.parent
SCREENS = ('controller', 'manager', 'unseen', 'view')
# Whatever tells its end later. What GuildControllerApiExtension is given guards itself.
CALL = re.compile(r'\b(?:(?:\w*(?:Api|API)|Payment|LoginHelper|SocialKit|PreLoginData|KorvoCoroutine)::\w+|'
                  r'\w+Repository::(?!GetWhere)\w+|chat->\w+|TextFilter\(\))\((?!GetObject\(\))')
HOLDS = r'\[(?:[&=], )?(?:&|this\b)[^][]*\]'
# What it is given: something that guards itself, a lambda up to its body, something with a name.
GIVEN = re.compile(r'\b(?:Guarded|ShowErrors|LeadAfterError)\(|'
                   rf'(?P<bare>{HOLDS}[^;{{]*{{)|(?<=[({{, ])(?P<name>[a-z]\w*)(?=[,)}}])')
# One for errors belongs to a call, whoever makes that; one with a name is looked at where it is handed over.
FOR_ERRORS = re.compile(rf'(?<!Guarded\(this, )(?<!= ){HOLDS}\((?:const std::vector<BriscResError>|[^()]*\berrors\))')
NOT_CODE = re.compile(r"""//[^\n]*|"(?:\\.|[^"\\\n])*"|(?<!\w)'(?:\\.|[^'\\])'""")


def ends_of_brackets(code):
    ends, opened = {}, []
    for bracket in re.finditer(r'[(){}]', code):
        if bracket[0] in '({':
            opened.append(bracket.start())
        else:
            ends[opened.pop()] = bracket.start()
    return ends


def is_bare(name, code_before):
    """Whether the function that calls has made such a lambda of that name."""
    function = code_before[code_before.rfind('\n}') + 1:]
    values = re.findall(rf'\w>?&? {name} =\s+(\S[^;{{]*)', function)
    return bool(values) and re.match(HOLDS, values[-1]) is not None


def bare_callbacks(code):
    """Where they stand."""
    code = NOT_CODE.sub(lambda found: ' ' * len(found[0]), code)
    ends = ends_of_brackets(code)
    yield from (found.start() for found in FOR_ERRORS.finditer(code))
    for call in CALL.finditer(code):
        at = call.end()
        while given := GIVEN.search(code, at, ends[call.end() - 1] + 1):
            if given['bare'] or given['name'] and is_bare(given['name'], code[:call.start()]):
                yield given.start()
            at = given.end() if given['name'] else ends[given.end() - 1]


def lives_on(source):
    header = source.with_suffix('.h')
    return header.exists() and 'Singleton<' in header.read_text(encoding='utf-8')


found = []
for source in sorted((ROOT / 'game').glob('*/**/*')):
    if source.suffix not in ('.h', '.cpp') or source.parts[len(ROOT.parts) + 1] not in SCREENS or lives_on(source):
        continue
    code = source.read_text(encoding='utf-8')
    found += [f'{source.relative_to(ROOT)}:{code.count(chr(10), 0, at) + 1}: this callback belongs into Guarded(this, …)'
              for at in bare_callbacks(code)]
sys.exit('\n'.join(found) or 0)
