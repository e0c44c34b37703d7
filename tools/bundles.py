#!/usr/bin/env python3
"""Packs the stand-in's asset bundles, with their manifest and their master table. standin/data/bundles/README.md
describes the sources. The same sources give the same bytes, and only files that differ are written.
"""
import argparse, concurrent.futures, fnmatch, functools, hashlib, html, io, json, os, pathlib, re, runpy, sys, zipfile

import drawing
from sample_tables import FOLDER as TABLES, read_tables, table_files

ROOT = pathlib.Path(__file__).resolve().parent.parent
PLATFORM = 'Android'
SPRITE_DRAWINGS = ROOT / 'scenes/sprites/drawings'
MASTER_TABLE = TABLES / 'made/bundles.json'
LANGUAGES = [{'language': folder, 'ending': '' if folder == 'en' else f'_{folder}'}
             for folder in 'kr en de fr es th vn'.split()]
PICTURES = {'.svg', '.png', '.jpg', '.webp'}
COLOURING = {'colours', 'hue', 'saturation', 'lightness'}
PLACING = {'crop', 'fit', 'mirror', 'turn', 'alpha'}
LAYER_WORDS = {'from', 'svg', 'layers', 'size', 'values', 'box'} | COLOURING | PLACING
PLAIN_ENTRIES = {'prefab', 'pixels'}  # the index has them as they are
ROW_WORDS = {'bundle', 'name', 'data', 'text', 'needs'} | PLAIN_ENTRIES | LAYER_WORDS
PLACEHOLDER = re.compile(r'\{(\w+)(?::(\w+))?\}')
LANGUAGE_OF_BUNDLE = re.compile(r'[/_](kr|de|fr|es|th|vn)(/|$)')
WORDS = re.compile(r'''(<text[^>]* font-size=["'])([\d.]+)([^>]* data-room=["'])([\d.]+)([^>]*>)([^<]*)''')


def fill_text(text, values, escape=str):
    return PLACEHOLDER.sub(lambda m: escape(format(values[m[1]], m[2] or '')) if m[1] in values else m[0], text)


def fill(value, values):
    """Puts values in for their {names}. One that is a whole text keeps its type."""
    if isinstance(value, dict):
        return {fill_text(key, values): fill(item, values) for key, item in value.items()}
    if isinstance(value, list):
        return [fill(item, values) for item in value]
    if not isinstance(value, str):
        return value
    is_whole = value[:1] + value[-1:] == '{}' and value[1:-1] in values
    return values[value[1:-1]] if is_whole else fill_text(value, values)


def only(row, words):
    return {key: value for key, value in row.items() if key in words}


def check_words(row, words):
    if unknown := row.keys() - words:
        raise ValueError(f'unknown words: {", ".join(sorted(unknown))}')


