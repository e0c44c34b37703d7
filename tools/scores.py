"""Reads scores, in the notation that standin/data/sounds/README.md describes, and lists their notes for the synthesiser."""
import dataclasses, itertools, math, re

STEPS = dict(zip('CDEFGAB', [0, 2, 4, 5, 7, 9, 11]))
NAME = r'([A-G])([#b]?)'


def split_options(words):
    """The plain words, and those of the form name=value."""
    return [word for word in words if '=' not in word], dict(word.split('=') for word in words if '=' in word)


def lines_of(text):
    """Without comments, and joined where the next one is indented."""
    return [line for line in re.sub(r'\n +', ' ', re.sub(r'(^| )#.*', '', text, flags=re.M)).splitlines() if line.strip()]


def step_of(letter, sign):
    return STEPS[letter] + {'#': 1, 'b': -1, '': 0}[sign]


def frequency(pitch, chord, options):
    """Of a note's name, or of a degree of the chord, which lies from an octave on or next to a note."""
    if named := re.fullmatch(NAME + r'(\d)', pitch):
        step = step_of(named[1], named[2]) + 12 * int(named[3])
    else:
        letter, sign, minor = re.fullmatch(NAME + '(m?)', chord).groups()
        above, degree = divmod(int(pitch) - 1, 7)
        step = (step_of(letter, sign) + 3) % 12 - 3 + {0: 0, 2: 3 if minor else 4, 4: 7}[degree]
        if 'near' in options:
            letter, sign, octave = re.fullmatch(NAME + r'(\d)', options['near']).groups()
            lowest = step_of(letter, sign) + 12 * int(octave) - 6
            step = lowest + (step - lowest) % 12
        else:
            step += 12 * (int(options.get('octave', 3)) + above)
    return 440 * 2 ** ((step - 57) / 12)


@dataclasses.dataclass
class Score:
    options: dict
    chords: list = dataclasses.field(default_factory=list)  # of each beat
    parts: list = dataclasses.field(default_factory=list)

    @property
    def loops(self):
        return bool(self.chords)

    @property
    def beat(self):
        return 60 / float(self.options.get('tempo', 60))

    @property
    def bar(self):
        return int(self.options.get('bar', 4))

    @property
    def loop_length(self):
        return len(self.chords) * self.beat

    def add_chords(self, words):
        for word in words:
            chord, _, beats = word.partition(':')
            self.chords += [chord] * int(beats or self.bar)

    def spans_of(self, bars):
        """The first beat and the end of each stretch in which a part is heard."""
        if not bars:
            return [(0, len(self.chords) or float('inf'))]
        stretches = [stretch.partition('-') for stretch in bars.split(',')]
        return [((int(first) - 1) * self.bar, int(last or first) * self.bar) for first, _, last in stretches]

    def notes_of(self, part):
        head, tune = part.split('|', 1)
        (instrument, gain), options = split_options(head.split())
        tokens = tune.replace('|', ' ').split()
        for at, end in self.spans_of(options.get('bars')):
            length = 1
            for token in itertools.cycle(tokens) if self.loops else tokens:
                if at > end - 0.001:
                    break
                pitches, _, written = token.partition(':')
                length = float(written or length)
                for pitch in pitches.split('+') if pitches != '-' else []:
                    for begin, stop, chord in self.held(pitch, at, at + length):
                        ends = [frequency(end, chord, options) for end in pitch.split('>')]
                        yield (instrument, begin * self.beat, (stop - begin) * self.beat, ends[0], ends[-1],
                               float(gain) * self.accent(begin), float(options.get('pan', 0)))
                at += length

    def check(self):
        """Music in which a bar is too long or too short drifts away from its chords."""
        for part in self.parts if self.loops else []:
            length = 1
            for bar in part.split('|')[1:] if part.count('|') > 1 else []:
                beats = 0
                for token in bar.split():
                    length = float(token.partition(':')[2] or length)
                    beats += length
                if abs(beats - self.bar) > 0.001:
                    raise ValueError(f'{beats:g} beats in the bar {bar.strip()}')

    def held(self, pitch, begin, end):
        """A degree moves on with the chord, a note of its own name does not."""
        if not pitch.isdigit():
            return [(begin, end, None)]
        changes = [beat for beat in range(math.ceil(begin + 0.001), math.ceil(end - 0.001))
                   if beat < len(self.chords) and self.chords[beat] != self.chords[beat - 1]]
        return [(start, stop, self.chords[int(start + 0.001)]) for start, stop in itertools.pairwise([begin, *changes, end])]

    def accent(self, at):
        """Music breathes with its bars."""
        if not self.loops or at % self.bar < 0.001:
            return 1
        return 0.92 if at % 1 < 0.001 else 0.84

    def listed(self, seconds=None):
        """What the synthesiser reads: all of it, or so many seconds that fade out."""
        notes = [note for part in self.parts for note in self.notes_of(part) if not seconds or note[1] < seconds]
        length = seconds or self.loop_length or max(note[1] + note[2] for note in notes)
        ending = 'fade' if seconds else 'loop' if self.loops else 'ring'
        head = length, ending, self.options.get('room', 0.15), self.options.get('loud', -15), 2 if self.loops else 1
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
            scores[-1][1].add_chords(line.split()[1:])
        else:
            scores[-1][1].parts.append(line)
    for _, score in scores:
        score.check()
    return scores
