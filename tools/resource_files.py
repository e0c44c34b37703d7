#!/usr/bin/env python3
"""Makes the sheets of sounds and the movies: those of the stand-in with their master table, and those that come with
the program. standin/data/sounds/README.md describes the sources. The same sources give the same bytes, only files that
differ are written, and what has been played or filmed once is kept for all checkouts.
"""
import argparse, concurrent.futures, fcntl, functools, hashlib, io, json, os, pathlib, re, sys, tempfile, zipfile

import drawing, movies
from sample_tables import FOLDER as TABLES, read_tables, table_files
from scores import lines_of, read_scores, split_options

ROOT = pathlib.Path(__file__).resolve().parent.parent
SOUNDS, MOVIES = ROOT / 'standin/data/sounds', ROOT / 'standin/data/movies'
DRAWINGS, CARDS = ROOT / 'scenes/sprites/drawings', ROOT / 'standin/data/bundles/card/parts'
SERVED, BUILT_IN = ROOT / 'standin/data/content/resource-files/Android/vuz', ROOT / 'assets/vuz'
MASTER_TABLE = TABLES / 'made/downloads.json'
CACHE = drawing.CACHE.with_name('client-media')
SETTINGS = 'TQD_Sound.acf'
PHRASE = 4  # bars; other music can follow after each
BUILT_IN_SHEETS = {'bgm_buildin', 'se_common'}
ON_DEMAND_SHEETS = {'bgm_gal_game', 'bgm_gvg6', 'bgm_gvg_voz', 'cv_story', 'se_Christmas_Map', 'se_gal_game', 'se_whiteday'}
SHEET_COLUMN = re.compile(r'(\w*(?:[cC]ue|[qQ]ueue))(?:Sheet|SheetName|Seat)')
FIRST_MOVIE_BY_LANGUAGE = 9_000_000
# By a word in the sheet's name: the mixer's category, and the sound of a cue that only a table names.
KINDS = [('bgm', 0, 'story'), ('cv', 3, 'talk'), ('voice', 3, 'talk'), ('', 1, 'chime')]

inputs = {SOUNDS, MOVIES, TABLES, SERVED, BUILT_IN}  # the last two, so that a deleted file is made again


@functools.cache
def read(path):
    inputs.add(path)
    return path.read_text(encoding='utf-8')


def read_drawing(name):
    return read((CARDS if name.startswith('card-') else DRAWINGS) / f'{name}.svg')


def kind_of(sheet):
    return next(kind for word, *kind in KINDS if word in sheet)


def expand(pattern):
    """As a shell does: a{b,c} and a{01..12}."""
    if not (braces := re.search(r'\{([^{}]*)\}', pattern)):
        return [pattern]
    if ends := re.fullmatch(r'(\d+)\.\.(\d+)', braces[1]):
        choices = [str(number).zfill(len(ends[1])) for number in range(int(ends[1]), int(ends[2]) + 1)]
    else:
        choices = braces[1].split(',')
    return [pattern[:braces.start()] + choice + rest for choice in choices for rest in expand(pattern[braces.end():])]


class Studio:
    """Runs the two programs, unless the cache has what they would make."""

    def __init__(self, programs):
        self.programs = programs

    def kept(self, program, recipe, make):
        path = CACHE / hashlib.sha1((read(ROOT / f'tools/media/{program}.cpp') + recipe).encode()).hexdigest()
        if not path.exists():
            drawing.write_whole(path, make(self.programs / program))
        return path

    def play(self, score, seconds=None):
        notes = score.listed(seconds)
        return self.kept('synthesiser', notes, lambda program: drawing.run([program], notes.encode()))

    def film(self, movie, scores):
        script, layers = movies.stage(movie, read_drawing)
        sound = self.play(scores[movie['music']], movie['seconds'])

        def shoot(program):
            with tempfile.TemporaryDirectory() as folder:
                lines = [*script, f'sound {sound}']
                for number, (line, svg) in enumerate(layers):
                    pathlib.Path(f'{folder}/{number}').write_bytes(drawing.draw(svg))
                    lines.append(f'{line} {folder}/{number}')
                drawing.run([program, f'{folder}/movie'], '\n'.join(lines).encode())
                return pathlib.Path(f'{folder}/movie').read_bytes()

        return self.kept('camera', repr((script, layers, sound.name)), shoot)