class Sources:
    """The features' folders. Knows what has been read of them."""

    def __init__(self, folder):
        self.features = sorted(path for path in folder.iterdir() if path.is_dir())
        self.inputs = {folder, SPRITE_DRAWINGS, *(path for path in folder.rglob('*/') if path.name != '__pycache__')}
        self.parts = {}
        for path in sorted(folder.glob('*/parts/**/*.*')):
            if self.parts.setdefault(path.stem, path) != path:
                sys.exit(f'{path} has the name of {self.parts[path.stem]}')
        self.parts = {path.stem: path for path in SPRITE_DRAWINGS.glob('*.svg')} | self.parts

    @functools.cache
    def read(self, path):
        self.inputs.add(path)
        return path.read_bytes()

    @functools.cached_property
    def tables(self):
        """A row has all columns of its table: those that it leaves out are 0 or empty."""
        files = [path for path in table_files() if path.name not in (MASTER_TABLE.name, 'downloads.json')]
        self.inputs.update(files, [TABLES])
        tables = read_tables(files)
        for rows in tables.values():
            blank = {column: type(value)() for row in rows for column, value in row.items()}
            rows[:] = [blank | row for row in rows]
        return tables

    def find(self, names):
        """The first that exists: a part by its name, or a file by its path from the project's root."""
        for name in names if isinstance(names, list) else [names]:
            path = self.parts.get(str(name), ROOT / str(name))
            if path.is_file():
                return path
        raise ValueError(f'there is no part {names}')

    def rows(self):
        """All rows as (origin, is one of many, row)."""
        for feature in self.features:
            for path in sorted(feature.rglob('*.*')):
                top, *below = path.relative_to(feature).parts
                try:
                    if below and top not in ('parts', '__pycache__') and path.is_file():
                        yield path, False, self.row_of_file(path, feature)
                    elif not below and path.suffix == '.json':
                        for row in json.loads(self.read(path)):
                            yield from ((path, 'for' in row, one) for one in self.expand(row))
                    elif not below and path.suffix == '.py':
                        self.inputs.add(path)
                        for row in runpy.run_path(str(path))['rows'](self.tables):
                            yield from ((path, True, one) for one in self.expand(row))
                except (ValueError, KeyError) as error:
                    sys.exit(f'{path}: {error!r}')

    def row_of_file(self, path, feature):
        row = {'bundle': str(path.parent.relative_to(feature)), 'name': path.stem}
        if not path.name.endswith('.prefab.json'):
            return row | {'from': str(path)}
        looks = json.loads(self.read(path))
        return row | {'name': path.name.removesuffix('.prefab.json'), 'prefab': looks.pop('prefab', ''), 'data': looks}

    def expand(self, row):
        """One row for each choice of a case from every list of "for" in which the cases agree."""
        cases = [{}]
        for source in row.get('for', []):
            if isinstance(source, dict):
                source = [dict(zip(source, values, strict=True)) for values in zip(*source.values(), strict=True)]
            elif isinstance(source, str):
                source = LANGUAGES if source == 'languages' else self.tables[source]
            cases = [case | more for case in cases for more in source
                     if all(case[key] == more[key] for key in case.keys() & more.keys())]
        return [fill(only(row, row.keys() - {'for'}), case) for case in cases]

    def text(self, path, values):
        text = self.read(path).decode()
        if path.suffix == '.json':
            return json.dumps(fill(json.loads(text), values), ensure_ascii=False, separators=(',', ':'))
        return fill_text(text, values, html.escape if path.suffix == '.svg' else str)

    def svg(self, layer, size=None):
        """The drawing of a row or of one of its layers, not yet placed."""
        if 'from' in layer:
            svg = self.text(self.find(layer['from']), layer.get('values', {}))
        else:
            size = layer.get('size', size)
            parts = [self.placed(part if isinstance(part, dict) else {'from': part}, size, f'l{number}-')
                     for number, part in enumerate(layer.get('layers', []))]
            svg = drawing.document(size, ''.join(parts) + layer.get('svg', ''))
        return drawing.recolour(svg, **only(layer, COLOURING))

    def placed(self, layer, size, prefix):
        check_words(layer, LAYER_WORDS)
        box = layer.get('box', [0, 0, *size])
        return drawing.place(self.svg(layer, box[2:]), prefix, box, **only(layer, PLACING))

    @functools.cached_property
    def translations(self):
        return {row['EN']: row for row in self.tables['SampleText']}

    def in_language(self, svg, bundle):
        """With the words that have a "data-room" in the language of their bundle."""
        language = LANGUAGE_OF_BUNDLE.search(bundle)

        def translated(match):
            start, size, middle, room, end, words = match.groups()
            words = html.unescape(words)
            row = self.translations.get(words) or self.translations.get(re.sub(r'\d+', '#', words), {})
            text = row.get(language[1].upper())
            if not text:
                return match[0]
            for number in re.findall(r'\d+', words):
                text = text.replace('#', number, 1)
            size = min(float(size), float(room) / drawing.width_of(text))
            return f'{start}{size:.1f}{middle}{room}{end}{html.escape(text)}'
        return WORDS.sub(translated, svg) if language else svg

    def asset(self, row):
        """Its entry in the index, with the content in place of the file's name: bytes, or a drawing."""
        entry = {'prefab': row['prefab']} if 'prefab' in row else {}
        path = self.find(row['from']) if 'from' in row else None
        if 'layers' in row or 'svg' in row or (path and path.suffix == '.svg'):
            if not row.keys() & (PLACING | {'size', 'box'}):
                return {'texture': self.svg(row)}
            size = row.get('size') or row.get('crop', [])[2:] or drawing.size_of(self.svg(row))
            return {'texture': drawing.document(size, self.placed(only(row, LAYER_WORDS), size, ''))}
        if path and path.suffix in PICTURES:
            return {'texture': self.read(path)}
        if path or 'data' in row or 'text' in row:
            text = self.text(path, row.get('values', {})) if path else row.get('text')
            text = json.dumps(row['data'], ensure_ascii=False) if text is None else text
            return entry | {'text': drawing.recolour(text, **only(row, COLOURING)).encode()}
        if not entry:
            raise ValueError('it says nothing of its content')
        return entry


