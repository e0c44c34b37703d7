"""Reads scores, in the notation that standin/data/sounds/README.md describes, and lists their notes for the synthesiser."""
import dataclasses, itertools, re

STEPS = dict(zip('CDEFGAB', [0, 2, 4, 5, 7, 9, 11]))
NAME = r'([A-G])([#b]?)'
BEATS_OF_CHORD = 4


def split_options(words):
    """The plain words, and those of the form name=value."""
    return [word for word in words if '=' not in word], dict(word.split('=') for word in words if '=' in word)


def lines_of(text):
    """Without comments, and joined where the next one is indented."""
    return [line for line in re.sub(r'\n +', ' ', re.sub(r'(^| )#.*', '', text, flags=re.M)).splitlines() if line.strip()]


def step_of(letter, sign):
    return STEPS[letter] + {'#': 1, 'b': -1, '': 0}[sign]


def frequency(pitch, chord, octave):
    """Of a note's name, or of a degree of the chord."""
    if named := re.fullmatch(NAME + r'(\d)', pitch):
        step = step_of(named[1], named[2]) + 12 * int(named[3])
    else:
        letter, sign, minor = re.fullmatch(NAME + '(m?)', chord).groups()
        above, degree = divmod(int(pitch) - 1, 7)
        step = (step_of(letter, sign) + 3) % 12 - 3 + 12 * (octave + above) + {0: 0, 2: 3 if minor else 4, 4: 7}[degree]
    return 440 * 2 ** ((step - 57) / 12)


@dataclasses.dataclass
class Score:
    options: dict
    chords: list = dataclasses.field(default_factory=list)
    parts: list = dataclasses.field(default_factory=list)

    @property
    def loops(self):
        return bool(self.chords)

    @property
    def beat(self):
        return 60 / float(self.options.get('tempo', 60))

    @property
    def loop_length(self):
        return len(self.chords) * BEATS_OF_CHORD * self.beat

    def notes_of(self, part):
        head, tune = part.split('|', 1)
        (instrument, gain), options = split_options(head.split())
        tokens, at, length = tune.replace('|', ' ').split(), 0, 1
        for token in itertools.cycle(tokens) if self.loops else tokens:
            if self.loops and at * self.beat > self.loop_length - 0.001:
                return
            pitches, _, written = token.partition(':')
            length = float(written or length)
            chord = self.chords[int(at + 0.001) // BEATS_OF_CHORD] if self.loops else None
            for pitch in pitches.split('+') if pitches != '-' else []:
                ends = [frequency(end, chord, int(options.get('octave', 3))) for end in pitch.split('>')]
                yield instrument, at * self.beat, length * self.beat, ends[0], ends[-1], float(gain), float(options.get('pan', 0))
            at += length

    def listed(self, seconds=None):
        """What the synthesiser reads: all of it, or so many seconds that fade out."""
        notes = [note for part in self.parts for note in self.notes_of(part) if not seconds or note[1] < seconds]
        length = seconds or self.loop_length or max(note[1] + note[2] for note in notes)
        ending = 'fade' if seconds else 'loop' if self.loops else 'ring'
        head = length, ending, self.options.get('room', 0.15), self.options.get('peak', 0.8), 2 if self.loops else 1
        return '\n'.join(' '.join(f'{word:.5f}' if isinstance(word, float) else str(word) for word in line)
                         for line in [head, *notes])


def read_scores(text):
    """As (name, score)."""
    scores = []
    for line in lines_of(text):
        if line.startswith('['):
            (name,), options = split_options(line.split())
            scores.append((name.strip('[]'), Score(options)))
        elif line.startswith('chords'):
            scores[-1][1].chords = line.split()[1:]
        else:
            scores[-1][1].parts.append(line)
    return scores