def all_scores():
    scores = {}
    for path in sorted(SOUNDS.glob('*.score')):
        for name, score in read_scores(read(path)):
            if scores.setdefault(name, score) is not score:
                sys.exit(f'{path}: there is another score {name}')
    return scores


def cues_of_row(line):
    """As (sheet, cue, sound, semitones, volume)."""
    (sheets, cues, sounds), options = split_options(line.split())
    sounds, keys = sounds.split(','), options.get('keys', options.get('key', '0')).split(',')
    scale = options.get('scale', '0').split(',')
    for place, sheet in enumerate(expand(sheets)):
        names = [sheet + cue if cue.startswith('@') else cue for cue in expand(cues)]
        turns = {name: turn for turn, name in enumerate(dict.fromkeys(re.sub('_[LR]$', '', name) for name in names))}
        for name in names:
            turn = turns[re.sub('_[LR]$', '', name)]
            semitones = float(keys[place % len(keys)]) + turn * float(options.get('step', 0)) + float(scale[turn % len(scale)])
            yield sheet, name, sounds[turn % len(sounds)], semitones, float(options.get('volume', 1))


def cues_of_tables(tables):
    for row in (row for rows in tables.values() for row in rows):
        for column, sheet in row.items():
            if isinstance(sheet, str) and sheet and (found := SHEET_COLUMN.fullmatch(column)):
                if cue := row.get(found[1] + 'Name'):
                    yield sheet, cue, kind_of(sheet)[1], 0, 1


def all_sheets(scores, tables):
    """The cues of each sheet. A later row takes the place of an earlier one. Only music that the client won't play without
    a bank has one."""
    banks = {'bgm_buildin'} | {row['queueSheetName'] for row in tables.get('GvgBgmMst', [])}
    cues = list(cues_of_tables(tables))
    for path in sorted(SOUNDS.glob('*.cues')):
        for line in lines_of(read(path)):
            try:
                cues += [cue for cue in cues_of_row(line) if scores[cue[2]]]
            except (ValueError, KeyError) as error:
                sys.exit(f'{path}: {line}: {error!r}')
    sheets = {}
    for sheet, name, sound, semitones, volume in cues:
        cue = {'file': f'{sound}.ogg', 'category': kind_of(sheet)[0], 'volume': volume, 'pitch': round(2 ** (semitones / 12), 4)}
        if name[-2:] in ('_L', '_R'):
            cue['pan'] = -0.6 if name[-1] == 'L' else 0.6
        if 'alone' in scores[sound].options:
            cue['alone'] = True
        if (score := scores[sound]).loops:
            phrase = PHRASE * score.bar * score.beat
            events = [{'time': round(number * phrase - 0.02, 3), 'text': f'phrase\t{number}'}
                      for number in range(1, int(score.loop_length / phrase + 1.01))]
            cue |= {'fade': 0.5, 'loop': True, 'events': events} | ({'inBank': True} if sheet in banks else {})
        sheets.setdefault(sheet, {})[name] = cue
    return sheets


def zipped(files):
    packed = io.BytesIO()
    with zipfile.ZipFile(packed, 'w') as archive:
        for name, data in sorted(files.items()):
            archive.writestr(zipfile.ZipInfo(name), data, zipfile.ZIP_STORED if name.endswith('.ogg') else zipfile.ZIP_DEFLATED)
    return packed.getvalue()


def pack(name, cues, sounds):
    short, long = ({cue['file']: sounds[cue['file']] for cue in cues.values() if cue.get('inBank', False) == in_bank}
                   for in_bank in (False, True))
    index = json.dumps(cues, separators=(',', ':'), sort_keys=True)
    return {f'{name}.acb': zipped(short | {'cues.json': index})} | ({f'{name}.awb': zipped(long)} if long else {})