def of_languages(assets):
    """Says for whom "title_de" has a picture of "title"; the client then takes that one."""
    table = {}
    for bundle, case in ((bundle, case) for bundle in assets for case in LANGUAGES if case['ending']):
        for name in assets[bundle].keys() & assets.get(bundle + case['ending'], {}).keys():
            entry = table.setdefault(name, {'OriginalAssetBundleName': bundle, 'OverrideAssetBundleName': bundle, 'Languages': []})
            if entry['OriginalAssetBundleName'] != bundle:
                sys.exit(f'{bundle} and {entry["OriginalAssetBundleName"]} both have {name} by language')
            entry['Languages'].append(case['language'].upper())
    return {'text': json.dumps(table, sort_keys=True).encode()}


def collect(sources):
    """The assets of each bundle, and the bundles that it needs. What is named alone goes before a row of many."""
    assets, needs, origins = {}, {}, {}
    for origin, is_of_many, row in sorted(sources.rows(), key=lambda found: found[1]):
        try:
            check_words(row, ROW_WORDS)
            bundle, name = str(row['bundle']), str(row.get('name', ''))
            if bundle == PLATFORM or not re.fullmatch(r'\w[\w.-]*(/\w[\w.-]*)*', bundle):
                raise ValueError('no bundle can have this name')
            assets.setdefault(bundle, {})
            needs.setdefault(bundle, set()).update(row.get('needs', []))
            if name and name not in assets[bundle]:
                entry = assets[bundle][name] = sources.asset(row) | only(row, {'pixels'})
                origins[bundle, name] = origin
                if isinstance(entry.get('texture'), str):
                    entry['texture'] = sources.in_language(entry['texture'], bundle)
            elif name and not is_of_many:
                raise ValueError(f'{origins[bundle, name]} has it as well')
        except (ValueError, KeyError, TypeError) as error:
            sys.exit(f'{origin}: {row.get("bundle")} {row.get("name", "")}: {error!r}')
    assets['overrideassetbundles'], needs['overrideassetbundles'] = {'OverrideAssetBundles': of_languages(assets)}, set()
    return assets, needs


def draw_all(assets):
    drawings = {}
    for bundle, entries in assets.items():
        for name, entry in entries.items():
            if isinstance(entry.get('texture'), str):
                drawings.setdefault(entry['texture'], []).append((f'{bundle} {name}', entry))
    with concurrent.futures.ThreadPoolExecutor(min(4, os.cpu_count())) as pool:
        for users, picture in [(users, pool.submit(drawing.draw, svg)) for svg, users in drawings.items()]:
            if picture.exception():
                sys.exit(f'{users[0][0]} can\'t be drawn: {picture.exception()}')
            for _, entry in users:
                entry['texture'] = picture.result()


def pack(entries):
    """The bundle's file. Assets of the same content share one."""
    files, index = {}, {}
    for name, entry in sorted(entries.items()):
        index[name] = {kind: content if kind in PLAIN_ENTRIES else files.setdefault(content, f'{kind}{len(files)}')
                       for kind, content in entry.items()}
    packed = io.BytesIO()
    with zipfile.ZipFile(packed, 'w') as archive:
        for content, file in [(json.dumps(index).encode(), 'index.json'), *files.items()]:
            method = zipfile.ZIP_STORED if file.startswith('texture') else zipfile.ZIP_DEFLATED
            archive.writestr(zipfile.ZipInfo(file), content, method)
    return packed.getvalue()


def all_needs(bundle, needs):
    found, waiting = set(), [bundle]
    while waiting:
        if (name := waiting.pop()) not in needs:
            sys.exit(f'{bundle} needs the bundle {name}, which nobody makes')
        waiting += needs[name] - found
        found |= needs[name]
    return sorted(found - {bundle})


def publish(bundles, folder):
    """A bundle whose name is also a folder of others is that folder's "index", which the content host knows."""
    folders = {parent for name in bundles for parent in (folder / name).parents}
    files = {folder / name / 'index' if folder / name in folders else folder / name: data
             for name, data in bundles.items()}
    for path in sorted(folder.rglob('*'), reverse=True):
        if path not in (folders if path.is_dir() else files):
            path.rmdir() if path.is_dir() else path.unlink()
    drawing.write_each_once(files)


def contact_sheet(assets, pattern, path):
    """The pictures whose "bundle/name" fits the pattern, side by side."""
    side, columns = 190, 8
    shown = [(name, entry['texture']) for bundle in assets for name, entry in assets[bundle].items()
             if isinstance(entry.get('texture'), str) and fnmatch.fnmatch(f'{bundle}/{name}', pattern)]
    body = '<rect width="100%" height="100%" fill="#444"/>'
    for number, (name, svg) in enumerate(shown):
        x, y = number % columns * side, number // columns * side
        body += drawing.place(svg, f's{number}-', [x + 4, y + 4, side - 8, side - 24])
        body += f'<text x="{x + 4}" y="{y + side - 6}" font-size="12" fill="#fff">{html.escape(name)}</text>'
    size = [columns * side, (len(shown) // columns + 1) * side]
    path.write_bytes(drawing.run(['rsvg-convert'], drawing.document(size, body).encode()))


def main():
    parser = argparse.ArgumentParser(description=__doc__)
    parser.add_argument('--sources', type=pathlib.Path, help='other sources; the master table is then left alone')
    parser.add_argument('--into', type=pathlib.Path, default=ROOT / 'standin/data/content/assetbundle')
    parser.add_argument('--stamp', type=pathlib.Path, help='touched at the end; STAMP.d names what was read')
    parser.add_argument('--show', nargs=2, metavar=('PATTERN', 'PNG'), help='only draws a sheet of these pictures')
    options = parser.parse_args()

    sources = Sources((options.sources or ROOT / 'standin/data/bundles').resolve())
    assets, needs = collect(sources)
    if options.show:
        return contact_sheet(assets, options.show[0], pathlib.Path(options.show[1]))
    draw_all(assets)
    bundles = {name: pack(assets[name]) for name in sorted(assets)}
    manifest = {name: {'hash': hashlib.md5(data).hexdigest(), 'dependencies': all_needs(name, needs)}
                for name, data in bundles.items()}
    publish(bundles | {PLATFORM: pack({'AssetBundleManifest': {'text': json.dumps(manifest).encode()}})},
            options.into / PLATFORM)
    if not options.sources:
        rows = [{'assetBundleMstId': place, 'assetBundleName': name, 'androidFileSize': len(data),
                 'androidHash': manifest[name]['hash']} for place, (name, data) in enumerate(bundles.items(), 1)]
        drawing.write_if_changed(MASTER_TABLE, json.dumps({'AssetBundleMst': rows}, indent=0).encode())
    if options.stamp:
        modules = {pathlib.Path(getattr(module, '__file__', None) or '/') for module in sys.modules.values()}
        drawing.touch_stamp(options.stamp, sources.inputs | {path for path in modules if ROOT in path.parents})


main()