def all_movies(tables):
    """By the name of the file."""
    described = {}
    for path in sorted(MOVIES.glob('*.json')):
        described |= json.loads(read(path))
    usual, found = described.pop('*'), {}
    for row in tables.get('MovieResourceMst', []):
        if re.fullmatch(r'[\w-]+', name := row['resourceName']) and name not in found:  # rows may share one
            suffixes = movies.LANGUAGES if row['movieResourceMstId'] >= FIRST_MOVIE_BY_LANGUAGE else []
            movie = usual | described.pop(name, {})
            found |= {name: movie} | {f'{name}_{suffix}': movie | {'onDemand': True} for suffix in suffixes}
    found |= {name: usual | movie for name, movie in described.items()}
    return {f'{name}.zid': movie for name, movie in found.items()}


def make_all(jobs):
    """The bytes of each job's file."""
    with concurrent.futures.ThreadPoolExecutor(min(4, os.cpu_count())) as pool:
        started = {name: pool.submit(job) for name, job in jobs.items()}
    for name, job in started.items():
        if job.exception():
            sys.exit(f'{name} can\'t be made: {job.exception()!r}')
    return {name: job.result().read_bytes() for name, job in started.items()}


def publish(files, folder):
    for path in folder.glob('*'):
        if path.name not in files:
            path.unlink()
    drawing.write_each_once({folder / name: data for name, data in files.items()})


def master_table(files, on_demand):
    """Large and small ones take turns, so that the bytes of a download keep up with its count of files."""
    by_size = sorted(files.items(), key=lambda file: (len(file[1]), file[0]))
    turns = [file for _, file in sorted(enumerate(by_size), key=lambda one: one[0] * 0.618034 % 1)]
    return {'ResourceFileMst': [
        {'resourceFileMstId': place, 'resourceName': f'{SERVED.name}/{name}', 'androidFileSize': len(data),
         'androidHash': hashlib.md5(data).hexdigest(), 'isEveryTimeDownload': name in on_demand}
        for place, (name, data) in enumerate(turns, 1)]}


def main():
    parser = argparse.ArgumentParser(description=__doc__)
    parser.add_argument('--programs', type=pathlib.Path, required=True, help='the build folder')
    parser.add_argument('--stamp', type=pathlib.Path, help='touched at the end; STAMP.d names what was read')
    options = parser.parse_args()

    table_paths = [path for path in table_files() if path.name not in (MASTER_TABLE.name, 'bundles.json', 'texts.json')]
    inputs.update(table_paths)
    tables, scores, studio = read_tables(table_paths), all_scores(), Studio(options.programs.resolve())
    sheets, films = all_sheets(scores, tables), all_movies(tables)
    CACHE.mkdir(parents=True, exist_ok=True)
    with open(CACHE / 'lock', 'w') as lock:
        fcntl.flock(lock, fcntl.LOCK_EX)  # another checkout may be making the same
        sounds = make_all({f'{name}.ogg': functools.partial(studio.play, score) for name, score in scores.items()})
        files = make_all({name: functools.partial(studio.film, movie, scores) for name, movie in films.items()})
    for name, cues in sheets.items():
        files |= pack(name, cues, sounds)

    built_in = {name: files.pop(name) for name in list(files)
                if name.split('.')[0] in BUILT_IN_SHEETS or films.get(name, {}).get('builtIn')}
    publish(built_in | {SETTINGS: read(SOUNDS / 'categories.json').encode()}, BUILT_IN)
    publish(files, SERVED)
    on_demand = {name for name in files if name.split('.')[0] in ON_DEMAND_SHEETS or films.get(name, {}).get('onDemand')}
    drawing.write_if_changed(MASTER_TABLE, json.dumps(master_table(files, on_demand), indent=0).encode())
    if options.stamp:
        drawing.touch_stamp(options.stamp, inputs)


main()
